/*
 * Shows which arts, elements and effects go with winning, and how fights of each size run. Add
 * takes all its counts from a fight's record at once and puts them into three tallies; Write and
 * WriteTimes only read, and need at least one fight added before. An art's share of wins counts
 * the fighters who have it, used or not, while those of elements and effects count actions, so
 * shares from different tables don't compare directly.
 */
namespace Varnok.Tools;

/// <summary>What many fights of equal parties have in common. Whatever decides nothing wins half of them.</summary>
sealed class FightReport
{
    /// <summary>
    /// The same pause by which FightTrial reckons its Seconds; here it multiplies the recorded
    /// actions.
    /// </summary>
    const float SecondsPerAction = 1.35f;

    readonly List<FightTrial> fights = [];
    readonly Tally arts = new(), elements = new(), effects = new();

    public int Problems => fights.Count(fight => fight.Problem != null);

    public void Add(FightTrial fight)
    {
        fights.Add(fight);
        var record = fight.Record;
        // An action names only its fighter, so his side is looked up here. Two fighters of one
        // name in a record would throw.
        var sideOf = record.m_aryInitRoleD.ToDictionary(fighter => fighter.getD_Name(), fighter => fighter.m_bIsLeft);
        foreach (var fighter in record.m_aryInitRoleD)
            foreach (var art in fighter.m_dicPD_WG.Values.Concat(fighter.m_dicPD_NG.Values))
                arts.Carried(NameOf(art.id), fighter.m_bIsLeft == record.isLeftWin);
        foreach (var action in record.m_arySequenceAction)
        {
            // Whoever acts more weighs more: three actions of one element by a winner add three to
            // both Carried and Won.
            var (element, hasWon) = (MBR_Action.GI().getA4Show(action.fA_ID)!.getWXType(0).ToString(), sideOf[action.m_sRoleD_Name] == record.isLeftWin);
            // Steps count from 0, so of 12 actions step 11 is the last. When time ran out, no
            // action counts as the last blow.
            var isLast = action.uStep == record.m_arySequenceAction.Count - 1 && record.ChaoShiStep == 0;
            arts.Used(NameOf(action.fA_ID), isLast);
            elements.Carried(element, hasWon);
            elements.Used(element, isLast);
            // Each effect comes once for an action, however many of its results show it.
            foreach (var effect in EffectsOf(record.dicBR[action.uStep]))
            {
                effects.Carried(effect, hasWon);
                effects.Used(effect, isLast);
            }
        }
    }

    public void Write(TextWriter to)
    {
        foreach (var fight in fights.Where(fight => fight.Problem != null))
            to.WriteLine($"The replay of seed {fight.Seed} differs: {fight.Problem}");
        to.WriteLine($"{fights.Count} fights, {fights.Count - Problems} replayed to the same end. "
            + $"The left side won {Percent(fights.Count(fight => fight.Record.isLeftWin), fights.Count)}.");
        to.WriteLine();
        to.WriteLine("fighters   fights   left wins   seconds to watch: short, usual, long   time ran out");
        foreach (var size in fights.GroupBy(fight => fight.Size).OrderBy(group => group.Key))
        {
            // Sorted for ranks: of 20 fights, places 2, 10 and 18 are short, usual and long.
            var seconds = size.Select(fight => fight.Record.m_arySequenceAction.Count * SecondsPerAction).Order().ToArray();
            to.WriteLine($"{size.Key} : {size.Key}{size.Count(),12}{Percent(size.Count(fight => fight.Record.isLeftWin), size.Count()),12}"
                + $"{seconds[seconds.Length / 10],26:F0}{seconds[seconds.Length / 2],7:F0}"
                + $"{seconds[seconds.Length * 9 / 10],6:F0}{size.Count(fight => fight.Record.ChaoShiStep > 0),15}");
        }
        effects.Write(to, "effect", "its side won");
        elements.Write(to, "element", "its side won");
        arts.Write(to, "art", "its owners won");
    }

    /// <summary>Times differ from run to run, so they are no part of the report.</summary>
    public void WriteTimes(TextWriter to)
    {
        var times = fights.Select(fight => fight.Took.TotalMilliseconds).Order().ToArray();
        to.WriteLine($"A fight took {times[times.Length / 2]:F2} ms, the slowest {times[^1]:F2} ms; {times.Count(time => time > 5)} took more than 5 ms.");
    }

    static string NameOf(float art) => MBR_Action.GI().getA4Show(art)!.m_sName;

    /// <summary>Levels that inner arts lose change nothing.</summary>
    static IEnumerable<string> EffectsOf(BattleResult result) => result.aryBOR
        .SelectMany(one => one.m_dicResult.Keys.Where(kind => kind != RE_Type.SubNG_LV).Select(kind => kind.ToString()).Concat(one.m_dic_protect.Count > 0 ? ["保护"] : []))
        .Distinct();

    /// <summary>
    /// Rounds, so 1 of 3 gives 33 %. A whole of 0 gives NaN instead of throwing; Tally checks for
    /// it before calling.
    /// </summary>
    internal static string Percent(int part, int whole) => $"{100.0 * part / whole:F0} %";

    /// <summary>Counts for each name how often it was there, and whether that helped.</summary>
    sealed class Tally
    {
        /// <summary>
        /// Kept in order of names, which settles ties in Write because its sort is stable.
        /// </summary>
        readonly SortedDictionary<string, (int Carried, int Won, int Used, int Last)> lines = new(StringComparer.Ordinal);

        public void Carried(string name, bool hasWon)
        {
            // A name not seen before starts from the default, four zeros.
            var line = lines.GetValueOrDefault(name);
            lines[name] = line with { Carried = line.Carried + 1, Won = line.Won + (hasWon ? 1 : 0) };
        }

        public void Used(string name, bool isLast)
        {
            var line = lines.GetValueOrDefault(name);
            lines[name] = line with { Used = line.Used + 1, Last = line.Last + (isLast ? 1 : 0) };
        }

        public void Write(TextWriter to, string what, string won)
        {
            to.WriteLine();
            to.WriteLine($"{won}   used   last blow   {what}");
            // A name that was used but never carried sorts as 0 and gets a blank share, which
            // tells it from one that always lost.
            foreach (var (name, line) in lines.OrderByDescending(line => line.Value.Carried == 0 ? 0 : (double)line.Value.Won / line.Value.Carried))
                to.WriteLine($"{(line.Carried == 0 ? "" : Percent(line.Won, line.Carried)).PadLeft(won.Length)}{line.Used,7}{line.Last,12}   {name}");
        }
    }
}
