/*
 * Runs whole games against a server world and checks that what they show agrees with what the
 * server decided. The fights are begun directly through the rules, with sides built by Side from
 * stored characters or from opponents made up on the spot. The games advance only when a test
 * steps them, and the loops strike for the player whenever his fight has a Turn. At the end the
 * steps and the winner are compared between the games, or with the fight table.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Two games fight each other: both show the same fight, and its end is the server's.</summary>
public sealed class LedFightTests
{
    /// <summary>
    /// The index counts throughout: 0 is the left side, 1 the right, and the same number picks the
    /// game and its fight.
    /// </summary>
    static readonly string[] Names = ["甲", "乙"];

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)] // both players choose by hand
    [InlineData(false, true)]
    public async Task Both_games_see_the_same_fight_to_its_end(bool isAutomatic, bool isInterrupted)
    {
        await using var world = await TestWorld.Open();
        foreach (string name in Names)
        {
            await world.Guest(name);
            await world.Change(name, who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        }
        var games = await Task.WhenAll(Names.Select(world.PlayApart));
        try
        {
            foreach (var game in games) game.Run(() => ManageSetting.GI().SetInt("IsAutoAtk", isAutomatic ? 1 : -1));
            await world.Rules.Do(() => world.Rules.Happen(call => world.Rules.Fights.Begin(call, new(MB_RecTypeE.YueZhanPK, Side(world, 0), Side(world, 1)))));
            var fights = new MB_InitAction[2];
            // Only the one at the head may lose his line, so the second goes only after the first
            // has been replaced.
            var losers = new Queue<int>(isInterrupted ? [0, 1] : []); // they lose their lines one after the other, and come back
            var limit = DateTime.UtcNow.AddSeconds(90); // only ends a broken fight
            for (bool isOver = false; !isOver;)
            {
                Assert.True(DateTime.UtcNow < limit, $"The fight never ended: {fights[0]?.StepsDone} steps here, {fights[1]?.StepsDone} there.");
                if (losers.TryPeek(out int lost) && LosesLine(fights[lost]))
                {
                    losers.Dequeue();
                    // Forgets the fight of the closed game, so that the one the new game has
                    // joined is taken up below.
                    fights[lost] = null!;
                    games[lost].Dispose();
                    games[lost] = await world.PlayApart(Names[lost]);
                }
                // Starts as true in each round and is cleared by any game not yet at its end, so
                // both must show the end in the same round.
                isOver = true;
                for (int i = 0; i < 2; i++) games[i].Run(() =>
                {
                    Session.Current.Stage.Step();
                    Assert.NotEqual(BattleReplay.CutOff, Session.Current.Ui.LastCenterText);
                    fights[i] ??= ManagerBattle.GI().getFirstIA()!;
                    // Whoever is next to go must not strike: his turn has to stay open until the
                    // check at the top of the next round finds it.
                    bool isLeaving = losers.TryPeek(out int next) && next == i && LosesLine(fights[i]);
                    if (fights[i]?.Turn is { } turn && !isLeaving && !turn.Strike(turn.Targets[0])) turn.Strike(turn.Targets[0], onTime: true);
                    // Written with &= so that the second game cannot cover up that the first is
                    // still fighting.
                    isOver &= PlayerControl.GI()?.Panel == BattlePanel.End;
                });
                await Task.Yield();
            }
            Assert.Empty(losers);
            Assert.Equal(Told(fights[0]), Told(fights[1]));
            Assert.Equal(fights[0].getRecData().isLeftWin ? 1 : 0, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT l_win FROM fight")));
        }
        finally { foreach (var game in games) game.Dispose(); }
    }

    [Fact]
    public async Task An_art_for_two_of_three_hits_whom_the_player_aims_at()
    {
        const string art = "擀面推掌";
        await using var world = await TestWorld.Open();
        await world.Guest(Names[0]);
        await world.Change(Names[0], who =>
        {
            (who.Person.m_uXiuZhenExp, who.Person.m_uBodyExp) = (9000, 60_000);
            who.Person.learnNewWG(true, art, 0, isAddBag: true, ForceIdx: true);
        });
        using var game = await world.PlayApart(Names[0]);
        game.Run(() => ManageSetting.GI().SetInt("IsAutoAtk", -1));
        // Three opponents against an art that strikes two: only so can the one aimed at be left
        // out by mistake.
        await world.Rules.Do(() => world.Rules.Happen(call => world.Rules.Fights.Begin(
            call, new(MB_RecTypeE.YueZhanPK, Side(world, 0),
                new(null, [.. new[] { "胡桥", "独轮老六", "麻三刀" }.Select(name => new M_PData { Name = name, m_uBodyExp = 12_000 })])))));
        List<string> aims = [];
        MB_InitAction? fight = null;
        Playing.Until(game, () =>
        {
            fight ??= ManagerBattle.GI().getFirstIA();
            if (fight?.Turn is { } turn && turn.Choose(turn.Techniques.First(technique => technique.m_sName == art)))
            {
                // Noted before striking, while the turn and its targets are still the ones chosen
                // from.
                aims.Add(turn.Targets[0].getD().getD_Name());
                if (!turn.Strike(turn.Targets[0])) turn.Strike(turn.Targets[0], onTime: true);
            }
            return PlayerControl.GI()?.Panel == BattlePanel.End;
        });
        var hits = fight!.getRecData().m_arySequenceAction.FindAll(action => action.m_sName == art).ConvertAll(action => action.m_aryTargetD_Name);
        // Pairs the first aim with the first use of the art, and so on. Zip stops at the shorter
        // list and would accept an empty one, which is why the number of aims is checked
        // afterwards.
        Assert.All(aims.Zip(hits), one => Assert.Contains(one.First, one.Second));
        Assert.True(aims.Count > 3, $"{aims.Count}");
    }

    [Fact]
    public async Task Whose_tables_differ_from_the_servers_is_told_how_his_fight_ended()
    {
        await using var world = await TestWorld.Open();
        await world.Guest(Names[0]);
        using var game = await world.PlayApart(Names[0]);
        await world.Rules.Do(() => world.Rules.Happen(call => world.Rules.Fights.Begin(
            call, new(MB_RecTypeE.YueZhanPK, Side(world, 0), new(null, [new M_PData { Name = "胡桥", m_uBodyExp = 900 }])))));
        Playing.Until(game, () =>
        {
            // Repeated in each step, so the game's fighter keeps a speed the server does not
            // reckon with and the two fights drift apart.
            ManagerBattle.GI().getFirstIA()?.m_ary_L_GO[0].m_oBRD.setBRDSpeed(0.5f); // his game reckons otherwise
            world.Pass(TimeSpan.FromSeconds(1)); // the server waits a while for him
            // The battle window must be gone and the outcome must stand among the told lines,
            // which shows that the player was not left in a fight of his own reckoning.
            return BattleWin.GI() == null && ManageSave.GI().getSaveData().m_oListAddText.Exists(line => line.Contains("和胡桥的那一仗打完了"));
        });
    }

    [Fact]
    public async Task Whoever_has_seen_a_fight_again_is_back_at_the_line_that_told_of_it()
    {
        await using var world = await TestWorld.Open();
        await world.Guest(Names[0]);
        // Fought out at once, before any game is open, so the player can know it only from its
        // record.
        await world.Rules.Do(() => world.Rules.Happen(_ => world.Rules.Fights.FightOut(
            new(MB_RecTypeE.YueZhanPK, Side(world, 0), new(null, [new M_PData { Name = "胡桥", m_uBodyExp = 900 }])))));
        using var game = await world.PlayApart(Names[0]);
        game.Run(() =>
        {
            UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, null, 0);
            // Follows the link as a click on the line would. In a new world the first fight has
            // the number 1.
            ChatL_Click.Follow("{\"battleID\":\"1\"}", new Label());
        });
        Playing.Until(game, () => BattleWin.GI() != null);
        Playing.Until(game, () =>
        {
            // Clicks in each step until the window is gone, since one click need not close it at
            // once.
            if (PlayerControl.GI() is { Panel: BattlePanel.End } panel) panel.m_oEnd.Click();
            return BattleWin.GI() == null;
        });
        game.Run(() => Assert.IsType<ChatWinMaFS>(Session.Current.Stage.Top));
    }

    /// <summary>Somebody loses his line in the middle, while the fight waits for him.</summary>
    static bool LosesLine(MB_InitAction? fight) => fight is { StepsDone: > 0, Turn: not null };

    /// <summary>
    /// Reads the world's database and characters, so call it only from inside Rules.Do. The number
    /// is the index in Names, not an id.
    /// </summary>
    static FightSide Side(TestWorld world, int i) => FightSide.Of(world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE name = {Names[i]}"))!);

    /// <summary>
    /// Puts the winner behind the steps as one more string, so that a single comparison covers
    /// both.
    /// </summary>
    static List<string> Told(MB_InitAction fight) => [.. fight.getRecData().m_arySequenceAction.Select(Fencer.Text), $"{fight.getRecData().isLeftWin}"];
}
