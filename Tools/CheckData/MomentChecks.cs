namespace Varnok.Tools;

/// <summary>What the chronicle tells of a life happens in one, and speaks of no more than is known then.</summary>
static class MomentChecks
{
    /// <summary>With how many facts each comes that no other table names.</summary>
    static readonly Dictionary<string, int> always = new()
    {
        ["头一炉丹药"] = 1, ["头一炉装备"] = 1, ["头一炉功法"] = 1, ["开炉落空"] = 0, ["头一本秘籍"] = 1, ["头一笔买卖"] = 2, ["大买卖"] = 2,
        ["大比开锣"] = 0, ["大比评席"] = 0, ["大比头名"] = 2, ["大比第二"] = 2, ["大比名次"] = 2,
        ["大比险胜"] = 1, ["大比夺魁"] = 1, ["大比胜师"] = 1, ["大比失手"] = 1, ["大比惜败"] = 1, ["大比惨败"] = 1,
        ["成亲"] = 1, ["串门"] = 1, ["老路"] = 0, ["满百之夜"] = 0,
    };

    /// <summary>A line that can't be filled in stops the year in which its turn comes.</summary>
    public static IEnumerable<TableProblem> MomentsCanBeTold(TableSet tables)
    {
        var facts = FactsOf(tables);
        foreach (var (key, moment) in tables.Moments.Rows)
        {
            if (!facts.TryGetValue(moment.name, out int known))
                yield return tables.Moments.Problem(key, "name", $"\"{moment.name}\" happens in no life." + Nearest.Hint(moment.name, facts.Keys));
            else if (new[] { moment.lines, moment.young, moment.old }.SelectMany(lines => lines).FirstOrDefault(line => !StoryChecks.IsFormat(line, known)) is { } line)
                yield return tables.Moments.Problem(key, "lines", $"\"{line}\" can't be told. "
                    + (known == 0 ? "Braces stand for nothing here." : $"Braces may hold {string.Join(" or ", Enumerable.Range(0, known))}."));
        }
    }

    static Dictionary<string, int> FactsOf(TableSet tables)
    {
        Dictionary<string, int> facts = new(always);
        foreach (var realm in tables.Realms.Rows.Values) facts[realm.name[..2]] = 0;
        foreach (string attribute in VK_Game.GI().dic_max.Keys) facts[attribute + "+"] = facts[attribute + "-"] = 0;
        foreach (var relation in tables.RelationKinds.Rows.Values) facts["辞世·" + relation.name] = 3;
        foreach (var dungeon in tables.Activities.Rows.Values.Where(row => row.IsDungeon)) facts["得胜·" + dungeon.name] = facts["败走·" + dungeon.name] = 1;
        return facts;
    }
}
