namespace Varnok;

/// <summary>Plain questions to the server's host.</summary>
public sealed partial class G_Fun
{
    /// <summary>
    /// A page's text, or null when it does not come in time, or not from this server. It never holds the window up.
    /// </summary>
    /// <param name="server">Whose page it is.</param>
    /// <param name="url">Stands in other people's logs: it carries no secret.</param>
    /// <param name="timeout">Nobody waits longer.</param>
    /// <param name="postData">What is sent along, unheard.</param>
    public static async Task<string?> GetHttpWebRequest(ServerSettings server, Uri url, TimeSpan timeout,
        string? postData = null)
    {
        try
        {
            using var line = new HttpClientHandler
            {
                UseProxy = !url.IsLoopback,
                ServerCertificateCustomValidationCallback = (_, certificate, _, problems) => server.IsTrusted(certificate, problems),
            };
            using var client = new HttpClient(line) { Timeout = timeout, MaxResponseContentBufferSize = 1 << 20 };
            using var question = new HttpRequestMessage(postData == null ? HttpMethod.Get : HttpMethod.Post, url)
            {
                Content = postData == null ? null : new StringContent(postData),
            };
            // Servers know the game by this text, its own name in front included; no rule of the web allows it.
            question.Headers.TryAddWithoutValidation("User-Agent", "User-Agent:Mozilla/4.0 (compatible; MSIE 6.0; Windows NT 5.2; .NET CLR 1.0.3705");
            question.Headers.Connection.Add("keep-alive");
            question.Headers.Accept.ParseAdd("*/*");
            question.Headers.AcceptLanguage.ParseAdd("zh-cn,en-us;q=0.5");
            using var reply = await client.SendAsync(question).ConfigureAwait(false);
            return reply.IsSuccessStatusCode
                ? System.Text.Encoding.UTF8.GetString(await reply.Content.ReadAsByteArrayAsync().ConfigureAwait(false))
                : null;
        }
        catch (Exception problem) when (problem is HttpRequestException or TaskCanceledException or UriFormatException) // the last when it sends on to nowhere
        {
            return null;
        }
    }
}
