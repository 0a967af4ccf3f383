/*
 * Checks the boards that rank characters and sects, and the prizes for a week's work, by asking a
 * test server as the guest 甲. Scores are made on the server itself, through Work or world.Change,
 * and then read back with the messages a player would send. Much depends on the clock: some boards
 * must show a change at once, the one of sects may lag a minute, and work is paid when the week
 * has turned and the character next asks.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The boards: who stands where, and what a week's work brings.</summary>
public sealed class BoardTests : WorldTests
{
    Visitor one = null!;

    protected override async Task Begin() => one = await world.Guest("甲");

    /// <summary>
    /// Books points for a craft straight with the boards, without playing. They count for the week
    /// in which the world's clock stands, so tests call world.Pass between calls to choose the week
    /// or the order.
    /// </summary>
    Task Work(string who, int points, string craft = "挖矿") => world.Server.Rules.Do(() =>
    {
        var rules = world.Rules;
        rules.Boards.AddWork(rules.Characters.Find(rules.Data.Number($"SELECT id FROM character WHERE name = {who}"))!,
            craft, points);
        rules.Data.Commit();
        rules.Characters.Settle();
    });

    [Fact]
    public async Task A_fresh_world_has_people_on_its_boards_and_a_newcomer_stands_below_them()
    {
        var power = await one.Ask(BoardMessages.Power, new() { page = 1, needMy = true });
        Assert.Equal(Enumerable.Range(1, 10), power.list.Select(who => who.rank));
        Assert.Equal(power.list.Select(who => who.ft).OrderDescending(), power.list.Select(who => who.ft));
        // There are 81 on the board, the newcomer included: eight pages of ten and one row on page
        // 9, so page 10 has nobody.
        Assert.InRange(power.rank, 40, 81);
        Assert.Single((await one.Ask(BoardMessages.Power, new() { page = 9 })).list);
        Assert.Equal("后面没有人了。", (await one.Ask(BoardMessages.Power, new() { page = 10 })).tips);
        Assert.Contains(power.list[0].n, await one.CardOf(power.list[0].id));

        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 50_000));
        var riches = await one.Ask(BoardMessages.Stones, new() { page = 1, needMy = true });
        // The 30 are the stones a guest starts with.
        Assert.Equal(("甲", 1, 50_030), (riches.listMsg[0].nick, riches.rank, riches.sumLS));

        var sect = Assert.Single((await one.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc);
        Assert.True(sect is { ft: > 0, skill_num: > 0 });
        Assert.True((await one.Ask(SectMessages.Join, new() { zm_id = sect.id })).isSuc); // there is room for whoever comes
    }

    /// <summary>Nobody asks when a contest calls him: he fights there as he is on every board.</summary>
    [Fact]
    public async Task Whoever_practises_meanwhile_stands_there_as_far_as_he_has_come()
    {
        // Nine minutes fall short of the ten after which he is paid, so a board that read only
        // what is stored would still show the old stage.
        int before = (await Seen()).Ladder;
        world.Pass(TimeSpan.FromMinutes(9)); // he is paid every ten
        var (stage, ladder, board) = await Seen();
        Assert.True(stage > before);
        Assert.Equal((stage, stage), (ladder, board));
    }

    /// <summary>He hasn't learned anything since.</summary>
    [Fact]
    public async Task Whoever_has_just_stood_his_thunder_is_behind_it_on_the_board_of_power()
    {
        await world.Change("甲", who =>
        {
            // Both kinds of experience are put at the end of the first stage, and the index is set
            // to the point between thunders. The row of the board must then yield the same text as
            // the character himself, so b, x and jj have to agree with him.
            who.Person.XiuZhenExp = who.Person.BodyExp = XiuLianJingJie.GI().getCanToJJ(0).to;
            who.Person.m_uJJ_Idx = XiuLianJingJie.BetweenThunders;
        });
        int place = (await one.Ask(BoardMessages.Power, new() { page = 1, needMy = true })).rank;
        var seen = (await one.Ask(BoardMessages.Power, new() { page = ((place - 1) / 10) + 1 })).list.Single(row => row.id == one.Ticket!.id);
        await world.Change("甲", who =>
            Assert.Equal(XiuLianJingJie.GI().getColorS(who.Person, isHaveEnd: true), XiuLianJingJie.GI().getColorS(seen.b, seen.x, seen.jj, isHaveEnd: true)));
    }

    /// <summary>
    /// Reads the same stage in three ways: worked out on the server as of now, from the ladder, and
    /// from the board of power. He climbs first so that the ladder has him. Single on
    /// world.Rules.Here means that only one visitor may be present.
    /// </summary>
    async Task<(int Stage, int Ladder, int Board)> Seen()
    {
        await one.Ask(LadderMessages.Climb, new());
        int me = one.Ticket!.id, place = (await one.Ask(BoardMessages.Power, new() { page = 1, needMy = true })).rank;
        return (await world.Rules.Do(() => (int)Homes.AsOf(world.Rules.Characters.Find(world.Rules.Here.Single().Character)!, world.Rules.Clock.Now).XiuZhenExp),
            (await one.Ask(LadderMessages.State, new())).dicRole.Values.Single().x,
            (await one.Ask(BoardMessages.Power, new() { page = ((place - 1) / 10) + 1 })).list.Single(row => row.id == me).x);
    }

    [Fact]
    public async Task The_board_of_sects_is_read_once_a_minute_however_many_look()
    {
        async Task<int> Strength() => (await one.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc[0].ft;
        int before = await Strength();
        // Power is raised in the data behind the board's back, so only a fresh reading can show
        // it: not at once, but after a minute.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET power = power + 1000 WHERE id IN (SELECT c FROM sect_member)"));
        Assert.Equal(before, await Strength());
        world.Pass(TimeSpan.FromMinutes(1));
        Assert.True(await Strength() > before);
    }

    /// <summary>
    /// The clock stands still here, so the board of stones may not lag as that of sects does:
    /// 50,030 - 20,000 leaves 30,030, and he falls behind the 40,030 of 乙 at once.
    /// </summary>
    [Fact]
    public async Task Whoever_has_just_spent_his_stones_finds_himself_on_the_board_where_they_leave_him()
    {
        async Task<(int Rank, int Stones, string Rows)> Look()
        {
            var board = await one.Ask(BoardMessages.Stones, new() { page = 1, needMy = true });
            return (board.rank, board.sumLS, string.Join(' ', board.listMsg.Take(2).Select(row => $"{row.rank}{row.nick}{row.sumLS}")));
        }
        await world.Guest("乙");
        foreach (var (name, stones) in new[] { ("甲", 50_000), ("乙", 40_000) }) await world.Change(name, who => who.Person.addGoods4Bag("灵石", stones));
        Assert.Equal((1, 50_030, "1甲50030 2乙40030"), await Look());
        await world.Change("甲", who => who.Person.subGoods4Bags("灵石", 20_000));
        Assert.Equal((2, 30_030, "1乙40030 2甲30030"), await Look());
    }

    [Fact]
    public async Task A_sect_is_on_the_board_as_soon_as_somebody_founds_it_and_no_longer_than_anybody_belongs_to_it()
    {
        // Gives 0 when the sect isn't on the board, so one number shows both whether it stands
        // there and how many belong to it.
        async Task<int> Members() =>
            (await one.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc.Find(sect => sect.name == "闲云")?.num ?? 0;
        var other = await world.Guest("乙");
        await world.Change("乙", who =>
        {
            who.Person.XiuZhenExp = 40_000;
            who.Person.addGoods4Bag("灵石", SectMessages.PriceOfSect);
        });
        Assert.Equal(0, await Members());
        Assert.True((await other.Ask(SectMessages.Found, new() { name = "闲云" })).isSuc);
        Assert.Equal(1, await Members());
        int id = (await other.Ask(SectMessages.Look, new())).zm_rc.zm_id;
        Assert.True((await one.Ask(SectMessages.Join, new() { zm_id = id })).isSuc);
        Assert.Equal(2, await Members());
        // No time passes in this test: founding, joining and leaving must show at once, although a
        // mere change of power waits for the minute. With the last member gone the sect drops off
        // the board.
        foreach (var visitor in (Visitor[])[one, other]) Assert.True((await visitor.Ask(SectMessages.Leave, new())).isSuc);
        Assert.Equal(0, await Members());
    }

    [Fact]
    public async Task Who_has_made_the_same_earlier_stands_higher_and_the_first_login_of_the_next_week_pays_once()
    {
        await world.Guest("乙");
        await world.Guest("丙");
        await Work("乙", 30);
        // The five seconds make 乙 the earlier of two with 30 points, and so second, before 甲.
        world.Pass(TimeSpan.FromSeconds(5));
        await Work("甲", 30);
        await Work("丙", 90);
        // Crafts are counted apart: these 10 make him first in planting and leave his 30 in mining
        // alone.
        await Work("甲", 10, "种植");
        var board = await one.Ask(BoardMessages.Work, new() { page = 1, type = "挖矿", needMy = true });
        Assert.Equal(["丙", "乙", "甲"], board.list.Select(row => row.n));
        Assert.Equal((30, 3), (board.score, board.rank));

        world.Pass(TimeSpan.FromDays(6.4)); // Sunday night
        await one.Ask(WorldMessages.Base, new());
        // Still the same week, so he has nothing but his first 30 stones.
        Assert.Equal(30, await Stones());
        world.Pass(TimeSpan.FromHours(4));
        // Asking twice shows that the prizes are paid once. He was third in mining and first in
        // planting: 338 + 350 stones and 74 + 80 points.
        for (int i = 0; i < 2; i++)
        {
            await one.Ask(WorldMessages.Base, new());
            Assert.Equal(30 + 338 + 350, await Stones());
            Assert.Equal(74 + 80, (await one.Ask(MarketMessages.Score)).score);
        }
        Assert.Contains(one.Heard, msg => msg.data?.Contains($"记了{74 + 80}分") == true); // stones are told by themselves
        // The new week begins with an empty board.
        Assert.Empty((await one.Ask(BoardMessages.Work, new() { page = 1, type = "挖矿" })).list);
    }

    /// <summary>
    /// He asks nothing between the two weeks, so both prizes are still waiting when he does. One
    /// message names them, each with its own week, and the usual text for last week alone must not
    /// appear.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_back_after_weeks_reads_of_which_week_his_prizes_are()
    {
        await Work("甲", 30);
        world.Pass(TimeSpan.FromDays(7));
        await Work("甲", 10, "种植");
        world.Pass(TimeSpan.FromDays(7));
        await one.Ask(WorldMessages.Base, new());
        Assert.Contains(one.Heard, msg => msg.data?.Contains("两周前挖矿第1，上周种植第1") == true);
        Assert.DoesNotContain(one.Heard, msg => msg.data?.Contains("上周的榜揭了") == true);
    }

    [Fact]
    public async Task What_a_child_has_earned_below_is_spent_at_home()
    {
        // The points are booked under the child's name, and the week turns while he is still
        // below. The 80 for a first place must be there once he has entered his home again.
        string child = await world.GoDown(one);
        await Work(child, 30);
        world.Pass(TimeSpan.FromDays(7));
        await one.Ask(WorldMessages.Base, new());
        await one.Enter();
        Assert.Equal(80, (await one.Ask(MarketMessages.Score)).score);
    }

    async Task<double> Stones()
    {
        double stones = 0;
        await world.Change("甲", who => stones = who.Person.getLS_Num());
        return stones;
    }
}
