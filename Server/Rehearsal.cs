using System.Net.WebSockets;

namespace Varnok.Server;

/// <summary>
/// What the first guests do, done once before they come: a program that has just started takes a quarter of a second to find its
/// way to each of these. Nothing of it stays.
/// </summary>
static class Rehearsal
{
    static readonly (Request Question, string Ask)[] evening =
    [
        (WorldMessages.Ancestor, "{}"), (WorldMessages.Base, "{}"), (ChatMessages.Unread, "{}"),
        (ChatMessages.Lines, $$"""{"m_oE":{{(int)ChatMode.World}}}"""), (NodeMessages.Run, """{"id":"10006","f_id":"10009"}"""),
    ];

    public static async Task Play(GameServer server)
    {
        await Knock(server.Settings, server.Rules.Areas.Min()).ConfigureAwait(false);
        await server.Rules.Do(server.Rules.Natives.Everywhere).ConfigureAwait(false); // an empty home gets them now
        foreach (var (question, ask) in evening) await server.Rules.Do(() => server.Rules.Rehearse(question, ask)).ConfigureAwait(false);
    }

    /// <summary>Comes to the door as a game does, and is sent away for want of a ticket.</summary>
    static async Task Knock(ServerSettings world, int half)
    {
        var here = G_Fun.getObFromJosn<ServerSettings>(G_Fun.getObToJosn(world))!; // what friends have may name another address
        here.host = "127.0.0.1";
        await G_Fun.GetHttpWebRequest(here, here.AddressOf("/kiv_version")!, TimeSpan.FromSeconds(10)).ConfigureAwait(false);
        using var line = new Connection(here);
        try
        {
            await line.Open(here.AddressOf($"/Chat?half={half}", "ws")!).ConfigureAwait(false);
            await line.Send(here.Frames().Ask(new() { eTag = LoginMessages.Ping.Code, data = "\"\"" })).ConfigureAwait(false);
            await line.Read().ConfigureAwait(false);
        }
        catch (Exception problem) when (Connection.IsLoss(problem)) { } // then the first guest waits a little
    }

    /// <summary>A line on which nobody listens.</summary>
    public static Line Nowhere(Rules rules, System.Net.IPAddress? from = null) =>
        new(WebSocket.CreateFromStream(Stream.Null, new WebSocketCreationOptions { IsServer = true }), new("", new byte[16]), rules, half: 0, from);
}
