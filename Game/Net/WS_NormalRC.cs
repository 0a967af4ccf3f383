namespace Varnok;

/// <summary>What every reply begins with: did it work, and what to tell the player.</summary>
public class WS_NormalRC
{
    public bool isSuc;
    /// <summary>One or more lines.</summary>
    public string? tips;
}
