using System.Globalization;

namespace Varnok;

/// <summary>The game servers; all stand on one host and differ by their port.</summary>
public sealed class SeverInfo
{
    public SeverInfoD m_oData { get; private set; } = new();

    public static SeverInfo GI() => Session.Current.Servers;

    public void Init() => m_oData = Manage.getTable<SeverInfoD>("General/config_sever_info.json");

    /// <summary>The server whose port is configured.</summary>
    public SeverInfoOneD? getNowD() => m_oData.data.Values.FirstOrDefault(server => server.port.ToString(CultureInfo.InvariantCulture) == KV.GI().m_sPort);

    public sealed class SeverInfoD { public OrderedDictionary<string, SeverInfoOneD> data = []; }
}
