/*
 * Plays the sect rules of a test world from both ends. Begin makes two guests, and in many tests
 * Found and Join then set 甲 at the head of a new sect and 乙 among its members. Visitors send
 * messages as a player's client would and the tests check the answers, while PlayApart runs a
 * whole client whose windows are used inside game.Run and awaited with Playing.Until. world.Change
 * and world.Rules.Do reach past the messages to set up or read what the rules keep, and world.Pass
 * moves the clock. A test has to found before it joins, and to wait for the client to catch up
 * before it reads a window.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Sects: seats are counted, offices are ranked, and everything that one spends was there before.</summary>
public sealed class SectTests : WorldTests
{
    /// <summary>
    /// Both are set in Begin before a test runs. One test puts new visitors here after a restart,
    /// so they are not read-only.
    /// </summary>
    Visitor head = null!, member = null!;
    /// <summary>
    /// Taken from the ticket, because appointing, naming and dismissing all point at a person by
    /// number and not by name.
    /// </summary>
    int memberID;

    /// <summary>
    /// Gives experience and stones to 甲 and none to 乙. Tests lean on the difference: 乙 must be
    /// unable to found a sect or pay for a lesson until a test hands him the means.
    /// </summary>
    protected override async Task Begin()
    {
        head = await world.Guest("甲");
        member = await world.Guest("乙");
        memberID = member.Ticket!.id;
        await world.Change("甲", who =>
        {
            who.Person.XiuZhenExp = 1_000_000;
            who.Person.addGoods4Bag("灵石", 5000);
        });
    }

    /// <summary>
    /// Founds as 甲 and asserts that it worked, so a test that calls this needs no check of its own.
    /// The founding answer isn't used for the number: a Look without checkID shows the asker's own
    /// sect, and the id is read from there.
    /// </summary>
    async Task<int> Found()
    {
        Assert.True((await head.Ask(SectMessages.Found, new() { name = "闲云" })).isSuc);
        return (await head.Ask(SectMessages.Look, new())).zm_rc.zm_id;
    }

    /// <summary>
    /// Hands back whether it worked and asserts nothing. A test that drops the result and was
    /// refused here fails only later, at whatever it expects of a member.
    /// </summary>
    async Task<bool> Join(int id) => (await member.Ask(SectMessages.Join, new() { zm_id = id })).isSuc;

    [Fact]
    public async Task A_sect_is_founded_joined_and_led_by_those_who_may()
    {
        int id = await Found();
        Assert.False((await member.Ask(SectMessages.Found, new() { name = "别处" })).isSuc); // neither stones nor realm
        Assert.StartsWith("没有这个ID的宗门", (await member.Ask(SectMessages.Join, new() { zm_id = 999, isCheck = true })).tips);
        Assert.StartsWith("宗里没有这个人", (await head.Ask(SectMessages.NameOf, new() { id = memberID, idx = 1 })).tips); // he is here, and in no sect
        // With isCheck the answer only names the sect. The next line proves it: he has been told
        // the name and is still without a sect.
        Assert.Equal("闲云", (await member.Ask(SectMessages.Join, new() { zm_id = id, isCheck = true })).name);
        Assert.Equal("你还没有宗门。", (await member.Ask(SectMessages.Look, new())).tips);
        Assert.True(await Join(id));
        Assert.Equal("只有宗主和副宗主可以这样做。", (await member.Ask(SectMessages.SetThreshold, new() { ft = 5 })).tips);

        // Chairs are numbered from the top: 0 is the head's, 1 the deputy's. isRenM = true gives
        // the chair, and leaving it out, as some lines below, takes it away.
        var offices = (await head.Ask(SectMessages.Appoint, new() { isRenM = true, id = memberID, idx = 1 })).zm_rc.dicHX_PD;
        Assert.Equal(["宗主", "副宗主"], offices.Keys);
        // A deputy may move those below him. Both ways of getting at the head, dismissal and loss
        // of office, meet the same refusal.
        Assert.Equal("椅子比你低的，你才搬得动。", (await member.Ask(SectMessages.Leave, new() { isZhuChu = true, id = head.Ticket!.id })).tips);
        Assert.Equal("椅子比你低的，你才搬得动。", (await member.Ask(SectMessages.Appoint, new() { id = head.Ticket!.id })).tips);
        Assert.Equal("先把宗主之位交给别人。", (await head.Ask(SectMessages.Leave, new())).tips);
        // Giving away chair 0 is what makes the next Leave succeed, after the same request was
        // refused one line above.
        Assert.True((await head.Ask(SectMessages.Appoint, new() { isRenM = true, id = memberID, idx = 0 })).isSuc);
        Assert.True((await head.Ask(SectMessages.Leave, new())).isSuc);
        Assert.False((await head.Ask(SectMessages.Join, new() { zm_id = id })).isSuc); // five days
        // Six days are longer than the wait after leaving, so the request that was just refused is
        // now granted.
        world.Pass(TimeSpan.FromDays(6));
        Assert.True((await head.Ask(SectMessages.Join, new() { zm_id = id })).isSuc);
    }

    /// <summary>Better drawings ask for more than a house of natives knows at first, and its newcomers can't tell it what to study.</summary>
    [Fact]
    public async Task Those_who_have_always_lived_here_go_on_with_their_crafts()
    {
        // Nobody has founded anything here, so the first sect on the board is one of the natives'.
        // The order within this statement matters: Known reads id, which therefore has to be set
        // before the call that fills before.
        int id = (await member.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc[0].id, before = await Known();
        Assert.True(await Join(id));
        // The fortnight goes by in single days with a request after each, so this says nothing
        // about a sect that sleeps through fourteen days at once.
        for (int day = 0; day < 14; day++)
        {
            world.Pass(TimeSpan.FromDays(1));
            await member.Ask(SectMessages.Look, new());
        }
        // Both ends count: at least five levels gained in fourteen days, and no level above 50.
        Assert.InRange(await Known(), before + 5, 50);
        Assert.True((await member.Ask(SectMessages.Look, new())).zm_rc.lq >= 1000); // nothing is taken from those who learn

        // Reads the level straight from the table, inside Rules.Do like other access to the rules'
        // data. The answers to the member's requests play no part in it.
        Task<int> Known() => world.Rules.Do(() => world.Rules.Data.Number($"SELECT lv FROM sect_skill WHERE sect = {id} AND name = '炼器'"));
    }

    [Fact]
    public async Task Whoever_taps_a_sect_on_an_old_board_reads_that_it_is_no_more()
    {
        // 甲 is alone in his sect, so the rule that a head must first pass on his chair doesn't
        // hold him. His going ends the sect, and its old number is answered with a tip.
        int id = await Found();
        Assert.True((await head.Ask(SectMessages.Leave, new())).isSuc);
        Assert.StartsWith("这家散了", (await member.Ask(SectMessages.Look, new() { checkID = id })).tips);
    }

    [Fact]
    public async Task What_a_sect_has_said_before_somebody_joined_is_not_unread()
    {
        int id = await Found();
        Assert.True((await head.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ZongMen, c = "有人么？" })).isSuc);
        // Sets the joining clearly after what was said, since the test is about which of the two
        // came first.
        world.Pass(TimeSpan.FromMinutes(1));
        await Join(id);
        Assert.Equal(1, (await member.Ask(ChatMessages.Unread, new())).zm); // that he has joined
        Assert.Contains((await member.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.ZongMen })).list_h, line => line.c == "有人么？"); // he may read it all the same
    }

    /// <summary>
    /// Both ways out of a sect have to clear the unread count on a client that is already running:
    /// the head sends him away, or the player leaves by himself.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Nobody_is_called_to_read_what_a_sect_says_that_is_no_longer_his(bool isShownTheDoor)
    {
        await Join(await Found());
        await head.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ZongMen, c = "有人么？" });
        using var game = await world.PlayApart("乙");
        static int Unread() => ChatCache.GetChatMsg(ChatMode.ZongMen).un_num;
        // Has to come first. The count also is zero before anything has arrived, so without this
        // wait the last line could pass at once and prove nothing.
        Playing.Until(game, () => Unread() > 0);
        // In the first case the request comes from another player and the client has to hear of
        // it; in the second the client itself asks.
        if (isShownTheDoor) Assert.True((await head.Ask(SectMessages.Leave, new() { isZhuChu = true, id = memberID })).isSuc);
        else game.Run(() => SectMessages.Leave.Ask(new()));
        Playing.Until(game, () => Unread() == 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_sect_reads_whether_somebody_has_gone_by_himself(bool isShownTheDoor)
    {
        await Join(await Found());
        // One message serves both: with isZhuChu the head sends away whoever id names, without it
        // the sender himself goes.
        await (isShownTheDoor ? head : member).Ask(SectMessages.Leave, new() { isZhuChu = isShownTheDoor, id = memberID });
        // The head reads the chat, as he is still in the sect in both cases. The last line of the
        // list is the one about the departure.
        var told = (await head.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.ZongMen })).list_h[^1];
        Assert.Equal(isShownTheDoor, told.c!.Contains("收回"));
    }

    [Fact]
    public async Task Whoever_is_shown_the_door_while_he_reads_along_sees_that_he_has_no_say_there()
    {
        await Join(await Found());
        using var game = await world.PlayApart("乙");
        // The client must know that it belongs to a sect before the chat is opened, or the sect's
        // tab would be tried too early.
        Playing.Until(game, () => DoneToday.GI().Of(DoneToday.InSect) > 0);
        // Stays null until the page announces a change. So true and false below each stand for
        // something that the page has really reported, not for a starting value.
        bool? isOpen = null;
        game.Run(() =>
        {
            UIManage.GI().ShowChatWin4FS(null, null, 0);
            var page = ChatWinMaFS.GI()!;
            // Subscribed before the tab is clicked, because a change that the click sets off at
            // once would otherwise be missed.
            page.PropertyChanged += (_, changed) =>
            {
                if (changed.PropertyName == nameof(page.IsOpenToAnswers)) isOpen = page.IsOpenToAnswers;
            };
            page.Tabs.Single(tab => tab.m_oE == ChatMode.ZongMen).Click();
        });
        Playing.Until(game, () => isOpen == true && WaitingMa.GI() == null);
        Assert.True((await head.Ask(SectMessages.Leave, new() { isZhuChu = true, id = memberID })).isSuc);
        Playing.Until(game, () => isOpen == false);
    }

    [Fact]
    public async Task A_sect_asks_how_strong_somebody_is_himself()
    {
        const string friend = "韩不挪";
        int id = await Found(), own = 0;
        await world.Change("乙", who =>
        {
            // Measured before the companion is added. Were a companion's strength counted, 乙 would
            // be above this number afterwards and the first Join below would succeed.
            own = who.Person.getSumFT(true);
            who.Save.m_dicPD_SD[friend] = new() { n = friend, m_uXiuZhen = 100_000 };
            who.Person.AddDW(-1, true, friend);
        });
        // Strength has to exceed the threshold. With a strength of 300, a threshold of 300 refuses
        // him and 299 lets him in.
        Assert.True((await head.Ask(SectMessages.SetThreshold, new() { ft = own })).isSuc);
        Assert.Equal("战力不足。", (await member.Ask(SectMessages.Join, new() { zm_id = id })).tips);
        await head.Ask(SectMessages.SetThreshold, new() { ft = own - 1 });
        Assert.True(await Join(id));
    }

    [Fact]
    public async Task Nobody_pays_for_a_second_chair_of_the_same_kind()
    {
        await Join(await Found());
        // Chairs 2 and 3 are of the same kind, so whoever sits on 2 is refused 3, while the step
        // from no chair to 2 is fine.
        const int elder = 2;
        Task<WS_ZM_RenMianRC> Appoint(int place) => head.Ask(SectMessages.Appoint, new() { isRenM = true, id = memberID, idx = place });
        Assert.True((await Appoint(elder)).isSuc);
        Assert.Equal("这样的椅子乙已经坐着一把了。", (await Appoint(elder + 1)).tips);
        Assert.Equal("这样的椅子乙已经坐着一把了。", (await head.Ask(SectMessages.NameOf, new() { id = memberID, idx = elder + 1 })).tips); // before he is asked for the price
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_was_away_or_looked_away_reads_that_his_sect_has_no_place_for_him(bool isHere)
    {
        // A return takes these steps in order: a visitor for the name, then Come, then Enter. The
        // result replaces the field, as the visitor from before the restart is not used again.
        async Task<Visitor> ComeBack(string name)
        {
            var visitor = await world.Visitor(name);
            await visitor.Come();
            await visitor.Enter();
            return visitor;
        }
        await Join(await Found());
        // When 乙 is away, the head comes back and dismisses him first, and only then does 乙
        // return. The news therefore has to wait for him, and memberID has to mean the same person
        // after the restart.
        if (!isHere)
        {
            await world.Restart();
            head = await ComeBack("甲");
        }
        Assert.True((await head.Ask(SectMessages.Leave, new() { isZhuChu = true, id = memberID })).isSuc);
        if (!isHere) member = await ComeBack("乙");
        Assert.Contains((await member.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c!.Contains("腰牌"));
    }

    [Theory]
    [InlineData(MapPart.Home, true)]
    [InlineData(MapPart.Summit, false)]
    public async Task Whoever_finds_a_sect_on_the_board_can_look_at_it_anywhere_and_joins_it_at_home(int place, bool canJoin)
    {
        int id = await Found();
        // Only the place differs between the two cases. The look succeeds in both, and canJoin
        // must foretell what the real Join does in the last line.
        await world.Change("乙", who => who.Place = place);
        var found = await member.Ask(SectMessages.Look, new() { checkID = id });
        Assert.Equal((true, "闲云", canJoin), (found.isSuc, found.zm_rc.zm_name, found.canJoin));
        Assert.Equal("甲", (await member.Ask(SectMessages.Members, new() { zm_id = id })).list.Single().nick);
        // A page past the end is answered with a tip and not with an empty list.
        Assert.Equal("后面没有人了。", (await member.Ask(SectMessages.Members, new() { zm_id = id, page = 2 })).tips);
        Assert.Equal(canJoin, await Join(id));
    }

    [Theory]
    [InlineData("甲", true)]
    [InlineData("乙", false)]
    public async Task Only_whoever_leads_a_sect_is_asked_who_gets_an_office(string name, bool isLeader)
    {
        await Join(await Found());
        using var game = await world.PlayApart(name);
        // The dungeon is entered in the answer's callback, so the client goes in after the request
        // has been answered.
        game.Run(() => SectMessages.GoIn.Ask(_ => LiLianMa.EnterFuBen4ID(LiLianMa.Sect)));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == 1000);
        // The disciple's greeting offers appointments to the head and not to a plain member. The
        // assertion runs inside game.Run, where the client's state is read.
        void Check() => game.Run(() => Assert.Equal(isLeader, ManageCharacterAction.GI().Greeting("捧名册的弟子")!.actionText!.Contains("任命")));
        Check();
        // Today.Until is kept from before the day passes. Once it has grown, the client has the
        // new day's state, and the second check can't be reading yesterday's.
        int midnight = game.Today.Until;
        world.Pass(TimeSpan.FromDays(1));
        Playing.Until(game, () => game.Today.Until > midnight);
        Check(); // who stays overnight is still who he was
    }

    [Fact]
    public async Task Whoever_is_given_an_office_can_use_it_at_once()
    {
        await Join(await Found());
        using var game = await world.PlayApart("乙");
        // Waits for the client's first news of the day, so that what follows is a change to a
        // client that is already running.
        Playing.Until(game, () => game.Today.Until > 0);
        async Task Seat(bool isGiven)
        {
            Assert.True((await head.Ask(SectMessages.Appoint, new() { isRenM = isGiven, id = memberID, idx = 1 })).isSuc);
            // The comparison with 0 binds tighter than ==, so this reads as (count > 0) ==
            // isGiven: the mark must appear when the chair is given and vanish when it is taken.
            Playing.Until(game, () => DoneToday.GI().Of(DoneToday.LedSect) > 0 == isGiven);
        }
        await Seat(isGiven: true);
        await Seat(isGiven: false);
        Assert.True((await head.Ask(SectMessages.Leave, new() { isZhuChu = true, id = memberID })).isSuc);
        Playing.Until(game, () => DoneToday.GI().Of(DoneToday.InSect) == 0);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public async Task Whoever_gives_the_head_s_chair_away_reads_that_it_was_his(int place, bool isHis)
    {
        await Join(await Found());
        using var game = await world.PlayApart("甲");
        game.Run(() => ZM_RenMian.Ask(isRenM: true));
        Playing.Until(game, () => ZM_RenMian.GI() != null);
        // The rows follow the chairs, so place 0 opens the head's and 1 the deputy's. Each window
        // has to be awaited before the next click: the chairs, then the people, then the question,
        // which warns him only about his own chair.
        game.Run(() => ZM_RenMian.GI()!.listP[place].oneC.Click());
        Playing.Until(game, () => SimpleSelWin.getTop() != null);
        game.Run(() => SimpleSelWin.getTop()!.RowOf("乙")!.m_oChange.Click());
        Playing.Until(game, () => ConfirmWin.GI()?.m_oTitleL.Text.Contains("任命乙") == true);
        game.Run(() => Assert.Equal(isHis, ConfirmWin.GI()!.m_oTitleL.Text.Contains("你就站着")));
    }

    [Fact]
    public async Task Two_who_meet_in_the_halls_of_their_sect_see_each_other()
    {
        await Join(await Found());
        // Claims a place in the halls without having entered them. If that counted, 乙 would
        // already see 甲 when he comes in, and the first list expected below would not be empty.
        await head.Ask(PeopleMessages.Stand, new() { part = MapPart.OwnSect, x = 0, y = 4 }); // still at home
        foreach (var one in (Visitor[])[member, head])
        {
            Assert.True((await one.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect })).isSuc);
            await one.Ask(PeopleMessages.Stand, new() { part = MapPart.OwnSect, x = 0, y = 4 });
        }
        // One more request lets 乙 hear what has happened since his last one. Two lists are
        // expected: an empty one from when he stood there alone, and one with 甲, who came second.
        await member.Ask(WorldMessages.Base, new());
        Assert.Equal(["", "甲"], member.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeCompany)
            .Select(msg => string.Join(' ', G_Fun.getObFromJosn<WS_FreeCompanyRC>(msg.data!)!.list.Select(one => one.n))));
    }

    [Fact]
    public async Task Whoever_stands_in_the_same_hall_is_shown_there()
    {
        int id = await Found();
        using var game = await world.PlayApart("丙");
        game.Run(() => SectMessages.Join.Ask(new() { zm_id = id }, _ => LiLianMa.EnterFuBen4ID(LiLianMa.Sect)));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OwnSect && ExploreManage.GI() != null);
        // The position is read from the running client, so that 甲 can be put exactly where 丙
        // stands, whatever place the entrance leads to.
        var (x, y) = (0, 0);
        game.Run(() => (x, y) = ExploreManage.GI()!.getNowPos());
        await head.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect });
        await head.Ask(PeopleMessages.Stand, new() { part = MapPart.OwnSect, x = x, y = y });
        Playing.Until(game, () => ExploreManage.GI()!.m_ListNPCBtn.Any(button => button.Name == "甲"));
    }

    /// <summary>
    /// Both kinds begin at a price of 5 and a count of 0. After one help and a night, the plain
    /// errand is back at 5 and 0, while the weapon asks for 10 and still counts 1.
    /// </summary>
    [Theory]
    [InlineData("宗门", 5, 0)]
    [InlineData("宗门-神兵", 10, 1)] // a weapon for the ages takes more than a day
    public async Task Whoever_helps_his_sect_is_told_how_often_he_did(string kind, int tomorrow, int counted)
    {
        const string errand = "1002103";
        await Found();
        Assert.True((await head.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect })).isSuc);
        await world.Change("甲", who => who.Person.addGoods4Bag("陨铁", 50));
        Assert.Equal((5, 0), await Wanted());
        Assert.True((await head.Ask(NodeMessages.Run, new() { f_id = "10021", id = "1002102", x = 0, y = 3 })).isSuc);
        await Wanted(); // what it takes this evening isn't what it takes in the morning
        world.Pass(TimeSpan.FromDays(1));
        Assert.Equal((tomorrow, counted), await Wanted());

        // Writes the kind into the map's node before it asks, each time, and returns the first
        // price together with the count.
        async Task<(int, int)> Wanted()
        {
            await world.Rules.Do(() => world.Rules.Maps.Of(MapPart.OwnSect).Node(errand)!.special_type = kind);
            var told = (await head.Ask(NodeMessages.Errand, new() { id = errand })).fb_n;
            return (told.costNum![0], told.times);
        }
    }

    [Fact]
    public async Task Whoever_has_brought_his_sect_all_that_it_takes_in_a_day_is_not_asked_whether_he_gives_more()
    {
        const string steward = "缺东西的管事";
        await Found();
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("灵草", 50);
            // Uses up both allowances of the day beforehand, so the window opens for somebody who
            // can neither give nor give up any more. The herbs in his bag rule out that he is
            // refused for want of them.
            world.Rules.Limits.Use(who, DoneToday.Helped, DoneToday.MostHelps);
            world.Rules.Limits.Use(who, DoneToday.GivenUp, DoneToday.MostGivenUp);
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => LiLianMa.EnterFuBen4ID(LiLianMa.Sect));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OwnSect && ExploreManage.GI() != null);
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(steward)!, COD: ExploreManage.GI()!.EntryOf(steward));
            game.Stage.Settle();
            var answers = CharacterManage.GI().getTopWin()!.Buttons;
            // The two buttons refuse differently. Giving up is disabled outright, while giving can
            // still be clicked, and the click answers with the reason instead of a question.
            Assert.False(answers.Single(answer => answer.Text == "放弃").IsEnabled);
            var give = answers.Single(answer => answer.Text == "给予");
            Assert.True(give.IsOutOfReach);
            give.Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == "今天交满了。");
        game.Run(() => Assert.Null(ConfirmWin.GI()));
    }

    [Theory]
    [InlineData("种植", false)]
    [InlineData("速度修炼", false)]
    [InlineData("守岁", true)]
    public async Task Whoever_comes_along_learns_only_arts_from_a_sect(string skill, bool isArt)
    {
        const string friend = "韩不挪";
        int id = await Found();
        await world.Change("甲", who =>
        {
            who.Save.m_dicPD_SD[friend] = new() { n = friend, m_uXiuZhen = 100_000 };
            who.Person.AddDW(-1, true, friend);
            // Fragments, contribution, energy and the sect's own level are all supplied, so the
            // kind of skill is what decides whether the companion is taught.
            who.Person.addGoods4Bag(skill + "碎片", 50);
            world.Rules.Data.Change($"UPDATE sect SET energy = 1000 WHERE id = {id}");
            world.Rules.Data.Change($"UPDATE sect_member SET gx = 1000 WHERE c = {who.Id}");
            // The skill's name has no quotes around it here, unlike names written straight into
            // such statements, so Change has to pass it on as a value.
            world.Rules.Data.Change($"INSERT INTO sect_skill (sect, name, lv) VALUES ({id}, {skill}, 5)");
        });
        Assert.Equal(isArt, (await head.Ask(SectMessages.Learn, new() { name = skill, pd_name = friend })).isSuc);
        await world.Change("甲", who => Assert.Equal(isArt, who.Save.m_dicPD_SD[friend].m_dicNameWG.ContainsKey(skill)));
    }

    [Fact]
    public async Task Whoever_gives_to_his_sect_finds_in_the_log_what_it_thanked_him_with()
    {
        await Join(await Found());
        using var game = await world.PlayApart("乙");
        game.Run(() =>
        {
            var card = game.Cards.ShowCharacterWin(new() { name = "塞满的柜子" }, type: CW_TypeEnum.捐献)!;
            game.Stage.Settle();
            // Ten is the least that a sect accepts. At one point for every five stones, the log
            // has to speak of 2.
            card.setInputS("10");
            card.Buttons.Single(answer => answer.Text == "投进柜里").Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.OK();
        });
        Playing.Until(game, () => ChatWindow.GI().IsInSight("宗门给你记了2点贡献。"));
    }

    [Fact]
    public async Task Gifts_become_energy_and_energy_becomes_skill()
    {
        int id = await Found();
        await Join(id);
        // A negative number falls under the minimum like any other that is too small, so nobody
        // can draw stones out by giving.
        Assert.Equal("最低数量不能低于10个", (await head.Ask(SectMessages.Donate, new() { num = -500 })).tips);
        // 1000 stones at five to the point make 200.
        Assert.Equal(200, (await head.Ask(SectMessages.Donate, new() { num = 1000 })).gx);
        Assert.False((await head.Ask(SectMessages.Donate, new() { num = 10 })).isSuc); // enough for today
        world.Pass(TimeSpan.FromDays(5));
        var hall = await head.Ask(SectMessages.Hall, new() { isLearn = true });
        Assert.Equal((1000, 700, 1f), (hall.ls, hall.lq, hall.rate));

        // The same request is sent twice: the first answer carries isFlush, and the second is the
        // one that must report success.
        Assert.True((await head.Ask(SectMessages.Study, new() { name = "挖矿" })).isFlush);
        Assert.True((await head.Ask(SectMessages.Study, new() { name = "挖矿" })).isSuc);
        world.Pass(TimeSpan.FromDays(3));
        int known = (await head.Ask(SectMessages.Hall, new())).dic["挖矿"].lv;
        Assert.True(known > 1);
        Assert.Equal("贡献不足。", (await Learn(member)).tips); // nor has he the stones, but his page speaks of this first
        // Learns until something refuses. How often that works is left open, but it must be at
        // least once and never beyond the level that the sect itself has.
        int learned = 0;
        while ((await Learn(head)).isSuc) learned++;
        Assert.InRange(learned, 1, known);
        Assert.Equal("宗门尚未学会该技能。", (await head.Ask(SectMessages.Learn, new() { name = "种植" })).tips);
        int kept = 0;
        // Changes nothing: it reads the level kept with the person, which has to equal the number
        // of lessons that were granted.
        await world.Change("甲", who => kept = who.Person.getZM_SK_LV("挖矿"));
        Assert.Equal(learned, kept);

        Task<WS_ZM_XueXiRC> Learn(Visitor who) => who.Ask(SectMessages.Learn, new() { name = "挖矿" });
    }

    /// <summary>
    /// 2,700 is the last point of a realm. It still suffices for a lesson at level 11 but not at
    /// 21, and a single point more opens that one too.
    /// </summary>
    [Theory]
    [InlineData(2_700, 11, true)]
    [InlineData(2_700, 21, false)]
    [InlineData(2_701, 21, true)]
    public async Task A_skill_asks_for_the_realm_that_its_page_names(int experience, int level, bool isTaught)
    {
        await Join(await Found());
        await world.Change("乙", who =>
        {
            who.Person.XiuZhenExp = experience;
            who.Person.addGoods4Bag("灵石", 100_000);
            who.Person.m_oZM_SK.m_oDic["种植"] = new() { name = "种植", lv = level };
            world.Rules.Data.Change($"INSERT INTO sect_skill (sect, name, lv) SELECT sect, '种植', 50 FROM sect_member WHERE c = {who.Id}");
            // This and the next statement have no WHERE, so they reach every sect and member of
            // the world. Contribution, energy, stones and the sect's level are plentiful, which
            // leaves the realm as the only thing in question.
            world.Rules.Data.Change($"UPDATE sect_member SET gx = 100000");
            world.Rules.Data.Change($"UPDATE sect SET energy = 100000");
        });
        Assert.Equal(isTaught, (await member.Ask(SectMessages.Learn, new() { name = "种植" })).isSuc);
    }

    [Fact]
    public async Task After_a_lesson_the_page_tells_what_the_next_one_asks()
    {
        await Found();
        await world.Change("甲", who =>
        {
            // Level 10 sits on an edge: the lesson to 11 raises the difficulty from 2 to 3. A page
            // that kept its old figures would be caught by that.
            who.Person.m_oZM_SK.m_oDic["种植"] = new() { name = "种植", lv = 10 };
            world.Rules.Data.Change($"INSERT INTO sect_skill (sect, name, lv) SELECT sect, '种植', 50 FROM sect_member WHERE c = {who.Id}");
            world.Rules.Data.Change($"UPDATE sect_member SET gx = 1000");
            world.Rules.Data.Change($"UPDATE sect SET energy = 1000");
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => ZM_WuDao.Ask(isLearn: true, ""));
        Playing.Until(game, () => ZM_WuDao.GI() != null);
        game.Run(() =>
        {
            ZM_WuDao.GI()!.listP.Single(row => row.m_sName == "种植").m_oBtn.Click();
            Assert.Equal("难度:2", ZM_WuDao.GI()!.m_oSk_Hard.Text);
            ZM_WuDao.GI()!.m_oYanXiC.Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == "学习成功");
        game.Run(() =>
        {
            Assert.Equal("难度:3", ZM_WuDao.GI()!.m_oSk_Hard.Text);
            Assert.True(ChatWindow.GI().IsInSight("你在传功房学了一回【种植】，到了11级。"));
        });
    }

    [Theory]
    [InlineData("", 1, true)]
    [InlineData("挖矿", 1, false)]
    [InlineData("挖矿", 10, true)] // as far as a small sect comes
    public async Task Whoever_reads_that_the_energy_comes_back_over_night_finds_it_in_the_morning(string study, int level, bool isBack)
    {
        await Join(await Found());
        // Starts with no energy at all. While the sect studies 挖矿 at level 1, the night leaves
        // nothing over; at level 10 the energy stays.
        await world.Change("甲", who =>
        {
            world.Rules.Data.Change($"INSERT INTO sect_skill (sect, name, lv) SELECT sect, '挖矿', {level} FROM sect_member WHERE c = {who.Id}");
            world.Rules.Data.Change($"UPDATE sect_member SET gx = 1000");
            world.Rules.Data.Change($"UPDATE sect SET energy = 0, study = {study}");
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => ZM_WuDao.Ask(isLearn: true, ""));
        Playing.Until(game, () => ZM_WuDao.GI() != null);
        game.Run(() =>
        {
            ZM_WuDao.GI()!.listP.Single(row => row.m_sName == "挖矿").m_oBtn.Click();
            Assert.Equal(isBack, ZM_WuDao.GI()!.m_oPrice.Text.Contains("夜里会攒回来"));
        });
        world.Pass(TimeSpan.FromDays(1));
        Assert.Equal(isBack, (await member.Ask(SectMessages.Hall, new())).lq > 0);
        // The word of missing energy must go where the night brought some and stay where it
        // didn't, without the page being opened again.
        Playing.Until(game, () => ZM_WuDao.GI()!.m_oPrice.Text.Contains("宗门的灵气不够") != isBack); // also on the page that he has left open
    }

    [Fact]
    public async Task Whoever_waits_in_the_hall_for_a_friend_s_stones_finds_them_there()
    {
        await Join(await Found());
        await world.Change("乙", who =>
        {
            who.Person.addGoods4Bag("灵石", 1000);
            // Energy is supplied, so the stones are what the sect lacks, and the first click must
            // be refused for that.
            world.Rules.Data.Change($"UPDATE sect SET energy = 1000");
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => ZM_WuDao.Ask(isLearn: false, ""));
        Playing.Until(game, () => ZM_WuDao.GI() != null && WaitingMa.GI() == null);
        game.Run(() =>
        {
            ZM_WuDao.GI()!.listP.Single(row => row.m_sName == "挖矿").m_oBtn.Click();
            ZM_WuDao.GI()!.m_oYanXiC.Click();
        });
        // Also waits until the waiting sign is gone, so that the second click below meets a page
        // that is ready for it.
        Playing.Until(game, () => UIManage.GI().LastCenterText.StartsWith("宗门的灵石不够", StringComparison.Ordinal) && WaitingMa.GI() == null);
        Assert.True((await member.Ask(SectMessages.Donate, new() { num = 1000 })).isSuc);
        game.Run(() => ZM_WuDao.GI()!.m_oYanXiC.Click());
        Playing.Until(game, () => ConfirmWin.GI() != null);
    }

    [Fact]
    public async Task Whoever_waits_until_his_sect_has_learned_something_is_taught_when_he_looks_again()
    {
        int id = await Found();
        await Join(id);
        using var game = await world.PlayApart("乙");
        game.Run(() => ZM_WuDao.Ask(isLearn: true, ""));
        Playing.Until(game, () => ZM_WuDao.GI() != null && WaitingMa.GI() == null);
        // Picks the skill's row as a player would. It is called again after Back, and that second
        // look has to bring the news.
        void Look() => game.Run(() => ZM_WuDao.GI()!.listP.Single(row => row.m_sName == "挖矿").m_oBtn.Click());
        Look();
        game.Run(() => Assert.Equal((false, false), (ZM_WuDao.GI()!.m_oYanXiC.IsEnabled, ZM_WuDao.GI()!.Meaning.Text.Contains("0级", StringComparison.Ordinal))));
        // Written straight into the table, so no message of this test tells the client about it.
        await world.Rules.Do(() => world.Rules.Data.Change($"INSERT INTO sect_skill (sect, name, lv) VALUES ({id}, '挖矿', 1)"));
        game.Run(() => ZM_WuDao.GI()!.Back());
        Look();
        Playing.Until(game, () => ZM_WuDao.GI()!.m_oYanXiC.IsEnabled);
        game.Run(() => Assert.StartsWith("眼下0级，宗门教到1级。", ZM_WuDao.GI()!.Meaning.Text));
    }

    [Fact]
    public async Task Whoever_waits_for_the_thunder_cannot_found_one_yet()
    {
        // Exactly 30,000 is refused and 30,001 is enough. Found asserts the second half by itself.
        const int endOfGoldenCore = 30_000;
        await world.Change("甲", who => who.Person.XiuZhenExp = endOfGoldenCore);
        Assert.False((await head.Ask(SectMessages.Found, new() { name = "闲云" })).isSuc);
        await world.Change("甲", who => who.Person.XiuZhenExp = endOfGoldenCore + 1);
        await Found();
    }

    [Theory]
    [InlineData(true, true, "甲")]
    [InlineData(false, true, "乙")]
    [InlineData(false, false, "乙")] // nobody else could appoint one
    public async Task A_head_who_stays_away_for_a_month_makes_room_for_his_deputy_or_whoever_is_left(bool isHere, bool hasDeputy, string leader)
    {
        int id = await Found();
        await Join(id);
        if (hasDeputy) await head.Ask(SectMessages.Appoint, new() { isRenM = true, id = memberID, idx = 1 });
        if (!isHere) await world.SeeOff(head);
        // Five weeks make 35 days, more than the month that a head may stay away. Tick runs after
        // each of them, so that the rules act even though nobody asks for anything.
        for (int week = 0; week < 5; week++)
        {
            world.Pass(TimeSpan.FromDays(7));
            await world.Rules.Do(world.Rules.Tick); // whoever is here leaves the sect alone, and is seen all the same
        }
        Assert.Equal(leader, (await member.Ask(SectMessages.Look, new())).zm_rc.dicHX_PD["宗主"].Single().name);
        // The answer isn't looked at: the request gives the member the chance to hear what was
        // sent to him. News of the head's chair may be there only if the chair changed hands.
        await member.Ask(ChatMessages.Unread, new());
        Assert.Equal(!isHere, member.Heard.Any(msg => msg.data?.Contains("椅子：宗主") == true));
    }

    [Fact]
    public async Task Those_who_have_always_lived_here_keep_their_offices()
    {
        // Takes the sect of the first native in the list. 甲 belongs to none here, so Head has to
        // look at it by checkID.
        int theirs = await world.Rules.Do(() => world.Rules.Sects.Of(world.Rules.Characters.Find(world.Rules.Natives.Everywhere()[0])!));
        async Task<string> Head() => (await head.Ask(SectMessages.Look, new() { checkID = theirs })).zm_rc.dicHX_PD["宗主"].Single().name;
        string before = await Head();
        // Longer than the 35 days after which an absent player loses the chair in the test above.
        world.Pass(TimeSpan.FromDays(40));
        Assert.Equal(before, await Head());
    }

    [Fact]
    public async Task Whoever_leads_a_sect_that_cannot_grow_yet_hears_what_it_has_and_no_question()
    {
        await Found();
        // With pre = true the request asks for the price. As the sect can't pay, the answer is a
        // tip with both sums, needed and present, instead of a price to agree to.
        Assert.Equal("宗里还没攒够，扩建需消耗500宗门灵石和200发展度，现在有0和0。", (await head.Ask(SectMessages.Expand, new() { pre = true })).tips);
    }

    [Fact]
    public async Task Whoever_leads_a_sect_sees_at_once_when_a_friend_has_given_what_it_lacked()
    {
        int id = await Found();
        await Join(id);
        await world.Change("乙", who =>
        {
            who.Person.addGoods4Bag("灵石", 500);
            // Growth needs 500 stones and 200 development. The second is set here, so the friend's
            // 500 stones are exactly what is missing.
            world.Rules.Data.Change($"UPDATE sect SET dev = 200 WHERE id = {id}");
        });
        using var game = await world.PlayApart("甲");
        Playing.Until(game, () => game.Today.Until > 0);
        // Has to be checked before the gift, or a mark that was there all along would pass for
        // news.
        Assert.Equal(0, game.Today.Of(DoneToday.SectCanGrow));
        Assert.True((await member.Ask(SectMessages.Donate, new() { num = 500 })).isSuc);
        Playing.Until(game, () => game.Today.Of(DoneToday.SectCanGrow) > 0);
    }

    [Fact]
    public async Task Of_two_officers_who_heard_a_price_one_pays_it()
    {
        int id = await Found();
        await Join(id);
        await head.Ask(SectMessages.Appoint, new() { isRenM = true, id = memberID, idx = 1 });
        await world.Change("甲", _ => world.Rules.Data.Change($"UPDATE sect SET stones = 5000, dev = 5000"));
        // Nobody has asked for the price yet, so paying is refused even though the sect has
        // plenty.
        Assert.Equal("刚扩建过，请再看一次。", (await head.Ask(SectMessages.Expand, new())).tips);
        foreach (var officer in (Visitor[])[head, member])
            Assert.Equal(500, (await officer.Ask(SectMessages.Expand, new() { pre = true })).ls);
        // The first payment makes the price that the other officer heard out of date. He is
        // refused although 4500 stones are left, and 5000 - 500 = 4500 shows that one payment was
        // taken, not two.
        Assert.True((await head.Ask(SectMessages.Expand, new())).isSuc);
        Assert.False((await member.Ask(SectMessages.Expand, new())).isSuc);
        Assert.Equal(4500, (await head.Ask(SectMessages.Look, new())).zm_rc.ls);
    }
}
