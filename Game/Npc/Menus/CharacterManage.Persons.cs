namespace Varnok;

// Who can be met: the persons and places of a chapter of the story. The yearly life has none.
public sealed partial class CharacterManage
{
    readonly ManageCharacterAction m_oMCA = new();

    /// <summary>Companions who were met in this run, by name.</summary>
    readonly List<string> ListDW = [];

    /// <summary>Whose face somebody without one wears, until the next fight.</summary>
    public string BorrowedFace { get; set; } = "";

    /// <summary>Persons and places of the chapter, and of the map part inside it.</summary>
    public Character_D m_oData { get; private set; } = new();
    public Character_D? m_oFB_Data { get; private set; }

    /// <summary>Reads the persons and the menus of a chapter and its part; from now on cards ask these menus.</summary>
    public void start(int idx, int part)
    {
        m_oMCA.init(idx == 1 ? "config_character_action.json" : Manage.getActionFileName(idx, part));
        m_oFB_Data = idx == 1 ? null : PersonsOf(idx, part);
        m_oData = ByName(Manage.getTable<Character_D>("config_character_1.json"));
        foreach (var (name, person) in m_oData.name_data.Concat(m_oFB_Data?.name_data ?? []))
            ManagePerson.GI().Stances[name] = person.LiChang;
        ManagePerson.GI().TakeStances();
        foreach (string companion in ListDW) initDW(companion);
        MeetFamily();
        initWH();
    }

    /// <summary>Spouses, children and whoever else came to stay have cards from the day on which they come.</summary>
    public void MeetFamily()
    {
        foreach (var wife in ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: true)) initWife(wife);
        foreach (var (place, son) in ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: true).Index()) initSon(son, place);
        if (!Manage.IsOnline) return;
        foreach (string follower in ManageSave.GI().Playing?.m_dicPD_SD.Keys.Where(name => getDByName(name) == null).ToList() ?? []) initDW(follower);
    }

    /// <summary>Somebody's description: first of the map part, then of the chapter.</summary>
    public CharacterOne_D? getDByName(string s) =>
        m_oFB_Data?.name_data.GetValueOrDefault(s) ?? m_oData.name_data.GetValueOrDefault(s);

    /// <summary>The word for somebody of whom the player has just read.</summary>
    public string They(string name) => getDByName(name) is { isMale: false } ? "她" : "他";

    /// <summary>Who likes the player when somebody does: himself, or whose other face he is.</summary>
    public string WhoIs(string name) => getDByName(name)?.oneself is { Length: > 0 } self ? self : name;

    public Dictionary<string, CharacterOne_D> getDicName() => m_oData.name_data;

    /// <summary>
    /// The colour of the faction to which somebody belongs, as six digits; in a shared world that of his camp.
    /// </summary>
    public string getSLColorByName(string s) => Manage.GI() is { m_uNowChapter: Manage.OnlineChapter, dic_ZY: var camps }
        ? camps.GetValueOrDefault(s) switch { 1 => "00FFFF", -1 => "FF0000", _ => "ffffff" }
        : getDByName(s)?.ShiLiColor ?? "00ffff";

    /// <summary>Remembers a companion, who can be met from now on.</summary>
    public void AddDWName(string s)
    {
        if (!ListDW.Contains(s)) ListDW.Add(s);
        initDW(s);
    }

    /// <summary>
    /// The persons of a part; in the online world also those of the dungeons before it, unless the nearer one has the
    /// name.
    /// </summary>
    internal static Character_D? PersonsOf(int chapter, int part)
    {
        if (ReadPart(chapter, $"{part}") is not { } persons) return null;
        if (chapter != Manage.OnlineChapter) return persons;
        var seen = new HashSet<string>();
        for (string id = FuBenD_Ma.GI().getPreID($"{part}"); id != $"{part}" && seen.Add(id); id = FuBenD_Ma.GI().getPreID(id))
            foreach (var (name, person) in ReadPart(chapter, id)?.name_data ?? [])
                persons.name_data.TryAdd(name, person);
        return persons;
    }

    /// <summary>Is it the face of somebody who has always stood where players meet?</summary>
    public static bool IsKnownAbove(VK_TouXiangOneD face) => (Session.Current.FacesAbove ??=
        [
            .. from part in (int[])[MapPart.Home, MapPart.OtherRealm]
               from name in PersonsOf(Manage.OnlineChapter, part)?.name_data.Keys.ToList() ?? []
               let portrait = Looks.GI().FaceOf(name, playerAge: 0)
               where portrait.Length > 2
               select portrait[..1] + portrait[^2..],
        ]).Contains(face.sex + face.name[^2..]);

    static Character_D? ReadPart(int chapter, string part)
    {
        string file = Manage.getPersonFileName(chapter, int.Parse(part, System.Globalization.CultureInfo.InvariantCulture));
        if (Read(file) is not { } persons) return null;
        int common = chapter == 3 ? 2 : chapter; // whom he knew in the second chapter he hasn't forgotten in the third
        foreach (var (name, person) in Read(Manage.getPersonFileName(common))?.name_data ?? []) persons.name_data.TryAdd(name, person);
        return persons;
    }

    static Character_D? Read(string file) =>
        string.IsNullOrEmpty(Manage.getFile(file, true)) ? null : ByName(Manage.getTable<Character_D>(file));

    static Character_D ByName(Character_D table)
    {
        foreach (var one in table.data.Values) table.name_data.Add(one.name ?? "", one);
        return table;
    }
}
