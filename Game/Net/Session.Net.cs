namespace Varnok;

public sealed partial class Session
{
    /// <summary>The servers that the tables know.</summary>
    public SeverInfo Servers { get; } = new();
    /// <summary>The line to one of them, once it was needed.</summary>
    internal WS_Run? Server { get; set; }

    static Room NetRoom => new(
        Tables: [
            SeverInfo.GI().Init,
        ],
        Derived: []);
}
