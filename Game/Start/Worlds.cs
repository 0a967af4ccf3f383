namespace Varnok;

/// <summary>The doors of the worlds: what stands on the stage when one is entered. A world without a door is offered nowhere.</summary>
public static class Worlds
{
    static readonly Dictionary<World, Func<Window>> doors = new()
    {
        [World.Life] = () => new MainBaseWin(),
    };

    public static bool IsOpen(World world) => doors.ContainsKey(world);

    /// <summary>Puts the main screen of the session's world on its stage.</summary>
    public static Window Enter(Session session) => session.Stage.Add(doors[session.World]());

    /// <summary>The world that the player wants to find when the program starts.</summary>
    internal static World First(KV kv) =>
        kv.isAutoEnterJuQing && IsOpen(World.Story) ? World.Story : kv.isAutoEnterFree && IsOpen(World.Above) ? World.Above : World.Life;
}
