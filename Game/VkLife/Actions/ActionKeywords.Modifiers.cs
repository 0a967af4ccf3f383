/*
 * Turns each modifier word into one float measured from the run, which the caller places in the
 * row's input range. Three rules can look at either person and choose through Either; the others
 * ignore isReceiver. The "差距" words subtract the receiver from the initiator, so they go below
 * zero when the receiver is ahead: realm 2 against realm 5 gives -3. "[今年几人]" counts the entries
 * whose counter for this row is above 0, and a missing counter is taken as 0.
 */
namespace Varnok;

/// <summary>What a modifier measures: its value lies somewhere in the row's input range and gives the factor.</summary>
/// <param name="isReceiver">The row asks for the receiver where a word can look at either person.</param>
public delegate float ModifierRule(ActionRun run, bool isReceiver);

public static partial class ActionKeywords
{
    /// <summary>Words of cond_f_K and r_fixK. Any other word ("无") leaves the value as it is.</summary>
    public static KeywordTable<ModifierRule> Modifiers { get; } = new()
    {
        { "心情", "mood of the initiator", (run, _) => run.Initiator.m_uXingQing },
        { "魅力", "charm of the initiator", (run, _) => run.Initiator.m_uMeiLi },
        { "等阶", "realm (1 to 6) of the initiator", (run, _) => Engine.getPD_JJ_Idx(run.Initiator) },
        { "修真等阶", "the same for cultivation alone: a strong body has no golden core", (run, _) => Engine.getPD_JJ_Idx(run.Initiator, isB: false) },
        { "好友度", "friendliness of the initiator toward the receiver",
            (run, _) => run.Initiator.m_oRelation_D.getF(run.Receiver.getName()) },
        { "炼金资质", "alchemy aptitude of the initiator (with cond_is_to the receiver)", (run, isReceiver) => Either(run, isReceiver).m_oLS.vk_zz },
        { "[相识数量]", "how many persons the initiator knows (with cond_is_to the receiver)",
            (run, isReceiver) => Either(run, isReceiver).m_oRelation_D.dic.Count },
        { "[事件回合次数]", "how often this row ran this year with the initiator (with cond_is_to the receiver)",
            (run, isReceiver) => run.Save.TimesThisYear(run.Row.name, Either(run, isReceiver).getName()) },
        { "[今年几人]", "how many others this was done with this year", (run, _) =>
            run.Save.m_oDicRoundA_Time.Count(uses => uses.Value.GetValueOrDefault(run.Row.CounterKey) > 0) },
        { "[差距灵石]", "stones of the initiator minus the receiver's",
            (run, _) => (float)(run.Initiator.getLS_Num() - run.Receiver.getLS_Num()) },
        { "[差距等阶]", "realm of the initiator minus the receiver's",
            (run, _) => Engine.getPD_JJ_Idx(run.Initiator) - Engine.getPD_JJ_Idx(run.Receiver) },
        { "[差距魅力]", "charm of the initiator minus the receiver's",
            (run, _) => run.Initiator.m_uMeiLi - run.Receiver.m_uMeiLi },
        { "[差距战力]", "combat power of the initiator minus the receiver's",
            (run, _) => Calculate.getFT(run.Initiator) - Calculate.getFT(run.Receiver) },
    };

    /// <summary>
    /// Fetched anew at each use, and in the tables only inside lambdas, so building the static
    /// tables does not call GI().
    /// </summary>
    static VK_RelationGen Engine => VK_RelationGen.GI();

    /// <summary>
    /// In "[事件回合次数]" the person chosen here also supplies the name under which the yearly count is
    /// looked up.
    /// </summary>
    static M_PData Either(ActionRun run, bool isReceiver) => isReceiver ? run.Receiver : run.Initiator;
}
