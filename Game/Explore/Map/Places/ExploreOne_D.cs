using Newtonsoft.Json;

namespace Varnok;

/// <summary>One place of a map.</summary>
public sealed class ExploreOne_D
{
    public string name = "", id = "", description = "";
    /// <summary>The cell, for maps that come whole instead of as cell texts.</summary>
    public int[]? pos;
    /// <summary>Cells as "x_y"; nothing leads by them any more.</summary>
    public List<string>? moveTo;
    /// <summary>What the place says when it is entered for the first time.</summary>
    public string firstEnterText = "";
    public string iconFileName = "";
    /// <summary>Position key of the place to which one is carried on at once.</summary>
    public string over_to_pos = "";
    /// <summary>The special resource found here, in the shared world.</summary>
    public FreeSpecialResOne? m_oResOne;
    [JsonIgnore] public (int x, int y) m_vPos;
    [JsonIgnore] public List<(int x, int y)> m_listPos = [];
    /// <summary>What the place becomes for somebody who remembers this.</summary>
    [JsonIgnore] public string LaterMark = "";
    [JsonIgnore] public ExploreOne_D? Later;

    /// <summary>The neighbours to which it is joined; with an empty list all of them.</summary>
    public EOD_To m_oEOD_To = new();

    /// <summary>Takes the cell from <see cref="pos"/>, where the place has one.</summary>
    public void init()
    {
        if (pos is not [int x, int y]) return;
        m_vPos = (x, y);
        m_listPos = [.. (moveTo ?? []).Select(cell => cell.Split('_')).Select(cell => (G_Fun.String2Int(cell[0]), G_Fun.String2Int(cell[1])))];
    }

    /// <summary>
    /// Is there a way between these neighbours? Two places that name nobody are joined; otherwise one of them must name the other.
    /// </summary>
    public bool IsJoined(ExploreOne_D neighbour)
    {
        var (mine, theirs) = (m_oEOD_To.list, neighbour.m_oEOD_To.list);
        return mine.Count + theirs.Count == 0
            || mine.Contains(ExploreManage.getPosS(neighbour.m_vPos)) || theirs.Contains(ExploreManage.getPosS(m_vPos));
    }

    public (int x, int y) getPos() => m_vPos;

    public void setPos((int x, int y) cell)
    {
        m_vPos = cell;
        if (KV.isEditMode) id = ExploreManage.getPosS(cell);
    }
}

/// <summary>Position keys of the neighbours to which a place is joined.</summary>
public sealed class EOD_To { public List<string> list = []; }
