namespace Varnok;

public sealed partial class UIManage
{
    public void ShowYueZhanWin(int power, int rank, WS_FreeHD_YueZhanRC state) => Stage.Add(new TiaoZhanMa { m_oFromGo = Session.Current.Screen as Window }).Init(power, rank, state);
}
