/*
 * Takes a snapshot of the player's money, goods, worn pieces and the prices around him, and judges
 * whether the step to a later snapshot adds up. StoryTrader.Check makes one before a tap and one
 * after it, and calls Compare on the earlier. Compare works out gains and losses and lets the
 * first rule that fits decide: market, spar, coins, stones, then goods alone. Player is read live,
 * so Compare must run before the game moves on.
 */
using System.Globalization;

namespace Varnok.Tools;

/// <summary>What the player owns at one moment, and what is asked and paid for goods where he stands.</summary>
sealed class Holdings
{
    const string Stones = "灵石", Herb = "种子";
    const double Dust = 1e-6;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    readonly double coins = Player.getTongQian(), stones = Player.getLS_Num(), spar = Player.Spar;
    /// <summary>
    /// Stones are left out because they are counted on their own; otherwise each payment in stones
    /// would also look like lost goods.
    /// </summary>
    readonly Dictionary<string, (string Name, explainsData Item, int Level, double Number)> goods = Player.m_dicGoodsNum.Where(entry => entry.Key != Stones)
        .ToDictionary(entry => entry.Key, entry => (entry.Value.toED(entry.Key)!.name, entry.Value.toED(entry.Key)!, entry.Value.lv, entry.Value.num));

    readonly Dictionary<string, int> worn = Player.m_dicPDED.ToDictionary(slot => slot.Key, slot => slot.Value.getGID(Player)?.lv ?? 0);
    readonly string look = string.Join(' ', Player.m_dicPDED.Select(slot => slot.Key + slot.Value.lsName)
        .Concat(Player.m_dicPD_BagWG.SelectMany(type => type.Value).Select(art => $"{art.lsName}{art.lsLV} {art.exp}")));

    readonly int plots = ManageSave.GI().getSaveData().JQ_ZZ.Count;
    readonly MarketWin? market = MarketWin.GI();
    readonly M_PData? shown = BattleStateMenu.GI()?.m_oPD;
    readonly Dictionary<string, goodsMarketData> forSpar = ManageMarket.GI().m_dicGMD.ToDictionary();

    /// <summary>Says what doesn't add up between then and now; null is well.</summary>
    public string? Compare(Holdings now)
    {
        // The negated comparisons catch NaN too, and a stack that stays in the bag with exactly
        // zero fails as well.
        if (now.goods.Values.Any(one => !(one.Number > 0)) || !(now.coins >= 0 && now.stones >= 0 && now.spar >= 0))
            return "something is below zero";
        foreach (var (slot, worn) in Player.m_dicPDED)
            if (worn.getGID(Player) == null) return $"the {slot} that he wears is not his";
        // A changed look counts only while the same sheet of somebody else is open before and
        // after the tap.
        if (shown != null && shown != Player && BattleStateMenu.GI()?.m_oPD == shown && look != now.look)
            return $"the sheet of {shown.getName()} changed the player";

        // Gains are summed by name, since several keys may share one: 3 more under one key and 2
        // under another make 5. Losses stay apart by key, because their price depends on the
        // level.
        List<(string Name, double Number)> gained =
            [.. now.goods.Where(one => one.Value.Number > Before(one.Key))
                .GroupBy(one => one.Value.Name, (name, stacks) => (name, stacks.Sum(one => one.Value.Number - Before(one.Key))))];
        List<(explainsData Item, int Level, double Number)> lost =
            [.. goods.Where(one => one.Value.Number > now.Number(one.Key)).Select(one => (one.Value.Item, one.Value.Level, one.Value.Number - now.Number(one.Key)))];
        var (copper, stone, crystal) = (now.coins - coins, now.stones - stones, now.spar - spar);
        string what = string.Create(CultureInfo.InvariantCulture,
            $"coins {copper:+0.##;-0.##;0}, stones {stone:+0.##;-0.##;0}, spar {crystal:+0;-0;0}, "
                + $"gained [{string.Join(' ', gained)}], lost [{string.Join(' ', lost.Select(one => (one.Item.name, one.Number)))}]");
        if (market is { IsGift: false } && (gained.Count > 0 || copper != 0 || stone != 0))
        {
            // Sales count up and purchases down: selling 2 at 30 and buying 1 at 100 gives 60 -
            // 100 = -40, so the purse must have shrunk by 40.
            double worth = lost.Sum(one => one.Number * MarketPrices.Paid(one.Item, one.Level, market.m_TypeE))
                - gained.Sum(one => one.Number * MarketPrices.Asked(ManageExplains.GI().getExplainByName(one.Name)!, market.m_TypeE, market.xy_rate));
            var (own, other) = market.m_TypeE == MarketTypeE.LingShi ? (stone, copper) : (copper, stone);
            return Math.Abs(own - worth) < Dust && other == 0 && crystal == 0
                ? null
                : $"a deal of {worth:0.##} was paid otherwise: {what}";
        }
        if (crystal != 0)
            return copper == 0 && stone == 0 && IsFair(crystal, gained, lost)
                ? null
                : "the market for spar is unfair: " + what;
        // Outside a deal, coins may only go into raising a worn piece by one level, at the cost of
        // the old one: from 3 to 4 the loss must equal CostOf(3).
        if (copper < 0)
            return gained.Count + lost.Count == 0 && stone == 0
                && worn.Any(slot => now.worn.GetValueOrDefault(slot.Key) == slot.Value + 1 && QiangHuaManage.CostOf(slot.Value) == -copper)
                ? null
                : "coins went for nothing: " + what;
        // Exactly one stack may have shrunk, and it must hold coins: 2 lost with an AddValue of
        // 100 must bring 200.
        if (copper > 0)
            return lost is [({ AddKey: "铜钱", AddValue: var purse }, _, var number)] && purse * number == copper
                ? null
                : "coins came from nowhere: " + what;
        if (stone != 0) return "stones moved by themselves: " + what;
        return gained.TrueForAll(one => IsEarned(one.Name, lost, now)) ? null : "goods came from nowhere: " + what;
    }

    /// <summary>Everything in one number, only to see that it has changed.</summary>
    public double Sum => coins + stones + spar + goods.Values.Sum(one => one.Number * one.Name.Length);

    double Before(string key) => goods.GetValueOrDefault(key).Number;

    double Number(string key) => goods.GetValueOrDefault(key).Number;

    /// <summary>
    /// Passes one kind of goods in one direction. Buying costs exactly number times unitPrice;
    /// selling must bring something, but no more than number times sumPrice: 3 at 10 may bring up
    /// to 30.
    /// </summary>
    bool IsFair(double crystal, List<(string Name, double Number)> gained, List<(explainsData Item, int Level, double Number)> lost) => (gained, lost) switch
    {
        ([var bought], []) => -crystal == bought.Number * forSpar[bought.Name].unitPrice,
        ([], [var sold]) => crystal > 0 && crystal <= sold.Number * forSpar[sold.Item.name].sumPrice,
        _ => false,
    };

    /// <summary>Two halves make a book, pages may, and what was planted is brought in.</summary>
    bool IsEarned(string name, List<(explainsData Item, int Level, double Number)> lost, Holdings now) =>
        lost.Exists(one => one.Item.name.Contains("半本书籍") || SparBook.ArtOf(one.Item.name) == name)
            || plots > now.plots && ManageExplains.GI().getExplainByName(name + Herb) != null;
}
