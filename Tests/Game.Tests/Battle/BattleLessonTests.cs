/*
 * Stages small fights that one side loses and compares the sentence that BattleLesson.Of draws
 * from the finished record. Arena supplies round numbers, so the loser can be worked out
 * beforehand: a plain blow takes 100, and a fighter with 300 HP falls at the third. Some tests
 * change the record or a fighter's remaining HP after the fight and before the lesson is read,
 * because the lesson is worked out from these only when it is asked for. Session.Current and
 * Manage.GI() supply what lies outside the fight, such as the world and the chapter.
 */
namespace Varnok.Tests;

/// <summary>Whoever has lost hears what he could have done.</summary>
public sealed class BattleLessonTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Each read builds a new art with Arena.Art, so a test that changes it or needs its fA_ID has
    /// to keep one result in a variable.
    /// </summary>
    static BR_BaseAction Cover => Arena.Art(new() { m_sName = "护身", isTargetSelf = true, isMoFaAction = true, m_sTeamBuff = "聚灵阵", m_fBuffQiangDu = 1 });

    /// <summary>
    /// Plays the fight to its end and makes sure that the left side lost before asking for its
    /// lesson. Tests that alter something after the fight, or ask for the other side, run Begin and
    /// Finish themselves.
    /// </summary>
    string Lesson()
    {
        arena.Begin().Finish();
        Assert.False(arena.Record.isLeftWin);
        return BattleLesson.Of(arena.Record, isLeft: true);
    }

    [Fact]
    public void A_fight_of_which_only_the_outcome_is_known_teaches_nothing() => Assert.Equal("", BattleLesson.Of(new(), isLeft: true));

    /// <summary>
    /// The first row costs 500 of the 100 MP he has, so the art can never be paid for. The second
    /// is free but lies in slot 2, out of reach in the fight. The third lies there too, but with
    /// strength 0 it would not have helped, so the general answer comes instead.
    /// </summary>
    [Theory]
    [InlineData(0, 500, "【护身】一回也没用上")] // too dear, so nobody ever used it
    [InlineData(2, 0, "【护身】不在手边", 1000)]
    [InlineData(2, 0, "力气还不够", 0)] // it wouldn't have turned anything
    public void An_art_that_would_have_helped_is_named(int slot, int cost, string beginning, float strength = 1)
    {
        var art = Cover;
        (art.m_uSubMp, art.m_fBuffQiangDu) = (cost, strength);
        Arena.Learn(arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (300, 300, true)), art, slot);
        // He needs four blows for 400 HP and falls at the third himself, so he loses narrowly
        // enough for a good cover to matter.
        arena.Add("他", false, one => one.hp = one.max_hp = 400);
        Assert.StartsWith(beginning, Lesson());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // somebody has challenged him
    public void An_art_that_would_have_brought_him_nearer_is_named_on_either_side(bool isLeft)
    {
        var art = Cover;
        art.m_fBuffQiangDu = 5;
        Arena.Learn(arena.Add("我", isLeft, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (300, 300, true)), art, 2);
        // Seven blows are needed here against the three he can bear, a much wider gap than 300
        // against 400.
        arena.Add("他", !isLeft, one => one.hp = one.max_hp = 650);
        arena.Begin().Finish();
        Assert.Equal("【护身】不在手边，够不着。去“更多”里的功法，把它换到头一格，先护住自己，再还手。", BattleLesson.Of(arena.Record, isLeft));
    }

    /// <summary>
    /// Slots 0 and 1 hold nothing but help, and the only blow he has learned lies in slot 2. At
    /// cost 0 he can go on helping for the whole fight; at 500 he can pay for neither help.
    /// </summary>
    [Theory]
    [InlineData(0, "光护不打，赢不了。把【直拳】")]
    [InlineData(500, "【护身】一回也没用上")] // he did strike, with what everybody can
    public void Who_could_choose_only_help_hears_what_he_left_out(int cost, string beginning)
    {
        var me = arena.Add("我", true, one => one.hp = one.max_hp = 500);
        var cover = Cover;
        cover.m_uSubMp = cost;
        Arena.Learn(me, cover, 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "讨茶", isMoFaAction = true, isTargetSameTeam = true, uTargetNum = 1, m_uSubMp = cost }), 1);
        Arena.Learn(me, Arena.Art(new() { m_sName = "直拳", uTargetNum = 1, m_fBodyAtk_BodyRate = 1 }), 2);
        arena.Add("他", false);
        Assert.StartsWith(beginning, Lesson());
    }

    [Theory]
    [InlineData(500, "光护不打，赢不了。护上一回，就使一回【直拳】。")]
    [InlineData(50, "力气还不够")] // he fell before he could have struck
    public void Who_only_covers_himself_hears_that_he_could_have_struck(int health, string beginning)
    {
        var me = arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (health, health, true));
        var cover = Cover;
        Arena.Learn(me, cover, 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "直拳", uTargetNum = 1, m_fBodyAtk_BodyRate = 1 }), 1);
        arena.Add("他", false);
        arena.Begin().Finish();
        // The fight is already over. Giving all his recorded actions the id of the cover makes the
        // record tell of somebody who did nothing else, whatever was chosen for him while it ran.
        foreach (var action in arena.Record.m_arySequenceAction.Where(action => action.m_sRoleD_Name == me.getD_Name())) action.fA_ID = cover.fA_ID;
        Assert.StartsWith(beginning, BattleLesson.Of(arena.Record, isLeft: true));
    }

    /// <summary>
    /// The healing costs 500 of his 100 MP, so it is never used in either row. With 50 HP the first
    /// blow of 100 fells him, and there is no moment at which healing would have been of use.
    /// </summary>
    [Theory]
    [InlineData(500, "【讨茶】一回也没用上。有人站不稳的时候")]
    [InlineData(50, "力气还不够")] // when he was due, nobody needed it
    public void Who_could_have_healed_somebody_hears_so(int health, string beginning)
    {
        var me = arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (health, health, true));
        Arena.Learn(me, Arena.Art(new() { m_sName = "讨茶", isMoFaAction = true, isTargetSameTeam = true, m_uSubMp = 500, m_fAddHp_MofaRate = 1 }), 0);
        arena.Add("他", false);
        Assert.StartsWith(beginning, Lesson());
    }

    /// <summary>
    /// The spare help lies in slot 2, where a useful art would be named as out of reach. Both
    /// orders are tried, so that neither kind of help is recommended to somebody who already uses
    /// the other.
    /// </summary>
    [Theory]
    [InlineData("护身", "讨茶")]
    [InlineData("讨茶", "护身")]
    public void Nobody_is_sent_to_exchange_one_help_for_another(string chosen, string spare)
    {
        var me = arena.Add("我", true, one => one.hp = one.max_hp = 50);
        foreach (string name in new[] { chosen, spare })
            Arena.Learn(me,
                name == "护身" ? Cover : Arena.Art(new() { m_sName = name, isMoFaAction = true, isTargetSameTeam = true, uTargetNum = 1, m_fAddHp_MofaRate = 1 }),
                name == chosen ? 0 : 2);
        arena.Add("他", false);
        Assert.DoesNotContain(spare, Lesson());
    }

    [Fact]
    public void Who_strikes_as_always_hears_what_would_have_hurt()
    {
        var me = arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (250, 250, true));
        Arena.Learn(me, Arena.Art(new() { m_sName = "直拳", m_fBodyAtk_BodyRate = 1.2f }), 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "放汽", isMoFaAction = true, m_fMofaAtk_MofaRate = 1.2f }), 1);
        // Both blows have a rate of 1.2 and both his attacks are 100, so the body defence of 60
        // alone makes 直拳 the worse choice. LastTechnique and IsTechniqueFirm then mark it as the
        // one he keeps to.
        arena.Add("他", false, one => one.body_def = 60);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (("我", "直拳"), true);
        Assert.Equal("这一场，他不怕【直拳】，怕【放汽】。", Lesson());
    }

    [Theory]
    [InlineData(1, 0, "这一场，她不怕【直拳】，怕【放汽】。")] // he himself minds it less than a fist
    [InlineData(2, 60, "对面不止一个人。【直拳】一回打一个，【放汽】一回打两个。")]
    public void Against_several_it_is_told_whom_the_other_blow_hurts_more_or_that_it_reaches_more_of_them(int reached, int defence, string lesson)
    {
        var me = arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (250, 250, true));
        Arena.Learn(me, Arena.Art(new() { m_sName = "直拳", m_fBodyAtk_BodyRate = 1.2f }), 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "放汽", isMoFaAction = true, m_fMofaAtk_MofaRate = 1.2f, uTargetNum = reached }), 1);
        arena.Add("他", false, one => one.mofa_def = 10);
        // With defence 0 she has 60 against the body and 0 against the other kind, so 放汽 hurts her
        // more, though it hurts him less. With defence 60 she has 0 and 60 / 6 = 10, the same as
        // he; 放汽 is then weaker on both, and only its reach of two speaks for it.
        arena.Add("她", false, one => (one.body_def, one.mofa_def) = (60 - defence, defence / 6));
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (("我", "直拳"), true);
        Assert.Equal(lesson, Lesson());
    }

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.9f, true)]
    public void A_weak_blow_that_slows_the_others_is_named_only_where_it_would_have_helped(float strength, bool isNamed)
    {
        var me = arena.Add("我", true, one => (one.hp, one.max_hp, one.m_bIsPlayerC) = (500, 500, true));
        Arena.Learn(me, Arena.Art(new() { m_sName = "直拳", m_fBodyAtk_BodyRate = 1 }), 0);
        Arena.Learn(me, Arena.Art(new() { m_sName = "放汽", m_fBodyAtk_BodyRate = strength, m_fBuff_JianSuRate = 1 }), 1);
        // He needs nine plain blows and bears five, so slowing the other could decide the fight.
        // At strength 0.9 the slowing blow costs him little damage, at 0.1 he gives up nearly all
        // of it.
        arena.Add("他", false, one => one.hp = one.max_hp = 900);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (("我", "直拳"), true);
        Assert.Equal(isNamed, Lesson().StartsWith("【放汽】一回也没用上", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(150, true)]
    [InlineData(20, false)] // they were hardly hit, and healed all the same
    public void Whoever_kept_the_others_on_their_feet_falls_first(int attack, bool isNamed)
    {
        arena.Add("我", true, one => one.body_atk = attack);
        arena.Add("他", false);
        // Her healing has a rate of 5 and reaches both of them. Against blows of 150 it undoes
        // real damage, whereas at 20 there is hardly anything to undo, and felling her first would
        // not be the answer.
        Arena.Learn(arena.Add("她", false), Arena.Art(new() { m_sName = "讨茶", isMoFaAction = true, isTargetSameTeam = true, uTargetNum = 2, m_fAddHp_MofaRate = 5 }));
        Assert.Equal(isNamed, Lesson().Contains("先放倒她", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(World.Story, "回去躺一会儿，或者睡一觉。")]
    [InlineData(World.Above, "先离开歇一歇，伤就养好了。")]
    [InlineData(World.Editor, "左边的“回满气血”管这个。")]
    public void Who_came_with_wounds_hears_what_heals_them_there(World world, string told)
    {
        Session.Current.World = world;
        // Only hp is lowered while max_hp stays at 1000, and that gap is the wound. Tests that
        // want a frail fighter without this lesson set both to the same number.
        arena.Add("我", true, one => one.hp = 500);
        arena.Add("他", false);
        Assert.Equal("你是带着伤上场的。" + told, Lesson());
    }

    [Theory]
    [InlineData(World.Story, "会打，不会护")]
    [InlineData(World.Above, "力气还不够")] // nobody there teaches it to beginners
    public void Who_can_only_strike_hears_that_there_is_more(World world, string beginning)
    {
        Session.Current.World = world;
        arena.Add("我", true, one => one.hp = one.max_hp = 50);
        arena.Add("他", false);
        Assert.StartsWith(beginning, Lesson());
    }

    /// <summary>
    /// The chapter and its part decide this, not the world, which stays as Arena set it. Only the
    /// end of the lesson is compared.
    /// </summary>
    [Fact]
    public void Where_everybody_grows_with_his_visitor_nobody_is_sent_to_practise()
    {
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, 62);
        arena.Add("我", true, one => one.hp = one.max_hp = 50);
        arena.Add("他", false);
        Assert.EndsWith("比多练管用。", Lesson());
    }

    [Fact]
    public void Who_left_his_cover_at_home_is_not_sent_to_learn_it()
    {
        Session.Current.World = World.Story;
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("我");
        // Slot -1 lets him know the art without having it in a slot. The fighter in the arena has
        // no arts at all, so the lesson can learn of it only from m_oPlayerPD, and it must then
        // tell him to move the art, not to look for a teacher.
        player.learnNewWG(true, Cover.m_sName, -1, isAddBag: true, ForceIdx: true);
        arena.Add("我", true, one => one.hp = one.max_hp = 50);
        arena.Add("他", false);
        Assert.Equal("光打不护，撑不久。去功法里把【护身】换到前两格。", Lesson());
    }

    [Theory]
    [InlineData(true, "力气还不够", "阿福跟不上你，站上去只是挨打")]
    [InlineData(false, "力气还不够")] // he came to help for this once
    public void A_companion_who_cannot_keep_up_is_named_among_the_reasons(bool isCompanion, params string[] expected)
    {
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("我");
        ManagePerson.GI().addNewPD(New.Person("阿福"), false);
        // Without this entry 阿福 still stands beside him and is just as weak, but he is no
        // companion, and the lesson must not complain of him.
        if (isCompanion) player.AddDW("2", -1, "阿福");
        Arena.Learn(arena.Add("我", true, one => one.hp = one.max_hp = 50), Cover, 0);
        arena.Add("阿福", true, one => (one.hp, one.max_hp, one.body_atk) = (1, 1, 1)).setFT(1);
        var strongest = arena.Add("他", false);
        arena.Begin().Finish();
        // Where several reasons fit, the one that is told depends on the numbers of the fight.
        // Reading the lesson with 500 and with 501 HP left to the winner brings up both; if only
        // one fits, Distinct leaves a single sentence. The ordinal sort makes the order
        // independent of which came first.
        Assert.Equal(expected, Enumerable.Range(500, 2).Select(hp =>
        {
            strongest.hp = hp;
            return BattleLesson.Of(arena.Record, isLeft: true).Split('。')[0];
        }).Distinct().Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData(false, "只差一口气。出手时偶尔会亮起圈")]
    [InlineData(true, "只差一口气。下回自己动手打，出手时偶尔会亮起圈")]
    public void Who_has_only_heard_how_a_fight_went_doesn_t_know_of_the_circle(bool isFast, string beginning)
    {
        arena.Record.bIsFastBattle = isFast;
        Arena.Learn(arena.Add("我", true, one => one.hp = one.max_hp = 50), Cover, 0);
        var other = arena.Add("他", false);
        arena.Begin().Finish();
        // Set after the fight, because the lesson goes by what the winner has left: 2 of 1000 is
        // what makes it a near miss.
        other.hp = 2;
        Assert.StartsWith(beginning, BattleLesson.Of(arena.Record, isLeft: true));
    }

    [Theory]
    [InlineData(World.Life, 0, "想稳赢，再多练几天。")]
    [InlineData(World.Editor, 0, "回满气血，再来一回。")] // there is nowhere to practise
    [InlineData(World.Above, 62, "这儿的人跟着你长力气，添门功夫，换件家伙，比多练管用。")]
    public void Who_lost_against_his_equal_hears_that_he_is_close_and_what_helps_there(World world, int part, string told)
    {
        Session.Current.World = world;
        if (part > 0) (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);
        // Two equal fighters: which of them wins is left open, so the loser's side is worked out
        // from the record instead of being assumed.
        BattleRoleData[] equals = [arena.Add("我", true), arena.Add("他", false)];
        arena.Begin().Finish();
        var hasLeftWon = arena.Record.isLeftWin;
        var winner = equals[hasLeftWon ? 0 : 1];
        // A fixed remainder of half his health makes the result the same whichever of the two has
        // won.
        winner.hp = winner.max_hp / 2;
        Assert.Equal("差不多打得过，这回手气在对面。" + told, BattleLesson.Of(arena.Record, !hasLeftWon));
    }
}
