using Avalonia;
using Avalonia.Headless;

namespace Varnok.Desktop;

static class Program
{
    [STAThread]
    static int Main(string[] args)
    {
        try { Options.Current = Options.Parse(args); }
        catch (FormatException problem) { Console.Error.WriteLine(problem.Message); return 2; }

        if (Options.Current.Picture != null) return Photographer.Take(Options.Current);
        App.Game = Beginning.Now();
        try { return Build().StartWithClassicDesktopLifetime(args); }
        catch (Exception problem) when (OperatingSystem.IsLinux() && problem.ToString().Contains("XOpenDisplay", StringComparison.Ordinal))
        {
            Console.Error.WriteLine("There is no screen to open a window on: start the game from a desktop session, or set DISPLAY.");
            return 1;
        }
    }

    static AppBuilder Build() => AppBuilder.Configure<App>().UsePlatformDetect()
        .With(new X11PlatformOptions
        {
            UseRetainedFramebuffer = true, // a third of the CPU without a graphics card
            RenderingMode = Options.Current.IsSoftware ? [X11RenderingMode.Software] : [X11RenderingMode.Glx, X11RenderingMode.Software],
        })
        .AfterSetup(_ => Fonts.Check());

    /// <summary>The same program without a screen, for pictures and tests.</summary>
    public static AppBuilder BuildHeadless() => AppBuilder.Configure<App>().UseSkia().UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });
}
