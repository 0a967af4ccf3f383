using System.Globalization;

namespace Varnok;

/// <summary>The portraits (头像 TouXiang) by sex.</summary>
public sealed class VK_TouXiang
{
    public const string File = "Varnok/config_game_VK_TouXiang.json";

    /// <summary>So many faces of each sex there were at first. Whoever got his by counting them keeps it, however many are drawn since.</summary>
    const int AtFirst = 20;

    public VK_TouXiangD m_oData = new();

    public static VK_TouXiang GI() => Session.Current.Portraits;

    public void init()
    {
        m_oData = Manage.getTable<VK_TouXiangD>(File);
        foreach (var row in m_oData.data.Values)
            G_Fun.addToListDic(row, row.sex, m_oData.sex_data);
    }

    /// <summary>The portraits of one sex, the table's own list.</summary>
    public List<VK_TouXiangOneD>? getD4Sex(string n) => m_oData.sex_data.GetValueOrDefault(n);

    /// <summary>What a person of the life may wear: the bald have no use for the combs that are told of.</summary>
    public IEnumerable<VK_TouXiangOneD> WithHair(bool isFeMale) => (getD4Sex(G_Fun.FemaleS(isFeMale)) ?? []).Where(face => !face.isBald);

    /// <summary>Above, whoever has grown up stays as he is: nobody's son looks older than his parents.</summary>
    public const int OldestAbove = 44;

    /// <summary>The portrait that a name brings with it above, the same for a whole life.</summary>
    public string Of(string name, bool isFeMale, int age) =>
        getD4Sex(G_Fun.FemaleS(isFeMale)) is { Count: > 0 } faces ? At(isFeMale, Math.Min(age, OldestAbove), faces[name.Sum(sign => sign) % Math.Min(AtFirst, faces.Count)].name) : "";

    /// <summary>
    /// Sprite name of a portrait at an age: 女小07, 女青07, 女07, 女灰07, 女老07. Who is no person has one look for ever.
    /// </summary>
    public static string At(bool isFeMale, int age, string identity)
    {
        if (identity.Length > 0 && !char.IsAsciiDigit(identity[^1])) return identity;
        var stage = age switch { < 15 => "小", < 30 => "青", < 45 => "", < 60 => "灰", _ => "老" };
        return (isFeMale ? "女" : "男") + stage + identity[Math.Max(0, identity.Length - 2)..];
    }

    /// <summary>Nobody wears the player's own face, wherever he is seen, nor that of somebody who plays and has stood beside him.</summary>
    public string OthersThanMine(string portrait) =>
        Apart(portrait, [ManagePerson.GI().m_oPlayerPD?.m_sTouXiang ?? "", .. Session.Current.FacesMet]);

    /// <summary>A portrait that none of them wears.</summary>
    public string Apart(string portrait, IReadOnlyCollection<string> worn)
    {
        foreach (string _ in worn) portrait = worn.Aggregate(portrait, Apart); // the next one may be worn, too
        return portrait;
    }

    /// <summary>A portrait that isn't the player's, nor one of him at another age: then the next.</summary>
    public string Apart(string portrait, string player)
    {
        const int digits = 2;
        if (portrait.Length <= digits || player.Length <= digits || !char.IsAsciiDigit(portrait[^1])
            || portrait[0] != player[0] || portrait[^digits..] != player[^digits..]) return portrait;
        int own = int.Parse(portrait[^digits..], CultureInfo.InvariantCulture);
        int next = own == AtFirst || own == getD4Sex(portrait[..1])?.Count ? 1 : own + 1;
        return portrait[..^digits] + next.ToString("00", CultureInfo.InvariantCulture);
    }

    /// <summary>The age that somebody seems to have. Whose face only a table knows has it for ever.</summary>
    public static int SeenAge(M_PData person) =>
        Seen(person.m_sTouXiang is { Length: > 0 } own ? own : Looks.GI().FaceOf(person.getName(), playerAge: 0), person.m_uAge);

    /// <summary>The age that somebody with this portrait seems to have: whoever cultivates keeps his looks for long.</summary>
    public static int Seen(string portrait, int age) =>
        portrait is not [_, var stage, ..] || !char.IsAsciiDigit(portrait[^1]) ? age
            : stage switch { '青' => Math.Min(age, 29), '灰' => Math.Clamp(age, 45, 59), '老' => Math.Max(age, 60), _ => Math.Min(age, 44) };
}
