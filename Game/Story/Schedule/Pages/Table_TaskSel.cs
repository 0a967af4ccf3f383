using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What can be done with a quarter, by kinds.</summary>
public sealed partial class Table_TaskSel(Action<PlayerAction, PASelType> choose) : Widget
{
    internal const string WhatSellingMeans = "做出来的不留，送到集市去，换成晶石。";

    List<PlayerAction> offered = [];
    string? planned;

    /// <summary>What the marks in the list mean, where there are any.</summary>
    public Label Marks { get; } = new();

    /// <summary>The kinds of which there is something.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BtnC> Kinds { get; private set; } = [];

    /// <summary>The quarter for which it lists them.</summary>
    [ObservableProperty]
    public partial TimeBase Hour { get; private set; }

    /// <summary>The kind that is listed; it stays the same from quarter to quarter where it can.</summary>
    [ObservableProperty]
    public partial string Kind { get; private set; } = $"{PACategory.所有}";

    [ObservableProperty]
    public partial IReadOnlyList<BtnTaskSelOne> Rows { get; private set; } = [];

    /// <summary>Lists the actions of a quarter.</summary>
    public void SetEnable(TimeBase time)
    {
        Hour = time;
        offered = ManageAction.GI().getPlayerActionListByTB(time, ManagePerson.GI().m_oPlayerPD);
        Kinds = [.. Enum.GetValues<PACategory>().Where(kind => offered.Exists(action => IsOf(kind, action))).OrderBy(kind => kind).Select(kind => new BtnC
        {
            Name = $"{kind}", Text = $"{kind}", Parent = this, cb = () => Show($"{kind}"),
        })];
        Show(Kinds.Any(kind => kind.Name == Kind) ? Kind : $"{PACategory.所有}");
    }

    static bool IsOf(PACategory kind, PlayerAction action) => kind == PACategory.所有 || kind == action.uPACategory;

    void Show(string kind)
    {
        Kind = kind;
        Rows = [.. offered.Where(action => IsOf(Enum.Parse<PACategory>(kind), action)).Select(action => new BtnTaskSelOne(action, this, choose))];
        string sold = Rows.Any(row => row.Action.CanSell) ? "卖：" + WhatSellingMeans : "",
            crafts = Rows.Any(row => row.Action.getLifeSkillData() != null) ? "lv：手艺的火候，越高越容易做成。" : "";
        Marks.Text = UI_Fun.Lines(sold, crafts);
        Marks.IsShown = Marks.Text.Length > 0;
        Mark(planned);
    }

    /// <summary>Marks what is planned.</summary>
    public void Mark(string? planned)
    {
        this.planned = planned;
        foreach (var row in Rows) row.IsChosen = row.Action.name == planned;
    }
}

/// <summary>One action of the list. A tap fills the quarter with it; where there is something to sell, a second button does that.</summary>
public sealed partial class BtnTaskSelOne : BtnC
{
    public BtnTaskSelOne(PlayerAction action, Table_TaskSel list, Action<PlayerAction, PASelType> choose)
    {
        (Action, Parent, Text, cb) = (action, list, action.getTaskShowName(), () => choose(action, PASelType.自用));
        Sell = new() { Text = "卖", Parent = this, IsShown = action.CanSell, cb = () => choose(action, PASelType.出售) };
        if (action.getLifeSkillData() != null) Text += $" lv.{(ManagePerson.GI().m_oPlayerPD.getLSDByName(action.name)?.lsLV ?? 0) + 1}";
        if (ManageEvent.GI().getEventDByName(action.name) is { target_reward.Length: > 0 } happening)
        {
            Promise.Text = "完成奖励:"
                + (ManageGoods.GI().getEDByName(happening.target_reward) is { } reward ? ManageGoods.GI().Word(reward.uEnum) : happening.target_reward)
                + "，看你怎么办";
            if (SparBook.ArtOf(happening.target_reward) is { } art) Promise.Tapped = () => ManageWuGong.GI().ShowWGWin4Name(art);
        }
        else Promise.Text = action.Promise;
        Promise.Parent = this;
    }

    public PlayerAction Action { get; }

    public BtnC Sell { get; }

    public string Introduce => Action.introduce;

    /// <summary>What it brings; a manual shows what one learns from it.</summary>
    public Label Promise { get; } = new();

    [ObservableProperty]
    public partial bool IsChosen { get; set; }
}
