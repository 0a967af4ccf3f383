using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>
/// The one thread on which the world changes. It has a game session of its own, whose rules it applies in the order in which
/// requests arrive, and it alone reads and writes the world's file.
/// </summary>
sealed class Rules : IDisposable
{
    /// <summary>The half of the server that takes reports of troubles and nothing else.</summary>
    public const int Reports = 5999;

    readonly BlockingCollection<Action> waiting = [];
    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    const int LivesEvery = 10;
    int ticks;

    readonly Thread thread;
    readonly ITimer pulse;
    readonly Answers answers = new();
    readonly Dictionary<int, Player> here = [];
    readonly Action<string>? troubled;
    readonly TaskCompletionSource ready = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <param name="folder">Where everything lies that outlives the server.</param>
    /// <param name="time">The world's clock.</param>
    /// <param name="isOwn">It is there for whoever plays on this computer, and only while he does.</param>
    /// <param name="troubled">Hears what went wrong.</param>
    public Rules(string folder, TimeProvider time, bool isOwn, Action<string>? troubled)
    {
        (Folder, IsOwn) = (folder, isOwn);
        this.troubled = troubled;
        Clock = new(time);
        thread = new Thread(Run) { IsBackground = true, Name = "Rules" };
        thread.Start();
        pulse = time.CreateTimer(_ => Post(Tick), null, second, second);
    }

    /// <summary>Where everything lies that outlives the server.</summary>
    public string Folder { get; }

    public bool IsOwn { get; }

    public Clock Clock { get; }

    /// <summary>Ends when the world can be entered, or tells why it can't.</summary>
    public Task Ready => ready.Task;

    public Database Data { get; private set; } = null!;

    public Accounts Accounts { get; private set; } = null!;

    public Characters Characters { get; private set; } = null!;
    public Limits Limits { get; private set; } = null!;
    public Words Words { get; private set; } = null!;
    public Homes Homes { get; private set; } = null!;
    public Natives Natives { get; private set; } = null!;
    public Chat Chat { get; private set; } = null!;
    public Friends Friends { get; private set; } = null!;
    public LifeEconomy Economy { get; private set; } = null!;
    public LifeMaps Maps { get; private set; } = null!;
    public LifeNodes Nodes { get; private set; } = null!;
    public LifeBedroom Bedroom { get; private set; } = null!;
    public LifeIllusion Illusion { get; private set; } = null!;
    public LifeRuns Runs { get; private set; } = null!;
    public LifeSects Sects { get; private set; } = null!;
    public LifeEncounters Encounters { get; private set; } = null!;
    public LifeFamily Family { get; private set; } = null!;
    public LifeGuests Guests { get; private set; } = null!;
    public Debates Debates { get; private set; } = null!;
    public Contests Contests { get; private set; } = null!;
    public Auction Auction { get; private set; } = null!;
    public Boards Boards { get; private set; } = null!;
    public Fights Fights { get; private set; } = null!;
    Duels Duels { get; set; } = null!;
    public Sieges Sieges { get; private set; } = null!;

    ReportBox ReportBox { get; set; } = null!;

    /// <summary>Everybody who is here.</summary>
    public IReadOnlyCollection<Player> Here => here.Values;

    public Player? Find(int account) => here.GetValueOrDefault(account);

    /// <summary>The halves that are homes, and the one behind them where sons and daughters make their way.</summary>
    public IReadOnlySet<int> Areas { get; private set; } = null!;
    public int OtherRealm { get; private set; }

    /// <summary>Does something in its turn.</summary>
    public void Post(Action work)
    {
        try { waiting.Add(work); }
        catch (InvalidOperationException) { } // the server is closing: whoever asks now comes too late
    }

    /// <summary>Does something in its turn and waits for it.</summary>
    public Task<T> Do<T>(Func<T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try { done.SetResult(work()); }
            catch (Exception problem) when (problem is not OutOfMemoryException) { done.SetException(problem); }
        });
        return done.Task;
    }

    public Task Do(Action work) => Do(() => { work(); return true; });

    public void Dispose()
    {
        pulse.Dispose();
        waiting.CompleteAdding();
        thread.Join();
        waiting.Dispose();
    }

    void Run()
    {
        using var session = Session.Open(new Computer { DataFolder = Folder }, World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.Stage.IsMotionOff = true; // nobody looks at it
        session.Log.Written += (line, isError) => { if (isError) troubled?.Invoke(line); };
        try
        {
            Data = new Database(Path.Combine(Folder, "world.db"));
            session.StartGame();
            OtherRealm = SeverInfo.GI().getYJ()?.port ?? 0;
            Areas = SeverInfo.GI().getD().Values.Select(server => server.port).Where(port => port != OtherRealm).ToHashSet();
            Accounts = new Accounts(this, answers);
            ReportBox = new ReportBox(this);
            answers.On(ReportMessages.Report, (_, report) => ReportBox.Keep(report));
            Words = Words.Read(session.Computer.TableFolder);
            Maps = new(Words, Clock);
            (Characters, Limits, Natives) = (new(this), new(this), new(this));
            Homes = new Homes(this, answers);
            _ = new Realms(this, answers);
            _ = new LifePeople(this, answers);
            _ = new Bindings(this, answers);
            Friends = new Friends(this, answers);
            Chat = new Chat(this, answers);
            Economy = new LifeEconomy(this, answers);
            Fights = new Fights(this, answers);
            _ = new LifeDeeds(this, answers);
            Nodes = new LifeNodes(this, answers);
            _ = new LifeGoods(this, answers);
            _ = new LifeCrafts(this, answers);
            _ = new LifeArts(this, answers);
            _ = new LifeGarden(this, answers);
            _ = new LifeStore(this, answers);
            _ = new LifePastimes(this, answers);
            ManagePerson.GI().initWH_PD();
            Runs = new LifeRuns(this, answers);
            Bedroom = new LifeBedroom(this, answers);
            Illusion = new LifeIllusion(this, answers);
            Sects = new LifeSects(this, answers);
            Encounters = new LifeEncounters(this, answers);
            Family = new LifeFamily(this, answers);
            Guests = new LifeGuests(this, answers);
            _ = new LifeAscension(this, answers);
            _ = new LifeCities(this, answers);
            Debates = new Debates(this, answers);
            Contests = new Contests(this, answers);
            _ = new Ladder(this, answers);
            Auction = new Auction(this, answers);
            Boards = new Boards(this, answers);
            Duels = new Duels(this, answers);
            Sieges = new Sieges(this, answers);
            Fights.Resume();
            ready.SetResult();
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            ready.SetException(problem);
            waiting.CompleteAdding();
        }
        foreach (var work in waiting.GetConsumingEnumerable())
        {
            work();
            session.Loom.Forget();
        }
        Data?.Dispose();
    }

    /// <summary>What comes by itself.</summary>
    void Tick()
    {
        Auction.Settle();
        Manage.GI().m_sFengShui = Clock.FengShui; // every fight that begins here knows it
        foreach (var player in here.Values) player.News.Tell(Clock.Now);
        Fights.Pass();
        Contests.Pair();
        Duels.Pass();
        int turn = ++ticks % LivesEvery; // not all at once: others wait meanwhile
        foreach (var player in here.Values.Where(player => player.Character != 0 && player.Account % LivesEvery == turn).ToList()) Live(player);
    }

    /// <summary>What time has brought somebody since he was looked at last.</summary>
    public void Live(Call call, Character who)
    {
        if (who.Role != null) return;
        Illusion.Repay(call, who);
        Encounters.Remind(call, who);
        Family.Live(call, who);
        Contests.Live(call, who);
        Boards.Reward(call, who);
    }

    void Live(Player player) => Happen(call => Live(call, call.Me), player);

    /// <summary>
    /// Something that happens without being asked for, between two requests: all of it stays or nothing, and only then somebody
    /// hears of it. Answers whether it did.
    /// </summary>
    /// <param name="deed">What happens.</param>
    /// <param name="who">To whom; null when it concerns nobody more than others.</param>
    public bool Happen(Action<Call> deed, Player? who = null)
    {
        var call = new Call(this, who);
        try
        {
            deed(call);
            call.Write();
            Data.Commit();
            Characters.Settle();
            if (call.TakeOwn() is { Count: > 0 } own) who!.Line.Say(own);
            call.Spread();
            return true;
        }
        catch (Refusal) { Undo(); }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            Undo();
            GameLog.Current.Error($"Time brought trouble. {problem}");
        }
        return false;
    }

    /// <summary>Takes one request. Everything of it stays or nothing, and only then somebody hears of it.</summary>
    public void Take(Line line, WS_Msg msg)
    {
        if (line.Half == Reports)
        {
            line.Say([Answer(msg, ReportBox.Take(msg, line.From))]);
            line.Leave();
            return;
        }
        var player = line.Player ?? Accounts.Welcome(line, msg);
        if (player == null)
        {
            line.Say([Answer(msg, new WS_NormalRC { tips = "请重新登录。" })]);
            line.Leave();
            return;
        }
        // Who has come in by another door speaks there; and every request counts once.
        if ((line.Player != null && here.GetValueOrDefault(player.Account) != player) || !player.IsNew(msg.tag)) return;
        var call = new Call(this, player);
        try
        {
            string reply = answers.Give(call, msg);
            call.Write();
            if (Data.IsChanging) Accounts.KeepTag(player);
            Data.Commit();
            Characters.Settle();
            if (line.Player == null) Enter(player);
            line.Say([.. call.TakeOwn(), new() { tag = msg.tag, eTag = msg.eTag, data = reply }]);
            call.Spread();
            Session.Current.Stage.Step(); // whatever the game's rules left for later
        }
        catch (Refusal no)
        {
            Undo();
            line.Say([Answer(msg, no.Reply)]);
        }
        catch (Exception problem) when (problem is not (JsonException or OutOfMemoryException))
        {
            Undo();
            GameLog.Current.Error($"{msg.eTag} failed. {problem}");
            line.Say([Answer(msg, new WS_NormalRC())]);
        }
        catch
        {
            Undo(); // he sent what is no record, and is shown out
            throw;
        }
    }

    /// <summary>Puts a present into a bag first, and then tells its owner.</summary>
    public bool Give(string name, string goods, double number)
    {
        if (number <= 0 || ManageExplains.GI().getExplainByName(goods) == null) return false;
        if (Characters.Find(Data.Number($"SELECT id FROM character WHERE kind = 1 AND name = {name}")) is not { } owner) return false;
        var before = new Ledger(owner);
        ManageSave.GI().SetSD(owner.Save); // forged pieces are numbered in the save of whoever gets them
        owner.Person.addGoods4Bag(goods, number);
        owner.Keep(Data);
        Data.Commit();
        Characters.Settle();
        if (Find(owner.Account) is not { } player) return true;
        if (LianQi_Ma.GI().getDByName(goods) == null) player.Line.Say([Call.News(NewsMessages.Gift, new() { name = goods, num = number })]);
        else
        {
            var call = new Call(this, player); // no two forged pieces are alike: he must hear of these
            before.Tell(call);
            player.Line.Say(call.TakeOwn());
        }
        return true;
    }

    void Undo()
    {
        Data.Rollback();
        Characters.Forget();
    }

    static WS_Msg Answer(WS_Msg to, WS_NormalRC reply) => new() { tag = to.tag, eTag = to.eTag, data = G_Fun.getObToJosn(reply) };

    /// <summary>Somebody has shown his ticket. Where he was before, he is no longer.</summary>
    public void Enter(Player player)
    {
        if (here.TryGetValue(player.Account, out var before)) before.Line.Leave();
        here[player.Account] = player;
        player.Line.Player = player;
    }

    public void Leave(Player player)
    {
        if (here.GetValueOrDefault(player.Account) != player) return;
        here.Remove(player.Account);
        Characters.Leave(player.Character);
    }
}
