namespace Varnok;

/// <summary>Chance encounters (奇遇 QiYu): five may run at a time, and bring something in the end.</summary>
public static class EncounterMessages
{
    public static readonly Request<WS_QY_ListRC> List = new(WS_Enum.WS_QY_List);

    /// <summary>Fetches what one has brought, or hurries it.</summary>
    public static readonly Request<WS_QY_GetOneC, WS_QY_GetOneRC> Take = new(WS_Enum.WS_QY_GetOne);

    /// <summary>Those to choose from, and choosing.</summary>
    public static readonly Request<WS_QY_GetChooseListC, WS_QY_GetChooseListRC> Offers = new(WS_Enum.WS_QY_GetChooseList);
    public static readonly Request<WS_QY_ChooseOneC, WS_QY_ChooseOneRC> Choose = new(WS_Enum.WS_QY_ChooseOne);

    /// <summary>Somebody crosses the player's way.</summary>
    public static readonly Push<WS_QY_EventRC> Met = new(WS_Enum.WS_QY_Event, ManageWS4JZ.WS_QY_Event);

    /// <summary>Whoever was rescued has asked whether to stay for life.</summary>
    public static readonly Request<WS_QY_AnswerC, WS_NormalRC> Answer = new(WS_Enum.WS_QY_Answer);
}

public sealed class WS_QY_ListRC : WS_NormalRC
{
    /// <summary>The running ones by slot, from "0".</summary>
    public Dictionary<string, WS_QY_ListRC_One> sel_dic = [];
    /// <summary>The element dungeon that pays double today; -1 for none.</summary>
    public string wh_fb_name = "-1";
}

public sealed class WS_QY_ListRC_One
{
    public string qy_id = "", name = "";
    /// <summary>Seconds that it still takes, and that it takes as a whole.</summary>
    public int need_t, sum_t;
}

public sealed class WS_QY_GetOneC
{
    public int idx;
    /// <summary>With a stone of luck.</summary>
    public bool isJiaSu;
}

public sealed class WS_QY_GetOneRC : WS_NormalRC
{
    public int idx;
}

public sealed class WS_QY_GetChooseListC
{
    /// <summary>Draws others, for stones of luck.</summary>
    public bool isFlush;
}

public sealed class WS_QY_GetChooseListRC : WS_NormalRC
{
    public OrderedDictionary<string, WS_QY_ListRC_One> dic = [];
    /// <summary>Seconds until there are others.</summary>
    public int NextFlushT;
}

public sealed class WS_QY_ChooseOneC
{
    public int idx;
    public string id = "";
    /// <summary>Only asks what more would cost.</summary>
    public bool isPre;
    /// <summary>Pays that.</summary>
    public bool isPay;
}

public sealed class WS_QY_ChooseOneRC : WS_NormalRC
{
    public bool isPre;
    /// <summary>What the player is asked before he pays.</summary>
    public string ok_s = "";
}

public sealed class WS_QY_EventRC : WS_NormalRC
{
    public const string Rescue = "英雄救美", Wedding = "喜结良缘";

    /// <summary>What happened, and the name of the other one.</summary>
    public string type = "", value1 = "";
    /// <summary>The other one, as long as he doesn't belong to the family.</summary>
    public PD_SD? sd;
}

public sealed class WS_QY_AnswerC
{
    /// <summary>Who has asked.</summary>
    public string n = "";
    public bool isYes;
}
