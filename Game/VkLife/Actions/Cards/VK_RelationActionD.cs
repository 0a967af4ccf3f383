using Newtonsoft.Json;

namespace Varnok;

/// <summary>The file of the action table.</summary>
public sealed class VK_RelationActionD
{
    /// <summary>Rows by id, in file order.</summary>
    public OrderedDictionary<string, VK_RelationActionOneD> data = [];

    /// <summary>Rows by name.</summary>
    [JsonIgnore] public Dictionary<string, VK_RelationActionOneD> name_data = [];

    /// <summary>Rows by their automatic group, so that a year looks only at its own.</summary>
    internal Dictionary<string, List<VK_RelationActionOneD>> ByGroup { get; } = [];

    /// <summary>Checks and prepares the rows, so that each is found by name and group. From then on none of them changes.</summary>
    internal VK_RelationActionD Prepare()
    {
        foreach (var row in data.Values)
        {
            name_data.Add(row.name, row);
            row.init();
            if (!string.IsNullOrEmpty(row.auto_key)) G_Fun.addToListDic(row, row.auto_key, ByGroup);
        }
        foreach (var row in data.Values) CheckReferences(row);
        Romance.MarkRows(this);
        StillHere.MarkRows(this);
        return this;
    }

    void CheckReferences(VK_RelationActionOneD row)
    {
        foreach (var next in row.resultTo ?? [])
            if (next != "无" && !name_data.ContainsKey(next))
                GameLog.Current.Error("VK_Relation_Action init " + row.name);
        if (!string.IsNullOrEmpty(row.showEvent) && !name_data.ContainsKey(row.showEvent)
            && !row.showEvent.StartsWith(VK_RelationActionOneD.QuizPrefix, StringComparison.Ordinal))
            GameLog.Current.Error("one.showEvent != null");
    }
}
