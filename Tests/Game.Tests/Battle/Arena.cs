namespace Varnok.Tests;

/// <summary>
/// A place to fight, with round numbers: everybody has 1000 HP, 100 MP, attacks of 100 and no defence.
/// </summary>
public sealed class Arena : IDisposable
{
    readonly FewTables tables;

    public Arena(World world = World.Life)
    {
        tables = new(world);
        FewTables.Art(new BR_BaseAction { fA_ID = 1, m_sName = "普攻", uTargetNum = 1, m_fBodyAtk_BodyRate = 1 }, "武技");
        foreach (var (name, duration, rate) in new[] { ("晕眩", 1f, -1f), ("减速", 2f, -0.5f) })
            ManageBattleBuff.GI().oBattleBuffList.name_data[name] = new() { m_sName = name, m_fDuration = duration, m_fSpeedRate = rate };
        ManagerBattle.GI().onStart();
    }

    public MB_RecData Record { get; } = new() { sRecBattleName = "擂台" };

    /// <summary>Adds somebody to a side.</summary>
    public BattleRoleData Add(string name, bool isLeft, Action<BattleRoleData>? change = null)
    {
        var fighter = new BattleRoleData
        {
            name = name,
            m_bIsLeft = isLeft,
            m_uIdx = Record.m_aryRunRoleD.Count(other => other.m_bIsLeft == isLeft),
            hp = 1000,
            max_hp = 1000,
            mp = 100,
            max_mp = 100,
            body_atk = 100,
            mofa_atk = 100,
            m_fSpeed = 0.02f,
        };
        change?.Invoke(fighter);
        Record.m_aryRunRoleD.Add(fighter);
        return fighter;
    }

    /// <summary>Puts an art into the table; give it to a fighter with <see cref="Learn"/>.</summary>
    public static BR_BaseAction Art(BR_BaseAction art)
    {
        (art.fA_ID, art.m_sName) = (100 + ManageWuGong.GI().oWuGongDataList.data.Count, art.m_sName.Length > 0 ? art.m_sName : "绝招");
        if (art.uTargetNum == 0) art.uTargetNum = 1;
        return FewTables.Art(art, "武技");
    }

    public static void Learn(BattleRoleData fighter, BR_BaseAction art, int slot = 0, int level = 1) =>
        (art is BR_NG ? fighter.m_dicPD_NG : fighter.m_dicPD_WG).Add(art.m_sName, new(art.m_sName, level, art.fA_ID, slot));

    public MB_InitAction Begin(IBattleWatcher? watcher = null) => new(Record, watcher, seed: 1);

    /// <summary>What one use of an art does to somebody, and what it leaves him with.</summary>
    public BattleOneResult Hit(BattleRoleData attacker, BattleRoleData target, BR_BaseAction art,
        bool isCritical = false, IBattleWatcher? watcher = null)
    {
        Learn(attacker, art);
        if (attacker.m_oBRC == null) Begin(watcher);
        var action = attacker.m_oBRDA!.m_oNowAction = attacker.m_oBRDA.getWGByIdx(0)!;
        action.isBR_BaoJi = isCritical;
        return MB_Calculate.genCalAtk(attacker, target, action.getEffectOneRole(target));
    }

    public void Dispose() => tables.Dispose();
}
