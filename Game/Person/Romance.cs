using System.Buffers;

namespace Varnok;

/// <summary>
/// Nobody under 18 has a part in romance, whatever a table, a save or a server says. This is the one place that knows what
/// is about courtship, marriage or 双修 and who may take part; an unknown age counts as too young. The rooms mark what
/// they offer by it: the yearly actions and the menus of cards each have a file of this class.
/// </summary>
public static partial class Romance
{
    public const int AdultAge = 18;

    /// <summary>The first of these words in a text makes it a matter for grown-ups.</summary>
    static readonly string[] Words =
    [
        "双修", "求亲", "提亲", "求婚", "成亲", "成婚", "结为夫妻", "道侣", "洞房", "定情", "情郎", "情人", "心上人",
        "意中人", "爱慕", "倾慕", "倾心", "表白", "求爱", "情愫", "私定终身", "幽会", "追求你", "追求者", "追求异性",
        "同房", "身怀六甲", "以身相许", "一见钟情",
    ];

    /// <summary>All of them at once: every text of a chapter is searched when its map is entered.</summary>
    static readonly SearchValues<string> AnyWord = SearchValues.Create(Words, StringComparison.Ordinal);

    /// <summary>May these two be part of it?</summary>
    public static bool IsAllowed(M_PData? one, M_PData? other) => IsGrownUp(one) && IsGrownUp(other);

    public static bool IsGrownUp(M_PData? person) => person?.m_uAge >= AdultAge;

    /// <summary>The first word of a text that only romance uses; null without one.</summary>
    public static string? WordIn(string? text) => text.AsSpan().IndexOfAny(AnyWord) < 0 ? null : Array.Find(Words, text!.Contains);
}
