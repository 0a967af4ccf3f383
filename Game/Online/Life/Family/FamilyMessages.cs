namespace Varnok;

/// <summary>What the family above asks its server.</summary>
public static class FamilyMessages
{
    /// <summary>The mark of whoever has taken the place of an ancestor with a wife: she is one of the old people to him.</summary>
    public const string Elder = "副本_巧儿长辈";

    /// <summary>A night with one's wife, and when the child is due.</summary>
    public static readonly Request<WS_FreeJZ_TongFangC, WS_FreeJZ_TongFangRC> Night = new(WS_Enum.WS_FreeJZ_TongFang);
    public static readonly Request<WS_FreeJZ_HuaiYunT_C, WS_FreeJZ_HuaiYunT_RC> Due = new(WS_Enum.WS_FreeJZ_HuaiYunT);

    /// <summary>
    /// What one does for a child: a new name, money for an opportunity, a life of his own, the whole inheritance.
    /// </summary>
    public static readonly Request<WS_FreePD_Son_Set_NameC, WS_FreePD_Son_Set_NameRC> Rename = new(WS_Enum.WS_FreePD_Son_Set_Name);
    public static readonly Request<WS_FreePD_SonC, WS_FreePD_SonRC> Support = new(WS_Enum.WS_FreePD_Son_GeiYu);
    public static readonly Request<WS_FreePD_SonC, WS_FreePD_SonRC> LetGo = new(WS_Enum.WS_FreePD_Son_YinJu);
    public static readonly Request<WS_FreeFS_ChuanChengC, WS_FreeFS_ChuanChengRC> Inherit = new(WS_Enum.WS_FreeFS_ChuanCheng);
}

public sealed class WS_FreeJZ_TongFangC : GameQuestion
{
    public string n = "";
}

public sealed class WS_FreeJZ_TongFangRC : WS_NormalRC
{
    public string n = "";
    /// <summary>When a child will be born; 0 for none.</summary>
    public int hyT;
}

public sealed class WS_FreeJZ_HuaiYunT_C : GameQuestion
{
    public string n = "";
}

public sealed class WS_FreeJZ_HuaiYunT_RC : WS_NormalRC
{
    public string n = "";
    /// <summary>The server's time of the birth.</summary>
    public int t;
}

public sealed class WS_FreePD_Son_Set_NameC : GameQuestion
{
    public string n = "", newN = "";
}

public sealed class WS_FreePD_Son_Set_NameRC
{
    public bool isSuc;
    public string n = "", newN = "";
}

/// <summary>A child, by name.</summary>
public sealed class WS_FreePD_SonC : GameQuestion
{
    public string n = "";
}

public sealed class WS_FreePD_SonRC : WS_NormalRC
{
    /// <summary>It was done.</summary>
    public bool b;
}

public sealed class WS_FreeFS_ChuanChengC
{
    public string n = "";
}

public sealed class WS_FreeFS_ChuanChengRC : WS_NormalRC
{
    /// <summary>The heir's save, as JSON.</summary>
    public string sd = "";
}
