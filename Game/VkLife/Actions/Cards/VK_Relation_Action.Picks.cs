namespace Varnok;

// What happens by itself: the action of a date, and the event of a year or place.
public sealed partial class VK_Relation_Action
{
    /// <summary>
    /// One event of the groups, drawn by weight among those that can happen now; null when none can. What came seldom in this
    /// life goes first.
    /// </summary>
    public VK_RA_EventD? getD4Event(SaveData sd, List<string> list_event)
    {
        var before = LivesBefore(sd);
        SortedList<int, List<VK_RelationActionOneD>> byTimesTold = [];
        foreach (var group in list_event)
            foreach (var row in m_oData.ByGroup.GetValueOrDefault(group) ?? [])
                G_Fun.addToListDic(row, sd.m_dicTold.GetValueOrDefault(row.Met), byTimesTold);
        foreach (var alike in byTimesTold.Values)
            if (OneOf(alike, sd, before) is { } found) return found;
        return null;
    }

    (SaveData? Life, HashSet<string> Met) before = (null, []);

    /// <summary>What happened in the last two lives.</summary>
    HashSet<string> LivesBefore(SaveData life)
    {
        const int remembered = 2;
        if (before.Life != life) before = (life, [.. PastLife.All().Take(remembered).SelectMany(book => book.met)]);
        return before.Met;
    }

    /// <summary>
    /// Rows are drawn first and tested afterwards, and a row that can't happen leaves the draw. The chances are those
    /// of testing all first, for a small part of the work.
    /// </summary>
    /// <param name="rows">What may happen.</param>
    /// <param name="sd">The life.</param>
    /// <param name="before">Stories that were lived before begin less often.</param>
    static VK_RA_EventD? OneOf(List<VK_RelationActionOneD> rows, SaveData sd, HashSet<string> before)
    {
        var weights = rows.ConvertAll(row => Seldom(row.auto_weight, row, before)); // adding them up row by row would take longer than all tests
        for (var i = DrawByWeight(weights); i >= 0; i = DrawByWeight(weights))
        {
            if (EventOf(rows[i], sd) is { } found)
            {
                VK_Game.GI().CheckT(found.to_pd, found.vk_d, sd);
                if (found.vk_d.game_time == 0) G_Fun.addToDicInt(sd.m_dicTold, found.vk_d.Met, 1); // others are counted already
                return found;
            }
            (rows[i], weights[i]) = (rows[^1], weights[^1]); // order means nothing to the draw
            rows.RemoveAt(rows.Count - 1);
            weights.RemoveAt(weights.Count - 1);
        }
        return null;
    }

    /// <summary>A chance or a weight, for whoever has lived through it in another life.</summary>
    static int Seldom(int chance, VK_RelationActionOneD row, HashSet<string> before) =>
        before.Contains(row.CounterKey) && chance > 1 && !row.IsSequel ? Math.Max(1, chance / 5) : chance;

    static VK_RA_EventD? EventOf(VK_RelationActionOneD row, SaveData sd)
    {
        var player = sd.m_oPlayer!;
        if (VK_Game.GI().InitiatorOf(row, player, sd) is not { } initiator) return null;
        var isOther = row.to_target == ActionKeywords.ClosestOfOtherSex;
        var receiver = isOther ? ClosestOfOtherSex(initiator, sd) : player;
        if (receiver == null || !Romance.Allows(row, initiator, receiver)) return null;
        if (VK_Game.GI().CheckT(receiver, row, sd, isOnlyCheck: true) != VK_Rel_A_E.默认) return null;
        return new() { f_pd = initiator, to_pd = receiver, vk_d = row.Clone(), isPlayerMsg = isOther };
    }

    static M_PData? ClosestOfOtherSex(M_PData initiator, SaveData sd)
    {
        var player = sd.m_oPlayer!;
        M_PData? closest = null;
        var most = -1;
        foreach (var (name, known) in player.m_oRelation_D.dic)
        {
            if (known.relation is "师徒" or "夫妻" || known.friend <= most) continue; // nobody courts the player's own spouse
            if (!sd.m_dicPD.TryGetValue(name, out var person)) continue; // dead, but not forgotten
            if (person == player || person == initiator || person.isFeMale == player.isFeMale) continue;
            if (!Romance.MayCourt(person, initiator)) continue;
            (closest, most) = (person, known.friend);
        }
        return closest;
    }

    /// <summary>
    /// The action due on a date ("year.month.day"). A row for that one day wins over all rows for a range of days.
    /// </summary>
    public VK_DoAction getTimeD(string data, SaveData sd)
    {
        var player = sd.m_oPlayer!;
        var day = G_Fun.getDT_FromS(data);
        var before = LivesBefore(sd);
        List<VK_DoAction> due = [];
        foreach (var row in m_oData.ByGroup.GetValueOrDefault("时间") ?? [])
        {
            if (string.IsNullOrEmpty(row.auto_data) || day < row.f_dt) continue;
            int late = LateBy(row, sd);
            if (day < row.f_dt.AddYears(late) || day > row.to_dt.AddYears(late)) continue;
            if (VK_Game.GI().InitiatorOf(row, player, sd) is not { } initiator) continue;
            if (!Romance.Allows(row, initiator, player)) continue;
            if (VK_Game.GI().CheckT(player, row, sd, isOnlyCheck: true) != VK_Rel_A_E.默认) continue;

            var action = new VK_DoAction { a_d = row, f_pd = initiator, to_pd = player };
            if (row.f_dt == row.to_dt) return WithCopy(action);
            if (G_Fun.getIsRandIn(row.auto_rand < 100 ? Seldom(row.auto_rand, row, before) : 100, 100, 0)) due.Add(action);
        }
        return getD4ListRand(due, before) is { } drawn ? WithCopy(drawn) : new();
    }

    /// <summary>How many years later the date of a row comes in this life: drawn once.</summary>
    static int LateBy(VK_RelationActionOneD row, SaveData sd)
    {
        const string late = "迟·";
        if (row.auto_late == 0) return 0;
        if (!sd.m_dicTold.ContainsKey(late + row.name)) sd.m_dicTold[late + row.name] = Manage.Next(0, row.auto_late + 1);
        return sd.m_dicTold[late + row.name];
    }

    static VK_DoAction WithCopy(VK_DoAction action)
    {
        action.a_d = action.a_d!.Clone();
        return action;
    }

    /// <summary>One of the actions, drawn by the weight of their rows; null when all weigh nothing.</summary>
    static VK_DoAction? getD4ListRand(List<VK_DoAction> list, HashSet<string> before)
    {
        var i = DrawByWeight(list.ConvertAll(action => Seldom(action.a_d!.auto_weight, action.a_d, before)));
        return i < 0 ? null : list[i];
    }

    /// <summary>Index of one drawn by weight; -1 when all weigh nothing.</summary>
    static int DrawByWeight(List<int> weights)
    {
        var total = 0;
        foreach (var weight in weights) total += weight;
        if (total <= 0) return -1;
        var drawn = Manage.Next(0, total);
        for (var i = 0; i < weights.Count; i++)
            if ((drawn -= weights[i]) < 0) return i;
        return -1;
    }
}
