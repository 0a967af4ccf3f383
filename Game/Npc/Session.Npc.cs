namespace Varnok;

public sealed partial class Session
{
    /// <summary>The cards: every event of the year is shown on one.</summary>
    public CharacterManage Cards { get; } = new();

    public CStateManage StateMenu { get; } = new();

    /// <summary>The menus that cards find by their title; the manager whose init ran last.</summary>
    internal ManageCharacterAction CardMenus { get; set; } = new();

    /// <summary>Other games that the settings offer.</summary>
    public MoreGame OtherGames { get; } = new();

    /// <summary>What those look like who have always stood where players meet; worked out when it is first asked for.</summary>
    internal HashSet<string>? FacesAbove { get; set; }

    public DW_Ma Party { get; } = new();
    public Greetings Greetings { get; } = new();

    static Room NpcRoom => new(
        Tables: [
            MoreGame.GI().init,
            Greetings.GI().Init,
            FighterCard.Register,
        ],
        Derived: [
            TablePersonInfo.Register,
            View_PD_WG_Info.Register,
        ]);
}
