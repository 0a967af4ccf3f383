using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>Who answers which question. Records are read and written here, once for all.</summary>
sealed class Answers
{
    readonly Dictionary<WS_Enum, Func<Call, string, object>> all = [];

    /// <summary>From now on this question is answered so. Whoever comes back from the answer has granted it.</summary>
    public void On<TAsk, TReply>(Request<TAsk, TReply> question, Func<Call, TAsk, TReply> answer) where TAsk : class where TReply : class =>
        all.Add(question.Code, (call, text) =>
        {
            var reply = answer(call, Message.ReadAsked<TAsk>(text) ?? throw new JsonException($"{question} came without a record."));
            if (reply is WS_NormalRC told)
                (told.isSuc, told.tips) = call.Failure is { } why ? (false, why) : (true, told.tips);
            return reply;
        });

    public void On<TReply>(Request<TReply> question, Func<Call, TReply> answer) where TReply : class =>
        On(question, (call, _) => answer(call));

    public bool Know(Request question) => all.ContainsKey(question.Code);

    /// <summary>The answer as JSON; what nobody answers is refused.</summary>
    public string Give(Call call, WS_Msg msg) =>
        all.TryGetValue(msg.eTag, out var answer) ? G_Fun.getObToJosn(answer(call, msg.data ?? "")) : throw new Refused(Refusal.NotOpen);
}
