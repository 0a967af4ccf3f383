/*
 * Two tests of how the server bears a client that misuses its connection. The first runs InTurn
 * over a pipe that has data at once for each read, and checks that the reading loop leaves the
 * thread it began on. The second opens a raw web socket that logs in and then never receives,
 * floods it, and waits until the rules no longer find its owner while another guest is still
 * answered.
 */
using System.IO.Pipelines;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>One friend's game has gone mad, and the others go on playing.</summary>
public class CrowdTests
{
    [Fact]
    public async Task Whoever_sends_without_a_pause_does_not_keep_the_thread_that_hears_everybody()
    {
        var coming = new Pipe();
        await coming.Writer.WriteAsync(new byte[1], TestContext.Current.CancellationToken);
        var left = new TaskCompletionSource<bool>();
        Thread? hearing = null;
        hearing = new(() => _ = Read(new InTurn(coming.Reader)));
        hearing.Start();
        Assert.True(await left.Task);

        async Task Read(InTurn reader)
        {
            // A thousand rounds bound the loop: if each read completes on the spot, it runs out on
            // the hearing thread and left becomes false.
            for (int i = 0; i < 1000 && Thread.CurrentThread == hearing; i++)
            {
                var read = await reader.ReadAsync().ConfigureAwait(false);
                // Nothing is consumed or examined, so the one byte stays in the pipe and the next
                // ReadAsync has no reason of its own to wait.
                reader.AdvanceTo(read.Buffer.Start);
            }
            left.SetResult(Thread.CurrentThread != hearing);
        }
    }

    [Fact]
    public async Task Whoever_never_reads_what_he_is_told_is_soon_gone()
    {
        await using var world = await TestWorld.Open();
        var friend = await world.Guest("林远");
        var ticket = await world.Server.TicketOf("聋子");
        using var deaf = new ClientWebSocket { Options = { Proxy = null } }; // another test may have set one meanwhile
        await deaf.ConnectAsync(world.Settings.AddressOf("/Chat?half=5964", "ws")!, TestContext.Current.CancellationToken);
        string hello = world.Settings.Frames().Ask(new WS_Msg { tag = 0, eTag = LoginMessages.Verify.Code, data = G_Fun.getObToJosn(ticket) });
        await deaf.SendAsync(Encoding.UTF8.GetBytes(hello), WebSocketMessageType.Text, true,
            TestContext.Current.CancellationToken);
        while (!await IsHere()) await Task.Yield();

        // 20,000 random bytes make 40,000 hex characters, so 2000 lines come to 80 million, far
        // more than waits unnoticed in the buffers of a socket.
        var talk = Call.News(TextMessages.Said, new() { text = Convert.ToHexString(RandomNumberGenerator.GetBytes(20_000)) });
        for (int i = 0; i < 2000; i++) world.Rules.Post(() => world.Rules.Find(ticket.id)?.Line.Say([talk]));
        while (await IsHere()) await Task.Yield();
        Assert.NotNull(await friend.Ask(LoginMessages.Ping));

        Task<bool> IsHere() => world.Rules.Do(() => world.Rules.Find(ticket.id) != null);
    }
}
