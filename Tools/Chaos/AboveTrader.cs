/*
 * Plays a trader on a running server and compares the player's save here with the server's copy
 * after each tap. Play logs him in and starts the run; Enrich hands him goods, Doors offers the
 * windows he may open, and Check wraps each tap. Check relies on Compare, which fetches the
 * server's save through ReadBooks, turns both saves into text with Sums and throws a PlayProblem
 * if they still differ at the second look.
 */
namespace Varnok.Tools;

/// <summary>Trades in a shared world. After every tap the player must own exactly what the server says.</summary>
/// <param name="seed">The same seed gives the same trader.</param>
/// <param name="session">A game in which he is there.</param>
/// <param name="give">The server's present, by name and number.</param>
public sealed class AboveTrader(int seed, Session session, Action<string, int> give) : TradeMonkey(seed, session)
{
    /// <summary>
    /// Seconds that ReadBooks waits for the server's answer before it calls this a problem.
    /// </summary>
    const int Patience = 30;

    static readonly string[] goods =
    [
        "灵石", "一串铜钱", "拔葱手", "添柴诀", "担水功", "听蛙篇", "拔葱手碎片", "疗伤丹", "洗髓丹", "无字天书1", "一阶补天石", "一阶金灵石", "二阶金灵石", "饭量大", "饭量大精魄",
        "顶门杠", "打铁围裙", "青钢剑", "青钢剑图纸", "灵草", "陨铁", "甜米汤", "半个馒头", "一阶食材", "猫耳青", "洛阳铲", "虚空石",
    ];

    /// <summary>The lots that he saw last.</summary>
    List<PaiMaiMsgC> lots = [];

    /// <summary>Books that differ once differ from then on.</summary>
    protected override int MostProblems => 0;

    /// <summary>
    /// Some doors need something to be there first: a bid does nothing until a look has brought
    /// lots, and the companions' windows stay shut while he has none.
    /// </summary>
    protected override IReadOnlyList<(string Name, Action Open)> Doors =>
    [
        ("a shop for stones", () => UIManage.GI().ShowMarket(Any(["三界商人", "三界商人2", "三界商人3", "炼丹童子", "青龙-材料 Lv.1"]), MarketTypeE.LingShi)),
        ("a shop for jade", UIManage.GI().ShowJadeMarket),
        ("a shop that changes", () => UIManage.GI().ShowRandomMarket("三界商人-碎片", Any(["", "灵玉"]))),
        ("the day's score", () => ScoreMarketUI_Ma.Open()),
        ("the bag", () => CStateManage.GI().Show(Session.Screen as Window)),
        ("his sheet", () => UIManage.GI().ShowPD_FT_Win(null, Player)),
        ("somebody else's sheet", ShowCompanion),
        ("the card of whoever goes along", ShowCard),
        ("whose arts lead on", () => UIManage.GI().ShowZongMenXueXiSel(ZM_XueXiSel.Comprehend)),
        ("brewing", UIManage.GI().ShowLianDan),
        ("forging", () => UIManage.GI().ShowLianQi(LianQiUI.Forging)),
        ("cooking", () => UIManage.GI().ShowLianQi(LianQiUI.Cooking)),
        ("strengthening", UIManage.GI().ShowQiangHua),
        ("the storage room", () => StoreMessages.List.Ask(UIManage.GI().ShowChangKu)),
        ("gifts", () => UIManage.GI().ShowGiftWin()),
        ("his house", UIManage.GI().ShowJZ_Win),
        ("the auction house", PM_Ma.JingPai),
        ("a lot", Look),
        ("a bid", Bid),
        ("what he puts up for auction", PM_Ma.Sell),
        ("what he watches there", PM_Ma.GuanZhuWin),
        ("encounters", QiYu_Win.WS_QY_List),
        ("duels", () => FS_Ma.WS_YueZhanWin(1)),
    ];

    /// <summary>
    /// The list is replaced only when the reply arrives, so until then a bid still goes to the lots
    /// of an earlier look.
    /// </summary>
    void Look() => AuctionMessages.OfKind.Ask(new() { type = Any(BagManage.Kinds) }, seen =>
    {
        lots = seen.list;
        if (lots.Count > 0) PM_Ma.WS_FreePM_GID_BuyOneRC(Any(lots).pm_id, null);
    });

    void Bid()
    {
        // The bid is worked out from the highest one at the time of the last look; somebody may
        // have gone above it since.
        if (lots.Count > 0 && Any(lots) is var lot) PM_Ma.WS_FreePM_JingPai(lot.pm_id, AuctionRules.NextBid(lot.pm_c.max_m, Whim.Next(2) == 0));
    }

    void ShowCompanion()
    {
        var people = ManageSave.GI().getPD_SD();
        if (people.Count > 0) UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().getPDByName(people.GetAt(Whim.Next(people.Count)).Key, isCheckSon: true)!);
    }

    static void ShowCard()
    {
        // Takes the last of the group, and opens nothing if there is nobody or the name is empty.
        if (Player.getAryDW().LastOrDefault()?.n is { Length: > 0 } name) CharacterManage.GI().ShowCharacterWin(new() { name = name }, type: CW_TypeEnum.free_me_队友);
    }

    /// <summary>
    /// Gives three random goods, 1 to 39 of each. Compare then waits for the server, so that
    /// trading starts from books that agree.
    /// </summary>
    protected override void Enrich()
    {
        for (int i = 0; i < 3; i++) give(Any(goods), Whim.Next(1, 40));
        Compare();
    }

    protected override void Check(Action tap)
    {
        // The local save is enough here, because the last Compare would have thrown if the
        // server's had differed.
        string before = Sums(ManageSave.GI().getSaveData());
        tap();
        Session.Stage.Settle();
        // Any change in the sums counts as a deal, and that includes arts, gifts and companions.
        // Compare throws before the count if the books differ.
        if (Compare() != before) Deals++;
    }

    /// <summary>Looks at both books, and again when somebody else may have bid meanwhile.</summary>
    string Compare()
    {
        var (here, there) = ReadBooks();
        if (here != there) (here, there) = ReadBooks();
        // Names only the entries that the other side lacks: with 铜钱:90 here and 铜钱:100 there,
        // these two are shown and equal entries are left out.
        return here == there ? here : throw new PlayProblem(
            $"the books differ. Here: {string.Join(' ', here.Split(' ').Except(there.Split(' ')))}"
                + $" There: {string.Join(' ', there.Split(' ').Except(here.Split(' ')))}");
    }

    /// <summary>Waits for all that is on its way.</summary>
    (string Here, string There) ReadBooks()
    {
        string? told = null;
        // The reply fills told from the callback, so the loop below has to keep the stage stepping
        // until it is there.
        WorldMessages.Ancestor.Ask(new(), reply => told = reply.sd);
        var limit = DateTime.UtcNow.AddSeconds(Patience);
        while (told == null)
        {
            if (DateTime.UtcNow > limit)
                throw new PlayProblem("the server has gone silent: " + Session.Ui.LastCenterText);
            Session.Stage.Step();
            Thread.Yield();
        }
        // What else arrived with the reply must take effect first, or the local save would lag
        // behind the server's.
        Session.Stage.Settle();
        return (Sums(ManageSave.GI().getSaveData()), Sums(G_Fun.getObFromJosn<SaveData>(told)!));
    }

    /// <summary>Purse, strength, gifts, bag, gear and arts, and those of companions.</summary>
    static string Sums(SaveData save)
    {
        var person = save.m_oPlayer!;
        // Equal belongings must give equal text. Bag, gear and arts are therefore sorted, goods
        // with a number of 0 are left out like missing ones, and "0.##" rounds to two decimals, so
        // that 5.001 and 5 agree. Companions keep the order of the save, so a different order
        // there counts as a difference.
        return string.Join(' ', new[] { $"铜钱:{person.m_uTongQian:0.##}", $"行动力:{person.m_uXingDongLi:0.##}" }
            .Append($"资质:{person.m_uB_ZhiZi}/{person.m_uX_ZhiZi}/{person.m_oLS.ld_zz}/{person.m_oLS.lq_zz}/{person.m_uMeiLi}")
            .Concat(((object[])[person.m_oTF_D, person.m_oJD, person.m_oWH_D, person.m_dicPD_DW]).Select(record => G_Fun.getObToJosn(record)))
            .Concat(person.m_dicGoodsNum.Where(entry => entry.Value.num > 0).Select(entry => $"{entry.Key}:{entry.Value.num:0.##}/{entry.Value.lv}").Order(StringComparer.Ordinal))
            .Concat(person.m_dicPDED.Select(slot => $"{slot.Key}={slot.Value.lsName}").Order(StringComparer.Ordinal))
            .Concat(person.m_dicPD_BagWG.SelectMany(type => type.Value).Select(art => $"{art.lsName}.{art.lsLV}.{art.exp}@{art.idx}").Order(StringComparer.Ordinal))
            .Concat(save.m_dicPD_SD.Values.Select(one => $"{one.n}:{one.m_body:0.##}/{one.m_uXiuZhen:0.##},{one.wg1},{one.wg2},{one.ng1},{one.ng2}"
                + $",{one.m_oJD.m_uPJ_Num},{one.b_zz}/{one.x_zz}/{one.m},{one.e},{one.a},{one.HuaiYunT}"
                + string.Concat(one.m_oJD.m_oDicJD.Select(points => $",{points.Key}{points.Value}"))
                + string.Concat(one.m_dicGoods.Select(worn => $",{worn.Key}={worn.Value.gi_id ?? worn.Value.baseN}")))));
    }

    /// <summary>Somebody new comes to a server and trades there for a while.</summary>
    internal static AboveTrader Play(ServerProcess server, int seed, int taps)
    {
        // Seed 12345 gives 客2345. Login and presents go by this name, so seeds that lie 10000
        // apart mean the same player.
        string name = $"客{seed % 10000}"; // five letters at most
        using var session = Session.Open(world: World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        session.Login.EnterOwnWorld(new HostDoor(server.Settings, name), name);
        // Entering takes several steps: trading may begin only when the save has come and the
        // server's start time is known.
        while (!ManageSave.GI().HasGame || Manage.GI().m_uSeverStartT == 0)
        {
            session.Stage.Step();
            Thread.Yield();
        }
        // The session closes when this method returns, so the caller can only read the trader's
        // counts and problems afterwards.
        var trader = new AboveTrader(seed, session, (goods, number) => server.Give(name, goods, number));
        trader.Play(taps);
        return trader;
    }
}
