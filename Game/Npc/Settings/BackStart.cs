namespace Varnok;

/// <summary>The button that leads to the start screen. The game that is played waits, and is kept.</summary>
public static class BackStart
{
    public static void OnClick() => UIManage.GI().ShowConfirmWin("你确定要返回主界面么？", Manage.GI().ShowStartWin);
}
