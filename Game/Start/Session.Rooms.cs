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
        var rooms = Rooms;
        int managers = rooms.Sum(room => room.Tables.Length + room.Derived.Length);
        foreach (var room in rooms) Start(room.Tables, managers);
        tablesAreRead();
        foreach (var room in rooms) Start(room.Derived, managers);
    }

    /// <summary>How much of the start is done, from 0 to 1. Any thread may look.</summary>
    public float Loaded { get; private set; }

    void Start(Action[] managers, int all)
    {
        foreach (var start in managers)
        {
            try { start(); }
            catch (Exception problem) when (problem is not TableException)
            {
                throw new TableException(Manage.m_oGDL.LastRead, null, null, problem.Message, problem);
            }
            Loaded += 1f / all;
        }
    }
}
