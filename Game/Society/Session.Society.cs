namespace Varnok;

public sealed partial class Session
{
    /// <summary>Words the lines of the log.</summary>
    public ChatWindow LogLines { get; } = new();
    public ZM_Skill_Ma SectSkills { get; } = new();
}
