namespace Varnok;

/// <summary>The story's herb garden: plots that grow with the calendar and lie in the save.</summary>
public static class FreeZZ
{
    const int GardenPart = 3;

    static int Today => TimeManage.Today;

    static Dictionary<string, ZZ_C> Plots => ManageSave.GI().getSaveData().JQ_ZZ;

    /// <summary>The plot on a cell as it is today.</summary>
    public static WS_ZZ_TuRangRC WS_ZZ_TuRang(int x, int y)
    {
        var plot = Plots.GetValueOrDefault(PlaceKey.Of(x, y));
        plot?.FlushT(Today);
        return new() { isSuc = true, zz_c = plot, nowT = Today };
    }

    /// <summary>What has ripened since the last turn. Word of it gets round, until no way leads there any more: the third chapter stays at home.</summary>
    public static IEnumerable<string> Ripened(int since) => TimeManage.GI().getTimeVerion() == 3 ? []
        : Plots.Values.Where(plot => plot.IsMature(Today) && !plot.IsMature(since)).Select(plot => $"世虞城窄巷后墙那垄地，{plot.Herb}熟了。罗老板替你守着，谁来看都只许看。");

    /// <summary>What is planted now ripens when no way leads there any more.</summary>
    internal static bool IsTooLate => Manage.IsStory && TimeManage.GI().getTimeVerion() == 2 && Today + ZZ_C.DaysToRipen >= TimeManage.ThirdPhase;

    /// <summary>Why a seed can't be planted on a cell; null when it can.</summary>
    public static string? WhyNot(string seed, int x, int y) =>
        Manage.GI().m_uChapterPart != GardenPart || x >= 0 ? "只能在药圃中种植"
        : Plots.ContainsKey(PlaceKey.Of(x, y)) ? "这里已经种植了药草"
        : ManagePerson.GI().m_oPlayerPD.getGoodNum(seed) < 1 ? Refusal.NotOwned
        : null;

    /// <summary>Takes a seed out of the bag and plants it. It takes a part of the day.</summary>
    public static WS_ZZ_PlantRC WS_ZZ_Plant(string seed, int x, int y)
    {
        if (WhyNot(seed, x, y) is { } reason) return new() { tips = reason };
        XiuLianManage.GI().subXDL();
        ManagePerson.GI().m_oPlayerPD.subGoods4Bags(seed, 1);
        Plots.Add(PlaceKey.Of(x, y), ZZ_C.Planted(seed, x, y, Today));
        return new() { isSuc = true };
    }

    /// <summary>Cares for the plant on a cell, or brings it in.</summary>
    public static WS_ZZ_ActionRC WS_ZZ_Action(int x, int y, ZZ_E care)
    {
        if (!Plots.TryGetValue(PlaceKey.Of(x, y), out var plot)) return new() { tips = "这里没有种植药草" };
        if (care != ZZ_E.收获) return new() { isSuc = true, tips = plot.CheckDo(care, Today, out _) };
        if (!plot.IsMature(Today)) return new() { tips = "它还没有成熟" };
        var herb = plot.Herb;
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag(herb, plot.now);
        Plots.Remove(PlaceKey.Of(x, y));
        return new() { isSuc = true, tips = $"你获得了{plot.now}个{herb}。" };
    }
}
