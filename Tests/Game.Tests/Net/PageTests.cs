/*
 * Tests the page download against a real listener on the loopback address, where the test plays
 * the server and writes raw HTTP by hand. Port 0 lets the system pick a free port, which Ask then
 * reads from the listener. Each test starts the request without awaiting it, accepts the
 * connection, replies and only then awaits the answer; awaiting sooner would wait for a reply not
 * yet written.
 */
using System.Net;
using System.Net.Sockets;

namespace Varnok.Tests;

public sealed class PageTests : IDisposable
{
    readonly TcpListener door = new(IPAddress.Loopback, 0);

    public PageTests() => door.Start();

    public void Dispose() => door.Dispose();

    Task<string?> Ask() => G_Fun.GetHttpWebRequest(new ServerSettings(), new Uri($"http://{door.LocalEndpoint}/kiv_version"), TimeSpan.FromMinutes(1));

    [Fact]
    public async Task A_page_that_sends_on_to_nowhere_is_no_answer()
    {
        var answer = Ask();
        using var line = await door.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        // The redirect names no host, so it cannot be followed, and the caller gets null instead
        // of an exception.
        await line.GetStream().WriteAsync("HTTP/1.1 302 Found\r\nLocation: http:///\r\nContent-Length: 0\r\n\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
        Assert.Null(await answer);
    }

    [Fact]
    public async Task A_server_knows_the_game_by_what_it_says_of_itself()
    {
        var answer = Ask();
        using var line = await door.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        using var said = new StreamReader(line.GetStream());
        // Collects the request line and headers up to the blank line that ends them.
        List<string> head = [];
        while (await said.ReadLineAsync(TestContext.Current.CancellationToken) is { Length: > 0 } one) head.Add(one);
        await line.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{}"u8.ToArray(), TestContext.Current.CancellationToken);
        Assert.Equal("{}", await answer);
        Assert.Contains("User-Agent: User-Agent:Mozilla/4.0 (compatible; MSIE 6.0; Windows NT 5.2; .NET CLR 1.0.3705", head);
        Assert.Contains("Accept-Language: zh-cn, en-us; q=0.5", head);
    }
}
