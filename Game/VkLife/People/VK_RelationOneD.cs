using Newtonsoft.Json;

namespace Varnok;

/// <summary>One kind of relation: its two nicknames and what the protagonist can do towards such a person.</summary>
public sealed class VK_RelationOneD
{
    public string id = "";
    public string name = "";
    /// <summary>Rows of the relation-action table, in button order.</summary>
    [Names(Named.Action)] public List<string> action = [];
    /// <summary>Condition of each action: "[求亲]" is a proposal, anything else always shows.</summary>
    public List<string>? show_condi;
    /// <summary>What the other person is called at position 1.</summary>
    public string nick1 = "";
    /// <summary>What the other person is called at any other position.</summary>
    public string nick2 = "";

    public string getNick(int idx) => idx == 1 ? nick1 : nick2;

    public static bool IsPD_Marry(M_PData pd)
    {
        foreach (var entry in pd.m_oRelation_D.dic.Values)
            if (entry.relation == "夫妻") return true;
        return false;
    }

    /// <summary>Takes out the actions that f_pd may not take towards to_pd.</summary>
    public void flush4PD(M_PData f_pd, M_PData to_pd)
    {
        for (var i = 0; i < action.Count; i++)
        {
            var isImpossible = G_Fun.getListOne4Idx(show_condi, i) == "[求亲]" && !MayPropose(f_pd, to_pd);
            if (isImpossible || !Romance.Allows(action[i], f_pd, to_pd)) removeOne(ref i);
        }
    }

    /// <summary>
    /// Removes action i and its condition, and steps back so that a walk over the list sees the next one.
    /// </summary>
    public void removeOne(ref int i)
    {
        action.RemoveAt(i);
        if (i < show_condi?.Count) show_condi.RemoveAt(i);
        i--;
    }

    public VK_RelationOneD Clone()
    {
        var copy = (VK_RelationOneD)MemberwiseClone();
        copy.action = [.. action];
        copy.show_condi = show_condi is null ? null : [.. show_condi];
        return copy;
    }

    static bool MayPropose(M_PData from, M_PData to) =>
        from.m_uAge >= VK_Game.AdultAge && to.m_uAge >= VK_Game.AdultAge
        && from.isFeMale != to.isFeMale && !IsPD_Marry(from) && !IsPD_Marry(to);
}

/// <summary>The relation kinds as they stand in their file.</summary>
public sealed class VK_RelationD
{
    public OrderedDictionary<string, VK_RelationOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_RelationOneD> name_data = [];
}
