namespace Varnok.Tools;

/// <summary>What a hand is worth: the same people fight their own copies, led by hands that catch more or fewer critical hits.</summary>
static class HandTrial
{
    public static void Write(int fights, int seed, TextWriter to)
    {
        to.WriteLine();
        to.WriteLine("Against one's own copy");
        to.WriteLine("won   circles caught   by");
        foreach (var hand in new[] { FightHand.Good, FightHand.Automatic, FightHand.Hasty })
        {
            var won = Enumerable.Range(seed, fights).Count(one => hand.Wins(FightTrial.Mirror(one), one));
            to.WriteLine($"{FightReport.Percent(won, fights)}{hand.Catches,13} %   {hand.Name}");
        }
    }
}
