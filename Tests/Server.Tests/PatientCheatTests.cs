/*
 * Tries to get more out of a server than the rules allow, mostly by moving the clock with
 * world.Pass, by using several accounts or homes, and by repeating requests. Guests send messages
 * with Ask, as a game would, while world.Change, See and Rules.Do prepare or read the server's
 * state directly. A negative Pass sets the clock back, and Restart makes the server begin again
 * with whatever the clock then says. Many tests end with a request that succeeds or a count that
 * is exact, so that a refusal can't come from a broken setup.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What somebody tries who has thought about it: with time, with a second account, and with friends who help.</summary>
public sealed class PatientCheatTests : WorldTests
{
    /// <summary>
    /// Arguments for Come. The first leads to the home where nobody lives, the second to the place
    /// where RealmMessages.Child is answered; Come without a number leads back to the ordinary
    /// home.
    /// </summary>
    const int SecondHome = 5965, OtherHalf = 5970;

    /// <summary>
    /// Finds the character anew at each call and reads it inside Rules.Do, so it may be used after
    /// a Restart, when an object kept from before would be out of date.
    /// </summary>
    Task<T> See<T>(string name, Func<Character, T> look) => world.Rules.Do(() => look(Find(name)));

    /// <summary>
    /// Goes from the name in the character table to the id and from there to the character. It
    /// touches the rules directly, so call it inside Rules.Do, and just for a name that is already
    /// stored.
    /// </summary>
    Character Find(string name) => world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE name = {name}"))!;

    [Fact]
    public async Task Nobody_begins_a_second_time_in_a_home_where_nobody_lives()
    {
        var cheat = await world.Guest("甲");
        await cheat.Come(SecondHome);
        // The name is still free, so it is the place that refuses him. That Enter then brings
        // nothing shows that no half-made character was left there.
        Assert.False((await cheat.Ask(LoginMessages.Register, new() { nickName = "甲二" })).isSuc);
        Assert.Empty(await cheat.Enter());
    }

    [Fact]
    public async Task A_clock_that_was_ahead_makes_nobody_wait_or_pay()
    {
        await world.Guest("甲");
        world.Pass(TimeSpan.FromDays(400));
        // Leaves him without strength and with a last practice 400 days ahead of the clock that is
        // set back next. Counted naively, he would have to wait those 400 days before anything
        // grew again.
        await world.Change("甲", who => (who.Person.m_uXingDongLi, who.Practised) = (0, world.Rules.Clock.Now));
        world.Pass(TimeSpan.FromDays(-400));
        await world.Restart();
        await world.Change("甲", _ => { }); // who is only looked at may be forgotten again
        Assert.True(await See("甲", who => who.Practised <= world.Rules.Clock.Now));
        world.Pass(TimeSpan.FromHours(2));
        await world.Change("甲", _ => { });
        // From 0 to 4 in the two hours that passed since the restart: the 400 days neither hold
        // him up nor give him anything.
        Assert.Equal(4, await See("甲", who => who.Person.m_uXingDongLi));
        world.Pass(TimeSpan.FromHours(24.5)); // whoever opens his world every evening has slept in between
        await world.Restart();
        await world.Change("甲", _ => { });
        // At that pace 24.5 hours would have added 49 and made 53. It is 24, so strength doesn't
        // simply run on with the hours.
        Assert.Equal(24, await See("甲", who => who.Person.m_uXingDongLi));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(400 * 24)]
    public async Task Whoever_came_while_the_clock_was_ahead_lives_on_when_it_is_right(int hours)
    {
        world.Pass(TimeSpan.FromHours(hours));
        var guest = await world.Guest("甲");
        // The chore and the encounter are both begun under the wrong clock, so their times lie
        // ahead once it is set back. The rest of the test asks whether either is stuck there.
        Assert.True((await guest.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).isSuc);
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { id = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.First() })).isSuc);
        world.Pass(TimeSpan.FromHours(-hours));
        await world.Restart();
        world.Pass(TimeSpan.FromHours(1));
        guest = await world.Visitor("甲");
        await guest.Come();
        // With 9600 hours ahead he has still aged by two years at most, and he hasn't become
        // younger than 20.
        Assert.InRange((int)JObject.Parse(await guest.Enter()).SelectToken("m_oPlayer.m_uAge")!, 20, 22);
        Assert.True((await guest.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).isSuc);
        // What is left to wait must lie between nothing and 43200 seconds. A wait measured against
        // the old clock would be some 400 days long in the second case.
        Assert.InRange((await guest.Ask(EncounterMessages.List)).sel_dic.Values.Single().need_t, 0, 12 * 60 * 60);
        // The passes add up to one hour, so the world is still on the Monday it began with. The
        // weekend check below rests on that.
        Assert.Equal(DayOfWeek.Monday, world.GetUtcNow().DayOfWeek);
        Assert.False(await world.Rules.Do(() => world.Rules.Clock.IsWeekend(0, 24)));
        var today = TimeZoneInfo.ConvertTime(world.GetUtcNow(), world.LocalTimeZone).DayOfWeek;
        // DayOfWeek counts Monday as 1, so on a Monday Midnight has to be a day after
        // Clock.Monday: it is the midnight to come, not the one gone by.
        Assert.Equal((int)today, await world.Rules.Do(() => (world.Rules.Clock.Midnight - world.Rules.Clock.Monday) / Clock.Day)); // contests end on Sunday night
        using var session = await world.PlayApart("乙");
        // The game must turn the server's seconds into the same date and hour, without shifting
        // them by a time zone. The cast drops fractions, so the world's clock has to stand on a
        // full second.
        session.Run(() => Assert.Equal(world.GetUtcNow().DateTime, DoneToday.GI().At((int)world.GetUtcNow().ToUnixTimeSeconds())));
    }

    [Theory]
    [InlineData(0, 8)]
    [InlineData(0, (20000 * 24) + 10)] // a small computer without a battery begins in 1970, until it has asked for the time
    [InlineData(400, (20000 * 24) + 10)]
    public async Task A_clock_that_was_behind_makes_nobody_older_when_it_is_right(int daysAhead, int hours)
    {
        // Reads the time the rules go by, which the last assertion shows to be something else than
        // the time of the machine.
        Task<int> Now() => world.Rules.Do(() => world.Rules.Clock.Now);
        world.Pass(TimeSpan.FromDays(daysAhead));
        await world.Guest("甲");
        int before = await Now();
        // First the clock is put right, then it falls behind, with a restart after each, so that
        // the server has to begin under both kinds of wrong time.
        world.Pass(TimeSpan.FromDays(-daysAhead));
        await world.Restart();
        world.Pass(TimeSpan.FromHours(-hours));
        await world.Restart();
        world.Pass(TimeSpan.FromHours(hours + 1));
        // The answer isn't needed. The clock is asked here so that the rules meet the leap forward
        // by itself, before 30 ordinary hours follow.
        await Now();
        world.Pass(TimeSpan.FromHours(30));
        // One hour and then 30 make 31, and up to a day more is allowed for reaching the right
        // midnight. With 400 days ahead, the machine ends 400 days less 31 hours before the moment
        // of the first reading, yet the rules' time must have gone on past it.
        Assert.InRange((await Now() - before) / 3600, 31, 31 + 24); // midnight stays midnight
    }

    [Fact]
    public async Task An_offer_to_fight_is_forgotten_whatever_the_challenger_is_called()
    {
        var one = await world.Guest("bxid");
        for (int i = 0; i < 3; i++)
        {
            Assert.True((await one.Ask(DuelMessages.Offer, new())).isSuc);
            // Nobody checks whether the fight itself was accepted; what counts is that, after
            // three rounds of offering and taking back, no line about it is left for others to
            // read.
            await one.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, isCreate = true });
            await one.Ask(DuelMessages.TakeBack, new());
        }
        Assert.Empty((await one.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.YueZhan })).list_h);
    }

    [Fact]
    public async Task Who_still_waits_for_a_bout_on_Monday_has_entered_nothing()
    {
        var cheat = await world.Guest("甲");
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 1000));
        Assert.True((await cheat.Ask(ContestMessages.Enter, new() { idx = ContestBoard.Debate })).isSuc);
        // Five seconds of the week are left when he begins to wait. The 22 seconds below carry him
        // 17 seconds into Monday, when the entry of the old week no longer counts.
        world.Pass(TimeSpan.FromDays(6.5) - TimeSpan.FromSeconds(5)); // Sunday night
        Assert.True((await cheat.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.Debate })).isSuc);
        world.Pass(TimeSpan.FromSeconds(22));
        // Pairing is called by hand, so the empty fight table is its result and not just a sign
        // that no round has come yet.
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.Equal(0, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight")));
        // With one win, rank 0 and rank 11 must be worth the same in the sect war.
        Assert.Equal(0, ContestBoard.OfSectWar(rank: 0, wins: 1) - ContestBoard.OfSectWar(rank: 11, wins: 1));
    }

    [Fact]
    public async Task Whoever_never_looks_at_the_end_of_a_fight_fills_no_memory()
    {
        var cheat = await world.Guest("甲");
        await world.Rules.Do(() =>
        {
            var player = world.Rules.Find(cheat.Ticket!.id)!;
            // Puts 5000 messages in store for a player who fetches none of them. At most 1000 may
            // be held at the end.
            for (int i = 0; i < 5000; i++) player.Hold([Call.News(ChatMessages.News, new())]);
            Assert.True(player.Held.Count <= 1000);
        });
        // Whoever lets so much pile up is also cut off. If his line stayed open, this would wait
        // for ever.
        await cheat.Gone;
    }

    [Fact]
    public async Task A_word_that_throws_leaves_the_others_of_its_round_as_they_were()
    {
        var said = new TaskCompletionSource();
        await world.Rules.Do(() =>
        {
            // Both words are handed over within one Do, the broken one first, so they belong to
            // the same round and the second has to outlive the failure of the first.
            world.Rules.Say(() => throw new InvalidOperationException("a broken word"));
            world.Rules.Say(said.SetResult);
        });
        // If the exception ended the round, SetResult would never run; the limit turns that into a
        // failed test instead of a hanging one.
        await said.Task.WaitAsync(TimeSpan.FromSeconds(60), TestContext.Current.CancellationToken);
        // The failure must be noted as well as survived. The search takes notes out of the queue
        // as it goes, so those that stood before the right one are gone afterwards.
        await Playing.Until(() => world.Troubles.TryDequeue(out string? told) && told.Contains("a broken word", StringComparison.Ordinal), "a note of it");
    }

    [Fact]
    public async Task A_fight_that_costs_a_permit_is_paid_each_time()
    {
        const string permit = "决斗许可", duel = "10324";
        var cheat = await world.Guest("甲");
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(permit, 1);
            who.Save.AddFuBenCondi("副本_第二名下山");
        });
        var fight = new WS_FreeFB_StartBattleC { f_id = "10310", to_id = duel, y = 2, isFastBattle = true };
        // He has the permit and the condition, but he hasn't gone to the place yet: Run has to
        // come before Fight.
        Assert.False((await cheat.Ask(FightMessages.Fight, fight)).isSuc);
        Assert.True((await cheat.Ask(NodeMessages.Run, new() { f_id = fight.f_id, id = duel, y = 2 })).isSuc);
        Assert.True((await cheat.Ask(FightMessages.Fight, fight)).isSuc);
        // The same request as the one that has just succeeded. His one permit is used up, so
        // having been let in once doesn't count as paid for good.
        Assert.False((await cheat.Ask(FightMessages.Fight, fight)).isSuc);
        Assert.Equal(0, await See("甲", who => who.Person.getGoodNum(permit)));
    }

    [Theory]
    [InlineData("江边蹲")]
    [InlineData("神秘商人")]
    [InlineData("管家")]
    public async Task Nobody_takes_the_name_of_those_who_have_always_been_there(string name)
    {
        var cheat = await world.Guest("甲");
        var other = await world.Visitor("乙");
        await other.Come();
        Assert.False((await other.Ask(LoginMessages.Register, new() { nickName = name })).isSuc);
        await world.Change("甲", who =>
        {
            // The child is put straight into the save, since the test is about its new name and
            // not about how it came into the family.
            var child = world.Rules.Family.Person("甲大", 20);
            child.e = child.preE = PD_SD_E.PD_Son;
            who.Save.m_dicPD_SD[child.n] = child;
        });
        await world.Guest("丙");
        // A child may take neither the name of a fixed figure nor that of a player, here one who
        // registered a moment ago.
        foreach (string taken in (string[])[name, "丙"])
            Assert.False((await cheat.Ask(FamilyMessages.Rename, new() { n = "甲大", newN = taken })).isSuc);
        // A free name is accepted, which shows that the refusals above were about the name and not
        // about the child.
        Assert.True((await cheat.Ask(FamilyMessages.Rename, new() { n = "甲大", newN = "甲二" })).isSuc);
    }

    [Theory]
    [InlineData("192.0.2.7")]
    [InlineData("2001:db8:7:{0}::1")] // a house of the newer kind has as many nets as it likes
    public async Task Five_accounts_of_one_house_have_one_voice(string address)
    {
        int net = 0;
        var friend = await world.Guest("甲");
        List<WS_Login4VerifyC> cheats = [];
        for (int i = 0; i < 5; i++) cheats.Add((await world.Guest("邻" + i)).Ticket!);
        world.Pass(TimeSpan.FromDays(2));
        foreach (var ticket in cheats)
            await world.Rules.Do(() =>
            {
                // Each ticket is used from a line with a chosen address, whatever line its guest
                // came by. In the newer form the fourth group runs from 1 to 5 while the 48 bits
                // before it stay the same; the older form has no place for a number, so all five
                // share one address.
                var line = Rehearsal.Nowhere(world.Rules, System.Net.IPAddress.Parse(string.Format(null, address, ++net)));
                // The order matters: the line first proves whose it is, then asks for the
                // ancestor, and then makes its report. No answer is looked at; the report table
                // tells the result.
                world.Rules.Take(line, new() { tag = 1000, eTag = LoginMessages.Verify.Code, data = G_Fun.getObToJosn(ticket) });
                world.Rules.Take(line, new() { tag = 1001, eTag = WorldMessages.Ancestor.Code, data = "{}" });
                world.Rules.Take(line, new() { tag = 1002, eTag = ChatMessages.Report.Code, data = G_Fun.getObToJosn(new WS_FreeJuBaoC { id = friend.Ticket!.id }) });
            });
        // Five accounts reported the same player, but one report is counted, so he may still speak
        // to the world.
        Assert.Equal(1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM report")));
        Assert.True((await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "我还在" })).isSuc);
    }

    [Fact]
    public async Task Whoever_comes_in_anew_has_no_more_to_say_for_it()
    {
        var cheat = await world.Guest("甲");
        Assert.True((await cheat.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "一" })).isSuc);
        await cheat.ComeBack();
        // Coming in again gives him a new line, but the pause between two words belongs to the
        // player and goes on.
        Assert.False((await cheat.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "二" })).isSuc);
        await cheat.Ask(DuelMessages.Offer, new());
        // He asks three times for the same fight, and Single below demands that one line stands
        // for it.
        for (int i = 0; i < 3; i++) await cheat.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, isCreate = true });
        int last = (await cheat.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.YueZhan })).list_h.Single().c_id;
        Assert.Equal(last, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT max(id) FROM line")));
        // The id just below must exist too. If the word before has id 7, the offer must have 8;
        // with 10 the repeated requests would have used up numbers on the way.
        Assert.Equal(last - 1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT max(id) FROM line WHERE id < {last}")));
    }

    [Fact]
    public async Task A_house_that_sends_several_to_the_other_realm_on_one_day_has_their_strength_once()
    {
        var cheat = await world.Guest("甲");
        int realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == 1).id;
        // Sends a new child into the realm, goes after it and returns the strength it begins with.
        async Task<double> Send()
        {
            Assert.True((await cheat.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1 })).isSuc);
            await cheat.Come(OtherHalf);
            return (double)JObject.Parse((await cheat.Ask(RealmMessages.Child)).sd).SelectToken("m_oPlayer.m_uXingDongLi")!;
        }
        // Ends the present child's stay by letting it ascend, and brings the player home, from
        // where Send can begin again.
        async Task Ascend()
        {
            await cheat.Come(OtherHalf);
            await cheat.Ask(RealmMessages.Child);
            await world.Rules.Do(() =>
            {
                var child = world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {cheat.Ticket!.id}"))!;
                // The experience is set in the child's own name and written by Keep; the ascension
                // asked for next relies on it.
                using (world.Rules.AsHimself(child)) child.Person.XiuZhenExp = 2700;
                child.Keep(world.Rules.Data);
            });
            Assert.True((await cheat.Ask(XiuLianManage.Ascension, new())).isSuc);
            await cheat.Come();
            await cheat.Enter();
        }
        Assert.Equal(24, await Send());
        // Each round of mining costs one: 24 less 20 leaves 4, and that is what the next child
        // begins with.
        for (int i = 0; i < 20; i++) Assert.True((await cheat.Ask(MiningMessages.Auto)).isSuc);
        await Ascend();
        Assert.Equal(4, await Send());
        Assert.True((await cheat.Ask(MiningMessages.Auto)).isSuc);
        Assert.True((await cheat.Ask(RealmMessages.Leave)).isSuc);
        await cheat.Come();
        await cheat.Enter();
        // One more round made it 3. Leaving early carries the rest over just as ascending does, so
        // neither way fills it up again.
        Assert.Equal(3, await Send());
        world.Pass(TimeSpan.FromDays(1));
        await Ascend();
        // A day later the full 24 are there again.
        Assert.Equal(24, await Send());
    }

    [Fact]
    public async Task Nobody_is_the_master_of_his_own_child()
    {
        var cheat = await world.Guest("甲");
        string code = (await cheat.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        int realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == 3).id;
        Assert.True((await cheat.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1 })).isSuc);
        await cheat.Come(OtherHalf);
        // The child does exist, so the refusal below is about whose child it is and not about an
        // empty place.
        Assert.False((await cheat.Ask(RealmMessages.Child)).isNoneSD);
        Assert.False((await cheat.Ask(FriendMessages.Guide, new() { jym = code })).isSuc);
    }

    [Fact]
    public async Task A_house_brings_twenty_newcomers_at_once_and_then_one_a_day()
    {
        var house = System.Net.IPAddress.Parse("192.0.2.7");
        int made = 0;
        // Takes a new name at each call, also after a refusal, so a false isCreate can't mean that
        // the account was there already.
        async Task<bool> IsLetIn(System.Net.IPAddress from) =>
            (await world.Rules.Accounts.Login(new() { UserName = $"newcomer{++made}", Pwd = "secret1" }, from, default)).isCreate;
        for (int i = 0; i < 20; i++) Assert.True(await IsLetIn(house));
        Assert.False(await IsLetIn(house));
        Assert.True(await IsLetIn(System.Net.IPAddress.Parse("192.0.2.8")));
        // The neighbour's address has its own count, and the machine itself is let in as well.
        Assert.True(await IsLetIn(System.Net.IPAddress.IPv6Loopback));
        await world.Restart();
        // The count outlives a restart, or a house could begin again with twenty.
        Assert.False(await IsLetIn(house));
        world.Pass(TimeSpan.FromDays(1));
        Assert.True(await IsLetIn(house));
        // A day gives back one place and not all twenty, so the second newcomer of that day is
        // refused.
        Assert.False(await IsLetIn(house));
    }

    [Fact]
    public async Task A_lamp_that_was_lit_while_the_clock_was_ahead_burns_no_longer_than_a_day()
    {
        const string herb = "猫耳青";
        var seller = await world.Guest("甲");
        world.Pass(TimeSpan.FromDays(400));
        await world.Change("甲", who => who.Person.addGoods4Bag(herb, 5));
        // The end of this sale is reckoned from a clock 400 days ahead. Set back, the goods would
        // otherwise stay locked up for more than a year.
        Assert.True((await seller.Ask(AuctionMessages.Sell, new() { n = herb, ls = 10, num = 5 })).isSuc);
        world.Pass(TimeSpan.FromDays(-400));
        await world.Restart();
        world.Pass(TimeSpan.FromDays(1));
        seller = await world.Visitor("甲");
        await seller.Come();
        await seller.Enter();
        Assert.True((await seller.Ask(AuctionMessages.Watched, new())).list.Single().pm_c.isOver);
        // Nobody bought anything, so all five herbs have to be back in his bag.
        Assert.Equal(5, await See("甲", who => who.Person.getGoodNum(herb)));
        Assert.All((await seller.Ask(AuctionMessages.Kinds)).dic.Values, kind => Assert.True(kind.n > 0)); // the house goes on as well
    }

    [Fact]
    public async Task Whoever_played_a_child_that_is_gone_plays_nobody_who_comes_later()
    {
        var cheat = await world.Guest("甲");
        int realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == 3).id;
        Assert.True((await cheat.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1 })).isSuc);
        await cheat.Come(OtherHalf);
        Assert.False((await cheat.Ask(RealmMessages.Child)).isNoneSD);
        Assert.True((await cheat.Ask(RealmMessages.Leave)).isSuc);
        // The child is gone, but its line is still open. Whoever is made now could be given the
        // number it had, and the old line must not speak for him.
        await world.Guest("乙");
        var slip = await cheat.Ask(FriendMessages.Guide, new() { isGet = true });
        Assert.Equal((false, null), (slip.isSuc, slip.nick));
    }

    [Fact]
    public async Task Whoever_arrived_while_nothing_could_be_written_is_nobody_who_comes_after_him()
    {
        var unlucky = await world.Visitor("甲");
        await unlucky.Come();
        Assert.True((await unlucky.Ask(LoginMessages.Register, new() { nickName = "甲" })).isSuc);
        // Lets each change of an account's tag fail, as on a full disk. The trigger is temporary
        // and so belongs to this database connection, which is why it is made and dropped through
        // the same Data.
        await world.Rules.Do(() => world.Rules.Data.Change($"CREATE TEMP TRIGGER full BEFORE UPDATE OF tag ON account BEGIN SELECT raise(ABORT, 'full'); END"));
        Assert.False((await unlucky.Ask(WorldMessages.NewAncestor, new())).isSuc);
        await world.Rules.Do(() => world.Rules.Data.Change($"DROP TRIGGER full"));
        Assert.True(world.Troubles.TryDequeue(out _));
        await world.Guest("乙");
        // 乙 was stored while the unlucky one had no stored character, and might have received the
        // number meant for him. No name at all is right here; 乙 would be wrong.
        Assert.Null((await unlucky.Ask(FriendMessages.Guide, new() { isGet = true })).nick);
        Assert.NotEmpty(await unlucky.Enter());
        // Once writing works again, entering makes up for what failed, and he is himself.
        Assert.Equal("甲", (await unlucky.Ask(FriendMessages.Guide, new() { isGet = true })).nick);
    }

    [Fact]
    public async Task Nobody_asks_the_trader_until_he_has_what_is_rare()
    {
        const string rare = "不冷玉";
        var cheat = await world.Guest("甲");
        // Makes him rich, so that a refused purchase can't be for want of jade.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE account SET jade = 100000 WHERE id = {cheat.Ticket!.id}"));
        bool isThere = (await cheat.Ask(MarketMessages.TodaysGoods, new() { type = "灵玉" })).dic.ContainsKey(rare);
        for (int i = 3; i < 60; i++)
        {
            // Invents shops by repeating one character 3 to 59 times. If a made-up shop had goods
            // drawn for it, one could go on asking until the rare piece turned up.
            string shop = new('玉', i);
            Assert.Empty((await cheat.Ask(MarketMessages.TodaysGoods, new() { type = shop })).dic);
            var deal = new WS_FreeBuyGoods4GameC { name = rare, num = 1, e = SWBPOneClickType.购买, m_oType = MarketTypeE.XianYu, isRandType = shop, tagN = "三界商人-限量" };
            Assert.Equal("购买失败。", (await cheat.Ask(MarketMessages.Deal, deal)).tag);
        }
        // What the real shop has today may or may not include the rare piece; the asking must not
        // have changed it.
        Assert.Equal(isThere, (await cheat.Ask(MarketMessages.TodaysGoods, new() { type = "灵玉" })).dic.ContainsKey(rare));
    }

    [Fact]
    public async Task Nobody_fights_who_has_left_for_good()
    {
        var cheat = await world.Guest("甲");
        // Returns what came of the fight alone. That the dungeon opens is demanded each time, so a
        // false answer can't come from a closed door.
        async Task<bool> Fights()
        {
            Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc);
            bool isFought = (await cheat.Ask(FightMessages.Fight, new() { f_id = "10005", to_id = "10006", y = 3, isFastBattle = true })).isSuc;
            await cheat.Ask(DungeonMessages.Leave, new());
            return isFought;
        }
        Assert.True(await Fights());
        world.Pass(TimeSpan.FromDays(1));
        // The first fight was won a day ago. What has been added since is this condition, and with
        // it the same fight is refused.
        await world.Change("甲", who => who.Save.AddFuBenCondi("副本_桥通"));
        Assert.False(await Fights());
    }

    [Fact]
    public async Task Nobody_begins_a_journey_behind_those_who_bar_the_way()
    {
        var cheat = await world.Guest("甲");
        Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "15" })).isSuc);
        Assert.False((await cheat.Ask(NodeMessages.Run, new() { f_id = "10012", id = "10013" })).isSuc);
        Assert.False((await cheat.Ask(DungeonMessages.Sweep, new() { id = 15 })).isSuc);
        await world.Change("甲", who =>
        {
            // Records both guards as dealt with; the call is made for that effect, though its name
            // sounds like a question. The same step then succeeds, so it was they who barred it.
            foreach (string beaten in (string[])["10003", "10007"]) world.Rules.Runs.HasHappened(who, world.Rules.Maps.Of(15).Node(beaten)!);
        });
        Assert.True((await cheat.Ask(NodeMessages.Run, new() { f_id = "10012", id = "10013" })).isSuc);
    }
}
