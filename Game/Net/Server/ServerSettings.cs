using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Newtonsoft.Json;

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
    /// <summary>
    /// The server's certificate: no other one is believed. Without it the server is this computer, or one for which an
    /// authority vouches.
    /// </summary>
    public string fingerprint = "";
    /// <summary>The players' group that helps with connection troubles.</summary>
    public string group = "";
    /// <summary>Header of the connection, if the server asks for one.</summary>
    public string origin = "";

    /// <summary>Is there a server to talk with, and the means to do it unheard?</summary>
    [JsonIgnore]
    public bool IsWhole => host.Length > 0 && key.Length > 0 && Vector.Length == 16;

    [JsonIgnore]
    public byte[] Vector =>
        Convert.TryFromBase64String(vector, new byte[vector.Length], out _) ? Convert.FromBase64String(vector) : [];

    /// <summary>Hides and shows what travels to and from this server.</summary>
    public Frames Frames() => new(key, Vector);

    /// <summary>
    /// A page of the server, or its line; null when the host is no name and no address. Only what stays on this
    /// computer travels openly.
    /// </summary>
    public Uri? AddressOf(string path, string scheme = "http") =>
        Uri.CheckHostName(host) != UriHostNameType.Unknown && Uri.TryCreate($"{scheme}://{host}:{port}{path}", UriKind.Absolute, out var address)
            ? fingerprint.Length == 0 && address.IsLoopback ? address : new UriBuilder(address) { Scheme = scheme + "s" }.Uri
            : null;

    /// <summary>Is it the server that this file speaks of?</summary>
    public bool IsTrusted(X509Certificate? certificate, SslPolicyErrors problems) =>
        fingerprint.Length == 0 ? problems == SslPolicyErrors.None : certificate != null && FingerprintOf(certificate).Equals(fingerprint, StringComparison.OrdinalIgnoreCase);

    public static string FingerprintOf(X509Certificate certificate) =>
        certificate.GetCertHashString(HashAlgorithmName.SHA256);

    public static ServerSettings Read()
    {
        string path = Path.Combine(Session.Current.Computer.DataFolder, "server.json");
        try
        {
            var settings = G_Fun.getObFromJosn<ServerSettings>(SaveFiles.Read(path)) ?? new ServerSettings();
            if (settings.vector.Length > 0 && settings.Vector.Length != 16) GameLog.Current.Error("server.json: \"vector\" must be 16 bytes as Base64. Nothing is sent without it.");
            return settings;
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            GameLog.Current.Error($"{path} is not readable, so the game plays alone. {problem.Message}");
            return new ServerSettings();
        }
    }
}
