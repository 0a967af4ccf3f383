namespace Varnok;

/// <summary>How a game starts.</summary>
public sealed partial class Manage
{
    /// <summary>The three notices of the start came; with all of them the game is ready.</summary>
    public bool isStartEnd, isThreadLoadEnd, isSetRunWinEnd;

    /// <summary>Everything is read, derived and told.</summary>
    public bool IsReady => isStartEnd && isThreadLoadEnd && isSetRunWinEnd;

    /// <summary>Reads the configuration, the settings and the texts of all tables.</summary>
    public void Prepare()
    {
        var session = Session.Current;
        session.Configure();
        if (session.KV.m_uKVChapterPart != -1) m_uChapterPart = session.KV.m_uKVChapterPart;
        LoadAgain();
        Listen(NC_Msg.InitGameMsg, onInitGameMsg);
        Listen(NC_Msg.DelayCB, onDelayCB);
    }

    /// <summary>
    /// Starts every manager. The first table that is missing or broken ends it with a <see cref="TableException"/>.
    /// </summary>
    public void onStart()
    {
        Session.Current.StartRooms(tablesAreRead: initEnd);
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
