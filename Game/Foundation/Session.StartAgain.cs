namespace Varnok;

public sealed partial class Session
{
    /// <summary>The player goes back to the start: whoever opened this session throws it away and opens another.</summary>
    public event Action? StartsAgain;

    public void StartAgain() => StartsAgain?.Invoke();
}
