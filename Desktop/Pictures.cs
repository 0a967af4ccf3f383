using System.Collections.Concurrent;
using Avalonia;
using Avalonia.Markup.Xaml;
using Avalonia.Media;

namespace Varnok.Desktop;

/// <summary>
/// The baked bitmaps by name: 人/女小07 (people), 物/灵石 (things), 景/家 (places). An unknown name draws nothing.
/// </summary>
public static class Pictures
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Art");
    static readonly ConcurrentDictionary<string, Picture?> Known = new();
    static readonly ConcurrentDictionary<string, bool> Missed = new();

    public static Picture? Get(string name)
    {
        if (name.Length == 0) return null;
        var picture = Find(name);
        if (picture == null && Missed.TryAdd(name, true)) Journal.Write($"No picture is called \"{name}\".");
        return picture;
    }

    /// <summary>The same for pictures that may well be missing.</summary>
    public static Picture? Find(string name) =>
        Known.GetOrAdd(name, key => FileOf(key) is { } file ? new Picture(file) : null);

    /// <summary>The names of all pictures of a kind, without it.</summary>
    public static IReadOnlyList<string> In(string kind) =>
        Path.Combine(Folder, kind) is var folder && Directory.Exists(folder)
            ? [.. Directory.EnumerateFiles(folder).Where(file => !Path.GetFileName(file).StartsWith('.'))
                .Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)] : [];

    /// <summary>Names that were asked for and have no picture.</summary>
    public static IEnumerable<string> Missing => Missed.Keys;

    /// <summary>The file of a picture, for those who paint with it; null when there is none.</summary>
    public static string? FileOf(string name)
    {
        foreach (var ending in new[] { ".jpg", ".webp" })
        {
            var file = Path.Combine(Folder, name + ending);
            if (File.Exists(file)) return file;
        }
        return null;
    }
}

/// <summary>In a view: Source="{d:Picture 物/灵草}".</summary>
public sealed class PictureExtension(string name) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider) => Pictures.Get(name)!;
}

/// <summary>The same as a brush with which a board paints itself: Fill="{d:PictureBrush 景/笺}".</summary>
public sealed class PictureBrushExtension(string name) : MarkupExtension
{
    /// <summary>The brush alone doesn't know how large it will be seen.</summary>
    public static readonly AttachedProperty<Picture?> PaintingProperty = AvaloniaProperty.RegisterAttached<PictureBrushExtension, ImageBrush, Picture?>("Painting");

    public override object ProvideValue(IServiceProvider serviceProvider) =>
        new ImageBrush { [PaintingProperty] = Pictures.Get(name) };
}
