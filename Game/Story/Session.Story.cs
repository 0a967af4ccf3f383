namespace Varnok;

public sealed partial class Session
{
    public BeginTutorial Tutorial { get; } = new();
    public DaTiManage Questions { get; } = new();
}
