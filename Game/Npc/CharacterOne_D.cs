using Newtonsoft.Json;

namespace Varnok;

/// <summary>What a card shows: a person, a place, or any event with a text and a few answers.</summary>
public class CharacterOne_D
{
    /// <summary>Title of the card, and the name under which the tables are asked for a menu.</summary>
    public string? name;
    public string? id;
    /// <summary>Body text, with markup.</summary>
    public string? explain;
    /// <summary>How the person looks (长相).</summary>
    public string? zhangxiang;
    public bool isMale;
    /// <summary>The card describes somebody of the world, with friendship and strength.</summary>
    public bool isRole;
    public bool isAnimal;
    public bool isShowInput;
    public string? input_default;
    public InputValidation m_Validata;

    /// <summary>Menu made in code; see <see cref="AddMCA"/>.</summary>
    [JsonIgnore] public MC_ActionOne_D? m_oMCA;
    [JsonIgnore] public Action<string, CharacterWin>? m_oCB;

    /// <summary>Gives the card its answers; <paramref name="cb"/> hears the text of the tapped one and the card.</summary>
    public void AddMCA(List<string> list_text, Action<string, CharacterWin> cb)
    {
        m_oMCA = new MC_ActionOne_D { minFriend = 0, maxFriend = 100, actionText = list_text };
        m_oCB = cb;
    }

    public CharacterOne_D Clone() => (CharacterOne_D)MemberwiseClone();
}
