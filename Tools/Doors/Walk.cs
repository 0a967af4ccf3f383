using System.Reflection;

namespace Varnok.Tools;

/// <summary>
/// The way of somebody who tries everything: code leads to cards, cards to words, and words to more code.
/// </summary>
sealed class Walk
{
    const string Sets = "副本添加_", Flag = "副本_", EnterCity = "进入城市", Home = "自动前往", FirstVictory = "战胜凌霸";

    /// <summary>Shorter numbers may mean anything.</summary>
    const int ShortestId = 5;

    readonly Session session;
    readonly Paths paths;
    readonly Assembly desktop, game = typeof(Session).Assembly;
    readonly TableSet tables;
    readonly Dictionary<(int Chapter, int Part), Cards> maps = [];
    readonly HashSet<(int Chapter, int Part)> entered = [(0, 0), (1, 1), (Manage.OnlineChapter, Above)];
    readonly WordList[] lists;

    /// <summary>Menus that a server puts on its own maps.</summary>
    readonly HashSet<string> offered = [];

    readonly List<string> days;
    const int Above = 4, Tribulation = 4000;

    public Walk(Session session, Assembly desktop)
    {
        (this.session, this.desktop) = (session, desktop);
        session.StartGame();
        paths = new([game, desktop], IsClosed) { Making = ShowView };
        tables = TableSet.Read(Path.Combine(AppContext.BaseDirectory, "Data"));
        days = [.. tables.DayEvents.Rows.Values.Where(day => day.eventKey == "PosTo").Select(day => day.eventV)];
        lists = [.. WordList.All(session.Keywords)];
        maps.Add((0, 0), Cards.Of(tables.LifeMenus));
        foreach (var map in tables.Maps.Where(map => !map.IsOwn))
            maps.Add((map.Chapter, map.Part), Cards.Of(map, tables.GeneralMenus));
    }

    /// <summary>Samples show a window without the way to it, and lists of words stand for many ways.</summary>
    static bool IsClosed(Type type) => type.FullName?.StartsWith("Varnok.Desktop.Samples", StringComparison.Ordinal) == true || type.Name is "Photographer" or "!XamlLoader"
        || type == typeof(Keywords) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeywordTable<>);

    public void Go()
    {
        paths.Enter(desktop.EntryPoint!);
        LiveALife();
        ListenToServer();
        do paths.Follow();
        while (LookAround());
    }

    /// <summary>Whoever sees a window sees its view, which calls for more of it.</summary>
    void ShowView(Type made)
    {
        if (!made.IsSubclassOf(typeof(Window))) return;
        for (var type = made; type != typeof(Window); type = type!.BaseType)
            if (desktop.GetTypes().FirstOrDefault(view => view.Name == type!.Name + "View") is { } view)
            {
                paths.Make(view);
                paths.Enter(view.GetConstructor([])!);
                return;
            }
    }

    /// <summary>Its rows come by themselves, year after year; check-data sees to it that each of them can.</summary>
    void LiveALife()
    {
        foreach (var table in tables.All.Where(table => table.File.StartsWith("Varnok/", StringComparison.Ordinal)))
            foreach (var text in table.Written.Values.SelectMany(row => row.Descendants()).OfType<Newtonsoft.Json.Linq.JValue>().Select(value => value.Value).OfType<string>())
                foreach (var list in lists.Where(list => list.IsOfLife)) list.Say(text);
    }

    /// <summary>A server speaks by itself, and writes cards of its own; their words stand in the same classes.</summary>
    void ListenToServer()
    {
        foreach (var field in game.GetTypes().SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)))
            if (typeof(Message).IsAssignableFrom(field.FieldType) && !typeof(Request).IsAssignableFrom(field.FieldType)) paths.Use(field);
        foreach (var type in typeof(Server.GameServer).Assembly.GetTypes().GroupBy(Outermost))
        {
            var steps = type.SelectMany(part => part.GetMembers(
                    BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                .OfType<MethodBase>().SelectMany(Instructions.Of).ToList();
            if (!steps.Exists(step => step is { About: ConstructorInfo made }
                && (made.DeclaringType == typeof(MC_ActionOne_D) || made.DeclaringType == typeof(GenMapSaveGo)))) continue;
            foreach (string text in steps.Select(step => step.About).OfType<string>())
            {
                Say(nameof(MC_ActionOne_D.rewardName), text);
                offered.Add(text);
            }
        }
    }

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>Looks at every map that can be entered now; true when there was something new.</summary>
    bool LookAround()
    {
        bool isMore = false;
        foreach (var (map, cards) in maps.Where(map => entered.Contains(map.Key)))
        {
            isMore |= cards.Look(CanHold, IsOpenedByItself, days);
            foreach (var node in cards.Reached) Say(node);
            foreach (var entry in cards.Standing(CanHold)) Say(nameof(entry.cp_tag), entry.cp_tag ?? "");
        }
        foreach (var rule in lists.SelectMany(list => list.TakeNew())) isMore |= Run(rule);
        return isMore | Travel();
    }

    void Say(MC_ActionOne_D node)
    {
        foreach (string word in node.rewardName ?? []) Say(nameof(node.rewardName), word);
        foreach (string word in node.costName ?? []) Say(nameof(node.costName), word);
        foreach (string word in (string[])[.. node.priorityName ?? [], node.settledBy ?? ""]) Say(nameof(node.priorityName), word);
        foreach (string word in node.posTo ?? []) Say(nameof(node.posTo), word);
    }

    void Say(string column, string word)
    {
        foreach (var list in lists.Where(list => list.Column == column)) list.Say(word);
    }

    /// <summary>A rule, and those that it was made from.</summary>
    bool Run(Delegate rule)
    {
        paths.Enter(rule.Method);
        foreach (var inner in rule.Target?.GetType().GetFields().Select(field => field.GetValue(rule.Target)).OfType<Delegate>() ?? []) Run(inner);
        return true;
    }

    /// <summary>What is asked for has been noted somewhere on the way, or needs nothing to be noted.</summary>
    bool CanHold(string condition) => !condition.StartsWith(Flag, StringComparison.Ordinal)
        || condition == FamilyMessages.Elder // a server notes it when somebody ascends
        || Said(Sets + condition[Flag.Length..]) || paths.Texts.Contains(condition) || paths.Texts.Contains(condition[(condition.LastIndexOf('_') + 1)..]);

    bool Said(string word) => lists.Any(list => list.Said.Contains(word));

    /// <summary>Some menus belong to a kind of card, others are named where they are opened.</summary>
    bool IsOpenedByItself(string id)
    {
        var kinds = CharacterWin.KindMenus.Where(kind => kind.Value == id).ToList();
        if (kinds.Count > 0) return kinds.Exists(kind => paths.Kinds.Contains((typeof(CW_TypeEnum), (int)kind.Key)));
        return (id.Length >= ShortestId || !int.TryParse(id, out _)) && (paths.Texts.Contains(id) || offered.Contains(id))
            || paths.Made.Contains(typeof(QiYu_Win)) && tables.Encounters.Rows.Values.Any(encounter => encounter.a_to_id == id);
    }

    /// <summary>Where one can go from the maps that one knows.</summary>
    bool Travel()
    {
        int before = entered.Count;
        if (Said(FirstVictory)) entered.UnionWith([(2, 1), (3, 1)]); // time brings the third
        foreach (string word in lists.SelectMany(list => list.Said).ToList())
            foreach (var (part, _) in MapChecks.WalksOf(word))
                entered.UnionWith(entered.Select(map => (map.Chapter, part)).Where(maps.ContainsKey).ToList());
        if (Said(EnterCity))
            entered.UnionWith(
                from cities in tables.Cities
                from city in cities.Value.Rows.Values
                where entered.Contains((cities.Key, city.C_Part))
                select (cities.Key, city.ToPart));
        if (paths.WayTo(nameof(HuanJingMa.ReadyEnter)).Any())
            entered.UnionWith(tables.Trials.Rows.Values.Select(trial => (2, trial.part)));
        if (paths.Made.Contains(typeof(LiLianMa)))
            entered.UnionWith(tables.Dungeons.Rows.Values.Select(dungeon => dungeon.CPart).Append(Tribulation).Select(part => (Manage.OnlineChapter, part)));
        return entered.Count > before;
    }

    /// <summary>How somebody gets to a method.</summary>
    public IEnumerable<string> WayTo(string method) =>
        paths.WayTo(method).Select(step => $"{step.DeclaringType?.Name}.{step.Name}");

    public IEnumerable<string> Lost() =>
    [
        .. new HiddenButtons(game, desktop).Of(paths.Made),
        .. game.GetTypes().Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract && !paths.Made.Contains(type)).Select(type => $"window {type.Name}"),
        .. from message in Messages.All.OfType<Request>() where !Asked().Contains(message) select $"question {message}",
        .. from list in lists from word in list.Unsaid select $"word {word} ({list.Name})",
        .. from map in maps where !entered.Contains(map.Key) select $"map {map.Key.Chapter}, {map.Key.Part}",
        .. from map in maps where entered.Contains(map.Key) from id in map.Value.Lost select $"card {map.Value.File}, {id}",
        .. new Leftovers(game, paths).All(),
        .. from id in tables.GeneralMenus.Rows.Keys where !maps.Values.Any(map => map.Reached.Any(node => node.id == id)) select $"card {tables.GeneralMenus.File}, {id}",
    ];

    HashSet<Message> Asked() => [.. paths.Read.Where(field => field.FieldType.IsSubclassOf(typeof(Message))).Select(field => (Message)field.GetValue(null)!)];
}
