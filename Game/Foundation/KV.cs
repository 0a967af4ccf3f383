namespace Varnok;

/// <summary>
/// How this game is configured (KV = key, value). Nothing that belongs to a server is built in: with an empty host the
/// game plays alone.
/// </summary>
public sealed class KV
{
    /// <summary>Saves and settings are read and written; self-played lives leave the disk alone.</summary>
    public bool bIsLoadData = true, bIsSaveData = true;

    /// <summary>Requests are answered here and not by a server.</summary>
    public bool isWS2Client = true;

    /// <summary>The game server; without a host there is none.</summary>
    public string m_sPort = "5964", m_sURL = "";
    public string game_name = "varnok";
    /// <summary>The players' group that helps with connection troubles.</summary>
    public string qun_name = "";
    /// <summary>This device, as the server knows it.</summary>
    public string LoginID = "";
    /// <summary>The key of all texts that travel to the server.</summary>
    public string CheatKey = "";
    /// <summary>The vector that belongs to it: 16 bytes.</summary>
    public byte[] Vector = [];
    /// <summary>Whom the server takes us for (a header of the connection); usually empty.</summary>
    public string Origin = "";
    /// <summary>Where reports of troubles go.</summary>
    public int ReportPort;

    /// <summary>Is there a server to talk with, and the means to do it unheard?</summary>
    public bool HasServer => m_sURL.Length > 0 && CheatKey.Length > 0 && Vector.Length == 16;

    public static KV GI() => Session.Current.KV;
}
