using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>The program's window: the page in the middle, scaled as a whole, and paper around it.</summary>
public sealed class GameWindow : Avalonia.Controls.Window, IDisposable
{
    readonly Page page;
    readonly Loudspeaker loudspeaker = new();

    public FrameClock Clock { get; }

    public GameWindow(Options options)
    {
        Title = Fonts.HaveChinese ? "丹途百年" : "Varnok: please install a Chinese font, for example fonts-lxgw-wenkai";
        (Width, Height) = (options.Width, options.Height);
        (MinWidth, MinHeight) = (360, 640);
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        Background = new ImageBrush(Pictures.Get("景/素纸")) { Stretch = Stretch.UniformToFill };
        var session = Session.OpenForProgram(Machine.Create(loudspeaker));
        page = new Page(session.Stage);
        Content = new Viewbox { Child = page };
        Clock = new FrameClock(this, session.Stage);
        Clock.Stepped += loudspeaker.Tend;
        Opened += (_, _) => Clock.Start();
        Opening.Begin(session, options.View);
    }

    protected override void OnClosed(EventArgs e)
    {
        base.OnClosed(e);
        Dispose();
    }

    public void Dispose()
    {
        page.Leave();
        if (Session.IsOpen) Session.Current.Dispose();
        loudspeaker.Dispose();
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Handled) return;
        var stage = Session.Current.Stage;
        if (e.Key == Key.Escape) stage.PressEscape();
        else if (e.Key == Key.Enter) stage.PressEnter();
        else return;
        e.Handled = true;
    }
}
