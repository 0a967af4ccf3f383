using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>The colours of the five elements (五行) and of what two of them make together.</summary>
public static class ElementColour
{
    static readonly Dictionary<string, Color> Colours = new()
    {
        ["金"] = Color.Parse("#B48A33"),
        ["木"] = Color.Parse("#3E7D62"),
        ["水"] = Color.Parse("#3F6F9A"),
        ["火"] = Color.Parse("#B5442F"),
        ["土"] = Color.Parse("#8F6B45"),
        ["雷"] = Color.Parse("#713A5C"),
        ["暗"] = Color.Parse("#33434C"),
    };

    public static bool Has(string element) => Colours.ContainsKey(element);

    public static Color Of(string element) => Colours.GetValueOrDefault(element, Color.Parse("#3F6672"));
}
