/*
 * Checks what cultivation practice yields and what it uses up. The constructor gives one person an
 * art of rate 2, an aptitude of 50, five weak pills and two strong ones, and the expected gains
 * rest on these. UseYao works out a gain and, if asked, takes the pills; XiuZhen adds the cost of
 * an action point, the practice window spreads the gain over watched hours, and ZhiZhuXiuZhen pays
 * for somebody else's progress.
 */
namespace Varnok.Tests;

/// <summary>What practice gives, and which pills it takes.</summary>
public sealed class PracticeTests : IDisposable
{
    readonly FewTables tables = new();
    readonly M_PData person = FewTables.Person();

    public PracticeTests()
    {
        // Art and pills go into the tables before the person learns or receives them.
        FewTables.Art(new BR_NG { fA_ID = 3, m_sName = "吐纳", m_sType = BR_BAType.内功, m_fXiuZhenRate = 2 }, "心法");
        FewTables.Goods("大丹", "丹药", "修真速度", 30);
        FewTables.Goods("小丹", "丹药", "修真速度", 10);
        person.m_uX_ZhiZi = 50;
        person.learnNewWG(false, "吐纳", 0, isAddBag: true);
        person.addGoods4Bag("小丹", 5);
        person.addGoods4Bag("大丹", 2);
    }

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// Each session gives 20, plus 30 with a strong pill or 10 with a weak one: 60 + 2 × 30 + 10 =
    /// 130. The look ahead counts the strong pill for all three, though two are there: 60 + 90 =
    /// 150. Chapter 100 gives three quarters, 45.
    /// </summary>
    [Theory]
    [InlineData(false, true, 1, 60, 5, 2)]    // the art alone: 2 × 0.5 × 20 a session
    [InlineData(true, true, 1, 130, 4, 0)]   // two with the strong pill, one with the weak one
    [InlineData(true, false, 1, 150, 5, 2)]  // a look ahead: nothing is used up
    [InlineData(false, true, 100, 45, 5, 2)]  // the online world is slower
    public void Three_sessions(bool withPills, bool use, int chapter, double gain, double weakLeft, double strongLeft)
    {
        Manage.GI().m_uNowChapter = chapter;
        Assert.Equal(gain, XiuLianManage.UseYao("心法", person, 3, withPills, use));
        Assert.Equal((weakLeft, strongLeft), (person.getGoodNum("小丹"), person.getGoodNum("大丹")));
    }

    [Fact]
    public void Used_pills_are_noted()
    {
        List<GoodsInfoData> used = [];
        XiuLianManage.UseYao("心法", person, 3, list_gid: used);
        // The amounts are noted as negative numbers, so the dash in the text is a minus sign.
        Assert.Equal(["大丹-2", "小丹-1"], used.Select(pill => pill.baseN + pill.num));
    }

    [Fact]
    public void Above_every_watched_hour_brings_its_share()
    {
        ManagePerson.GI().m_oPlayerPD = person;
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart, person.m_sLastXiuLian) = (100, 4, "心法");
        var watched = UIManage.GI().ShowXiuLianWin();
        // 120 is a whole day and drops out; the other 117, at 5 an hour, are 23.4 hours: hour 23
        // and a bar at 0.4.
        watched.SetTime(1000, 1000 + 120 + 117);
        Assert.Equal((23, 0.4f), (watched.m_uHour, watched.m_oProSP.Value));
        for (int i = 0; i < 200; i++) Session.Current.Stage.Step();
        // The steps carry the clock past the end of hour 23, and that one hour pays 1/120 of a
        // session. The comparison uses isUse: false so that it takes no pills itself.
        Assert.Equal((0, XiuLianManage.UseYao("心法", person, 1 / 120.0, isUse: false)),
            (watched.m_uHour, person.XiuZhenExp));
        Assert.True(person.XiuZhenExp > 0);
    }

    [Fact]
    public void Above_nobody_is_promised_more_than_he_has_room_for()
    {
        ManagePerson.GI().m_oPlayerPD = person;
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart, person.m_sLastXiuLian) = (100, 4, "心法");
        // With experience at the top of the realm before his tribulation, the label has to say
        // that he is full.
        person.XiuZhenExp = XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx).to;
        Assert.EndsWith("(满了)", UIManage.GI().ShowXiuLianWin().m_oXL_ValueL.V.Text);
    }

    [Fact]
    public void Nobody_gains_from_an_art_he_does_not_have() => Assert.Equal(0, XiuLianManage.UseYao("内功", person, 3));

    [Fact]
    public void Practice_takes_an_action_point_and_one_pill_and_nothing_without_a_point()
    {
        ManagePerson.GI().m_oPlayerPD = person;
        person.setXingDongLi(1);
        XiuLianManage.GI().XiuZhen();
        XiuLianManage.GI().XiuZhen();
        // 20 from the art and 30 from one strong pill; the second call finds no point and changes
        // nothing.
        Assert.Equal((50, 1, 0), (person.m_uXiuZhenExp, person.getGoodNum("大丹"), person.getXingDongLi()));
    }

    /// <summary>At charm 60 the n-th attempt costs n times 10000, and the refused ones count.</summary>
    [Fact]
    public void Every_attempt_to_fund_somebody_is_dearer_and_worth_more()
    {
        var player = ManagePerson.GI().m_oPlayerPD = new M_PData { Name = "我", m_uMeiLi = 60, m_uTongQian = 10000 };
        ManagePerson.GI().addNewPD(person, false);
        XiuLianManage.GI().ZhiZhuXiuZhen("韩雪");
        // This attempt would cost 20000 and he has nothing left, but it still counts, so the next
        // is the third: 30000 coins for 30 experience.
        XiuLianManage.GI().ZhiZhuXiuZhen("韩雪");
        Assert.Equal((10, 0), (person.m_uXiuZhenExp, player.m_uTongQian));
        player.m_uTongQian = 30000;
        XiuLianManage.GI().ZhiZhuXiuZhen("韩雪");
        Assert.Equal((10 + 30, 0), (person.m_uXiuZhenExp, player.m_uTongQian));
    }
}
