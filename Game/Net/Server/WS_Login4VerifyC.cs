namespace Varnok;

/// <summary>A ticket. Only the server that wrote it knows what its fields mean.</summary>
public sealed class WS_Login4VerifyC
{
    /// <summary>The player's number.</summary>
    public int id;
    public int changeID;
    /// <summary>When it was written, in Unix seconds.</summary>
    public int t;
    public string? key;
    public object? go;
    /// <summary>How a newcomer would like to be called.</summary>
    public string? wish;
}
