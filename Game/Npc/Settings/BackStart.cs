namespace Varnok;

/// <summary>The button that leads back to the start; the saves stay.</summary>
public static class BackStart
{
    public static void OnClick() => UIManage.GI().ShowConfirmWin("你确定要返回主界面么？", Manage.GI().LoginAgain);
}
