/*
 * Puts a few fighters into an arena, lets one of them use a single technique, and checks what it
 * changed in health, MP, shields and recorded results. Most cases go through arena.Hit, which
 * carries the technique out; where only the computed effects matter, the test learns the
 * technique, begins the fight and asks getEffectOneRole itself. The expected numbers build on the
 * arena's usual fighter, who has 1000 health, 100 MP and an attack of 100. Fighters and the side's
 * shield are set up before the fight begins.
 */
namespace Varnok.Tests;

/// <summary>What one use of an action does to those it meets.</summary>
public sealed class EffectTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Of a blow of 100 the target keeps 40 as soon as anybody steps in, and the other 60 are
    /// divided: one companion bears 60, two bear 30 each. A protect rate of 100 takes chance out of
    /// it.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 0)]
    [InlineData(1, 40, 60)]
    [InlineData(2, 40, 30)] // they share what they take
    public void Companions_who_step_in_take_most_of_a_blow(int protectors, int taken, int each)
    {
        var (attacker, target) = (arena.Add("甲", true), arena.Add("乙", false));
        var companions = Enumerable.Range(0, protectors).Select(i => arena.Add("丙" + i, false, one => one.m_uProtectRate = 100)).ToList();
        arena.Hit(attacker, target, Arena.Art(new() { m_fBodyAtk_BodyRate = 1 }));
        Assert.Equal(1000 - taken, target.hp);
        Assert.All(companions, companion => Assert.Equal(1000 - each, companion.hp));
    }

    /// <summary>
    /// The companion has the same full protect rate as above, so only his speed of 0 can keep him
    /// out.
    /// </summary>
    [Fact]
    public void Who_cannot_move_protects_nobody()
    {
        var (attacker, target) = (arena.Add("甲", true), arena.Add("乙", false));
        arena.Add("丙", false, one => (one.m_uProtectRate, one.m_fSpeed) = (100, 0));
        Assert.Empty(arena.Hit(attacker, target, Arena.Art(new() { m_fBodyAtk_BodyRate = 1 })).m_dic_protect);
    }

    [Fact]
    public void Nobody_steps_in_for_somebody_who_has_fallen_by_the_same_blow()
    {
        var (attacker, target) = (arena.Add("甲", true), arena.Add("乙", false));
        arena.Add("丙", false, one => one.m_uProtectRate = 100);
        Arena.Learn(attacker, Arena.Art(new() { m_fBodyAtk_BodyRate = 1, uTargetNum = 2 }));
        arena.Begin();
        // He falls after the fight has begun but before the effects are worked out, as the second
        // target of a blow may when he has already stepped in for the first.
        target.SetHP(0);
        Assert.Empty(attacker.m_oBRDA!.getWGByIdx(0)!.getEffectOneRole(target).m_dic_protect);
    }

    /// <summary>
    /// This strength gives 100 to somebody who stands alone, so two on the side get 50. A critical
    /// use makes that 75, a factor of 1.5 where a critical blow or healing without extras has 1.2.
    /// </summary>
    [Theory]
    [InlineData(false, 50)]
    [InlineData(true, 75)]
    public void A_shield_for_the_side_is_thinner_the_more_it_covers(bool isCritical, int energy)
    {
        var caster = arena.Add("甲", true);
        arena.Add("乙", true);
        arena.Add("丙", false);
        arena.Hit(caster, caster, Arena.Art(new() { isTargetSelf = true, m_sTeamBuff = "聚灵阵", m_fBuffQiangDu = 1 }),
            isCritical);
        Assert.Equal(energy, caster.getTeamBuff()!.m_uZhenQi);
    }

    /// <summary>
    /// The 700 already there and the 600 from the technique would make 1300, but the caster is
    /// alone on his side and has 1000 health.
    /// </summary>
    [Fact]
    public void A_shield_holds_no_more_than_the_health_behind_it()
    {
        var caster = arena.Add("甲", true);
        arena.Add("丙", false);
        arena.Record.addTeamBuff(isLeft: true, 700, isAddInit: false);
        arena.Hit(caster, caster, Arena.Art(new() { isTargetSelf = true, m_sTeamBuff = "聚灵阵", m_fBuffQiangDu = 6 }));
        Assert.Equal(1000, caster.getTeamBuff()!.m_uZhenQi);
    }

    [Fact]
    public void Nobody_spends_his_turns_on_a_shield_that_is_full()
    {
        var keeper = arena.Add("何半桥", false);
        Arena.Learn(keeper, Arena.Art(new() { m_sName = "并摊", isTargetSelf = true, isMoFaAction = true, m_sTeamBuff = "聚灵阵", m_fBuffQiangDu = 7 }), 0);
        // An attack of 0 keeps the enemy from wearing down the shield, which would give the keeper
        // a good reason to renew it.
        arena.Add("我", true, one => one.body_atk = 0);
        arena.Record.addTeamBuff(isLeft: false, 9000, isAddInit: true);
        arena.Begin().Finish();
        Assert.DoesNotContain("并摊", arena.Record.m_arySequenceAction.Select(action => action.m_sName));
    }

    /// <summary>
    /// The extra rate is added to the 20 percent that a critical blow has anyway: 30 makes 1.5, and
    /// 15 becomes 22.5, cut to 22. Without extras 100 becomes 120.
    /// </summary>
    [Theory]
    [InlineData(30, 15, 22)]   // 1.5 times, without the fraction
    [InlineData(0, 100, 120)]
    public void A_critical_blow_hurts_more(int extra, int attack, int damage)
    {
        var target = arena.Add("乙", false);
        arena.Hit(arena.Add("甲", true, one => (one.body_atk, one.m_uBaoJiAddRate) = (attack, extra)), target,
            Arena.Art(new() { m_fBodyAtk_BodyRate = 1 }), isCritical: true);
        Assert.Equal(1000 - damage, target.hp);
    }

    [Theory]
    [InlineData(false, 540)]
    [InlineData(true, 548)]
    public void Healing_heals_and_a_critical_one_heals_more(bool isCritical, int hp)
    {
        var (healer, friend) = (arena.Add("甲", true), arena.Add("乙", true, one => one.hp = 500));
        arena.Add("丙", false);
        var result = arena.Hit(healer, friend, Arena.Art(new() { isTargetSameTeam = true, m_fAddHp_MofaRate = 0.4f }), isCritical);
        Assert.Equal(hp, friend.hp);
        // The critical mark has to come before the healing in the results, since the keys are
        // compared in order.
        Assert.Equal(isCritical ? [RE_Type.暴击, RE_Type.hp_add] : [RE_Type.hp_add], result.m_dicResult.Keys);
    }

    /// <summary>
    /// The attacker lacks only 10 health, so of the 50 drained he gains 10 and stops at his
    /// maximum; his empty MP takes all 50.
    /// </summary>
    [Fact]
    public void Drained_life_and_spirit_go_to_the_attacker_as_far_as_he_can_hold_them()
    {
        var attacker = arena.Add("甲", true, one => (one.hp, one.mp) = (990, 0));
        arena.Hit(attacker, arena.Add("乙", false), Arena.Art(new() { m_fBodyAtk_BodyRate = 1, m_fAbsorbHPBodyRate = 1, m_fAbsorbBodyMPRate = 1 }));
        Assert.Equal((1000, 50), (attacker.hp, attacker.mp)); // half of 100 each: nobody is in a mood
    }

    /// <summary>
    /// The rate applies to the maximum of 100 MP, not to what the friend has left: 25 on top of 10
    /// make 35.
    /// </summary>
    [Fact]
    public void Spirit_can_be_given_away()
    {
        var friend = arena.Add("乙", true, one => one.mp = 10);
        arena.Add("丙", false);
        arena.Hit(arena.Add("甲", true), friend, Arena.Art(new() { isTargetSameTeam = true, m_fAddMp_MaxRate = 0.25f }));
        Assert.Equal(35, friend.mp);
    }

    /// <summary>
    /// The blow of 100 is split evenly, 50 for the target and 50 for the shield, which keeps 20 of
    /// its 70.
    /// </summary>
    [Fact]
    public void A_side_behind_a_shield_takes_half_until_the_shield_is_spent()
    {
        var (attacker, target) = (arena.Add("甲", true), arena.Add("乙", false));
        arena.Record.addTeamBuff(isLeft: false, 70, isAddInit: true);
        var art = Arena.Art(new() { m_fBodyAtk_BodyRate = 1 });
        arena.Hit(attacker, target, art);
        Assert.Equal((950, 20), (target.hp, target.getTeamBuff()!.m_uZhenQi));
    }

    /// <summary>
    /// The target's element comes from the inner art he has learned. Overcoming it multiplies the
    /// blow by 1.5, being overcome leaves two thirds, 66.7 rounded to 67, and in the story world
    /// the elements change nothing.
    /// </summary>
    [Theory]
    [InlineData(World.Above, BR_WXType.金, 150)] // fire melts metal
    [InlineData(World.Above, BR_WXType.水, 67)]
    [InlineData(World.Above, BR_WXType.木, 100)]
    [InlineData(World.Story, BR_WXType.金, 100)]
    public void In_the_shared_world_elements_count(World world, BR_WXType inner, int damage)
    {
        using var elsewhere = new Arena(world);
        var guard = FewTables.Art(new BR_NG { fA_ID = 50, m_sName = "护体", eWX_Type = [inner], m_fBodyFixAtkRate = 1 }, "内功");
        var target = elsewhere.Add("乙", false, one => one.mp = 0); // without MP the art absorbs nothing
        Arena.Learn(target, guard);
        elsewhere.Hit(elsewhere.Add("甲", true), target,
            Arena.Art(new() { m_fBodyAtk_BodyRate = 1, eWX_Type = [BR_WXType.火] }));
        Assert.Equal(1000 - damage, target.hp);
    }

    /// <summary>
    /// Thunder is defined here as half metal and half fire, and each half counts by itself. Against
    /// wood the metal half brings 50 percent and the fire half nothing, together 25; against water
    /// only the fire half loses its 33, which makes 17. The mark and the damage must agree.
    /// </summary>
    [Theory]
    [InlineData(BR_WXType.火, BR_WXType.金, "金:+50%", 1500)]
    [InlineData(BR_WXType.火, BR_WXType.水, "水:-33%", 667)]
    [InlineData(BR_WXType.雷, BR_WXType.木, "木:+25%", 1250)] // only its metal cuts wood
    [InlineData(BR_WXType.雷, BR_WXType.水, "水:-17%", 833)]
    public void The_mark_beside_a_target_says_by_how_much_the_hit_changes(BR_WXType technique, BR_WXType inner, string mark, int damage)
    {
        using var above = new Arena(World.Above);
        WuXingData.GI().m_oData = new() { name_data = { ["雷"] = new() { name = "雷", n_list = ["金", "火"], n_rate = [50, 50] } } };
        // 5000 health outlasts the heaviest blow of 1500, and an attack of 1000 makes a tenth of a
        // percent visible.
        var target = above.Add("乙", false, one => (one.hp, one.max_hp, one.mp) = (5000, 5000, 0));
        Arena.Learn(target, FewTables.Art(new BR_NG { fA_ID = 50, m_sName = "护体", eWX_Type = [inner], m_fBodyFixAtkRate = 1 }, "内功"));
        var attacker = above.Add("甲", true, one => one.body_atk = 1000);
        above.Hit(attacker, target, Arena.Art(new() { m_fBodyAtk_BodyRate = 1, eWX_Type = [technique] }));
        Assert.Equal(5000 - damage, target.hp);
        Assert.Equal([mark], BattleRoleV4WH.DefRoleC(attacker.m_oBRC!, target.m_oBRC!).Defences.Select(one => one.Text));
    }

    /// <summary>
    /// The bonus is 15 percent and needs the same element; another element or no element for the
    /// day leaves the blow at 100.
    /// </summary>
    [Theory]
    [InlineData("火", 115)]
    [InlineData("水", 100)]
    [InlineData(null, 100)]
    public void Arts_of_the_day_s_element_are_stronger(string? today, int damage)
    {
        arena.Record.m_sFengShui = today;
        var target = arena.Add("乙", false);
        arena.Hit(arena.Add("甲", true), target, Arena.Art(new() { m_fBodyAtk_BodyRate = 1, eWX_Type = [BR_WXType.火] }));
        Assert.Equal(1000 - damage, target.hp);
    }

    /// <summary>
    /// A tenth of the advantage moves the chance, cut towards zero. However great the advantage,
    /// the chance stays between 0 and 80 percent.
    /// </summary>
    [Theory]
    [InlineData(9, 30)]
    [InlineData(100, 35)]
    [InlineData(-15, 29)] // -1.5 counts as -1
    [InlineData(9000, 80)]
    [InlineData(-9000, 0)]
    public void The_better_spirit_sense_stuns_more_easily(int advantage, int chance)
    {
        var attacker = arena.Add("甲", true, one => one.ShenShiQD = 10_000 + advantage);
        var target = arena.Add("乙", false, one => one.ShenShiQD_FY = 10_000);
        var art = Arena.Art(new() { m_fBuff_YunXuanRate = 0.495f });
        Arena.Learn(attacker, art);
        var fight = arena.Begin();
        // The effects are asked for 20,000 times without running a turn. Dividing the count by 200
        // gives percent, and the margin of 1.2 is more than three standard deviations, so chance
        // alone rarely fails the test.
        var stunned = Enumerable.Range(0, 20_000).Count(_ => attacker.m_oBRDA!.getWGByIdx(0)!.getEffectOneRole(target).m_dicResult.ContainsKey(RE_Type.buff_晕眩));
        Assert.InRange(stunned / 200.0, chance - 1.2, chance + 1.2);
        Assert.False(fight.IsOver);
    }
}
