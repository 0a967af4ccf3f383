/*
 * Sets the codes of WS_Enum against the declared messages in Messages.All and prints, code by
 * code, either its messages or the reason why it has none. Run writes that list to the console,
 * while Unexplained yields just the codes with neither message nor reason. Both take reasons from
 * the silent table through WhySilent, so a new code needs a declared message or an entry there.
 */
namespace Varnok.Tools;

/// <summary>Lists every number that the game and its server know: who sends what, and what comes back.</summary>
static class ListMessages
{
    /// <summary>Numbers that travel without a record of their own, or not at all, and why.</summary>
    static readonly (string Why, WS_Enum[] Codes)[] silent =
    [
        ("marks what is no message", [WS_Enum.Error]),
        ("a frame that holds several messages", [WS_Enum.WS_MultipleMsg4S, WS_Enum.WS_MultipleMsg4C]),
        ("never sent: the step of a fight (402) brings its hits", [WS_Enum.WS_BattleAtk]),
        ("never sent: the story keeps its own save", [WS_Enum.WS_GetSaveData, WS_Enum.WS_ResetSaveData]),
        ("never sent: goods are bought by 553 and used by 555", [WS_Enum.WS_BuyOne, WS_Enum.WS_BuyOne4Use, WS_Enum.WS_Buy4AppStore]),
        ("never sent: there is no store to praise the game in", [WS_Enum.WS_RecommendFriend, WS_Enum.WS_HaoPing]),
        ("never sent: there is no other service to sign in with", [WS_Enum.WS_Login4HaveUID, WS_Enum.WS_UI_BangDingQQ]),
        ("never sent: only for trying out a server", [WS_Enum.WS_DumpNow, WS_Enum.WS_FreeTest_GetNextUid]),
        ("only reserved", [WS_Enum.WS_Login4NickName, WS_Enum.WS_SucResult, WS_Enum.WS_DayEnd, WS_Enum.WS_DayNormalRank, WS_Enum.WS_FreeChangeCity4Other,
            WS_Enum.WS_FreeFS_TiYan, WS_Enum.WS_Buy4Ads, WS_Enum.WS_MI_GetShouCang, WS_Enum.WS_ReportError]),
    ];

    public static int Run(string[] args)
    {
        foreach (var code in Enum.GetValues<WS_Enum>())
        {
            // Several messages may share a code, and each gets its own line; the silent table is
            // then not asked.
            var declared = Messages.All.Where(message => message.Code == code).ToList();
            if (declared.Count == 0)
                Console.WriteLine($"{(int)code,5} {code}: {WhySilent(code) ?? "nobody sends it, and nobody says why"}");
            foreach (var message in declared)
                Console.WriteLine($"{message.ToString().PadLeft(5)}: {Describe(message)}");
        }
        return 0;
    }

    /// <summary>Numbers that have neither a record nor a reason.</summary>
    public static IEnumerable<string> Unexplained() =>
        from code in Enum.GetValues<WS_Enum>().Except(Messages.All.Select(message => message.Code))
        where WhySilent(code) == null
        select $"number {(int)code} {code}, which no message has";

    /// <summary>
    /// Without a matching group FirstOrDefault gives a default tuple, whose Why is null although
    /// its type says otherwise; both callers rely on that null.
    /// </summary>
    static string? WhySilent(WS_Enum code) => silent.FirstOrDefault(group => group.Codes.Contains(code)).Why;

    /// <summary>
    /// IsForServer is tested before HasAnswer, so a request with both reads "always from a server",
    /// and one with neither gets no ending.
    /// </summary>
    static string Describe(Message message) => message switch
    {
        Request ask => $"the game asks {Record(ask.Asked)}, gets {Record(ask.Told)}"
            + (ask.IsForServer ? ", always from a server" : ask.HasAnswer ? ", alone from itself" : ""),
        _ => $"the server tells {Record(message.Told)}",
    };

    /// <summary>
    /// A type of string counts as no record, just like null.
    /// </summary>
    static string Record(Type? record) => record == null || record == typeof(string) ? "nothing" : record.Name;
}
