namespace Varnok;

/// <summary>Content of <see cref="NC_Msg.DelayCB"/>: the seconds and the action.</summary>
public sealed class PostMsg
{
    public object? o1;
    public object? o2;
}
