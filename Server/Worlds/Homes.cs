namespace Varnok.Server;

/// <summary>The worlds where ancestors live, one for each area.</summary>
sealed class Homes
{
    public const int Year = TimeManage.YearAbove, AgeAtArrival = 20, Stones = 30, Coins = 5000;

    /// <summary>A blow, and a spell that slows others down: so there is something to decide from the first fight on.</summary>
    static readonly string[] firstArts = ["劈柴直拳", "揭盖放汽"];

    /// <summary>Whoever was away for that long has slept, and is well again.</summary>
    const int Night = 4 * 60 * 60;

    const int Cycle = 600, MostCycles = 72 * 60 * 60 / Cycle;
    const string Cultivation = "心法", Body = "内功";

    readonly Rules rules;

    public Homes(Rules rules, Answers answers)
    {
        this.rules = rules;
        foreach (int area in rules.Areas)
            if (WorldOf(area) == 0) Data.Change($"INSERT INTO world (kind, area, started) VALUES (1, {area}, {rules.Clock.Now})");
        answers.On(WorldMessages.Ancestor, Ancestor);
        answers.On(WorldMessages.NewAncestor, NewAncestor);
        answers.On(WorldMessages.Loaded, (call, _) =>
        {
            if (call.Me is not { Role: { } role } me) return new();
            call.Player.Himself = G_Fun.Copy(me.Save);
            return new() { m_oFB_SD = role, fb_c = rules.Runs.Where(me) };
        });
        answers.On(WorldMessages.Base, Base);
        answers.On(WorldMessages.Practise, Practise);
    }

    Database Data => rules.Data;

    /// <summary>The areas where somebody can live: those where players do, or else the first. Friends who come one after the other meet.</summary>
    public List<int> Open() =>
        Data.All($"""
            SELECT area FROM world WHERE kind = 1 AND EXISTS (
              SELECT 1 FROM character JOIN account ON account.id = account WHERE world = world.id AND issued > 0) ORDER BY area
            """, row => row.GetInt32(0)) is { Count: > 0 } lived
            ? lived
            : [rules.Areas.Min()];

    int WorldOf(int area) => Data.Number($"SELECT id FROM world WHERE kind = 1 AND area = {area}");

    public int AncestorOf(int account) => Data.Number(
        $"SELECT character.id FROM character JOIN account ON account.id = account AND account.area = character.area WHERE kind = 1 AND account = {account}");

    /// <summary>Whose child is out in the other realm: his ancestor, also while he looks at another area where he has none.</summary>
    public int ParentOf(int account) => Data.Number($"""
        SELECT character.id FROM character JOIN account ON account.id = account WHERE kind = 1 AND account = {account}
        ORDER BY character.area <> account.area LIMIT 1
        """);

    WS_FreeFS_GetPD_RC Ancestor(Call call, WS_FreeFS_GetPD_C _) => new()
    {
        sd = Load(call, AncestorOf(call.Account)),
        hasChild = Data.Number($"SELECT count(*) FROM character WHERE kind = 0 AND account = {call.Account}") > 0,
        fb_c = WhereIsHe(call),
        rec_data = rules.Fights.Of(call.Player),
    };

    /// <summary>The dungeon in which he goes on, unless he is somebody else there: that he is told later.</summary>
    public WS_SaveFB_C? WhereIsHe(Call call) =>
        rules.Characters.Find(call.Player.Character) is { Role: null } me ? rules.Runs.Where(me) : null;

    WS_FreeFS_InitPD_RC NewAncestor(Call call, WS_FreeFS_InitPD_C ask)
    {
        int id = AncestorOf(call.Account);
        return new() { sd = Load(call, id == 0 ? Arrive(call, ask) : id) };
    }

    /// <summary>Whoever is loaded is played from now on. Answers his save; empty for nobody.</summary>
    public string Load(Call call, int id)
    {
        if (rules.Characters.Find(id) is not { } character) return "";
        if (!rules.Maps.Has(character.Place))
        {
            rules.Runs.ComeHome(call, character);
            call.Keep(character);
        }
        if (character.Role == null && rules.Clock.Now - character.Practised >= Night)
        {
            using (rules.As(character)) XiuLianManage.Heal(character.Person, character.Save.m_dicPD_SD.Values);
            call.Keep(character);
        }
        if (id != call.Player.Character) (call.Player.Sees, call.Player.IsGreeted) = (null, false);
        rules.Characters.Play(id, before: call.Player.Character);
        call.Player.Character = id;
        rules.Sects.Sees(call.Account);
        return character.ToText(rules.Clock.Now);
    }

    /// <summary>Somebody comes up and begins with what everybody gets.</summary>
    int Arrive(Call call, WS_FreeFS_InitPD_C ask)
    {
        string name = rules.Names.Of(call.Account) ?? throw new Refused("请先取个名字。");
        int now = rules.Clock.Now, area = Data.Number($"SELECT area FROM account WHERE id = {call.Account}");
        int id = Data.Add($"""
            INSERT INTO character (id, account, area, kind, world, name, born, arrived, coins, stones, points_t, practised)
            VALUES ({rules.Characters.NewNumber()}, {call.Account}, {area}, 1, {WorldOf(area)}, {name}, {now - AgeAtArrival * Year}, {now}, {Coins}, {Stones}, {now}, {now})
            """);
        var character = rules.Characters.Find(id)!;
        GiveLooks(character.Person, ask.isFeMale, ask.face ?? "");
        Teach(character.Person);
        call.Keep(character);
        rules.Chat.Announce(call, character.World, rules.Words.News("新人", name));
        return id;
    }

    /// <summary>What everybody can who comes up.</summary>
    public static void Teach(M_PData person)
    {
        (person.m_uB_ZhiZi, person.m_uX_ZhiZi, person.m_oLS.ld_zz, person.m_oLS.lq_zz) =
            (Settler.Gifts, Settler.Gifts, Settler.Gifts, Settler.Gifts);
        (person.m_oLS.ld_sld, person.m_oLS.lq_sld) = (Settler.Watched, Settler.Watched);
        person.XiuZhenExp = person.BodyExp = Settler.Learned;
        person.m_sLastXiuLian = Discipline.Cultivation.Art; // what he first has to reach is a realm
        person.initWG(isAddBag: true);
        Arm(person);
    }

    /// <summary>Nobody who comes into a new world has only his bare hands.</summary>
    public static void Arm(M_PData person)
    {
        if (person.ArtsAtHand().Count > 0) return;
        for (int slot = 0; slot < firstArts.Length; slot++)
            person.learnNewWG(isWG: true, firstArts[slot], slot, isAddBag: true, ForceIdx: true);
    }

    /// <summary>A face of one's own, which nobody wears who has always been there, or the one that he had as a child.</summary>
    public static void GiveLooks(M_PData person, bool? isFeMale = null, string face = "")
    {
        person.isFeMale = isFeMale ?? Manage.Next(0, 2) == 0;
        if (VK_TouXiang.GI().getD4Sex(G_Fun.FemaleS(person.isFeMale)) is { Count: > 0 } faces)
            person.m_sTouXiang = VK_TouXiang.At(
                person.isFeMale,
                AgeAtArrival,
                (faces.Find(one => one.name[^2..] == face[Math.Max(0, face.Length - 2)..])
                    ?? G_Fun.getListRand(faces.FindAll(one => !CharacterManage.IsKnownAbove(one)))
                    ?? faces[0]).name);
    }

    /// <summary>He is called otherwise from now on. An ancestor's name is that of his account; a child has his own.</summary>
    public void Rename(Character who, string name)
    {
        if (!Names.IsLegible(name)) throw rules.Words.No("写不下", Numerals.Of(Login4UserName.LongestNick));
        if (who.Save.m_dicPD_SD.ContainsKey(name)) throw rules.Words.No("重名");
        if (who.Kind == SaveDataE.YueKa_FS) rules.Names.Rename(who.Account, name);
        else if (!rules.Names.IsFree(name)
            || rules.Names.IsSomebody(name)
            || Data.All($"SELECT name FROM character WHERE world = {who.World} AND id <> {who.Id}", row => row.GetString(0))
                .Exists(other => Names.AreAlike(name, other)))
            throw rules.Words.No("重名");
        foreach (var child in who.Save.m_dicPD_SD.Values) child.CallParent(who.Name, name);
        Data.Change($"UPDATE OR REPLACE debate SET name = {name} WHERE c = {who.Id} AND name = {who.Name}");
        who.Person.m_sOldName ??= who.Person.getName();
        who.Person.setName(name);
    }

    WS_FreeGetPD_BaseRC Base(Call call, WS_FreeGetPD_BaseC _)
    {
        var me = call.Me;
        var person = me.Person;
        if (rules.Clock.Now - me.Practised >= (MostCycles * Cycle) + Clock.Day) // his game tells what he has learned
            call.Tell(call.Account, TextMessages.Said, new() { text = rules.Words.News("久别") });
        var done = Practise(call, me).After(call.Player.Untold);
        rules.Live(call, me);
        rules.Limits.Tell(call, me, isAsked: !call.Player.IsGreeted);
        call.After(() => (call.Player.Untold, call.Player.IsGreeted) = (null, true));
        var unheard = call.Player.Unheard;
        return new()
        {
            start = me.Started,
            now = rules.Clock.Now,
            ZY = me.Camp,
            ChatTime = rules.Chat.Left(me),
            b = person.BodyExp - unheard.Body,
            x = person.XiuZhenExp - unheard.Cultivation,
            add = done.Gain,
            begun = Begun(person, rules.Clock.Now - me.Practised),
            fullJJ = XiuLianManage.Room(done.Method, person) <= 0 ? 1 : 0,
            m_sLast = done.Method,
            list_dw_sd = AsTheyAre(done.Companions, me),
            m_sFengShui = rules.Clock.FengShui,
        };
    }

    /// <summary>What somebody has been paid for since, or learned otherwise, counts as well. Whoever has left is no longer spoken of.</summary>
    static List<PD_SD_B_One> AsTheyAre(List<PD_SD_B_One> companions, Character me)
    {
        List<PD_SD_B_One> here = companions.FindAll(friend => me.Save.m_dicPD_SD.ContainsKey(friend.n));
        foreach (var friend in here) (friend.b, friend.x) = (me.Save.m_dicPD_SD[friend.n].m_body, me.Save.m_dicPD_SD[friend.n].m_uXiuZhen);
        return here;
    }

    /// <summary>Whoever comes back has practised a part of ten minutes already: his game has shown it before he went.</summary>
    static double Begun(M_PData person, int seconds) => Math.Clamp(
        XiuLianManage.UseYao(person.m_sLastXiuLian, person, seconds % Cycle / (double)Cycle, isUse: false),
        0,
        XiuLianManage.Room(person.m_sLastXiuLian, person));

    WS_FreeChangeLastRC Practise(Call call, WS_FreeChangeLastC ask)
    {
        var me = call.Me;
        if (ask.m_sLast is not (Cultivation or Body) || me.Person.GetEquipWuGong4Bag(ask.m_sLast) == null) throw new Refused("");
        var done = Practise(call, me).After(call.Player.Untold);
        if (me.Person.m_sLastXiuLian != ask.m_sLast) done = PracticeSoFar(call, me).After(done);
        call.After(() => call.Player.Untold = done);
        me.Person.m_sLastXiuLian = ask.m_sLast;
        call.Keep(me);
        return new() { m_sLast = ask.m_sLast };
    }

    /// <summary>Whoever is here sees himself grow, without a word, and those who go with him.</summary>
    public void PayPractice(Call call, Character me)
    {
        var person = me.Person;
        bool hadRoom = XiuLianManage.Room(person.m_sLastXiuLian, person) > 0;
        var done = Practise(call, me);
        if (done is { Gain: 0, Companions.Count: 0 }) return;
        var untold = done.After(call.Player.Untold);
        call.After(() => call.Player.Untold = untold);
        var unheard = call.Player.Unheard;
        if (done.Gain > 0)
            call.Tell(call.Account, ValueMessages.Experience, new()
            {
                now_b = person.BodyExp - unheard.Body,
                now_x = person.XiuZhenExp - unheard.Cultivation,
                isFull = hadRoom && XiuLianManage.Room(done.Method, person) <= 0,
            });
        if (done.Companions.Count > 0)
            call.Tell(call.Account, NewsMessages.People, new()
            {
                l_sd = done.Companions.ConvertAll(friend => me.Save.m_dicPD_SD[friend.n]),
                isUnFlushMap = true,
            });
    }

    /// <summary>Pays the practice since the last time: pills are used up, and the realm's end holds it up.</summary>
    Practice Practise(Call call, Character me)
    {
        var person = me.Person;
        int now = rules.Clock.Now, cycles = Math.Min((now - me.Practised) / Cycle, MostCycles);
        if (cycles == 0) return new(person.m_sLastXiuLian, 0, []);
        me.Practised = now - (now - me.Practised) % Cycle;
        List<GoodsInfoData> pills = [];
        double room = XiuLianManage.Room(person.m_sLastXiuLian, person);
        double gain = Learn(person, XiuLianManage.UseYao(person.m_sLastXiuLian, person, cycles, list_gid: pills, room: room));
        call.Keep(me);
        TellPills(call, pills);
        return new(person.m_sLastXiuLian, gain, PractiseWith(me, cycles));
    }

    /// <summary>
    /// Somebody as he finds himself when he looks: he has practised since he was paid last, and while he was away. Nothing is paid
    /// by that.
    /// </summary>
    public static M_PData AsOf(Character who, int now)
    {
        var person = who.Person.clone();
        if (who.IsNative) return person;
        int seconds = now - who.Practised;
        person.m_dicGoodsNum = new(person.m_dicGoodsNum.Select(goods => KeyValuePair.Create(goods.Key, goods.Value.Clone()))); // his pills are still there when he is paid
        Learn(person, XiuLianManage.UseYao(person.m_sLastXiuLian, person, Math.Min(seconds / Cycle, MostCycles)));
        Learn(person, Math.Min(Begun(person, seconds), XiuLianManage.RoomInRealm(person.m_sLastXiuLian, person)));
        return person;
    }

    /// <summary>
    /// Somebody takes his place and goes on with his own practice. What he has learned since he was paid last, he and those who go with him, is
    /// theirs first; his pills are left to the heir.
    /// </summary>
    public void GiveWay(Character who, Character heir)
    {
        PractiseWith(who, CatchUp(who, who.Person));
        who.Practised = heir.Practised;
    }

    /// <summary>Somebody as he would be if he gave way now.</summary>
    public M_PData AsLeft(Character who)
    {
        var person = who.Person.clone();
        CatchUp(who, person);
        return person;
    }

    int CatchUp(Character who, M_PData person)
    {
        int cycles = Math.Min((rules.Clock.Now - who.Practised) / Cycle, MostCycles);
        Learn(person, XiuLianManage.UseYao(person.m_sLastXiuLian, person, cycles, isUserDY: false));
        return cycles;
    }

    /// <summary>He learns as much of it as his realm has room for.</summary>
    static double Learn(M_PData person, double gain)
    {
        gain = Math.Clamp(gain, 0, XiuLianManage.Room(person.m_sLastXiuLian, person));
        Discipline.Of(person.m_sLastXiuLian).Teach(person, gain);
        return gain;
    }

    static void TellPills(Call call, List<GoodsInfoData> pills)
    {
        foreach (var pill in pills)
        {
            call.Tell(call.Account, GoodsMessages.BagChanged, new()
            {
                name = pill.baseN!,
                baseN = pill.baseN!.Split('+')[0],
                sub = -pill.num
            });
            call.Tell(call.Account, TextMessages.Said, new()
            {
                text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"你一边用功，一边吃了{-pill.num:0.#}颗{pill.baseN}。")
            });
        }
    }

    /// <summary>
    /// What he has begun of the next ten minutes belongs to the method with which he began them: his game has shown it already.
    /// One of his pills goes as often as it has worked for that long.
    /// </summary>
    Practice PracticeSoFar(Call call, Character me)
    {
        var person = me.Person;
        double part = (rules.Clock.Now - me.Practised) / (double)Cycle;
        me.Practised = rules.Clock.Now;
        string method = person.m_sLastXiuLian;
        double gain = Learn(person, XiuLianManage.UseYao(method, person, part, isUse: false));
        if (gain > 0 && Manage.Next(0, Cycle) < part * Cycle)
        {
            List<GoodsInfoData> pills = [];
            XiuLianManage.UseYao(method, person, 1, list_gid: pills);
            TellPills(call, pills);
        }
        return new(method, gain, []);
    }

    /// <summary>Those who go with him practise as he does, without pills, and nobody leaves his realm behind.</summary>
    static List<PD_SD_B_One> PractiseWith(Character me, int cycles)
    {
        string method = me.Person.m_sLastXiuLian;
        var discipline = Discipline.Of(method);
        bool isBody = discipline.IsBody;
        double most = XiuLianManage.MostBeside(me.Person, discipline);
        List<PD_SD_B_One> companions = [];
        foreach (var member in me.Person.getAryDW())
        {
            if (me.Save.m_dicPD_SD.GetValueOrDefault(member.n) is not { } friend) continue;
            double has = isBody ? friend.m_body : friend.m_uXiuZhen;
            double gain = Math.Clamp(
                XiuLianManage.UseYao(method, friend.toPD(me.Person), cycles, isUserDY: false), 0, Math.Max(0, most - has));
            if (isBody) friend.m_body += gain;
            else friend.m_uXiuZhen += gain;
            companions.Add(new() { n = friend.n, add_b = isBody ? gain : 0, add_x = isBody ? 0 : gain });
        }
        return companions;
    }
}

/// <summary>What practice has brought somebody and those who go with him, as his game is told.</summary>
sealed record Practice(string Method, double Gain, List<PD_SD_B_One> Companions)
{
    /// <summary>The same with what he hasn't been told yet. Another method comes first, and alone; companions tell of both.</summary>
    public Practice After(Practice? before)
    {
        if (before == null) return this;
        var earlier = before.Companions.ToDictionary(friend => friend.n);
        foreach (var friend in Companions)
            if (earlier.Remove(friend.n, out var known)) (friend.add_b, friend.add_x) = (friend.add_b + known.add_b, friend.add_x + known.add_x);
        return (before.Method == Method ? this with { Gain = Gain + before.Gain } : before) with { Companions = [.. Companions, .. earlier.Values] };
    }
}
