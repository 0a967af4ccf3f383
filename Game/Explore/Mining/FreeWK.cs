namespace Varnok;

/// <summary>The mine of whoever plays alone: a round costs an action point and has 45 pieces.</summary>
public static class FreeWK
{
    const int PiecesOfARound = 45;

    /// <summary>How often each kind comes, out of 235.</summary>
    static readonly (KuangE Kind, int Weight)[] w_list = [(KuangE.石头, 140), (KuangE.铜矿, 50), (KuangE.白晶石, 45)];

    /// <summary>One for each ten levels of a miner; the last six are gems.</summary>
    static readonly KuangE[] Better = [.. Enum.GetValues<KuangE>().Where(kind => kind > KuangE.白晶石)];

    public static WS_WK_StartRC WS_WK_Start()
    {
        if (ManagePerson.GI().m_oPlayerPD.m_uXingDongLi <= 0) return new() { tips = "行动力不足" };
        var round = new WS_WK_StartRC { isSuc = true, dic = getRandWK(skill: 0) };
        XiuLianManage.GI().subXDL();
        return round;
    }

    /// <summary>Ore goes into the bag. Stones are only counted.</summary>
    public static WS_WK_OverRC WS_WK_Over(WS_WK_OverC c)
    {
        foreach (var (ore, count) in c.dic)
        {
            if (ore == nameof(KuangE.石头) || count < 1) continue;
            ManagePerson.GI().m_oPlayerPD.addGoods4Bag(ore, count);
            UIManage.GI().ShowCenterText($"你获得了{count}个{ore}。");
        }
        return new() { isSuc = true };
    }

    /// <summary>
    /// Draws a round. Each ten levels of a miner find something better where a stone would have been.
    /// </summary>
    public static OrderedDictionary<string, int> getRandWK(int skill)
    {
        const int step = 10;
        (KuangE Kind, int Weight)[] better = [.. Better.Take(skill / step).Select(kind => (kind, step))],
            lots = [(KuangE.石头, w_list[0].Weight - (better.Length * step)), .. w_list[1..], .. better];
        OrderedDictionary<string, int> drawn = [];
        for (int i = 0; i < PiecesOfARound; i++)
        {
            string ore = getRandNum(lots).ToString();
            drawn[ore] = drawn.GetValueOrDefault(ore) + 1;
        }
        return drawn;
    }

    static KuangE getRandNum((KuangE Kind, int Weight)[] lots)
    {
        int lot = Manage.Next(0, lots.Sum(entry => entry.Weight));
        return lots.First(entry => (lot -= entry.Weight) < 0).Kind;
    }
}
