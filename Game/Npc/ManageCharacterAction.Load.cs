namespace Varnok;

public sealed partial class ManageCharacterAction
{
    const string General = "General/config_character_action_General.json";

    /// <summary>Reads a table of menus together with those that every table has, and makes this manager the one that cards ask.</summary>
    public void init(string fileName)
    {
        var table = Manage.getTable<MC_Action_D>(fileName);
        foreach (var (id, node) in Manage.getTable<MC_Action_D>(General).data)
            if (!table.data.TryAdd(id, node)) GameLog.Current.Error($"{id} 重复 {fileName}");
        initData(table);
        m_oData = table;
        Session.Current.CardMenus = this;
    }

    /// <summary>Checks the nodes and files them under the names of their persons.</summary>
    static void initData(MC_Action_D d)
    {
        foreach (var node in d.data.Values)
        {
            if (!string.IsNullOrEmpty(node.name)) G_Fun.getAddListT4Dic(d.name_data, node.name, node);
            foreach (string id in node.resultTo ?? [])
                if (!d.data.ContainsKey(id)) GameLog.Current.Error("行动表 查询不到 " + id);
        }
    }
}
