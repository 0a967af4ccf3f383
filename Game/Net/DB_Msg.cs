namespace Varnok;

/// <summary>Answers requests without a server (DB = data base). The room that knows an answer registers it.</summary>
public sealed class DB_Msg
{
    readonly Dictionary<WS_Enum, Func<string, object?>> answers = [];

    /// <summary>From now on requests of this kind are answered by this function.</summary>
    public void Answer<TRequest>(WS_Enum kind, Func<TRequest, object?> answer) where TRequest : class =>
        answers[kind] = text => answer(G_Fun.getObFromJosn<TRequest>(text)
            ?? throw new ArgumentException($"The request {kind} is empty."));

    /// <summary>The reply as JSON; "null" for a request that only a server could answer.</summary>
    public static string SendMsg(WS_Enum msg, string s) =>
        G_Fun.getObToJosn(Session.Current.LocalAnswers.answers.TryGetValue(msg, out var answer) ? answer(s) : null);
}
