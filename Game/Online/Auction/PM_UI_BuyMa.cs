using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// What is on sale (竞拍 JingPai): five kinds, the things of one kind, and everybody's lots of one thing.
/// </summary>
public sealed partial class PM_UI_BuyMa : TopWinTitleWin<PM_BuyOne>, IShowsPerson
{
    const int pageNum = 8, MostCounted = 99;

    WS_FreePM_GID_TypeRC gid_rc = new();
    WS_FreePM_GID_NameC asked = new();

    public PM_UI_BuyMa()
    {
        Own(m_oLS_Num, m_oHead, m_oXiaoGuoL, m_MinL, m_MaxL, m_oCheck, m_oGuiZe);
        (m_oTitleL.Text, BackButton.cb) = ("竞拍", Back);
        (m_MinL.Submitted, m_MaxL.Submitted) = (_ => FlushMoney(), _ => FlushMoney());
        (m_oCheck.Changed, m_oGuiZe.cb) = (() => Ask(1), () => PM_Ma.ShowRules(m_oGuiZe, "竞拍规则"));
        foreach (var tab in Tabs)
        {
            tab.Window = this;
            tab.cb = () => Sel(tab);
        }
    }

    public Label m_oLS_Num { get; } = new();
    public LotHead m_oHead { get; } = new();
    /// <summary>Head of the third column.</summary>
    public Label m_oXiaoGuoL { get; } = new();
    /// <summary>Bounds of the price.</summary>
    public Input m_MinL { get; } = new() { Hint = "最低价", Validation = InputValidation.Integer, MaxLength = 7 };
    public Input m_MaxL { get; } = new() { Hint = "最高价", Validation = InputValidation.Integer, MaxLength = 7 };
    public Check m_oCheck { get; } = new("只看套装");
    public BtnC m_oGuiZe { get; } = new() { Text = "规则" };

    /// <summary>The kinds, each with the number of its lots.</summary>
    public IReadOnlyList<CountedBtn> Tabs { get; } = BagManage.Tabs();

    /// <summary>The kind that is shown.</summary>
    [ObservableProperty]
    public partial string Type { get; private set; } = "";

    /// <summary>Things are listed, each once; otherwise the lots of one thing.</summary>
    [ObservableProperty]
    public partial bool bIsInit { get; private set; } = true;

    /// <summary>There is more than one page, or there may be.</summary>
    [ObservableProperty]
    public partial bool HasPages { get; private set; }

    public static PM_UI_BuyMa? GI() => Session.Current.Stage.Find<PM_UI_BuyMa>();

    public void Init(WS_FreePM_BaseTypeRC rc)
    {
        Flush();
        Count(rc);
        string last = ManageSetting.GI().GetString(PM_Ma.LastKind);
        PM_Ma.PM_GID_Type(last.Length > 0 ? last : Tabs[0].Name);
    }

    void Count(WS_FreePM_BaseTypeRC rc)
    {
        var counts = rc.dic.GroupBy(kind => ManageExplains.GI().getParentType(kind.Key), kind => kind.Value.n).ToDictionary(kind => kind.Key, kind => kind.Sum());
        foreach (var tab in Tabs) tab.SetNum(Math.Min(MostCounted, counts.GetValueOrDefault(tab.Name)));
    }

    /// <summary>His purse is another one.</summary>
    public void Flush() => m_oLS_Num.Text = ManagePerson.GI().Purse;

    /// <summary>Somebody has bid for one of the lots: purse and prices are no longer what they were.</summary>
    internal void HearOfBid()
    {
        Flush();
        if (!bIsInit) Ask(m_uPageNow, isAgain: true);
    }

    public override void HearOfPause() => HearOfBid();

    /// <summary>Others have put something up meanwhile, or have carried it home.</summary>
    void Sel(CountedBtn kind) => AuctionMessages.Kinds.Ask(rc =>
    {
        if (Alive(this) == null) return;
        Count(rc);
        if (kind.getNum() == 0) UIManage.GI().Refuse("此类物品没有竞拍。");
        else PM_Ma.PM_GID_Type(kind.Name);
    });

    /// <summary>The things of a kind.</summary>
    public void ShowNames(WS_FreePM_GID_TypeRC rc, string type)
    {
        (gid_rc, Type, bIsInit, asked) = (rc, type, true, new());
        (m_MinL.Text, m_MaxL.Text, HasPages) = ("", "", rc.list.Count > pageNum);
        Sort(rc.list);
        ShowPage(1);
        m_oHead.IsShown = rc.list.Count > 0;
    }

    /// <summary>How many there are; of the lots of one thing only the house knows it, until a page has room left.</summary>
    int Pages => bIsInit ? (gid_rc.list.Count - 1) / pageNum + 1 : listP.Count < pageNum ? m_uPageNow : int.MaxValue;

    void ShowPage(int page)
    {
        m_uPageNow = page;
        Fill(gid_rc.list.Skip((page - 1) * pageNum).Take(pageNum));
    }

    /// <summary>He hasn't turned to something else since he asked for these lots.</summary>
    internal bool WaitsFor(WS_FreePM_GID_NameC ask) => ask == asked;

    /// <summary>One page of the lots of one thing.</summary>
    public void WS_FreePM_GID_Name(WS_FreePM_GID_NameRC rc, string name)
    {
        (bIsInit, HasPages, m_uPageNow, m_oXiaoGuoL.Text) = (false, true, rc.page, "时长");
        m_oCheck.IsShown = m_oCheck.IsOn || rc.list.Exists(lot => lot.pm_c.gid.IsForged);
        Sort(rc.list);
        m_oHead.ClickName(name);
        Fill(rc.list);
    }

    static void Sort(List<PaiMaiMsgC> lots) => lots.Sort((a, b) => b.pm_c.max_m.CompareTo(a.pm_c.max_m));

    void Fill(IEnumerable<PaiMaiMsgC> lots)
    {
        ClearSV();
        foreach (var lot in lots) listP.Add(new(this, lot, bIsInit));
        FlushPage(Pages);
        Cancel(nameof(BurnDown));
        if (!bIsInit)
        {
            if (listP.Count > 0) Repeat(1, 1, BurnDown, nameof(BurnDown));
            return;
        }
        m_oXiaoGuoL.Text = listP.Any(one => one.m_oAdd1.Text.Length > 0) ? "效果" : "";
        if (listP.Count > 0) m_oHead.ClickName(listP[0]._gid.Name!);
    }

    /// <summary>A second has passed. Whose lamp has gone out is sold, unless somebody has bid once more.</summary>
    void BurnDown()
    {
        bool isOver = false;
        foreach (var lot in listP) isOver |= lot.BurnsOut();
        if (isOver) Ask(m_uPageNow, isAgain: true);
    }

    /// <summary>Everybody's lots of one thing.</summary>
    internal void ClickName4WS(string n)
    {
        asked = new() { n = n };
        if (ManageExplains.GI().getExplainByName(n) is not { IsGear: true }) m_oCheck.IsOn = false; // nothing else belongs to a set
        Ask(1);
    }

    void Ask(int page, bool isAgain = false) =>
        PM_Ma.FreePM_GID_Type(asked = new() { n = asked.n, page = page, isAgain = isAgain, min = asked.min, max = asked.max, isTZ = m_oCheck.IsOn });

    /// <summary>Other bounds; an emptied one stays as it was.</summary>
    void FlushMoney()
    {
        int min = Bound(m_MinL, asked.min), max = Bound(m_MaxL, asked.max);
        if (bIsInit || (min, max) == (asked.min, asked.max)) return;
        (asked.min, asked.max) = (min, max);
        Ask(1);

        static int Bound(Input written, int before) =>
            int.TryParse(written.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
                ? number
                : before;
    }

    public override void Next(bool isNext)
    {
        int page = m_uPageNow + (isNext ? 1 : -1);
        if (page < 1) UIManage.GI().Refuse("你已经到达第一页。");
        else if (!bIsInit) Ask(page);
        else if (page > Pages) UIManage.GI().Refuse("这已经是最后一页。");
        else ShowPage(page);
    }

    /// <summary>From the lots of one thing back to all things, then out of the house.</summary>
    public override void Back()
    {
        if (bIsInit) Remove();
        else PM_Ma.PM_GID_Type(Type);
    }
}

/// <summary>One thing, or one lot of it.</summary>
public sealed class PM_BuyOne : LotRow
{
    readonly string bonus = "";
    int left;

    internal PM_BuyOne(PM_UI_BuyMa page, PaiMaiMsgC lot, bool isSame) : base(page, lot)
    {
        m_oSameC.Parent = this;
        (m_oSameC.IsShown, m_oDetailC.IsShown) = (isSame, !isSame);
        (m_oSameC.cb, m_oNameC.cb) = (() => page.ClickName4WS(_gid.Name!), () => page.m_oHead.ClickName(_gid.Name!));
        if (lot.pm_c.num >= 2) m_oLS.Text += $"（{lot.pm_c.num}个）";
        if (isSame) m_oAdd1.Text = Bonus;
        else
        {
            (bonus, left) = (_gid.IsForged ? Bonus : "", lot.pm_c.lave_t);
            TellTime();
        }
    }

    void TellTime() => m_oAdd1.Text = UI_Fun.Lines(bonus, left < 1 ? Stopped : PM_UI_Detail_Ma.Left(left));

    /// <summary>A second has passed. Was it the last one?</summary>
    internal bool BurnsOut()
    {
        if (left < 1) return false;
        left--;
        TellTime();
        return left == 0;
    }

    /// <summary>To everybody's lots of it.</summary>
    public BtnC m_oSameC { get; } = new() { Text = "竞拍" };
}
