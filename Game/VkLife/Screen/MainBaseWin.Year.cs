namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>At this age the last ordinary year runs.</summary>
    public const int LastYearAge = 98;
    const string Guide = "新手指引：点击头像可查看详细主角信息，点击修真属性可查看属性说明，点击下一年按钮进行下一个回合，游戏到100岁时就会结束。";
    const string LastEnemy = "饕餮分身", LastEvent = "最后事件";
    public const int YearsBetweenContests = 5;

    /// <summary>Two taps within so many steps are one year. Four taps in a second are four.</summary>
    const int InHaste = 15;

    /// <summary>One year; isInit is the first one of a new world.</summary>
    public void RoundEnd(bool isInit)
    {
        var sd = getSD();
        if (getPD().m_uAge > LastYearAge && !sd.isGameEnd)
        {
            StartLastRound();
            return;
        }
        sd.dicPM.Clear();
        if (sd.isGameEnd) return;
        RememberGrowth();
        sd.YearBegan.Clear();
        if (!isInit) flushPD(); // the bars count what the year changes from here
        AddText("");
        Tell($"{getPD().m_uAge + 1}岁", LineKind.Year);
        Manage.GI().playerMusic("下一年");
        if (isInit)
            Tell(Guide, LineKind.Notice);
        VK_Game.GI().RoundEnd(sd);
        ReachAnew();
        flushPD();
        (sd.isFB_Battle, sd.isZM_Rank) = (false, false);
        getPD().flushHPMP();
        LetRead(InHaste);
        Save(true);
    }

    /// <summary>
    /// The last event of the life. From here on nothing is saved: the file keeps the last ordinary year.
    /// </summary>
    public void StartLastRound()
    {
        if (ManagePerson.GI().getPDByName(LastEnemy, isCheckSon: true) is { } enemy)
        {
            enemy.initWG(true);
            G_Fun.Print($"{LastEnemy} {Calculate.getFT(enemy)}");
        }
        getSD().isGameEnd = true;
        if (getPD().m_uAge < EndAge && TurnHundred() is { } news) UIManage.GI().ShowConfirmWin(news, Knock, OnlyOk: true);
        else Knock();
    }

    void Knock() => VK_Game.GI().RunVK4Event(getSD(), [LastEvent], isShowWin: true);

    /// <summary>The bell strikes once more before somebody knocks, and the sect gets its new head.</summary>
    /// <returns>What the player has to hear of it: he was chosen, or could have been.</returns>
    string? TurnHundred()
    {
        AddText("");
        Tell($"{EndAge}岁", LineKind.Year);
        VK_Game.GI().NextYear(getSD());
        VK_Game.GI().FlushTouXiang(getSD());
        var couldBe = NextJob() is null;
        var news = VK_Game.GI().ChooseHead(getSD());
        Tell(news);
        flushPD();
        return couldBe ? news : null;
    }

    /// <summary>Years until the next sect contest, 0 in its year.</summary>
    public static int getZM_RankNextY(SaveData sd)
    {
        var since = (sd.m_uYear - 1) % YearsBetweenContests;
        return since == 0 ? 0 : YearsBetweenContests - since;
    }
}
