namespace Varnok;

/// <summary>The ladder of a day: six places, empty each morning.</summary>
public static class LadderMessages
{
    public static readonly Request<WS_GetN_RankStateC, WS_GetN_RankStateRC> State = new(WS_Enum.WS_GetN_RankState) { IsAside = true };

    /// <summary>Climbs, or challenges whoever stands in the way.</summary>
    public static readonly Request<WS_DayStartRankC, WS_DayStartRankRC> Climb = new(WS_Enum.WS_DayStartRank);

    /// <summary>The player has won a place.</summary>
    public static readonly Push<WS_RankWinResultC> Won = new(WS_Enum.WS_RankWinResult, RankMa.WS_RankWinResultFun);
}

public sealed class WS_GetN_RankStateC
{
    /// <summary>The calendar's day. The server goes by its own.</summary>
    public int day;
}

public sealed class WS_GetN_RankStateRC
{
    /// <summary>Who stands where.</summary>
    public OrderedDictionary<int, RoleBaseC> dicRole = [];
    /// <summary>The player's place; 0 for none.</summary>
    public int nowIdx;
    public int rankScore;
    /// <summary>Challenges that are left.</summary>
    public int uRankTimes;
}

/// <summary>Somebody on the ladder.</summary>
public sealed class RoleBaseC
{
    public string nickName = "", id = "";
    /// <summary>Experience of cultivation and of the body.</summary>
    public int x, b;
    /// <summary>The tribulations behind him.</summary>
    public int jj;
    public int rank_idx;
}

public sealed class WS_DayStartRankC
{
    public int day;
    /// <summary>The place that is challenged; 0 for the next one.</summary>
    public int o_idx;
}

public sealed class WS_DayStartRankRC
{
    /// <summary>Who meets whom.</summary>
    public string roleID = "", o_roleID = "";
    /// <summary>Why there is no fight; empty when there is one.</summary>
    public string error = "";
    public int addScore, day;
}

public sealed class WS_RankWinResultC
{
    public int WinIdx, addSocre;
}
