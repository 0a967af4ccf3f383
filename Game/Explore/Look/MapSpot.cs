namespace Varnok;

/// <summary>
/// A place of a map as its painter sees it: the cell, the icon that the tables give it, and what is told of it.
/// </summary>
public readonly record struct MapSpot(string Name, int X, int Y, string Icon = "", string Text = "")
{
    /// <summary>What a place is called before its maker has named it.</summary>
    public const string Unnamed = "新建";
}
