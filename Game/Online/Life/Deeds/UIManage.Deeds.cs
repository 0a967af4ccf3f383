namespace Varnok;

public sealed partial class UIManage
{
    public void ShowJingJiWin(WS_EC_GetInfoRC told) => FromScreen(new JingJiWin()).Flush(told);
}
