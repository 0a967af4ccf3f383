/*
 * Plays chat, friendship and gifts through the requests a player's game would send, against the
 * world that WorldTests provides. Begin brings in 甲 and 乙 as `one` and `other`; Say speaks as
 * `one`, Heard reads a channel as whoever is passed, and BecomeFriends makes `one` the pupil and
 * `other` the master. What the server sends unasked gathers in a visitor's Heard list, so tests
 * put another request before they look there. Reading a channel also marks it as read, which makes
 * the order of Heard and Unread part of several tests. Waiting is done by moving the world's
 * clock, and direct access to the rules goes through world.Rules.Do.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What people say to each other, and to whom.</summary>
public sealed class ChatTests : WorldTests
{
    /// <summary>
    /// Begin fills both before a test uses them. Tests that close the world or see somebody off put
    /// a new Visitor here, because Say and BecomeFriends work with whatever these fields hold.
    /// </summary>
    Visitor one = null!, other = null!;

    /// <summary>
    /// The tuple is evaluated from left to right, so 乙 arrives after 甲 and his arrival is the
    /// newest line in the world channel.
    /// </summary>
    protected override async Task Begin() => (one, other) = (await world.Guest("甲"), await world.Guest("乙"));

    /// <summary>
    /// Asks for a channel's lines and keeps their words, the newest at the end, which is why
    /// callers look at [^1]. For a talk between friends `with` is the id of the other one. The
    /// request has an effect: what `who` has read this way no longer counts as unread for him.
    /// </summary>
    static async Task<List<string?>> Heard(Visitor who, ChatMode channel, int with = 0, int after = 0) =>
        (await who.Ask(ChatMessages.Lines, new() { m_oE = channel, to_id = with, startNum = after })).list_h.ConvertAll(line => line.c);

    /// <summary>
    /// Speaks as `one` and gives back the whole reply, so that a test can look at isSuc, at the
    /// refusal in tips or at the line as it was accepted.
    /// </summary>
    async Task<WS_FreeSendChatMsgRC> Say(string text, ChatMode channel = ChatMode.World, int with = 0)
    {
        // A second message without a pause is refused, so the clock moves first. Sixty calls
        // therefore take 180 seconds of the world's time, which stays well inside one day.
        world.Pass(TimeSpan.FromSeconds(3));
        return await one.Ask(ChatMessages.Say, new() { m_oE = channel, c = text, to_id = with });
    }

    /// <summary>
    /// `other` asks for his code and `one` enters it, which makes `one` the pupil. The direction
    /// matters to whoever uses this: the master is told of the pupil's progress, and the pupil gets
    /// the stones. It can be called again after the two have parted.
    /// </summary>
    async Task BecomeFriends()
    {
        string code = (await other.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        Assert.True((await one.Ask(FriendMessages.Guide, new() { jym = code })).isSuc);
    }

    /// <summary>
    /// The twenty lines are there although neither guest has spoken. The last one names 乙 because
    /// Begin brought him in second.
    /// </summary>
    [Fact]
    public async Task A_fresh_world_talks_and_whoever_arrives_is_announced()
    {
        var lines = await Heard(one, ChatMode.World);
        Assert.Equal(20, lines.Count);
        Assert.Contains("乙", lines[^1]);
    }

    [Fact]
    public async Task Nobody_repeats_himself_because_others_talk_a_lot()
    {
        world.Pass(TimeSpan.FromHours(10));
        // Taken before anybody speaks again. SaidAgain counts up to this moment, so that lines
        // from the two minutes added later cannot disturb the result.
        int evening = await world.Rules.Do(() => world.Rules.Clock.Now);
        await world.Rules.Do(() =>
        {
            world.Rules.Chat.Pass();
            // The announcements must go to the world in which 甲 lives, because the query below
            // counts the lines of that world.
            int home = world.Rules.Data.Number($"SELECT world FROM character WHERE name = '甲'");
            // Makes sure that there was something to lose. Without it the zero at the end would
            // also come out if nobody had spoken in the ten hours.
            Assert.True(SaidAgain() > 0);
            world.Rules.Happen(call => { for (int i = 0; i < 200; i++) world.Rules.Chat.Announce(call, home, "有人来了。"); });
        });
        world.Pass(TimeSpan.FromMinutes(2));
        await world.Rules.Do(world.Rules.Chat.Pass);
        // After 200 announcements and another Pass the lines of the evening have gone from the
        // table, and none may have been written anew with a time up to that evening.
        Assert.Equal(0, await world.Rules.Do(SaidAgain));

        // Counts world lines of 甲's home that belong to no account and don't come from 系统. A scope
        // is the letter w followed by the world's id, so world 7 would be 'w7'.
        int SaidAgain() => world.Rules.Data.Number($"""
            SELECT count(*) FROM line JOIN character ON scope = 'w' || world AND character.name = '甲'
            WHERE channel = {(int)ChatMode.World} AND line.account = 0 AND line.name <> '系统' AND t <= {evening}
            """);
    }

    /// <summary>
    /// The rows show what is done to the words: blanks at the ends go, square brackets become their
    /// full-width forms so that they no longer make a tag, and the line separator and the mark that
    /// turns the direction of writing are dropped. A tab alone leaves nothing, and then there is no
    /// line.
    /// </summary>
    [Theory]
    [InlineData(" 谁在？ ", "谁在？")]
    [InlineData("[url=x]点我[/url]\n", "［url=x］点我［/url］")]
    [InlineData("走了\u2028系统：甲走了\u202E", "走了系统：甲走了")]
    [InlineData("\t", null)]
    public async Task Words_are_only_words(string said, string? heard)
    {
        Assert.Equal(heard, (await Say(said)).one?.c);
        // What the speaker gets back and what others read have to be the same text. With null no
        // line was made, and the last one in the channel would be somebody else's.
        if (heard != null) Assert.Equal(heard, (await Heard(other, ChatMode.World))[^1]);
    }

    /// <summary>
    /// Nobody has become friends or joined a sect here, so the four channels refuse for their own
    /// reasons. The friends' channel gives the same answer to people who never were friends as to
    /// those who have parted.
    /// </summary>
    [Theory]
    [InlineData(ChatMode.SystemE, "请切换到世界频道再发送。")]
    [InlineData(ChatMode.ZhengYi, "请切换到世界频道再发送。")]
    [InlineData(ChatMode.ShiTu, "信走到半路，自己折回来了。你们已经断了交。")]
    [InlineData(ChatMode.ZongMen, "你还没有宗门，话说给谁听呢。")]
    public async Task Where_one_has_no_part_one_cannot_speak(ChatMode channel, string refused) =>
        Assert.Equal(refused, (await Say("喂", channel, other.Ticket!.id)).tips);

    [Fact]
    public async Task Two_friends_talk_alone()
    {
        await BecomeFriends();
        var stranger = await world.Guest("丙");
        Assert.True((await Say("借点盐", ChatMode.ShiTu, other.Ticket!.id)).isSuc);
        // One line comes from the friendship and one is the request for salt, which makes two in
        // `st`.
        Assert.Equal(2, (await other.Ask(ChatMessages.Unread, new())).st); // a pupil has bowed first
        // Reading the talk is what brings `st` down to 0 in the next request.
        Assert.Equal("借点盐", (await Heard(other, ChatMode.ShiTu, one.Ticket!.id))[^1]);
        Assert.Equal(0, (await other.Ask(ChatMessages.Unread, new())).st);
        // The stranger names the same partner as 乙 did and still finds nothing, because a talk
        // belongs to the reader and the partner together.
        Assert.Empty(await Heard(stranger, ChatMode.ShiTu, one.Ticket!.id));
    }

    [Fact]
    public async Task Nobody_speaks_without_a_pause_or_more_than_sixty_times_a_day()
    {
        await Say("一");
        // Asks directly, since Say would move the clock by three seconds and the message would be
        // accepted.
        Assert.False((await one.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "二" })).isSuc);
        // The first message and these 59 make sixty. The refused one in between has not been
        // counted, or the last of these would fail.
        for (int i = 0; i < 59; i++) Assert.True((await Say("三")).isSuc);
        // ChatTime is what is left for today: 60 allowed less 60 sent gives 0.
        Assert.Equal(0, (await one.Ask(WorldMessages.Base, new())).ChatTime);
        Assert.Equal("发送次数已经用完。", (await Say("四")).tips);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Say("五")).isSuc);
    }

    /// <summary>
    /// A notice says that there is something to read. As long as 乙 has not read, the second line
    /// brings no further one.
    /// </summary>
    [Fact]
    public async Task News_come_at_once_and_then_seldom_unless_one_reads_along()
    {
        await Say("一");
        await Say("二");
        // The request gives the notices that were sent before it time to reach other.Heard before
        // they are counted.
        await other.Ask(LoginMessages.Ping);
        Assert.Single(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushChatMode);
        // Reading opens the way for the next notice: the count goes from one to two after the
        // third line.
        await Heard(other, ChatMode.World);
        await Say("三");
        await other.Ask(LoginMessages.Ping);
        Assert.Equal(2, other.Heard.Count(msg => msg.eTag == WS_Enum.WS_FreeFlushChatMode));
        Assert.DoesNotContain(one.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushChatMode && msg.tag > 0);
    }

    [Fact]
    public async Task Unread_lines_are_those_of_others_after_the_last_known()
    {
        // The newest line that `one` knows before he speaks. Both visitors send it below as their
        // last known one, so that the same numbers have to give different answers.
        int last = (await one.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World })).list_h[^1].c_id;
        await Say("一");
        await Say("二");
        int drawn = (await one.Ask(ChatMessages.Unread, new())).startNum;
        var known = new WS_FreeGetChatNumC { startNum = drawn, w = last };
        // The two lines after `last` are from 甲. He gets 0 for them and 乙 gets 2.
        Assert.Equal((0, 2), ((await one.Ask(ChatMessages.Unread, known)).w, (await other.Ask(ChatMessages.Unread, known)).w));
        // A startNum one above the number the server gave cannot come from this state of the chat,
        // and the reply tells the game to clear what it has kept.
        Assert.True((await other.Ask(ChatMessages.Unread, new() { startNum = drawn + 1 })).needClearFS);
    }

    /// <summary>
    /// With true the first connection stays open while the second one comes; with false it has been
    /// closed before the new line is said. What has been read must be known to the server in both
    /// cases.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task What_somebody_has_read_stays_read_on_another_computer(bool isStillHere)
    {
        await Say("一");
        // Both channels are read, so that nothing older is left and the one unread line at the end
        // can only be 二.
        foreach (var channel in (ChatMode[])[ChatMode.World, ChatMode.SystemE]) await Heard(other, channel);
        if (!isStillHere) await world.SeeOff(other);
        await Say("二");
        // The same name on a new connection. Come and Enter have to follow in this order before he
        // asks for anything.
        var elsewhere = await world.Visitor("乙");
        await elsewhere.Come();
        await elsewhere.Enter();
        Assert.Equal(1, (await elsewhere.Ask(ChatMessages.Unread, new())).w);
    }

    [Fact]
    public async Task What_was_said_before_somebody_came_is_not_unread()
    {
        await Say("一");
        // Puts a minute between the line and the arrival, so that the two don't carry the same
        // time.
        world.Pass(TimeSpan.FromMinutes(1));
        var newcomer = await world.Guest("丙");
        Assert.Equal(1, (await newcomer.Ask(ChatMessages.Unread, new())).w); // that he has come
        await Say("二");
        Assert.Equal(2, (await newcomer.Ask(ChatMessages.Unread, new())).w);
    }

    [Fact]
    public async Task Five_who_agree_silence_somebody_for_a_day()
    {
        var judges = new List<Visitor>();
        for (int i = 0; i < 5; i++) judges.Add(await world.Guest("邻" + i));
        // A reporter must have lived here for a whole day. The refusal must not count as his
        // report either, since the same judge reports successfully below.
        Assert.Contains("先住满一天", (await judges[0].Ask(ChatMessages.Report, new() { id = one.Ticket!.id })).tips);
        world.Pass(TimeSpan.FromDays(2));
        foreach (var judge in judges)
        {
            // Speaking comes before the report in each round. In the fifth round four reports are
            // in and 甲 can still speak, so four are too few.
            Assert.True((await Say("骂人的话")).isSuc);
            Assert.True((await judge.Ask(ChatMessages.Report, new() { id = one.Ticket!.id })).isSuc);
        }
        Assert.Equal("你的声音给扣在木牌后头了，到日子来领。", (await Say("喂")).tips);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Say("喂")).isSuc);
    }

    [Fact]
    public async Task Who_finds_fault_with_everybody_is_silent_for_a_day()
    {
        await one.Ask(BoardMessages.Power, new() { page = 1 }); // now the neighbours live there
        // Pages 2 and 3 together have to give at least eleven ids: ten are reported at once and
        // the eleventh later.
        int[] neighbours = [.. (await one.Ask(BoardMessages.Power, new() { page = 2 })).list
            .Concat((await one.Ask(BoardMessages.Power, new() { page = 3 })).list).Select(who => who.id)];
        world.Pass(TimeSpan.FromDays(2));
        foreach (int neighbour in neighbours[..10])
            Assert.True((await one.Ask(ChatMessages.Report, new() { id = neighbour })).isSuc);
        Assert.True((await Say("喂")).isSuc);
        // Eight days later the first ten still count. The eleventh report brings the silence on
        // the one who reports, and it lasts a day.
        world.Pass(TimeSpan.FromDays(8));
        Assert.True((await one.Ask(ChatMessages.Report, new() { id = neighbours[10] })).isSuc);
        Assert.False((await Say("喂")).isSuc);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Say("喂")).isSuc);
    }

    [Fact]
    public async Task Whoever_reports_somebody_after_his_housemate_reads_that_it_was_that_one()
    {
        var third = await world.Guest("丙");
        world.Pass(TimeSpan.FromDays(2));
        // Calls the rules directly, because both reports have to come over the same address, which
        // makes the two one household. A refusal arrives as an exception that carries its reply,
        // so both ways end in tips, and null means that the report was taken.
        Task<string?> Report(Visitor who) => world.Rules.Do(() =>
        {
            var line = Rehearsal.Nowhere(world.Rules, System.Net.IPAddress.Parse("192.0.2.7"));
            try { return world.Rules.Chat.Report(new(world.Rules, new(who.Ticket!, line, half: 0, lastTag: 0)), new() { id = third.Ticket!.id }).tips; }
            catch (Refused no) { return no.Reply.tips; }
        });
        Assert.Null(await Report(one));
        // 乙 has not reported anybody himself, but his housemate has. 甲 gets another answer below,
        // because the first report was his own.
        Assert.StartsWith("你们那一屋", await Report(other));
        Assert.StartsWith("这个人你", await Report(one));
    }

    [Fact]
    public async Task Friends_find_each_other_by_a_code_and_part_for_fifty_stones()
    {
        string code = (await other.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        // Asks with isPre what a code would bring, without making a friendship. Lower case shows
        // that the case of the letters doesn't matter. The pattern `is var told` matches whatever
        // comes and serves to give the reply a name inside the expression.
        async Task<(string?, int)> Promise() =>
            await one.Ask(FriendMessages.Guide, new() { isPre = true, jym = code.ToLowerInvariant() }) is var told ? (told.nick, told.luck) : default;
        Assert.Equal(("乙", 3), await Promise());
        Assert.StartsWith("陆姑姑看看你", (await other.Ask(FriendMessages.Guide, new() { jym = code })).tips);
        Assert.StartsWith("陆姑姑把纸条", (await one.Ask(FriendMessages.Guide, new() { jym = "??????" })).tips);
        await BecomeFriends();
        Assert.Contains(one.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushGoods4Game && msg.data!.Contains("奇缘石"));

        string own = (await one.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        // The refusal below speaks of 甲 as 她, so the word must follow the person as she is now.
        await world.Change("甲", who => who.Person.isFeMale = true);
        Assert.Equal("论起来，她是你门下的。", (await other.Ask(FriendMessages.Guide, new() { jym = own })).tips); // a circle
        var friends = (await one.Ask(FriendMessages.Friends, new() { page = 1 })).list;
        // The pattern also demands that the list has exactly one entry.
        Assert.True(friends is [{ nick: "乙", msgC: { isShiFu: true, isChuShi: false } }]);

        Assert.StartsWith("灵石不够", (await one.Ask(FriendMessages.Part, new() { id = other.Ticket!.id })).tips);
        // The refused parting has changed nothing, and 乙 still has his friend.
        Assert.Single((await other.Ask(FriendMessages.Friends, new())).list);

        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 50));
        Assert.True((await one.Ask(FriendMessages.Part, new() { id = other.Ticket!.id })).isSuc);
        Assert.Empty((await other.Ask(FriendMessages.Friends, new())).list);
        Assert.Contains("断了交", (await other.Ask(FriendMessages.Give, new() { o_id = one.Ticket!.id, n = "半个馒头" })).tips); // his page may still be open
        Assert.Contains(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("和你断了交"));
        // The luck was 3 before the first friendship and is 0 now, so the second one brings no
        // stones. The three that are counted at the end all come from the first.
        Assert.Equal(("乙", 0), await Promise());
        await BecomeFriends();
        await world.Change("甲", who => Assert.Equal(3, who.Person.getGoodNum("奇缘石"))); // nobody goes and comes for presents
    }

    [Fact]
    public async Task Whoever_has_parted_from_somebody_isn_t_won_back_without_a_word()
    {
        await BecomeFriends();
        // Both codes are taken before the two part, to show that what 乙 already holds doesn't help
        // him afterwards.
        string? slip = (await one.Ask(FriendMessages.Guide, new() { isGet = true })).jym, invitation = (await one.Ask(GiftMessages.Invitation)).yqm;
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("灵石", 50);
            who.Person.isFeMale = true;
        });
        Assert.True((await one.Ask(FriendMessages.Part, new() { id = other.Ticket!.id })).isSuc);
        const string refused = "甲和你断了交。想和好，得等她来写你的码。";
        // Two ways lead to a friendship, the invitation and the slip, and both have to refuse with
        // the same words.
        Assert.Equal((refused, refused),
            ((await other.Ask(GiftMessages.Invited, new() { yqm = invitation })).tips, (await other.Ask(FriendMessages.Guide, new() { jym = slip })).tips));
        Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = (await other.Ask(GiftMessages.Invitation)).yqm })).isSuc); // she takes the step
        Assert.Single((await other.Ask(FriendMessages.Friends, new())).list);

        // Now 乙 is the one who leaves. He may come back with 甲's old invitation, because the one
        // who left takes the step himself and her earlier parting was settled when she returned.
        await world.Change("乙", who => who.Person.addGoods4Bag("灵石", 50));
        Assert.True((await other.Ask(FriendMessages.Part, new() { id = one.Ticket!.id })).isSuc);
        Assert.True((await other.Ask(GiftMessages.Invited, new() { yqm = invitation })).isSuc); // and is forgiven for the first time
    }

    [Fact]
    public async Task Both_read_when_a_pupil_has_learned_all_that_his_master_knew()
    {
        await BecomeFriends();
        // Lifts 甲 to the upper end of a realm, lets 乙 collect his news and returns whatever he has
        // been told so far in one string. The text grows from call to call, so a word found once
        // stays in later results.
        async Task<string> Grow(int realm)
        {
            await world.Rules.Do(() => world.Rules.Happen(call =>
                call.Change(world.Rules.Characters.Find(world.Rules.Find(one.Ticket!.id)!.Character)!, who => who.XiuZhenExp = XiuLianJingJie.GI().getJJ4Idx(realm).to)));
            await other.Ask(LoginMessages.Ping);
            return string.Concat(other.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat).Select(msg => msg.data));
        }
        const string asFriend = "甲的修真又上了一境";
        Assert.DoesNotContain("出师", await Grow(2));
        string told = await Grow(3);
        // As the string holds the news of realm 2 as well, this also shows that the ordinary
        // message did not come there. It appears after the master has nothing left to teach, at
        // realm 4.
        Assert.True(told.Contains("出师") && !told.Contains(asFriend)); // his master reads it once
        Assert.Contains(asFriend, await Grow(4));
        await one.Ask(LoginMessages.Ping);
        Assert.Contains(one.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("乙说，会的都教给你了"));
        Assert.True((await other.Ask(FriendMessages.Friends, new())).list.Single().msgC.isChuShi);
    }

    [Fact]
    public async Task Nobody_reads_the_same_words_again_because_the_world_was_closed_in_between()
    {
        Task<string> Tell() => world.Rules.Do(() => world.Rules.Words.News("落地", "小满"));
        string last = await Tell();
        await world.Restart();
        // What was said last must be known after the restart, or the same words could come again.
        Assert.NotEqual(last, await Tell());
    }

    [Fact]
    public async Task Whoever_was_away_reads_who_came_by_his_invitation_and_that_a_friend_has_left()
    {
        string? invitation = (await other.Ask(GiftMessages.Invitation)).yqm;
        await BecomeFriends();
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 50));
        // Closes the world for both. 甲 returns and acts while 乙 stays away, so 乙 can learn of it
        // only from the lines kept for him.
        await world.Restart();
        one = await world.Visitor("甲");
        await one.Come();
        await one.Enter();
        Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = invitation })).isSuc);
        Assert.True((await one.Ask(FriendMessages.Part, new() { id = other.Ticket!.id })).isSuc);
        other = await world.Visitor("乙");
        await other.Come();
        await other.Enter();
        var told = (await other.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h;
        // The expected lines are made by the same Words.News, and their order is that of the
        // events: the invitation first, then the parting.
        Assert.Equal([world.Rules.Words.News("带人", "甲", 20), world.Rules.Words.News("断交", "甲")], told.Select(line => line.c));
    }

    [Fact]
    public async Task Whoever_was_away_reads_that_he_has_a_friend_whom_another_one_had_brought()
    {
        var third = await world.Guest("丙");
        // 甲 has already been brought by 丙. The invitation of 乙 therefore makes a friend and
        // nothing more, which gives the line 结友 and not 带人.
        await one.Ask(GiftMessages.Invited, new() { yqm = (await third.Ask(GiftMessages.Invitation)).yqm });
        string? invitation = (await other.Ask(GiftMessages.Invitation)).yqm;
        await world.SeeOff(other);
        Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = invitation })).isSuc);
        other = await world.Visitor("乙");
        await other.Come();
        await other.Enter();
        Assert.Equal(world.Rules.Words.News("结友", "甲"), (await other.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h.Single().c);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_finds_a_friend_while_he_is_out_is_not_sent_to_letters_that_lie_at_home(bool isOnSummit)
    {
        // Both codes have to be fetched before 乙 sets out, since they are used while he is in the
        // other realm.
        string? invitation = (await other.Ask(GiftMessages.Invitation)).yqm, slip = (await other.Ask(FriendMessages.Guide, new() { isGet = true })).jym;
        if (isOnSummit) await other.Ask(RealmMessages.Summit);
        else await world.GoDown(other);
        await other.Ask(RealmMessages.Cross, new() { isToFS = isOnSummit });
        await other.Come(world.Rules.OtherRealm);
        // After the crossing he must be received there in the way that fits how he left, with
        // Enter from the summit and with Child otherwise.
        if (isOnSummit) await other.Enter();
        else await other.Ask(RealmMessages.Child);
        Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = invitation })).isSuc);
        Assert.True((await one.Ask(FriendMessages.Guide, new() { jym = slip })).isSuc);
        await other.Ask(ChatMessages.Unread, new());
        var told = other.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("师徒")).ToList();
        // Two things happen, the invitation and the slip, but he is told of master and pupil once,
        // with a hint to wait until he is home.
        Assert.Contains("等你回了家", Assert.Single(told).data);
    }

    [Fact]
    public async Task Whoever_is_out_hears_that_a_letter_waits_at_home_and_not_of_each_that_follows()
    {
        await BecomeFriends();
        // Reads the line that came with the friendship, so that it isn't what the notices below
        // are about.
        await Heard(other, ChatMode.ShiTu, one.Ticket!.id);
        await world.GoDown(other);
        await other.Ask(RealmMessages.Cross, new() { isToFS = false });
        await other.Come(world.Rules.OtherRealm);
        await other.Ask(RealmMessages.Child);
        for (int i = 0; i < 3; i++) Assert.True((await Say("吃了没有", ChatMode.ShiTu, other.Ticket!.id)).isSuc);
        await world.Change("甲", who => who.Person.addGoods4Bag("半个馒头", 1));
        Assert.True((await one.Ask(FriendMessages.Give, new() { o_id = other.Ticket!.id, n = "半个馒头" })).isSuc);
        // Three letters and a gift give one notice. Two hours later the next letter gives another,
        // and Told counts from the beginning, so it returns 2.
        Assert.Equal(1, await Told());
        world.Pass(TimeSpan.FromHours(2));
        Assert.True((await Say("喂", ChatMode.ShiTu, other.Ticket!.id)).isSuc);
        Assert.Equal(2, await Told());

        async Task<int> Told()
        {
            await other.Ask(ChatMessages.Unread, new());
            return other.Heard.Count(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("等你回了家"));
        }
    }

    [Fact]
    public async Task Whoever_brought_a_friend_reads_his_name_and_not_that_of_a_relative_whom_he_plays()
    {
        // 甲 now plays somebody else of his family, but the message has to name 甲.
        await world.GoDown(one);
        Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = (await other.Ask(GiftMessages.Invitation)).yqm })).isSuc);
        await other.Ask(LoginMessages.Ping);
        Assert.Contains(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("甲报了你的码"));
    }

    [Fact]
    public async Task A_friend_gets_half_a_bun_once_a_day_and_hears_from_whom()
    {
        const string Bun = "半个馒头";
        await BecomeFriends();
        await world.Change("甲", who => who.Person.addGoods4Bag(Bun, 3));
        // Nothing is asked until Give is called, and each call is a new gift. The second one on
        // the same day is refused.
        Task<WS_NormalRC> Give() => one.Ask(FriendMessages.Give, new() { o_id = other.Ticket!.id, n = Bun });
        Assert.True((await Give()).isSuc);
        Assert.False((await Give()).isSuc);
        await other.Ask(ChatMessages.Unread, new());
        Assert.Contains(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("【半个馒头】") && msg.data.Contains('甲'));
        Assert.Contains(Bun, (await Heard(other, ChatMode.ShiTu, with: one.Ticket!.id))[^1]); // who wasn't there finds it too
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Give()).isSuc);
        // Of three buns two were given, so 甲 keeps one and 乙 has two. The refused gift took
        // nothing.
        await world.Change("甲", who => Assert.Equal(1, who.Person.getGoodNum(Bun)));
        await world.Change("乙", who => Assert.Equal(2, who.Person.getGoodNum(Bun)));
    }

    [Fact]
    public async Task A_pill_that_somebody_has_brewed_well_is_as_good_in_the_hands_of_his_friend()
    {
        const string pill = "养气丹+2";
        await BecomeFriends();
        // The 3 is found again as lv on the other side. A gift that carried just name and number
        // would lose it.
        await world.Change("甲", who => who.Person.addGoods4Bag(pill, 1, 3));
        Assert.True((await one.Ask(FriendMessages.Give, new() { o_id = other.Ticket!.id, n = pill })).isSuc);
        await world.Change("乙", who => Assert.Equal((3, 1), (who.Person.m_dicGoodsNum[pill].lv, who.Person.m_dicGoodsNum[pill].num)));
    }

    [Fact]
    public async Task Only_arts_are_handed_over_and_only_those_one_has()
    {
        await BecomeFriends();
        Task<WS_NormalRC> Give(string goods) => one.Ask(FriendMessages.Give, new() { o_id = other.Ticket!.id, n = goods });
        // The book is refused here because 甲 has none. The second part gives him a copy and then
        // the same request succeeds.
        foreach (string goods in (string[])["奇缘石", "劈柴直拳", "灵石", ""]) Assert.False((await Give(goods)).isSuc);
        await world.Change("甲", who =>
        {
            who.Person.TakeUp(ManageWuGong.GI().getBRByName("劈柴直拳")!);
            who.Person.addGoods4Bag("劈柴直拳", 1);
        });
        Assert.True((await Give("劈柴直拳")).isSuc); // he knows it by heart, and the book is to spare
    }

    [Fact]
    public async Task Whoever_was_given_five_books_has_five_to_give()
    {
        const string book = "劈柴直拳";
        await BecomeFriends();
        // Six each, one more than may be given, so that a refusal cannot come from an empty bag.
        foreach (string name in (string[])["甲", "乙"]) await world.Change(name, who => who.Person.addGoods4Bag(book, 6));
        Task<WS_NormalRC> Give(Visitor from, Visitor to) => from.Ask(FriendMessages.Give, new() { o_id = to.Ticket!.id, n = book });
        for (int given = 0; given < 5; given++) Assert.True((await Give(one, other)).isSuc);
        Assert.Equal((false, true), ((await Give(one, other)).isSuc, (await Give(other, one)).isSuc));

        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 50));
        Assert.True((await one.Ask(FriendMessages.Part, new() { id = other.Ticket!.id })).isSuc);
        await BecomeFriends();
        Assert.Equal("最多只能给予5个功法", (await Give(one, other)).tips); // they are five in a life, not in a friendship
        // Starts at 1 because 乙 has given one book before they parted. With these four he has
        // given five, and the next is refused.
        for (int given = 1; given < 5; given++) Assert.True((await Give(other, one)).isSuc);
        Assert.False((await Give(other, one)).isSuc);
    }
}
