namespace Varnok;

/// <summary>
/// The player's own goods at the market (集市): he sells them, learns from a manual, or puzzles over torn pages.
/// </summary>
/// <param name="goods">What he has.</param>
/// <param name="changed">Hears when something was done.</param>
public sealed class BtnShowWinBasePopups4Sell(string goods, Action changed)
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    int Price(int count) => ManageMarket.GI().getSellUnitPrice(goods, count);

    int Held => (int)Player.getGoodNum(goods);

    goodsDataType Kind => ManageGoods.GI().getGoodsByName(goods)?.uGoodsType ?? goodsDataType.默认;

    string? Art => SparBook.ArtOf(goods);

    bool IsInner => ManageWuGong.GI().getBRByName(Art!) is BR_NG;

    /// <summary>Of the inner arts those of the mind stand in the second place, and all others in the first.</summary>
    bool IsMind => ManageExplains.GI().getExplainByName(Art!)?.type == "心法";

    public void Show(Widget tapped)
    {
        if (ManageExplains.GI().getExplainByName(goods) is not { } item) return;
        string chance = Kind == goodsDataType.秘籍残章
            ? $"\n\n{UI_Fun.getColorStringByTag("领悟几率")}:{SparBook.getWG_Realization(Player, goods):N2}%"
            : "";
        UIManage.GI().ShowExplain(tapped, Actions, item.name,
            $"{ManageGoods.GI().getGoodsByName(goods)?.introduce}{chance}{Places}"
                + $"\n\n{UI_Fun.getColorStringByTag("出售单价")}:{Price(Held)}{UI_Fun.getColorStringByTag("晶石")}{BtnShowWinBasePopups4Buy.All(Held, Price(Held))}",
            item.type, ClickType, item.getAddKV(1));
    }

    /// <summary>Where an outer art can go, what gives way to it, and where it would only wait.</summary>
    string Places => Kind != goodsDataType.秘籍 ? ""
        : Books.OneMore(Player, Art!) is { } known ? $"\n\n{known}"
        : IsInner ? ""
        : $"\n\n{string.Join("，", Enumerable.Range(0, 3).Select(slot => $"{slot + 1} {Player.OuterArtIn(slot)?.lsName ?? "空着"}"))}。学进哪一格，哪一格原来那门就歇着。动手只用前两格，第三格先备着。";

    /// <summary>Nobody sells for nothing.</summary>
    List<SWBPOneClickType> Actions =>
    [
        .. Kind switch
        {
            goodsDataType.秘籍 when IsInner => [IsMind ? SWBPOneClickType.习得_辅 : SWBPOneClickType.习得_主, SWBPOneClickType.详情],
            goodsDataType.秘籍 => [SWBPOneClickType.习得1, SWBPOneClickType.习得2, SWBPOneClickType.习得3, SWBPOneClickType.详情],
            goodsDataType.秘籍残章 => [SWBPOneClickType.详情, SWBPOneClickType.领悟1次, SWBPOneClickType.领悟N次],
            _ => Price(1) > 0 ? [SWBPOneClickType.出售] : (SWBPOneClickType[])[],
        },
        .. Price(Held) > 0 ? [SWBPOneClickType.出售所有] : (SWBPOneClickType[])[],
    ];

    void ClickType(SWBPOneClickType type, WinClickShow popup)
    {
        popup.Close();
        switch (type)
        {
            case SWBPOneClickType.详情: ManageWuGong.GI().ShowWGWin4Name(Art!); return;
            case SWBPOneClickType.领悟1次: SparBook.Realize(Player, goods, 1); break;
            case SWBPOneClickType.领悟N次: SparBook.Realize(Player, goods, Held); break;
            case SWBPOneClickType.习得_主 or SWBPOneClickType.习得1: SparBook.Learn(Player, Art!, 0); break;
            case SWBPOneClickType.习得_辅 or SWBPOneClickType.习得2: SparBook.Learn(Player, Art!, 1); break;
            case SWBPOneClickType.习得3: SparBook.Learn(Player, Art!, 2); break;
            default:
                var earned = ManageMarket.GI().sellGoods(goods, type == SWBPOneClickType.出售 ? 1 : Held, Player);
                UIManage.GI().ShowCenterText($"你获得了{earned}{UI_Fun.getColorStringByTag("晶石")}~");
                break;
        }
        changed();
    }
}
