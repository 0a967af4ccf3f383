namespace Varnok;

public sealed partial class Session
{
    public F_HuanJing IllusionRealm { get; } = new();
    public GuaJiTask Chores { get; } = new();
    public HuanJingMa Trials { get; } = new();
    public MapWords MapWords { get; } = new();
    public EmptyPlaces EmptyPlaces { get; } = new();

    /// <summary>What on the present map is for its maker, and what for whoever walks there.</summary>
    public EditModeManage Marks { get; internal set; } = new();

    /// <summary>The map that is played, where one is.</summary>
    internal ExploreManage? Map { get; set; }

    /// <summary>Sets the calendar anew, where the days don't wait for the player.</summary>
    internal Action? AskTheTime { get; set; }

    /// <summary>The list from which a dungeon was entered.</summary>
    internal Action? WayBack { get; set; }

    /// <summary>Whoever else plays may stand at the place that the player sees.</summary>
    internal Action<ExploreManage, (int x, int y)>? SeesPlace { get; set; }

    /// <summary>The answers that have brought something on this journey, by their numbers. None brings it twice.</summary>
    internal HashSet<string> Happened { get; } = [];

    /// <summary>He has heard what mining without a hand brings, and wanted it.</summary>
    internal bool KnowsQuickMining { get; set; }

    internal bool HasLostTribulation { get; set; }
    internal bool HasArrived { get; set; }
    internal bool HadPrizeBefore { get; set; }

    static Room ExploreRoom => new(
        Tables: [
            F_HuanJing.GI().Init,
            HuanJingMa.GI().Init,
            GuaJiTask.GI().Init,
            MapWords.GI().Init,
            EmptyPlaces.GI().Init,
        ],
        Derived: [
            () => CharacterManage.GI().CityAt = CityCards.At,
        ],
        Menu: () => [new("地图", () => MapMa.Open()), new("离开", LeaveClick.OnClick)]);
}
