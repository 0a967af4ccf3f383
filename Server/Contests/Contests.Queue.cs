using System.Globalization;

namespace Varnok.Server;

// Who waits for an opponent. Nothing of it outlives the server: whoever still wants to fight asks again.
sealed partial class Contests
{
    const int Patience = 25, Alone = 20, Deserted = 3, MostMeetings = 3, Alike = 5;

    readonly List<Waiting> queue = [];

    /// <param name="World">Only people of one world meet.</param>
    /// <param name="Since">When he came.</param>
    sealed record Waiting(int Id, int World, int Board, int Sect, int Since)
    {
        /// <summary>When his game was last heard of.</summary>
        public int Seen { get; set; } = Since;

        /// <summary>How strong his copies were, and when that was worked out.</summary>
        public int Power { get; set; }
        public int Measured { get; set; }

        /// <summary>Whom he has met too often, as he has heard since he came.</summary>
        public HashSet<int> Known { get; } = [];
    }

    /// <summary>
    /// The board on which somebody has entered a kind of contest: that of his equals, if he has, also where another one entered before he took
    /// his place; otherwise the highest.
    /// </summary>
    int BoardOf(Character me, string kind)
    {
        if (kind == BW_Rank_Ma.SectWar) return IsAtWar(me) ? ContestBoard.SectWar : 0;
        var entered = Data.All($"SELECT board FROM entry WHERE week = {Week} AND c = {me.Id} ORDER BY board DESC", row => row.GetInt32(0));
        return kind switch
        {
            BW_Rank_Ma.Debate => entered.Find(board => board == ContestBoard.Debate),
            BW_Rank_Ma.Season => Among(SeasonOf(me)?.idx ?? 0, TotalRank.GI().isTotoalIdx),
            _ => Among(ContestBoard.OfRealm(me.Realm), board => board is >= ContestBoard.FirstRealm and <= ContestBoard.LastRealm),
        };

        int Among(int equals, Predicate<int> isOfKind) => entered.Contains(equals) ? equals : entered.Find(isOfKind);
    }

    WS_NormalRC Wait(Deed deed, WS_FreePK_BiWuPiPaiC ask)
    {
        var me = deed.Me;
        if (BoardOf(me, ask.type) is not (not 0 and var board))
            throw new Refused(ask.type == BW_Rank_Ma.SectWar ? WhyNotAtWar(me) : NotEntered);
        if (board == ContestBoard.SectWar && FormerSect(me) is { } former)
            throw new Refused($"名册上写着，你这周替【{former}】上过台。换了腰牌，也得等下周一。");
        if (Rules.Limits.Today(me, ContestBoard.BoutsOn(board)) >= ContestBoard.BoutsADay) throw new Refused("今天打够了，明天再来。");
        if (Rules.Fights.IsFighting(me)) throw new Refused(Fights.Busy);
        if (queue.Exists(one => one.Id == me.Id && one.Board == board)) return new();
        queue.RemoveAll(one => one.Id == me.Id);
        var mine = new Waiting(me.Id, me.World, board, board == ContestBoard.SectWar ? Rules.Sects.Of(me) : 0, Now);
        queue.Add(mine);
        foreach (var known in OpponentsOf(mine).Where(one => !MayMeet(mine, one.Id)))
        {
            var other = Rules.Characters.Find(known.Id)!;
            Tell(deed.Call, me, "见够了", other.Name);
            if (known.Known.Add(me.Id)) Tell(deed.Call, other, "见够了", me.Name); // however often one comes and goes
        }
        return new();
    }

    /// <summary>Only those who lead a sect can enter it.</summary>
    string WhyNotAtWar(Character who) => Rules.Sects.Of(who) == 0 ? LifeSects.None
        : Rules.Sects.IsPeaceful(who) ? Peaceful
        : Rules.Sects.IsLedBy(who) ? NotEntered
        : "这周还没给宗门报名。这事归宗主和副宗主，去消息的宗门里喊一声。";

    /// <summary>The sect for which he has fought this week, if he has left it since. What he won there stays there.</summary>
    string? FormerSect(Character who) => Data.First(
        $"SELECT name FROM entry JOIN sect ON sect.id = sect WHERE week = {Week} AND board = {ContestBoard.SectWar} AND c = {who.Id} AND sect <> {Rules.Sects.Of(who)}",
        row => row.GetString(0));

    WS_FreePK_BiWuPiPaiTimeRC TellQueue(Deed deed, WS_FreePK_BiWuPiPaiTimeC ask)
    {
        if (ask.isGone) queue.RemoveAll(one => one.Id == deed.Me.Id);
        if (ask.isGone || Rules.Fights.IsFighting(deed.Me)) return new() { isOver = true };
        if (queue.Find(one => one.Id == deed.Me.Id) is not { } mine) throw new Refused("队伍散了，请重新排队。");
        mine.Seen = Now;
        return new()
        {
            idx = queue.Where(one => IsSame(one, mine)).ToList().IndexOf(mine),
            battleT = Data.Number(
                $"SELECT count(*) FROM fight WHERE kind = {(int)MB_RecTypeE.BiWuPK} AND board = {mine.Board} AND done IS NULL"),
        };
    }

    static bool IsSame(Waiting one, Waiting other) => one.World == other.World && one.Board == other.Board;

    /// <summary>Each second: whoever has waited longest gets the one who is most like him.</summary>
    public void Pair()
    {
        queue.RemoveAll(one => one.Seen + Patience <= Now);
        queue.RemoveAll(one => Rules.Clock.WeekAt(one.Since) != Week); // on Monday nobody has entered yet
        queue.RemoveAll(one => Rules.Characters.Here(one.Id) is { } who && Rules.Fights.IsFighting(who)); // somebody has come to his duel meanwhile
        foreach (var first in queue.ToList())
        {
            if (!queue.Contains(first) || !IsHere(first)) continue;
            var other = OpponentsOf(first).FirstOrDefault(one => MayMeet(first, one.Id));
            if (other != null) Rules.Happen(call => Begin(call, first, other.Id, isThere: true));
            else if (first.Since + (Rules.Characters.IsAlone(first.Id, first.World) ? Deserted : Alone) <= Now) Rules.Happen(call => Begin(call, first, Absent(first), isThere: false));
            else continue;
            queue.Remove(first); // who can't fight now has to come again
            if (other != null) queue.Remove(other);
        }
    }

    /// <summary>Who waits on the same board, the most alike first.</summary>
    IEnumerable<Waiting> OpponentsOf(Waiting first)
    {
        int power = PowerOf(first);
        return queue
            .Where(one => one != first && IsHere(one) && IsSame(one, first) && (first.Sect == 0 || one.Sect != first.Sect))
            .OrderBy(one => Math.Abs(PowerOf(one) - power));
    }

    /// <summary>
    /// How strong he is now: he may have put on his gear only after he had come. Who debates is as strong as his copies, whatever he has left
    /// off at home.
    /// </summary>
    int PowerOf(Waiting one)
    {
        if (Rules.Characters.Here(one.Id) is not { } who) return 0;
        if (one.Board != ContestBoard.Debate) return who.Power;
        if (one.Measured != Now) (one.Measured, one.Power) = (Now, Rules.Debates.StrengthOf(who));
        return one.Power;
    }

    /// <summary>Whoever has lost his line keeps his place for a while, but nobody begins without him.</summary>
    bool IsHere(Waiting one) => Rules.Characters.Here(one.Id) != null;

    /// <summary>Two meet only so often in a week on one board. Friends can't hand each other all their wins.</summary>
    bool MayMeet(Waiting one, int other) => Meetings(one, other) < MostMeetings;

    int Meetings(Waiting one, int other) => Data.Number($"""
        SELECT count(*) FROM fight
        WHERE kind = {(int)MB_RecTypeE.BiWuPK} AND board = {one.Board} AND t >= {Rules.Clock.Monday} AND ((l = {one.Id} AND r = {other}) OR (l = {other} AND r = {one.Id}))
        """);

    /// <summary>
    /// Somebody who has entered and isn't here, as strong as possible like him, and rather somebody new; his place is kept by the server.
    /// </summary>
    int Absent(Waiting who)
    {
        var others = who.Sect == 0
            ? Data.All($"""
                SELECT c, power FROM entry JOIN character ON character.id = c
                WHERE week = {Week} AND board = {who.Board} AND world = {who.World} AND c <> {who.Id}
                """, Read)
            : Data.All($"""
                SELECT c, power FROM sect_member JOIN war ON war.sect = sect_member.sect JOIN character ON character.id = c
                WHERE week = {Week} AND war.sect <> {who.Sect} AND world = {who.World}
                """, Read);
        others.RemoveAll(one => Rules.Characters.Here(one.Id) != null || queue.Exists(waiting => waiting.Id == one.Id)); // nobody is played by others who can see it
        int power = PowerOf(who);
        var last = Rules.Fights.LastAgainst(Rules.Characters.Find(who.Id)!);
        var fresh = Fresh(others);
        if (fresh.Count == 0) // nobody has come whom he may still meet: one of those who have always lived there steps in
        {
            others = Rules.Natives.Of(who.World).ConvertAll(id => (id, Data.Number($"SELECT power FROM character WHERE id = {id}")));
            fresh = Fresh(others);
        }
        string face = FaceOf(who.Id);
        // Two of a face can't be told apart on the stage.
        return (fresh.Find(one => FaceOf(one.Id) != face) is { Id: > 0 } other ? other : fresh.Count > 0 ? fresh[0] : ByLikeness(others).First()).Id;

        IEnumerable<(int Id, int Power)> ByLikeness(List<(int Id, int Power)> all) => all.OrderBy(one => Math.Abs(one.Power - power));

        List<(int Id, int Power)> Fresh(List<(int Id, int Power)> all) =>
            [.. ByLikeness(all).Where(one => MayMeet(who, one.Id) && !IsCalled(one.Id)).Take(Alike).OrderBy(one => last.Contains(one.Id)).ThenBy(one => Meetings(who, one.Id))];

        bool IsCalled(int id) => // nobody is on two stages at once
            Data.Number($"SELECT count(*) FROM fight WHERE kind = {(int)MB_RecTypeE.BiWuPK} AND done IS NULL AND {id} IN (l, r)") > 0;

        string FaceOf(int id) => Rules.Characters.Find(id)?.Person.m_sTouXiang ?? "";

        static (int Id, int Power) Read(Statement row) =>
            (row.GetInt32(0), row.GetInt32(1));
    }

    void Begin(Call call, Waiting first, int opponent, bool isThere)
    {
        var (me, other) = (Rules.Characters.Find(first.Id)!, Rules.Characters.Find(opponent)!);
        foreach (var who in isThere ? (Character[])[me, other] : [me])
        {
            Rules.Limits.Use(who, ContestBoard.BoutsOn(first.Board));
            Tell(call, who, (first.Board == ContestBoard.Debate ? "轮到你论道" : "轮到你") + (isThere || other.IsNative ? "" : "-替身"), who == me ? other.Name : me.Name);
        }
        Rules.Fights.Begin(call, new(MB_RecTypeE.BiWuPK, SideOf(me, first.Board), SideOf(other, first.Board) with { IsPlayed = isThere })
        {
            Board = first.Board,
            Stake = string.Create(CultureInfo.InvariantCulture, $"{Week} {(isThere ? 2 : 1)}"),
        });
    }

    void Tell(Call call, Character who, string news, string other) =>
        call.Tell(who.Account, TextMessages.Said, new() { text = Rules.Words.News(news, other) });

    /// <summary>How he stands in the week of a bout, and how many are left today; after Sunday's midnight he has to enter again first.</summary>
    string ScoreOf(Character who, int week, int board) => Data.First(
        $"SELECT wins, lost FROM entry WHERE week = {week} AND board = {board} AND c = {who.Id}",
        row => $"{row.GetInt32(0)}胜{row.GetInt32(1)}负") is not { } score ? ""
        : week < Week ? $"（过了半夜，这一场算在上周：{score}）"
        : $"（本周{score}，今天还能比{Math.Max(0, ContestBoard.BoutsADay - Rules.Limits.Today(who, ContestBoard.BoutsOn(board)))}场）";

    FightSide SideOf(Character who, int board) =>
        board == ContestBoard.Debate ? new(who, Rules.Debates.TeamOf(who)) : FightSide.Of(who);

    /// <summary>A bout counts in the week in which it began, and only for those who came, or are always there.</summary>
    void Book(Call call, FightEnd end)
    {
        boards.Forget();
        int[] stake = [.. end.Stake.Split(' ').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
        foreach (var who in ((Character?[])[end.Left, end.Right]).Where((one, i) => i < stake[1] || one?.IsNative == true).OfType<Character>())
        {
            int won = who == end.Winner ? 1 : 0;
            if (end.Board == ContestBoard.SectWar)
                Data.Change(
                    $"INSERT OR IGNORE INTO entry (week, board, c, sect) SELECT {stake[0]}, {end.Board}, c, sect FROM sect_member WHERE c = {who.Id}");
            Data.Change(
                $"UPDATE entry SET wins = wins + {won}, lost = lost + {1 - won}, strength = {who.Power} WHERE week = {stake[0]} AND board = {end.Board} AND c = {who.Id}");
            var other = who == end.Left ? end.Right : end.Left;
            string how = stake[1] == 1 && other?.IsNative == false ? "-替身" : ""; // nobody holds out his hand who hasn't come
            call.Tell(who.Account, TextMessages.Said, new()
            {
                text = Rules.Words.News((end.Board == ContestBoard.Debate ? "论" : "") + (won == 1 ? "赢" : "输") + how, other?.Name ?? "") + ScoreOf(who, stake[0], end.Board)
            });
        }
    }
}
