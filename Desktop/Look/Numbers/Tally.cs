using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>A place on a board. The first three hang there as tallies of gold, silver and copper.</summary>
public class Tally : Plaque
{
    public static readonly StyledProperty<int> RankProperty = AvaloniaProperty.Register<Tally, int>(nameof(Rank));

    static readonly (IBrush? Fill, IBrush Line)[] metals = [Metal("#D9A93C", "#7A5720"), Metal("#AEB9BC", "#5D6A6E"), Metal("#C58A5C", "#6B4330")];
    static readonly IBrush thin = Brush.Parse("#668A6420").ToImmutable(), glint = Brush.Parse("#88FFF6DC").ToImmutable();

    readonly TextBlock number = new() { FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };

    public Tally() => (Width, Height, Notch, Inset, HorizontalAlignment, VerticalAlignment, Child) = (54, 62, 8, 4,
        HorizontalAlignment.Left, VerticalAlignment.Center, number);

    public int Rank { get => GetValue(RankProperty); set => SetValue(RankProperty, value); }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != RankProperty) return;
        bool isMetal = Rank >= 1 && Rank <= metals.Length;
        (Fill, Line) = isMetal ? metals[Rank - 1] : (null, thin);
        (InnerLine, Shade, number.Text) = (isMetal ? glint : null, isMetal ? 3 : 0, $"{Rank}");
        number.FontSize = isMetal ? 36 : Rank < 100 ? 28 : 22;
    }

    static (IBrush?, IBrush) Metal(string fill, string line) =>
        (Brush.Parse(fill).ToImmutable(), Brush.Parse(line).ToImmutable());
}
