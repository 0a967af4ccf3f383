using Newtonsoft.Json;

namespace Varnok;

/// <summary>Something that weighs on a fighter for a while, such as a stun (晕眩).</summary>
public sealed class BR_Buff
{
    /// <summary>How long it lasts; 1 is the time in which the fighter could have acted once.</summary>
    public float m_fDuration;
    public string m_sName = "";
    /// <summary>Change of speed: -0.5 halves it, -1 stops the fighter.</summary>
    public float m_fSpeedRate;
    /// <summary>How long it has lasted.</summary>
    [JsonIgnore] public float m_fCBTime;

    public string getName() => m_sName;
    public BR_Buff clone() => (BR_Buff)MemberwiseClone();

    /// <summary>Lets time pass; answers whether that was its end.</summary>
    internal bool HasEnded(float passed) => (m_fCBTime += passed) >= m_fDuration;

    public void Effect(BattleRoleData _effectD) =>
        _effectD.setBRDSpeed(_effectD.m_fSpeed + m_fSpeedRate * _effectD.m_fSpeed);
}
