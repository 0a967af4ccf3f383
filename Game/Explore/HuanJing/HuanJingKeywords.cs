/*
 * Binds the words of the illusion realm to HuanJingMa, which keeps the state; the conditions here
 * only read it.
 */
namespace Varnok;

/// <summary>The words by which the old well and the trials below it speak to the rules.</summary>
static class HuanJingKeywords
{
    /// <summary>
    /// Built once, so the lambdas call GI() each time to reach the current session's trials.
    /// 幻境_结果_起身 arrives in Select as 结果_起身, which remembers 起身 without a note. An InVain entry
    /// returns its short reason, or null when nothing stands in the way.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "幻境_*", "a choice in a trial, after a battle too: 幻境_起身, or 幻境_结果_起身 without a word", call => HuanJingMa.GI().Select(call.Rest) },
        },
        Answers = new()
        {
            { "进入幻境", "down the well, into a trial that was not passed yet", _ => HuanJingMa.GI().ReadyEnter() },
            { "幻境扬善", "the heart turns to the good", _ => HuanJingMa.ChooseXJ(isGood: true) },
            { "幻境杀戮", "the heart turns to the bad", _ => HuanJingMa.ChooseXJ(isGood: false) },
            { "幻境提示", "where one is, and how one gets out", _ => HuanJingMa.GI().TiShi() },
            { "查看幻境圆柱", "which trials were passed", _ => HuanJingMa.CheckState() },
            { HuanJingMa.Chest, "a chest that gives each of its things once", _ => HuanJingMa.OpenBox() },
        },
        Prices = new() { { "幻境做过事", "something was done in this trial", AskForDeed } },
        InVain = new()
        {
            ["幻境_幻影交谈"] = _ => HuanJingMa.GI().HasNothingToTell ? "先做一件事" : null,
            ["进入幻境"] = _ => HuanJingMa.HasInherited ? "都走过了" : null,
        },
    };

    /// <summary>
    /// Refuses only while no choice is remembered and the phantom has not judged yet.
    /// </summary>
    static void AskForDeed(PriceCall call)
    {
        if (HuanJingMa.GI().HasNothingToTell) call.Refuse("你还什么都没做，没有可说的。那人也没回头。");
    }
}
