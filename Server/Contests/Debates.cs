namespace Varnok.Server;

/// <summary>
/// Who debates: somebody and his party, as copies whose points and arts are set apart. The real people never change, and
/// whatever they learn their copies know as well.
/// </summary>
sealed class Debates : LifeRoom
{
    const int Seats = 5, OuterSlots = M_PData.OuterSlots, MainInner = 10, HeartMethod = 11;
    const string NotKnown = "他还不会这门功法。";

    public Debates(Rules rules, Answers answers) : base(rules, answers)
    {
        On(DebateMessages.LineUp, deed => new()
        {
            list = TeamOf(deed.Me).ConvertAll(one => new WS_LD_PD_ListRC_One
            {
                n = one.getName(),
                is_full_jd = one.JD_getFree() == 0
            })
        });
        On(DebateMessages.Copy, (deed, ask) => new()
        {
            m_oPD = TeamOf(deed.Me).ElementAtOrDefault(ask.idx - 1) ?? throw rules.Words.No("找不到人")
        });
        Quietly(SheetMessages.FreeCopy, (deed, ask) => Forget(Copy(deed, ask.n), deed));
    }

    protected override string? WhyNot(Character me, Request question) => IsAbove(me) ? null : OnlyAbove;

    /// <param name="Points">What the points are spent on.</param>
    /// <param name="Arts">What lies where the copy differs from himself; empty for nothing.</param>
    sealed record Plan(OrderedDictionary<string, int> Points, OrderedDictionary<int, string> Arts);

    Plan PlanOf(Character who, string name) => Data.First(
        $"SELECT points, arts FROM debate WHERE c = {who.Id} AND name = {name}",
        row => new Plan(
            G_Fun.getObFromJosn<OrderedDictionary<string, int>>(row.GetString(0))!,
            G_Fun.getObFromJosn<OrderedDictionary<int, string>>(row.GetString(1))!)) ?? new([], []);

    void Keep(Character who, string name, Plan plan) =>
        Data.Change(
            $"INSERT OR REPLACE INTO debate (c, name, points, arts) VALUES ({who.Id}, {name}, {G_Fun.getObToJosn(plan.Points)}, {G_Fun.getObToJosn(plan.Arts)})");

    /// <summary>Everybody of the line-up as he debates.</summary>
    public List<M_PData> TeamOf(Character who) => FightSide.Of(who).People.Take(Seats).Select(person => Planned(person, PlanOf(who, person.getName()))).ToList();

    static M_PData Planned(M_PData person, Plan plan)
    {
        var copy = person.DeepClone();
        copy.m_oJD.m_oDicJD = plan.Points;
        foreach (var (slot, art) in plan.Arts)
            if (art.Length > 0) Use(copy, art, slot);
            else copy.Vacate(slot);
        return copy;
    }

    /// <summary>How strong the whole line-up is.</summary>
    public int StrengthOf(Character who)
    {
        using var _ = Rules.AsHimself(who);
        return TeamOf(who).Sum(Calculate.getFT);
    }

    M_PData Copy(Deed deed, string name) => TeamOf(deed.Me).Find(one => one.getName() == name) ?? throw Rules.Words.No("找不到人");

    /// <summary>
    /// An art that he has forgotten meanwhile leaves its place free. An inner one takes the place of its kind: two for the body would help
    /// him twice.
    /// </summary>
    static bool Use(M_PData copy, string art, int slot)
    {
        bool isInner = slot >= MainInner;
        if (copy.getWGData(art) is not { } known || ManageWuGong.GI().getBRByName(art) is BR_NG != isInner) return false;
        if (isInner) copy.learnNewWG(isWG: false, art, slot - MainInner, known.lsLV);
        else copy.Exchange(art, slot);
        return true;
    }

    public WS_NormalRC SpendPoints(Deed deed, WS_FreeJiaDianC ask)
    {
        var copy = Copy(deed, ask.tag);
        if (!LifeArts.CanSpend(copy, ask.dicAdd)) throw new Refused("需参悟功法后才可以提升");
        foreach (var (attribute, points) in ask.dicAdd) copy.JD_add(attribute, points);
        Keep(deed.Me, ask.tag, PlanOf(deed.Me, ask.tag) with { Points = copy.m_oJD.m_oDicJD });
        return new();
    }

    public WS_FreeSetWG_RC Place(Deed deed, WS_FreeSetWG_C ask)
    {
        var copy = Copy(deed, ask.pd_n);
        string?[] before = OuterArts(copy);
        if (ask.idx is not (>= 0 and < OuterSlots or MainInner or HeartMethod) || !Use(copy, ask.n, ask.idx))
            throw new Refused(NotKnown);
        var plan = PlanOf(deed.Me, ask.pd_n);
        foreach (int slot in plan.Arts.Where(placed => placed.Value == ask.n).Select(placed => placed.Key).ToList()) plan.Arts.Remove(slot);
        plan.Arts[ask.idx] = ask.n;
        string?[] now = OuterArts(copy);
        foreach (var (slot, art) in now.Index())
            if (art != null && art != before[slot]) plan.Arts[slot] = art; // two arts may have traded places
        foreach (var (slot, art) in OuterArts(Planned(FightSide.Of(deed.Me).People.First(one => one.getName() == ask.pd_n), plan)).Index())
            if (art != null && now[slot] == null) plan.Arts[slot] = ""; // his own would come back there; what he learns later may
        Keep(deed.Me, ask.pd_n, plan);
        return new() { n = ask.n, idx = ask.idx };
    }

    static string?[] OuterArts(M_PData copy) => [.. Enumerable.Range(0, OuterSlots).Select(slot => copy.OuterArtIn(slot)?.lsName)];

    WS_NormalRC Forget(M_PData copy, Deed deed)
    {
        Keep(deed.Me, copy.getName(), PlanOf(deed.Me, copy.getName()) with { Points = [] });
        return new();
    }
}
