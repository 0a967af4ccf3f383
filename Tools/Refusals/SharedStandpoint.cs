/*
 * Opens games for freshly registered players at a chosen place of the shared world. `Of` lists the
 * places. `Open` takes a new name and lets `Settle` prepare that account on the server, partly by
 * asking over the protocol and partly by changing the characters directly under the server's
 * rules. Only then does it start a game, which logs in through `Door`, so the game finds the
 * finished state when it enters. Afterwards `Wait` steps the game until the server has caught up.
 */
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>A place of the shared world. Each time somebody new comes there, who owns and knows the same as the one before.</summary>
/// <param name="Journey">The tale in which he finds himself; empty for none.</param>
/// <param name="IsInLand">He has gone out among the cities.</param>
sealed record SharedStandpoint(string Map, string Name, GameServer Server, bool IsBelow = false, string Journey = "", bool IsInLand = false) : Standpoint(Map, Name)
{
    /// <summary>Steps after which he takes it that the line has ended.</summary>
    const int Patience = 3000;

    const int Jade = 100_000;

    /// <summary>
    /// Used only for the sect, and before it is founded. The state to be tried is applied later, so
    /// "poor" still empties the bag of these stones.
    /// </summary>
    static readonly State founder = new("", player =>
    {
        player.XiuZhenExp = 1_000_000;
        player.addGoods4Bag("灵石", 5000);
    });

    /// <summary>
    /// Shared by all standpoints and raised atomically, so no two games of this process get the
    /// same player. 客9999 is the last name of five letters.
    /// </summary>
    static int newcomers;

    public static IEnumerable<SharedStandpoint> Of(GameServer server) =>
    [
        new("above", "at home above", server),
        new("below", "in the other realm", server, IsBelow: true),
        new("sect", "in his own sect", server, Journey: LiLianMa.Sect),
        new("land", "among the cities of the other realm", server, IsBelow: true, IsInLand: true),
        .. ((string[])["11", "12", "13", "14", "15", "16", "31"]).Select(tale => new SharedStandpoint($"tale {tale}", $"in tale {tale}", server, Journey: tale)),
        new("past", "on a day of his past", server, Journey: "43"),
    ];

    public override Session Open(State state)
    {
        string name = $"客{Interlocked.Increment(ref newcomers)}"; // five letters at most
        // Blocks until the account is ready. The awaits below use `ConfigureAwait(false)`, so none
        // of them needs this thread to go on.
        Settle(name, state).GetAwaiter().GetResult();
        var game = Session.Open(world: World.Above);
        game.KV.bIsLoadData = game.KV.bIsSaveData = false;
        game.Stage.IsMotionOff = true;
        game.StartGame();
        game.KV.isAutoEnterRoom = IsBelow;
        game.Stage.Add(new ExploreManage());
        game.Login.EnterOwnWorld(new Door(Server, name), name);
        // `&&` binds tighter than `||`: the last condition, that the child's save is the current
        // one, counts only below. The others hold everywhere: a game is loaded, the server's start
        // time is known, and no waiting window is open.
        while (!ManageSave.GI().HasGame || Manage.GI().m_uSeverStartT == 0 || WaitingMa.GI() != null || IsBelow && ManageSave.getSDE() != SaveDataE.YueKa_Son)
            StepOn(game);
        XiuLianUI_Ma.GI()?.Remove(); // he doesn't stay to watch himself practise
        if (IsInLand) Manage.GI().SetNowC_Part(new() { toPart = Varnok.MapPart.Cities });
        game.Stage.Settle();
        return game;
    }

    /// <summary>
    /// The pause gives answers from the connection time to arrive. It also makes `Patience` a span
    /// of time: 3000 steps take three seconds at the least.
    /// </summary>
    static void StepOn(Session game)
    {
        game.Stage.Step();
        Thread.Sleep(1);
    }

    /// <summary>The server answers one question after the other: when this one is answered, so are all before it.</summary>
    public override void Wait(Session game)
    {
        // Either callback ends the wait for the ping. A waiting window can still prolong it, and
        // another session becoming current ends it at once.
        bool isAnswered = false;
        LoginMessages.Ping.Ask(_ => isAnswered = true, _ => isAnswered = true);
        for (int i = 0; i < Patience && Session.Current == game && (!isAnswered || WaitingMa.GI() != null); i++) StepOn(game);
        game.Stage.Settle();
    }

    /// <summary>
    /// The order matters: `Change` creates the family, and the departure for the other realm names
    /// one of its children. For 客7 that is 客7大, aged 20.
    /// </summary>
    async Task Settle(string name, State state)
    {
        using var visitor = new Visitor(Server.Settings) { Ticket = await Server.TicketOf(name).ConfigureAwait(false) };
        await visitor.Come().ConfigureAwait(false);
        await visitor.Ask(LoginMessages.Register, new() { nickName = name }).ConfigureAwait(false);
        await visitor.Enter().ConfigureAwait(false);
        if (Journey == LiLianMa.Sect)
        {
            await Change(visitor, isChild: false, founder).ConfigureAwait(false);
            await visitor.Ask(SectMessages.Found, new() { name = name }).ConfigureAwait(false);
        }
        if (Journey.Length > 0) await visitor.Ask(DungeonMessages.Enter, new() { fb_id = Journey }).ConfigureAwait(false);
        await Change(visitor, isChild: false, state).ConfigureAwait(false);
        if (!IsBelow) return;
        var realm = (await visitor.Ask(RealmMessages.Worlds, new()).ConfigureAwait(false)).listR.Find(one => one.jj_idx == 3)!;
        await visitor.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = 1, ChooseSonList = [name + "大"] }).ConfigureAwait(false);
        await visitor.Ask(RealmMessages.Child).ConfigureAwait(false);
        // The child is a character of his own, so the state given to the parent has to be made for
        // him too.
        await Change(visitor, isChild: true, state).ConfigureAwait(false);
    }

    /// <summary>He is in this state, and has a family.</summary>
    Task Change(Visitor visitor, bool isChild, State state) => Server.Rules.Do(() =>
    {
        // An account is looked up here with two kinds of character: 1 for the player above, 0 for
        // the child below. The one wanted must exist already.
        var (rules, account) = (Server.Rules, visitor.Ticket!.id);
        var who = rules.Characters.Find(rules.Data.Number($"SELECT id FROM character WHERE kind = {(isChild ? 0 : 1)} AND account = {account}"))!;
        using (rules.AsHimself(who)) state.Make(who.Person);
        foreach (var (relative, age, kind) in ((string, int, PD_SD_E)[])[("大", 20, PD_SD_E.PD_Son), ("小", 3, PD_SD_E.PD_Son), ("妻", 30, PD_SD_E.PD_Wife), ("友", 30, PD_SD_E.PD_DW)])
        {
            var one = rules.Family.Person(who.Person.getName() + relative, age);
            one.e = one.preE = kind;
            who.Save.m_dicPD_SD[one.n] = one;
        }
        using (rules.AsHimself(who)) who.Person.TakeAlong(who.Person.getName() + "友");
        // Character and jade are written before the one `Commit`, so they are stored together.
        who.Keep(rules.Data);
        // Whoever has stones has jade as well.
        if (who.Person.getLS_Num() > 0) rules.Data.Change($"UPDATE account SET jade = {Jade} WHERE id = {account}");
        rules.Data.Commit();
        rules.Characters.Settle();
    });

    sealed class Door(GameServer server, string name) : IOwnWorld
    {
        public async Task<OwnWorldDoor> Open() => new(server.Settings, await server.TicketOf(name).ConfigureAwait(false));
    }
}
