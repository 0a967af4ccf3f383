/*
 * Loads the chores from their table and indexes them a second time by name, so Init has to run
 * before the lookups find anything.
 */
namespace Varnok;

/// <summary>The chores that run by themselves.</summary>
public sealed class GuaJiTask
{
    public GuaJiTaskD m_oData { get; private set; } = new();

    public static GuaJiTask GI() => Session.Current.Chores;

    public void Init()
    {
        m_oData = Manage.getTable<GuaJiTaskD>("General/config_task_info.json");
        foreach (var task in m_oData.data.Values)
        {
            // A row that fails this check is only logged; it still goes into the index below.
            if (!G_Fun.CompareListNum(task.addkey, task.addValue)) GameLog.Current.Error("GuaJiTaskOneD init Error");
            // Add throws on a name that is already there, so two chores can't share one.
            m_oData.name_data.Add(task.name, task);
        }
    }

    public OrderedDictionary<string, GuaJiTaskOneD> getD() => m_oData.data;

    public GuaJiTaskOneD? getDByID(string id) => m_oData.data.GetValueOrDefault(id);

    public GuaJiTaskOneD? getDByName(string name) => m_oData.name_data.GetValueOrDefault(name);

    public sealed class GuaJiTaskD
    {
        public OrderedDictionary<string, GuaJiTaskOneD> data = [];
        public Dictionary<string, GuaJiTaskOneD> name_data = [];
    }
}
