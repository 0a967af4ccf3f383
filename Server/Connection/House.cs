using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>
/// What a game must know to find a world and to speak with it unheard. For friends it lies in the world's folder: server.json,
/// which they copy, and the certificate, which nobody else ever sees.
/// </summary>
sealed record House(ServerSettings Settings, X509Certificate2? Certificate)
{
    const string SettingsFile = "server.json", CertificateFile = "server.pfx";

    /// <summary>A world that only this computer reaches. It is told to the game directly, anew each time.</summary>
    public static House Own() => new(Draw(), null);

    /// <summary>A world for friends. The first start draws what is secret, so that no two worlds share it.</summary>
    public static House ForFriends(string folder)
    {
        string path = Path.Combine(folder, SettingsFile);
        var settings = File.Exists(path) ? Read(path) : Draw();
        var certificate = CertificateOf(Path.Combine(folder, CertificateFile));
        settings.fingerprint = ServerSettings.FingerprintOf(certificate);
        return new(settings, certificate);
    }

    /// <summary>Writes what friends copy.</summary>
    public void Keep(string folder) =>
        SaveFiles.Write(Path.Combine(folder, SettingsFile), G_Fun.getObToJosn(Settings, Formatting.Indented));

    static ServerSettings Draw() => new()
    {
        host = "127.0.0.1",
        key = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)),
        vector = Convert.ToBase64String(RandomNumberGenerator.GetBytes(16)),
    };

    static ServerSettings Read(string path)
    {
        try
        {
            if (G_Fun.getObFromJosn<ServerSettings>(SaveFiles.Read(path)) is { IsWhole: true } settings)
                return settings;
        }
        catch (JsonException) { }
        throw new ClosedWorldException($"{path} 读不懂，也没有动它。改好它；或者删掉它，就会写一份新的，朋友们都要再拿一次。");
    }

    static X509Certificate2 CertificateOf(string path)
    {
        if (!File.Exists(path)) SaveFiles.WriteSecret(path, MakeCertificate());
        try { return X509CertificateLoader.LoadPkcs12FromFile(path, null); }
        catch (CryptographicException problem)
        {
            throw new ClosedWorldException($"{path} 坏了，没有动它。删掉它，就会写一份新的，朋友们都要再拿一次 {SettingsFile}。", problem);
        }
    }

    /// <summary>Nobody vouches for it but server.json, so it needs no name and no end.</summary>
    static byte[] MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var made = new CertificateRequest("CN=Varnok", key, HashAlgorithmName.SHA256).CreateSelfSigned(
            DateTimeOffset.UnixEpoch, new(2999, 1, 1, 0, 0, 0, TimeSpan.Zero));
        return made.Export(X509ContentType.Pfx);
    }
}
