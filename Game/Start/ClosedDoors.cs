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
            // the story: cities and factions, the illusion realm
            { "求亲", "a quiz before the wedding", "Story" },
            { "进入幻境", "the illusion realm", "Explore" }, { "幻境*", "the illusion realm", "Explore" }, { "查看幻境圆柱", "the illusion realm", "Explore" },
            { "打开幻境宝箱", "the illusion realm", "Explore" },
            { "进攻据点", "an attack on a city", "Society" }, { "围攻据点", "a siege", "Society" }, { "被攻击", "a city is defended", "Society" },
            { "联合", "a taken city", "Society" }, { "压制", "a taken city", "Society" }, { "降服", "a taken city", "Society" }, { "劫掠", "a taken city", "Society" },
            { "派遣", "people for a city", "Society" }, { "拉拢", "somebody joins the faction", "Society" }, { "妹妹加入", "the sister joins the faction", "Society" },
            { "阿飞驻守", "a city gets its guard", "Society" }, { "压制叶知秋", "a city is left its lord", "Society" },
            // the world above, and its dungeons
            { "free_*", "the world above", "Online" }, { "Free_*", "the world above", "Online" }, { "fs_*", "the world above", "Online" },
            { "ft_*", "somebody of the world above", "Online" }, { "f_zm_*", "a sect of the world above", "Online" }, { "界石_*", "its contests", "Online" },
            { "跨服战_*", "the summit", "Online" }, { "qy_*", "its encounters", "Online" }, { "ld_*", "its debates", "Online" }, { "friend_*", "masters and pupils", "Online" },
            { "副本-*", "its dungeons", "Online" }, { "副本挂机", "its dungeons", "Online" }, { "副本设定", "its dungeons", "Online" }, { "副本结束", "its dungeons", "Online" },
            { "进入副本", "its dungeons", "Online" }, { "渡劫结束", "a tribulation above", "Online" }, { "渡劫没开始", "a tribulation above", "Online" },
            { "开始飞升", "the way up", "Online" }, { "查看渡劫丹", "the way up", "Online" }, { "僧人_*", "the temple", "Online" }, { "主持_*", "the temple", "Online" },
            { "宗门给予", "a sect's errand", "Online" },
            { "查看财务", "the faction's money", "Online" }, { "挖掘灵石", "the faction's money", "Online" }, { "提炼铜钱", "the faction's money", "Online" },
            { "开始结交", "the hall", "Online" }, { "邀请*", "the hall", "Online" }, { "聚义厅-邀请", "the hall", "Online" }, { "游历", "the hall", "Online" },
            { "同房", "the family", "Online" }, { "身怀六甲", "the family", "Online" }, { "隐居", "the family", "Online" },
            { "传承", "the family", "Online" }, { "儿子*", "the family", "Online" }, { "确定改名", "the family", "Online" },
        },
    };
}
