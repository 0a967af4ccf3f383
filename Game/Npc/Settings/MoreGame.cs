namespace Varnok;

/// <summary>
/// Other games by the same makers, by where this one is distributed. While there are none, nothing speaks of them.
/// </summary>
public sealed class MoreGame
{
    public MoreGameD m_oData { get; private set; } = new();

    public static MoreGame GI() => Session.Current.OtherGames;

    public void init() => m_oData = Manage.getTable<MoreGameD>("General/config_more_game.json");

    /// <summary>The games of one channel (渠道 QuDao), in the table's order.</summary>
    public List<MoreGameOneD> getDic4QuDao(string qd) => [.. m_oData.data.Values.Where(game => game.qu_dao == qd)];
}
