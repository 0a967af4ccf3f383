namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Opens the character sheet of somebody. There is never more than one.</summary>
    public void ShowPD_FT_Win(Window? g, M_PData pd)
    {
        if (BattleStateMenu.GI() != null) return;
        Stage.Add(new BattleStateMenu { m_oFromGo = g }).Init(pd);
    }
}
