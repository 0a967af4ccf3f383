namespace Varnok;

// Who begins an action that nobody chose: the persons that a row's target and limits leave.
public sealed partial class VK_Game
{
    /// <summary>One person that fits the target, drawn evenly; null when nobody does.</summary>
    public M_PData? getPD4Target(string? target, string? t_type, List<string>? t_limit, M_PData pd, SaveData sd) =>
        G_Fun.getListRand(TargetsOf(target, t_type, t_limit, pd, sd));

    /// <summary>The same for a row, which also knows whom romance leaves out.</summary>
    internal M_PData? InitiatorOf(VK_RelationActionOneD row, M_PData reference, SaveData sd)
    {
        if (row.isRomance && !Romance.IsGrownUp(reference) || !StillHere.AreAll(row.Speaks, sd)) return null;
        if (VK_Relation_Action.GI().Find(row.unless ?? "") is { } other && StillHere.AreAll(other.Speaks, sd)) return null;
        var candidates = TargetsOf(row.target_pd, row.target_type, row.target_limit, reference, sd);
        var couldBeAnybody = row.target_type is "职业" or "同地位";
        var callsForSomebody = couldBeAnybody && row.auto_key == null; // to spar with: his oldest friends may come
        candidates.RemoveAll(person => IsPupil(person, reference)
            || (Romance.AreMarried(reference, person) ? couldBeAnybody : !callsForSomebody && IsFriendOfStories(person))); // whoever lives with him doesn't ask him the way
        if (candidates.Exists(person => !HasParted(reference, person, sd))) // there is only one head of the sect
            candidates.RemoveAll(person => HasParted(reference, person, sd));
        if (row.isRomance) candidates.RemoveAll(person => !Romance.MayCourt(person, reference));
        return G_Fun.getListRand(couldBeAnybody ? KnownAsOften(candidates, reference) : candidates);
    }

    /// <summary>The two look at the steps when they meet, for the rest of their lives.</summary>
    static bool HasParted(M_PData reference, M_PData person, SaveData sd) =>
        sd.m_oDicGameA_Time.GetValueOrDefault(person.getName())?.GetValueOrDefault("断交") > 0 && !reference.m_oRelation_D.isHave(person.getName());

    /// <summary>Whom somebody knows he meets as often as all strangers together: nobody wants a new friend every year.</summary>
    static List<M_PData> KnownAsOften(List<M_PData> people, M_PData reference)
    {
        List<M_PData> known = [.. people.Where(person => reference.m_oRelation_D.isHave(person.getName()))];
        return known.Count == 0 ? people : [.. people, .. Enumerable.Repeat(known, Math.Max(0, people.Count / known.Count - 2)).SelectMany(one => one)];
    }

    List<M_PData> TargetsOf(string? target, string? type, List<string>? limits, M_PData reference, SaveData sd)
    {
        if (!AllowsAnybody(limits, reference, sd)) return [];
        if (target == ActionKeywords.Self) return fixLimitListPD([reference], limits, reference, sd);
        var candidates = ActionKeywords.TargetTypes.Find(type)?.Invoke(target ?? "", limits ?? [], reference, sd);
        return fixLimitListPD(candidates?.ToList(), limits, reference, sd);
    }

    /// <summary>The candidates that every limit tag lets through.</summary>
    public List<M_PData> fixLimitListPD(List<M_PData>? list_pd, List<string>? t_limit, M_PData pd, SaveData sd)
    {
        if (list_pd == null || !AllowsAnybody(t_limit, pd, sd)) return [];
        foreach (var tag in t_limit ?? [])
        {
            if (ActionKeywords.LimitTags.Find(tag)?.Candidate is { } fits) list_pd.RemoveAll(candidate => !fits(pd, candidate));
            else if (ActionKeywords.SharedOf(tag) is { } met) list_pd.RemoveAll(candidate => !WasThere(candidate, met, sd));
        }
        return list_pd;
    }

    /// <summary>
    /// Did that event happen with this person? Of some nobody knows any more with whom, but it wasn't anybody married since.
    /// </summary>
    static bool WasThere(M_PData person, string met, SaveData sd) =>
        sd.m_dicEvent.GetValueOrDefault(met) is { } then && (then.with == person.getName()
            || then.with.Length == 0 && !(then.year > 0 && sd.Weddings.GetValueOrDefault(person.getName()) > then.year));

    /// <summary>The tags that do not look at a candidate come first: they save the search.</summary>
    bool AllowsAnybody(List<string>? limits, M_PData reference, SaveData sd)
    {
        if (isInLimit4EventCondi(limits, reference, sd)) return false;
        foreach (var tag in limits ?? [])
            if (ActionKeywords.LimitTags.Find(tag)?.Reference?.Invoke(reference) == false) return false;
        return true;
    }

    /// <summary>Does the list ask for an event that has not happened, or rule out one that has? Then nobody fits.</summary>
    public bool isInLimit4EventCondi(List<string>? t_limit, M_PData pd, SaveData sd)
    {
        if (t_limit == null) return false;
        foreach (var tag in t_limit)
            if (ActionKeywords.EventOf(tag) is { } key && !sd.m_dicEvent.ContainsKey(key)
                || ActionKeywords.LongAgoOf(tag) is (var old, var years) && !(sd.m_dicEvent.GetValueOrDefault(old)?.year <= sd.m_uYear - years)
                || ActionKeywords.NeverOf(tag) is { } end && sd.m_dicEvent.ContainsKey(end)
                || ActionKeywords.LivingOf(tag) is { } met
                    && !(sd.m_dicEvent.GetValueOrDefault(met)?.with is { } other && (other.Length == 0 || sd.m_dicPD.ContainsKey(other)))) return true;
        return false;
    }

    /// <summary>Persons who stand in that relation to the player; null when there are none.</summary>
    public List<M_PData>? getPD_List4Rel(string rel, SaveData sd)
    {
        List<M_PData> found = [];
        foreach (var (name, known) in sd.m_oPlayer!.m_oRelation_D.dic)
            if (known.relation == rel && sd.m_dicPD.TryGetValue(name, out var person) && !person.m_bIsPlayer)
                found.Add(person);
        return found.Count > 0 ? found : null;
    }
}
