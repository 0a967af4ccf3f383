using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>Tables that a shared world reads while people play: what is missing there ends somebody's evening, not the game's start.</summary>
static class AboveChecks
{
    /// <summary>Each comes before any comes again: one that never does would keep all others away.</summary>
    public static IEnumerable<TableProblem> EncountersCome(TableSet tables) =>
    [
        .. from row in tables.Encounters.Rows
           where row.Value.weight < 1
           select tables.Encounters.Problem(row.Key, "weight", $"{row.Value.weight} never comes. Write 1 or more."),
        .. from row in tables.Encounters.Rows
           where row.Value.AddKey is not { Count: > 0 } || row.Value.AddV == null
           select tables.Encounters.Problem(row.Key, "AddKey", "it brings nothing. Write a gain, and in AddV how much of it."),
    ];

    /// <summary>Whoever pays for more of an encounter pays with something that there is, and gets something that there is.</summary>
    public static IEnumerable<TableProblem> MoreOfEncounters(TableSet tables)
    {
        const string more = "奇遇加码", price = "加码花费", gain = "加码所得";
        var gains = ReferenceChecks.KnownGains(tables);
        foreach (var one in tables.Words.Written.GetValueOrDefault(more)?.Properties() ?? [])
        {
            if (!tables.Encounters.Rows.ContainsKey(one.Name)) yield return tables.Words.Problem(more, one.Name, $"{tables.Encounters.File} has no such row.");
            foreach (string goods in NamesIn(one, price).Where(name => !tables.ItemNames.Contains(name)))
                yield return tables.Words.Problem(more, $"{one.Name}.{price}", tables.NoItem(goods));
            foreach (string what in NamesIn(one, gain).Where(name => !gains.Contains(name)))
                yield return tables.Words.Problem(more, $"{one.Name}.{gain}", $"no gain is called \"{what}\"." + Nearest.Hint(what, gains));
        }

        static IEnumerable<string> NamesIn(JProperty one, string part) => (one.Value[part] as JObject)?.Properties().Select(entry => entry.Name) ?? [];
    }

    /// <summary>A changing shop stays shut if one of its goods doesn't say how many there are, and nobody can buy what has no price.</summary>
    public static IEnumerable<TableProblem> ShelvesSell(TableSet tables)
    {
        const string shelves = "货架";
        foreach (var shelf in tables.Words.Written.GetValueOrDefault(shelves)?.Properties() ?? [])
            foreach (var goods in (shelf.Value as JObject)?.Properties() ?? [])
            {
                string at = $"{shelf.Name}.{goods.Name}";
                double Number(string field) => (double?)goods.Value[field] ?? 0;
                if (!tables.ItemNames.Contains(goods.Name)) yield return tables.Words.Problem(shelves, at, tables.NoItem(goods.Name));
                if (((double?)goods.Value["r_num"]?.FirstOrDefault() ?? 0) < 1)
                    yield return tables.Words.Problem(shelves, at + ".r_num", "nobody can have any. Write how many a customer may buy in a day, as in [3].");
                if (Number("chance") < 1) yield return tables.Words.Problem(shelves, at + ".chance", "it never lies there. Write 1 to 100.");
                if (Number("buyLS") <= 0 && Number("buyXY") <= 0)
                    yield return tables.Words.Problem(shelves, at, "it has no price. Write buyLS for spirit stones, or buyXY for jade.");
            }
    }

    /// <summary>A world opens with what people say there: without a speaker or his words it stays shut.</summary>
    public static IEnumerable<TableProblem> TalkHasItsSpeakers(TableSet tables) =>
        from talk in (string[])["路人闲话", "路人日子", "路人平日", "底下平日"]
        from line in tables.WrittenAbove(talk) is { } said ? Lines(said) : []
        where line.Count != 2
        select tables.Words.Problem(talk, null, $"{line.ToString(Newtonsoft.Json.Formatting.None)} is no line. Write who says it, and what.");

    /// <summary>The innermost lists, which hold nothing but texts.</summary>
    static IEnumerable<JArray> Lines(JToken said) => said is JArray line && line.All(part => part is JValue) ? [line] : said.Children().SelectMany(Lines);

    /// <summary>Whoever is to be strengthened by gifts must have room for one.</summary>
    public static IEnumerable<TableProblem> GiftsStrengthen(TableSet tables) =>
        from row in tables.Dungeons.Rows
        from gift in new[] { ("ft_r_num", row.Value.ft_r_name, row.Value.ft_r_num), ("ft_ly_r_num", row.Value.ft_ly_r_name, row.Value.ft_ly_r_num) }
        where gift.Item2.Length > 0 && gift.Item3 < 1
        select tables.Dungeons.Problem(row.Key, gift.Item1, $"nobody could give any {gift.Item2}, and he stays as weak as he is. Write how many make him whole.");

    /// <summary>A journey into somebody's past is led by himself: he must be ready to come along one day.</summary>
    public static IEnumerable<TableProblem> JourneysHaveTheirGuide(TableSet tables)
    {
        var above = tables.Maps.Where(map => map.Chapter == Manage.OnlineChapter).ToList();
        bool ComesAlong(string name) => above.Exists(map => map.Menus.Rows.Values.Any(menu =>
            menu.name == name && menu.resultTo?.Exists(next => map.Menus.Rows.GetValueOrDefault(next)?.rewardName?.Contains("加入队伍") == true) == true));
        return from row in tables.Dungeons.Rows
               let guide = row.Value.parent
               where above.Exists(map => map.Names.Contains(guide)) && !ComesAlong(guide)
               select tables.Dungeons.Problem(row.Key, "parent", $"nobody can go there: {guide} never comes along. Let an answer of his lead to 加入队伍.");
    }

    /// <summary>The game tries beforehand who wins there. The illusion realm has somebody else every day, and he is as strong as the visitor.</summary>
    public static IEnumerable<TableProblem> JourneysHaveTheirGuard(TableSet tables) =>
        from row in tables.Dungeons.Rows
        where row.Value is { jingjie: > 0, guard: "" } && row.Key != FuBenD_Ma.IllusionRealm
        select tables.Dungeons.Problem(row.Key, "guard", "everybody would be told that he can walk it. Write who is the hardest to beat there.");

    /// <summary>Without a rest a chore could be done all evening.</summary>
    public static IEnumerable<TableProblem> ChoresEnd(TableSet tables) =>
    [
        .. from row in tables.Chores.Rows
           where row.Value.cd < 1
           select tables.Chores.Problem(row.Key, "cd", "whoever has done it can do it again at once. Write the seconds until then."),
        .. from row in tables.Chores.Rows
           where row.Value.maxExp <= row.Value.minExp
           select tables.Chores.Problem(row.Key, "maxExp", $"nobody's experience lies between {row.Value.minExp} and {row.Value.maxExp}."),
    ];

    /// <summary>Whoever grows older goes from one group to the next. Each has a board, a stone at which one enters, and a title for its winner.</summary>
    public static IEnumerable<TableProblem> SeasonsFollow(TableSet tables)
    {
        var seasons = tables.Seasons;
        string[] stones = [.. tables.Maps.SelectMany(map => map.Persons.Rows.Values).Select(one => one.name).OfType<string>()
            .Where(name => name.EndsWith(TotalRank.Stone, StringComparison.Ordinal))];
        HashSet<int> boards = [];
        int? before = null;
        foreach (var (key, season) in seasons.Rows)
        {
            if (season.idx <= ContestBoard.SectWar || !boards.Add(season.idx))
                yield return seasons.Problem(key, "idx", $"board {season.idx} belongs to another contest. Write one of its own above {ContestBoard.SectWar}.");
            if (season.toDay <= season.fromDay) yield return seasons.Problem(key, "toDay", $"nobody's age lies between {season.fromDay} and {season.toDay} days.");
            if (season.fromDay > before) yield return seasons.Problem(key, "fromDay", $"from day {before} on one could enter nowhere. Write {before}.");
            before = Math.Max(before ?? 0, season.toDay);
            if (!stones.Contains(season.name + TotalRank.Stone))
                yield return seasons.Problem(key, "name", $"nobody can enter: no map has a {season.name}{TotalRank.Stone}." + Nearest.Hint(season.name + TotalRank.Stone, stones));
            if (!tables.Titles.Rows.Values.Any(title => title.isIn(BW_Rank_Ma.Season, $"{season.idx}-1")))
                yield return seasons.Problem(key, "idx", $"its winner has no title. Write one into {tables.Titles.File}, with \"{season.idx}-1\" in get_v.");
        }
    }

    public static IEnumerable<TableProblem> SectsCanTeach(TableSet tables) =>
        from row in tables.SectSkills.Rows
        from stages in new[] { ("max_lv", row.Value.max_lv), ("hard", row.Value.hard) }
        where stages.Item2.Count == 0
        select tables.SectSkills.Problem(row.Key, stages.Item1, "no sect can learn it without. Write a number for each stage.");

    /// <summary>A skill of another type stands on no page, and one that strengthens nothing is paid for in vain.</summary>
    public static IEnumerable<TableProblem> SkillsAreShown(TableSet tables)
    {
        const string practice = "修炼", arts = "战斗";
        string[] types = ["生活", practice, arts], strengths = ["物攻", "物防", "魔攻", "魔防", "速度"];
        var skills = tables.SectSkills;
        foreach (var (key, skill) in skills.Rows)
        {
            if (!types.Contains(skill.type)) yield return skills.Problem(key, "type", $"no page shows skills of type \"{skill.type}\"." + Nearest.Hint(skill.type, types));
            if (skill.type == practice && !skill.name.Contains(practice)) yield return skills.Problem(key, "name", $"it strengthens nobody: write {practice} into its name.");
            if (skill.type == practice && !strengths.Contains(skill.xl_key))
                yield return skills.Problem(key, "xl_key", $"no skill can strengthen \"{skill.xl_key}\"." + Nearest.Hint(skill.xl_key, strengths));
            if (skill.type == arts && !ManageExplains.ArtTypes.Contains(skill.name))
                yield return skills.Problem(key, "name", $"there are no arts of type \"{skill.name}\"." + Nearest.Hint(skill.name, ManageExplains.ArtTypes));
        }
    }
}
