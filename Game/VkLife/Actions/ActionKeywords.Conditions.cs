/*
 * Maps each condition word of the action table to its ConditionRule. Holds tests the run against
 * the row's number, while Becomes swaps the word for another condition: chance words turn into
 * "随机" with a computed percent, pill words into the name of an item with the count kept. Missing
 * supplies the name of what is lacking. TakeFromReceiver and PayTribulationPills also add to
 * run.Costs while they test, so testing one of them twice on the same run lists its cost twice.
 * SpeedPill and NextCap serve the placeholder texts as well.
 */
namespace Varnok;

/// <summary>The words of the action table, each with the one rule behind it; one file for each kind.</summary>
public static partial class ActionKeywords
{
    /// <summary>Words of condiK. Any other word names an item, of which the initiator must hold that many.</summary>
    public static KeywordTable<ConditionRule> Conditions { get; } = new()
    {
        { "随机", "chance in percent", new() { Holds = (_, percent) => G_Fun.getIsRandIn(percent, 100, 0) } },
        { "好友度", "the initiator likes the receiver at least so much", new()
            { Holds = (run, least) => run.Initiator.m_oRelation_D.getD(run.Receiver.getName(), run.Save, true)!.friend >= least } },
        { "年岁", "the initiator is at least so old", new() { Holds = (run, least) => run.Initiator.m_uAge >= least } },
        { "[两人年岁]", "both are at least so old", new()
            { Holds = (run, least) => Math.Min(run.Initiator.m_uAge, run.Receiver.m_uAge) >= least } },
        { "[带伤]", "the initiator has lost life or spirit; the value has no meaning", new()
            { Holds = (run, _) => Calculate.getBRD_ByPData(run.Initiator, true) is var fighter && (fighter.hp < fighter.max_hp || fighter.mp < fighter.max_mp) } },
        { "[有心事]", "the initiator's mood can still rise; the value has no meaning", new() { Holds = (run, _) => run.Initiator.m_uXingQing < 100 } },
        { "[成家]", "the player's spouse is there; the value has no meaning", new()
            { Holds = (run, _) => Rules.getPD_List4Rel("夫妻", run.Save) != null } },
        { "[夫妻年岁]", "the initiator and the player's spouse are both at least so old", new()
            { Holds = (run, least) => Rules.getPD_List4Rel("夫妻", run.Save) is [var spouse, ..] && Math.Min(run.Initiator.m_uAge, spouse.m_uAge) >= least } },
        { "灵石", "the initiator owns at least so many stones", new()
            { Holds = (run, least) => run.Initiator.getLS_Num() >= least } },
        { "[接受者灵石]", "the receiver owns so many stones, and pays them", new()
            { Holds = TakeFromReceiver, Missing = _ => "灵石" } },
        { "[身价灵石]", "the initiator owns a tenth of the receiver's stones, at least 5; the value has no meaning", new()
            { Holds = (run, _) => run.Initiator.getLS_Num() >= Engine.getSJLS(run.Receiver), Missing = _ => "灵石" } },
        { "[修真丹药]", "the initiator owns a pill that speeds cultivation; the value has no meaning", new()
            { Holds = (run, _) => XiuLianManage.getUserDY_Name(run.Initiator, "心法") != null, Missing = _ => "修真丹药" } },
        { "[炼体丹药]", "the initiator owns a pill that speeds body tempering; the value has no meaning", new()
            { Holds = (run, _) => XiuLianManage.getUserDY_Name(run.Initiator, "内功") != null, Missing = _ => "炼体丹药" } },
        { "[请教条件]", "the initiator is below realm 4 and not above the receiver; the value has no meaning", new()
            { Holds = (run, _) => CanLearnFrom(run.Initiator, run.Receiver) } },
        { "[渡劫丹药]", "the initiator owns the pills that the receiver's next tribulation takes; they are paid; "
            + "the value has no meaning", new() { Holds = PayTribulationPills, Missing = run => NextCap(run.Receiver).yaoK ?? "丹药" } },

        { "[渡劫概率]", "the initiator's chance to pass the next tribulation", new()
            { Becomes = (run, _) => Chance(Engine.getDuJieRate(run.Initiator)) } },
        { "[渡劫提升概率]", "the same with pills", new()
            { Becomes = (run, _) => Chance(Engine.getDuJieUpRate(run.Initiator)) } },
        { "[战斗概率]", "the initiator's chance to beat the receiver", new()
            { Becomes = (run, _) => Chance(Engine.DuelRate(run.Initiator, run.Receiver, isShow: false)) } },
        { "[男]", "the initiator is male", new() { Becomes = (run, _) => Chance(run.Initiator.isFeMale ? 0 : 100) } },
        { "[女]", "the initiator is female", new() { Becomes = (run, _) => Chance(run.Initiator.isFeMale ? 100 : 0) } },
        { "[等阶炼体丹药]", "so many body tempering pills of the initiator's realm", new()
            { Becomes = (run, pills) => pills with { Key = SpeedPill(run.Initiator, "炼体速度") ?? "[炼体丹药]" } } },
        { "[等阶修真丹药]", "so many cultivation pills of the initiator's realm", new()
            { Becomes = (run, pills) => pills with { Key = SpeedPill(run.Initiator, "修真速度") ?? "[修真丹药]" } } },
    };

    /// <summary>
    /// Wraps a computed percent as a "随机" condition, so that one rule does the rolling. Yes-or-no
    /// words use it too: "[男]" gives 100 for a man and 0 for a woman.
    /// </summary>
    static Condition Chance(int percent) => new("随机", percent);

    /// <summary>
    /// Equal realms are enough: a pupil of realm 3 may ask a teacher of realm 3 or 5, but not one
    /// of realm 2. From realm 4 on the pupil is refused, whoever teaches.
    /// </summary>
    static bool CanLearnFrom(M_PData pupil, M_PData teacher)
    {
        var realm = Engine.getPD_JJ_Idx(pupil);
        return realm < 4 && Engine.getPD_JJ_Idx(teacher) >= realm;
    }

    /// <summary>
    /// Null when the table has no such pill for the person's realm, so callers bring their own
    /// fallback. The conditions fall back to "[炼体丹药]" or "[修真丹药]", which are condition words
    /// themselves and ignore the count.
    /// </summary>
    static string? SpeedPill(M_PData person, string speed) =>
        ManageExplains.GI().getExplainByTypeIdx("丹药", Engine.getPD_JJ_Idx(person), speed)?.name;

    /// <summary>The realm row that the person's next tribulation opens (渡劫 DuJie).</summary>
    static JingJieOneData NextCap(M_PData person) => XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx);

    // In an event the other one begins, and the player pays.
    static bool TakeFromReceiver(ActionRun run, int stones)
    {
        // Listed before the test, so the cost stands in run.Costs even when the answer is false.
        // isFrom keeps its default here, because the receiver pays; PayTribulationPills sets it
        // for the initiator.
        run.Costs.Add(new() { name = "灵石", num = stones });
        return run.Receiver.getLS_Num() >= stones;
    }

    /// <summary>
    /// The row's number is not used: pill and count come from the tribulation itself.
    /// </summary>
    static bool PayTribulationPills(ActionRun run, int value)
    {
        // The receiver faces the tribulation, but the next line looks for the pills with the
        // initiator.
        var cap = NextCap(run.Receiver);
        var paid = VK_RelationGen.Payment(run.Initiator, cap.yaoK, cap.yaoV);
        // Payment may name other pills than the one asked for, so its own entries are listed. When
        // it returns null, the plain demand is listed instead, so that the costs still tell what
        // is needed.
        foreach (var (pill, count) in paid ?? [(cap.yaoK, cap.yaoV)]) run.Costs.Add(new() { name = pill, num = count, isFrom = true });
        // Without a payment the initiator's count of the pill decides: if 3 are needed, 3 pass and
        // 2 fail.
        return paid != null || Engine.getDJD_Num(run.Initiator, cap.yaoK) >= cap.yaoV;
    }
}
