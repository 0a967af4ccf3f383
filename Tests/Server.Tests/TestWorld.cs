using System.Collections.Concurrent;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>A world for one test, with a clock that only the test moves. Visitors come through its real door.</summary>
public sealed class TestWorld : TimeProvider, IOwnWorld, IAsyncDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("varnok-world").FullName;
    readonly List<Visitor> visitors = [];
    readonly ConcurrentQueue<string> troubles = [];
    DateTimeOffset now = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero); // a Monday

    public static async Task<TestWorld> Open()
    {
        var world = new TestWorld();
        await world.Start();
        return world;
    }

    public string Folder => folder;

    /// <summary>What went wrong. A test that wants it so takes it out.</summary>
    public ConcurrentQueue<string> Troubles => troubles;

    public GameServer Server { get; private set; } = null!;

    async Task<OwnWorldDoor> IOwnWorld.Open() => new(Settings, await Server.TicketOf("我"));

    public ServerSettings Settings => Server.Settings;

    public override DateTimeOffset GetUtcNow() => now;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Pass(TimeSpan time) => now += time;

    /// <summary>Nothing happens by itself; otherwise the server looks around every second.</summary>
    public bool IsStill { get; set; }

    /// <summary>Whoever waits no longer than this for something has waited long enough at once.</summary>
    public TimeSpan Impatience { get; set; }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) => base.CreateTimer(given =>
    {
        if (!IsStill) callback(given);
    }, state, period == Timeout.InfiniteTimeSpan && dueTime <= Impatience ? TimeSpan.Zero : dueTime, period);

    /// <summary>The server ends and comes back; whoever was here loses his line.</summary>
    public async Task Restart()
    {
        await Server.DisposeAsync();
        await Start();
    }

    /// <summary>Somebody with a ticket who stands at the door.</summary>
    public async Task<Visitor> Visitor(string name)
    {
        var visitor = new Visitor(Server.Settings) { Ticket = await Server.TicketOf(name) };
        visitors.Add(visitor);
        return visitor;
    }

    /// <summary>Somebody who is in, under his own name.</summary>
    public async Task<Visitor> Guest(string name)
    {
        var visitor = await Visitor(name);
        await visitor.Come();
        Assert.True((await visitor.Ask(LoginMessages.Register, new() { nickName = name })).isSuc);
        Assert.NotEmpty(await visitor.Enter());
        return visitor;
    }

    /// <summary>Somebody's child goes to the other realm, and is played from now on. Answers his name.</summary>
    public async Task<string> GoDown(Visitor parent, int cap = 1)
    {
        int realm = (await parent.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == cap).id;
        Assert.True((await parent.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1 })).isSuc);
        Assert.NotEmpty((await parent.Ask(RealmMessages.Child)).sd);
        return await Rules.Do(() => Rules.Data.First($"SELECT name FROM character WHERE kind = 0 AND account = {parent.Ticket!.id}", row => row.GetString(0))!);
    }

    /// <summary>How much somebody has of some goods.</summary>
    public async Task<double> Held(string name, string goods)
    {
        double number = 0;
        await Change(name, who => number = who.Person.getGoodNum(goods));
        return number;
    }

    /// <summary>Somebody closes his game, and the server has heard it.</summary>
    public Task SeeOff(Visitor visitor)
    {
        visitor.Dispose();
        return HasGone(visitor.Ticket!.id);
    }

    /// <summary>The server has heard that somebody has closed his game: what time brings from now on comes while he is away.</summary>
    public async Task HasGone(string name) => await HasGone((await Server.TicketOf(name)).id);

    async Task HasGone(int account)
    {
        while (await Rules.Do(() => Rules.Find(account) != null)) await Task.Yield();
    }

    internal Rules Rules => Server.Rules;

    /// <summary>Changes somebody, as if he had lived through it.</summary>
    internal Task Change(string name, Action<Character> change) => Server.Rules.Do(() =>
    {
        var rules = Server.Rules;
        var who = rules.Characters.Find(rules.Data.Number($"SELECT id FROM character WHERE name = {name}"))!;
        using (rules.AsHimself(who)) change(who);
        who.Lived = 0; // time may have something for him now
        who.Keep(rules.Data);
        rules.Data.Commit();
        rules.Characters.Settle();
    });

    public async ValueTask DisposeAsync()
    {
        foreach (var visitor in visitors) visitor.Dispose();
        await Server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(troubles);
    }

    async Task Start()
    {
        Server = await GameServer.Start(folder, 0, time: this, troubled: troubles.Enqueue);
        Server.Settings.Patience = TimeSpan.FromMinutes(1); // a busy machine isn't a broken line
        await Server.Ready;
    }
}
