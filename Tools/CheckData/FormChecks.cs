using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>What holds for the form of every table, whatever it tells.</summary>
static class FormChecks
{
    /// <summary>Lists of which entry i of one goes with entry i of the others: without one of them the others mean nothing.</summary>
    static readonly string[][] inseparable =
    [
        ["MatK", "MatV"], ["QH_K", "QH_V"], ["AddK", "AddV"], ["addkey", "addValue"], ["placeFrom", "placeRate"],
        ["bigJJ", "b_rate", "b_num"], ["n_list", "n_rate"], ["get_k", "get_v"], ["reward", "rewardNumS", "r_speek", "r_done", "cost"],
        ["condiK", "condiV"], ["cond_f_K", "cond_f_Range", "cond_fRate"], ["r_fixK", "r_fixRange", "r_fixRate"], ["condi_goodsK", "condi_goodsV"],
        ["ShowCondiK", "ShowCondiV"], ["UnShowCondiK", "UnShowCondiV"],
        ["OptionText", "OptionTo"], ["eventResult", "eventResultTo"], ["rewardGoods", "rewardNumS"], ["successAddExp", "lvExp"],
    ];

    /// <summary>The same, where one of them may be left out altogether.</summary>
    static readonly string[][] together =
    [
        ["AddKey", "AddV"], ["r_name", "r_num", "r_rand"], ["r_name", "r_num_s"], ["actionText", "resultTo"], ["action", "show_condi"],
        ["success", "failed"], ["cost", "costV"], ["costName", "costNum"], ["rewardName", "rewardNum"],
        ["rewardName", "rewardRand"], ["rewardName", "rewardType"], ["addKey", "addRangeValue"], ["effectSR_Key", "effectSR_Value"],
    ];

    /// <summary>A field that nobody reads is usually a misspelt one that silently stays 0.</summary>
    public static IEnumerable<TableProblem> UnknownFields(TableSet tables) =>
        from table in tables.All
        from row in table.Written
        from field in row.Value.Properties()
        where table.KnownFields.Count > 0 && !table.KnownFields.Contains(field.Name)
        select table.Problem(row.Key, field.Name, "the game reads no such field." + Nearest.Hint(field.Name, table.KnownFields));

    /// <summary>Saves, and answers that lead on, know a row by its id; rows without one would all be the same to them.</summary>
    public static IEnumerable<TableProblem> KeysAreIds(TableSet tables) =>
        from table in tables.All
        from row in table.Written
        where table is not Table<ExplorePlacePosOne_D> // a row of places has its y for an id
        where table.KnownFields.Contains("id") && row.Value["id"]?.ToString() != row.Key
        select table.Problem(row.Key, "id", $"\"{row.Value["id"]}\" differs from the row's key. Write \"{row.Key}\".");

    public static IEnumerable<TableProblem> NamesAreUnique(TableSet tables) =>
        from table in tables.All
        where !MayShareNames(table)
        from twins in table.Written.Where(row => Name(row.Value) != null).GroupBy(row => Name(row.Value))
        from later in twins.Skip(1)
        select table.Problem(later.Key, "name", $"row {twins.First().Key} has this name already; a second one stops the game's start.");

    public static IEnumerable<TableProblem> ListsGoTogether(TableSet tables) =>
        from table in tables.All
        from row in table.Written
        from fields in inseparable.Concat(together)
        let isWhole = inseparable.Contains(fields) && fields.All(table.KnownFields.Contains)
        let lists = fields.Select(field => (field, list: row.Value[field] as JArray)).Where(entry => isWhole || entry.list != null)
            .Select(entry => (entry.field, count: entry.list?.Count ?? 0)).ToArray()
        where lists.Any(entry => entry.count != lists[0].count)
        select table.Problem(row.Key, string.Join(" and ", lists.Select(entry => entry.field)),
            $"the lists go together but have {string.Join(" and ", lists.Select(entry => entry.count))} entries.");

    /// <summary>Quiz questions belong to a set, menus and schedules to a person.</summary>
    static bool MayShareNames(Table table) =>
        table is Table<DaTiData> or Table<MC_ActionOne_D> or Table<ExplorePosC_One_D>;

    static string? Name(JObject row) => (string?)(row["name"] ?? row["m_sName"] ?? row["Name"]);
}
