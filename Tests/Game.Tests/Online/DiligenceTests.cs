/*
 * Session.Diligence adds practice to the player at once, and Hear later brings what the server has
 * recorded. These tests fix how the two meet: an unchanged record keeps what was seen, and a new
 * one replaces it. They also cover what a session of practice yields and what is said when it can
 * go no further.
 */
namespace Varnok.Tests;

/// <summary>Practice above is seen before the server pays it.</summary>
public sealed class DiligenceTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Fact]
    public void Nothing_that_was_seen_is_taken_back_until_it_is_paid()
    {
        session.StartGame();
        var player = New.Player();
        player.initWG(isAddBag: true);
        (player.m_sLastXiuLian, player.m_uX_ZhiZi, player.XiuZhenExp) = ("心法", 60, 500);
        // Sixty hours raise what is seen while the record stays at 500. Hearing 500 again must not
        // undo this, but 502 is news of a payment and counts exactly.
        for (int hour = 0; hour < 60; hour++) session.Diligence.PassHour();
        double seen = player.XiuZhenExp;
        Assert.True(seen > 500);
        session.Diligence.Hear(player.BodyExp, 500); // he has only asked for the time
        Assert.Equal(seen, player.XiuZhenExp, precision: 6);
        session.Diligence.Hear(player.BodyExp, 502);
        Assert.Equal(502, player.XiuZhenExp);
    }

    /// <summary>
    /// Practice already begun is laid on top of the record: 500 + 3 = 503.
    /// </summary>
    [Fact]
    public void Who_comes_back_finds_himself_as_he_went()
    {
        session.StartGame();
        var player = New.Player();
        player.initWG(isAddBag: true);
        (player.m_sLastXiuLian, player.m_uX_ZhiZi, player.XiuZhenExp) = ("心法", 60, 500);
        session.Diligence.Hear(player.BodyExp, 500, begun: 3);
        Assert.Equal(503, player.XiuZhenExp);
    }

    [Fact]
    public void A_new_art_lies_where_his_world_puts_it_which_has_not_paid_him_yet()
    {
        session.StartGame();
        var player = New.Player();
        (player.m_sLastXiuLian, player.BodyExp, player.XiuZhenExp) = ("心法", 900, 900);
        void TakeUp(string art) => player.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        TakeUp("劈柴直拳");
        TakeUp("灶王吹火");
        // He now sees 900 + 50 = 950, but 900 is paid. The third art must be placed by the paid
        // figure, or it would land in another slot than the server gives it.
        session.Diligence.Hear(900, 900, begun: 50);
        TakeUp("锅底一响"); // in place of the blow, if one had those 50 already
        Assert.Equal((950, 1), (player.XiuZhenExp, player.getWGData("锅底一响")!.idx));
    }

    /// <summary>
    /// However small the gift, a session yields at least 1.
    /// </summary>
    [Fact]
    public void Whoever_has_few_gifts_learns_a_little()
    {
        session.StartGame();
        var player = New.Player();
        player.initWG(isAddBag: true);
        player.m_uX_ZhiZi = 5;
        Assert.Equal(1, XiuLianManage.GainOfSession("心法", player));
    }

    /// <summary>
    /// At 12,000 the limit is reached, so closing the window must not promise that practice goes
    /// on.
    /// </summary>
    [Theory]
    [InlineData(11_000, "修炼仍然会自动进行")]
    [InlineData(12_000, "修真满了，坐着也不长")]
    public void Whoever_looks_around_reads_whether_his_practice_goes_on(int experience, string told)
    {
        session.StartGame();
        var player = New.Player();
        (player.m_sLastXiuLian, player.XiuZhenExp) = ("心法", experience);
        session.Ui.ShowXiuLianWin().Back();
        Assert.True(ChatWindow.GI().IsInSight(told));
    }
}
