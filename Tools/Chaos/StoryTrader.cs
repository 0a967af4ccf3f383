/*
 * Sets up a story at a fixed place and date and supplies what TradeMonkey needs for its random
 * taps there: Doors opens windows from the main screen, Enrich fills the purse and bag, and Check
 * wraps each tap. The base class calls Enrich outside Check, so those presents never fall between
 * two snapshots and aren't taken for goods from nowhere. A fault that Check throws is noted by the
 * base class with the latest taps.
 */
namespace Varnok.Tools;

/// <summary>
/// Trades where the player is alone: in the garden quarter of 世虞城, with a friend and everybody who sells something.
/// </summary>
public sealed class StoryTrader : TradeMonkey, IDisposable
{
    const string Friend = "阿飞";
    /// <summary>
    /// Growth is both the days that Wait skips and the amount Enrich hands to setXingDongLi, so a
    /// change touches both.
    /// </summary>
    const int Garden = 3, Growth = 30;
    static readonly (int X, int Y) soil = (-1, 2);

    static readonly string[] goods =
    [
        "劈柴直拳", "数米静心", "推磨圆桩", "灶王吹火", "揭盖放汽", "劈柴直拳碎片", "揭盖放汽碎片", "疗伤丹", "洗髓丹", "半本书籍", "另半本书籍", "五行诀", "一串铜钱",
        "顶门杠", "打铁围裙", "铁锅帽", "钉掌布鞋", "门环坠", "烧火钳", "青钢剑", "猫耳青种子", "鸡不啄种子", "猫耳青", "灵草", "陨铁", "甜米汤", "饭量大",
    ];

    readonly Story story;

    public StoryTrader(int seed) : this(seed, new Story(seed, "kind")) { }

    /// <summary>
    /// The story is made before this constructor runs, because the base class needs the session
    /// that is current by then.
    /// </summary>
    StoryTrader(int seed, Story story) : base(seed, Session.Current)
    {
        this.story = story;
        story.Begin();
        Manage.GI().m_uNowChapter = 2;
        TimeManage.GI().SetTime(1, 5, 1);
        Manage.GI().SetNowC_Part(new() { toPart = Garden, x = soil.X, y = soil.Y });
        story.Hands.Finish();
        DW_Ma.GI().JoinDW4Net(Friend);
        ManageTime.GI().DayStart();
    }

    public void Dispose() => story.Dispose();

    /// <summary>
    /// The trader comes back already disposed: read its counts and problems, but don't play on with
    /// it.
    /// </summary>
    public static StoryTrader Play(int seed, int taps)
    {
        using var trader = new StoryTrader(seed);
        trader.Play(taps);
        return trader;
    }

    /// <summary>
    /// The list is built anew at each reading, but the picks inside the actions are drawn only when
    /// a door opens. Adding or moving an entry changes what a seed does.
    /// </summary>
    protected override IReadOnlyList<(string Name, Action Open)> Doors =>
    [
        ("the smith", () => UIManage.GI().ShowMarket("樊铁匠", MarketTypeE.Normal)),
        ("the seeds", () => UIManage.GI().ShowMarket("罗老板", MarketTypeE.Normal)),
        ("a shop for copper", () => UIManage.GI().ShowMarket(Any(["青龙-丹药 Lv.1", "青龙-装备 Lv.1", "青龙-功法 Lv.1"]), MarketTypeE.Normal)),
        ("a shop for stones", () => UIManage.GI().ShowMarket(Any(["青龙-材料 Lv.1", "三界商人", "三界商人2", "三界商人3"]), MarketTypeE.LingShi)),
        ("a shop for jade", () => UIManage.GI().ShowMarket("神秘商人", MarketTypeE.XianYu)),
        ("presents", () => UIManage.GI().ShowMarket(Friend, Any([MarketTypeE.GiveGongFa, MarketTypeE.GiveZhuangBei]))),
        ("the market for spar", () => Session.Stage.Add(new HeroWin())),
        ("the bag", () => CStateManage.GI().Show(Session.Screen as Window)),
        ("his sheet", () => UIManage.GI().ShowPD_FT_Win(null, Player)),
        ("the friend's sheet", () => UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().getPDByName(Friend, isCheckSon: true)!)),
        ("which arts lead on", () => UIManage.GI().ShowCanWuGF(Player.getName())),
        ("a workshop", () => Any<Action>([UIManage.GI().ShowLianDan, UIManage.GI().ShowQiangHua,
            () => UIManage.GI().ShowLianQi(LianQiUI.Forging), () => UIManage.GI().ShowLianQi(LianQiUI.Cooking)])()),
        ("the smith's fire", () => QiangHuaManage.QiangHua(Any(["武器", "铠甲", "头盔", "鞋子"]))),
        ("the soil", () => ExploreManage.GI()!.m_ListNPCBtn.FirstOrDefault(button => button.m_oData.cp_tag == "土壤")?.Click()),
        ("a month", Wait),
    ];

    static void Wait()
    {
        var later = TimeManage.NumToTD(StoryHands.Today + Growth);
        TimeManage.GI().SetTime(later.m_uY, later.m_uM, later.m_uD);
    }

    protected override void Enrich()
    {
        Player.saveTongQian(Whim.Next(60_000));
        Player.setXingDongLi(Growth);
        Player.Spar = Whim.Next(120);
        Player.addGoods4Bag("灵石", Whim.Next(60));
        for (int i = 0; i < 6; i++) Player.addGoods4Bag(Any(goods), Whim.Next(1, 6));
        // A bag grown past 150 keeps its first 40 keys and loses the other stacks whole. ToList
        // copies the keys first, as the loop removes from the dictionary it reads.
        if (Player.getBagNum() > 150)
            foreach (string key in Player.m_dicGoodsNum.Keys.Skip(40).ToList())
                Player.subGoods4Bags(key, double.MaxValue);
    }

    protected override void Check(Action tap)
    {
        var before = new Holdings();
        tap();
        // Lets what the tap set in motion come to rest, so that goods and payment are both in the
        // second snapshot.
        Session.Stage.Settle();
        var now = new Holdings();
        if (before.Compare(now) is { } fault) throw new PlayProblem(fault);
        if (before.Sum != now.Sum) Deals++;
    }
}
