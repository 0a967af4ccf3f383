namespace Varnok;

// The menus of cards: what they offer to whom.
public static partial class Romance
{
    /// <summary>
    /// What makes a node a matter for grown-ups: one of its words, conditions or texts; null when nothing does.
    /// </summary>
    public static string? WordIn(MC_ActionOne_D node) =>
        ((IEnumerable<string?>)[node.showText, .. node.rewardName ?? [], .. node.priorityName ?? [], .. node.actionText ?? [], .. node.speakText ?? []])
            .Select(WordIn).FirstOrDefault(word => word != null);

    /// <summary>
    /// May the player come to this node with the person of that name? Places and strangers have no known age.
    /// </summary>
    public static bool Allows(MC_ActionOne_D node, string name) => !node.isRomance
        || IsAllowed(ManagePerson.GI().m_oPlayerPD, ManagePerson.GI().getPDByName(name, isCheck: false, isCheckSon: true));
}
