/*
 * Keeps a daily ranking for each world in the ladder table, where a row tells who stands on which
 * place on which day. Climb puts a challenger straight onto a free place, or prepares a fight with
 * its holder and leaves the table as it is. When such a fight ends, Book checks the outcome
 * against the table as it stands by then, and moves winner and holder. Reads ask for today's rows
 * alone, so a new day begins empty without any clearing.
 */
using System.Globalization;

namespace Varnok.Server;

/// <summary>The ladder: six places that are empty each morning, and five challenges a day.</summary>
sealed class Ladder : LifeRoom
{
    const int Places = RankMa.Places, ChallengesADay = 5, ScoreOfStep = 1, ScoreOfWin = 2;
    const string Challenge = "日榜";

    public Ladder(Rules rules, Answers answers) : base(rules, answers)
    {
        On(LadderMessages.State, (deed, _) => Tell(deed.Me));
        On(LadderMessages.Climb, Climb);
        rules.Fights.On(MB_RecTypeE.Rank, Book);
    }

    protected override string? WhyNot(Character me, Request question) => IsAbove(me) ? null : OnlyAbove;

    int Today => Rules.Clock.Today;

    /// <summary>
    /// Places count from 1, so the 0 that Number answers without a row means that he stands nowhere
    /// today.
    /// </summary>
    int PlaceOf(Character who) =>
        Data.Number($"SELECT place FROM ladder WHERE world = {who.World} AND day = {Today} AND c = {who.Id}");

    int HolderOf(int world, int place) =>
        Data.Number($"SELECT c FROM ladder WHERE world = {world} AND day = {Today} AND place = {place}");

    int Left(Character who) => ChallengesADay - Rules.Limits.Today(who, Challenge);

    WS_GetN_RankStateRC Tell(Character me)
    {
        var state = new WS_GetN_RankStateRC
        {
            nowIdx = PlaceOf(me),
            rankScore = (int)Rules.Economy.Waiting(me, LifeGoods.Score),
            uRankTimes = Left(me)
        };
        foreach (var (who, one) in Data.All($"""
            SELECT ladder.place, name, account, exp, body, c FROM ladder JOIN character ON character.id = c
            WHERE ladder.world = {me.World} AND day = {Today} ORDER BY ladder.place
            """, row =>
        {
            var (body, exp) = Rules.Boards.Reached(row.GetInt32(5), row.GetDouble(4), row.GetDouble(3));
            return (row.GetInt32(5), new RoleBaseC { rank_idx = row.GetInt32(0), nickName = row.GetString(1), id = row.GetInt32(2).ToString(CultureInfo.InvariantCulture), x = exp, b = body });
        }))
        {
            one.jj = Rules.Characters.Find(who)!.Person.m_uJJ_Idx;
            state.dicRole[one.rank_idx] = one;
        }
        return state;
    }

    WS_DayStartRankRC Climb(Deed deed, WS_DayStartRankC ask)
    {
        var me = deed.Me;
        int own = PlaceOf(me), below = own == 0 ? Places + 1 : own;
        // A place he asks for counts only while somebody holds it. Otherwise he gets the topmost
        // free one above him, or the one right above if none is free: from 4, with 1 and 3 held,
        // he gets 2; with 1 to 3 held he fights for 3.
        int place = ask.o_idx != 0 && HolderOf(me.World, ask.o_idx) != 0
            ? ask.o_idx
            : Enumerable.Range(1, below - 1).FirstOrDefault(free => HolderOf(me.World, free) == 0, below - 1); // nobody climbs free places one by one
        if (own == 1) return new() { error = "你已经站在最上面了。" };
        if (place < 1 || place >= below) return new() { error = "那一名在你后面。" };
        if (Left(me) <= 0) return new() { error = "该回合挑战次数已消耗完。" };
        int holder = HolderOf(me.World, place);
        if (holder != 0 && Rules.Fights.IsFighting(me)) return new() { error = Fights.Busy };
        // Refusals come before this and cost nothing. From here the challenge is spent, on a free
        // place too, and however the fight ends.
        Rules.Limits.Use(me, Challenge);
        if (holder == 0)
        {
            Stand(me, place);
            Rules.Economy.Put(me, LifeGoods.Score, ScoreOfStep);
            return new() { addScore = ScoreOfStep, error = $"第{place}名空着，你站上去了。" };
        }
        var other = Rules.Characters.Find(holder)!;
        Rules.Fights.MakeReady(deed.Call, new(MB_RecTypeE.Rank, FightSide.Of(me), FightSide.Of(other) with { IsPlayed = false })
        {
            // Place and day travel with the fight, so that Book can tell whether midnight has
            // passed meanwhile.
            Board = place,
            Stake = Text(Today),
        });
        return new() { roleID = $"{me.Account}", o_roleID = $"{other.Account}" };
    }

    void Stand(Character who, int place)
    {
        // His old row goes first, so that he holds one place at a time.
        Data.Change($"DELETE FROM ladder WHERE day < {Today} OR (world = {who.World} AND day = {Today} AND c = {who.Id})");
        Data.Change($"INSERT INTO ladder (world, day, place, c) VALUES ({who.World}, {Today}, {place}, {who.Id})");
    }

    /// <summary>
    /// The winner takes the place for which he fought, if its holder still stands there; that one goes where the winner
    /// was, or to the next place that is free.
    /// </summary>
    void Book(Call call, FightEnd end)
    {
        if (end.Left is not { } challenger) return;
        // Null once the day is over or somebody else stands there.
        var holder = end.Stake == Text(Today) && end.Right is { } right && HolderOf(challenger.World, end.Board) == right.Id ? right : null;
        if (!end.IsLeftWin)
        {
            if (holder == null) return;
            call.Tell(challenger.Account, TextMessages.Said, new() { text = Rules.Words.News("日榜没赢", holder.Name, end.Board) });
            if (!holder.IsNative) Rules.Chat.Inform(call, holder, Rules.Words.News("日榜守住", challenger.Name, end.Board));
            return;
        }
        Rules.Economy.Put(challenger, LifeGoods.Score, ScoreOfWin);
        int before = PlaceOf(challenger);
        // He may have stepped onto a free place during the fight; winning place 4 must not pull
        // him down from 2.
        if (holder == null || (before != 0 && before < end.Board))
        {
            string gone = end.Stake == Text(Today) ? "那一名已经换了人" : "过了半夜，榜擦干净了"; // six places that are empty each morning
            call.Tell(challenger.Account, TextMessages.Said, new() { text = $"你赢了，可{gone}。你获得了{ScoreOfWin}积分。" });
            return;
        }
        // The holder leaves before the winner stands there, or the place would have two rows.
        Data.Change($"DELETE FROM ladder WHERE day = {Today} AND c = {holder.Id}");
        Stand(challenger, end.Board);
        // The won place is taken by now, so the search finds a lower one. After a fight for 3 of
        // six places it looks at 3 to 6; if all are held, 0 drops the loser from the ladder.
        int below = before != 0 ? before : Enumerable.Range(end.Board, Places + 1 - end.Board).FirstOrDefault(free => HolderOf(challenger.World, free) == 0);
        if (below != 0) Stand(holder, below);
        call.Tell(challenger.Account, LadderMessages.Won, new() { WinIdx = end.Board, addSocre = ScoreOfWin });
        call.Tell(challenger.Account, TextMessages.Said, new() { text = Rules.Words.News("日榜上位", holder.Name, end.Board) });
        if (holder.IsNative) return;
        Rules.Chat.Inform(call, holder, Rules.Words.News("日榜让位", challenger.Name, end.Board) + (below != 0 ? $"你挪到了第{below}名。" : ""));
        Rules.Limits.Tell(call, holder, isAsked: true); // he may be looking at it
    }
}
