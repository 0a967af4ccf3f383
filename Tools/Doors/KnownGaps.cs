/*
 * Sets the findings of a walk against the reasons written down for them. Doors.Run passes Judge
 * all it found and, when it checks everything, returns 0 only if nothing comes back: no finding
 * without a reason, and no reason without its finding.
 */
namespace Varnok.Tools;

/// <summary>What is built and stands open to nobody yet, and why. The list only gets shorter.</summary>
static class KnownGaps
{
    /// <summary>
    /// Each text has to equal the finding letter for letter, with the part in brackets; otherwise
    /// Judge reports both the finding and the unused reason.
    /// </summary>
    static readonly (string Why, string[] What)[] groups =
    [
        ("no table says it: the map itself places other players", ["word 同在 (cp_tag)"]),
        ("for those who draw maps: no card of our own says it", [
            "word 游戏胜利 (rewardName)", "word 游戏结束 (rewardName)", "word 子窗口_跳转 (rewardName)",
            "word free_洛阳铲 (costName)", "word 当天已谈话 (priorityName)", "word 拥有武功_* (priorityName)",
            "word 压制叶知秋 (priorityName)", "word 可进入 (priorityName)"]),
        ("there is no other service to sign in with", ["word free_绑定QQ (rewardName)"]),
        ("for those who write events of a life: no row says it yet", [
            "word [男] (conditions)", "word [女] (conditions)", "word [等阶炼体丹药] (conditions)", "word [事件回合次数] (modifiers)",
            "word [接受者职业] (placeholders)",
            "word [发起者战力] (placeholders)", "word [接受者战力] (placeholders)", "word [发起者宗门] (placeholders)",
            "word [游戏结束] (results)", "word [消耗灵石] (rewards)"]),
    ];

    /// <summary>
    /// Stands below groups because static fields get their values in the order written.
    /// ToDictionary throws on a text listed twice.
    /// </summary>
    static readonly Dictionary<string, string> reasons = groups.SelectMany(group => group.What.Select(what => (what, group.Why))).ToDictionary();

    /// <summary>What nobody has given a reason for, and reasons that nobody needs any more.</summary>
    public static IEnumerable<string> Judge(IReadOnlyCollection<string> lost) =>
    [
        .. lost.Where(what => !reasons.ContainsKey(what)),
        .. reasons.Keys.Except(lost).Select(what => $"{what} can be reached: take it out of {nameof(KnownGaps)}"),
    ];

    public static string Describe(string what) => reasons.TryGetValue(what, out string? why) ? $"{what}: {why}" : what;
}
