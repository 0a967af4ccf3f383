namespace Varnok;

/// <summary>The button that deletes every save and begins anew. The settings stay.</summary>
public static class ResetGame
{
    public static void OnClick() => UIManage.GI().ShowConfirmWin("你确定重置游戏么？" + WhatStays, Again);

    /// <summary>Only a life that was lived to its end becomes a book. Of the story nothing stays, whatever was put down.</summary>
    static string WhatStays => !Manage.IsLife ? SaveData.getTitleList().Count > 1 ? "\n剧情存档里留着的故事，也会一起删掉。" : ""
        : ManageSave.GI().Playing is { isGameEnd: true } ? "\n这一生会留在书架上。" : "\n这一生还没有过完，书架上不会留它。";

    public static void Again() => Session.Current.Computer.Ads.Show(() =>
    {
        Session.Current.Screen.GiveWay();
        ManageSave.GI().DeleteData();
        Session.Current.Screen.GiveWay(); // on a full disk there is room for the book only now
        Manage.GI().LoginAgain();
    });
}
