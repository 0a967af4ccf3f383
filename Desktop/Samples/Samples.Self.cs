/*
 * Fills a table from sample names to actions that put the player's own windows on the stage, along
 * with the market, workshop and gift windows. Most actions go through Menu, CharacterSheet, Market
 * or Workshop, which call Enrich on the player before they open anything, so that the window has
 * content from the start. Enrich changes the one player that ManagePerson holds, so what it gives
 * stays for the samples opened after it. All in Samples gathers this table with the others, and
 * Find runs its entries by name.
 */
namespace Varnok.Desktop;

// The player's own windows, and those where he trades and works: he is an old master with a full bag.
static partial class Samples
{
    static readonly Dictionary<string, Action> Self = new()
    {
        ["StateMenuManage"] = () => Menu("状态"),
        ["StateMenuBag"] = () => Menu("背包", "修炼"),
        ["StateMenuParty"] = () =>
        {
            // Both companions are added before Menu opens the page, so that the party is complete
            // when it is shown.
            var player = ManagePerson.GI().m_oPlayerPD;
            foreach (var name in new[] { "阿飞", "凌霸" }) player.AddDW(-1, true, name);
            Menu("队伍");
        },
        ["StateMenuArts"] = () => Menu("技能"),
        ["StateMenuSettings"] = () => Menu("设置"),
        ["BattleStateMenu"] = () => CharacterSheet("装备"),
        ["BattleStateMenuFight"] = () => CharacterSheet("战斗"),
        ["BattleStateMenuArts"] = () => CharacterSheet("功法"),
        ["BattleStateMenuPoints"] = () => CharacterSheet("属性"),
        ["MarketWin"] = () => Market(MarketTypeE.Normal),
        ["MarketWinDeal"] = () =>
        {
            Market(MarketTypeE.Normal);
            Session.Current.Stage.Settle();
            // Index 3 is the fourth entry, so the list needs at least four. The stage settles
            // first to let the window finish opening.
            MarketWin.GI()!.listSellOneC[3].Tap();
        },
        ["MarketWinGift"] = () => Market(MarketTypeE.GiveZhuangBei),
        ["ScoreMarketUI_Ma"] = () => Session.Current.Stage.Add(new ScoreMarketUI_Ma()).Init(new() { score = 250 }),
        ["LianDanUI"] = () => Workshop(UIManage.GI().ShowLianDan),
        ["LianQiUI"] = () => Workshop(() => UIManage.GI().ShowLianQi(LianQiUI.Forging)),
        ["LianQiUIFood"] = () => Workshop(() => UIManage.GI().ShowLianQi(LianQiUI.Cooking)),
        ["LQ_QiangHuaMa"] = () => Workshop(UIManage.GI().ShowQiangHua),
        ["CanWuGongFa"] = () => Workshop(() => UIManage.GI().ShowCanWuGF(ManagePerson.GI().m_oPlayerPD.getName())),
        ["GiftMa"] = () => UIManage.GI().ShowGiftWin(),
        ["GiftMaShare"] = () =>
        {
            KV.GI().Server = new() { host = "friends.example", key = "sample", vector = Convert.ToBase64String(new byte[16]) };
            var gifts = new GiftMa();
            Session.Current.Stage.Add(gifts);
            // Runs the last tab's callback directly instead of clicking the tab. The server has to
            // be set before this, as the sharing page is opened here.
            gifts.Tabs[^1].cb!();
        },
    };

    /// <summary>
    /// An empty kind leaves the bag's category alone; only the bag page is called with one. The
    /// menu is fetched after Show, which is what brings it up.
    /// </summary>
    static void Menu(string page, string kind = "")
    {
        Enrich(ManagePerson.GI().m_oPlayerPD);
        CStateManage.GI().Show(MainBaseWin.GI());
        var menu = StateMenuManage.GI()!;
        menu.OnMyClick(page);
        if (kind.Length > 0) menu.Bag.SelClick(kind);
    }

    static void CharacterSheet(string page)
    {
        Enrich(ManagePerson.GI().m_oPlayerPD);
        UIManage.GI().ShowPD_FT_Win(MainBaseWin.GI(), ManagePerson.GI().m_oPlayerPD);
        // First throws when no tab has exactly this text, so the names in the table must match
        // those on the tabs.
        BattleStateMenu.GI()!.Tabs.First(tab => tab.Text == page).Click();
    }

    /// <summary>The smith of the story.</summary>
    static void Market(MarketTypeE kind)
    {
        Enrich(ManagePerson.GI().m_oPlayerPD);
        // Set here and not in Enrich, which returns early for a player already enriched: each
        // market opens with 21,400 whatever was spent before.
        ManagePerson.GI().m_oPlayerPD.setTongQian(21_400);
        UIManage.GI().ShowMarket("樊铁匠", kind);
    }

    /// <summary>
    /// Takes the opening as a delegate, so that the player is enriched and his four workshop values
    /// are set before the window reads them.
    /// </summary>
    static void Workshop(Action open)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        Enrich(player);
        (player.m_oLS.ld_sld, player.m_oLS.ld_zz, player.m_oLS.lq_sld, player.m_oLS.lq_zz) = (180, 72, 140, 66);
        open();
    }

    static void Enrich(M_PData player)
    {
        // Keeps a second call from adding everything again. The first call brings 987,654,321
        // stones, so the player counts as enriched until more than about 87 million of them are
        // gone.
        if (player.getLS_Num() > 900_000_000) return;
        player.addGoods4Bag("灵石", 987_654_321);
        (player.m_uXiuZhenExp, player.m_uBodyExp) = (123_456_789, 987_654_321);
        player.initWG(isAddBag: true);
        foreach (var recipe in LianQi_Ma.GI().getD().Values.Take(60)) player.addGoods4Bag(recipe.name, 2);
        // Gives up to 40 goods of each type, in amounts that follow the length of the name: three
        // characters make 1 + 3 * 7 = 22, four make 29. The amounts thus differ from row to row
        // but stay the same on every run.
        foreach (var type in new[] { "丹药", "武技", "法术", "内功", "心法", "灵草", "矿石", "宝石", "图纸", "天赋" })
            foreach (var good in ManageExplains.GI().getTypeList(type).Take(40))
                player.addGoods4Bag(good.name, 1 + good.name.Length * 7);
        foreach (var type in new[] { "武技", "法术", "内功", "心法" })
            foreach (var art in ManageExplains.GI().getTypeList(type).Take(14))
                player.AddWuGong4Bag(type, art.name, 1 + art.JJ_Idx, null);
        // Comes after the bag is filled and the arts are added, so that there is something to
        // choose from.
        Calculate.EquipBest(player);
        // The talent is entered twice, by name here and by its index "1" below, and the two must
        // agree. Assigning through the indexer replaces an older entry instead of throwing.
        player.m_oTF_D.learn_d.m_oHaveDic["饭量大"] = new LearnSkillOneD("饭量大", "1", 3, 0);
        player.m_oTF_D.learn_d.m_oIdxDic["1"] = "饭量大";
    }
}
