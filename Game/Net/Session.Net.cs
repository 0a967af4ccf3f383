namespace Varnok;

public sealed partial class Session
{
    internal WS_Run? Server { get; set; }
}
