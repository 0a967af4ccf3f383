using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Editor;

/// <summary>A green plus on a free cell.</summary>
sealed class NewPlaceMark : TapButton
{
    public const double Size = 74;

    public NewPlaceMark(EM_NewOnePlace place)
    {
        (Width, Height, Padding, MinHeight) = (Size, Size, default, 0);
        var green = (IBrush)Application.Current!.FindResource("MalachiteBrush")!;
        BorderBrush = green;
        Content = new Avalonia.Controls.Shapes.Path
        {
            Data = Geometry.Parse("M18 2V34M2 18H34"),
            Width = 36,
            Height = 36,
            Stroke = green,
            StrokeThickness = 5,
            StrokeLineCap = PenLineCap.Round,
        };
        Model = place;
    }
}
