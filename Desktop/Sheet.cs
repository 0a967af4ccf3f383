using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop;

/// <summary>One window on the page: its view, how it comes and goes, and the veil over what it covers.</summary>
public sealed class Sheet : Panel
{
    static readonly ImmutableSolidColorBrush VeilColour = new(Color.Parse("#1D262C"), 0.72);

    readonly Window window;
    readonly Control view;
    readonly Panel? veil;

    public Sheet(Window window, Page page)
    {
        this.window = window;
        view = Views.Create(window);
        if (window.Layer is Layer.Card or Layer.Dialog)
        {
            veil = new Panel { Children = { Blurred(page), new Border { Background = VeilColour } } };
            veil.PointerPressed += OnBesidePressed;
            Children.Add(veil);
        }
        else if (window.Layer == Layer.Popup)
        {
            Background = Brushes.Transparent; // a tap beside a popup only closes it
            PointerPressed += OnBesidePressed;
        }
        IsHitTestVisible = window.TakesTaps;
        Children.Add(view);
        window.PropertyChanged += OnWindowChanged;
        Show();
    }

    public void Leave() => window.PropertyChanged -= OnWindowChanged;

    void OnWindowChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is nameof(Window.Appearance) or nameof(Window.IsActive) or nameof(Window.IsLeaving)) Show();
    }

    /// <summary>Cards slide up from below; everything else fades in and grows a little.</summary>
    void Show()
    {
        IsVisible = window.IsActive;
        float there = window.Appearance;
        if (veil != null) veil.Opacity = there;
        view.IsHitTestVisible = !window.IsLeaving;
        if (window.Layer == Layer.Card)
        {
            double rest = 1 - there;
            view.RenderTransform = rest == 0 ? null : new TranslateTransform(0, Page.PageHeight * rest * rest * rest);
        }
        else if (window.Layer is Layer.Top or Layer.Popup or Layer.Dialog)
        {
            view.Opacity = there;
            view.RenderTransform = there == 1 ? null : new ScaleTransform(0.96 + 0.04 * there, 0.96 + 0.04 * there);
        }
    }

    void OnBesidePressed(object? sender, PointerPressedEventArgs e)
    {
        e.Handled = true;
        window.TapGround();
    }

    /// <summary>What lies below, drawn once at a tenth of its size: stretched again it is soft, and costs nothing while it shows.</summary>
    static Image Blurred(Page page)
    {
        const double scale = 0.1;
        var small = new RenderTargetBitmap(new PixelSize((int)(Page.PageWidth * scale), (int)(Page.PageHeight * scale)));
        if (page.IsArrangeValid && page.Bounds.Width > 0)
            using (var brush = small.CreateDrawingContext())
                brush.DrawRectangle(new VisualBrush(page), null, new Rect(0, 0, small.Size.Width, small.Size.Height));
        var image = new Image { Source = small, Stretch = Stretch.Fill };
        RenderOptions.SetBitmapInterpolationMode(image, BitmapInterpolationMode.HighQuality);
        return image;
    }
}
