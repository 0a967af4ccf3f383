using System.Collections;

namespace Varnok;

/// <summary>Can a save be played? Somebody may have edited it, or only half of it came back from a backup.</summary>
public sealed partial class SaveData
{
    /// <summary>What the game can't do without and this record lacks; null when it is whole.</summary>
    public string? Fault()
    {
        if (m_uYear < (Manage.IsLife ? 0 : 1) || m_uYear > 9000 || m_uMonth is < 1 or > 12 || m_uDay is < 1 or > 30)
            return $"{m_uYear}.{m_uMonth}.{m_uDay} is no date of the game";
        if (m_oPlayer == null) return "the protagonist (m_oPlayer) is missing";
        foreach (IDictionary list in (IDictionary[])[m_dicPD, m_dicEvent, dicPM, m_dicPD_SD, m_dicD, m_oDicRoundA_Time, m_oDicGameA_Time,
            m_dicShiLiD, m_dicCityD, m_dicSaveP, m_dicRemovePD, m_dicRunPosPD, JQ_ZZ, m_dicHabits])
            foreach (DictionaryEntry entry in list) if (entry.Value == null) return $"there is nothing behind the name {entry.Key}";
        if (!Manage.IsLife) return null; // there the people live in the tables
        foreach (var (name, person) in m_dicPD) if (person.getName() != name) return $"who is listed as {name} is called {person.getName()}";
        if (m_dicPD.GetValueOrDefault(m_oPlayer.getName()) is not { m_bIsPlayer: true })
            return $"the protagonist {m_oPlayer.getName()} is not among the persons (m_dicPD)";
        return null;
    }
}
