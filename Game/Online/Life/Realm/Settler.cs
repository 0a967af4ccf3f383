namespace Varnok;

/// <summary>Somebody begins in another realm. Whoever looks forward to it and the world that receives him ask the same rule.</summary>
public static class Settler
{
    /// <summary>What a relative brings along, and what everybody has learned by then.</summary>
    public const int Gifts = 60, Learned = 900;

    /// <summary>Whoever has watched a furnace and an anvil for years brews and forges the simplest things with a fair chance.</summary>
    public const int Watched = 40;

    /// <summary>Training lifts nobody's aptitude above this.</summary>
    const int MostGifts = 100;

    sealed record HeadStart(int Body = 0, int Cultivation = 0, int BodyGift = 0, int Gift = 0, int Charm = 0, int People = 0, int Alchemy = 0, int Forging = 0);

    static readonly Dictionary<CR_ChooseTianFuE, HeadStart> bonuses = new()
    {
        [CR_ChooseTianFuE.Default] = new(),
        [CR_ChooseTianFuE.Body] = new(Body: 100, BodyGift: 10),
        [CR_ChooseTianFuE.XiuZhen] = new(Cultivation: 100, Gift: 10),
        [CR_ChooseTianFuE.MeiLi] = new(Charm: 20),
        [CR_ChooseTianFuE.RenKou] = new(People: 2500),
        [CR_ChooseTianFuE.LianDan] = new(Alchemy: 15),
        [CR_ChooseTianFuE.LianQi] = new(Forging: 15),
    };

    public static bool IsTalent(CR_ChooseTianFuE talent) => bonuses.ContainsKey(talent);

    /// <summary>So many go with him.</summary>
    public static int PeopleWith(CR_ChooseTianFuE talent) => bonuses[talent].People;

    /// <summary>A relative who has learned only what everybody has.</summary>
    public static M_PData Relative()
    {
        var relative = new M_PData { m_bIsPlayer = true, m_uB_ZhiZi = Gifts, m_uX_ZhiZi = Gifts, m_uMeiLi = Gifts, m_oLS = { ld_zz = Gifts, lq_zz = Gifts } };
        relative.initWG(isAddBag: true);
        return relative;
    }

    /// <summary>He has the gifts of somebody who went before him.</summary>
    public static void Inherit(M_PData who, PD_SD heir)
    {
        (who.m_uB_ZhiZi, who.m_uX_ZhiZi, who.m_uMeiLi) = (heir.b_zz, heir.x_zz, heir.m);
        (who.m_oLS.ld_zz, who.m_oLS.lq_zz) = (heir.ld_zz, heir.lq_zz);
    }

    /// <summary>He has learned what everybody has who leaves, and is good at one thing.</summary>
    public static void Prepare(M_PData who, CR_ChooseTianFuE talent)
    {
        var bonus = bonuses[talent];
        (who.BodyExp, who.XiuZhenExp) = (Math.Max(who.BodyExp, Learned), Math.Max(who.XiuZhenExp, Learned));
        who.m_sLastXiuLian = Discipline.Cultivation.Art; // what he first has to reach is a realm
        who.m_uJJ_Idx = XiuLianJingJie.ThunderFor(XiuLianJingJie.GI().TribulationsBehind(who.XiuZhenExp)); // at home he stood where his parent stood
        Advance(who, Discipline.Body, bonus.Body);
        Advance(who, Discipline.Cultivation, bonus.Cultivation);
        foreach (var (slot, worn) in who.m_dicPDED.ToList())
            if (worn.toED(who)?.IsBeyond(who) == true) who.SubEDByName(slot); // and wore what he is too young for by himself
        (who.m_uB_ZhiZi, who.m_uX_ZhiZi) = (Lift(who.m_uB_ZhiZi, bonus.BodyGift), Lift(who.m_uX_ZhiZi, bonus.Gift));
        (who.m_oLS.ld_zz, who.m_oLS.lq_zz) = (Lift(who.m_oLS.ld_zz, bonus.Alchemy), Lift(who.m_oLS.lq_zz, bonus.Forging));
        (who.m_oLS.ld_sld, who.m_oLS.lq_sld) = (Math.Max(who.m_oLS.ld_sld, Watched), Math.Max(who.m_oLS.lq_sld, Watched));
        if (bonus.Charm > 0) who.m_uMeiLi = Lift(who.GetMeiLi(), bonus.Charm);
    }

    /// <summary>A head start leads nobody past a thunder in which he has never stood.</summary>
    static void Advance(M_PData who, Discipline discipline, double more) =>
        discipline.Teach(who, Math.Min(more, XiuLianManage.Room(discipline.Art, who)));

    static int Lift(int gift, int by) => Math.Max(gift, Math.Min(MostGifts, gift + by));
}
