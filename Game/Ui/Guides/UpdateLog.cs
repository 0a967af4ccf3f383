/*
 * Holds the session's version news, empty until Init reads it from JSON; UpdateWin lists it when
 * opened with an empty type.
 */
namespace Varnok;

/// <summary>What was new in each version.</summary>
public sealed class UpdateLog
{
    public UpdateLogD m_oData { get; private set; } = new();

    public static UpdateLog GI() => Session.Current.News;

    public void Init() => m_oData = Manage.getWords<UpdateLogD>("General/config_update_log.json");

    /// <summary>
    /// Rows come in the table's order; UpdateWin sorts them by idx.
    /// </summary>
    public OrderedDictionary<string, UpdateLogOneD> getD() => m_oData.data;

    /// <summary>
    /// Throws when the table lacks the id.
    /// </summary>
    public UpdateLogOneD getD4ID(string id) => m_oData.data[id];

    public sealed class UpdateLogD { public OrderedDictionary<string, UpdateLogOneD> data = []; }

    public sealed class UpdateLogOneD
    {
        public string id = "", content = "", title = "", time = "";
        /// <summary>The larger, the newer.</summary>
        public int idx;
    }
}
