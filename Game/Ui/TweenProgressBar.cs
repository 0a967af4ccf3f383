namespace Varnok;

/// <summary>Fills a bar little by little.</summary>
public static class TweenProgressBar
{
    /// <summary>
    /// From one value to another; without time it is there at once. Starting again takes the place of what was under
    /// way.
    /// </summary>
    /// <param name="owner">The motion ends with it.</param>
    /// <param name="processBar">The bar.</param>
    /// <param name="duration">Seconds.</param>
    /// <param name="from">Where it starts, 0 to 1.</param>
    /// <param name="to">Where it ends.</param>
    /// <param name="_endCB">Runs when it is there.</param>
    public static void Begin(Actor owner, Bar processBar, float duration, float from, float to, Action? _endCB = null)
    {
        processBar.Value = duration > 0 ? from : to;
        owner.Tween(duration, part => processBar.Value = from + (to - from) * part, _endCB,
            $"{nameof(TweenProgressBar)} {processBar.Name}");
    }
}
