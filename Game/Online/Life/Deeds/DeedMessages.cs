namespace Varnok;

/// <summary>What one does at the places of the world above.</summary>
public static class DeedMessages
{
    /// <summary>What the children in the other realm have put aside, and taking it.</summary>
    public static readonly Request<WS_FreeFS_GetSonLS_RC> Basket = new(WS_Enum.WS_FreeFS_GetSonLS);
    public static readonly Request<WS_FreeFS_NaQuSonLS_C, WS_NormalRC> TakeBasket = new(WS_Enum.WS_FreeFS_NaQuSonLS);

    /// <summary>How often one may still search for spirit stones today, and searching.</summary>
    public static readonly Request<WS_FreeFS_GetTX_T_RC> SearchesLeft = new(WS_Enum.WS_FreeFS_GetTX_T);
    public static readonly Request<WS_FreeFS_NaQuSonLS_C, WS_NormalRC> Search = new(WS_Enum.WS_FreeFS_TanXunLS);

    /// <summary>A permit costs more the more others have fought the day before.</summary>
    public const int CheapestPermit = 5, Alms = 3;

    /// <summary>A permit for a duel, or some stones for a beggar.</summary>
    public static readonly Request<WS_FreeFS_JueDouXuKeC, WS_FreeFS_JueDouXuKeRC> Permit = new(WS_Enum.WS_FreeFS_JueDouXuKe);

    /// <summary>Ponders the sword's trace on a wall; it may go wrong.</summary>
    public static readonly Request<WS_NormalRC> Ponder = new(WS_Enum.WS_FreeFS_CanWuJS);

    /// <summary>How old somebody is up here, which decides where he may compete.</summary>
    public static readonly Request<WS_XK_GetDaoLingRC> Age = new(WS_Enum.WS_XK_GetDaoLing);

    /// <summary>How gifted somebody is for each element; found out once in a life.</summary>
    public static readonly Request<WS_WH_JianDingRC> Appraise = new(WS_Enum.WS_WH_JianDing);

    /// <summary>Gives back the attribute points that were spent, once in a life.</summary>
    public static readonly Request<WS_NormalRC> ResetPoints = new(WS_Enum.WS_MI_ChongZhiJiaDian);

    /// <summary>How trade goes up here, and the player's share of it.</summary>
    public static readonly Request<WS_EC_GetInfoRC> Economy = new(WS_Enum.WS_EC_GetInfo);
    public static readonly Request<WS_EC_GetLS_C, WS_NormalRC> TakeShare = new(WS_Enum.WS_EC_GetLS);

    /// <summary>What the player has done today, and how often. A new day is told at midnight.</summary>
    public static readonly Push<WS_FreeTodayRC> Today = new(WS_Enum.WS_FreeToday, ManageWS.HearOfToday);
}

public sealed class WS_FreeTodayRC
{
    public Dictionary<string, int> dic = [];
    /// <summary>When the next day begins there, in Unix seconds.</summary>
    public int until;
    /// <summary>The number of the day that ends then; 0 from an older server.</summary>
    public int day;
    /// <summary>How often he may still speak to everybody, and the element that is stronger: empty from an older server.</summary>
    public int ChatTime;
    public string m_sFengShui = "";
}

public sealed class WS_FreeFS_GetSonLS_RC : WS_NormalRC
{
    /// <summary>Goods and how many.</summary>
    public OrderedDictionary<string, double> m_oDic = [];
}

public sealed class WS_FreeFS_NaQuSonLS_C : GameQuestion;

public sealed class WS_FreeFS_GetTX_T_RC : WS_NormalRC
{
    public int t;
}

public sealed class WS_FreeFS_JueDouXuKeC
{
    /// <summary>Only asks for the price.</summary>
    public bool isCheck;
    /// <summary>A permit; otherwise the beggar.</summary>
    public bool isJD;
    /// <summary>The price that he was told. If it has gone up since, he is asked again.</summary>
    public double ls;
}

public sealed class WS_FreeFS_JueDouXuKeRC : WS_NormalRC
{
    public double ls;
    public bool isCheck, isJD;
}

public sealed class WS_XK_GetDaoLingRC : WS_NormalRC
{
    /// <summary>The group of the contest; 0 when too young.</summary>
    public int idx;
    /// <summary>When he came up, in Unix seconds.</summary>
    public int birthT;
    /// <summary>Years of the game since then.</summary>
    public float year;
}

public sealed class WS_WH_JianDingRC : WS_NormalRC
{
    public OrderedDictionary<string, int> m_oDicZZ = [];
    /// <summary>On average; 0 when it was known already.</summary>
    public int avg_num;

    /// <summary>The least and the most that somebody of a gift for cultivation finds.</summary>
    public static (int Least, int Most) Range(int gift)
    {
        const int spread = 20;
        return (Math.Clamp(gift - spread, 1, Gains.MostGift), Math.Clamp(gift + spread, 1, Gains.MostGift));
    }
}

public sealed class WS_EC_GetInfoRC : WS_NormalRC
{
    /// <summary>Trade as it was usual is 100.</summary>
    public double jj_zhishu;
    /// <summary>The player's share of the auctions' fees: what may be taken today, and what is there.</summary>
    public int pm_ls, un_get_pm_ls;
    /// <summary>What comes back for jade that was spent.</summary>
    public int un_get_xy_ls, xy_ls;
    /// <summary>Among how many the fees are shared.</summary>
    public int pm_pd_count;
}

public sealed class WS_EC_GetLS_C
{
    /// <summary>拍卖 or 仙玉.</summary>
    public string type = "";
}
