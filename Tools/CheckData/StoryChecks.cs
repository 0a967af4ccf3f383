/*
 * Holds the story's tables against one another and returns a TableProblem for each link,
 * condition, date or step that can't work. The public checks take a whole TableSet and keep
 * nothing between calls, so they can run in any order. Memories gathers the flags that may ever be
 * recorded, and the checks of conditions, tags and steps compare with it. Told and
 * TextsBesideMenus collect the texts that may begin with a condition, and FaultOf judges a single
 * condition of a node, for which it also needs the current session's keywords.
 */
using System.Globalization;
using System.Text;

namespace Varnok.Tools;

/// <summary>The menus of the story: every answer leads somewhere, and what it asks for can come true.</summary>
static class StoryChecks
{
    /// <summary>An entry of this day belongs to somebody who moves house after a choice.</summary>
    public const int AfterAChoice = 2;
    /// <summary>
    /// Says in words what IsTurn tests, for the end of messages about days. When one changes, the
    /// other has to follow.
    /// </summary>
    public const string DaysHelp = " Days are 1 to 31, then 61, 91 and so on.";
    const string Flag = "副本_", Sets = "副本添加_", Day = "Day", At = "pos_";

    /// <summary>
    /// Serves only as a choice of words for hints. FaultOf asks the session's greetings whether a
    /// bare word is a condition, so a word added here changes the hint and not the verdict.
    /// </summary>
    static readonly string[] conditions = ["己方据点", "可进入", "奖励已领取", "当天已谈话", "成亲", "压制叶知秋"];
    /// <summary>
    /// Memories joins each of these to the name of each city: a city called 甲 gives the flags
    /// 副本_甲_联合, 副本_甲_压制 and so on.
    /// </summary>
    static readonly string[] policies = ["联合", "压制", "降服", "劫掠", ShiLiMa.Lost];

    /// <summary>Is there a turn on this day? After the first month each is a month long.</summary>
    public static bool IsTurn(int day) => day is >= 1 and <= 31 || day > 31 && day % 30 == 1;

    /// <summary>
    /// A node may lead to nodes of its own map or to the general menus, but not to those of another
    /// map; the cards of a life may lead to one another or to the general menus. The last pass
    /// keeps the two sets of keys apart, since a number found in both would leave open which node
    /// is meant.
    /// </summary>
    public static IEnumerable<TableProblem> AnswersLeadSomewhere(TableSet tables) =>
    [
        .. from map in tables.Maps
           from node in map.Menus.Rows
           from next in (node.Value.resultTo ?? []).Concat(node.Value.battleEndTo ?? [])
           where !map.Menus.Rows.ContainsKey(next) && !tables.GeneralMenus.Rows.ContainsKey(next)
           select map.Menus.Problem(node.Key, "resultTo", $"no node is called {next}."),
        .. from node in tables.LifeMenus.Rows
           from next in node.Value.resultTo ?? []
           where !tables.LifeMenus.Rows.ContainsKey(next) && !tables.GeneralMenus.Rows.ContainsKey(next)
           select tables.LifeMenus.Problem(node.Key, "resultTo", $"no node is called {next}."),
        .. from map in tables.Maps
           from key in map.Menus.Rows.Keys
           where tables.GeneralMenus.Rows.ContainsKey(key)
           select map.Menus.Problem(key, "id", "every map has this node already, from the general menus. Take a number that is free."),
    ];

    /// <summary>A node that nothing leads to is work that no player will see.</summary>
    public static IEnumerable<TableProblem> EveryNodeIsReached(TableSet tables)
    {
        foreach (var map in tables.Maps)
        {
            var names = map.Names;
            // Holds whatever some node of this map names as its next one, after an answer or a
            // battle. It is collected before the loop, because a node may be led to by one that
            // stands further down.
            var reached = map.Menus.Rows.Values.SelectMany(node => (node.resultTo ?? []).Concat(node.battleEndTo ?? [])).ToHashSet();
            foreach (var (key, node) in map.Menus.Rows)
            {
                // A node with a name is opened through its person and needs no answer that leads
                // to it. One without a name can be entered only from another node.
                if (string.IsNullOrEmpty(node.name) && !reached.Contains(key))
                    yield return map.Menus.Problem(key, "name", "no answer leads to this node, and it greets nobody.");
                // Masks are let through because they are names that no person of the map bears.
                if (!string.IsNullOrEmpty(node.name) && !names.Contains(node.name) && !MapChecks.Masks.Contains(node.name))
                    yield return map.Menus.Problem(key, "name",
                        $"nobody here is called \"{node.name}\"." + Nearest.Hint(node.name, names));
            }
        }
    }

    /// <summary>Schedule entries that a node runs are there, and running them changes something.</summary>
    public static IEnumerable<TableProblem> MovesMoveSomebody(TableSet tables) =>
        from map in tables.Maps
        from node in map.Menus.Rows
        from id in node.Value.posTo ?? []
        where map.Schedules.Rows.GetValueOrDefault(id) is not { } entry || !(entry.isRemove || entry.isRunShow || entry.RemovePos != null)
        select map.Menus.Problem(node.Key, "posTo", map.Schedules.Rows.ContainsKey(id)
            ? $"entry {id} changes nothing when it is run. Give it isRemove, isRunShow or RemovePos."
            : $"the schedule has no entry {id}.");

    /// <summary>All that the story may remember of the player.</summary>
    public static HashSet<string> Memories(TableSet tables) =>
    [
        .. from map in tables.Maps
           from node in map.Menus.Rows.Values
           from word in node.rewardName ?? []
           where word.StartsWith(Sets, StringComparison.Ordinal)
           select Flag + word[Sets.Length..],
        .. from map in tables.Maps where map.IsOwn from entry in map.Schedules.Rows.Keys select Flag + entry, // its maker switches them by hand
        .. from city in tables.Cities.Values.SelectMany(table => table.Rows.Values) from policy in policies select $"{Flag}{city.name}_{policy}",
        NextThing.HasTravelled, FamilyMessages.Elder,
    ];

    /// <summary>
    /// Conditions in priorityName, settledBy and the told texts of a node can be of any kind and go
    /// through FaultOf. Those of schedules and of the texts beside the menus are only looked at
    /// when they speak of a flag, and must then equal a recorded one as a whole.
    /// </summary>
    public static IEnumerable<TableProblem> ConditionsCanHold(TableSet tables)
    {
        // Gathered once for all passes, since Memories walks through all maps, schedules and
        // cities.
        var flags = Memories(tables);
        return
        [
            .. from map in tables.Maps
               from node in map.Menus.Rows
               from condition in node.Value.priorityName ?? []
               let fault = FaultOf(condition, map, flags)
               where fault != null
               select map.Menus.Problem(node.Key, "priorityName", fault),
            .. from map in tables.Maps
               from node in map.Menus.Rows
               where !map.IsOwn && node.Value.settledBy != null
               let fault = FaultOf(node.Value.settledBy!, map, flags)
               where fault != null
               select map.Menus.Problem(node.Key, "settledBy", fault),
            .. from map in tables.Maps
               from node in map.Menus.Rows
               from told in Told(node.Value)
               from line in told.Text.Split('\n')
               from condition in MC_ActionOne_D.ConditionsOf(line)
               let fault = FaultOf(condition, map, flags)
               where fault != null
               select map.Menus.Problem(node.Key, told.Field, fault),
            .. from map in tables.Maps
               from entry in map.Schedules.Rows
               from condition in (entry.Value.ShowCondiK ?? []).Concat(entry.Value.UnShowCondiK ?? [])
               where condition.Contains(Flag, StringComparison.Ordinal) && !flags.Contains(condition)
               select map.Schedules.Problem(entry.Key, "ShowCondiK", $"nothing ever records {condition}." + Nearest.Hint(condition, flags)),
            .. from text in tables.Maps.Any(map => map.IsOwn) ? [] : TextsBesideMenus(tables) // whoever draws a map of his own has no part in the story
               from condition in text.Words.Split('\n').SelectMany(MC_ActionOne_D.ConditionsOf)
               where condition.StartsWith(Flag, StringComparison.Ordinal) && !flags.Contains(condition)
               select text.Table.Problem(text.Row, text.Field, $"nothing ever records {condition}." + Nearest.Hint(condition, flags)),
        ];
    }

    /// <summary>
    /// The parts of a chapter share one Everywhere table: AddMaps hands the same object to each of
    /// them. Without Distinct, a fault in it would be reported three times for a chapter of three
    /// parts. OfType drops the null of a chapter that has no such table.
    /// </summary>
    static IEnumerable<Table<CharacterOne_D>> PersonsOf(TableSet tables) =>
        tables.Maps.Where(map => !map.IsOwn).SelectMany(map => new[] { map.Persons, map.Everywhere }).OfType<Table<CharacterOne_D>>().Distinct();

    /// <summary>What else may begin with what makes it true.</summary>
    static IEnumerable<(Table Table, string Row, string Field, string Words)> TextsBesideMenus(TableSet tables) =>
    [
        .. from persons in PersonsOf(tables)
           from row in persons.Rows
           from text in new[] { ("explain", row.Value.explain), ("zhangxiang", row.Value.zhangxiang) }
           select (persons, row.Key, text.Item1, text.Item2 ?? ""),
        .. from row in tables.DayLines.Rows from part in row.Value.parts select (tables.DayLines, row.Key, "parts", part),
        .. from row in tables.DayEvents.Rows select (tables.DayEvents, row.Key, "scene", row.Value.scene),
        .. from row in tables.Rumours.Rows select (tables.Rumours, row.Key, "content", row.Value.content),
        .. from row in tables.Cutscenes.Rows from paragraph in row.Value.paragraphs select (tables.Cutscenes, row.Key, "paragraphs", paragraph),
        .. from row in tables.EmptyPlaces.Rows from told in row.Value.told select (tables.EmptyPlaces, row.Key, "told", told),
    ];

    /// <summary>Whatever may begin with what makes it true.</summary>
    static IEnumerable<(string Field, string Text)> Told(MC_ActionOne_D node) =>
        (node.speakText ?? []).Select(text => ("speakText", text)).Append(("showText", node.showText ?? "")).Append(("scene", node.scene ?? ""));

    /// <summary>
    /// A line may begin with what makes it true. The player would read what the story doesn't know, and whatever stands where nobody looks for it.
    /// </summary>
    public static IEnumerable<TableProblem> NobodyReadsTags(TableSet tables)
    {
        // Used for hints only. A tag counts as unknown because WordsOf left it standing, not
        // because it is missing here.
        string[] known = [.. Memories(tables), .. conditions];
        // The two kinds of text are tested in opposite ways. Told texts fail when a bracket is
        // left after WordsOf has taken off the conditions; a line of moreText fails as soon as
        // ConditionOf finds a condition in it, even one that could hold.
        return
        [
            .. from map in tables.Maps
               where !map.IsOwn // there somebody may put into brackets what he likes
               from node in map.Menus.Rows
               from problem in Told(node.Value).SelectMany(told => Unknown(map.Menus, node.Key, told.Field, [told.Text]))
                   .Concat(from text in node.Value.moreText ?? []
                           from line in text.Split('\n')
                           where MC_ActionOne_D.ConditionOf(line) != null
                           select map.Menus.Problem(node.Key, "moreText", $"the player would read the brackets of \"{line}\". Only what is told at once may begin so."))
               select problem,
            .. from text in TextsBesideMenus(tables) from problem in Unknown(text.Table, text.Row, text.Field, [text.Words]) select problem,
        ];

        // Works line by line, since each line may have its own condition. From "[甲]你好" the tag is
        // 甲, all that stands before the first closing bracket; without such a bracket it is the
        // rest of the line. Lines that begin with NextThing.Asked or with a mark known to
        // TextChecks keep their bracket on purpose and are passed over.
        IEnumerable<TableProblem> Unknown(Table table, string row, string field, IEnumerable<string> texts) =>
            from line in texts.SelectMany(text => text.Split('\n')).Select(MC_ActionOne_D.WordsOf)
            where line.StartsWith('[') && !line.StartsWith(NextThing.Asked, StringComparison.Ordinal) && !TextChecks.BeginsWithMark(line)
            let tag = line[1..].Split(']')[0]
            select table.Problem(row, field, $"the player would read [{tag}]: the story knows no such condition." + Nearest.Hint(tag, known));
    }

    /// <summary>Walks of the chapters end on a place.</summary>
    public static IEnumerable<TableProblem> WalksEndSomewhere(TableSet tables) =>
        from map in tables.Maps
        from node in map.Menus.Rows
        from word in node.Value.rewardName ?? []
        from walk in MapChecks.WalksOf(word)
        where tables.Maps.FirstOrDefault(target => target.Chapter == map.Chapter && target.Part == walk.Part)?.Has(walk.Cell) != true
        select map.Menus.Problem(node.Key, "rewardName", $"{word}: part {walk.Part} has no such place.");

    public static IEnumerable<TableProblem> FightersExist(TableSet tables)
    {
        // Nodes call fighters by the name that getName returns, not by the key of their row, so
        // the set is built from those names.
        var persons = tables.Persons.Rows.Values.Select(person => person.getName()).ToHashSet();
        return from map in tables.Maps
               where map.Chapter != Manage.OnlineChapter
               from node in map.Menus.Rows
               from name in (node.Value.roleNames ?? []).Concat(node.Value.joinNames ?? [])
               where !persons.Contains(name)
               select map.Menus.Problem(node.Key, "roleNames", $"no person is called \"{name}\"." + Nearest.Hint(name, persons));
    }

    /// <summary>
    /// Two separate passes, so a row can fail both. Day 61 is a turn because 61 % 30 is 1, while
    /// day 45 leaves 15 and is reported. Groups keep the file's order: if rows a, b and c all have
    /// day 61, a keeps the day, and b and c are reported.
    /// </summary>
    public static IEnumerable<TableProblem> DatesAreTurns(TableSet tables) =>
    [
        .. from row in tables.DayEvents.Rows
           where !IsTurn(row.Value.Day)
           select tables.DayEvents.Problem(row.Key, "Day", $"no turn falls on day {row.Value.Day}." + DaysHelp),
        .. from day in tables.DayEvents.Rows.GroupBy(row => row.Value.Day)
           from later in day.Skip(1)
           select tables.DayEvents.Problem(later.Key, "Day", $"day {day.Key} belongs to row {day.First().Key} already; this one would never be told."),
    ];

    /// <summary>What a day begins with. A move that can't be made stops the story on that morning.</summary>
    public static IEnumerable<TableProblem> DaysCanBegin(TableSet tables)
    {
        // The number of a map part follows this prefix: 主角移动_3 passes if some map whose Part is 3
        // has the place that eventV names.
        const string walk = "主角移动_";
        // The fixed keys come first, then the prefix, and the last arm refuses whatever is left.
        // An empty key asks for nothing and passes whatever eventV holds. The test for "x_" stands
        // before getVecFromS, so that only texts which begin that way are read as a place.
        return from row in tables.DayEvents.Rows
               let to = row.Value.eventV
               let fault = row.Value.eventKey switch
               {
                   "" or "罗家进攻" or "罗家进攻2" => null,
                   "PosTo" => tables.Maps.Any(map => map.Schedules.Rows.ContainsKey(to)) ? null : $"no schedule has an entry \"{to}\".",
                   var key when key.StartsWith(walk, StringComparison.Ordinal) =>
                       tables.Maps.Any(map => walk + map.Part == key && to.StartsWith("x_", StringComparison.Ordinal) && map.Has(ExploreManage.getVecFromS(to)))
                           ? null : $"\"{to}\" is no place there.",
                   var key => $"no day begins with \"{key}\".",
               }
               where fault != null
               select tables.DayEvents.Problem(row.Key, "eventKey", fault);
    }

    /// <summary>What a step says is put together from so many facts; a number beyond them stops the map.</summary>
    public static IEnumerable<TableProblem> StepsCanBeTold(TableSet tables) =>
        from row in tables.NextSteps.Rows
        from words in new[] { row.Value.做, row.Value.要, row.Value.路 }
        where !IsFormat(words, facts: 10)
        select tables.NextSteps.Problem(row.Key, null, $"\"{words}\" can't be told. {{0}} to {{9}} stand for facts, and other braces for nothing.");

    /// <summary>A step without a last day stops the map on its first.</summary>
    public static IEnumerable<TableProblem> StepsHaveTheirTime(TableSet tables) =>
        from row in tables.NextSteps.Rows
        let fault = row.Value.days is not [_, _] ? "days" : row.Value.friend is not ([] or [_, _]) ? "friend" : null
        where fault != null
        select tables.NextSteps.Problem(row.Key, fault, "write two numbers, the first and the last that count.");

    /// <summary>A step that waits for nobody is never shown, and one that nothing settles stays for good.</summary>
    public static IEnumerable<TableProblem> StepsCanBeDone(TableSet tables)
    {
        var memories = Memories(tables);
        // People and nodes are gathered over all maps, because a step isn't bound to one map: its
        // person may live in any of them, and its answer may also be a general menu.
        var people = tables.Maps.SelectMany(map => map.Names).ToHashSet();
        var nodes = tables.Maps.SelectMany(map => map.Menus.Rows.Keys).Concat(tables.GeneralMenus.Rows.Keys).ToHashSet();
        // Each part pairs the names of a field with the set that has to contain them. Empty names
        // are skipped, so a step may leave out who, friendOf or answer.
        return from row in tables.NextSteps.Rows
               let step = row.Value
               from part in ((string Field, IEnumerable<string> Names, HashSet<string> Known)[])
                   [("need", step.need.Concat(step.without).Where(IsMemory), memories), ("who", [step.who, step.friendOf], people),
                   ("answer", [step.answer, .. step.done], nodes)]
               from name in part.Names
               where name.Length > 0 && !part.Known.Contains(name)
               select tables.NextSteps.Problem(row.Key, part.Field, $"there is no \"{name}\"." + Nearest.Hint(name, part.Known));

        // Needs without the flag's prefix are no memories. Comparing them with that set would
        // report each of them, so they are filtered out first.
        static bool IsMemory(string need) => need.StartsWith(Flag, StringComparison.Ordinal);
    }

    /// <summary>
    /// MinimumArgumentCount is one more than the highest index in the text. With 10 facts "{9}"
    /// needs 10 and passes, "{10}" needs 11 and fails, and a text without braces needs none. A
    /// stray brace makes Parse throw a FormatException, which counts as no format. The words must
    /// not be null, since no other exception is caught.
    /// </summary>
    internal static bool IsFormat(string words, int facts)
    {
        try { return CompositeFormat.Parse(words).MinimumArgumentCount <= facts; }
        catch (FormatException) { return false; }
    }

    /// <summary>Courtship is offered by somebody whose age is written down and is 18 or more.</summary>
    public static IEnumerable<TableProblem> RomanceIsForGrownUps(TableSet tables)
    {
        // Lists the grown-ups and not the children, so that a name missing from the persons' table
        // fails as well.
        var grownUps = tables.Persons.Rows.Values.Where(person => person.m_uAge >= VK_Game.AdultAge).Select(person => person.getName()).ToHashSet();
        // RomanceIn finds the word and OwnersOf the people who would say it. Each owner who isn't
        // among the grown-ups gets a problem of his own, so a node shared by two such people is
        // reported twice. Told repeats the message for somebody who draws a map in the game.
        return from map in tables.Maps
               where map.Chapter != Manage.OnlineChapter || map.IsOwn // elsewhere above the player's own family answers, whose age the rules ask for
               from node in map.Menus.Rows
               let why = RomanceIn(node.Value)
               where why != null
               from name in OwnersOf(map, node.Key)
               where !grownUps.Contains(name)
               select map.Menus.Problem(node.Key, "rewardName", $"\"{why}\" is for grown-ups, and {name} is none that the persons' table knows.")
                   with
               { Told = $"“{why}”是成年人的事，不能写给{name}，没有保存。" };
    }

    /// <summary>
    /// Returns the first word that Romance.WordIn finds, in the order in which the fields are
    /// joined here, or null if there is none. The message quotes this word, so only one is named
    /// even if the node has several.
    /// </summary>
    static string? RomanceIn(MC_ActionOne_D node) =>
        new[] { node.showText }.Concat(node.speakText ?? []).Concat(node.actionText ?? []).Concat(node.rewardName ?? []).Concat(node.priorityName ?? [])
            .Select(text => Romance.WordIn(text ?? "")).FirstOrDefault(word => word != null);

    /// <summary>Whose cards show a node: its own person, or everybody whose answers lead to it.</summary>
    static HashSet<string> OwnersOf(MapPart map, string id)
    {
        // Walks backwards from the node. If 甲's node 10 leads to the nameless 11, and 11 to the
        // nameless 12, then asking for 12 visits 12, 11 and 10 and returns 甲. The id must be a row
        // of this map's menus, since it is looked up without a test.
        HashSet<string> owners = [], seen = [id];
        // Starts with the id alone. Nodes may lead back to one another, and seen lets each into
        // the queue only once, so the walk ends.
        Queue<string> open = new(seen);
        while (open.TryDequeue(out string? key))
        {
            // A name ends the walk on this branch: the node is shown by that person, whoever leads
            // to it. Other branches go on, so there can be several owners.
            if (map.Menus.Rows[key].name is { Length: > 0 } name) owners.Add(name);
            else
                foreach (var (before, node) in map.Menus.Rows)
                    if ((node.resultTo ?? []).Concat(node.battleEndTo ?? []).Contains(key) && seen.Add(before))
                        open.Enqueue(before);
        }
        // Empty if no named node leads here; the check for romance then has nobody to report.
        return owners;
    }

    /// <summary>
    /// Returns null if the condition can hold, otherwise the text of the problem. The prefix
    /// settles the kind, and each branch returns, so a flag, day or place that fails is never tried
    /// as a plain word.
    /// </summary>
    static string? FaultOf(string condition, MapPart map, HashSet<string> flags)
    {
        if (condition.StartsWith(Flag, StringComparison.Ordinal))
            return flags.Contains(condition)
                ? null
                : $"nothing ever records {condition}." + Nearest.Hint(condition, flags);
        // Whatever begins with Day is taken for a date. "Day61" gives 61, which MapChecks.IsDay
        // then judges for this chapter; "Day" alone has no number and gets the same message as a
        // day that never comes.
        if (condition.StartsWith(Day, StringComparison.Ordinal))
            return int.TryParse(condition[Day.Length..], out int day) && MapChecks.IsDay(day, map.Chapter)
                ? null
                : $"chapter {map.Chapter} never shows {condition}." + DaysHelp;
        // "pos_-3_4" is split into "-3" and "4", which gives column -3 and row 4, and this map
        // must have that place. Exactly two numbers are asked for, so "pos_3" and "pos_3_4_5"
        // fail. The style allows a sign but no spaces, and the invariant culture keeps the result
        // the same on every machine.
        if (condition.StartsWith(At, StringComparison.Ordinal))
            return condition[At.Length..].Split('_') is [var x, var y] && int.TryParse(x, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int column)
                && int.TryParse(y, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int row) && map.Has((column, row))
                ? null : $"there is no place at {condition}.";
        // Everything without a known prefix ends here, an empty condition too, and has to match a
        // greeting keyword exactly.
        return Session.Current.Keywords.Greetings.Contains(condition)
            ? null : $"no condition is called \"{condition}\"." + Nearest.Hint(condition, conditions);
    }
}
