using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>The program's window: the page in the middle, scaled as a whole, and the long scroll below it.</summary>
public sealed class GameWindow : Avalonia.Controls.Window, IDisposable
{
    const int IconSize = 64;

    readonly Options options;
    readonly Loudspeaker loudspeaker;
    /// <summary>Where the page lies; things above it move freely.</summary>
    public Panel Room { get; } = new() { Width = Page.PageWidth, Height = Page.PageHeight };
    Page? page;
    Session session;
    bool isKeyHeld, isWide;

    /// <summary>How large the window was, and where it stood, before the editor made it wide.</summary>
    (Size Size, PixelPoint? Place) narrow = (new(Options.PageWidth, Options.PageHeight), null);

    public FrameClock Clock { get; }

    /// <summary>The game already starts on a worker while the window is built.</summary>
    public GameWindow(Options options, Beginning game)
    {
        (this.options, isWide) = (options, options.IsEditor);
        (session, loudspeaker) = (game.Session, game.Loudspeaker);
        Title = Fonts.HaveChinese ? "丹途百年" : "Varnok";
        (Width, Height) = (options.Width, options.Height);
        (MinWidth, MinHeight) = (360, 640);
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        Background = Brushes.Transparent;
        RenderOptions.SetBitmapInterpolationMode(Room, BitmapInterpolationMode.LowQuality);
        var around = Around();
        around.IsVisible = false;
        // A page that fills the window hides it.
        SizeChanged += (_, e) => around.IsVisible = Math.Abs(e.NewSize.Width * Page.PageHeight - e.NewSize.Height * Page.PageWidth) > Page.PageHeight;
        SizeChanged += (_, _) => Dispatcher.UIThread.Post(() => page?.Refit(), DispatcherPriority.Loaded);
        Content = new Panel
        {
            Children =
            {
                around,
                new Viewbox { ClipToBounds = false, Child = new Panel { Width = Page.PageWidth, Height = Page.PageHeight, Children = { Shade(1), Shade(0), Room } } },
            },
        };
        if (Pictures.Get("物/印") is { } seal) Icon = new WindowIcon(seal.At(IconSize));
        Clock = new FrameClock(this);
        Clock.Stepped += loudspeaker.Tend;
        Clock.Stepped += DragScroll.Step;
        Opened += (_, _) =>
        {
            Clock.Start();
            if (options is { IsEditor: true, Picture: null }) FitScreen();
        };
        _ = Show(game.Session, game.Started);
    }

    /// <summary>The editor's desk is wide; whoever comes back from it finds the window as he left it.</summary>
    void FitTo(World world)
    {
        bool isDesk = world == World.Editor;
        if (isDesk == isWide) return;
        isWide = isDesk;
        if (WindowState != WindowState.Normal) return;
        if (isDesk) narrow = (new(Width, Height), Position);
        (Width, Height) = isDesk ? new Size(Options.DeskWidth, Options.DeskHeight) : narrow.Size;
        if (!isDesk && narrow.Place is { } place) Position = place;
        else if (Screens.ScreenFromWindow(this) is { } screen)
            Position = screen.WorkingArea.CenterRect(new PixelRect(PixelSize.FromSize(new(Width, Height), screen.Scaling))).Position;
        FitScreen();
    }

    /// <summary>The editor's wide window may be too wide for a small screen.</summary>
    void FitScreen()
    {
        if (Screens.ScreenFromWindow(this) is not { } screen) return;
        var room = screen.WorkingArea.Size.ToSize(screen.Scaling);
        if (room.Width >= Width && room.Height >= Height) return;
        (Width, Height, Position) = (Math.Min(Width, room.Width), Math.Min(Height, room.Height), screen.WorkingArea.Position);
    }

    /// <summary>The long scroll on which the page lies, seen beside it in a wide window.</summary>
    static Viewbox Around()
    {
        var scroll = Pictures.Get("景/长卷");
        return new Viewbox { Stretch = Stretch.UniformToFill, Child = new Scenery { Source = scroll, Width = scroll?.Size.Width ?? 1, Height = scroll?.Size.Height ?? 1 } };
    }

    /// <summary>What the page throws on the scroll below it, left (1) or right (0).</summary>
    static Border Shade(int left) => new()
    {
        Margin = left == 1 ? new(-36, 0, Page.PageWidth, 0) : new(Page.PageWidth, 0, -36, 0),
        Background = new LinearGradientBrush
        {
            StartPoint = new(left, 0, RelativeUnit.Relative),
            EndPoint = new(1 - left, 0, RelativeUnit.Relative),
            GradientStops = { new(Color.Parse("#6E4A3A1E"), 0), new(Color.Parse("#264A3A1E"), 0.4), new(Color.Parse("#004A3A1E"), 1) },
        },
    };

    /// <summary>Waits for the game to be ready and shows it; meanwhile the cover lies open.</summary>
    async Task Show(Session next, Task started)
    {
        Clock.Stage = null;
        page?.Leave();
        Room.Children.Clear();
        var words = Cover.Words(Fonts.HaveChinese ? "" : Fonts.Missing);
        if (!started.IsCompleted || !Fonts.HaveChinese) Room.Children.Add(Cover.Create(words));
        if (!Fonts.HaveChinese) return;
        void TellProgress() => words.Text = Loading.Progress(next.Loaded);
        Clock.Stepped += TellProgress;
        try
        {
            await started;
            Show(next);
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            Journal.Write(problem is TableException ? problem.Message : problem.ToString());
            Clock.Stage = null;
            Room.Children.Clear();
            Room.Children.Add(Cover.Create((problem is TableException ? "有一张表读不懂，游戏无法开始：\n" : "游戏无法开始：\n") + problem.Message));
        }
        finally { Clock.Stepped -= TellProgress; }
    }

    void Show(Session next)
    {
        session = next;
        FitTo(next.World);
        session.Stage.Failed += Journal.Count;
        session.Left = Close;
        session.Replaced = (another, ready) =>
        {
            Beginning.Note(another);
            Dispatcher.UIThread.Post(() => _ = Show(another, ready));
        };
        session.Stage.Add(new Loading(() => Splash.Open(Enter)));
        session.Stage.Step();
        Room.Children.Clear();
        Room.Children.Add(page = new Page(session.Stage, isOnDesk: session.World == World.Editor));
        Clock.Stage = session.Stage;
    }

    void Enter()
    {
        _ = new Conductor(session.Stage);
        Worlds.Enter(session);
        if (options.IsMeasured) _ = Measuring.Run(this);
        if (options is { View: null, IsBattle: false }) return;
        Dispatcher.UIThread.Post(() => // it lies above the main screen
        {
            Samples.Close();
            UpdateLayout();
            if (options.IsBattle) Samples.Trial();
            else Samples.Open(options.View!);
        }, DispatcherPriority.ApplicationIdle);
    }

    /// <summary>The editor may have something to ask first.</summary>
    protected override void OnClosing(WindowClosingEventArgs e)
    {
        base.OnClosing(e);
        if (e.CloseReason == WindowCloseReason.WindowClosing && Session.IsOpen && EM_UIMa.GI()?.MayLeave(Close) == false) e.Cancel = true;
    }

    protected override void OnClosed(EventArgs e)
    {
        base.OnClosed(e);
        Dispose();
    }

    public void Dispose()
    {
        page?.Leave();
        session.Dispose();
        loudspeaker.Dispose();
    }

    protected override void OnKeyUp(KeyEventArgs e)
    {
        base.OnKeyUp(e);
        isKeyHeld = false;
    }

    /// <summary>Esc and Enter count once for each press: a key held down must not run through the years.</summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        bool isRepeated = isKeyHeld;
        isKeyHeld = e.Key is Key.Escape or Key.Enter;
        base.OnKeyDown(e);
        if (isRepeated && isKeyHeld) return;
        if (e.Handled || Clock.Stage is not { } stage) return;
        if (e.Key == Key.Escape) stage.PressEscape();
        else if (e.Key == Key.Enter) stage.PressEnter();
        else if (page?.Scroll(e.Key) != true) return;
        e.Handled = true;
    }
}
