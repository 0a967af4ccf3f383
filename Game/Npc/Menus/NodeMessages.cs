namespace Varnok;

/// <summary>
/// Nodes of menus that the world above decides about: their prices, their rewards, what is remembered.
/// </summary>
public static class NodeMessages
{
    public static readonly Request<WS_FreeFB_RunOneC, WS_FreeFB_RunOneRC> Run = new(WS_Enum.WS_FreeFB_RunOne)
    {
        IsTold = refused => ActionBtnClick.HasJade(refused.tb.tb_idx, refused.tb.tb_num), // he is offered to give that
    };

    /// <summary>What somebody is looking for today.</summary>
    public static readonly Request<WS_FreeFB_GetCostN_C, WS_FreeFB_GetCostN_RC> Errand = new(WS_Enum.WS_FreeFB_GetCostN);

    /// <summary>Lets him look for something else.</summary>
    public static readonly Request<WS_FreeFB_GetCostN_C, WS_NormalRC> GiveUp = new(WS_Enum.WS_FreeFB_FangQi);
}

public sealed class WS_FreeFB_RunOneC : GameQuestion
{
    /// <summary>The node, and the one whose answer leads there.</summary>
    public string id = "", f_id = "";
    public int x, y;
    /// <summary>Pays with jade of the right realm what is missing.</summary>
    public bool is_tb;
}

public sealed class WS_FreeFB_RunOneRC : WS_NormalRC
{
    public WS_TB_Info tb = new();
}

/// <summary>Jade that would do instead of what is missing; realm 0 for none.</summary>
public sealed class WS_TB_Info
{
    public int tb_idx, tb_num;
}

public sealed class WS_FreeFB_GetCostN_C
{
    public string id = "";
}

public sealed class WS_FreeFB_GetCostN_RC : WS_NormalRC
{
    public FB_CostN fb_n = new();
}

public sealed class FB_CostN
{
    public string[] costName = [];
    public int[] costNum = [];
    /// <summary>How often the player has brought it already.</summary>
    public int times;
}
