namespace Varnok;

/// <summary>Books and talents.</summary>
public sealed partial class explainsData
{
    internal const string TooDeep = "此心法对你来说太过于深奥。";

    /// <summary>Why somebody learns nothing from it, book or talent; null when he does.</summary>
    internal Refusal? WhyNotStudy(M_PData reader) =>
        type == "天赋" ? KnowsTalent(reader) ? $"你已经拥有【{name}】天赋。" : null
        : IsTooDeep ? TooDeep
        : reader.getWGData(name) == null ? null : Books.WhyNotReadOn(reader, name);

    /// <summary>
    /// The first book teaches the art, every further one brings it on, until it has reached its peak.
    /// </summary>
    Refusal? Study(GoodsUse use)
    {
        if (WhyNotStudy(use.Person) is { } reason) return reason;
        if (ManageWuGong.GI().getBRByName(name) is not { } art) return Refusal.NotHere;
        Refusal? refusal = null;
        for (int left = use.Count; left > 0 && use.HasOne && refusal == null; left--) refusal = ReadOne(use, art);
        return use.News.Count > 0 ? null : refusal;
    }

    Refusal? ReadOne(GoodsUse use, BR_BaseAction art)
    {
        if (use.Person.getWGData(name) != null) return Books.ReadOn(use.Person, name, use.News);
        var before = use.Person.ArtsAtHand().ConvertAll(known => known.lsName);
        var (practised, pace, strength) = (use.Person.GetEquipWuGong4Bag(type)?.lsName, XiuLianManage.GainOfSession(type, use.Person), Calculate.getFT(use.Person));
        use.Person.TakeUp(art);
        use.UseUp();
        var after = use.Person.ArtsAtHand().ConvertAll(known => known.lsName);
        use.News.Add(string.Join("。", WhatItChanged().Prepend("你习得" + name))); // in one breath: he should know at once what it costs him
        return null;

        IEnumerable<string> WhatItChanged()
        {
            const string change = "，想换回来，去“更多”里的功法";
            foreach (string other in before.Except(after)) yield return $"动手时它顶了【{other}】的位置{change}";
            if (XiuLianManage.GainOfSession(type, use.Person) < pace) yield return $"往后练的是它，没有【{practised}】长得快{change}";
            else if (art is BR_NG && Calculate.getFT(use.Person) < strength) yield return $"往后练的是它，动起手来不如【{practised}】{change}";
            if (art is not BR_NG && !after.Contains(name)) yield return "它先备着，想用它动手，去“更多”里的功法换上";
        }
    }

    internal const string HasPondered = "参悟成功，人物战斗界面可加新的属性";

    /// <summary>Whoever thinks about an art long enough has a point more to spend.</summary>
    Refusal? Ponder(GoodsUse use)
    {
        if (WhyNoPoint(use.Person, use.Person.getGoodNum(use.Key)) is { } reason) return reason;
        use.Person.JD_addPJ_Num(1);
        use.UseUp(PriceOfPoint);
        use.News.Add(HasPondered);
        return null;
    }

    int PriceOfPoint => type == Pieces ? PiecesToPonder : 1;

    /// <summary>Why somebody, or a companion for whom the player holds so many of it, gains no point by thinking about it; null when he does.</summary>
    /// <param name="thinker">He who thinks.</param>
    /// <param name="held">How many there are.</param>
    /// <param name="who">How the player is told of him.</param>
    public Refusal? WhyNoPoint(M_PData thinker, double held, string who = "你") =>
        held < PriceOfPoint ? $"参悟一回要{PriceOfPoint}份，你手里不够。" : thinker.JD_WhyFull(who);

    static Refusal? JoinBook(GoodsUse use)
    {
        var person = use.Person;
        if (person.getGoodNum(BookHalf) < 1 || person.getGoodNum(OtherHalf) < 1) return "你缺少另一半书籍，无法合成。";
        person.subGoods4Bags(BookHalf, 1);
        person.subGoods4Bags(OtherHalf, 1);
        person.addGoods4Bag(WholeBook, 1);
        use.News.Add($"你获得了{WholeBook}。");
        return null;
    }

    /// <summary>A talent goes into the first free of the three slots; without one it waits.</summary>
    Refusal? LearnTalent(GoodsUse use)
    {
        if (WhyNotStudy(use.Person) is { } reason) return reason;
        use.UseUp();
        Awaken(use);
        return null;
    }

    void Awaken(GoodsUse use)
    {
        var talents = use.Person.m_oTF_D.learn_d;
        string slot = talents.FreeSlot();
        talents.m_oHaveDic.Add(Talent, new LearnSkillOneD(Talent, slot, 1, 0));
        if (slot != "") talents.m_oIdxDic.Add(slot, Talent);
        use.News.Add($"你获得了【{Talent}】天赋。");
        TellWhetherItWaits(use);
    }

    /// <summary>Only three talents count at a time.</summary>
    void TellWhetherItWaits(GoodsUse use)
    {
        if (use.Person.m_oTF_D.learn_d.m_oHaveDic[Talent].idx == "") use.News.Add("天赋一回只用三样，它先备着。想换上，去“更多”里的“战斗”。");
    }

    /// <summary>The talent that this is, or of which it is the essence.</summary>
    internal string Talent => name.Replace(Essence, "", StringComparison.Ordinal);

    internal bool KnowsTalent(M_PData person) => person.m_oTF_D.learn_d.m_oHaveDic.ContainsKey(Talent);

    /// <summary>Why so many of these essences are of no use to somebody; null when they are.</summary>
    internal Refusal? WhyNoTalent(M_PData person, double essences)
    {
        var talents = person.m_oTF_D.learn_d.m_oHaveDic;
        if (talents.TryGetValue(Talent, out var own)) return XiuLianWuGong.GI().getDByLV(own.lv + 1) == null ? "该天赋已经到达顶峰。" : null;
        return essences >= EssencesOfTalent ? null : $"你还没有【{Talent}】天赋。攒够{EssencesOfTalent}个精魄，就凑得出来。"
            + (talents.Count > 0 ? "" : ManageSave.IsAncestor ? "头一个天赋，去石柱间找欧阳立看。" : "头一个天赋，要等飞升上去才有人看。");
    }

    /// <summary>Each essence of a talent lifts it by a level. Whoever lacks the talent needs as many as it can be split into.</summary>
    Refusal? RaiseTalent(GoodsUse use)
    {
        if (WhyNoTalent(use.Person, use.Count) is { } reason) return reason;
        if (!KnowsTalent(use.Person))
        {
            use.UseUp(EssencesOfTalent);
            Awaken(use);
            return null;
        }
        var own = use.Person.m_oTF_D.learn_d.m_oHaveDic[Talent];
        for (int left = use.Count; left > 0 && use.HasOne && XiuLianWuGong.GI().getDByLV(own.lv + 1) != null; left--)
        {
            use.UseUp();
            own.lv++;
        }
        use.News.Add($"该天赋经验值提升，【{Talent}】到了{own.lv}级");
        TellWhetherItWaits(use);
        return null;
    }
}
