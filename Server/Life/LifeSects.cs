/*
 * Keeps the sects in the tables sect, sect_member, sect_skill and sect_ban, and answers what
 * people ask of them: founding, joining, offices, study, lessons, gifts and growth. A handler that
 * acts for a member starts with Mine, or with Led where only the head or his deputy may act; both
 * go through Find, which first settles the nights since the sect was last looked after. Nothing
 * runs at midnight, so the first such request of a day does that work. Sect and Member are
 * snapshots: changes go to the tables by SQL, and whoever needs the new numbers has to read again.
 * Checks come before the changes they guard, and a refusal is thrown as Refused. Only the prices
 * told for an expansion are held in memory.
 */
using System.Globalization;

namespace Varnok.Server;

/// <summary>Sects. What belongs to one is its own: stones, energy (灵气), development (发展度), skills.</summary>
sealed class LifeSects : LifeRoom
{
    /// <summary>
    /// Energy grows with the level: at level 3 a hall holds 3000 and gathers 300 a night, so an
    /// empty one is full after ten nights. MostNights limits how many missed nights are made up,
    /// and is also the month after which HandOver replaces a head.
    /// </summary>
    const int Highest = 10, Seats = ZM_BaseInfo.PerLevel, EnergyPerLevel = 1000, NightPerLevel = 100, MostNights = 30;
    /// <summary>
    /// Banned and New are spans in the unit of Now, so they can be added to it or compared with a
    /// difference of two moments. StonesToGrow and DevToGrow are multiplied by the present level,
    /// not by the next one.
    /// </summary>
    const int StonesToGrow = 500, DevToGrow = 200, Page = 10, Banned = 5 * Day, New = 3 * Day,
        HelpsDev = 2;
    const float RateOfNew = 1.5f;
    internal const string None = "你还没有宗门。";
    const string NotYours = "只有宗主和副宗主可以这样做。",
        NotBelow = "椅子比你低的，你才搬得动。", NoEnergy = "宗门灵气值不足。",
        NoStones = "宗门灵石不足。", NoSect = "没有这个ID的宗门。先看看有哪几家，点开一家就能加入。", NoMember = "宗里没有这个人。他得先拜进来。";

    /// <summary>
    /// For each character the level of his sect when he was last told the price of an expansion.
    /// Expand compares it with the present level. It isn't stored, so after a restart he has to ask
    /// for the price again.
    /// </summary>
    readonly Dictionary<int, int> told = [];

    public LifeSects(Rules rules, Answers answers) : base(rules, answers)
    {
        On(SectMessages.Found, Found);
        On(SectMessages.GoIn, GoIn);
        On(SectMessages.Look, Look);
        On(SectMessages.Appoint, Appoint);
        On(SectMessages.NameOf, NameOf);
        On(SectMessages.Join, Join);
        On(SectMessages.Members, Members);
        On(SectMessages.Hall, Hall);
        On(SectMessages.Study, Study);
        On(SectMessages.Learn, Learn);
        On(SectMessages.Donate, Donate);
        On(SectMessages.Leave, Leave);
        On(SectMessages.Expand, Expand);
        On(SectMessages.SetThreshold, SetThreshold);
    }

    /// <summary>
    /// Its house stands by itself; whoever wants to join or leave asks at home. What the boards lead to can be read anywhere.
    /// </summary>
    protected override string? WhyNot(Character me, Request question) =>
        question == SectMessages.Look || question == SectMessages.Members ? null
            : !IsAbove(me) ? OnlyAbove : IsAtHome(me) || Text(me.Place) == LiLianMa.Sect ? null : OnlyAtHome;

    /// <summary>
    /// One row as it was when read. Day is the last day up to which its nights have been counted,
    /// not the day of its founding.
    /// </summary>
    sealed record Sect(int Id, string Name, double Stones, int Energy, int Development, int Level, string Study, int Threshold, int Day)
    {
        public int MostEnergy => EnergyPerLevel * Level;
        public int MostMembers => Seats * Level;
    }

    /// <summary>
    /// Id is the character, not the account. Office is 0 for the head, 1 for the deputy, higher
    /// numbers for lower chairs and null for a plain member. Contribution is what he can still
    /// spend (gx); gx_all, by which members are ranked, isn't lowered when he pays.
    /// </summary>
    sealed record Member(int Id, int? Office, int Since, int Contribution);

    /// <summary>The sect of somebody; 0 for none.</summary>
    public int Of(Character who) => Data.Number($"SELECT sect FROM sect_member WHERE c = {who.Id}");

    /// <summary>When he joined it.</summary>
    public int Since(Character who) => Data.Number($"SELECT since FROM sect_member WHERE c = {who.Id}");

    /// <summary>
    /// The day's first look brings the sect up to date, later ones return at once. It is read a
    /// second time because PassNights writes to the table and leaves the record as it was. That
    /// second read finds it, since handing over changes offices and removes no member.
    /// </summary>
    Sect Find(Deed deed, int id)
    {
        var sect = Read(id) ?? throw new Refused(NoSect);
        if (sect.Day == Rules.Clock.Today) return sect;
        PassNights(sect);
        HandOver(deed, sect);
        return Read(id)!;
    }

    /// <summary>
    /// A sect without members counts as none, even while its row is still kept for a war (see
    /// Dissolve).
    /// </summary>
    Sect? Read(int id) => Data.First($"""
        SELECT id, name, stones, energy, dev, lv, study, min_ft, day FROM sect
        WHERE id = {id} AND EXISTS (SELECT 1 FROM sect_member WHERE sect = {id})
        """, row =>
        new Sect(
            row.GetInt32(0), row.GetString(1), row.GetDouble(2), row.GetInt32(3), row.GetInt32(4),
            row.GetInt32(5), row.GetString(6), row.GetInt32(7), row.GetInt32(8)));

    /// <summary>
    /// Takes the id of a character; for the number of an account there is Colleague. Null means
    /// that he is in no sect.
    /// </summary>
    Member? MemberOf(int character) => Data.First(
        $"SELECT c, office, since, gx FROM sect_member WHERE c = {character}",
        row => new Member(row.GetInt32(0), row.IsDBNull(1) ? null : row.GetInt32(1), row.GetInt32(2), row.GetInt32(3)));

    (Sect Sect, Member Me) Mine(Deed deed)
    {
        // Find has to run before MemberOf, and a tuple is evaluated from left to right: if the
        // sect is handed over in this very call, his new office is already seen, and Led judges
        // him by it.
        if (Of(deed.Me) is not (> 0 and var id)) throw new Refused(None);
        return (Find(deed, id), MemberOf(deed.Me.Id)!);
    }

    /// <summary>Somebody is here today, whatever he does: his sect counts the days without him.</summary>
    public void Sees(int account) => Data.Change($"""
        UPDATE sect_member SET seen = {Rules.Clock.Today}
        WHERE seen <> {Rules.Clock.Today} AND c IN (SELECT id FROM character WHERE account = {account})
        """);

    /// <summary>Is he the head of his sect, or its deputy?</summary>
    public bool IsLedBy(Character who) => MemberOf(who.Id) is { Office: 0 or 1 };

    /// <summary>Those who have always lived here lead his sect. They enter it for no war.</summary>
    public bool IsPeaceful(Character who) => Of(who) is > 0 and var sect && IsOfNatives(sect);

    /// <summary>
    /// Counts heads and deputies whose account has issued &gt; 0, and is true if there are none.
    /// Plain members don't matter, because a null office fails the comparison; a single such deputy
    /// is enough to make it false.
    /// </summary>
    bool IsOfNatives(int sect) => Data.Number($"""
        SELECT count(*) FROM sect_member JOIN character ON character.id = c JOIN account ON account.id = character.account
        WHERE sect = {sect} AND office <= 1 AND issued > 0
        """) == 0;

    (Sect Sect, Member Me) Led(Deed deed) => Mine(deed) is { Me.Office: 0 or 1 } mine ? mine : throw new Refused(NotYours);

    WS_NormalRC GoIn(Deed deed)
    {
        Mine(deed); // whoever has none is refused
        return new();
    }

    // Its nights: energy gathers, and the study goes on with it.

    void PassNights(Sect sect)
    {
        // Level and study are taken once for the whole stretch of nights: each missed night is
        // reckoned as if both had been the same then as now.
        int energy = sect.Energy, nightly = NightPerLevel * sect.Level;
        bool isOwnWay = sect.Study.Length == 0 && IsOfNatives(sect.Id);
        string study = isOwnWay ? WeakestCraft(sect) : sect.Study;
        var skill = study.Length > 0 ? ZM_Skill_Ma.GI().getDByName(study) : null;
        // Without a row this is level 0 and progress 0, and the update at the end then touches
        // nothing.
        var (lv, progress) = Data.All(
            $"SELECT lv, progress FROM sect_skill WHERE sect = {sect.Id} AND name = {study}",
            row => (row.GetInt32(0), row.GetInt32(1)))
            .FirstOrDefault();
        // After 45 days away only 30 nights are made up. The other 15 are lost, since the day is
        // set to today all the same.
        for (int night = Math.Min(MostNights, Rules.Clock.Today - sect.Day); night > 0; night--)
        {
            // Example at level 2 (room for 2000, 200 a night) with 1900 in the hall: 2100 are
            // gathered and 2000 kept. A chosen study takes 200 of these and leaves 1800. Natives
            // on their own way study only with the 100 that found no room, and their hall stays
            // full.
            int gathered = energy + nightly;
            energy = Math.Min(sect.MostEnergy, gathered);
            // A skill that has reached what the sect's level allows takes no more energy, but the
            // hall goes on filling through the remaining nights.
            if (skill == null || lv >= skill.getMaxLV(sect.Level)) continue;
            int used = isOwnWay ? gathered - energy : Math.Min(energy, nightly);
            if (!isOwnWay) energy -= used;
            // One night can lift a skill by several levels. The body runs before lv++, so the cost
            // of the level just completed is taken off, and the rest counts towards the next.
            for (progress += used; lv < skill.getMaxLV(sect.Level) && progress >= skill.getMaxExp(lv); lv++) progress -= skill.getMaxExp(lv);
        }
        // Storing today's date is what keeps the same nights from being counted twice.
        Data.Change($"UPDATE sect SET energy = {energy}, day = {Rules.Clock.Today} WHERE id = {sect.Id}");
        if (skill != null)
            Data.Change($"UPDATE sect_skill SET lv = {lv}, progress = {progress} WHERE sect = {sect.Id} AND name = {study}");
    }

    /// <summary>
    /// Nobody tells those who have always lived here what to study: what their hall can't hold goes into the craft that they know least of, so
    /// that whoever learns from them has something before him.
    /// </summary>
    string WeakestCraft(Sect sect) =>
        Data.All($"SELECT name FROM sect_skill WHERE sect = {sect.Id} ORDER BY lv, name", row => row.GetString(0))
            .Find(name => ZM_Skill_Ma.GI().getDByName(name) is { type: "生活" }) ?? "";

    /// <summary>
    /// A head who hasn't been here for a month makes room for his deputy. If he has none, or that one is away too, it is whoever sits
    /// highest, and among equals whoever has given most: nobody else could appoint him. Those who have always lived here stay.
    /// </summary>
    void HandOver(Deed deed, Sect sect)
    {
        // On day 100 the limit is day 70: a head last seen on day 69 gives way, one seen on day 70
        // stays. The successor must have been seen since then, so he can't be the same person. A
        // null office is sorted as ZM_PD_BaseC.Count, which puts plain members behind those who
        // have a chair.
        int month = Rules.Clock.Today - MostNights,
            head = Data.Number($"""
                SELECT c FROM sect_member JOIN character ON character.id = c JOIN account ON account.id = character.account
                WHERE sect = {sect.Id} AND office = 0 AND seen < {month} AND issued > 0
                """),
            next = Data.Number(
                $"SELECT c FROM sect_member WHERE sect = {sect.Id} AND seen >= {month} ORDER BY ifnull(office, {ZM_PD_BaseC.Count}), gx_all DESC, since LIMIT 1");
        // Either the head was here lately, is a native or is missing, or nobody else has been here
        // who could follow him. Then all stays as it is, and the next day asks again.
        if (head == 0 || next == 0) return;
        // The old head becomes a plain member and doesn't change places with his deputy.
        Data.Change($"UPDATE sect_member SET office = NULL WHERE c = {head}");
        Data.Change($"UPDATE sect_member SET office = 0 WHERE c = {next}");
        TellSeat(deed, sect, head, null);
        TellSeat(deed, sect, next, ZM_PD_BaseC.Head);
    }

    /// <summary>Somebody has another chair in his sect, or none.</summary>
    void TellSeat(Deed deed, Sect sect, int member, string? title) =>
        Inform(deed, member, title != null ? $"【{sect.Name}】给了你一把椅子：{title}。" : $"【{sect.Name}】把你的椅子搬走了。");

    /// <summary>Somebody hears where he stands with his sect. From then on he is offered what belongs to it: he may be in its hall.</summary>
    void Inform(Deed deed, int member, string news, bool isOverPage = false)
    {
        var who = Rules.Characters.Find(member)!;
        Rules.Limits.Tell(deed.Call, who, isAsked: true);
        Rules.Chat.Inform(deed.Call, who, news, isOverPage);
    }

    // Coming and going.

    WS_NormalRC Found(Deed deed, WS_ZM_CreateC ask)
    {
        const int shortest = 2, longest = 6;
        string name = ask.name.Trim();
        if (Of(deed.Me) > 0) throw new Refused("你已经有宗门了。");
        // Counted after trimming, and both limits are allowed: two to six characters.
        if (name.Length is < shortest or > longest || !name.All(Names.IsPlain)) throw Rules.Words.No("名字不行", Numerals.Count(shortest), Numerals.Of(longest));
        // All rows are compared, also those of dissolved sects that are kept for a war. That is
        // why Dissolve renames them.
        if (Data.All($"SELECT name FROM sect", row => row.GetString(0)).Exists(other => Names.AreAlike(name, other)))
            throw Rules.Words.No("重名");
        if (deed.Me.Realm < SectMessages.LeastRealm) throw Rules.Words.No("境界不足");
        deed.Pay(SectMessages.PriceOfSect);
        // Only name and day are given; level, stores and threshold begin with the defaults of the
        // table. Until Enter has added the founder, Read wouldn't find this sect.
        int id = Data.Add($"INSERT INTO sect (name, day) VALUES ({name}, {Rules.Clock.Today})");
        Enter(deed.Me, id, office: 0);
        Rules.Limits.Renew(deed.Me.Id);
        return new();
    }

    /// <summary>A sect of people who have always belonged to it. It knows something of everything, and there is room for newcomers.</summary>
    public void Settle(string name, IReadOnlyList<int> members)
    {
        while (Data.Number($"SELECT count(*) FROM sect WHERE name = {name}") > 0) name = "新" + name;
        // One level more than the full groups of Seats, so at least one place is free even when
        // the members fill their groups exactly. The hall starts with all the energy that it can
        // hold.
        int level = (members.Count / Seats) + 1,
            id = Data.Add($"INSERT INTO sect (name, lv, energy, day) VALUES ({name}, {level}, {EnergyPerLevel * level}, {Rules.Clock.Today})");
        for (int i = 0; i < members.Count; i++)
        {
            // The first members take the places in the order of the list, the others stay without
            // a chair. Several places can share a title, so the number of a place isn't yet an
            // office: the office is the position of its title in Titles.
            int? office = i < ZM_PD_BaseC.Count ? ZM_PD_BaseC.Titles.ToList().IndexOf(ZM_PD_BaseC.getS(i)) : null;
            Data.Change(
                $"INSERT INTO sect_member (c, sect, office, since, seen) VALUES ({members[i]}, {id}, {office}, {Now}, {Rules.Clock.Today})");
        }
        // The first skill of the lowest listed grade asked for here, one for each kind of art.
        // First throws if the table has none of a kind.
        var arts = ManageExplains.ArtTypes.Select(type => ZM_Skill_Ma.GI().getListType(type, "人阶").First().name);
        foreach (string skill in (string[])["种植", "挖矿", "炼器", .. arts])
            Data.Change($"INSERT INTO sect_skill (sect, name, lv) VALUES ({id}, {skill}, {level})");
    }

    /// <summary>
    /// Checks nothing. Found and Join have to make sure beforehand that he is in no sect and that
    /// there is room.
    /// </summary>
    void Enter(Character who, int sect, int? office = null)
    {
        Data.Change(
            $"INSERT INTO sect_member (c, sect, office, since, seen) VALUES ({who.Id}, {sect}, {office}, {Now}, {Rules.Clock.Today})");
        Rules.Boards.HearOfSects();
    }

    int Count(int sect) => Data.Number($"SELECT count(*) FROM sect_member WHERE sect = {sect}");

    /// <summary>
    /// With isCheck he only learns whether he would be taken. Both ways pass the same checks, so
    /// what was allowed a moment ago may still be refused when he really joins.
    /// </summary>
    WS_ZM_JoinRC Join(Deed deed, WS_ZM_JoinC ask)
    {
        if (Of(deed.Me) > 0) throw new Refused("你已经有宗门了。");
        var sect = Find(deed, ask.zm_id);
        // Without a ban the query gives 0, which makes the wait negative.
        int wait = Data.Number($"SELECT until FROM sect_ban WHERE c = {deed.Me.Id} AND sect = {sect.Id}") - Now;
        // Rounded up to whole days: one moment more than a day is announced as two, and the last
        // moment still as one.
        if (wait > 0) throw new Refused($"5天内无法再次加入该宗门。天是真的天，还差{Numerals.Count((wait + Clock.Day - 1) / Clock.Day)}天。");
        if (Count(sect.Id) >= sect.MostMembers) throw Rules.Words.No("人数已满");
        // A threshold of 0 lets everybody in. Otherwise his strength must be above it; equal isn't
        // enough.
        if (sect.Threshold > 0 && deed.Person.getSumFT(true) <= sect.Threshold) throw new Refused("战力不足。");
        if (!ask.isCheck)
        {
            Enter(deed.Me, sect.Id);
            Rules.Limits.Renew(deed.Me.Id);
            Rules.Chat.AnnounceSect(deed.Call, sect.Id, Rules.Words.News("宗门收人", deed.Me.Name));
        }
        return new() { isCheck = ask.isCheck, name = sect.Name };
    }

    /// <summary>
    /// Two requests in one: with isZhuChu an officer sends away the account in ask.id, without it
    /// the asker himself goes and ask.id isn't used to find anybody.
    /// </summary>
    WS_ZM_LeaveRC Leave(Deed deed, WS_ZM_LeaveC ask)
    {
        if (!ask.isZhuChu && !IsOffered(deed.Me, "free_退出宗门")) throw new Refused(OnlyAtHome); // he would stand in the hall of a sect that isn't his
        var (sect, me) = ask.isZhuChu ? Led(deed) : Mine(deed);
        var leaving = ask.isZhuChu ? Colleague(sect, ask.id) : me;
        // A comparison with null is false, so a plain member can be sent away by either officer. A
        // deputy (1) can send away office 2, but neither the head nor another deputy.
        if (ask.isZhuChu && (leaving.Id == me.Id || leaving.Office <= me.Office)) throw new Refused(NotBelow);
        // Counted before the row is deleted. A head may go only if he is the last one, and then
        // the sect is dissolved with him.
        bool isLast = Count(sect.Id) == 1;
        if (leaving.Office == 0 && !isLast) throw new Refused(SectMessages.NeedsHeir);
        Data.Change($"DELETE FROM sect_member WHERE c = {leaving.Id}");
        Rules.Boards.HearOfSects();
        Rules.Limits.Renew(leaving.Id);
        // The ban holds for this sect alone, and just as much for somebody who left of his own
        // will.
        Data.Change($"INSERT OR REPLACE INTO sect_ban (c, sect, until) VALUES ({leaving.Id}, {sect.Id}, {Now + Banned})");
        if (isLast) Dissolve(sect);
        else Rules.Chat.AnnounceSect(deed.Call, sect.Id, Rules.Words.News(ask.isZhuChu ? "宗门逐人" : "宗门走人", NameOf(leaving.Id)));
        // Looked up now, used only after the call. If the account isn't found then, there is
        // nothing to mark as read.
        int gone = Rules.Characters.Find(leaving.Id)!.Account;
        deed.Call.After(() => Rules.Find(gone)?.News.Add(ChatMode.ZongMen, Now)); // what he hasn't read there he can't read any more
        if (ask.isZhuChu) Inform(deed, leaving.Id, $"【{sect.Name}】把你的腰牌收回去了。", isOverPage: true);
        return new() { isZhuChu = ask.isZhuChu, id = ask.id };
    }

    /// <summary>Nobody is left. Whoever fought for it still has his prize before him: until then the boards know what it was called.</summary>
    void Dissolve(Sect sect)
    {
        // The number of deleted rows tells whether a war still refers to it: 0 means that the row
        // had to stay.
        if (Data.Change($"DELETE FROM sect WHERE id = {sect.Id} AND NOT EXISTS (SELECT 1 FROM war WHERE sect = {sect.Id})") > 0) return;
        // The first round finds the sect's own row, so at least one suffix is added; a second one
        // follows if that name is taken too.
        string name = sect.Name;
        while (Data.Number($"SELECT count(*) FROM sect WHERE name = {name}") > 0) name += "（散）"; // its own is free again
        Data.Change($"UPDATE sect SET name = {name} WHERE id = {sect.Id}");
    }

    string NameOf(int character) => Data.First($"SELECT name FROM character WHERE id = {character}", row => row.GetString(0)) ?? "";

    /// <summary>
    /// Turns the number of an account, which is what a game sends, into a member of this very sect.
    /// An account that has nobody in it is refused, so no officer reaches into another sect.
    /// </summary>
    Member Colleague(Sect sect, int account) =>
        MemberOf(
            Data.Number($"SELECT c FROM sect_member JOIN character ON character.id = c WHERE sect = {sect.Id} AND account = {account}"))
            ?? throw new Refused(NoMember);

    // Offices.

    /// <summary>Whom one means by a number. Whoever can't have that office is named to nobody: he would be asked for the price first.</summary>
    WS_ZM_GetNameRC NameOf(Deed deed, WS_ZM_GetNameC ask)
    {
        var (sect, me) = Led(deed);
        var other = Colleague(sect, ask.id);
        // Called only for its refusals; the office it returns isn't needed here.
        OfficeFor(sect, me, other, ask.idx);
        return new() { nick = NameOf(other.Id), id = ask.id, idx = ask.idx };
    }

    /// <summary>
    /// With isPre any member just gets the present state. Otherwise isRenM decides between giving a
    /// chair and taking one away, and both need an officer.
    /// </summary>
    WS_ZM_RenMianRC Appoint(Deed deed, WS_ZM_RenMianC ask)
    {
        var (sect, me) = ask.isPre ? Mine(deed) : Led(deed);
        if (!ask.isPre)
        {
            var other = Colleague(sect, ask.id);
            if (ask.isRenM) GiveOffice(deed, sect, me, other, ask.idx);
            else
            {
                // Asked first so that a head who wants to step down hears that he needs an heir;
                // the next line would refuse him too, but with the wrong reason.
                if (other.Office == 0 && other.Id == me.Id) throw new Refused(SectMessages.NeedsHeir);
                if (other.Office <= me.Office) throw new Refused(NotBelow);
                Data.Change($"UPDATE sect_member SET office = NULL WHERE c = {other.Id}");
            }
            // His own offers may have changed as well: if he made somebody else head, he has just
            // lost his office.
            Rules.Limits.Renew(me.Id);
            TellSeat(deed, sect, other.Id, ask.isRenM ? ZM_PD_BaseC.getS(ask.idx) : null);
        }
        // Read again for the reply, since the snapshot is from before the change.
        return new() { isPre = ask.isPre, isRenM = ask.isRenM, zm_rc = Info(Find(deed, sect.Id)) };
    }

    /// <summary>Whoever becomes head takes the place of the one who appoints him.</summary>
    void GiveOffice(Deed deed, Sect sect, Member me, Member other, int place)
    {
        // All refusals about rank and room come before the price is paid.
        int office = OfficeFor(sect, me, other, place);
        deed.Pay(SectMessages.PriceOfOffice);
        // OfficeFor lets office 0 through only if the giver holds it, so clearing his row leaves
        // exactly one of the two as head.
        if (office == 0) Data.Change($"UPDATE sect_member SET office = NULL WHERE c = {me.Id}");
        Data.Change($"UPDATE sect_member SET office = {office} WHERE c = {other.Id}");
    }

    /// <summary>The office to which a place in the list belongs, if somebody can have it from whoever gives it.</summary>
    int OfficeFor(Sect sect, Member me, Member other, int place)
    {
        // The place comes from the request and is used as an index by getS, so its range is
        // checked first.
        if (place < 0 || place >= ZM_PD_BaseC.Count) throw Rules.Words.No("找不到人");
        string title = ZM_PD_BaseC.getS(place);
        int office = ZM_PD_BaseC.Titles.ToList().IndexOf(title);
        if (me.Office == 0 && other.Id == me.Id) throw new Refused(SectMessages.NeedsHeir);
        // A head (0) can give every office, his own included; a deputy (1) can give only 2 and
        // above. Whoever receives it must sit below the giver, and a plain member does, as a
        // comparison with null is false.
        if (office <= me.Office && !(office == 0 && me.Office == 0) || other.Office <= me.Office) throw new Refused(NotBelow);
        if (other.Office == office) throw new Refused($"这样的椅子{NameOf(other.Id)}已经坐着一把了。");
        // Office 0 needs no count, because the giver vacates it himself in GiveOffice.
        if (office > 0
            && Data.Number($"SELECT count(*) FROM sect_member WHERE sect = {sect.Id} AND office = {office}") >= ZM_PD_BaseC.Places(title))
            throw Rules.Words.No("人数已满");
        return office;
    }

    WS_ZM_ChaKanRC Look(Deed deed, WS_ZM_ChaKanC ask)
    {
        // Read comes before Find to give this reason instead of the general one. A checkID of 0
        // means the asker's own sect.
        if (ask.checkID != 0 && Read(ask.checkID) == null) throw new Refused("这家散了，匾已经摘了。"); // he has tapped it on a board
        var sect = ask.checkID == 0 ? Mine(deed).Sect : Find(deed, ask.checkID);
        // canJoin tells only that he has no sect and stands where he may ask. Ban, room and
        // threshold are left to Join.
        return new() { zm_rc = Info(sect), min_ft = sect.Threshold, canJoin = Of(deed.Me) == 0 && WhyNot(deed.Me, SectMessages.Join) == null };
    }

    ZM_BaseInfoRC Info(Sect sect)
    {
        var info = new ZM_BaseInfoRC
        {
            zm_name = sect.Name,
            yx_name = sect.Study,
            ls = sect.Stones,
            numPD = Count(sect.Id),
            lv = sect.Level,
            lq = sect.Energy,
            zm_id = sect.Id,
            fzd = sect.Development,
        };
        // Sorted by office and then by time of joining, so titles enter the dictionary from the
        // highest down, and whoever came first stands first under his title. Plain members are
        // left out, which also keeps GetInt32 from meeting a null.
        foreach (var (office, holder) in Data.All($"""
            SELECT office, account, power, name FROM sect_member JOIN character ON character.id = c
            WHERE sect = {sect.Id} AND office IS NOT NULL ORDER BY office, since
            """, row => (row.GetInt32(0), new ZM_BaseInfoOne { id = row.GetInt32(1), ft = row.GetInt32(2), name = row.GetString(3) })))
            G_Fun.getAddListT4Dic(info.dicHX_PD, ZM_PD_BaseC.Titles[office], holder);
        return info;
    }

    WS_ZM_AllPD_RC Members(Deed deed, WS_ZM_AllPD_C ask)
    {
        int page = Math.Max(1, ask.page);
        // Being head somewhere isn't enough: it has to be the sect he looks at. Only then is he
        // shown how many days each member has been away; others get 0.
        bool isHead = Of(deed.Me) == ask.zm_id && MemberOf(deed.Me.Id)?.Office == 0;
        return new()
        {
            page = page,
            isZongZhu = isHead,
            list = Rows(page, Data.All($"""
                SELECT name, power, gx, gx_all, account, seen FROM sect_member JOIN character ON character.id = c WHERE sect = {ask.zm_id}
                ORDER BY gx_all DESC, c LIMIT {Page} OFFSET {(page - 1) * Page}
                """, row => new WS_ZM_AllPD_One
            {
                nick = row.GetString(0),
                ft = row.GetInt32(1),
                gx = row.GetInt32(2),
                max_gx = row.GetInt32(3),
                id = row.GetInt32(4),
                loginDay = isHead ? Rules.Clock.Today - row.GetInt32(5) : 0
            })),
        };
    }

    // What it learns and teaches.

    OrderedDictionary<string, ZM_SkillC> Skills(Sect sect)
    {
        var skills = new OrderedDictionary<string, ZM_SkillC>();
        foreach (var skill in Data.All(
                $"SELECT name, lv, progress FROM sect_skill WHERE sect = {sect.Id}",
                row => new ZM_SkillC { name = row.GetString(0), lv = row.GetInt32(1), propress = row.GetInt32(2) }))
            skills[skill.name] = skill;
        return skills;
    }

    /// <summary>
    /// Holds for the first three days after joining, for deputies too, since only office 0 is
    /// excluded. The same rate goes to the hall's display and into both prices in Learn, so they
    /// have to agree.
    /// </summary>
    float RateOf(Member member) => Now - member.Since < New && member.Office != 0 ? RateOfNew : 1; // nobody is new in a house that he leads

    WS_ZM_WuDaoListRC Hall(Deed deed, WS_ZM_WuDaoListC ask)
    {
        var (sect, me) = Mine(deed);
        return new()
        {
            dic = Skills(sect),
            ls = (int)sect.Stones,
            lq = sect.Energy,
            gx = me.Contribution,
            max_lq = sect.MostEnergy,
            lv = sect.Level,
            yx_name = sect.Study,
            isLearn = ask.isLearn,
            rate = RateOf(me),
        };
    }

    /// <summary>
    /// Three cases: isQX clears the study, a skill that the sect already has becomes its study for
    /// nothing, and an unknown one is bought at level 1. Buying doesn't select it; that takes a
    /// second request.
    /// </summary>
    WS_ZM_YanXiRC Study(Deed deed, WS_ZM_YanXiC ask)
    {
        var (sect, _) = Led(deed);
        var reply = new WS_ZM_YanXiRC { isQX = ask.isQX };
        if (ask.isQX) Data.Change($"UPDATE sect SET study = '' WHERE id = {sect.Id}");
        else if (ZM_Skill_Ma.GI().getDByName(ask.name) is not { type: not "战斗" } skill) throw Rules.Words.No("找不到人");
        else if (Skills(sect).ContainsKey(skill.name)) Data.Change($"UPDATE sect SET study = {skill.name} WHERE id = {sect.Id}");
        else
        {
            int price = skill.getStudyLS();
            if (sect.Stones < price) throw new Refused(NoStones); // in the order in which its hall tells what it lacks
            if (sect.Energy < price) throw new Refused(NoEnergy);
            // The pieces come from the officer who asks, while stones and energy come from the
            // sect.
            if (skill.is_zm_sp) deed.Hand(skill.name + "碎片", ZM_SkillOneD.PiecesForSect);
            // The balances are tested once more inside the update, so both are taken together or
            // not at all, and neither falls below zero.
            if (Data.Change(
                    $"UPDATE sect SET stones = stones - {price}, energy = energy - {price} WHERE id = {sect.Id} AND stones >= {price} AND energy >= {price}") == 0)
                throw new Refused(NoStones);
            Data.Change($"INSERT INTO sect_skill (sect, name, lv) VALUES ({sect.Id}, {skill.name}, 1)");
            Rules.Boards.HearOfSects();
            reply.isFlush = true;
        }
        // The snapshot still has the stores from before the purchase.
        var now = Read(sect.Id)!;
        (reply.ls, reply.lq) = ((int)now.Stones, now.Energy);
        return reply;
    }

    /// <summary>
    /// A lesson has up to four costs: his contribution, his own stones, pieces for some skills, and
    /// energy of the sect, as much as the contribution. An empty name or his own means himself, any
    /// other name a companion.
    /// </summary>
    WS_ZM_XueXiRC Learn(Deed deed, WS_ZM_XueXiC ask)
    {
        var (sect, me) = Mine(deed);
        var companion = ask.pd_name.Length == 0 || ask.pd_name == deed.Me.Name ? null : deed.Companion(ask.pd_name);
        if (companion != null && deed.Person.getAryDW().TrueForAll(one => one.n != ask.pd_name)) throw Rules.Words.No("对方不在");
        // For a companion this is a person made to be examined. The lesson itself goes to the
        // companion further down.
        var learner = companion?.toPD(deed.Person) ?? deed.Person;
        if (ZM_Skill_Ma.GI().getDByName(ask.name) is not { } skill || companion != null && !ManageExplains.ArtTypes.Contains(skill.type)) throw new Refused(SectLesson.Unknown);
        int lv = learner.getWGData(ask.name)?.lsLV ?? learner.getZM_SK_LV(ask.name);
        // A skill that the sect doesn't have counts as level 0 there. WhyNot gives null if nothing
        // stands against the lesson.
        if (SectLesson.WhyNot(lv, Skills(sect).GetValueOrDefault(ask.name)?.lv ?? 0) is { } why) throw new Refused(why);
        if (SectLesson.IsTooHigh(skill, lv, learner)) throw Rules.Words.No("境界不足");
        int contribution = skill.getLearnGX(lv, RateOf(me));
        // Test and payment are one statement: no changed row means that he had too little.
        if (Data.Change($"UPDATE sect_member SET gx = gx - {contribution} WHERE c = {me.Id} AND gx >= {contribution}") == 0)
            throw new Refused("贡献不足。"); // in the order in which the hall tells what he lacks
        deed.Pay(skill.getLearnLS(lv, RateOf(me)));
        // One piece for the first lesson (lv 0), four for the step from level 3 to 4.
        if (skill.is_zm_sp) deed.Hand(ask.name + "碎片", lv + 1);
        if (Data.Change($"UPDATE sect SET energy = energy - {contribution} WHERE id = {sect.Id} AND energy >= {contribution}") == 0)
            throw new Refused(NoEnergy);
        if (companion == null) SectLesson.Take(learner, ask.name);
        else SectLesson.Take(companion, ask.name);
        return new() { lq = sect.Energy - contribution, gx = me.Contribution - contribution };
    }

    // What it lives on.

    WS_ZM_JuanXianRC Donate(Deed deed, WS_ZM_JuanXianC ask)
    {
        var sect = Mine(deed).Sect;
        if (ask.num < SectMessages.LeastGift) throw new Refused(SectMessages.TooLittle);
        // The limit is for a day, not for a gift: what he has given today already makes the room
        // smaller.
        int room = SectMessages.RoomForGifts(Rules.Limits.Today(deed.Me, DoneToday.Given));
        if (ask.num > room) throw Rules.Words.No("捐够了", SectMessages.MostGifts, room);
        Rules.Limits.Use(deed.Me, DoneToday.Given, ask.num);
        deed.Pay(ask.num);
        int thanks = ask.num / SectMessages.StonesForThanks;
        // Whole numbers, so remainders are dropped: 120 stones bring 2 development, and fewer than
        // 50 bring none.
        Strengthen(deed, sect, ask.num, thanks, ask.num / 50);
        return new() { ls = ask.num, gx = thanks };
    }

    /// <summary>
    /// The contribution is credited twice, to the member and as energy to the hall, where anything
    /// above MostEnergy is lost: at level 2, 1990 and 30 make 2000.
    /// </summary>
    void Strengthen(Deed deed, Sect sect, int stones, int contribution, int development)
    {
        Data.Change(
            $"UPDATE sect SET stones = stones + {stones}, energy = min({sect.MostEnergy}, energy + {contribution}), dev = dev + {development} WHERE id = {sect.Id}");
        Data.Change($"UPDATE sect_member SET gx = gx + {contribution}, gx_all = gx_all + {contribution} WHERE c = {deed.Me.Id}");
        TellOfficers(deed, sect);
    }

    /// <summary>Its officers see at once whether it has what it takes to grow: they may be waiting for it.</summary>
    void TellOfficers(Deed deed, Sect sect)
    {
        // Head and deputy only; a null office fails the test. Renew is done for those who are away
        // too, but only those who are here can be told.
        foreach (int officer in Data.All($"SELECT c FROM sect_member WHERE sect = {sect.Id} AND office < 2", row => row.GetInt32(0)))
        {
            Rules.Limits.Renew(officer);
            if (Rules.Characters.Here(officer) is { } here) Rules.Limits.Tell(deed.Call, here);
        }
    }

    /// <summary>
    /// Read is enough, without settling the nights, because growth depends on stones and
    /// development and not on energy. Without a sect nothing is found, and the answer is false.
    /// </summary>
    public bool CanGrow(Character who) => Read(Of(who)) is { } sect && sect.Level < Highest && HasSavedEnough(sect);

    /// <summary>
    /// From level 3 to 4 it takes 1500 stones and 600 development, both at once.
    /// </summary>
    static bool HasSavedEnough(Sect sect) => sect.Stones >= StonesToGrow * sect.Level && sect.Development >= DevToGrow * sect.Level;

    /// <summary>Somebody has brought what his sect was looking for.</summary>
    public void HasHelped(Deed deed)
    {
        var sect = Mine(deed).Sect;
        // Comes first, so that help beyond the daily limit is refused before the sect gains
        // anything.
        deed.Count(DoneToday.Helped, DoneToday.MostHelps, "做够了");
        Strengthen(deed, sect, 0, ActionBtnClick.SectPay, HelpsDev);
        deed.Say($"宗门给你记了{ActionBtnClick.SectPay}点贡献。{DoneToday.Helps(Rules.Limits.Today(deed.Me, DoneToday.Helped))}");
    }

    /// <summary>Of two who were told the same price only one makes it larger.</summary>
    WS_ZM_KuoJianRC Expand(Deed deed, WS_ZM_KuoJianC ask)
    {
        var (sect, _) = Led(deed);
        if (sect.Level >= Highest) throw new Refused("宗门已经大到不能再扩建了。");
        // If head and deputy were both told the price at level 3 and one of them expands, the
        // other still has 3 noted while the sect is at 4, and must look again before he pays the
        // higher price.
        if (!ask.pre && told.GetValueOrDefault(deed.Me.Id) != sect.Level) throw new Refused("刚扩建过，请再看一次。");
        int stones = StonesToGrow * sect.Level, development = DevToGrow * sect.Level;
        // Tested when the price is asked and again when it is confirmed, as a purchase in Study
        // may have used the stones in between.
        if (!HasSavedEnough(sect))
            throw new Refused(
                $"宗里还没攒够，扩建需消耗{Text(stones)}宗门灵石和{Text(development)}发展度，现在有{Text((int)sect.Stones)}和{Text(sect.Development)}。");
        if (ask.pre) told[deed.Me.Id] = sect.Level;
        else
        {
            Data.Change($"UPDATE sect SET lv = lv + 1, stones = stones - {stones}, dev = dev - {development} WHERE id = {sect.Id}");
            TellOfficers(deed, sect);
            Rules.Chat.AnnounceSect(deed.Call, sect.Id, Rules.Words.News("宗门升级"));
        }
        return new() { ls = stones, fzd = development, pre = ask.pre };
    }

    /// <summary>
    /// Paid for at each change. 0 removes the threshold, since Join looks only at one above 0.
    /// </summary>
    WS_NormalRC SetThreshold(Deed deed, WS_ZM_SetMinFT_C ask)
    {
        var (sect, _) = Led(deed);
        if (ask.ft < 0) throw new Refused("输入错误。");
        deed.Pay(SectMessages.PriceOfThreshold);
        Data.Change($"UPDATE sect SET min_ft = {ask.ft} WHERE id = {sect.Id}");
        return new();
    }
}
