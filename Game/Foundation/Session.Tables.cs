/*
 * Every session builds its own instances of these as it is constructed, before its constructor
 * body runs, so the session that StartAgain opens takes over none of them.
 */
namespace Varnok;

public sealed partial class Session
{
    public DayEventData DayEvents { get; } = new();
    public BeginTutorial Tutorial { get; } = new();
    public DaTiManage Questions { get; } = new();
    public QiYuData Encounters { get; } = new();
    public ManageGoods StoryGoods { get; } = new();
    public F_HuanJing IllusionRealm { get; } = new();
    public GuaJiTask Chores { get; } = new();
    public TotalRank Contests { get; } = new();
    public SeverInfo Servers { get; } = new();
    public UpdateLog News { get; } = new();
}
