namespace Varnok;

/// <summary>Content of a message that needs more than one value, such as the seconds and the action of a delay.</summary>
public sealed class PostMsg
{
    public string? type;
    public object? o1;
    public object? o2;
    public object? o3;
}
