namespace Varnok;

/// <summary>Something that weighs on a fighter for a while, such as a stun (晕眩).</summary>
public sealed class BR_Buff
{
    /// <summary>How long it lasts; 1 is the time in which the fighter could have acted once.</summary>
    public float m_fDuration;
    public string m_sName = "";
    /// <summary>Change of speed: -0.5 halves it, -1 stops the fighter.</summary>
    public float m_fSpeedRate;

    public string getName() => m_sName;
    public BR_Buff clone() => (BR_Buff)MemberwiseClone();
    public void Effect(BattleRoleData _effectD) => _effectD.setBRDSpeed(_effectD.m_fSpeed + m_fSpeedRate * _effectD.m_fSpeed);
}
