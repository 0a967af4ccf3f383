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
    /// <summary>Age in the story's year 0, as a numeral: 三十.</summary>
    public string? age;
    /// <summary>How the person looks (长相).</summary>
    public string? zhangxiang;
    /// <summary>The name under which the tables are asked instead, in the illusion realm (幻境).</summary>
    public string? HJ_Name;
    /// <summary>Whose other face it is: who likes the one likes the other.</summary>
    [Names(Named.Person)] public string? oneself;
    public string? place;
    public bool isMale;
    /// <summary>The card describes somebody of the world, with friendship and strength.</summary>
    public bool isRole;
    public bool isAnimal;
    /// <summary>One can talk to them. Strangers have no strength that anybody knows.</summary>
    public bool IsPerson => isRole || isMale || age?.Length > 0;
    public string They => isAnimal ? "它" : isMale ? "他" : "她";
    public int startMoney;
    /// <summary>Stance (立场), and the colour of the faction (势力) as six digits.</summary>
    public int LiChang;
    public string? ShiLiColor;
    /// <summary>The player may write on the card: what stands there before, and what may be written.</summary>
    public bool isShowInput;
    public string? input_default;
    public InputValidation m_Validata;

    /// <summary>Menu made in code; see <see cref="AddMCA"/>.</summary>
    [JsonIgnore] public MC_ActionOne_D? m_oMCA;
    [JsonIgnore] public Action<string, CharacterWin>? m_oCB;
    /// <summary>The place of the answer that stands out, and that Enter gives.</summary>
    [JsonIgnore] public int mainAnswer;
    /// <summary>The places of answers that would only be refused now; a tap on them tells why.</summary>
    [JsonIgnore] public HashSet<int> outOfReach = [];

    /// <summary>
    /// Gives the card its answers; <paramref name="cb"/> hears the text of the tapped one and the card.
    /// </summary>
    public void AddMCA(List<string> list_text, Action<string, CharacterWin> cb)
    {
        m_oMCA = new MC_ActionOne_D { minFriend = 0, maxFriend = 100, actionText = list_text };
        m_oCB = cb;
    }

    public CharacterOne_D Clone() => (CharacterOne_D)MemberwiseClone();
}

/// <summary>A table of persons and places that cards can show.</summary>
public class Character_D
{
    public OrderedDictionary<string, CharacterOne_D> data = [];

    /// <summary>Built after reading; never part of a file.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public Dictionary<string, CharacterOne_D> name_data = [];
}

/// <summary>The friendship that a person gained with the player.</summary>
public sealed class CharacterSaveD
{
    public string? name;
    public double m_uFriend;
}

/// <summary>Kinds of menu nodes.</summary>
public enum MCA_E
{
    Default = 0,
    /// <summary>Its text lists what the person carries (掉落).</summary>
    DiaoLuo = 1,
}

/// <summary>One personality entry (XG = XingGe) of a menu node.</summary>
public class MCA_XG_OneD
{
    public string? type;
    public string? key;
    public int num;
}
