/*
 * Routes a tap: a callback set on the cell comes first, then the melting popup for isRH cells,
 * else the ordinary view. The chosen action comes back through ClickType, which handles 融合 here
 * and hands the others to Click.
 */
namespace Varnok;

/// <summary>What a tap on a cell offers.</summary>
public partial class BagL_Click
{
    void OnTap()
    {
        if (m_oCB != null) m_oCB(m_sName2, this);
        else if (isRH) GoodsInfoData.ClickShow(this, m_oGID, ClickType, null, ManagePerson.GI().m_oPlayerPD, [SWBPOneClickType.融合], isRH: true, isSell: false);
        else ShowGoods();
    }

    /// <summary>An action of the popup was chosen.</summary>
    public void ClickType(SWBPOneClickType type, WinClickShow popup)
    {
        if (type == SWBPOneClickType.融合) AskHowManyToMelt();
        else Click(type, m_sName2, m_oGID);
        popup.Close();
    }

    void AskHowManyToMelt()
    {
        string key = m_oGID.Name!;
        int held = (int)ManagePerson.GI().m_oPlayerPD.getGoodsNum(key);
        // With none held, the clamp below would still put the slider at 1.
        if (held < 1) return;
        ConfirmWin? question = null;
        question = UIManage.GI().ShowConfirmWin($"你拥有{held} 个{m_oGID.toED(key)!.name}，请选择要融合的数量",
            () => LingChiUI.GI()?.RH_Start(key, question!.getSliderNum()), isShowSlider: true, SliderNum: Math.Clamp(held, 1, 99));
    }
}
