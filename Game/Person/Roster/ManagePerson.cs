namespace Varnok;

/// <summary>Roster: finds persons by name or id.</summary>
public sealed partial class ManagePerson
{
    public const string StandardName = "标准人物";

    /// <summary>The persons table as it was read.</summary>
    public M_PDataList m_oLoadPDList = new();
    /// <summary>A person of no consequence, on whom arts are tried out.</summary>
    public M_PData m_oStandardPD = null!;
    public M_PData m_oPlayerPD = null!;
    public OrderedDictionary<string, M_PData> m_dicRunningID4PD = [], m_dicAllID4PD = [], m_dicName4PD = [];
    /// <summary>Stand-ins of online players by name.</summary>
    public OrderedDictionary<string, M_PData> m_dicNetName4PD = [];

    /// <summary>The stance (立场) of everybody whom the chapter describes.</summary>
    public Dictionary<string, int> Stances { get; } = [];

    /// <summary>Everybody thinks as the chapter says that is played now; only a thunderstorm has a mind of its own.</summary>
    public void TakeStances()
    {
        foreach (var person in m_dicRunningID4PD.Values)
            if (!person.m_bIsPlayer && !person.getName().Contains("雷劫", StringComparison.Ordinal) && Stances.TryGetValue(person.getName(), out int stance))
                person.setLiChang(stance);
    }

    public static ManagePerson GI() => Session.Current.Persons;

    public M_PData getStandardPD() => m_oStandardPD;
    public M_PData getPlayerD() => m_oPlayerPD;
    public int getPlayerID() => m_oPlayerPD.id;

    /// <summary>The player's spirit stones, as a page shows them on which he spends them.</summary>
    public string Purse => $"灵石:{(long)m_oPlayerPD.getLS_Num()}";

    public OrderedDictionary<string, M_PData> getRunningPD() => m_dicRunningID4PD;
    public OrderedDictionary<string, M_PData> getAllPD() => m_dicAllID4PD;
    public M_PData? getPDByID(string id) => m_dicAllID4PD.GetValueOrDefault(id);

    /// <summary>
    /// Registers a person; a name that is taken is refused, or an error when it must be new. The player's own name is his, also where
    /// the tables have got a namesake since he chose it.
    /// </summary>
    public void addNewPD(M_PData pd, bool isAllowNameAgain)
    {
        if (isAllowNameAgain && m_dicName4PD.ContainsKey(pd.getName())) return;
        if (pd != m_oPlayerPD && pd.getName() == m_oPlayerPD?.getName()) return;
        m_dicName4PD.Add(pd.getName(), pd);
        pd.id = m_dicRunningID4PD.Count + 1;
        pd.isRunning = true;
        m_dicRunningID4PD.Add(pd.id.ToString(), pd);
        m_dicAllID4PD.Add(pd.id.ToString(), pd);
    }

    public void ResetData()
    {
        m_dicRunningID4PD.Clear();
        m_dicAllID4PD.Clear();
        m_dicName4PD.Clear();
        m_dicNetName4PD.Clear();
    }
}

/// <summary>A file of persons.</summary>
public sealed class M_PDataList
{
    public OrderedDictionary<string, M_PData> data = [];
}

/// <summary>A person with his place in an ordered list.</summary>
public sealed class sortPDData
{
    public M_PData? _data;
    public int _uIdx;
}
