namespace Varnok;

/// <summary>Answers requests without a server (DB = data base).</summary>
public static class DB_Msg
{
    /// <summary>The reply as JSON; "null" for a request that only a server could answer.</summary>
    public static string SendMsg(WS_Enum msg, string s) => Messages.Asked(msg).AnswerText(s);
}
