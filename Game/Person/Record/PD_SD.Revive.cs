/*
 * Turns a save record back into a live person. toPD builds a new one: plain values first, then
 * what a companion takes from the player, then arts, and last the worn gear, whose pieces getED
 * also puts into the bag. Restore instead lays the record over somebody who already exists and
 * touches neither arts nor gear.
 */
namespace Varnok;

public sealed partial class PD_SD
{
    /// <summary>
    /// Makes the person anew. Companions stand where the player stands and know his cultivation skills.
    /// </summary>
    public M_PData toPD(M_PData? player)
    {
        // Born in 980 with the calendar at 1000 gives age 20; without a BornYear the age is 0,
        // which Romance counts as too young. The clones of m_oJD and m_oWH_D share their maps with
        // this record.
        var person = new M_PData
        {
            m_uBodyExp = m_body,
            m_uXiuZhenExp = m_uXiuZhen,
            m_uB_ZhiZi = b_zz,
            m_uX_ZhiZi = x_zz,
            m_uMeiLi = m,
            m_uAge = BornYear is { } year ? TimeManage.GI().m_oD.m_uY - year : 0,
            m_sWaiGong1 = wg1,
            m_sWaiGong2 = wg2,
            m_sZhuNeiG = ng1,
            m_sFuNeiG = ng2,
            m_uPD_NowHP = nowSD_HP,
            m_uPD_NowMP = nowSD_MP,
            m_oTF_D = m_oTF_D.Clone(),
            m_oJD = m_oJD.Clone(),
            m_oWH_D = m_oWH_D.Clone(),
            Name = n,
            fullName = n,
            m_sOldName = FirstName == n ? null : FirstName,
        };
        (person.m_oLS.ld_zz, person.m_oLS.lq_zz) = (ld_zz, lq_zz);
        if (player != null) FollowPlayer(person, player);
        if (ManagePerson.GI().Stances.TryGetValue(n, out int stance)) person.setLiChang(stance);
        GiveArts(person);
        person.m_dicPDED = getED(person);
        return person;
    }

    /// <summary>Gives somebody of the roster what he had when the game was saved; of all but MP 0 is not known.</summary>
    public void Restore(M_PData person)
    {
        if (m_uXiuZhen != 0) person.m_uXiuZhenExp = m_uXiuZhen;
        if (m_body != 0) person.m_uBodyExp = m_body;
        if (b_zz != 0) person.m_uB_ZhiZi = b_zz;
        if (x_zz != 0) person.m_uX_ZhiZi = x_zz;
        // A saved -1, which stands for full, passes this test too.
        if (nowSD_HP != 0) person.m_uPD_NowHP = nowSD_HP;
        person.m_uPD_NowMP = nowSD_MP;
    }

    static void FollowPlayer(M_PData person, M_PData player)
    {
        person.m_uJJ_Idx = player.m_uJJ_Idx;
        foreach (var (name, skill) in player.m_oZM_SK.m_oDic)
            if (ZM_Skill_Ma.GI().getDByName(name)?.type == "修炼") person.m_oZM_SK.m_oDic.Add(name, skill.Clone());
    }

    void GiveArts(M_PData person)
    {
        foreach (var (name, art) in m_dicNameWG)
        {
            if (ManageExplains.GI().getExplainByName(name) is not { } book) continue;
            // This changes the record's own entry, since the same object is handed on to the bag.
            art.idx = -1;
            person.AddWuGong4Bag(book.type, art.lsName, art.lsLV, art);
        }
        person.initWG(false);
        PlaceOuter(person, wg1, 0);
        PlaceOuter(person, wg2, 1);
        // The texts in wg1 and wg2 carry only name and level, so experience is copied once the
        // arts are in the bag; an art not found there is skipped.
        foreach (var (type, kept) in m_dicWG)
            if (person.GetWuGong4Bag(type)?.Find(art => art.lsName == kept.lsName) is { } known) known.exp = kept.exp;
    }

    static void PlaceOuter(M_PData person, string text, int slot)
    {
        if (string.IsNullOrEmpty(text)) return;
        // "name-3" gives level 3, a bare name level 1.
        var art = PDWuGongData.Parse(text, slot);
        person.learnNewWG(true, art.lsName, slot, art.lsLV, isAddBag: true, ForceIdx: true);
    }

    /// <summary>The worn gear; the pieces go into the person's bag.</summary>
    public OrderedDictionary<string, PDEquipData> getED(M_PData pd)
    {
        var worn = new OrderedDictionary<string, PDEquipData>();
        foreach (var (slot, piece) in m_dicGoods)
        {
            // Slot and bag must use the same key, or the worn entry would not lead to its piece.
            var key = piece.gi_id ?? piece.baseN ?? "";
            worn.Add(slot, new PDEquipData(key));
            pd.addGoods4Bag(key, 1, gi: piece);
        }
        return worn;
    }
}
