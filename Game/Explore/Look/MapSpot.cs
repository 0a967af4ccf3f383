namespace Varnok;

/// <summary>
/// A place of a map as its painter sees it: the cell, the icon that the tables give it, and what is told of it.
/// </summary>
public readonly record struct MapSpot(string Name, int X, int Y, string Icon = "", string Text = "");
