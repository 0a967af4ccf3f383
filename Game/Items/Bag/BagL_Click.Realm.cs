using System.Globalization;

namespace Varnok;

/// <summary>For which realm an item is.</summary>
public partial class BagL_Click
{
    /// <summary>炼气期, and so on.</summary>
    public static string getJJ_S(int JJ_Idx) => JJ_Idx switch
    {
        <= 1 => "炼气期",
        2 => "筑基期",
        _ => XiuLianJingJie.GI().getCanToJJ(JJ_Idx * 9 - 26).name[..2] + "期",
    };

    /// <summary>
    /// The lines of a popup: 境界 of an item and, unless only that is asked for, 等阶 of an art, and what it is to
    /// <paramref name="reader"/>, if he goes with the player, and else to the player.
    /// </summary>
    public static string GF(explainsData e_data, bool isOnlyJJ, M_PData? reader = null)
    {
        var text = UI_Fun.Lines($"[A1A1A1]境界:{getJJ_S(e_data.JJ_Idx)}[-]", PurposeOf(e_data));
        var art = isOnlyJJ
            ? null
            : ManageWuGong.GI().getBRByName(e_data.ArtName);
        return art is null ? text : $"{text}\n[A1A1A1]等阶:{ManageExplains.getDJ_S(art.br_lv)}[-]{Worth(e_data.type, art, reader)}";
    }

    const int MostNamed = 7;

    /// <summary>What is brewed from a herb, forged from an ore, or cooked from whatever is meant for the pot; and which pill or seed is of no use any more.</summary>
    internal static string? PurposeOf(explainsData item)
    {
        if (item.WhyInVain(ManagePerson.GI().m_oPlayerPD) is { } reason) return reason;
        if (item.type == "种子" && FreeZZ.IsTooLate) return "三个月才熟。过了七月你走不开，收不着它了。";
        if (!KV.isAbove || item.type is not ("植物" or "种子" or "食材" or "矿石")) return null;
        List<string> all = [.. ManageExplains.GI().MadeFrom(ZZ_C.HerbOf(item.name))];
        string made = string.Join('、', all.Take(MostNamed)) + (all.Count > MostNamed ? $"等{all.Count}样" : ""); // iron is in everything that is forged
        return made == "" ? null : item.type == "食材" ? $"[A1A1A1]{(ManageSave.IsAncestor ? "炉坊" : "炉房")}里能做:{made}，吃了长力气[-]" : $"[A1A1A1]用来炼:{made}[-]";
    }

    /// <summary>What the numbers of an inner art mean for somebody.</summary>
    static string Worth(string type, BR_BaseAction art, M_PData? reader)
    {
        if (!KV.isAbove || type is not ("内功" or "心法")) return "";
        var (person, who) = reader != null && ManageSave.GI().getPD_SD(reader.getName()) is { } friend ? (reader, friend.They) : (ManagePerson.GI().m_oPlayerPD, "你");
        string others = person.GetEquipWuGong4Bag(type)?.lsName == art.m_sName ? ""
            : XiuLianManage.GainOfSession(type, person) is > 0 and var known ? $"{who}会的那门{type}长{known}点。" : $"{who}还没有{type}。";
        string worth = $"\n练它，十分钟长{XiuLianManage.GainOfSession(type, person, art)}点{Discipline.Of(type).Experience}。{others}{(who == "你" ? WhereToTurn(type, person) : "")}";
        float guard = Math.Max(art.m_fBodyFixAtkRate, art.m_fMofaFixAtkRate);
        return guard > 0 ? string.Create(CultureInfo.InvariantCulture, $"{worth}\n挨打时，一点真气替{who}挡{guard:0.#}点伤。") : worth;
    }

    /// <summary>One practises one thing at a time, and the other art lies idle meanwhile.</summary>
    static string WhereToTurn(string type, M_PData player) => type == player.m_sLastXiuLian ? ""
        : XiuLianManage.Room(type, player) <= 0 ? "\n你这一门眼下满了，换过来练也不长。"
        : "\n你坐着的时候，眼下练的是另一门。" + (ManageSave.IsAncestor ? "想练它，去大厅跟管家说“换门功课”。" : "想练它，去演武场找教头。");
}
