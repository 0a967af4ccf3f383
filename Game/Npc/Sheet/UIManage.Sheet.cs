namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Opens the character sheet of somebody. There is never more than one.</summary>
    /// <param name="g">Hidden meanwhile.</param>
    /// <param name="pd">Who is shown.</param>
    /// <param name="type">论道 for his copy for debates.</param>
    /// <param name="closed">Done when it is closed.</param>
    public void ShowPD_FT_Win(Window? g, M_PData pd, string type = "", Action? closed = null)
    {
        if (BattleStateMenu.GI() != null) return;
        Stage.Add(new BattleStateMenu(type) { m_oFromGo = g, Closed = closed }).Init(pd);
    }
}
