namespace Varnok;

/// <summary>Studying a learned art further, and taking it into use.</summary>
public sealed partial class WuGongOneClick
{
    /// <summary>Experience that one book brings.</summary>
    const int BookExperience = 50;

    const int Peak = 10;

    /// <summary>Studies a book of an art (学习) or takes the art into use (切换).</summary>
    /// <param name="type">The action.</param>
    /// <param name="n">The art.</param>
    /// <param name="sp_n">Experience to gain; 0 for that of a book.</param>
    /// <param name="pd_n">Whose art; nobody's name means the player's.</param>
    /// <param name="isUnFlush">Leave open windows as they are.</param>
    public static void Click(SWBPOneClickType type, string n, int sp_n, string? pd_n, bool isUnFlush)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.getWGData(n) is not { } art) return;
        if (type == SWBPOneClickType.学习) Study(player, art, sp_n == 0 ? BookExperience : sp_n);
        else if (type == SWBPOneClickType.切换) BagL_Click.TellStrength(() => TakeIntoUse(player, art));
        if (!isUnFlush) BagL_Click.FlushWindows();
    }

    static void Study(M_PData player, PDWuGongData art, int experience)
    {
        if (WhyNot(player, art) is { } refusal)
        {
            UIManage.GI().ShowCenterText(refusal, false);
            return;
        }
        int before = art.lsLV;
        player.subGoods4Bags(art.lsName, 1, true);
        player.learnWG(art.lsName, experience);
        UIManage.GI().ShowCenterText(art.lsLV == before
            ? $"你的【{art.lsName}】增加了{experience} 熟练度"
            : $"【{art.lsName}】看起来已经【{XiuLianWuGong.GI().getDByLV(art.lsLV)?.name}】!", false);
    }

    static string? WhyNot(M_PData player, PDWuGongData art) =>
        art.lsLV >= Peak || XiuLianWuGong.GI().getDByLV(art.lsLV + 1) is null ? "该技能已经到达顶峰。"
        : player.getGoodNum(art.lsName) < 1 ? "你并没有该功法书籍"
        : art.lsName is "基础内功" or "基础心法" ? "基础技能不可再升级。"
        : null;

    static void TakeIntoUse(M_PData player, PDWuGongData art)
    {
        if (ManageWuGong.GI().getBRByName(art.lsName) is { } row)
            player.learnNewWG(row is not BR_NG, row.m_sName, -1, false, false, art.lsLV, false);
    }
}
