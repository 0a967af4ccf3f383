/*
 * Runs a character's herb beds: planting, looking, tending, harvesting and hiring help, each
 * answering a message registered in the constructor. Nothing ticks in the background; a bed is a
 * database row, and time is made up for when the row is read through Find or Hire, which pass it
 * to Grow. Handlers therefore act on a bed already brought up to Now, and must write further
 * changes back with Keep. Harvest deletes the row, which frees the soil for new seed.
 */
namespace Varnok.Server;

/// <summary>Beds of soil. One holds several plants of one seed, which are tended and brought in together.</summary>
sealed class LifeGarden : LifeRoom
{
    const string Soil = "土壤", Skill = "种植", Empty = "这里没有种植药草", Idle = "没有要照看的药草。", Unripe = "药圃里没有熟了的药草。";
    const int PlantsOfBed = 6, MostPlants = 99;

    public LifeGarden(Rules rules, Answers answers) : base(rules, answers)
    {
        On(PlantingMessages.Look, (deed, ask) => new() { zz_c = Find(deed.Me, ask.x, ask.y)?.Plant, nowT = Now });
        On(PlantingMessages.Plant, Plant);
        On(PlantingMessages.Tend, Tend);
        On(PlantingMessages.Hire, Hire);
    }

    /// <summary>
    /// Number counts the plants sharing this one growth state. Hired is the time up to which the
    /// gatherer looks after them, and 0 for a bed nobody was hired for.
    /// </summary>
    sealed record Bed(int Place, int Number, ZZ_C Plant, int Hired);

    static Bed Read(Statement row) =>
        new(row.GetInt32(0), row.GetInt32(1), G_Fun.getObFromJosn<ZZ_C>(row.GetString(2))!, row.GetInt32(3));

    /// <summary>The bed as it is now: whatever was missed meanwhile has left its mark.</summary>
    Bed? Find(Character who, int x, int y) =>
        Data.First(
            $"SELECT place, num, data, hired FROM bed WHERE c = {who.Id} AND place = {who.Place} AND x = {x} AND y = {y}", Read) is { } bed
            ? Grow(who, bed)
            : null;

    Bed Grow(Character who, Bed bed)
    {
        var plant = bed.Plant;
        int before = plant.idx;
        // Replays the gatherer's work at the times it fell due, not at Now. With startT 1000,
        // part_t 600 and idx 2 a step is due at 2200; if Hired is 2500 it is done as of 2200, but
        // one due at 2800 is left to FlushT. The loop relies on CheckDo moving Due onward, and
        // FlushT must come after it, or hired care would count as missed.
        for (int t = Due(plant); t <= Math.Min(Now, bed.Hired) && !plant.IsMature(t); t = Due(plant))
            plant.CheckDo(plant.e, t, out _); // the gatherer knows what it needs
        plant.FlushT(Now);
        if (plant.idx != before) Keep(who, bed);
        return bed;
    }

    /// <summary>
    /// Covers beds in every place, as they were last stored: Grow isn't applied, so reading them
    /// writes nothing.
    /// </summary>
    List<Bed> BedsOf(Character who) => Data.All($"SELECT place, num, data, hired FROM bed WHERE c = {who.Id}", Read);

    /// <summary>What grows in each of his beds.</summary>
    public List<string> HerbsOf(Character who) => BedsOf(who).ConvertAll(bed => bed.Plant.Herb);

    /// <summary>Something in his beds can be brought in.</summary>
    public bool IsRipe(Character who) => BedsOf(who).Exists(bed => bed.Plant.IsMature(Now));

    static int Due(ZZ_C plant) => plant.startT + (plant.idx * plant.part_t);

    /// <summary>Whoever is hired until midnight wants something to do by then.</summary>
    bool NeedsCareToday(ZZ_C plant) => Due(plant) is var next && next <= Rules.Clock.Midnight && !plant.IsMature(Math.Max(next, Now));

    void Keep(Character who, Bed bed) => Data.Change($"""
        INSERT OR REPLACE INTO bed (c, place, x, y, num, data, hired)
        VALUES ({who.Id}, {bed.Place}, {bed.Plant.x}, {bed.Plant.y}, {bed.Number}, {G_Fun.getObToJosn(bed.Plant)}, {bed.Hired})
        """);

    WS_ZZ_PlantRC Plant(Deed deed, WS_ZZ_PlantC ask)
    {
        if (!Rules.Maps.Of(deed.Me).Schedule.data.Values.Any(entry => entry.cp_tag == Soil && entry.m_vPos == (ask.x, ask.y)))
            throw new Refused("只能在药圃中种植");
        if (Find(deed.Me, ask.x, ask.y) != null) throw new Refused("这里已经种植了药草");
        // Six plants and one more for each skill level, up to 99: level 10 allows 16. A
        // preliminary request only learns this number and uses up nothing.
        int free = Math.Min(MostPlants, PlantsOfBed + deed.Person.getZM_SK_LV(Skill));
        if (ask.isPre && deed.Person.m_uXingDongLi < 1) throw Rules.Words.No("行动力不足"); // before he chooses how many
        if (!ask.isPre)
        {
            if (ask.zz_num < 1 || ask.zz_num > free || ManageExplains.GI().getExplainByName(ask.n)?.type != "种子")
                throw new Refused(Refusal.NotOwned);
            deed.Hand(ask.n, ask.zz_num);
            deed.Spend(1);
            Rules.Limits.Renew(deed.Me.Id);
            Keep(deed.Me, new(deed.Me.Place, ask.zz_num, ZZ_C.PlantedAbove(ask.n, ask.x, ask.y, Now), 0));
        }
        return new() { isPre = ask.isPre, canZZ_Num = free };
    }

    WS_ZZ_ActionRC Tend(Deed deed, WS_ZZ_ActionC ask)
    {
        if (Find(deed.Me, ask.x, ask.y) is not { } bed) throw new Refused(Empty);
        if (ask.m_oE == ZZ_E.收获)
        {
            if (!bed.Plant.IsMature(Now)) throw new Refused("它还没有成熟");
            Harvest(deed, bed);
            return new();
        }
        if (ask.m_oE == ZZ_E.正常) throw new Refused(Empty);
        string told = bed.Plant.CheckDo(ask.m_oE, Now, out _);
        Keep(deed.Me, bed);
        return new() { isSuc = true, tips = told };
    }

    int Harvest(Deed deed, Bed bed)
    {
        // Ripeness isn't checked here, so callers must do it first. Six plants with now at 3 give
        // 18 herbs; a herb whose JJ_Idx is 4 makes that 72 work, and one without an entry counts
        // as 1.
        int herbs = bed.Number * bed.Plant.now;
        string herb = bed.Plant.Herb;
        deed.Person.addGoods4Bag(herb, herbs);
        Rules.Boards.AddWork(deed, Skill, herbs * Math.Max(1, ManageExplains.GI().getExplainByName(herb)?.JJ_Idx ?? 1));
        Rules.Limits.Renew(deed.Me.Id);
        Data.Change($"DELETE FROM bed WHERE c = {deed.Me.Id} AND place = {bed.Place} AND x = {bed.Plant.x} AND y = {bed.Plant.y}");
        return herbs;
    }

    WS_ZZ_AutoRC Hire(Deed deed, WS_ZZ_AutoC ask)
    {
        var beds = Data.All(
            $"SELECT place, num, data, hired FROM bed WHERE c = {deed.Me.Id} AND place = {deed.Me.Place}",
            Read)
                .ConvertAll(bed => Grow(deed.Me, bed))
                .FindAll(bed => ask.type == WS_ZZ_AutoC.Care ? bed.Hired < Rules.Clock.Midnight && NeedsCareToday(bed.Plant) : bed.Plant.IsMature(Now));
        if (beds.Count == 0) throw new Refused(ask.type == WS_ZZ_AutoC.Care ? Idle : Unripe);
        if (ask.isPre) return new() { type = ask.type, isPre = true };
        // Paid once for the whole round, however many beds there are, and only after the refusal
        // and the preliminary answer.
        deed.Pay(1);
        var reply = new WS_ZZ_AutoRC { type = ask.type };
        foreach (var bed in beds)
            if (ask.type == WS_ZZ_AutoC.Care)
            {
                // Grow saves only when idx has moved, so Keep is needed to store the new Hired.
                // For care num adds up plants, for harvest herbs.
                Keep(deed.Me, Grow(deed.Me, bed with { Hired = Rules.Clock.Midnight }));
                reply.num += bed.Number;
            }
            else reply.num += Harvest(deed, bed);
        return reply;
    }
}
