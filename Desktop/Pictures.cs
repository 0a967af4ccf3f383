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

    public static Bitmap? Get(string name)
    {
        if (name.Length == 0) return null;
        var picture = Find(name);
        if (picture == null && Missed.TryAdd(name, true)) Journal.Write($"No picture is called \"{name}\".");
        return picture;
    }

    /// <summary>The same for pictures that may well be missing.</summary>
    public static Bitmap? Find(string name) => Known.GetOrAdd(name, key => new Lazy<Bitmap?>(() => Load(key))).Value;

    /// <summary>Loads on a worker what will soon be needed.</summary>
    public static void Prepare(params string[] names) => Task.Run(() => { foreach (var name in names) Get(name); });

    /// <summary>A whole page is baked this wide.</summary>
    const int FullWidth = 1440;

    /// <summary>Places that are no whole page.</summary>
    static readonly HashSet<string> Partial = ["景/卷", "景/笺", "景/长卷"];

    /// <summary>How wide a page can get on this screen. Landscapes are not kept much finer than that: they are what takes the most memory.</summary>
    public static int PageWidth { get; private set; } = FullWidth;

    public static void FitTo(double screenHeight) => PageWidth = (int)Math.Clamp(screenHeight * 9 / 16 * 1.6, 1080, FullWidth);

    static Bitmap? Load(string name)
    {
        foreach (var ending in new[] { ".jpg", ".png" })
        {
            var file = Path.Combine(Folder, name + ending);
            if (!File.Exists(file)) continue;
            if (PageWidth >= FullWidth || !name.StartsWith("景/", StringComparison.Ordinal) || Partial.Contains(name)) return new Bitmap(file);
            using var stream = File.OpenRead(file);
            return Bitmap.DecodeToWidth(stream, PageWidth);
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
