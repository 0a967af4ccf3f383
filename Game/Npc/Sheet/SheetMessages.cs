namespace Varnok;

/// <summary>
/// What the character sheet asks. Who plays alone decides about his talents himself; the rest is the world's above.
/// </summary>
public static class SheetMessages
{
    public static readonly Request<WS_FreeChangeTF_C, WS_NormalRC> ChangeTalent = new(WS_Enum.WS_FreeChangeTF)
    {
        Here = wish => new() { isSuc = ManagePerson.GI().getPDByName(wish.pd_name)?.m_oTF_D.learn_d.Use(wish.tf_name, wish.to_idx) == true },
    };

    /// <summary>Spends attribute points for good.</summary>
    public static readonly Request<WS_FreeJiaDianC, WS_NormalRC> SpendPoints = new(WS_Enum.WS_FreeJiaDian);

    /// <summary>Takes all points of somebody's copy for debates back.</summary>
    public static readonly Request<WS_LD_PD_ResetJD_C, WS_NormalRC> FreeCopy = new(WS_Enum.WS_LD_PD_ResetJD);

    /// <summary>Turns experience of body or cultivation into that of the elements.</summary>
    public static readonly Request<WS_WH_ZhuanHuaC, WS_WH_ZhuanHuaRC> TurnExperience = new(WS_Enum.WS_WH_ZhuanHua);

    /// <summary>Raises an element, or tells what that costs.</summary>
    public static readonly Request<WS_WH_UpWuHangC, WS_WH_UpWuHangRC> RaiseElement = new(WS_Enum.WS_WH_UpWuHang);
}

public sealed class WS_FreeJiaDianC : GameQuestion
{
    /// <summary>Whose points they are.</summary>
    public string tag = "";
    /// <summary>Attribute to points.</summary>
    public OrderedDictionary<string, int> dicAdd = [];
    /// <summary>论道: those of his copy for debates.</summary>
    public string state_type = "";
}

public sealed class WS_LD_PD_ResetJD_C
{
    public string n = "";
}

public sealed class WS_WH_ZhuanHuaC : GameQuestion
{
    /// <summary>Experience of the body, not of cultivation.</summary>
    public bool isB;
    public int num;
    public string pd_n = "";

    /// <summary>Why somebody with this experience can't give so much of it; null if he can. What lies above the first point of his realm is free.</summary>
    /// <param name="number">So much he would give.</param>
    /// <param name="experience">All that he has of it.</param>
    /// <param name="discipline">What it is experience of.</param>
    /// <param name="behind">The tribulations behind him: whoever has just stood one doesn't fall back before it.</param>
    public static string? WhyNot(int number, double experience, Discipline discipline, int behind)
    {
        int spare = (int)experience - XiuLianJingJie.GI().RealmOf(discipline, (int)experience, behind).from - 1;
        return number <= spare ? null
            : spare > 0 ? $"这一重的底子动不得，眼下最多拿得出{spare}。"
            : "这一重的底子动不得，再修些日子，多出来的才能转。";
    }
}

public sealed class WS_WH_ZhuanHuaRC : WS_NormalRC
{
    /// <summary>The player's experience with the elements now.</summary>
    public int exp;
    /// <summary>Somebody else's whole record.</summary>
    public PD_SD? pd_sd;
}

public sealed class WS_WH_UpWuHangC : GameQuestion
{
    /// <summary>The element.</summary>
    public string n = "";
    public string pd_n = "";
    /// <summary>Only asks for the price.</summary>
    public bool isPre;
}

public sealed class WS_WH_UpWuHangRC : WS_NormalRC
{
    /// <summary>Experience that it takes without stones, and with them.</summary>
    public int full_need_exp, need_exp;
    public string ls_name = "";
    public int ls_num;
    public PD_WH_D? m_oWH;
    public bool isPre;
}
