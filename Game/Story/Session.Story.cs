namespace Varnok;

public sealed partial class Session
{
    public BeginTutorial Tutorial { get; } = new();
    public DaTiManage Questions { get; } = new();
    public DayEventData DayEvents { get; } = new();
    public QiYuData Encounters { get; } = new();
    public ManageGoods StoryGoods { get; } = new();
}
