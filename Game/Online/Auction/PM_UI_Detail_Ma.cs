using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One lot: what it is, who has bid how much, and how long its lamp still burns.</summary>
public sealed partial class PM_UI_Detail_Ma : TopWinBase, IShowsPerson
{
    const int Minute = 60, Hour = 3600, BonusLines = 4;

    WS_FreePM_GID_BuyOneRC m_RC = new();
    bool isGZ;

    public PM_UI_Detail_Ma()
    {
        Own(m_oClose, m_oOneGid, m_oGuanZhu, m_oJingPai, m_oInputL);
        (m_oClose.cb, m_oGuanZhu.cb, m_oJingPai.cb, m_oOneGid.Tapped) = (Remove, GZ, JP, () => GoodsInfoData.ClickShow(m_oOneGid, Goods, ManagePerson.GI().m_oPlayerPD));
    }

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oGuanZhu { get; } = new();
    public BtnC m_oJingPai { get; } = new() { Text = "竞拍" };
    public Input m_oInputL { get; } = new() { Validation = InputValidation.Integer, MaxLength = 7 };

    /// <summary>Its picture, by its catalogue name; a tap explains the thing as in one's own bag.</summary>
    public Label m_oOneGid { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oExplain { get; } = new();
    public Label m_LS { get; } = new();
    public Label m_lv { get; } = new();
    /// <summary>One character for its kind or its set.</summary>
    public Label m_TZ { get; } = new();
    public Label m_oPrice { get; } = new();
    public Label m_oOwner { get; } = new();
    public Label m_oTime { get; } = new();
    /// <summary>Durability, or how many there are.</summary>
    public Label m_NaiJiu { get; } = new();
    public Label m_oYKJ { get; } = new() { Text = "快速交易" };

    public override BtnC MainButton => m_oJingPai;

    /// <summary>What it gives to whoever has it, line by line.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<string> m_oAddKV { get; private set; } = [];

    GoodsInfoData Goods { get; set; } = new();

    /// <summary>How it began, and every bid after that.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BidLine> m_oListText { get; private set; } = [];

    public static PM_UI_Detail_Ma? GI() => Session.Current.Stage.Find<PM_UI_Detail_Ma>();

    public int getPM_ID() => m_RC.msgC.pm_id;

    public void FlushUI(WS_FreePM_GID_BuyOneRC rc)
    {
        bool isOther = rc.msgC.pm_id != getPM_ID();
        m_RC = rc;
        var lot = rc.msgC.pm_c;
        rc.t = Math.Max(0, rc.t);
        SetGZ(rc.isGZ);
        Goods = LotRow.Piece(lot);
        var item = Goods.toED(lot.name);
        (m_oOneGid.Text, m_oNameL.Text, m_oExplain.Text, m_lv.Text) = (lot.name, item?.getPM_Name() ?? lot.name, item?.explain ?? "", item?.preLV_S(Goods.lv) ?? "");
        m_NaiJiu.Text = Goods.WearsOut ? $"{(long)Goods.NaiJiu}耐久度" : $"总数量:{lot.num}个";
        m_TZ.Text = string.IsNullOrEmpty(Goods.TZ_N) ? item?.getPM_Type() ?? "" : Goods.getSubTZ()!;
        m_oAddKV = item == null ? [] : item.GiftsOfProduct is { Length: > 0 } gifts ? gifts : (Goods.getAddKeyV_S(item.name, BonusLines, isAddSkip: true) ?? "").Replace("\n...", " …").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        (m_oPrice.Text, m_oOwner.Text) = ($"{lot.max_m}", UI_Fun.Quote(rc.nick));
        bool isOver = rc.t == 0 || lot.isOver;
        (m_oTime.Text, m_oYKJ.IsShown) = (isOver ? "已停止竞拍" : Left(rc.t), lot.isYKJ);
        m_oListText =
        [
            new(lot.t, rc.nick, lot.start_m, before: null, isLast: rc.list_His.Count == 0),
            .. rc.list_His.Select((bid, i) => new BidLine(bid.t, bid.nick, bid.m, before: i == 0 ? lot.t : rc.list_His[i - 1].t, isLast: i == rc.list_His.Count - 1)),
        ];
        if (isOther) m_oInputL.Text = "";
        string? inVain = isOver ? "灯已经灭了"
            : rc.isOwn ? "这是你自己的东西"
            : rc.isTop ? "眼下你出得最高"
            : null;
        m_oInputL.Hint = inVain ?? $"至少{Least}灵石";
        m_oJingPai.IsEnabled = inVain == null;
        Flush();
        Cancel(nameof(BurnDown));
        if (!isOver) Repeat(1, 1, BurnDown, nameof(BurnDown));
    }

    /// <summary>The least that he has to bid.</summary>
    int Least => AuctionRules.NextBid(m_RC.msgC.pm_c.max_m, m_RC.list_His.Count > 0);

    /// <summary>His purse is another one, and may suffice now.</summary>
    public void Flush()
    {
        m_LS.Text = ManagePerson.GI().Purse;
        m_oJingPai.IsOutOfReach = ManagePerson.GI().m_oPlayerPD.getLS_Num() < Least + AuctionRules.FeeOf(Least, m_RC.msgC.pm_c.isYKJ);
    }

    /// <summary>A second has passed. Whether it was the last one, only the house knows.</summary>
    void BurnDown()
    {
        m_oTime.Text = Left(--m_RC.t);
        if (m_RC.t > 0) return;
        Cancel(nameof(BurnDown));
        PM_Ma.WS_FreePM_GID_BuyOneRC(getPM_ID(), null);
    }

    public override void HearOfPause() => PM_Ma.WS_FreePM_GID_BuyOneRC(getPM_ID(), null);

    internal static string Left(int seconds) => seconds switch
    {
        < Minute => $"{seconds}秒",
        < Hour => $"{seconds / Minute}分钟",
        _ => string.Create(CultureInfo.InvariantCulture, $"{(double)seconds / Hour:0.0}小时"),
    };

    /// <summary>The player watches this lot, or no longer.</summary>
    public void SetGZ(bool isGZ)
    {
        (this.isGZ, m_oGuanZhu.Text) = (isGZ, isGZ ? "取消关注" : "关注");
        PM_GuanZhuMa.GI()?.GZ(getPM_ID(), isGZ);
    }

    void GZ() => UIManage.GI().ShowConfirmWin(isGZ ? "你确定要取消关注这个竞拍么？" : "你确定要关注这个竞拍么？", () => PM_Ma.WS_FreePM_GuanZhu(getPM_ID(), !isGZ));

    void JP()
    {
        if (m_oInputL.Text.Length == 0) UIManage.GI().Refuse("请输入竞拍价格。");
        else if (PM_Ma.Number(m_oInputL) is { } m)
        {
            bool isQuick = m_RC.msgC.pm_c.isYKJ;
            int sum = m + AuctionRules.FeeOf(m, isQuick), purse = (int)ManagePerson.GI().m_oPlayerPD.getLS_Num();
            if (m < Least) UIManage.GI().Refuse(AuctionRules.TooLittle(Least));
            else if (sum > purse) UIManage.GI().Refuse($"连手续费一共{sum}灵石，你有{purse}。");
            else UIManage.GI().ShowConfirmWin(
                "你确定要参与竞拍么？若他人价格比你高，将原价返回，"
                    + (isQuick ? $"另快速交易需花费{AuctionRules.QuickFee}%作为手续费" : $"另需花费{AuctionRules.Fee}%作为手续费")
                    + $"，一共{sum}灵石。另每次竞拍将会延长一分钟拍卖时间。",
                () => PM_Ma.WS_FreePM_JingPai(getPM_ID(), m));
        }
    }
}

/// <summary>One bid, as it is told.</summary>
public sealed class BidLine : Label
{
    /// <param name="t">When it was.</param>
    /// <param name="name">Whose.</param>
    /// <param name="num">How much.</param>
    /// <param name="before">When the one before it was; null for the first. A new day is named.</param>
    /// <param name="isLast">Nobody has bid since.</param>
    internal BidLine(int t, string name, int num, int? before, bool isLast)
    {
        (IsFirst, IsLast) = (before == null, isLast);
        var when = G_Fun.getDT_ByInt(t);
        When.Text = when.ToString(before is { } earlier && G_Fun.getDT_ByInt(earlier).Date == when.Date ? "H:mm" : "M月d日 H:mm", CultureInfo.InvariantCulture);
        var plain = ChatWindow.GI().getDefaltCol();
        Text = ColorTextC.getColorListS([
            new(UI_Fun.Quote(name) + " ", Rgba.Yellow), new("决定用", plain),
            new($" {num} ", IsFirst ? Rgba.Green : Rgba.Red), new($"灵石来{(IsFirst ? "起拍" : "竞争")}这件宝物。", plain)]);
    }

    public Label When { get; } = new();

    /// <summary>With this it began.</summary>
    public bool IsFirst { get; }

    /// <summary>Nobody has bid more.</summary>
    public bool IsLast { get; }
}
