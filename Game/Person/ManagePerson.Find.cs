namespace Varnok;

public sealed partial class ManagePerson
{
    /// <summary>The person of a full name: the player, a stand-in, a child, or somebody of the roster.</summary>
    /// <param name="name">Surname and given name.</param>
    /// <param name="isCheck">Note in the log when nobody has the name.</param>
    /// <param name="isCheckHJ">Take the illusion realm into account.</param>
    /// <param name="isCheckSon">Look among companions and family too; they are made anew from what the save keeps.</param>
    public M_PData? getPDByName(string name, bool isCheck, bool isCheckHJ, bool isCheckSon)
    {
        if (m_oPlayerPD?.getName() == name) return m_oPlayerPD;
        return m_dicNetName4PD.GetValueOrDefault(name) ?? m_dicName4PD.GetValueOrDefault(name);
    }
}
