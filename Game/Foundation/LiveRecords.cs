namespace Varnok;

/// <summary>Which records are still in memory: a debugging aid against leaks.</summary>
public sealed class LiveRecords
{
    readonly Dictionary<long, D_BD_Info> records = [];
    long created;

    /// <summary>How many records were ever made.</summary>
    public long BD_CreatedNum { get { lock (records) return created; } }

    public long Add(BaseData record)
    {
        lock (records)
        {
            created++;
            records.Add(created, new D_BD_Info(created, record.GetType().Name, new WeakReference<BaseData>(record)));
            return created;
        }
    }

    public void Remove(long id) { lock (records) records.Remove(id); }

    /// <summary>The records that are still alive, the forgotten ones left out.</summary>
    public List<D_BD_Info> Alive()
    {
        lock (records) return [.. records.Values.Where(info => info.wr.TryGetTarget(out _))];
    }
}
