namespace Varnok.Desktop.Npc;

/// <summary>Whom a card is about, and what the player knows of him at a glance.</summary>
public sealed record CardPerson(string Portrait, string Name, string Job, string Line, string Nick)
{
    /// <summary>The other one of an event, or the person whose name the card carries; null for places and plain questions.</summary>
    public static CardPerson? Of(CharacterWin card)
    {
        var player = ManageSave.GI().getSaveData().m_oPlayer;
        var person = card.m_oPostData is VK_DoAction deed ? Other(deed, player) : Named(card.getCharacterName());
        if (person == null) return null;
        var known = player?.m_oRelation_D.dic.GetValueOrDefault(person.getName());
        string nick = known == null || person == player ? "" : VK_Relation.GI().NickOf(known);
        return new(person.m_sTouXiang, person.getName(), person.m_oJob, $"{person.m_uAge}岁", nick);
    }

    static M_PData? Other(VK_DoAction deed, M_PData? player) => deed.f_pd != player ? deed.f_pd : deed.to_pd != player ? deed.to_pd : null;

    static M_PData? Named(string name) => ManageSave.GI().getSaveData().m_dicPD.GetValueOrDefault(name);
}
