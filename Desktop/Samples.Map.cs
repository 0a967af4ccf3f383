namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>The life that waits while a map is looked at.</summary>
    static (Session Session, MainBaseWin Screen, SaveData Save)? waiting;

    static void LeaveMap()
    {
        if (waiting is not { } life) return;
        waiting = null;
        var session = Session.Current;
        if (session != life.Session) return; // another game has begun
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
        hero.setXingDongLi(3);
        session.Saves.SetSD(new SaveData { m_oPlayer = hero });
        var date = TimeManage.NumToTD(day);
        session.Calendar.SetTime(date.m_uY, date.m_uM, date.m_uD);
        session.Cards.start(chapter, part);
        if (life != null) (life.IsActive, waiting) = (false, (session, life, save));
        var map = session.Stage.Add(new ExploreManage());
        map.Init();
        map.goToPos(cell, isCheckMoveTo: false, isAni: false);
    }

    /// <summary>A round in the mine: some pieces were caught, one is being caught now.</summary>
    static void Mine()
    {
        Map(1, 1, 18, (2, -4));
        UIManage.GI().ShowWK_Win();
        var mine = KuangMa.GI()!;
        var stage = Session.Current.Stage;
        stage.Step();
        mine.m_oClickStart.Click();
        for (int step = 0; step < 700 || !mine.koList.Any(piece => piece.Circle is { Seconds: > 0.3f, CanTap: false, IsHit: false }); step++)
        {
            stage.Step();
            foreach (var piece in mine.koList.ToList())
                if (piece.Circle is not { IsHit: true } && piece.Circle?.CanTap != false && (step < 700 || piece.Circle == null)) piece.Button.Click();
        }
    }
}
