/*
 * Answers the messages of three pastimes: a pushing puzzle, a mine and gifts by the day. The
 * constructor ties the messages to their handlers, and what must last from one message to the next
 * lies in the tables puzzle and mine and in the limits. Get has to open a round before Win accepts
 * a way, and Dig has to store a draw before BringUp gives anything of it; DigAtOnce does both in
 * one call. What a game reports is measured against the stored state before it earns anything.
 */
namespace Varnok.Server;

/// <summary>The courtyard with its chests, the mine, and gifts for those who come by.</summary>
sealed class LifePastimes : LifeRoom
{
    const int RoundsOfGift = 12, Learned = 3;
    const int OrePoints = 10, PiecesInTwoSeconds = 3;
    const string Levels = "100/config_sokoban.json", Mining = "挖矿", Stone = "石头", Feast = "节礼", FeastFood = "龙须糖";
    const int FeastStones = 20;

    /// <summary>
    /// The levels of the table in one row, in its order. A round finds its yard by position, so a
    /// level put in between moves the yards after it.
    /// </summary>
    readonly List<string> yards = [
        .. Manage.getTable<SokobanInfoD>(Levels).data.Values.SelectMany(level => level).Select(level => level.content)
    ];

    public LifePastimes(Rules rules, Answers answers) : base(rules, answers)
    {
        On(SokobanMessages.Get, Get);
        On(SokobanMessages.Win, Win);
        On(MiningMessages.Start, Dig);
        On(MiningMessages.Over, BringUp);
        On(MiningMessages.Auto, DigAtOnce);
        On(GiftMessages.SignIn, SignIn);
        On(GiftMessages.FeastGift, GiveFeast);
    }

    // The courtyard.

    (int Round, bool IsOpen) RoundOf(Character who) =>
        Data.All($"SELECT round, open FROM puzzle WHERE c = {who.Id}", row => (row.GetInt32(0), row.GetInt32(1) == 1)) is [var known]
            ? known
            : (1, false);

    /// <summary>
    /// Rounds count from 1, and after the last yard the first comes again: with 50 yards, round 51
    /// is yard 0.
    /// </summary>
    string YardOf(int round) => yards[(round - 1) % yards.Count];

    WS_TD_GetRC Get(Deed deed, WS_TD_GetC ask)
    {
        int round = RoundOf(deed.Me).Round;
        // Starting again keeps the round and opens it; without a start no row is written and no
        // yard is sent.
        if (ask.isStart)
            Data.Change($"INSERT INTO puzzle (c, round, open) VALUES ({deed.Me.Id}, {round}, 1) ON CONFLICT DO UPDATE SET open = 1");
        return new() { round = round, isStart = ask.isStart, content = ask.isStart ? YardOf(round) : "" };
    }

    /// <summary>Walks the way again. Who is told twice of a win pays and learns once.</summary>
    WS_TD_WinRC Win(Deed deed, WS_TD_WinC ask)
    {
        var (round, isOpen) = RoundOf(deed.Me);
        // The length is tested before the way is walked, which bounds the work of the replay.
        if (!isOpen || ask.moves.Length > SokobanMa.MostSteps || !IsSolvedBy(YardOf(round), ask.moves)) throw new Refused("这条路走不通。");
        deed.Spend(SokobanMa.Points);
        var realm = XiuLianJingJie.GI().CultivationRealm(deed.Person);
        // The least is 3 percent of the realm's span: from 1000 to 3000 that makes 60.
        deed.Strive(SokobanMa.Points, deed.Person, least: (realm.to - realm.from) * Learned / 100.0);
        if (round % RoundsOfGift == 0) deed.Person.m_uX_ZhiZi = Gains.Grown(deed.Person.m_uX_ZhiZi, 1);
        // Closing the round is what turns down a repeated win; the next needs a new start.
        Data.Change($"UPDATE puzzle SET round = round + 1, open = 0 WHERE c = {deed.Me.Id}");
        deed.TellEnding("天道", Rules.Words.InTurn("天道", round));
        return new() { round = round + 1 };
    }

    static bool IsSolvedBy(string yard, string moves)
    {
        var board = new BoardManager(yard);
        // Stops at the first step that the board refuses; the win is judged after the last.
        return moves.All(way => board.Step(way, out _)) && board.IsWin;
    }

    // The mine.

    OrderedDictionary<string, int> Draw(Deed deed)
    {
        deed.Spend(1);
        return FreeWK.getRandWK(deed.Person.getZM_SK_LV(Mining));
    }

    WS_WK_StartRC Dig(Deed deed)
    {
        var drawn = Draw(deed);
        // A second start replaces the draw and sets the time anew.
        Data.Change($"INSERT OR REPLACE INTO mine (c, t, drawn) VALUES ({deed.Me.Id}, {Now}, {G_Fun.getObToJosn(drawn)})");
        return new() { dic = drawn };
    }

    /// <summary>Nobody brings up more than there was, or than has looked out of its holes by now.</summary>
    WS_WK_OverRC BringUp(Deed deed, WS_WK_OverC ask)
    {
        if (Data.All($"SELECT t, drawn FROM mine WHERE c = {deed.Me.Id}", row => (row.GetInt32(0), row.GetString(1))) is [var (since, drawn)])
        {
            // Whole numbers, rounded down: after 5 seconds 5 * 3 / 2 = 7 pieces.
            int seen = (Now - since) * PiecesInTwoSeconds / 2;
            foreach (var (ore, count) in G_Fun.getObFromJosn<Dictionary<string, int>>(drawn)!)
            {
                // The kinds share one allowance. With 7 seen, 5 drawn and 6 claimed, 5 are caught
                // and 2 remain for the next kinds. A negative claim becomes 0, or it would raise
                // the allowance.
                int caught = Math.Max(0, Math.Min(Math.Min(count, seen), ask.dic.GetValueOrDefault(ore)));
                seen -= caught;
                Give(deed, ore, caught);
            }
        }
        Data.Change($"DELETE FROM mine WHERE c = {deed.Me.Id}");
        return new();
    }

    WS_WK_AutoRC DigAtOnce(Deed deed)
    {
        // Halves are rounded down, so a single piece becomes 0 but stays in the answer.
        OrderedDictionary<string, int> half = new(Draw(deed).Select(drawn => KeyValuePair.Create(drawn.Key, drawn.Value / 2)));
        foreach (var (ore, count) in half) Give(deed, ore, count);
        return new() { dic = half };
    }

    void Give(Deed deed, string ore, int count)
    {
        // Stones bring neither goods nor points, though BringUp has counted them against its
        // allowance.
        if (count < 1 || ore == Stone) return;
        deed.Person.addGoods4Bag(ore, count);
        Rules.Boards.AddWork(deed, Mining, count * OrePoints);
    }

    // Gifts.

    static readonly (string Goods, int Number)[] week = [("灵石", 10), ("仙玉", 2), ("奇缘石", 1), ("虚空石", 1), ("种子", 3), ("洛阳铲", 1), ("仙玉", 6)];

    /// <summary>A house gets it once a day, whoever of the family comes for it. Answers whose days are counted.</summary>
    Character Fetch(Deed deed, string gift)
    {
        // The limit is kept on the parent's character, which makes it one for the family.
        var house = Rules.Characters.Find(Rules.Homes.ParentOf(deed.Me.Account))!;
        if (Rules.Limits.Today(house, gift) > 0) throw Rules.Words.No("已领过");
        Rules.Limits.Use(house, gift);
        Rules.Limits.Renew(deed.Me.Id); // his game shows that it was fetched
        return house;
    }

    WS_NormalRC SignIn(Deed deed)
    {
        var house = Fetch(deed, DoneToday.SignIn);
        // The place in the week follows the house's own count, not the calendar: 9 % 7 = 2 is the
        // third gift.
        var (goods, number) = week[Rules.Limits.Ever(house, DoneToday.SignIn) % week.Length];
        Rules.Limits.UseUp(house, DoneToday.SignIn);
        // Anybody but the house's own character gets the first gift instead of these two.
        if (goods is FuBenD_Ma.Key or LifeEncounters.Luck && house != deed.Me) (goods, number) = week[0]; // what they open is above
        if (goods == "仙玉") Rules.Economy.GiveJade(deed.Call, number);
        else deed.Person.addGoods4Bag(goods == "种子" ? AnySeed(deed) : goods, number);
        return new();
    }

    /// <summary>One that grows where somebody like him lives.</summary>
    static string AnySeed(Deed deed)
    {
        int realm = XiuLianJingJie.GI().CultivationRealm(deed.Person).JJ_Idx;
        // Takes the grade nearest to his realm: of grades 1, 3 and 5, realm 6 gets 5. The table
        // must hold at least one seed.
        explainsData[] fit = [.. ManageExplains.GI().getTypeList("种子").GroupBy(seed => seed.JJ_Idx).MinBy(grade => Math.Abs(grade.Key - realm))!];
        return fit[Manage.Next(0, fit.Length)].name;
    }

    WS_FreeFS_GetJieRiRC GiveFeast(Deed deed, WS_FreeFS_GetJieRiC ask)
    {
        if (!Rules.Clock.IsFeast)
            return ask.isPre ? new() { isPre = true, isNone = true, s = Rules.Words.回绝["不过节"] } : throw Rules.Words.No("不过节");
        if (!ask.isPre)
        {
            // Throws if the house has had it, so it stands before the giving; a preview skips all
            // this and uses nothing up.
            Fetch(deed, Feast);
            deed.Gain(FeastStones);
            deed.Person.addGoods4Bag(FeastFood, 1);
        }
        return new() { isPre = ask.isPre, s = Rules.Words.News(Feast, Rules.Clock.Feast) };
    }
}
