namespace Varnok.Tests;

public sealed class SectPageTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Fact]
    public void What_a_word_means_is_told_once_for_a_tap()
    {
        session.StartGame();
        New.Player();
        var page = new ZM_BaseInfo(new() { zm_name = "半碗宗" }, min_ft: 0);
        session.Stage.Add(page);
        session.Stage.Settle();
        var fact = page.Facts.Single(fact => fact.Text == "发展度");
        fact.Tap();
        session.Stage.Settle();
        Assert.IsType<WinClickShow>(session.Stage.Top);
        fact.Tap(); // it lies below the answer now
        session.Stage.Settle();
        Assert.Single(session.Stage.Windows.OfType<WinClickShow>());
        Assert.False(fact.IsInReach);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)] // whoever is sent away isn't asked
    public void Whoever_leaves_reads_first_that_his_contribution_stays(bool isSentAway, bool isTold)
    {
        session.StartGame();
        New.Player();
        SectKeywords.Leave(isSentAway, id: 1);
        session.Stage.Settle();
        Assert.Equal(isTold, ConfirmWin.GI()!.m_oTitleL.Text.Contains("贡献"));
    }
}
