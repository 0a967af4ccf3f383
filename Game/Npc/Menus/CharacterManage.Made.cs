namespace Varnok;

// Persons whom no table knows: companions, the family, and the monsters of the elements.
public sealed partial class CharacterManage
{
    const string Handsome = "眉清目秀，一表人才", Graceful = "亭亭玉立，美目流盼", Fierce = "凶神恶煞，杀气滔天", Chubby = "圆头圆脑，两只耳朵先长大了";

    /// <summary>Stands on a card for the age that somebody has on the day when he is seen.</summary>
    internal const string Growing = "零";

    Character_D? neighbours;

    /// <summary>Somebody who lives around one's home above: whoever knows him there knows him anywhere.</summary>
    public CharacterOne_D? Neighbour(string name) =>
        (neighbours ??= PersonsOf(Manage.OnlineChapter, MapPart.Home) ?? new()).name_data.GetValueOrDefault(name);

    void initDW(string s) => m_oData.name_data[s] = Resident(s);

    /// <summary>Somebody who lives above. Whoever is still young came from a family, and grows up on this card.</summary>
    internal CharacterOne_D Resident(string s)
    {
        if (Neighbour(s) is { } known) return known;
        var person = ManagePerson.GI().Find(s);
        int years = person == null ? 0 : VK_TouXiang.SeenAge(person);
        var kept = ManageSave.GI().getPD_SD(s);
        bool isYoung = KV.isAbove && years < 20 && (years > 0 || kept?.BornYear != null), isSmall = isYoung && years < 10; // 0 is also whoever never told his age
        string first = person?.KnownAs() ?? s, told = TownWords.GI().About(first, person?.They ?? "他", person?.XiuZhenExp ?? 0,
            ManageCharacterAction.GI().DW_Data, kept is { IsOfHouse: true }, called: s, isSmall: isSmall);
        return new()
        {
            name = s,
            // Of himself he reads what others say.
            explain = person == ManagePerson.GI().m_oPlayerPD ? $"有人跟新来的说起你：“{told.Replace('“', '‘').Replace('”', '’')}”" : told,
            isMale = person?.isFeMale != true,
            isRole = true,
            age = isYoung ? Growing : Numerals.Of(Math.Clamp(years / 10 * 10, 20, 90)),
            zhangxiang = isSmall ? Chubby : TownWords.GI().FaceOf(first, ManageCharacterAction.GI().DW_Data),
        };
    }

    /// <summary>One of those who hold a city of their own: they are all called the same, and no two are alike.</summary>
    /// <param name="name">What they are called.</param>
    /// <param name="city">Where they live.</param>
    /// <param name="at">His place among them.</param>
    public CharacterOne_D Local(string name, string city, int at)
    {
        var card = Resident(name);
        var person = ManagePerson.GI().Find(name);
        string[] others = [.. Enumerable.Range(0, at + 1).Select(i => $"{city} {i}")];
        card.id = $"{at}";
        card.explain = TownWords.GI().About(others[at], person?.They ?? "他", person?.XiuZhenExp ?? 0, others, isOfHouse: true, called: name);
        card.zhangxiang = TownWords.GI().FaceOf(others[at], others);
        return card;
    }

    void initWife(PD_SD sd) => m_oData.name_data.TryAdd(sd.n, Neighbour(sd.n) ?? MetOnTheRoad(sd));

    static CharacterOne_D MetOnTheRoad(PD_SD sd) => ManagePerson.GI().m_oPlayerPD.isFeMale ? new()
    {
        name = sd.n,
        explain = $"窗子归{sd.n}开，也归{sd.n}关。问起你们怎么认识的，他说车翻了；你说天晴了。",
        isMale = true,
        isRole = true,
        age = Growing,
        zhangxiang = Handsome,
    } : new()
    {
        name = sd.n,
        explain = $"窗子归{sd.n}开，也归{sd.n}关。问起你们怎么认识的，她说车翻了；你说天晴了。",
        isRole = true,
        age = Growing,
        zhangxiang = Graceful,
    };

    /// <summary>What each son has changed at home, the eldest first.</summary>
    static readonly string[] sinceHeCame =
    [
        "家里的碗从此有大有小，门框上也划了头一道线",
        "碗架上又挤进一只小的，门框上的线另起了一行",
        "碗架满了，他的碗住在锅盖上，开饭时头一个起身",
        "旧棉袄传到他身上，补丁比袄子新",
        "饭桌为他接长了一截，接缝正对着他的碗",
    ];

    void initSon(PD_SD sd, int place) => m_oData.name_data[sd.n] = new()
    {
        name = sd.n,
        explain = $"这是{sd.n}{(sd.dad.Length > 0 && sd.mom.Length > 0 ? $"，{sd.dad}和{sd.mom}的孩子" : "")}。{sinceHeCame[Math.Min(place, sinceHeCame.Length - 1)]}。",
        isMale = true,
        isRole = true,
        age = Growing,
        zhangxiang = Handsome,
    };

    void initWH()
    {
        foreach (string element in WuXingData.GI().getWH_List())
            foreach (int realm in ManageExplains.GI().list_jj)
            {
                AddMonster($"{element}之首领{realm}", $"它是{element}之境中的首领，看起来凶恶无比。");
                AddMonster($"{element}之异兽{realm}", $"它是{element}之境中的普通怪物，看起来实力一般。");
            }
    }

    void AddMonster(string name, string explain) =>
        m_oData.name_data.Add(name, new() { name = name, explain = explain, zhangxiang = Fierce });
}
