using Avalonia.Headless;
using Avalonia.Media.Imaging;
using Avalonia.Threading;

namespace Varnok.Desktop;

/// <summary>Draws a screen into a file, also on a machine without a display.</summary>
static class Photographer
{
    public static int Take(Options options)
    {
        Program.BuildHeadless().Start((_, _) =>
        {
            var game = Beginning.Now(isSilent: true);
            game.Started.Wait();
            var window = new GameWindow(options, game);
            window.Show();
            for (int i = 0; i < 60; i++) window.Clock.Step(); // whatever slides in has arrived
            for (int i = 0; i < 6; i++) { Dispatcher.UIThread.RunJobs(); AvaloniaHeadlessPlatform.ForceRenderTimerTick(); }
            using var picture = window.CaptureRenderedFrame() ?? throw new InvalidOperationException("Nothing was drawn.");
            picture.Save(options.Picture!, PngBitmapEncoderOptions.Default);
            window.Close();
        }, []);
        return 0;
    }
}
