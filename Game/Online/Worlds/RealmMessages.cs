namespace Varnok;

/// <summary>The other realm (异界): worlds in which the children of ancestors make their way, in one of two camps.</summary>
public static class RealmMessages
{
    public static readonly Request<WS_GetRoomListC, WS_GetRoomListRC> Worlds = new(WS_Enum.WS_GetRoomList);

    /// <summary>Sends a child and some goods into a world.</summary>
    public static readonly Request<WS_CreateRoleSaveData4FreeC, WS_GetFreeSaveDataRC> Depart = new(WS_Enum.WS_CreateRole);

    /// <summary>Gives up the character in the other realm.</summary>
    public static readonly Request<WS_NormalRC> Leave = new(WS_Enum.WS_ResetRole4Room);

    /// <summary>Announces the way to the other half of the server: to the ancestor there, or to the child.</summary>
    public static readonly Request<WS_FreeChangeYJ_PreC, WS_FreeChangeYJ_PreRC> Cross = new(WS_Enum.WS_FreeChangeYJ_Pre) { IsTold = refused => refused.tips == NoChild };

    /// <summary>Whoever has nobody there is told so, or can send somebody.</summary>
    public const string NoChild = "你并没有异界子嗣。";

    /// <summary>The child and the world in which it lives.</summary>
    public static readonly Request<WS_GetFreeSaveDataRC> Child = new(WS_Enum.WS_GetFreeSaveData);

    /// <summary>Those whose gifts a relative can have: children who are old enough, and the family that was in the other realm last.</summary>
    public static readonly Request<WS_PD_GetSonSaveRC> Heirs = new(WS_Enum.WS_PD_GetSonSave);

    /// <summary>How the camps stand, in a line of the log.</summary>
    public static readonly Request<WS_NormalRC> News = new(WS_Enum.WS_FreeGetXZJ_Info);

    public static readonly Request<WS_FreeSL_GetInfoRC> Camps = new(WS_Enum.WS_FreeSL_GetInfo);

    public static readonly Request<WS_FreeSL_GetOneInfoC, WS_FreeSL_GetOneInfoRC> Camp = new(WS_Enum.WS_FreeSL_GetOneInfo);

    /// <summary>The camp's map is another one than before.</summary>
    public static readonly Sign MapChanged = new(WS_Enum.WS_FreeFlushMap, ManageWS.WS_FreeFlushMap);

    /// <summary>Climbs the void summit (虚空之巅), which lies in the other half.</summary>
    public static readonly Request<WS_NormalRC> Summit = new(WS_Enum.WS_XK_Enter);
}

public sealed class WS_GetRoomListC
{
    public int id, jj_idx, r_type;
}

public sealed class WS_GetRoomListRC
{
    public int r_type, now;
    public List<WS_GetRoomListRC_One> listR = [];
}

/// <summary>One world.</summary>
public sealed class WS_GetRoomListRC_One
{
    public int startTime, id;
    /// <summary>The realm beyond which nobody grows there.</summary>
    public int jj_idx;
    /// <summary>Elements whose stones are found there.</summary>
    public List<string> wh_list = [];
    /// <summary>The player has somebody there.</summary>
    public bool p_in;
    /// <summary>Everybody's camp: 1 righteous, -1 evil.</summary>
    public Dictionary<string, int> dicZY_PD = [];
}

public sealed class WS_CreateRoleSaveData4FreeC
{
    public int r_id;
    /// <summary>The camp.</summary>
    public int zy;
    public OrderedDictionary<string, int> ChooseGoodsDic = [];
    /// <summary>Who goes; the first one is played.</summary>
    public List<string> ChooseSonList = [];
    /// <summary>What the first one is good at.</summary>
    public CR_ChooseTianFuE m_oE;
    /// <summary>Whose gifts a relative has who goes in a child's place; empty for nobody's.</summary>
    public string m_oSelSonName = "";
}

public sealed class WS_GetFreeSaveDataRC : WS_NormalRC
{
    /// <summary>The save, as JSON.</summary>
    public string sd = "";
    /// <summary>The cities with their owners, as the table of cities has them.</summary>
    public string CityD = "";
    /// <summary>Everybody's camp, as JSON.</summary>
    public string dicZY = "";
    public int now, startTime;
    /// <summary>How many are righteous and how many evil.</summary>
    public int zy, xe;
    public int r_id;
    /// <summary>So much cultivation this world bears.</summary>
    public int end;
    public bool isGameOver;
    public WS_SaveFB_C? fb_c;
    /// <summary>The fight that he was in when his line was lost.</summary>
    public MB_RecData? rec_data;
    public FreeSpecialRes? resD;
    /// <summary>There is no child: back to the ancestor.</summary>
    public bool isNoneSD;
}

public sealed class WS_FreeChangeYJ_PreC
{
    /// <summary>To the ancestor, not to the child.</summary>
    public bool isToFS;
}

public sealed class WS_FreeChangeYJ_PreRC : WS_NormalRC
{
    public bool isToFS;
    public WS_Login4VerifyC? m_oVC;
}

public sealed class WS_PD_GetSonSaveRC : WS_NormalRC
{
    public List<PD_SD> list = [];
}

public sealed class WS_FreeSL_GetInfoRC : WS_NormalRC
{
    public OrderedDictionary<string, WS_FreeSL_GetInfoRC_One> dic = [];
}

public sealed class WS_FreeSL_GetInfoRC_One
{
    public int sum_ft, city_num;
    public string? top_pd_name;
}

public sealed class WS_FreeSL_GetOneInfoC
{
    public int zy;
}

public sealed class WS_FreeSL_GetOneInfoRC : WS_NormalRC
{
    public OrderedDictionary<string, WS_FreeSL_GetOneInfoRC_One> dic = [];
    public OrderedDictionary<string, WS_FreeSL_WH_One> wh_dic = [];
}

public sealed class WS_FreeSL_GetOneInfoRC_One
{
    public int id, cityNum, ft, sl_num, res_city_num;
    public string nick = "";
}

/// <summary>Element stones of a camp.</summary>
public sealed class WS_FreeSL_WH_One
{
    public List<string> pos_list = [];
    public int num, init_num;
}
