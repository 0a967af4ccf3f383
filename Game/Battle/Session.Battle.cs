namespace Varnok;

public sealed partial class Session
{
    public MBR_Action ArtActions { get; } = new();
    public ManageBattleBuff BattleBuffs { get; } = new();
    public ManagerBattle Battles { get; } = new();
    public Strangers Strangers { get; } = new();
    public BattleStages BattleStages { get; } = new();
    /// <summary>The technique the player chose last; his fighter goes on with it.</summary>
    public string LastTechnique { get; set; } = "";

    static Room BattleRoom => new(
        Tables: [
            ManageBattleBuff.GI().onStart,
            MBR_Action.GI().init,
            Strangers.GI().Init,
            BattleStages.GI().Init,
            ManagerBattle.GI().onStart,
        ],
        Derived: []);
}
