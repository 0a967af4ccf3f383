/*
 * Sets up moments of a life by hand and asks which events can still happen in it. The usual probe
 * is InitiatorOf, which gives null when nobody can start a row. Its answer is moved by the flags
 * in World.m_dicEvent, by who is present in World.m_dicPD, by the entries in Player.m_oRelation_D
 * and by the year. Many tests ask the same row before and after a single change, so that the
 * change alone explains the difference.
 */
namespace Varnok.Tests;

/// <summary>What a year tells is true for this life: nobody acts after his death, and what was mended stays so.</summary>
public sealed class StillHereTests : LifeFixture
{
    [Fact]
    public void Nobody_speaks_after_his_death()
    {
        // Death is played by taking him out of the world alone; his entry in the player's
        // relations stays, so a name found there doesn't prove that he lives.
        World.m_dicPD.Remove("石满仓");
        // Asked nine times, since one answer without his name would prove little.
        for (var i = 0; i < 9; i++) Assert.DoesNotContain("石满仓", LifeMoments.GI().Next("老路", World));
        Happened("[壮年]", "[冷字独藏]");
        var visit = VK_Relation_Action.GI().getDic()["满仓的眼睛"];
        Assert.Null(VK_Game.GI().InitiatorOf(visit, Player, World));
        // Another person put under his name is enough to open the row again, which shows that the
        // flags were in order and his absence was what closed it.
        World.m_dicPD["石满仓"] = World.m_dicPD["纪小灯"];
        Assert.NotNull(VK_Game.GI().InitiatorOf(visit, Player, World));
        Player.m_oRelation_D.dic.Remove("石满仓"); // whom one has left, one doesn't visit
        Assert.Null(VK_Game.GI().InitiatorOf(visit, Player, World));
    }

    [Theory, InlineData("满仓的眼睛", false), InlineData("满仓的眼睛·家里", true)]
    public void Whoever_is_married_to_a_friend_finds_him_at_home(string accident, bool isAtHome)
    {
        var row = VK_Relation_Action.GI().getDic()[accident];
        Happened("[壮年]", "[冷字独藏]");
        // The two rows exclude each other: the plain one is open before the wedding and closed
        // after it, the one at home the other way round.
        Assert.Equal(!isAtHome, VK_Game.GI().InitiatorOf(row, Player, World) != null);
        Player.m_oRelation_D.dic["石满仓"].relation = "夫妻";
        Assert.Equal(isAtHome, VK_Game.GI().InitiatorOf(row, Player, World) != null);
    }

    [Fact]
    public void Whoever_proposes_late_in_life_meets_no_dead_on_the_way()
    {
        Player.m_uAge = 80;
        Happened("[婆婆睡了]");
        foreach (var card in (string[])["求亲", "复合"])
            for (var asked = 0; asked < 4; asked++)
            {
                // The count is set by hand to 0, 1, 2 and 3, so the card is opened once for each
                // and not four times in the same state.
                World.m_dicTold[card] = asked;
                Screen.ShowDoActionWin(VK_Relation_Action.GI().getD4Name(card)!, Player, World.m_dicPD["纪小灯"], true, null);
                Assert.DoesNotContain("迟婆婆", Card!.m_oLabel.Text);
            }
    }

    [Theory, InlineData("大殿漏雨", true), InlineData("漏雨的那半边", false)]
    public void A_roof_once_paid_for_is_remembered(string visit, bool isBefore)
    {
        var row = VK_Relation_Action.GI().getDic()[visit];
        Happened("[壮年]", "[替禾求名]");
        Assert.Equal(isBefore, VK_Game.GI().InitiatorOf(row, Player, World) != null);
        Happened("[买梁]");
        // After the beam is bought the answers of both rows are swapped, so one of the two visits
        // is open at either time.
        Assert.Equal(!isBefore, VK_Game.GI().InitiatorOf(row, Player, World) != null);
    }

    [Theory, InlineData("当票", true), InlineData("棉花里的当票", false)]
    public void Nobody_mends_a_coat_that_has_run_away(string find, bool isAtHome)
    {
        var row = VK_Relation_Action.GI().getDic()[find];
        Assert.Equal(isAtHome, VK_Game.GI().InitiatorOf(row, Player, World) != null);
        Happened("[后山小孩]");
        Assert.Equal(!isAtHome, VK_Game.GI().InitiatorOf(row, Player, World) != null);
    }

    [Fact]
    public void Nobody_waits_on_the_steps_who_sleeps_in_the_house()
    {
        var row = VK_Relation_Action.GI().getDic()["排队"];
        // The event names 纪小灯 in with, so the row depends on how the player stands to her: it
        // closes once she is his wife.
        World.m_dicEvent["[终排队]"] = new("[终排队]", "默认", false) { with = "纪小灯" };
        Assert.NotNull(VK_Game.GI().InitiatorOf(row, Player, World));
        Player.m_oRelation_D.dic["纪小灯"].relation = "夫妻";
        Assert.Null(VK_Game.GI().InitiatorOf(row, Player, World));
    }

    [Theory, InlineData("少了的一页", true), InlineData("少了的一页·还空着", false)]
    public void Only_whoever_was_given_the_last_page_has_it_in_his_sleeve(string question, bool hasPage)
    {
        var row = VK_Relation_Action.GI().getDic()[question];
        Happened("[传半本]");
        // The years pass before the first question, so [末页] is all that differs between the two
        // answers.
        World.m_uYear += 3;
        Assert.Equal(!hasPage, VK_Game.GI().InitiatorOf(row, Player, World) != null);
        Happened("[末页]");
        Assert.Equal(hasPage, VK_Game.GI().InitiatorOf(row, Player, World) != null);
    }

    [Theory, InlineData(20, true), InlineData(45, false)]
    public void Nobody_keeps_what_was_given_to_an_earlier_wife(int wedding, bool isHers)
    {
        Happened("[驻颜丹]");
        // The gift dates from year 40: a wife since 20 was there to get it, one since 45 was not,
        // and the filter has to drop her.
        World.m_dicEvent["[驻颜丹]"].year = 40;
        World.Weddings["纪小灯"] = wedding;
        Assert.Equal(isHers, VK_Game.GI().fixLimitListPD([World.m_dicPD["纪小灯"]], ["[当年-驻颜丹]"], Player, World).Count > 0);
    }

    [Theory, InlineData("长老", true), InlineData("大长老", false)]
    public void Nobody_is_promoted_who_stands_at_the_top(string job, bool isPromoted)
    {
        Player.m_oJob = job;
        Happened("[成年]");
        Assert.Equal(isPromoted, VK_Game.GI().InitiatorOf(VK_Relation_Action.GI().getDic()["升迁前夜"], Player, World) != null);
    }

    [Fact]
    public void Grass_on_a_grave_takes_its_time()
    {
        Happened("[暮年]", "[家书]", "[送爹]");
        // Dated to the present year, the burial is 0 years old and the row stays closed; three
        // years later it opens.
        World.m_dicEvent["[送爹]"].year = World.m_uYear;
        var visit = VK_Relation_Action.GI().getDic()["齐腰的草"];
        Assert.Null(VK_Game.GI().InitiatorOf(visit, Player, World));
        World.m_uYear += 3;
        Assert.NotNull(VK_Game.GI().InitiatorOf(visit, Player, World));
    }

    [Fact]
    public void Nobody_digs_alone_for_what_three_have_buried()
    {
        Happened("[暮年]", "[埋话]");
        World.m_uYear += 40;
        // With all three alive only the row for everybody is open; the death of one friend swaps
        // the two.
        Assert.Equal((false, true), (Digs("开罐·话"), Digs("开罐·话·都来了")));
        World.m_dicPD.Remove("石满仓");
        Assert.Equal((true, false), (Digs("开罐·话"), Digs("开罐·话·都来了")));

        bool Digs(string row) => VK_Game.GI().InitiatorOf(VK_Relation_Action.GI().getDic()[row], Player, World) != null;
    }

    [Fact]
    public void One_gift_a_year_leaves_the_button_pale()
    {
        // The gift costs 30 of 100 stones, so 70 are left for another and the pale button can't be
        // blamed on an empty purse.
        Stones(100);
        Screen.GuanXi_C("纪小灯");
        Tap("送礼");
        Tap("送袋灵石（30灵石）");
        ConfirmWin.GI()?.OK();
        Screen.GuanXi_C("纪小灯");
        Assert.True(Card!.Buttons.Single(button => button.Text == "送礼").IsOutOfReach);
    }

    /// <summary>
    /// Sets flags that outlast the year, overwriting those already there. No year is given, so a
    /// test that depends on one sets it afterwards.
    /// </summary>
    void Happened(params ReadOnlySpan<string> events)
    {
        foreach (var name in events) World.m_dicEvent[name] = new(name, "", false);
    }
}
