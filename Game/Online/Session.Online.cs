namespace Varnok;

public sealed partial class Session
{
    public EditModeManage Marks { get; } = new();

    static Room OnlineRoom => new(
        Tables: [],
        Derived: []);
}
