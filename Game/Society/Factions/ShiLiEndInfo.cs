namespace Varnok;

/// <summary>A truce in the shared world: until it ends, nobody attacks the city.</summary>
public sealed class ShiLiEndInfo
{
    /// <summary>Whoever besieged the city, or the family that has just moved in: account and house.</summary>
    public int sl_id;
    public string n = "";
    /// <summary>The server's time from which it counts.</summary>
    public int m_uLastT;
    public bool isEnd;

    /// <summary>It is called as on its cities.</summary>
    internal string Name => ExploreCityPosD_One.NameOf($"{n}_{sl_id}");

    /// <summary>When it ends, in seconds since the world began.</summary>
    internal int End => m_uLastT - Manage.GI().m_uSeverStartT + G_Fun.getOneDaySec();

    /// <summary>It ended while nobody told: the world's date has passed its last day.</summary>
    internal bool IsOver => isEnd || TimeManage.Today > TimeManage.getTimeD_ByIntNum(End).getNum();
}
