namespace Varnok.Desktop;

// The days of the story: a week half planned, and the evening of a day that was.
static partial class Samples
{
    static UI_SelRoleTask Days => Session.Current.Stage.Windows.OfType<UI_SelRoleTask>().Last();

    static void Schedule(int day, bool isOver = true)
    {
        Home(day);
        var (clock, hero) = (ManageTime.GI(), ManagePerson.GI().m_oPlayerPD);
        (hero.Spar, hero.m_bIsPlayer) = (120, true);
        clock.DayStart();
        UIManage.GI().ShowSchedule();
        Days.OneKey.Click();
        if (clock.IsMonth || !isOver) return;
        clock.DayEnd();
        hero.Plan(new(day, 0.25f), "给药铺磨药", PASelType.出售);
        hero.m_dicDPA![day + 1].m_dicPA.Remove("晚上");
        Days.oCalendar.Months[0].Days[(day - 1) % 30].Click();
    }

    /// <summary>A day whose afternoon has just begun.</summary>
    static void PassADay()
    {
        Schedule(12, isOver: false);
        Days.Remove();
        foreach (var (time, action) in TimeBase.PartsOf(12).Zip(["打木桩背面", "给药铺磨药", "打木桩", "冷炉打坐"]))
            ManagePerson.GI().m_oPlayerPD.Plan(time, action);
        for (int tick = 0; tick < 100; tick++) ManageTime.GI().UpdateOne();
        Session.Current.Stage.Add(new HeroWin(isPassing: true));
    }

    static void OpenHero()
    {
        Schedule(12);
        Days.Menu.Pages[2].Click();
    }

    static void OpenMarket() => Session.Current.Stage.Windows.OfType<HeroWin>().Last().Market.Click();

    static void StandInMarket()
    {
        Village();
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("劈柴直拳碎片", 3);
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("劈柴直拳", 1);
        OpenHero();
        OpenMarket();
        Session.Current.Stage.Settle();
    }

    /// <summary>One of the goods of the market, with what can be done about it.</summary>
    static void SparGoods(string side, string goods)
    {
        var list = SimpleSelWin.getTop()!;
        list.m_oPop.Choose(side);
        list.listGo.First(row => row.getN() == goods).m_oChange.Click();
    }
}
