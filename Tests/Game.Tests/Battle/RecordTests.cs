/*
 * Checks how a fight is recorded, when a record is refused, and that a replay runs like the fight
 * it came from. Fought plays a real fight in the arena and hands back its record; the tests then
 * spoil that record or give it to ManagerBattle.Replay. A refusal shows in two places, the
 * sentence in the middle of the screen and the absence of a running fight, so both are checked.
 */
namespace Varnok.Tests;

/// <summary>A fight is written down and can be fought again.</summary>
public sealed class RecordTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Steps_are_numbered_and_a_server_may_send_one_twice()
    {
        var record = new MB_RecData();
        var action = new BR_BaseAction { m_oData = new() };
        Assert.Equal([0, 1], new[] { record.addToSequenceAction(action), record.addToSequenceAction(action) });
        // Step 0 is known already, so its number comes back and nothing is added. Step 5 lies
        // beyond the end and gets the next free number, 2, which makes three steps in all.
        Assert.Equal((0, 2), (record.addToSequenceAction(action, isNet: true, 0), record.addToSequenceAction(action, isNet: true, 5)));
        Assert.Equal(3, record.m_arySequenceAction.Count);
        var first = new BattleResult();
        record.addToBR(1, first);
        record.addToBR(1, new());
        Assert.Same(first, record.dicBR[1]);
    }

    [Fact]
    public void A_shield_remembers_what_every_fight_begins_with()
    {
        var record = new MB_RecData();
        // Both amounts go into the shield, 1000 + 500 = 1500, but only the one with isAddInit
        // counts as what a fight begins with.
        record.addTeamBuff(true, 1000, isAddInit: true);
        record.addTeamBuff(true, 500, isAddInit: false);
        var shield = record.m_dicTeamBuff![true];
        Assert.Equal(("聚灵阵法", "聚", 1500, 1000), (shield.name, shield.sub_name, shield.m_uZhenQi, shield.m_uinitZQ));
    }

    /// <summary>
    /// Each entry pairs the sentence to be shown with one way to spoil a good record. The second
    /// entry keeps the first three steps, so the fight from Fought must have at least that many.
    /// </summary>
    public static TheoryData<string, Action<MB_RecData>> BadRecords => new()
    {
        { BattleReplay.OtherVersion, record => record.BattleVersion = 5 },
        { BattleReplay.CutOff, record => record.m_arySequenceAction.RemoveRange(3, record.m_arySequenceAction.Count - 3) },
        { BattleReplay.CutOff, record => record.dicBR.Remove(2) },
        { BattleReplay.CutOff, record => record.m_aryInitRoleD.RemoveAt(1) },
        { BattleReplay.CutOff, record => record.m_aryInitRoleD[0].m_fSpeed = 0.03f },
        { BattleReplay.CutOff, record => record.m_arySequenceAction[1].fA_ID = 77 },
        { BattleReplay.CutOff, record => record.m_arySequenceAction[1].m_aryTargetD_Name = ["谁也不是"] },
        { BattleReplay.CutOff, record => record.isLeftWin = !record.isLeftWin },
    };

    [Theory, MemberData(nameof(BadRecords))]
    public void A_record_that_cannot_be_shown_is_refused_with_a_sentence(string sentence, Action<MB_RecData> spoil)
    {
        var record = Fought();
        // The record has to be good before it is spoilt, or the refusal would prove nothing about
        // the spoiling.
        Assert.Null(BattleReplay.WhyNot(record));
        spoil(record);
        Assert.False(ManagerBattle.GI().Replay(record));
        Assert.Equal(sentence, UIManage.GI().LastCenterText);
        Assert.Null(ManagerBattle.GI().getFirstIA());
    }

    /// <summary>
    /// Text that breaks off, a number in place of the list, no list, and a list without a fighter
    /// in it.
    /// </summary>
    [Theory]
    [InlineData("{\"m_aryInitRoleD\": [{\"hp\": 10")]
    [InlineData("{\"m_aryInitRoleD\": 5}")]
    [InlineData("{}")]
    [InlineData("{\"m_aryInitRoleD\": [null]}")]
    public void So_is_a_file_that_is_none(string text)
    {
        Directory.CreateDirectory(Session.Current.Computer.DataFolder);
        File.WriteAllText(Path.Combine(Session.Current.Computer.DataFolder, "1.txt"), text);
        NC.DC().Post(NC_Msg.StartOneBattleRec4Save, this);
        Assert.Equal(BattleReplay.CutOff, UIManage.GI().LastCenterText);
        Assert.Null(ManagerBattle.GI().getFirstIA());
    }

    [Fact]
    public void A_replay_is_seen_step_by_step_and_hurts_nobody()
    {
        // He must be known by this name before Fought adds a fighter "甲", because the real fight
        // writes its loss of health back to him. The 7 set afterwards would show if the replay did
        // so too.
        var hero = new M_PData { Name = "甲" };
        ManagePerson.GI().addNewPD(hero, false);
        var record = Fought();
        Assert.Equal(record.m_aryRunRoleD[0].hp, hero.m_uPD_NowHP);
        hero.m_uPD_NowHP = 7;

        Assert.True(ManagerBattle.GI().Replay(record));
        var again = ManagerBattle.GI().getFirstIA()!;
        // The bound makes a replay that doesn't end fail instead of hanging the run.
        for (var step = 0; step < 60_000 && !again.IsOver; step++)
        {
            // What each fighter means to do next is noted before the step. If the step carries out
            // a recorded action, its fighter must have announced that very art.
            var (done, next) = (again.StepsDone, again.m_dic_go.ToDictionary(one => one.Key, one => one.Value.NextAction?.m_sName));
            Session.Current.Stage.Step();
            if (again.StepsDone > done) Assert.Equal(record.m_arySequenceAction[done].m_sName, next[record.m_arySequenceAction[done].m_sRoleD_Name]);
        }
        Assert.Equal(record.isLeftWin, again.getRecData().isLeftWin);
        Assert.Equal(record.m_aryRunRoleD.Select(one => one.hp),
            again.getRecData().m_aryRunRoleD.Select(one => one.hp));
        Assert.Equal(7, hero.m_uPD_NowHP);
    }

    /// <summary>A fight of two against two, with arts and a shield.</summary>
    MB_RecData Fought()
    {
        var art = Arena.Art(new() { m_fMofaAtk_MofaRate = 1.5f, m_fBuff_JianSuRate = 0.5f, m_uSubMp = 30, uTargetNum = 2 });
        // The shield goes to the side that isn't left, and before Begin, so that it is there when
        // the fight starts.
        arena.Record.addTeamBuff(false, 200, isAddInit: true);
        foreach (var (name, isLeft) in new[] { ("甲", true), ("乙", true), ("丙", false), ("丁", false) })
            Arena.Learn(arena.Add(name, isLeft, one => (one.m_uProtectRate, one.m_uBaoJiRate, one.per_hp_add) = (30, 30, 5)), art);
        arena.Begin().Finish();
        return arena.Record;
    }
}
