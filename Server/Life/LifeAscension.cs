namespace Varnok.Server;

/// <summary>
/// Whoever has outgrown his world comes up. A child goes on where his ancestor was; a relative teaches him all that he has learned, and
/// goes home.
/// </summary>
sealed class LifeAscension : LifeRoom
{
    const int SmallRealms = 9;
    const int MostNamed = 5;
    const string Spent = "异界费力";

    public LifeAscension(Rules rules, Answers answers) : base(rules, answers) => Quietly(XiuLianManage.Ascension, Ascend);

    /// <summary>Whoever has just left for the other realm is nobody's child, and will take nobody's place.</summary>
    public void MarkRelative(Character settled) => Rules.Limits.UseUp(settled, DoneToday.Relative);

    /// <summary>He lives in the other realm, and has come as far as one can there.</summary>
    public bool HasOutgrown(Character who) => who.Kind == SaveDataE.YueKa_Son && who.Person.XiuZhenExp >= EndOf(who.World);

    /// <summary>So much cultivation a world bears.</summary>
    public int EndOf(int world) => XiuLianJingJie.GI().getSubJJ4Idx(Data.Number($"SELECT cap FROM world WHERE id = {world}") * SmallRealms).to;

    /// <summary>Action points of whoever leaves for the other realm. A house that sends several on one day has them once.</summary>
    public int StrengthLeft(Character ancestor) => Character.MostPoints - Rules.Limits.Today(ancestor, Spent);

    /// <summary>Somebody's time in the other realm is over. If it began today, whoever goes next lacks what he has spent there.</summary>
    public void HasLeft(Character child, Character ancestor)
    {
        ancestor.Save.RemoveFuBenCondi(ManageCharacterAction.ChildAway);
        if (Rules.Clock.DayAt(child.Arrived) != Rules.Clock.Today) return;
        int left = (int)Math.Min(Character.MostPoints, child.Person.m_uXingDongLi);
        Rules.Limits.Use(ancestor, Spent, StrengthLeft(ancestor) - left);
    }

    WS_FreeFS_StartFeiShengRC Ascend(Deed deed, WS_FreeFS_StartFeiShengC _)
    {
        var child = deed.Me;
        if (!HasOutgrown(child)) throw new Refused(XiuLianManage.TooSmall(EndOf(child.World), child.Person.XiuZhenExp));
        var ancestor = Rules.Characters.Find(Rules.Homes.ParentOf(child.Account))!;
        foreach (var one in (Character[])[child, ancestor]) Rules.Runs.ComeHome(deed.Call, one); // what was lent to him on a journey stays there
        bool isRelative = Rules.Limits.Ever(child, DoneToday.Relative) > 0;
        HasLeft(child, ancestor);
        if (!isRelative)
        {
            Rules.Homes.GiveWay(ancestor, child);
            Rules.Family.BecomeRelatives(deed.Call, ancestor);
        }
        var before = Worth(isRelative ? ancestor.Person : child.Person);
        Inherit(child, ancestor, isRelative);
        deed.Call.Keep(ancestor);
        Rules.Friends.ComeAlong(child, ancestor);
        InheritRows(child, ancestor);
        Rules.Chat.AnnounceFamily(deed.Call, ancestor, Rules.Words.News(isRelative ? "远亲回乡" : "先祖让位"));
        Rules.Family.TellOfPoints(deed.Call, ancestor);
        Rules.Sieges.SetFree(deed.Call, child);
        Data.Change($"DELETE FROM character WHERE id = {child.Id}");
        child.IsGone = true;
        deed.Call.After(() =>
        {
            Rules.Characters.Play(ancestor.Id, before: child.Id);
            deed.Call.Player.Character = ancestor.Id;
        });
        string gains = Gains(before, Worth(ancestor.Person));
        return new()
        {
            sd = ancestor.ToText(Now),
            s_e = SaveDataE.YueKa_FS,
            told = gains.Length == 0 ? "" : $"{(isRelative ? "远亲教给你的" : "先祖留给你的")}：{gains}。",
        };
    }

    /// <summary>One person comes of two. Whoever takes his ancestor's place also takes his days and his family.</summary>
    void Inherit(Character child, Character ancestor, bool isRelative)
    {
        var heir = Join(child, ancestor, isRelative);
        ancestor.Become(heir, isRelative ? null : child.Born);
        foreach (var (name, friend) in child.Save.m_dicD)
            if (ancestor.Save.m_dicPD_SD.ContainsKey(name))
                ancestor.Save.SaveFriend(name, Math.Max(friend.m_uFriend, ancestor.Save.m_dicD.GetValueOrDefault(name)?.m_uFriend ?? 0));
        if (!isRelative)
        {
            Rules.Limits.Succeed(ancestor, child.Id);
            LifeFamily.Succeed(ancestor);
        }
    }

    /// <summary>Shares of a fight, work that isn't paid yet, and debts.</summary>
    void InheritRows(Character child, Character ancestor)
    {
        Data.Change(
            $"INSERT INTO share (c, kind, open) SELECT {ancestor.Id}, kind, open FROM share WHERE c = {child.Id} ON CONFLICT DO UPDATE SET open = open + excluded.open");
        Data.Change($"""
            INSERT INTO work (week, c, type, score, t, paid) SELECT week, {ancestor.Id}, type, score, t, paid FROM work WHERE c = {child.Id} AND paid = 0
            ON CONFLICT DO UPDATE SET score = score + excluded.score, t = max(t, excluded.t)
            """);
        Data.Change($"UPDATE debt SET c = {ancestor.Id} WHERE c = {child.Id}");
    }

    /// <summary>What somebody is and has, as far as he would count it up; every art that he has learned counts once.</summary>
    static OrderedDictionary<string, double> Worth(M_PData person)
    {
        OrderedDictionary<string, double> worth = new()
        {
            ["修真"] = (int)person.XiuZhenExp,
            ["炼体"] = (int)person.BodyExp,
            ["修真资质"] = person.m_uX_ZhiZi,
            ["炼体资质"] = person.m_uB_ZhiZi,
            ["炼丹资质"] = person.m_oLS.ld_zz,
            ["炼器资质"] = person.m_oLS.lq_zz,
            ["魅力"] = person.GetMeiLi(),
            ["灵石"] = person.getLS_Num(),
            ["铜钱"] = person.m_uTongQian,
        };
        foreach (var art in person.getDicPD_BagWG().Values.SelectMany(arts => arts))
            if (!Books.IsBasic(art.lsName)) worth[$"《{art.lsName}》"] = 1;
        return worth;
    }

    /// <summary>What there is more of now. Whoever brings a whole shelf of arts reads the first of them.</summary>
    static string Gains(OrderedDictionary<string, double> before, OrderedDictionary<string, double> now)
    {
        var more = now.Where(one => one.Value > before.GetValueOrDefault(one.Key)).ToLookup(one => one.Key[0] == '《');
        List<string> gains = [.. more[false].Select(one => $"{one.Key}+{G_Fun.Told(one.Value - before.GetValueOrDefault(one.Key))}")];
        if (more[true].Any()) gains.Add(string.Concat(more[true].Take(MostNamed).Select(one => one.Key)) + (more[true].Count() > MostNamed ? $"等{more[true].Count()}门功法" : ""));
        return string.Join('，', gains);
    }

    /// <summary>He keeps what he has and is, and adds what the ancestor leaves him. Nobody's wife comes along.</summary>
    static M_PData Join(Character child, Character ancestor, bool isRelative)
    {
        var (heir, old) = (G_Fun.getObFromJosn<M_PData>(G_Fun.getObToJosn(child.Person))!, ancestor.Person);
        (heir.SurName, heir.Name, heir.fullName) = ("", ancestor.Name, ancestor.Name);
        heir.m_uJJ_Idx = Math.Max(heir.m_uJJ_Idx, old.m_uJJ_Idx);
        heir.m_uXiuZhenExp = XiuLianManage.Inherited(Discipline.Cultivation, heir.m_uXiuZhenExp, old.m_uXiuZhenExp, heir.m_uJJ_Idx);
        heir.m_uBodyExp = XiuLianManage.Inherited(Discipline.Body, heir.m_uBodyExp, old.m_uBodyExp, heir.m_uJJ_Idx);
        heir.m_uTongQian += old.m_uTongQian;
        Character.Bequeath(old, heir);
        heir.m_oCH_D = old.m_oCH_D;
        var family = ancestor.Save.m_dicPD_SD;
        foreach (var one in child.Save.m_dicPD_SD.Values) one.CallParent(child.Name, ancestor.Name);
        foreach (var (name, one) in child.Save.m_dicPD_SD)
            if (one is { e: PD_SD_E.PD_Wife } or { preE: PD_SD_E.PD_Wife } || !family.TryAdd(name, one)) StayBehind(heir, one, family.GetValueOrDefault(name));
        foreach (var (place, one) in heir.getDW().ToList())
            if (one.n.Length > 0 && !family.ContainsKey(one.n)) heir.subDW(place);
        foreach (var (name, talent) in old.m_oTF_D.learn_d.m_oHaveDic) Adopt(heir.m_oTF_D.learn_d, name, talent);
        if (isRelative) StayOneself(heir, old);
        else LifeFamily.GoLike(old, heir);
        var asBefore = G_Fun.getObFromJosn<M_PData>(G_Fun.getObToJosn(heir))!;
        LifeFamily.FightLike(old, asBefore);
        return Calculate.getFT(asBefore) > Calculate.getFT(heir) ? asBefore : heir; // nobody goes up to be weaker
    }

    /// <summary>
    /// Whoever sent a relative has learned something, and is still himself: he looks and thinks as he did, stands where he stood, and has lost
    /// none of his gifts, nor of what he had learned. The side that he took and what the pillars have told him come once in a life.
    /// </summary>
    static void StayOneself(M_PData taught, M_PData before)
    {
        (taught.isFeMale, taught.m_sTouXiang, taught.m_uLiChang) = (before.isFeMale, before.m_sTouXiang, before.m_uLiChang);
        (taught.m_uXiuZhenExp, taught.m_uBodyExp) = (Math.Max(before.m_uXiuZhenExp, taught.m_uXiuZhenExp), Math.Max(before.m_uBodyExp, taught.m_uBodyExp));
        taught.m_uMeiLi = Math.Max(before.m_uMeiLi, taught.m_uMeiLi);
        (taught.m_uB_ZhiZi, taught.m_uX_ZhiZi) = (Math.Max(before.m_uB_ZhiZi, taught.m_uB_ZhiZi), Math.Max(before.m_uX_ZhiZi, taught.m_uX_ZhiZi));
        (taught.m_oLS.ld_zz, taught.m_oLS.lq_zz) = (Math.Max(before.m_oLS.ld_zz, taught.m_oLS.ld_zz), Math.Max(before.m_oLS.lq_zz, taught.m_oLS.lq_zz));
        if (before.m_oTF_D.m_sTF_XG is { Length: > 0 } personality) taught.m_oTF_D.m_sTF_XG = personality;
        foreach (var (element, gift) in before.m_oWH_D.m_oZZ_Dic) taught.SetWH_ZZ(element, Math.Max(gift, taught.GetWH_ZZ(element)));
        GoOnAs(taught, before);
    }

    /// <summary>He practises as he did, his points are spent as he spent them, and he wears what he wore. What the relative had fills the gaps.</summary>
    static void GoOnAs(M_PData taught, M_PData before)
    {
        (taught.m_sLastXiuLian, taught.m_oJD.m_oDicJD) = (before.m_sLastXiuLian, new(before.m_oJD.m_oDicJD));
        M_PData model = new() { m_dicPDED = new(before.m_dicPDED), m_dicPD_DW = new(before.m_dicPD_DW) };
        LifeFamily.GoLike(taught, model);
        (taught.m_dicPDED, taught.m_dicPD_DW) = (model.m_dicPDED, model.m_dicPD_DW);
        foreach (var (slot, talent) in before.m_oTF_D.learn_d.m_oIdxDic) taught.m_oTF_D.learn_d.Use(talent, slot);
    }

    /// <summary>A talent of the ancestor, in use if it was and there is room for it. What both have is as good as the better one's.</summary>
    static void Adopt(LearnSkill talents, string name, LearnSkillOneD talent)
    {
        if (talents.m_oHaveDic.TryGetValue(name, out var own))
        {
            if ((talent.lv, talent.exp).CompareTo((own.lv, own.exp)) > 0) (own.lv, own.exp) = (talent.lv, talent.exp);
            return;
        }
        talents.m_oHaveDic[name] = new(name, "", talent.lv, talent.exp);
        if (talent.idx.Length > 0) talents.Use(name, talents.FreeSlot());
    }

    /// <summary>Somebody doesn't come along, or is up there already and has learned what he learned here. What he wore isn't lost.</summary>
    static void StayBehind(M_PData heir, PD_SD one, PD_SD? above)
    {
        foreach (var piece in one.m_dicGoods.Values) Gifts.GiveBack(heir, piece);
        if (above != null) (above.m_body, above.m_uXiuZhen) = (Math.Max(above.m_body, one.m_body), Math.Max(above.m_uXiuZhen, one.m_uXiuZhen));
    }
}
