namespace Varnok;

/// <summary>
/// Contests of the shared world (比武 BiWu): entering one, waiting for an opponent, its boards, and old bouts.
/// </summary>
public static class ContestMessages
{
    public static readonly Request<WS_FreePK_BiWuBaoMingC, WS_NormalRC> Enter = new(WS_Enum.WS_FreePK_BiWuBaoMing);

    /// <summary>The head of a sect enters it for the sects' war.</summary>
    public static readonly Request<WS_NormalRC> EnterSect = new(WS_Enum.WS_FreePK_BiWuBaoMing4ZM);

    /// <summary>Looks for an opponent.</summary>
    public static readonly Request<WS_FreePK_BiWuPiPaiC, WS_NormalRC> Wait = new(WS_Enum.WS_FreePK_BiWuPiPai);

    /// <summary>How long is the queue? It also tells whether the player still waits.</summary>
    public static readonly Request<WS_FreePK_BiWuPiPaiTimeC, WS_FreePK_BiWuPiPaiTimeRC> Queue = new(WS_Enum.WS_FreePK_BiWuPiPaiTime);

    /// <summary>Everything that last week's contests have earned the player.</summary>
    public static readonly Request<WS_NormalRC> Prize = new(WS_Enum.WS_FreePK_GetBiWuJiangLi);

    public static readonly Request<WS_FreePK_GetBiWuRankC, WS_FreePK_GetBiWuRankRC> Board = new(WS_Enum.WS_FreePK_GetBiWuRank);

    /// <summary>Somebody's bouts on the board that was seen last.</summary>
    public static readonly Request<WS_FreePK_GetBiWuZJ_C, WS_FreePK_GetBiWuZJ_RC> Bouts = new(WS_Enum.WS_FreePK_GetBiWuZJ);

    public static readonly Request<WS_FreePK_GetBiWuZJ_RecC, WS_FreePK_GetBiWuZJ_RecRC> Record = new(WS_Enum.WS_FreePK_GetBiWuZJ_Rec);
}

public sealed class WS_FreePK_BiWuBaoMingC
{
    /// <summary>Empty for a realm's contest, 论道 or 跨服战.</summary>
    public string type = "";
    /// <summary>The board.</summary>
    public int idx;
}

public sealed class WS_FreePK_BiWuPiPaiC
{
    /// <summary>The same, or 宗门.</summary>
    public string type = "";
}

public sealed class WS_FreePK_BiWuPiPaiTimeC
{
    /// <summary>The first question.</summary>
    public bool isInit;
    /// <summary>He waits no longer.</summary>
    public bool isGone;
}

public sealed class WS_FreePK_BiWuPiPaiTimeRC : WS_NormalRC
{
    /// <summary>The player's place in the queue, from 0.</summary>
    public int idx;
    /// <summary>Bouts that are being fought.</summary>
    public int battleT;
    /// <summary>His own has begun.</summary>
    public bool isOver;
}

public sealed class WS_FreePK_GetBiWuRankC
{
    /// <summary>Also the player's own place.</summary>
    public bool needMy;
    public int page, idx;
    /// <summary>In the sects' war: whose members; 0 for the sects themselves.</summary>
    public int zm_id;
}

public sealed class WS_FreePK_GetBiWuRankRC : WS_NormalRC
{
    public List<BiWuRankMsg> listMsg = [];
    /// <summary>The player's place (-1 if he hasn't entered), his wins, and how many have entered.</summary>
    public int rank, winT, sum;
    /// <summary>Which of all contests it is.</summary>
    public int BiWuNum;
    public int page, idx, zm_id;
    public string zm_name = "";
    public bool needMy;
}

/// <summary>A place on a contest's board.</summary>
public sealed class BiWuRankMsg
{
    /// <summary>The player's number; 0 for a sect.</summary>
    public int id;
    public int ft, winT, lostT, rank, zm_id;
    /// <summary>Spirit stones that a sect or one of its members gets.</summary>
    public int zm_pd_ls;
    /// <summary>Days since somebody came up.</summary>
    public int daoling;
    public string nick = "";
    /// <summary>Office in the sect; for a sect the name of its head.</summary>
    public string zm_zw = "";
}

public sealed class WS_FreePK_GetBiWuZJ_C
{
    public int id, page;
    public string nick = "";
}

public sealed class WS_FreePK_GetBiWuZJ_RC : WS_NormalRC
{
    public List<BattleRecC> listMsg = [];
    public int page, id, idx;
    public string nick = "";
}

public sealed class WS_FreePK_GetBiWuZJ_RecC
{
    public int save_id, save_idx;
    /// <summary>The game tries a record out by itself.</summary>
    public bool isAutoTest;
}

public sealed class WS_FreePK_GetBiWuZJ_RecRC : WS_NormalRC
{
    /// <summary>The packed record.</summary>
    public string recD = "";
    public bool isAutoTest;
    public int save_idx;
}
