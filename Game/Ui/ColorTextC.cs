namespace Varnok;

/// <summary>A piece of a text, with its colour.</summary>
public sealed record ColorTextC(string s, Rgba col)
{
    /// <summary>The pieces in a row.</summary>
    public static string getColorListS(IEnumerable<ColorTextC> list) =>
        string.Concat(list.Select(piece => UI_Fun.getUILabelString(piece.col, piece.s)));
}
