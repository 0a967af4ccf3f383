using System.Net;
using System.Net.Sockets;

namespace Varnok.Tests;

public class PageTests
{
    [Fact]
    public async Task A_page_that_sends_on_to_nowhere_is_no_answer()
    {
        using var door = new TcpListener(IPAddress.Loopback, 0);
        door.Start();
        var answer = G_Fun.GetHttpWebRequest(new ServerSettings(), new Uri($"http://{door.LocalEndpoint}/kiv_version"), TimeSpan.FromMinutes(1));
        using var line = await door.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        await line.GetStream().WriteAsync("HTTP/1.1 302 Found\r\nLocation: http:///\r\nContent-Length: 0\r\n\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
        Assert.Null(await answer);
    }
}
