namespace Varnok;

/// <summary>The kinds of relation between persons.</summary>
public sealed partial class VK_Relation
{
    public const string File = "Varnok/config_game_VK_relation.json";

    public VK_RelationD m_oData = new();

    public static VK_Relation GI() => Session.Current.RelationKinds;

    public void init()
    {
        m_oData = Manage.getTable<VK_RelationD>(File);
        foreach (var row in m_oData.data.Values) m_oData.name_data.Add(row.name, row);
    }

    /// <summary>Every action that a relation offers is a row of the action table.</summary>
    public void initOver()
    {
        var actions = VK_Relation_Action.GI().m_oData.name_data;
        foreach (var row in m_oData.data.Values)
            foreach (var action in row.action)
                if (!actions.ContainsKey(action)) GameLog.Current.Error($"VK_RelationOneD init {action} {row.name}");
    }

    public VK_RelationOneD? getD(string s) => Row(s)?.Clone();

    /// <summary>The table's own row, only for reading.</summary>
    public VK_RelationOneD? Row(string s) => m_oData.name_data.GetValueOrDefault(s);

    /// <summary>What pd calls the person of one of his relations.</summary>
    public string NickOf(PD_Relation_OneD entry) => Row(entry.relation)?.getNick(entry.rel_pos) ?? entry.relation;

    /// <summary>Names of the persons whom pd calls nick, such as his "师父".</summary>
    public List<string> getPD(string nick, M_PData pd)
    {
        var names = new List<string>();
        foreach (var (name, entry) in pd.m_oRelation_D.dic)
            if (Row(entry.relation)?.getNick(entry.rel_pos) == nick) names.Add(name);
        return names;
    }
}
