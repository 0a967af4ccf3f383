namespace Varnok;

/// <summary>Somebody stepped in for a companion, and what it cost him.</summary>
/// <param name="m_oDef">Who stepped in.</param>
/// <param name="m_uBody">Physical damage he took.</param>
/// <param name="m_uMofa">Spell damage he took.</param>
/// <param name="m_oSubMP">MP that his inner arts spent on it.</param>
public sealed record BRC_Protect(BattleRoleC m_oDef, int m_uBody, int m_uMofa, int m_oSubMP);
