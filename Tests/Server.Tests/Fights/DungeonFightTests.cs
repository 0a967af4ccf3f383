/*
 * Checks fights inside dungeons across lost connections, late returns and rewards not yet
 * collected. A guest enters a dungeon, takes the position of a schedule entry from the world and
 * asks for a fight there; the clock is then moved until the fight table has no open row. Some
 * tests stay at the level of messages, with a Fencer standing in for the player, and others open a
 * whole game that picks up the running fight. The server's tables fight and journey have the last
 * word on who won and whether the dungeon is cleared.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>A fight in a dungeon goes on where it was when somebody has lost his line: as himself, and as somebody else.</summary>
public sealed class DungeonFightTests : WorldTests
{
    [Fact]
    public async Task What_a_fight_teaches_counts_once_however_late_one_sees_its_end()
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        (int x, int y) at = default;
        // The request must name the square of the encounter, so it is read from the schedule of
        // the map the guest now stands on; hence only after Enter.
        await world.Change("甲", who => at = world.Rules.Maps.Of(who.Place).Schedule.data["11"].m_vPos);
        var begun = await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = at.x, y = at.y });
        var fencer = new Fencer(guest);
        // Here the answer itself carries the record of the fight, and the Fencer is handed it
        // directly.
        await fencer.Join(G_Fun.getObFromJosn<MB_RecData>(begun.recData)!);
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        // The fight is done on the server, but the experience must not move before the player has
        // seen the end.
        Assert.Equal(9000, (await guest.Ask(WorldMessages.Base, new())).x);
        await fencer.Join(fencer.Fight!); // now he sees it
        // More than nothing and at most 100: a reward paid twice may go beyond the upper bound.
        Assert.InRange((await guest.Ask(WorldMessages.Base, new())).x, 9001, 9100);
    }

    [Fact]
    public async Task What_one_practises_before_one_sees_the_end_of_a_fight_comes_on_top_of_what_it_taught()
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        // Kept from here on as a client would keep it, from messages alone, and compared with the
        // server's own value at the end.
        double known = (await guest.Ask(WorldMessages.Base, new())).x;
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        (int x, int y) at = default;
        await world.Change("甲", who => at = world.Rules.Maps.Of(who.Place).Schedule.data["11"].m_vPos);
        // Remembers how much was heard so far, so that older news is not added to the total a
        // second time.
        int heard = guest.Heard.Count;
        await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = at.x, y = at.y, isFastBattle = true });
        world.Pass(TimeSpan.FromMinutes(30));
        for (int i = 0; i < 10; i++) await world.Rules.Do(world.Rules.Tick); // not everybody lives in the same second
        await guest.Ask(FightMessages.Seen, new());
        // A message carries either a new total or a gain. From 9000, a gain of 5 makes 9005, while
        // a now_x of 9020 replaces whatever was reckoned before; the order of arrival therefore
        // matters.
        foreach (var told in guest.Heard.Skip(heard).Where(msg => msg.eTag == ValueMessages.Experience.Code).Select(msg => G_Fun.getObFromJosn<WS_FreeFlushJJ_RC>(msg.data!)!))
            known = told.now_x != 0 ? told.now_x : known + told.add_x;
        await world.Change("甲", who => Assert.Equal(who.Person.XiuZhenExp, known, 3));
    }

    [Fact]
    public async Task Whoever_has_gone_before_the_end_has_won_all_the_same_and_nobody_misses_him()
    {
        var guest = await world.Guest("甲");
        // He can't learn any more, and would be told so.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (XiuLianJingJie.GI().getCanToJJ(who.Person.m_uJJ_Idx).to, 9000));
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        (int x, int y) at = default;
        await world.Change("甲", who => at = world.Rules.Maps.Of(who.Place).Schedule.data["11"].m_vPos);
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = at.x, y = at.y })).isSuc);
        // He leaves right after the fight has begun, so the server has to play it out and clear
        // the journey without him.
        guest.Dispose();
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM journey WHERE cleared = 1")));
    }

    /// <summary>The list of journeys fights them beforehand.</summary>
    [Fact]
    public async Task Whoever_waits_on_a_journey_is_as_strong_in_the_game_as_in_the_fight()
    {
        // Reckons the full health of each guard and doorman from the tables at hand. Journeys
        // without one have an empty name, which is dropped, and repeated names are merged because
        // ToDictionary throws on a second equal key.
        static Dictionary<string, int> Guards() => FuBenD_Ma.GI().getD().Values
            .SelectMany(journey => (string[])[journey.guard, journey.doorman]).Where(guard => guard.Length > 0).Distinct()
            .ToDictionary(guard => guard, guard => Lineup.FighterOf(ManagePerson.GI().getPDByName(guard)!, isLeft: false, slot: 0).max_hp);
        await world.Guest("甲");
        using var game = await world.PlayApart("甲");
        Dictionary<string, int> seen = [];
        // The same function runs once inside the game and once inside the world's rules, so a
        // difference in either one's tables or reckoning shows up by name.
        game.Run(() => seen = Guards());
        await world.Rules.Do(() => Assert.Equal(Guards(), seen));
    }

    [Theory]
    [InlineData("17")]
    [InlineData("43")]
    public async Task Who_comes_back_fights_on_and_is_paid_once(string dungeon)
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who =>
        {
            (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000);
            who.Person.addGoods4Bag("盐豆一碟", 3);
        });
        await guest.Ask(BedroomMessages.Strengthen, new() { fb_id = "43", type = "物品", num = 3 }); // or he would fall before his first turn
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = dungeon });
        (int x, int y) at = default;
        await world.Change("甲", who =>
        {
            // Set after Enter and on who.Playing.m_oPlayer, because in a dungeon one may be
            // playing somebody other than oneself.
            at = world.Rules.Maps.Of(who.Place).Schedule.data["11"].m_vPos;
            (who.Playing.m_oPlayer!.XiuZhenExp, who.Playing.m_oPlayer.BodyExp) = (9000, 9000);
        });
        var begun = await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = at.x, y = at.y });
        // Silent, so it joins and knows the name of the fight but does not play it to the end
        // before the connection goes.
        var before = new Fencer(guest, isSilent: true);
        await before.Join(G_Fun.getObFromJosn<MB_RecData>(begun.recData)!);
        guest.Dispose();

        using var game = await world.PlayApart("甲");
        MB_InitAction? fight = null;
        Playing.Until(game, () =>
        {
            fight ??= ManagerBattle.GI().getFirstIA();
            // If the first Strike is turned down, the same target is struck with onTime: true, so
            // that the turn does not stay open.
            if (fight?.Turn is { } turn && !turn.Strike(turn.Targets[0])) turn.Strike(turn.Targets[0], onTime: true);
            return PlayerControl.GI()?.Panel == BattlePanel.End;
        });
        // Equal names show that the game went on with the fight that was running and did not begin
        // another.
        Assert.Equal(before.Fight!.sRecBattleName, fight!.getRecData().sRecBattleName);
        var (won, cleared) = await world.Rules.Do(() =>
            (world.Rules.Data.Number($"SELECT l_win FROM fight"), world.Rules.Data.Number($"SELECT count(*) FROM journey WHERE cleared = 1")));
        // Comparing the pairs crosswise makes three values equal: the winner the game shows, the
        // one the server stored, and the number of cleared journeys, 1 after a victory and 0 after
        // a defeat.
        Assert.Equal((fight.getRecData().isLeftWin ? 1 : 0, won), (won, cleared));
    }

    [Fact]
    public async Task Who_comes_back_a_moment_too_late_knows_that_he_has_stood_the_thunder()
    {
        var guest = await world.Guest("我");
        // Puts his experience at the upper end of his present stage, where the next step is due.
        await world.Change("我", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (XiuLianJingJie.GI().getCanToJJ(who.Person.m_uJJ_Idx).to, 9_000_000));
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "4000" });
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 1 })).isSuc);
        guest.Dispose();
        // The game is opened by hand on a thread of its own, so that the fight can be brought to
        // its end between login and the first look at it. The lambda blocks on Result and never
        // awaits, which keeps the session on that one thread.
        using var game = await Task.Factory.StartNew(() =>
        {
            var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
            session.KV.bIsLoadData = session.KV.bIsSaveData = false;
            session.StartGame();
            session.Stage.Add(new ExploreManage());
            session.Login.EnterOwnWorld(world, null);
            Playing.Until(session, () => ManageSave.GI().HasGame);
            while (world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")).Result > 0) world.Pass(TimeSpan.FromSeconds(1)); // he sees nothing of it yet
            // The game has to learn of the new stage from the server, since it did not see the
            // fight that earned it.
            Playing.Until(session, () => ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx > 0);
            return session;
        }, TestContext.Current.CancellationToken, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        Assert.Equal(1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT l_win FROM fight")));
    }
}
