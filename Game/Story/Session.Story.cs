/*
 * Adds the story's own objects to a session, created along with it except for Teacher, which is
 * null until set. StoryRoom gathers the start-up callbacks and the menu of the story.
 */
namespace Varnok;

public sealed partial class Session
{
    public DaTiManage Questions { get; } = new();
    public DayEventData DayEvents { get; } = new();
    public Cutscenes Cutscenes { get; } = new();
    internal ManageTutorial? Teacher { get; set; }
    public NextSteps NextSteps { get; } = new();
    public QiYuData Encounters { get; } = new();

    /// <summary>
    /// Builds a new Room on each read. The method groups call GI() at that moment and stay bound to
    /// what it returned, while MenuButton runs only when Menu is called.
    /// </summary>
    static Room StoryRoom => new(
        Tables: [
            ManageGoods.GI().onStart,
            ManageLifeSkills.GI().onStart,
            ManageEvent.GI().onStart,
            ManageAction.GI().startByData,
            DayEventData.GI().Init,
            DayWords.GI().Init,
            ManageRumors.GI().onStart,
            Cutscenes.GI().Init,
            NextSteps.GI().Init,
            QiYuData.GI().Init,
        ],
        Derived: [
            ManageGoods.GI().initKeys,
            ManageAction.GI().initOver,
            DayColours.Init,
            ManageTutorial.Prepare,
            PlotAddItems.Register,
            BottomMenu.Register,
        ],
        Menu: () => [UI_SelRoleTask.MenuButton()]);
}
