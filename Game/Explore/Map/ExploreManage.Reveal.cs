namespace Varnok;

// Some maps show only what is near. Places and lines further away are hidden.
public sealed partial class ExploreManage
{
    const int SightInIllusion = 3;

    /// <summary>In the shared illusion realm one sees three steps far.</summary>
    public void HideKuang((int x, int y) cell)
    {
        if (F_HuanJing.isHJ()) Reveal(other => Steps(cell, other) <= SightInIllusion);
    }

    /// <summary>On a map that shows one step at a time: the place, its neighbours, and the ways to them.</summary>
    public void HideKuang2((int x, int y) cell) => Reveal(other => Steps(cell, other) <= 1);

    /// <summary>On the way only its two ends are seen.</summary>
    public void HideKuangShow2((int x, int y) pos1, (int x, int y) pos2) =>
        Reveal(other => other == pos1 || other == pos2);

    void Reveal(Func<(int x, int y), bool> isSeen)
    {
        foreach (var place in m_dicKuang.Values) place.IsShown = isSeen(place.getPos());
        foreach (var line in Lines) line.IsShown = isSeen(line.From) && isSeen(line.To);
    }

    static int Steps((int x, int y) one, (int x, int y) other) => Math.Abs(one.x - other.x) + Math.Abs(one.y - other.y);
}
