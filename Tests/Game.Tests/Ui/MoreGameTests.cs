/*
 * Walks from the settings to the list of other games, to their addresses and to the gift for
 * looking at one. Offer must fill the shared MoreGame data before Settings opens the menu, since
 * the buttons shown depend on it. A Browser put into the session's Computer records the addresses
 * instead of opening them.
 */
namespace Varnok.Tests;

/// <summary>What the settings say of other games.</summary>
public sealed class MoreGameTests : IDisposable
{
    readonly Browser browser = new();
    readonly Session session;

    public MoreGameTests()
    {
        session = Session.Open(new Computer { Addresses = browser });
        session.StartGame();
        New.Player();
    }

    sealed class Browser : IAddressOpener
    {
        public List<string> Opened { get; } = [];
        public void Open(Uri address) => Opened.Add(address.AbsoluteUri);
    }

    /// <summary>
    /// Without a channel the offer gets the one the game itself runs under, and so is shown; any
    /// other channel hides it.
    /// </summary>
    static void Offer(string name, string url, string? channel = null)
    {
        var games = MoreGame.GI().m_oData.data;
        // Keys count upwards from 1, so a second offer doesn't overwrite the first.
        games.Add($"{games.Count + 1}", new MoreGameOneD { name = name, url = url, qu_dao = channel ?? KV.GI().qu_dao });
    }

    SettingMa Settings()
    {
        CStateManage.GI().Show(null);
        session.Stage.Settle();
        StateMenuManage.GI()!.OnMyClick("设置");
        return StateMenuManage.GI()!.Settings;
    }

    /// <summary>
    /// Settling first gives the list time to open; getTop would otherwise have nothing to return.
    /// </summary>
    List<TF_ChangeOne> List()
    {
        session.Stage.Settle();
        return SimpleSelWin.getTop()!.getList();
    }

    [Fact]
    public void Nothing_is_said_of_games_that_are_not_offered_here()
    {
        Offer("远山", "https://games.example/far", "elsewhere");
        var settings = Settings();
        Assert.False(settings.m_oMoreGame.IsShown || settings.m_oGameLB.IsShown || settings.m_oQunL.IsShown);
    }

    [Fact]
    public void Looking_at_the_first_game_earns_the_gift_once()
    {
        Offer("近水", "https://games.example/near");
        Offer("远山", "https://games.example/far", "elsewhere");
        Offer("坏门", "file:///etc/passwd");
        var settings = Settings();
        settings.m_oGameLB.Click();
        // Asked for too early, the gift only names what to do, with the first game offered here.
        Assert.Equal("下载并试玩《近水》，即可领取该礼包", session.Ui.LastCenterText);

        settings.m_oMoreGame.Click();
        Assert.Equal(["近水", "坏门"], List().ConvertAll(row => row.getN()));
        List()[1].m_oChange.Click();
        // A file address is listed, but a click on it opens nothing and doesn't count towards the
        // gift.
        Assert.Equal((0, 0), (browser.Opened.Count, session.Settings.GetInt("isGame4LB")));
        List()[0].m_oChange.Click();
        Assert.Equal("https://games.example/near", Assert.Single(browser.Opened));
        SimpleSelWin.getTop()!.m_oBack.Click();
        session.Stage.Settle();

        settings.m_oGameLB.Click();
        Assert.Equal(1, session.Settings.GetInt("基础礼包1"));
        settings.m_oGameLB.Click();
        Assert.Equal("该礼包已经领取过了", session.Ui.LastCenterText);
    }

    /// <summary>
    /// A readable list wins even when it is empty, and its repeated, null and nameless entries are
    /// dropped, which leaves one 新篇. A reply that is no list, or none at all, keeps 近水.
    /// </summary>
    [Theory]
    [InlineData("""[{"name":"新篇","url":"https://games.example/new"},{"name":"新篇"},null,{}]""", "新篇")]
    [InlineData("[]", "")]
    [InlineData("<html>", "近水")]
    [InlineData("null", "近水")]
    [InlineData(null, "近水")]
    public void A_list_from_the_server_replaces_our_own(string? reply, string names)
    {
        Offer("近水", "https://games.example/near");
        Settings().Answer(reply);
        Assert.Equal(names, string.Join(',', List().ConvertAll(row => row.getN())));
    }

    public void Dispose() => session.Dispose();
}
