/*
 * Plays duels and spars between two equally practised guests, 甲 and 乙, against a server in the
 * same process. Begin makes both guests before a test; a duel then goes through Offer, Accept and
 * End, in that order, and End moves the world's clock until no row of the fight table is open.
 * Answers come back from Ask, while news the server sends unasked gathers in Heard, so a test
 * first asks something harmless to be sure that earlier news has arrived. The end of a fight on
 * the server and a player having seen it are two events, and several tests depend on the gap
 * between them.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Duels: both choose, the server plays whoever is silent, and the end counts once.</summary>
public sealed class DuelTests : WorldTests
{
    /// <summary>
    /// Filled by Begin, which is why null! is enough here. Xunit makes a new instance of the class
    /// for each test, so no test meets the visitors of another.
    /// </summary>
    Visitor challenger = null!, other = null!;

    protected override async Task Begin()
    {
        (challenger, other) = (await world.Guest("甲"), await world.Guest("乙"));
        // Equal experience on both sides; tests that need a sure winner or another limit overwrite
        // it later.
        foreach (string name in (string[])["甲", "乙"]) await world.Change(name, who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
    }

    /// <summary>
    /// An offer takes two requests: the first answers how many seconds it may wait, the second with
    /// isCreate puts it up. It costs the challenger one stone, which the sums in Stones rely on.
    /// </summary>
    async Task Offer()
    {
        Assert.Equal(600, (await challenger.Ask(DuelMessages.Offer, new())).wait_t);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, isCreate = true })).isSuc);
    }

    /// <summary>
    /// An offer is addressed by the id of whoever made it, so Accept(challenger) is the challenger
    /// taking up his own.
    /// </summary>
    Task<WS_FreeHD_PK_RC> Accept(Visitor who) => who.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, pk_id = challenger.Ticket!.id });

    /// <summary>
    /// Reads the purses one after the other inside the world, so the first number belongs to 甲 and
    /// the second to 乙.
    /// </summary>
    async Task<(double, double)> Stones()
    {
        List<double> stones = [];
        foreach (string name in (string[])["甲", "乙"]) await world.Change(name, who => stones.Add(who.Person.getLS_Num()));
        return (stones[0], stones[1]);
    }

    /// <summary>
    /// Single throws unless exactly one duel line is told, so this can be asked only while a test
    /// has a single offer or duel on the channel.
    /// </summary>
    static async Task<ChatRC_One4YueZhan> News(Visitor reader) =>
        G_Fun.getObFromJosn<ChatRC_One4YueZhan>((await reader.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.YueZhan })).list_h.Single().c!)!;

    /// <summary>Waits until nobody fights any more.</summary>
    async Task End()
    {
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        // The State request is sent only after the last fight is marked done.
        await challenger.Ask(DuelMessages.State, new()); // whatever was told before has arrived with the answer
    }

    /// <summary>
    /// Fetches a stored fight as a newly connected 乙, who has to come and enter before he may ask.
    /// The record travels as compressed text, so it is unpacked first and then read as JSON.
    /// </summary>
    async Task<MB_RecData> Replay(int id)
    {
        var later = await world.Visitor("乙");
        await later.Come();
        await later.Enter();
        return G_Fun.getObFromJosn<MB_RecData>(G_Fun.DecompressStringLZMA((await later.Ask(StreamMessages.Stored, new() { id = $"{id}" })).d))!;
    }

    [Fact]
    public async Task Friends_hear_of_an_offer_and_find_the_way_there()
    {
        // Redeeming the challenger's invitation code is what makes the two friends; without it the
        // news below would have no reason to reach 乙.
        await other.Ask(GiftMessages.Invited, new() { yqm = (await challenger.Ask(GiftMessages.Invitation)).yqm });
        await Offer();
        await other.Ask(DuelMessages.State, new()); // whatever was told before has arrived with the answer
        Assert.Contains(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("yz_id"));
    }

    [Fact]
    public async Task Whoever_comes_too_late_for_an_offer_is_no_longer_called_to_see_it()
    {
        await Offer();
        Assert.Equal(1, (await other.Ask(ChatMessages.Unread, new())).yz);
        // Forgets the news of the offer itself, so that what is found below can only have come
        // from its running out.
        other.Heard.Clear();
        world.Pass(TimeSpan.FromSeconds(DuelMessages.OfferStands + 1));
        // Moving the clock is not enough here: the tick is run so that the world notices the
        // expired offer and tells of it.
        await world.Rules.Do(world.Rules.Tick);
        Assert.Equal(0, (await other.Ask(ChatMessages.Unread, new())).yz);
        Assert.Contains(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushChatMode && G_Fun.getObFromJosn<WS_FreeFlushChatModeRC>(msg.data!)!.m_oE == ChatMode.YueZhan);
    }

    [Theory]
    [InlineData(true, "甲正等人应战")]
    [InlineData(false, "你的已经摆着了")]
    public async Task Whoever_asks_for_a_duel_on_an_open_card_reads_who_waits_by_now(bool isOther, string words)
    {
        using var game = await world.PlayApart("乙");
        // Looked up anew at each call, because the window on top and its buttons change while the
        // game runs; null as long as no such card is open.
        BtnC? Answer() => CharacterManage.GI().getTopWin()?.Buttons.Find(answer => answer.Text.EndsWith("一战", StringComparison.Ordinal));
        game.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(challenger.Ticket!.id, "", isJB: false));
        Playing.Until(game, () => Answer() != null);
        // The card is already open when the offer is made, so what it shows is out of date. Either
        // 甲 offers and the click must name him, or the player has offered himself and must read
        // that his own already stands.
        if (isOther) await Offer();
        else game.Run(() => DuelMessages.Offer.Ask(new()));
        // Waits until no request is pending, or the click could come before the offer is known.
        Playing.Until(game, () => WaitingMa.GI() == null);
        game.Run(() =>
        {
            game.Stage.Settle(); // a card counts once it has arrived
            Answer()!.Click();
        });
        Playing.Until(game, () => ConfirmWin.GI()?.m_oTitleL.Text.Contains(words) == true);
    }

    [Fact]
    public async Task A_duel_is_offered_accepted_fought_and_can_be_seen_again()
    {
        // Both are made before the offer, so that their Choices and Steps take in the fight from
        // its first turn.
        Fencer left = new(challenger), right = new(other);
        await Offer();
        Assert.Equal(challenger.Ticket!.id, (await News(other)).id);
        // Neither refusal uses up anything: after the challenger is turned away 乙 can still
        // accept, and only his second try finds the place taken.
        Assert.Equal("不能挑战自己。", (await Accept(challenger)).tips);
        Assert.True((await Accept(other)).isSuc);
        Assert.Equal("已经有人应战了。", (await Accept(other)).tips);
        await End();
        Assert.True(left.Choices > 0 && right.Choices > 0);
        // Each began with 30 stones; one went for offering and one for accepting.
        Assert.Equal((29, 29), await Stones()); // the fees, and nothing else

        // Taken now, because the next Offer adds a second line and News would then throw.
        int battle = (await News(other)).b_id;
        await Offer();
        Assert.Equal(2, (await other.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.YueZhan })).list_h.Count); // the old fight is still told
        // Sends the code of Stored but reads the answer as WS_NormalRC, so that the words of the
        // refusal can be seen. The id after the only battle belongs to no record.
        var forgotten = await other.Ask(new Request<WS_FreeGetBattleRecC, WS_NormalRC>(StreamMessages.Stored.Code), new() { id = $"{battle + 1}" });
        Assert.Contains("记录已经不在了", forgotten.tips);
        world.Pass(TimeSpan.FromDays(1));
        await world.Restart();
        var seen = await Replay(battle);
        // A day and a restart later, the stored steps must still match, one by one and in order,
        // what the challenger was shown during the fight.
        Assert.Equal(left.Steps, seen.m_arySequenceAction.Select(Fencer.Text));
        Assert.Null(await world.Rules.Do(() => BattleReplay.WhyNot(seen)));
    }

    [Fact]
    public async Task Whoever_wins_somebody_elses_duel_still_waits_for_his_own()
    {
        _ = new Fencer(challenger);
        _ = new Fencer(other);
        await Offer();
        await other.Ask(DuelMessages.Offer, new());
        await other.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, isCreate = true });
        // Ten times the experience of 甲, set after both offers stand, so that 乙 wins the one he
        // accepts.
        await world.Change("乙", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (90000, 90000));
        await Accept(other);
        await End();
        var told = (await challenger.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.YueZhan })).list_h;
        // A b_id of 0 marks an offer nobody has fought. That line is the one 乙 put up himself; the
        // fought one names him too, as its winner, although 甲 had offered it.
        Assert.Equal([(other.Ticket!.id, true), (other.Ticket.id, false)],
            told.Select(line => (line.pd_id, G_Fun.getObFromJosn<ChatRC_One4YueZhan>(line.c!)!.b_id == 0)));
    }

    [Fact]
    public async Task Friends_whose_companions_have_one_name_read_whose_each_of_them_is()
    {
        const string companion = "韩不挪"; // whoever goes along with one of them may go along with the other
        foreach (string name in (string[])["甲", "乙"])
            await world.Change(name, who =>
            {
                // A companion needs both entries: the person in the save, and the name in
                // m_dicPD_DW that takes him along.
                who.Save.m_dicPD_SD[companion] = world.Rules.Family.Person(companion, 40);
                who.Person.m_dicPD_DW["1"] = new() { n = companion };
            });
        await Offer();
        Assert.True((await Accept(other)).isSuc);
        await End();
        var seen = await Replay((await News(other)).b_id);
        // Players have an empty Host and companions carry the name of whom they follow, which
        // tells the two of one name apart. The order is left side first, each player before his
        // companion.
        Assert.Equal(["", "甲", "", "乙"], seen.m_aryInitRoleD.Select(fighter => fighter.Host));
    }

    [Fact]
    public async Task Who_is_silent_or_gone_is_played_for()
    {
        // The two ways of not choosing: 甲 stays connected but never answers, and 乙 loses his
        // connection once the fight is under way.
        Fencer left = new(challenger, isSilent: true), right = new(other);
        await Offer();
        await Accept(other);
        // Leaving earlier would only show somebody who was gone before the fight had asked for
        // anything.
        await Playing.Until(() => left.Choices + right.Choices > 0, "somebody is asked how he strikes");
        other.Dispose();
        await End();
        Assert.True(left.Choices > 0);
        Assert.NotEqual(0, (await News(challenger)).b_id);
        // Exactly one such message: the departure must not be told again at each later turn.
        Assert.Single(challenger.Heard, told => G_Fun.getObToJosn(told).Contains("乙走开了", StringComparison.Ordinal));
        var back = await world.Visitor("乙");
        await back.Come();
        await back.Enter();
        // What he missed waits on the system channel, and only once.
        var told = Assert.Single((await back.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c!.Contains('甲'));
        Assert.StartsWith("你离开的时候，和甲的那一仗打完了", told.c);
    }

    [Fact]
    public async Task Whoever_goes_home_before_he_has_seen_the_end_reads_it_when_he_comes_back()
    {
        _ = new Fencer(challenger);
        _ = new Fencer(other);
        await Offer();
        await Accept(other);
        await End();
        // He leaves without sending Seen, so the server has to keep the outcome for him although
        // the fight itself is over.
        other.Dispose();
        var back = await world.Visitor("乙");
        await back.Come();
        await back.Enter();
        Assert.Contains((await back.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c!.Contains("和甲的那一仗打完了"));
    }

    [Fact]
    public async Task A_killed_server_ends_the_fight_when_it_comes_back_and_once()
    {
        // With both silent no turn is chosen by a player, so the fight is still open when the
        // world restarts.
        _ = new Fencer(challenger, isSilent: true);
        _ = new Fencer(other, isSilent: true);
        await Offer();
        await Accept(other);
        await world.Restart();
        // The fees are neither given back nor taken twice by the restart.
        Assert.Equal((29, 29), await Stones());
        int ended = await world.Rules.Do(() => world.Rules.Data.Number($"SELECT done FROM fight"));
        world.Pass(TimeSpan.FromHours(1));
        await world.Restart();
        // An hour and a second restart later there must still be a single line, and done must hold
        // the value it had, or the fight was ended again.
        Assert.Equal((1, ended), await world.Rules.Do(() =>
            (world.Rules.Data.Number($"SELECT count(*) FROM line WHERE channel = 7"), world.Rules.Data.Number($"SELECT done FROM fight"))));
    }

    [Fact]
    public Task Ten_spars_take_six_points_and_not_a_crumb_more() => world.Change("甲", who =>
    {
        // The permitted spars together take 6 of 24 and leave 18. Then 18 single points must go
        // through and the nineteenth be refused; a rounding remainder from adding up the spars
        // would show as a refusal one step too early.
        who.Person.m_uXingDongLi = 24;
        var deed = new Deed(world.Rules, new Call(world.Rules, null), who);
        for (int i = 0; i < DoneToday.MostSpars; i++) deed.Spend(DoneToday.EffortOfSpar);
        Assert.Equal(18, who.Person.getXingDongLi());
        for (int i = 0; i < 18; i++) deed.Spend(1);
        Assert.Throws<Refused>(() => deed.Spend(1));
    });

    [Fact]
    public async Task A_spar_teaches_once_its_end_was_seen()
    {
        var fencer = new Fencer(challenger);
        var standing = await challenger.Ask(DuelMessages.Standing, new());
        Assert.Equal(10, standing.rank_times);
        Assert.True(standing.rank_num > 2, "Those who have always lived there are stronger.");
        // A request without pk_type, id or isCreate asks for a spar, and the server picks the
        // opponent.
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        // End has already asked for State, so news of experience would be here by now if the end
        // alone had sent it.
        Assert.DoesNotContain(challenger.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushJJ);
        // Seen names the record, and only then do the experience, the line about the spar and the
        // lower count arrive: 10 spars left become 9.
        await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
        Assert.Contains(challenger.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushJJ);
        Assert.Contains(challenger.Heard, msg => msg.data?.Contains("】切磋") == true);
        Assert.Equal(9, (await challenger.Ask(DuelMessages.Standing, new())).rank_times);
    }

    [Fact]
    public async Task Whoever_hits_an_equal_learns_from_it_though_that_one_has_practised_less()
    {
        // The opponent has no experience at all, so a reward reckoned from his practice alone
        // would come to nothing.
        foreach (var (name, experience) in new[] { ("甲", 3000), ("乙", 0) })
            await world.Change(name, who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (experience, experience));
        var fencer = new Fencer(challenger);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
        // Takes the last such message, since there may be earlier ones that have nothing to do
        // with the spar.
        var learnt = challenger.Heard.Last(news => news.eTag == ValueMessages.Experience.Code);
        Assert.InRange(G_Fun.getObFromJosn<WS_FreeFlushJJ_RC>(learnt.data!)!.add_x, 20, 60);
    }

    [Theory]
    [InlineData(11_000, false)]
    [InlineData(12_000, true)]
    public async Task Whose_body_can_learn_no_more_hears_so_after_a_spar(int body, bool isFull)
    {
        // The two rows lie on either side of the limit for the body: from 11,000 there is still
        // room for what a spar teaches, at 12,000 there is none and the player is told.
        await world.Change("甲", who => who.Person.BodyExp = body);
        var fencer = new Fencer(challenger);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
        Assert.Equal(isFull, challenger.Heard.Any(news => news.data?.Contains("炼体没长") == true));
    }

    [Fact]
    public async Task Whoever_has_company_leaves_it_at_home_for_a_spar_and_meets_his_equal()
    {
        await world.Change("甲", who =>
        {
            foreach (string name in (string[])["丙", "丁"])
            {
                // Each companion is as practised as the player, so taking them along would clearly
                // raise the strength an opponent is sought for.
                var companion = who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 40);
                (companion.m_body, companion.m_uXiuZhen) = (9000, 9000);
                who.Person.m_dicPD_DW[name] = new() { n = name };
            }
        });
        var fencer = new Fencer(challenger);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        // Single is a check too: it throws if a companion stands on either side.
        var (own, his) = (fencer.Fight!.m_aryInitRoleD.Single(fighter => fighter.m_bIsLeft).getFT(), fencer.Fight.m_aryInitRoleD.Single(fighter => !fighter.m_bIsLeft).getFT());
        Assert.InRange(his, own * 0.4, own * 1.3); // one of the wild may be weaker
    }

    [Fact]
    public async Task A_stone_that_was_fought_rubs_no_shoulder()
    {
        await challenger.Ask(DuelMessages.Standing, new()); // by now those who have always lived there are there
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = 0")); // and nobody is as strong: one of the wild comes
        var fencer = new Fencer(challenger);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        var (foe, isThing) = await world.Rules.Do(() =>
        {
            // The opponent may be a person or a thing, and which it is decides the words to
            // expect.
            string name = fencer.Fight!.m_aryInitRoleD.Single(fighter => !fighter.m_bIsLeft).getNickName();
            return (name, Strangers.GI().IsThing(name));
        });
        await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
        // Who wins is left open, so the lines for both endings are collected. For a thing the keys
        // are 切磋赢-野物 and 切磋输-野物, for anybody else the same without the suffix.
        var words = new[] { "赢", "输" }.SelectMany(end => world.Rules.Words.系统消息[$"切磋{end}{(isThing ? "-野物" : "")}"]!.Values<string>());
        Assert.Contains(words, line => challenger.Heard.Any(news => news.data?.Contains(string.Format(line!, foe)) == true));
    }

    [Theory]
    [InlineData(0)] // nobody is as strong: only the wild comes
    [InlineData(1)]
    public async Task Nobody_sits_opposite_twice_in_a_row(int equals)
    {
        await challenger.Ask(DuelMessages.Standing, new()); // by now those who have always lived there are there
        // With 0 the name compared is empty and everybody loses his power; with 1 乙 keeps his and
        // is the only equal left.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = 0 WHERE name <> {(equals > 0 ? "乙" : "")}"));
        string before = "";
        int met = 0;
        var fencer = new Fencer(challenger);
        for (int i = 0; i < 4; i++)
        {
            Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
            await End();
            string foe = await world.Rules.Do(() => fencer.Fight!.m_aryInitRoleD.Single(fighter => !fighter.m_bIsLeft).getNickName());
            // Each spar has to be seen before the next, because a player whose last fight is
            // unseen still counts as busy.
            await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
            Assert.NotEqual(before, foe);
            before = foe;
            if (foe == "乙") met++;
        }
        // Four spars without the same opponent twice running leave room for 乙 in every second one,
        // so he is met twice; with no equal he is never met.
        Assert.Equal(2 * equals, met); // and whoever is the only equal comes again
    }

    [Fact]
    public async Task Whoever_is_here_reads_that_his_shadow_was_fought()
    {
        await challenger.Ask(DuelMessages.Standing, new()); // by now those who have always lived there are there
        // Leaves 乙 as the only one of like strength, so the spar is fought against his shadow
        // while he is connected and doing nothing.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = 0 WHERE name NOT IN ('甲', '乙')")); // and nobody is as strong
        _ = new Fencer(challenger);
        Assert.True((await challenger.Ask(DuelMessages.Fight, new())).isSuc);
        await End();
        await other.Ask(DuelMessages.State, new());
        Assert.Contains(other.Heard, msg => msg.data?.Contains("影子") == true);
    }

    [Fact]
    public async Task Nobody_is_torn_from_the_end_of_another_fight()
    {
        var fencer = new Fencer(challenger);
        await challenger.Ask(DuelMessages.Fight, new());
        await End();
        await Offer();
        // The fight is over on the server but 甲 has not reported seeing it, so he is not free yet.
        // The refusal leaves the offer standing, and the same request succeeds after Seen.
        Assert.Equal("对面手上还有一场，打完才来。", (await Accept(other)).tips);
        await challenger.Ask(FightMessages.Seen, new() { m_sRecName = fencer.Fight!.sRecBattleName! });
        Assert.True((await Accept(other)).isSuc);
    }

    [Fact]
    public async Task An_offer_can_be_taken_back_or_runs_out()
    {
        await Offer();
        Assert.Equal(600, (await challenger.Ask(DuelMessages.Offer, new())).wait_t); // no second fee
        Assert.True((await challenger.Ask(DuelMessages.TakeBack, new())).isSuc);
        Assert.False((await Accept(other)).isSuc);
        await Offer();
        // Exactly the time that was promised: at 600 seconds the offer is already gone, without a
        // tick in between.
        world.Pass(TimeSpan.FromSeconds(600));
        Assert.False((await Accept(other)).isSuc);
        // From 30 each, 甲 has paid for two offers and gets nothing back for the one withdrawn or
        // the one expired; 乙 never got to accept and pays nothing.
        Assert.Equal((28, 30), await Stones());
    }

    [Fact]
    public async Task A_fight_that_ends_while_nothing_can_be_written_counts_later()
    {
        Assert.True((await challenger.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.QieCuo })).isSuc);
        var rules = world.Rules;
        Task<int> Open() => rules.Do(() => rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL"));
        // SQLite refuses writes on this connection from here on but still reads, so the fight can
        // go on in memory while its end cannot be stored.
        await rules.Do(() => rules.Data.Number($"PRAGMA query_only = 1"));
        var fighter = await rules.Do(() => rules.Characters.Find(rules.Data.Number($"SELECT l FROM fight"))!);
        // At most sixty rounds, so a fight that never ends fails the check below and does not hang
        // the test.
        for (int minute = 0; minute < 60 && await rules.Do(() => rules.Fights.IsFighting(fighter)); minute++) // nobody chooses: the server fights it out
        {
            world.Pass(TimeSpan.FromMinutes(1));
            await rules.Do(rules.Fights.Pass);
        }
        // The state under test: the row is still open, yet nobody is fighting any more.
        Assert.Equal((1, false), (await Open(), await rules.Do(() => rules.Fights.IsFighting(fighter))));
        await rules.Do(() => rules.Data.Number($"PRAGMA query_only = 0"));
        // The same Pass that failed to store the end tries again, and now the row is closed.
        await rules.Do(rules.Fights.Pass);
        Assert.Equal(0, await Open());
        Assert.All(world.Troubles, told => Assert.Contains("写不进磁盘", told));
        world.Troubles.Clear();
    }
}
