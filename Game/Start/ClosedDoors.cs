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
            // the world above, and its dungeons
            { "free_*", "the world above", "Online" }, { "Free_*", "the world above", "Online" }, { "fs_*", "the world above", "Online" },
            { "f_zm_*", "a sect of the world above", "Online" }, { "界石_*", "its contests", "Online" },
            { "跨服战_*", "the summit", "Online" }, { "qy_*", "its encounters", "Online" }, { "ld_*", "its debates", "Online" },
            { "副本-*", "its dungeons", "Online" }, { "开始飞升", "the way up", "Online" },
            { "开始结交", "the hall", "Online" }, { "邀请*", "the hall", "Online" }, { "聚义厅-邀请", "the hall", "Online" }, { "游历", "the hall", "Online" },
            { "同房", "the family", "Online" }, { "身怀六甲", "the family", "Online" }, { "隐居", "the family", "Online" },
            { "传承", "the family", "Online" }, { "儿子*", "the family", "Online" }, { "确定改名", "the family", "Online" },
        },
    };
}
