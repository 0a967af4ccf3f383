namespace Varnok;

/// <summary>
/// The contests (比武 BiWu): entering, waiting for an opponent, prizes, the line-up of debates, boards and old bouts.
/// </summary>
public static class BW_Rank_Ma
{
    public const string Debate = "论道", Season = "跨服战", SectWar = "宗门";

    static UIManage Ui => UIManage.GI();

    /// <summary>Enters a contest, once the player knows what it costs.</summary>
    public static void WS_FreePK_BiWuBaoMing(AnswerCall call, int idx, string type = "", Action? then = null) => call.AskFirst(type switch
    {
        "" => "报名比武将花费15灵石，你确定么？",
        Season => "报名比试将花费15灵石，你确定么？",
        _ => "报名论道将花费15灵石，你确定么？在设定中可以完善人物。",
    } + $"\n下周一领彩头，柜上只留一周。比过一场就有{ContestBoard.getLS(idx, int.MaxValue, 0, 0)}灵石，名次靠前的更多。", () => ContestMessages.Enter.Ask(new() { idx = idx, type = type }, _ =>
    {
        Ui.ShowCenterText($"报名成功，到周日夜里为止，随时来{(type == Debate ? "坐下说" : "比试")}。");
        then?.Invoke();
    }));

    public static void WS_FreePK_BiWuBaoMing4ZM(AnswerCall call) => call.AskFirst("你确定要报名参与本次宗门战么？需注意只有宗主或副宗主可以报名。",
        () => ContestMessages.EnterSect.Ask(_ => Ui.ShowCenterText("报名成功，可以在世界-宗门排行中查看")));

    public static void WS_FreePK_BiWuPiPai(string type = "") =>
        ContestMessages.Wait.Ask(new() { type = type }, _ => WS_FreePK_BiWuPiPaiTime(isInit: true, type));

    public static void WS_FreePK_BiWuPiPaiTime(bool isInit, string type = "") => ContestMessages.Queue.Ask(new() { isInit = isInit }, queue =>
    {
        if (!queue.isOver) (BW_PiPei_UI_Ma.GI() ?? (isInit ? Ui.ShowPiPeiWin(type) : null))?.Flush(queue); // whoever has gone home isn't called back
    }, _ => BW_PiPei_UI_Ma.GI()?.Remove()); // he no longer stands in the queue, and would wait for ever

    public static void WS_FreePK_GetBiWuJiangLi() => ContestMessages.Prize.Ask();

    public static void WS_LD_PD_List() => DebateMessages.LineUp.Ask(line =>
    {
        if (BW_LD_Setting.GI() is { } open) open.Reset(line);
        else Ui.ShowLD_Setting(line);
    });

    /// <summary>A page of a contest's board.</summary>
    public static void WS_FreeRK_FT_List(int page, bool isInit, int idx, int zm_id = 0) =>
        ContestMessages.Board.Ask(new() { needMy = isInit, page = page, idx = idx, zm_id = zm_id }, board =>
        {
            if (BW_Rank_UI_Ma.GI() is { } open && !(board.zm_id != 0 && open.zm_id != board.zm_id)) open.Flush(board);
            else Ui.ShowBW_RankWin(board); // the members of a sect lie over the sects
        });

    /// <summary>Somebody's bouts.</summary>
    public static void WS_FreePK_GetBiWuZJ(int id, int page, string nick) => ContestMessages.Bouts.Ask(new() { id = id, page = page, nick = nick }, bouts =>
    {
        if (ZJ_Rank_UI_Ma.GI() is { } open) open.Flush(bouts);
        else Ui.ShowZJ_RankWin(bouts);
    });

    /// <summary>Shows a bout again.</summary>
    public static void WS_FreePK_GetBiWuZJ_Rec(int id, int idx, bool isAutoTest = false) =>
        ContestMessages.Record.Ask(new() { save_id = id, save_idx = idx, isAutoTest = isAutoTest }, told =>
        {
            var record = G_Fun.getObFromJosn<MB_RecData>(G_Fun.DecompressBufferLZ4(told.recD));
            if (record != null && told.isAutoTest)
                (record.sRecBattleName, record.L_ID) = ($"{told.save_idx}", told.save_idx);
            Manage.SeeAgain(record);
        });
}

public sealed partial class UIManage
{
    public BW_PiPei_UI_Ma ShowPiPeiWin(string type = "") => Over(new BW_PiPei_UI_Ma(type));

    public void ShowLD_Setting(WS_LD_PD_ListRC line) => Over(new BW_LD_Setting()).Reset(line);

    public void ShowBW_RankWin(WS_FreePK_GetBiWuRankRC board) => Over(new BW_Rank_UI_Ma()).Init(board);

    public void ShowZJ_RankWin(WS_FreePK_GetBiWuZJ_RC bouts) => Over(new ZJ_Rank_UI_Ma()).Flush(bouts);
}
