namespace Varnok;

public sealed partial class UIManage
{
    public void ShowJingJiWin(WS_EC_GetInfoRC told) => Stage.Add(new JingJiWin { m_oFromGo = Session.Current.Screen as Window }).Flush(told);
}
