namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>The life that waits below the map.</summary>
    static (MainBaseWin Screen, SaveData Save, M_PData Player, ManageCharacterAction Menus)? life;

    /// <summary>A map of the story on one of its days, with the player somewhere on it.</summary>
    static void Map(int chapter, int part, int day, (int, int) cell)
    {
        var session = Session.Current;
        var game = session.Manage;
        if (MainBaseWin.GI() is { } below)
        {
            life = (below, below.getSD(), ManagePerson.GI().m_oPlayerPD, ManageCharacterAction.GI());
            below.IsActive = false;
        }
        (game.m_uNowChapter, game.m_uChapterPart) = (chapter, part);
        var hero = ManagePerson.GI().getPDByName("秦天")!;
        ManagePerson.GI().m_oPlayerPD = hero;
        hero.setXingDongLi(3);
        session.Saves.SetSD(new SaveData { m_oPlayer = hero });
        var date = TimeManage.NumToTD(day);
        session.Calendar.SetTime(date.m_uY, date.m_uM, date.m_uD);
        session.Cards.start(chapter, part);
        var map = session.Stage.Add(new ExploreManage());
        map.Init();
        map.goToPos(cell, isCheckMoveTo: false, isAni: false);
    }

    static void LeaveMap()
    {
        if (ExploreManage.GI() is not { } map || life is not { } before) return;
        map.Destroy();
        Session.Current.Saves.SetSD(before.Save);
        ManagePerson.GI().m_oPlayerPD = before.Player;
        before.Menus.init(null);
        (Session.Current.Screen, before.Screen.IsActive, life) = (before.Screen, true, null);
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
