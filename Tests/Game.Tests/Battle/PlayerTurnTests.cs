/*
 * Covers the player's side of a fight: choosing and striking by hand, what is shown and logged
 * when a blow lands, and what his fighters do when left alone. When one of his fighters is due,
 * the fight stops and offers a PlayerTurn until Strike or DecideAlone ends it. A blow changes the
 * real values at once, while the shown values and the log follow some 40 steps later. The later
 * tests run whole fights with Finish and read the chosen techniques from the record; what the
 * player last ordered is kept in Session.Current and steers those choices.
 */
namespace Varnok.Tests;

/// <summary>What the player can do when one of his fighters is due.</summary>
public sealed class PlayerTurnTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>Somebody who looks on, and says what he saw.</summary>
    sealed class Spectator : IBattleWatcher
    {
        public List<string> Lines { get; } = [];
        public List<BattleHit> Landed { get; } = [];
        /// <summary>
        /// Markup is stripped so that the tests can compare plain words.
        /// </summary>
        public void Tells(string line) => Lines.Add(UI_Fun.StripMarkup(line));
        public void Lands(BattleHit hit) => Landed.Add(hit);
        public void Over(MB_InitAction fight) => Lines.Add("完");
    }

    readonly Spectator spectator = new();

    /// <summary>
    /// Steps a fight up to the player's first turn. He is faster than his two enemies, so nobody
    /// has acted before him. The chance applies to critical blows and critical spells alike, and
    /// only the technique in slot 1 has a cost.
    /// </summary>
    PlayerTurn FirstTurn(int chance = 0, int cost = 0)
    {
        var me = arena.Add("我", true, one => (one.m_bIsPlayerC, one.m_fSpeed, one.m_uBaoJiRate, one.m_uMoFaBaoJiRate) = (true, 0.03f, chance, chance));
        foreach (var slot in new[] { 0, 1, 2 }) Arena.Learn(me, Arena.Art(new() { m_sName = "招" + slot, m_fBodyAtk_BodyRate = 1, m_uSubMp = slot == 1 ? cost : 0 }), slot);
        arena.Add("他", false);
        arena.Add("她", false);
        var fight = arena.Begin(spectator);
        while (fight.Turn == null) fight.Step();
        return fight.Turn;
    }

    [Fact]
    public void The_fight_waits_until_a_technique_hits_whom_the_player_chose()
    {
        var turn = FirstTurn(cost: 500);
        var fight = turn.Fighter.getInitA();
        // A waiting turn holds everything up: a thousand steps bring no action by anybody.
        for (var i = 0; i < 1000; i++) fight.Step();
        Assert.Equal(0, fight.StepsDone);
        // Three techniques were learned, but the one in slot 2 is not offered; the plain attack
        // closes the list.
        Assert.Equal(["招1", "招0", "普攻"], turn.Techniques.Select(technique => technique.m_sName));
        Assert.False(turn.Choose(turn.Techniques.Single(technique => technique.m_sName == "招1"))); // too dear
        Assert.True(turn.Choose(turn.Techniques.Single(technique => technique.m_sName == "招0")));
        // A refused target must leave the turn open, otherwise the valid strike after it would
        // fail.
        Assert.False(turn.Strike(turn.Fighter));
        Assert.True(turn.Strike(fight.getBR("她_r_1")!));
        Assert.False(turn.Strike(fight.getBR("她_r_1")!)); // a hasty second tap
        Assert.Equal(["她_r_1"], arena.Record.m_arySequenceAction[0].m_aryTargetD_Name);
        Assert.Equal(("我", "招0"), Session.Current.LastTechnique);
    }

    [Fact]
    public void Who_changes_his_mind_and_lets_go_strikes_nobody_who_has_fallen()
    {
        var turn = FirstTurn();
        var fight = turn.Fighter.getInitA();
        var (art, fallen) = (turn.Techniques[0], fight.getBR("他_r_0")!);
        turn.Choose(turn.Techniques[1]);
        // The technique still remembers a target who falls while another one is chosen. Choosing
        // it again and then letting go has to find a living enemy, and only 她 is left.
        art.updateTargetD(fallen); // as in an earlier turn
        fallen.m_oBRD.SetHP(0);
        turn.Choose(art);
        turn.DecideAlone();
        Assert.Equal(["她_r_1"], arena.Record.m_arySequenceAction[0].m_aryTargetD_Name);
    }

    /// <summary>
    /// The first Strike finds that the blow will be critical and returns false without doing harm,
    /// so that the player can be asked for his timing. The second call brings the answer: 120
    /// damage on time, the ordinary 100 otherwise.
    /// </summary>
    [Theory]
    [InlineData(true, 880)]
    [InlineData(false, 900)]
    public void A_critical_hit_wants_the_right_moment(bool onTime, int hp)
    {
        var turn = FirstTurn(chance: 100);
        var target = turn.Targets[0];
        Assert.False(turn.Strike(target));
        Assert.Equal(1000, target.getD().hp);
        Assert.True(turn.Strike(target, onTime));
        Assert.Equal(hp, target.getD().hp);
    }

    [Fact]
    public void A_blow_hurts_when_it_lands_and_then_the_log_tells_it()
    {
        var turn = FirstTurn();
        var (fight, target, art) = (turn.Fighter.getInitA(), turn.Targets[0], turn.Technique.m_sName);
        turn.Strike(target);
        // The health is already lost while the bar still shows it all.
        Assert.Equal((900, 1000), (target.getD().hp, target.ShownHP));
        // Nothing is told after 38 steps, and after 40 the blow has landed. The exact step in
        // between is left open.
        for (var i = 0; i < 38; i++) fight.Step();
        Assert.Empty(spectator.Lines);
        for (var i = 0; i < 2; i++) fight.Step();
        Assert.Equal(900, target.ShownHP);
        Assert.Equal(target, Assert.Single(spectator.Landed).Defender);
        Assert.Equal([$"我使用 {art}，对{target.getD().name}造成 100 物理伤害"], spectator.Lines);
    }

    [Fact]
    public void No_bar_tells_who_falls_before_the_blow_has_landed()
    {
        var turn = FirstTurn();
        var target = turn.Targets[0];
        // Less health than the blow of 100 takes, so it kills. The slowing rate of 1 below makes
        // the buff certain.
        target.getD().hp = 50;
        turn.Technique.m_fBuff_JianSuRate = 1;
        turn.Strike(target);
        Assert.Equal((0, 0, 1), (target.getD().hp, target.getD().mp, target.m_dicBuff.Count));
        // Health, MP and buffs must all keep their old look, since any one of them would give the
        // fall away.
        Assert.Equal((50, 100, 0), (target.ShownHP, target.ShownMP, target.ShownBuffs.Count()));
        for (int i = 0; i < 40; i++) turn.Fighter.getInitA().Step();
        Assert.Equal((0, 0, true), (target.ShownHP, target.ShownMP, target.HasFallen));
    }

    [Fact]
    public void What_a_blow_drains_comes_when_it_lands()
    {
        var turn = FirstTurn();
        var drinker = turn.Fighter;
        (drinker.getD().hp, drinker.getD().mp) = (500, 50);
        (turn.Technique.m_fAbsorbHPBodyRate, turn.Technique.m_fAbsorbBodyMPRate, turn.Technique.m_uSubMp) = (1, 1, 20);
        turn.Strike(turn.Targets[0]);
        // Half the damage of 100 is drained as health and as MP: 500 + 50, and 50 - 20 + 50. The
        // bar already shows the cost of 20 but not yet the gain.
        Assert.Equal((550, 80), (drinker.getD().hp, drinker.getD().mp));
        Assert.Equal((500, 30), (drinker.ShownHP, drinker.ShownMP)); // he pays at once
        for (int i = 0; i < 40; i++) drinker.getInitA().Step();
        Assert.Equal((550, 80), (drinker.ShownHP, drinker.ShownMP));
    }

    /// <summary>
    /// Losses are negative in a hit. A part that is zero is left out of the line, unless both are,
    /// when a physical 0 is told.
    /// </summary>
    [Theory]
    [InlineData(-50, -20, "50 物理伤害 20 魔法伤害")]
    [InlineData(0, -20, "20 魔法伤害")]
    [InlineData(0, 0, "0 物理伤害")] // others stepped in for him
    public void The_log_names_what_hurt(int body, int spell, string told)
    {
        var turn = FirstTurn();
        // The hit is made by hand and landed directly, so no formula or protector can change the
        // numbers.
        new BattleHit { Attacker = turn.Fighter, Defender = turn.Targets[0], Action = turn.Technique, Body = body, Mofa = spell, Protectors = [], Buffs = [] }.Land();
        Assert.EndsWith("造成 " + told, Assert.Single(spectator.Lines));
    }

    /// <summary>
    /// One critical technique meets three enemies, who also step in for each other. That could give
    /// each of them several occasions to speak, but there must be one line per person. The lines
    /// come with the strike, before anything lands.
    /// </summary>
    [Fact]
    public void Whoever_strikes_several_at_once_boasts_once()
    {
        Arena.Learn(arena.Add("我", true, one => (one.m_bIsPlayerC, one.m_fSpeed, one.m_uBaoJiRate) = (true, 0.03f, 100)),
            Arena.Art(new() { m_fBodyAtk_BodyRate = 1, uTargetNum = 3 }));
        foreach (var name in new[] { "他", "她", "它" }) arena.Add(name, false, one => one.m_uProtectRate = 100);
        var fight = arena.Begin(spectator);
        while (fight.Turn == null) fight.Step();
        fight.Turn.Strike(fight.Turn.Targets[0], onTime: true);
        Assert.Equal("他 她 它 我", string.Join(' ', spectator.Lines.Select(line => line.Split('：')[0]).Order(StringComparer.Ordinal)));
    }

    /// <summary>
    /// The two protectors lose different amounts, 7 and 6, and their words must differ all the
    /// same. The hit is built by hand to fix these numbers.
    /// </summary>
    [Fact]
    public void Two_who_step_in_do_not_say_the_same_whatever_it_costs_them()
    {
        Arena.Learn(arena.Add("我", true, one => (one.m_bIsPlayerC, one.m_fSpeed) = (true, 0.03f)), Arena.Art(new() { m_fBodyAtk_BodyRate = 1 }));
        var others = new[] { "他", "她", "它" }.Select(name => arena.Add(name, false)).ToList();
        var fight = arena.Begin(spectator);
        while (fight.Turn == null) fight.Step();
        new BattleHit
        {
            Attacker = fight.Turn.Fighter,
            Defender = others[0].m_oBRC!,
            Action = fight.Turn.Technique,
            Body = -9,
            Buffs = [],
            Protectors = [new(others[1].m_oBRC!, 7, 0, 0), new(others[2].m_oBRC!, 6, 0, 0)],
        }.Speak();
        Assert.Equal(2, spectator.Lines.Select(line => line.Split('：')[1]).Distinct().Count());
    }

    [Fact]
    public void The_log_tells_once_of_everybody_who_falls_also_for_a_companion_and_strikes_him_no_more()
    {
        Arena.Learn(arena.Add("我", true, one => one.body_atk = 5000), Arena.Art(new() { m_fBodyAtk_BodyRate = 1, uTargetNum = 2 }));
        // A companion with speed 0 would not step in, so they get a tiny speed: they protect but
        // hardly ever act.
        foreach (var name in new[] { "他", "她", "它" }) arena.Add(name, false, one => (one.m_uProtectRate, one.m_fSpeed) = (100, 0.001f));
        arena.Begin(spectator).Finish();
        Assert.Equal(["他", "她", "它"], spectator.Lines.Where(line => line.EndsWith("失去了战斗力。", StringComparison.Ordinal))
            .Select(line => line[..1]).Order(StringComparer.Ordinal));
        // Looks at everything told after each fall. A line about damage to the fallen would mean
        // that a later hit still counted him.
        Assert.All(spectator.Lines.Index().Where(line => line.Item.EndsWith("失去了战斗力。", StringComparison.Ordinal)),
            fall => Assert.DoesNotContain(spectator.Lines[(fall.Index + 1)..], line => line.Contains($"对{fall.Item[..1]}造成", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Both have the same name, so the line needs the host in front. Each stands alone on his side,
    /// and his shield gets the full 100.
    /// </summary>
    [Fact]
    public void Of_two_namesakes_the_log_tells_whose_it_is_that_raises_a_shield()
    {
        foreach (var (host, isLeft) in new[] { ("甲", true), ("乙", false) })
            Arena.Learn(arena.Add("韩不挪", isLeft, one => one.Host = host), Arena.Art(new() { m_sName = "并摊" + host, isTargetSelf = true, m_sTeamBuff = "聚灵阵", m_fBuffQiangDu = 1 }));
        arena.Begin(spectator).Finish();
        foreach (string host in new[] { "甲", "乙" }) Assert.Contains($"{host}的韩不挪使用 并摊{host}，为队伍增加了 100 聚灵阵法", spectator.Lines);
    }

    [Fact]
    public void Automatic_mode_takes_over_at_once_and_impatience_sees_the_end()
    {
        var fight = FirstTurn().Fighter.getInitA();
        // Switching over during an open turn takes that turn immediately, without waiting for
        // another step.
        fight.IsAutomatic = true;
        Assert.Equal((1, null), (fight.StepsDone, fight.Turn));
        fight.Finish();
        Assert.True(fight.IsOver);
        Assert.Equal("完", spectator.Lines[^1]);
        Assert.Contains(spectator.Lines, line => line.EndsWith("失去了战斗力。", StringComparison.Ordinal));
    }

    /// <summary>
    /// The ordered spell does 70 and the plain attack 100, yet he stays with the order. The plain
    /// attack alone is no reason to leave it unless it is far better, and his other spell does only
    /// 56.
    /// </summary>
    [Fact]
    public void He_keeps_to_his_blow_where_only_his_bare_hands_would_do_more()
    {
        var leader = arena.Add("凌霸", true, one => (one.m_bIsPlayerC, one.mofa_atk) = (true, 70));
        Arena.Learn(leader, Arena.Art(new() { m_sName = "添柴诀", isMoFaAction = true, m_fMofaAtk_MofaRate = 1 }), 0);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "揭盖放汽", isMoFaAction = true, m_fMofaAtk_MofaRate = 0.8f }), 1);
        arena.Add("他", false);
        Session.Current.LastTechnique = ("凌霸", "添柴诀");
        arena.Begin().Finish();
        Assert.Equal(["添柴诀"], arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name()).Select(action => action.m_sName).Distinct());
    }

    /// <summary>
    /// The blow does 100 and the spell 40, so another learned technique is clearly better than the
    /// ordered one. An order then holds only if it was given to this fighter and is firm.
    /// </summary>
    [Theory]
    [InlineData("", "翻地")] // he is no good at spells
    [InlineData("别人", "翻地")] // what somebody else used to do is nothing to him
    [InlineData("凌霸", "翻地")] // he was told against others
    [InlineData("凌霸", "添柴诀", true)] // he was told against these
    public void Left_to_himself_he_strikes_with_what_he_is_good_at(string told, string expected, bool isFirm = false)
    {
        var leader = arena.Add("凌霸", true, one => (one.m_bIsPlayerC, one.mofa_atk) = (true, 40));
        Arena.Learn(leader, Arena.Art(new() { m_sName = "翻地", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "添柴诀", isMoFaAction = true, m_fMofaAtk_MofaRate = 1 }), 1);
        arena.Add("他", false);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = ((told, "添柴诀"), isFirm);
        arena.Begin().Finish();
        Assert.Equal([expected], arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name()).Select(action => action.m_sName).Distinct());
    }

    /// <summary>
    /// 护身 heals 20 points each time. With a shield attached it is worth a turn now and then; as
    /// mere healing it is never used, although he was ordered to strike and keeps getting hurt.
    /// </summary>
    [Theory]
    [InlineData("聚灵阵", "护身 翻地")]
    [InlineData("", "翻地")] // whoever heals every scratch never comes to strike
    public void Who_was_told_to_strike_and_is_then_left_to_himself_covers_himself_in_between(string shield, string expected)
    {
        var leader = arena.Add("我", true, one => one.m_bIsPlayerC = true);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "翻地", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "护身", isTargetSameTeam = true, m_fAddHp_BodyRate = 0.2f, m_sTeamBuff = shield, m_fBuffQiangDu = 0.2f }), 1);
        arena.Add("他", false);
        Session.Current.LastTechnique = ("我", "翻地");
        arena.Begin().Finish();
        Assert.Equal(expected, string.Join(' ', arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name())
            .Select(action => action.m_sName).Distinct().Order(StringComparer.Ordinal)));
    }

    /// <summary>
    /// The plain attack does 900 and the spell 60. Without a named technique such a gap decides for
    /// the plain attack, but a firm order for the spell still outweighs it.
    /// </summary>
    [Theory]
    [InlineData("", "普攻")] // with so heavy a club
    [InlineData("普攻", "普攻")]
    [InlineData("揭盖放汽", "揭盖放汽")] // whatever he was told last
    public void Whose_plain_blow_is_far_better_than_his_art_strikes_plainly(string told, string expected)
    {
        var leader = arena.Add("我", true, one => (one.m_bIsPlayerC, one.body_atk, one.mofa_atk) = (true, 900, 60));
        Arena.Learn(leader, Arena.Art(new() { m_sName = "揭盖放汽", isMoFaAction = true, m_fMofaAtk_MofaRate = 1 }), 0);
        // The enemy hardly gets to act, so nothing but the choice of technique shapes the fight.
        arena.Add("他", false, one => one.m_fSpeed = 0.0001f);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (("我", told), true);
        arena.Begin().Finish();
        Assert.Equal([expected], arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name()).Select(action => action.m_sName).Distinct());
    }

    /// <summary>
    /// The plain attack does 100. A spell that does as much is preferred to it, one that does 60 is
    /// not. Having a healing art must not push him to the weaker attack.
    /// </summary>
    [Theory]
    [InlineData(100, "添柴诀")]
    [InlineData(60, "普攻")]
    public void A_healer_whose_bare_hands_do_more_than_his_art_strikes_with_them(int spirit, string blow)
    {
        var leader = arena.Add("凌霸", true, one => (one.m_bIsPlayerC, one.mofa_atk) = (true, spirit));
        Arena.Learn(leader, Arena.Art(new() { m_sName = "添柴诀", isMoFaAction = true, m_fMofaAtk_MofaRate = 1 }), 0);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "偷尝一口", isTargetSameTeam = true, m_fAddHp_BodyRate = 0.5f }), 1);
        arena.Add("他", false);
        arena.Begin().Finish();
        var done = arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name()).CountBy(action => action.m_sName).ToDictionary();
        // 偷尝一口 sorts before either blow, so one fixed order serves both rows.
        Assert.Equal(["偷尝一口", blow], done.Keys.Order(StringComparer.Ordinal));
        // Ten blows of 100 fell an enemy with 1000 health, so a number near that shows that
        // healing doesn't crowd out the fighting.
        Assert.InRange(done[blow], 4, 12);
    }

    /// <summary>
    /// A healing technique that was ordered last doesn't bind him when he is whole. When he is hurt
    /// he uses both, but still has to strike, or the fight would not be won.
    /// </summary>
    [Theory]
    [InlineData(1000, "翻地")] // there is nothing to heal
    [InlineData(400, "偷尝一口 翻地")]
    public void Whoever_healed_last_still_strikes_when_he_is_left_to_himself(int hp, string expected)
    {
        var leader = arena.Add("凌霸", true, one => (one.m_bIsPlayerC, one.hp) = (true, hp));
        Arena.Learn(leader, Arena.Art(new() { m_sName = "翻地", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(leader, Arena.Art(new() { m_sName = "偷尝一口", isTargetSameTeam = true, m_fAddHp_MofaRate = 1 }), 1);
        // So slow an enemy adds hardly any wounds, and the starting health decides whether there
        // is something to heal.
        arena.Add("他", false, one => one.m_fSpeed = 0.0001f);
        Session.Current.LastTechnique = ("凌霸", "偷尝一口");
        arena.Begin().Finish();
        Assert.True(arena.Record.isLeftWin);
        Assert.Equal(expected, string.Join(' ', arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == leader.getD_Name())
            .Select(action => action.m_sName).Distinct().Order(StringComparer.Ordinal)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("聚灵阵")] // it shields them as well
    public void Left_to_themselves_the_player_s_people_heal_the_hurt_first(string shield)
    {
        var healer = arena.Add("林巧儿", true, one => one.m_bIsPlayerC = true);
        Arena.Learn(healer, Arena.Art(new() { isTargetSameTeam = true, m_fAddHp_MofaRate = 1, m_sTeamBuff = shield }));
        arena.Add("我", true);
        var hurt = arena.Add("凌霸", true, one => one.hp = 100);
        arena.Add("他", false);
        arena.Begin();
        var art = healer.m_oBRDA!.getWGByIdx(0)!;
        // Without a given target the technique chooses for itself. Twenty rounds make it unlikely
        // that a random choice would hit the hurt one each time.
        for (int i = 0; i < 20; i++)
        {
            art.updateTargetD(null);
            Assert.Equal([hurt], art.m_aryTargetD);
        }
    }

    /// <summary>
    /// The technique heals 100, but somebody with 990 of 1000 gets only 10 back, and the line tells
    /// those.
    /// </summary>
    [Theory]
    [InlineData(990, "甲使用 讨碗茶，帮助乙恢复了 10 气血")]
    [InlineData(500, "甲使用 讨碗茶，帮助乙恢复了 100 气血")]
    public void The_log_tells_as_much_health_as_came_back(int hp, string line)
    {
        var (healer, friend) = (arena.Add("甲", true), arena.Add("乙", true, one => one.hp = hp));
        arena.Add("丙", false);
        arena.Hit(healer, friend, Arena.Art(new() { m_sName = "讨碗茶", isTargetSameTeam = true, m_fAddHp_MofaRate = 1 }), watcher: spectator);
        // The line comes only when the healing lands, so the fight is run on; the first line
        // belongs to this use.
        healer.m_oBRC!.m_oInitMB.Finish();
        Assert.Equal(line, spectator.Lines[0]);
    }

    /// <summary>
    /// Both uses are critical. Against an enemy that brings a boast before anything lands, so it is
    /// the first line; for a friend there is none, and the first line tells the healing, 100 × 1.2.
    /// </summary>
    [Theory]
    [InlineData(true, "甲使用 讨碗茶，帮助乙恢复了 120 气血")]
    [InlineData(false, "甲：让你见识下讨碗茶的厉害！")]
    public void Nobody_threatens_the_friend_whom_he_heals(bool isFriend, string line)
    {
        var (healer, other) = (arena.Add("甲", true), arena.Add("乙", isFriend, one => one.hp = 500));
        // The third one stands opposite the second, so that neither side is empty in either case.
        arena.Add("丙", !isFriend);
        var art = new BR_BaseAction { m_sName = "讨碗茶", isTargetSameTeam = isFriend };
        if (isFriend) art.m_fAddHp_MofaRate = 1; else art.m_fBodyAtk_BodyRate = 1;
        arena.Hit(healer, other, Arena.Art(art), isCritical: true, spectator);
        healer.m_oBRC!.m_oInitMB.Finish();
        Assert.Equal(line, spectator.Lines[0]);
    }

    /// <summary>
    /// The side already has a shield, so the healing half has to justify the technique: with
    /// everybody whole it never comes up, with a friend at 400 it does.
    /// </summary>
    [Theory]
    [InlineData(1000, "翻地")]
    [InlineData(400, "翻地 芒种催雨")]
    public void What_shields_and_heals_is_used_behind_a_shield_as_long_as_somebody_is_hurt(int hp, string expected)
    {
        var friend = arena.Add("林巧儿", true, one => one.m_bIsPlayerC = true);
        Arena.Learn(friend, Arena.Art(new() { m_sName = "翻地", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(friend, Arena.Art(new() { m_sName = "芒种催雨", isTargetSameTeam = true, m_fAddHp_MofaRate = 1, m_sTeamBuff = "聚灵阵" }), 1);
        arena.Add("我", true, one => one.hp = hp);
        arena.Add("他", false);
        arena.Record.addTeamBuff(isLeft: true, 500, isAddInit: true);
        arena.Begin();
        // Draws the next action twenty times without carrying it out, so health and shield stay
        // the same for each draw. Both techniques are expected to turn up when both make sense.
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 20).Select(_ =>
        {
            friend.m_oBRDA!.genNowAction(false);
            return friend.m_oBRDA.m_oNowAction.m_sName;
        }).Distinct().Order(StringComparer.Ordinal)));
    }

    /// <summary>
    /// A miss ends the circle at the tap itself. A hit keeps it for another 0.35 seconds, from 0.45
    /// to 0.8, but not beyond 0.85, where it ends in any case: 0.6 would otherwise last until 0.95.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0.85f)]    // no tap at all
    [InlineData(0.3f, false, 0.3f)]  // too early
    [InlineData(0.45f, true, 0.8f)]
    [InlineData(0.6f, true, 0.85f)]
    [InlineData(0.7f, false, 0.7f)]  // too late
    public void The_circle_counts_a_tap_while_it_meets_the_ring(float tapAt, bool isHit, float overAt)
    {
        var circle = new TimingCircle();
        while (!circle.IsOver)
        {
            circle.Step();
            // The window is one step wide, so the tap comes once, at the first step that reaches
            // its time. A time of 0 stands for no tap.
            if (tapAt > 0 && circle.Seconds >= tapAt && circle.Seconds < tapAt + Stage.StepSeconds) circle.Tap();
        }
        Assert.Equal(isHit, circle.IsHit);
        // The upper margin leaves room for the step in which the end is noticed.
        Assert.InRange(circle.Seconds, overAt - 0.001f, overAt + 0.02f);
    }
}
