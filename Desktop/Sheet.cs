using System.ComponentModel;
using Avalonia;
using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Media.Immutable;
using Avalonia.Platform;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>One window on the page: its view, how it comes and goes, and the veil over what it covers.</summary>
public sealed class Sheet : Panel
{
    static readonly ImmutableSolidColorBrush VeilColour = new(Color.Parse("#1D262C"), 0.72);

    static readonly ImmutableSolidColorBrush DuskColour = new(Color.Parse("#1D262C"), 0.18);

    readonly Window window;
    readonly Control view;
    readonly Panel? veil;

    public Sheet(Window window, Page page)
    {
        this.window = window;
        bool isOfDesk = window.Desk != null;
        view = isOfDesk && window.Desk != window ? new Panel() : Views.Create(window); // the desk itself shows what lies on it
        if (page.IsOnDesk && !isOfDesk && window.Layer is Layer.Main or Layer.Top or Layer.Card or Layer.Dialog)
        {
            veil = new Panel { Children = { new Border { Background = VeilColour, Margin = new(-4 * Page.PageWidth, 0) } } };
            veil.PointerPressed += OnBesidePressed;
            Children.Add(veil);
        }
        else if (window.Layer is Layer.Card or Layer.Dialog)
        {
            // the card of a place takes the player there; any other only darkens the page
            if (window.Place is { scene.Length: > 0 } place)
                veil = new Panel { Children = { new Scenery { Source = Pictures.Get("景/" + place.scene) }, new Border { Background = DuskColour } } };
            else
            {
                veil = new Panel { Children = { new Border { Background = VeilColour } } };
                Dispatcher.UIThread.Post(() => SeeGround(page), DispatcherPriority.Loaded); // once the page below shows what has just happened
            }
            veil.PointerPressed += OnBesidePressed;
            Children.Add(veil);
        }
        else if (window.Layer == Layer.Popup)
        {
            Background = Brushes.Transparent; // a tap beside a popup only closes it
            PointerPressed += OnBesidePressed;
        }
        IsHitTestVisible = window.TakesTaps && (!isOfDesk || window.Desk == window);
        Children.Add(view);
        window.PropertyChanged += OnWindowChanged;
        Show();
    }

    public bool IsLeaving => window.IsLeaving || window.IsDestroyed;

    public bool IsUnread => window.IsUnread;

    /// <summary>What the keyboard had chosen here when another window came. In a list its place counts: the rows may be others by then.</summary>
    public (InputElement Part, Point? InList)? Chosen { get; set; }

    /// <summary>It darkens what it covers.</summary>
    public bool HasVeil => veil != null;

    /// <summary>It keeps fingers off, and what lies below is seen through it.</summary>
    public bool IsClear => window.Layer == Layer.Wait;

    /// <summary>It only lies there until an answer comes: nobody means it when he taps.</summary>
    public bool IsCover => window is WaitingMa;

    /// <summary>Nothing below it is seen.</summary>
    public bool Covers => IsVisible && !IsLeaving && window.Appearance == 1 && Bounds.Width > 0
        && this.GetVisualDescendants().OfType<Scenery>().Any(land => land is { OpacityMask: null, IsEffectivelyVisible: true } && land.Bounds.Size == Bounds.Size);

    /// <summary>Blurs the page below, once no other veil lies between.</summary>
    public void SeeGround(Page page)
    {
        if (veil is not { Children: [Border] } || page.GroundBelow(this) is not { } ground) return;
        page.HideCovered(); // a card that is gone hides the ground no longer
        page.UpdateLayout(); // a map that was just entered has no size before the next picture
        veil.Children.Insert(0, Blurred(ground));
    }

    public void Leave() => window.PropertyChanged -= OnWindowChanged;

    void OnWindowChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is not (nameof(Window.Appearance) or nameof(Window.IsActive) or nameof(Window.IsLeaving)))
            return;
        Show();
        if (Parent is not Page page) return;
        page.HideCovered();
        if (e.PropertyName == nameof(Window.IsActive)) page.GiveKeysToTheFront();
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
        else if (window.Layer is Layer.Top or Layer.Popup or Layer.Dialog or Layer.Wait)
        {
            view.Opacity = there;
            view.RenderTransform = there == 1 ? null : new ScaleTransform(0.96 + 0.04 * there, 0.96 + 0.04 * there);
        }
    }

    void OnBesidePressed(object? sender, PointerPressedEventArgs e)
    {
        e.Handled = true;
        if (window is WinClickShow popup && Below(e) is var (hit, tap) && (popup.IsHint ? hit == null || hit != popup.Tapped : AreAlike(hit, popup.Tapped)))
        {
            popup.GiveWay();
            tap();
        }
        else window.Stage.TapGround();
    }

    /// <summary>What a finger would reach without this window. The ground is nothing, and neither are the places of a map: nobody walks off by closing something.</summary>
    (Widget? Hit, Action Tap)? Below(PointerPressedEventArgs finger)
    {
        if (Parent is not Page page) return null;
        var seen = page.InputHitTest(finger.GetPosition(page), part => part != this) as Visual;
        if (seen?.FindAncestorOfType<InkText>(includeSelf: true) is { Model: { Tapped: not null } label }) return (label, label.Tap);
        return seen?.FindAncestorOfType<Button>(includeSelf: true) is { IsEffectivelyEnabled: true } button and not Explore.MapPlace
            ? (button is TapButton { Model: { } model } ? model : button.DataContext as Widget, new ButtonAutomationPeer(button).Invoke)
            : null;
    }

    /// <summary>Two of one list, such as the goods of a shop: whoever looks at one after the other taps each once.</summary>
    static bool AreAlike(Widget? one, Widget? other) =>
        one != null && one != other && one.GetType() == other?.GetType() && one.GetType() != typeof(BtnC) && one.GetType() != typeof(Label);

    /// <summary>What lies below, drawn small once and blurred: it costs nothing while it shows.</summary>
    static Image Blurred(Sheet ground)
    {
        const double scale = 0.25;
        var size = new PixelSize((int)(Page.PageWidth * scale), (int)(Page.PageHeight * scale));
        var soft = new WriteableBitmap(size, new Vector(96, 96), PixelFormats.Bgra8888, AlphaFormat.Premul);
        using (var small = new RenderTargetBitmap(size, new Vector(96, 96)))
        using (var pixels = soft.Lock())
        {
            // a scale in the picture's resolution would be lost behind the first box shadow
            (ground.RenderTransformOrigin, ground.RenderTransform) = (RelativePoint.TopLeft, new ScaleTransform(scale, scale));
            small.Render(ground);
            ground.RenderTransform = null;
            small.CopyPixels(new PixelRect(size), pixels.Address, pixels.RowBytes * size.Height, pixels.RowBytes);
            Softener.Blur(pixels.Address, pixels.RowBytes, size, times: 3);
        }
        var image = new Image { Source = soft, Stretch = Stretch.Fill };
        RenderOptions.SetBitmapInterpolationMode(image, BitmapInterpolationMode.HighQuality);
        return image;
    }
}
