/*
 * Plays small fights on a RunningFight, which leads, and checks what the game's MB_InitAction
 * makes of the steps it is told. TwoAgainstTwo hands the game a JSON copy of the record, so the
 * two sides share no fighter and can agree only through what Tell passes on. A turn keeps one
 * order: GoOn settles who is due, Choose may change what he means to do, Act carries it out. The
 * tests built on Duel need no game and look at the server's choice alone.
 */
namespace Varnok.Server.Tests;

/// <summary>A game that shows a fight keeps step with the server that leads it.</summary>
public sealed class LedStepTests : IDisposable
{
    readonly Session session = Session.Open(null, World.Above);

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Joins the fighters in list order, so two records also differ when the same people stand in
    /// another order, and a failure shows names and numbers.
    /// </summary>
    static string Standing(MB_RecData record) => string.Join(", ", record.m_aryRunRoleD.Select(fighter => $"{fighter.getD_Name()} {fighter.hp}/{fighter.mp}"));

    [Theory]
    [InlineData(1)]
    [InlineData(1000)] // nobody falls before time is up
    public void After_every_step_everybody_stands_in_the_game_as_on_the_server(int health)
    {
        var (server, game) = TwoAgainstTwo(health);
        for (server.GoOn(_ => true, now: 0); ; server.GoOn(_ => true, now: 0))
        {
            // Comparing between GoOn and Act covers the standing before the first blow as well as
            // the final one, since the loop breaks off only after the comparison.
            Tell(server);
            game.IsBehind = true;
            game.CatchUpOnce();
            Assert.Equal(Standing(server.Record), Standing(game.getRecData()));
            if (server.IsOver) break;
            server.Act();
        }
        Assert.Equal((true, server.Record.isLeftWin), (game.IsOver, game.getRecData().isLeftWin));
    }

    [Fact]
    public void Whoever_comes_back_to_a_fight_sees_who_has_fallen_lie()
    {
        var (server, game) = TwoAgainstTwo();
        // Stops at the first who falls. His companion still stands, so the fight isn't over and
        // there is something to come back to.
        for (server.GoOn(_ => true, now: 0); server.Record.m_aryRunRoleD.TrueForAll(fighter => fighter.hp > 0); server.GoOn(_ => true, now: 0)) server.Act();
        Assert.False(server.IsOver);
        Tell(server);
        game.IsBehind = true;
        game.CatchUpOnce();
        session.Stage.Step();
        Assert.Equal(BattlePose.倒, Assert.Single(BattleWin.GI()!.Fighters, fighter => fighter.m_oBRC.HasFallen).Pose);
    }

    [Fact]
    public void Whoever_comes_back_to_a_fight_sees_nobody_strike_for_ever()
    {
        var (server, game) = TwoAgainstTwo(health: 1000);
        for (int turn = 0; turn < 8; turn++)
        {
            server.GoOn(_ => true, now: 0);
            server.Act();
        }
        Tell(server);
        game.IsBehind = true;
        while (Striking() == 0) session.Stage.Step(); // the first word of it came a moment before the others
        // The loop above has waited until a blow is being shown, so the catch-up cuts into the
        // middle of it. Without that there would be no striking pose that could be left standing.
        game.CatchUpOnce();
        session.Stage.Settle();
        for (int step = 0; step < 120; step++) session.Stage.Step();
        // Eight turns were acted and eight steps are done: none was left out, and none was played
        // twice.
        Assert.Equal((0, 8), (Striking(), game.StepsDone));
        Assert.Empty(BattleWin.GI()!.Effects);

        static int Striking() => BattleWin.GI()!.Fighters.Count(fighter => fighter.Pose == BattlePose.击);
    }

    [Fact]
    public void Whoever_takes_over_a_hurried_fight_sees_the_blows_again()
    {
        var (server, game) = TwoAgainstTwo(health: 1000);
        BattleWin.GI()!.Panel.m_oFast.Click();
        Assert.Equal(0, BlowsSeen());
        BattleWin.GI()!.Panel.ChangeAutoMode(false);
        Assert.Equal(1, BlowsSeen());

        int BlowsSeen()
        {
            // Plays one turn and watches up to 600 steps of the stage for a striking pose,
            // stopping at the first.
            server.GoOn(_ => true, now: 0);
            server.Act();
            Tell(server);
            int blows = 0, done = game.StepsDone;
            for (int step = 0; step < 600 && blows == 0; step++)
            {
                session.Stage.Step();
                blows = BattleWin.GI()!.Fighters.Count(fighter => fighter.Pose == BattlePose.击);
            }
            // Shows that the game did carry out the turn; otherwise a count of 0 could simply mean
            // that nothing had arrived.
            Assert.NotEqual(done, game.StepsDone);
            return blows;
        }
    }

    /// <summary>A server's fight, and a game in which one of its players sees it.</summary>
    (RunningFight Server, MB_InitAction Game) TwoAgainstTwo(int health = 1)
    {
        session.KV.bIsSaveData = false;
        session.StartGame();
        session.Randoms.Seed = 5;
        var record = new MB_RecData { sRecBattleName = "1", L_ID = 1, r_ID = 2, m_sFengShui = "火" };
        foreach (var (name, isLeft) in new[] { ("胡桥", true), ("麻三刀", true), ("独轮老六", false), ("薛颜", false) })
            Lineup.AddEqual(record, ManagePerson.GI().getPD4Battle(name)!, isLeft, isSteered: true);
        // Health has to be multiplied before the record is copied for the game, or the two sides
        // would start unequal.
        foreach (var fighter in record.m_aryRunRoleD) fighter.hp = fighter.max_hp *= health;
        var server = new RunningFight(1, record, seed: 5, new Dictionary<bool, int> { [true] = 1, [false] = 2 }) { Characters = new HashSet<int>() };
        Assert.True(ManagerBattle.GI().Join(G_Fun.getObFromJosn<MB_RecData>(G_Fun.getObToJosn(record))!));
        session.Stage.Step();
        return (server, ManagerBattle.GI().getFirstIA()!);
    }

    /// <summary>The game hears what was done.</summary>
    static void Tell(RunningFight server)
    {
        foreach (var step in server.News().Where(told => told.eTag == WS_Enum.WS_BattleAction)) Manage.WS_BattleActionFun(G_Fun.getObFromJosn<WS_BattleActionC>(step.data!)!);
    }

    [Theory]
    [InlineData(3, 6)] // as often as luck has it: each of them counts
    [InlineData(1, 10)] // nobody is that lucky
    public void Critical_hits_that_a_hand_caught_count_as_often_as_they_are_due(int every, int counted)
    {
        // With every = 3 the hand claims a hit on turns 3, 6, 9, 12, 15 and 18, and all six count.
        // With every = 1 it claims twenty, and ten count.
        var server = Duel();
        int critical = 0;
        for (int turn = 1; turn <= 20; turn++)
        {
            server.GoOn(_ => true, now: 0);
            Assert.True(server.Choose(1, new() { roleName = server.Due!.m_oBRD.getD_Name(), ActionName = "普攻", targetName = "胡桥_r_0", isBR_BaoJi = turn % every == 0 }));
            // Read before Act, while Due is still the one who was chosen for.
            if (server.Due.getNowAction().isBR_BaoJi) critical++;
            server.Act();
        }
        Assert.Equal(counted, critical);
    }

    [Fact]
    public void A_choice_that_cannot_be_done_leaves_him_what_he_had_in_mind()
    {
        var server = Duel();
        server.GoOn(_ => true, now: 0);
        var own = server.Due!.getNowAction();
        string other = new PlayerTurn(server.Due).Techniques.First(technique => technique != own).m_sName;
        Assert.False(server.Choose(1, new() { roleName = server.Due.m_oBRD.getD_Name(), ActionName = other, targetName = "nobody" }));
        // The refused choice named a technique he has but a target that isn't there. Both his own
        // technique and its one target must survive, so nothing may be half changed.
        Assert.Equal((own, 1), (server.Due.getNowAction(), own.m_aryTargetD.Count));
    }

    /// <summary>Somebody against his like, whom nobody steers. Neither can fall.</summary>
    RunningFight Duel()
    {
        session.KV.bIsSaveData = false;
        session.StartGame();
        var record = new MB_RecData { sRecBattleName = "1" };
        foreach (bool isLeft in new[] { true, false }) Lineup.AddEqual(record, ManagePerson.GI().getPD4Battle("胡桥")!, isLeft, isSteered: isLeft);
        // A million health outlasts the twenty turns, and both get the same rate of critical hits.
        foreach (var fighter in record.m_aryRunRoleD) (fighter.max_hp, fighter.m_uBaoJiRate) = (fighter.hp = 1_000_000, 30);
        return new RunningFight(1, record, seed: 5, new Dictionary<bool, int> { [true] = 1 }) { Characters = new HashSet<int>() };
    }
}
