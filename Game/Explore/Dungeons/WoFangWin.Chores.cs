/*
 * Fills the chore page of the bedroom and runs its clocks. resetTask builds one row for each
 * chore, with the journey of idle hours first if there is one. A row counts its own seconds in
 * pass; a click asks for the chore and then hands over to EndTask, which redraws the rows. The
 * rows use the room for timers, log lines and requests. A row's name is the key of its timer, so
 * it must be set before Start and stay the same until Stop.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

// Chores: each pays, and then needs its time. The journey of idle hours stands above them.
public sealed partial class WoFangWin
{
    void resetTask(WS_TA_GetRC rc)
    {
        if (Page != TaskPage) return; // the answer came late, and he has turned the page
        m_oTitleL.Text = TaskPage;
        // Old rows stop before new ones start: a chore's new row uses the same timer key, so a
        // later Stop would end the new clock.
        foreach (var row in listTaskOne) row.Stop();
        // False sorts before true, so outgrown chores sink to the end. The query is lazy: the rows
        // are built, and their clocks started, when the list below is filled.
        var chores = GuaJiTask.GI().getD().Values.OrderBy(WoFangTaskOne.isNoneTask)
            .Select(chore => new WoFangTaskOne(this, chore, rc.dicTask.GetValueOrDefault(chore.id)?.pass ?? WoFangTaskOne.Ready));
        listTaskOne = FuBenD_Ma.GI().getD4ID(Base.auto_fb_id) is { } journey
            ? [new(this, journey.Clone(), m_oRC.nowT - Base.fb_t, m_oRC.fb_ws_d.GetValueOrDefault(journey.id)?.target ?? ""), .. chores]
            : [.. chores];
    }

    /// <summary>One is done; what pays for whom may be different now.</summary>
    internal void EndTask(GuaJiTaskOneD done)
    {
        Base.lastTask = done.id;
        TellEnd(done.complete_t);
        foreach (var row in listTaskOne) row.FlushUI();
    }

    /// <summary>His journey of idle hours has only just begun.</summary>
    internal bool HasBroughtNothing => m_oRC.nowT - Base.fb_t < BedroomMessages.SecondsOfShare;

    /// <summary>Fetches what the journey of idle hours has brought.</summary>
    internal void Fetch(FuBenOne_D journey)
    {
        UIManage.GI().HoldGains();
        DungeonMessages.Sweep.Ask(new() { id = journey.CPart, type = WS_FreeFB_SaoDangC.Idle }, told =>
        {
            TellEnd($"你在【{journey.name}】历练多日，好像获得了些什么。");
            // Both times are now equal, so HasBroughtNothing holds again until the time of a share
            // has passed.
            if (told.ws_d != null) (m_oRC.baseC, m_oRC.nowT) = (told.ws_d, told.ws_d.fb_t);
            // The journey's row is the first whenever there is a journey; resetTask puts it there.
            listTaskOne[0].ResetAutoTask();
        });
    }
}

/// <summary>A chore, or the journey of idle hours.</summary>
public sealed partial class WoFangTaskOne : Widget
{
    public const int Ready = -1;
    const int LongestJourney = BedroomMessages.SecondsOfShare * BedroomMessages.MostShares;
    const string Second = "second";

    readonly WoFangWin room;
    readonly GuaJiTaskOneD? m_oTaskD;
    /// <summary>
    /// Seconds since the chore was done, or Ready; for the journey, the seconds it has gone on.
    /// </summary>
    int pass;

    internal WoFangTaskOne(WoFangWin room, GuaJiTaskOneD chore, int pass) : this(room)
    {
        (m_oTaskD, this.pass) = (chore, pass);
        m_oName.Text = chore.name;
        FlushUI();
        Start();
    }

    internal WoFangTaskOne(WoFangWin room, FuBenOne_D journey, int seconds, string target) : this(room)
    {
        pass = seconds;
        journey.fb_target = target;
        m_oName.Text = journey.name;
        (m_oC.Text, m_oC.cb) = ("详情", () => LiLianOne.Explain(journey, CW_TypeEnum.挂机奖励));
        FlushUI();
        Start();
    }

    WoFangTaskOne(WoFangWin room)
    {
        (Window, this.room) = (room, room);
        (m_oC.Parent, m_oC.cb) = (this, click);
    }

    public Label m_oName { get; } = new();
    /// <summary>What it pays, or how long it still takes.</summary>
    public Label m_oJL { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "去做" };

    /// <summary>How much of its time is over, 0 to 1.</summary>
    [ObservableProperty]
    public partial float m_oBar { get; private set; }

    /// <summary>It pays nothing for somebody like the player.</summary>
    [ObservableProperty]
    public partial bool IsGrey { get; private set; }

    static double Experience =>
        Math.Max(ManagePerson.GI().m_oPlayerPD.BodyExp, ManagePerson.GI().m_oPlayerPD.XiuZhenExp);

    /// <summary>He has outgrown it.</summary>
    public static bool isNoneTask(GuaJiTaskOneD chore) => Experience > chore.maxExp;

    void Start() => room.Repeat(1, 1, time, Second + m_oName.Text);

    internal void Stop() => room.Cancel(Second + m_oName.Text);

    internal void ResetAutoTask()
    {
        pass = 0;
        FlushUI();
    }

    void time()
    {
        if (pass != Ready) pass++;
        // With a cd of 60, the tick from 59 to 60 makes the chore ready. The journey has no cd,
        // and a comparison with null is false, so it counts on.
        if (pass >= m_oTaskD?.cd) pass = Ready;
        FlushUI();
    }

    internal void FlushUI()
    {
        if (m_oTaskD is not { } chore)
        {
            pass = Math.Min(pass, LongestJourney);
            (m_oJL.Text, m_oBar) = ("已进行 " + G_Fun.GetTimeT(pass), (float)pass / LongestJourney);
            return;
        }
        var player = ManagePerson.GI().m_oPlayerPD;
        bool isTooHard = player.m_uJJ_Idx < chore.needIdx || chore.IsTooMuchFor(player);
        IsGrey = isTooHard || Experience < chore.minExp || isNoneTask(chore);
        m_oC.Text = pass == Ready ? "去做" : "歇着";
        m_oBar = pass == Ready ? 0 : (float)pass / chore.cd;
        // The first match wins. With minExp 100 and maxExp 500, 99 asks for more, 100 and 500
        // still pay, and 501 pays nothing, even while the chore rests.
        m_oJL.Text = isNoneTask(chore) ? "无奖励"
            : isTooHard ? "需突破"
            : Experience < chore.minExp ? $"经验满{chore.minExp}才做得来，奖励 {chore.addValue![0]}{chore.addkey![0]}"
            : pass == Ready ? $"奖励 {chore.addValue![0]}{chore.addkey![0]}"
            : $"做完了，歇{G_Fun.GetTimeT(chore.cd - pass)}再去";
    }

    void click()
    {
        if (m_oTaskD is not { } chore) return;
        if (isNoneTask(chore)) room.AddText(chore.pass_t);
        else if (pass != Ready) room.AddText(chore.cd_t);
        else
        {
            UIManage.GI().HoldGains();
            BedroomMessages.DoChore.Ask(new() { n = chore.name }, _ =>
            {
                // Set first, because EndTask redraws the rows from it.
                pass = 0;
                room.EndTask(chore);
            });
        }
    }
}
