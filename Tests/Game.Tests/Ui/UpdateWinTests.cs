/*
 * Checks the window that lists news and guides, opened by ShowUpdate with an empty name for news
 * or the name of a guide. The news are put into the session's own table, while the guides come
 * with the world the session is opened for.
 */
namespace Varnok.Tests;

/// <summary>Leafing through news and guides.</summary>
public class UpdateWinTests
{
    [Fact]
    public void News_come_newest_first_ten_a_page()
    {
        using var session = Session.Open();
        // Added oldest first, so the order on the page must come from the window's own sorting.
        for (int i = 1; i <= 23; i++) session.News.getD().Add($"{i}", new UpdateLog.UpdateLogOneD { title = $"第{i}版", idx = i, content = $"新{i}" });
        session.Ui.ShowUpdate(null, "");
        session.Stage.Step();
        var window = session.Stage.Windows.OfType<UpdateWin>().Single();
        Assert.Equal("1. 第23版", window.listP[0].m_oName.Text);

        window.Previous.Click();
        Assert.Equal("这已经是第一页", session.Ui.LastCenterText);
        window.Following.Click();
        window.Following.Click();
        // 23 entries fill pages of 10, 10 and 3, and the numbering runs on across pages.
        Assert.Equal(["21. 第3版", "22. 第2版", "23. 第1版"], window.listP.Select(row => row.m_oName.Text));
        window.Following.Click();
        // Turning past the end only tells so; the page stays 3.
        Assert.Equal(("这已经是最后一页", 3), (session.Ui.LastCenterText, window.m_uPageNow));

        window.listP[0].m_oCB.Click();
        Assert.Equal("新3", session.Stage.Windows.OfType<InfoWinMa>().Single().m_oContentL.Text);
    }

    [Theory]
    [InlineData(World.Life, "过一年", "五行从哪里来")]
    [InlineData(World.Story, "三十天", "一个月走一回")]
    [InlineData(World.Above, "领围裙", "渡劫")]
    public void Each_world_has_its_own_guides(World world, string first, string further)
    {
        using var session = Session.Open(world: world);
        session.StartGame();
        foreach (var (guide, page) in new[] { ("入门教程", first), ("进阶教程", further) })
        {
            session.Ui.ShowUpdate(null, guide);
            session.Stage.Step();
            // The window of the first guide is still open, so the newest one is taken.
            Assert.Equal($"1. {page}", session.Stage.Windows.OfType<UpdateWin>().Last().listP[0].m_oName.Text);
        }
    }
}
