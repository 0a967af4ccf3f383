namespace Varnok;

/// <summary>The line that says for which realm an item is.</summary>
public partial class BagL_Click
{
    /// <summary>炼气期, with more around it: a text of the mood before, 境界: in front, the grade of an art below.</summary>
    public static string getJJ_S(int JJ_Idx, bool isHaveColor, explainsData? e_d, bool isOnlyJJ, bool havePre, string? xinJing)
    {
        var text = (havePre ? "境界:" : "") + Realm(JJ_Idx);
        if (isHaveColor) text = $"[A1A1A1]{text}[-]";
        if (!string.IsNullOrEmpty(xinJing)) text = xinJing + "\n" + text;
        if (e_d is null || isOnlyJJ) return text;
        var art = ManageWuGong.GI().getBRByName(e_d.name.Replace("碎片", "", StringComparison.Ordinal));
        return art is null ? text : $"{text}\n[A1A1A1]等阶:{ManageExplains.getDJ_S(art.br_lv)}[-]";
    }

    public static string GF(explainsData e_data, string? xinJing, bool isHaveColor, bool isOnlyJJ) =>
        getJJ_S(e_data.JJ_Idx, isHaveColor, e_data, isOnlyJJ, true, xinJing);

    static string Realm(int index) => index switch
    {
        <= 1 => "炼气期",
        2 => "筑基期",
        _ => XiuLianJingJie.GI().getCanToJJ(index * 9 - 26, false, true)!.name[..2] + "期",
    };
}
