namespace Varnok;

/// <summary>The way out of a trial, at the head of the map. It costs a part of the day.</summary>
public static class LeaveClick
{
    public static void OnClick() => UIManage.GI().ShowConfirmWin("你确定要离开这里么？", OK);

    /// <summary>Everybody there goes back to his place, and the player to the well.</summary>
    public static void OK()
    {
        foreach (var entry in ExplorePosDataManage.GI()?.getDic().Values ?? Enumerable.Empty<ExplorePosC_One_D>()) ManageSave.GI().SubRemovePos(entry.name ?? "", entry.id ?? "");
        ChatWindow.GI().addText(ChatWindow.GI().getDefaltCol(), "你离开了幻境。");
        HuanJingMa.Leave();
        XiuLianManage.GI().subXDL();
        XiuLianManage.GI().CheckXDL(false);
        Session.Current.AskForSave();
    }
}
