namespace Varnok;

/// <summary>
/// What those fight with whom nobody ever taught anything: beasts, ghosts, strangers. They have it only while they fight,
/// so it changes nobody's strength outside. The same being always fights in the same way.
/// </summary>
static class Instinct
{
    /// <summary>The numbers of arts begin with their realm: 304 belongs to the third.</summary>
    const int PerRealm = 100;

    /// <summary>The person himself if he has learned to strike; else a copy with arts that fit his realm.</summary>
    public static M_PData Of(M_PData person)
    {
        if (person.m_bIsPlayer || person.m_dicPD_WG.Count > 0) return person;
        var fighter = person.clone();
        (fighter.m_dicPD_BagWG, fighter.m_dicPD_WG, fighter.m_dicPD_NG) = ([], [], []);
        var body = XiuLianJingJie.GI().getD((int)person.m_uBodyExp, JJEnum.炼体, isTo: true);
        var spirit = XiuLianJingJie.GI().getD((int)person.m_uXiuZhenExp, JJEnum.炼体, isTo: true);
        var arts = ManageWuGong.GI();
        Give(fighter, "武技", 0, body, arts.getRunWGList().Where(art => !art.isMoFaAction));
        Give(fighter, "法术", 1, spirit, arts.getRunWGList().Where(art => art.isMoFaAction));
        Give(fighter, "内功", 0, body, arts.getRunNGList().Where(art => art.m_fXiuZhenRate == 0));
        Give(fighter, "心法", 1, spirit, arts.getRunNGList().Where(art => art.m_fXiuZhenRate > 0));
        return fighter;
    }

    static void Give(M_PData fighter, string type, int slot, JingJieOneData realm, IEnumerable<BR_BaseAction> arts)
    {
        BR_BaseAction[] fitting = [.. arts.Where(art => (int)art.fA_ID / PerRealm == realm.JJ_Idx)];
        if (fitting.Length == 0) return;
        var art = fitting[Habit(fighter.getName() + type) % fitting.Length];
        fighter.m_dicPD_BagWG[type] = [new PDWuGongData(art.m_sName, (realm.sub_jj - 1) % 9 / 2 + 1, art.fA_ID, slot)];
        (art is BR_NG ? fighter.m_dicPD_NG : fighter.m_dicPD_WG).Add(art.m_sName, art.m_sName);
    }

    /// <summary>A number that belongs to a text, today and tomorrow.</summary>
    static int Habit(string text) => text.Aggregate(17, (number, letter) => (number * 31 + letter) & 0xFFFFFF);
}
