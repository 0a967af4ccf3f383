namespace Varnok.Tools;

/// <summary>What the chronicle tells of a life happens in one, and speaks of no more than is known then.</summary>
static class MomentChecks
{
    /// <summary>What no other table names, by how many facts it comes with.</summary>
    static readonly string[][] always =
    [
        ["开炉落空", "大比开锣", "大比评席", "大比全输", "老路", "满百之夜"],
        ["头一炉丹药", "头一炉装备", "头一炉功法", "头一本秘籍", "大比险胜", "大比夺魁", "大比胜师", "大比同灶", "大比失手", "大比惜败", "大比惨败", "成亲", "串门"],
        ["头一笔买卖", "大买卖", "拍下", "大比头名", "大比第二", "大比名次"],
    ];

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
        var facts = always.SelectMany((moments, count) => moments.Select(moment => (moment, count))).ToDictionary();
        foreach (var realm in tables.Realms.Rows.Values.Where(realm => realm.name?.Length >= 2)) facts[realm.name[..2]] = 0;
        foreach (string attribute in VK_Game.GI().dic_max.Keys) facts[attribute + "+"] = facts[attribute + "-"] = 0;
        foreach (var relation in tables.RelationKinds.Rows.Values) facts["辞世·" + relation.name] = 3;
        foreach (var dungeon in tables.Activities.Rows.Values.Where(row => row.IsDungeon)) facts["得胜·" + dungeon.name] = facts["败走·" + dungeon.name] = 1;
        return facts;
    }
}
