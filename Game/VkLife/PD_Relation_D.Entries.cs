namespace Varnok;

public sealed partial class PD_Relation_D
{
    /// <summary>What is known about a person; with <paramref name="isNew"/> a stranger becomes an acquaintance.</summary>
    public PD_Relation_OneD? getD(string s, SaveData sd, bool isNew)
    {
        if (!dic.TryGetValue(s, out var known) && isNew)
            dic[s] = known = new PD_Relation_OneD { n = s, relation = "相识", new_y = sd.m_uYear };
        return known;
    }

    /// <summary>Changes the friendship, within 0 to 100.</summary>
    public void AddF(string s, int f, SaveData sd)
    {
        var known = getD(s, sd, true)!;
        known.friend = Math.Clamp(known.friend + f, 0, 100);
    }

    /// <summary>Makes the person something else to this one; the year in which they met stays.</summary>
    public void SetRelation(string s, string rel, int rel_pos, SaveData sd)
    {
        var known = getD(s, sd, true)!;
        (known.relation, known.rel_pos) = (rel, rel_pos);
    }

    public void Remove(string s) => dic.Remove(s);

    /// <summary>Friendship; 0 for a stranger.</summary>
    public int getF(string s) => dic.TryGetValue(s, out var known) ? known.friend : 0;

    public bool isHave(string s) => dic.ContainsKey(s);
}
