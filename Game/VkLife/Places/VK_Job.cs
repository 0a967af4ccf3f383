namespace Varnok;

/// <summary>The positions of the sect.</summary>
public sealed class VK_Job
{
    public const string File = "Varnok/config_game_VK_job.json";

    public VK_JobD m_oData = new();

    public static VK_Job GI() => Session.Current.Jobs;

    public void init()
    {
        m_oData = Manage.getTable<VK_JobD>(File);
        foreach (var row in m_oData.data.Values)
        {
            m_oData.name_data.Add(row.name, row);
            row.init();
        }
    }

    /// <summary>A copy of the row of that name, which the caller may change.</summary>
    public VK_JobOneD? getD4Name(string? n) => Row(n)?.Clone();

    /// <summary>The table's own row, only for reading: the yearly pay asks for it 80 times.</summary>
    public VK_JobOneD? Row(string? n) => n is null ? null : m_oData.name_data.GetValueOrDefault(n);
}
