/*
 * Shows the auction house, its selling and watching windows and several ranking boards, filled
 * with invented lots and names. Every entry passes through Unheard, directly or by way of House,
 * AtLamp or WithBag, so the online map and the player's stones are there before a window opens.
 * Lot builds the single lot that the auction windows share, while bidders and Places supply the
 * names.
 */
namespace Varnok.Desktop;

// The auction house and the boards, as if their server had answered.
static partial class Samples
{
    /// <summary>
    /// Order and length matter. AtLamp takes the first name as the leader and the following ones as
    /// the history, so seven names allow six bids at most; the repeats let one person bid twice.
    /// </summary>
    static readonly string[] bidders = ["南宫听雨眠", "欧阳晚晴", "石满仓", "纪小灯", "石满仓", "陆先生", "纪小灯"];

    /// <summary>
    /// Ten different names: five remain of bidders once the repeats are dropped, in order of first
    /// appearance, and five are added. The boards rank them 1 to 10 and halve the values from place
    /// to place, so 2,098,614 has become 4,098 at the tenth.
    /// </summary>
    static IEnumerable<string> Places => bidders.Distinct().Concat(["饮雪", "欧阳复生", "半个馒头", "司马璟雯", "卖炭的"]);

    static readonly Dictionary<string, Action> Auction = new()
    {
        ["PM_UI_BuyMa"] = () => House(house => house.ShowNames(new()
        {
            list = [.. "青钢剑 枣木枪 更夫刀 船家篙 记仇刀 更夫刀图纸 灯市残灯 铜钱坠 半枚虎符".Split(' ')
                .Select((name, i) => Lot(i, name, 9800 - i * 970, number: i == 5 ? 1200 : 1))],
        }, "武器")),
        ["PM_UI_BuyMaSame"] = () => House(house =>
        {
            // The name must be listed before the lots of that name can be shown beneath it.
            house.ShowNames(new() { list = [Lot(1, "记仇刀", 2980)] }, "武器");
            // Prices fall from 2980 to 2070 and the time left from 41,800 to 4,000. The seventh
            // lot breaks the row with 0 and so counts as over.
            house.WS_FreePM_GID_Name(new()
            {
                page = 1,
                list = [.. Enumerable.Range(0, 8).Select(i => Lot(i, "记仇刀", 2980 - i * 130, left: i == 6 ? 0 : 41_800 - i * 5400))],
            }, "记仇刀");
        }),
        ["PM_UI_BuyMaEmpty"] = () => House(house => house.ShowNames(new(), "饰品")),
        ["PM_UI_Detail_Ma"] = () => AtLamp(Lot(3, "记仇刀", 1_018_600), 6),
        ["PM_UI_Detail_MaPill"] = () => AtLamp(Lot(3, "养气丹", 9_999_999, number: 12, left: 0), 0),
        ["PM_SellUI_Ma"] = () => WithBag(() =>
        {
            UIManage.GI().ShowPM_Sell();
            // The fifth kind is chosen first, because listP shows the goods of the chosen kind;
            // its second entry is then tapped.
            PM_SellUI_Ma.GI()!.listBtn[4].cb!();
            PM_SellUI_Ma.GI()!.listP[1].Tap();
        }),
        ["PM_SellUI_MaNone"] = () => WithBag(UIManage.GI().ShowPM_Sell),
        ["PM_GuanZhuMa"] = () => Unheard(() => UIManage.GI().ShowPM_GuanZhu(new()
        {
            list = [.. "记仇刀 养气丹 灵草 劈柴直拳碎片 多嘴铃".Split(' ').Select((name, i) => Lot(i, name, 9800 - i * 970, left: 100_000 - i * 25_000))],
            listNick = [.. bidders.Take(5)],
            listTop = [.. bidders.Take(5)],
        })),
        ["PM_GuanZhuMaEmpty"] = () => Unheard(() => UIManage.GI().ShowPM_GuanZhu(new())),
        ["F_Rank_UI_Ma"] = () => Unheard(() => UIManage.GI().ShowBoard<F_Rank_UI_Ma>(null).Flush(new()
        {
            page = 1,
            rank = 1204,
            list = [.. Places.Select((name, i) => new WS_FreeRK_FT_OneC { rank = i + 1, n = name, ft = 2_098_614 >> i, b = 900_000 >> i, x = 700_000 >> i })],
        })),
        ["LS_Rank_UI_Ma"] = () => Unheard(() => UIManage.GI().ShowBoard<LS_Rank_UI_Ma>(null).Flush(new()
        {
            page = 1,
            rank = 12,
            sumLS = 50218,
            listMsg = [.. Places.Select((name, i) => new LS_RankMsg { rank = i + 1, nick = name, ft = 2_098_614 >> i, sumLS = 120_000_000 >> i })],
        })),
        ["LS_Rank_UI_MaSects"] = () => Unheard(() => UIManage.GI().ShowBoard<LS_Rank_UI_Ma>(null).FlushZM(new()
        {
            page = 2,
            list_rc = [.. "逍遥宗 天罡宗 巨剑门 风雷阁 玄天宗 遁世仙宫".Split(' ')
                .Select((name, i) => new WS_Free_GetZM_RankOne { name = name, ft = 2_098_614 >> i, skill_num = 12 - i })],
        })),
        ["DayRankUI_Ma"] = () => Unheard(() => UIManage.GI().ShowBoard<DayRankUI_Ma>(null).Flush(new()
        {
            page = 2,
            needMy = true,
            score = 340,
            rank = 17,
            list = [.. Places.Select((name, i) => new WS_DR_GetListRC_One { n = name, score = 470 - i * 20 })],
        }, "挖矿")),
        ["DayRankUI_MaEmpty"] = () => Unheard(() => UIManage.GI().ShowBoard<DayRankUI_Ma>(null).Flush(new() { page = 1, needMy = true, rank = 1000 }, "炼丹")),
    };

    /// <summary>
    /// A person made only for this call receives the goods, so that gid is an entry the bag itself
    /// has built; Last takes the one just added. The starting price is half of price, and a lot
    /// with no time left gets lave_t 0 and isOver.
    /// </summary>
    static PaiMaiMsgC Lot(int id, string name, int price, int number = 1, int left = 2520)
    {
        var seller = new M_PData();
        seller.addGoods4Bag(name, 1);
        return new()
        {
            pm_id = id,
            pm_c = new()
            {
                name = name,
                gid = seller.m_dicGoodsNum.Values.Last(),
                max_m = price,
                start_m = price / 2,
                num = number,
                t = 1_790_000_000,
                lave_t = Math.Max(0, left),
                isOver = left <= 0,
            },
        };
    }

    static void House(Action<PM_UI_BuyMa> fill) => Unheard(() =>
    {
        UIManage.GI().ShowJingPai(new() { dic = new() { ["武器"] = new() { n = 46 }, ["防具"] = new() { n = 12 }, ["修炼"] = new() { n = 130 }, ["其他"] = new() { n = 7 } } });
        // The house must be open by now, since fill works on the window that GI returns.
        fill(PM_UI_BuyMa.GI()!);
    });

    /// <summary>
    /// Bids climb evenly to the price of the lot. With six bids the first is 7/12 of it, about
    /// 594,183 of 1,018,600, and the sixth is the full price. With none the history is empty.
    /// </summary>
    static void AtLamp(PaiMaiMsgC lot, int bids) => Unheard(() => UIManage.GI().ShowPM_Detail(new()
    {
        msgC = lot,
        nick = bidders[0],
        t = lot.pm_c.lave_t,
        list_His = [.. Enumerable.Range(1, bids).Select(i => new PaiMaiOneC { nick = bidders[i], m = lot.pm_c.max_m * (i + 6) / (bids + 6), t = 1_790_000_000 + i * 4000 })],
    }));

    static void WithBag(Action open) => Unheard(() =>
    {
        // The bag is fetched inside the callback, after Unheard has put the player of the online
        // map in place.
        var bag = ManagePerson.GI().m_oPlayerPD;
        foreach (string goods in (string[])["灵草", "陨铁", "猫耳青", "一阶补天石", "二阶金灵石", "奇缘石", "养气丹", "青钢剑"])
            bag.addGoods4Bag(goods, 7);
        open();
    });

    static void Unheard(Action open)
    {
        AtHomeAbove();
        // Added after AtHomeAbove, which may change who the player is; before it, the stones could
        // go to someone else.
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 50_218);
        Unanswered(open);
    }
}
