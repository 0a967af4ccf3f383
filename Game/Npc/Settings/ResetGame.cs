namespace Varnok;

/// <summary>The button that deletes every save and begins anew. The settings stay.</summary>
public static class ResetGame
{
    public static void OnClick() => UIManage.GI().AskBeforeLoss("你确定重置游戏么？" + WhatStays, Again);

    /// <summary>Only a life that was lived to its end becomes a book.</summary>
    static string WhatStays => Manage.IsStory ? OlderSaves : !Manage.IsLife ? ""
        : Session.Current.Screen.IsPast ? "\n这一生会留在书架上。" : "\n这一生还没有过完，书架上不会留它。";

    /// <summary>Chapters and stories that were kept go with the one that is played.</summary>
    static string OlderSaves =>
        string.Join('、', SaveData.getTitleList().Where(save => save.path != SaveData.AutomaticSlot).Select(save => save.title).Distinct())
            is { Length: > 0 } kept ? $"\n剧情存档里的{kept}也会一起没了。" : "";

    public static void Again() => Session.Current.Computer.Ads.Show(() =>
    {
        Session.Current.Screen.GiveWay();
        ManageSave.GI().DeleteData();
        Session.Current.Screen.GiveWay(); // on a full disk there is room for the book only now
        Manage.GI().LoginAgain();
    });
}
