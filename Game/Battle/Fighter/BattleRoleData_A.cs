namespace Varnok;

/// <summary>What a fighter can do (A = actions).</summary>
public sealed partial class BattleRoleData_A(BattleRoleData owner)
{
    public OrderedDictionary<string, BR_BaseAction> m_dicAction = [];
    /// <summary>Outer techniques and the basic attack, by slot.</summary>
    public OrderedDictionary<int, BR_BaseAction> m_DicWG = [];
    /// <summary>Inner arts by slot; the main one is in slot 0.</summary>
    public OrderedDictionary<int, BR_BaseAction> m_DicNG = [];

    public BattleRoleData m_oData { get; } = owner;
}
