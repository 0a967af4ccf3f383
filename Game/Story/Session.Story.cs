namespace Varnok;

public sealed partial class Session
{
    public DaTiManage Questions { get; } = new();
    public DayEventData DayEvents { get; } = new();
    public Cutscenes Cutscenes { get; } = new();
    internal ManageTutorial? Teacher { get; set; }
    public QiYuData Encounters { get; } = new();
    public ManageGoods StoryGoods { get; } = new();
    public Action4Priority DayFlags { get; } = new();

    static Room StoryRoom => new(
        Tables: [
            ManageGoods.GI().onStart,
            DayEventData.GI().Init,
            Cutscenes.GI().Init,
            QiYuData.GI().Init,
        ],
        Derived: [ManageTutorial.Prepare, PlotAddItems.Register]);
}
