namespace Varnok;

/// <summary>A move that the story makes for the player: to a part of the map, and there to a cell.</summary>
public sealed class PlayerMoveC
{
    /// <summary>Stands for the part's own start.</summary>
    public const int StartCell = -10000;

    public int toPart;
    public int x = StartCell, y = StartCell;
    /// <summary>
    /// Seconds on the way, 0 for the map's own pace, and before it; without a delay the player is simply there.
    /// </summary>
    public float m_fMoveTime, m_fDelayTime;
    /// <summary>Runs once he has arrived.</summary>
    public Action? m_oEndCB;

    public bool HasCell => x != StartCell && y != StartCell;
}
