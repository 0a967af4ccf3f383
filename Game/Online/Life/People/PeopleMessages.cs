namespace Varnok;

/// <summary>Looking at others who live in the shared world.</summary>
public static class PeopleMessages
{
    /// <summary>Somebody's sheet, or that of one of his companions.</summary>
    public static readonly Request<WS_FreeRK_One_PD_InfoC, WS_FreeRK_One_PD_InfoRC> Look = new(WS_Enum.WS_FreeRK_One_PD_Info);

    /// <summary>The player has come to a place where others may stand, or has left them.</summary>
    public static readonly Request<WS_FreeStandC, WS_NormalRC> Stand = new(WS_Enum.WS_FreeStand);

    /// <summary>Who else stands there now.</summary>
    public static readonly Push<WS_FreeCompanyRC> Company = new(WS_Enum.WS_FreeCompany, SamePlace.Meet);
}

public sealed class WS_FreeRK_One_PD_InfoC : GameQuestion
{
    /// <summary>Number of the player.</summary>
    public int id;
    /// <summary>One of his companions; empty for himself.</summary>
    public string? sd_name;
    /// <summary>Asked from a line that he wrote: the card offers to report him.</summary>
    public bool isJB;
}

public sealed class WS_FreeRK_One_PD_InfoRC : WS_NormalRC
{
    public M_PData? pd;
    public int id;
    public string? sd_name;
    public bool isJB;
    /// <summary>Somebody plays him; master, pupil or friend of whoever asks; he waits for somebody to fight.</summary>
    public bool isPlayed, isFriend, isWaiting;
    /// <summary>Who above has sent him, if he lives in the other realm. There nobody writes, fights for a stone or takes pupils.</summary>
    public string? home;
    /// <summary>Whoever asks has a master just now, or had this one.</summary>
    public bool hasMaster;
    /// <summary>The slip with which he takes pupils, if he has written one.</summary>
    public string? jym;
    /// <summary>He or she.</summary>
    internal string They => pd is { isFeMale: true } ? "她" : "他";
    /// <summary>His companions.</summary>
    public List<string> pd_sd_list = [];
}

public sealed class WS_FreeStandC
{
    /// <summary>The part of the map.</summary>
    public int part;
    public int x, y;
}

public sealed class WS_FreeCompanyRC
{
    public int x, y;
    /// <summary>The map on which they stand, as this game knows it.</summary>
    internal int part;
    public List<WS_FreeCompanyOne> list = [];
}

/// <summary>Somebody who plays.</summary>
public sealed class WS_FreeCompanyOne
{
    public int id;
    public string n = "";
    /// <summary>His portrait.</summary>
    public string face = "";
}
