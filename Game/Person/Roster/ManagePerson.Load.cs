namespace Varnok;

public sealed partial class ManagePerson
{
    const string PersonsTable = "Battle/config_persons.json";

    /// <summary>Makes the standard person and registers everybody of the persons table.</summary>
    public void onStart()
    {
        m_oStandardPD = new M_PData { m_uB_ZhiZi = 50, m_uBodyExp = 100, m_uXiuZhenExp = 100, Name = StandardName };
        m_dicName4PD.Add(m_oStandardPD.getName(), m_oStandardPD);

        m_oLoadPDList = Manage.getTable<M_PDataList>(PersonsTable);
        foreach (var person in m_oLoadPDList.data.Values)
        {
            person.init();
            addNewPD(person, false);
            person.initFromData();
        }
    }

    /// <summary>The template of the player in the persons table.</summary>
    public M_PData? getLoadPlayerPD() => m_oLoadPDList.data.Values.FirstOrDefault(person => person.m_bIsPlayer);

    /// <summary>
    /// Plays the life of a save from now on. Its people stay in the save; only the player is known here.
    /// </summary>
    public void SetSD(SaveData sd)
    {
        m_oPlayerPD = sd.m_oPlayer!;
        foreach (var (name, person) in sd.m_dicPD)
        {
            if (!person.m_bIsPlayer) continue;
            sd.m_dicPD[name] = m_oPlayerPD;
            break;
        }
        ManageSave.GI().SetSD(sd);
        ManageExplains.GI().Init4Bag();
    }
}
