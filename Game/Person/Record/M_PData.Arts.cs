namespace Varnok;

/// <summary>Martial arts (武功 WuGong): up to three outer ones and two inner ones are placed.</summary>
public sealed partial class M_PData
{
    /// <summary>The learned art of a name; null for one the person doesn't know.</summary>
    public PDWuGongData? getWGData(string s)
    {
        foreach (var (_, arts) in m_dicPD_BagWG)
            foreach (var art in arts)
                if (art.lsName == s) return art;
        return null;
    }

    /// <summary>The learned arts, by type.</summary>
    public OrderedDictionary<string, List<PDWuGongData>> getDicPD_BagWG() => m_dicPD_BagWG;

    public List<PDWuGongData>? GetWuGong4Bag(string k) => m_dicPD_BagWG.GetValueOrDefault(k);

    /// <summary>The art of a type that is in use.</summary>
    public PDWuGongData? GetEquipWuGong4Bag(string k)
    {
        if (m_dicPD_BagWG.TryGetValue(k, out var arts))
            foreach (var art in arts)
                if (art.isEquip) return art;
        return null;
    }

    /// <summary>What is in a slot: 1 to 3 the outer ones, 4 the main inner art, 5 the second one.</summary>
    public string? getWGNameByIdx(int idx) => idx switch
    {
        1 => m_sWaiGong1,
        2 => m_sWaiGong2,
        3 => m_sWaiGong3,
        4 => m_sZhuNeiG,
        5 => m_sFuNeiG,
        _ => null,
    };

    /// <summary>"name-level" of an art known at level 2 or more, else the bare name.</summary>
    public string getWG_LV(string s) => getWGData(s) is { lsLV: >= 2 } art ? $"{s}-{art.lsLV}" : s;

    /// <summary>Adds an art to the learned ones; true when it is the first of its type.</summary>
    public bool AddWuGong4Bag(string k, string name, int lv, PDWuGongData? wg)
    {
        var isFirst = !m_dicPD_BagWG.TryGetValue(k, out var arts);
        if (arts == null) m_dicPD_BagWG.Add(k, arts = []);
        if (arts.Exists(art => art.lsName == name)) return false;
        arts.Add(wg ?? new PDWuGongData(name, lv, -1, -1));
        return isFirst;
    }

    /// <summary>Places an art, learning it first when asked to.</summary>
    /// <param name="isWG">An outer art (true) or an inner one.</param>
    /// <param name="name">The art.</param>
    /// <param name="idx">The slot; the type of the art decides it unless <paramref name="ForceIdx"/> is set.</param>
    /// <param name="lv">The level it has from now on.</param>
    /// <param name="isAddBag">Learn it first.</param>
    /// <param name="ForceIdx">Take the slot as it was given.</param>
    public void learnNewWG(bool isWG, string name, int idx, int lv = 1, bool isAddBag = false, bool ForceIdx = false)
    {
        var type = ManageExplains.GI().getExplainByName(name)?.type ?? "";
        if (!ForceIdx) idx = SlotOf(type, name, idx);
        if (isAddBag) AddWuGong4Bag(type, name, 1, null);

        var placed = isWG ? m_dicPD_WG : m_dicPD_NG;
        disabledWG(placed, idx);
        if (isWG) PlaceOuter(name, idx);
        else PlaceInner(name, idx);

        if (getWGData(name) is { } art)
        {
            art.idx = idx;
            art.lsLV = lv;
            art.id = ManageWuGong.GI().getBRByName(name)?.fA_ID ?? -1;
        }
        placed.TryAdd(name, name);
    }

    /// <summary>Learns a new art and uses it from now on: an outer one where there is room for it, an inner one in its place.</summary>
    public void TakeUp(BR_BaseAction art)
    {
        bool isOuter = art is not BR_NG;
        learnNewWG(isOuter, art.m_sName, isOuter ? MakeRoomFor(art.m_sName) : 0, isAddBag: true, ForceIdx: isOuter);
    }

    /// <summary>Slots of the outer arts; the one behind them holds the basic attack.</summary>
    public const int OuterSlots = 4;

    /// <summary>
    /// The first slots hold what a player may choose in a fight; from the others his fighter helps himself.
    /// </summary>
    public const int ChosenSlots = 2;

    /// <summary>So many arts are at hand in a fight. In a life nobody chooses: all that lie ready are.</summary>
    public static int SlotsAtHand => Manage.IsLife ? OuterSlots : ChosenSlots;

    /// <summary>
    /// Makes room for a new outer art, and answers where: a slot at hand that is free or holds one of its kind that it outgrows,
    /// else a spare one. Whoever couldn't strike now can. In a life it is the slot that he would miss least.
    /// </summary>
    public int MakeRoomFor(string name)
    {
        if (SlotsAtHand == OuterSlots) return SlotFor(name, name, first: 0);
        var (arts, atHand) = (ManageWuGong.GI(), ArtsAtHand());
        if (atHand.Count < SlotsAtHand) return Enumerable.Range(0, SlotsAtHand).First(slot => OuterArtIn(slot) == null);
        bool isNeeded = arts.IsStrike(name) && !atHand.Exists(art => arts.IsStrike(art.lsName));
        if (!isNeeded) atHand.RemoveAll(art => arts.IsStrike(art.lsName) != arts.IsStrike(name) || !Outgrows(name, art.lsName));
        if (atHand.Count == 0) return SlotFor(name, name, first: SlotsAtHand);
        var weakest = getWGData(LeastMissed(atHand.ConvertAll(art => art.lsName), name))!;
        var (slot, spare) = (weakest.idx, SlotFor(weakest.lsName, name, first: SlotsAtHand));
        disabledWG(m_dicPD_WG, spare);
        PlaceOuter(weakest.lsName, spare);
        weakest.idx = spare;
        return slot;
    }

    /// <summary>
    /// What he chose for his fights stays there, unless another one is of a higher grade and much stronger, also in his own hands: whoever
    /// fights with his spirit gains nothing by a fist.
    /// </summary>
    bool Outgrows(string art, string other)
    {
        const float farBetter = 1.2f;
        var arts = ManageWuGong.GI();
        return arts.getBRByName(art) is { } better && arts.getBRByName(other) is { } worse
            && better.br_lv > worse.br_lv && Worth(art) > Worth(other) * farBetter && (!better.IsStrike || Blow(better) >= Blow(worse));

        double Blow(BR_BaseAction one)
        {
            var fighter = XiuLianManage.GI().AsPaid(this, () => Calculate.setBRD(new(), this));
            return one.BlowOf(fighter.body_atk, fighter.mofa_atk);
        }
    }

    /// <summary>Puts a learned outer art into a slot. What lay there goes where it came from.</summary>
    public void Exchange(string name, int slot)
    {
        var (from, other) = (getWGData(name)?.idx ?? -1, OuterArtIn(slot));
        learnNewWG(isWG: true, name, slot, getWGData(name)?.lsLV ?? 1, ForceIdx: true);
        if (from >= 0 && other != null && other.lsName != name) learnNewWG(isWG: true, other.lsName, from, other.lsLV, ForceIdx: true);
    }

    /// <summary>Takes the outer art out of a slot. He still knows it.</summary>
    public void Vacate(int slot)
    {
        if (OuterArtIn(slot) is not { } art) return;
        PlaceOuter(art.lsName, -1);
        art.idx = -1;
    }

    static int Worth(string art) => ManageWuGong.GI().getFT(art);

    /// <summary>A free slot, from this one on, else that of the art he would miss least. -1 when it is this one: it is known, and
    /// waits.</summary>
    int SlotFor(string name, string learned, int first)
    {
        List<string> ready = [name];
        for (var slot = first; slot < OuterSlots; slot++)
        {
            if (OuterArtIn(slot) is not { } placed) return slot;
            ready.Add(placed.lsName);
        }
        string missed = LeastMissed(ready, learned);
        return missed == name ? -1 : getWGData(missed)!.idx;
    }

    /// <summary>Without this art he is as strong as he can be today, with what he has just learned. Of equal ones it is worth least.</summary>
    string LeastMissed(List<string> arts, string learned)
    {
        var fighter = XiuLianManage.GI().AsPaid(this, () => Calculate.getBRD_ByPData(this, true));
        if (ManageWuGong.GI().getBRByName(learned) is { } art) fighter.m_oBRDA!.addActionByID(art.fA_ID, BattleRoleData_A.BasicAttackSlot + 1, 1, m_oWH_D.m_oDic);
        var actions = fighter.m_oBRDA!.m_dicAction;
        return arts.OrderByDescending(StrengthWithout).ThenBy(Worth).First();

        int StrengthWithout(string name)
        {
            if (!actions.Remove(name, out var action)) return Calculate.getBattleFT(fighter);
            int strength = Calculate.getBattleFT(fighter);
            actions.Add(name, action);
            return strength;
        }
    }

    /// <summary>The outer arts with which he fights.</summary>
    public List<PDWuGongData> ArtsAtHand() => [.. Enumerable.Range(0, SlotsAtHand).Select(OuterArtIn).OfType<PDWuGongData>()];

    /// <summary>The outer art that lies in a slot.</summary>
    public PDWuGongData? OuterArtIn(int slot)
    {
        foreach (var (name, _) in m_dicPD_WG)
            if (getWGData(name) is { } art && art.idx == slot) return art;
        return null;
    }

    static int SlotOf(string type, string name, int idx)
    {
        if (type is "武技" or "法术" or "内功") return 0;
        if (type == "心法") return 1;
        G_Fun.Print("learnNewWG Error " + name);
        return idx;
    }

    void PlaceOuter(string name, int idx)
    {
        if (m_sWaiGong1 == name) m_sWaiGong1 = "";
        if (m_sWaiGong2 == name) m_sWaiGong2 = "";
        if (m_sWaiGong3 == name) m_sWaiGong3 = "";
        if (idx == 0) m_sWaiGong1 = name;
        else if (idx == 1) m_sWaiGong2 = name;
        else if (idx == 2) m_sWaiGong3 = name;
    }

    void PlaceInner(string name, int idx)
    {
        if (m_sZhuNeiG == name) m_sZhuNeiG = "";
        if (m_sFuNeiG == name) m_sFuNeiG = "";
        if (idx == 0) m_sZhuNeiG = name;
        else if (idx == 1) m_sFuNeiG = name;
    }

    /// <summary>
    /// Takes the arts of a set out of a slot. Names that were never learned have nothing to take out.
    /// </summary>
    public void disabledWG(OrderedDictionary<string, string> dic, int idx)
    {
        foreach (var (name, _) in dic)
            if (getWGData(name) is { } art && art.idx == idx) art.idx = -1;
    }

    public void clearWG() => m_dicPD_WG.Clear();

    /// <summary>Practises an art: experience lifts its level as far as it reaches.</summary>
    public void learnWG(string name, int addExp)
    {
        getWGData(name)?.Practise(addExp);
    }
}
