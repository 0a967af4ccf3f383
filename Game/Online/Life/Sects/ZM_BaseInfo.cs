/*
 * Shows one sect in a window of three pages: its offices, its facts, and its members a page at a
 * time. Flush works out offices and facts from the ZM_BaseInfoRC with which the window is opened,
 * while members are asked for when their tab is chosen and again on Next. Both records are kept,
 * because SubOneID takes somebody out of them and redraws without asking again. The row widgets at
 * the end fill themselves once, from the record that they are given.
 */
using System.Diagnostics.CodeAnalysis;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A sect: who leads it, what it owns, and everybody who belongs to it.</summary>
public sealed partial class ZM_BaseInfo : TopWinTitleWin<ZM_PD_One>
{
    const string Core = "宗门核心成员", Base = "宗门基础信息", All = "宗门所有成员";
    public const int PerLevel = 20;

    /// <summary>
    /// Held, not copied: SubOneID takes holders out of it and lowers its count, so whoever passed
    /// it in sees that too.
    /// </summary>
    readonly ZM_BaseInfoRC m_oRC;
    WS_ZM_AllPD_RC m_oAllRC = new();

    public ZM_BaseInfo(ZM_BaseInfoRC rc, int min_ft, bool canJoin = false)
    {
        m_oRC = rc;
        Own(m_oMin_FT_L, m_oFT_L, Join);
        (Join.IsShown, Join.cb) = (canJoin, () => SectKeywords.Join(rc.zm_id, () =>
        {
            // What is held here was fetched before he joined, so the window goes and the same sect
            // is shown afresh.
            Remove();
            SectKeywords.Show(rc.zm_id); // with him among them
        }));
        Own(Tabs, Sel);
        (m_oMin_FT_L.Text, m_oRightDownL.Text, m_oTitleL.Text) = ($"战力要求：{min_ft}", $"灵石:{(long)rc.ls}", rc.zm_name);
        Flush();
    }

    /// <summary>Who holds which office, and what is to be known of the sect.</summary>
    [MemberNotNull(nameof(ListHX), nameof(Facts))]
    void Flush()
    {
        var rc = m_oRC;
        m_oRightTopL.Text = $"总人数:{rc.numPD}";
        // getList gives all ten chairs in a fixed order, held or vacant, so core[0] is the head's
        // even when nobody sits there.
        var core = ZM_PD_BaseC.getList(rc.dicHX_PD);
        ListHX = [.. core.Select(office => new ZM_BI_One(this, office))];
        // Room for members is PerLevel times the level: a sect of level 3 with 41 people shows 41
        // / 60.
        Facts =
        [
            .. new (string Name, string Value)[]
            {
                (ZM_PD_BaseC.Head, core[0].one?.name ?? ZM_PD_BaseC.Vacant), ("宗门ID", $"{rc.zm_id}"), ("灵石", $"{(long)rc.ls}"),
                ("灵气值", $"{rc.lq}"), ("总人数", $"{rc.numPD} / {PerLevel * rc.lv}"),
                ("宗门等级", $"{rc.lv}"), ("悟道", rc.yx_name.Length == 0 ? "无" : rc.yx_name), ("发展度", $"{rc.fzd}"),
            }.Select(fact => new ValueLabel(fact.Name) { V = { Text = fact.Value } }),
        ];
        Own([.. Facts]);
        foreach (var fact in Facts.Where(fact => fact.Text is "灵气值" or "悟道" or "发展度")) UIManage.ExplainsWord(fact, fact.Text);
    }

    public Label m_oMin_FT_L { get; } = new();
    /// <summary>Asks to be one of them.</summary>
    public BtnC Join { get; } = new() { Text = "加入" };
    /// <summary>Head of the column with the powers.</summary>
    public Label m_oFT_L { get; } = new();

    public IReadOnlyList<BtnC> Tabs { get; } = [new() { Name = Core, Text = "核心成员" }, new() { Name = Base, Text = "基础信息" }, new() { Name = All, Text = "所有成员" }];

    /// <summary>The name of the page that is seen.</summary>
    [ObservableProperty]
    public partial string Page { get; private set; } = Core;

    /// <summary>
    /// Set by Flush, which the constructor calls, and replaced as a whole each time so that the
    /// change is announced.
    /// </summary>
    [ObservableProperty]
    public partial IReadOnlyList<ZM_BI_One> ListHX { get; private set; }
    [ObservableProperty]
    public partial IReadOnlyList<ValueLabel> Facts { get; private set; }

    public static ZM_BaseInfo? GI() => Session.Current.Stage.Find<ZM_BaseInfo>();

    void Sel(string page)
    {
        Page = page;
        if (page == All) Ask(1);
    }

    /// <summary>
    /// Only the lower end is checked here: back from page 1 gives 0, which is refused without
    /// asking.
    /// </summary>
    public override void Next(bool isNext)
    {
        int page = m_uPageNow + (isNext ? 1 : -1);
        if (page < 1) UIManage.GI().Refuse("已经是第一页");
        else Ask(page);
    }

    void Ask(int page) => SectMessages.Members.Ask(new() { zm_id = m_oRC.zm_id, page = page }, rc =>
    {
        // The number comes from the answer, so it stays as it was until one arrives.
        m_uPageNow = rc.page;
        FlushPage(rows: rc.list.Count);
        FlushAllPD(rc);
    });

    /// <summary>Lists a page of its members.</summary>
    public void FlushAllPD(WS_ZM_AllPD_RC rc)
    {
        // Kept so that SubOneID can take a member out and list the rest again.
        m_oAllRC = rc;
        (m_oPageL.Text, m_oFT_L.Text) = ($"第{rc.page}页", rc.isZongZhu ? "战力/登录" : "战力");
        listP.Clear();
        foreach (var member in rc.list) listP.Add(new(this, member, rc.isZongZhu));
    }

    /// <summary>Somebody was shown the door.</summary>
    public void SubOneID(int id)
    {
        m_oAllRC.list.RemoveAll(member => member.id == id);
        FlushAllPD(m_oAllRC);
        // Those behind him in the same office move up, as getList fills chairs by order: of elders
        // A, B and C, without A, B has the first chair and the third is vacant.
        foreach (var holders in m_oRC.dicHX_PD.Values) holders.RemoveAll(holder => holder.id == id);
        // Falls by one whether or not the id was found above, so this must be called once for each
        // person who goes.
        m_oRC.numPD--;
        Flush();
    }
}

/// <summary>An office and its holder.</summary>
public sealed class ZM_BI_One : Widget
{
    internal ZM_BI_One(Window page, ZM_PD_BaseC office)
    {
        Window = page;
        oneC.Parent = this;
        (m_oName.Text, m_oDW.Text, m_oFT.Text) = (office.one?.name ?? ZM_PD_BaseC.Vacant, office.dw, $"{office.one?.ft ?? 0}");
        // A vacant chair has nobody to look at, so its button is hidden.
        if (office.one is { } holder) oneC.cb = () => F_Rank_Ma.WS_FreeRK_One_PD_Info(holder.id, "", isJB: false);
        else oneC.IsShown = false;
    }

    public Label m_oName { get; } = new();
    public Label m_oFT { get; } = new();
    public Label m_oDW { get; } = new();
    public BtnC oneC { get; } = new() { Text = "查看" };
}

/// <summary>Somebody who belongs to the sect.</summary>
public sealed class ZM_PD_One : Widget
{
    internal ZM_PD_One(Window page, WS_ZM_AllPD_One member, bool isHead)
    {
        Window = page;
        (oneC.Parent, m_oZhuChu.Parent, m_oZhuChu.IsShown) = (this, this, isHead && $"{member.id}" != Manage.GI().m_sID);
        (m_oName.Text, m_oGX.Text) = (member.nick, $"{member.gx}/{member.max_gx}");
        // Only a head sees the days, and 0 adds no line: power 500 and 3 days give 500 with 3天内
        // below it.
        m_oFT.Text = isHead && member.loginDay != 0 ? $"{member.ft}\n{member.loginDay}天内" : $"{member.ft}";
        oneC.cb = () => F_Rank_Ma.WS_FreeRK_One_PD_Info(member.id, "", isJB: false);
        m_oZhuChu.cb = () => SectKeywords.Leave(member.id, shownOut: member.nick);
    }

    public Label m_oName { get; } = new();
    public Label m_oFT { get; } = new();
    /// <summary>Contribution.</summary>
    public Label m_oGX { get; } = new();
    public BtnC oneC { get; } = new() { Text = "查看" };
    public BtnC m_oZhuChu { get; } = new() { Text = "逐出" };
}
