using System.Collections.Concurrent;
using Avalonia.Markup.Xaml;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Varnok.Desktop;

/// <summary>The baked bitmaps by name: 人/女小07 (people), 物/灵石 (things), 景/家 (places). An unknown name draws nothing.</summary>
public static class Pictures
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Art");
    static readonly ConcurrentDictionary<string, Lazy<Bitmap?>> Known = new();
    static readonly ConcurrentDictionary<string, bool> Missed = new();
    static readonly Dictionary<string, WeakReference<Bitmap>> Places = [];
    static readonly Dictionary<string, Lazy<Bitmap?>> Coming = [];
    static readonly Queue<Bitmap> LastPlaces = [];

    public static Bitmap? Get(string name)
    {
        if (name.Length == 0) return null;
        var picture = Find(name);
        if (picture == null && Missed.TryAdd(name, true)) Journal.Write($"No picture is called \"{name}\".");
        return picture;
    }

    /// <summary>The same for pictures that may well be missing.</summary>
    public static Bitmap? Find(string name) => name.StartsWith("景/", StringComparison.Ordinal) ? FindPlace(name) : Known.GetOrAdd(name, key => new Lazy<Bitmap?>(() => Load(key))).Value;

    /// <summary>A landscape takes fifteen megabytes: only the last few are kept, and those that are on the screen.</summary>
    static Bitmap? FindPlace(string name)
    {
        Lazy<Bitmap?>? coming;
        lock (Places)
        {
            if (Places.TryGetValue(name, out var seen) && seen.TryGetTarget(out var place)) return place;
            if (!Coming.TryGetValue(name, out coming)) Coming[name] = coming = new(() => Load(name));
        }
        var picture = coming.Value; // several may be loaded at once
        lock (Places)
        {
            if (!Coming.Remove(name) || picture == null) return picture;
            Places[name] = new(picture);
            LastPlaces.Enqueue(picture);
            if (LastPlaces.Count > 6) LastPlaces.Dequeue();
            return picture;
        }
    }

    /// <summary>The names of all pictures of a kind, without it.</summary>
    public static IReadOnlyList<string> In(string kind) =>
        Path.Combine(Folder, kind) is var folder && Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)] : [];

    /// <summary>Names that were asked for and have no picture.</summary>
    public static IEnumerable<string> Missing => Missed.Keys;

    static Bitmap? Load(string name) => FileOf(name) is { } file ? new Bitmap(file) : null;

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

/// <summary>The same as a brush: Fill="{d:PictureBrush 景/笺}".</summary>
public sealed class PictureBrushExtension(string name) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider) =>
        new ImageBrush(Pictures.Get(name)) { Stretch = Stretch.UniformToFill, AlignmentY = AlignmentY.Bottom };
}
