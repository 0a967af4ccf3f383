namespace Varnok;

public sealed partial class Session
{
    public FuBenD_Ma Dungeons { get; } = new();
    public F_HuanJing IllusionRealm { get; } = new();
    public GuaJiTask Chores { get; } = new();

    static Room ExploreRoom => new(
        Tables: [
            FuBenD_Ma.GI().OnStart,
            F_HuanJing.GI().Init,
            GuaJiTask.GI().Init,
        ],
        Derived: [
            FuBenD_Ma.GI().GameInitEnd,
        ]);
}
