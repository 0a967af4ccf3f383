
namespace Varnok.Desktop.Explore;

/// <summary>The woodcuts of places.</summary>
public static class Marks
{
    /// <summary>What stands for a place on a map.</summary>
    public static string For(string name, string icon) =>
        MapWords.GI().Woodcut(name, icon, mark => Pictures.Find("地/" + mark) != null);

    /// <summary>The woodcut that a name speaks of; none for a name that speaks of nothing drawn.</summary>
    public static Picture? Heard(string name) =>
        For(name, "") is var mark && (mark != MapWords.AnyPlace || name.Contains(mark))
            ? Pictures.Find("地/" + mark)
            : null;

    public static Picture? Picture(string name, string icon) => Pictures.Get("地/" + For(name, icon));
}
