/*
 * Builds the cover in code: when a Splash becomes the data context, its Anywhere button is
 * stretched over the full page and becomes the content, so a tap anywhere reaches that model.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Start;

/// <summary>The cover, which a tap anywhere opens.</summary>
public sealed class SplashView : UserControl
{
    public SplashView() => DataContextChanged += (_, _) => { if (DataContext is Splash cover) Content = Show(cover.Anywhere); };

    static TapButton Show(BtnC anywhere) => new()
    {
        Model = anywhere,
        Classes = { "bare" },
        Width = Page.PageWidth,
        Height = Page.PageHeight,
        VerticalContentAlignment = VerticalAlignment.Stretch,
        Content = Cover.Create(anywhere.Text),
    };
}
