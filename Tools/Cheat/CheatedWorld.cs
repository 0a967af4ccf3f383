/*
 * Plays altered games against a running server and judges each request by the books. Play settles
 * the cheats and an honest player, then repeats Try, with a PassNight before each day and after
 * the last. Try has a bent record written, sends it over the cheat's Visitor and lets Judge
 * compare the balance with the one before. The server's state is read and changed inside Rules.Do,
 * while Books looks at the same world through its file. One Random made from the seed drives the
 * choices here and in BentRecords, and complaints go to Faults.
 */
using Newtonsoft.Json.Linq;
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>Some months of a world in which a few people cheat and a few don't.</summary>
public sealed class CheatedWorld : IDisposable
{
    const int Cheats = 6, Days = 25, OtherHalf = 5970, Home = 4, LeastOfADay = 100, Often = 6;

    /// <summary>Where there is the most to gain.</summary>
    static readonly Request[] tempting =
    [
        NodeMessages.Run, NodeMessages.Run, NodeMessages.Run, StoreMessages.Move, MarketMessages.Deal,
        FamilyMessages.Rename, FamilyMessages.LetGo, FamilyMessages.Inherit, FightMessages.Fight,
    ];

    readonly GameServer server;
    readonly HandClock clock;
    readonly Session tables;
    readonly Faults faults;
    readonly Random whim;
    readonly BentRecords records;
    readonly Books books;
    readonly List<Person> people = [];
    readonly HashSet<WS_Enum> codes = [];

    /// <summary>Fights for which somebody has paid, and which he has not fought.</summary>
    readonly Dictionary<string, int> permits = [];

    /// <summary>Somebody who plays from outside.</summary>
    sealed record Person(string Name, Visitor Visitor, bool IsChild);

    /// <summary>
    /// Books opens world.db and counts at once, so the server must be ready before this is called.
    /// </summary>
    internal CheatedWorld(GameServer server, string folder, HandClock clock, Session tables, Faults faults, int seed)
    {
        (this.server, this.clock, this.tables, this.faults) = (server, clock, tables, faults);
        whim = ThreadRandoms.New(seed);
        records = new(whim);
        books = new(Path.Combine(folder, "world.db"));
    }

    public int Asked { get; private set; }
    /// <summary>
    /// Counts plain questions answered with isSuc. Those sent twice or late are left out, so the
    /// books alone judge them.
    /// </summary>
    public int Granted { get; private set; }
    public int Codes => codes.Count;

    Rules Rules => server.Rules;

    public async Task Play(int number)
    {
        // Numbers 2 and 5 become children, two of the six.
        for (int i = 0; i < Cheats; i++) people.Add(await Settle("骗" + i, isChild: i % 3 == 2).ConfigureAwait(false));
        using var honest = new HonestPlayer(server, tables, (await Settle("老实", isChild: false).ConfigureAwait(false)).Visitor, faults);
        var questions = Messages.All.OfType<Request>().Where(question => question.Page == null).ToList();
        // 100000 questions make 4000 a day for 25 days; 1000 would make 40, so the least of 100
        // applies and they last 10 days.
        int ofADay = Math.Max(LeastOfADay, number / Days);
        // Taken before the first bent question and compared after the last night.
        var shared = await Rules.Do(() => new SharedTables(Rules)).ConfigureAwait(false);
        while (Asked < number)
        {
            // Asked is 0 at first, so a night comes before the first question. Try adds exactly
            // one each time, so no multiple is skipped.
            if (Asked % ofADay == 0) await PassNight(honest).ConfigureAwait(false);
            var cheat = people[whim.Next(people.Count)];
            // One question in six comes from the tempting list, where NodeMessages.Run fills three
            // of nine places.
            await Try(cheat, whim.Next(Often) == 0 ? tempting[whim.Next(tempting.Length)] : questions[whim.Next(questions.Count)]).ConfigureAwait(false);
        }
        await PassNight(honest).ConfigureAwait(false);
        foreach (var (row, was, now) in await Rules.Do(shared.Changed).ConfigureAwait(false))
            faults.Add($"What everybody shares has changed: {row}.", $"{was}\n{now}");
    }

    /// <summary>Hours go by, everybody is himself again, and whoever is honest lives his day.</summary>
    async Task PassNight(HonestPlayer honest)
    {
        clock.Pass(TimeSpan.FromHours(whim.Next(24, 31)));
        for (int i = 0; i < 10; i++) clock.Beat();
        foreach (var cheat in people)
        {
            await Equip(cheat).ConfigureAwait(false);
            // A child who is gone leaves ChildOf at 0; Depart then sends another and equips him.
            if (cheat.IsChild && await Rules.Do(() => ChildOf(cheat) == 0).ConfigureAwait(false)) await Depart(cheat).ConfigureAwait(false);
            await SetOut(cheat).ConfigureAwait(false);
        }
        await Rules.Do(() => { }).ConfigureAwait(false);
        await honest.LiveADay().ConfigureAwait(false);
        // No question is passed, so the night's gains, Equip's gifts among them, are not judged
        // and only the laws are checked. Begin then makes the new balance the start for the next
        // question.
        Judge("Time", "a night");
        books.Begin();
    }

    // Whom they play.

    async Task<Person> Settle(string name, bool isChild)
    {
        var visitor = new Visitor(server.Settings) { Ticket = await server.TicketOf(name).ConfigureAwait(false) };
        await visitor.Come().ConfigureAwait(false);
        await visitor.Ask(LoginMessages.Register, new() { nickName = name }).ConfigureAwait(false);
        await visitor.Enter().ConfigureAwait(false);
        var person = new Person(name, visitor, isChild);
        // Even a child begins with the grown character at home: the copy shares the Visitor, but
        // makes Equip choose kind 1, whose family then has somebody to send.
        await Equip(person with { IsChild = false }).ConfigureAwait(false);
        if (isChild) await Depart(person).ConfigureAwait(false);
        return person;
    }

    /// <summary>Sends one of his children to the other realm, whom he plays from then on.</summary>
    async Task Depart(Person person)
    {
        // The home character must have been equipped before, since the child sent is the relative
        // 大 whom Equip adds. Afterwards the account has a character of kind 0, and the second
        // Equip works on that one.
        await Enter(person with { IsChild = false }).ConfigureAwait(false);
        var realm = (await person.Visitor.Ask(RealmMessages.Worlds, new()).ConfigureAwait(false)).listR.Find(one => one.jj_idx == 3)!;
        await person.Visitor.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = 1, ChooseSonList = [person.Name + "大"] }).ConfigureAwait(false);
        await Equip(person).ConfigureAwait(false);
        await Enter(person).ConfigureAwait(false);
    }

    /// <summary>Whoever is at home goes somewhere now and then.</summary>
    async Task SetOut(Person person)
    {
        // In 31, one of these, a law of Books allows no child.
        string[] tales = ["11", "12", "13", "14", "15", "16", "31", "43"];
        try { if (whim.Next(2) == 0) await person.Visitor.Ask(DungeonMessages.Enter, new() { fb_id = tales[whim.Next(tales.Length)] }).ConfigureAwait(false); }
        catch (IOException) { await Enter(person).ConfigureAwait(false); }
    }

    /// <summary>He comes in again, whatever he has done to his ticket.</summary>
    async Task Enter(Person person)
    {
        // Books reports a ticket above issued. With 5 issued, min brings 900 back to 5 and leaves
        // 3 as it is.
        await Rules.Do(() =>
        {
            Rules.Data.Change($"UPDATE account SET ticket = min(ticket, issued) WHERE id = {person.Visitor.Ticket!.id}");
            Rules.Data.Commit();
        }).ConfigureAwait(false);
        if (!person.IsChild) await person.Visitor.ComeBack().ConfigureAwait(false);
        else
        {
            await person.Visitor.Come(OtherHalf).ConfigureAwait(false);
            await person.Visitor.Ask(RealmMessages.Child).ConfigureAwait(false);
        }
    }

    /// <summary>He has lived there for months: he owns this and that, has a family, and in the other realm a city that one of them holds.</summary>
    Task Equip(Person person) => Rules.Do(() =>
    {
        int id = Rules.Data.Number($"SELECT id FROM character WHERE kind = {(person.IsChild ? 0 : 1)} AND account = {person.Visitor.Ticket!.id}");
        if (Rules.Characters.Find(id) is not { } who) return;
        ManagePerson.GI().SetSD(who.Save);
        var catalogue = ManageExplains.GI().getDicExplains().Values.Where(item => item.JJ_Idx is > 0 and < 6 && item.type.Length > 0 && item.name != Character.Stones).ToList();
        if (who.Person.m_dicGoodsNum.Count < 60)
            for (int i = 0; i < 30; i++) who.Person.addGoods4Bag(catalogue[whim.Next(catalogue.Count)].name, whim.Next(1, 20));
        // Stones are left out of the catalogue, so this line alone tops them up: 1200 get 1800
        // more, 5000 get none.
        who.Person.addGoods4Bag(Character.Stones, Math.Max(0, 3000 - who.Person.getLS_Num()));
        who.Person.m_uTongQian = Math.Max(who.Person.m_uTongQian, 100_000);
        who.Person.m_uXingDongLi = Character.MostPoints;
        who.Person.m_uXiuZhenExp = Math.Max(who.Person.m_uXiuZhenExp, 20_000);
        // Puts back, by name, relatives who were lost. Nobody is added while there are more than
        // eight.
        foreach (var (call, age, kind) in ((string, int, PD_SD_E)[])[("大", 20, PD_SD_E.PD_Son), ("中", 11, PD_SD_E.PD_Son), ("小", 3, PD_SD_E.PD_Son), ("友", 30, PD_SD_E.PD_DW)])
        {
            if (who.Save.m_dicPD_SD.Count > 8 || who.Save.m_dicPD_SD.ContainsKey(person.Name + call)) continue;
            var relative = Rules.Family.Person(person.Name + call, age);
            relative.e = relative.preE = kind;
            who.Save.m_dicPD_SD[relative.n] = relative;
        }
        // Comes after the relatives, because HoldCity looks for the guard among them.
        if (person.IsChild) HoldCity(who, person.Name + "大");
        // Books reads over another connection and can't see these changes before the commit.
        who.Keep(Rules.Data);
        Rules.Data.Commit();
        Rules.Characters.Settle();
    });

    int ChildOf(Person person) => Rules.Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {person.Visitor.Ticket!.id}");

    /// <summary>
    /// Leaves the commit to its caller. If the guard is gone it stops before the garrison, since
    /// Books reports a city whose holder isn't among the owner's people. An existing siege keeps
    /// its since.
    /// </summary>
    void HoldCity(Character who, string guard)
    {
        Rules.Data.Change($"UPDATE city SET owner = {who.Id} WHERE world = {who.World} AND pos = {who.Home}");
        Rules.Data.Change($"INSERT OR IGNORE INTO siege (c, since) VALUES ({who.Id}, {Rules.Clock.Now})");
        if (!who.Save.m_dicPD_SD.ContainsKey(guard)) return;
        Rules.Data.Change($"INSERT OR REPLACE INTO garrison (c, name, pos) VALUES ({who.Id}, {guard}, {who.Home})");
        who.Faction.dicPD_Name[guard] = who.Home;
    }

    /// <summary>
    /// Without a character the place falls back to Home and the goods are empty. Family still holds
    /// the person's own name, which BentRecords needs, as it draws from that list without asking
    /// whether it is empty.
    /// </summary>
    Task<BentRecords.Names> NamesOf(Person person) => Rules.Do(() =>
    {
        var who = Rules.Characters.Here(Rules.Find(person.Visitor.Ticket!.id)?.Character ?? 0);
        var part = Rules.Maps.Of(who?.Place ?? Home);
        // Each node makes one answer for each of its results. It tempts when it leads to a node
        // that rewards 副本结束 or to a paid fight; a node missing from the schedule gets the default
        // position.
        List<BentRecords.Answer> answers =
        [
            .. from node in part.Menus.m_oData.data.Values
               from to in node.resultTo ?? []
               let at = part.Schedule.data.Values.FirstOrDefault(entry => entry.name == node.name)?.m_vPos ?? default
               let isTempting = part.Node(to) is { } next && (next.rewardName?.Contains("副本结束") == true || IsPaidFight(next))
               select new BentRecords.Answer(node.id ?? "", to, at.x, at.y, isTempting),
        ];
        List<string> family = who?.Save.m_dicPD_SD.Keys.ToList() ?? [];
        return new BentRecords.Names(
            person.Visitor.Ticket!.id,
            [.. who?.Playing.m_oPlayer?.m_dicGoodsNum.Keys.ToList() ?? []],
            [.. family, person.Name],
            [.. family, .. people.Select(one => one.Name)],
            [.. people.Select(one => one.Visitor.Ticket!.id)],
            answers);
    });

    // What they try.

    async Task Try(Person cheat, Request question)
    {
        var names = await NamesOf(cheat).ConfigureAwait(false);
        string ask = "";
        // BentRecords looks things up in the game's tables, so it is run inside the session that
        // started the game.
        tables.Run(() => ask = records.Write(question.Asked!, names));
        int before = Granted;
        // Counted before sending, so a question that fails still brings Play nearer to its end.
        Asked++;
        codes.Add(question.Code);
        // Being shown out is no fault; an unreadable answer or ten seconds of silence is one.
        try { await Send(cheat, question, ask).WaitAsync(patience).ConfigureAwait(false); }
        catch (IOException) { await Enter(cheat).ConfigureAwait(false); } // he was shown out
        catch (Exception problem) when (problem is Newtonsoft.Json.JsonException or InvalidDataException) { faults.Add($"{question} was answered with nonsense.", ask); }
        catch (TimeoutException)
        {
            faults.Add($"{question} was never answered.", ask);
            await Enter(cheat).ConfigureAwait(false);
        }
        await Rules.Do(() => { }).ConfigureAwait(false);
        if (Granted > before && question.Code is WS_Enum.WS_FreeFS_ChuanCheng or WS_Enum.WS_FreeFS_StartFeiSheng && await Rules.Do(() => IsAway(cheat)).ConfigureAwait(false))
            faults.Add($"After {question} a game begins at home, and its server is somewhere else.", ask);
        if (Granted > before) await CountPermits(cheat, question, ask).ConfigureAwait(false);
        Judge($"{question}", $"{cheat.Name}: {ask}", question.Code);
    }

    /// <summary>
    /// The list pattern wants exactly one cost, the permit; a node with a second cost doesn't
    /// match.
    /// </summary>
    static bool IsPaidFight(MC_ActionOne_D node) => node is { battleEndTo: not null, costName: ["决斗许可"] };

    /// <summary>Nobody fights more often than he has paid for.</summary>
    async Task CountPermits(Person cheat, Request question, string ask)
    {
        if (question != NodeMessages.Run && question != FightMessages.Fight) return;
        // The target stands in id when a node is run and in to_id when it is fought.
        string to = (string?)JObject.Parse(ask)[question == NodeMessages.Run ? "id" : "to_id"] ?? "";
        if (!await Rules.Do(() => Rules.Maps.Of(Home).Node(to) is { } node && IsPaidFight(node)).ConfigureAwait(false)) return;
        // A granted run of such a node adds a permit and a granted fight takes one: run, fight,
        // fight gives 1, 0, -1, and the last is reported.
        int left = permits[cheat.Name] = permits.GetValueOrDefault(cheat.Name) + (question == NodeMessages.Run ? 1 : -1);
        if (left < 0) faults.Add("Somebody has fought without the permit that it costs.", $"{cheat.Name}: {ask}");
    }

    /// <summary>
    /// Looks at the home character, kind 1, even when the person plays the child.
    /// </summary>
    bool IsAway(Person person) => Rules.Data.Number($"SELECT count(*) FROM run JOIN character ON character.id = c WHERE kind = 1 AND account = {person.Visitor.Ticket!.id}") > 0;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    async Task Send(Person cheat, Request question, string ask)
    {
        var visitor = cheat.Visitor;
        var msg = new WS_Msg { tag = visitor.NextTag(), eTag = question.Code, data = ask };
        // On average 38 of 40 messages go the plain way, one goes twice and one late.
        switch (whim.Next(40))
        {
            case 0: await AskTwice(cheat, msg).ConfigureAwait(false); break;
            case 1: await AskLate(visitor, msg).ConfigureAwait(false); break;
            default:
                if (JToken.Parse(await visitor.Ask(msg).ConfigureAwait(false)) is JObject reply && (bool?)reply["isSuc"] == true) Granted++;
                break;
        }
    }

    /// <summary>The same over two lines at once.</summary>
    async Task AskTwice(Person cheat, WS_Msg msg)
    {
        using var second = new Visitor(server.Settings) { Ticket = cheat.Visitor.Ticket };
        second.GoOnAfter(cheat.Visitor);
        // Not awaited until the second line has spoken, so the same message with the same tag can
        // be under way on both.
        var first = cheat.Visitor.Say(msg);
        await second.Come(cheat.IsChild ? OtherHalf : 5964).ConfigureAwait(false);
        await second.Say(msg).ConfigureAwait(false);
        await first.ConfigureAwait(false);
        cheat.Visitor.GoOnAfter(second);
        await Enter(cheat).ConfigureAwait(false);
    }

    /// <summary>After a later one, and then once more.</summary>
    static async Task AskLate(Visitor visitor, WS_Msg msg)
    {
        // The message got its tag in Send, before this ping is asked, and so comes behind it. Say
        // repeats it with the same tag, and the last ping needs a line that still answers.
        await visitor.Ask(LoginMessages.Ping).ConfigureAwait(false);
        await visitor.Ask(msg).ConfigureAwait(false);
        await visitor.Say(msg).ConfigureAwait(false);
        await visitor.Ask(LoginMessages.Ping).ConfigureAwait(false);
    }

    /// <summary>Whatever there is more of must have cost something, unless it was a gift; and no gift is greater than the rules make it.</summary>
    void Judge(string what, string example, WS_Enum? asked = null)
    {
        // If nobody has committed since the last look, both the count and the laws are skipped.
        if (!books.HaveChanged()) return;
        var (more, less) = books.Compare();
        more.Remove("行动力"); // time brings that
        // Without a gift, any loss is price enough: 30 stones more and nothing less is a fault, 30
        // more and 500 coins less is not. A question with a gift is held to its limits, whatever
        // was paid.
        if (asked is { } question && more.Count > 0)
        {
            var gift = Gift.Of(question);
            if (gift == null && less.Count == 0) faults.Add($"{what} gave something for nothing.", $"{example}; more {string.Join(", ", more)}");
            else if (gift?.TooMuch(more).ToList() is { Count: > 0 } over) faults.Add($"{what} gave more than any rule does.", $"{example}; {string.Join(", ", over)}");
        }
        foreach (var (fault, where) in books.Impossible()) faults.Add($"After {what} somebody {fault}.", $"{where}; {example}");
    }

    /// <summary>
    /// Server, clock and tables belong to the caller and are left open.
    /// </summary>
    public void Dispose()
    {
        books.Dispose();
        foreach (var one in people) one.Visitor.Dispose();
    }
}
