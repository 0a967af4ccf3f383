/*
 * Works out rewards that depend on the persons, the row's price or chance, and writes them as
 * plain words with amounts. A rule of the table reads the run and calls entry.Add once, several
 * times or not at all; the words it adds must be ones that ResultOf in turn can resolve. Chance is
 * drawn here, so the line that is added already holds a fixed word and amount. Helpers that need
 * the affected person ask PersonOf, while advice and joint cultivation look at initiator and
 * receiver directly.
 */
namespace Varnok;

/// <summary>Turns a result that depends on the persons into plain lines.</summary>
public delegate void RewardRule(ActionRun run, RewardEntry entry);

public static partial class ActionKeywords
{
    /// <summary>
    /// Drawn from by "[治疗失败]". Each name has to be a key of Results, or the added line would find
    /// no handler for the loss.
    /// </summary>
    static readonly string[] harmed =
        ["金属性资质", "木属性资质", "水属性资质", "火属性资质", "土属性资质", "魅力", "修真资质", "炼体资质"];

    /// <summary>
    /// Words of r_name that work out what is given. Any other word goes to <see cref="Results"/> as it is.
    /// </summary>
    public static KeywordTable<RewardRule> Rewards { get; } = new()
    {
        { "[身价灵石]", "a tenth of the receiver's stones, at least 5; count -1 takes them",
            (run, entry) => entry.Add("灵石", (int)Engine.getSJLS(run.Receiver) * (entry.Count == -1 ? -1 : 1)) },
        { "[修真]", "a year of the receiver's cultivation, with pills when the row has a price",
            (run, entry) => Engine.Train(run, entry, "心法") },
        { "[炼体]", "a year of the receiver's body tempering, with pills when the row has a price",
            (run, entry) => Engine.Train(run, entry, "内功") },
        { "[请教]", "experience for the initiator's realm, and now and then an art that the receiver knows", AskForAdvice },
        { "[双修]", "experience for both arts by the strength of the two, and now and then joy", CultivateTogether },
        { "[消耗灵石]", "the stones of the row's price, times the count", StonesOfThePrice },
        { "快乐", "mood rises", (_, entry) => entry.Add("心情", entry.Count) },
        { "忧郁", "mood falls", (_, entry) => entry.Add("心情", -entry.Count) },
        { "[五行资质]", "five times the count, spread over element aptitudes that can still grow",
            (run, entry) => Spread(5, entry, () => Rules.getWH_Rand(PersonOf(run, entry))) },
        { "[修炼资质]", "twice the count, spread over training aptitudes that can still grow",
            (run, entry) => Spread(2, entry, () => Rules.getXL_Rand(PersonOf(run, entry))) },
        { "[修炼经验]", "experience in both by what the person has, at least 150 each; the count has no meaning",
            (run, entry) =>
            {
                // Each kind gets its own amount, worked out separately for the same person.
                foreach (var kind in (string[])["炼体经验", "修真经验"])
                    entry.Add(kind, Rules.getXL_AddExp(kind, PersonOf(run, entry)));
            } },
        { "[等阶人阶秘籍]", "one lower art book of the person's realm", (run, entry) => ArtBook(run, entry, grade: 0) },
        { "[等阶地阶秘籍]", "one middle art book of the person's realm", (run, entry) => ArtBook(run, entry, grade: 1) },
        { "[强化石]", "so many gems of one kind", (_, entry) =>
            {
                // One draw serves the whole count, so a count of 3 gives three of the same gem;
                // when nothing is drawn, nothing is added.
                if (G_Fun.getListRand(ManageExplains.GI().getTypeList("宝石")) is { } gem)
                    entry.Add(gem.name, entry.Count);
            } },
        { "[治疗失败]", "one aptitude or the charm falls by 1 to 5; the count has no meaning",
            (_, entry) => entry.Add(harmed[Manage.Next(0, harmed.Length)], Manage.Next(-5, 0)) },
    };

    /// <summary>
    /// Has to agree with the person that Results will change; otherwise an aptitude would be chosen
    /// by one person's limits and raised for the other.
    /// </summary>
    static M_PData PersonOf(ActionRun run, RewardEntry entry) => entry.IsFrom ? run.Initiator : run.Receiver;

    /// <summary>
    /// Each draw adds the full count rather than a share of it: five draws with a count of 2 give
    /// 10 points. Nothing here keeps the same aptitude from being drawn again.
    /// </summary>
    static void Spread(int draws, RewardEntry entry, Func<string> draw)
    {
        for (var i = 0; i < draws; i++) entry.Add(draw(), entry.Count);
    }

    static void StonesOfThePrice(ActionRun run, RewardEntry entry)
    {
        // A row without a price has a null list; the comparison is then false and the loop never
        // starts. Cost and costV run in parallel, so every cost needs its amount at the same
        // index. A price of 50 with a count of -1 adds -50.
        for (var i = 0; i < run.Row.cost?.Count; i++)
            if (run.Row.cost[i] == "灵石") entry.Add("灵石", entry.Count * run.Row.costV![i]);
    }

    // Each experience grows with the other one's realm: who neglects one of them learns little of both.
    static void AskForAdvice(ActionRun run, RewardEntry entry)
    {
        var body = Engine.getPD_JJ_Idx(run.Initiator, true);
        var cultivation = Engine.getPD_JJ_Idx(run.Initiator, false);
        entry.Add("修真经验", ForRealm("请教", body));
        entry.Add("炼体经验", ForRealm("请教", cultivation));
        // Unlike the experience above, arts follow their own realm: body arts the body realm, the
        // others the cultivation realm. Each call rolls for itself, so one run can bring no art,
        // one or two.
        LearnArt(run, entry, body, ["武技", "内功"]);
        LearnArt(run, entry, cultivation, ["心法", "法术"]);
    }

    static void LearnArt(ActionRun run, RewardEntry entry, int realm, List<string> kinds)
    {
        // The roll comes first, so the receiver's arts are searched only when it succeeds; finding
        // none adds nothing.
        if (G_Fun.getIsRandIn(30) && Engine.getPD_GF(run.Receiver, realm, kinds, run.Initiator) is { } art) entry.Add(art, 1);
    }

    static void CultivateTogether(ActionRun run, RewardEntry entry)
    {
        // A pair that isn't allowed gets nothing from this word, and no message is given here.
        if (!Romance.IsAllowed(run.Initiator, run.Receiver)) return;
        // Must be at least 1: it serves as the upper limit of the ratio and as a divisor below.
        var efficiency = Rules.getSettingNum("双修效率");
        var (own, other) = (run.Initiator.m_uBodyExp, run.Receiver.m_uBodyExp);
        // Three times the other's body experience over the initiator's: 200 against 300 gives 2.
        // An initiator with none would mean a division by zero, so the ratio is then the upper
        // limit, or 1 when both have none.
        var ratio = own > 0 ? (float)(3 * other / own) : other > 0 ? efficiency : 1;
        // The fraction is cut off after multiplying: a ratio of 1.5 on a base of 25 gives 37.
        var amount = (int)(Math.Clamp(ratio, 1 / efficiency, efficiency)
            * ForRealm("双修", Engine.getPD_JJ_Idx(run.Initiator, true)));
        entry.Add("修真经验", amount);
        entry.Add("炼体经验", amount);
        // The upper bound is excluded, so mood rises by 5 to 14.
        if (G_Fun.getIsRandIn(25)) entry.Add("心情", Manage.Next(5, 15));
    }

    /// <summary>
    /// The setting's name ends in the realm, held to 1 to 6: realm 0 reads "请教1" and realm 8 reads
    /// "请教6". Every prefix used here needs all six settings.
    /// </summary>
    static int ForRealm(string setting, int realm) => Rules.getSettingNum(setting + Math.Clamp(realm, 1, 6));

    static void ArtBook(ActionRun run, RewardEntry entry, int grade)
    {
        var realm = Engine.getPD_JJ_Idx(PersonOf(run, entry));
        // Books of all kinds go into one list before the single draw, so the choice is among books
        // and not among kinds.
        List<string> books = [];
        foreach (var kind in Rules.getWG_Type())
            foreach (var book in VK_Gen.GI().getListD4JJ_Idx(kind, realm, grade)) books.Add(book.name);
        // Where no book fits the realm and grade, nothing is given.
        if (G_Fun.getListRand(books) is { } drawn) entry.Add(drawn, 1);
    }
}
