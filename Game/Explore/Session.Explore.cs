namespace Varnok;

public sealed partial class Session
{
    public FuBenD_Ma Dungeons { get; } = new();
    public F_HuanJing IllusionRealm { get; } = new();
    public GuaJiTask Chores { get; } = new();
}
