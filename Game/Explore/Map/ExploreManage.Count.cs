namespace Varnok;

// How many people are at each place.
public sealed partial class ExploreManage
{
    readonly Dictionary<string, int> m_dicPersonNumD = [];
    /// <summary>Schedules of the parts inside cities, read once for each map.</summary>
    readonly Dictionary<string, ExplorePosC_D> interiors = [];
    readonly Dictionary<int, Character_D?> strangers = [];

    /// <summary>How many people are in a city.</summary>
    public int getPersonNum(string s) => m_dicPersonNumD.GetValueOrDefault(s);

    public void initPlacePersonNum()
    {
        m_dicPersonNumD.Clear();
        if (!Manage.IsOnline) CountInStory();
        else if (getIsWorldMap()) initPlacePersonNum4FreeWolrdMap();
        else initPlacePersonNum4Free();
    }

    void CountInStory()
    {
        var stationed = Stationed(Manage.HeroOfTheStory).Concat(Stationed(ShiLiMa.Rival)).ToLookup(member => member.Value);
        foreach (var (key, place) in m_dicKuang)
            place.SetNumL(getCityD_ByPos(key) is not { } city ? (m_dicPosC_D.GetValueOrDefault(key) ?? []).Count(IsKnown)
                : city.CanBeEntered ? m_dicPersonNumD[key] = Inside(city, [])
                // A guest stands beside those who serve there.
                : stationed[key].Select(member => member.Key).Union((m_dicPosC_D.GetValueOrDefault(key) ?? []).Where(IsKnown).Select(one => one.name ?? "")).Count());
    }

    /// <summary>Whoever looks out of a city sees those of the land, too.</summary>
    bool IsKnown(ExplorePosC_One_D one) => IsSomebody(one) || IsSeenFromInside && IsStranger(one, Part);

    /// <summary>On the shared world's map only cities of somebody count their defenders.</summary>
    public void initPlacePersonNum4FreeWolrdMap()
    {
        foreach (var (key, place) in m_dicKuang)
            place.SetNumL(getCityD_ByPos(key)?.getDefend() is [not ExploreCityPosD_One.Local, ..] defenders ? m_dicPersonNumD[key] = defenders.Count : 0);
    }

    /// <summary>Elsewhere in the shared world; an editor also sees who is hidden.</summary>
    public void initPlacePersonNum4Free()
    {
        var own = Stationed(ShiLiMa.OwnFaction);
        Dictionary<string, List<ExplorePosC_One_D>> everybody = [];
        if (KV.isEditMode) UpdataCharacter4AnyPosD(everybody, [], "", isAll: true);
        foreach (var (key, place) in m_dicKuang)
        {
            var city = getCityD_ByPos(key);
            place.SetNumL(city == null ? Here(key) : city.CanBeEntered ? m_dicPersonNumD[key] = Inside(city, own) : 0);
            place.SetHideNumL(city == null ? Math.Max(0, (everybody.GetValueOrDefault(key)?.Count ?? 0) - place.num) : 0);
        }
    }

    /// <summary>Wells and dogs stand there too, but nobody goes there to meet them. In a trial everything waits for him.</summary>
    static bool IsSomebody(ExplorePosC_One_D one) => HuanJingMa.isInHJ() || CharacterManage.GI().getDByName(one.name ?? "") is { IsPerson: true };

    int Here(string key) => m_dicPosC_D.GetValueOrDefault(key)?.Count ?? 0;

    /// <summary>Everybody in the part inside a city, but for those members who serve elsewhere.</summary>
    int Inside(ExploreCityPosD_One city, Dictionary<string, string> members) =>
        StreetsOf(city).Values.SelectMany(persons => persons)
            .Count(person => (Manage.IsOnline || IsSomebody(person) || IsStranger(person, city.ToPart))
                && members.GetValueOrDefault(person.name ?? "", city.getPosS()) == city.getPosS());

    /// <summary>Who stands where in the part inside a city.</summary>
    Dictionary<string, List<ExplorePosC_One_D>> StreetsOf(ExploreCityPosD_One city)
    {
        Dictionary<string, List<ExplorePosC_One_D>> streets = [];
        UpdataCharacter4AnyPosD(streets, [], getChapterS(Schedules, Manage.GI().m_uNowChapter, city.ToPart), isAll: false);
        return streets;
    }

    /// <summary>Some are known only in their own streets.</summary>
    bool IsStranger(ExplorePosC_One_D one, int part)
    {
        if (!strangers.TryGetValue(part, out var known)) strangers[part] = known = CharacterManage.PersonsOf(Manage.GI().m_uNowChapter, part);
        return known?.name_data.GetValueOrDefault(one.name ?? "") is { IsPerson: true };
    }

    /// <summary>Where in which city somebody is to be met now, whichever map is open; null when he is in none.</summary>
    public string? StreetOf(string person)
    {
        foreach (var city in m_oECD?.data.Values.Where(HasStreets) ?? [])
            if (StreetsOf(city).FirstOrDefault(place => place.Value.Exists(one => one.name == person)).Key is { } key)
                return city.name + ManageExploreData.loadPlaceData(getChapterS("config_place_pos", Manage.GI().m_uNowChapter, city.ToPart))
                    .pos_data.GetValueOrDefault(key)?.name;
        return null;
    }

    /// <summary>Later chapters lead into fewer cities.</summary>
    static bool HasStreets(ExploreCityPosD_One city) =>
        city.CanBeEntered && Manage.getFile(getChapterS(Schedules, Manage.GI().m_uNowChapter, city.ToPart), isAllowNull: true) != null;

    ExplorePosC_D Interior(string file)
    {
        if (interiors.TryGetValue(file, out var schedule)) return schedule;
        schedule = ExplorePosDataManage.loadData4D(file);
        ExplorePosDataManage.initD(schedule);
        return interiors[file] = schedule;
    }

    static Dictionary<string, string> Stationed(string faction) =>
        ManageSave.GI().getSLD_ByName(faction)?.dicPD_Name ?? [];
}
