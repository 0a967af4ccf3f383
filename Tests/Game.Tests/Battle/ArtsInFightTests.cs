/*
 * Fights with the game's own tables and checks the outcome as a whole: balance between the sides,
 * effects that occur, repeatability and the strength of those who have learned something. Each
 * test opens its own Session and calls StartGame before it builds people or fights. Where two
 * fights must be equal, their records are turned into JSON and compared as text, so a difference
 * in any serialized value shows.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Random parties on the shipped tables.</summary>
public sealed class ArtsInFightTests
{
    [Fact]
    public void Two_hundred_fights_show_every_effect_and_replay_to_the_same_end()
    {
        using var session = Session.Open();
        session.StartGame();
        // ToList plays the fights once; without it each check below would play all of them again.
        var fights = Enumerable.Range(1, 200).Select(FightTrial.Of).ToList();
        Assert.All(fights, fight => Assert.Null(fight.Problem));
        // An even split would be 100 wins for the left, and 25 to either side are let pass.
        Assert.InRange(fights.Count(fight => fight.Record.isLeftWin), 75, 125);

        var results = fights.SelectMany(fight => fight.Record.dicBR.Values).SelectMany(result => result.aryBOR).ToList();
        Assert.Contains(results, result => result.m_dic_protect.Count > 0);
        RE_Type[] notes = [RE_Type.保护, RE_Type.mp_sub4NG, RE_Type.SubNG_LV];
        // Apart from the three kinds in notes, each RE_Type has to occur in at least one fight, so
        // a newly added kind that no fight brings about fails here.
        Assert.Empty(Enum.GetValues<RE_Type>().Except(notes).Except(results.SelectMany(result => result.m_dicResult.Keys)));
    }

    [Fact]
    public void The_same_seed_gives_the_same_fight()
    {
        using var session = Session.Open();
        session.StartGame();
        Assert.Equal(G_Fun.getObToJosn(FightTrial.Of(7).Record), G_Fun.getObToJosn(FightTrial.Of(7).Record));
    }

    [Fact]
    public void Whoever_has_learned_an_inner_art_and_no_blow_still_fights_with_it()
    {
        using var session = Session.Open(world: World.Above);
        session.StartGame();
        var friend = new M_PData { Name = "林复生", m_uBodyExp = 300, m_uXiuZhenExp = 2000 };
        friend.learnNewWG(false, "推磨圆桩", 0, 1, isAddBag: true);
        Assert.Equal(Calculate.getBRD_ByPData(friend, true).max_hp, Lineup.FighterOf(friend, isLeft: true, 0).max_hp);
    }

    [Theory]
    [InlineData("裂溪掌")]
    [InlineData("裂溪掌", "喊山回声")]
    public void For_a_lesson_a_friend_forgets_nothing_of_what_he_knew_untaught(params string[] lessons)
    {
        using var session = Session.Open(world: World.Above);
        session.StartGame();
        var friend = new M_PData { Name = "韩不挪", m_uBodyExp = 5000, m_uXiuZhenExp = 15_000 };
        // Builds a new fighter on each call, so the value reflects what the friend knows at that
        // moment.
        int Strength() => Calculate.getBattleFT(Lineup.FighterOf(friend, isLeft: true, 0));
        int before = Strength();
        foreach (var (slot, art) in lessons.Index()) friend.learnNewWG(true, art, slot, isAddBag: true, ForceIdx: true);
        Assert.True(Strength() >= before);
        // Each art must lie in the slot it was taught into: with two lessons, 裂溪掌 in 0 and 喊山回声 in
        // 1.
        Assert.All(lessons.Index(), lesson => Assert.Equal(lesson.Item, Lineup.FighterOf(friend, isLeft: true, 0).m_oBRDA!.m_DicWG[lesson.Index].m_sName));
    }

    /// <summary>
    /// Has no members of its own and rests on the default implementations in the interface.
    /// </summary>
    sealed class Spectator : IBattleWatcher;

    [Fact]
    public void Watched_or_not_it_is_the_same_fight()
    {
        using var session = Session.Open();
        session.StartGame();
        var people = Crowd.Of(20)[10..];
        var told = new[] { true, false }.Select(isWatched =>
        {
            // Set anew for each of the two runs, before the line-up is made, so that both draw the
            // same random numbers.
            session.Randoms.Seed = 5;
            var record = new MB_RecData();
            for (var i = 0; i < people.Count; i++) Lineup.Add(record, people[i], isLeft: i % 2 == 0);
            var fight = new MB_InitAction(record, isWatched ? new Spectator() : null, isRehearsal: true) { IsAutomatic = true };
            // The unwatched fight runs through Finish and the watched one step by step, so both
            // ways of playing have to agree too.
            if (!isWatched) fight.Finish();
            while (!fight.IsOver) fight.Step();
            return G_Fun.getObToJosn(record);
        }).ToList();
        Assert.Equal(told[0], told[1]);
    }
}
