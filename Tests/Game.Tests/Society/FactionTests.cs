namespace Varnok.Tests;

/// <summary>The page of the player's faction: what it owns, who belongs to it, and who is sent where.</summary>
public class FactionTests : StoryFixture
{
    ShiLiMa Open(string send = "")
    {
        Session.Ui.ShowShiLiGo(send);
        Session.Stage.Settle();
        return ShiLiMa.GI()!;
    }

    [Fact]
    public void Nobody_leads_a_faction_in_the_first_month()
    {
        var button = Map.Menu.Buttons.Single(button => button.Name == "势力");
        Map.Menu.ClickWorld();
        button.Click();
        Assert.Null(ShiLiMa.GI());
        Assert.Equal("你还没有自己的势力。", UIManage.GI().LastCenterText);
    }

    [Fact]
    public void It_shows_cities_with_their_income_and_people_with_their_stations()
    {
        WakeUpOn(61);
        var page = Open();
        Assert.Equal(("总月收入：11两", "占领地域：1", "部下人数：2"), (page.m_oSumMoneyL.Text, page.m_oCityNumL.Text, page.m_oPersonNumL.Text));
        Assert.Equal(("青竹城", "11两"), (page.Cities.Single().m_oNameL.Text, page.Cities.Single().m_oMoneyL.Text));
        page.m_oChangeMode.Click();
        Assert.Equal(["秦天", "阿飞"], page.People.Select(person => person.Name));
        ShiLiMa.LaLongPD("樊铁匠");
        ShiLiMa.LaLongPD("樊铁匠");
        Assert.Equal("该人物已经在你的势力了。", UIManage.GI().LastCenterText);
        Assert.Equal(3, page.m_oSL_Data.dicPD_Name.Count);
    }

    [Fact]
    public void Whoever_is_asked_along_from_the_list_of_members_goes_with_the_player_there_too()
    {
        WakeUpOn(61);
        var page = Open();
        page.m_oChangeMode.Click();
        string Ask(string answer)
        {
            page.People[1].m_oName.Tapped!();
            Session.Stage.Settle();
            Answer(answer);
            return page.People[1].m_oStreetL.Text;
        }
        Assert.Equal(("同你一路", "人在青竹城长桌"), (Ask("加入队伍"), Ask("遣散")));
    }

    [Fact]
    public void Who_is_sent_to_a_city_holds_it_from_then_on()
    {
        string village = PlaceKey.Of(0, 1);
        ManageSave.GI().AddCityAppertain(village, "秦天");
        WakeUpOn(61);
        Enter(2, 2);
        var page = Open(village);
        Assert.Equal(("派遣到城北村庄", "此地无人驻守", 2), (page.m_oTitleL.Text, page.m_oNoPD_DefL.Text, page.Candidates.Count));
        page.Candidates.Single(person => person.Name == "阿飞").m_oPaiQianOneC.Click();
        Assert.Equal(["阿飞"], page.People.Select(person => person.Name));
        Assert.Equal(["秦天"], page.Candidates.Select(person => person.Name));
        Assert.Equal(["阿飞"], Map.getCityD_ByPos(village)!.getDefend()!);
        page.Candidates[0].m_oPaiQianOneC.Click();
        Assert.Equal("已经没有其他人员", page.m_oPaiQianNoBodyL.Text);
    }

    [Fact]
    public void The_sister_belongs_to_it_and_is_sent_nowhere()
    {
        WakeUpOn(61);
        Enter(2, 2);
        ShiLiMa.MeiMeiJoin();
        var page = Open(PlaceKey.Of(0, 1));
        Assert.Equal(["秦天", "阿飞"], page.Candidates.Select(person => person.Name));
        page.ChangeToMode(isPerson: true);
        page.People.Single(person => person.Name == "妹妹").m_oName.Tap();
        Session.Stage.Settle();
        Assert.Equal(["返回"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
    }

    [Fact]
    public void Years_later_those_who_joined_in_other_cities_still_stand_on_the_page()
    {
        WakeUpOn(61);
        ShiLiMa.LaLongPD("白三娘");
        WakeUpOn(931);
        var page = Open();
        page.m_oChangeMode.Click();
        Assert.Equal([("秦天", "青竹城", ""), ("阿飞", "青竹城", "人在青竹城街口"), ("白三娘", "青竹城", "")],
            page.People.Select(person => (person.Name, person.m_oInPlace.Text, person.m_oStreetL.Text)));
        page.People[^1].m_oName.Tap();
        Assert.Equal("白三娘", Session.Cards.getTopWin()?.getCharacterName());
    }

    [Fact]
    public void A_server_tells_what_the_cities_of_its_world_have_earned()
    {
        double stones = ManagePerson.GI().m_oPlayerPD.getGoodNum("灵石");
        CityMa.Tell(new() { addNum = 300, addLS = 1.5, addWH_LS = new() { ["木灵石"] = 2, ["火灵石"] = 0.25 }, IsC = true, nowT = 63 });
        Assert.Equal(["在帮派幕后人员努力下，近期你获得了 300 铜钱。",
            "通过本势力据点的挖掘，近期你获得了 1.50 灵石。", "在你的阵营中，根据你的势力值，获得了 2.00 木灵石，0.25 火灵石。"],
            ManageSave.GI().getSaveData().m_oListAddText.TakeLast(3).Select(UI_Fun.StripMarkup));
        Assert.Equal((1.5, 12), (ManagePerson.GI().m_oPlayerPD.getGoodNum("灵石") - stones, CityM_UIMa.GI()!.m_uHour));
    }

    [Fact]
    public void Whoever_has_no_city_yet_is_not_asked_to_come_back_for_nothing()
    {
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        var page = UIManage.GI().ShowJinQianWin();
        Assert.DoesNotContain("0铜钱", page.m_oMoneyL.Text);
        Assert.DoesNotContain("明天", page.m_oCity_L.Text);
    }
}
