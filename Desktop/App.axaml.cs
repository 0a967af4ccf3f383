using Avalonia;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Markup.Xaml;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

public partial class App : Application
{
    /// <summary>What the window shall show.</summary>
    public static Beginning? Game { get; set; }

    public override void Initialize()
    {
        AvaloniaXamlLoader.Load(this);
        DragScroll.Enable();
    }

    public override void OnFrameworkInitializationCompleted()
    {
        Sharp.Prepare(["景/家", "景/卷", "景/序"], Options.Current.Width / Page.PageWidth);
        if (ApplicationLifetime is IClassicDesktopStyleApplicationLifetime desktop)
            desktop.MainWindow = new GameWindow(Options.Current, Game!);
        base.OnFrameworkInitializationCompleted();
    }
}
