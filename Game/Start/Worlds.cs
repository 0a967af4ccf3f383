namespace Varnok;

/// <summary>The doors of the worlds. A world without one is offered nowhere.</summary>
public static class Worlds
{
    /// <param name="Screen">The world's main screen.</param>
    /// <param name="Begin">Loads what is played there, once the screen stands; a screen may do that itself.</param>
    sealed record Door(Func<Window> Screen, Action? Begin = null);

    static readonly Dictionary<World, Door> doors = new()
    {
        [World.Life] = new(() => new MainBaseWin()),
        [World.Story] = new(() => new ExploreManage(), () => Manage.GI().WS_GetSD(Session.Current.FirstSlot)),
        [World.Above] = new(() => new ExploreManage(), () =>
        {
            LoginWin.Open();
            Session.Current.Login.Begin();
        }),
        [World.Editor] = new(() => new EM_UIMa(), () => EM_UIMa.GI()!.Begin()),
    };

    public static bool IsOpen(World world) => doors.ContainsKey(world);

    /// <summary>Puts the main screen of the session's world on its stage and begins.</summary>
    public static Window Enter(Session session)
    {
        var door = doors[session.World];
        session.Settings.Entered(session.World);
        var screen = session.Stage.Add(door.Screen());
        if (session.World == World.Editor) Manage.GI().StopPlayMusic(); // what was heard where he comes from
        else Manage.GI().StartPlayMusic(Manage.HomeMusic);
        door.Begin?.Invoke();
        return screen;
    }

    /// <summary>No life has begun here.</summary>
    internal static bool IsUntrodden => !SaveData.Slots(World.Life).Any(SaveData.isFileExists);

    /// <summary>The world that the player wants to find when the program starts.</summary>
    internal static World First(KV kv) =>
        kv.isAutoEnterJuQing && IsOpen(World.Story) ? World.Story : kv.isAutoEnterFree && IsOpen(World.Above) ? World.Above : World.Life;
}
