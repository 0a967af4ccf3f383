namespace Varnok;

// The menus of cards: what they offer to whom.
public static partial class Romance
{
    /// <summary>
    /// What makes a node a matter for grown-ups: one of its words, conditions or texts; null when nothing does.
    /// </summary>
    public static string? WordIn(MC_ActionOne_D node) => WordToldIn(node) ?? WordIn(node.priorityName);

    static string? WordToldIn(MC_ActionOne_D node) =>
        WordIn(node.showText) ?? WordIn(node.moreText) ?? WordIn(node.rewardName) ?? WordIn(node.actionText) ?? WordIn(node.speakText);

    static string? WordIn(List<string>? texts)
    {
        foreach (var text in texts ?? [])
            if (WordIn(text) is { } word) return word;
        return null;
    }

    /// <summary>
    /// May the player come to this node with the person of that name? Places and strangers have no known age.
    /// </summary>
    public static bool Allows(MC_ActionOne_D node, string name) => !node.isRomance
        || IsGrownUp(ManagePerson.GI().m_oPlayerPD) && (IsGrownUp(ManagePerson.GI().Find(name)) || OnlyKnows(node));

    /// <summary>Somebody knows whom the player has married, and has no part in it himself.</summary>
    static bool OnlyKnows(MC_ActionOne_D node) => WordToldIn(node) == null
        && node.priorityName!.TrueForAll(need => WordIn(need) == null || need.StartsWith(CardKeywords.Remembered, StringComparison.Ordinal));
}
