namespace Varnok;

/// <summary>A place on the map that a card may belong to.</summary>
public class ExplorePosC_One_D
{
    public string? id;
    public (int x, int y) m_vPos;
}
