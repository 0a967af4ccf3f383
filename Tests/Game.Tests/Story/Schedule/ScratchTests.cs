/*
 * Prints what the actions yield on average, how long a turn takes and how the market's prices
 * stand afterwards; it asserts nothing.
 */
namespace Varnok.Tests;
public sealed class ScratchTests : StoryFixture
{
    [Fact] public void Balance()
    {
        Console.WriteLine($"people {ManageTime.People().Count()} running {ManagePerson.GI().getRunningPD().Count} {string.Join(' ', ManageTime.People().Select(p => p.getName()+p.m_uXiuZhenExp))}");
        Console.WriteLine($"player {Player.m_sZhuNeiG} {Player.m_sFuNeiG} zz {Player.m_uB_ZhiZi} spar {Player.Spar} energy {Player.Energy}");
        foreach (var action in ManageAction.GI().getDicAction().Values)
        {
            if (action.isAuto || action.isGenPA) continue;
            Dictionary<goodsEnum, double> sum = [];
            int fails = 0;
            for (int i = 0; i < 400; i++)
            {
                // Purse and experience are set back before each of the 400 runs, so that earlier
                // gains can't change later results.
                Player.Spar = 1000; Player.m_uJiaZu = 0; Player.BodyExp = Player.XiuZhenExp = 300;
                var own = action.At(new(2, 0.25f), PASelType.自用);
                // The method is not public and is called by its name, so renaming it breaks this
                // line only at run time.
                typeof(M_PData).GetMethod("completeAction", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.Invoke(Player, [own]);
                foreach (var c in own.m_oAD) sum[c.key] = sum.GetValueOrDefault(c.key) + c.value;
                if (own.IsFailure) fails++;
            }
            double Of(goodsEnum k) => sum.GetValueOrDefault(k) / 400;
            double worth = Of(goodsEnum.晶石) + Of(goodsEnum.境界) + Of(goodsEnum.炼体) + 5 * Of(goodsEnum.家族);
            // Of 400 runs, fails / 4 is the percentage, rounded down: 50 failures give 12.
            Console.WriteLine($"{action.name,-12} {worth:0.0}  fail {fails / 4}%  {string.Join(' ', sum.Select(p => $"{p.Key}{p.Value / 400:0.0}"))}  | {action.Promise}");
        }
        var t = System.Diagnostics.Stopwatch.StartNew();
        // The market printed below has been through these 100 turns.
        for (int i = 0; i < 100; i++) { ManageTime.GI().DayStart(); ManageTime.GI().DayEnd(); }
        Console.WriteLine($"turn {t.Elapsed.TotalMilliseconds / 100:0.00} ms");
        foreach (var g in ManageMarket.GI().m_dicGMD.Values) Console.WriteLine($"{g.name} {g.num} {g.unitPrice}");
    }
}
