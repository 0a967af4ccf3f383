namespace Varnok;

/// <summary>The messages that travel on the game's bus (NC = notification center).</summary>
public enum NC_Msg
{
    /// <summary>A step of the start is done; the text says which.</summary>
    InitGameMsg,
    /// <summary>Run an action after some seconds; see <see cref="PostMsg"/>.</summary>
    DelayCB,
    /// <summary>A day ended.</summary>
    DayEnd,
    /// <summary>Whoever shows heroes refreshes them; the queue's work for a day's end runs now.</summary>
    runHeroUIFlush,
}
