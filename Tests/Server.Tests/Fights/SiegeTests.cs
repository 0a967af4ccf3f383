/*
 * Fights the war over cities through the messages that a player's game sends, and checks what both
 * sides then own, hear and read. Begin sets up good in camp 1 and evil in camp -1, both strong;
 * the tests then use Child and Grow to decide who can beat whom. Strike attacks and Take insists
 * on winning, but the attacker isn't told of the outcome until he asks FightMessages.Seen, so the
 * order of Seen and a look at Heard matters. City reads a place's card afresh from the server.
 * Truces, wounds and yields hang on the clock, which the tests move with world.Pass.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The war for the cities of the other realm, from the first attack to the end of a family.</summary>
public sealed class SiegeTests : WorldTests
{
    /// <summary>
    /// Strong and Weak are amounts of experience for Grow. Tests that need a certain winner give
    /// one side the first and the other side the second.
    /// </summary>
    const int HomeHalf = 5964, OtherHalf = 5970, Strong = 200_000, Weak = 100;
    const string Attack = "进攻据点", Siege = "围攻据点";

    Visitor good = null!, evil = null!;

    protected override async Task Begin() => (good, evil) = (await Depart("甲", 1), await Depart("乙", -1));

    /// <summary>
    /// Finds the realm whose jj_idx is cap, joins it on the side camp (1 or -1), then enters and
    /// asks for the child, which has to exist before Child can change it. With isGrown false he
    /// keeps the strength he arrives with.
    /// </summary>
    async Task<Visitor> Depart(string name, int camp, int cap = 2, bool isGrown = true)
    {
        var guest = await world.Guest(name);
        var realm = (await guest.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.jj_idx == cap)!;
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = camp })).isSuc);
        await guest.Come(OtherHalf);
        await guest.Ask(RealmMessages.Child);
        if (isGrown) await Child(guest, who => Grow(who, Strong));
        return guest;
    }

    /// <summary>
    /// Changes the visitor's character directly in the server's data, inside Rules.Do, and keeps
    /// and commits it. It also sets his action points to 24 on each call, even if change does
    /// nothing, so any helper that goes through here fills them up again.
    /// </summary>
    Task Child(Visitor guest, Action<Character> change) => world.Rules.Do(() =>
    {
        var who = world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {guest.Ticket!.id}"))!;
        change(who);
        who.Person.m_uXingDongLi = 24;
        who.Keep(world.Rules.Data);
        world.Rules.Data.Commit();
    });

    static void Grow(Character who, double experience) => (who.Person.XiuZhenExp, who.Person.BodyExp) = (experience, experience);

    /// <summary>
    /// Goes through Child to read the value, and so fills up his action points as well.
    /// </summary>
    async Task<string> HomeOf(Visitor guest)
    {
        string home = "";
        await Child(guest, who => home = who.Home);
        return home;
    }

    async Task<WS_BattleAtkCityRC> Strike(Visitor guest, string pos, string type)
    {
        // An empty change, made for its side effect: he has his 24 action points again, so no
        // attack here fails for want of them.
        await Child(guest, _ => { });
        return await guest.Ask(FightMessages.AttackCity, new() { pos = pos, type = type });
    }

    /// <summary>Wins there. Answers which answer of the map's cards tells of it.</summary>
    async Task<string?> Take(Visitor guest, string pos, string type = Attack)
    {
        // The answer's tips serve as the message of the failure, so a refused attack says why.
        var told = await Strike(guest, pos, type);
        Assert.True(told.isSuc, told.tips);
        var record = G_Fun.getObFromJosn<MB_RecData>(told.recData)!;
        Assert.True(record.isLeftWin);
        return record.sFuBenToID;
    }

    /// <summary>
    /// Asks for the whole map each time, so the card shows the state of this moment. Keep the
    /// result only where an older state is wanted.
    /// </summary>
    static async Task<JToken> City(Visitor guest, string pos) => JObject.Parse((await guest.Ask(RealmMessages.Child)).CityD)["PosData"]![pos]!;

    [Fact]
    public async Task A_city_changes_hands_and_everybody_hears_of_it()
    {
        string home = await HomeOf(good);
        // Take doesn't ask for Seen. The city has changed hands by now and evil has been told,
        // while good is still watching his fight.
        await Take(good, home);
        Assert.EndsWith("_" + good.Ticket!.id, (string)(await City(evil, home))["appertain"]![0]!);
        var change = G_Fun.getObFromJosn<WS_FreeChangeCityC>(evil.Heard.Single(msg => msg.eTag == WS_Enum.WS_FreeChangeCity).data!)!;
        // The message has to carry the same strength as the card, or an open map would show
        // another number than a freshly loaded one.
        Assert.Equal(((int)(await City(evil, home))["strength"]!, 1), (change.strength, change.zy));
        Assert.DoesNotContain(good.Heard, msg => msg.eTag == WS_Enum.WS_FreeChangeCity); // he hasn't seen the end yet
        await good.Ask(FightMessages.Seen, new());
        Assert.Contains(good.Heard, msg => msg.eTag == WS_Enum.WS_FreeChangeCity);
        var news = G_Fun.getObFromJosn<ChatRC_One4AtkCity>((await evil.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h[^1].c!)!;
        Assert.Equal((home, 1), (news.pos, news.zy)); // in whose colour it stays, whatever side he takes later
        string replay = (await evil.Ask(StreamMessages.Stored, new() { id = $"{news.b_id}" })).d;
        // WhyNot gives null when it finds nothing against the stored record, so the fight that the
        // news points to can be unpacked and replayed.
        Assert.Null(await world.Rules.Do(() => BattleReplay.WhyNot(G_Fun.getObFromJosn<MB_RecData>(G_Fun.DecompressStringLZMA(replay))!)));
        Assert.Equal("此地已经归属我方。", (await Strike(good, home, Attack)).tips);

        // Both ask for the same channel, yet good finds the city's name in its last line and evil
        // finds no line at all: what a side tells itself stays with that side.
        async Task<List<string?>> Camp(Visitor who) => (await who.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.ZhengYi })).list_h.ConvertAll(line => line.c);
        Assert.Contains((string)(await City(evil, home))["name"]!, (await Camp(good))[^1]);
        Assert.Empty(await Camp(evil));
        string told = $"%{(string)(await City(evil, home))["name"]!}%";
        Assert.Equal(1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM line WHERE channel = {(int)ChatMode.JiaZu} AND text LIKE {told}"))); // his family reads it at home
    }

    [Fact]
    public async Task Nobody_reads_of_the_gates_of_a_village()
    {
        string home = await HomeOf(good);
        // Makes sure that the place is a village; for a town the check on the words below would
        // mean nothing.
        Assert.True((bool)(await City(good, home))["isVillage"]!);
        await Take(good, home);
        await good.Ask(FightMessages.Seen, new());
        string name = $"%{(string)(await City(good, home))["name"]!}%";
        var told = await world.Rules.Do(() => world.Rules.Data.All(
            $"SELECT text FROM line WHERE channel IN ({(int)ChatMode.JiaZu}, {(int)ChatMode.ZhengYi}) AND text LIKE {name}", row => row.GetString(0)));
        Assert.Equal(2, told.Count); // his side, and his family above
        // The phrase for having no gate contains the forbidden character itself, so it is taken
        // out first. Whatever is left may not speak of a city.
        Assert.All(told, text => Assert.DoesNotContain("城", text.Replace("没有城门", "", StringComparison.Ordinal)));
    }

    [Fact]
    public async Task Whoever_has_the_map_open_sees_how_many_come_to_hold_a_city()
    {
        string home = await HomeOf(evil);
        using var game = await world.PlayApart("丙");
        int realm = (await good.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.p_in)!.id;
        // This game joins by itself, apart from the visitors, on good's realm and side. Its map
        // can be entered only once the answer has set m_uZY, hence the wait.
        game.Run(() => RealmMessages.Depart.Ask(new() { r_id = realm, zy = 1 }, _ => Manage.ChangePortPre(isToFS: false)));
        Playing.Until(game, () => Manage.GI().m_uZY != 0);
        game.Run(() => ExploreManage.GI()!.EnterLand(null));
        ExploreKuangClick Seen() => ExploreManage.GI()!.getKuang()[home];

        await Take(evil, home);
        await evil.Ask(FightMessages.Seen, new());
        string[] guards = ["林大", "林二"];
        await Child(evil, who =>
        {
            foreach (string name in guards) who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 30);
        });
        foreach (string name in guards) Assert.True((await evil.Ask(FactionMessages.Send, new() { n = name, to = home })).isSuc);
        // Nothing is clicked up to here: the number of guards and the bracket on the label must
        // come from what the game is told while the map is open.
        Playing.Until(game, () => Seen().num == guards.Length && Seen().m_oLabel.Text.Contains('['));

        await Child(evil, who => who.Save.m_dicPD_SD[guards[0]].m_body = Strong); // he has practised since
        // Asked for after the guard has grown, so this is the strength the map has to arrive at
        // once the player looks at the place.
        int now = (await good.Ask(SiegeMessages.Besieged, new() { pos = home })).strength;
        game.Run(() =>
        {
            var map = ExploreManage.GI()!;
            map.goToPos(PlaceKey.Cell(home), isCheckMoveTo: false, isAni: false, isCheckStop: false);
            map.m_ListNPCBtn.Single(person => person.Name == "查看此地").Click();
        });
        Playing.Until(game, () => ExploreManage.GI()!.getCityD_ByPos(home)!.strength == now);
    }

    /// <summary>
    /// The chance is given out of ten from the asker's side: a strong asker against a weak owner
    /// reads 10, the reverse reads 0.
    /// </summary>
    [Theory]
    [InlineData(Weak, Strong, 10)]
    [InlineData(Strong, Weak, 0)]
    public async Task Whoever_looks_at_a_city_of_somebody_reads_how_he_would_fare_against_him(int owner, int asker, int won)
    {
        string home = await HomeOf(good);
        Task<WS_FreeGetB_GetDefendRC> Look() => evil.Ask(SiegeMessages.Besieged, new() { pos = home });
        // An unowned place gives no chance at all, which is null and not 0; 0 would say that he is
        // sure to lose.
        Assert.Null((await Look()).won); // nobody's people are known to every game
        await Take(good, home);
        await Child(good, who => Grow(who, owner));
        await Child(evil, who => Grow(who, asker));
        Assert.Equal(won, (await Look()).won);
    }

    [Fact]
    public async Task Whoever_gives_up_his_world_leaves_cities_that_others_see_free()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        await good.Come(HomeHalf);
        await good.Ask(WorldMessages.Ancestor, new());
        Assert.True((await good.Ask(RealmMessages.Leave)).isSuc);
        // The ping is there for its answer: what was sent to evil before it has been heard by
        // then.
        await evil.Ask(LoginMessages.Ping);
        // The last message counts, because evil has already heard of this city when good took it.
        // An empty name and isHome false tell the map to show it as free.
        var change = G_Fun.getObFromJosn<WS_FreeChangeCityC>(evil.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeChangeCity).data!)!;
        Assert.Equal((home, "", false), (change.pos, change.name, change.isHome));
    }

    [Fact]
    public async Task Each_of_those_who_hold_a_city_is_somebody_else()
    {
        string town = "";
        await world.Rules.Do(() => town = Realms.ReadCities().data.Values.First(city => !city.isVillage).getPosS());
        HashSet<string> faces = [];
        for (int at = 0; at < 3; at++)
            faces.Add((await good.Ask(SiegeMessages.Defender, new() { pos = town, n = ExploreCityPosD_One.Local, at = at, type = "进攻" })).face);
        Assert.Equal(3, faces.Count);
    }

    [Fact]
    public async Task Whoever_looks_at_a_home_reads_how_strong_it_is_with_its_master()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        int master = 0;
        await Child(good, who => master = Calculate.getFT(who.Person));
        // The master's own strength is the lower bound; others who hold the place with him may add
        // to it.
        Assert.InRange((int)(await City(evil, home))["strength"]!, master, int.MaxValue);
    }

    [Fact]
    public async Task Action_points_that_come_while_he_watches_his_attack_are_there_afterwards()
    {
        await Take(good, await HomeOf(good));
        // The attack is won but not yet watched to its end, so these thirty minutes of points come
        // in while he still watches.
        world.Pass(TimeSpan.FromMinutes(30));
        await good.Ask(WorldMessages.Base, new());
        await good.Ask(FightMessages.Seen, new());
        world.Pass(TimeSpan.FromMinutes(1));
        await good.Ask(WorldMessages.Base, new());
        double has = await world.Rules.Do(() => world.Rules.Characters.Find(world.Rules.Find(good.Ticket!.id)!.Character)!.Person.m_uXingDongLi);
        // The server's own count is compared with the last one the game was told. If the points of
        // the watching time were held back and lost, the two would differ.
        Assert.Equal(has, G_Fun.getObFromJosn<WS_FreeFlushXDL_RC>(good.Heard.Last(msg => msg.eTag == ValueMessages.Points.Code).data!)!.now);
    }

    /// <summary>
    /// The log words a loss in more than one way, so either phrase counts. A new wording has to be
    /// added here and where the letters are read.
    /// </summary>
    static bool IsLoss(WS_Msg msg) => msg.eTag == WS_Enum.WS_FreeFlushTextChat && (msg.data!.Contains("换了旗") || msg.data.Contains("归了"));

    /// <summary>The good family holds its home, and the evil one lives next door.</summary>
    async Task<string> Neighbours()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        await world.Rules.Do(() =>
        {
            // Looks around good's home for a cell that has a city, since not all neighbouring
            // cells need have one.
            string beside = ShiLiMa.Around(PlaceKey.Cell(home)).First(pos => world.Rules.Data.Number($"SELECT count(*) FROM city WHERE pos = {pos}") > 0);
            world.Rules.Data.Change($"UPDATE character SET base = {beside} WHERE kind = 0 AND account = {evil.Ticket!.id}");
            world.Rules.Data.Commit();
        });
        // The base was changed behind the game's back, so evil comes in again and asks for the
        // child to start from the new place.
        await evil.Come(OtherHalf);
        await evil.Ask(RealmMessages.Child);
        return home;
    }

    /// <summary>The evil one has won before the home of the good family once.</summary>
    async Task<string> Besieged()
    {
        string home = await Neighbours();
        // A family's home has a truce at first, and a siege before it ends is refused. Three days
        // are just enough. Evil is still strong from Begin, so making good weak settles who wins.
        world.Pass(TimeSpan.FromDays(3));
        await Child(good, who => Grow(who, Weak));
        await Take(evil, home, Siege);
        return home;
    }

    [Fact]
    public async Task Whoever_loses_a_city_while_he_still_watches_how_he_took_it_knows_afterwards_whose_it_is()
    {
        await Neighbours();
        // Read after Neighbours, which has moved evil's base: this is the city beside good's home,
        // within reach of both.
        string between = await HomeOf(evil);
        // Good wins here but doesn't ask for Seen. He is therefore still watching when evil takes
        // the same city in the next line.
        await Take(good, between);
        await Take(evil, between);
        await evil.Ask(FightMessages.Seen, new());
        Assert.DoesNotContain(good.Heard, IsLoss); // he would read of it before he has won
        await good.Ask(FightMessages.Seen, new());
        var last = good.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeChangeCity)
            .Select(msg => G_Fun.getObFromJosn<WS_FreeChangeCityC>(msg.data!)!).Last(city => city.pos == between);
        Assert.EndsWith($"_{evil.Ticket!.id}", last.name);
        Assert.Contains(good.Heard, IsLoss); // it stands in his log
    }

    [Fact]
    public async Task Whoever_loses_a_city_while_he_is_up_at_home_reads_it_there()
    {
        await Neighbours();
        string between = await HomeOf(evil);
        await Take(good, between);
        // Good leaves the land and goes up to the other half before the loss, so the news must
        // reach him there and not through the map.
        await good.Come(HomeHalf);
        await good.Enter();
        await Take(evil, between);
        await evil.Ask(FightMessages.Seen, new());
        await good.Ask(WorldMessages.Base, new()); // what came before its answer has been heard by then
        Assert.Contains(good.Heard, IsLoss);
    }

    [Theory]
    [InlineData(HomeHalf)]
    [InlineData(OtherHalf)]
    public async Task Whoever_loses_a_city_while_his_game_is_closed_reads_it_wherever_he_comes_back(int half)
    {
        await Neighbours();
        string between = await HomeOf(evil);
        await Take(good, between);
        // He is gone before the city falls, so nothing can be told to him directly; it has to wait
        // for him as a letter.
        await world.SeeOff(good);
        await Take(evil, between);
        await good.Come(half);
        if (half == HomeHalf) await good.Enter();
        else await good.Ask(RealmMessages.Child);
        var letters = (await good.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h;
        // Exactly one letter, whichever half he comes back to: it is neither lost nor written
        // twice.
        Assert.Single(letters, line => line.c!.Contains("换了旗") || line.c.Contains("归了"));
    }

    [Fact]
    public async Task Whoever_is_driven_off_while_he_is_up_at_home_reads_it_there()
    {
        string home = await Besieged();
        await evil.Come(HomeHalf);
        await evil.Enter();
        // The roles are turned round from Besieged, where evil was the strong one. The family now
        // wins before its own home, which undoes the victory evil had there.
        await Child(good, who => Grow(who, Strong));
        await Child(evil, who => Grow(who, Weak));
        await Take(good, home, Siege);
        await good.Ask(FightMessages.Seen, new());
        await evil.Ask(WorldMessages.Base, new()); // what came before its answer has been heard by then
        Assert.Contains(evil.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("从头算起"));
    }

    [Fact]
    public async Task Whoever_besieges_a_family_hears_that_it_has_struck_back_in_vain()
    {
        string home = await Besieged();
        await evil.Come(HomeHalf);
        await evil.Enter();
        await Child(evil, who => Grow(who, Strong));
        // No tips means that the attack was allowed. It fails only because good is still weak from
        // Besieged while evil is strong.
        Assert.Null((await Strike(good, home, Siege)).tips);
        await good.Ask(FightMessages.Seen, new());
        await evil.Ask(WorldMessages.Base, new()); // what came before its answer has been heard by then
        Assert.Contains(evil.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && (msg.data!.Contains("没冲开") || msg.data.Contains("没赶动")));
    }

    [Fact]
    public async Task Whoever_was_besieged_by_somebody_who_has_left_has_nobody_to_strike_back_at()
    {
        string home = await Besieged();
        Assert.True((await evil.Ask(RealmMessages.Leave)).isSuc);
        // The same strike is allowed while the besieger is there. With him gone the place counts
        // as good's own again, and one can't attack that.
        Assert.Equal("此地已经归属我方。", (await Strike(good, home, Siege)).tips);
    }

    [Fact]
    public async Task A_family_is_warned_once_may_strike_back_and_is_beaten_the_second_time()
    {
        string home = await Neighbours();
        Assert.Equal("此地免战。", (await Strike(evil, home, Siege)).tips); // it was just built
        var card = await City(evil, home);
        var truce = card["slei"]!;
        Assert.Equal(G_Fun.getAppName((string)card["appertain"]![0]!), (string)truce["n"]!); // one family, not two names
        // The truce lasts three days from now, and m_uLastT lies one day before its end. So now +
        // 2 days on the card, plus Clock.Day, gives now + 3 days.
        Assert.Equal((good.Ticket!.id, world.Rules.Clock.Now + (3 * Clock.Day)), ((int)truce["sl_id"]!, (int)truce["m_uLastT"]! + Clock.Day)); // and its card says so
        world.Pass(TimeSpan.FromDays(3));
        Assert.Equal("家族据点只能围攻。", (await Strike(evil, home, Attack)).tips);
        await Child(good, who => Grow(who, Weak));
        string? siege = await Take(evil, home, Siege);
        // The first victory takes nothing yet. It warns the family and starts a truce, so evil
        // can't follow it up at once.
        Assert.Equal("此地免战。", (await Strike(evil, home, Siege)).tips);

        await Child(good, who => Grow(who, Strong));
        await Child(evil, who => Grow(who, Weak));
        int besieger = 0;
        await Child(evil, who => besieger = Calculate.getFT(who.Person));
        var gate = await good.Ask(SiegeMessages.Besieged, new() { pos = home });
        // While the siege lasts, its home shows the family the besieger: one defender, as strong
        // as evil himself. To be compared, his strength is read after he was made weak.
        Assert.Equal((1, besieger), (gate.def.Count, gate.strength));
        Assert.Equal(-1, (await good.Ask(SiegeMessages.Defender, new() { pos = home, n = gate.def[0], type = "围攻" })).zy);
        var revenge = G_Fun.getObFromJosn<MB_RecData>((await Strike(good, home, Siege)).recData)!;
        Assert.Equal([true], revenge.m_dicTeamBuff!.Keys); // his own walls are behind him
        Assert.True(revenge.isLeftWin);
        Assert.NotEqual(siege, revenge.sFuBenToID); // nobody hoists another flag
        await Child(good, who => Grow(who, Weak));
        await Child(evil, who => Grow(who, Strong));
        // No time has passed since the family struck back, and yet this siege isn't refused. It
        // counts as the first again, which is why a further victory is needed below.
        await Take(evil, home, Siege);
        world.Pass(TimeSpan.FromDays(1));
        Assert.NotEqual(siege, await Take(evil, home, Siege)); // only now the flag is another one
        // Losing the home to the second victory in a row ends the family's game, and from then on
        // it can't attack.
        Assert.True((await good.Ask(RealmMessages.Child)).isGameOver);
        Assert.Equal("你游戏已经结束。", (await Strike(good, home, Attack)).tips);
        Assert.EndsWith("_" + evil.Ticket!.id, (string)(await City(evil, home))["appertain"]![0]!);
    }

    [Fact]
    public async Task Whoever_has_just_arrived_can_take_a_village_beside_his_home()
    {
        // Takes the realm with cap 1 and leaves him as weak as he arrives, since the test is about
        // somebody without any practice.
        var newcomer = await Depart("丙", 1, cap: 1, isGrown: false);
        string home = await HomeOf(newcomer);
        var cities = JObject.Parse((await newcomer.Ask(RealmMessages.Child)).CityD)["PosData"]!;
        // The candidates are his home and the cells around it that have a card. The weakest of
        // them must promise at least SiegeTrial.Enough, and then really fall.
        var weakest = ShiLiMa.Around(PlaceKey.Cell(home)).Append(home).Where(pos => cities[pos] != null).MinBy(pos => (int)cities[pos]!["strength"]!)!;
        await Child(newcomer, who => Assert.InRange(OfTen(who, cities[weakest]!), SiegeTrial.Enough, 10)); // so he is sent there
        await Take(newcomer, weakest);
    }

    [Fact]
    public async Task Every_city_can_be_reached_from_every_other()
    {
        var cities = (await world.Rules.Do(Realms.ReadCities)).data.Values.Select(city => city.getPosS()).ToHashSet();
        HashSet<string> land = [cities.First()];
        // Spreads from one city to its neighbours until a round adds nothing. Starting before at
        // 0, with one city in the set, lets the first round run.
        for (int before = 0; before < land.Count;)
        {
            before = land.Count;
            // ToList is needed: without it the set would be read and added to at the same time,
            // which throws.
            land.UnionWith(land.SelectMany(pos => ShiLiMa.Around(PlaceKey.Cell(pos))).Where(cities.Contains).ToList());
        }
        Assert.Empty(cities.Except(land));
    }

    [Fact]
    public async Task Cities_are_worth_a_war()
    {
        string home = await HomeOf(good);
        int people = (int)(await City(good, home))["Population"]!;
        // Gives him 2500 followers before he owns anything, so that it shows where they settle.
        await Child(good, who => world.Rules.Lands.Follow(who, 2500));
        await Take(good, home);
        // With a second city one can see that the followers aren't counted twice or moved: the
        // first still has all 2500 of them.
        await Take(good, ShiLiMa.Around(PlaceKey.Cell(home)).First(pos => world.Rules.Data.Number($"SELECT count(*) FROM city WHERE pos = {pos}") > 0));
        Assert.Equal(people + 2500, (int)(await City(evil, home))["Population"]!); // they live in the first one, and only there

        var finds = (await good.Ask(RealmMessages.Child)).resD!.dic;
        Assert.Equal((3, 3), (finds.Values.Count(find => find.AddKey == "铜钱"), finds.Values.Select(find => find.wh).Where(element => element.Length > 0).Distinct().Count()));
        var (mine, vein) = (finds.First(find => find.Value.AddKey == "铜钱").Key, finds.First(find => find.Value.wh.Length > 0));
        async Task<(int Coins, int Stones)> Yields(string pos)
        {
            // Takes all his cities from him and gives him back just the one at pos, in his own
            // world. What is measured then comes from that place alone.
            await world.Rules.Do(() =>
            {
                int id = world.Rules.Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {good.Ticket!.id}");
                world.Rules.Data.Change($"UPDATE city SET owner = NULL WHERE owner = {id}");
                world.Rules.Data.Change($"UPDATE city SET owner = {id} WHERE pos = {pos} AND world = (SELECT world FROM character WHERE id = {id})");
                world.Rules.Data.Commit();
            });
            return ((int)(await good.Ask(FactionMessages.Yields, new() { type = "铜钱" })).list[0].lave,
                (await good.Ask(RealmMessages.Camp, new() { zy = 1 })).wh_dic[vein.Value.wh].num);
        }
        var (atMine, atVein) = (await Yields(mine), await Yields(vein.Key));
        // The mine makes the difference in coins: 50,000 or more with it, less without it.
        Assert.True(atMine.Coins >= 50_000 && atVein.Coins < 50_000);
        // The vein adds 1000 stones of its element to the 1000 that are there anyway.
        Assert.Equal((1000, 2000), (atMine.Stones, atVein.Stones));
        // Good still holds the vein, because it was measured last. The other side has the plain
        // 1000, so the vein serves only the side that owns it.
        Assert.Equal(1000, (await evil.Ask(RealmMessages.Camp, new() { zy = -1 })).wh_dic[vein.Value.wh].num);
    }

    [Fact]
    public async Task Of_what_somebody_digs_in_his_land_a_tenth_more_lies_in_the_basket_at_home()
    {
        await Take(good, await HomeOf(good));
        world.Pass(TimeSpan.FromHours(12));
        double dug = await Held(), basket = await Basket();
        Assert.True((await good.Ask(FactionMessages.Dig, new() { type = "灵石" })).isSuc);
        // What he holds afterwards less what he held before is what the digging brought, whatever
        // he owned already.
        dug = await Held() - dug;
        Assert.True(dug > 0);
        // Digging 50 stones, say, would put 5 more in the basket. That is on top: dug is measured
        // in his own hands and isn't lessened by it.
        Assert.Equal(dug / 10, await Basket() - basket, 2);

        async Task<double> Held()
        {
            double held = 0;
            await Child(good, who => held = who.Person.getGoodNum("灵石"));
            return held;
        }

        // The basket belongs to the parent at home, another character than the child who digs, so
        // it is looked up through Homes.
        Task<double> Basket() => world.Rules.Do(() => world.Rules.Economy.Waiting(
            world.Rules.Characters.Find(world.Rules.Homes.ParentOf(good.Ticket!.id))!, LifeEconomy.Children));
    }

    [Fact]
    public async Task Friends_who_pass_a_city_on_earn_no_more_than_one_owner()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        await good.Ask(FactionMessages.Income, new());
        await evil.Ask(FactionMessages.Income, new());
        world.Pass(TimeSpan.FromHours(12));
        var dug = await good.Ask(FactionMessages.Dig, new() { type = "铜钱" });
        Assert.True(dug.isSuc, dug.tips);
        var first = await good.Ask(FactionMessages.Income, new());
        // Twelve hours are half a day and bring 0.5; the six hours further down bring 0.25.
        Assert.Equal(0.5, first.addLS, 3);
        Assert.True(first.addNum > 0);

        await Pass(good, evil);
        var second = await evil.Ask(FactionMessages.Income, new());
        // Good has just fetched what the city had yielded, and no time has passed since. The new
        // owner must not be paid for the same hours again.
        Assert.Equal((0, 0), (second.addLS, second.addNum));
        // Evil hasn't dug today, but the city has been dug. The day's digging goes with the land,
        // so passing it on doesn't give another one.
        Assert.False((await evil.Ask(FactionMessages.Dig, new() { type = "铜钱" })).isSuc);
        world.Pass(TimeSpan.FromHours(6));
        Assert.Equal(0.25, (await evil.Ask(FactionMessages.Income, new())).addLS, 3);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await evil.Ask(FactionMessages.Dig, new() { type = "铜钱" })).isSuc); // another day

        async Task Pass(Visitor from, Visitor to)
        {
            // Weak, so that the friend is sure to take the city from him.
            await Child(from, who => Grow(who, Weak));
            await world.Rules.Do(() => // his family lives elsewhere, and the other one's there
            {
                string other = world.Rules.Data.All($"SELECT pos FROM city WHERE pos <> {home} LIMIT 1", row => row.GetString(0))[0];
                // A family's home can only be besieged, after a truce. With his base moved
                // elsewhere the city is an ordinary one, which a plain attack can take at once.
                world.Rules.Data.Change($"UPDATE character SET base = {other} WHERE kind = 0 AND account = {from.Ticket!.id}");
                world.Rules.Data.Change($"UPDATE character SET base = {home} WHERE kind = 0 AND account = {to.Ticket!.id}");
            });
            foreach (var visitor in (Visitor[])[from, to])
            {
                await visitor.Come(OtherHalf);
                await visitor.Ask(RealmMessages.Child);
            }
            await Take(to, home);
            await to.Ask(FightMessages.Seen, new());
        }
    }

    [Theory, InlineData(0, false), InlineData(10, true)]
    public async Task What_is_told_of_a_siege_beforehand_is_so(int ofTen, bool isWon)
    {
        string home = await HomeOf(good);
        var city = await City(good, home);
        await Child(good, who =>
        {
            Grow(who, Weak);
            // Raises the experience by a quarter at a time, 100, 125, 156, 195, until the estimate
            // reaches ofTen. For 0 the loop doesn't run at all, and he stays at Weak.
            for (var experience = Weak; OfTen(who, city) < ofTen; experience += experience / 4) Grow(who, experience);
            if (isWon) Grow(who, who.Person.XiuZhenExp * 1.25); // ten of ten may still be one of twenty
            // Asked once more after the extra quarter: the estimate must still be the one that the
            // fight is then measured against.
            Assert.Equal(ofTen, OfTen(who, city));
        });
        var told = await Strike(good, home, Attack);
        Assert.Equal(isWon, G_Fun.getObFromJosn<MB_RecData>(told.recData)!.isLeftWin);
    }

    [Fact]
    public async Task Where_one_has_lost_a_friend_meets_only_those_who_still_stand()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        var cities = JObject.Parse((await good.Ask(RealmMessages.Child)).CityD)["PosData"]!;
        IEnumerable<string> Beside(string pos) => ShiLiMa.Around(PlaceKey.Cell(pos)).Where(other => cities[other] != null);
        bool IsTown(string pos) => cities[pos]!["isVillage"] == null;
        // Good can reach only what lies beside his land, so he takes one village after another
        // until a town is next to the last one.
        string village = home;
        while (!Beside(village).Any(IsTown)) await Take(good, village = Beside(village).First(pos => pos != home));
        string town = Beside(village).First(IsTown);
        // The card leaves fallen out when nobody lies, so a missing value counts as 0.
        int Guards(JToken city) => city.ToObject<ExploreCityPosD_One>()!.LocalGuards - ((int?)city["fallen"] ?? 0);
        int all = Guards(await City(good, town)), strength = (int)(await City(good, town))["strength"]!;
        async Task<bool> Wins(double experience)
        {
            await Child(good, who => Grow(who, experience));
            return G_Fun.getObFromJosn<MB_RecData>((await Strike(good, town, Attack)).recData)!.isLeftWin;
        }
        // Searches for an attack that fails but fells somebody. After a harmless defeat he gets a
        // fifth stronger; after a victory he is set back to 0.7 of it and the town is made free
        // again. It ends once fewer guards stand than at first.
        for (double experience = Weak; Guards(await City(good, town)) == all;)
            if (!await Wins(experience)) experience *= 1.2;
            else
            {
                experience *= 0.7; // too strong to lose there
                await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE city SET owner = NULL WHERE pos = {town}"));
            }
        var weary = await City(evil, town);
        // If one of three had fallen, at most two thirds of the strength could be left, rounded
        // down.
        Assert.InRange((int)weary["strength"]!, 1, strength * Guards(weary) / all); // the last of them may be hurt
        world.Pass(TimeSpan.FromMinutes(40));
        Assert.False(await Wins(Weak)); // he scratches somebody at most, and keeps nobody down
        // Forty and twenty minutes make the hour after which the fallen stand again. The weak
        // attack in between must not have started that hour anew.
        world.Pass(TimeSpan.FromMinutes(20));
        await world.Rules.Do(world.Rules.Tick);
        Assert.Equal(all, Guards(await City(evil, town)));
    }

    [Fact]
    public async Task Whoever_was_hurt_at_the_gate_is_still_hurt_when_the_next_one_comes()
    {
        string home = await HomeOf(good);
        bool isHurt = false;
        // Grows by 8 percent for each attempt, 100, 108, 116.64, so that he wounds somebody before
        // he is strong enough to win.
        for (double experience = Weak; !isHurt; experience *= 1.08)
        {
            await Child(good, who => Grow(who, experience));
            var fight = G_Fun.getObFromJosn<MB_RecData>((await Strike(good, home, Attack)).recData)!;
            // Looks at how the defenders enter the fight, not how they leave it: less than full
            // health there can only come from an earlier attempt.
            isHurt = fight.m_aryInitRoleD.Exists(one => !one.m_bIsLeft && one.hp < one.max_hp);
            Assert.True(isHurt || !fight.isLeftWin, "nobody was hurt before the place fell");
        }
    }

    [Fact]
    public async Task Whoever_hurts_a_guard_once_more_reads_for_how_long_it_still_helps()
    {
        string home = await HomeOf(good), news = "";
        double experience = Weak;
        async Task Hurt()
        {
            // Old news is thrown away first, or the second call would find the text of the first
            // one and stop at once.
            good.Heard.Clear();
            // The experience lives outside this method and keeps growing, so the second call
            // begins a little stronger than the first ended.
            for (news = ""; news.Length == 0; experience *= 1.08)
            {
                await Child(good, who => Grow(who, experience));
                Assert.False(G_Fun.getObFromJosn<MB_RecData>((await Strike(good, home, Attack)).recData)!.isLeftWin);
                await good.Ask(FightMessages.Seen, new());
                news = good.Heard.Select(msg => msg.data ?? "").FirstOrDefault(text => text.Contains("挂了彩"), "");
            }
        }
        await Hurt();
        Assert.Contains("一个钟头", news);
        world.Pass(TimeSpan.FromMinutes(40));
        await Hurt();
        // The hour runs from the first wound: 60 less 40 minutes leaves twenty. Hurting the guard
        // again doesn't lengthen it.
        Assert.Contains("二十分钟", news);
    }

    [Fact]
    public async Task Whoever_has_worn_a_place_out_for_a_friend_hears_of_its_fall_though_that_one_failed_first_too()
    {
        var friend = await Depart("丙", 1);
        string home = await HomeOf(good);
        // The friend gets the same base as good, so that both can reach the place.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE character SET base = {home} WHERE kind = 0 AND account = {friend.Ticket!.id}"));
        await friend.Come(OtherHalf);
        await friend.Ask(RealmMessages.Child);
        double experience = Weak;
        // Both wear the place out and fail, good first. The experience isn't set back between
        // them, so the friend starts where good stopped.
        foreach (var one in (Visitor[])[good, friend])
            for (bool isHurt = false; !isHurt; experience *= 1.08)
            {
                await Child(one, who => Grow(who, experience));
                Assert.False(G_Fun.getObFromJosn<MB_RecData>((await Strike(one, home, Attack)).recData)!.isLeftWin);
                await one.Ask(FightMessages.Seen, new());
                isHurt = one.Heard.Any(msg => msg.data?.Contains("挂了彩") == true);
            }
        await Child(friend, who => Grow(who, Strong));
        await Take(friend, home);
        await friend.Ask(FightMessages.Seen, new());
        await good.Ask(FightMessages.Seen, new()); // what came before its answer has been heard by then
        // The friend has failed here himself before he won, and still good is told that he was the
        // one who tired the guards first.
        Assert.Contains(good.Heard, msg => msg.data?.Contains("守村的是你先打累的") == true);
    }

    static int OfTen(Character who, JToken city)
    {
        // OfTen is given the city's numbers but not the attacker, who has to be put in charge for
        // as long as it reckons.
        using var _ = new InCharge(who.Save, who.Place);
        return SiegeTrial.OfTen((int)city["strength"]!, city.ToObject<ExploreCityPosD_One>()!.LocalGuards);
    }

    [Fact]
    public async Task Whoever_is_sent_to_wear_a_village_down_is_sent_on_after_each_defeat_and_takes_it()
    {
        const string row = "连打三回";
        // The way luck falls is fixed, because a promise of three out of four would otherwise fail
        // now and then.
        await world.Rules.Do(() => Session.Current.Randoms.Seed = 1); // three out of four evenings are enough, and this is one of them
        string home = await HomeOf(good);
        var city = await City(good, home);
        string odds = "";
        async Task Ask() => await Child(good, who =>
        {
            using var _ = new InCharge(who.Save, who.Place);
            var seen = city.ToObject<ExploreCityPosD_One>()!;
            // Those who have fallen are taken off the guards, so the odds after a defeat are those
            // for the people who still stand.
            odds = SiegeTrial.At(seen, seen.LocalGuards - seen.fallen).Odds;
        });
        // Stops at the first strength for which the odds promise a victory within three attacks.
        // The odds start empty, so he is measured at least once.
        for (double experience = Weak; !odds.StartsWith(row, StringComparison.Ordinal); experience *= 1.1)
        {
            await Child(good, who => Grow(who, experience));
            await Ask();
        }
        bool isWon = false;
        // The test keeps its own count of a day's points, because Strike fills up the real ones
        // before each attack. Each pass takes off what one attack costs.
        for (int points = Character.MostPoints; !isWon; points -= DoneToday.EffortOfAttack)
        {
            Assert.True(points >= DoneToday.EffortOfAttack, "it takes more than a day's strength");
            isWon = G_Fun.getObFromJosn<MB_RecData>((await Strike(good, home, Attack)).recData)!.isLeftWin;
            await good.Ask(FightMessages.Seen, new());
            if (isWon) continue;
            // Ask reads this variable, so it needs the new card; with the old one the odds
            // wouldn't know who has fallen.
            city = await City(good, home);
            await Ask();
            // As long as he hasn't won, the advice must not turn to hopeless, or he would be sent
            // away halfway through.
            Assert.DoesNotContain("一回也赢不下", odds);
        }
    }

    [Fact]
    public async Task Only_grown_companions_hold_a_city()
    {
        string home = await HomeOf(good);
        await Take(good, home);
        await Child(good, who =>
        {
            // One is thirty and one is nine; apart from name and age they are made alike, so age
            // is what decides below.
            foreach (var (name, age) in ((string, int)[])[("林大", 30), ("林小", 9)]) who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, age);
        });
        Assert.False((await good.Ask(FactionMessages.Send, new() { n = "林小", to = home })).isSuc);
        Assert.True((await good.Ask(FactionMessages.Send, new() { n = "林大", to = home })).isSuc);
        Assert.Equal(["林大"], (await evil.Ask(SiegeMessages.Garrison, new() { pos = home })).def);
        // Sending him there changes the strength. The last message to evil has to agree with a
        // card loaded now.
        Assert.Equal((int)(await City(evil, home))["strength"]!,
            G_Fun.getObFromJosn<WS_FreeChangeCityC>(evil.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeChangeCity).data!)!.strength);
        Assert.StartsWith("男", (await evil.Ask(SiegeMessages.Defender, new() { pos = home, n = "林大", type = "进攻" })).face);

        // Makes him a son before he is renamed and let go through the family's messages.
        await Child(good, who => who.Save.m_dicPD_SD["林大"].e = PD_SD_E.PD_Son);
        Assert.True((await good.Ask(FamilyMessages.Rename, new() { n = "林大", newN = "林守" })).isSuc);
        // The garrison follows the new name, so he neither vanishes from the city nor stands there
        // under both.
        Assert.Equal(["林守"], (await evil.Ask(SiegeMessages.Garrison, new() { pos = home })).def);
        Assert.True((await good.Ask(FamilyMessages.LetGo, new() { n = "林守" })).isSuc);
        Assert.DoesNotContain("林守", (await evil.Ask(SiegeMessages.Garrison, new() { pos = home })).def);
        // When he is let go the others must hear of it too: the city is left with its local guards
        // alone.
        Assert.Equal([ExploreCityPosD_One.Local], G_Fun.getObFromJosn<WS_FreeChangeCityC>(evil.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeChangeCity).data!)!.defend);
        // The map still loads for somebody else after a defender has left the family that sent
        // him.
        Assert.True((await evil.Ask(RealmMessages.Child)).isSuc);
    }
}
