namespace Varnok;

/// <summary>A file that tells a story.</summary>
public sealed class PlotData
{
    public OrderedDictionary<string, PlotOneData> data = [];

    /// <summary>Reads a story by its name; null when nobody wrote it.</summary>
    public static PlotData? loadNewPlotD(string name) =>
        Manage.getFile(name + ".json") == null ? null : Manage.getTable<PlotData>(name + ".json");
}
