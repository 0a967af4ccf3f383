namespace Varnok;

/// <summary>The button that reports a trouble. The player learns first what would be sent.</summary>
public static class ReportError
{
    public static void OnClick()
    {
        if (!KV.GI().Server.IsWhole)
        {
            UIManage.GI().Refuse(Refusal.NotHere);
            return;
        }
        UIManage.GI().ShowConfirmWin($"设备标识符 - {KV.GI().LoginID}"
            + $"\n\n报错的时候请将这个截图给{(KV.GI().qun_name.Length > 0 ? "Q群管理员" : "开服务器的人")}"
            + $"\n\n报告包含：\n{(Manage.IsOnline ? "" : "自动存档、")}游戏设置、标识符", Ok);
    }

    static void Ok() => ManageSave.GI().UpLoad();
}
