namespace Varnok;

public sealed partial class Session
{
    /// <summary>The channel that the player reads; none while no window shows one.</summary>
    public ChatMode? OpenChannel { get; set; }

    /// <summary>Lines came, or the numbers of unread ones (all channels).</summary>
    public Action<ChatMode>? ChatChanged { get; set; }

    static Room SocietyRoom => new(
        Tables: [],
        Derived: []);
}
