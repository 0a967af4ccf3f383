namespace Varnok;

// The yearly actions: rows about romance are never drawn, offered or run for anybody younger. A card counts as soon as one
// of its buttons leads there.
public static partial class Romance
{
    /// <summary>
    /// Tag of target_limit that marks a row for grown-ups: the event "成年" is recorded on coming of age.
    /// </summary>
    public const string GrownUpTag = "[事件-成年]";

    static readonly string[] Results = ["[夫妻]", "[追求者]", "[双修]"];
    const string Unwooed = "[没有追求者]";
    static readonly string[] Nicknames = ["夫君", "娘子"];

    /// <summary>May this row run, or be offered, between these two?</summary>
    public static bool Allows(VK_RelationActionOneD row, M_PData one, M_PData other) =>
        !row.isRomance || MayCourt(one, other);

    /// <summary>
    /// Nobody courts a child that has grown up beside him: the younger one has at least half the other's years and seven.
    /// Who is married stays so, and no pupil is courted by his master, or courts him.
    /// </summary>
    internal static bool MayCourt(M_PData one, M_PData other) =>
        IsAllowed(one, other) && RelationOf(one, other) is not ("师徒" or VK_Game.Teaching) && (AreMarried(one, other)
            || Math.Min(one.m_uAge, other.m_uAge) * 2 >= Math.Max(one.m_uAge, other.m_uAge) + 14);

    internal static bool AreMarried(M_PData one, M_PData other) => RelationOf(one, other) == "夫妻";

    static string? RelationOf(M_PData one, M_PData other) => one.m_oRelation_D.dic.GetValueOrDefault(other.getName())?.relation;

    /// <inheritdoc cref="Allows(VK_RelationActionOneD, M_PData, M_PData)"/>
    public static bool Allows(string row, M_PData one, M_PData other) =>
        VK_Relation_Action.GI().Find(row) is not { } found || Allows(found, one, other);

    /// <summary>Why the row itself counts as romance, in words for the table's author; null when it doesn't.</summary>
    public static string? ReasonOf(VK_RelationActionOneD row) =>
        First(row.r_name, Results, "the result")
        ?? First(row.target_limit, IsAboutTheSect(row) ? [Unwooed] : [Unwooed, GrownUpTag], "the tag")
        ?? (row.target_type == "关系" && Nicknames.Contains(row.target_pd) ? $"the target {row.target_pd}" : null)
        ?? (row.to_target == ActionKeywords.ClosestOfOtherSex ? $"the target {row.to_target}" : null)
        ?? (row.relation is { Count: > 0 } kinds && kinds.TrueForAll(kind => kind == "夫妻") ? "the relation 夫妻" : null)
        ?? TextsOf(row).Select(WordIn).OfType<string>()
            .Select(word => $"the word {word}").FirstOrDefault();

    /// <summary>What a grown-up has to do with his master, with ranks or with enemies is no courtship: an elder may be three times his age.</summary>
    static bool IsAboutTheSect(VK_RelationActionOneD row) => row.target_type is "职业" or "同地位" or "宿敌" || row.target_pd == "师父";

    /// <summary>Marks every row that is about romance or leads to a row that is.</summary>
    public static void MarkRows(VK_RelationActionD table)
    {
        foreach (var row in table.data.Values) row.isRomance = ReasonOf(row) != null;
        for (var hasSpread = true; hasSpread;)
        {
            hasSpread = false;
            foreach (var row in table.data.Values)
                if (!row.isRomance && LeadsTo(row).Any(next => table.name_data.GetValueOrDefault(next)?.isRomance == true))
                    row.isRomance = hasSpread = true;
        }
    }

    static string? First(List<string>? words, string[] marks, string what) =>
        words?.Find(marks.Contains) is { } word ? $"{what} {word}" : null;

    internal static IEnumerable<string> TextsOf(VK_RelationActionOneD row) =>
        [row.name, row.showTitle ?? "", row.showText ?? "", .. row.showText_again ?? [],
            .. row.success ?? [], .. row.success_again ?? [], .. row.failed ?? [], .. row.failed_again ?? [], .. row.actionText ?? []];

    internal static List<string> LeadsTo(VK_RelationActionOneD row) =>
        row.showEvent == null ? row.resultTo ?? [] : [row.showEvent, .. row.resultTo ?? []];
}
