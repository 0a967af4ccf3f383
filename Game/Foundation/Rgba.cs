namespace Varnok;

/// <summary>A colour; each part goes from 0 to 1.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba Red = new(1, 0, 0), Green = new(0, 1, 0), Magenta = new(1, 0, 1), White = new(1, 1, 1),
        Cyan = new(0, 1, 1), Yellow = new(1, 0.92156863f, 0.015686275f), Orange = new(1, 0.5176471f, 0), Azure = new(0, 0.8352941f, 1);

    /// <summary>RRGGBB, as labels and coloured texts want it.</summary>
    public string Hex => G_Fun.color2String(this)[..6];
}
