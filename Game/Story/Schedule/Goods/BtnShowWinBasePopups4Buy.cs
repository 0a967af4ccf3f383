namespace Varnok;

/// <summary>Goods on the shelf of the market (集市): what they are, what one costs, and how to have them.</summary>
/// <param name="offer">What lies there.</param>
/// <param name="changed">Hears when a deal was made.</param>
public sealed class BtnShowWinBasePopups4Buy(goodsMarketData offer, Action changed)
{
    internal const string NobodySells = "目前没有人在卖该物品~";
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Explains them beside what was tapped. What is sold out can still be looked at.</summary>
    public void Show(Widget tapped)
    {
        if (ManageExplains.GI().getExplainByName(offer.name) is not { } item) return;
        List<SWBPOneClickType> actions = offer.num > 0 ? [SWBPOneClickType.购买1个, SWBPOneClickType.购买所有] : [];
        if (SparBook.ArtOf(offer.name) != null) actions.Add(SWBPOneClickType.详情);
        UIManage.GI().ShowExplain(tapped, actions, item.name,
            $"{ManageGoods.GI().getGoodsByName(offer.name)?.introduce}{Known}\n\n{Rarity}{Price}",
            item.type, ClickType, item.getAddKV(1)).Fade(action => action != SWBPOneClickType.详情 && (long)CountOf(action) * offer.unitPrice > Player.Spar);
    }

    int CountOf(SWBPOneClickType action) => action == SWBPOneClickType.购买所有 ? offer.num : 1;

    string Price => offer.num == 0 ? NobodySells : $"{UI_Fun.getColorStringByTag("单价")}:{offer.unitPrice}{UI_Fun.getColorStringByTag("晶石")}{All(offer.num, offer.unitPrice)}";

    /// <summary>What all of them come to, which nobody should have to work out.</summary>
    internal static string All(int count, int price) => count > 1 ? $"，{count}份一共{(long)count * price}" : "";

    /// <summary>Whoever knows the art already reads so before he pays.</summary>
    string Known => SparBook.ArtOf(offer.name) is { } art && Books.OneMore(Player, art) is { } more ? "\n" + more : "";

    /// <summary>How rare the art is of which a manual speaks, and what kind of art.</summary>
    string Rarity => SparBook.ArtOf(offer.name) is { } name && ManageWuGong.GI().getBRByName(name) is { } art
        ? $"稀有度:{ManageExplains.getDJ_S(art.br_lv)} "
            + UI_Fun.getColorStringByTag(BR_BaseAction.IsNG(art) ? ManageExplains.GI().getExplainByName(name)?.type ?? "内功" : "外功") + "\n"
        : "";

    void ClickType(SWBPOneClickType type, WinClickShow popup)
    {
        popup.Close();
        if (type == SWBPOneClickType.详情) ManageWuGong.GI().ShowWGWin4Name(SparBook.ArtOf(offer.name)!);
        else Buy(CountOf(type));
    }

    void Buy(int count)
    {
        if (!ManageMarket.GI().buyGoods(offer.name, count, Player))
        {
            UIManage.GI().Refuse($"你没有足够的{UI_Fun.getColorStringByTag("晶石")}购买~");
            return;
        }
        UIManage.GI().ShowCenterText($"你获得了{UI_Fun.getColorStringByTag(offer.name)}x{count}");
        changed();
    }
}
