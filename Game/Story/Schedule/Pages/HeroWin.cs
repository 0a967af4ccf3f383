using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The player's day (个人): his purse, his practice, his crafts, and four quarters that fill one after the other. When the day passes
/// it passes here, before his eyes; then a tap on the paper goes to its end, and another one to bed.
/// </summary>
public sealed partial class HeroWin : TopWinBase, IDayPages
{
    const string NoNews = "街上静悄悄的，没有新鲜事。", NoFights = "干活的时候，没跟谁结过梁子。", Quiet = "还没有人说话。";
    const string SingleTap = "tap";

    static readonly goodsEnum[] Counted = [goodsEnum.晶石, goodsEnum.家族, goodsEnum.毅力, goodsEnum.境界, goodsEnum.炼体, goodsEnum.精力];

    readonly bool isPassing;
    long tappedAt = -DoubleTap;
    /// <summary>How many pages the player has turned back.</summary>
    int leaves;

    /// <param name="isPassing">The day passes now.</param>
    /// <param name="page">The page that is seen first.</param>
    public HeroWin(bool isPassing = false, string page = BottomMenu.Self)
    {
        this.isPassing = isPassing;
        Menu = new(page, GoTo);
        Own([Face, m_oTitle, BackButton, Market, m_pDayEndA_Data, Words, Earlier, Later, oTimeClick, Paper, Menu, .. arr_day, .. Values]);
        (Earlier.cb, Later.cb) = (() => Leaf(1), () => Leaf(-1));
        (BackButton.cb, BackButton.IsShown, Paper.cb, oTimeClick.cb) = (Remove, !isPassing, Back, TapClock);
        Market.cb = () => SparShop.Open(this);
        foreach (var look in (BtnC[])[Face, Market]) look.cb = EndHour + look.cb;
        m_pDayEndA_Data.LinkTapped = C_PData.GI().Replay;
        Count();
        Flush();
    }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    static ManageTime Clock => ManageTime.GI();
    static string Evening => Clock.IsMonth ? "月底" : "晚上";

    /// <summary>His portrait; a tap shows him among all others.</summary>
    public string Portrait { get; } = Player.Face;
    public BtnC Face { get; } = TablePersonInfo.Portrait4(() => Player);
    public Label m_oTitle { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Market { get; } = new() { Text = "集市" };

    /// <summary>The pages of the day.</summary>
    public BottomMenu Menu { get; }

    /// <summary>The date, and the player's place among the people by his strength.</summary>
    public Label oTimeLabel { get; } = new();
    public Label oRankLabel { get; } = new();

    /// <summary>The clock: a double tap holds the day, and lets it go on.</summary>
    public BtnC oTimeClick { get; } = new();

    /// <summary>The paper under everything.</summary>
    public BtnC Paper { get; } = new();

    /// <summary>How far the day is, from 0 to 1.</summary>
    [ObservableProperty]
    public partial float DayTime { get; private set; }

    public bool IsMoonless => DayWords.GI().IsMoonless(Clock.m_oTB);

    /// <summary>The four quarters.</summary>
    public IReadOnlyList<RoleAction> arr_day { get; } = [.. TimeBase.actionTimeTitle.Select((_, part) => new RoleAction(part))];

    public IReadOnlyList<ValueLabel> Values { get; } = [.. Counted.Select(Explained)];

    /// <summary>The crafts he has begun.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ValueLabel> Crafts { get; private set; } = [];

    /// <summary>What the page tells; of his own day the log.</summary>
    public Label m_pDayEndA_Data { get; } = new();

    /// <summary>What a tap on the paper does.</summary>
    public Label Words { get; } = new();

    /// <summary>The days before can be read again.</summary>
    public BtnC Earlier { get; } = new() { Text = "前一页" };
    public BtnC Later { get; } = new() { Text = "后一页" };

    /// <summary>The day passes on this page.</summary>
    public bool IsPassing => isPassing;

    /// <summary>It tells the day that passes, and no other.</summary>
    public bool IsTelling => isPassing && leaves == 0 && Menu.Now == BottomMenu.Self;

    /// <summary>What the day has brought so far is kept together with its evening.</summary>
    public override bool HoldsSaves => isPassing && !IsDestroyed && !Clock.IsOver;

    public override BtnC MainButton => isPassing ? Paper : BackButton;

    /// <summary>A tap tells what a value is good for.</summary>
    static ValueLabel Explained(goodsEnum key)
    {
        string name = ManageGoods.GI().Word(key);
        var value = new ValueLabel(name);
        value.Tapped = () => UIManage.GI().ShowExplain(value, name, ManageGoods.GI().WordsAbout(key), "", null);
        return value;
    }

    static ValueLabel Craft(PDLifeSkillData skill)
    {
        var craft = new ValueLabel($"{skill.lsName} lv.{skill.lsLV + 1}");
        if (skill.lsLV < skill.getMaxLV()) craft.Set(skill.nowExp, skill.Skill!.lvExp[skill.lsLV]);
        else craft.V.Text = "已经满级";
        craft.Tapped = () => UIManage.GI().ShowExplain(craft, skill.lsName, "手艺的火候。做成一回长一截，没做成也长一点。火候越高，越容易做成。", "", null);
        return craft;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (isPassing) Repeat(ManageTime.TickSeconds, ManageTime.TickSeconds, UpdateOne);
    }

    /// <summary>The day goes on as long as the player sees it; a tale or a fight that lies over it holds it.</summary>
    void UpdateOne()
    {
        if (!IsInFront || Clock.IsOver) return;
        Clock.UpdateOne();
        Pass();
    }

    void Pass()
    {
        Flush();
        if (!Clock.IsOver) return;
        LetRead();
        Session.Current.AskForSave();
    }

    /// <summary>Something lies below the edge of the page, and whoever taps sees it first.</summary>
    public Func<bool>? GoesOn { get; set; }
    public Action? TurnPage { get; set; }

    /// <summary>What a tap does now.</summary>
    public void ShowWay() => Words.Text = !isPassing ? ""
        : leaves > 0 ? $"点一下翻回{TimeManage.GI().ThisTurn}。"
        : Clock.IsOver ? GoesOn?.Invoke() == true ? "往下看" : $"点击屏幕任意地方进行下一{(Clock.IsMonth ? "个月" : "天")}。"
        : Clock.isPause ? "双击日晷继续"
        : Clock.IsMonth ? "这个月是这样过的，点一下就到月底" : "这一天是这样过的，点一下就到晚上";

    void TapClock()
    {
        if (!isPassing) return;
        if (Clock.IsOver)
        {
            if (!IsUnread) Back();
            return;
        }
        bool isDouble = Stage.Frame - tappedAt < DoubleTap;
        tappedAt = isDouble ? -DoubleTap : Stage.Frame;
        Cancel(SingleTap);
        if (!isDouble)
        {
            Delay(DoubleTap * Stage.StepSeconds, Hurry, SingleTap); // whoever taps once is in a hurry here, too
            return;
        }
        Clock.isPause = !Clock.isPause;
        Flush();
    }

    /// <summary>Whoever is in a hurry goes to the next tale or to the evening; from there to bed.</summary>
    public override void Back()
    {
        if (!isPassing) Remove();
        else if (leaves > 0) Leaf(-leaves); // nobody goes to bed over an old page
        else if (Clock.IsOver && GoesOn?.Invoke() == true)
        {
            TurnPage?.Invoke();
            LetRead(DoubleTap);
        }
        else if (Clock.IsOver) UIManage.GI().ShowNight(Remove);
        else Hurry();
    }

    /// <summary>Whoever goes to spend his money, or looks at himself, has done his hour's work and been paid.</summary>
    void EndHour()
    {
        if (Clock.IsAtWork) Clock.Hurry(isWatched: true);
        Flush();
    }

    /// <summary>To the next tale or to the evening, which is read before the night falls.</summary>
    void Hurry()
    {
        while (!Clock.IsOver && IsInFront) Clock.Hurry(isWatched: true);
        Pass();
    }

    void GoTo(string page)
    {
        if (page != BottomMenu.Schedule) Turn(page);
        else if (isPassing) UIManage.GI().ShowSchedule(this);
        else if (m_oFromGo is UI_SelRoleTask) Remove();
        else
        {
            UIManage.GI().ShowSchedule(m_oFromGo);
            Remove();
        }
    }

    internal void Turn(string page)
    {
        Menu.Now = page;
        leaves = 0;
        Flush();
    }

    void Leaf(int pages)
    {
        leaves += pages;
        Flush();
    }

    /// <summary>The days before the one that this page tells of, oldest first.</summary>
    List<KeyValuePair<int, DayPage>> Before(string page)
    {
        var pages = ManageTime.Kept.Pages;
        int told = isPassing || page == BottomMenu.Talk ? Clock.m_oTB.Day
            : page == BottomMenu.Self ? pages.LastOrDefault(day => day.Value.told.Length > 0).Key // days without a plan may lie behind it
            : ManageTime.Kept.Lived;
        return [.. pages.Where(day => day.Key < told && Lines(page, day.Value).Count > 0)];
    }

    static List<string> Lines(string page, DayPage day) => page switch
    {
        BottomMenu.World => day.heard,
        BottomMenu.Talk => day.said,
        BottomMenu.Fights => [],
        _ => day.told.Length > 0 ? [day.told] : [],
    };

    /// <summary>Shows him as he is now.</summary>
    internal void Flush()
    {
        if (!Clock.IsAtWork) Count();
        m_oTitle.Text = Menu.Now;
        DayTime = Math.Min(1, Clock.m_fNowTime);
        oTimeLabel.IsShown = oRankLabel.IsShown = Menu.Now == BottomMenu.Self; // what the other pages tell has dates of its own
        foreach (var quarter in arr_day) quarter.updataAction(Clock.m_oTB, DayTime);
        ShowWay();
        List<KeyValuePair<int, DayPage>> before = isPassing && !Clock.IsOver ? [] : Before(Menu.Now);
        (Earlier.IsShown, Later.IsShown) = (leaves < before.Count, leaves > 0);
        oTimeLabel.Text = (leaves > 0 ? new TimeBase(before[^leaves].Key) : Clock.m_oTB).getTimeString();
        m_pDayEndA_Data.Text = leaves > 0 ? Page(before[^leaves]) : Now();
    }

    /// <summary>What a quarter brings is his when it is over.</summary>
    void Count()
    {
        foreach (var (label, key) in Values.Zip(Counted)) label.Set((long)Player.getKeyValue(key));
        oRankLabel.Text = $"地区第{TablePersonInfo.PlaceOf(Player) + (Showdown.IsRivalUnderrated ? 1 : 0)}名";
        Crafts = [.. (Player.m_dicLSD ?? []).Values.Select(Craft)];
        Own([.. Crafts]);
    }

    /// <summary>A page begins with its date, which the log may have written there itself.</summary>
    string Page(KeyValuePair<int, DayPage> day)
    {
        var (lines, date) = (Lines(Menu.Now, day.Value), new TimeBase(day.Key).getTimeString());
        return string.Join("\n\n", Menu.Now == BottomMenu.Self ? lines : [date, .. date.EndsWith(lines[0], StringComparison.Ordinal) ? lines[1..] : lines]);
    }

    string Now() => Menu.Now switch
    {
        BottomMenu.World => ManageTime.Kept.Pages.GetValueOrDefault(ManageTime.Kept.Lived) is { heard.Count: > 0 } last ? Page(new(ManageTime.Kept.Lived, last)) : NoNews,
        BottomMenu.Talk => TextOf(ExploreManage.GI()?.m_oTextList.Select(line => line.Text) ?? [], TimeManage.GI().ThisTurn + Quiet),
        BottomMenu.Fights => TextOf(C_PData.GI().Battles.Select(fight => $"{fight.sRecBattleName} {fight.sPAName}{C_PData.Outcome(fight)}"), TimeManage.GI().ThisTurn + NoFights),
        _ => Player.m_sDayLog ?? (Clock.HasPlan
            ? $"{TimeManage.GI().ThisTurn}的日程{(Player.getIsFullDefaultAction4Day(Clock.m_oTB.Day) ? "排好了" : "还没排满")}。等到{Evening}，这里就有话说。"
            : $"日程还是空的。排上几样，{Evening}这里就有话说。"),
    };

    static string TextOf(IEnumerable<string> lines, string nothing) =>
        string.Join("\n\n", lines) is { Length: > 0 } told ? told : nothing;
}
