namespace Varnok;

/// <summary>In some dungeons the player is himself at an earlier time, with days and points of that time.</summary>
public static class RolePlay
{
    const string Inner = "内功";

    /// <summary>The points of a day there are few; when they are gone, the next one begins.</summary>
    public static void Begin(SaveData other)
    {
        ManageSave.GI().SetFB_SD(other);
        Manage.LayMenu(); // he has no letters, no family and no gifts
        StateTime.GI()?.SetType(0); // and his days end when he is tired
        Action4Priority.GI().DayStart();
        XiuLianManage.GI().DayIsSpent = PassDay;
        ChatWindow.GI().addText($"这一趟，你是从前的【{ManagePerson.GI().m_oPlayerPD.getName()}】，行动力也是那时候的，睡醒就满。"
            + "想走，点上头的“离开”；没走到底，就什么也带不回去。");
    }

    public static void End()
    {
        XiuLianManage.GI().DayIsSpent = null;
        if (!ManageSave.GI().IsFB_SD) return;
        ManageSave.GI().BackSD_FromFB();
        Manage.LayMenu();
        StateTime.GI()?.SetType(1);
        Session.Current.AskTheTime?.Invoke(); // it went on without him
    }

    /// <summary>Whoever is played from now on was nobody else.</summary>
    public static void Forget()
    {
        XiuLianManage.GI().DayIsSpent = null;
        ManageSave.GI().ForgetOwn();
    }

    /// <summary>Everybody has forgotten what was said, he wakes up where he arrived, and others have come.</summary>
    static void PassDay() => BedroomMessages.PassDay.Ask(new(), told =>
    {
        if (!ManageSave.GI().IsFB_SD || FuBenD_Ma.GI().getD4ID($"{Manage.GI().m_uChapterPart}") is not { } dungeon) return; // he has left meanwhile
        Action4Priority.GI().DayEnd();
        ManageCharacterAction.GI().ResetFirstShow();
        var morning = dungeon.Morning(TimeManage.GI().m_oD);
        TimeManage.GI().SetTime(morning.m_uY, morning.m_uM, morning.m_uD);
        StateTime.GI()?.FlushL();
        ManageSave.GI().DayEnd();
        ChatWindow.GI().Report("新的一天已经开始。");
        Action4Priority.GI().DayStart();
        ManageSave.GI().DayStart();
        Manage.GI().SetNowC_Part(dungeon.pos is [int x, int y] ? new() { toPart = dungeon.CPart, x = x, y = y } : new() { toPart = dungeon.CPart });
        Manage.RunPosTo(told.dicFB_Run.Keys);
        ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = dungeon.init_xdl;
        XiuLianManage.GI().fullHP_Mp(false);
    });

    public static void Practise(string? type, bool isFullHP)
    {
        if (isFullHP && ManagePerson.GI().m_oPlayerPD.IsRested)
        {
            UIManage.GI().Refuse("你的状态已是最佳");
            return;
        }
        BedroomMessages.Practise.Ask(new() { type = type, isFullHP = isFullHP }, done =>
        {
            var practice = XiuLianManage.GI();
            if (done.isFullHP)
            {
                practice.XiuXi();
                practice.subXDL();
            }
            else if (type == Inner) practice.LianTi();
            else practice.XiuZhen();
            practice.CheckXDL(true);
        });
    }

    public static void Pass(bool isEnter, string id, Action? then = null) => BedroomMessages.Pass.Ask(new() { isEnter = isEnter, fb_id = id }, told =>
    {
        LiLianMa.GoOn(told.m_oFB_SD, told.fb_c);
        then?.Invoke();
    });
}
