namespace Varnok;

// The report of a trouble: what is saved goes to the server, and nothing here changes.
public sealed partial class ManageSave
{
    const string KeptChats = "Chat_";

    /// <summary>The half of the server that takes reports.</summary>
    const int Reports = 5999;

    /// <summary>
    /// The first tap connects, the next one sends; in the world above there is a line already. Every outcome is told in a toast.
    /// </summary>
    public void UpLoad()
    {
        if (!Sending.IsCompleted || Manage.m_oWS_Run is { IsBusy: true })
            UIManage.GI().ShowCenterText("正在联系服务器，请稍候。");
        // A report that was never answered needs a fresh connection more than a second try.
        else if (!KV.isAbove && (!Manage.GetIsConnected() || Manage.m_oWS_Run is { IsAwaited: true })) Manage.ConnectIP(Reports);
        else
        {
            var session = Session.Current;
            Sending = Task.Run(() => session.Run(Report));
        }
    }

    /// <summary>The last report on its way to the connection.</summary>
    internal Task Sending { get; private set; } = Task.CompletedTask;

    static void Report()
    {
        var report = new WS_ReportErrorC { game = KV.GI().game_name, uid = KV.GI().LoginID };
        if (!Manage.IsOnline)
        {
            report.jq_sd = ReadSave();
            if (report.jq_sd == null) return;
        }
        report.setting = G_Fun.getObToJosn(ManageSetting.GI().getDic()
            .Where(entry => !entry.Key.StartsWith(KeptChats, StringComparison.Ordinal)).ToDictionary());
        ReportMessages.Report.Ask(report, _ => UIManage.GI().ShowCenterText("上传成功，谢谢道友支持~"));
    }

    static string? ReadSave()
    {
        try
        {
            if (SaveData.AutomaticSlot is { } slot && SaveData.isFileExists(slot))
                return SaveFiles.Read(SaveData.PathOf(slot));
            Session.Current.Tell("没有发现存档。");
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Session.Current.Log.Error("The save could not be read for the report. " + problem.Message);
            Session.Current.Tell("存档无法读取，没有发送。");
        }
        return null;
    }
}
