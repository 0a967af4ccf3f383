namespace Varnok.Tests;

/// <summary>Manuals and torn pages from the market for spar.</summary>
public sealed class SparBookTests : StoryFixture
{
    const string Art = "劈柴直拳", Pages = "劈柴直拳碎片";

    [Fact]
    public void Torn_pages_become_the_book_the_book_an_art_and_the_next_one_practice()
    {
        Player.addGoods4Bag(Pages, 200);
        Assert.True(SparBook.Realize(Player, Pages, 200));
        Assert.InRange(Player.getGoodNum(Pages), 1, 199); // he stops once he has it
        Assert.Equal(1, Player.getGoodNum(Art));
        SparBook.Learn(Player, Art, 1);
        Assert.Equal((0, 1), (Player.getGoodNum(Art), Player.getWGData(Art)!.idx));
        SparBook.Learn(Player, Art, 0); // he has no second one
        Assert.Equal((1, 0), (Player.getWGData(Art)!.lsLV, Player.getWGData(Art)!.exp));
        Player.addGoods4Bag(Art, 1);
        SparBook.Learn(Player, Art, 0);
        Assert.Equal(0, Player.getGoodNum(Art));
        Assert.True(Player.getWGData(Art) is { lsLV: > 1 } or { exp: > 0 });
    }

    [Fact]
    public void Gifted_readers_see_more_between_the_pages()
    {
        float usual = SparBook.getWG_Realization(Player, Pages);
        Player.m_uB_ZhiZi += 30;
        Assert.True(SparBook.getWG_Realization(Player, Pages) > usual);
    }

    [Theory]
    [InlineData(Art)]
    [InlineData("绕磨步")]
    [InlineData("站着睡")] // an art of the mind has a place of its own
    public void Whoever_wants_to_know_more_of_a_manual_sees_its_art(string art)
    {
        ManageWuGong.GI().ShowWGWin4Name(art);
        Assert.StartsWith(art, Session.Stage.Find<View_PD_WG_Info>()?.m_oTitle.Text);
    }
}
