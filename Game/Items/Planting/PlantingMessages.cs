namespace Varnok;

/// <summary>What is asked about plots of soil (种植 ZhongZhi). The story's garden answers by itself.</summary>
public static class PlantingMessages
{
    public static readonly Request<WS_ZZ_TuRangC, WS_ZZ_TuRangRC> Look = new(WS_Enum.WS_ZZ_TuRang) { Here = ask => FreeZZ.WS_ZZ_TuRang(ask.x, ask.y) };

    public static readonly Request<WS_ZZ_PlantC, WS_ZZ_PlantRC> Plant = new(WS_Enum.WS_ZZ_Plant) { Here = ask => FreeZZ.WS_ZZ_Plant(ask.n, ask.x, ask.y) };

    public static readonly Request<WS_ZZ_ActionC, WS_ZZ_ActionRC> Tend = new(WS_Enum.WS_ZZ_Action) { Here = ask => FreeZZ.WS_ZZ_Action(ask.x, ask.y, ask.m_oE) };

    /// <summary>Pays the herb gatherer for a day's care, or for bringing everything in.</summary>
    public static readonly Request<WS_ZZ_AutoC, WS_ZZ_AutoRC> Hire = new(WS_Enum.WS_ZZ_Auto);
}

/// <summary>How does the soil on a cell look?</summary>
public class WS_ZZ_TuRangC : GameQuestion
{
    public int x, y;
}

public sealed class WS_ZZ_TuRangRC : WS_NormalRC
{
    /// <summary>What grows there, if anything does.</summary>
    public ZZ_C? zz_c;
    public int nowT;

    /// <summary>What is seen there; null where only the soil is.</summary>
    public string? Sight() => zz_c is not { } plant ? null : plant.IsMature(nowT) ? "灵草" : "幼苗";
}

/// <summary>Puts a seed into the soil.</summary>
public sealed class WS_ZZ_PlantC : WS_ZZ_TuRangC
{
    public string n = "";
    public int zz_num;
    /// <summary>Only asks how many plots are free.</summary>
    public bool isPre;
}

public sealed class WS_ZZ_PlantRC : WS_NormalRC
{
    public bool isPre;
    public int canZZ_Num;
}

/// <summary>Tends or harvests what grows on a cell.</summary>
public sealed class WS_ZZ_ActionC : WS_ZZ_TuRangC
{
    public ZZ_E m_oE;
}

public sealed class WS_ZZ_ActionRC : WS_NormalRC;

public sealed class WS_ZZ_AutoC : GameQuestion
{
    public const string Care = "委托", Harvest = "收获";

    public string type = "";
    /// <summary>Only asks whether there is anything to do.</summary>
    public bool isPre;
}

public sealed class WS_ZZ_AutoRC : WS_NormalRC
{
    /// <summary>Plants that he looked after, or herbs.</summary>
    public int num;
    public string type = "";
    public bool isPre;
}
