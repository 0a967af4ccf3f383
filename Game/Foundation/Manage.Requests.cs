namespace Varnok;

/// <summary>The one road of every request.</summary>
public sealed partial class Manage
{
    /// <summary>When the last request left for the server.</summary>
    public DateTime m_DTStartTime { get; private set; }

    /// <summary>
    /// Sends a request. This game answers by itself, before the call returns; what only a server could answer gets "null".
    /// </summary>
    /// <param name="data">The request's record.</param>
    /// <param name="e">What it asks for.</param>
    /// <param name="a">Gets the reply as JSON.</param>
    /// <param name="isShowWait">Cover the screen while it travels.</param>
    /// <param name="isSend">Send at once, not with the next batch.</param>
    /// <param name="isToSever">Only the server can answer it.</param>
    public static void PostWS_Data(object data, WS_Enum e, Action<string>? a = null, bool isShowWait = true, bool isSend = true, bool isToSever = false)
    {
        if (KV.GI().isWS2Client && !isToSever)
        {
            string reply = DB_Msg.SendMsg(e, G_Fun.getObToJosn(data));
            a?.Invoke(reply);
            return;
        }
        GI().m_DTStartTime = DateTime.Now;
        if (m_oWS_Run is not { } server)
        {
            ManageWS4Normal.ShowNormalRC(null);
            return;
        }
        if (isShowWait) Loom.QueueOnMainThread(() => UIManage.GI().ShowWaitTime(isMain: true));
        server.WS_Post(G_Fun.getObToJosn(data), e, a, isSend);
    }
}
