using Newtonsoft.Json;

namespace Varnok;

/// <summary>Base of the records that the list of living records knows (BD = base data).</summary>
public abstract class BaseData
{
    readonly LiveRecords registry = Session.Current.LiveRecords;

    /// <summary>The key under which the record stood when a map of records became a list.</summary>
    [JsonIgnore] public string? dicType;
    [JsonIgnore] public bool bIsSaveToData;

    /// <summary>Number of this record in the list of living records; shallow copies share it.</summary>
    protected long m_sBD_ID { get; }

    protected BaseData() => m_sBD_ID = registry.Add(this);

    ~BaseData() => registry.Remove(m_sBD_ID);
}
