/*
 * Lets the player pick goods from the bag, name a starting price and a number, and offer them to
 * the auction house. Init picks a kind and Sel fills the list through Flush; a tap on a cell leads
 * to SelGID, which remembers the goods for StartSell. StartSell checks the input against bag and
 * purse, asks for confirmation and sends the request through PM_Ma, whose answer comes back to
 * HasSold.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Puts goods of one's own up for auction.</summary>
public sealed partial class PM_SellUI_Ma : TopWinBase, IShowsPerson
{
    /// <summary>
    /// Differs from the key in PM_Ma, so selling and buying each remember a kind of their own.
    /// </summary>
    const string LastKind = "PM_SellUI_Ma_Type";
    const int BonusLines = 4;

    /// <summary>
    /// Changes together with HasChosen, which decides whether there is a main button.
    /// </summary>
    GoodsInfoData? chosen;

    public PM_SellUI_Ma()
    {
        Own(m_oClose, m_oTitleL, m_oLS_N, m_oGuiZe, m_oOneGid, m_oInput, m_oNumInput, m_oYiKouJia, m_oSell);
        (m_oClose.cb, m_oSell.cb, m_oGuiZe.cb) = (Remove, StartSell, () => PM_Ma.ShowRules(m_oGuiZe, "出售规则"));
        m_oOneGid.Tapped = () =>
        {
            if (chosen != null) GoodsInfoData.ClickShow(m_oOneGid, chosen, ManagePerson.GI().m_oPlayerPD);
        };
        Own(listBtn, Sel);
    }

    public Label m_oTitleL { get; } = new() { Text = "出售" };
    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oGuiZe { get; } = new() { Text = "规则" };
    public BtnC m_oSell { get; } = new() { Text = "出售" };
    public Label m_oLS_N { get; } = new();

    /// <summary>What it is to begin with, and how many go together.</summary>
    public Input m_oInput { get; } = new() { Hint = "起拍价格", Validation = InputValidation.Integer, MaxLength = 7 };
    public Input m_oNumInput { get; } = new() { Hint = "出售个数", Validation = InputValidation.Integer, MaxLength = 5 };
    /// <summary>Offered only while it can be had.</summary>
    public Check m_oYiKouJia { get; } = new("快速交易") { IsShown = false };

    /// <summary>The picture of what is chosen, by its catalogue name; a tap explains it.</summary>
    public Label m_oOneGid { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oLV { get; } = new();
    public Label m_AddKV { get; } = new();
    public Label m_oNaiJiu { get; } = new();
    public Label m_oExplain { get; } = new();

    /// <summary>The kinds, each with the number of the player's goods.</summary>
    public IReadOnlyList<CountedBtn> listBtn { get; } = BagManage.Tabs();

    [ObservableProperty]
    public partial string type { get; private set; } = BagManage.Kinds[0];

    [ObservableProperty]
    public partial IReadOnlyList<BagL_Click> listP { get; private set; } = [];

    [ObservableProperty]
    public partial bool HasChosen { get; private set; }

    public override BtnC? MainButton => HasChosen ? m_oSell : null;

    public static PM_SellUI_Ma? GI() => Session.Current.Stage.Find<PM_SellUI_Ma>();

    /// <summary>
    /// With no kind stored the setting is empty, and the first kind, which type starts with, is
    /// taken.
    /// </summary>
    public void Init() => Sel(ManageSetting.GI().GetString(LastKind) is { Length: > 0 } last ? last : type);

    /// <summary>
    /// The type has to be set before Flush, which filters the list by it.
    /// </summary>
    void Sel(string kind)
    {
        ManageSetting.GI().SetString(LastKind, kind);
        type = kind;
        Flush();
    }

    public void Flush()
    {
        // The choice outlives a refresh only while its key is still in the bag, so goods that are
        // gone can't be offered.
        if (chosen?.Name is { } key && !ManagePerson.GI().m_oPlayerPD.m_dicGoodsNum.ContainsKey(key)) (chosen, HasChosen) = (null, false);
        var goods = BagManage.CellsOf(null, AuctionRules.IsTraded);
        // Counted over all tradable goods, before the list is narrowed to the shown kind.
        foreach (var tab in listBtn) tab.SetNum(goods.Count(cell => BagManage.isKind(tab.Name, cell.m_oGID)));
        foreach (var cell in goods)
        {
            cell.Window = this;
            cell.SetCB((_, _) => SelGID(cell.m_oGID));
        }
        listP = goods.FindAll(cell => BagManage.isKind(type, cell.m_oGID));
        m_oLS_N.Text = ManagePerson.GI().Purse;
    }

    void SelGID(GoodsInfoData goods)
    {
        (chosen, HasChosen) = (goods, true);
        var item = goods.toED(goods.Name);
        (m_oOneGid.Text, m_oNameL.Text, m_oExplain.Text) = (item?.name ?? "", item?.getPM_Name() ?? "", item?.explain ?? "");
        (m_oLV.Text, m_oNaiJiu.Text) = (goods.lv > 1 ? $"+{goods.lv - 1}" : "", goods.WearsOut ? $"{(long)goods.NaiJiu}耐久度" : "");
        m_AddKV.Text = goods.getAddKeyV_S(goods.Name!, BonusLines, isAddSkip: true) ?? "";
        // A single piece leaves nothing to decide; for a stack the player has to write the number.
        m_oNumInput.Text = goods.num <= 1 ? "1" : "";
        // Judged at the moment of the tap: herbs or ores on a Saturday at 21:59 show the box, at
        // 22:00 they don't.
        m_oYiKouJia.IsShown = AuctionRules.IsQuick(goods, DoneToday.GI().At(G_Fun.getNowTimeInt()));
    }

    /// <summary>
    /// The checks run in order and stop at the first failure, so one message appears at a time.
    /// Number reports bad input itself, zero included, which is why the last branch has no else.
    /// </summary>
    void StartSell()
    {
        if (chosen == null) UIManage.GI().Refuse("请先选择要出售的物品。");
        else if (ManagePerson.GI().m_oPlayerPD.getPDEDByName(chosen.Name!) != null) UIManage.GI().Refuse(AuctionRules.Worn);
        else if (m_oInput.Text.Length == 0) UIManage.GI().Refuse("请输入起拍价格。");
        else if (m_oNumInput.Text.Length == 0) UIManage.GI().Refuse("请输入出售个数。");
        else if (PM_Ma.Number(m_oInput) is { } price && PM_Ma.Number(m_oNumInput) is { } number)
        {
            // A tick counts only while the box is shown, since it may remain from goods chosen
            // earlier.
            var ask = new WS_FreePM_SellC { n = chosen.Name!, ls = price, num = number, isYKJ = m_oYiKouJia is { IsShown: true, IsOn: true } };
            var player = ManagePerson.GI().m_oPlayerPD;
            long held = (long)player.getGoodNum(chosen.Name!), purse = (long)player.getLS_Num();
            // Quick trade takes its share from the sale price, so nothing is due now. Otherwise 5%
            // of the starting price, rounded to the nearest stone: 250 gives (1250 + 50) / 100 =
            // 13, and 9 gives 0.
            int fee = ask.isYKJ ? 0 : AuctionRules.FeeOf(price, isQuick: false);
            if (number > held || fee > purse)
            {
                UIManage.GI().Refuse(number > held ? $"你只有{held}个。" : $"手续费要{fee}灵石，你有{purse}。");
                return;
            }
            // The request is already built, so what is sent on consent is the price and number
            // shown here.
            UIManage.GI().ShowConfirmWin(
                "你确定要出售这件物品么？" + (ask.isYKJ
                    ? $"快速交易将收取{AuctionRules.QuickFee}%出售价的手续费。另外只可交易宗门任务所需物品，在周末10点~22点开启，交易时长为30分钟。"
                    : $"将收取{AuctionRules.Fee}%起拍价的手续费。\n{(number > 1 ? $"{number}个一起卖，" : "")}{price}灵石起拍，灯点一天。"),
                () => PM_Ma.WS_FreePM_Sell(ask));
        }
    }

    /// <summary>The house has taken it.</summary>
    internal void HasSold()
    {
        (m_oInput.Text, m_oNumInput.Text) = ("", "");
        Flush();
    }
}
