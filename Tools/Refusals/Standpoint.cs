namespace Varnok.Tools;

/// <summary>Where the player stands before he taps anything. It can be opened as often as one likes, and is the same each time.</summary>
/// <param name="Map">What is tapped there: the same map at another moment offers much of the same.</param>
/// <param name="Name">As the report calls it.</param>
abstract record Standpoint(string Map, string Name)
{
    /// <summary>Opens a game there, with a player in this state.</summary>
    public abstract Session Open(State state);

    /// <summary>Waits for whoever has been asked.</summary>
    public virtual void Wait(Session game) { }
}
