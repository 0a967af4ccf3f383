using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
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

    /// <summary>What this computer remembers it by: a friend's address may be another one tomorrow, his certificate stays.</summary>
    public string KnownBy => fingerprint.Length > 0 ? fingerprint : $"{host}-{port}";

    /// <summary>How long it may take to answer the first knock, or a question on a page of its own.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>Is there a server to talk with, and the means to do it unheard?</summary>
    public bool IsWhole => host.Length > 0 && key.Length > 0 && Vector.Length == 16;

    public byte[] Vector =>
        Convert.TryFromBase64String(vector, new byte[vector.Length], out _) ? Convert.FromBase64String(vector) : [];

    /// <summary>There is a file, but somebody has written into it and it can't be read any more.</summary>
    public bool IsBroken { get; private init; }

    /// <summary>Why a friend's file leads nowhere; null when it is whole, or when there is none.</summary>
    public string? Fault => IsBroken || host.Length > 0 && !IsWhole
        ? "存档旁边的 server.json 读不懂，找不到朋友的世界，这回先进你自己的。\n请开服务器的朋友重新给一份。" : null;

    /// <summary>Hides and shows what travels to and from this server.</summary>
    public Frames Frames() => new(key, Vector);

    /// <summary>
    /// A page of the server, or its line; null when the host is no name and no address. Only what stays on this
    /// computer travels openly.
    /// </summary>
    public Uri? AddressOf(string path, string scheme = "http")
    {
        string name = host.Contains(':') ? $"[{host.Trim('[', ']')}]" : host; // nobody has to know how an address of the newer kind stands before a port
        if (Uri.CheckHostName(host) != UriHostNameType.Unknown && Uri.TryCreate($"{scheme}://{name}:{port}{path}", UriKind.Absolute, out var address))
            return fingerprint.Length == 0 && address.IsLoopback ? address : new UriBuilder(address) { Scheme = scheme + "s" }.Uri;
        if (host.Length > 0) Distrust = $"server.json 里的 host 写着“{host}”，找不到路。那里只写名字或地址，前后什么也不加。";
        return null;
    }

    /// <summary>Why nothing was told to the server; null when it was the right one, or nobody answered.</summary>
    public string? Distrust { get; private set; }

    /// <summary>Is it the server that this file speaks of?</summary>
    public bool IsTrusted(X509Certificate? certificate, SslPolicyErrors problems)
    {
        bool isKnown = fingerprint.Length == 0
            ? problems == SslPolicyErrors.None
            : certificate != null && FingerprintOf(certificate).Equals(fingerprint, StringComparison.OrdinalIgnoreCase);
        Distrust = isKnown ? null
            : fingerprint.Length == 0 ? "这份 server.json 是旧的，认不出朋友的服务器，所以什么也没有对它说。请向开服务器的朋友重新要一份。"
            : "答话的不是 server.json 里的那台服务器，所以什么也没有对它说。请向开服务器的朋友问一声，或者重新要一份 server.json。";
        return isKnown;
    }

    public static string FingerprintOf(X509Certificate certificate) =>
        certificate.GetCertHashString(HashAlgorithmName.SHA256);

    /// <summary>Whoever hears "beside the saves" may put it among them.</summary>
    public static ServerSettings Read()
    {
        string folder = Session.Current.Computer.DataFolder, path = Path.Combine(folder, "server.json"), within = Path.Combine(folder, "save", "server.json");
        if (!File.Exists(path) && File.Exists(within)) path = within;
        try
        {
            var settings = G_Fun.getObFromJosn<ServerSettings>(SaveFiles.Read(path)) ?? new ServerSettings();
            if (settings.vector.Length > 0 && settings.Vector.Length != 16)
                GameLog.Current.Error("server.json: \"vector\" must be 16 bytes as Base64. Nothing is sent without it.");
            return settings;
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            GameLog.Current.Error($"{path} is not readable, so the game plays alone. {problem.Message}");
            return new ServerSettings { IsBroken = true };
        }
    }
}
