/*
 * Supplies the words that replace the bracketed placeholders in the texts of the action table.
 * Each entry gets an ActionText with both persons and the rewards, costs and failures already
 * written out as strings, so the caller has to prepare those first. Chances and combat power are
 * worked out when the entry is called, with the methods that the conditions and modifiers use, so
 * a change there shows in the text too. "[战斗概率]" differs in one point: it asks DuelRate with
 * isShow true, the condition with false. PillToGive and Efficiency serve the entries that need
 * several steps.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The persons of a text, and the three lists of lines it may quote.</summary>
public sealed record ActionText(M_PData Initiator, M_PData Receiver, string Rewards, string Costs, string Failures);

public static partial class ActionKeywords
{
    /// <summary>Words that texts of the action table may hold. The player's name then reads "你".</summary>
    public static KeywordTable<Func<ActionText, string>> Placeholders { get; } = new()
    {
        { "[发起者]", "name of the initiator", text => text.Initiator.getName() },
        { "[接受者]", "name of the receiver", text => text.Receiver.getName() },
        { "[奖励]", "what success brings", text => text.Rewards },
        { "[失败奖励]", "what failure brings", text => text.Failures },
        { "[消耗]", "what it costs", text => text.Costs },
        { "[雷劫]", "the initiator's next tribulation", text => Engine.TribulationTitle(text.Initiator) },
        { "[修炼次数]", "how often the receiver trains in a year", text => $"{Engine.getPD_XL_Time(text.Receiver)}" },
        { "[好友度]", "how much the initiator likes the receiver", text =>
            $"{text.Initiator.m_oRelation_D.getF(text.Receiver.getName())}" },
        { "[接受者宗门]", "sect of the receiver, without brackets", text => text.Receiver.m_oZM_Name ?? "" },
        { "[战斗概率]", "the player's chance in a fight of the two", text =>
            $"{Engine.DuelRate(text.Initiator, text.Receiver, isShow: true)}%" },
        { "[发起者职业]", "job of the initiator", text => text.Initiator.m_oJob ?? "" },
        { "[接受者职业]", "job of the receiver", text => text.Receiver.m_oJob ?? "" },
        { "[发起者战力]", "combat power of the initiator", text => $"{Calculate.getFT(text.Initiator)}" },
        { "[接受者战力]", "combat power of the receiver", text => $"{Calculate.getFT(text.Receiver)}" },
        { "[发起者宗门]", "sect of the initiator in 【】", text => $"【{text.Initiator.m_oZM_Name}】" },
        { "[发起者它]", "他 or 她 for the initiator", text => text.Initiator.They },
        { "[接受者它]", "他 or 她 for the receiver", text => text.Receiver.They },
        { "[镇纸]", "what lies on the player's letter: the head of the sect has his seal", text => text.Receiver.m_oJob == VK_Game.SectHead ? "拿掌门大印" : "" },
        { "[渡劫把握]", "the same chances in a sentence, or that there are none", text => Engine.TribulationChances(text.Initiator) },
        { "[修真进境]", "what a year of cultivation brings the receiver, and what would bring more", text =>
            Engine.PracticeOutlook(text.Receiver, "心法") },
        { "[炼体进境]", "the same for the body", text => Engine.PracticeOutlook(text.Receiver, "内功") },
        { "[渡劫之后]", "what the initiator gains by passing the tribulation", text => Engine.AfterTribulation(text.Initiator) },
        { "[渡劫概率]", "the initiator's chance to pass the tribulation", text => $"{Engine.getDuJieRate(text.Initiator)}%" },
        { "[渡劫提升概率]", "the same with pills", text => $"{Engine.getDuJieUpRate(text.Initiator)}%" },
        { "[雷劫战力]", "how strong the tribulation is beside the initiator, and from when on there is a chance", text =>
            Engine.TribulationPower(text.Initiator) },
        { "[修真丹]", "the pill that [等阶修真丹药] takes from the player: that of his realm, or a better one", text =>
            PillToGive(text.Initiator.m_bIsPlayer ? text.Initiator : text.Receiver) },
        { "[渡劫丹药]", "the pills that the receiver's tribulation takes", text =>
            VK_RelationGen.TribulationPills(text.Receiver, NextCap(text.Receiver)) },
        { "[接受者内功]", "the receiver's inner art", text => text.Receiver.GetEquipWuGong4Bag("内功")?.lsName ?? "" },
        { "[接受者内功效率]", "how well it tempers the body", text => Efficiency(text.Receiver, "内功") },
        { "[接受者心法]", "the receiver's art of the mind", text => text.Receiver.GetEquipWuGong4Bag("心法")?.lsName ?? "" },
        { "[接受者心法效率]", "how well it cultivates", text => Efficiency(text.Receiver, "心法") },
    };

    /// <summary>
    /// Takes the pill of the player's realm and asks Payment how he would pay one of it; the first
    /// entry gives the name, which may be another pill. If Payment returns null, the pill of his
    /// realm is named, and if his realm has none, the general word "修真丹". Payment must not return
    /// an empty list, since the first entry is read unchecked. The caller picks the player: the
    /// initiator if he is the player, otherwise the receiver.
    /// </summary>
    static string PillToGive(M_PData player) => SpeedPill(player, "修真速度") is not { } pill ? "修真丹"
        : VK_RelationGen.Payment(player, pill, 1)?[0].Name ?? pill;

    /// <summary>
    /// The kind names both the equipped art to look for and the Discipline that rates it. Without
    /// such an art, or when the art has no Row, the text stays empty. The invariant culture keeps
    /// the decimal sign a point on every system, so a rate of 1.5 never reads "1,5".
    /// </summary>
    static string Efficiency(M_PData person, string kind) =>
        person.GetEquipWuGong4Bag(kind) is { } art && art.Row is { } definition
            ? Discipline.Of(kind).RateOf(definition).ToString(CultureInfo.InvariantCulture) : "";
}
