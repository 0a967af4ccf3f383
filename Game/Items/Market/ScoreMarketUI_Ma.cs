using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Goods for the day's score (积分), which the world above counts.</summary>
public sealed partial class ScoreMarketUI_Ma : TopWinTitleWin
{
    const string Seller = "积分商城";

    public int m_uScore { get; private set; }

    /// <summary>The score decides what can be had, not what is shown.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ScoreMarketOne> Goods { get; private set; } = [];

    public static ScoreMarketUI_Ma? GI() => Session.Current.Stage.Find<ScoreMarketUI_Ma>();

    /// <summary>Asks for the score, and shows it: in the open market, or in a new one.</summary>
    public static void Open(Window? from = null) => MarketMessages.Score.Ask(rc =>
    {
        if (GI() is { } open) open.Flush(rc);
        else Session.Current.Stage.Add(new ScoreMarketUI_Ma { m_oFromGo = from }).Init(rc);
    });

    public void Init(WS_DR_GetShopScoreRC rc)
    {
        m_oTitleL.Text = Seller;
        Goods = [.. (ManageExplains.GI().getExplainBySellerName(Seller) ?? []).Select(goods => new ScoreMarketOne(this, goods))];
        Flush(rc);
    }

    public void Flush(WS_DR_GetShopScoreRC rc) => m_oRightTopL.Text = $"积分：{m_uScore = rc.score}";

    internal void BuyOne(explainsData goods)
    {
        if (WhyNot(goods) is { } reason)
        {
            UIManage.GI().Refuse(reason);
            return;
        }
        var most = m_uScore / Math.Max(1, goods.buyScore);
        if (DoneToday.GI().Left(goods) is > 0 and var left) most = Math.Min(most, left);
        UIManage.GI().AskForNumber($"购买一个{goods.name}需要{goods.buyScore}积分，你可以用积分兑换{most}个，请选择要兑换的数量。",
            Math.Min(most, 99), count => Exchange(goods, count)).m_oSlider.ShowTotal(count => $"{count * goods.buyScore}积分");
    }

    /// <summary>Why none of it can be had now; null when it can.</summary>
    internal Refusal? WhyNot(explainsData goods) =>
        m_uScore < goods.buyScore ? $"一个{goods.name}要{goods.buyScore}积分，你还差{goods.buyScore - m_uScore}。"
        : DoneToday.GI().Left(goods) == 0 ? "今天已经卖完了。"
        : null;

    static void Exchange(explainsData goods, int count) =>
        MarketMessages.Deal.Ask(new() { name = goods.name, num = count, e = SWBPOneClickType.购买, m_oType = MarketTypeE.Rank }, outcome =>
        {
            if (outcome.isSuc) Open(); // the goods are news of the bag
            else UIManage.GI().Refuse(outcome.tag);
        });
}

/// <summary>One of its goods.</summary>
public sealed class ScoreMarketOne : Label
{
    public ScoreMarketOne(ScoreMarketUI_Ma market, explainsData goods)
    {
        (Window, Item, Text, Colour) = (market, goods, goods.name, goods.showColor);
        PriceL.Text = goods.buyScore + "积分";
        Tapped = () => GoodsInfoData.ClickShow(
            this, new GoodsInfoData { baseN = goods.name, Name = goods.name, lv = 1 }, ManagePerson.GI().m_oPlayerPD, [SWBPOneClickType.购买], (_, popup) =>
            {
                popup.Close();
                market.BuyOne(goods);
            }).Fade(_ => market.WhyNot(goods) != null);
    }

    public explainsData Item { get; }
    public Label PriceL { get; } = new();
}

public sealed class WS_DR_GetShopScoreRC : WS_NormalRC
{
    public int score;
}
