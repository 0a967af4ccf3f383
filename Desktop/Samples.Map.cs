namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>A map of the story on one of its days, with the player somewhere on it.</summary>
    static void Map(int chapter, int part, int day, (int, int) cell)
    {
        var session = Session.Current;
        var game = session.Manage;
        (game.m_uNowChapter, game.m_uChapterPart) = (chapter, part);
        var hero = ManagePerson.GI().getPDByName("秦天")!;
        ManagePerson.GI().m_oPlayerPD = hero;
        session.Saves.SetSD(new SaveData { m_oPlayer = hero });
        var date = TimeManage.NumToTD(day);
        session.Calendar.SetTime(date.m_uY, date.m_uM, date.m_uD);
        session.Cards.start(chapter, part);
        if (MainBaseWin.GI() is { } life) life.IsActive = false;
        var map = session.Stage.Add(new ExploreManage());
        map.Init();
        map.goToPos(cell, isCheckMoveTo: false, isAni: false);
    }
}
