namespace Varnok;

// What the days of the story count of somebody, and how they change it.
public sealed partial class M_PData
{
    const int Rested = 100, Best = 100;

    /// <summary>What the neighbours owe his house (家族).</summary>
    public int m_uJiaZu;

    /// <summary>How often in a hundred times he tries again what has failed (毅力).</summary>
    public int m_uYiLi;

    /// <summary>The crafts he has practised.</summary>
    public Dictionary<string, PDLifeSkillData>? m_dicLSD;

    /// <summary>How much of his strength is left: wounds that he brings home make the whole day poorer.</summary>
    public int Energy
    {
        get
        {
            if (m_uPD_NowHP == -1) return Rested;
            var fighter = Calculate.getBRD_ByPData(this, true);
            return Rested * fighter.hp / Math.Max(1, fighter.max_hp);
        }
    }

    /// <summary>The last day as it was told.</summary>
    public string? m_sDayLog;

    public PDLifeSkillData? getLSDByName(string name) => m_dicLSD?.GetValueOrDefault(name);

    /// <summary>Somebody teaches him a craft up to a level.</summary>
    public void learnLSD(string name, int level)
    {
        var skill = Begin(name);
        skill.lsLV = Math.Clamp(level, skill.lsLV, skill.getMaxLV());
    }

    /// <summary>What he knows of a craft; from now on he practises it.</summary>
    PDLifeSkillData Begin(string craft)
    {
        m_dicLSD ??= [];
        if (!m_dicLSD.TryGetValue(craft, out var skill)) m_dicLSD[craft] = skill = new() { lsName = craft };
        return skill;
    }

    /// <summary>The inner art behind a key; none behind most.</summary>
    public string? getProcessName(goodsEnum key) => key switch
    {
        goodsEnum.主内功 or goodsEnum.主内功等级 => m_sZhuNeiG,
        goodsEnum.辅内功 or goodsEnum.辅内功等级 => m_sFuNeiG,
        _ => null,
    };

    /// <summary>Experience in an art since its last level.</summary>
    public int getProcess(string? art) => art == null ? 0 : getWGData(art)?.exp ?? 0;

    /// <summary>What its next level asks for; -1 at its top, and for an art that he doesn't know.</summary>
    public int getProcessUpLvExp(goodsEnum key) =>
        getWGData(getProcessName(key) ?? "") is { } art && XiuLianWuGong.GI().getDByLV(art.lsLV + 1) != null ? XiuLianWuGong.GI().getDByLV(art.lsLV)!.needExp : -1;

    /// <summary>How much he has of what an action asks for.</summary>
    public double getKeyValue(goodsEnum key) => key switch
    {
        goodsEnum.晶石 => m_uSpar,
        goodsEnum.境界 => m_uXiuZhenExp,
        goodsEnum.炼体 => m_uBodyExp,
        goodsEnum.精力 => Energy,
        goodsEnum.家族 => m_uJiaZu,
        goodsEnum.资质 => m_uB_ZhiZi,
        goodsEnum.毅力 => m_uYiLi,
        goodsEnum.内功1_存在 => m_sZhuNeiG.Length,
        goodsEnum.内功2_存在 => m_sFuNeiG.Length,
        goodsEnum.内功1_不满级 => getProcessUpLvExp(goodsEnum.主内功),
        goodsEnum.内功2_不满级 => getProcessUpLvExp(goodsEnum.辅内功),
        _ => -1,
    };

    /// <summary>
    /// A day changes him. Only the player grows by it: the others fill their purses and stay as strong as their chapter needs them.
    /// </summary>
    public void AddKeyValue(goodsEnum key, int value)
    {
        if (key == goodsEnum.晶石) Spar += value;
        if (!m_bIsPlayer) return;
        switch (key)
        {
            case goodsEnum.境界: XiuZhenExp = Math.Max(0, XiuZhenExp + value); break;
            case goodsEnum.炼体: BodyExp = Math.Max(0, BodyExp + value); break;
            case goodsEnum.家族: m_uJiaZu = Math.Max(0, m_uJiaZu + value); break;
            case goodsEnum.毅力: m_uYiLi = Math.Clamp(m_uYiLi + value, 0, Best); break;
            case goodsEnum.资质: (m_uB_ZhiZi, m_uX_ZhiZi) = (Math.Clamp(m_uB_ZhiZi + value, 1, Best), Math.Clamp(m_uX_ZhiZi + value, 1, Best)); break;
            case goodsEnum.主内功 or goodsEnum.辅内功: learnWG(getProcessName(key)!, value); break;
        }
    }
}
