namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>The player's faction.</summary>
    /// <param name="send">The city to which somebody is to be sent; empty to look at all of them.</param>
    public void ShowShiLiGo(string send, Window? from = null) => Stage.Add(new ShiLiMa { m_oFromGo = from }).Init(send);

    /// <summary>What its cities yield.</summary>
    public void ShowRes_Win(Window? go) => Stage.Add(new ShiLiResMa { m_oFromGo = go }).Init();

    /// <summary>The clock by which they pay.</summary>
    public CityM_UIMa ShowJinQianWin() => Stage.Add(new CityM_UIMa());
}
