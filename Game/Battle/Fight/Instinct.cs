namespace Varnok;

/// <summary>
/// What people bring to a fight beyond what they have in use: the taught everything they learned, beasts, ghosts and
/// strangers what nobody ever taught them. They have it only while they fight, so it changes nobody's strength outside.
/// </summary>
static class Instinct
{
    /// <summary>The numbers of arts begin with their realm: 304 belongs to the third.</summary>
    const int PerRealm = 100;

    /// <summary>On the first steps of a realm people know nothing but its plain arts.</summary>
    const int StepsPerRealm = 9, PlainSteps = 3;

    /// <summary>Techniques of higher realms are found in books alone.</summary>
    const int HighestUntaught = 3;

    const string Blow = "武技", Spell = "法术", Body = "内功", Heart = "心法";

    /// <summary>The person as he fights. The player does it with what he chose himself.</summary>
    public static M_PData Of(M_PData person)
    {
        var inUse = person.m_dicPD_WG.Keys.Count(art => person.getWGData(art) is { isEquip: true });
        if (person.m_bIsPlayer || inUse > 1 && !KV.isAbove) return person;
        var fighter = person.clone();
        (fighter.m_dicPD_WG, fighter.m_dicPD_NG, fighter.m_dicPD_BagWG) = ([], [], []);
        if (inUse == 0 && person.m_sWaiGong1.Length > 0) fighter.initWG(isAddBag: true); // no save knows him yet: he has the arts of his row
        else if (inUse == 1 && !KV.isAbove) Recall(fighter, person);
        else
        {
            Improvise(fighter, person);
            Choose(fighter, person);
        }
        return fighter;
    }

    /// <summary>Above the player chooses for his friends. For a lesson nobody forgets the rest of what he knew untaught.</summary>
    static void Choose(M_PData fighter, M_PData person)
    {
        foreach (string name in person.m_dicPD_WG.Keys)
            if (person.getWGData(name) is { isEquip: true } art) fighter.learnNewWG(isWG: true, name, art.idx, art.lsLV, isAddBag: true, ForceIdx: true);
    }

    /// <summary>The person as a sheet shows his arts: in the story nobody else chooses them, so it shows what he will fight with.</summary>
    public static M_PData Shown(M_PData person)
    {
        if (!Manage.IsStory || Of(person) is var fighter && fighter == person) return person;
        foreach (string type in new[] { Body, Heart })
            if (fighter.GetEquipWuGong4Bag(type) == null) Keep(fighter, person, type); // he practises with it, though it helps him in no fight
        return fighter;
    }

    /// <summary>The last blow and the last spell that he learned, and the inner arts in use.</summary>
    static void Recall(M_PData fighter, M_PData person)
    {
        foreach (var (type, slot) in new[] { (Blow, 0), (Spell, 1) })
            if (person.GetWuGong4Bag(type) is [.., var last]) Give(fighter, type, last.Row, last.lsLV, slot);
        foreach (var type in new[] { Body, Heart }) Keep(fighter, person, type);
    }

    /// <summary>The inner art in use, if there is one.</summary>
    static bool Keep(M_PData fighter, M_PData person, string type)
    {
        if (person.GetEquipWuGong4Bag(type) is not { } art) return false;
        Give(fighter, type, art.Row, art.lsLV, art.idx);
        return true;
    }

    /// <summary>Arts that fit his realm. The same being always fights in the same way.</summary>
    static void Improvise(M_PData fighter, M_PData person)
    {
        var (body, spirit) = (RealmOf(person.m_uBodyExp), RealmOf(person.m_uXiuZhenExp));
        bool isThunder = person.getName().Contains("雷劫", StringComparison.Ordinal); // it hides behind no shield
        Give(Blow, 0, body, HighestUntaught, art => art is not BR_NG && !art.isMoFaAction);
        Give(Spell, 1, spirit, HighestUntaught, art => art.isMoFaAction);
        // In the first realm an inner art would be worth more than its owner, unless he has learned it from a book.
        if (!KeepLearned(Body) && body.JJ_Idx > 1) Give(Body, 0, body, body.JJ_Idx, art => art is BR_NG && art.m_fXiuZhenRate == 0);
        if (!KeepLearned(Heart) && spirit.JJ_Idx > 1) Give(Heart, 1, spirit, spirit.JJ_Idx, art => art is BR_NG && art.m_fXiuZhenRate > 0);

        bool KeepLearned(string type) => person.GetEquipWuGong4Bag(type) is { } art && !Books.IsBasic(art.lsName) && Keep(fighter, person, type);

        void Give(string type, int slot, JingJieOneData realm, int highest, Predicate<BR_BaseAction> fits)
        {
            int step = (realm.sub_jj - 1) % StepsPerRealm;
            var arts = ManageWuGong.GI().getRunAllWGList().FindAll(art =>
                (int)art.fA_ID / PerRealm == Math.Min(realm.JJ_Idx, highest) && (step >= PlainSteps || art.br_lv == 0) && fits(art));
            if (arts.Count == 0) return;
            int habit = Habit(person.getName() + type) % arts.Count;
            Instinct.Give(fighter, type, arts[habit..].Concat(arts).First(art => !isThunder || art is BR_NG || art.IsStrike), step / 2 + 1, slot);
        }
    }

    static void Give(M_PData fighter, string type, BR_BaseAction? art, int level, int slot)
    {
        if (art == null) return;
        fighter.m_dicPD_BagWG[type] = [new PDWuGongData(art.m_sName, level, art.fA_ID, slot)];
        (art is BR_NG ? fighter.m_dicPD_NG : fighter.m_dicPD_WG).Add(art.m_sName, art.m_sName);
    }

    static JingJieOneData RealmOf(double experience) => XiuLianJingJie.GI().getD((int)experience, JJEnum.炼体, isTo: true);

    /// <summary>A number that belongs to a text, today and tomorrow.</summary>
    static int Habit(string text) => text.Aggregate(17, (number, letter) => (number * 31 + letter) & 0xFFFFFF);
}
