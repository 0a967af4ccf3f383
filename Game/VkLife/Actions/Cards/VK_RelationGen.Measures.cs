namespace Varnok;

// What the rows of the action table measure about a person.
public sealed partial class VK_RelationGen
{
    /// <summary>Realm, 1 to 6, of body tempering or cultivation.</summary>
    public int getPD_JJ_Idx(M_PData pd, bool isB)
    {
        var realms = XiuLianJingJie.GI();
        return (isB ? realms.BodyRealm(pd) : realms.CultivationRealm(pd)).JJ_Idx;
    }

    /// <summary>The higher of both realms.</summary>
    public int getPD_JJ_Idx(M_PData pd) => Math.Max(getPD_JJ_Idx(pd, true), getPD_JJ_Idx(pd, false));

    /// <summary>What a person is worth in stones (身价灵石 ShenJia LingShi): a tenth of the purse, at least 5.</summary>
    public double getSJLS(M_PData pd) => Math.Max(5, pd.getLS_Num() / 10.0);

    /// <summary>Before this age one trains as often as one has years.</summary>
    internal const int AgeOfFullPractice = 25;

    /// <summary>Trainings a year (修炼 XiuLian).</summary>
    public int getPD_XL_Time(M_PData to_pd) =>
        to_pd.m_uAge < AgeOfFullPractice ? to_pd.m_uAge : VK_Game.GI().getSettingNum("修炼次数");

    /// <summary>Name of the next tribulation (雷劫 LeiJie), which is also the name of its opponent.</summary>
    public string getLeiJieN(M_PData f_pd) => XiuLianJingJie.GI().ThunderNamed(f_pd.m_uJJ_Idx);

    /// <summary>The same as one says it: each realm has three, and 金丹雷劫6 is called 金丹第二道雷劫.</summary>
    public string TribulationTitle(M_PData person)
    {
        var name = getLeiJieN(person);
        return char.IsAsciiDigit(name[^1]) ? $"{name[..2]}第{"一二三"[(name[^1] - '0') / XiuLianJingJie.BetweenThunders - 1]}道雷劫" : name;
    }

    /// <summary>Chance in percent to pass the next tribulation (渡劫 DuJie).</summary>
    public int getDuJieRate(M_PData f_pd)
    {
        var opponent = ManagePerson.GI().getPDByName(getLeiJieN(f_pd));
        if (opponent == null) return 0;
        return (int)(DuelRate(f_pd, opponent, isShow: false) / 100f * VK_Game.GI().getSettingNum("渡劫概率"));
    }

    /// <summary>Why the chance is what it is, and when it won't be 0 any more.</summary>
    internal string TribulationPower(M_PData person)
    {
        if (ManagePerson.GI().getPDByName(getLeiJieN(person)) is not { } opponent) return "";
        var (thunder, own) = (Calculate.getFT(opponent), Calculate.getFT(person));
        var text = $"雷劫战力{thunder}，你的战力{own}";
        if (getDuJieRate(person) > 0) return $"{text}。雷比人难缠，战力一样高，也只有{Numerals.Whole(ChanceOfEquals() / 10)}成把握。";
        var enough = thunder / 2;
        while (VK_Game.WinChance(enough, thunder) * VK_Game.GI().getSettingNum("渡劫概率") < 100)
            enough += Math.Max(1, thunder / 1000);
        return $"{text}。练到{enough}，才有一线机会。";
    }

    static int ChanceOfEquals() => VK_Game.WinChance(1, 1) * VK_Game.GI().getSettingNum("渡劫概率") / 100;

    /// <summary>The same with pills.</summary>
    public int getDuJieUpRate(M_PData f_pd)
    {
        var rate = getDuJieRate(f_pd);
        return rate == 0 ? 0 : rate + VK_Game.GI().getSettingNum("渡劫提升概率");
    }

    /// <summary>Chance in percent that the first of two persons wins.</summary>
    internal int DuelRate(M_PData initiator, M_PData receiver, bool isShow) =>
        VK_Game.GI().getBattleSucRate(VK_Battle.Duel(initiator, receiver), isShow);

    /// <summary>How many of an item the person owns, of all levels.</summary>
    public double getDJD_Num(M_PData pd, string k) => pd.CountOf(k);

    /// <summary>The bag entries that would pay so many of an item; none when the bag holds too few.</summary>
    public List<GoodsInfoData> getDuJieYaoRate(M_PData pd, string yaoN, int subNum, bool isDsc)
    {
        List<GoodsInfoData> paid = [];
        double owed = subNum;
        foreach (var entry in pd.getGoodsList4Type(yaoN, isDsc))
        {
            if (owed <= 0) break;
            var part = entry.Clone();
            part.num = Math.Min(entry.num, owed);
            paid.Add(part);
            owed -= part.num;
        }
        return owed > 0 ? [] : paid;
    }

    /// <summary>
    /// Name of an art of one of the kinds that the person has learned, at that realm; null without one. What is new to a
    /// pupil comes first.
    /// </summary>
    public string? getPD_GF(M_PData pd, int jj_idx, List<string> list_type, M_PData? pupil = null)
    {
        List<string> arts = [];
        foreach (var learned in pd.m_dicPD_BagWG.Values)
            foreach (var art in learned)
                if (ManageExplains.GI().getExplainByName(art.lsName) is { IsTooDeep: false } item
                    && item.JJ_Idx == jj_idx && list_type.Contains(item.type)) arts.Add(item.name);
        var unknown = arts.FindAll(art => pupil != null && pupil.getWGData(art) == null && pupil.getGoodsNum(art) < 1);
        return G_Fun.getListRand(unknown.Count > 0 ? unknown : arts);
    }

    /// <summary>Everybody in the save.</summary>
    public List<M_PData> getListPD(SaveData sd, bool isHavePlayer) =>
        [.. sd.m_dicPD.Values.Where(person => isHavePlayer || !person.m_bIsPlayer)];
}
