namespace Varnok;

/// <summary>Other games by the same people.</summary>
public sealed class MoreGame
{
    public MoreGameD m_oData { get; private set; } = new();

    public static MoreGame GI() => Session.Current.OtherGames;

    /// <summary>Is there anything to show?</summary>
    public bool HasAny => getDic4QuDao(KV.GI().qu_dao).Count > 0;

    public void init() => m_oData = Manage.getTable<MoreGameD>("General/config_more_game.json");

    /// <summary>The games offered where this one is distributed, in the order of the table.</summary>
    public List<MoreGameOneD> getDic4QuDao(string qd) => [.. m_oData.data.Values.Where(game => game.qu_dao == qd)];
}
