namespace Varnok;

// In the world above its server decides about some nodes first; the card then goes on as anywhere else.
public sealed partial class ActionBtnClick
{
    const string WalksTo = "自动前往_", Permit = "决斗许可", Heals = "恢复";

    /// <summary>The contribution (贡献) that an errand for one's sect is worth.</summary>
    public const int SectPay = 5;

    static CharacterManage Cards => CharacterManage.GI();

    /// <summary>
    /// Asks the server where it has a say. False: the card goes on by itself, and drops a finger that came before it had arrived.
    /// </summary>
    bool AskAbove()
    {
        if (!KV.isAbove || Card.Check4RunPos() || Cards.getOneD(m_uIdx) is not { } target || CharacterWin.IsTooWeakFor(target)) return false;
        if (IsMenu(target) && WhyInVain(Card, target) is { } why) UIManage.GI().Refuse(why + "。");
        else if (target.isCostNet) AskErrand(target);
        else if (target.isFangQi) GiveUp(target);
        else if (target.DiaoLuoID > 0) HandOver(target);
        else if (IsDecidedAbove(target)) RunOne(target, isLY: false);
        else return false;
        return true;
    }

    static bool IsDecidedAbove(MC_ActionOne_D target) => target.costName is { } price
        ? price[0] != Permit || target.roleNames == null || Cards.getE() != CW_TypeEnum.Default
        : target.posSave || target.isNet || target.isUnCost
            || target.rewardRand?.Exists(chance => chance != 0) == true
            || target.rewardType?.Exists(kind => kind != 0) == true
            || target.rewardName?.Exists(word => word.StartsWith(Heals, StringComparison.Ordinal)) == true;

    /// <summary>On a journey nothing is given twice for nothing.</summary>
    static bool HasHappened(MC_ActionOne_D target) =>
        KV.isEditMode && target.battleEndTo is [var won, ..] && Session.Current.Happened.Contains(won)
        || Manage.IsInDungeon && target.costName == null && !target.isUnRepeatReward && IsDecidedAbove(target) && Session.Current.Happened.Contains(target.id ?? "");

    /// <param name="target">The node.</param>
    /// <param name="isLY">Pays with jade (灵玉 LingYu) what is missing.</param>
    void RunOne(MC_ActionOne_D target, bool isLY)
    {
        var (x, y) = Destination(target) ?? Card.getPosD()?.m_vPos ?? default;
        string menu = Card.getMCA_OneD()?.id ?? Card.m_oPCBD?.from_id ?? ""; // the list of those who fight stands for the menu before it
        UIManage.GI().HoldGains();
        NodeMessages.Run.Ask(new() { id = target.id ?? "", f_id = menu, x = x, y = y, is_tb = isLY }, _ =>
        {
            Session.Current.Happened.Add(target.id ?? "");
            Card.ClickAction(m_uIdx, isCheck: false); // it is done, also if he has lost patience and closed the card
            UIManage.GI().ReleaseGains();
        }, refused =>
        {
            UIManage.GI().ReleaseGains(); // he may keep his jade, and nothing comes of it
            if (refused.tb.tb_idx == 0) Cards.Close(Card);
            else OfferJade(refused.tb.tb_idx, () => RunOne(target, isLY: true), refused.tb.tb_num);
        });
    }

    /// <summary>The jade that a server takes instead of goods of that realm.</summary>
    internal static explainsData? JadeOf(int realm) => ManageExplains.GI().getTypeList("灵玉").Find(jade => jade.JJ_Idx == realm);

    internal static bool HasJade(int realm, int number) => JadeOf(realm) is { } jade && ManagePerson.GI().m_oPlayerPD.getGoodNum(jade.name) >= number;

    /// <summary>Offers to give jade instead of what is missing. False: he has none either.</summary>
    internal static bool OfferJade(int realm, Action give, int number = 1)
    {
        if (!HasJade(realm, number)) return false;
        var jade = JadeOf(realm)!;
        UIManage.GI().ShowConfirmWin($"可以使用{number}个【{jade.name}】代替所需物品，你确定要给予{jade.name}么？", give);
        return true;
    }

    /// <summary>What is wanted, and how much, its server tells whoever asks for the errand.</summary>
    static bool IsErrand(MC_ActionOne_D target) => KV.isAbove && (target.isCostNet || target.DiaoLuoID > 0);

    /// <summary>He has the strength and the money that it takes, and the goods, or jade that its server takes instead.</summary>
    static bool CanPayAbove(MC_ActionOne_D target)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (PointsFor(target) > player.getXingDongLi()) return false;
        if (IsErrand(target)) return true;
        return target.Prices.All(price => price.What == Coins ? player.getTongQian() >= price.Amount
            : ManageExplains.GI().getExplainByName(price.What) is not { } goods
            || player.getGoodNum(price.What) >= price.Amount
            || JadeOf(goods.JJ_Idx) is { } jade && player.getGoodNum(jade.name) >= 1);
    }

    /// <summary>Where a node leads that makes the player walk: his last step counts.</summary>
    static (int x, int y)? Destination(MC_ActionOne_D target) =>
        target.rewardName?.FindLast(word => word.Contains(WalksTo)) is { } walk ? PlaceKey.Cell(walk[(walk.LastIndexOf("_x_", StringComparison.Ordinal) + 1)..]) : null;

    /// <summary>It may be more than last time, or something else: he reads what he gives. What he lacks he is told by the refusal.</summary>
    void HandOver(MC_ActionOne_D target)
    {
        if (WhyInVain(Card, target) is { } why) UIManage.GI().Refuse(why + "。"); // nobody looks for jade, or says yes, for nothing
        else NodeMessages.Errand.Ask(new() { id = $"{target.DiaoLuoID}" }, told =>
        {
            var (goods, number) = (told.fb_n.costName[0], told.fb_n.costNum[0]);
            if (ManagePerson.GI().m_oPlayerPD.getGoodNum(goods) < number) RunOne(target, isLY: false);
            else UIManage.GI().ShowConfirmWin($"把{number}个{goods}交给{target.name}吗？", () => RunOne(target, isLY: false));
        });
    }

    void AskErrand(MC_ActionOne_D target) => NodeMessages.Errand.Ask(new() { id = target.id ?? "" }, told =>
    {
        var errand = told.fb_n;
        (target.costName, target.costNum) = (errand.costName, errand.costNum);
        string what = $"{errand.costNum[0]}个{errand.costName[0]}";
        target.speakText =
        [
            target.special_type switch
            {
                { } kind when kind.Contains("宗门-神兵") => $"宗门目前需要{what}，这是第 {errand.times + 1} 次任务。",
                "宗门" => $"宗门目前需要{what}，这是今天第 {errand.times + 1} 次任务。",
                "宗门-普通" => $"宗门目前需要{what}。",
                _ => $"我在寻找{what}。",
            } + TownWords.GI().WhereToFind(errand.costName[0]) + Pay(target),
        ];
        Card.ClickAction(m_uIdx, isCheck: true);
    });

    /// <summary>What somebody gives for it, as far as it can be carried, what he only gives now and then, and how often a sect still does today.</summary>
    static string Pay(MC_ActionOne_D errand)
    {
        var gifts = (errand.rewardName ?? []).Index().Where(gift => ManageExplains.GI().getExplainByName(gift.Item) != null)
            .ToLookup(gift => G_Fun.getListOne4Idx(errand.rewardRand, gift.Index) is > 0 and < 100, gift => $"{G_Fun.getListOne4Idx(errand.rewardNum, gift.Index)}个{gift.Item}");
        var goods = gifts[false].ToList();
        bool isForSect = errand.special_type?.StartsWith("宗门", StringComparison.Ordinal) == true;
        if (isForSect) goods.Add($"{SectPay}点贡献");
        if (gifts[true].Any()) goods.Add("有时还有" + string.Join("，", gifts[true]));
        return (goods.Count > 0 ? $"凑齐了交来，给你{string.Join("，", goods)}。" : "")
            + (isForSect ? DoneToday.Helps(DoneToday.GI().Of(DoneToday.Helped)) : "");
    }

    static void GiveUp(MC_ActionOne_D target) => UIManage.GI().ShowConfirmWin($"你确定要放弃该任务么？一天只能放弃{DoneToday.MostGivenUp}次任务。", () =>
        NodeMessages.GiveUp.Ask(new() { id = target.id ?? "" }, _ => UIManage.GI().ShowCenterText("该任务已经刷新")));
}
