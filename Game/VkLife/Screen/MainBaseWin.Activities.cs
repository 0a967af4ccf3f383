namespace Varnok;

public sealed partial class MainBaseWin
{
    const string TopMenu = "1";

    /// <summary>Whoever wants something after the end of his life reads this.</summary>
    const string HowToStartAgain = "点击状态，设置重新开始";

    /// <summary>The five buttons at the bottom, told apart by their names.</summary>
    public void ClickHuoDong(BtnC go)
    {
        if (getSD().isGameEnd && go.Name != "关系")
        {
            if (go.Text == ThisLife) Again();
            else UIManage.GI().Refuse(HowToStartAgain);
            return;
        }
        switch (go.Name)
        {
            case "炼金": Varnok("炼金"); break;
            case "灵池": UIManage.GI().ShowLingChiWin(this, isShowBtns: true); break;
            case "关系": GuanXi(); break;
            case "下一年": RoundEnd(isInit: false); break;
            case "活动": HuoDong(TopMenu, "活动"); break;
        }
    }

    /// <summary>One menu of the activity tree; submenus lie on top of their parent.</summary>
    public void HuoDong(string n, string title)
    {
        var rows = VK_HuoDong.GI().getList4P(n) ?? [];
        ShowList(new()
        {
            title = title,
            colName = ["名称"],
            sel_listD = [.. rows.Where(row => !row.IsDungeon || row.Opponents().Count > 0).Select(row => new List<string> { row.name })],
            ClickText = "选择",
            ClickCB = HuoDongC,
        });
        MarkContest();
        MarkAuction();
        if (getPD().m_uAge < TavernAge) Mark("酒馆", () => $"{TavernAge}岁起", isVain: true);
        MarkPractised();
    }

    /// <summary>Whoever has been in one this year may still read what the others hold.</summary>
    void MarkDungeons()
    {
        foreach (var dungeon in VK_HuoDong.GI().m_oData.data.Values.Where(row => row.IsDungeon))
            Mark(dungeon.name, () => $"胜算{VK_Game.GI().getBattleSucRate(new([getPD()], dungeon.Opponents(), dungeon), true)}%", isVain: getSD().isFB_Battle);
    }

    void MarkAuction() => Mark("拍卖大会", () => dicPM.Count > 0 ? "今年开着" : IsSoldOut ? "今年卖完了" : "还没开锣", isVain: dicPM.Count == 0);

    void MarkContest()
    {
        if (IsCalledToContest) Mark("宗门大比", "今年举办");
        else if (getSD().isZM_Rank) Mark("宗门大比", "今年比过了");
    }

    static void Mark(string name, string when) => Mark(name, () => when);

    /// <summary>A menu may lie under another. What takes long is only worked out where a row shows it.</summary>
    static void Mark(string name, Func<string> when, bool isVain = false)
    {
        foreach (var window in Session.Current.Stage.Windows)
        {
            if (window is not SimpleSelWin { IsDestroyed: false } menu || menu.RowOf(name) is not { } row) continue;
            row.setShow1(when());
            row.IsFaded = isVain;
        }
    }

    /// <summary>Runs the activity of that name.</summary>
    public void HuoDongC(string s)
    {
        if (VK_HuoDong.GI().getList4P(s) is not null)
        {
            HuoDong(s, s);
            return;
        }
        if (VK_HuoDong.GI().getD(s) is { IsDungeon: true } dungeon) FuBen(dungeon);
        else Session.Current.Keywords.Activities.Find(s)?.Invoke(s);
    }

    internal void ShowPawnshop() => UIManage.GI().ShowDianDangPu(TopList());

    /// <summary>What a new list opens over: the list on top, else this screen.</summary>
    Window TopList() => (Window?)SimpleSelWin.getTop() ?? this;

    void ShowList(SimpleSelWinD list) => UIManage.GI().ShowSimpleWin(list, TopList());
}
