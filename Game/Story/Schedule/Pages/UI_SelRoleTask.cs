using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The schedule (日程): the month above, the chosen day in four quarters below. An open quarter shows its choice in place of the month.</summary>
public sealed partial class UI_SelRoleTask : TopWinBase, IDayPages
{
    const string Name = BottomMenu.Schedule;

    /// <summary>How a lesson calls the button that fills the week.</summary>
    internal const string FillsWeek = "日程_一键设置";

    int day;

    public UI_SelRoleTask()
    {
        oCalendar = new(this, Click_CalendarLabel);
        table_TaskSel_Show = new(clickPASel);
        foreach (var quarter in m_aryTimeV_L) quarter.cb = () => Click_SelRoleTask(quarter.Name);
        Menu = new(Name, GoTo);
        (BackButton.cb, OneKey.cb) = (Back, Click_CalendarOneKey);
        Own([BackButton, OneKey, Menu, table_TaskSel_Show, .. m_aryTimeV_L]);
        BT_Click_StartEnd.Register(OneKey, FillsWeek);
        OneKey.IsOutOfReach = !ManageTime.GI().getSameWeekDay().Any();
        Click_CalendarLabel(Today);
    }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    static int Today => ManageTime.GI().m_oTB.Day;

    /// <summary>Why what has passed stays as it was. In the evening of a month there is nothing else yet.</summary>
    static string TooLate => ManageTime.GI() is { IsMonth: true, IsOver: true } ? "这个月过完了。下个月一早再排，不排就照旧。" : "以前日程不可再修改";

    public string m_GoName { get; } = Player.getName();
    /// <summary>The chosen day's date; later the month that it stands for.</summary>
    public Label m_GoData { get; } = new();

    public Calendar oCalendar { get; }
    public Table_TaskSel table_TaskSel_Show { get; }

    /// <summary>The four quarters.</summary>
    public IReadOnlyList<Btn_CalendarSelTask> m_aryTimeV_L { get; } = [.. TimeBase.actionTimeTitle.Select(part => new Btn_CalendarSelTask { Name = part })];

    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC OneKey { get; } = new() { Text = "一键安排" };
    /// <summary>The pages of the day.</summary>
    public BottomMenu Menu { get; }
    /// <summary>Runs when it is closed.</summary>
    public Action? Ended { get; init; }

    /// <summary>The quarter whose choice is being made; empty while the month is seen.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsChoosing))]
    public partial string m_sClickTimeType { get; private set; } = "";

    public bool IsChoosing => m_sClickTimeType.Length > 0;

    /// <summary>Whoever has chosen something keeps it: Enter fills only a week that is still ahead, and without any plan.</summary>
    public override BtnC MainButton =>
        !IsChoosing && ManageTime.GI().getSameWeekDay().ToList() is [_, ..] ahead && ahead.TrueForAll(day => Player.getDPA(day) == null) ? OneKey : BackButton;

    /// <summary>Its button in the map's menu. A count of one says that today has an empty quarter.</summary>
    public static WorldNumGo MenuButton()
    {
        var button = new WorldNumGo(Name, () => UIManage.GI().ShowSchedule());
        if (ManagePerson.GI().m_oPlayerPD != null) button.SetNum(Lacks);
        return button;
    }

    static int Lacks => Player.getIsFullDefaultAction4Day(Today) ? 0 : 1;

    /// <summary>Counts anew.</summary>
    public static void Remind() => WorldMenu.GI()?.SetNum(Name, Lacks);

    void Click_CalendarLabel(int chosen)
    {
        day = chosen;
        var date = TimeManage.NumToTD(day);
        m_GoData.Text = ManageTime.GI().IsMonth ? $"{date.m_uY}年{date.m_uM}月，平日的活儿" : date.toTimeS();
        Flush();
    }

    /// <summary>Opens a quarter; the open one closes again.</summary>
    void Click_SelRoleTask(string part)
    {
        if (part == m_sClickTimeType) part = "";
        if (part.Length > 0 && !ManageTime.GI().getSameWeekDay().Contains(day))
        {
            UIManage.GI().Refuse(TooLate);
            return;
        }
        m_sClickTimeType = part;
        if (IsChoosing) table_TaskSel_Show.SetEnable(TimeBase.Of(day, part));
        Flush();
    }

    /// <summary>Fills the open quarter.</summary>
    void clickPASel(PlayerAction action, PASelType use)
    {
        var time = TimeBase.Of(day, m_sClickTimeType);
        Player.Plan(time, action.name, use);
        Player.getPlanned(time)!.isChosen = true;
        Flush();
        Session.Current.AskForSave();
    }

    /// <summary>Something that is still ahead was his own choice.</summary>
    static bool HasChosen => ManageTime.GI().getSameWeekDay().SelectMany(TimeBase.PartsOf).Any(time => Player.getPlanned(time) is { isChosen: true });

    void Click_CalendarOneKey()
    {
        if (HasChosen) UIManage.GI().ShowConfirmWin("你自己挑的也会一起换掉。都重新安排么？", FillWeek);
        else FillWeek();
    }

    /// <summary>Fills all that is left of the week by lot; one changes what one likes.</summary>
    void FillWeek()
    {
        List<int> ahead = [.. ManageTime.GI().getSameWeekDay()];
        if (ahead.Count == 0) UIManage.GI().Refuse(TooLate); // the last evening of the week
        foreach (var time in ahead.SelectMany(TimeBase.PartsOf)) ManageAction.GI().getRandPA(Player, time);
        m_sClickTimeType = "";
        if (ahead.Count > 0 && !ahead.Contains(day)) Click_CalendarLabel(ahead[0]); // what stands there is over: he sees what was planned
        else Flush();
        Session.Current.AskForSave();
    }

    void Flush()
    {
        table_TaskSel_Show.IsShown = IsChoosing;
        oCalendar.Flush(day);
        foreach (var quarter in m_aryTimeV_L)
        {
            quarter.Flush(TimeBase.Of(day, quarter.Name));
            quarter.IsOpen = quarter.Name == m_sClickTimeType;
        }
        if (IsChoosing) table_TaskSel_Show.Mark(Player.getPlanned(TimeBase.Of(day, m_sClickTimeType))?.name);
    }

    /// <summary>First back to the month, then to the map.</summary>
    public override void Back()
    {
        if (IsChoosing) Click_SelRoleTask(m_sClickTimeType);
        else Remove();
    }

    void GoTo(string page)
    {
        if (page == Name) return;
        if (m_oFromGo is HeroWin { IsDestroyed: false } hero)
        {
            Remove();
            hero.Turn(page);
        }
        else if (Ended != null) UIManage.GI().ShowHero(this, page); // he has been asked for his plan, and comes back to it
        else
        {
            UIManage.GI().ShowHero(m_oFromGo, page);
            Remove();
        }
    }

    public override void Remove()
    {
        if (IsDestroyed) return;
        base.Remove();
        Remind();
        Session.Current.Screen.Refresh(); // it may have asked for a plan
        Ended?.Invoke();
    }
}
