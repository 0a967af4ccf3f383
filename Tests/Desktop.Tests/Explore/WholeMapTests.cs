/*
 * Tests the maps that one walks on and looks at: MapMa, which opens as a window over the game, and
 * the live map of ExploreManage. Each test opens a sample, brings the game to a certain chapter or
 * place, and reads the outcome from the controls or from the position on the map. OpenAndClose
 * serves the memory test alone: it hands out weak references, which that test watches until the
 * collector has taken them.
 */
using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class WholeMapTests
{
    /// <summary>At the rim the land ends; a hand that turns back takes it along at once.</summary>
    [AvaloniaFact]
    public void A_map_dragged_to_its_rim_comes_back_with_the_hand()
    {
        using var game = new TestWindow();
        Samples.Open("MapMa");
        game.Pass(1);
        var map = Session.Current.Stage.Find<MapMa>()!.Sheet;
        var sheet = game.Find<MapSheet>(sheet => sheet.FindAncestorOfType<MapMaView>() != null);
        double Place() => sheet.RenderTransform!.Value.M31;
        map.Press();
        map.Drag((-20, 0));
        map.Release();
        // Lets the sheet come to rest, so that the place noted next is the rim itself and not a
        // point on the way.
        game.Pass(2);
        double rim = Place();
        map.Press();
        map.Drag((0.1f, 0));
        // A positive drag makes the shift smaller, so coming back means a lower number. Even 0.1
        // must move the sheet by more than 5; a stored remainder of the 20 would swallow it.
        Assert.True(Place() < rim - 5, $"{Place()} after {rim}");
    }

    [AvaloniaFact]
    public void Whoever_stands_where_the_paper_ends_is_seen_whole()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManage");
        Manage.GI().m_uNowChapter = 2;
        Manage.GI().SetNowC_Part(new() { toPart = 1, x = 2, y = -2 });
        MapMa.Open();
        game.Pass(1);
        var map = game.Find<MapMaView>(_ => true);
        var face = game.Find<Plaque>(plaque => plaque.Child is Painting && plaque.FindAncestorOfType<MapMaView>() != null);
        // The face is put into the coordinates of the paper, so that one Contains checks all four
        // edges.
        var at = new Rect(face.TranslatePoint(default, map.Paper)!.Value, face.Bounds.Size);
        Assert.True(new Rect(map.Paper.Bounds.Size).Contains(at), $"{at} on {map.Paper.Bounds.Size}");
        Samples.Close();
    }

    [AvaloniaFact]
    public void A_place_that_looks_different_after_a_deed_does_so_at_once()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManage");
        Manage.GI().m_uNowChapter = 2;
        Manage.GI().SetNowC_Part(new() { toPart = 1 });
        game.Pass(1);
        var cell = ExploreManage.GI()!.getKuang().Values.Single(place => place.m_sName == "灯房").getPos();
        // The emblem is found by the cell of its place and kept. The same control must show
        // another picture after the deed, so a map that was merely built anew would not pass.
        var lamps = game.Find<Emblem>(emblem => emblem.FindAncestorOfType<MapPlace>()?.Cell == cell);
        var lit = lamps.Source;
        ManageCharacterAction.AddFuBenCondi("副本_灯上城墙");
        Session.Current.Screen.PlacePeople();
        Assert.NotSame(lit, lamps.Source);
        Samples.Close();
    }

    /// <summary>A map opens many times a day, also over one that stays; each holds hundreds of controls.</summary>
    [AvaloniaFact]
    public void A_map_that_was_closed_is_forgotten()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManage");
        game.Pass(1);
        var left = OpenAndClose(game);
        // The list holds three closed sheets, the live map they lay over, and the live map that is
        // open now. The last may live, so the other four must die; the loop ends as soon as they
        // have, or after 400 rounds of 0.1 seconds.
        for (int i = 0; i < 400 && left.SkipLast(1).Any(sheet => sheet.IsAlive); i++) // a picture may still be on its way to one
        {
            game.PointAt(new(1 + i % 2, 1)); // the window remembers what lay under the pointer until that moves
            game.Pass(0.1f);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.Equal(0, left.SkipLast(1).Count(sheet => sheet.IsAlive));
        Samples.Close();
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // nothing of it may stay on the stack
    static List<WeakReference> OpenAndClose(TestWindow game)
    {
        List<WeakReference> left = [];
        for (int round = 0; round < 3; round++)
        {
            MapMa.Open();
            game.Pass(1);
            left.Add(new(game.Find<MapSheet>(sheet => sheet.FindAncestorOfType<MapMaView>() != null)));
            Session.Current.Stage.PressEscape();
            game.Pass(1);
        }
        // This map stayed open below all three sheets. It is noted before its sample is closed,
        // and its successor after that.
        left.Add(new(game.Find<LiveMap>(_ => true)));
        Samples.Close();
        Samples.Open("ExploreManage");
        game.Pass(1);
        left.Add(new(game.Find<LiveMap>(_ => true)));
        return left;
    }

    /// <summary>The map has moved under his finger meanwhile, and the next place lies there.</summary>
    [AvaloniaTheory]
    [InlineData(0.1f, false)]
    [InlineData(0.33f, true)] // he has seen it come
    public void Whoever_taps_a_place_twice_walks_no_further_unless_he_goes_on_calmly(float apart, bool isFurther)
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManageLand");
        game.Pass(1);
        game.ReadOn();
        game.Pass(1);
        var map = Session.Current.Stage.Find<ExploreManage>()!;
        var (x, y) = map.getNowPos();
        // Looks for a neighbour with a road leading straight on behind it. Twice the cell less the
        // present place gives the place beyond: from (0, 0) over (1, 0) that is (2, 0).
        var next = game.Find<MapPlace>(place => map.isHaveLine((x, y), place.Cell)
            && map.isHaveLine(place.Cell, ((2 * place.Cell.X) - x, (2 * place.Cell.Y) - y)));
        game.HoldTime();
        game.Tap(next, new(next.Bounds.Width / 2, next.Bounds.Height / 2), times: 2, apart);
        // The second tap hits the same point of the window. After 0.1 seconds it must be lost and
        // he stays on the neighbour; after 0.33 it counts and he stands one place further.
        Assert.Equal(isFurther ? ((2 * next.Cell.X) - x, (2 * next.Cell.Y) - y) : next.Cell, map.getNowPos());
    }
}
