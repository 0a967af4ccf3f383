namespace Varnok;

public sealed partial class ManageWuGong
{
    /// <summary>Explains an art in its own window, as somebody of no consequence would fight with it.</summary>
    public void ShowWGWin4Name(string name)
    {
        if (getBRByName(name) is not { } art) return;
        var person = ManagePerson.GI().m_oStandardPD.DeepClone();
        bool isOuter = art is not BR_NG;
        person.learnNewWG(isOuter, art.m_sName, 0, isAddBag: true);
        var actions = Calculate.getBRD_ByPData(person, true).m_oBRDA!;
        NC.DC().Post(NC_Msg.Show_PersonWGInfoWin, this, isOuter ? actions.getWGByIdx(0) : actions.getNGByName(name));
    }
}
