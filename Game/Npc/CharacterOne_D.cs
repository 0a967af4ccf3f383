namespace Varnok;

/// <summary>What a card shows: a person, a place, or any event with a text and a few answers.</summary>
public sealed class CharacterOne_D
{
    /// <summary>Title of the card, and the name under which the tables are asked for a menu.</summary>
    public string? name;
    /// <summary>Body text, with markup.</summary>
    public string? explain;

    /// <summary>Menu made in code; see <see cref="AddMCA"/>.</summary>
    public MC_ActionOne_D? m_oMCA;
    public Action<string, CharacterWin>? m_oCB;

    /// <summary>Gives the card its answers; <paramref name="cb"/> hears the text of the tapped one and the card.</summary>
    public void AddMCA(List<string> list_text, Action<string, CharacterWin> cb)
    {
        m_oMCA = new MC_ActionOne_D { minFriend = 0, maxFriend = 100, actionText = list_text };
        m_oCB = cb;
    }
}
