using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// The nine grades of goods. Text: the game's own colour codes, made readable; tiles: the same hue as a pale wash.
/// </summary>
public static class Grade
{
    public static readonly string[] Codes = ["FFFFFF", "BABABA", "1CBC00", "00C3C3", "C3B100", "C36B00", "EF00A1", "C30083", "A200C3", "7386C6"];

    public static Color Code(int grade) => Color.Parse("#" + (grade is > 0 and < 10 ? Codes[grade] : Codes[0]));
    public static IBrush Text(int grade) => new SolidColorBrush(InkColour.Readable(Code(grade)));
    public static IBrush Wash(int grade)
    {
        var c = InkColour.Readable(Code(grade), contrast: 3);
        return new LinearGradientBrush
        {
            StartPoint = new(0, 0, Avalonia.RelativeUnit.Relative),
            EndPoint = new(0, 1, Avalonia.RelativeUnit.Relative),
            GradientStops = { new(Mix(c, InkColour.Paper, 0.9), 0), new(Mix(c, InkColour.Paper, 0.6), 1) },
        };
    }

    static Color Mix(Color a, Color b, double t) =>
        Color.FromRgb((byte)(a.R + (b.R - a.R) * t), (byte)(a.G + (b.G - a.G) * t), (byte)(a.B + (b.B - a.B) * t));
}
