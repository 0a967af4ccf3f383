namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>The last night was answered, and it is morning. Its card brings the night along.</summary>
    bool hasGuestGone;

    /// <summary>Whatever is still said after the last night is said in that room, unless he looks at his own pages.</summary>
    public override PlaceLook? Place => hasGuestGone && CStateManage.GI().Open == null ? Looks.GI().Place(LifeBook.Morning) : null;

    /// <summary>The other one of a deed, or the person who has the name.</summary>
    public PersonSketch? Sketch(string name, object? about)
    {
        var player = getSD().m_oPlayer;
        var person = about is VK_DoAction deed ? Other(deed, player) : getSD().m_dicPD.GetValueOrDefault(name);
        if (person == null) return null;
        if (!getSD().m_dicPD.ContainsKey(person.getName())) return new(person.m_sTouXiang, person.getName(), "", "", ""); // a guest tells his name himself, or doesn't
        var known = player?.m_oRelation_D.dic.GetValueOrDefault(person.getName());
        string nick = known == null || person == player ? "" : VK_Relation.GI().NickOf(known);
        return new(person.m_sTouXiang, person.getName(), person.m_oJob, $"{person.m_uAge}岁", nick);
    }

    static M_PData? Other(VK_DoAction deed, M_PData? player) =>
        deed.f_pd != player ? deed.f_pd : deed.to_pd != player ? deed.to_pd : null;
}
