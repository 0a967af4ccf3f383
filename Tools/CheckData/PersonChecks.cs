namespace Varnok.Tools;

/// <summary>The persons that the game itself calls for, and how all of them look.</summary>
static class PersonChecks
{
    public static IEnumerable<TableProblem> OnePlayer(TableSet tables)
    {
        var players = tables.Persons.Rows.Values.Count(person => person.m_bIsPlayer);
        if (players != 1)
            yield return tables.Persons.Problem(null, "m_bIsPlayer",
                $"{players} persons are the player; the game needs exactly one.");
    }

    /// <summary>
    /// A tribulation is a fight against somebody whose name is made of the realm's name and its step.
    /// </summary>
    public static IEnumerable<TableProblem> TribulationsHaveTheirOpponent(TableSet tables)
    {
        var names = tables.Persons.Rows.Values.Select(person => person.SurName + person.Name).ToHashSet();
        var caps = tables.Realms.Rows.Values.Where(realm => realm.type == 1 && realm.from >= RealmChecks.FirstCap).ToList();
        string[] opponents =
        [
            "饕餮分身", "筑基雷劫",
            .. caps.Index().Where(cap => cap.Index > 0 && cap.Index % 3 == 0)
                .Select(cap => $"{cap.Item.name[..2]}雷劫{(cap.Item.sub_jj % 9 == 0 ? 9 : cap.Item.sub_jj % 9)}"),
        ];
        return from name in opponents
               where !names.Contains(name)
               select tables.Persons.Problem(null, "Name", $"the game calls for \"{name}\"." + Nearest.Hint(name, names));
    }
}
