namespace Varnok;

public sealed partial class Manage
{
    ConfirmWin? lost;

    /// <summary>The line to the server is open.</summary>
    public static void ConnectedWS()
    {
        if (KV.isAbove) Login4UserName.GI().WS_Login4Verify();
        else UIManage.GI().ShowCenterText("已连接上服务器，现在可以发送了");
    }

    /// <summary>
    /// The line to the shared world is lost. Nothing is: whoever comes back finds everything as it was.
    /// </summary>
    public static void ShowReLogin()
    {
        if (StartMenu.GI() != null) return; // the other worlds behind those doors need no line
        AskBack(KV.GI().Server.Distrust
            ?? "服务器连接失败，请查看是否连接网络。也可能是那头熄灯歇下了。你的东西一样没少，碗还在老地方。");
    }

    /// <summary>Somebody plays this account on another device now; who didn't expect that should know.</summary>
    internal static void ShowElsewhere()
    {
        const string why = "你的账号刚在别处登录，这里已经断开。";
        if (StartMenu.GI() == null) AskBack(why);
        else UIManage.GI().ShowConfirmWin(why, null, OnlyOk: true);
    }

    static void AskBack(string why)
    {
        if (GI().lost is { IsDestroyed: false }) return;
        string help = KV.GI().qun_name is { Length: > 0 } group ? $"有问题可以加群{group}咨询。" : "";
        GI().lost = UIManage.GI().ShowConfirmWin(why + help, GI().LoginAgain, LoginFailed, "重连", "退出", isBGClickClose: false);
        GI().lost!.IsNoFinal = true;
    }

    public static void LoginFailed() => Session.Current.Left?.Invoke();
}
