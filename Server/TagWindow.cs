namespace Varnok.Server;

/// <summary>
/// Lets every number pass once. Requests may overtake each other a little; whoever comes later than 256 others is taken
/// for a copy.
/// </summary>
sealed class TagWindow(int last)
{
    const int Width = 256;

    readonly bool[] seen = new bool[Width];

    /// <summary>Nothing up to here counts any more: who knows what came before the server was started.</summary>
    readonly int floor = last;

    public int Highest { get; private set; } = last;

    public bool Take(int tag)
    {
        if (tag <= floor || tag <= Highest - Width) return false;
        // What lies between the old highest number and the new one has not come yet.
        for (long open = Math.Max(Highest + 1L, tag - Width + 1L); open <= tag; open++) seen[open % Width] = false;
        Highest = Math.Max(Highest, tag);
        if (seen[tag % Width]) return false;
        return seen[tag % Width] = true;
    }
}
