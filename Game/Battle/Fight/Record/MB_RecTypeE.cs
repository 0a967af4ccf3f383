namespace Varnok;

/// <summary>
/// Kinds of battle. Those fought on this device are <see cref="Default"/>; a server sends the others.
/// </summary>
public enum MB_RecTypeE { Default, Rank, AtkCity, Fuben, AtkShiLiEnd, PK, QC_PK, YueZhanPK, BiWuPK }
