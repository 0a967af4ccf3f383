namespace Varnok;

/// <summary>How a battle of a story day went, for the hero's log.</summary>
public sealed class BattleResultData
{
    public string _placeName = "";
    public bool _isWin;
    /// <summary>The action that led to it, and who led the other side.</summary>
    public string _paName = "", _otherLeaderPD = "";
}
