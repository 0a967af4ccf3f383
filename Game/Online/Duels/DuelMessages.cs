namespace Varnok;

/// <summary>Fights for practice, and duels that somebody offers to everybody.</summary>
public static class DuelMessages
{
    /// <summary>So many seconds an offer stands.</summary>
    public const int OfferStands = 600;

    /// <summary>Spirit stones of each of the two.</summary>
    public const int Price = 1;

    /// <summary>How strong the player is among the others, and how often he may still spar today.</summary>
    public static readonly Request<WS_FreeHD_GetZDL_RankC, WS_FreeHD_GetZDL_RankRC> Standing = new(WS_Enum.WS_FreeHD_GetZDL_Rank);

    /// <summary>Fights somebody: a spar, or the duel that he offers.</summary>
    public static readonly Request<WS_FreeHD_PK_C, WS_FreeHD_PK_RC> Fight = new(WS_Enum.WS_FreeHD_PK);

    /// <summary>Offers a duel, takes the offer back, and asks how long it stands.</summary>
    public static readonly Request<WS_FreeHD_YueZhanC, WS_FreeHD_YueZhanRC> Offer = new(WS_Enum.WS_FreeHD_YueZhan);
    public static readonly Request<WS_FreeHD_YueZhanC, WS_NormalRC> TakeBack = new(WS_Enum.WS_FreeHD_YueZhan_QX);
    public static readonly Request<WS_FreeHD_YueZhanC, WS_FreeHD_YueZhanRC> State = new(WS_Enum.WS_FreeHD_YueZhan_State);
}

public sealed class WS_FreeHD_GetZDL_RankC : GameQuestion;

public sealed class WS_FreeHD_GetZDL_RankRC : WS_NormalRC
{
    /// <summary>Spars left today, and his place by strength.</summary>
    public int rank_times, rank_num;
}

public sealed class WS_FreeHD_PK_C : GameQuestion
{
    public WS_PK_Type pk_type;
    /// <summary>Calls for somebody to take up his own offer.</summary>
    public bool isCreate;
    /// <summary>Who has offered it.</summary>
    public int pk_id;
}

public sealed class WS_FreeHD_PK_RC : WS_NormalRC
{
    public WS_PK_Type pk_type;
}

public sealed class WS_FreeHD_YueZhanC : GameQuestion;

public sealed class WS_FreeHD_YueZhanRC : WS_NormalRC
{
    /// <summary>Seconds for which the offer still stands; 0 without one.</summary>
    public int wait_t;
}
