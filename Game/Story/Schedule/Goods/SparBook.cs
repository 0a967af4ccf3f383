namespace Varnok;

/// <summary>
/// Manuals (秘籍) and torn pages (残章) that are traded for spar. Pages may give the whole book to whoever sees what was
/// between them.
/// </summary>
public static class SparBook
{
    const int Whole = 100;

    /// <summary>The art of a manual, or the one that pages speak of; null for other goods.</summary>
    public static string? ArtOf(string goods) => ManageGoods.GI().getGoodsByName(goods) switch
    {
        { uGoodsType: goodsDataType.秘籍 } => goods,
        { uGoodsType: goodsDataType.秘籍残章, addKey: [var book, ..] } => book,
        _ => null,
    };

    /// <summary>How likely somebody finds the rest of some pages, in percent: gifts count.</summary>
    public static float getWG_Realization(M_PData person, string pages)
    {
        if (ManageGoods.GI().getGoodsByName(pages) is not { } goods) return 0;
        float chance = goods.getSuccessRate(0);
        foreach (var (gift, usual) in goods.getEffectSR().Zip(goods.effectSR_Value ?? []))
            chance *= (float)person.getKeyValue(gift) / usual;
        return Math.Clamp(chance, 0, Whole);
    }

    /// <summary>
    /// Puzzles over pages, one after the other, until he has it or none are left. Each is worn out by it.
    /// </summary>
    public static bool Realize(M_PData person, string pages, int times)
    {
        if (ManageGoods.GI().getGoodsByName(pages) is not { uGoodsType: goodsDataType.秘籍残章 } goods) return false;
        for (; times > 0 && person.getGoodNum(pages) >= 1; times--)
        {
            float chance = getWG_Realization(person, pages);
            person.subGoods4Bags(pages, 1);
            if (Manage.Next(0, Whole * Whole) >= chance * Whole) continue;
            foreach (var (book, count) in (goods.addKey ?? []).Zip(goods.addValue ?? []))
            {
                person.addGoods4Bag(book, count);
                UIManage.GI().ShowCenterText($"你获得了{UI_Fun.getColorStringByTag(book)}!");
            }
            return true;
        }
        UIManage.GI().ShowCenterText("翻来覆去，还是少了几页。");
        return false;
    }

    /// <summary>
    /// Learns an art from its manual and puts it where he wants it. Who knows it already reads it once more.
    /// </summary>
    public static void Learn(M_PData person, string art, int slot)
    {
        if (person.getGoodNum(art) < 1 || ManageWuGong.GI().getBRByName(art) is not { } known) return;
        if (person.getWGData(art) != null)
        {
            List<string> news = [];
            UIManage.GI().Accept(Books.ReadOn(person, art, news), news);
            return;
        }
        bool isOuter = known is not BR_NG;
        person.subGoods4Bags(art, 1);
        StrengthNews.Watch(person, () => person.learnNewWG(isOuter, art, slot, isAddBag: true, ForceIdx: isOuter));
        UIManage.GI().ShowCenterText($"你学会了{UI_Fun.getColorStringByTag(art)}!");
    }
}
