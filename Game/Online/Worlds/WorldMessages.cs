namespace Varnok;

/// <summary>How somebody comes into one of the shared worlds, and between them.</summary>
public static class WorldMessages
{
    /// <summary>The ancestor, who lives above.</summary>
    public static readonly Request<WS_FreeFS_GetPD_C, WS_FreeFS_GetPD_RC> Ancestor = new(WS_Enum.WS_FreeFS_GetPD);

    /// <summary>Sets up an ancestor for whoever has none.</summary>
    public static readonly Request<WS_FreeFS_InitPD_C, WS_FreeFS_InitPD_RC> NewAncestor = new(WS_Enum.WS_FreeFS_InitPD);

    /// <summary>The character is loaded; is he in a dungeon that has a save of its own?</summary>
    public static readonly Request<WS_FreeInitSD_EndC, WS_FreeInitSD_EndRC> Loaded = new(WS_Enum.WS_FreeInitSD_End);

    /// <summary>The clock, the experience of his practice, and what he may still say today.</summary>
    public static readonly Request<WS_FreeGetPD_BaseC, WS_FreeGetPD_BaseRC> Base = new(WS_Enum.WS_FreeGetPD_Base);

    /// <summary>What he practises while nobody watches.</summary>
    public static readonly Request<WS_FreeChangeLastC, WS_FreeChangeLastRC> Practise = new(WS_Enum.WS_FreeChangeLastXL);
}

public sealed class WS_FreeFS_GetPD_C
{
    /// <summary>A world of the first kind.</summary>
    public bool isYK;
}

public sealed class WS_FreeFS_GetPD_RC : WS_NormalRC
{
    /// <summary>He also has somebody in the other realm.</summary>
    public bool hasChild;
    /// <summary>The save, as JSON; empty for none.</summary>
    public string sd = "";
    public WS_SaveFB_C? fb_c;
    /// <summary>The fight that he was in when his line was lost.</summary>
    public MB_RecData? rec_data;
    /// <summary>The ticket for the ancestor's half.</summary>
    public WS_Login4VerifyC? m_oN_C;
}

public sealed class WS_FreeFS_InitPD_C
{
    public bool isYK;

    /// <summary>Who he was below. Without it luck decides.</summary>
    public bool? isFeMale;
    public string? face;
}

public sealed class WS_FreeFS_InitPD_RC : WS_NormalRC
{
    public string sd = "";
}

public sealed class WS_FreeInitSD_EndC : GameQuestion;

public sealed class WS_FreeInitSD_EndRC : WS_NormalRC
{
    public SaveData? m_oFB_SD;
    public WS_SaveFB_C? fb_c;
}

public sealed class WS_FreeGetPD_BaseC : GameQuestion
{
    /// <summary>What he practises, as the game remembers it.</summary>
    public string? m_sLast;
}

public sealed class WS_FreeGetPD_BaseRC : WS_NormalRC
{
    /// <summary>When the world began and what time it is, in Unix seconds.</summary>
    public int start, now;
    /// <summary>The camp.</summary>
    public int ZY;
    /// <summary>How often he may still speak to everybody today.</summary>
    public int ChatTime;
    /// <summary>Body and cultivation experience in all, and what practice has added.</summary>
    public double b, x, add;
    /// <summary>What the ten minutes that have begun have brought so far; it is paid at their end.</summary>
    public double begun;
    /// <summary>1 when the realm is full.</summary>
    public int fullJJ;
    public string? m_sLast;
    public string? m_sFengShui;
    public List<PD_SD_B_One> list_dw_sd = [];
}

/// <summary>What a companion has learned meanwhile.</summary>
public sealed class PD_SD_B_One
{
    public string n = "";
    public double b, x, add_b, add_x;
}

public sealed class WS_FreeChangeLastC : GameQuestion
{
    public string? m_sLast;
}

public sealed class WS_FreeChangeLastRC : WS_NormalRC
{
    public string? m_sLast;
}
