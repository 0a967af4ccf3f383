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

    static void OpenMarket()
    {
        Schedule(12);
        Days.Self.Click();
        Session.Current.Stage.Windows.OfType<HeroWin>().Last().Market.Click();
    }

    /// <summary>One of the goods of the market, with what can be done about it.</summary>
    static void SparGoods(string side, string goods)
    {
        Village();
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("劈柴直拳碎片", 3);
        OpenMarket();
        Session.Current.Stage.Settle();
        var list = SimpleSelWin.getTop()!;
        list.m_oPop.Choose(side);
        list.listGo.First(row => row.getN() == goods).m_oChange.Click();
    }
}
