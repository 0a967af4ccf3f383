namespace Varnok;

/// <summary>The mine of whoever plays alone: a round costs an action point and has 45 pieces.</summary>
public static class FreeWK
{
    const int PiecesOfARound = 45;

    /// <summary>How often each kind comes, out of 235.</summary>
    static readonly (KuangE Kind, int Weight)[] w_list = [(KuangE.石头, 140), (KuangE.铜矿, 50), (KuangE.白晶石, 45)];

    public static WS_WK_StartRC WS_WK_Start()
    {
        if (ManagePerson.GI().m_oPlayerPD.m_uXingDongLi <= 0) return new() { tips = "行动力不足" };
        var round = new WS_WK_StartRC { isSuc = true, dic = getRandWK() };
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

    static OrderedDictionary<string, int> getRandWK()
    {
        OrderedDictionary<string, int> drawn = [];
        for (int i = 0; i < PiecesOfARound; i++)
        {
            string ore = getRandNum().ToString();
            drawn[ore] = drawn.GetValueOrDefault(ore) + 1;
        }
        return drawn;
    }

    static KuangE getRandNum()
    {
        int lot = Manage.Next(0, w_list.Sum(entry => entry.Weight));
        return w_list.First(entry => (lot -= entry.Weight) < 0).Kind;
    }
}
