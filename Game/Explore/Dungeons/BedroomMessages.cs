namespace Varnok;

/// <summary>The bedroom (卧室 WoShi) of the world above: chores, and journeys that go on while nobody plays.</summary>
public static class BedroomMessages
{
    /// <summary>A journey of idle hours brings something each time so many seconds are over, and waits when it has brought so much.</summary>
    public const int SecondsOfShare = 4 * 60 * 60, MostShares = 3;

    public static readonly Request<WS_TA_WoShiBaseRC> Base = new(WS_Enum.WS_TA_WoShiBase);

    /// <summary>The chores that still need time, and doing one.</summary>
    public static readonly Request<WS_TA_GetRC> Chores = new(WS_Enum.WS_TA_Get);
    public static readonly Request<WS_TA_CompleteC, WS_NormalRC> DoChore = new(WS_Enum.WS_TA_Complete);

    /// <summary>
    /// Where the player goes in idle hours, what he hopes to bring, and whose opportunities he follows.
    /// </summary>
    public static readonly Request<WS_TA_AutoLiLianC, WS_TA_AutoLiLianRC> Journey = new(WS_Enum.WS_TA_AutoLiLian);
    public static readonly Request<WS_TA_SetTargetC, WS_TA_SetTargetRC> Hope = new(WS_Enum.WS_TA_SetTarget);
    public static readonly Request<WS_TA_ChangeJiYuPD_C, WS_TA_SetTargetRC> Follow = new(WS_Enum.WS_TA_ChangeJiYuPD);

    // Dungeons in which the player is somebody at an earlier time (PD = person data, FB = 副本).

    /// <summary>A day is over there.</summary>
    public static readonly Request<WS_F_PDFB_PassRoundC, WS_F_PDFB_PassRoundRC> PassDay = new(WS_Enum.WS_F_PDFB_PassRound);
    public static readonly Request<WS_F_PDFB_XiuLianC, WS_F_PDFB_XiuLianRC> Practise = new(WS_Enum.WS_F_PDFB_XiuLian);
    public static readonly Request<WS_F_PDFB_GetRewardC, WS_NormalRC> Reward = new(WS_Enum.WS_F_PDFB_GetReward);
    public static readonly Request<WS_F_PDFB_ResetC, WS_TA_SetTargetRC> Reset = new(WS_Enum.WS_F_PDFB_Reset);

    /// <summary>Gifts keep him strong there.</summary>
    public static readonly Request<WS_F_PDFB_UP_FT_C, WS_TA_SetTargetRC> Strengthen = new(WS_Enum.WS_F_PDFB_UP_FT);

    /// <summary>From one of his dungeons to the next, or out of it.</summary>
    public static readonly Request<WS_F_PDFB_Enter_LeftC, WS_F_PDFB_Enter_LeftRC> Pass = new(WS_Enum.WS_F_PDFB_Enter_Left);
}

public sealed class WS_TA_WoShiBaseRC : WS_NormalRC
{
    public WoShiBaseRC baseC = new();
    public int nowT;
    /// <summary>How far he has come in each dungeon.</summary>
    public Dictionary<string, FB_WS_D> fb_ws_d = [];
}

public sealed class WoShiBaseRC
{
    /// <summary>The last chore.</summary>
    public string lastTask = "";
    /// <summary>Whose opportunities are followed; empty or 主角 are the player's own.</summary>
    public string jiyu_pd_n = "";
    /// <summary>Where he goes in idle hours, and since when.</summary>
    public string auto_fb_id = "";
    public int fb_t;
}

public sealed class FB_WS_D
{
    public bool isEnd;
    /// <summary>What waits at the end was taken; something was learned there.</summary>
    public bool isTaken, isBegun;
    public string target = "";
    public int ft_rate;
}

public sealed class WS_TA_GetRC : WS_NormalRC
{
    public Dictionary<string, GJ_TaskOne> dicTask = [];
}

/// <summary>A chore that needs time until it can be done again.</summary>
public sealed class GJ_TaskOne
{
    public string ta_id = "", name = "";
    public int flushT;
    /// <summary>Seconds that have passed.</summary>
    public int pass;
}

public sealed class WS_TA_CompleteC
{
    public string n = "";
}

public sealed class WS_TA_AutoLiLianC
{
    public string id = "";
}

public sealed class WS_TA_AutoLiLianRC : WS_NormalRC
{
    public WoShiBaseRC ws_d = new();
    public int nowT;
}

public sealed class WS_TA_SetTargetC
{
    public string id = "", gid_name = "";
}

public sealed class WS_TA_SetTargetRC : WS_NormalRC
{
    public Dictionary<string, FB_WS_D> fb_ws_d = [];
}

public sealed class WS_TA_ChangeJiYuPD_C
{
    public string n = "";
}

public sealed class WS_F_PDFB_PassRoundC;

public sealed class WS_F_PDFB_PassRoundRC : WS_NormalRC
{
    public Dictionary<string, bool> dicFB_Run = [];
}

public sealed class WS_F_PDFB_XiuLianC
{
    /// <summary>心法 or 内功.</summary>
    public string? type;
    /// <summary>Rests instead.</summary>
    public bool isFullHP;
    public int x, y;
}

public sealed class WS_F_PDFB_XiuLianRC : WS_NormalRC
{
    public bool isFullHP;
}

public sealed class WS_F_PDFB_GetRewardC
{
    public string fb_id = "";
}

public sealed class WS_F_PDFB_ResetC
{
    public string n = "";
}

public sealed class WS_F_PDFB_UP_FT_C
{
    public const string Goods = "物品", Jade = "灵玉";

    public string fb_id = "", type = "";
    public int num;
}

public sealed class WS_F_PDFB_Enter_LeftC
{
    public bool isEnter;
    public string fb_id = "";
}

public sealed class WS_F_PDFB_Enter_LeftRC : WS_NormalRC
{
    public bool isEnter;
    public string fb_id = "";
    public WS_SaveFB_C? fb_c;
    /// <summary>Who he is there.</summary>
    public SaveData? m_oFB_SD;
}
