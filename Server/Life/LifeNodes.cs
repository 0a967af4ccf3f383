namespace Varnok.Server;

/// <summary>Answers of menus that cost something, bring something, or are remembered.</summary>
sealed class LifeNodes : LifeRoom
{
    const int LeastOfErrand = 3, MostOfErrand = 8;
    const string Fought = "打过 ", Sect = "宗门", Jade = "灵玉";

    public LifeNodes(Rules rules, Answers answers) : base(rules, answers)
    {
        On(NodeMessages.Run, Run);
        On(NodeMessages.Errand, Tell);
        On(NodeMessages.GiveUp, GiveUp);
    }

    LifePart PartOf(Character who) => Rules.Maps.Of(who);

    WS_FreeFB_RunOneRC Run(Deed deed, WS_FreeFB_RunOneC ask)
    {
        var (me, part) = (deed.Me, PartOf(deed.Me));
        if (part.Node(ask.id) is not { isCostNet: false } node // what somebody looks for is brought by another answer, which counts how often
            || part.Node(ask.f_id) is not { } from
            || !part.Offers(from, ask.id, (ask.x, ask.y), LifeBedroom.Knows(me), Rules.Runs.Done(me)))
            throw Rules.Words.No("找不到人");
        // He would pay for nothing.
        if (node.SellsCultivation && deed.WhyFull(deed.Person) is { } full) throw new Refused(full);
        if (node.isUnRepeatReward) deed.Count(DoneToday.Answer(me.Place, node.id), 1, IsFight(node) ? "睡下了" : "已领过");
        else if (node.costName == null && Rules.Runs.Done(me).Contains(ask.id))
            throw Rules.Words.No("已领过"); // nothing is given twice for nothing
        var errand = node.DiaoLuoID == 0 ? null : part.Node(Text(node.DiaoLuoID));
        Pay(deed, PriceOf(me, errand) ?? [.. node.Prices], ask.is_tb);
        Happen(deed, node, from.name);
        if (errand == null) return new();
        if (errand.special_type?.StartsWith(Sect, StringComparison.Ordinal) == true) Rules.Sects.HasHelped(deed);
        Forget(me, errand);
        Rules.Limits.Use(me, Done(me, errand));
        Rules.Limits.UseUp(me, Done(me, errand));
        Happen(deed, errand, from.name);
        return new();
    }

    static bool IsFight(MC_ActionOne_D node) => node.battleEndTo != null;

    /// <summary>Somebody who fights once a day begins to. His price was paid when he was asked, maybe just before midnight.</summary>
    public void Fight(Deed deed, MC_ActionOne_D node)
    {
        if (!node.isUnRepeatReward) return;
        string asked = DoneToday.Answer(deed.Me.Place, node.id);
        if (!Rules.Limits.Redeem(deed.Me, asked, Fought + asked)) throw Rules.Words.No(Rules.Limits.Today(deed.Me, asked) == 0 ? "找不到人" : "睡下了");
    }

    /// <summary>Takes what a node costs. Jade of the right realm may stand for one thing that is missing.</summary>
    void Pay(Deed deed, List<(string Item, int Number)> price, bool isJade)
    {
        foreach (var (item, number) in price)
        {
            if (item == "行动力") deed.Spend(number);
            else if (item == "铜钱")
            {
                if (deed.Person.getTongQian() < number) throw new Refused("你没有足够的铜钱。");
                deed.Person.setTongQian(deed.Person.getTongQian() - number);
            }
            else if (ManageExplains.GI().getExplainByName(item) is not { } good) continue; // a condition, which the card has asked
            else if (deed.Person.getGoodNum(item) >= number) deed.Hand(item, number);
            else if (!isJade)
                throw new Refused(ChatWindow.getNoEnoughS($"{item} x{number - (int)deed.Person.getGoodNum(item)}"), new WS_FreeFB_RunOneRC
                {
                    tb = new() { tb_idx = good.JJ_Idx, tb_num = 1 }
                });
            else
                deed.Hand(
                    ManageExplains.GI().getTypeList(Jade)
                        .Find(jade => jade.JJ_Idx == good.JJ_Idx && deed.Person.getGoodNum(jade.name) > 0)?.name ?? "",
                    1);
        }
    }

    /// <summary>A node happens: its rewards are drawn, and what it tells to remember is remembered.</summary>
    /// <param name="deed">Whose doing it is.</param>
    /// <param name="node">What happens.</param>
    /// <param name="with">With whom, where the node itself doesn't say.</param>
    public void Happen(Deed deed, MC_ActionOne_D node, string? with = null)
    {
        int fortune = Rules.Encounters.Fortune(deed.Me);
        for (int i = 0; i < node.rewardName?.Count; i++)
        {
            int chance = G_Fun.getListOne4Idx(node.rewardRand, i);
            if (chance != 0 && Manage.Next(0, 100) >= chance) continue;
            float number = G_Fun.getListOne4Idx(node.rewardNum, i);
            if (node.rewardName[i] == "好友度") Befriend(deed, string.IsNullOrEmpty(node.name) ? with : node.name, number);
            else if (node.rewardName[i] == "好友给予") Thank(deed, node);
            else Happen(deed, node.rewardName[i], fortune * number);
        }
        Rules.Runs.HasHappened(deed.Me, node);
        Rules.Runs.LearnFrom(deed, node);
        if (LifeRuns.EndsAtRiver(deed.Me, node)) Rules.Family.EndAtRiver(deed);
    }

    /// <summary>Who gets on well with somebody is sooner his friend.</summary>
    static void Befriend(Deed deed, string? name, float number)
    {
        if (!string.IsNullOrEmpty(name)) deed.Save.AddFriend(name, (int)(number * XingGeData.GI().getXG_Rate4PD(deed.Person, name)));
    }

    static void Thank(Deed deed, MC_ActionOne_D gift)
    {
        if (gift.name is { Length: > 0 } name) deed.Save.AddFriend(name, gift.ThanksFor(deed.Save.getFriend(name)));
    }

    static void Happen(Deed deed, string word, float number)
    {
        if (Session.Current.Keywords.Booked.Find(word, out string what) is { } booked) booked.Give(deed, number, what);
        else if (number > 0 && ManageExplains.GI().getExplainByName(word) != null) deed.Person.addGoods4Bag(word, number);
    }

    // What somebody is looking for.

    string Key(Character who, MC_ActionOne_D node) => $"{who.Place} {node.id}";

    string Done(Character who, MC_ActionOne_D node) => "差事 " + Key(who, node);

    List<(string Item, int Number)>? PriceOf(Character who, MC_ActionOne_D? node) => node is not { isCostNet: true } ? null
        : Data.All(
            $"SELECT item, num FROM errand WHERE c = {who.Id} AND node = {Key(who, node)}",
            row => (row.GetString(0), row.GetInt32(1))) is { Count: > 0 } known
            ? known
            : [Usual(who, node)];

    /// <summary>The first time it is what the table says, and more each time where a sect asks.</summary>
    (string Item, int Number) Usual(Character who, MC_ActionOne_D node)
    {
        var (item, number) = node.Prices.First();
        int times = Times(who, node);
        if (node.special_type == "宗门") number += number * times / 3;
        else if (IsForAges(node)) number *= 1 + times;
        return (item, number);
    }

    /// <summary>A weapon for the ages (神兵) takes more than a day: everything counts that was ever brought for it.</summary>
    static bool IsForAges(MC_ActionOne_D node) => node.special_type?.Contains("宗门-神兵") == true;

    int Times(Character who, MC_ActionOne_D node) =>
        IsForAges(node) ? Rules.Limits.Ever(who, Done(who, node)) : Rules.Limits.Today(who, Done(who, node));

    void Keep(Character who, MC_ActionOne_D node, string item, int number) =>
        Data.Change($"INSERT OR REPLACE INTO errand (c, node, item, num) VALUES ({who.Id}, {Key(who, node)}, {item}, {number})");

    void Forget(Character who, MC_ActionOne_D node) => Data.Change($"DELETE FROM errand WHERE c = {who.Id} AND node = {Key(who, node)}");

    WS_FreeFB_GetCostN_RC Tell(Deed deed, WS_FreeFB_GetCostN_C ask)
    {
        var node = Asked(deed.Me, ask.id);
        var (item, number) = PriceOf(deed.Me, node)![0];
        return new() { fb_n = new() { costName = [item], costNum = [number], times = Times(deed.Me, node) } };
    }

    MC_ActionOne_D Asked(Character who, string id) =>
        PartOf(who).Node(id) is { isCostNet: true, costName.Length: > 0 } node ? node : throw Rules.Words.No("找不到人");

    /// <summary>He looks for something else that grows or lies where somebody like the asker goes.</summary>
    WS_NormalRC GiveUp(Deed deed, WS_FreeFB_GetCostN_C ask)
    {
        // the answer that gives up names the errand in its number
        var part = PartOf(deed.Me);
        if (part.Node(ask.id) is not { isFangQi: true, rewardNum: [var errand, ..] }) throw Rules.Words.No("找不到人"); // not everybody takes something else
        var node = Asked(deed.Me, Text((int)errand));
        deed.Count(DoneToday.GivenUp, DoneToday.MostGivenUp, "做够了");
        var goods = ManageExplains.GI().getTypeList("植物")
            .Concat(ManageExplains.GI().getTypeList("矿石"))
            .Where(good => good.JJ_Idx == deed.Me.Realm && (IsSold(good.name) || IsSold(good.name + "种子")))
            .ToList();
        Keep(deed.Me, node, goods[Manage.Next(0, goods.Count)].name, Manage.Next(LeastOfErrand, MostOfErrand + 1));
        return new();

        static bool IsSold(string name) => ManageExplains.GI().getExplainByName(name) is { sellName.Count: > 0 };
    }
}
