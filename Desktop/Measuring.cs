using System.Diagnostics;
using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>--measure: how quick the real window is, one line each; the workshop's bench prints it beside what is allowed.</summary>
static class Measuring
{
    const int Moving = 40;
    static readonly TimeSpan Watched = TimeSpan.FromSeconds(3);

    public static async Task Run(GameWindow window)
    {
        await NextPicture(window);
        await NextPicture(window);
        using var self = Process.GetCurrentProcess();
        Tell("start", (DateTime.Now - self.StartTime).TotalMilliseconds);
        Session.Current.Ui.RemoveAllUI(); // a new life begins with a story that still types
        MainBaseWin.Show();
        await Task.Delay(Watched); // what was compiled for the start has settled
        self.Refresh();
        Tell("memory", self.WorkingSet64 / 1e6);
        Tell("idle", (await Watch(window)).Load);

        var stage = Session.Current.Stage;
        var stone = Pictures.Get("物/灵石")!.CreateScaledBitmap(new PixelSize(36, 36)); // as large as it is drawn
        var crowd = Enumerable.Range(0, Moving).Select(i => new Image { Source = stone, Width = 48, Height = 48 }).ToArray();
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
                Canvas.SetLeft(crowd[i], 320 + 280 * Math.Sin((stage.Frame + i * 23) / 60.0));
                Canvas.SetTop(crowd[i], 600 + 500 * Math.Cos((stage.Frame + i * 31) / 90.0));
            }
        }
        window.Clock.Stepped += Move;
        var (pictures, load) = await Watch(window);
        window.Clock.Stepped -= Move;
        window.Room.Children.RemoveAll([ground, meadow]);
        page.IsVisible = true;
        Tell("pictures", pictures);
        Tell("moving", load);

        foreach (var name in Samples.Names)
            foreach (var time in new[] { "first", "again" })
            {
                Session.Current.Ui.RemoveAllUI();
                CharacterManage.GI().RemoveAllCharacterWin();
                await NextPicture(window);
                await NextPicture(window);
                long start = Stopwatch.GetTimestamp();
                Samples.Open(name);
                window.UpdateLayout();
                Tell($"{time} {name}", Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                await NextPicture(window);
            }
        window.Close();
    }

    /// <summary>Pictures a second, and the share of one core, over a few seconds.</summary>
    static async Task<(double Pictures, double Load)> Watch(GameWindow window)
    {
        using var self = Process.GetCurrentProcess();
        int pictures = 0;
        bool isWatching = true;
        void Count(TimeSpan now)
        {
            pictures++;
            if (isWatching) window.RequestAnimationFrame(Count);
        }
        window.RequestAnimationFrame(Count);
        var busy = self.TotalProcessorTime;
        long start = Stopwatch.GetTimestamp();
        await Task.Delay(Watched);
        self.Refresh();
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        isWatching = false;
        return (pictures / seconds, 100 * (self.TotalProcessorTime - busy).TotalSeconds / seconds);
    }

    static Task NextPicture(GameWindow window)
    {
        var drawn = new TaskCompletionSource();
        window.RequestAnimationFrame(_ => Dispatcher.UIThread.Post(drawn.SetResult, DispatcherPriority.Background));
        return drawn.Task;
    }

    static void Tell(string what, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}: {value:0.0}"));
}
