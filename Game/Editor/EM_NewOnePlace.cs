namespace Varnok;

/// <summary>Marks a free cell of the map: a tap makes a place of it.</summary>
public sealed class EM_NewOnePlace : BtnC
{
    public EM_NewOnePlace(EM_UIMa desk, (int x, int y) pos) =>
        (Window, m_oPos, cb) = (desk, pos, () => desk.m_oControl.NewPlace(pos));

    public (int x, int y) m_oPos { get; }
}
