/*
 * Prints the player's arts and fighting values to the console for reading by eye; it asserts
 * nothing, so only an exception makes it fail.
 */
namespace Varnok.Tests;
public sealed class Scratch2Tests : StoryFixture
{
    [Fact] public void Art()
    {
        foreach (var (k, v) in Player.m_dicPD_BagWG) Console.WriteLine($"{k}: {string.Join(' ', v.Select(a => $"{a.lsName} lv{a.lsLV} exp{a.exp} idx{a.idx}"))}");
        Console.WriteLine(Player.getProcessUpLvExp(goodsEnum.主内功));
        Console.WriteLine(XiuLianWuGong.GI().getDByLV(2)?.needExp);
        var f = Calculate.getBRD_ByPData(Player, true);
        Console.WriteLine($"hp {f.max_hp} atk {f.body_atk} def {f.body_def} mofa {f.mofa_atk}");
        // Sets each level and works the values out anew. The last level, 10, stays set, so the
        // rows for body experience below include it.
        foreach (int lv in new[]{2,4,7,10}) { Player.getWGData("基础内功")!.lsLV = lv; f = Calculate.getBRD_ByPData(Player, true); Console.WriteLine($"lv{lv} hp {f.max_hp} atk {f.body_atk} def {f.body_def} ft {Calculate.getFT(Player)}"); }
        foreach (int e in new[]{100,200,400,800}) { Player.BodyExp=e; f = Calculate.getBRD_ByPData(Player, true); Console.WriteLine($"body{e} hp {f.max_hp} atk {f.body_atk} def {f.body_def}"); }
    }
}
