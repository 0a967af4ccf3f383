namespace Varnok;

/// <summary>The auction house (拍卖 PaiMai) above, where players sell to each other.</summary>
public static class AuctionMessages
{
    /// <summary>How many lots there are of each kind of goods.</summary>
    public static readonly Request<WS_FreePM_BaseTypeRC> Kinds = new(WS_Enum.WS_FreePM_BaseType);

    /// <summary>What is on sale of a kind: each thing once, with its cheapest lot.</summary>
    public static readonly Request<WS_FreePM_GID_TypeC, WS_FreePM_GID_TypeRC> OfKind = new(WS_Enum.WS_FreePM_GID_Type);

    /// <summary>The lots of one thing, eight to a page.</summary>
    public static readonly Request<WS_FreePM_GID_NameC, WS_FreePM_GID_NameRC> OfName = new(WS_Enum.WS_FreePM_GID_Name);

    /// <summary>One lot with its bids.</summary>
    public static readonly Request<WS_FreePM_GID_BuyOneC, WS_FreePM_GID_BuyOneRC> Look = new(WS_Enum.WS_FreePM_GID_BuyOne);
    public static readonly Request<WS_FreePM_JingPaiC, WS_FreePM_JingPaiRC> Bid = new(WS_Enum.WS_FreePM_JingPai);
    public static readonly Request<WS_FreePM_SellC, WS_NormalRC> Sell = new(WS_Enum.WS_FreePM_Sell);

    /// <summary>Watches a lot from now on, or no longer.</summary>
    public static readonly Request<WS_FreePM_GuanZhuC, WS_FreePM_GuanZhuRC> Watch = new(WS_Enum.WS_FreePM_GuanZhu);
    public static readonly Request<WS_FreePM_GuanZhuListC, WS_FreePM_GuanZhuListRC> Watched = new(WS_Enum.WS_FreePM_GuanZhuList);

    /// <summary>No longer watches what is over.</summary>
    public static readonly Request<WS_FreePM_GuanZhuListRC> ForgetOver = new(WS_Enum.WS_FreePM_OneKeyQuXiao);

    /// <summary>Somebody has bid.</summary>
    public static readonly Push<WS_FreePM_FlushJP_RC> HasBid = new(WS_Enum.WS_FreePM_FlushJP, PM_Ma.WS_FreePM_FlushJP);
}

/// <summary>One lot.</summary>
public sealed class PaiMaiC
{
    public GoodsInfoData gid = new();
    /// <summary>Catalogue name, of a forged piece that of its recipe.</summary>
    public string name = "";
    /// <summary>The highest bid so far, and what it began with.</summary>
    public int max_m, start_m;
    public int num;
    public bool isOver;
    /// <summary>Since when it is on sale, in Unix seconds, and for how many more.</summary>
    public int t, lave_t;
    /// <summary>Traded quickly (快速交易), for a higher fee.</summary>
    public bool isYKJ;
}

public sealed class PaiMaiMsgC
{
    public int pm_id;
    public PaiMaiC pm_c = new();
}

/// <summary>One bid.</summary>
public sealed class PaiMaiOneC
{
    public string nick = "";
    public int p_id, m;
    /// <summary>When, in Unix seconds.</summary>
    public int t;
}

public sealed class PM_InfoNumC
{
    public int n;
}

public sealed class WS_FreePM_BaseTypeRC : WS_NormalRC
{
    public OrderedDictionary<string, PM_InfoNumC> dic = [];
}

public sealed class WS_FreePM_GID_TypeC
{
    public string type = "";
}

public sealed class WS_FreePM_GID_TypeRC : WS_NormalRC
{
    public List<PaiMaiMsgC> list = [];
}

public sealed class WS_FreePM_GID_NameC
{
    public string n = "";
    public int page;
    /// <summary>He reads that page already: when nothing is left on it, he wants the first one.</summary>
    public bool isAgain;
    /// <summary>Bounds of the price; 0 is none.</summary>
    public int min, max;
    /// <summary>Only pieces of a set (套装 TaoZhuang).</summary>
    public bool isTZ;
}

public sealed class WS_FreePM_GID_NameRC : WS_NormalRC
{
    public List<PaiMaiMsgC> list = [];
    public int page;
}

public sealed class WS_FreePM_GID_BuyOneC : GameQuestion
{
    public int pm_id;
}

public sealed class WS_FreePM_GID_BuyOneRC : WS_NormalRC
{
    /// <summary>The bids, oldest first.</summary>
    public List<PaiMaiOneC> list_His = [];
    public PaiMaiMsgC msgC = new();
    /// <summary>Who sells it.</summary>
    public string nick = "";
    /// <summary>Seconds left.</summary>
    public int t;
    /// <summary>The player watches it.</summary>
    public bool isGZ;
    /// <summary>It is his own, or nobody has bid more than he. Names don't tell: in the other half somebody may have his.</summary>
    public bool isOwn, isTop;
}

public sealed class WS_FreePM_JingPaiC : GameQuestion
{
    public int pm_id, m;
}

public sealed class WS_FreePM_JingPaiRC : WS_NormalRC
{
    public int pm_id;
    public List<PaiMaiOneC> m_oSeverPM_ListRC = [];
    public int max_m, t;
}

public sealed class WS_FreePM_SellC : GameQuestion
{
    /// <summary>Bag key.</summary>
    public string n = "";
    /// <summary>What it begins with.</summary>
    public int ls;
    public int num;
    public bool isYKJ;
}

public sealed class WS_FreePM_GuanZhuC : GameQuestion
{
    public bool isGZ;
    public int pm_id;
}

public sealed class WS_FreePM_GuanZhuRC : WS_NormalRC
{
    public bool isGZ;
}

public sealed class WS_FreePM_GuanZhuListC : GameQuestion;

public sealed class WS_FreePM_GuanZhuListRC : WS_NormalRC
{
    public List<PaiMaiMsgC> list = [];
    /// <summary>Who sells each of them.</summary>
    public List<string> listNick = [];
    /// <summary>Who has bid the most for each of them; empty where nobody has.</summary>
    public List<string> listTop = [];
    /// <summary>The lots for which it is the player himself.</summary>
    public List<int> own_top = [];
    /// <summary>Watched lots that are no more.</summary>
    public List<int> del_list = [];
}

public sealed class WS_FreePM_FlushJP_RC
{
    public string pd_n = "", gid_n = "";
    public int pm_id, ls;
    /// <summary>The player doesn't watch it, and has only looked at it.</summary>
    public bool isUnGZ;
}
