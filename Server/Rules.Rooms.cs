namespace Varnok.Server;

// What there is above, and what time brings to it.
sealed partial class Rules
{
    const int LivesEvery = 10;

    /// <summary>Nothing else keeps the world from looking around for so long, and every game has given up its line by then.</summary>
    static readonly TimeSpan nap = TimeSpan.FromMinutes(2);

    readonly Answers answers = new();
    int ticks, today;

    /// <summary>When the computer was awake last, by its own calendar: the world's can be hurried.</summary>
    DateTime awake = DateTime.UtcNow;

    public Accounts Accounts { get; private set; } = null!;
    public Names Names { get; private set; } = null!;
    public Characters Characters { get; private set; } = null!;
    public Limits Limits { get; private set; } = null!;
    public Words Words { get; private set; } = null!;
    public Homes Homes { get; private set; } = null!;
    public Natives Natives { get; private set; } = null!;
    public Lands Lands { get; private set; } = null!;
    public LifePeople People { get; private set; } = null!;
    public Chat Chat { get; private set; } = null!;
    public Friends Friends { get; private set; } = null!;
    public LifeEconomy Economy { get; private set; } = null!;
    public LifeMaps Maps { get; private set; } = null!;
    public LifeNodes Nodes { get; private set; } = null!;
    public LifeBedroom Bedroom { get; private set; } = null!;
    public LifeIllusion Illusion { get; private set; } = null!;
    public LifeRuns Runs { get; private set; } = null!;
    public LifeAscension Ascension { get; private set; } = null!;
    public LifeSects Sects { get; private set; } = null!;
    public LifeEncounters Encounters { get; private set; } = null!;
    public LifeGarden Garden { get; private set; } = null!;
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

    /// <summary>The halves that are homes, and the one behind them where sons and daughters make their way.</summary>
    public IReadOnlySet<int> Areas { get; private set; } = null!;
    public int OtherRealm { get; private set; }

    /// <summary>Does a part of the server answer to this number?</summary>
    public bool IsHalf(int half) => half is Reports || half == OtherRealm || Areas.Contains(half);

    /// <summary>Somebody has offered a duel that still stands.</summary>
    public bool IsWaiting(Character who) => Duels.LeftOf(who) > 0;

    public bool Answers(Request question) => answers.Know(question);

    /// <summary>Opens every room. Each of them says what it answers; the later ones may ask the earlier ones for something at once.</summary>
    void OpenRooms()
    {
        Clock.GoOnFrom(
            Data.Number(
                $"SELECT max(t) FROM (SELECT max(started) AS t FROM world UNION ALL SELECT max(max(points_t, practised)) FROM character UNION ALL SELECT max(t) FROM line)"),
            Data.Number($"SELECT ahead FROM clock"));
        today = Clock.Today;
        OtherRealm = SeverInfo.GI().getYJ()?.port ?? 0;
        Areas = SeverInfo.GI().getD().Values.Select(server => server.port).Where(port => port != OtherRealm).ToHashSet();
        Accounts = new Accounts(this, answers);
        Names = new Names(this, answers);
        ReportBox = new ReportBox(this);
        answers.On(ReportMessages.Report, (call, report) => ReportBox.Take(report, call.Player.Line.From));
        Words = Words.Read(Session.Current.Computer.TableFolder);
        (Words.Data, Words.Day) = (Data, today);
        Maps = new(Words, Clock);
        (Characters, Limits, Natives) = (new(this), new(this), new(this));
        Homes = new Homes(this, answers);
        Lands = new Lands(this);
        _ = new Realms(this, answers);
        People = new LifePeople(this, answers);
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
        Garden = new LifeGarden(this, answers);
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
        Ascension = new LifeAscension(this, answers);
        _ = new LifeCities(this, answers);
        Debates = new Debates(this, answers);
        Contests = new Contests(this, answers);
        _ = new Ladder(this, answers);
        Auction = new Auction(this, answers);
        Boards = new Boards(this, answers);
        Duels = new Duels(this, answers);
        Sieges = new Sieges(this, answers);
        Data.Close(); // what they have brought is there, or nothing is
        KeepClock();
    }

    /// <summary>A world that sleeps between two evenings has lived through the day all the same.</summary>
    void KeepClock()
    {
        if (Data.Number($"SELECT ahead FROM clock") != Clock.Ahead)
            Happen(_ => Data.Change($"INSERT OR REPLACE INTO clock (id, ahead) VALUES (1, {Clock.Ahead})"));
    }

    /// <summary>What comes by itself.</summary>
    internal void Tick()
    {
        KeepClock();
        var before = awake;
        awake = DateTime.UtcNow;
        if (!IsOwn && awake - before > nap) WakeUp();
        Auction.Settle();
        Manage.GI().m_sFengShui = Clock.FengShui; // every fight that begins here knows it
        foreach (var player in here.Values) player.News.Tell(Clock.Now);
        if (today != Clock.Today)
            foreach (var player in here.Values.Where(player => player.Character != 0).ToList())
                Happen(call =>
                {
                    Sects.Sees(player.Account);
                    Limits.Tell(call, call.Me, isAsked: true); // it can be done again, but for what the first second saw
                }, player);
        today = Clock.Today;
        Fights.Pass();
        Sieges.Pass();
        Contests.Pair();
        Duels.Pass();
        Chat.Pass();
        int turn = ++ticks % LivesEvery; // not all at once: others wait meanwhile
        foreach (var player in here.Values.Where(player => player.Character != 0 && player.Account % LivesEvery == turn).ToList())
            Live(player);
    }

    /// <summary>
    /// A computer at home has slept, with a world on it. Those who were here have long gone: what happened meanwhile is written down for
    /// them, and not told to nobody.
    /// </summary>
    internal void WakeUp()
    {
        foreach (var player in here.Values.ToList())
        {
            player.Line.Leave();
            Leave(player);
        }
        Auction.WakeUp();
    }

    /// <summary>What time has brought somebody since he was looked at last.</summary>
    public void Live(Call call, Character who)
    {
        if (who.Role != null || Clock.Now - who.Lived < LivesEvery) return;
        who.Lived = Clock.Now;
        TellPoints(call, who);
        Illusion.Repay(call, who);
        Encounters.Remind(call, who);
        Bedroom.Remind(call, who);
        Guests.Remind(call, who);
        Family.Live(call, who);
        Contests.Live(call, who);
        Limits.TellGrown(call, who);
        Boards.Reward(call, who);
        if (!call.Player.IsGreeted) return;
        Homes.PayPractice(call, who);
        Limits.Tell(call, who); // whoever only waits does nothing with which he would hear it
    }

    /// <summary>Whoever is here sees his action points come back.</summary>
    static void TellPoints(Call call, Character who)
    {
        if (!who.HasRested) return;
        who.HasRested = false;
        call.Keep(who);
        call.Tell(call.Account, ValueMessages.Points, new() { isSuc = true, now = who.Person.m_uXingDongLi, add = 1 });
    }

    void Live(Player player) => Happen(call => Live(call, call.Me), player);
}
