namespace Varnok;

/// <summary>One group of the contest between the servers (跨服战).</summary>
public sealed class TotalRankOneD
{
    public string id = "", name = "";
    /// <summary>Days of age that belong to it, from the first up to, but without, the last.</summary>
    public int fromDay, toDay;
    /// <summary>Its board.</summary>
    public int idx;
    /// <summary>Spirit stones for the first and for the last place.</summary>
    public int start_ls, end_ls;
    /// <summary>Last place that earns a title.</summary>
    public int end_idx;
    /// <summary>Spirit stones for a won fight.</summary>
    public int win_ls;

    public bool isIn(int day) => fromDay <= day && day < toDay;
}
