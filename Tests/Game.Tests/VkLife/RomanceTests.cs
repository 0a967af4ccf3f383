/*
 * Builds small action tables with Row, loads them, and checks that a row with romance in it is
 * marked isRomance and does nothing while either person is under 18. The rule is tried where a row
 * is run, where a yearly event is drawn, where a result is applied directly and where a card
 * offers its actions. Rows are added before Load, and the mark is read after it. Cases of
 * grown-ups stand beside the refusals to show that the rows work at all.
 */
namespace Varnok.Tests;

/// <summary>Nobody under 18 has a part in romance, whatever a table says.</summary>
public sealed class RomanceTests : ActionFixture
{
    /// <summary>Every way in which a row can be about it.</summary>
    public static TheoryData<string, Action<VK_RelationActionOneD>> Rows => new()
    {
        { "marriage", row => (row.r_name, row.r_num) = (["[夫妻]"], [1]) },
        { "suitor", row => (row.r_name, row.r_num) = (["[追求者]"], [1]) },
        { "dual cultivation", row => (row.r_name, row.r_num) = (["[双修]"], [1]) },
        { "grown-ups only", row => row.target_limit = ["[事件-成年]"] },
        { "unwooed", row => row.target_limit = ["[没有追求者]"] },
        { "spouse", row => (row.target_pd, row.target_type) = ("娘子", "关系") },
        { "closest friend", row => row.to_target = ActionKeywords.ClosestOfOtherSex },
        { "words", row => row.success = ["[发起者]向你表白。"] },
        { "leads there", row => (row.type, row.resultTo) = (VK_RAOD_Type.随机, ["求亲", "求亲"]) },
        { "card leads there", row => (row.type, row.actionText, row.resultTo) = (VK_RAOD_Type.弹窗, ["好"], ["求亲"]) },
    };

    [Theory]
    [MemberData(nameof(Rows))]
    public void It_is_refused_while_either_is_younger(string kind, Action<VK_RelationActionOneD> change)
    {
        // Two of the kinds have nothing of romance in themselves and merely lead to 求亲 by
        // resultTo, so that row must be in the table too when it is loaded.
        Row("求亲", row => (row.r_name, row.r_num) = (["[夫妻]"], [1]));
        var asked = Row("缘", change);
        Load();
        Assert.True(asked.isRomance, kind);
        foreach (var (age, otherAge) in ((int, int)[])[(17, 30), (30, 17), (17, 17)])
        {
            (player.m_uAge, other.m_uAge) = (age, otherAge);
            // Run in both directions, so a check of the initiator alone or of the target alone
            // would let one of the pairs through.
            session.Rules.RunVK_R_D("缘", player, other, sd, null);
            session.Rules.RunVK_R_D("缘", other, player, sd, null);
            Assert.Null(session.Cards.getTopWin());
            Assert.Empty(player.m_oRelation_D.dic);
            // Joined, the two texts are empty only if neither of them has got a suitor.
            Assert.Equal("", other.m_oRelation_D.m_sZhuiQiu + player.m_oRelation_D.m_sZhuiQiu);
        }
    }

    [Fact]
    public void Such_events_are_never_drawn_for_them()
    {
        Row("提亲", row =>
        {
            (row.r_name, row.r_num, row.auto_key, row.auto_weight) = (["[夫妻]"], [1], "事件", 1);
            (row.target_pd, row.target_type) = ("普通弟子", "职业");
        });
        Load();
        string? Draw(int age, int otherAge)
        {
            (player.m_uAge, other.m_uAge) = (age, otherAge);
            return session.ActionTable.getD4Event(sd, ["事件"])?.vk_d.name;
        }
        Assert.Null(Draw(17, 30));
        Assert.Null(Draw(30, 17));
        // The same row is drawn at 18 and 18, so its weight and target are in order and the two
        // nulls above are due to age.
        Assert.Equal("提亲", Draw(18, 18));
    }

    /// <summary>
    /// The limit to grown-ups is the same in all three cases; whether the row counts as romance
    /// turns on whom it looks for, and a master or a great elder does not make it so.
    /// </summary>
    [Theory]
    [InlineData("师父", "关系", false)]
    [InlineData("大长老", "职业", false)]
    [InlineData("道友", "关系", true)]
    public void A_grown_up_meets_his_elders_without_courting_them(string whom, string by, bool isRomance)
    {
        var row = Row("对掌", row => (row.target_pd, row.target_type, row.target_limit) = (whom, by, [Romance.GrownUpTag]));
        Load();
        Assert.Equal(isRomance, row.isRomance);
    }

    [Fact]
    public void Results_refuse_it_even_without_a_row()
    {
        // No row is loaded here, so the refusal has to come from the code that applies results and
        // not from the mark on a row.
        other.m_uAge = 17;
        session.Actions.SetRelation(player, other, "夫妻", sd);
        foreach (var result in (string[])["[夫妻]", "[追求者]"])
            session.Actions.FlushOne(result, 1, player, other, new(), sd);
        Assert.Empty(player.m_oRelation_D.dic);
        Assert.Empty(sd.Weddings); // nor does the book of this life know of a wedding
        Assert.Equal("", other.m_oRelation_D.m_sZhuiQiu);
    }

    /// <summary>
    /// 18 and 32 are both grown up, yet the action is missing: a gap of fourteen years is too wide
    /// at that age.
    /// </summary>
    [Theory]
    [InlineData(17, 30, new[] { "闲聊" })]
    [InlineData(30, 17, new[] { "闲聊" })]
    [InlineData(18, 32, new[] { "闲聊" })]
    [InlineData(18, 18, new[] { "双修", "闲聊" })]
    public void Their_cards_do_not_offer_it(int age, int otherAge, string[] offered)
    {
        Row("双修", row => (row.r_name, row.r_num) = (["[双修]"], [1]));
        Row("闲聊");
        Load();
        (player.m_uAge, other.m_uAge) = (age, otherAge);
        var kind = new VK_RelationOneD { action = ["双修", "闲聊"] };
        kind.flush4PD(player, other);
        Assert.Equal(offered, kind.action);
    }

    [Fact]
    public void Grown_ups_marry()
    {
        Row("求亲", row => (row.r_name, row.r_num) = (["[夫妻]"], [1]));
        Run("求亲");
        // Each of them keeps the marriage in his own book under the other's name, and rel_pos
        // tells the two sides apart.
        var (his, hers) = (player.m_oRelation_D.dic["韩雪"], other.m_oRelation_D.dic["我"]);
        Assert.Equal(("夫妻", 2, "夫妻", 1), (his.relation, his.rel_pos, hers.relation, hers.rel_pos));
    }
}
