namespace Varnok;

/// <summary>One effect of an action on a fighter.</summary>
public sealed class roleEffect
{
    public RE_Type key;
    public int value;
    public string tag = "";
}
