/*
 * Checks the painted ground below the map: its size for every mood, what changes at night, where
 * the river runs, and what happens when its control is taken away early. Ground.Paint and
 * GroundPlan are called directly with small lists of spots, and the results are compared as pixels
 * or coordinates. Only the last test puts a MapGround into a window, where IsSeen tells whether it
 * has something to draw yet.
 */
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Varnok.Desktop.Explore;

namespace Varnok.Desktop.Tests;

public class GroundTests
{
    /// <summary>
    /// Each mood is told by its table, has its pieces, and lays out the smallest and an ordinary map.
    /// </summary>
    [AvaloniaFact]
    public void Every_mood_of_the_table_paints_a_ground()
    {
        using var game = new TestWindow();
        (string, string, string)[] lands =
        [
            ("1", "菜市", ""), ("2_2", "青竹城", ""), ("2_1", "北门街", "城门"), ("a", "半山", ""),
            ("b", "石阶", "幻境"), ("c", "云台", ""), ("d", "后厨", ""), ("e", "雪原", ""),
            ("f", "余烬坡", ""), ("i", "焦树林", ""), ("g", "浅处", ""), ("h", "最里头", ""),
        ];
        foreach (var (map, place, icon) in lands)
        {
            MapSpot[] spots = [new(place, 0, 0, icon), new(place, 1, 0, icon), new(place, 1, -1, icon)];
            using var ground = Ground.Paint(map, spots, [((0, 0), (1, 0)), ((1, 0), (1, -1))], scale: 0.5);
            // The spots cover two columns and two rows in every land, so each picture must have
            // the same size at half scale.
            Assert.Equal(new PixelSize(510, 495), ground.PixelSize);
            // A single place without any road only has to be painted without an exception; its
            // size isn't checked.
            using var smallest = Ground.Paint(map, spots[..1], [], scale: 0.1);
        }
    }

    [AvaloniaFact]
    public void When_everybody_has_gone_to_bed_the_streets_are_empty_and_the_land_is_the_same()
    {
        using var game = new TestWindow();
        MapSpot[] spots = [new("北门街", 0, 0, "城门"), new("街口", 3, 0), new("井台", 3, -3)];
        var mood = GroundMood.Of("2_1", spots);
        int[] day = Pixels(mood), night = Pixels(mood.Asleep());
        // At least one pixel must differ, or the night would not show at all; at most a twentieth
        // of them may, as the land itself has to stay.
        Assert.InRange(day.Zip(night).Count(pixel => pixel.First != pixel.Second), 1, day.Length / 20);

        int[] Pixels(GroundMood mood)
        {
            using var ground = Ground.Paint("2_1", spots, [], mood, scale: 0.5);
            int[] pixels = new int[ground.PixelSize.Width * ground.PixelSize.Height];
            // The array is pinned so that the collector can't move it while CopyPixels writes to
            // its bare address. Each pixel takes one int, so a row has four times its width in
            // bytes.
            var held = GCHandle.Alloc(pixels, GCHandleType.Pinned);
            ground.CopyPixels(new(ground.PixelSize), held.AddrOfPinnedObject(), pixels.Length * 4, ground.PixelSize.Width * 4);
            held.Free();
            return pixels;
        }
    }

    [Fact]
    public void The_river_passes_where_people_cross_it()
    {
        MapSpot[] spots = [new("悄城", -2, 2), new("渡口", 1, 2), new("半渡城", 2, 2), new("青竹城", 0, 0), new("三斗城", 2, -2), new("渡劫崖", 0, -2)];
        var plan = new GroundPlan("2_2", spots, [], Extent.Of([.. spots.Select(spot => (spot.X, spot.Y))]));
        plan.Flow(60);
        var ferry = plan.Places.Single(place => place.Name == "渡口");
        // Wherever the water is from left to right, its height must stay within the one row of
        // cells in which the ferry lies.
        Assert.All(plan.Course(), water => Assert.InRange(water.Y, ferry.Y, ferry.Y + Ground.CellTall));
    }

    /// <summary>Its window closes between the first drawing and the news that the ground is ready.</summary>
    [AvaloniaFact]
    public void A_map_left_at_first_sight_opens_again()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManage");
        var map = Session.Current.Stage.Find<ExploreManage>()!;
        var wall = new Panel();
        var window = new Avalonia.Controls.Window { Content = wall };
        window.Show();
        for (int i = 0; i < 2; i++)
        {
            var ground = new MapGround(map, 0.1, Extent.Of([(0, 0), (7, 7)])); // no other map is as large
            wall.Children.Add(ground);
            // Spins without letting the dispatcher run, so whatever was posted to this thread has
            // to wait. The wall is cleared before RunJobs, and the news then meets a ground that
            // has already left its window.
            while (!IsSeen(ground)) { }
            wall.Children.Clear();
            Dispatcher.UIThread.RunJobs();
        }
        window.Close();
        Samples.Close();
    }

    /// <summary>
    /// Draws the ground on a paper of a single pixel and reads that back. An untouched pixel is
    /// transparent and reads as 0, so any other value means that something was painted.
    /// </summary>
    static bool IsSeen(MapGround ground)
    {
        using var paper = new RenderTargetBitmap(new(1, 1));
        // The pen has to be disposed before the pixels are copied, since only then is the drawing
        // complete.
        using (var pen = paper.CreateDrawingContext()) ground.Render(pen);
        using var copy = new WriteableBitmap(paper.PixelSize, paper.Dpi);
        using var pixel = copy.Lock();
        paper.CopyPixels(new(0, 0, 1, 1), pixel.Address, pixel.RowBytes, pixel.RowBytes);
        return Marshal.ReadInt32(pixel.Address) != 0;
    }
}
