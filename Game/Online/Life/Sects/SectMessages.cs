namespace Varnok;

/// <summary>Sects (宗门 ZongMen): founding and joining them, their offices, and what they teach.</summary>
public static class SectMessages
{
    /// <summary>What it takes to found one: so many stones, and 元婴 at least.</summary>
    public const int PriceOfSect = 1000, LeastRealm = 4;

    /// <summary>Stones that its head pays for an office, and for another threshold; the least that somebody gives to it, and the most on one day.</summary>
    public const int PriceOfOffice = 20, PriceOfThreshold = 10, LeastGift = 10, MostGifts = 1000, StonesForThanks = 5;

    /// <summary>How many stones somebody can still give today, after so many. A rest that is too little for a gift is none.</summary>
    public static int RoomForGifts(int given) => MostGifts - given is >= LeastGift and var room ? room : 0;

    /// <summary>What a head reads who wants to leave the others without one.</summary>
    public const string NeedsHeir = "先把宗主之位交给别人。";

    public static readonly string TooLittle = $"最低数量不能低于{LeastGift}个";

    public static readonly Request<WS_ZM_CreateC, WS_NormalRC> Found = new(WS_Enum.WS_ZM_Create);

    /// <summary>May the player go to his sect?</summary>
    public static readonly Request<WS_NormalRC> GoIn = new(WS_Enum.WS_ZM_In);
    public static readonly Request<WS_ZM_ChaKanC, WS_ZM_ChaKanRC> Look = new(WS_Enum.WS_ZM_ChaKan);

    /// <summary>Appoints somebody or takes his office; a preview only asks who holds which.</summary>
    public static readonly Request<WS_ZM_RenMianC, WS_ZM_RenMianRC> Appoint = new(WS_Enum.WS_ZM_RenMian);
    public static readonly Request<WS_ZM_GetNameC, WS_ZM_GetNameRC> NameOf = new(WS_Enum.WS_ZM_GetName);
    public static readonly Request<WS_ZM_JoinC, WS_ZM_JoinRC> Join = new(WS_Enum.WS_ZM_Join);
    public static readonly Request<WS_ZM_AllPD_C, WS_ZM_AllPD_RC> Members = new(WS_Enum.WS_ZM_AllPD);

    /// <summary>The hall: what the sect knows, and what it studies.</summary>
    public static readonly Request<WS_ZM_WuDaoListC, WS_ZM_WuDaoListRC> Hall = new(WS_Enum.WS_ZM_WuDaoList);
    public static readonly Request<WS_ZM_YanXiC, WS_ZM_YanXiRC> Study = new(WS_Enum.WS_ZM_YanXi);
    public static readonly Request<WS_ZM_XueXiC, WS_ZM_XueXiRC> Learn = new(WS_Enum.WS_ZM_XueXi);
    public static readonly Request<WS_ZM_JuanXianC, WS_ZM_JuanXianRC> Donate = new(WS_Enum.WS_ZM_JuanXian);

    /// <summary>Leaves, or shows somebody else the door.</summary>
    public static readonly Request<WS_ZM_LeaveC, WS_ZM_LeaveRC> Leave = new(WS_Enum.WS_ZM_Leave);
    public static readonly Request<WS_ZM_KuoJianC, WS_ZM_KuoJianRC> Expand = new(WS_Enum.WS_ZM_KuoJian);

    /// <summary>How strong somebody must be to join.</summary>
    public static readonly Request<WS_ZM_SetMinFT_C, WS_NormalRC> SetThreshold = new(WS_Enum.WS_ZM_SetMinFT);
}

public sealed class WS_ZM_CreateC
{
    public string name = "";
}

/// <summary>Asked from a cell of the map.</summary>
public class ZM_BaseC
{
    public int x, y;
}

public sealed class WS_ZM_ChaKanC : ZM_BaseC
{
    /// <summary>The sect; 0 is the player's own.</summary>
    public int checkID;
}

public sealed class WS_ZM_ChaKanRC : WS_NormalRC
{
    public ZM_BaseInfoRC zm_rc = new();
    public int min_ft;
    /// <summary>Whoever asks belongs to none yet.</summary>
    public bool canJoin;
}

/// <summary>What everybody may know about a sect.</summary>
public sealed class ZM_BaseInfoRC
{
    /// <summary>Who holds which office.</summary>
    public OrderedDictionary<string, List<ZM_BaseInfoOne>> dicHX_PD = [];
    public string zm_name = "";
    /// <summary>The skill that it studies.</summary>
    public string yx_name = "";
    public double ls;
    public int numPD, lv, zm_id;
    /// <summary>Spirit energy (灵气), and development (发展度).</summary>
    public int lq, fzd;
}

public sealed class ZM_BaseInfoOne
{
    public int id, ft;
    public string name = "";
}

public sealed class WS_ZM_RenMianC : ZM_BaseC
{
    /// <summary>Only asks.</summary>
    public bool isPre;
    /// <summary>Appoints; otherwise dismisses.</summary>
    public bool isRenM;
    /// <summary>The place in the list of offices.</summary>
    public int idx;
    public int id;
}

public sealed class WS_ZM_RenMianRC : WS_NormalRC
{
    public bool isPre, isRenM;
    public ZM_BaseInfoRC zm_rc = new();
}

public sealed class WS_ZM_GetNameC
{
    public int id, idx;
}

public sealed class WS_ZM_GetNameRC : WS_NormalRC
{
    public string nick = "";
    public int id, idx;
}

public sealed class WS_ZM_JoinC
{
    public int zm_id;
    /// <summary>Only asks for its name.</summary>
    public bool isCheck;
}

public sealed class WS_ZM_JoinRC : WS_NormalRC
{
    public bool isCheck;
    public string name = "";
}

public sealed class WS_ZM_AllPD_C
{
    public int zm_id, page;
}

public sealed class WS_ZM_AllPD_RC : WS_NormalRC
{
    public List<WS_ZM_AllPD_One> list = [];
    public int page;
    /// <summary>The asker is its head.</summary>
    public bool isZongZhu;
}

public sealed class WS_ZM_AllPD_One
{
    public string nick = "";
    /// <summary>Power, contribution now and in all, account.</summary>
    public int ft, gx, max_gx, id;
    /// <summary>Days since he was here; only the head is told.</summary>
    public int loginDay;
}

public sealed class WS_ZM_WuDaoListC : ZM_BaseC
{
    /// <summary>To learn; otherwise to choose what the sect studies.</summary>
    public bool isLearn;
}

public sealed class WS_ZM_WuDaoListRC : WS_NormalRC
{
    /// <summary>What the sect knows.</summary>
    public OrderedDictionary<string, ZM_SkillC> dic = [];
    /// <summary>The sect's stones and energy, the player's contribution, the most energy it holds, its level.</summary>
    public int ls, lq, gx, max_lq, lv;
    public string yx_name = "";
    public bool isLearn;
    /// <summary>Those who are new pay more.</summary>
    public float rate = 1;
}

public sealed class WS_ZM_YanXiC
{
    public string name = "";
    /// <summary>Studies nothing from now on.</summary>
    public bool isQX;
}

public sealed class WS_ZM_YanXiRC : WS_NormalRC
{
    /// <summary>The sect has learned something new.</summary>
    public bool isFlush;
    public bool isQX;
    public int ls, lq;
}

public sealed class WS_ZM_XueXiC
{
    public string name = "", pd_name = "";
}

public sealed class WS_ZM_XueXiRC : WS_NormalRC
{
    public int lq, gx;
}

public sealed class WS_ZM_JuanXianC
{
    public int num;
}

public sealed class WS_ZM_JuanXianRC : WS_NormalRC
{
    /// <summary>Stones given, and contribution gained.</summary>
    public int ls, gx;
}

public sealed class WS_ZM_LeaveC
{
    public bool isZhuChu;
    public int id;
}

public sealed class WS_ZM_LeaveRC : WS_NormalRC
{
    public bool isZhuChu;
    public int id;
}

public sealed class WS_ZM_KuoJianC
{
    /// <summary>Only asks for the price.</summary>
    public bool pre;
}

public sealed class WS_ZM_KuoJianRC : WS_NormalRC
{
    public int ls, fzd;
    public bool pre;
}

public sealed class WS_ZM_SetMinFT_C
{
    public int ft;
}
