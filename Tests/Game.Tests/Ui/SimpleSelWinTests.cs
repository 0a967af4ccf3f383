/*
 * Checks the selection lists that can lie over a page and over each other. Open shows a list from
 * a given window and returns it as the top one; what its callbacks report gathers in chosen. A
 * list puts its opener to sleep and wakes it on closing, so the tests follow IsActive and getTop
 * together.
 */
namespace Varnok.Tests;

public sealed class SimpleSelWinTests : IDisposable
{
    sealed class Page : Window { public override Layer Layer => Layer.Main; }

    readonly Session session = Session.Open();
    readonly List<string> chosen = [];

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Each name becomes a row with the count 1; a tap on the name is recorded with "about " before
    /// it, a click on the button as the bare name.
    /// </summary>
    SimpleSelWin Open(Window? from, params string[] names)
    {
        session.Ui.ShowSimpleWin(new()
        {
            title = "炼金",
            colName = ["名称", "数量"],
            sel_listD = [.. names.Select(name => new List<string> { name, "1" })],
            ClickText = "选择",
            ClickCB = chosen.Add,
            ColCB = (name, _) => chosen.Add("about " + name),
        }, from);
        session.Stage.Step();
        return SimpleSelWin.getTop()!;
    }

    [Fact]
    public void A_list_over_a_list_hides_its_opener_and_brings_it_back()
    {
        var page = session.Stage.Add(new Page());
        var first = Open(page, "a");
        var second = Open(first, "b");
        Assert.False(page.IsActive);
        Assert.False(first.IsActive);
        session.Stage.PressEscape();
        Assert.Same(first, SimpleSelWin.getTop());
        Assert.True(first.IsActive);
        // Only the direct opener wakes: the page stays asleep as long as the first list lies over
        // it.
        Assert.False(page.IsActive);
        first.m_oBack.Click();
        Assert.Null(SimpleSelWin.getTop());
        Assert.True(page.IsActive);
        Assert.True(second.IsDestroyed);
    }

    [Fact]
    public void Only_the_front_list_takes_taps()
    {
        var first = Open(null, "a", "b");
        first.listGo[1].m_oChange.Click();
        first.listGo[0].m_oName.Tap();
        Assert.Equal(["b", "about a"], chosen);
        // With a question in front, the same two taps must add nothing, so the count stays at 2.
        session.Ui.ShowConfirmWin("?", null);
        first.listGo[1].m_oChange.Click();
        first.listGo[0].m_oName.Tap();
        Assert.Equal(2, chosen.Count);
    }

    [Fact]
    public void A_list_closed_from_outside_is_no_longer_the_top_one()
    {
        Open(null, "a");
        session.Ui.RemoveAllUI();
        // The list leaves the stage with this step, not through its own back button, and must
        // still give up its place as top.
        session.Stage.Step();
        Assert.Null(SimpleSelWin.getTop());
    }

    [Fact]
    public void A_row_without_a_second_cell_is_only_a_name()
    {
        session.Ui.ShowSimpleWin(new() { colName = ["名称"], sel_listD = [["无"], ["丹方", "3"]], ColCB = (_, _) => { } },
            null);
        var list = SimpleSelWin.getTop()!;
        // The number is the row's place in the list, so 丹方 is 2 although the row before it shows
        // none.
        Assert.Equal(["无", "2.丹方"], list.listGo.Select(row => row.m_oName.Text));
        // ColCB is set, yet a row with a single cell takes no tap.
        Assert.Null(list.listGo[0].m_oName.Tapped);
        Assert.Equal("", list.m_oCol1.Text); // a single head is none
    }

    [Fact]
    public void The_first_filter_is_not_the_players_choice()
    {
        session.Ui.ShowSimpleWin(new() { colName = ["名称"], m_oPopList = ["全部", "丹药"], popText = "全部", popCB = chosen.Add }, null);
        // Setting popText while the list is built must not call popCB; only Choose does.
        Assert.Empty(chosen);
        SimpleSelWin.getTop()!.m_oPop.Choose("丹药");
        Assert.Equal(["丹药"], chosen);
    }
}
