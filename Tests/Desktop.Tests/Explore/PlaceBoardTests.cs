/*
 * Checks two parts of the board of a place, the log and the sign of a person. The log is tapped
 * through its real control, on a link and beside it, while the sign is built alone and follows its
 * model.
 */
using Avalonia.Headless.XUnit;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class PlaceBoardTests
{
    /// <summary>The log below opens to a page wherever one taps it, but for the links in it.</summary>
    [AvaloniaFact]
    public void A_link_in_the_log_opens_no_page()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManageLand");
        var map = Session.Current.Stage.Find<ExploreManage>()!;
        map.m_oTextList.Open([]);
        map.m_oTextList.Tell("[url=擂台][u]点击挑战[/u][/url]");
        List<string> followed = [];
        map.m_oTextList[0].LinkTapped = followed.Add;
        game.Pass(1);
        game.ReadOn();
        var line = game.Find<InkText>(text => text.Model == map.m_oTextList[0]);
        // Position 1 is the second character of the link, so the tap lands inside it.
        game.Tap(line, line.TextLayout.HitTestTextPosition(1).Center);
        Assert.Equal(["擂台"], followed);
        Assert.Null(Session.Current.Stage.Find<LogPage>());
        // Four from the right edge the line has no link any more, so the same log opens its page.
        game.Tap(line, new(line.Bounds.Width - 4, line.Bounds.Height / 2));
        Assert.NotNull(Session.Current.Stage.Find<LogPage>());
        Samples.Close();
    }

    [AvaloniaFact]
    public void Whoever_wears_another_face_is_seen_with_it()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManageLand");
        var sign = new PersonSign { Model = new() { Picture = "阿飞" } };
        var before = sign.Child;
        sign.Model.Picture = "凌霸";
        // Only the model was changed; the sign has to notice that by itself and put up another
        // child.
        Assert.NotSame(before, sign.Child);
        Samples.Close();
    }
}
