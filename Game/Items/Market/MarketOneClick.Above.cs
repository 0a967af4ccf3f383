/*
 * Puts a question between the tap on a thing and its deal. ClickType comes to AskAbove when
 * KV.isAbove; there WhyNot may refuse first, then the action decides between a plain question, one
 * for a number, or none. Each way on ends in Deal, which hands the wish to the market window, so
 * no goods or money move here.
 */
namespace Varnok;

/// <summary>In the world above a deal can't be taken back: what is dear is asked about first.</summary>
public sealed partial class MarketOneClick
{
    const int Heavenly = 2;

    /// <summary>Whoever buys it for a journey that is over for today should know it before.</summary>
    string NotYet => FuBenD_Ma.GI().getD().Values.FirstOrDefault(journey => journey.ft_ly_r_name == name || journey.ft_r_name == name) is { } journey
        && DoneToday.GI().IsOver(DoneToday.Journey + journey.id) ? $"【{journey.name}】今天走过了，为它买的，明天才用得上。\n" : "";

    void AskAbove(SWBPOneClickType action)
    {
        if (WhyNot(action) is { } reason)
        {
            UIManage.GI().Refuse(reason);
            return;
        }
        var (held, they) = ((int)Math.Min(99, m_oGID?.num ?? 99), Friend?.They);
        switch (action)
        {
            // Goods that don't stack are asked about only when the price is over half the purse:
            // at 30 with 50 in hand, 60 > 50 asks.
            case SWBPOneClickType.购买 when item.isDieJia || money * 2 > market.Purse:
                var unit = market.m_TypeE is MarketTypeE.Normal or MarketTypeE.LingShi or MarketTypeE.XianYu
                    ? MarketPrices.Currency(market.m_TypeE)
                    : "";
                if (MostToBuy == 1) Ask($"{NotYet}你确定要购买{item.Called}吗？售价为{MarketPrices.Show(money)}{unit}");
                else AskHowMany($"{NotYet}你确定要购买{item.Called}吗？请选择你要购买的个数，单个售价为{MarketPrices.Show(money)}{unit}", MostToBuy).m_oSlider.ShowTotal(CostOf);
                break;
            // Must stand before the general gift case, which would otherwise catch pieces and give
            // just one.
            case SWBPOneClickType.赠送 when item.type == explainsData.Pieces:
                AskHowMany($"你拥有{held}个{name}，请选择要赠送碎片的个数，该人物将会更加精通此技能。", held);
                break;
            case SWBPOneClickType.赠送:
                Ask(item.IsGear
                    ? Gifts.AskAboutGear(they)
                    : $"你确定要赠送{they}功法么？"
                        + (Gifts.DisplacedBy(item, market.m_oNameL.Text) == null ? "" : $"赠送将替换{they}现有的功法，{they}原本的功法不再返还。"));
                break;
            case SWBPOneClickType.出售所有:
                // The 1 that Ask passes on doesn't limit this: Trade.Sell goes by the action and
                // takes the whole stack.
                Ask($"你确定要出售所有的{item.getNameLV(lv)}么？");
                break;
            case SWBPOneClickType.出售 when ManageWuGong.GI().getBRByName(item.ArtName) is { br_lv: >= Heavenly }:
                Ask($"你确定要出售1个{name}吗？");
                break;
            default:
                Deal(action, 1);
                break;
        }

        void Ask(string question) => UIManage.GI().ShowConfirmWin(question, () => Deal(action, 1));

        ConfirmWin AskHowMany(string question, int most) => UIManage.GI().AskForNumber(question, most, count => Deal(action, count));
    }
}
