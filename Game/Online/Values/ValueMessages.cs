namespace Varnok;

/// <summary>The player's values as the server knows them. Nothing else may change them in the world above.</summary>
public static class ValueMessages
{
    /// <summary>Copper coins.</summary>
    public static readonly Push<WS_FreeFlushPlayerTQ_RC> Coins =
        new(WS_Enum.WS_FreeFlushPlayerTQ, ManageWS4Normal.WS_FreeFlushPlayerTQ);

    /// <summary>Action points.</summary>
    public static readonly Push<WS_FreeFlushXDL_RC> Points =
        new(WS_Enum.WS_FreeFlushXDL, ManageWS4Normal.WS_FreeFlushXDL);

    public static readonly Push<WS_FreeFlushJJ_RC> Experience =
        new(WS_Enum.WS_FreeFlushJJ, ManageWS4Normal.WS_FreeFlushJJ);

    /// <summary>Proficiency in crafts.</summary>
    public static readonly Push<WS_FreeFlushLS_RC> Crafts = new(WS_Enum.WS_FreeFlushLS, ManageWS4Normal.WS_FreeFlushLS);

    /// <summary>Good or evil.</summary>
    public static readonly Push<WS_FreeFlushLC_RC> Stance = new(WS_Enum.WS_FreeFlushLC, ManageWS4Normal.WS_FreeFlushLC);

    public static readonly Push<WS_FreeFlushXY_RC> Jade = new(WS_Enum.WS_FreeFlushXY, ManageWS4Normal.WS_FreeFlushXY);

    public static readonly Push<WS_FreeFlushZM_SK_OneRC> SectSkill =
        new(WS_Enum.WS_FreeFlushZM_SK_One, ManageWS4Normal.WS_FreeFlushZM_SK_One);

    public static readonly Push<WS_FreeFlushZZ_RC> Aptitude =
        new(WS_Enum.WS_FreeFlushZZ, ManageWS4Normal.WS_FreeFlushZZ);

    public static readonly Push<WS_FreeFlushTF_RC> Talents =
        new(WS_Enum.WS_FreeFlushTF, ManageWS4Normal.WS_FreeFlushTF);

    public static readonly Push<WS_FreeFlushCH_RC> Titles = new(WS_Enum.WS_FreeFlushCH, ManageWS4Normal.WS_FreeFlushCH);

    public static readonly Push<WS_WH_FlushRC> Elements = new(WS_Enum.WS_WH_Flush, ManageWS4Normal.WS_WH_Flush);

    /// <summary>How long gear will last.</summary>
    public static readonly Push<WS_FreeLS_FlushNJ_RC> Durability =
        new(WS_Enum.WS_FreeLS_FlushNJ, ManageWS4Normal.WS_FreeLS_FlushNJ);
}

public sealed class WS_FreeFlushPlayerTQ_RC
{
    public double now, sub, add;
}

public sealed class WS_FreeFlushXDL_RC : WS_NormalRC
{
    /// <summary>Not 0: another point has come.</summary>
    public int add;
    public double now, sub;
}

/// <summary>Gains of body (b) and cultivation (x), or what they are now; 0 says nothing.</summary>
public sealed class WS_FreeFlushJJ_RC
{
    public SaveDataE s_e;
    public double now_b, add_b, now_x, add_x;
    /// <summary>The realm's end is reached.</summary>
    public bool isFull;
}

/// <summary>Alchemy (ld) and forging (lq): proficiency and aptitude; 0 says nothing.</summary>
public sealed class WS_FreeFlushLS_RC : WS_NormalRC
{
    public int ld_sld, ld_zz, lq_sld, lq_zz;
}

public sealed class WS_FreeFlushLC_RC
{
    public int add_lc;
}

public sealed class WS_FreeFlushXY_RC
{
    public int xy_num;
}

public sealed class WS_FreeFlushZM_SK_OneRC : WS_NormalRC
{
    public ZM_SkillC? c;
}

public sealed class WS_FreeFlushZZ_RC
{
    /// <summary>修真, 炼体, 炼丹, 炼器 or an element.</summary>
    public string n = "";
    public int add, now;
}

public sealed class WS_FreeFlushTF_RC
{
    public PD_TF_D? tf_d;
}

public sealed class WS_FreeFlushCH_RC
{
    public PD_ChengHao_D? ch_d;
}

public sealed class WS_WH_FlushRC
{
    public PD_WH_D? m_oWH;
}

public sealed class WS_FreeLS_FlushNJ_RC : WS_NormalRC
{
    public List<WS_FreeLS_FlushNJ_One> list = [];
}

public sealed class WS_FreeLS_FlushNJ_One
{
    /// <summary>Bag key.</summary>
    public string n = "";
    public double nj;
}
