using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One answer of a card.</summary>
public sealed partial class ActionBtnClick : BtnC
{
    public ActionBtnClick(CharacterWin card, int idx, string text)
    {
        Window = card;
        m_uIdx = idx;
        Text = text;
        cb = OnClick;
    }

    /// <summary>The place of an answer that only closes the card.</summary>
    public const int WayBack = -1;
    const string Effort = "行动力", Coins = "铜钱";

    /// <summary>The card on which it stands. When a server answers late, another one may lie in front.</summary>
    CharacterWin Card => (CharacterWin)Window!;

    /// <summary>Its place among the answers.</summary>
    public int m_uIdx { get; }

    /// <summary>What it costs, where its own words don't say so: "3两银子".</summary>
    [ObservableProperty]
    public partial string Price { get; private set; } = "";

    /// <summary>It is the red one of its card.</summary>
    [ObservableProperty]
    public partial bool IsRed { get; internal set; }

    /// <summary>Behind it waits something that the player doesn't know yet.</summary>
    public bool IsNews { get; init; }

    /// <summary>It is the player's next step.</summary>
    public bool IsWanted { get; init; }

    MC_ActionOne_D? offered;

    /// <summary>It was paid once, and costs something else now.</summary>
    internal void PriceAgain()
    {
        if (offered != null) Offer(offered);
    }

    /// <summary>Tells what the node behind it asks for. What was done today and can't be done again is there to be seen only.</summary>
    internal void Offer(MC_ActionOne_D target)
    {
        offered = target;
        bool hasHappened = HasHappened(target);
        IsEnabled = !hasHappened && IsOpen(target) && target.rewardName?.Exists(IsTravelled) != true && !Card.IsTended(Text);
        string? vain = IsEnabled ? WhyInVain(Card, target) : null;
        IsOutOfReach = vain != null || Card.getCOD().outOfReach.Contains(m_uIdx) || !CanPay(target);
        if (Card.getPostD() is FuBenOne_D dungeon && GiftFor(dungeon, target) is { Length: > 0 } gift) Text = "给予" + gift;
        if (hasHappened || !IsOpen(target))
        {
            Price = (hasHappened ? "" : TimeManage.GI().ThisTurn) + "做过了"; // its price would read like what he lacks
            return;
        }
        string[] parts =
        [
            .. (IsErrand(target) ? [] : target.Prices).Select(price => PriceOf(price.What, price.Amount)),
            vain == null && FeeOf(target) is > 0 and var fee ? VerUI_Ma.GI().Exactly(fee) : "",
            vain == null ? GainOf(target) : "",
            AskedBySoul(target) is > 0 and var stones ? $"{stones}灵石" : "",
            KindOf(target),
            vain == null && Manage.IsStory && target.rewardName?.Contains("进入幻境") == true ? $"上来{InWords(1)}" : "",
            IsEnabled ? EffortFor(target) : "",
            PracticeOf(target),
            target.rewardName?.Exists(IsTravelled) == true ? "今天走过了" : "",
            vain ?? "",
        ];
        Price = string.Join(' ', parts.Where(part => part.Length > 0));
    }

    /// <summary>What it does would help nobody now; the reason in a word or two.</summary>
    static string? WhyInVain(CharacterWin card, MC_ActionOne_D target) => CharacterWin.IsTooWeakFor(target) ? CharacterWin.Rest :
        KV.isAbove && target.SellsCultivation && XiuLianManage.Room("心法", ManagePerson.GI().m_oPlayerPD) == 0 ? "修真满了" :
        WhyOfNoUse(card, target) ?? WhyNoChoice(card, target);

    static string? WhyOfNoUse(CharacterWin card, MC_ActionOne_D target) =>
        (target.rewardName ?? []).Concat(target.costName ?? []).Select(word => Session.Current.Keywords.WhyInVain(word)?.Invoke(card)).FirstOrDefault(reason => reason != null);

    static bool IsMenu(MC_ActionOne_D target) => target.rewardName?.Contains("子窗口") == true;

    /// <summary>Nobody is led to a choice of which he can take nothing, always for the same reason.</summary>
    static string? WhyNoChoice(CharacterWin card, MC_ActionOne_D menu)
    {
        if (!IsMenu(menu)) return null;
        var reasons = (menu.resultTo ?? []).Select(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)).OfType<MC_ActionOne_D>()
            .Where(way => !way.IsWayBack).Select(way => WhyOfNoUse(card, way)).ToList();
        return reasons.Count > 1 && reasons.TrueForAll(reason => reason == reasons[0]) ? reasons[0] : null;
    }

    /// <summary>What makes somebody stronger in a dungeon, by its own name.</summary>
    static string? GiftFor(FuBenOne_D dungeon, MC_ActionOne_D target) => target.rewardName switch
    {
        ["副本-给予物品"] => dungeon.ft_r_name,
        ["副本-给予灵玉"] => dungeon.ft_ly_r_name,
        _ => null,
    };

    /// <summary>It can be done today, or done again.</summary>
    internal static bool IsOpen(MC_ActionOne_D target) => !target.IsTakenToday
        && !(target.isFangQi && DoneToday.GI().IsOver(DoneToday.GivenUp))
        && !(target.isUnRepeatReward && DoneToday.GI().IsOver(DoneToday.Answer(Manage.GI().m_uChapterPart, target.id)))
        && target.rewardName?.Exists(DoneToday.GI().IsWordOver) != true;

    bool IsTravelled(string word) => word == "进入副本" && Card.getPostD() is FuBenOne_D { loop: false } dungeon && DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id);

    /// <summary>Who buys gear wants to know what it is good for; advice is given with the fists, some digging tires, and companions need room.</summary>
    static string KindOf(MC_ActionOne_D target) =>
        target.costName != null && LianQi_Ma.GI().getDByName(target.rewardName?.FirstOrDefault() ?? "") is { AddK: [var best, ..], AddV: [var range, ..] } gear
            ? $"{gear.type}·{best}{range}"
        : target.rewardName?.Contains("城北深挖") == true ? $"有时花{InWords(1)}"
        : !Manage.IsStory ? ""
        : target.rewardName?.Contains("请教") == true ? "切磋"
        : FindsNoPlace(target) ? "队伍满了" : "";

    /// <summary>He would come along, if nobody else did.</summary>
    internal static bool FindsNoPlace(MC_ActionOne_D target) => target.rewardName?.Contains("加入队伍") == true && !DW_Ma.HasPlace;

    /// <summary>Work takes a part of the day, and whoever sleeps wants to know when he wakes up.</summary>
    static string EffortFor(MC_ActionOne_D target)
    {
        if (target.rewardName?.Contains("下回合") == true) return TimeManage.GI().NextTimeS;
        return PointsFor(target) is > 0 and var points ? InWords(points) : "";
    }

    /// <summary>Whoever spends his last point in the story has spent the day, too: he is told before.</summary>
    static string InWords(float points) =>
        $"{(Manage.IsStory && points == ManagePerson.GI().m_oPlayerPD.getXingDongLi() ? "最后" : "")}{points}{Effort}";

    /// <summary>A fight takes what both of its ends take.</summary>
    static float PointsFor(MC_ActionOne_D target) =>
        KV.isAbove && target.rewardName?.Exists(word => word is "进攻据点" or "围攻据点") == true ? DoneToday.EffortOfAttack
        : target.rewardName?.Find(Session.Current.Keywords.Effort.ContainsKey) is { } work ? Session.Current.Keywords.Effort[work]
        : target.rewardName?.IndexOf(Effort) is >= 0 and var at ? -(target.rewardNum?.ElementAtOrDefault(at) ?? 0)
        : target.battleEndTo is { Length: > 0 } ends
            ? ends.Min(end => ManageCharacterAction.GI().getActionByID(end, isAllowNull: true) is { battleEndTo: null } told ? PointsFor(told) : 0) : 0;

    /// <summary>The practice of somebody else that the player pays for; null for none.</summary>
    static string? Funded(MC_ActionOne_D target) => target.rewardName?.Find(word => word is "资助修真" or "资助炼体")?[2..];

    /// <summary>Whoever pays for the practice of others pays more each time, and so does whoever has his gear forged better.</summary>
    internal static int FeeOf(MC_ActionOne_D target) => Funded(target) != null ? XiuLianManage.NextFunding(ManagePerson.GI().m_oPlayerPD)
        : target.rewardName?.Sum(QiangHuaManage.PriceOf) ?? 0;

    /// <summary>What practice that the player pays for brings somebody: less than one would think.</summary>
    string GainOf(MC_ActionOne_D target) => Funded(target) is { } practice && ManagePerson.GI().getPDByName(Card.getCharacterName(), isCheckSon: true) is { } person
        ? $"{practice}+{XiuLianManage.GainFor(person, Discipline.Of(practice), XiuLianManage.GI().ZhiZuNum + 1)}" : "";

    /// <summary>He has what it takes.</summary>
    bool CanPay(MC_ActionOne_D target)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return !(FeeOf(target) is > 0 and var coins && player.getTongQian() < coins)
            && !(AskedBySoul(target) is > 0 and var stones && player.getLS_Num() < stones)
            && (KV.isAbove ? CanPayAbove(target) : CharacterWin.CanPay(target));
    }

    /// <summary>Whoever has pills takes one when he practises; without them he reads how far he would get.</summary>
    static string PracticeOf(MC_ActionOne_D target)
    {
        if (target.rewardName?.Find(word => word is "修真" or "炼体") is not { } practice) return "";
        var (player, art) = (ManagePerson.GI().m_oPlayerPD, practice == "修真" ? "心法" : "内功");
        return XiuLianManage.getUserDY_Name(player, art) is { } pill ? pill.GetN(pill.Name)
            : $"{practice}+{XiuLianManage.SessionsOfTurn * XiuLianManage.GainOfSession(art, player)}";
    }

    /// <summary>Each remnant soul has a number of its own, which it tells only those who talk with it.</summary>
    int AskedBySoul(MC_ActionOne_D target) => target.id == ManageCharacterAction.GiveStones ? Card.getMCA_OneD()?.yq_num ?? 0 : 0;

    string PriceOf(string what, int amount) =>
        what == Coins ? VerUI_Ma.GI().Exactly(amount)
        : !Keywords.IsGoods(what) || amount == 1 && Text.Contains(what, StringComparison.Ordinal) ? ""
        : amount == 1 ? what : $"{what} x{amount}";

    /// <summary>A menu made in code hears it; one of the tables is followed.</summary>
    void OnClick()
    {
        var cards = CharacterManage.GI();
        Card.MakeRoom();
        if (m_uIdx == WayBack) cards.StartRemoveCharacterWin();
        else if (!cards.Click4COD(m_uIdx) && !AskAbove()) cards.ClickAction(m_uIdx);
    }
}
