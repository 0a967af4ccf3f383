/*
 * Answers what a game asks about the contests: the ranking of a board, the members of a sect at
 * war, somebody's bouts and the record of one. Show chooses the kind of ranking and notes the
 * board on the player; ShowBouts takes its board from there, so a board has to be opened before
 * its bouts. People and sects come as whole lists from boards, keyed by week, board and world, and
 * pages are cut from them; Book forgets them after a bout. Members, bouts and records are queried
 * afresh for each request.
 */
namespace Varnok.Server;

// What one reads on the boards.
sealed partial class Contests
{
    /// <summary>
    /// Rows on a page, for rankings, members and bouts alike. Pages count from 1, so page 3 skips
    /// 20 rows.
    /// </summary>
    const int Page = 10;

    /// <summary>What stands on a board in a week: people of one world, or the sects of all.</summary>
    readonly LongLists<(int Week, int Board, int World), BiWuRankMsg> boards;

    /// <summary>
    /// One row of Sects, in the order of its SELECT. Head is empty when nobody holds office 0, and
    /// Power is capped at int.MaxValue, because the sum over the members comes as a double.
    /// </summary>
    sealed record Standing(int Id, string Name, string Head, int Power, int Wins, int Lost);

    /// <summary>The sects of a war, the best one first.</summary>
    List<Standing> Sects(int week) => Data.All($"""
        SELECT sect.id, sect.name,
          coalesce((SELECT character.name FROM sect_member JOIN character ON character.id = c WHERE sect = sect.id AND office = 0), ''),
          (SELECT total(power) FROM sect_member JOIN character ON character.id = c WHERE sect = sect.id) AS ft,
          (SELECT total(wins) FROM entry WHERE entry.week = war.week AND entry.sect = sect.id) AS won,
          (SELECT total(lost) FROM entry WHERE entry.week = war.week AND entry.sect = sect.id) AS lost
        FROM war JOIN sect ON sect.id = war.sect WHERE week = {week} ORDER BY won DESC, lost, ft DESC, sect.id
        """, row => new Standing(
            row.GetInt32(0), row.GetString(1), row.GetString(2),
            (int)Math.Min(int.MaxValue, row.GetDouble(3)), (int)row.GetDouble(4), (int)row.GetDouble(5)));

    WS_FreePK_GetBiWuRankRC Show(Deed deed, WS_FreePK_GetBiWuRankC ask)
    {
        Prepare(deed.Me.World);
        // ShowBouts reads this later to know which board is meant.
        deed.Call.Player.Contest = ask.idx;
        var reply = new WS_FreePK_GetBiWuRankRC
        {
            page = Math.Max(1, ask.page),
            idx = ask.idx,
            zm_id = ask.idx == ContestBoard.SectWar ? ask.zm_id : 0,
            needMy = ask.needMy
        };
        // Only the sect war uses zm_id: 0 asks for the list of sects, anything else for the
        // members of that sect.
        if (ask.idx != ContestBoard.SectWar) ShowPeople(deed, reply);
        else if (ask.zm_id == 0) reply.listMsg = PageOf(SectsNow(deed), reply.page);
        else ShowMembers(deed, reply);
        // An empty first page is a fair answer, an empty later one is refused: with 20 rows, page
        // 3 is.
        if (reply.page > 1 && reply.listMsg.Count == 0) throw new Refused("后面没有人了。");
        // Counts from 1: who started in week 5 is told 3 in week 7.
        if (ask.needMy) reply.BiWuNum = Week - Rules.Clock.WeekAt(deed.Me.Started) + 1;
        return reply;
    }

    /// <summary>
    /// Past the end it gives an empty list and doesn't fail; Show relies on that to refuse the
    /// page.
    /// </summary>
    static List<BiWuRankMsg> PageOf(List<BiWuRankMsg> all, int page) => [.. all.Skip((page - 1) * Page).Take(Page)];

    void ShowPeople(Deed deed, WS_FreePK_GetBiWuRankRC reply)
    {
        var (me, board) = (deed.Me, reply.idx);
        var all = boards.Of(deed.Call, (Week, board, me.World), () => People(board, me.World));
        reply.listMsg = PageOf(all, reply.page);
        if (!reply.needMy) return;
        // His own place is sought in the whole list, since he may stand on another page. Whoever
        // hasn't entered gets rank -1 and no wins.
        reply.sum = all.Count;
        (reply.rank, reply.winT) = all.Find(one => one.id == me.Account) is { } mine ? (mine.rank, mine.winT) : (-1, 0);
    }

    List<BiWuRankMsg> People(int board, int world)
    {
        // Counted up as the rows are read, so it holds only while the query sorts them. The last
        // sort key, c, keeps the order of equals steady, and no two share a rank.
        int rank = 0;
        var natives = Rules.Natives.Of(world).ToHashSet();
        return Data.All($"""
            SELECT account, name, strength, wins, lost, arrived, c FROM entry JOIN character ON character.id = c
            WHERE week = {Week} AND board = {board} AND world = {world} ORDER BY wins DESC, lost, strength DESC, c
            """, row => new BiWuRankMsg
        {
            id = row.GetInt32(0),
            nick = row.GetString(1),
            ft = row.GetInt32(2),
            winT = row.GetInt32(3),
            lostT = row.GetInt32(4),
            daoling = natives.Contains(row.GetInt32(6)) ? AgeOn(board, row.GetInt32(5)) : (int)DaysSince(row.GetInt32(5)),
            rank = ++rank
        });
    }

    /// <summary>Those who have always lived there go through the days of their board again and again.</summary>
    int AgeOn(int board, int arrived)
    {
        int days = (int)DaysSince(arrived);
        // Days outside the season are wrapped into it. With fromDay 100 and toDay 130, day 250
        // gives 100 + 250 % 30 = 110. Without a season the days stay as they are.
        return TotalRank.GI().getIdxD(board) is { } season && !season.isIn(days) ? season.fromDay + (days % (season.toDay - season.fromDay)) : days;
    }

    /// <summary>
    /// Sects of all worlds share one list, hence world 0 in the key. The points add up OfSectWar
    /// for each entry fought for the sect, also by people who have left it since.
    /// </summary>
    List<BiWuRankMsg> SectsNow(Deed deed) => boards.Of(deed.Call, (Week, ContestBoard.SectWar, 0), () =>
        [.. Sects(Week).Select((sect, i) => new BiWuRankMsg
        {
            zm_id = sect.Id,
            nick = sect.Name,
            zm_zw = sect.Head,
            ft = sect.Power,
            winT = sect.Wins,
            lostT = sect.Lost,
            rank = i + 1,
            zm_pd_ls = Data.All(
                $"SELECT wins FROM entry WHERE week = {Week} AND board = {ContestBoard.SectWar} AND sect = {sect.Id}",
                row => ContestBoard.OfSectWar(i + 1, row.GetInt32(0)))
                .Sum(),
        })]);

    void ShowMembers(Deed deed, WS_FreePK_GetBiWuRankRC reply)
    {
        // The sect must be in this week's war; its rank is needed for the points of each member.
        var sect = SectsNow(deed).Find(sect => sect.zm_id == reply.zm_id) ?? throw Rules.Words.No("找不到人");
        reply.zm_name = sect.nick;
        // The outer join keeps members who haven't fought, with 0 wins. It also compares the sect,
        // so that wins for a former sect don't show up here.
        reply.listMsg = Data.All($"""
            SELECT account, name, power, coalesce(wins, 0) AS won, coalesce(lost, 0) AS gone, office
            FROM sect_member JOIN character ON character.id = sect_member.c
              LEFT JOIN entry ON week = {Week} AND board = {ContestBoard.SectWar} AND entry.c = sect_member.c AND entry.sect = sect_member.sect
            WHERE sect_member.sect = {reply.zm_id} ORDER BY won DESC, gone, power DESC, sect_member.c
            LIMIT {Page} OFFSET {(reply.page - 1) * Page}
            """, row => new BiWuRankMsg
        {
            id = row.GetInt32(0),
            nick = row.GetString(1),
            ft = row.GetInt32(2),
            winT = row.GetInt32(3),
            lostT = row.GetInt32(4),
            zm_zw = row.IsDBNull(5) ? "弟子" : ZM_PD_BaseC.Titles[row.GetInt32(5)],
            zm_pd_ls = ContestBoard.OfSectWar(sect.rank, row.GetInt32(3)),
        });
        // The query returns one page only, so the rank is worked out from the offset: the first on
        // page 2 gets 10 + 0 + 1 = 11.
        foreach (var (i, one) in reply.listMsg.Index()) one.rank = ((reply.page - 1) * Page) + i + 1;
    }

    /// <summary>Bouts on the board that he has before his eyes, the newest first. Those that others fought in his place aren't his.</summary>
    WS_FreePK_GetBiWuZJ_RC ShowBouts(Deed deed, WS_FreePK_GetBiWuZJ_C ask)
    {
        int board = deed.Call.Player.Contest, page = Math.Max(1, ask.page),
            who = Rules.People.Find(deed.Me, ask.id).Id;
        // Begin writes the stake as week and number of those who came, such as "12 2". The cast
        // reads the 12, and '% 2' finds bouts to which both came. The left side always came; the
        // right side counts only then, or when its account has issued = 0.
        var bouts = Data.All($"""
            SELECT fight.id, l_ft, r_ft, l_win, one.account, one.name, other.account, other.name,
              coalesce( -- for whom they fought that week; whoever was played in his absence belongs where he is now
                (SELECT name FROM entry JOIN sect ON sect.id = sect WHERE week = CAST(stake AS INTEGER) AND entry.board = fight.board AND c = l),
                (SELECT name FROM sect_member JOIN sect ON sect.id = sect WHERE c = l)),
              coalesce(
                (SELECT name FROM entry JOIN sect ON sect.id = sect WHERE week = CAST(stake AS INTEGER) AND entry.board = fight.board AND c = r),
                (SELECT name FROM sect_member JOIN sect ON sect.id = sect WHERE c = r))
            FROM fight JOIN character AS one ON one.id = l JOIN character AS other ON other.id = r
            WHERE fight.kind = {(int)MB_RecTypeE.BiWuPK} AND board = {board} AND done IS NOT NULL
              AND (l = {who} OR (r = {who} AND (stake LIKE '% 2' OR other.account IN (SELECT id FROM account WHERE issued = 0))))
            ORDER BY fight.id DESC LIMIT {Page} OFFSET {(page - 1) * Page}
            """, row => new BattleRecC
        {
            save_id = row.GetInt32(0),
            save_idx = row.GetInt32(0),
            l_ft = row.GetInt32(1),
            r_ft = row.GetInt32(2),
            l_win = row.GetInt32(3) == 1,
            l_id = row.GetInt32(4),
            l_name = row.GetString(5),
            r_id = row.GetInt32(6),
            r_name = row.GetString(7),
            l_zm_name = row.Text(8) ?? "",
            r_zm_name = row.Text(9) ?? "",
        });
        if (page > 1 && bouts.Count == 0) throw new Refused("没有更多战绩了。");
        return new() { listMsg = bouts, page = page, id = ask.id, idx = board, nick = ask.nick };
    }

    /// <summary>
    /// The kind is checked before the record is fetched, so the number of another kind of fight is
    /// refused just like a missing record.
    /// </summary>
    WS_FreePK_GetBiWuZJ_RecRC ShowRecord(Deed deed, WS_FreePK_GetBiWuZJ_RecC ask) =>
        Data.Number($"SELECT count(*) FROM fight WHERE id = {ask.save_id} AND kind = {(int)MB_RecTypeE.BiWuPK}") > 0 && Rules.Fights.Record(ask.save_id) is { } record
            ? new() { recD = G_Fun.CompressToBufferLZ4(record), isAutoTest = ask.isAutoTest, save_idx = ask.save_id }
            : throw new Refused("这场比试的记录已经不在了。");
}
