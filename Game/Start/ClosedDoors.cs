namespace Varnok;

/// <summary>
/// Words of parts of the world that can't be entered yet. An answer that leads there isn't offered, and a condition about it
/// never holds. A word that a room lists is open, whatever stands here.
/// </summary>
static class ClosedDoors
{
    public static Keywords All { get; } = new()
    {
        Closed = new()
        {
            { "fs_报名", "the contests", "Online" }, { "fs_匹配", "the contests", "Online" }, { "fs_比武领取", "the contests", "Online" },
            { "fs_金丹期", "the contests", "Online" }, { "fs_元婴期", "the contests", "Online" }, { "fs_出窍期", "the contests", "Online" }, { "fs_分神期", "the contests", "Online" },
            { "free_报名宗门战", "the contests of sects", "Online" }, { "free_匹配宗门战", "the contests of sects", "Online" }, { "free_宗门战奖励", "the contests of sects", "Online" },
            { "界石_*", "the contests at the summit", "Online" }, { "ld_*", "the debates", "Online" },
        },
    };
}
