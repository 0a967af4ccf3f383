using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>A painting of the story in its frame, as wide as the page.</summary>
public class TalePicture : Plaque
{
    const double Wide = 660, Tall = 440;

    public static readonly StyledProperty<Picture?> SourceProperty = AvaloniaProperty.Register<TalePicture, Picture?>(nameof(Source));

    readonly Scenery painting = new() { Width = Wide - 28, Height = (Wide - 28) * Tall / Wide };

    public Picture? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    public TalePicture()
    {
        (Width, Notch, Inset, LineWidth, Shade) = (Wide, 10, 6, 3, 12);
        Fill = (IBrush)Application.Current!.FindResource("SheetBrush")!;
        Line = (IBrush)Application.Current!.FindResource("GoldBrush")!;
        Child = new Border { Margin = new(11), BorderThickness = new(3), BorderBrush = (IBrush)Application.Current!.FindResource("NightBrush")!, Child = painting };
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != SourceProperty) return;
        painting.Source = Source;
        IsVisible = Source != null;
    }
}
