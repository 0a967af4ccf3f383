namespace Varnok.Tools;

// What everybody with some sense does for himself: practises, and uses what he has.
public abstract partial class StoryWay
{
    static readonly string[] fires = ["强化武器", "强化铠甲", "强化头盔", "强化鞋子"];

    /// <summary>Spends what is left of the day on body and mind.</summary>
    protected void Practise(int today)
    {
        while (IsStill(today) && Visit(Hands.Taste.Next(2) == 0 ? "炼体" : "修真", today)) { }
    }

    /// <summary>Learns new arts, and wears what he has nothing better for.</summary>
    protected void UseTheBag()
    {
        foreach (var (key, goods) in Hands.Player.m_dicGoodsNum.ToArray())
        {
            if (goods.num < 1 || goods.toED(key) is not { } item) continue;
            if (item.IsBook && Hands.Player.getWGData(item.name) == null)
                Hands.Use(key, SWBPOneClickType.学习);
            else if (item.IsGear && !IsWorn(item)) Hands.Use(key, SWBPOneClickType.装备);
        }
        KeepCoverAtHand();
    }

    /// <summary>Of the arts that he may choose in a fight, one keeps him on his feet.</summary>
    void KeepCoverAtHand()
    {
        PDWuGongData[] covers = [.. Hands.Player.m_dicPD_BagWG.Values.SelectMany(kind => kind).Where(art => art.Row is { } known && FightIdeas.IsCover(known))];
        if (covers.Any(art => art.IsChoice) || covers is not [.., var best]) return;
        var chosen = Hands.Player.m_dicPD_BagWG.Values.SelectMany(kind => kind).Where(art => art.IsChoice && art.Row is { } known and not BR_NG && !known.IsStrike);
        Hands.Player.Exchange(best.lsName, chosen.FirstOrDefault()?.idx ?? M_PData.ChosenSlots - 1);
    }

    /// <summary>
    /// Buys the dearest piece that he can pay and has no match for, and lets a smith work on what he wears.
    /// </summary>
    protected void Shop(int today)
    {
        var purse = Hands.Player.getTongQian();
        foreach (var person in StoryHands.Map.getDicC_D().SelectMany(place => place.Value).ToArray())
        {
            var shelf = ManageExplains.GI().getExplainBySellerName(person.name ?? "") ?? [];
            if (shelf.Where(item => item.buyMoney <= purse && item.IsGear && !IsWorn(item)).MaxBy(item => item.buyMoney) is not { } wanted) continue;
            if (!Offers(person.name!, Holds("铁匠交易")) || !Hands.WalkTo(person.m_vPos) || !IsStill(today)) continue;
            Hands.Wish = wanted.name;
            Ask(person.name!, Holds("铁匠交易"));
            UseTheBag();
            return;
        }
        foreach (var fire in fires)
            if (Hands.Player.getPDEDByType(fire[2..])?.getGID(Hands.Player) is { } worn && QiangHuaManage.CostOf(worn.lv) < purse / 4) Visit(fire, today);
    }

    bool IsWorn(explainsData item) => Hands.Player.getPDEDByType(item.type)?.toED(Hands.Player)?.JJ_Idx >= item.JJ_Idx;
}
