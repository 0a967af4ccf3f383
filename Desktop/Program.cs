/*
 * Starts the program and turns its outcome into an exit code. Main parses the options first,
 * because the later steps read them from Options.Current, then either writes pictures and returns
 * or prepares App.Game and runs the desktop window until it closes. Faults that get as far as Main
 * become one sentence and a code: 2 for a FormatException, 1 for others.
 */
using Avalonia;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Headless;
using Avalonia.Threading;

namespace Varnok.Desktop;

static class Program
{
    [STAThread]
    static int Main(string[] args)
    {
        try
        {
            Options.Current = Options.Parse(args);
            // Both picture modes return here, before the saves folder is claimed or the journal
            // opened.
            if (Options.Current.Picture != null) return Photographer.Take(Options.Current);
            if (Options.Current.Pictures != null) return Photographer.TakeAll(Options.Current);
            bool isSample = Options.Current is { View: not null } or { IsMeasured: true } or { IsBattle: true };
            // A sample short-circuits past Take, so it runs beside a game that holds the folder.
            // When Take answers false, the journal stays unopened and the window gets the refusal
            // instead of a game.
            bool isFree = isSample || OnlyOne.Take(Computer.PlayersFolder);
            if (isFree) Journal.Open(Computer.PlayersFolder);
            App.Game = isFree ? Beginning.Now(isSample: isSample) : Beginning.Refused(OnlyOne.AlreadyPlayed);
            return Build().StartWithClassicDesktopLifetime(args);
        }
        catch (FormatException problem)
        {
            Console.Error.WriteLine(problem.Message);
            return 2;
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            Journal.Write(Explain(problem));
            return 1;
        }
    }

    /// <summary>Why no window opened, in one sentence.</summary>
    static string Explain(Exception problem)
    {
        // The innermost exception is judged, since wrappers around it would hide the words looked
        // for below.
        var cause = problem.GetBaseException();
        if (cause.Message.Contains("XOpenDisplay", StringComparison.Ordinal))
            return "There is no screen to open a window on: start the game from a desktop session, or set DISPLAY.";
        if (cause.Message.Contains("Default font", StringComparison.Ordinal))
            return "No font is installed. " + Fonts.Advice;
        // The name between the first two quotes is shown: "library 'libX' or" gives libX, and a
        // message without quotes gives nothing.
        if (cause is DllNotFoundException)
            return $"A library that the window needs is missing; on Debian and Ubuntu ./play installs it: {cause.Message.Split('\'').ElementAtOrDefault(1)}";
        return $"The game could not open: {cause.Message}";
    }

    static bool IsOpen => Application.Current?.ApplicationLifetime is IClassicDesktopStyleApplicationLifetime { MainWindow.IsVisible: true };

    static AppBuilder Build() => AppBuilder.Configure<App>().UsePlatformDetect()
        .With(new X11PlatformOptions
        {
            UseRetainedFramebuffer = true, // a third of the CPU without a graphics card
            RenderingMode = Options.Current.IsSoftware ? [X11RenderingMode.Software] : [X11RenderingMode.Glx, X11RenderingMode.Software],
        })
        .AfterSetup(_ =>
        {
            Fonts.Check();
            // A tap or a picture that fails costs the player that tap or picture, not the game.
            Dispatcher.UIThread.UnhandledException += (_, fault) =>
            {
                // Until the main window is visible a fault stays unhandled, so it ends the start
                // and Main can explain it.
                fault.Handled = IsOpen;
                if (fault.Handled) Journal.Count(fault.Exception);
            };
        });

    /// <summary>The same program without a screen, for pictures and tests.</summary>
    public static AppBuilder BuildHeadless() => AppBuilder.Configure<App>().UseSkia().UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });
}
