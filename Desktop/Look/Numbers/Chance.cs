using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Look;

/// <summary>The colours of chances and outcomes.</summary>
public static class Chance
{
    static readonly ImmutableSolidColorBrush Good = Of("#2F6E53"), Doubtful = Of("#8A5F12"), Bad = Of("#A83426"), None = Of("#6B675C");

    public static IBrush Brush(double percent) =>
        percent >= 80 ? Good : percent >= 40 ? Doubtful : percent > 0 ? Bad : None;

    static ImmutableSolidColorBrush Of(string colour) => new(Color.Parse(colour));
}
