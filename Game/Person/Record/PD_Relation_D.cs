namespace Varnok;

/// <summary>Whom a person knows, and how well.</summary>
public sealed partial class PD_Relation_D
{
    /// <summary>One entry for everybody known, by name, in the order in which they met.</summary>
    public OrderedDictionary<string, PD_Relation_OneD> dic = [];
    /// <summary>Name of the suitor (追求 ZhuiQiu); empty for none.</summary>
    public string m_sZhuiQiu = "";

    /// <summary>The entry for a person; with isNew a missing one is made as a plain acquaintance.</summary>
    public PD_Relation_OneD? getD(string s, SaveData sd, bool isNew)
    {
        if (dic.TryGetValue(s, out var entry)) return entry;
        return isNew ? Meet(s, sd) : null;
    }

    /// <summary>Changes the friendship (F) towards a person within 0 to 100.</summary>
    public void AddF(string s, int f, SaveData sd)
    {
        var entry = EntryFor(s, sd);
        entry.friend = Math.Clamp(entry.friend + f, 0, 100);
    }

    public void SetRelation(string s, string rel, int rel_pos, SaveData sd)
    {
        var entry = EntryFor(s, sd);
        entry.relation = rel;
        entry.rel_pos = rel_pos;
    }

    public void Remove(string s) => dic.Remove(s);

    public int getF(string s) => dic.TryGetValue(s, out var entry) ? entry.friend : 0;

    public bool isHave(string s) => dic.ContainsKey(s);

    PD_Relation_OneD EntryFor(string s, SaveData sd) => dic.TryGetValue(s, out var entry) ? entry : Meet(s, sd);

    PD_Relation_OneD Meet(string s, SaveData sd)
    {
        var entry = new PD_Relation_OneD { n = s, relation = "相识", new_y = sd.m_uYear };
        dic.Add(s, entry);
        return entry;
    }
}

/// <summary>What a person knows about one other person.</summary>
public sealed class PD_Relation_OneD
{
    /// <summary>The other person's name, also the key of this entry.</summary>
    public string n = "";
    /// <summary>Kind of the relation, a name of the relation-kind table.</summary>
    public string relation = "";
    /// <summary>Friendship, 0 to 100.</summary>
    public int friend;
    /// <summary>1: the kind's first nickname names the other person; else the second.</summary>
    public int rel_pos;
    /// <summary>The year in which they met.</summary>
    public int new_y;
}
