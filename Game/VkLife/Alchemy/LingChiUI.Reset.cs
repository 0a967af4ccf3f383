/*
 * Lets the player pick an element from a list of pool totals and, once confirmed, removes its
 * essence, redraws the labels and asks for a save.
 */
namespace Varnok;

/// <summary>Emptying one element.</summary>
public sealed partial class LingChiUI
{
    public void Reset() => UIManage.GI().ShowSimpleWin(new SimpleSelWinD
    {
        title = "重置五行属性",
        colName = ["名称", "总量/平均值"],
        ClickText = "选择",
        ClickCB = ResetWH_CB,
        sel_listD = [.. m_oDicL.Keys.Select(element =>
        {
            var pool = Player.m_oLC_D.getD(element);
            return new List<string> { element, $"{pool.sum}/{pool.avg}" };
        })],
    }, this);

    public void ResetWH_CB(string s) =>
        UIManage.GI().AskBeforeLoss($"你确定要重置{s}属性的灵气值吗？重置后该属性将会恢复最初始状态并且不可恢复。", () =>
        {
            UIManage.GI().ShowCenterText("重置成功", false);
            Player.m_oLC_D.RemoveD(s);
            // The open list holds texts made beforehand, so its row is patched by hand.
            SimpleSelWin.getTop()?.RowOf(s)?.setShow1("0/0");
            FlushLQ();
            Session.Current.AskForSave();
        });
}
