namespace Varnok;

// How the story opens, and how its chapters follow each other.
public sealed partial class Manage
{
    /// <summary>Whom the player is in the story.</summary>
    public const string HeroOfTheStory = "秦天";

    /// <summary>How old the player looks. The story's years pass for the eye only: whatever asks for an age goes by the tables.</summary>
    public static int SeenAge(M_PData person) => person.m_uAge + (Manage.IsStory ? TimeManage.GI().m_oD.m_uY - 1 : 0);

    /// <summary>The chapter follows the calendar.</summary>
    public bool autoUpdateChapter { get; set; } = true;

    /// <summary>Goes on with the story of a slot, or begins it. It needs nobody else.</summary>
    public void WS_GetSD(string? slot)
    {
        ResetData();
        (m_uNowChapter, m_uChapterPart) = (1, 1);
        (Session.Current.Ahead, Session.Current.Wanted) = (NextSteps.GI().Ahead, NextSteps.GI().AnswerOf);
        ManagePerson.GI().SetHero(HeroOfTheStory);
        var story = ManageSave.GI().Load(isOnlyLoad: false, slot);
        if (slot != null && (slot == SaveData.AutomaticSlot || !SaveData.isFileExists(slot))) slot = null; // a damaged one was put aside: what he played goes on
        if (SaveData.IsOlder(slot) && !SaveData.PutDown(slot!)) (story, slot) = (ManageSave.GI().Load(isOnlyLoad: false), null); // and so does what can't be kept
        ManagePerson.GI().Load(story, isAllowNameAgain: false);
        if (HuanJingMa.HasInherited) HuanJingMa.ShareLight();
        ExploreManage.GI()?.m_oTextList.GoOn(ManageSave.GI().getSaveData().m_oListAddText);
        bool isNew = TimeManage.GI().m_oD.m_uM == -1;
        if (isNew)
        {
            ManagePerson.GI().m_oPlayerPD.setXingDongLi(XiuLianManage.PointsOfADay);
            UIManage.KeepStartPlot();
        }
        UpdateChapter(isFlush: false);
        if (!isNew && ManagePerson.GI().m_oPlayerPD.getXingDongLi() > 0 && ExploreManage.LastPlace is { } place && ExploreManage.GI() is { } map)
            map.ReturnTo(place, loadEnd);
        else loadEnd();
        ManageSave.GI().Save();
        if (!isNew && SaveData.IsOlder(slot)) ManageSave.GI().Save(slot: SaveData.MorningSlot); // the other one belongs to the story that he put down
        if (!UIManage.GI().TellEnding() && !ShiLiMa.AskWhatBecomes())
        {
            DayEventData.GI().DayEnd(isLivedAgain: slot is SaveData.MorningSlot or SaveData.EarlierSlot); // he may have left while he was told
            if (ManagePerson.GI().m_oPlayerPD.getXingDongLi() <= 0) UIManage.GI().ShowDayEnd(); // he left in the evening
        }
        if (TimeManage.Today == 1)
        {
            ManageSetting.GI().SetInt(GameEndWin.Defeats, 0);
            UIManage.GI().ShowStartPlot();
        }
        else if (!KV.GI().bIsShowTutorial) return; // lessons that a night came between go on
        NC.DC().Post(NC_Msg.Event_ManageStartOver, this);
    }

    /// <summary>The second half of a start: everything that needs to know whose game it is.</summary>
    void loadEnd()
    {
        CharacterManage.GI().start(m_uNowChapter, m_uChapterPart);
        ManageSave.GI().init();
        XiuLianManage.GI().DayIsSpent = UIManage.GI().ShowDayEnd;
        XiuLianManage.GI().init();
        TimeManage.GI().Start();
        TimeManage.GI().DayStart();
    }

    /// <summary>The second and the third chapter begin when the calendar says so.</summary>
    public void UpdateChapter(bool isFlush)
    {
        int phase = TimeManage.GI().getTimeVerion();
        if (phase == 1 || !autoUpdateChapter) return;
        bool isFirstPart = (m_uNowChapter, m_uChapterPart) == (1, 1);
        (m_uNowChapter, m_uChapterPart) = (phase, 1);
        if (!isFirstPart || !isFlush) return;
        CharacterManage.GI().start(m_uNowChapter, m_uChapterPart);
        ExploreManage.GI()?.Init(); // the morning puts the player there
    }
}
