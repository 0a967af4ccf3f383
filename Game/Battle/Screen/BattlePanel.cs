namespace Varnok;

/// <summary>What lies at the foot of the battle screen; one at a time.</summary>
public enum BattlePanel { None, Techniques, Target, Circle, End }
