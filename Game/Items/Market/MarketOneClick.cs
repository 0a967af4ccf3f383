namespace Varnok;

/// <summary>
/// One thing at a market, on the seller's shelf or in the player's bag. A tap explains it and offers the deal.
/// </summary>
public sealed partial class MarketOneClick : Label
{
    readonly MarketWin market;
    readonly explainsData item;

    /// <summary>A thing on the seller's shelf.</summary>
    /// <param name="market">Where it lies.</param>
    /// <param name="offer">What it is.</param>
    /// <param name="left">How many there are; -1 for as many as one likes.</param>
    public MarketOneClick(MarketWin market, explainsData offer, int left) : this(market, offer)
    {
        (isBuy, Count) = (true, left);
        money = MarketPrices.Asked(offer, market.m_TypeE, market.xy_rate);
        Write(ManageExplains.GI().getExplainByName(offer.ArtName)?.showColor);
    }

    /// <summary>A thing of the player's.</summary>
    public MarketOneClick(MarketWin market, explainsData item, GoodsInfoData goods) : this(market, item)
    {
        (m_oGID, lv, Count) = (goods, goods.lv, (int)goods.num);
        money = MarketPrices.Paid(item, goods.lv, market.m_TypeE);
        Write(ManageExplains.GI().getExplainByName(item.name)?.showColor);
    }

    MarketOneClick(MarketWin market, explainsData item)
    {
        (this.market, this.item, Parent, Tapped) = (market, item, null, OnTap);
        Window = market;
    }

    /// <summary>Unit price.</summary>
    public double money { get; }
    /// <summary>It is the seller's.</summary>
    public bool isBuy { get; }
    public int lv { get; } = 1;
    /// <summary>How many there are; -1 is not told.</summary>
    public int Count { get; }
    /// <summary>The entry of the player's bag; none for the seller's goods.</summary>
    public GoodsInfoData? m_oGID { get; }

    /// <summary>The price with its currency; empty for a present, and for what this market doesn't take.</summary>
    public Label m_oPriceL { get; } = new();

    public string name => item.name;
    public explainsData Item => item;

    void Write(string? colour)
    {
        Text = lv >= 2 ? $"{item.Called}+{lv - 1}" : item.Called;
        Colour = colour ?? "";
        bool isWorthNothing = !isBuy && market.m_TypeE == MarketTypeE.LingShi && G_Fun.Told(money) == "0";
        if (money > 0 && !market.IsGift && !isWorthNothing)
            m_oPriceL.Text = MarketPrices.Told(money, market.m_TypeE);
    }

    void OnTap()
    {
        var most = CountOnSlider;
        var popup = UIManage.GI().ShowExplain(this, Actions, item.getNameLV(lv), item.getExplain(lv), item.type, ClickType,
            m_oGID?.getAddKeyV_S(name) ?? item.getAddKV(1), Status,
            string.IsNullOrEmpty(m_oGID?.TZ_N) ? null : TaoZhuang_Ma.GI().getTZShowD(m_oGID.TZ_N, Receiver), isShowSlider: most > 1, sliderMost: most);
        popup.Fade(action => WhyNot(action) != null);
        if (most > 1) popup.getSlider().ShowTotal(CostOf);
    }

    string CostOf(int count) => MarketPrices.Told(count * money, market.m_TypeE);

    /// <summary>Who made it; above, for whom an art is.</summary>
    string Status =>
        !isBuy && !market.IsGift && m_oPriceL.Text == "" && item.type != "道具"
            ? $"{m_oGID!.MakerLines}\n这里不收。{Elsewhere}".TrimStart()
        : KV.isAbove && item.IsOfArt
            ? BagL_Click.GF(item, isOnlyJJ: false, Receiver) + KnownAlready
            : UI_Fun.Lines(m_oGID?.MakerLines, BagL_Click.PurposeOf(item));

    string KnownAlready =>
        Friend == null && item.type == explainsData.Pieces ? "\n" + BagL_Click.UseOfPieces(item)
        : Receiver.getWGData(item.ArtName) is not { } known ? ""
        : $"\n{Friend?.They ?? "你"}已经会了{(Friend == null && Books.CanTeach(known) ? $"，再读一本，熟练度加{Books.Practice}" : "")}。";

    /// <summary>What nobody buys here may be sold for copper, but at home above nobody deals in that.</summary>
    string Elsewhere => market.m_TypeE != MarketTypeE.Normal && !ManageSave.IsAncestor && MarketPrices.Paid(item, lv, MarketTypeE.Normal) is > 0 and var copper
        ? $"拿铜钱做买卖的柜台肯给{MarketPrices.Told(copper, MarketTypeE.Normal)}。" : "";

    List<SWBPOneClickType> Actions =>
        market.IsGift ? [SWBPOneClickType.赠送]
        : isBuy ? Count == 0 ? [] : [SWBPOneClickType.购买]
        : m_oPriceL.Text == "" || item.type == "道具" ? []
        : [SWBPOneClickType.出售, SWBPOneClickType.出售所有];

    /// <summary>Who gets the presents here; nobody at a shop.</summary>
    PD_SD? Friend => market.IsGift ? ManageSave.GI().getPD_SD(market.m_oNameL.Text) : null;

    /// <summary>Whom it would serve.</summary>
    M_PData Receiver => ManagePerson.GI().m_oPlayerPD is var player && Friend is { } friend ? friend.toPD(player) : player;

    /// <summary>Why there can't be a deal; null when there may be one.</summary>
    Refusal? WhyNot(SWBPOneClickType action)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return action switch
        {
            SWBPOneClickType.购买 when market.Purse < money => MarketPrices.Currency(market.m_TypeE) + "不足" + (market.m_TypeE == MarketTypeE.XianYu ? "，“世界”里的礼包七天给八块" : ""),
            SWBPOneClickType.赠送 when Friend is { } companion => Gifts.WhyNot(player, companion, m_oGID!.Name!),
            SWBPOneClickType.出售 or SWBPOneClickType.出售所有 when player.getPDEDByName(m_oGID!.Name!) != null => Refusal.InUse,
            _ => null,
        };
    }

    /// <summary>How many the popup lets choose. Above, a question asks for it later.</summary>
    int CountOnSlider => !isBuy || !item.isDieJia || item.type == "道具" || KV.isAbove ? 1 : MostToBuy;

    /// <summary>What the purse allows, and the shelf.</summary>
    int MostToBuy => (int)Math.Clamp(Math.Min(Count < 0 ? 99 : Count, market.Purse / Math.Max(1, money)), 1, 99);

    void ClickType(SWBPOneClickType action, WinClickShow popup)
    {
        var count = popup.getSlider().getNum();
        popup.Close();
        if (KV.isAbove) AskAbove(action);
        else Deal(action, count);
    }

    void Deal(SWBPOneClickType action, int count) => market.Deal(new()
    {
        name = m_oGID?.Name ?? name,
        e = action,
        num = count,
        jade = isBuy && market.m_TypeE == MarketTypeE.XianYu ? (int)money : 0,
        lv = lv,
        isRandType = action is SWBPOneClickType.赠送 or SWBPOneClickType.出售所有 ? "" : market.m_sRandType,
    });
}
