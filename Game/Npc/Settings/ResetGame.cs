namespace Varnok;

/// <summary>The button that deletes every save and begins anew. The settings stay.</summary>
public static class ResetGame
{
    public static void OnClick() => UIManage.GI().ShowConfirmWin("你确定重置游戏么？", Again);

    public static void Again() => Session.Current.Computer.Ads.Show(() =>
    {
        Session.Current.Screen.GiveWay();
        ManageSave.GI().DeleteData();
        Manage.GI().LoginAgain();
    });
}
