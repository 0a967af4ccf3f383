namespace Varnok;

/// <summary>The story's dated events.</summary>
public sealed class DayEventData
{
    public DayEventList m_oData { get; private set; } = new();

    public static DayEventData GI() => Session.Current.DayEvents;

    public void Init() => m_oData = Manage.getTable<DayEventList>("config_day_event.json");

    /// <summary>The day's event; of several the last.</summary>
    public DayEventOneData? getDByDay(int day) => m_oData.data.Values.LastOrDefault(one => one.Day == day);

    public sealed class DayEventList { public OrderedDictionary<string, DayEventOneData> data = []; }
}
