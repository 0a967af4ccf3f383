using System.Globalization;

namespace Varnok.Tools;

/// <summary>Martial arts, their books among the items and the bonuses of the inner ones.</summary>
static class ArtChecks
{
    /// <summary>Every book teaches an art, and the art is of the book's kind.</summary>
    public static IEnumerable<TableProblem> BooksTeachTheirArt(TableSet tables)
    {
        var arts = tables.Arts.Rows.Values.DistinctBy(art => art.m_sName).ToDictionary(art => art.m_sName);
        foreach (var (key, book) in tables.Items.Rows)
        {
            if (!book.IsBook || book.name == "普通攻击") continue;
            if (!arts.TryGetValue(book.name, out var art))
                yield return tables.Items.Problem(key, "name",
                    $"no art is called \"{book.name}\"." + Nearest.Hint(book.name, arts.Keys));
            else if (KindOf(art) != book.type)
                yield return tables.Items.Problem(key, "type",
                    $"the book says {book.type}, the art itself is {KindOf(art)}.");
        }
    }

    /// <summary>
    /// Persons of a new world learn one art of each kind, realm and lower grade; the auction sells the rest.
    /// </summary>
    public static IEnumerable<TableProblem> EveryRealmHasItsArts(TableSet tables)
    {
        var arts = tables.Arts.Rows.Values.Where(art => art.eWX_Type is [not BR_WXType.无, ..]).ToLookup(art => art.m_sName);
        return from realm in Enumerable.Range(1, tables.BigRealms)
               from type in ManageExplains.ArtTypes
               from grade in (int[])[0, 1]
               where !tables.Items.Rows.Values.Any(book => book.type == type && book.JJ_Idx == realm && arts[book.name].Any(art => art.br_lv == grade))
               select tables.Items.Problem(null, "type", $"realm {realm} has no {type} of grade {grade} with an element.");
    }

    public static IEnumerable<TableProblem> InnerArtsHaveBonuses(TableSet tables)
    {
        var inner = tables.Arts.Rows.Values.Where(art => art.m_sType == BR_BAType.内功)
            .ToDictionary(art => art.fA_ID.ToString(CultureInfo.InvariantCulture), art => art.m_sName);
        return
        [
            .. from art in inner
               where !tables.ArtBonuses.Rows.ContainsKey(art.Key)
               select tables.ArtBonuses.Problem(art.Key, null, $"the inner art {art.Value} has no bonuses."),
            .. from key in tables.ArtBonuses.Rows.Keys
               where !inner.ContainsKey(key.Split('.')[0])
               select tables.ArtBonuses.Problem(key, null, "no inner art has this id."),
        ];
    }

    /// <summary>Whoever practises an inner art gains by it: those of the body are one thing, those of the mind another.</summary>
    public static IEnumerable<TableProblem> InnerArtsArePractised(TableSet tables) =>
        from row in tables.Arts.Rows
        from book in tables.Items.Rows.Values.Where(item => item.name == row.Value.m_sName).Take(1)
        let field = book.type == "内功" ? nameof(BR_BaseAction.m_fLianTiRate) : nameof(BR_BaseAction.m_fXiuZhenRate)
        where book.type is "内功" or "心法" && (book.type == "内功" ? row.Value.m_fLianTiRate : row.Value.m_fXiuZhenRate) <= 0
        select tables.Arts.Problem(row.Key, field, "nobody gains anything by practising it. Write how much, such as 0.7.");

    /// <summary>A buff is a row that tells what it does, and a kind of effect that lays it.</summary>
    public static IEnumerable<TableProblem> BuffsHaveTheirKind(TableSet tables)
    {
        const string kind = "buff_", ofTeams = "buff_t_";
        var laid = Enum.GetNames<RE_Type>()
            .Where(name => name.StartsWith(kind, StringComparison.Ordinal) && !name.StartsWith(ofTeams, StringComparison.Ordinal))
            .Select(name => name[kind.Length..]).ToList();
        return
        [
            .. from row in tables.Buffs.Rows
               where !laid.Contains(row.Value.m_sName)
               select tables.Buffs.Problem(row.Key, "m_sName",
                   $"no effect lays \"{row.Value.m_sName}\": {nameof(RE_Type)} has no {kind}{row.Value.m_sName}."),
            .. from name in laid.Except(tables.Buffs.Rows.Values.Select(buff => buff.m_sName))
               select tables.Buffs.Problem(null, "m_sName", $"{nameof(RE_Type)} has {kind}{name}, which no row describes."),
        ];
    }

    static string KindOf(BR_BaseAction art) =>
        art.m_sType == BR_BAType.外功 ? art.isMoFaAction ? "法术" : "武技" : art.m_fLianTiRate > 0 ? "内功" : "心法";
}
