namespace Varnok;

/// <summary>
/// The action table: everything that can happen between two persons. Its rows never change after loading;
/// every run works on a copy.
/// </summary>
public sealed partial class VK_Relation_Action
{
    const string File = "Varnok/config_game_VK_relation_action.json";

    public VK_RelationActionD m_oData = new();

    /// <summary>Rows by their automatic group, so that a year looks only at its own.</summary>
    readonly Dictionary<string, List<VK_RelationActionOneD>> rowsByGroup = [];

    public static VK_Relation_Action GI() => Session.Current.ActionTable;

    /// <summary>Reads and checks the table.</summary>
    public void init() => Use(Manage.getTable<VK_RelationActionD>(File));

    /// <summary>Takes over rows that were read: prepares each, and finds it by name and group from now on.</summary>
    internal void Use(VK_RelationActionD table)
    {
        m_oData = table;
        rowsByGroup.Clear();
        foreach (var row in table.data.Values)
        {
            table.name_data.Add(row.name, row);
            row.init();
            if (!string.IsNullOrEmpty(row.auto_key)) G_Fun.addToListDic(row, row.auto_key, rowsByGroup);
        }
        foreach (var row in table.data.Values) CheckReferences(row);
        Romance.MarkRows(table);
        StillHere.MarkRows(table);
    }

    void CheckReferences(VK_RelationActionOneD row)
    {
        foreach (var next in row.resultTo ?? [])
            if (next != "无" && !m_oData.name_data.ContainsKey(next))
                GameLog.Current.Error("VK_Relation_Action init " + row.name);
        if (!string.IsNullOrEmpty(row.showEvent) && !m_oData.name_data.ContainsKey(row.showEvent)
            && !row.showEvent.StartsWith(VK_RelationActionOneD.QuizPrefix, StringComparison.Ordinal))
            GameLog.Current.Error("one.showEvent != null");
    }

    /// <summary>A copy of the row of that name, or null.</summary>
    public VK_RelationActionOneD? getD4Name(string n) => Find(n)?.Clone();

    /// <summary>All rows by name; not to be changed.</summary>
    public Dictionary<string, VK_RelationActionOneD> getDic() => m_oData.name_data;

    /// <summary>The row itself, for reading only.</summary>
    internal VK_RelationActionOneD? Find(string n) => m_oData.name_data.GetValueOrDefault(n);
}
