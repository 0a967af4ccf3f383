/*
 * Checks a person's book of relations by itself, then the filter that takes a proposal off a card.
 * xUnit makes a new instance for each case, so the session and the save, which starts in year 10,
 * are never shared between cases.
 */
namespace Varnok.Tests;

/// <summary>What persons know of each other, and what may be done about it.</summary>
public sealed class RelationTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly SaveData sd = new() { m_uYear = 10 };

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(90, 30, 100)]
    [InlineData(20, -50, 0)]
    [InlineData(20, 5, 25)]
    public void Friendship_stays_within_0_and_100(int start, int change, int end)
    {
        var known = new PD_Relation_D();
        // Both calls add, the first from 0: 90 + 30 = 120 is held at 100, 20 - 50 = -30 at 0, and
        // 20 + 5 = 25 stays.
        known.AddF("韩雪", start, sd);
        known.AddF("韩雪", change, sd);
        Assert.Equal(end, known.getF("韩雪"));
    }

    [Fact]
    public void Only_who_asks_for_it_meets_somebody_new()
    {
        var known = new PD_Relation_D();
        Assert.Null(known.getD("韩雪", sd, isNew: false));
        Assert.False(known.isHave("韩雪"));
        var entry = known.getD("韩雪", sd, isNew: true)!;
        Assert.Equal(("相识", 10, 0), (entry.relation, entry.new_y, entry.rel_pos));
        sd.m_uYear = 12;
        known.SetRelation("韩雪", "师徒", 1, sd);
        // entry was fetched before the change, so SetRelation has to alter that same object, and
        // new_y keeps 10 although the save has moved on to 12.
        Assert.Equal(("师徒", 10), (entry.relation, entry.new_y));
    }

    [Theory]
    [InlineData(18, 18, true, false, false, true)]
    [InlineData(17, 30, true, false, false, false)] // nobody under 18, on neither side
    [InlineData(30, 17, true, false, false, false)]
    [InlineData(30, 30, false, false, false, false)]
    [InlineData(30, 30, true, true, false, false)]
    [InlineData(30, 30, true, false, true, false)]
    public void A_proposal_needs_two_unmarried_grown_ups(int age, int otherAge, bool otherSex, bool isMarried,
        bool isOtherMarried, bool isOffered)
    {
        var player = new M_PData { m_uAge = age };
        var other = new M_PData { m_uAge = otherAge, isFeMale = otherSex };
        // The spouse is an outsider noted in one book only, so the filter has to look into the
        // books of both.
        if (isMarried) player.m_oRelation_D.SetRelation("甲", "夫妻", 1, sd);
        if (isOtherMarried) other.m_oRelation_D.SetRelation("乙", "夫妻", 1, sd);
        var kind = new VK_RelationOneD { action = ["求亲", "闲聊", "送礼"], show_condi = ["[求亲]", "0"] };
        kind.flush4PD(player, other);
        Assert.Equal(isOffered ? ["求亲", "闲聊", "送礼"] : ["闲聊", "送礼"], kind.action);
    }
}
