namespace Varnok;

public sealed partial class UIManage
{
    Dusk? dusk;

    /// <summary>
    /// The player is tired: he goes home, and a tap brings the next day. With a plan it first shows what else he did: his points are
    /// the hours that he could spare.
    /// </summary>
    public void ShowDayEnd() => CharacterManage.GI().WhenRead(() => ShowEvening((ManageTime.GI().HasPlan, ManageTime.GI().IsMonth) switch
    {
        (true, true) => "这个月抽空要办的都办完了。平日的活儿也没落下，点击屏幕任意地方看一看。",
        (true, false) => "今天抽空要办的都办完了。从早到晚的活儿也没落下，点击屏幕任意地方看一看。",
        (false, true) => "这个月的行动力已经用完，你回到了住处休息。点击屏幕任意地方进行下一个月。",
        _ => "今天的行动力已经用完，你回到了住处休息。点击屏幕任意地方进行下一天。",
    }), isInSave: true);

    /// <summary>
    /// Nothing more can be done today. What was planned passes before the player's eyes, and then comes the night.
    /// </summary>
    public void ShowEvening(string words)
    {
        if (Actor.Alive(dusk) != null || Stage.Find<TimeEndClick>() != null) return;
        if (ManageTime.Kept.Evening is { Length: > 0 } read) words = read;
        else if (ManageTime.GI().HasPlan) ManageTime.Kept.Evening = words; // without one he is asked for it, and comes back to other words
        string end = ChatWindow.GI().getDayEndS(words[..(words.IndexOf('。') + 1)]); // where to tap is no news for tomorrow
        if (ExploreManage.GI()?.m_oTextList.Any(line => line.Text == end) != true) ChatWindow.GI().Note(end);
        ManagePerson.GI().m_oPlayerPD.setXingDongLi(0); // whoever leaves now comes back to this evening
        Session.Current.ShowAndSave();
        dusk = Stage.Add(new Dusk(() => Stage.Add(new TimeEndClick { Words = { Text = words }, Next = PassDay })));
    }

    /// <summary>The planned day. Whoever never had a plan is asked for one, once.</summary>
    void PassDay()
    {
        if (ManageTime.GI().HasPlan) Stage.Add(new HeroWin(isPassing: true) { m_oFromGo = ExploreManage.GI() });
        else if (ManageTime.Kept.isAsked) ShowNight(null);
        else
        {
            ManageTime.Kept.isAsked = true;
            ShowCenterText("你需要设定当天的行程");
            ShowSchedule(ExploreManage.GI(), PassDay);
        }
    }

    /// <summary>Night falls over everything, if somebody is there to see it.</summary>
    public void ShowNight(Action? inTheDark)
    {
        if (!Stage.IsMotionOff)
        {
            Stage.Add(new TimeEndClick()).Fall(inTheDark);
            return;
        }
        inTheDark?.Invoke();
        TimeManage.GI().DayEnd();
    }

    /// <summary>Courts somebody with her own questions; both must be grown up.</summary>
    public void ShowProposal(string name)
    {
        if (Romance.IsAllowed(ManagePerson.GI().m_oPlayerPD, ManagePerson.GI().getPDByName(name, isCheck: false)))
            ShowDaTiWin(name);
    }

    /// <summary>Questions against the clock: a person's own, or the one that a shared world asks.</summary>
    public DaTiWin ShowDaTiWin(string set, WS_HJ_DaTiRC? asked = null) => Stage.Add(new DaTiWin(set, asked));

    /// <summary>A text between two days, under a painting of 幕 if the night has one.</summary>
    public void ShowContinueWin(string s, string scene, Action read) => Stage.Add(new ContinuePlot { Scene = scene, Read = read }).SetD(s, null, isSkip: false);
}
