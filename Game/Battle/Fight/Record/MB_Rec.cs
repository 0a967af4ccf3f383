using System.Globalization;

namespace Varnok;

/// <summary>Reads a record step by step, and makes sure that the replay is in step with it.</summary>
public sealed class MB_Rec(MB_RecData record)
{
    /// <summary>The step that comes next.</summary>
    public int uNowStep { get; private set; }

    public MB_RecData getDRec() => record;
    public int getNowStep() => uNowStep;
    public void SetNowStep(int v) => uNowStep = v;

    /// <summary>
    /// The recorded action that a fighter does now. One that doesn't fit him is a <see cref="ReplayException"/>.
    /// </summary>
    public BR_BaseAction getRoleAction(BattleRoleData askRole)
    {
        if (uNowStep >= record.m_arySequenceAction.Count)
            throw new ReplayException($"End {uNowStep} {askRole.getD_Name()}");
        var noted = record.m_arySequenceAction[uNowStep];
        Compare(askRole, noted);
        var action = MBR_Action.GI().createA_ByData(noted, askRole)
            ?? throw new ReplayException($"Action {uNowStep} {askRole.getD_Name()} {Number(noted.fA_ID)}");
        uNowStep++;
        return action;
    }

    /// <summary>The art that a fighter will use next; null when the record doesn't know of any.</summary>
    public BR_BaseAction? NextOf(BattleRoleData fighter)
    {
        string key = fighter.getD_Name();
        int step = record.m_arySequenceAction.FindIndex(uNowStep, noted => noted.m_sRoleD_Name == key);
        return step < 0 ? null : MBR_Action.GI().getA4Show(record.m_arySequenceAction[step].fA_ID);
    }

    void Compare(BattleRoleData live, BR_BaseAction noted)
    {
        var key = live.getD_Name();
        if (key != noted.m_sRoleD_Name)
            throw new ReplayException($"Name {uNowStep} {key} {Number(live.m_fSpeed)} {noted.m_sRoleD_Name}");
        Compare("ActionV", live.fActionV, noted.m_fDebugActionV);
        Compare("HP", live.hp, noted.m_fDebugRoleDHP);
        Compare("Speed", live.m_fSpeed, noted.m_fDebugRoleDSpeed);

        void Compare(string what, float now, float then)
        {
            if (now != then) throw new ReplayException($"{what} {uNowStep} {key} {Number(now)} {noted.m_sRoleD_Name} {Number(then)}");
        }
    }

    static string Number(float value) => value.ToString(CultureInfo.InvariantCulture);
}
