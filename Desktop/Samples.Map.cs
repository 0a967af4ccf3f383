namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>The life that waits while a map is looked at.</summary>
    static (MainBaseWin Screen, SaveData Save)? waiting;

    static void LeaveMap()
    {
        if (waiting is not { } life) return;
        waiting = null;
        var session = Session.Current;
        foreach (var map in session.Stage.Windows.OfType<ExploreManage>()) map.Destroy();
        session.Screen = life.Screen;
        session.Saves.SetSD(life.Save);
        (ManagePerson.GI().m_oPlayerPD, life.Screen.IsActive) = (life.Save.m_oPlayer!, true);
    }

    /// <summary>A map of the story on one of its days, with the player somewhere on it.</summary>
    static void Map(int chapter, int part, int day, (int, int) cell)
    {
        var session = Session.Current;
        var game = session.Manage;
        (game.m_uNowChapter, game.m_uChapterPart) = (chapter, part);
        var hero = ManagePerson.GI().getPDByName("秦天")!;
        ManagePerson.GI().m_oPlayerPD = hero;
        var (life, save) = (MainBaseWin.GI(), session.Saves.getSaveData());
        session.Saves.SetSD(new SaveData { m_oPlayer = hero });
        var date = TimeManage.NumToTD(day);
        session.Calendar.SetTime(date.m_uY, date.m_uM, date.m_uD);
        session.Cards.start(chapter, part);
        if (life != null) (life.IsActive, waiting) = (false, (life, save));
        var map = session.Stage.Add(new ExploreManage());
        map.Init();
        map.goToPos(cell, isCheckMoveTo: false, isAni: false);
    }
}
