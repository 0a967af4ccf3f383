namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>The life that waits below the map.</summary>
    static (MainBaseWin Screen, SaveData Save, M_PData Player, ManageCharacterAction Menus)? life;

    /// <summary>The map that lies there.</summary>
    static (int, int, int, (int, int))? laid;

    /// <summary>The chapter, part and day whose people are there.</summary>
    static (int, int, int)? awake;

    /// <summary>The game that the map belongs to; another one begins without.</summary>
    static Session? owner;

    /// <summary>The window for which everything else is ready.</summary>
    static string? prepared;

    /// <summary>Windows of the story, and the map on which each of them opens.</summary>
    static readonly Dictionary<string, (Action Ground, Action Window)> OnMaps = new()
    {
        ["ExploreManage"] = (() => Wake(1, 1, 12), Village),
        ["ExploreManageLand"] = (() => Wake(2, 2, 121), Cities),
        ["ExploreManageMenu"] = (Village, () => { ManageTime.GI().DayStart(); ExploreManage.GI()!.Menu.Update4JuQing(); ExploreManage.GI()!.Menu.ClickWorld(); }
        ),
        ["KuangMa"] = (Quarry, Mine),
        ["MapMa"] = (Village, () => MapMa.Open()),
        ["MapMaLand"] = (Cities, () => MapMa.Open()),
        ["UI_SelRoleTask"] = (() => Home(11), () => Schedule(11)),
        ["UI_SelRoleTaskChoice"] = (Village, () => { Schedule(12, isOver: false); Days.m_aryTimeV_L[1].Click(); }
        ),
        ["UI_SelRoleTaskMonth"] = (() => Home(61), () => Schedule(61)),
        ["HeroWin"] = (() => Schedule(12), () => Days.Menu.Pages[2].Click()),
        ["HeroWinPassing"] = (Village, PassADay),
        ["SparShop"] = (OpenHero, OpenMarket),
        ["SparShopBuy"] = (StandInMarket, () => SparGoods("买", "劈柴直拳")),
        ["SparShopSell"] = (StandInMarket, () => SparGoods("卖", "劈柴直拳碎片")),
        ["SparShopBook"] = (StandInMarket, () => SparGoods("卖", "劈柴直拳")),
        ["View_PD_WG_Info"] = (() => Schedule(12), () => ManageWuGong.GI().ShowWGWin4Name("劈柴直拳")),
    };

    static readonly Dictionary<string, Action> Maps = OnMaps.ToDictionary(sample => sample.Key, sample => sample.Value.Ground + sample.Value.Window);

    static void Home(int day) => Map(1, 1, day, (0, -6));
    static void Village() => Home(12);
    static void Quarry() => Map(1, 1, 18, (2, -4));
    static void Cities() => Map(2, 2, 121, (0, 0));

    /// <summary>Makes everything ready but the window itself.</summary>
    public static void Prepare(string name)
    {
        OnMaps.GetValueOrDefault(name).Ground?.Invoke();
        prepared = name;
    }

    /// <summary>A map of the story on one of its days, with the player somewhere on it.</summary>
    static void Map(int chapter, int part, int day, (int, int) cell)
    {
        ForgetOtherGames();
        if (laid == (chapter, part, day, cell)) return;
        laid = (chapter, part, day, cell);
        Wake(chapter, part, day);
        var map = Session.Current.Stage.Add(new ExploreManage());
        map.Init();
        map.goToPos(cell, isCheckMoveTo: false, isAni: false);
    }

    /// <summary>The people of a part of the story, on one of its days; nobody sees them yet.</summary>
    static void Wake(int chapter, int part, int day)
    {
        ForgetOtherGames();
        if (awake == (chapter, part, day)) return;
        awake = (chapter, part, day);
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
    }

    static void ForgetOtherGames()
    {
        if (owner != Session.Current) (owner, life, laid, awake) = (Session.Current, null, null, null);
    }

    static void LeaveMap()
    {
        ForgetOtherGames();
        if (life is not { } before) return;
        (laid, awake) = (null, null);
        ExploreManage.GI()?.Destroy();
        Session.Current.Saves.SetSD(before.Save);
        ManagePerson.GI().m_oPlayerPD = before.Player;
        before.Menus.init(null);
        (Session.Current.Screen, before.Screen.IsActive, life) = (before.Screen, true, null);
    }

    /// <summary>A round in the mine: some pieces were caught, one is being caught now.</summary>
    static void Mine()
    {
        UIManage.GI().ShowWK_Win();
        var mine = KuangMa.GI()!;
        var stage = Session.Current.Stage;
        stage.Step();
        for (int step = 0; step < 700 || !mine.koList.Any(piece => piece.Circle is { Seconds: > 0.3f, CanTap: false, IsHit: false }); step++)
        {
            if (!mine.IsRunning) mine.m_oClickStart.Click();
            stage.Step();
            foreach (var piece in mine.koList.ToList())
                if (piece.Circle is not { IsHit: true } && piece.Circle?.CanTap != false && (step < 700 || piece.Circle == null)) piece.Button.Click();
        }
    }
}
