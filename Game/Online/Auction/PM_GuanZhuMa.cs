namespace Varnok;

/// <summary>The lots that the player watches (关注 GuanZhu).</summary>
public sealed class PM_GuanZhuMa : TopWinTitleWin<PM_GZ_One>, IShowsPerson
{
    WS_FreePM_GuanZhuListRC m_RC = new();

    /// <summary>Those that he has given up while the page was open.</summary>
    readonly HashSet<int> unGZ_List = [];

    public PM_GuanZhuMa()
    {
        Own(m_oHead, m_oLS_N, m_oGZ_L, m_oQX);
        (m_oTitleL.Text, m_oQX.cb) = ("关注", QX);
    }

    public LotHead m_oHead { get; } = new();
    public Label m_oLS_N { get; } = new();
    /// <summary>How many more he may watch.</summary>
    public Label m_oGZ_L { get; } = new();
    public BtnC m_oQX { get; } = new() { Text = "清理已完成" };

    public static PM_GuanZhuMa? GI() => Session.Current.Stage.Find<PM_GuanZhuMa>();

    /// <summary>His purse is another one.</summary>
    public void Flush() => m_oLS_N.Text = ManagePerson.GI().Purse;

    public void Flush(WS_FreePM_GuanZhuListRC rc)
    {
        m_RC = rc;
        Flush();
        ClearSV();
        for (int i = 0; i < rc.list.Count; i++)
            if (!unGZ_List.Contains(rc.list[i].pm_id)) listP.Add(new(this, rc.list[i], rc.listNick[i], rc.listTop.ElementAtOrDefault(i), rc.own_top.Contains(rc.list[i].pm_id)));
        m_oHead.IsShown = m_oQX.IsShown = listP.Count > 0;
        m_oQX.IsEnabled = listP.Any(lot => lot.IsOver);
        m_oGZ_L.Text = listP.Count == 0 ? "你还没有关注一个物品的竞拍。" : $"你还可以关注{AuctionRules.MostWatched - listP.Count}个竞拍";
        if (listP.Count > 0 && !listP.Any(lot => lot._gid.Name == m_oHead.m_oZB_S.Text)) m_oHead.ClickName(listP[0]._gid.Name!); // whoever reads of another one goes on
        Cancel(nameof(BurnDown));
        if (listP.Any(lot => !lot.IsOver)) Repeat(1, 1, BurnDown, nameof(BurnDown));
    }

    /// <summary>A second has passed. Whoever had the last word, only the house knows.</summary>
    void BurnDown()
    {
        foreach (var lot in listP) lot.BurnDown();
        if (listP.Any(lot => lot is { IsOver: false, Left: 0 })) PM_Ma.RefreshWatched();
    }

    public override void HearOfPause() => PM_Ma.RefreshWatched();

    /// <summary>Something was watched, or given up, on the page of a single lot.</summary>
    public void GZ(int pm_id, bool gz)
    {
        if (gz ? unGZ_List.Remove(pm_id) : unGZ_List.Add(pm_id)) Flush(m_RC);
    }

    void QX() => UIManage.GI().ShowConfirmWin("你确定要取消所有已经完成的竞拍么？", () => AuctionMessages.ForgetOver.Ask(rc =>
    {
        UIManage.GI().ShowCenterText("取消成功");
        if (Alive(this) != null) Flush(rc);
    }));
}

/// <summary>A lot that is watched.</summary>
public sealed class PM_GZ_One : LotRow
{
    internal PM_GZ_One(PM_GuanZhuMa page, PaiMaiMsgC lot, string seller, string? top, bool isMine) : base(page, lot)
    {
        m_oNameC.cb = () => page.m_oHead.ClickName(_gid.Name!);
        (m_oMaiJiaL.Text, m_oAdd1.Text) = (UI_Fun.Quote(seller), Bonus);
        m_oTopL.Text = (top, lot.pm_c.isOver) switch
        {
            (null or "", false) => "还没人出价",
            (null or "", true) => "没人要",
            (_, false) => isMine ? "你领先" : $"{UI_Fun.Quote(top)}领先",
            (_, true) => isMine ? "归你了" : $"归了{UI_Fun.Quote(top)}",
        };
        (IsOver, Left) = (lot.pm_c.isOver, lot.pm_c.lave_t);
        m_oTimeL.Text = IsOver ? Stopped : PM_UI_Detail_Ma.Left(Left);
    }

    /// <summary>Whether the house has closed it; otherwise the seconds for which it goes on.</summary>
    public bool IsOver { get; }
    public int Left { get; private set; }

    internal void BurnDown()
    {
        if (!IsOver) m_oTimeL.Text = PM_UI_Detail_Ma.Left(Left = Math.Max(0, Left - 1));
    }

    /// <summary>Who sells it.</summary>
    public Label m_oMaiJiaL { get; } = new();
    /// <summary>Who has bid the most.</summary>
    public Label m_oTopL { get; } = new();
    /// <summary>How long it still goes on.</summary>
    public Label m_oTimeL { get; } = new();
}
