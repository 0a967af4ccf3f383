using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Varnok.Server;

/// <summary>
/// Agrees with whoever comes on keys, one after the other. That is hard work, and when hundreds come at once, those who are in
/// aren't to notice it.
/// </summary>
sealed class Porter : IDisposable
{
    readonly Inbox waiting = new();
    readonly SslServerAuthenticationOptions keys;

    public Porter(X509Certificate2 certificate)
    {
        keys = new() { ServerCertificateContext = SslStreamCertificateContext.Create(certificate, additionalCertificates: null, offline: true) };
        new Thread(Greet) { IsBackground = true, Name = "Porter", Priority = ThreadPriority.BelowNormal }.Start();
    }

    /// <summary>What a door must know that leads to him.</summary>
    public TlsHandshakeCallbackOptions Door => new()
    {
        HandshakeTimeout = TimeSpan.FromMinutes(1), // waiting for one's turn is no reason to be sent away
        OnConnection = _ =>
        {
            var turn = new TaskCompletionSource<SslServerAuthenticationOptions>(); // whoever completes it does the work that follows
            waiting.Add(() => turn.SetResult(keys));
            return new(turn.Task);
        },
    };

    public void Dispose() => waiting.Close();

    void Greet()
    {
        while (waiting.Take() is { } guests)
            foreach (var greet in guests) greet();
    }
}
