namespace Varnok;

/// <summary>What a companion or relative is to the player.</summary>
public enum PD_SD_E
{
    /// <summary>Party member (队伍).</summary>
    PD_DW,
    PD_Wife,
    PD_Son,
}
