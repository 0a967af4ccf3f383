namespace Varnok;

/// <summary>
/// What can be done with persons who have a character of their own (性格 XingGe): above all, giving them what they like.
/// </summary>
public static class CharacterWin4XG
{
    const string Wish = "赠送物品", Gift = "性格_赠送";

    internal const string Invitation = "性格_邀请";

    /// <summary>What follows the id of a gift in that of its thanks.</summary>
    public const string Thanks = "_结束";
    /// <summary>The same for what somebody says who is offered an empty hand.</summary>
    const string EmptyHand = "_空手";

    /// <summary>The save's list of presents of which there was only one, each behind the name of whoever has got it.</summary>
    const string Given = "只此一份";

    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { Gift, "gives the person what he wishes for", call => ShowZS(call.Card, call.Node) },
            { Invitation, "asks the person to come along", call => DW_Ma.GI().JoinDW(call.Name, call.Node) },
            { "性格_*", "there is nothing to it yet", _ => UIManage.GI().Refuse(Refusal.NotOpen) },
        },
        InVain = new() { [Gift] = card => HasGot(card.getCharacterName(), card.getMCA_OneD()) ? "送过了" : null, [Invitation] = _ => null, ["性格_*"] = _ => "还不办" },
    };

    /// <summary>Shows what the person wishes for and how much of it the player has.</summary>
    public static void ShowZS(CharacterWin win, MC_ActionOne_D d)
    {
        if (d.getXG_One(Wish) is not { key: { } goods } wish)
        {
            UIManage.GI().Refuse("该人物不需要其他物品");
            return;
        }
        if (HasGot(win.getCharacterName(), goods))
        {
            UIManage.GI().Refuse($"{goods}只有那一份，已经送给{win.getCharacterName()}了。");
            return;
        }
        if (HasAll(win.getCharacterName(), d))
        {
            string thanks = $"{win.getCharacterName()}摆摆手，不让你再送{goods}。人来就够了。";
            if (Manage.IsStory) ChatWindow.GI().Narrate(thanks);
            else UIManage.GI().Refuse(thanks);
            return;
        }
        string from = win.getMCA_OneD()?.id ?? "";
        UIManage.GI().ShowSimpleWin(new()
        {
            title = win.getCOD().name ?? "",
            colName = ["名称", "所需/已有"],
            ClickText = "赠送",
            sel_listD = [[goods, $"{wish.num}/{(int)ManagePerson.GI().m_oPlayerPD.SpareOf(goods)}"]],
            ClickCB = _ => Give(win.getCharacterName(), wish, d.id!, from, () => SimpleSelWin.getTop()?.Remove()),
        }, from: null);
        SimpleSelWin.getTop()!.listGo[0].IsFaded = !CanGive(wish);
    }

    /// <summary>He has what is wished for, or jade that does instead above.</summary>
    static bool CanGive(MCA_XG_OneD wish)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return player.SpareOf(wish.key!) >= wish.num
            || KV.isAbove && ManageExplains.GI().getExplainByName(wish.key!) is { } goods && ActionBtnClick.JadeOf(goods.JJ_Idx) is { } jade && player.getGoodNum(jade.name) >= 1;
    }

    /// <summary>It leads to a wish, and his bag has nothing for it.</summary>
    internal static bool IsEmptyHanded(MC_ActionOne_D target) => target.getXG_One(Wish) is { } wish && !CanGive(wish);

    /// <summary>Nobody finds a second one for him.</summary>
    static bool HasGot(string name, string goods) => ManageSave.GI().isExistP(Given, $"{name} {goods}");

    /// <summary>The same for what somebody wishes for who offers this menu.</summary>
    static bool HasGot(string name, MC_ActionOne_D? menu) => menu?.resultTo?.Exists(id =>
        ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)?.getXG_One(Wish) is { key: { } goods } && HasGot(name, goods)) == true;

    /// <summary>He can't like the player any better, and has said his thanks for such a present before.</summary>
    static bool HasAll(string name, MC_ActionOne_D gift) => ManageSave.GI().getFriend(name) >= SaveData.MostFriendship
        && ManageCharacterAction.GI().getActionByID(gift.id + Thanks, isAllowNull: true) is { rewardName: [CardKeywords.Friendship] } thanks
        && (thanks.showText is not { } told || ChatWindow.GI().IsKnown(told));

    /// <summary>Whoever holds out his hand again and again says so once.</summary>
    internal static bool IsSaid(string name, MC_ActionOne_D node) =>
        node.rewardName?.Contains(Gift) == true && node.speakText?.TrueForAll(line => ChatWindow.GI().IsHeard(name, line)) == true;

    static string WhereToFind(string item) => ManageExplains.GI().getExplainByName(item) is not { } goods ? ""
        : KV.isAbove ? TownWords.GI().WhereToFind(item) + (ManageSave.IsAncestor && goods is { buyLS: 0, type: not "食物" } && ActionBtnClick.JadeOf(goods.JJ_Idx) is { } jade
            ? $"拿一块{jade.name}也顶得上，{TownWords.GI().WhereToFind(jade.name)}" : "")
        : goods.placeFrom is [var place, ..] ? place + (ManageSave.GI().IsGetGoods(item) ? "里只有那一份，早让你找着了。" : "里找得着。")
        : !goods.isDieJia && Trade.IsHad(ManagePerson.GI().m_oPlayerPD, goods) ? "" // nobody sells him another one
        : goods.sellName?.Find(one => CharacterManage.GI().getDByName(one) != null) is { } seller ? $"{seller}那儿有卖。" : ""; // others sell above

    /// <summary>Hands the wish over; the person is glad. Above, the server takes it, or jade instead.</summary>
    static void Give(string name, MCA_XG_OneD wish, string id, string from, Action then)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        string thanks = id + Thanks;
        if (player.SpareOf(wish.key!) is var has && has < wish.num)
        {
            if (KV.isAbove && ManageExplains.GI().getExplainByName(wish.key!) is { } goods && ActionBtnClick.OfferJade(goods.JJ_Idx, () => HandOver(isJade: true))) return;
            UIManage.GI().Refuse((player.getPDEDByName(wish.key!) != null ? $"{wish.key}只有身上这一份，你自己正用着。" : has < 1 ? $"你身上没有{wish.key}。" : $"{wish.key}还差{wish.num - (int)has}份。") + WhereToFind(wish.key!));
            if (ManageCharacterAction.GI().getActionByID(id + EmptyHand, isAllowNull: true) == null) return;
            then();
            Manage.GI().RunResultByID(id + EmptyHand, name);
            return;
        }
        if (KV.isAbove)
        {
            HandOver(isJade: false);
            return;
        }
        player.subGoods4Bags(wish.key!, wish.num);
        ChatWindow.GI().Lose($"你失去了{wish.key}。");
        if (Manage.IsStory && ManageExplains.GI().getExplainByName(wish.key!) is { placeFrom: [_, ..] }) ManageSave.GI().AddSaveP(Given, $"{name} {wish.key}");
        Thank();

        void HandOver(bool isJade)
        {
            var (x, y) = Session.Current.Screen.Place ?? default;
            NodeMessages.Run.Ask(new() { id = thanks, f_id = from, x = x, y = y, is_tb = isJade }, _ => Thank());
        }

        void Thank()
        {
            then();
            if (ManageCharacterAction.GI().getActionByID(thanks, isAllowNull: false) is { } node) Manage.RunResult(OnlyNews(node, name), name);
            Session.Current.ShowAndSave();
        }
    }

    /// <summary>What becomes of a present, and what somebody says to it, is told once.</summary>
    internal static MC_ActionOne_D OnlyNews(MC_ActionOne_D thanks, string name)
    {
        var (log, news) = (ChatWindow.GI(), thanks.memberClone());
        string speaker = string.IsNullOrEmpty(thanks.name) ? name : thanks.name;
        news.speakText = thanks.speakText?.FindAll(line => !log.IsHeard(speaker, line));
        if (thanks is { showText: { } told, moreText: null } && !log.Learns(told)) news.showText = null;
        return news;
    }
}
