using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A market: the seller's goods on one side, the player's bag on the other.</summary>
public sealed partial class MarketWin : TopWinBase, IShowsPerson
{
    public MarketWin()
    {
        Own(m_oBack);
        m_oBack.cb = Close;
    }

    public Label m_oMoneyL { get; } = new();
    /// <summary>The sign over the shop.</summary>
    public Label Sign { get; } = new();
    /// <summary>The seller, or who gets the presents.</summary>
    public Label m_oNameL { get; } = new();
    public BtnC m_oBack { get; } = new() { Text = "返回" };

    [ObservableProperty]
    public partial IReadOnlyList<MarketOneClick> listSellOneC { get; private set; } = [];

    [ObservableProperty]
    public partial IReadOnlyList<MarketOneClick> listBagOneC { get; private set; } = [];

    /// <summary>The offers of a shop that changes; none for a usual seller.</summary>
    public OrderedDictionary<string, explainsData>? randDicD { get; private set; }
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsGift), nameof(NothingCarried))]
    public partial MarketTypeE m_TypeE { get; private set; }

    /// <summary>Which changing shop it is.</summary>
    public string m_sRandType { get; private set; } = "";
    public double xy_rate { get; private set; } = 1;

    /// <summary>The player gives things away here.</summary>
    public bool IsGift => m_TypeE is MarketTypeE.GiveGongFa or MarketTypeE.GiveZhuangBei;

    /// <summary>Stands in place of the player's things when none of them counts here.</summary>
    public string NothingCarried => IsGift ? "没有可送的。" : "没有可卖的。";

    public static MarketWin? GI() => Session.Current.Stage.Find<MarketWin>();

    static M_PData? Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>What the player can spend here.</summary>
    internal double Purse => m_TypeE switch
    {
        MarketTypeE.Normal => Player?.getTongQian() ?? 0,
        MarketTypeE.LingShi => Player?.getLS_Num() ?? 0,
        MarketTypeE.XianYu => Manage.GI().m_oF_BaseC.xy,
        _ => 0,
    };

    public void setName(string s, MarketTypeE e, OrderedDictionary<string, explainsData>? dic, string? _randType,
        double _xy_rate)
    {
        (m_oNameL.Text, m_TypeE, randDicD, m_sRandType, xy_rate) = (s, e, dic, _randType ?? "", _xy_rate);
        Sign.Text = KV.isAbove ? TownWords.GI().ShopOf(s) : s;
        Flush();
    }

    /// <summary>Shows purse and goods as they are now.</summary>
    public void Flush()
    {
        if (Player == null) return;
        FlushMoneyL();
        FlushSellInfo();
        FlushBagInfo();
    }

    public void FlushMoneyL() => m_oMoneyL.Text = m_TypeE switch
    {
        MarketTypeE.Normal => $"金钱:{VerUI_Ma.GI().Exactly((int)Purse)}",
        MarketTypeE.LingShi => $"灵石:{G_Fun.Told(Purse)}",
        MarketTypeE.Rank => "积分:0",
        MarketTypeE.XianYu => $"仙玉:{Manage.GI().m_oF_BaseC.xy}",
        MarketTypeE.GiveZhuangBei => "赠送装备",
        _ => "赠送功法",
    };

    /// <summary>A changing shop has another offer.</summary>
    public void FlushRandC(string n, explainsData d)
    {
        if (randDicD == null) return;
        randDicD[n] = d;
        FlushSellInfo();
    }

    /// <summary>Of what he has bought elsewhere fewer are left for him here, too.</summary>
    public override void HearOfToday() => FlushSellInfo();

    /// <summary>A changing shop has other goods now, and jade another price.</summary>
    public override void HearOfMidnight()
    {
        if (m_sRandType != "")
            MarketMessages.TodaysGoods.Ask(new() { type = m_sRandType == explainsData.Pieces ? "" : m_sRandType }, today =>
            {
                randDicD = today.dic;
                FlushSellInfo();
            });
        else if (m_TypeE == MarketTypeE.XianYu)
            MarketMessages.JadeRate.Ask(today =>
            {
                xy_rate = today.xy_rate;
                FlushSellInfo();
            });
    }

    public void FlushSellInfo()
    {
        if (IsGift) return;
        List<MarketOneClick> cells = [];
        foreach (var offer in randDicD?.Values.ToList() ?? ManageExplains.GI().getExplainBySellerName(m_oNameL.Text) ?? [])
        {
            var left = m_sRandType == "" ? DoneToday.GI().Left(offer) : offer.r_num is [var number, ..] ? number : 0;
            if (left == 0 && !offer.name.Contains("无字天书") || !offer.isDieJia && Trade.IsHad(Player!, offer)) continue;
            cells.Add(new(this, offer, left));
        }
        listSellOneC = cells;
    }

    public void FlushBagInfo()
    {
        List<GoodsInfoData> goods = [];
        foreach (var (key, entry) in Player!.m_dicGoodsNum)
        {
            entry.Name = key;
            if (entry.num >= 1 && IsTaken(entry)) goods.Add(entry);
        }
        BagManage.SortList(goods);
        listBagOneC = goods.ConvertAll(entry => new MarketOneClick(this, entry.toED(entry.Name)!, entry));
    }

    bool IsTaken(GoodsInfoData goods) => goods.toED(goods.Name) is { } item && !Trade.IsMoney(item) && m_TypeE switch
    {
        MarketTypeE.GiveGongFa => item.IsOfArt,
        MarketTypeE.GiveZhuangBei => item.IsGear,
        _ => true,
    };

    /// <summary>Proposes a deal to the seller, tells how it went and shows what changed.</summary>
    internal void Deal(WS_FreeBuyGoods4GameC wish)
    {
        (wish.tagN, wish.m_oType) = (m_oNameL.Text, m_TypeE);
        string thanks = IsGift ? Gifts.ThanksFor(wish.name, wish.tagN) : "";
        MarketMessages.Deal.Ask(wish, outcome =>
        {
            bool isTold = outcome.isSuc && Manage.IsOnline; // there the bag has news of its own
            if (outcome.tag != "" && !isTold) UIManage.GI().ShowCenterText(outcome.tag);
            if (!outcome.isSuc) return;
            if (IsGift) UIManage.GI().ShowCenterText(thanks);
            BagL_Click.ShowChange();
        });
    }

    public void Close() => Remove();
}
