/*
 * Builds the text a card shows for a dungeon, as the kind of card in m_oE_Type demands. Describe
 * may first overwrite two labels of the card, then joins costs, target, rewards and lesson from
 * helpers that return null when they have nothing to tell. The upgrade kind shows Needs instead of
 * all that. Unless the rate is zero a strength line follows, and owned dungeons that don't loop
 * get the daily limit from Today.
 */
using System.Globalization;

namespace Varnok;

// What the card tells about a dungeon (副本).
public sealed partial class CharacterWin
{
    const int Full = 100;

    /// <summary>What its answers mean: to go oneself, or to let idle hours do it.</summary>
    const string Ways = "进入副本：自己走进去打。\n"
        + "在此历练：你忙你的，每四小时攒一份奖励，最多三份，在任务里领。\n"
        + "设定奖励：历练时多留意哪一样。\n"
        + "扫荡副本：走到过底以后，不进去也领一份，一天头三回不花行动力。";

    /// <summary>What entering takes and what it brings; or what its owner needs to stay strong.</summary>
    string Describe(FuBenOne_D dungeon, string text)
    {
        // The alternatives all belong to one pattern, so an empty fb_target leaves both labels
        // alone for all three kinds.
        if (dungeon.fb_target.Length > 0 && m_oE_Type is CW_TypeEnum.挂机 or CW_TypeEnum.挂机奖励 or CW_TypeEnum.人物副本)
        {
            m_oLiChangL.Text = "设定\n" + dungeon.fb_target;
            m_oMoneyL.Text = $"行动力:{(int)ManagePerson.GI().m_oPlayerPD.m_uXingDongLi}";
        }
        bool isOwned = m_oE_Type is CW_TypeEnum.人物副本 or CW_TypeEnum.副本通过;
        string told = m_oE_Type == CW_TypeEnum.人物副本_提升 ? Needs(dungeon) : UI_Fun.Lines(
            text + "\n",
            m_oE_Type is CW_TypeEnum.挂机奖励 or CW_TypeEnum.副本通过 ? null : Costs(dungeon),
            Target(dungeon),
            Rewards(dungeon, isOwned, isAhead: m_oE_Type == CW_TypeEnum.人物副本),
            isOwned || m_oE_Type == CW_TypeEnum.挂机奖励 ? null : Lesson(dungeon)); // his idle hours learn nothing there
        if (m_oE_Type == CW_TypeEnum.挂机 && dungeon is { isSetTarget: true, isDayOne: false }) told += "\n\n" + Ways;
        if (dungeon.ft_rate == 0) return told;
        // A rate of 80 is weak, 100 is not; the hint about mending also needs an owned dungeon for
        // which isFT_RateFB holds.
        bool isWeak = dungeon.ft_rate < Full;
        string why = isOwned && dungeon.isFT_RateFB() && isWeak ? "（那时候的你还弱，“提升状态”能补）" : "";
        return $"{told}\n发挥战力：{FuBenOne_D.Vigour(dungeon.ft_rate)}%{why}{(isOwned && !dungeon.loop ? "\n" + Today(dungeon, isWeak) : "")}";
    }

    /// <summary>Who has gone there today, won or lost, comes back tomorrow: since when, and what helps until then.</summary>
    static string Today(FuBenOne_D dungeon, bool isWeak)
    {
        var today = DoneToday.GI();
        if (!today.IsOver(DoneToday.Journey + dungeon.id)) return "一天只进一趟。在里头输了还能再打，离开就等明天。";
        // With Until above zero a clock time is told, say 9:05. The Chinese characters pass
        // through the format unchanged, and the invariant culture keeps the colon.
        string opens = today.Until > 0 ? G_Fun.getDT_ByInt(today.Until).ToString("按你桌上的钟，H:mm起再走。", CultureInfo.InvariantCulture) : "明天再走。";
        return "今天这趟走过了，" + opens + (isWeak ? "要补状态，现在补也行，不会散，明天用得上。" : "状态是满的，等着就好。");
    }

    static string Needs(FuBenOne_D dungeon) => "那时候的你没吃饱，也没攒下什么，十分力气使不全。"
        + $"\n\n要补满，给{dungeon.ft_r_num}个{Coloured(dungeon.ft_r_name)}，或者{dungeon.ft_ly_r_num}个{Coloured(dungeon.ft_ly_r_name)}。"
        + $"\n{dungeon.ft_r_name}：{TownWords.GI().WhereToFind(dungeon.ft_r_name)}\n{dungeon.ft_ly_r_name}：{TownWords.GI().WhereToFind(dungeon.ft_ly_r_name)}";

    /// <summary>
    /// An item without an explanation or a colour keeps its bare name, so no empty colour tag gets
    /// into the text.
    /// </summary>
    static string Coloured(string item) =>
        ManageExplains.GI().getExplainByName(item) is { showColor: { Length: > 0 } colour } ? $"[{colour}]{item}[-]" : item;

    static string? Costs(FuBenOne_D dungeon)
    {
        if (dungeon.costName == null) return null;
        var costs = dungeon.costName.Select((name, i) =>
            G_Fun.getListOne4Idx(dungeon.costNum, i).ToString(CultureInfo.InvariantCulture)
                + (name == "行动力" ? "点" : "个") + UI_Fun.getUILabelString(Rgba.Magenta, $" {name} "));
        string key = dungeon.id == FuBenD_Ma.IllusionRealm ? $"1个{UI_Fun.getUILabelString(Rgba.Magenta, $" {FuBenD_Ma.Key} ")}" : "";
        // The first costType alone picks the word for the whole list, however many costs there
        // are.
        return (G_Fun.getListOne4Idx(dungeon.costType, 0) != 0 ? "拥有：" : "消耗：") + string.Concat(costs) + key;
    }

    /// <summary>What he will have learned at the end of it: that is what points are spent for.</summary>
    static string? Lesson(FuBenOne_D dungeon) =>
        KV.isAbove && XiuLianManage.Effort(dungeon.Effort, ManagePerson.GI().m_oPlayerPD) is > 0 and var gain
            ? DoneToday.GI().Of(DoneToday.LearntIn(dungeon.CPart)) > 0 ? "心得：今天得过了"
            : $"心得：走到底，{XiuLianManage.Striving(ManagePerson.GI().m_oPlayerPD).Experience}+{(int)gain} (一天一回)" : null;

    static string? Target(FuBenOne_D dungeon) => dungeon.fb_target_pd.Length == 0 ? null : "目标：" + dungeon.fb_target_pd;

    static string? Rewards(FuBenOne_D dungeon, bool isOwned, bool isAhead)
    {
        if (dungeon.rewardS is not { Count: > 0 }) return null;
        string again = isOwned ? dungeon.isTaken ? "(领过了)" : isAhead ? "(只有头一回)" : "" : dungeon.loop ? "(可循环)" : "(一天一回，真的一天)";
        // The lookup parts the rewards: true holds the uncertain ones, by isAuoReward or a
        // rewardRand above 0 and below 100, so 0 and 100 both count as certain. A key without
        // entries yields an empty sequence, so either can be asked for below.
        var rewards = dungeon.rewardS.Select((name, i) =>
        {
            // Amounts are read for owned dungeons only. A null amount counts as 1, and 1 isn't
            // written: 3 puts 3个 before the name, 1 leaves the name alone.
            int num = isOwned ? (int)G_Fun.String2Float(G_Fun.getListOne4Idx(dungeon.rewardNum, i) ?? "1") : 1;
            return (num == 1 ? name : $"{num}个{name}") + (dungeon.getType(i) == 1 ? "-" + dungeon.pd_fb_n : "");
        }).Index().ToLookup(one => dungeon.isAuoReward || G_Fun.getListOne4Idx(dungeon.rewardRand, one.Index) is > 0 and < 100, one => one.Item);
        string told = UI_Fun.getUILabelString(Rgba.Yellow, string.Join(' ', rewards[false]));
        if (rewards[true].Any()) told += (rewards[false].Any() ? "，" : "") + "有时有" + UI_Fun.getUILabelString(Rgba.Yellow, string.Join(' ', rewards[true]));
        return $"奖励：{told} {again}";
    }
}
