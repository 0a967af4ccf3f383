namespace Varnok;

public sealed partial class Session
{
    public TotalRank Contests { get; } = new();
    public EditModeManage Marks { get; } = new();

    static Room OnlineRoom => new(
        Tables: [
            TotalRank.GI().Init,
        ],
        Derived: []);
}
