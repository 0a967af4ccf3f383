namespace Varnok;

// The texts between the chapters, and what follows when they have been read.
public sealed partial class UIManage
{
    const string FirstMorning = "StartPlot";

    /// <summary>A story's log begins with its first words, before anybody speaks.</summary>
    internal static void KeepStartPlot()
    {
        if (Cutscenes.GI().getD(FirstMorning) is { } scene) Keep(Cutscenes.Text(scene));
    }

    /// <summary>The story's first morning; who has read it to the end isn't told again.</summary>
    public void ShowStartPlot()
    {
        if (ManageSave.GI().isExistP(ManageSave.Read, FirstMorning)) return;
        Tell(FirstMorning, () =>
        {
            ManageSave.GI().AddSaveP(ManageSave.Read, FirstMorning);
            ManageSave.GI().Save(); // at once: the next page asks how he grew up, and holds all saves
        });
    }

    /// <summary>The first chapter closes on the last words that were spoken in it; the log has them already.</summary>
    public void ShowFirstEndWin(string told)
    {
        KeepEnding(GameEndWin.Won);
        Show(GameEndWin.Won, told, ShowSecondStartWin);
    }

    /// <summary>The chief of the gang is beaten; the second chapter begins.</summary>
    public void ShowSecondStartWin() => TellOfChapter(nameof(ShowSecondStartWin), SecondChapterStart);

    /// <summary>The second chapter closes, with the city taken (Atk) or the house defended (Def), and the third begins.</summary>
    public void Show3StartWin(string type)
    {
        KeepEnding(type);
        bool isTaken = type == "Atk";
        Tell(isTaken ? GameEndWin.CityTaken : GameEndWin.HouseHeld,
            () => TellOfChapter(nameof(Show3StartWin), TellOfQuietMonths, isTaken ? type : "Def"));
    }

    /// <summary>The last fight of a chapter is won for good, also by whoever leaves before he has read what comes of it.</summary>
    static void KeepEnding(string how)
    {
        ManageTime.Kept.Ending = how;
        ManageSave.GI().Save(); // at once: the pages that tell of it hold all saves
    }

    /// <summary>Goes on with the end of a chapter for whoever left while it was told; false when none was.</summary>
    internal bool TellEnding()
    {
        string how = ManageTime.Kept.Ending;
        if (how.Length > 0) ManageSave.GI().Finish(); // before the day ends: whoever leaves once more lives it again, tales included
        if (how == GameEndWin.Won) ShowSecondStartWin();
        else if (how.Length > 0) Show3StartWin(how);
        return how.Length > 0;
    }

    /// <summary>A chapter tells of the weeks to come, so what this day has brought is told before.</summary>
    void TellOfChapter(string key, Action after, string before = "")
    {
        ManageTime.GI().DayEnd();
        ManageEvent.GI().startEvent(() => Tell(key, after, before: before));
    }

    /// <summary>Whoever is early has months before him in which nothing happened. They don't pass without a word.</summary>
    void TellOfQuietMonths()
    {
        int today = TimeManage.Today, months = (TimeManage.getThiredTD().getNum() - today) / TimeManage.DaysOfAMonth + 1;
        if (months > 1) Tell("无事的月份", Chapter3Start, months == 2 ? Numerals.Count(months) : Numerals.Whole(months));
        else Chapter3Start();
    }

    /// <summary>The third chapter closes. Its save stands before the last door, and knows nothing of what lies behind it.</summary>
    public void ShowThirdEndWin()
    {
        ManageSave.GI().Finish();
        SaveData.KeepIn(ManageSave.getJuQingSaveName(2));
        Tell(nameof(ShowThirdEndWin), () => ShowGameEndWin(false, GameEndWin.ThirdChapter));
    }

    /// <summary>How the three realms came to be.</summary>
    public void ShowFreeStartWin() => Tell(nameof(ShowFreeStartWin));

    /// <summary>Somebody who was rescued would like to stay for life, and waits for an answer.</summary>
    /// <param name="name">Who it is.</param>
    /// <param name="answer">Takes yes or no, and what is told once that holds.</param>
    public void ShowYXJM_Win(string name, Action<bool, Action> answer)
    {
        bool isHusband = ManagePerson.GI().m_oPlayerPD.isFeMale;
        Tell(nameof(ShowYXJM_Win) + (isHusband ? "-良人" : ""), () => ShowConfirmWin(
            $"{name}等着你回话。应下了，你们就成亲。",
            () => answer(true, () =>
            {
                ShowCenterText(name + "加入了你的家庭");
                ShowCenterText((isHusband ? "他" : "她") + "在大厅下方住宅中过着平凡的日子。");
                ChatWindow.GI().addText(Rgba.Yellow, isHusband
                    ? $"你去扶梯子。{name}下来得很慢，脚一着地，先问你晚上吃什么。你们成亲了。"
                    : $"你说够。{name}把锅坐上灶，添了两个人的水，水多了，又添了一把米。你们成亲了。");
            }),
            () => answer(false, () => ChatWindow.GI().addText(Rgba.Yellow, $"{name}说行，那就不添麻烦了。第二天西窗开着，屋子扫过，灶上温着一碗粥。")),
            okS: isHusband ? "去扶梯子" : "说够",
            CancelS: "做个朋友",
            isBGClickClose: false).IsForLife = true, name); // a finger that slips decides nothing
    }

    /// <summary>A wedding in the yard of the gang.</summary>
    public void ShowFree31EndWin(string name) => Tell(nameof(ShowFree31EndWin), name: name);

    /// <summary>The player has grown into another great realm.</summary>
    public void ShowNewRealm(string realm)
    {
        const string any = "新境界";
        Tell(Cutscenes.GI().getD($"{any}-{realm}") != null ? $"{any}-{realm}" : any, name: realm);
    }

    /// <summary>The way up, and what it was good for. <paramref name="arrived"/> opens the upper realm.</summary>
    public void ShowFreeFeiShengWin(string name, string gains, Action arrived) => Tell(nameof(ShowFreeFeiShengWin), arrived, name, last: gains);

    /// <summary>
    /// An end of the story: won or lost, or the one that <paramref name="type"/> names. It may have last words of its
    /// own.
    /// </summary>
    public void ShowGameEndWin(bool b, string type, string told = "")
    {
        var end = new GameEndWin();
        end.SetWin(b, type, told);
        Stage.Add(end);
    }

    void Tell(string key, Action? after = null, string name = "", string before = "", string last = "")
    {
        if (Cutscenes.GI().getD(key) is not { } scene) return;
        string told = Cutscenes.Text(scene, name, before);
        if (last.Length > 0) told += "\n\n" + last;
        Keep(told); // who skips it finds it there
        Show(key, told, after);
    }

    /// <summary>Tells something below the painting of a scene.</summary>
    void Show(string key, string told, Action? after)
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        Stage.Add(new ContinuePlot { Scene = Cutscenes.GI().getD(key)?.scene ?? "" }).SetD(told, after, isSkip: true);
    }

    /// <summary>What stands on a page of its own stands in the log too, once.</summary>
    internal static void Keep(string told)
    {
        foreach (string line in told.Split("\n\n").Select(ChatWindow.GI().getEnterPlaceS))
            if (!ChatWindow.GI().IsTold(line)) ChatWindow.GI().Note(line);
    }

    static void SecondChapterStart()
    {
        ManageTime.Kept.Ending = "";
        TimeManage.GI().DayEnd();
        ManageSave.GI().Save(slot: ManageSave.getJuQingSaveName(0));
    }

    static void Chapter3Start()
    {
        var start = TimeManage.getThiredTD();
        ManageTime.Kept.Ending = "";
        ManageCharacterAction.KeepLikings();
        Action4Priority.GI().DayEnd(); // nobody lives the months between, so this day ends here
        TimeManage.GI().SetTime(start.m_uY, start.m_uM, start.m_uD);
        TimeManage.GI().DayEnd();
        ManageSave.GI().Save(slot: ManageSave.getJuQingSaveName(1));
    }
}
