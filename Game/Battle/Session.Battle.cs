namespace Varnok;

public sealed partial class Session
{
    public MBR_Action ArtActions { get; } = new();
    public ManageBattleBuff BattleBuffs { get; } = new();
    public ManagerBattle Battles { get; } = new();
    public Strangers Strangers { get; } = new();
    public BattleStages BattleStages { get; } = new();
    /// <summary>The technique that the player chose last for whoever leads his people; that one goes on with it.</summary>
    public (string Leader, string Technique) LastTechnique { get; set; }
    /// <summary>The fight in which he chose it: there it holds whatever it does, against others only as long as it does something.</summary>
    internal MB_InitAction? SteeredFight { get; set; }
    /// <summary>It holds everywhere, as it might by hand.</summary>
    internal bool IsTechniqueFirm { get; set; }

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
