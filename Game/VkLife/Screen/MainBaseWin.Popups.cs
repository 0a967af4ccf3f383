namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>The small background of popups on this screen.</summary>
    public static explianWinSetting getE_Setting() => new() { sp_name = "小弹窗" };
}
