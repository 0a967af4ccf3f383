namespace Varnok;

// The turn of the story: a day in its first month, a month afterwards.
public sealed partial class TimeManage
{
    /// <summary>The first day of a story that has none yet.</summary>
    public void Start()
    {
        if (m_oD.m_uM == -1) (m_oD.m_uM, m_oD.m_uD) = (1, 1);
    }

    /// <summary>
    /// Night falls: everybody rests, the date moves on, the day's last words are told, and the new day begins.
    /// </summary>
    public void DayEnd()
    {
        ManageTime.GI().DayEnd();
        int evening = Today;
        ShiLiMa.ClearShiLiData();
        Action4Priority.GI().DayEnd();
        foreach (var person in ManagePerson.GI().getRunningPD().Values) person.flushHPMP();
        ManageCharacterAction.GI().ResetFirstShow();
        AddDay(isFree: false);
        Manage.GI().UpdateChapter(isFlush: true);
        ExploreManage.GI()?.m_oTextList.Turn(getTimeS());
        if (Today >= SecondPhase) CityMa.GI().DayEnd();
        ManageSave.GI().DayEnd();
        DayEventData.GI().DayEnd();
        DayEndLogic();
        foreach (string ripe in FreeZZ.Ripened(evening)) Tell(ChatWindow.GI().getChuanWenS(ripe));
        ManageSave.GI().Save();
        ManageSave.GI().Save(slot: SaveData.MorningSlot);
        if (IsWaymark(Today)) ManageSave.GI().Save(slot: SaveData.EarlierSlot);
    }

    /// <summary>
    /// Every tenth turn is kept for longer: who comes to a fight too weak needs more than another try. The first fight that must be
    /// won is the showdown, the next one on day 901.
    /// </summary>
    static bool IsWaymark(int day) => day < Showdown.Day ? day % 10 == 1 : day > Showdown.Day && day / DaysOfAMonth % 10 == 1;

    void DayEndLogic()
    {
        ExploreManage.GI()?.UpdataCharacterPosD();
        if (Today is < SecondPhase or >= ThirdPhase)
            ChatWindow.GI().Note(ChatWindow.GI().getEnterPlaceS($"新的一{(Today < SecondPhase ? '天' : '月')}已经开始。"));
        ManageSave.GI().DayStart(); // only a new day brings back who has left
        DayStart();
        XiuLianManage.GI().fullHP_Mp(isFull_XDL: true);
    }

    /// <summary>The morning: what people say, where the player wakes up, and what happens on this very day.</summary>
    public void DayStart()
    {
        Action4Priority.GI().DayStart();
        ManageTime.GI().DayStart();
        TellRumour();
        var game = Manage.GI();
        game.SetNowC_Part(new() { toPart = game.autoUpdateChapter ? 1 : game.m_uChapterPart });
        DayEventData.GI().DayStart();
    }

    /// <summary>Who comes back to the same day has heard it already.</summary>
    void TellRumour()
    {
        if (DayEventData.GI().getDByDay(Today) is not { from.Length: > 0 } rumour) return;
        string line = ChatWindow.GI().getChuanWenS($"{rumour.from}：{rumour.text}");
        if (!ChatWindow.GI().IsTold(line)) Tell(line);
    }

    static void Tell(string line) => ChatWindow.GI().addText(line);
}
