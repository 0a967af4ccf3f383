namespace Varnok;

public sealed partial class ManagePerson
{
    /// <summary>The person of a full name: the player, a stand-in, somebody of the family, or of the roster.</summary>
    /// <param name="name">Surname and given name.</param>
    /// <param name="isCheck">Note in the log when nobody has the name.</param>
    /// <param name="isCheckSon">Look among companions and family too; they are made anew from what the save keeps.</param>
    public M_PData? getPDByName(string name, bool isCheck = true, bool isCheckSon = false)
    {
        if (m_oPlayerPD?.getName() == name) return m_oPlayerPD;
        var person = m_dicNetName4PD.GetValueOrDefault(name)
            ?? (isCheckSon ? getSonPDByName(name) : null)
            ?? m_dicName4PD.GetValueOrDefault(name);
        if (person == null && isCheck) G_Fun.Print("查询人物失败 PData " + name);
        return person;
    }

    /// <summary>A companion or relative, made anew from what the save keeps.</summary>
    public M_PData? getSonPDByName(string s) =>
        ManageSave.GI().HasGame ? ManageSave.GI().getSaveData().m_dicPD_SD.GetValueOrDefault(s)?.toPD(m_oPlayerPD) : null;

    /// <summary>Registers the stand-in of an online player.</summary>
    public void AddNetNamePD(M_PData pd) => m_dicNetName4PD.TryAdd(pd.getName(), pd);

    public void AddNetNamePD(string s, int x, int b, int m, int zy) => AddNetNamePD(new M_PData
    {
        m_uXiuZhenExp = x, m_uBodyExp = b, m_uTongQian = m, m_uLiChang = zy, Name = s, fullName = s,
    });

    public void ClearNetPD() => m_dicNetName4PD.Clear();
}
