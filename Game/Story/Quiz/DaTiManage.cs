namespace Varnok;

/// <summary>All questions that somebody may ask.</summary>
public sealed class DaTiManage
{
    /// <summary>What they ask about in the illusion realms above.</summary>
    public static readonly string[] SetsOfTheRealms = ["江湖规矩", "后厨闲话", "碗筷旧俗"];

    DaTiDataList? table;

    /// <summary>The table, read when the first question is asked.</summary>
    public DaTiDataList m_oData => table ??= Manage.GI().m_oGDL.Common("config_dati.json", Read);

    public static DaTiManage GI() => Session.Current.Questions;

    public DaTiData getDByID(string id) => m_oData.data[id];

    /// <summary>Copies of a set's questions, in the table's order; empty for a set that nobody wrote.</summary>
    public List<DaTiData> getListDByName(string name) =>
        m_oData.name_data.TryGetValue(name, out var set) ? set.ConvertAll(question => question.Clone()) : [];

    /// <summary>One of all that the illusion realms may ask.</summary>
    public DaTiData DrawOfTheRealms() => G_Fun.getListRand([.. SetsOfTheRealms.SelectMany(getListDByName)])!;

    static DaTiDataList Read(string name)
    {
        var table = Manage.getTable<DaTiDataList>(name);
        foreach (var question in table.data.Values) G_Fun.addToListDic(question, question.name, table.name_data);
        return table;
    }

    public sealed class DaTiDataList
    {
        public OrderedDictionary<string, DaTiData> data = [];
        public Dictionary<string, List<DaTiData>> name_data = [];
    }
}
