using System.Diagnostics;
using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>
/// --measure: how quick the real window is, one line each; the workshop's bench prints it beside what is allowed.
/// </summary>
static class Measuring
{
    const int Moving = 40;
    static readonly TimeSpan Watched = TimeSpan.FromSeconds(3), Settling = TimeSpan.FromSeconds(10);

    public static async Task Run(GameWindow window)
    {
        try { await Measure(window); }
        catch (Exception problem) when (problem is not OutOfMemoryException) { Journal.Write(problem.ToString()); }
        window.Close();
    }

    static async Task Measure(GameWindow window)
    {
        await NextPicture(window);
        await NextPicture(window);
        using var self = Process.GetCurrentProcess();
        Tell("start", (DateTime.Now - self.StartTime).TotalMilliseconds);
        Samples.Close(); // a new life begins with a story that still types
        await Task.Delay(Settling * 2); // what was compiled for the start has settled
        self.Refresh();
        Tell("memory", self.WorkingSet64 / 1e6);
        Tell("idle", await LoadWhile(Task.Delay(Settling))); // long enough for a single hiccup not to count

        var stage = Session.Current.Stage;
        var stone = Pictures.Get("物/灵石")!.At(36); // as large as it is drawn
        var crowd = Enumerable.Range(0, Moving).Select(_ => new Image { Source = stone, Width = 48, Height = 48, RenderTransform = new TranslateTransform() }).ToArray();
        var meadow = new Canvas();
        meadow.Children.AddRange(crowd);
        var ground = new Scenery { Source = Pictures.Get("景/山谷") };
        var page = window.Room.Children[0];
        page.IsVisible = false;
        window.Room.Children.AddRange([ground, meadow]);
        void Move()
        {
            for (int i = 0; i < crowd.Length; i++)
            {
                var place = (TranslateTransform)crowd[i].RenderTransform!; // no new layout for what only moves
                place.X = 320 + 280 * Math.Sin((stage.Frame + i * 23) / 60.0);
                place.Y = 600 + 500 * Math.Cos((stage.Frame + i * 31) / 90.0);
            }
        }
        window.Clock.Stepped += Move;
        await Task.Delay(Watched); // the first seconds compile what draws the others
        var (pictures, load) = await Watch(window);
        window.Clock.Stepped -= Move;
        window.Room.Children.RemoveAll([ground, meadow]);
        page.IsVisible = true;
        Tell("pictures", pictures);
        Tell("moving", load);

        await Walk(window);
        Samples.Close();
        Samples.Open("Battle");
        PlayerControl.GI()!.m_oAuto.Click();
        await Task.Delay(Settling);
        (pictures, load) = await Watch(window);
        Tell("fighting pictures", pictures);
        Tell("fighting", load);

        foreach (var name in Samples.Windows)
        {
            Tell($"first {name}", await Opening(window, name));
            double[] again = [await Opening(window, name), await Opening(window, name), await Opening(window, name)];
            Tell($"again {name}", again.Order().ElementAt(1));
        }
    }

    /// <summary>A walk to and fro on the story's map.</summary>
    static async Task Walk(GameWindow window)
    {
        Samples.Open("ExploreManage");
        await NextPicture(window);
        var map = ExploreManage.GI()!;
        var (here, there) = (map.getNowPos(), map.getKuang().Values.First(place => place.IsNear).getPos());
        void Go() { if (!map.m_oKuangParent.isRunPosMove) map.goToPos(map.getNowPos() == here ? there : here); }
        window.Clock.Stepped += Go;
        await Task.Delay(Watched);
        var (pictures, load) = await Watch(window);
        window.Clock.Stepped -= Go;
        using var self = Process.GetCurrentProcess();
        Tell("map pictures", pictures);
        Tell("map moving", load);
        Tell("map memory", self.WorkingSet64 / 1e6);
    }

    /// <summary>Milliseconds until a window is open and has its place.</summary>
    static async Task<double> Opening(GameWindow window, string name)
    {
        Samples.Close();
        Samples.Prepare(name);
        await NextPicture(window);
        await NextPicture(window);
        GC.Collect(); // what a whole world left behind isn't the window's
        long start = Stopwatch.GetTimestamp();
        Samples.Open(name);
        window.UpdateLayout();
        double took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        await NextPicture(window);
        return took;
    }

    /// <summary>Pictures a second, and the share of one core, over a few seconds.</summary>
    static async Task<(double Pictures, double Load)> Watch(GameWindow window)
    {
        int pictures = 0;
        bool isWatching = true;
        void Count(TimeSpan now)
        {
            pictures++;
            if (isWatching) window.RequestAnimationFrame(Count);
        }
        window.RequestAnimationFrame(Count);
        long start = Stopwatch.GetTimestamp();
        double load = await LoadWhile(Task.Delay(Watched));
        isWatching = false;
        return (pictures / Stopwatch.GetElapsedTime(start).TotalSeconds, load);
    }

    /// <summary>The share of one core that the program takes meanwhile, in percent.</summary>
    static async Task<double> LoadWhile(Task passing)
    {
        var busy = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        await passing;
        return 100 * (Environment.CpuUsage.TotalTime - busy) / Stopwatch.GetElapsedTime(start);
    }

    static Task NextPicture(GameWindow window)
    {
        var drawn = new TaskCompletionSource();
        window.RequestAnimationFrame(_ => Dispatcher.UIThread.Post(drawn.SetResult, DispatcherPriority.Background));
        return drawn.Task;
    }

    static void Tell(string what, double value) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}: {value:0.0}"));
}
