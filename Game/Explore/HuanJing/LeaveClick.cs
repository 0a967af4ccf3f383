namespace Varnok;

/// <summary>The way out of a trial or a dungeon, at the head of the map.</summary>
public static class LeaveClick
{
    public static void OnClick()
    {
        if (Manage.IsInDungeon && (LiLianMa.IsOver || IsHome)) OK(); // nothing is left there, or it will be there tomorrow
        else UIManage.GI().ShowConfirmWin(ManageSave.GI().IsFB_SD ? "你确定要离开该副本么？" + RestOfTheDay() : "你确定要离开这里么？" + WayBack(), OK);
    }

    /// <summary>Some places above belong to whoever walks in: they cost nothing, and are as he left them.</summary>
    static bool IsHome => KV.isAbove && FuBenD_Ma.Here is { costName: null };

    /// <summary>Only the dungeon that he came in by counts for the day, not one he slept on into.</summary>
    static string RestOfTheDay() =>
        FuBenD_Ma.Here is { } dungeon && DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id) ? "今天就不能再来了。" : "今天还能再来。";

    /// <summary>What it takes to leave, or to go on there later.</summary>
    static string WayBack()
    {
        if (HuanJingMa.isInHJ())
            return $"{(HuanJingMa.LightAt == null ? "" : "门缝里的光还在等你。")}{(HuanJingMa.GI().IsHalfway ? "事没做完就走，下回要从头做起。" : "")}爬上去要花{(ManagePerson.GI().m_oPlayerPD.getXingDongLi() == 1 ? "最后1点行动力，天一黑，这个月就过去了。" : "1点行动力。")}";
        if (!KV.isAbove || !Manage.IsInDungeon || FuBenD_Ma.GI().getD4ID($"{Manage.GI().m_uChapterPart}") is not { } journey || journey.isPD_FB()) return "";
        if (journey.isDayOne) return RestOfTheDay(); // he may have come in before midnight
        return !journey.loop && journey.Effort > 0
            ? $"再来还要{journey.Effort}点行动力。今天走通的路，今天都通着；昨天走通的，得再走一遍。"
            : "";
    }

    /// <summary>Everybody there goes back to his place.</summary>
    public static void OK()
    {
        if (!Manage.IsInDungeon && !HuanJingMa.isInHJ()) return; // he has come out while he was asked
        ExplorePosDataManage.GI()?.BringBack();
        if (Manage.IsInDungeon) LiLianMa.Left();
        else LeaveTrial();
    }

    /// <summary>The player goes back to the well. It costs a part of the day.</summary>
    static void LeaveTrial()
    {
        CharacterManage.GI().Listen(HuanJingMa.Well, () =>
        {
            ChatWindow.GI().Report("你离开了幻境。");
            HuanJingMa.Leave();
            XiuLianManage.GI().subXDL();
            XiuLianManage.GI().CheckXDL(false);
        });
        Session.Current.AskForSave();
    }
}
