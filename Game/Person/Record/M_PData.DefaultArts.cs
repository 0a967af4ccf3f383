/*
 * Fills a person's art slots at set-up, from the names in the record's own slot fields, with basic
 * inner arts for empty ones, or by random draw. Both ways end in learnNewWG, which writes the slot
 * fields and the placed sets. It keeps slot and level only on learned arts, so named arts go into
 * the bag first.
 */
namespace Varnok;

public sealed partial class M_PData
{
    /// <summary>Gives the arts that everybody begins with, or places those that a table row names.</summary>
    public void initWG(bool isAddBag)
    {
        if (m_bIsPlayer)
        {
            if (string.IsNullOrEmpty(m_sZhuNeiG)) learnNewWG(false, "基础内功", 0, 10, isAddBag);
            if (string.IsNullOrEmpty(m_sFuNeiG)) learnNewWG(false, "基础心法", 0, 10, isAddBag);
            return;
        }
        PlaceNamedInner("内功", string.IsNullOrEmpty(m_sZhuNeiG) ? "基础内功" : m_sZhuNeiG);
        PlaceNamedInner("心法", string.IsNullOrEmpty(m_sFuNeiG) ? "基础心法" : m_sFuNeiG);
        PlaceNamedOuter(m_sWaiGong1, 0);
        PlaceNamedOuter(m_sWaiGong2, 1);
        PlaceNamedOuter(m_sWaiGong3, 2);
    }

    void PlaceNamedInner(string type, string text)
    {
        var art = PDWuGongData.Parse(text, 0);
        AddWuGong4Bag(type, art.lsName, 1, null);
        // The 0 doesn't decide: learnNewWG takes the slot from the art's type, so a 心法 lands in
        // slot 1. The parsed level replaces the 1 given above.
        learnNewWG(false, art.lsName, 0, art.lsLV);
    }

    void PlaceNamedOuter(string text, int slot)
    {
        if (string.IsNullOrEmpty(text)) return;
        var art = PDWuGongData.Parse(text, slot);
        // The bag files arts by the type found here, so an unknown name is skipped.
        if (ManageExplains.GI().getExplainByName(art.lsName) is not { } book)
        {
            G_Fun.Print(art.lsName + " 物品表查询不到");
            return;
        }
        AddWuGong4Bag(book.type, art.lsName, art.lsLV, null);
        // Without ForceIdx every 武技 or 法术 would go to slot 0 and push out the one before.
        learnNewWG(true, art.lsName, slot, art.lsLV, ForceIdx: true);
    }

    /// <summary>Gives some arts drawn at random: from three outer and two inner ones.</summary>
    public void initWG4Default(int defaultNum)
    {
        var table = ManageWuGong.GI();
        var candidates = Draw(table.getRunWGList().Skip(1), 3).Concat(Draw(table.getRunNGList(), 2));
        int inner = 0, outer = 0;
        foreach (var art in Draw(candidates, defaultNum))
            initWG4List([art], [art is BR_NG ? inner++ : outer++]);
    }

    static List<BR_BaseAction> Draw(IEnumerable<BR_BaseAction> from, int number)
    {
        // Drawing from a copy leaves the source whole and repeats no entry; asking for 7 out of 5
        // gives 5.
        var left = from.ToList();
        var drawn = new List<BR_BaseAction>();
        while (drawn.Count < number && left.Count > 0)
        {
            var at = Manage.Next(0, left.Count);
            drawn.Add(left[at]);
            left.RemoveAt(at);
        }
        return drawn;
    }

    /// <summary>
    /// Needs a number in list_num for each art in list.
    /// </summary>
    public void initWG4List(List<BR_BaseAction> list, List<int> list_num)
    {
        for (var i = 0; i < list.Count; i++)
            learnNewWG(list[i] is not BR_NG, list[i].m_sName, list_num[i]);
    }
}
