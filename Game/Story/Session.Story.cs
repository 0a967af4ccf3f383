namespace Varnok;

public sealed partial class Session
{
    public DaTiManage Questions { get; } = new();
}
