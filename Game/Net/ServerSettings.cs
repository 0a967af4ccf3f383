namespace Varnok;

/// <summary>
/// The game server, if somebody runs one: the file server.json beside the saves. Without it the game plays alone and asks
/// nobody anything.
/// </summary>
public sealed class ServerSettings
{
    /// <summary>Host name or address, without a scheme.</summary>
    public string host = "";
    public int port = 5964;
    /// <summary>Key text of everything that travels, and its vector of 16 bytes as Base64.</summary>
    public string key = "", vector = "";
    /// <summary>The players' group that helps with connection troubles.</summary>
    public string group = "";
    /// <summary>Header of the connection, if the server asks for one.</summary>
    public string origin = "";

    /// <summary>Hands them to the game's configuration.</summary>
    public void Apply(KV kv)
    {
        (kv.m_sURL, kv.ServerPort, kv.CheatKey, kv.qun_name, kv.Origin) = (host, port, key, group, origin);
        byte[] bytes = new byte[16];
        if (Convert.TryFromBase64String(vector, bytes, out int length) && length == bytes.Length) kv.Vector = bytes;
        else if (vector.Length > 0) GameLog.Current.Error("server.json: \"vector\" must be 16 bytes as Base64. Nothing is sent without it.");
    }

    public static ServerSettings Read()
    {
        string path = Path.Combine(Session.Current.Computer.DataFolder, "server.json");
        try
        {
            return G_Fun.getObFromJosn<ServerSettings>(SaveFiles.Read(path)) ?? new ServerSettings();
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            GameLog.Current.Error($"{path} is not readable, so the game plays alone. {problem.Message}");
            return new ServerSettings();
        }
    }
}
