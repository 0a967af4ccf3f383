using Varnok.Server;

namespace Varnok.Tools;

/// <summary>What everybody shares: whoever plays changes something of his own, and never the tables themselves.</summary>
sealed class SharedTables
{
    static readonly int[] parts = [1, 2, 4, 11, 12, 13, 14, 15, 16, 31, 43];

    readonly Rules rules;
    readonly Dictionary<string, string> before;

    /// <summary>Remembers every row as it is now. Only the rules' thread can tell.</summary>
    public SharedTables(Rules rules)
    {
        this.rules = rules;
        before = Read().ToDictionary();
    }

    /// <summary>Rows that are different now, as they were and as they are.</summary>
    public List<(string Row, string Was, string Is)> Changed() =>
        [.. from row in Read() where before.TryGetValue(row.Key, out string? was) && was != row.Value select (row.Key, before[row.Key], row.Value)];

    IEnumerable<KeyValuePair<string, string>> Read() =>
    [
        .. Rows("goods", ManageExplains.GI().getDicExplains()),
        .. Rows("person", ManagePerson.GI().m_dicName4PD),
        .. Rows("art", ManageWuGong.GI().getAllDicByID()),
        .. Rows("dungeon", FuBenD_Ma.GI().getD()),
        .. Rows("recipe", LianQi_Ma.GI().getD()),
        .. Rows("encounter", QiYuData.GI().m_oData.data),
        .. Rows("realm", XiuLianJingJie.GI().m_oData.data),
        .. rules.Words.货架.SelectMany(shelf => Rows(shelf.Key, shelf.Value)),
        .. parts.SelectMany(part => Rows($"menu of {part}", rules.Maps.Of(part).Menus.m_oData.data)),
        .. parts.SelectMany(part => Rows($"place of {part}", rules.Maps.Of(part).Schedule.data)),
    ];

    static IEnumerable<KeyValuePair<string, string>> Rows<T>(string table, IEnumerable<KeyValuePair<string, T>> all) where T : class =>
        all.Select(row => KeyValuePair.Create($"{table} {row.Key}", G_Fun.getObToJosn(row.Value)));
}
