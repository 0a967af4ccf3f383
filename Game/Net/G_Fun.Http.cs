namespace Varnok;

/// <summary>Plain questions to the server's host.</summary>
public sealed partial class G_Fun
{
    /// <summary>A page's text, or null when it does not come in time. It never holds the window up.</summary>
    public static async Task<string?> GetHttpWebRequest(Uri url, TimeSpan timeout)
    {
        try
        {
            using var client = new HttpClient { Timeout = timeout, MaxResponseContentBufferSize = 1 << 20 };
            client.DefaultRequestHeaders.Accept.ParseAdd("*/*");
            client.DefaultRequestHeaders.AcceptLanguage.ParseAdd("zh-cn,en-us;q=0.5");
            return System.Text.Encoding.UTF8.GetString(await client.GetByteArrayAsync(url).ConfigureAwait(false));
        }
        catch (Exception problem) when (problem is HttpRequestException or TaskCanceledException)
        {
            return null;
        }
    }
}
