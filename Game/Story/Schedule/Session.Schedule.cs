/*
 * Gives a session its managers for goods, skills, events, actions, market, time and rumours;
 * property initialisers create them with it, and without setters they are never swapped.
 */
namespace Varnok;

public sealed partial class Session
{
    public ManageGoods StoryGoods { get; } = new();
    public ManageLifeSkills LifeSkills { get; } = new();
    public ManageEvent StoryEvents { get; } = new();
    public ManageAction DayActions { get; } = new();
    public ManageMarket SparMarket { get; } = new();
    public ManageTime DayClock { get; } = new();
    public ManageIGWorldEvent WorldEvents { get; } = new();
    public C_PData DayLog { get; } = new();
    public DayWords DayWords { get; } = new();
    public ManageRumors Rumours { get; } = new();
}
