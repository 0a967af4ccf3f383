namespace Varnok;

/// <summary>
/// Leads a new player through his first day by doing: it tells something, or points at a button and waits until it is tapped.
/// A step whose button isn't on the page waits, and the player is free meanwhile.
/// </summary>
public sealed class ManageTutorial : NC_Parent
{
    /// <summary>Set once somebody has seen all of it.</summary>
    public const string Seen = "TutorialSeen";
    const string Person = "人物_", Childhood = "童年", Learned = "学过";
    const int FirstStep = 4;
    const float FirstCheck = 0.01f, BetweenChecks = 0.1f;

    enum TutorialState { Default, WaitingPlotClick, WaitingPlotShowEnd, WaitingClick, WaitingEvent }

    sealed class TutorialData_D { public OrderedDictionary<string, TutorialOneData> data = []; }

    readonly TutorialOneData[] m_listData;
    readonly Dictionary<string, Widget> m_dicInitGoMsg = [];
    BT_Panel? panel;
    TutorialState m_eState;
    /// <summary>The next step; the table's first four rows are never shown.</summary>
    int uStep = FirstStep;

    ManageTutorial()
    {
        m_listData = [.. Manage.getTable<TutorialData_D>("config_Tutorial_1.json").data.Values];
        Listen(NC_Msg.Tutorial_OneStartEnd, message => { if (message.data is TutorialMsg target) m_dicInitGoMsg[target.tag] = target.OriginalGo; });
        Listen(NC_Msg.Tutorial_OneClick, _ => GoOn(from: TutorialState.WaitingClick));
        Listen(NC_Msg.Tutorial_OneClick_BG, _ => onTutorial_OneClick_BG());
        Listen(NC_Msg.Tutorial_OnePlotShowEnd, _ => { if (m_eState == TutorialState.WaitingPlotShowEnd) m_eState = TutorialState.WaitingPlotClick; });
        Listen(NC_Msg.Tutorial_OneEventEnd, onTutorial_OneEventEnd);
        Listen(NC_Msg.Event_ManageStartOver, _ => StartTutorial());
    }

    public static ManageTutorial? GI() => Alive(Session.Current.Teacher);

    /// <summary>
    /// Stands by from the start of a story. To a player who has never been taught, windows that open tell their buttons; any other
    /// is only asked how he grew up.
    /// </summary>
    public static void Prepare()
    {
        bool isStory = Manage.IsStory;
        KV.GI().bIsShowTutorial = isStory && !ManageSetting.GI().IsOn(Seen);
        if (isStory) Session.Current.Teacher = Session.Current.Stage.Add(new ManageTutorial());
    }

    /// <summary>Begins, or goes on where this story was left.</summary>
    public void StartTutorial()
    {
        if (TimeManage.Today > 1 && !ManageSave.GI().getSaveData().m_dicSaveP.ContainsKey(Learned))
        {
            end(); // a story that came without its lessons: nobody is asked in its third year how he ate as a child
            return;
        }
        uStep = FirstStep + ManageSave.GI().getSaveData().m_dicSaveP.GetValueOrDefault(Learned, []).Count;
        Cancel(nameof(CheckTutorial));
        Repeat(FirstCheck, BetweenChecks, CheckTutorial, nameof(CheckTutorial));
    }

    /// <summary>Shows the next step, if its time has come.</summary>
    void CheckTutorial()
    {
        if (m_eState != TutorialState.Default || Stage.IsMotionOff) return; // nobody is there to be taught
        if (IsFree && IsUndone(m_listData[uStep - 1])) uStep--;
        if (uStep >= m_listData.Length || !KV.GI().bIsShowTutorial && m_listData[uStep].eventE == TutorialEventE.Default)
        {
            end();
            return;
        }
        if (Stage.Top is { Layer: Layer.Main } && WorldMenu.GI() is not { isShow: false }) Remember();
        var step = m_listData[uStep];
        if (step.eventE != TutorialEventE.Default) GoToEvent(step);
        else if (step.type == TutorialOneDataE.对话) Tell(step);
        else Point(step);
    }

    /// <summary>He has looked, and left it where it is.</summary>
    static bool IsUndone(TutorialOneData step) => step.until.Length > 0 && !HasLeft(step.btn_name) && !IsDone(step);

    static bool IsDone(TutorialOneData step) => ManageSave.GI().getSaveData().m_listFuBenCondi.Contains(step.until);

    /// <summary>The player isn't busy with something else.</summary>
    bool IsFree => Stage.Top is { Layer: Layer.Main };

    /// <summary>From here the lessons can go on another time: nothing is open that they would need.</summary>
    void Remember()
    {
        if (ManageSave.GI().isExistP(Learned, $"{uStep - 1}") || uStep == FirstStep) return;
        NoteBefore(uStep);
        Session.Current.ShowAndSave();
    }

    /// <summary>This story has left these lessons behind.</summary>
    static void NoteBefore(int step)
    {
        for (int i = FirstStep; i < step; i++) ManageSave.GI().AddSaveP(Learned, $"{i}");
    }

    void Tell(TutorialOneData step)
    {
        if (!IsFree) return;
        m_eState = TutorialState.WaitingPlotShowEnd;
        uStep++;
        Panel.ShowPlot(step.content, step);
        Keep(step);
    }

    void Point(TutorialOneData step)
    {
        if (HasLeft(step.btn_name) || IsDone(step) || step.btn_name == UI_SelRoleTask.FillsWeek && ManageTime.GI().HasPlan)
        {
            uStep++; // nobody hears twice what she had to say, or is made to throw away a plan of his own
            return;
        }
        if (!m_dicInitGoMsg.TryGetValue(step.btn_name, out var target) || !target.IsInReach) return;
        m_eState = TutorialState.WaitingClick;
        uStep++;
        Panel.ShowBtn(target, step);
        Keep(step);
    }

    /// <summary>Whoever taps on too soon finds the lesson in the log, once however often he comes back to it.</summary>
    static void Keep(TutorialOneData step)
    {
        if (!ChatWindow.GI().IsTold(new LogLine(step.content, LineKind.Notice).Kept)) Session.Current.Screen.Tell(step.content, LineKind.Notice);
    }

    /// <summary>Somebody who isn't here any more can't be talked to; the lesson goes on without him.</summary>
    static bool HasLeft(string target) =>
        target.StartsWith(Person, StringComparison.Ordinal) && ExploreManage.GI()?.m_ListNPCBtn.Any(button => Person + button.Name == target) == false;

    BT_Panel Panel => Alive(panel) ?? (panel = Stage.Add(new BT_Panel()));

    void GoToEvent(TutorialOneData step)
    {
        switch (step.eventE)
        {
            case TutorialEventE.ChoosePlayer_JumpTo when ManageSave.GI().getSaveData().m_listFuBenCondi.Contains(Childhood):
                uStep += 2; // nobody is a child twice
                break;
            case TutorialEventE.ChoosePlayer_JumpTo when IsFree:
                Lock(true);
                NC.DC().Post(NC_Msg.Goto_BottomMenu, this, "对话");
                NC.DC().Post(NC_Msg.ShowPlotEvent, this, "config_plot_3");
                (m_eState, uStep) = (TutorialState.WaitingEvent, uStep + 1);
                break;
            case TutorialEventE.BottomMenu_BG_JumpTo or TutorialEventE.PlayerTask_Event when step.eventTag.Length > 0:
                NC.DC().Post(NC_Msg.MainMenu_Event, this, (step.eventE == TutorialEventE.BottomMenu_BG_JumpTo ? BottomMenu.Turn : "") + step.eventTag);
                uStep++;
                break;
        }
    }

    /// <summary>While somebody is being chosen, the pages stay where they are.</summary>
    void Lock(bool isLocked)
    {
        NC.DC().Post(NC_Msg.MainSV_Event, this, isLocked ? "禁止SV" : "开启SV");
        NC.DC().Post(NC_Msg.MainMenu_Event, this, isLocked ? "禁止底部按钮" : "开启底部按钮");
    }

    /// <summary>A tap beside the words finishes them; the next one leads on.</summary>
    void onTutorial_OneClick_BG()
    {
        if (panel is { isShowing: true }) panel.Finish();
        else if (m_eState == TutorialState.WaitingPlotClick)
        {
            panel!.IsActive = false;
            GoOn(from: TutorialState.WaitingPlotClick);
        }
    }

    void onTutorial_OneEventEnd(Notification message)
    {
        if (message.data is not PlotAddItems_Event.HeroIsChosen) return;
        ManageSave.GI().getSaveData().AddFuBenCondi(Childhood);
        Lock(false);
        uStep++;
        m_eState = TutorialState.Default;
        GoOn(from: TutorialState.Default);
    }

    void GoOn(TutorialState from)
    {
        if (m_eState != from) return;
        m_eState = TutorialState.Default;
        CheckTutorial();
    }

    void end()
    {
        Cancel(nameof(CheckTutorial));
        panel?.Destroy();
        NoteBefore(m_listData.Length); // settings may be lost, and nobody is taught his first day in the eighth month
        Lock(false);
        KV.GI().bIsShowTutorial = false;
        ManageSetting.GI().SetInt(Seen, 1);
        Destroy();
    }
}
