namespace Varnok;

/// <summary>Who may be meant by a row's target_pd, seen from the reference person (the player in events).</summary>
public delegate IEnumerable<M_PData> TargetRule(string target, IReadOnlyList<string> limits, M_PData reference,
    SaveData save);

/// <summary>What a tag asks of a candidate, seen from the reference person, or of the reference person alone.</summary>
public sealed class LimitRule
{
    public Func<M_PData, M_PData, bool>? Candidate { get; init; }
    /// <summary>When this fails, nobody fits.</summary>
    public Func<M_PData, bool>? Reference { get; init; }
}

public static partial class ActionKeywords
{
    /// <summary>target_pd of a row in which the reference person is the initiator too.</summary>
    public const string Self = "自己";

    /// <summary>to_target: the event happens to the player's closest friend of the other sex.</summary>
    public const string ClosestOfOtherSex = "[玩家异性最高好友度]";

    const string Strangers = "[没有关系]";

    /// <summary>Words of target_type.</summary>
    public static KeywordTable<TargetRule> TargetTypes { get; } = new()
    {
        { "名称", "the person of the roster with the name in target_pd",
            (name, _, _, _) => ManagePerson.GI().Find(name) is { } person ? [person] : [] },
        { "关系", "persons whom the player calls by the nickname in target_pd (师父, 夫君, 娘子)",
            (nick, _, reference, save) => VK_Relation.GI().getPD(nick, reference)
                .Select(name => save.m_dicPD.GetValueOrDefault(name)).OfType<M_PData>() },
        { "夫妻", "the player's spouse; target_pd has no meaning",
            (_, _, _, save) => Rules.getPD_List4Rel("夫妻", save) ?? [] },
        { "同地位", "persons with the player's job; target_pd has no meaning",
            (_, _, reference, save) => Rules.getPD_List4Job(reference.m_oJob, save) ?? [] },
        { "宿敌", "the player's sworn enemies; target_pd has no meaning",
            (_, _, _, save) => Rules.getPD_List4Rel("宿敌", save) ?? [] },
        { "职业", "persons with the job in target_pd",
            (job, limits, reference, save) => (Rules.getPD_List4Job(job, save) ?? [])
                .Where(person => !limits.Contains(Strangers) || !Knows(reference, person)) },
    };

    /// <summary>
    /// Words of target_limit. "[事件-X]", "[未曾-X]" and "[在世-X]" are some, too: event X must have happened, mustn't, or must have left everybody alive.
    /// "[当年-X]" leaves only the one with whom it happened.
    /// </summary>
    public static KeywordTable<LimitRule> LimitTags { get; } = new()
    {
        { "[等阶3]", "the player has reached realm 3", new()
            { Reference = reference => Engine.getPD_JJ_Idx(reference) >= 3 } },
        { "[好友度极低]", "a stranger to the player, or liked 20 at most", new()
            { Candidate = (reference, candidate) => reference.m_oRelation_D.getF(candidate.getName()) <= 20 } },
        { "[没有追求者]", "nobody courts this person yet", new()
            { Candidate = (_, candidate) => string.IsNullOrEmpty(candidate.m_oRelation_D.m_sZhuiQiu) } },
        { "[地位更低]", "of a lower rank than the player", new()
            { Candidate = (reference, candidate) => Rank(candidate) < Rank(reference) } },
        { "[职位不同]", "of another rank than the player", new()
            { Candidate = (reference, candidate) => candidate.m_oJob != reference.m_oJob } },
        { "[还能升]", "a higher place in the sect waits for this person", new() { Candidate = (_, candidate) => VK_Game.CanRise(candidate) } },
        { "[相识]", "the player knows this person", new() { Candidate = Knows } },
        { "[只是相识]", "the player knows this person, who is neither master, pupil, spouse nor enemy", new()
            { Candidate = (reference, candidate) =>
                reference.m_oRelation_D.dic.GetValueOrDefault(candidate.getName())?.relation == "相识" } },
        { "[旧识]", "the two met at least twenty years ago", new()
            { Candidate = (reference, candidate) => YearsKnown(reference, candidate) >= 20 } },
        { "[相识多年]", "the two met at least five years ago", new() { Candidate = (reference, candidate) => YearsKnown(reference, candidate) >= 5 } },
        { "[自小相识]", "the two have known each other since the player was a child", new()
            { Candidate = (reference, candidate) => YearsKnown(reference, candidate) is >= 0 and var years
                && reference.m_uAge - years < VK_Game.AdultAge } },
        { "[年老]", "this person is at least sixty", new() { Candidate = (_, candidate) => candidate.m_uAge >= 60 } },
        { "[新婚]", "married to the player for three years at most", new()
            { Candidate = (reference, candidate) => YearsMarried(reference, candidate) is >= 0 and <= 3 } },
        { "[老夫老妻]", "married to the player for ten years at least", new()
            { Candidate = (reference, candidate) => YearsMarried(reference, candidate) >= 10 } },
        { "[独身]", "neither the player nor this person is married", new()
            {
                Reference = reference => !VK_RelationOneD.IsPD_Marry(reference),
                Candidate = (_, candidate) => !VK_RelationOneD.IsPD_Marry(candidate),
            } },
        { "[满仓同住]", "石满仓 is the player's spouse", new() { Reference = LivesWithManCang } },
        { "[满仓另住]", "石满仓 isn't the player's spouse", new() { Reference = reference => !LivesWithManCang(reference) } },
        { "[对头另住]", "whoever sits on the steps on the last night isn't the player's spouse", new()
            { Reference = reference => ManageSave.GI().Playing?.m_dicEvent.GetValueOrDefault("[终排队]")?.with is not { } rival
                || reference.m_oRelation_D.dic.GetValueOrDefault(rival)?.relation != "夫妻" } },
        { "[年轻]", "the player isn't forty yet", new() { Reference = reference => reference.m_uAge < LifeMoment.Grown } },
        { "[普通弟子]", "the player has no rank yet", new() { Reference = reference => Rank(reference) <= 1 } },
        { "[长老]", "the player is an elder", new() { Reference = reference => reference.m_oJob == "长老" } },
        { "[大长老]", "the player is a great elder", new() { Reference = reference => reference.m_oJob == "大长老" } },
        { "[大比年]", "the sect holds its contest this year", new()
            { Reference = _ => ManageSave.GI().Playing is { } save && MainBaseWin.getZM_RankNextY(save) == 0 } },
        { "[进境]", "the player has come further in cultivation lately, and can go on", new()
            { Reference = reference => LifeSum.IsRising && XiuLianJingJie.GI().BottleneckOf(reference) == "" } },
        { "[未到瓶颈]", "the player can go on without a tribulation", new()
            { Reference = reference => XiuLianJingJie.GI().BottleneckOf(reference) == "" } },
        { "[炼成过]", "pills have come out of the player's furnace", new()
            { Reference = _ => ManageSave.GI().Playing?.Brews.Keys.Any(item => ManageExplains.GI().getExplainByName(item)?.type == "丹药") == true } },
        { "[炼出名]", "so much has come out of the player's furnace that people talk of it", new()
            { Reference = _ => Brews >= 12 } },
        { "[非相识]", "the player does not know this person", new()
            { Candidate = (reference, candidate) => !Knows(reference, candidate) } },
        { "[非宿敌]", "no sworn enemy of the player", new()
            { Candidate = (reference, candidate) =>
                reference.m_oRelation_D.dic.GetValueOrDefault(candidate.getName())?.relation != "宿敌" } },
        { Strangers, "the player does not know this person; only with target_type 职业", new() },
        { Again, "before one of several texts: this isn't the first time", new() },
        { Once, "before one of several texts: nobody does it twice in a life", new() },
    };

    static VK_Game Rules => VK_Game.GI();

    static bool Knows(M_PData reference, M_PData candidate) => reference.m_oRelation_D.isHave(candidate.getName());

    static bool LivesWithManCang(M_PData reference) => reference.m_oRelation_D.dic.GetValueOrDefault("石满仓")?.relation == "夫妻";

    static int YearsKnown(M_PData one, M_PData other) =>
        one.m_oRelation_D.dic.GetValueOrDefault(other.getName()) is { } entry && ManageSave.GI().Playing is { } save
            ? save.m_uYear - entry.new_y : -1;

    static int YearsMarried(M_PData one, M_PData other) =>
        Romance.AreMarried(one, other) && ManageSave.GI().Playing is { } save
            ? LifeSum.YearsTogether(save, one.m_oRelation_D.dic[other.getName()]) : -1;

    static int Brews => ManageSave.GI().Playing is { } save ? LifeSum.BrewsOf(save) : 0;

    static int Rank(M_PData person) => VK_Job.GI().Row(person.m_oJob)?.job_lv ?? 0;

    /// <summary>"[事件-X]" asks for the event recorded as "[X]"; null for any other word.</summary>
    public static string? EventOf(string word) =>
        word.IndexOf(EventMark, StringComparison.Ordinal) == 1 ? word.Replace(EventMark, "") : null;

    /// <summary>"[未曾-X]" asks that the event recorded as "[X]" hasn't happened; null for any other word.</summary>
    public static string? NeverOf(string word) =>
        word.IndexOf(NeverMark, StringComparison.Ordinal) == 1 ? word.Replace(NeverMark, "") : null;

    /// <summary>"[在世-X]" asks that whoever was there at the event recorded as "[X]" still lives; null for any other word.</summary>
    public static string? LivingOf(string word) =>
        word.IndexOf(LivingMark, StringComparison.Ordinal) == 1 ? word.Replace(LivingMark, "") : null;

    /// <summary>"[当年-X]" asks for the one with whom the event recorded as "[X]" happened; null for any other word.</summary>
    public static string? SharedOf(string word) =>
        word.IndexOf(SharedMark, StringComparison.Ordinal) == 1 ? word.Replace(SharedMark, "") : null;

    /// <summary>"[十年前-X]" asks that the event recorded as "[X]" is so long ago; null for any other word.</summary>
    public static (string Event, int Years)? LongAgoOf(string word) =>
        ago.Find(mark => word.StartsWith(mark.Word, StringComparison.Ordinal)) is { Years: > 0 } found
            ? ("[" + word[found.Word.Length..], found.Years) : null;

    /// <summary>One of several texts may begin with words of target_limit: it is told only where they hold.</summary>
    /// <param name="text">As the table has it.</param>
    /// <param name="limits">Those words.</param>
    /// <returns>The text without them.</returns>
    public static string Unguarded(string text, out List<string> limits)
    {
        limits = [];
        while (text.StartsWith('[') && text.IndexOf(']') is > 0 and var end && IsLimit(text[..(end + 1)]))
        {
            limits.Add(text[..(end + 1)]);
            text = text[(end + 1)..];
        }
        return text;
    }

    static bool IsLimit(string word) =>
        LimitTags.Contains(word) || (EventOf(word) ?? NeverOf(word) ?? LivingOf(word) ?? SharedOf(word) ?? LongAgoOf(word)?.Event) != null;

    const string EventMark = "事件-", NeverMark = "未曾-", LivingMark = "在世-", SharedMark = "当年-";

    internal const string Again = "[又一回]", Once = "[一生一回]";

    static readonly List<(string Word, int Years)> ago = [("[三年前-", 3), ("[十年前-", 10), ("[二十年前-", 20), ("[四十年前-", 40)];
}
