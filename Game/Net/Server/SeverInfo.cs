using System.Globalization;

namespace Varnok;

/// <summary>The game servers; all stand on one host and differ by their port.</summary>
public sealed class SeverInfo
{
    public SeverInfoD m_oData { get; private set; } = new();
    SeverInfoOneD? m_oYJ_D;

    public static SeverInfo GI() => Session.Current.Servers;

    public void Init()
    {
        m_oData = Manage.getTable<SeverInfoD>("General/config_sever_info.json");
        m_oYJ_D = m_oData.data.Values.LastOrDefault(server => server.platform == "YJ_Sever");
    }

    public OrderedDictionary<string, SeverInfoOneD> getD() => m_oData.data;

    public SeverInfoOneD? getDByID(string id) => m_oData.data.GetValueOrDefault(id);

    /// <summary>The server whose port is configured.</summary>
    public SeverInfoOneD? getNowD() => m_oData.data.Values.FirstOrDefault(server => server.port.ToString(CultureInfo.InvariantCulture) == KV.GI().m_sPort);

    /// <summary>The server of the other realm (异界 YiJie).</summary>
    public SeverInfoOneD? getYJ() => m_oYJ_D;

    public bool isYJ() => m_oYJ_D != null && getNowD() == m_oYJ_D;

    /// <summary>The void summit, where the ancestors of all areas meet.</summary>
    public bool isRank_YJ() => isYJ() && ManageSave.getSDE() == SaveDataE.YueKa_FS;

    /// <summary>The halves that one can call home: the one chosen last, then the newest.</summary>
    public static List<SeverInfoOneD> getSortDic(IEnumerable<SeverInfoOneD> servers, string firstDQ) =>
        [.. servers.Where(server => server.platform == "Android").OrderByDescending(server => server.id == firstDQ).ThenByDescending(server => G_Fun.String2Int(server.id))];

    public sealed class SeverInfoD { public OrderedDictionary<string, SeverInfoOneD> data = []; }
}
