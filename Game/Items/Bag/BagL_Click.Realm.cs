namespace Varnok;

/// <summary>For which realm an item is.</summary>
public partial class BagL_Click
{
    /// <summary>炼气期, and so on.</summary>
    public static string getJJ_S(int JJ_Idx) => JJ_Idx switch
    {
        <= 1 => "炼气期",
        2 => "筑基期",
        _ => XiuLianJingJie.GI().getCanToJJ(JJ_Idx * 9 - 26, false, true)!.name[..2] + "期",
    };

    /// <summary>The lines of a popup: 境界 of an item and, unless only that is asked for, 等阶 of an art.</summary>
    public static string GF(explainsData e_data, bool isOnlyJJ)
    {
        var text = $"[A1A1A1]境界:{getJJ_S(e_data.JJ_Idx)}[-]";
        var art = isOnlyJJ
            ? null
            : ManageWuGong.GI().getBRByName(e_data.name.Replace("碎片", "", StringComparison.Ordinal));
        return art is null ? text : $"{text}\n[A1A1A1]等阶:{ManageExplains.getDJ_S(art.br_lv)}[-]";
    }
}
