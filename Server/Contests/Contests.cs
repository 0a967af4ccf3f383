namespace Varnok.Server;

/// <summary>
/// The contests of a week: one for each realm, one for each age, the debates, and the war of the sects. Whoever has entered
/// fights when he likes; on Monday the places are settled, and the prizes wait for a week.
/// </summary>
sealed partial class Contests : LifeRoom
{
    const int RoundsADay = 3;
    const string NotEntered = "你还没有报名。", Entered = "你已经报过名了。", Met = "彼此比过",
        Peaceful = "你们家不打仗，旗杆拿去晾衣裳了。想上台，得投到打仗的人家，或是自己立个门户。";

    public Contests(Rules rules, Answers answers) : base(rules, answers)
    {
        boards = new(rules.Clock);
        On(ContestMessages.Enter, Enter);
        On(ContestMessages.EnterSect, EnterSect);
        On(ContestMessages.Wait, Wait);
        On(ContestMessages.Queue, TellQueue);
        On(ContestMessages.Board, Show);
        On(ContestMessages.Bouts, ShowBouts);
        On(ContestMessages.Record, ShowRecord);
        On(ContestMessages.Prize, Pay);
        rules.Fights.On(MB_RecTypeE.BiWuPK, Book);
    }

    /// <summary>Whoever is on his way finds nobody who lets him in. The hall of a sect leads to its war.</summary>
    protected override string? WhyNot(Character me, Request question) => !IsAbove(me) ? OnlyAbove
        : question == ContestMessages.Enter && !IsAtHome(me)
            || (question == ContestMessages.EnterSect || question == ContestMessages.Wait) && !IsAtHome(me) && Text(me.Place) != LiLianMa.Sect
            ? OnlyAtHome : null;

    int Week => Rules.Clock.Week;

    // Entering.

    WS_NormalRC Enter(Deed deed, WS_FreePK_BiWuBaoMingC ask)
    {
        Prepare(deed.Me.World);
        if (WhyNotOn(deed.Me, ask.idx) is { } refusal) throw new Refused(refusal);
        if (Data.Number($"SELECT count(*) FROM entry WHERE week = {Week} AND board = {ask.idx} AND c = {deed.Me.Id}") > 0)
            throw new Refused(Entered);
        deed.Pay(ContestBoard.Fee);
        Data.Change($"INSERT INTO entry (week, board, c, strength) VALUES ({Week}, {ask.idx}, {deed.Me.Id}, {deed.Me.Power})");
        boards.Forget();
        Rules.Limits.Renew(deed.Me.Id);
        deed.Say("比试到周日夜里为止，每天十场。");
        return new();
    }

    /// <summary>Every board that somebody can enter by himself, as the database reads a list.</summary>
    readonly string open = G_Fun.getObToJosn((int[])
        [ContestBoard.Debate, .. Enumerable.Range(ContestBoard.FirstRealm, ContestBoard.Realms.Count), .. TotalRank.GI().getIdxD().Keys]);

    /// <summary>The boards on which somebody stands this week. Each is looked up by itself: thousands may have entered.</summary>
    public List<int> EnteredBy(Character who) =>
    [
        .. Data.All(
            $"SELECT board FROM entry WHERE week = {Week} AND c = {who.Id} AND board IN (SELECT value FROM json_each({open}))", row => row.GetInt32(0)),
        .. IsAtWar(who) ? [ContestBoard.SectWar] : Array.Empty<int>(),
    ];

    /// <summary>His sect has entered the war of this week.</summary>
    bool IsAtWar(Character who) => Data.Number($"SELECT count(*) FROM war WHERE week = {Week} AND sect = {Rules.Sects.Of(who)}") > 0;

    /// <summary>Everybody has a board of his realm and, after his first week, one of his age.</summary>
    string? WhyNotOn(Character who, int board)
    {
        if (board == ContestBoard.Debate) return null;
        if (!TotalRank.GI().isTotoalIdx(board)) return board == ContestBoard.OfRealm(who.Realm) ? null : "你的境界不在这一组。";
        var season = SeasonOf(who);
        return season == null ? TotalRank.GI().TooYoung : season.idx == board ? null : "这块界石不认你。";
    }

    /// <summary>The contest of his age; none for whoever has just come up.</summary>
    public TotalRankOneD? SeasonOf(Character who) => TotalRank.GI().getD4Day(DaysSince(who.Arrived));

    double DaysSince(int arrived) => (double)(Now - arrived) / Day;

    WS_NormalRC EnterSect(Deed deed)
    {
        int sect = Data.Number($"SELECT sect FROM sect_member WHERE c = {deed.Me.Id} AND office <= 1");
        if (sect == 0) throw new Refused(Rules.Sects.IsPeaceful(deed.Me) ? Peaceful : "只有宗主或副宗主可以报名。");
        if (Data.Change($"INSERT OR IGNORE INTO war (week, sect) VALUES ({Week}, {sect})") == 0) throw new Refused(Entered);
        boards.Forget();
        foreach (int member in Data.All($"SELECT c FROM sect_member WHERE sect = {sect}", row => row.GetInt32(0))) Rules.Limits.Renew(member);
        Rules.Chat.AnnounceSect(deed.Call, sect, Rules.Words.News("宗门出战", deed.Me.Name));
        deed.Say("比试到周日夜里为止，每天十场。");
        return new();
    }

    /// <summary>Those who have always lived there take part as well, and meet each other every day.</summary>
    void Prepare(int world)
    {
        Close();
        var natives = Rules.Natives.Of(world);
        if (natives.Count == 0) return;
        if (Data.Number($"SELECT count(*) FROM entry WHERE week = {Week} AND board = {ContestBoard.Debate} AND c = {natives[0]}") == 0) Enter(natives);
        int last = Data.Number($"SELECT n FROM daily WHERE c = {natives[0]} AND day = 0 AND key = {Met}");
        if (last >= Rules.Clock.Today) return;
        Data.Change($"INSERT OR REPLACE INTO daily (c, day, key, n) VALUES ({natives[0]}, 0, {Met}, {Rules.Clock.Today})");
        for (int day = Math.Max(last + 1, Rules.Clock.DayAt(Rules.Clock.Monday)); day <= Rules.Clock.Today; day++) Meet(natives);
        boards.Forget();
    }

    /// <summary>A day's bouts among themselves. The stronger one wins.</summary>
    void Meet(List<int> natives)
    {
        var entered = Data.All($"SELECT board, c, strength FROM entry WHERE week = {Week} AND sect IS NULL",
            row => (Board: row.GetInt32(0), Id: row.GetInt32(1), Power: row.GetInt32(2)));
        var here = natives.ToHashSet();
        foreach (var board in entered.Where(one => here.Contains(one.Id)).GroupBy(one => one.Board))
            for (int round = 0; round < RoundsADay; round++)
                foreach (var pair in board.OrderBy(_ => Manage.Next(0, int.MaxValue)).Chunk(2).Where(pair => pair.Length == 2))
                    foreach (var one in pair)
                    {
                        int won = one == pair.MaxBy(each => each.Power) ? 1 : 0;
                        Data.Change($"UPDATE entry SET wins = wins + {won}, lost = lost + {1 - won} WHERE week = {Week} AND board = {board.Key} AND c = {one.Id}");
                    }
    }

    /// <summary>However long they have lived there, a part of them enters for each age, the latest comers for the first: nobody finds a bare board.</summary>
    void Enter(List<int> natives)
    {
        var seasons = TotalRank.GI().getD().Values.OrderBy(season => season.fromDay).ToList();
        var people = natives
            .Select(id => Data.All(
                $"SELECT exp, arrived, power FROM character WHERE id = {id}",
                row => (Id: id, Exp: row.GetDouble(0), Arrived: row.GetInt32(1), Power: row.GetInt32(2)))[0])
            .OrderByDescending(one => one.Arrived).ToList();
        foreach (var (i, one) in people.Index())
        {
            int realm = ContestBoard.OfRealm(XiuLianJingJie.GI().getD((int)one.Exp, JJEnum.修真, isTo: true).JJ_Idx);
            foreach (int board in (int[])[ContestBoard.Debate, realm, seasons[i * seasons.Count / people.Count].idx])
                Data.Change($"INSERT INTO entry (week, board, c, strength) VALUES ({Week}, {board}, {one.Id}, {one.Power})");
        }
    }

    /// <summary>Settles the places of every week that is over.</summary>
    void Close()
    {
        if (Data.Number($"SELECT count(*) FROM entry WHERE week < {Week} AND place IS NULL")
            + Data.Number($"SELECT count(*) FROM war WHERE week < {Week} AND place IS NULL") == 0)
            return;
        Data.Change($"""
            UPDATE entry SET place = ranked.place, entrants = ranked.entrants FROM (
              SELECT week, board, c, row_number() OVER (PARTITION BY week, board, world ORDER BY wins DESC, lost, strength DESC, c) AS place,
                count(*) OVER (PARTITION BY week, board, world) AS entrants
              FROM entry JOIN character ON character.id = c WHERE week < {Week} AND entry.place IS NULL) AS ranked
            WHERE entry.week = ranked.week AND entry.board = ranked.board AND entry.c = ranked.c
            """);
        foreach (int week in Data.All($"SELECT DISTINCT week FROM war WHERE week < {Week} AND place IS NULL", row => row.GetInt32(0)))
            foreach (var (i, sect) in Sects(week).Index())
                Data.Change($"UPDATE war SET place = {i + 1} WHERE week = {week} AND sect = {sect.Id}");
        const int kept = 4;
        Data.Change($"DELETE FROM entry WHERE week < {Week - kept}");
        Data.Change($"DELETE FROM war WHERE week < {Week - kept}");
        Data.Change($"DELETE FROM sect WHERE id NOT IN (SELECT sect FROM sect_member) AND id NOT IN (SELECT sect FROM war)");
    }

    // Prizes.

    sealed record Earned(int Board, int Wins, int Place, int Entrants, int SectPlace);

    /// <summary>He has fought last week, and hasn't come for what that is worth.</summary>
    public bool HasWon(Character who) => Data.Number($"SELECT count(*) FROM entry WHERE week = {Week - 1} AND c = {who.Id} AND paid = 0 AND wins + lost > 0") > 0;

    WS_NormalRC Pay(Deed deed)
    {
        Close();
        int week = Week - 1, me = deed.Me.Id;
        var earned = Data.All($"""
            SELECT board, wins, entry.place, entrants, coalesce(war.place, 0)
            FROM entry LEFT JOIN war ON war.week = entry.week AND war.sect = entry.sect
            WHERE entry.week = {week} AND c = {me} AND paid = 0 AND wins + lost > 0
            """, row => new Earned(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4)));
        if (earned.Count == 0)
            throw Rules.Words.No(Data.Number($"SELECT count(*) FROM entry WHERE week = {Week} AND c = {me}") > 0 ? "彩头未到"
                : Data.Number($"SELECT count(*) FROM entry WHERE week = {week} AND c = {me} AND paid = 1") > 0 ? "彩头结清"
                : "没有份");
        Data.Change($"UPDATE entry SET paid = 1 WHERE week = {week} AND c = {me}");
        Rules.Limits.Renew(me);
        List<string> paid = [];
        foreach (var one in earned)
        {
            int stones = one.Board == ContestBoard.SectWar
                ? ContestBoard.OfSectWar(one.SectPlace, one.Wins)
                : ContestBoard.getLS(one.Board, one.Place, one.Wins, one.Entrants);
            deed.Gain(stones);
            var title = ChengHaoData.GI().getD4KV(BW_Rank_Ma.Season, $"{one.Board}-{one.Place}");
            paid.Add($"{ContestBoard.NameOf(one.Board)}{(one.Board == ContestBoard.SectWar ? "" : $"第{one.Place}名")}，"
                + $"{(stones == 0 ? "一场没赢" : $"{stones}灵石")}{(title == null ? "" : $"，还有称号【{title.name}】")}");
            for (int i = ContestBoard.getGoods(one.Board, one.Place); i > 0; i--) deed.Person.addGoods4Bag(PieceOf(one.Board), 1);
            if (title != null)
                deed.Person.m_oCH_D.m_oDic[title.name] = new(Now, Now + (title.keep_day * Day), title.name);
        }
        deed.Say(Rules.Words.News("彩头", string.Join("；", paid)));
        return new();
    }

    /// <summary>A piece of some art of a realm.</summary>
    static string PieceOf(int realm)
    {
        var arts = ManageWuGong.GI().getRunAllWGList().Select(art => art.m_sName).Where(art =>
            ManageExplains.GI().getExplainByName(art)?.JJ_Idx == realm && ManageExplains.GI().getExplainByName(art + "碎片") != null).ToList();
        return arts[Manage.Next(0, arts.Count)] + "碎片";
    }

    /// <summary>Titles are held for a time. Nobody bears one any longer.</summary>
    public void Live(Call call, Character who)
    {
        var titles = who.Person.m_oCH_D;
        if (titles.m_oDic.Values.All(held => held.endT > Now)) return;
        foreach (string over in titles.m_oDic.Values.Where(held => held.endT <= Now).Select(held => held.n).ToList())
            titles.m_oDic.Remove(over);
        if (!titles.m_oDic.ContainsKey(titles.m_sNow)) titles.m_sNow = "";
        call.Keep(who);
        call.Tell(who.Account, ValueMessages.Titles, new() { ch_d = titles });
    }
}
