namespace Varnok;

/// <summary>How a game starts.</summary>
public sealed partial class Manage
{
    /// <summary>The three notices of the start came; with all of them the game is ready.</summary>
    public bool isStartEnd, isThreadLoadEnd, isSetRunWinEnd;

    /// <summary>Everything is read, derived and told.</summary>
    public bool IsReady => isStartEnd && isThreadLoadEnd && isSetRunWinEnd;

    /// <summary>
    /// Every manager reads its tables, in this order: later ones build on what earlier ones read.
    /// </summary>
    static Action[] StartOrder =>
    [
        // persons, their arts and their things
        XingGeData.GI().Init,
        WuXingData.GI().Init,
        ManageWuGong.GI().onStart,
        ManageExplains.GI().onStart,
        TianFuData.GI().Init,
        ManagePerson.GI().onStart,
        // battle
        ManageBattleBuff.GI().onStart,
        MBR_Action.GI().init,
        // goods, dungeons and crafts
        ManageGoods.GI().onStart,
        FuBenD_Ma.GI().OnStart,
        LianQi_Ma.GI().OnStart,
        TaoZhuang_Ma.GI().OnStart,
        ZM_Skill_Ma.GI().OnStart,
        // the wider world
        DayEventData.GI().Init,
        F_HuanJing.GI().Init,
        SeverInfo.GI().Init,
        QiYuData.GI().Init,
        TotalRank.GI().Init,
        ChengHaoData.GI().Init,
        LiChangData.GI().Init,
        UpdateLog.GI().Init,
        MoreGame.GI().init,
        GuaJiTask.GI().Init,
        BeginTutorial.GI().Init,
        GI().initEnd,
        // what follows from all of it
        XiuLianManage.InitData,
        ManageExplains.GI().GameInitEnd,
        FuBenD_Ma.GI().GameInitEnd,
        ZM_Skill_Ma.GI().GameInitEnd,
        ManageWuGong.GI().GameInitEnd,
        // the yearly life
        VK_Gen.GI().init,
        VK_TouXiang.GI().init,
        VK_HuoDong.GI().init,
        VK_Relation.GI().init,
        VK_Relation_Action.GI().init,
        VK_Relation.GI().initOver,
        VK_Job.GI().init,
        VK_JiuGuan.GI().init,
    ];

    /// <summary>Reads the configuration, the settings and the texts of all tables.</summary>
    public void Prepare()
    {
        var session = Session.Current;
        var kv = session.KV;
        kv.LoginID = session.Computer.Device.Id.Replace(" ", "");
        ServerSettings.Read().Apply(kv);
        kv.init();
        session.Settings.init();
        if (kv.m_uKVChapterPart != -1) m_uChapterPart = kv.m_uKVChapterPart;
        m_oGDL.Again(session.Computer.TableFolder);
        Listen(NC_Msg.InitGameMsg, onInitGameMsg);
        Listen(NC_Msg.DelayCB, onDelayCB);
    }

    /// <summary>Starts every manager. The first table that is missing or broken ends it with a <see cref="TableException"/>.</summary>
    public void onStart()
    {
        foreach (var start in StartOrder)
        {
            try { start(); }
            catch (Exception problem) when (problem is not TableException)
            {
                throw new TableException(m_oGDL.LastRead, null, null, problem.Message, problem);
            }
        }
        Post("isThreadLoadEnd");
        Delay(0.001f, initTest);
    }

    void initEnd() => Post("isStartEnd");

    void initTest() => Post("isSetRunWinEnd");

    void Post(string notice) => NC.DC().Post(NC_Msg.InitGameMsg, this, notice);

    void onInitGameMsg(Notification no)
    {
        switch (no.data)
        {
            case "isStartEnd": isStartEnd = true; break;
            case "isThreadLoadEnd": isThreadLoadEnd = true; break;
            case "isSetRunWinEnd": isSetRunWinEnd = true; break;
        }
    }

    /// <summary>Runs an action after some seconds, on the game's own thread whoever asked.</summary>
    void onDelayCB(Notification no)
    {
        if (no.data is not PostMsg { o1: { } seconds, o2: Action action }) return;
        float wait = Convert.ToSingle(seconds, System.Globalization.CultureInfo.InvariantCulture);
        if (IsMainThread) Delay(wait, action);
        else Loom.QueueOnMainThread(() => Delay(wait, action));
    }
}
