namespace Varnok;

public sealed partial class Session
{
    /// <summary>The channel that the player reads; none while no window shows one.</summary>
    public ChatMode? OpenChannel { get; set; }

    /// <summary>Lines came, or the numbers of unread ones (all channels).</summary>
    public Action<ChatMode>? ChatChanged { get; set; }

    /// <summary>Words the lines of the log.</summary>
    public ChatWindow LogLines { get; } = new();
    public ZM_Skill_Ma SectSkills { get; } = new();

    static Room SocietyRoom => new(
        Tables: [
            ZM_Skill_Ma.GI().OnStart,
        ],
        Derived: [
            ZM_Skill_Ma.GI().GameInitEnd,
        ]);
}
