namespace Varnok;

/// <summary>Outcome of one run of an action.</summary>
public sealed class VK_Rel_A_D
{
    public VK_Rel_A_E e;
    /// <summary>The text to tell; for an unpaid price what is missing.</summary>
    public string tag = "";
    /// <summary>The conditions held.</summary>
    public bool isSuc;
}
