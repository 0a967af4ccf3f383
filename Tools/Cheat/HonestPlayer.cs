/*
 * Plays one day as an ordinary customer against the server and adds a fault wherever a step is
 * refused. LiveADay awaits the steps one after another: entering, practising, searching, storing
 * goods and taking them out, then buying from the two shelves and from the usual seller. Purse
 * refills his means on the rules' side before each purchase, so that a refusal tells of the shop
 * and not of his poverty. A lost connection ends the day early, counts as a fault and brings the
 * visitor back; other exceptions pass to the caller.
 */
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>Somebody who only does what his game offers him, and complains when it doesn't hold.</summary>
sealed class HonestPlayer(GameServer server, Session tables, Visitor visitor, Faults faults) : IDisposable
{
    const string JadeSeller = "神秘商人";

    public async Task LiveADay()
    {
        try
        {
            // An empty answer is a fault but doesn't end the day: the steps below are still tried.
            if ((await visitor.Enter().ConfigureAwait(false)).Length == 0)
                faults.Add("An honest player has nobody to play any more.", "");
            await Must("practise", visitor.Ask(WorldMessages.Base, new())).ConfigureAwait(false);
            await Must("look for stones", visitor.Ask(DeedMessages.Search, new())).ConfigureAwait(false);
            await Purse().ConfigureAwait(false);
            // Putting away comes first, because taking out needs the three pieces that this step
            // has stored.
            await Must("put something away", Move(isIn: true)).ConfigureAwait(false);
            await Must("take it out again", Move(isIn: false)).ConfigureAwait(false);
            foreach (string type in (string[])["灵玉", ""]) await BuyOut(type).ConfigureAwait(false);
            await BuyUsual().ConfigureAwait(false);
        }
        catch (Exception problem) when (Connection.IsLoss(problem))
        {
            faults.Add("An honest player was shown out.", problem.Message);
            await visitor.ComeBack().ConfigureAwait(false);
        }
    }

    async Task Must<T>(string what, Task<T> asked) where T : WS_NormalRC
    {
        var reply = await asked.ConfigureAwait(false);
        if (!reply.isSuc) faults.Add($"An honest player can't {what}.", reply.tips ?? "");
    }

    const string Kept = "洛阳铲";

    async Task<WS_NormalRC> Move(bool isIn)
    {
        // Three pieces are handed over before either direction, so that there is something to put
        // away whatever he held before.
        await server.Give("老实", Kept, 3).ConfigureAwait(false);
        return await visitor.Ask(StoreMessages.Move, new() { n = Kept, num = 3, add = isIn }).ConfigureAwait(false);
    }

    /// <summary>Whatever a shelf shows can be had, to the last piece.</summary>
    async Task BuyOut(string type)
    {
        var shelf = (await visitor.Ask(MarketMessages.TodaysGoods, new() { type = type }).ConfigureAwait(false)).dic;
        // One piece is bought first and the rest after it, so an offer needs two or more; with a
        // single piece the second purchase would ask for 0. One such offer for each shelf is
        // enough.
        foreach (var (name, offer) in shelf.Where(goods => goods.Value.r_num is [> 1, ..]).Take(1))
        {
            await Purse().ConfigureAwait(false);
            int all = offer.r_num![0];
            // With 3 shown he buys 1 and then 2, so the second purchase must still get what the
            // first has left. Both answers are "" if all went well.
            string first = await Buy(name, "三界商人", type, 1).ConfigureAwait(false), rest = await Buy(name, "三界商人", type, all - 1).ConfigureAwait(false);
            if (first + rest != "")
                faults.Add("An honest player can't buy what a shelf shows.", $"{name}, {all} shown: {first} {rest}");
        }
    }

    /// <summary>What a seller has for everybody is there for him as well, whatever others have bought.</summary>
    async Task BuyUsual()
    {
        string[] names = [];
        // The query runs to its end inside Run, so the loop below works on a finished array of
        // names and not on the shared table. A seller without offers gives no names and no
        // purchases.
        tables.Run(() => names = [.. (ManageExplains.GI().getExplainBySellerName(JadeSeller) ?? [])
            .Where(offer => offer is { r_num: [> 0, ..], isDieJia: true }).Select(offer => offer.name)]);
        foreach (string name in names)
        {
            await Purse().ConfigureAwait(false);
            if (await Buy(name, JadeSeller, null, 1).ConfigureAwait(false) is { Length: > 0 } refusal)
                faults.Add("An honest player finds the shelves empty.", $"{name}: {refusal}");
        }
    }

    /// <summary>He can pay, and carry what he gets.</summary>
    Task Purse() => server.Rules.Do(() =>
    {
        // Needs a visitor who has entered, since the account comes from his ticket. The bag is
        // emptied before the stones go in, so earlier purchases don't pile up. Stones belong to
        // the person and are kept through him, jade is a column of the account; both are written
        // before the one commit.
        var (rules, account) = (server.Rules, visitor.Ticket!.id);
        var who = rules.Characters.Find(rules.Data.Number($"SELECT id FROM character WHERE kind = 1 AND account = {account}"))!;
        who.Person.m_dicGoodsNum.Clear();
        who.Person.addGoods4Bag(Character.Stones, 10_000);
        who.Keep(rules.Data);
        rules.Data.Change($"UPDATE account SET jade = 100000 WHERE id = {account}");
        rules.Data.Commit();
        rules.Characters.Settle();
    });

    /// <summary>
    /// Gives "" for a purchase that went through, otherwise the tag of the refusal. The type picks
    /// the currency as well: "" pays with LingShi and asks for 碎片, 灵玉 pays with XianYu under its
    /// own name, and null, for the usual seller, pays with XianYu and sends an empty type.
    /// </summary>
    async Task<string> Buy(string name, string seller, string? type, int count)
    {
        var reply = await visitor.Ask(MarketMessages.Deal, new()
        {
            name = name,
            tagN = seller,
            num = count,
            e = SWBPOneClickType.购买,
            m_oType = type == "" ? MarketTypeE.LingShi : MarketTypeE.XianYu,
            isRandType = type switch { null => "", "" => "碎片", _ => type },
        }).ConfigureAwait(false);
        return reply.isSuc ? "" : reply.tag;
    }

    public void Dispose() => visitor.Dispose();
}
