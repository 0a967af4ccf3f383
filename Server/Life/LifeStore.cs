/*
 * Serves a character's storage: one message lists the stored goods, the other moves goods in or
 * out. WhyNot sets the conditions for both. A move rereads the store through List, changes what
 * the person carries, and then has Keep write the one row that changed, with the goods held as
 * JSON.
 */
namespace Varnok.Server;

/// <summary>The storage room.</summary>
sealed class LifeStore : LifeRoom
{
    const int Shelves = 50;

    public LifeStore(Rules rules, Answers answers) : base(rules, answers)
    {
        On(StoreMessages.List, deed => new() { dic = List(deed.Me), max_num = Shelves });
        On(StoreMessages.Move, Move);
    }

    protected override string? WhyNot(Character me, Request question) => !IsAbove(me) ? OnlyAbove : IsAtHome(me) ? null : OnlyAtHome;

    OrderedDictionary<string, GoodsInfoData> List(Character who)
    {
        var all = new OrderedDictionary<string, GoodsInfoData>();
        // Updating a row leaves its rowid alone, so goods keep their place in the list when their
        // number changes.
        foreach (var (key, goods) in Data.All(
                $"SELECT key, data FROM store WHERE c = {who.Id} ORDER BY rowid", row => (row.GetString(0), row.GetString(1))))
            all[key] = G_Fun.getObFromJosn<GoodsInfoData>(goods)!;
        return all;
    }

    WS_NormalRC Move(Deed deed, WS_MI_AddSubChangKuC ask)
    {
        var stored = List(deed.Me);
        deed.IsSaidElsewhere = true; // both halves of the page show it
        if (ask.add) PutIn(deed, ask, stored);
        else TakeOut(deed, ask, stored);
        return new();
    }

    void PutIn(Deed deed, WS_MI_AddSubChangKuC ask, OrderedDictionary<string, GoodsInfoData> stored)
    {
        // Stones can't be stored; they get the same refusal as goods that aren't carried.
        if (ask.n == Stones || deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n) is not { } goods) throw new Refused(Refusal.NotOwned);
        // Zero asks for the whole stack: with 30 carried, 0 moves 30.
        double number = ask.num == 0 ? goods.num : ask.num;
        // Shelves count kinds, not pieces: with 50 kinds stored a new kind is refused, but more of
        // a stored kind still goes in.
        if (!stored.ContainsKey(ask.n) && stored.Count >= Shelves) throw new Refused("储藏室满了。");
        if (Rules.Runs.Own(deed.Me, ask.n) < number) throw new Refused(Refusal.NotOwned);
        var moved = goods.Clone();
        deed.Hand(ask.n, number);
        // Keep replaces the row, so this must be the new total: 5 put in beside 7 stored writes
        // 12.
        moved.num = number + (stored.GetValueOrDefault(ask.n)?.num ?? 0);
        Keep(deed.Me, ask.n, moved);
    }

    void TakeOut(Deed deed, WS_MI_AddSubChangKuC ask, OrderedDictionary<string, GoodsInfoData> stored)
    {
        if (stored.GetValueOrDefault(ask.n) is not { } goods) throw new Refused(Refusal.NotOwned);
        double number = ask.num == 0 ? goods.num : ask.num;
        if (number <= 0 || number > goods.num) throw new Refused(Refusal.NotOwned);
        if (deed.Person.IsBagFull) throw new Refused("背包已超出上限");
        var moved = goods.Clone();
        moved.num = number;
        if (deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n) is { } carried) carried.num += number;
        else deed.Person.m_dicGoodsNum[ask.n] = moved;
        // Taking 3 of 10 writes back 7; taking all 10 leaves 0, and Keep then deletes the row,
        // which frees the shelf.
        goods.num -= number;
        Keep(deed.Me, ask.n, goods);
    }

    void Keep(Character who, string key, GoodsInfoData goods)
    {
        if (goods.num <= 0) Data.Change($"DELETE FROM store WHERE c = {who.Id} AND key = {key}");
        else
            Data.Change(
                $"INSERT INTO store (c, key, data) VALUES ({who.Id}, {key}, {G_Fun.getObToJosn(goods)}) ON CONFLICT DO UPDATE SET data = excluded.data");
    }
}
