namespace Varnok.Server;

/// <summary>
/// Spouses and children. Courtship, marriage and a child are a matter between grown people; whoever is younger, or of no known
/// age, is refused here whatever his game offers him.
/// </summary>
sealed class LifeFamily : LifeRoom
{
    const int Year = Homes.Year, Pregnancy = Year * 9 / 12, BornIn = 40, LikelierEachYear = 30, Kept = 90;
    const string Married = "成家", MarriedBelow = "成家-老宅", Expecting = "有喜", Born = "孩子落地", Cries = "落地", GrownUp = "孩子成年", Opportunity = "机遇 ", Waited = "盼着 ";
    const string Neighbour = "副本_巧儿邻居", Bride = "副本_巧儿成亲";
    /// <summary>Begins the note that somebody has had her answer.</summary>
    public const string Met = "遇见 ";
    /// <summary>Tells a game to remember the same.</summary>
    public const string BecomesNeighbour = "副本添加_巧儿邻居";

    public LifeFamily(Rules rules, Answers answers) : base(rules, answers)
    {
        On(FamilyMessages.Night, SpendNight);
        On(FamilyMessages.Due, TellDue);
        Quietly(FamilyMessages.Rename, Rename);
        On(FamilyMessages.Support, Support);
        On(FamilyMessages.LetGo, LetGo);
        Quietly(FamilyMessages.Inherit, Inherit);
        On(EncounterMessages.Answer, Answer);
    }

    /// <summary>The book of the house can be opened anywhere. The west window is at home.</summary>
    protected override string? WhyNot(Character me, Request question) => question == FamilyMessages.Night && !IsAtHome(me) ? OnlyAtHome : null;

    public int AgeOf(PD_SD one) => one.BirthT == 0 ? 0 : (Now - one.BirthT) / Year;

    bool AreGrown(Character who, PD_SD other) => who.AgeAt(Now) >= Romance.AdultAge && AgeOf(other) >= Romance.AdultAge;

    // How people meet.

    /// <summary>Notes that somebody has asked him. Whoever takes his father's place was born later, and nobody has asked him.</summary>
    static string AskedBy(string name, Character whom) => $"求亲 {whom.Born} {name}";

    /// <summary>
    /// Somebody whom he hasn't met before may need his help, and would like to stay. Whoever leaves without an answer may meet the
    /// same again. False when there was nobody for him.
    /// </summary>
    public bool Meet(Deed deed)
    {
        var me = deed.Me;
        var strangers = Rules.Words.相遇.For(deed.Person).Keys.Where(name => IsFree(me, name) && Rules.Limits.Ever(me, Met + name) == 0
            && name != nameof(Words.林巧儿)).ToList(); // she is met at the river, and would stand there as a stranger to her own husband
        if (strangers.Count == 0 || Suitor(deed, strangers[Manage.Next(0, strangers.Count)]) is not { } one) return false;
        Rules.Limits.UseUp(me, AskedBy(one.n, me));
        one.PassTime(me.Started, Now); // his game must know at once how old she is
        deed.Call.TellLater(EncounterMessages.Met, new() { type = WS_QY_EventRC.Rescue, value1 = one.n, sd = one });
        return true;
    }

    WS_NormalRC Answer(Deed deed, WS_QY_AnswerC ask)
    {
        bool isAwaited = Rules.Limits.Ever(deed.Me, AskedBy(ask.n, deed.Me)) > 0 && Rules.Limits.Ever(deed.Me, Met + ask.n) == 0;
        if (!isAwaited || Suitor(deed, ask.n) is not { } one) throw Rules.Words.No("找不到人");
        Rules.Limits.UseUp(deed.Me, Met + one.n);
        if (ask.isYes) Marry(deed, one);
        return new();
    }

    /// <summary>Whoever can't stay with the girl at the river isn't asked: she is a neighbour to him, and remains one.</summary>
    public bool IsNeighbourAtRiver(Character me)
    {
        const string name = nameof(Words.林巧儿);
        if (!IsWife(me, name) && !IsFree(me, name)) me.Save.AddFuBenCondi(Neighbour);
        return me.Save.IsMarked(Neighbour);
    }

    /// <summary>To whoever takes somebody's place his family are relatives, and his bride leaves him her window.</summary>
    public void BecomeRelatives(Call call, Character who)
    {
        foreach (var one in who.Save.m_dicPD_SD.Values)
        {
            if (one.e == PD_SD_E.PD_Wife)
            {
                Rules.Chat.AnnounceFamily(call, who, Rules.Words.News("让出西窗", one.n));
                one.isElder = true;
            }
            one.e = one.preE = PD_SD_E.PD_DW;
        }
    }

    /// <summary>
    /// She who has married somebody, or only sews next door since he brought her, is an elderly neighbour to whoever takes his place; and the
    /// child who is away in the other realm is no child of his.
    /// </summary>
    public static void Succeed(Character heir)
    {
        heir.Save.RemoveFuBenCondi(ManageCharacterAction.ChildAway);
        if (!heir.Save.IsMarked(Bride) && !heir.Save.IsMarked(LifeRuns.HasShop)) return;
        heir.Save.RemoveFuBenCondi(Bride);
        foreach (string mark in (string[])[Neighbour, FamilyMessages.Elder]) heir.Save.AddFuBenCondi(mark);
    }

    /// <summary>The two at the river may stay together. Where they can't she remains a neighbour.</summary>
    public void EndAtRiver(Deed deed)
    {
        string name = nameof(Words.林巧儿);
        if (!IsNeighbourAtRiver(deed.Me) && Suitor(deed, name) is { } bride)
        {
            Marry(deed, bride);
            Rules.Limits.UseUp(deed.Me, Met + name);
            deed.Call.TellLater(EncounterMessages.Met, new() { type = WS_QY_EventRC.Wedding, value1 = name });
        }
        else
        {
            string tale = string.Join('\n', IsWife(deed.Me, name) ? Rules.Words.林巧儿.AsWife : Rules.Words.林巧儿.AsNeighbour);
            deed.TellEnding(name, string.Format(System.Globalization.CultureInfo.InvariantCulture, tale, deed.Me.Name));
        }
    }

    static bool IsWife(Character me, string name) => me.Save.m_dicPD_SD.GetValueOrDefault(name)?.e == PD_SD_E.PD_Wife;

    /// <summary>He has no spouse, and may meet this one.</summary>
    bool IsFree(Character me, string name) => Rules.Words.相遇.For(me.Person).ContainsKey(name)
        && !me.Save.m_dicPD_SD.ContainsKey(name) && !me.Save.m_dicPD_SD.Values.Any(one => one.e == PD_SD_E.PD_Wife) && !IsOfHisHouse(me, name);

    /// <summary>Somebody of that name lives with his ancestor, or with his child in the other realm: his mother, perhaps, or his son's wife.</summary>
    public bool IsOfHisHouse(Character me, string name) => Data.Number(
        $"SELECT count(*) FROM person JOIN character ON character.id = c WHERE account = {me.Account} AND c <> {me.Id} AND person.name = {name}") > 0;

    /// <summary>Somebody whom he may marry: one spouse, and both of age.</summary>
    PD_SD? Suitor(Deed deed, string name)
    {
        if (!IsFree(deed.Me, name)) return null;
        var one = Person(name, Rules.Words.相遇.For(deed.Person)[name]);
        if (!AreGrown(deed.Me, one)) return null;
        if (ManagePerson.GI().getPDByName(name, isCheck: false) is { } known) // she forgets nothing at the wedding
            (one.m_body, one.m_uXiuZhen) = (Math.Max(one.m_body, known.BodyExp), Math.Max(one.m_uXiuZhen, known.XiuZhenExp));
        return one;
    }

    void Marry(Deed deed, PD_SD one)
    {
        one.e = one.preE = PD_SD_E.PD_Wife;
        TakeIn(deed.Call, deed.Me, one);
        deed.Save.AddFriend(one.n, PD_SD.LikesHisSpouse);
        Rules.Chat.AnnounceFamily(deed.Call, deed.Me, Rules.Words.News(IsAbove(deed.Me) ? Married : MarriedBelow, one.n));
        Rules.Chat.TellHome(deed.Call, deed.Me, "底下成家", one.n);
        Rules.Friends.Tell(deed.Call, deed.Me, Rules.Words.News("好友成家", deed.Me.Name));
        deed.Me.Age(Now); // his game must know at once how old she is
    }

    /// <summary>Somebody belongs to the house from now on. Whoever has a faction in the other realm can send him to its cities.</summary>
    static void TakeIn(Call call, Character who, PD_SD one)
    {
        who.Save.m_dicPD_SD[one.n] = one;
        if (who.Camp != 0) call.Tell(who.Account, NewsMessages.Follower, new() { n = one.n });
    }

    /// <summary>Somebody of an age, with gifts of his own.</summary>
    public PD_SD Person(string name, int age)
    {
        static int Gift() => Manage.Next(40, 81);
        var person = new M_PData { Name = name, fullName = name, m_uB_ZhiZi = Gift(), m_uX_ZhiZi = Gift(), m_uMeiLi = Gift() };
        (person.m_oLS.ld_zz, person.m_oLS.lq_zz) = (Gift(), Gift());
        person.initWG(isAddBag: true);
        var kept = PD_SD.CreatePD_MPD(person);
        (kept.n, kept.borthN, kept.BirthT) = (name, name, Now - (age * Year));
        return kept;
    }

    // Children.

    PD_SD Wife(Deed deed, string name)
    {
        var wife = deed.Companion(name);
        if (wife.e != PD_SD_E.PD_Wife) throw Rules.Words.No("找不到人");
        if (!AreGrown(deed.Me, wife)) throw Rules.Words.No("未满十八-家事");
        return wife;
    }

    static bool IsChild(PD_SD one) => one.e == PD_SD_E.PD_Son || one.preE == PD_SD_E.PD_Son;

    PD_SD Child(Deed deed, string name, int age = 0)
    {
        var child = deed.Companion(name);
        if (!IsChild(child)) throw Rules.Words.No("找不到人");
        MustBe(age, child);
        return child;
    }

    public void MustBe(int age, PD_SD child)
    {
        if (AgeOf(child) < age) throw Rules.Words.No("还没长大", Numerals.Whole(age));
    }

    WS_FreeJZ_TongFangRC SpendNight(Deed deed, WS_FreeJZ_TongFangC ask)
    {
        var wife = Wife(deed, ask.n);
        if (wife.HuaiYunT != 0) throw new Refused(deed.Person.isFeMale ? "你已经身怀六甲了。" : "她已经身怀六甲了。");
        if (deed.Save.m_dicPD_SD.Values.Count(IsChild) >= JiaZuMa.MostChildren) throw new Refused("子嗣已达上限，需让一位子嗣隐居。");
        int year = (Now - deed.Me.Started) / Year + 1;
        if (Rules.Limits.Ever(deed.Me, DoneToday.Night + wife.n) >= year) throw Rules.Words.No("今年说完了");
        deed.Spend(1);
        Rules.Limits.UseUp(deed.Me, DoneToday.Night + wife.n, year - Rules.Limits.Ever(deed.Me, DoneToday.Night + wife.n));
        int waited = Rules.Limits.Ever(deed.Me, Waited + wife.n);
        Rules.Limits.UseUp(deed.Me, Waited + wife.n);
        if (Manage.Next(0, 100) < BornIn + waited * LikelierEachYear)
        {
            Rules.Limits.UseUp(deed.Me, Waited + wife.n, -waited - 1);
            wife.HuaiYunT = Now + Pregnancy;
            Rules.Chat.AnnounceFamily(deed.Call, deed.Me, Rules.Words.News(Expecting, deed.Person.isFeMale ? deed.Me.Name : wife.n));
        }
        return new() { n = wife.n, hyT = wife.HuaiYunT };
    }

    WS_FreeJZ_HuaiYunT_RC TellDue(Deed deed, WS_FreeJZ_HuaiYunT_C ask) =>
        Wife(deed, ask.n) is { HuaiYunT: not 0 } wife ? new() { n = wife.n, t = wife.HuaiYunT } : throw Rules.Words.No("不在时辰");

    /// <summary>What time has brought to a family: births, and what children of each year ask for.</summary>
    public void Live(Call call, Character who)
    {
        var family = who.Save.m_dicPD_SD.Values;
        if (!family.Any(one => IsBearing(one) || IsChild(one) && (HasIdea(who, one) || HasGrownUp(one)))) return;
        var before = new Ledger(who);
        foreach (var mother in family.Where(IsBearing).ToList()) Bear(call, who, mother);
        foreach (var child in family.Where(IsChild)) Grow(call, who, child);
        before.Tell(call);
        call.Keep(who);
    }

    void Bear(Call call, Character who, PD_SD mother)
    {
        string name = NameFor(who, RandName.SurnameOf(who.Name) ?? mother.n[..1]);
        Rules.Limits.ForgetNamesake(who, name);
        var child = Person(name, 0);
        (child.BirthT, child.m_body, child.m_uXiuZhen) = (mother.HuaiYunT, 0, 0);
        (child.mom, child.dad) = who.Person.isFeMale ? (who.Name, mother.n) : (mother.n, who.Name); // a heroine's husband keeps her date
        child.e = child.preE = mother.e == PD_SD_E.PD_Wife ? PD_SD_E.PD_Son : PD_SD_E.PD_DW; // an heir's brother is born to him as a brother
        mother.HuaiYunT = 0;
        int elder = who.Save.m_dicPD_SD.Values.Count(one => one.mom == who.Name || one.dad == who.Name);
        TakeIn(call, who, child);
        who.Age(Now);
        Rules.Chat.AnnounceFamily(call, who, Rules.Words.InTurn(Born, elder));
        if (call.IsPlayed(who)) call.Tell(who.Account, TextMessages.Said, new() { text = Rules.Words.News(Cries, name) });
    }

    /// <summary>A name for a newborn: new in his house, and as long as there are any, on the whole server.</summary>
    string NameFor(Character parent, string surname)
    {
        var free = RandName.sMaleNames.Select(given => surname + given)
            // Whoever is called otherwise now keeps his face and his years.
            .Where(name => name != parent.Name && !parent.Save.m_dicPD_SD.Values.Any(one => name == one.n || name == one.borthN))
            .OrderBy(_ => Manage.Next(0, int.MaxValue)).ToList();
        return free.Find(name => !IsKnown(name)) ?? free[0];
    }

    /// <summary>Is anybody called so? A child may go out one day, where others live, and is known there by his name.</summary>
    bool IsKnown(string name) =>
        Data.Number($"SELECT (SELECT count(*) FROM person WHERE name = {name}) + (SELECT count(*) FROM character WHERE name = {name})") > 0;

    bool IsBearing(PD_SD one) => one.HuaiYunT != 0 && one.HuaiYunT <= Now;

    /// <summary>One a year, if the last one was taken or he has outgrown it; and another one for what no table has any more.</summary>
    bool HasIdea(Character who, PD_SD child) => child.a != 0 && !ChildMa.GI().Has(child.a) ||
        (child.a == 0 || !ChildMa.GI().Suits(child.a, AgeOf(child))) && AgeOf(child) >= Rules.Limits.Ever(who, Opportunity + child.borthN);

    bool HasGrownUp(PD_SD child) => !child.isChengNian && AgeOf(child) >= Romance.AdultAge;

    void Grow(Call call, Character who, PD_SD child)
    {
        if (HasIdea(who, child))
        {
            child.a = ChildMa.GI().Draw(child, AgeOf(child), who.Save.m_dicPD_SD.Values);
            Rules.Limits.UseUp(who, Opportunity + child.borthN, AgeOf(child) + 1 - Rules.Limits.Ever(who, Opportunity + child.borthN));
        }
        if (!HasGrownUp(child)) return;
        child.isChengNian = true;
        Rules.Chat.AnnounceFamily(call, who, Rules.Words.News(GrownUp, child.n));
    }

    WS_FreePD_SonRC Support(Deed deed, WS_FreePD_SonC ask)
    {
        var child = Child(deed, ask.n);
        if (child.a == 0) throw new Refused("他现在还没有新的机遇。");
        double price = ChildMa.GI().PriceOf(child.a, deed.Person.GetMeiLi());
        if (deed.Person.getLS_Num() < price) return new();
        deed.Pay(price);
        var (row, option) = ChildMa.GI().getCAById(child.a);
        var before = GiftsOf(child);
        ChildMa.GI().RunCA(child.a, child);
        child.a = 0;
        var gained = GiftsOf(child).Zip(before).Where(gift => gift.First.Value > gift.Second.Value).Select(gift => $"{gift.First.Name}+{gift.First.Value - gift.Second.Value:0}");
        deed.TellEnding(child.n, $"{row.r_done[option]}（{child.n} {string.Join("，", gained)}）");
        return new() { b = true };
    }

    static (string Name, double Value)[] GiftsOf(PD_SD one) =>
        [("炼体", one.m_body), ("修真", one.m_uXiuZhen), ("炼体资质", one.b_zz), ("修真资质", one.x_zz), ("魅力", one.m)];

    WS_FreePD_Son_Set_NameRC Rename(Deed deed, WS_FreePD_Son_Set_NameC ask)
    {
        var child = Child(deed, ask.n);
        var family = deed.Save.m_dicPD_SD;
        if (child.n != child.borthN || family.ContainsKey(ask.newN) || !Rules.Names.IsFree(ask.newN) || Rules.Names.IsSomebody(ask.newN) || IsKnown(ask.newN))
            return new() { n = ask.n, newN = ask.newN };
        Replace(deed.Me, ask.n, ask.newN);
        return new() { isSuc = true, n = ask.n, newN = ask.newN };
    }

    WS_FreePD_SonRC LetGo(Deed deed, WS_FreePD_SonC ask)
    {
        var child = Child(deed, ask.n, Romance.AdultAge);
        foreach (var piece in child.m_dicGoods.Values) Gifts.GiveBack(deed.Person, piece); // a hermit needs none of it
        string? post = Data.First($"SELECT pos FROM garrison WHERE c = {deed.Me.Id} AND name = {child.n}", row => row.GetString(0));
        Part(deed.Me, child.n);
        if (post != null) Rules.Sieges.Show(deed, post);
        Rules.Chat.AnnounceFamily(deed.Call, deed.Me, Rules.Words.News("上山隐居", child.n));
        return new() { b = true };
    }

    /// <summary>Somebody of his family goes his own way.</summary>
    public void Part(Character me, string name) => Replace(me, name, null);

    /// <summary>Wherever somebody is known by his name, he has another one; where he has none, his place is free.</summary>
    void Replace(Character me, string name, string? now)
    {
        me.Save.Rename(name, now);
        if (now == null)
        {
            Data.Change($"DELETE FROM garrison WHERE c = {me.Id} AND name = {name}");
            Data.Change($"DELETE FROM debate WHERE c = {me.Id} AND name = {name}");
        }
        else
        {
            Data.Change($"UPDATE garrison SET name = {now} WHERE c = {me.Id} AND name = {name}");
            Data.Change($"UPDATE OR REPLACE debate SET name = {now} WHERE c = {me.Id} AND name = {name}");
        }
        Data.Change($"UPDATE bedroom SET who = {now ?? ""} WHERE c = {me.Id} AND who = {name}");
    }

    /// <summary>The child takes the name and all that there is. The rest of the family are relatives to him: his mother is nobody's bride.</summary>
    WS_FreeFS_ChuanChengRC Inherit(Deed deed, WS_FreeFS_ChuanChengC ask)
    {
        var me = deed.Me;
        if (me.Kind != SaveDataE.YueKa_FS) throw Rules.Words.No("不在时辰");
        var child = Child(deed, ask.n, JiaZuMa.AgeOfHeirs);
        Rules.Runs.ComeHome(deed.Call, me);
        var old = deed.Person;
        var heir = child.toPD(null);
        double stood = XiuLianJingJie.GI().LearntBeforeLast(old.m_uJJ_Idx) + 1; // nobody falls back behind a thunder that his house has stood
        (heir.m_uXiuZhenExp, heir.m_uBodyExp) =
            (Math.Max(Math.Max(heir.m_uXiuZhenExp, old.m_uXiuZhenExp * Kept / 100), Math.Min(old.m_uXiuZhenExp, stood)), Math.Max(heir.m_uBodyExp, old.m_uBodyExp * Kept / 100));
        (heir.m_uTongQian, heir.m_uXingDongLi, heir.m_uJJ_Idx, heir.m_oCH_D, heir.Name, heir.fullName) =
            (old.m_uTongQian, old.m_uXingDongLi, old.m_uJJ_Idx, old.m_oCH_D, old.Name, old.fullName);
        heir.m_sOldName = child.FirstName;
        Character.Bequeath(old, heir);
        Homes.GiveLooks(heir, isFeMale: false, VK_TouXiang.GI().Of(child.borthN, isFeMale: false, AgeOf(child)));
        Part(me, child.n);
        BecomeRelatives(deed.Call, me);
        GoOnAs(old, heir);
        me.Become(heir, child.BirthT);
        Rules.Limits.Succeed(me);
        Succeed(me);
        Rules.Chat.AnnounceFamily(deed.Call, me, Rules.Words.News("换了当家", child.n));
        TellOfPoints(deed.Call, me);
        return new() { sd = me.ToText(Now) };
    }

    /// <summary>What somebody before him has pondered is his as well, but nobody has spent it for him.</summary>
    public void TellOfPoints(Call call, Character heir)
    {
        if (heir.Person.JD_getFree() is > 0 and var points) Rules.Chat.Note(call, heir, Rules.Words.News("点数待加", points));
    }

    /// <summary>He fights and practises with the arts that were in use, and as he went, so does his heir.</summary>
    static void GoOnAs(M_PData old, M_PData heir)
    {
        GoLike(old, heir);
        heir.m_sLastXiuLian = old.m_sLastXiuLian;
        FightLike(old, heir);
    }

    /// <summary>He wears what he has nothing of his own for, and as far as there is room, those who went along go with him.</summary>
    public static void GoLike(M_PData old, M_PData heir)
    {
        foreach (var (slot, gear) in old.m_dicPDED) heir.m_dicPDED.TryAdd(slot, gear);
        var party = heir.getDW();
        foreach (var one in old.getAryDW())
        {
            if (party.Count >= DW_Ma.Most || party.Values.Any(companion => companion.n == one.n)) continue;
            int place = party.ContainsKey("0") ? 1 : 0;
            party.Add($"{place}", new(place, one.id, one.n));
        }
    }

    /// <summary>He uses the arts that the other one used, each where it was.</summary>
    public static void FightLike(M_PData old, M_PData heir)
    {
        foreach (var art in old.m_dicPD_BagWG.Values.SelectMany(arts => arts).Where(art => art is { isEquip: true, Row: not null }))
            heir.learnNewWG(art.Row is not BR_NG, art.lsName, art.idx, heir.getWGData(art.lsName)!.lsLV, ForceIdx: art.Row is not BR_NG);
    }
}

/// <summary>Those whom somebody may meet and marry, with their ages.</summary>
sealed class Suitors
{
    public Dictionary<string, int> 名单 = [], 良人 = [];

    /// <summary>Whom a hero may meet, or a heroine.</summary>
    public Dictionary<string, int> For(M_PData person) => person.isFeMale ? 良人 : 名单;
}

/// <summary>How the story of the girl at the river ends.</summary>
sealed class AtTheRiver
{
    [Newtonsoft.Json.JsonProperty("河湾渡结局-未婚配")] public string[] AsNeighbour = [];
    [Newtonsoft.Json.JsonProperty("河湾渡结局-婚后添笔")] public string[] AsWife = [];
}
