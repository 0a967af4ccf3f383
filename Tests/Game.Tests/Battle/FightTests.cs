/*
 * Drives whole fights step by step, or to the end with Finish, and checks whose turn comes when,
 * how buffs wear off and how a winner is found. A step fills the action values; a full one lets
 * its fighter act, which StepsDone counts and the record's action sequence keeps. Fighters must be
 * added and taught before Begin, and are then looked up by name, side and place, as in 甲_l_0.
 */
namespace Varnok.Tests;

/// <summary>How a fight runs from the first step to the last blow.</summary>
public sealed class FightTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void A_fighter_acts_when_his_action_value_is_full_and_then_everybody_holds_his_breath()
    {
        var fighter = arena.Add("甲", true);
        // Barely slower than the first, he is due almost at the same moment, so the second action
        // comes as soon as the pause ends and measures its length.
        arena.Add("乙", false, one => one.m_fSpeed = 0.0199f);
        var fight = arena.Begin();
        Steps(fight, 33);
        // At a speed of 0.02 each step adds 0.03, so 33 steps reach 0.99 and the next one passes
        // 1. Rounding removes the error of adding floats.
        Assert.Equal((0, 0.99f), (fight.StepsDone, MathF.Round(fighter.fActionV, 4)));
        Steps(fight, 1);
        Assert.Equal((1, 0f), (fight.StepsDone, fighter.fActionV));
        Steps(fight, 81);
        Assert.Equal(1, fight.StepsDone); // 1.35 seconds
        Steps(fight, 2);
        Assert.Equal(2, fight.StepsDone);
    }

    [Fact]
    public void Equal_speed_means_equally_many_turns_wherever_somebody_stands()
    {
        // A million health each keeps all ten alive, so 100 actions must come to exactly ten
        // apiece.
        foreach (var isLeft in new[] { true, false })
            for (var i = 0; i < 5; i++) arena.Add("同" + i, isLeft, one => (one.hp, one.max_hp) = (1_000_000, 1_000_000));
        var fight = arena.Begin();
        while (fight.StepsDone < 100) fight.Step();
        Assert.All(arena.Record.m_arySequenceAction.CountBy(action => action.m_sRoleD_Name),
            turns => Assert.Equal(10, turns.Value));
    }

    /// <summary>
    /// Stunning stops a fighter and slowing halves his speed of 0.02. The buff still holds one step
    /// before the given number, counted from the second addBuff, and is gone with the next. Speed
    /// then returns to 0.02, so adding it twice must neither halve twice nor lose the old value.
    /// </summary>
    [Theory]
    [InlineData("晕眩", 34, 0f)]
    [InlineData("减速", 67, 0.01f)]
    public void A_buff_weighs_on_somebody_and_passes(string name, int steps, float speed)
    {
        var fighter = arena.Add("甲", true);
        arena.Add("乙", false, one => one.m_fSpeed = 0.0001f);
        var fight = arena.Begin();
        var live = fight.getBR("甲_l_0")!;
        live.addBuff(name);
        live.Step();
        live.addBuff(name); // again: it begins anew
        for (var i = 1; i < steps; i++) live.Step();
        Assert.Equal(speed, fighter.m_fSpeed);
        live.Step();
        Assert.Equal((0.02f, 0), (fighter.m_fSpeed, live.m_dicBuff.Count));
    }

    [Fact]
    public void Who_falls_is_out_and_the_side_without_fighters_has_lost()
    {
        var heard = new List<NC_Msg>();
        // Both messages go into one list, which lets the test check their order as well as that
        // each comes once.
        foreach (var message in new[] { NC_Msg.BattleEnd, NC_Msg.BattleEndOver })
            NC.DC().AddO(new(message, _ => heard.Add(message), this));
        var strong = arena.Add("甲", true, one => one.body_atk = 700);
        var weak = arena.Add("乙", false, one => one.body_atk = 1);
        var fight = arena.Begin();
        fight.Finish();
        Assert.True(fight.getRecData().isLeftWin);
        Assert.Equal((0, 0, true), (weak.hp, weak.mp, weak.isDead));
        Assert.Equal([NC_Msg.BattleEnd, NC_Msg.BattleEndOver], heard);
        Assert.InRange(strong.hp, 990, 1000);
    }

    [Fact]
    public void Whoever_aimed_at_the_fallen_aims_at_somebody_else()
    {
        arena.Add("甲", true, one => one.body_atk = 5000);
        var companion = arena.Add("乙", true);
        arena.Add("丙", false);
        arena.Add("丁", false);
        // Runs until the first enemy falls; by then the companion may have prepared his action
        // against that one, and it must now point at the survivor.
        var fight = arena.Begin();
        while (fight.getRoles(false, true).Count == 2) fight.Step();
        Assert.Equal(fight.getRoles(false, true)[0].getD(),
            Assert.Single(companion.m_oBRDA!.m_oNowAction.m_aryTargetD));
    }

    /// <summary>
    /// Neither side can win by blows, so the fight is broken off after 50 actions and goes to the
    /// left, which started with 1000 health against 900. The record must still be fit for a replay.
    /// </summary>
    [Fact]
    public void Two_who_cannot_hurt_each_other_stop_after_a_minute()
    {
        arena.Add("甲", true, one => one.body_atk = 0);
        arena.Add("乙", false, one => (one.body_atk, one.hp) = (0, 900));
        var fight = arena.Begin();
        fight.Finish();
        Assert.True(fight.getRecData().isLeftWin);
        Assert.Equal(50, fight.getRecData().ChaoShiStep);
        Assert.Null(BattleReplay.WhyNot(fight.getRecData()));
    }

    [Fact]
    public void Whoever_sees_a_fight_again_doesn_t_read_beforehand_when_it_ends()
    {
        arena.Add("甲", true, one => one.body_atk = 700);
        arena.Add("乙", false);
        var fight = arena.Begin();
        fight.Finish();
        // Once the record is marked as loaded, the limit shown is the general 50 and not the
        // length of this much shorter fight.
        fight.getRecData().bIsLoadRecData = true;
        Assert.Equal(50, fight.MostActions);
    }

    /// <summary>
    /// The fighter has 100 MP: a free technique is used every time, one for 200 never.
    /// </summary>
    [Theory]
    [InlineData(0, "绝招")]   // the basic attack is for those who can pay for nothing else
    [InlineData(200, "普攻")]
    public void A_fighter_uses_what_he_can_pay_for(int cost, string expected)
    {
        var fighter = arena.Add("甲", true);
        arena.Add("乙", false);
        Arena.Learn(fighter, Arena.Art(new() { m_fBodyAtk_BodyRate = 1, m_uSubMp = cost }));
        var fight = arena.Begin();
        while (fight.StepsDone < 8) fight.Step();
        Assert.All(arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == "甲_l_0"),
            action => Assert.Equal(expected, action.m_sName));
    }

    static void Steps(MB_InitAction fight, int count)
    {
        for (var i = 0; i < count; i++) fight.Step();
    }
}
