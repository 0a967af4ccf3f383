namespace Varnok;

/// <summary>
/// The action table: everything that can happen between two persons. Its rows never change after loading;
/// every run works on a copy.
/// </summary>
public sealed partial class VK_Relation_Action
{
    const string File = "Varnok/config_game_VK_relation_action.json";

    public VK_RelationActionD m_oData = new();

    public static VK_Relation_Action GI() => Session.Current.ActionTable;

    public void init() => m_oData = Manage.GI().m_oGDL.Common(File, name => Manage.getTable<VK_RelationActionD>(name).Prepare());

    /// <summary>A copy of the row of that name, or null.</summary>
    public VK_RelationActionOneD? getD4Name(string n) => Find(n)?.Clone();

    /// <summary>All rows by name; not to be changed.</summary>
    public Dictionary<string, VK_RelationActionOneD> getDic() => m_oData.name_data;

    /// <summary>The row itself, for reading only.</summary>
    internal VK_RelationActionOneD? Find(string n) => m_oData.name_data.GetValueOrDefault(n);
}
