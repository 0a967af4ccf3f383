/*
 * Puts a story map under windows that need one before they can open. Prepare looks a window's name
 * up in Grounds and runs the ground found there, which ends in Map. Map replaces the running
 * game's player, save, date and cards with those of a story day, and LeaveMap puts the earlier
 * player, save and screen back. The two share life, which holds what was replaced, and laid, which
 * tells what map is in place.
 */
namespace Varnok.Desktop;

static partial class Samples
{
    /// <summary>The life that waits below the map.</summary>
    static (MainBaseWin Screen, SaveData Save, M_PData Player, ManageCharacterAction Menus)? life;

    /// <summary>The map that lies there.</summary>
    static (int, int, int, (int, int))? laid;

    /// <summary>What must lie there before some windows can open.</summary>
    static readonly Dictionary<string, Action> Grounds = new()
    {
        ["KuangMa"] = Quarry, ["MapMa"] = Village, ["MapMaLand"] = Cities, ["ExploreManageMenu"] = Village,
        ["UI_SelRoleTask"] = () => Home(11), ["UI_SelRoleTaskChoice"] = Village, ["UI_SelRoleTaskMonth"] = () => Home(61), ["HeroWin"] = Village, ["TimeEndClickDay"] = Village, ["SparShop"] = Village,
        ["SparShopBuy"] = Village, ["SparShopSell"] = Village, ["View_PD_WG_Info"] = Village,
    };

    static void Home(int day) => Map(1, 1, day, (0, -6));
    static void Village() => Home(12);
    static void Quarry() => Map(1, 1, 18, (2, -4));
    static void Cities() => Map(2, 2, 121, (0, 0));

    /// <summary>Makes everything ready but the window itself.</summary>
    public static void Prepare(string name) => Grounds.GetValueOrDefault(name)?.Invoke();

    /// <summary>A map of the story on one of its days, with the player somewhere on it.</summary>
    static void Map(int chapter, int part, int day, (int, int) cell)
    {
        // Asking again for the same four values keeps the map as it is; LeaveMap clears laid, so
        // the next request builds anew.
        if (laid == (chapter, part, day, cell)) return;
        laid = (chapter, part, day, cell);
        var session = Session.Current;
        var game = session.Manage;
        // The old player and save must be noted here, before the lines below replace them. Without
        // a main screen, life keeps the value it had.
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
        laid = null;
        map.Destroy();
        Session.Current.Saves.SetSD(before.Save);
        ManagePerson.GI().m_oPlayerPD = before.Player;
        before.Menus.init(null);
        (Session.Current.Screen, before.Screen.IsActive, life) = (before.Screen, true, null);
    }

    /// <summary>A round in the mine: some pieces were caught, one is being caught now.</summary>
    static void Mine()
    {
        // Returns at once when Prepare has already laid the quarry.
        Quarry();
        UIManage.GI().ShowWK_Win();
        var mine = KuangMa.GI()!;
        var stage = Session.Current.Stage;
        stage.Step();
        mine.m_oClickStart.Click();
        for (int step = 0; step < 700 || !mine.koList.Any(piece => piece.Circle is { Seconds: > 0.3f, CanTap: false, IsHit: false }); step++)
        {
            stage.Step();
            // Walks a copy, so that a click may change koList. For 700 steps it clicks pieces
            // without a circle and those whose circle can be tapped and is not yet hit; after that
            // only pieces without a circle, so that one circle is left to run past 0.3 seconds.
            foreach (var piece in mine.koList.ToList())
                if (piece.Circle is not { IsHit: true } && piece.Circle?.CanTap != false && (step < 700 || piece.Circle == null)) piece.Button.Click();
        }
    }
}
