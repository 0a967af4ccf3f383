/*
 * Takes contests from entering to the prize at the week's end. Begin brings in two competitors of
 * the same realm; Enter puts somebody on a board, a Wait request puts him in the queue, and
 * Contests.Pair turns those who wait into rows of the table `fight`. Fight does this and lets the
 * clock run until the bouts are over; Board, Bouts and Prize requests then show what came of it. A
 * reply without tips means that a request went through. Many tests change tables directly through
 * world.Rules.Do, to leave a single possible opponent or a known result, since who wins is mostly
 * left open.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>
/// Contests: who has entered meets somebody, wins count once, and the week's end pays what the board had promised.
/// </summary>
public sealed class ContestTests : WorldTests
{
    /// <summary>
    /// The number of a realm's board is the realm itself, and both competitors start in realm 3.
    /// Board 101 is the first one by age, which takes people from their seventh day on, and Season
    /// + 1 is the next older one.
    /// </summary>
    const int Realm = 3, Season = 101;

    Visitor first = null!, second = null!;

    /// <summary>
    /// Both values lie below the 30,000 at which the board ends, so the two can meet. 甲 is the
    /// stronger one.
    /// </summary>
    protected override async Task Begin() =>
        (first, second) = (await Competitor("甲", 9000), await Competitor("乙", 8000));

    async Task<Visitor> Competitor(string name, int experience)
    {
        var visitor = await world.Guest(name);
        // Nobody keeps the Fencer, so whatever it does for the visitor starts in its constructor.
        _ = new Fencer(visitor);
        await world.Change(name, who =>
        {
            (who.Person.XiuZhenExp, who.Person.BodyExp) = (experience, experience);
            // Added to what a guest already has. Tests that look at the stones compare with a
            // fixed sum or with an earlier reading.
            who.Person.addGoods4Bag("灵石", 70);
        });
        return visitor;
    }

    /// <summary>
    /// Null means that he is entered; otherwise the text says why not. An empty type stands for the
    /// boards by realm.
    /// </summary>
    static async Task<string?> Enter(Visitor who, int idx, string type = "") =>
        (await who.Ask(ContestMessages.Enter, new() { idx = idx, type = type })).tips;

    /// <summary>
    /// needMy asks for the reader's own rank and wins beside the list. These are there even if he
    /// himself stands on a later page.
    /// </summary>
    static Task<WS_FreePK_GetBiWuRankRC> Board(Visitor who, int idx) =>
        who.Ask(ContestMessages.Board, new() { idx = idx, page = 1, needMy = true });

    /// <summary>
    /// The value leaves the callback through the captured variable, so it may be read only after
    /// Change has been awaited.
    /// </summary>
    async Task<double> Stones(string name)
    {
        double stones = 0;
        await world.Change(name, who => stones = who.Person.getLS_Num());
        return stones;
    }

    /// <summary>These wait for somebody, and fight to the end.</summary>
    async Task Fight(string type, params Visitor[] waiting)
    {
        foreach (var who in waiting) Assert.Null((await who.Ask(ContestMessages.Wait, new() { type = type })).tips);
        // Two who wait are paired at once. Somebody alone first has to wait for twenty seconds
        // while others are around, before he gets an opponent who isn't in the queue.
        if (waiting.Length == 1) world.Pass(TimeSpan.FromSeconds(20));
        // Pairs by hand, so that the bout begins at a known moment. The clock then goes on second
        // by second until no row lacks its end; if nobody was paired there is no such row and the
        // loop stops at once.
        await world.Rules.Do(world.Rules.Contests.Pair);
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
    }

    /// <summary>
    /// 30,000 is the last value of board 3, and one more belongs to board 4.
    /// </summary>
    [Theory]
    [InlineData(30_000, Realm)]
    [InlineData(30_001, Realm + 1)]
    public async Task The_thunder_decides_on_which_board_one_stands(int experience, int board)
    {
        await world.Change("甲", who => who.Person.XiuZhenExp = experience);
        // Gives the other one of the two boards: 7 - 3 = 4 and 7 - 4 = 3. That one has to refuse.
        Assert.NotNull(await Enter(first, Realm + Realm + 1 - board));
        Assert.Null(await Enter(first, board));
    }

    [Fact]
    public async Task Who_has_entered_his_own_board_fights_and_stands_on_it()
    {
        Assert.Equal("你的境界不在这一组。", await Enter(first, Realm + 1));
        Assert.Equal("你还没有报名。", (await first.Ask(ContestMessages.Wait, new())).tips);
        Assert.Null(await Enter(first, Realm));
        Assert.Equal("你已经报过名了。", await Enter(first, Realm));
        Assert.Null(await Enter(second, Realm));
        // Taken after one successful entry and two refused ones.
        Assert.Equal(85, await Stones("甲"));

        await Fight("", first, second);
        var board = await Board(first, Realm);
        // One bout has been fought, so the wins of both together are 1, whoever has won.
        Assert.Equal((1, 1), (board.BiWuNum, board.winT + (await Board(second, Realm)).winT));
        Assert.True(board.listMsg[0].winT > 1, "Who has always lived here doesn't only watch.");
        Assert.True(board.sum > 10 && board.listMsg.Count == 10, "The natives are missing.");
        var bouts = await first.Ask(ContestMessages.Bouts, new() { id = second.Ticket!.id, page = 1, nick = "乙" });
        var bout = Assert.Single(bouts.listMsg);
        // 甲 may stand on the left or on the right of the bout. The name on the winning side has to
        // agree with the win on the board.
        Assert.Equal(board.winT == 1 ? "甲" : "乙", bout.l_win ? bout.l_name : bout.r_name);
        // The loser or winner doesn't matter for the record: 乙 fetches the bout that was found by
        // 甲. It comes as compressed JSON.
        string packed = (await second.Ask(ContestMessages.Record, new() { save_id = bout.save_id })).recD;
        // WhyNot gives a reason if the record cannot be played again as it says, and null if there
        // is none.
        Assert.Null(await world.Rules.Do(() => BattleReplay.WhyNot(G_Fun.getObFromJosn<MB_RecData>(G_Fun.DecompressBufferLZ4(packed))!)));
        Assert.Equal("没有更多战绩了。", (await first.Ask(ContestMessages.Bouts, new() { id = second.Ticket!.id, page = 2 })).tips);
    }

    [Fact]
    public async Task What_somebody_else_fought_in_his_place_is_not_his_bout()
    {
        // The same strength of body and a portrait of their own make these two more like each
        // other than like the rest.
        foreach (string name in (string[])["甲", "乙"])
            await world.Change(name, who => (who.Person.BodyExp, who.Person.m_sTouXiang) = (25_000, name)); // nobody else is like him
        foreach (var who in (Visitor[])[first, second]) await Enter(who, Realm);
        // One of them may be more like him.
        await world.Rules.Do(() => world.Rules.Data.Change($"DELETE FROM entry WHERE c NOT IN (SELECT id FROM character WHERE name IN ('甲', '乙'))"));
        // With 乙 gone, somebody stands in for him. The bout belongs to 甲's list, where it names 乙,
        // and not to the list of 乙, who did nothing.
        await world.SeeOff(second);
        await Fight("", first);
        await Board(first, Realm);
        Assert.Equal("乙", Assert.Single((await BoutsOf(first, "甲")).listMsg).r_name);
        Assert.Empty((await BoutsOf(second, "乙")).listMsg);

        // `first` asks in both cases, so the lists differ by whose bouts are wanted and not by who
        // reads them.
        Task<WS_FreePK_GetBiWuZJ_RC> BoutsOf(Visitor who, string name) => first.Ask(ContestMessages.Bouts, new() { id = who.Ticket!.id, page = 1, nick = name });
    }

    [Fact]
    public async Task Whoever_arms_himself_while_he_waits_meets_his_equal()
    {
        const string sword = "青钢剑";
        string key = "";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(sword, 1);
            who.Person.m_sTouXiang = "甲"; // nobody else looks like him
            // The bag keeps the sword under a key of its own, and the Use request below wants this
            // key and not the name. It is read directly after the sword was added, while it is the
            // last entry.
            key = who.Person.m_dicGoodsNum.Last().Key;
        });
        await Enter(first, Realm);
        // Strength without the sword. It is measured before he waits, and again after he has put
        // the sword on in the queue.
        int bare = await Number($"SELECT power FROM character WHERE name = '甲'");
        Assert.True((await first.Ask(ContestMessages.Wait, new())).isSuc);
        Assert.True((await first.Ask(UseMessages.Use, new() { n = key, _type = SWBPOneClickType.装备, num = 1, tag = "甲" })).isSuc);
        int armed = await Number($"SELECT power FROM character WHERE name = '甲'"), equal = await Number($"SELECT max(c) FROM entry WHERE board = {Realm}");
        Assert.True(armed > bare);
        // One entrant gets the strength of the armed 甲 and the others that of the unarmed one. If
        // pairing used what he was when he began to wait, `equal` would be the worst match instead
        // of the best.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = iif(id = {equal}, {armed}, {bare}) WHERE name <> '甲'"));
        world.Pass(TimeSpan.FromSeconds(20));
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.Equal(equal, await Number($"SELECT r FROM fight"));

        Task<int> Number(FormattableString question) => world.Rules.Do(() => world.Rules.Data.Number(question));
    }

    [Fact]
    public async Task However_weak_somebody_looks_at_home_he_debates_with_an_equal_of_his_copies()
    {
        const string strong = "守岁", weak = "基础内功";
        await world.Change("甲", who =>
        {
            who.Person.m_sTouXiang = "甲"; // nobody else looks like him
            // He learns both arts, but below the strong one is placed for debates only. His
            // strength at home stays behind that of his copies.
            foreach (string art in (string[])[strong, weak]) who.Person.learnNewWG(isWG: false, art, 0, isAddBag: true);
        });
        await Enter(first, ContestBoard.Debate);
        Assert.True((await first.Ask(ArtMessages.Place, new() { n = strong, pd_n = "甲", idx = 10, state_type = BattleStateMenu.Debate })).isSuc);
        int equal = 0;
        await world.Change("甲", who =>
        {
            int copies = world.Rules.Debates.StrengthOf(who);
            // Without this difference the test would prove nothing, since both ways of measuring
            // would choose the same opponent.
            Assert.True(copies > who.Power);
            equal = world.Rules.Data.Number($"SELECT max(c) FROM entry WHERE board = {ContestBoard.Debate} AND c <> {who.Id}");
            // The chosen one is as strong as the copies in a debate, and the others are as strong
            // as 甲 at home. Whom he meets therefore shows which of the two strengths was used.
            world.Rules.Data.Change($"UPDATE character SET power = iif(id = {equal}, {copies}, {who.Power}) WHERE id <> {who.Id}");
        });
        Assert.True((await first.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.Debate })).isSuc);
        world.Pass(TimeSpan.FromSeconds(20));
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.Equal(equal, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT r FROM fight")));
    }

    /// <summary>
    /// After three seconds nothing has begun while somebody else is in the game, even though 乙 has
    /// not entered. If nobody else is there, waiting has no use and the bout begins.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public async Task Nobody_waits_long_for_an_opponent_where_nobody_else_is(bool isAnybodyThere, int begun)
    {
        await Enter(first, Realm);
        if (!isAnybodyThere) await world.SeeOff(second);
        Assert.True((await first.Ask(ContestMessages.Wait, new())).isSuc);
        world.Pass(TimeSpan.FromSeconds(3));
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.Equal(begun, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight")));
    }

    [Fact]
    public async Task A_friend_who_stays_away_is_beaten_no_more_often_than_one_who_comes()
    {
        foreach (var who in (Visitor[])[first, second]) await Enter(who, Realm);
        // Nobody else has come so far.
        await world.Rules.Do(() => world.Rules.Data.Change($"DELETE FROM entry WHERE c NOT IN (SELECT id FROM character WHERE name IN ('甲', '乙'))"));
        await world.SeeOff(second);
        // 甲 waits alone five times, but 乙 is put before him in three bouts at most. It is the same
        // limit that holds for two who are both there.
        for (int i = 0; i < 5; i++) await Fight("", first);
        Assert.Equal(3, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight JOIN character ON character.id = r WHERE name = '乙'")));
    }

    [Fact]
    public async Task Whoever_comes_along_to_a_contest_is_as_old_there_as_at_home()
    {
        const string son = "甲小";
        world.Pass(TimeSpan.FromDays(20));
        string face = "";
        await world.Change("甲", who =>
        {
            // The son is 30 in his father's house, and the face below is worked out for the same
            // age. A record that counted his age in another way would show another face.
            who.Save.m_dicPD_SD[son] = world.Rules.Family.Person(son, 30);
            who.Save.m_dicPD_SD[son].borthN = son;
            Assert.Null(who.Person.TakeAlong(son));
            face = VK_TouXiang.GI().Of(son, isFeMale: false, 30);
        });
        await Enter(first, Realm);
        await Fight("", first);
        // There is just this one fight, so the query needs no condition.
        string seen = (await world.Rules.Do(() => world.Rules.Fights.Record(world.Rules.Data.Number($"SELECT id FROM fight"))))!;
        Assert.Equal(face, G_Fun.getObFromJosn<MB_RecData>(seen)!.m_aryInitRoleD.Find(one => one.name == son)!.m_sTouXiang);
    }

    [Fact]
    public async Task Who_rises_and_enters_again_fights_among_his_equals()
    {
        await Enter(first, Realm);
        // One point above the start of the next realm, so he belongs there and no longer on the
        // board he has entered. The later entry decides where he fights.
        await world.Change("甲", who => who.Person.XiuZhenExp = XiuLianJingJie.GI().getJJ4Idx(Realm + 1).from + 1);
        Assert.Null(await Enter(first, Realm + 1));
        await Fight("", first);
        Assert.Equal(Realm + 1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT board FROM fight")));
    }

    [Theory]
    [InlineData(BW_Rank_Ma.Season, Season)]
    [InlineData("", Realm)]
    public async Task Whoever_takes_somebodys_place_fights_among_his_own_equals_though_that_one_had_entered(string type, int own)
    {
        // Time and experience go down together, so the loop serves both kinds of board: 40 days or
        // 40,000 points lead to the higher one, 10 days or 20,000 points to `own`.
        foreach (var (days, experience, board) in new[] { (40, 40_000, own + 1), (10, 20_000, own) }) // the father, and then the son
        {
            await world.Change("甲", who =>
            {
                // The person stays the same but begins a new life at the given time. What the one
                // before him had entered must not decide for him.
                who.Become(who.Person, world.Rules.Clock.Now - (days * Clock.Day));
                who.Person.XiuZhenExp = experience;
            });
            Assert.Null(await Enter(first, board, type));
        }
        await Fight(type, first);
        Assert.Equal(own, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT board FROM fight")));
    }

    [Fact]
    public async Task Nobody_waits_for_ever_or_meets_the_same_one_all_week()
    {
        foreach (var who in (Visitor[])[first, second]) await Enter(who, Realm);
        // Three bouts are what two people may have with each other on one board in a week.
        for (int i = 0; i < 3; i++) await Fight("", first, second);
        Assert.Equal(3, (await Board(first, Realm)).winT + (await Board(second, Realm)).winT);
        foreach (var who in (Visitor[])[first, second]) Assert.True((await who.Ask(ContestMessages.Wait, new())).isSuc);
        await world.Rules.Do(world.Rules.Contests.Pair);
        // Both still wait, in places 0 and 1. Pair leaves them there although nobody else is in
        // the queue.
        Assert.Equal((0, 1), ((await first.Ask(ContestMessages.Queue, new())).idx, (await second.Ask(ContestMessages.Queue, new())).idx));
        // Leaves the queue and comes back three times. Just the first return brings 乙 a message,
        // or he would read the same thing again and again.
        for (int i = 0; i < 3; i++)
        {
            await first.Ask(ContestMessages.Queue, new() { isGone = true });
            Assert.True((await first.Ask(ContestMessages.Wait, new())).isSuc);
        }
        await second.Ask(FightMessages.Seen, new()); // until then he is told nothing else
        Assert.Equal(2, second.Heard.Count(news => news.data?.Contains("碰过三回") == true)); // when he came, and when the other one first did
        foreach (var who in (Visitor[])[first, second]) await Enter(who, ContestBoard.Debate);
        // The debates have their own count, so the two may meet there once more.
        await Fight(BW_Rank_Ma.Debate, first, second); // what they did on another board doesn't count here
        Assert.Equal(1, (await Board(first, ContestBoard.Debate)).winT + (await Board(second, ContestBoard.Debate)).winT);
        foreach (var who in (Visitor[])[first, second]) Assert.True((await who.Ask(ContestMessages.Wait, new())).isSuc);
        world.Pass(TimeSpan.FromSeconds(25)); // the second one has closed his window
        // Asking for the queue is the sign that somebody is still there. 甲 gives it after the 25
        // seconds and 乙 doesn't, so the next Pair sends 乙 away and he reads why.
        await first.Ask(ContestMessages.Queue, new());
        Assert.Equal("队伍散了，请重新排队。", await Gone());

        async Task<string?> Gone()
        {
            await world.Rules.Do(world.Rules.Contests.Pair);
            return (await second.Ask(ContestMessages.Queue, new())).tips;
        }
    }

    [Fact]
    public async Task Whoever_closes_the_page_goes_home_and_nobody_calls_him_onto_the_stage()
    {
        await Enter(first, Realm);
        // A whole game is played here and not just a visitor, because the window and late answers
        // belong to what is tested.
        using var game = await world.PlayApart("甲");
        game.Run(() => BW_Rank_Ma.WS_FreePK_BiWuPiPai());
        Playing.Until(game, () => BW_PiPei_UI_Ma.GI() != null && WaitingMa.GI() == null);
        bool isHeard = false;
        game.Run(() =>
        {
            // The question goes out before Back closes the window, so its answer arrives when the
            // window is no longer there.
            BW_Rank_Ma.WS_FreePK_BiWuPiPaiTime(isInit: false); // this answer comes late
            BW_PiPei_UI_Ma.GI()!.Back();
            // Sent after the other question. Once its answer is there, the late one has been dealt
            // with as well, and the window can be checked.
            LoginMessages.Ping.Ask(_ => isHeard = true);
        });
        Playing.Until(game, () => isHeard);
        game.Run(() => Assert.Null(BW_PiPei_UI_Ma.GI()));
        world.Pass(TimeSpan.FromSeconds(20));
        await world.Rules.Do(world.Rules.Contests.Pair);
        // Twenty seconds are enough for a bout if somebody waits alone. There is none, so closing
        // the page has also taken him out of the queue.
        Assert.Equal(0, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight")));
    }

    [Fact]
    public async Task Whoever_was_away_too_long_does_not_wait_for_ever()
    {
        await Enter(first, Realm);
        using var game = await world.PlayApart("甲");
        game.Run(() => BW_Rank_Ma.WS_FreePK_BiWuPiPai());
        Playing.Until(game, () => BW_PiPei_UI_Ma.GI() != null && WaitingMa.GI() == null);
        // No sign of life reached the server in this time, so Pair takes him out. His game learns
        // it with its next question, closes the window and shows the reason.
        world.Pass(TimeSpan.FromSeconds(30)); // his computer slept
        await world.Rules.Do(world.Rules.Contests.Pair);
        Playing.Until(game, () => BW_PiPei_UI_Ma.GI() == null);
        Assert.Equal("队伍散了，请重新排队。", game.Ui.LastCenterText);
    }

    [Fact]
    public async Task Nobody_fights_who_has_left_the_game_while_he_waited()
    {
        await Enter(first, Realm);
        Assert.True((await first.Ask(ContestMessages.Wait, new())).isSuc);
        await world.SeeOff(first);
        // The time after which somebody alone would get an opponent. As he has left the game, no
        // bout may begin.
        world.Pass(TimeSpan.FromSeconds(20));
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.Equal(0, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight")));
    }

    [Fact]
    public async Task Who_fights_elsewhere_while_he_waits_sends_nobody_else_home()
    {
        world.IsStill = true; // they would have met already
        foreach (var who in (Visitor[])[first, second])
        {
            await Enter(who, Realm);
            Assert.True((await who.Ask(ContestMessages.Wait, new())).isSuc);
        }
        // 乙 begins a duel while he still stands in the queue. Pair then cannot use him, but 甲 must
        // keep his place and not be sent away with him.
        Assert.True((await second.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.QieCuo })).isSuc);
        await world.Rules.Do(world.Rules.Contests.Pair);
        Assert.True((await first.Ask(ContestMessages.Queue, new())).isSuc);
    }

    [Fact]
    public async Task Whoever_grows_after_his_last_bout_passes_none_of_his_equals()
    {
        foreach (var who in (Visitor[])[first, second]) await Enter(who, Realm);
        int[] before = await Ranks();
        // Changes the strength in the table without a bout. The ranks must stay as they were, even
        // with a million against everybody else.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = 1000000 WHERE name = '乙'"));
        world.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(before, await Ranks());

        async Task<int[]> Ranks() => [(await Board(first, Realm)).rank, (await Board(second, Realm)).rank];
    }

    [Fact]
    public async Task Who_is_alone_meets_somebody_absent_ten_times_a_day()
    {
        await Enter(first, Realm);
        // Ten bouts a day are allowed, whether the opponent is there or not. The eleventh wait is
        // refused.
        for (int i = 0; i < 10; i++) await Fight("", first);
        Assert.Equal("今天打够了，明天再来。", (await first.Ask(ContestMessages.Wait, new())).tips);
        var board = await Board(first, Realm);
        // Wins and losses are added because either can happen; together they must be the ten
        // bouts.
        Assert.Equal(10, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT wins + lost FROM entry JOIN character ON character.id = c WHERE name = '甲'")));
        if (board.listMsg.Find(one => one.id == first.Ticket!.id) is { } mine) Assert.Equal(board.winT, mine.winT); // whoever loses most stands on a later page
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_fights_somebody_absent_doesn_t_read_what_that_one_did_afterwards(bool isThere)
    {
        foreach (var who in (Visitor[])[first, second]) Assert.Null(await Enter(who, Realm));
        await world.Rules.Do(() => world.Rules.Data.Change($"DELETE FROM entry WHERE c NOT IN (SELECT id FROM character WHERE name IN ('甲', '乙'))"));
        if (!isThere) await world.SeeOff(second);
        await Fight("", isThere ? [first, second] : [first]);
        // What came of the bout is held back until he has seen it. Without this request the news
        // would be missing.
        await first.Ask(FightMessages.Seen, new());
        var words = world.Rules.Words.系统消息;
        Assert.Contains(first.Heard, news => new[] { "赢", "输" }.SelectMany(end => words[end + (isThere ? "" : "-替身")])
            .Any(text => news.data?.Contains(string.Format((string)text!, "乙")) == true));
    }

    /// <summary>
    /// With 0 days the bout counts in this week, and one of ten is used, which leaves nine. With 7
    /// days it ends in the next week but is still written down for the week in which it began.
    /// </summary>
    [Theory]
    [InlineData(0, "（本周1胜0负，今天还能比9场）")]
    [InlineData(7, "（过了半夜，这一场算在上周：1胜0负）")]
    public async Task Whoever_fights_past_the_week_s_end_reads_in_which_week_it_counts(int days, string score)
    {
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        foreach (var who in (Visitor[])[first, second])
        {
            Assert.Null(await Enter(who, Realm));
            Assert.Null((await who.Ask(ContestMessages.Wait, new())).tips);
        }
        // The bout has to begin before the days pass, so that it lies across the week's end.
        await world.Rules.Do(world.Rules.Contests.Pair);
        world.Pass(TimeSpan.FromDays(days));
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        await first.Ask(FightMessages.Seen, new()); // before that he reads nothing of its end
        Assert.Contains(first.Heard, news => news.data?.Contains(score) == true);
    }

    [Fact]
    public async Task The_weeks_end_pays_what_the_board_has_promised_once()
    {
        // A refusal for age also names the stone that will take him first and when.
        Assert.Equal("你还太年轻了，无法参与比试。住满7天，头一个收你的是初窥界石。", await Enter(first, Season, BW_Rank_Ma.Season));
        world.Pass(TimeSpan.FromDays(7));
        foreach (var who in (Visitor[])[first, second])
        {
            Assert.Equal("这块界石不认你。", await Enter(who, Season + 1, BW_Rank_Ma.Season));
            Assert.Null(await Enter(who, Season, BW_Rank_Ma.Season));
            Assert.Null(await Enter(who, ContestBoard.Debate, BW_Rank_Ma.Debate));
        }
        await Fight(BW_Rank_Ma.Season, first, second);
        await Fight(BW_Rank_Ma.Debate, first, second);
        // Read before the week ends, because this is what the players were shown and what has to
        // be paid.
        var (season, debate) = (await Board(first, Season), await Board(first, ContestBoard.Debate));
        // Rank 1 with one win gives 150 - 10 + 2 = 142 stones, rank 10 without a win gives 50, and
        // from rank 11 on it is 50 whatever was won.
        int promised = season.rank > 10 ? 50 : 150 - (10 * season.rank) + (2 * season.winT);
        // Below rank 20 there are 26 stones. Rank 1 among 20 entrants gives 0.99 × 170 = 168 after
        // cutting off the fraction, and 5 more for each win.
        promised += debate.rank > 20
            ? 26
            : Math.Max(30, (int)((101 - (2 * debate.rank)) / 100f * (debate.sum + 150))) + (5 * debate.winT);
        Assert.Equal(world.Rules.Words.回绝["彩头未到"], (await first.Ask(ContestMessages.Prize)).tips);

        world.Pass(TimeSpan.FromDays(7));
        double before = await Stones("甲");
        // The week is closed by a Tick after its end. Before that the same request was answered
        // with 彩头未到.
        await world.Rules.Do(world.Rules.Tick);
        Assert.True((await first.Ask(ContestMessages.Prize)).isSuc);
        // Looks at whether the news of the day still holds the sign for a prize. Of the last two,
        // the one before fetching has it and the one after doesn't.
        var known = first.Heard.Where(news => news.eTag == DeedMessages.Today.Code)
            .Select(news => G_Fun.getObFromJosn<WS_FreeTodayRC>(news.data!)!.dic.ContainsKey(DoneToday.Won)).ToList();
        Assert.Equal([true, false], known[^2..]); // his game no longer says that something waits
        // A second request gets nothing, and the sum below shows that both boards were paid
        // exactly once.
        Assert.False((await first.Ask(ContestMessages.Prize)).isSuc);
        Assert.Equal(before + promised, await Stones("甲"));
        // The first ten of the board by age also get a title. He has one if his rank was among
        // them and none otherwise.
        await world.Change("甲", who => Assert.Equal(season.rank <= 10, who.Person.m_oCH_D.m_oDic.Count == 1));
        await first.Ask(FightMessages.Seen, new());
        Assert.Equal(season.rank <= 10, first.Heard.Any(msg => msg.data?.Contains("还有称号【") == true)); // nobody else would tell him
        Assert.Equal(2, (await Board(first, Season)).BiWuNum - 1);

        // A prize has to be fetched in the following week. 乙 did not, and he gets nothing now.
        world.Pass(TimeSpan.FromDays(8));
        Assert.False((await second.Ask(ContestMessages.Prize)).isSuc); // too late
        // The title is looked at after a request from him. It was lent for a week and is gone by
        // then.
        await first.Ask(WorldMessages.Base, new());
        await world.Change("甲", who => Assert.Empty(who.Person.m_oCH_D.m_oDic));
    }

    [Fact]
    public async Task Whoever_plays_when_his_first_week_is_over_hears_that_a_stone_knows_him()
    {
        // One minute before seven days are full, so the sign must still be 0. With the next minute
        // it becomes the number of the board that takes him.
        world.Pass(TimeSpan.FromDays(7) - TimeSpan.FromMinutes(1));
        await world.Rules.Do(world.Rules.Tick);
        Assert.Equal(0, await Told());
        world.Pass(TimeSpan.FromMinutes(1)); // it is noon
        // Several ticks, so the test does not depend on the very first one telling him.
        for (int second = 0; second < 10; second++) await world.Rules.Do(world.Rules.Tick);
        Assert.Equal(Season, await Told());

        // A request lets the news arrive; the last one of this kind counts, because it replaces
        // what earlier ones said.
        async Task<int> Told()
        {
            await first.Ask(EncounterMessages.List);
            return G_Fun.getObFromJosn<WS_FreeTodayRC>(first.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!)!.dic[DoneToday.Season];
        }
    }

    [Theory, InlineData(21), InlineData(400)]
    public async Task Whoever_comes_later_finds_others_of_his_age_too(int days)
    {
        // The board is looked at right at the beginning, so the later visit isn't the first one to
        // it.
        await Board(first, Season);
        world.Pass(TimeSpan.FromDays(days));
        var late = await Competitor("丙", 9000);
        world.Pass(TimeSpan.FromDays(7));
        Assert.Null(await Enter(late, Season, BW_Rank_Ma.Season));
        var board = await Board(late, Season);
        Assert.True(board.sum > 10, $"{board.sum}");
        // Everybody on this board must have an age that belongs there. Those who were young at the
        // first look are too old after 21 or 400 days, so others have to have taken their places.
        Assert.All(board.listMsg, one => Assert.InRange(one.daoling, 7, 29));
    }

    [Fact]
    public async Task A_season_pays_everybody_what_his_boards_have_said()
    {
        // Opens a session with the tables of the upper world, which the play below needs beside
        // the rules.
        using var tables = Session.Open(world: World.Above);
        tables.StartGame();
        // `new` looks for a type, so this is the class Season and not the constant above. The play
        // gets its own means to move the clock and to pair, and what it returns must be empty.
        Assert.Equal([], await new Season(world.Settings, tables, world.Pass, () => world.Rules.Do(world.Rules.Contests.Pair)).Play(5, 2));
    }

    [Fact]
    public async Task Sects_go_to_war_by_their_members()
    {
        // Realm and stones are set first, because Found goes through with them.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.m_uJJ_Idx) = (40_000, 9));
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 1000));
        Assert.Equal("只有宗主或副宗主可以报名。", (await first.Ask(ContestMessages.EnterSect)).tips);
        Assert.Null((await first.Ask(SectMessages.Found, new() { name = "闲云" })).tips);
        // Having a sect isn't enough; it has to be entered before its members can wait.
        Assert.Equal("你还没有报名。", (await first.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.SectWar })).tips);
        Assert.True((await first.Ask(ContestMessages.EnterSect)).isSuc);
        await Fight(BW_Rank_Ma.SectWar, first);
        var sect = Assert.Single((await Board(second, ContestBoard.SectWar)).listMsg);
        // The row stands for the sect and not for a person: id is 0, nick is its name, and zm_zw
        // holds the name of its head.
        Assert.Equal((0, "闲云", "甲", 1), (sect.id, sect.nick, sect.zm_zw, sect.winT + sect.lostT));
        // The same board with zm_id lists the members, and there zm_zw is the office.
        var member = Assert.Single((await second.Ask(ContestMessages.Board, new() { idx = ContestBoard.SectWar, zm_id = sect.zm_id, page = 1 })).listMsg);
        // A member's share is 65 for each win, so 65 or 0 after one bout. With a single member the
        // sect has the same sum.
        Assert.Equal((first.Ticket!.id, "宗主", sect.winT * 65, sect.zm_pd_ls),
            (member.id, member.zm_zw, member.zm_pd_ls, member.zm_pd_ls));
        // Puts 甲 in another world than the reader. His bout must still be found there.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET world = (SELECT id FROM world WHERE area = 5965) WHERE name = '甲'"));
        Assert.Single((await second.Ask(ContestMessages.Bouts, new() { id = member.id, page = 1, nick = "甲" })).listMsg); // a sect has people of several homes
    }

    /// <summary>
    /// Goes through the four answers in order: no sect, a sect that isn't entered, where he reads
    /// who can do it, and after the head has entered it he may wait.
    /// </summary>
    [Fact]
    public async Task Whoever_does_not_lead_his_sect_reads_who_can_enter_it()
    {
        async Task<string?> Wait() => (await second.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.SectWar })).tips;
        await world.Change("甲", head => (head.Person.XiuZhenExp, head.Person.m_uJJ_Idx) = (40_000, 9));
        await world.Change("甲", head => head.Person.addGoods4Bag("灵石", 1000));
        Assert.Null((await first.Ask(SectMessages.Found, new() { name = "闲云" })).tips);
        Assert.Equal("你还没有宗门。", await Wait());
        Assert.True((await second.Ask(SectMessages.Join, new() { zm_id = (await first.Ask(SectMessages.Look, new())).zm_rc.zm_id })).isSuc);
        Assert.Contains("归宗主和副宗主", await Wait());
        Assert.Null((await first.Ask(ContestMessages.EnterSect)).tips);
        Assert.Null(await Wait());
    }

    [Fact]
    public async Task Whoever_belongs_to_the_old_sect_reads_that_it_goes_to_no_war()
    {
        // In a fresh world the list has one sect, which nobody founded during the test. Single
        // would fail if there were more.
        int old = (await first.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc.Single().id;
        Assert.True((await first.Ask(SectMessages.Join, new() { zm_id = old })).isSuc);
        // Both ways to a war have to give the same reason, and not tell him to ask a head who
        // could not enter it either.
        foreach (string? tips in new[] { (await first.Ask(ContestMessages.EnterSect)).tips, (await first.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.SectWar })).tips })
            Assert.Contains("不打仗", tips);
        var known = first.Heard.Last(news => news.eTag == DeedMessages.Today.Code);
        // The game learns it with the news of the day too, so it can know before he asks.
        Assert.Equal(1, G_Fun.getObFromJosn<WS_FreeTodayRC>(known.data!)!.dic[DoneToday.PeacefulSect]);
    }

    [Fact]
    public async Task Whoever_fought_for_a_sect_has_his_prize_though_its_last_member_leaves()
    {
        await world.Change("甲", head => (head.Person.XiuZhenExp, head.Person.m_uJJ_Idx) = (40_000, 9));
        await world.Change("甲", head => head.Person.addGoods4Bag("灵石", 2000));
        Assert.Null((await first.Ask(SectMessages.Found, new() { name = "闲云" })).tips);
        int sect = (await first.Ask(SectMessages.Look, new())).zm_rc.zm_id;
        Assert.Null((await first.Ask(ContestMessages.EnterSect)).tips);
        var third = await Competitor("丙", 8000);
        Assert.True((await third.Ask(SectMessages.Join, new() { zm_id = sect })).isSuc);
        await Fight(BW_Rank_Ma.SectWar, third);
        // The prize depends on wins and the result is open, so one win is written for whoever
        // fought.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE entry SET wins = 1 WHERE board = {ContestBoard.SectWar}")); // whoever won
        // The head goes last, and with him the sect ends. Joining it is refused afterwards, and
        // its name is free again in the same week.
        foreach (var member in new[] { third, first }) Assert.True((await member.Ask(SectMessages.Leave, new())).isSuc);
        Assert.NotNull((await second.Ask(SectMessages.Join, new() { zm_id = sect, isCheck = true })).tips);
        Assert.Null((await first.Ask(SectMessages.Found, new() { name = "闲云" })).tips);
        world.Pass(TimeSpan.FromDays(7));
        // The sect no longer exists, but what 丙 has earned for it is still paid.
        Assert.Null((await third.Ask(ContestMessages.Prize)).tips);

        await world.Change("甲", head => head.Person.addGoods4Bag("灵石", 2000));
        Assert.Null((await first.Ask(ContestMessages.EnterSect)).tips);
        Assert.True((await first.Ask(SectMessages.Leave, new())).isSuc);
        Assert.Null((await first.Ask(SectMessages.Found, new() { name = "闲云" })).tips); // as often as he likes
    }

    [Fact]
    public async Task Nobody_fights_for_two_sects_in_one_week()
    {
        int[] sects = new int[2];
        // Index gives each visitor with his position, which chooses the name and the sect.
        foreach (var (i, who) in new[] { first, second }.Index())
        {
            await world.Change(i == 0 ? "甲" : "乙", head => (head.Person.XiuZhenExp, head.Person.m_uJJ_Idx) = (40_000, 9));
            await world.Change(i == 0 ? "甲" : "乙", head => head.Person.addGoods4Bag("灵石", 1000));
            Assert.Null((await who.Ask(SectMessages.Found, new() { name = i == 0 ? "闲云" : "野鹤" })).tips);
            sects[i] = (await who.Ask(SectMessages.Look, new())).zm_rc.zm_id;
            Assert.Null((await who.Ask(ContestMessages.EnterSect)).tips);
        }
        var third = await Competitor("丙", 8000);
        Assert.True((await third.Ask(SectMessages.Join, new() { zm_id = sects[0] })).isSuc);
        await Fight(BW_Rank_Ma.SectWar, third);
        Assert.True((await third.Ask(SectMessages.Leave, new())).isSuc);
        Assert.True((await third.Ask(SectMessages.Join, new() { zm_id = sects[1] })).isSuc);
        // 丙 has changed his sect, but he has fought for 闲云 this week. The refusal names the sect
        // he is bound to.
        Assert.Contains("闲云", (await third.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.SectWar })).tips);
        await Board(second, ContestBoard.SectWar);
        var bouts = await second.Ask(ContestMessages.Bouts, new() { id = third.Ticket!.id, page = 1, nick = "丙" });
        Assert.Equal("闲云", Assert.Single(bouts.listMsg).l_zm_name); // for whom he fought, and not where he has gone since
        world.Pass(TimeSpan.FromDays(7));
        // An entry holds for one week, so the head has to enter the sect again before 丙 can wait
        // for it.
        Assert.Null((await second.Ask(ContestMessages.EnterSect)).tips);
        Assert.Null((await third.Ask(ContestMessages.Wait, new() { type = BW_Rank_Ma.SectWar })).tips);
    }
}
