namespace Varnok.Tools;

/// <summary>Lists every number that the game and its server know: who sends what, and what comes back.</summary>
static class ListMessages
{
    public static int Run(string[] args)
    {
        foreach (var code in Enum.GetValues<WS_Enum>())
        {
            var declared = Messages.All.Where(message => message.Code == code).ToList();
            if (declared.Count == 0) Console.WriteLine($"{(int)code,5} {code}: nobody sends it yet");
            foreach (var message in declared) Console.WriteLine($"{message.ToString().PadLeft(5)}: {Describe(message)}");
        }
        return 0;
    }

    static string Describe(Message message) => message switch
    {
        Request ask => $"the game asks {Record(ask.Asked)}, gets {Record(ask.Told)}"
            + (ask.IsForServer ? ", always from a server" : ask.HasAnswer ? ", alone from itself" : ""),
        _ => $"the server tells {Record(message.Told)}",
    };

    static string Record(Type? record) => record == null || record == typeof(string) ? "nothing" : record.Name;
}
