namespace Varnok;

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
