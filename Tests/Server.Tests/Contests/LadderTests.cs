/*
 * Checks the ladder by letting guests climb through messages and reading place, score and tries
 * left from LadderMessages.State. A free place is taken at once, while climbing to a held one
 * answers with an empty error and starts a fight. The tests then push the world's clock second by
 * second until the fight table has no open row. Passing a whole day clears the places but keeps
 * the score.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>
/// The ladder of a day: an empty place is taken, a held one is fought for, and the night clears them all.
/// </summary>
public sealed class LadderTests
{
    /// <summary>They were washed away, and neither of the two stands anywhere.</summary>
    [Theory]
    [InlineData("乙", "还是甲的", false)]
    [InlineData("甲", "换了人", false)]
    [InlineData("甲", "榜擦干净了", true)]
    public async Task Whoever_fights_past_midnight_reads_nothing_of_places(string challenger, string words, bool isRead)
    {
        await using var world = await TestWorld.Open();
        Visitor strong = await world.Guest("甲"), weak = await world.Guest("乙");
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        // The holder climbs first and gets the free first place; the other challenges him, and
        // it's the challenger's messages that are searched.
        var (holder, other) = challenger == "甲" ? (weak, strong) : (strong, weak);
        await holder.Ask(LadderMessages.Climb, new());
        Assert.Equal("", (await other.Ask(LadderMessages.Climb, new() { o_idx = 1 })).error);
        // The day turns while the fight is still open, and only then does it run to its end.
        world.Pass(TimeSpan.FromDays(1));
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        await other.Ask(LadderMessages.State, new()); // whatever was said before it has arrived
        Assert.Equal(isRead, other.Heard.Any(msg => msg.data?.Contains(words) == true));
    }

    [Fact]
    public async Task Nobody_is_paid_for_climbing_free_places_one_by_one()
    {
        await using var world = await TestWorld.Open();
        var early = await world.Guest("甲");
        // Goes from the last place up to the first, so each step leads to a free place. The final
        // score of 1 shows that the steps weren't paid one by one.
        for (int place = RankMa.Places; place > 0; place--) await early.Ask(LadderMessages.Climb, new() { o_idx = place });
        var state = await early.Ask(LadderMessages.State, new());
        Assert.Equal((1, 1), (state.nowIdx, state.rankScore));
    }

    /// <summary>He hasn't learned anything since.</summary>
    [Fact]
    public async Task Whoever_has_just_stood_his_thunder_is_behind_it_for_everybody_who_looks()
    {
        await using var world = await TestWorld.Open();
        var early = await world.Guest("甲");
        await world.Change("甲", who =>
        {
            // Both values stand at the upper end of stage 0. The text made from the three numbers
            // in the ladder's answer must match the one made from the person himself.
            who.Person.XiuZhenExp = who.Person.BodyExp = XiuLianJingJie.GI().getCanToJJ(0).to;
            who.Person.m_uJJ_Idx = XiuLianJingJie.BetweenThunders;
        });
        await early.Ask(LadderMessages.Climb, new());
        var seen = (await early.Ask(LadderMessages.State, new())).dicRole[1];
        await world.Change("甲", who =>
            Assert.Equal(XiuLianJingJie.GI().getColorS(who.Person, isHaveEnd: true), XiuLianJingJie.GI().getColorS(seen.b, seen.x, seen.jj, isHaveEnd: true)));
    }

    [Fact]
    public async Task Places_are_taken_fought_for_and_washed_away()
    {
        await using var world = await TestWorld.Open();
        Visitor strong = await world.Guest("甲"), weak = await world.Guest("乙");
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        static Task<WS_DayStartRankRC> Climb(Visitor who, int place = 0) =>
            who.Ask(LadderMessages.Climb, new() { o_idx = place });
        static async Task<(int Place, int Score, int Left)> State(Visitor who) =>
            await who.Ask(LadderMessages.State, new()) is var state
                ? (state.nowIdx, state.rankScore, state.uRankTimes)
                : default;

        Assert.Equal("第1名空着，你站上去了。", (await Climb(weak)).error);
        Assert.Equal("你已经站在最上面了。", (await Climb(weak)).error);
        // A score other than 1 turns into place 0, so one comparison checks both.
        Assert.Equal(2, (await Climb(strong)).addScore == 1 ? (await State(strong)).Place : 0);
        await FightForTheTop();
        // Two climbs cost the strong one two of five tries, and the win raised his score from 1 to
        // 3. The weak one is one try down: being told he's already on top costs nothing.
        Assert.Equal((1, 3, 3), await State(strong));
        Assert.Equal((2, 1, 4), await State(weak));
        Assert.Contains(strong.Heard, msg => msg.eTag == WS_Enum.WS_RankWinResult);
        Assert.Contains(weak.Heard, msg => msg.data?.Contains("日榜第1名") == true && msg.data.Contains("你挪到了第2名")); // he may read it tomorrow, when he stands nowhere

        world.Pass(TimeSpan.FromDays(1));
        Assert.Equal((0, 3, 5), await State(strong));
        await Climb(weak);
        await FightForTheTop(); // from nowhere: who stood there goes one place down, not out
        Assert.Equal((1, 2), ((await State(strong)).Place, (await State(weak)).Place));

        // Somebody else must hold place 1, or no fight begins. The strong one joins, the clock
        // runs until the fight is closed, and he reports its record as seen before the state is
        // read.
        async Task FightForTheTop()
        {
            Assert.Equal("", (await Climb(strong, 1)).error);
            var fight = await strong.Ask(StreamMessages.Ready);
            await new Fencer(strong).Join(fight);
            while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
            await strong.Ask(FightMessages.Seen, new() { m_sRecName = fight.sRecBattleName! });
        }
    }
}
