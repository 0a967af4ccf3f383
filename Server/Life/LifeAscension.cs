namespace Varnok.Server;

/// <summary>A child who has outgrown his world comes up, and goes on where his ancestor was.</summary>
sealed class LifeAscension : LifeRoom
{
    const int SmallRealms = 9;

    public LifeAscension(Rules rules, Answers answers) : base(rules, answers) => Quietly(XiuLianManage.Ascension, Ascend);

    /// <summary>He lives in the other realm, and has come as far as one can there.</summary>
    public bool HasOutgrown(Character who) => who.Kind == SaveDataE.YueKa_Son
        && who.Person.XiuZhenExp >= XiuLianJingJie.GI().getSubJJ4Idx(Data.Number($"SELECT cap FROM world WHERE id = {who.World}") * SmallRealms).to;

    WS_FreeFS_StartFeiShengRC Ascend(Deed deed, WS_FreeFS_StartFeiShengC _)
    {
        var child = deed.Me;
        if (!HasOutgrown(child)) throw Rules.Words.No("境界不足");
        var ancestor = Rules.Characters.Find(Rules.Homes.ParentOf(child.Account))!;
        Rules.Runs.ComeHome(ancestor);
        ancestor.Become(Join(child, ancestor), child.Born);
        deed.Call.Keep(ancestor);
        Data.Change($"DELETE FROM character WHERE id = {child.Id}");
        child.IsGone = true;
        deed.Call.After(() =>
        {
            Rules.Characters.Play(ancestor.Id, before: child.Id);
            deed.Call.Player.Character = ancestor.Id;
        });
        return new() { sd = ancestor.ToText(Now), s_e = SaveDataE.YueKa_FS };
    }

    /// <summary>He keeps what he has and is, and adds what the ancestor leaves him. Nobody's wife comes along.</summary>
    static M_PData Join(Character child, Character ancestor)
    {
        var (heir, old) = (G_Fun.getObFromJosn<M_PData>(G_Fun.getObToJosn(child.Person))!, ancestor.Person);
        (heir.SurName, heir.Name, heir.fullName) = ("", ancestor.Name, ancestor.Name);
        heir.m_uJJ_Idx = Math.Max(heir.m_uJJ_Idx, old.m_uJJ_Idx);
        heir.m_uXiuZhenExp = Grown(heir.m_uXiuZhenExp, old.m_uXiuZhenExp, heir.m_uJJ_Idx, isBody: false);
        heir.m_uBodyExp = Grown(heir.m_uBodyExp, old.m_uBodyExp, heir.m_uJJ_Idx, isBody: true);
        heir.m_uTongQian += old.m_uTongQian;
        foreach (var (key, goods) in old.m_dicGoodsNum)
            if (!heir.m_dicGoodsNum.TryAdd(key, goods)) heir.m_dicGoodsNum[key].num += goods.num;
        foreach (var (type, arts) in old.m_dicPD_BagWG)
            foreach (var art in arts.Where(art => heir.getWGData(art.lsName) == null))
                heir.AddWuGong4Bag(type, art.lsName, art.lsLV, new(art.lsName, art.lsLV, art.id, -1) { exp = art.exp });
        heir.m_oCH_D = old.m_oCH_D;
        var family = ancestor.Save.m_dicPD_SD;
        foreach (var relative in family.Values) relative.e = relative.preE = PD_SD_E.PD_DW;
        foreach (var (name, one) in child.Save.m_dicPD_SD)
            if (one.e != PD_SD_E.PD_Wife && one.preE != PD_SD_E.PD_Wife) family[name] = one;
        return heir;
    }

    static double Grown(double own, double left, int tribulations, bool isBody) =>
        Math.Max(own, Math.Min(XiuLianJingJie.GI().getCanToJJ(tribulations, isBody, isHaveMax: true)!.to, own + (left / 2)));
}
