namespace Varnok;

public sealed partial class Session
{
    /// <summary>The rooms of the house, storey by storey: each knows those before it.</summary>
    static Room[] Rooms => [UiRoom, NetRoom, PersonRoom, ItemsRoom, BattleRoom, NpcRoom, SocietyRoom, ExploreRoom, VkLifeRoom, StoryRoom, OnlineRoom];

    /// <summary>The buttons of every room for the menu of a map.</summary>
    public static WorldNumGo[] MenuButtons => [.. Rooms.SelectMany(room => room.Menu?.Invoke() ?? [])];

    /// <summary>
    /// Starts every manager. The first table that is missing or broken ends it with a <see cref="TableException"/>.
    /// </summary>
    internal void StartRooms(Action tablesAreRead)
    {
        foreach (var room in Rooms) Start(room.Tables);
        tablesAreRead();
        foreach (var room in Rooms) Start(room.Derived);
    }

    void Start(Action[] managers)
    {
        foreach (var start in managers)
        {
            try { start(); }
            catch (Exception problem) when (problem is not TableException)
            {
                throw new TableException(Manage.m_oGDL.LastRead, null, null, problem.Message, problem);
            }
        }
    }
}
