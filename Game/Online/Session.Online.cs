namespace Varnok;

public sealed partial class Session
{
    public EditModeManage Marks { get; } = new();

    /// <summary>The way into the shared world.</summary>
    public Login4UserName Login { get; } = new();

    static Room OnlineRoom => new(
        Tables: [],
        Derived: []);
}
