using Avalonia.Headless;
using Avalonia.Media.Imaging;
using Avalonia.Threading;

namespace Varnok.Desktop;

/// <summary>Draws screens into files, also on a machine without a display.</summary>
static class Photographer
{
    /// <summary>The first screen, or the one that --view names.</summary>
    public static int Take(Options options) => With(options, window => Save(window, options.Picture!, options.View));

    /// <summary>An album of every screen there is, numbered in the order of a life.</summary>
    public static int TakeAll(Options options) => With(options, window =>
    {
        Directory.CreateDirectory(options.Pictures!);
        int page = 0;
        string Next(string name) => Path.Combine(options.Pictures!, $"{++page:000} {name}.png");

        var cover = Cover.Create("");
        window.Room.Children.Add(cover);
        Save(window, Next("Cover"));
        window.Room.Children.Remove(cover);
        foreach (var name in Samples.Names)
        {
            Samples.Close();
            Samples.Open(name);
            Save(window, Next(name), name);
        }
    });

    static int With(Options options, Action<GameWindow> work)
    {
        Program.BuildHeadless().Start((_, _) =>
        {
            var game = Beginning.Now(isSilent: true, isSample: options.View != null || options.Pictures != null);
            game.Started.Wait();
            var window = new GameWindow(options, game);
            window.Show();
            Draw();
            work(window);
            window.Close();
        }, []);
        return 0;
    }

    static void Save(GameWindow window, string file, string? sample = null)
    {
        var stage = window.Clock.Stage;
        if (Samples.IsMoment(sample))
        {
            Samples.Close();
            Samples.Open(sample!);
            window.Clock.Stage = null; // the next moment is another one
        }
        else for (int i = 0; i < 60; i++) window.Clock.Step(); // whatever slides in has arrived
        Draw();
        window.Clock.Stage = stage;
        using var picture = window.CaptureRenderedFrame() ?? throw new InvalidOperationException("Nothing was drawn.");
        picture.Save(file, PngBitmapEncoderOptions.Default);
    }

    static void Draw()
    {
        for (int i = 0; i < 6; i++) { Dispatcher.UIThread.RunJobs(); AvaloniaHeadlessPlatform.ForceRenderTimerTick(); }
    }
}
