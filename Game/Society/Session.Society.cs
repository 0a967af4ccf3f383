namespace Varnok;

public sealed partial class Session
{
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
