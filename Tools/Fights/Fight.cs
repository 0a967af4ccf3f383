namespace Varnok.Tools;

/// <summary>
/// Lets random parties fight without a screen, replays every record, and reports to whoever balances the arts.
/// </summary>
static class Fight
{
    public const string Help =
        "N [--seed S]   lets N random parties fight, replays each fight, and reports what decided them";

    public static int Run(string[] args)
    {
        var seed = 1;
        if (args.Length == 0 || !int.TryParse(args[0], out var count) || count < 1
            || args.Length > 1 && (args.Length != 3 || args[1] != "--seed" || !int.TryParse(args[2], out seed)))
        {
            Console.Error.WriteLine("How many fights, and from which seed? For instance: fight 1000 --seed 7");
            return 2;
        }
        using var session = Session.Open();
        session.KV.bIsSaveData = false;
        session.StartGame();
        var report = new FightReport();
        FightTrial.Of(seed); // the first one pays for everybody's preparations
        for (var i = 0; i < count; i++) report.Add(FightTrial.Of(seed + i));
        report.Write(Console.Out);
        HandTrial.Write(count, seed, Console.Out);
        report.WriteTimes(Console.Error);
        return report.Problems == 0 ? 0 : 1;
    }
}
