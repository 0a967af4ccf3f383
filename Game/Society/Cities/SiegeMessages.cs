namespace Varnok;

/// <summary>Cities of a shared world: who holds them, and who takes them.</summary>
public static class SiegeMessages
{
    /// <summary>Who holds a city against an attack, and against a siege.</summary>
    public static readonly Request<WS_FreeGetB_GetDefendC, WS_FreeGetB_GetDefendRC> Garrison = new(WS_Enum.WS_FreeGetB_GetDefend);
    public static readonly Request<WS_FreeGetB_GetDefendC, WS_FreeGetB_GetDefendRC> Besieged = new(WS_Enum.WS_FreeGetB_WeiGongGetDef);

    /// <summary>One of them.</summary>
    public static readonly Request<WS_FreeGetB_GetPD_C, WS_FreeGetB_GetPD_RC> Defender = new(WS_Enum.WS_FreeGetB_GetPD);

    /// <summary>A city has another owner, or a truce.</summary>
    public static readonly Push<WS_FreeChangeCityC> Changed = new(WS_Enum.WS_FreeChangeCity, ShiLiMa.WS_FreeChangeCityFun);
}

public sealed class WS_FreeGetB_GetDefendC { public string pos = ""; }

public sealed class WS_FreeGetB_GetDefendRC
{
    public List<string> def = [];
    /// <summary>How strong they are together now, and the best of them; 0 from an older server.</summary>
    public int strength, strongest;
    /// <summary>So many of ten fights against them the player would win now; null from an older server, or where they are nobody's.</summary>
    public int? won;
}

public sealed class WS_FreeGetB_GetPD_C
{
    /// <summary>The city, his name, and 进攻 or 围攻.</summary>
    public string pos = "", n = "", type = "";
    /// <summary>His place among them: the people of a city are all called the same.</summary>
    public int at;
}

public sealed class WS_FreeGetB_GetPD_RC : WS_NormalRC
{
    public string name = "";
    public string face = "";
    public bool isFeMale;
    /// <summary>Experience of cultivation and of the body, and the aptitudes for both.</summary>
    public int x, b, x_zz, b_zz;
    /// <summary>Coins, and the camp.</summary>
    public int m, zy;
}

public sealed class WS_FreeChangeCityC
{
    /// <summary>The city, and its owner; empty for nobody.</summary>
    public string pos = "", name = "";
    /// <summary>Who holds it for him.</summary>
    public List<string> defend = [];
    public ShiLiEndInfo? slei;
    /// <summary>How many live there now, how strong those are who hold it, and the best of them; 0 says nothing about it.</summary>
    public int people, strength, strongest;
    /// <summary>The owner's camp: he may have come to this world after whoever hears of it.</summary>
    public int zy;
    /// <summary>The owner's family lives there.</summary>
    public bool? isHome;
}
