/*
 * Plays fights from Arena on the battle screen and checks what the player can press, what he sees
 * and what he reads at the end. Begin hands the record to ManagerBattle and waits until the panel
 * asks for something; from there a test clicks buttons or fighters and moves time on with Wait.
 * Screen and Panel are looked up through BattleWin.GI() at each use, so they follow the window
 * that is open at that moment, and there is none once the player has left. A few tests skip Begin
 * because nobody in them has to choose.
 */
namespace Varnok.Tests;

/// <summary>What the battle screen offers the player, and what it makes of the fight.</summary>
public sealed class BattleWinTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    static BattleWin Screen => BattleWin.GI()!;
    static PlayerControl Panel => Screen.Panel;

    /// <summary>
    /// Counts one step of the stage as a sixtieth of a second, so 0.7 makes 42 steps. Nothing on
    /// the screen moves between two calls.
    /// </summary>
    static void Wait(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) Session.Current.Stage.Step();
    }

    /// <summary>The player is due against two; one of his techniques costs more than he has.</summary>
    void Begin(int critical = 0, bool isDuel = false)
    {
        // His speed of 0.03 beats the 0.02 that Arena gives to the others, so he is due first and
        // everybody is still unhurt when a test begins. The critical rates are zero unless asked
        // for, which keeps the circle away.
        var me = arena.Add("我", true, one => (one.m_bIsPlayerC, one.m_fSpeed, one.m_uBaoJiRate, one.m_uMoFaBaoJiRate) = (true, 0.03f, critical, critical));
        Arena.Learn(me, Arena.Art(new() { m_sName = "便宜", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "昂贵", m_fBodyAtk_BodyRate = 1, m_uSubMp = 500 }), 1);
        arena.Add("他", false);
        if (!isDuel) arena.Add("她", false);
        arena.Record.bIsBattleHaveView = true;
        // The wait that follows ends only when the panel leaves None, so the line-up must let the
        // player come to his turn.
        ManagerBattle.GI().Begin(arena.Record);
        while (Panel.Panel == BattlePanel.None) Wait(0.1f);
    }

    /// <summary>
    /// Single demands exactly one button with this text, so a missing or doubled technique fails
    /// right here.
    /// </summary>
    static void Choose(string technique) => Panel.dicBtns.Single(button => button.Text == technique).Click();

    static BattleRoleV Seen(string name) => Screen.Fighters.Single(fighter => fighter.Text == name);

    [Fact]
    public void A_technique_then_a_target()
    {
        Begin();
        Assert.Equal(["普攻", "便宜", "昂贵"], Panel.dicBtns.Select(button => button.Text)); // as they lie in the list of arts
        Choose("昂贵");
        Assert.Equal((BattlePanel.Techniques, "你的真气值不足！"), (Panel.Panel, UIManage.GI().LastCenterText));
        Choose("便宜");
        Assert.Equal(BattlePanel.Target, Panel.Panel);
        Screen.Back();
        Assert.Equal(BattlePanel.Techniques, Panel.Panel);
        Assert.Equal("便宜", Panel.dicBtns.Single(button => button.IsNow).Text);
        Choose("便宜");
        // A click on his own side does not count as a target for a blow, so the panel goes on
        // asking.
        Seen("我").Click();
        Assert.Equal(BattlePanel.Target, Panel.Panel);
        Seen("她").Click();
        // The striking pose comes with the click itself; the blow lands later, and by 0.7 seconds
        // he stands again while she shows the hit.
        Assert.Equal((BattlePanel.None, BattlePose.击), (Panel.Panel, Seen("我").Pose));
        Wait(0.7f);
        Assert.Equal((BattlePose.受, BattlePose.立), (Seen("她").Pose, Seen("我").Pose));
    }

    [Fact]
    public void Whose_companion_somebody_is_his_side_shows()
    {
        arena.Add("韩不挪", true, one => one.Host = "甲");
        arena.Add("韩不挪", false, one => one.Host = "乙");
        arena.Record.bIsBattleHaveView = true;
        ManagerBattle.GI().Begin(arena.Record);
        // Nobody here is the player, so Begin with its wait for the panel would not do. Seen would
        // not either, as two fighters bear the same name.
        Wait(0.1f);
        Assert.Equal(["韩不挪", "韩不挪"], Screen.Fighters.Select(fighter => fighter.Text)); // his name also decides how he looks
    }

    [Fact]
    public void In_a_hurried_fight_a_blow_lands_in_half_the_time()
    {
        Session.Current.KV.m_fBattleRate = KV.HurriedBattleRate;
        Begin();
        Choose("便宜");
        Seen("她").Click();
        // The hurried blow lands between 0.3 and 0.4 seconds after the click, so both sides of
        // that moment are looked at.
        Wait(0.3f);
        Assert.Equal(BattlePose.立, Seen("她").Pose);
        Wait(0.1f);
        Assert.Equal(BattlePose.受, Seen("她").Pose);
    }

    [Fact]
    public void Against_a_single_opponent_the_technique_is_all_that_one_chooses()
    {
        Begin(isDuel: true);
        Assert.NotNull(Seen("他").m_oWH); // how he stands up to it is seen beforehand
        Choose("便宜");
        // No time has passed since the choice, yet 100 of 1000 HP are gone: the damage is reckoned
        // at once, and the screen shows it afterwards.
        Assert.Equal((BattlePanel.None, 900), (Panel.Panel, Seen("他").m_oBRC.getD().hp));
    }

    [Fact]
    public void Whoever_loses_a_duel_reads_the_name_that_the_winner_bears()
    {
        arena.Record.m_oRecType = MB_RecTypeE.YueZhanPK;
        Begin(isDuel: true);
        // One HP lets the next blow that reaches him end the duel, so the loser is certain.
        Seen("我").m_oBRC.getD().hp = 1;
        Panel.m_oFast.Click();
        // Gives the fight up to 50 seconds to reach its end, so that a fight which hangs fails at
        // the check below instead of running on.
        for (int i = 0; i < 100 && Panel.Panel != BattlePanel.End; i++) Wait(0.5f);
        Assert.Equal("战斗失败", Panel.m_oEndL.Text);
        Assert.StartsWith("赢的是他。", Panel.m_oLessonL.Text);
    }

    /// <summary>
    /// Counted from the choice of the target, a tap is good from 0.915 to 1.175 seconds. At 0.95 it
    /// counts and the blow takes 120; at 0.7 it is too early and at 2 too late, and the blow takes
    /// the usual 100.
    /// </summary>
    [Theory]
    [InlineData(0.95f, 880)] // half a second until the circle appears, then it counts from 0.415 to 0.675
    [InlineData(0.7f, 900)]
    [InlineData(2, 900)]
    public void A_critical_hit_has_to_be_caught(float tapAt, int left)
    {
        // A rate of 100 makes sure that the circle comes up at all.
        Begin(critical: 100);
        Choose("便宜");
        Seen("他").Click();
        Assert.Equal(BattlePanel.Circle, Panel.Panel);
        Seen("她").Click(); // too late to change one's mind
        Screen.m_oLog.Click(); // or to read
        Wait(tapAt);
        Panel.m_oCircle.Click();
        Wait(2);
        Assert.Equal((left, 1000), (Seen("他").m_oBRC.getD().hp, Seen("她").m_oBRC.getD().hp));
    }

    [Fact]
    public void Hits_that_come_together_are_one_number()
    {
        Begin();
        var (me, him) = (Seen("我"), Seen("他"));
        for (int i = 0; i < 3; i++)
        {
            Screen.Lands(Hit(me, him));
            Wait(0.3f);
        }
        var numbers = Assert.Single(Screen.Effects.OfType<BattleAtkLabel>());
        // Three hits of -50 and -20, each 0.3 seconds after the last, have to end up in the same
        // label: 3 × -50 = -150 and 3 × -20 = -60.
        Assert.Equal((-150, -60, 0, him, me), (numbers.Body, numbers.Mofa, numbers.MP, numbers.On, numbers.By));
        Wait(1.4f);
        Assert.Empty(Screen.Effects);
    }

    static BattleHit Hit(BattleRoleV attacker, BattleRoleV target) =>
        new() { Attacker = attacker.m_oBRC, Defender = target.m_oBRC, Action = attacker.m_oBRC.getNowAction(), Body = -50, Mofa = -20, Protectors = [], Buffs = [] };

    /// <summary>
    /// The second name already ends in 的, so the log must not add another: 凌霸 becomes 凌霸的真气, but
    /// 挑盐的 becomes 挑盐的真气.
    /// </summary>
    [Theory]
    [InlineData("凌霸", "凌霸的真气")]
    [InlineData("挑盐的", "挑盐的真气")]
    public void Whose_strength_took_a_blow_the_log_tells(string name, string told)
    {
        Begin();
        Seen("他").m_oBRC.getD().name = name;
        // He was renamed after the screen was built, so he is found by the name in his data and
        // not by the text that Seen compares.
        var (me, him) = (Seen("我").m_oBRC, Screen.Fighters.Single(fighter => fighter.m_oBRC.getD().name == name).m_oBRC);
        new BattleHit { Attacker = me, Defender = him, Action = me.getNowAction(), Absorbed = 57, Protectors = [], Buffs = [] }.Land();
        Assert.Contains(ManagerBattle.GI().TextList, line => line.Contains($"]{told}抵消了", StringComparison.Ordinal));
    }

    [Fact]
    public void The_mode_switch_observes_and_the_fight_goes_on_by_itself_only_when_asked()
    {
        Begin();
        Panel.m_oClickMode.Click();
        Assert.Equal("观察模式", Panel.m_oClickMode.Text);
        BattleRoleC? seen = null;
        Session.Current.ObserveFighter = fighter => seen = fighter;
        Seen("他").Click();
        Assert.Equal("他", seen?.getD().name);
        Panel.m_oClickMode.Click();
        // Looking at a fighter has used up no step of the fight.
        Assert.Equal(("攻击模式", 0), (Panel.m_oClickMode.Text, Screen.Fight!.StepsDone));
        Panel.m_oAuto.Click();
        Wait(0.1f);
        Assert.Equal((BattlePanel.None, 1), (Panel.Panel, Screen.Fight!.StepsDone));
    }

    [Fact]
    public void Whoever_still_observes_reads_why_nobody_strikes()
    {
        // Has to be set before Begin, since the screen takes up the mode when it opens.
        Session.Current.FightMode = 1; // since his last fight
        Begin();
        Choose("便宜");
        Seen("他").Click();
        Assert.Equal((BattlePanel.Target, "观察模式里，点谁看谁。要出手，先换回攻击模式。"), (Panel.Panel, Panel.Aim));
        Panel.m_oClickMode.Click();
        Assert.EndsWith("便宜[-]，点选目标", Panel.Aim);
        Seen("他").Click();
        Assert.Equal(BattlePanel.None, Panel.Panel);
    }

    [Fact]
    public void Above_nobody_is_asked_how_he_strikes_while_he_sees_a_fight_again()
    {
        Manage.GI().m_uNowChapter = 100;
        Begin();
        Assert.True(Panel.m_oClickMode.IsShown);
        // Runs the fight to its end first, so that the record holds something to be seen again.
        Panel.m_oFast.Click();
        Assert.True(ManagerBattle.GI().Replay(arena.Record));
        Assert.False(Panel.m_oClickMode.IsShown);
    }

    /// <summary>
    /// The ids decide from which side the end is told: 7 is the left, which wins here, and 8 the
    /// right. 9 belongs to neither and reads it as the left does.
    /// </summary>
    [Theory]
    [InlineData("7", "战斗胜利")]
    [InlineData("8", "战斗失败")] // it was his city
    [InlineData("9", "战斗胜利")] // he looks on
    public void Whoever_sees_again_how_his_city_fell_reads_that_he_has_lost(string id, string end)
    {
        Manage.GI().m_sID = id;
        (arena.Record.m_oRecType, arena.Record.L_ID, arena.Record.r_ID) = (MB_RecTypeE.AtkCity, 7, 8);
        // One blow of 5000 is far more than the 1000 HP of the other, so the left side is sure to
        // win.
        arena.Add("甲", true, one => one.body_atk = 5000);
        arena.Add("乙", false);
        arena.Begin().Finish();
        Assert.True(ManagerBattle.GI().Replay(arena.Record));
        Panel.m_oFast.Click();
        Assert.Equal(end, Panel.m_oEndL.Text);
    }

    [Fact]
    public void Whoever_hurries_a_fight_that_a_server_leads_reads_that_it_goes_on_by_itself_and_can_take_over()
    {
        Manage.GI().m_uNowChapter = 100;
        ManageSetting.GI().SetInt("IsAutoAtk", -1);
        Begin();
        Assert.True(ManagerBattle.GI().Join(arena.Record));
        Assert.All(Screen.Fighters, fighter => Assert.Null(fighter.m_oBRC.NextAction)); // only the server knows
        // In a fight of one's own this button leads straight to the end; in a joined one it only
        // switches to automatic, and the fight stays open for him to take over.
        Panel.m_oFast.Click();
        Assert.Equal(("自动模式", true), (Panel.m_oClickMode.Text, Screen.Fight!.IsAutomatic));
        Panel.m_oClickMode.Click();
        Assert.Equal(("攻击模式", false), (Panel.m_oClickMode.Text, Screen.Fight.IsAutomatic));
    }

    [Fact]
    public void Whoever_is_called_to_a_fight_while_he_reads_the_log_of_another_sees_it()
    {
        Begin();
        Screen.m_oLog.Click();
        Wait(0.1f);
        Assert.IsType<BattleLogWin>(Session.Current.Stage.Top);
        // The log lies on top at this point. Joining has to bring the battle screen back above it,
        // and it must be the same screen as before.
        Assert.True(ManagerBattle.GI().Join(arena.Record));
        Wait(0.1f);
        Assert.Same(Screen, Session.Current.Stage.Top);
    }

    [Fact]
    public void Whoever_is_called_to_his_fight_while_he_waits_to_see_an_old_one_is_not_taken_away_from_it()
    {
        Begin();
        // Made from clones of the first line-up, so that playing the old fight to its end leaves
        // the fighters of the current one alone.
        var old = new MB_RecData { m_aryRunRoleD = arena.Record.m_aryInitRoleD.ConvertAll(fighter => fighter.clone()) };
        new MB_InitAction(old, isRehearsal: true).Finish();
        Assert.True(ManagerBattle.GI().Join(arena.Record));
        var own = Screen.Fight;
        // Asking for the old fight now must change nothing: the screen keeps the very same Fight
        // object.
        Manage.SeeAgain(old);
        Assert.Same(own, Screen.Fight);
    }

    /// <summary>
    /// An empty window is enough, as all it has to do is lie on top of the battle screen.
    /// </summary>
    sealed class Card : Window;

    [Fact]
    public void While_the_player_reads_about_a_fighter_nobody_strikes()
    {
        Begin();
        Panel.m_oAuto.Click();
        int done = Screen.Fight!.StepsDone;
        var card = Session.Current.Stage.Add(new Card());
        // Automatic play is on, so ten seconds would be plenty for further steps if the card did
        // not hold the fight up.
        Wait(10);
        Assert.Equal(done, Screen.Fight.StepsDone);
        card.Destroy();
        Wait(10);
        Assert.NotEqual(done, Screen.Fight.StepsDone);
    }

    [Theory]
    [InlineData("L", "战斗失败")]
    [InlineData("R", "战斗胜利")]
    public void Whoever_took_a_duel_up_wins_on_the_right(string player, string told)
    {
        (arena.Record.m_oRecType, arena.Record.L_ID, arena.Record.r_ID) = (MB_RecTypeE.YueZhanPK, 7, 8);
        // L has the id 7 of the left side and R the id 8 of the right. The left fighter is about
        // to lose, so the same fight reads as a defeat for one and as a victory for the other.
        Manage.GI().m_sID = player == "L" ? "7" : "8";
        Begin(isDuel: true);
        Seen("我").m_oBRC.getD().hp = 1;
        Panel.m_oFast.Click();
        for (int i = 0; i < 100 && Panel.Panel != BattlePanel.End; i++) Wait(0.5f);
        Assert.Equal((told, told == "战斗胜利"), (Panel.m_oEndL.Text, Panel.IsWon));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hurried_fight_shows_its_end_and_leaves_with_a_tap(bool isByKey)
    {
        Begin();
        Panel.m_oFast.Click();
        // No time passes between the click and this check: the rest of the fight is reckoned
        // within the click.
        Assert.Equal(BattlePanel.End, Panel.Panel);
        Assert.Equal(arena.Record.isLeftWin ? "战斗胜利" : "战斗失败", Panel.m_oEndL.Text);
        // Works in both directions: whoever has fallen lies down, and nobody else does.
        Assert.All(Screen.Fighters, fighter => Assert.Equal(fighter.m_oBRC.HasFallen, fighter.Pose == BattlePose.倒));
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        Wait(0.5f); // a key waits until it can be read
        if (isByKey) Session.Current.Stage.PressEscape();
        else Panel.m_oEnd.Click();
        Assert.Null(BattleWin.GI());
    }
}
