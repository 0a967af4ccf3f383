/*
 * Builds people whose experience, arts and gear all follow from their index, so that a crowd
 * covers a spread of strengths; Somebody makes each one, with Learn and Wear.
 */
namespace Varnok.Tools;

/// <summary>People with arts and gear of every realm, to measure and test with.</summary>
public static class Crowd
{
    public static List<M_PData> Of(int number) => [.. Enumerable.Range(0, number).Select(Somebody)];

    static M_PData Somebody(int number)
    {
        // Person 7 gets 10500 and 9800 experience and index 7 / 3 = 2, which three neighbours
        // share.
        var person = new M_PData { Name = "弟子" + number, m_uBodyExp = number * 1500, m_uXiuZhenExp = number * 1400, m_uJJ_Idx = number / 3 };
        foreach (var element in WuXingData.GI().getWH_List()) person.AddWH(element, number * 10);
        Learn(person, "武技", 0, number);
        Learn(person, "法术", 1, number);
        Learn(person, "内功", 0, number);
        Learn(person, "心法", 1, number);
        var recipes = LianQi_Ma.GI().getD().Values.GroupBy(recipe => recipe.type);
        foreach (var recipe in recipes.Select(slot => slot.ElementAt(number % slot.Count())))
            Wear(person, recipe, number);
        return person;
    }

    static void Learn(M_PData person, string type, int slot, int number)
    {
        // The remainder wraps around, so any index finds a book as long as the type has one.
        var books = ManageExplains.GI().getTypeList(type);
        person.learnNewWG(type is "武技" or "法术", books[number % books.Count].name, slot, number % 10 + 1, isAddBag: true,
            ForceIdx: true);
    }

    static void Wear(M_PData person, LianQiOne_D recipe, int number)
    {
        // addGoods4Bag fills this in, and the id in it is needed to put the piece on, so the bag
        // comes first.
        var added = new AddGoods4BagBack();
        var serial = person.getBagNum() + number * 10 + 1;
        person.addGoods4Bag("", 1, back: added, lq_d: LianQi_Ma.GI().getLQD(recipe.name, person.id, serial, (int)SaveDataE.JuQing), lq_pd_n: "铁匠");
        person.AddPD_ED(recipe.type, added.gid!.gi_id!, 1);
    }
}
