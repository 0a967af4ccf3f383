namespace Varnok;

public sealed partial class ManageCharacterAction
{
    const string General = "General/config_character_action_General.json";

    /// <summary>Menus that every table has; read once for each manager.</summary>
    MC_Action_D? m_oGeneralD;

    /// <summary>The nodes of the last file alone.</summary>
    readonly Dictionary<string, MC_ActionOne_D> init_data = [];

    /// <summary>The save's list of what was said today: who comes back, from other maps or to the game, isn't greeted with the same words.</summary>
    const string Heard = "当天已听见";

    /// <summary>Makes this manager the one that cards ask, and reads a table of menus.</summary>
    public void init(string? fileName)
    {
        m_oGeneralD ??= Read(General);
        if (!string.IsNullOrEmpty(fileName)) loadData(fileName);
        Session.Current.CardMenus = this;
    }

    /// <summary>Reads a table and adds the general menus. The old one stays until the new one is complete.</summary>
    public MC_Action_D loadData(string fileName)
    {
        var table = Manage.GI().m_oGDL.Master(fileName, Read).Clone();
        init_data.Clear();
        foreach (var (id, node) in table.data) init_data[id] = node;
        foreach (var (id, node) in m_oGeneralD?.data ?? [])
            if (!table.data.TryAdd(id, node.Clone())) GameLog.Current.Error($"{id} 重复 {fileName}");
        if (ShiLiMa.IsAttackSeen) ShiLiMa.Muster(table);
        init4FreeMap(table, DW_Data);
        initData(table);
        if (ManageSave.GI().Playing?.m_dicSaveP.GetValueOrDefault(Heard) is { Count: > 0 } heard)
            foreach (var node in table.data.Values) node.isFirstShow |= heard.Contains(Said(node));
        return m_oData = table;
    }

    static MC_Action_D Read(string fileName)
    {
        var table = Manage.getTable<MC_Action_D>(fileName);
        foreach (var node in table.data.Values) Check(node);
        return table;
    }

    /// <summary>
    /// The player has heard it, and not again before tomorrow. Above no evening falls that would forget it, and in a place of one's own
    /// there is no tomorrow: whoever comes back there is greeted again.
    /// </summary>
    internal static void Hear(MC_ActionOne_D node)
    {
        if (KV.isEditMode) return;
        node.isFirstShow = true;
        if (Manage.IsStory) ManageSave.GI().AddSaveP(Heard, Said(node));
    }

    static string Said(MC_ActionOne_D node) => $"{node.name} {node.id} {string.Join('\n', node.speakText ?? [])}";

    /// <summary>The nodes of the last file, without the general ones.</summary>
    public Dictionary<string, MC_ActionOne_D> getInitD(bool isClone) => isClone ? new(init_data) : init_data;

    /// <summary>Tells of words that nobody knows. A copy of a checked node needs no second look.</summary>
    static void Check(MC_ActionOne_D node)
    {
        if (node.isChecked) return;
        node.isChecked = true;
        node.init();
        foreach (var (field, word) in Session.Current.Keywords.Unknown(node, Keywords.IsGoods)) Keywords.Report(node, field, word);
    }

    /// <summary>Checks the nodes and files them under the names of their persons.</summary>
    static void initData(MC_Action_D d)
    {
        foreach (var node in d.data.Values)
        {
            if (node.name == "player") node.name = ManagePerson.GI().m_oPlayerPD?.getName();
            Check(node);
            if (!string.IsNullOrEmpty(node.name)) G_Fun.getAddListT4Dic(d.name_data, node.name, node);
            foreach (string id in node.resultTo ?? [])
                if (!d.data.ContainsKey(id)) GameLog.Current.Error("行动表 查询不到 " + id);
        }
    }
}
