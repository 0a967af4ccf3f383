/*
 * Checks where a popup is placed beside a tapped box, and how the item popup reports its buttons.
 * The placing is plain arithmetic on boxes and is tested without a window; the buttons need the
 * session's stage.
 */
namespace Varnok.Tests;

public sealed class PopupTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(100, 600, 100, 200, 550)]  // room on the right
    [InlineData(600, 600, 100, 300, 550)]  // no room there: on the left
    [InlineData(10, 100, 700, 210, 200)]   // neither: below
    [InlineData(10, 1180, 700, 210, 980)]  // at the lower edge: above
    [InlineData(20, 1180, 100, 120, 1080)] // in the corner: beside it, grown upwards
    [InlineData(360, 640, 0, 210, 540)]    // nothing that is seen: in the middle
    public void It_stands_beside_what_was_tapped(double x, double y, double width, double left, double top)
    {
        // The popup is 300 by 200. Tapped at 100 with width 100, it starts at 200, centred on the
        // box: 600 + 50 - 100 = 550. Tapped at 600 it would end at 1000, beyond 720, so it goes
        // left to 600 - 300 = 300.
        var place = PopupPlace.Beside(new(x, y, width, 100), 300, 200, new(0, 0, 720, 1280));
        Assert.Equal((left, top), (place.X, place.Y));
    }

    [Fact]
    public void It_is_always_wholly_on_the_page()
    {
        var page = new Box(0, 0, 720, 1280);
        // The start at -50 and the far ends let the tapped box itself hang over the edge.
        for (int x = -50; x <= 700; x += 25)
            for (int y = -50; y <= 1260; y += 30)
                Assert.True(page.Holds(PopupPlace.Beside(new(x, y, 90, 40), 340, 520, page)), $"tapped at {x}, {y}");
    }

    [Fact]
    public void It_reports_its_buttons_and_closes_once()
    {
        List<SWBPOneClickType> pressed = [];
        session.Ui.ShowExplain(null, [SWBPOneClickType.切换_主, SWBPOneClickType.出售], "剑", "", "武器",
            (action, popup) => { pressed.Add(action); popup.Close(); }, null);
        var window = session.Stage.Windows.OfType<WinClickShow>().Single();
        Assert.Equal(["切换-主", "出售"], window.Buttons.Select(button => button.Text));
        window.Buttons[1].Click();
        // The first click has closed the popup, so this one must not reach the callback.
        window.Buttons[0].Click();
        Assert.Equal([SWBPOneClickType.出售], pressed);
        session.Stage.Settle();
        Assert.Empty(session.Stage.Windows);
    }
}
