namespace Varnok.Desktop;

/// <summary>What can be written behind the program's name.</summary>
/// <param name="View">--view NAME: one window alone, with sample content.</param>
/// <param name="Picture">--picture FILE: write the picture of the first screen and end; needs no display.</param>
/// <param name="Pictures">--pictures FOLDER: write a picture of every screen there is and end.</param>
/// <param name="IsSoftware">--software: draw without the graphics card.</param>
/// <param name="IsMeasured">--measure: print how quick the window is, and end.</param>
/// <param name="IsBattle">--battle: a fight against two strangers, for trying things out; nothing of it is kept.</param>
/// <param name="IsEditor">--edit: the editor, where maps and tales are made.</param>
/// <param name="Width">--size WIDTHxHEIGHT of the window.</param>
/// <param name="Height">The same.</param>
public sealed record Options(string? View, string? Picture, string? Pictures, bool IsSoftware, bool IsMeasured,
    bool IsBattle, bool IsEditor, int Width, int Height)
{
    /// <summary>The editor's window, and that of the game.</summary>
    public const int DeskWidth = 1600, DeskHeight = 900, PageWidth = 540, PageHeight = 960;

    public static Options Current { get; set; } = new(null, null, null, false, false, false, false, PageWidth, PageHeight);

    public static Options Parse(string[] args)
    {
        var options = Current;
        for (int i = 0; i < args.Length; i++)
        {
            string Next() =>
                ++i < args.Length ? args[i] : throw new FormatException($"{args[i - 1]} needs a word behind it.");
            options = args[i] switch
            {
                "--view" => options with { View = Next() },
                "--picture" => options with { Picture = Next() },
                "--pictures" => options with { Pictures = Next() },
                "--software" => options with { IsSoftware = true },
                "--measure" => options with { IsMeasured = true },
                "--edit" => options with { IsEditor = true, Width = DeskWidth, Height = DeskHeight },
                "--battle" => options with { IsBattle = true },
                "--size" when Next().Split('x') is [var w, var h] && int.TryParse(w, out int width) && int.TryParse(h, out int height) =>
                    options with { Width = width, Height = height },
                _ => throw new FormatException($"Unknown: {args[i]}. Known are --view NAME, --picture FILE, --pictures FOLDER, --software, --battle, --edit, --size 540x960."),
            };
        }
        if (options is { IsEditor: true } and ({ View: not null } or { Pictures: not null } or { IsBattle: true } or { IsMeasured: true }))
            throw new FormatException("--edit goes only with --picture, --software and --size.");
        if (options.View != null) Samples.MustKnow(options.View);
        return options;
    }
}
