using System.Globalization;

namespace Varnok;

/// <summary>The connection to a server, if somebody runs one.</summary>
public sealed partial class Manage
{
    /// <summary>Talks with the server; none before the first connection.</summary>
    public static WS_Run? m_oWS_Run => Session.Current.Server;

    public static bool GetIsConnected() => m_oWS_Run?.getIsConnected() == true;

    /// <summary>Connects to a half of the configured server, by its number, and tells the player how it went.</summary>
    public static void ConnectIP(int port)
    {
        KV.GI().m_sPort = port.ToString(CultureInfo.InvariantCulture);
        (Session.Current.Server ??= new WS_Run(Session.Current, KV.GI().Server)).Start();
    }
}
