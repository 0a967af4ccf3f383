namespace Varnok;

// One line in the chronicle for whatever a year will be remembered by.
public sealed partial class MainBaseWin
{
    const string GreatestSale = "最大的买卖", FirstBook = "头一本秘籍";
    const string OldWay = "老路", Reached = "到过·";
    const int GreatSale = 100, YearsOfHabit = 8;

    void Remember(string moment, params ReadOnlySpan<object?> about)
    {
        if (LifeMoments.GI().Next(moment, getSD(), about) is { } line) AddText(line);
    }

    /// <summary>What helps the player isn't part of the life: its book leaves it out.</summary>
    void Advise(string moment, params ReadOnlySpan<object?> about)
    {
        if (LifeMoments.GI().Next(moment, getSD(), about) is { } line) Tell(line, LineKind.Notice);
    }

    /// <summary>How far the protagonist has come in a year, and the first book that he may learn from.</summary>
    void RememberGrowth()
    {
        if (m_oPD is not { } player) return;
        RememberRealm("修真", XiuLianJingJie.GI().CultivationRealm(player));
        RememberRealm("炼体", XiuLianJingJie.GI().BodyRealm(player));
        if (LifeMoments.IsTold(FirstBook, getSD())) return;
        var book = player.m_dicGoodsNum.FirstOrDefault(goods => goods.Value.num >= 1
            && VK_Game.GI().getWG_Type().Contains(goods.Value.CatalogueType) && player.getWGData(goods.Key) == null).Key;
        if (book != null) Advise(FirstBook, book);
    }

    /// <summary>A big realm has words of its own; each smaller step is told by its name.</summary>
    void RememberRealm(string art, JingJieOneData realm)
    {
        bool isHigher = getSD().m_dicTold.TryGetValue(Reached + art, out int before) && realm.from > before;
        getSD().m_dicTold[Reached + art] = realm.from;
        if (isHigher) LifeSum.Step(getSD(), art);
        if (LifeMoments.GI().Next(realm.name[..2], getSD()) is { } line) AddText(line);
        else if (isHigher) AddText($"这一年，{art}到了{realm.name}。");
    }

    /// <summary>Who does as before for years is told now and then what would bring more.</summary>
    void RememberHabit()
    {
        if (getPD().m_uAge < VK_RelationGen.AgeOfFullPractice) return; // the young practise more from year to year
        G_Fun.addToDicInt(getSD().m_dicTold, OldWay, 1);
        if (getSD().m_dicTold[OldWay] < YearsOfHabit || XiuLianJingJie.GI().BottleneckOf(getPD()) != "") return;
        if (LifeSum.YearsSinceStep(getSD(), "修真") == 0 || LifeSum.YearsSinceStep(getSD(), "炼体") == 0) return; // not in a year of joy
        getSD().m_dicTold[OldWay] = 0;
        Advise(OldWay);
    }

    /// <summary>The first thing of each kind that came out of the furnace.</summary>
    void RememberBrew(string item)
    {
        LifeSum.Brew(getSD(), item);
        Remember("头一炉" + ManageExplains.GI().getSubJJType(ManageExplains.GI().getExplainByName(item)?.type ?? ""), item);
    }

    /// <summary>The first sale, and every later one that is twice as good as the best before.</summary>
    public void RememberSale(string dearest, long stones)
    {
        var best = getSD().m_dicTold.GetValueOrDefault(GreatestSale);
        if (best > 0 && stones < Math.Max(GreatSale, 2L * best)) return;
        getSD().m_dicTold[GreatestSale] = (int)Math.Min(stones, int.MaxValue);
        Remember(best == 0 ? "头一笔买卖" : "大买卖", dearest, stones);
    }

    void RememberContest(int place, List<M_PData> ranking, VK_JobOneD next)
    {
        if (place == 1) Remember("大比头名", next.name, ranking.Count);
        else if (place == 2) Remember("大比第二", ranking[0].getName(), next.name);
        else Remember("大比名次", place, ranking.Count);
    }
}
