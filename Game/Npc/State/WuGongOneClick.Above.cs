/*
 * Carries out the deeds that Explain offers when a server has the say. PlaceInDebate and AskAbove
 * send a question, and the person's arts change only in the answer's callback: Practise for
 * studying, Use otherwise, both under StrengthNews.Watch, before BagL_Click.ShowChange.
 */
namespace Varnok;

// In the world above its server decides what is learned. A companion's arts come back as news of him.
public sealed partial class WuGongOneClick
{
    const int FirstInnerSlot = 10;

    /// <summary>It belongs to somebody's copy for debates.</summary>
    static bool IsInDebate => BattleStateMenu.GI() is { IsDebate: true };

    /// <summary>
    /// 内功 gives 10 and any other type 11, even that of an outer art being studied.
    /// </summary>
    static int InnerSlot(string type) => type == "内功" ? FirstInnerSlot : FirstInnerSlot + 1;

    void PlaceInDebate(string type) => ArtMessages.Place.Ask(new() { n = art.lsName, idx = InnerSlot(type), pd_n = m_oD.getName(), state_type = BattleStateMenu.Debate }, _ =>
    {
        StrengthNews.Watch(m_oD, Use);
        BagL_Click.ShowChange();
    });

    void AskAbove(SWBPOneClickType action, string type)
    {
        if (action == SWBPOneClickType.学习 && Books.PiecesFor(art) == 0) UIManage.GI().Refuse(Books.AtPeak);
        else if (action == SWBPOneClickType.学习)
            UIManage.GI().ShowConfirmWin($"你确定要学习{art.lsName}吗？你身上它的碎片，用得上的会一次用掉。", () => Ask(action, type));
        else Ask(action, type);
    }

    void Ask(SWBPOneClickType action, string type) => ArtMessages.Learn.Ask(new()
    {
        n = art.lsName,
        _type = action,
        m_sPD_Name = m_oD.getName(),
        idx = InnerSlot(type),
    }, done =>
    {
        if (action == SWBPOneClickType.学习) Practise(done.sp_n);
        else StrengthNews.Watch(m_oD, Use);
        BagL_Click.ShowChange();
    });

    void Practise(int pieces)
    {
        // The delegate fills this in, so Watch has to run it before returning; otherwise the text
        // shown would be empty.
        string told = "";
        StrengthNews.Watch(m_oD, () => told = Books.Practise(art, Books.WorthOf(pieces)));
        UIManage.GI().ShowCenterText(told);
    }
}
