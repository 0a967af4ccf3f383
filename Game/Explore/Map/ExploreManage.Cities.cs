namespace Varnok;

// Cities: places with owners.
public sealed partial class ExploreManage
{
    /// <summary>
    /// The setting that shows the names of owners below the cities'. The shared land begins with it; the story, whose people speak of
    /// cities, has its own.
    /// </summary>
    internal static string ShowOwners => Manage.IsOnline ? "IsShowAppName" : "IsShowAppName_Story";

    public ExploreCityPosD? getCityPosD() => m_oECD;

    /// <summary>The city at a place of a part, of the present one for -1.</summary>
    public ExploreCityPosD_One? getCityD_ByPos(string s, int p = -1)
    {
        var game = Manage.GI();
        if (game.m_uNowChapter >= 3 && game.m_uNowChapter != Manage.OnlineChapter) return null;
        return m_oECD?.PosData.GetValueOrDefault(s) is { } city && city.C_Part == (p == -1 ? Part : p)
            ? city
            : null;
    }

    public ExploreCityPosD_One? getCityD_ByPos((int x, int y) cell) => getCityD_ByPos(getPosS(cell));

    public int CopperAt(string place) =>
        Manage.GI().m_oFreeResD?.dic.GetValueOrDefault(place) is { IsMoney: true } found ? (int)found.num : 0;

    /// <summary>Keeps the cities as the server would tell them; the next map is built from that.</summary>
    public void ChangeECD() => Manage.GI().m_sCityFreeS = G_Fun.getObToJosn(m_oECD);

    public void FlushCities()
    {
        initPlacePersonNum();
        initPlaceNameCol();
    }

    public ExplorePosC_One_D? ItselfAt(string place)
    {
        var here = m_oMEP.getDById("1");
        here?.SetPos(getVecFromS(place));
        return here;
    }

    void ICityMap.RunPosD(string entry) => m_oMEP.RunPosD(entry, isFlush: true);

    public void EnterLand((int x, int y)? place)
    {
        Manage.GI().SetNowC_Part(new() { toPart = MapPart.Cities });
        if (place is { } cell) goToPos(cell);
    }

    void LoadCities()
    {
        if (Manage.GI().m_sCityFreeS is { Length: > 0 } told) m_oECD = m_oEC.loadString(told);
        else if (Manage.GI().m_uNowChapter >= 2) m_oECD = m_oEC.loadData(getChapterS("config_city", 2, -1));
    }

    /// <summary>
    /// Cities wear their owner's colour: friends agree on places by their names. Below stands whoever holds a truce there, or whose the
    /// city is where the player wants to read it.
    /// </summary>
    public void initPlaceNameCol()
    {
        var settings = ManageSetting.GI();
        if (Manage.IsOnline && settings.IsFirst("InitMapShowName")) settings.SetInt(ShowOwners, 1); // friends look for each other
        bool isOwnerNamed = settings.IsOn(ShowOwners);
        foreach (var (key, place) in m_dicKuang)
        {
            if (getCityD_ByPos(key) is not { } city) continue;
            var owners = city.getApperatain() ?? [];
            string? colour = owners.Take(Manage.IsOnline ? owners.Count : 1)
                .Select(owner => CharacterManage.GI().getSLColorByName(G_Fun.getAppID(owner))).LastOrDefault(known => known.Length > 0);
            place.m_oLabel.Text = Coloured(colour, place.m_sName);
            place.m_oEndL.Text = city.Truce is { } truce && $"{truce.sl_id}" != G_Fun.getAppID(owners.FirstOrDefault() ?? "")
                ? Coloured(CharacterManage.GI().getSLColorByName($"{truce.sl_id}"), UI_Fun.Quote(truce.Name))
                : colour != null && !city.IsOwn && (isOwnerNamed || city.Truce != null) ? Coloured(colour, UI_Fun.Quote(ExploreCityPosD_One.NameOf(owners[0]))) : "";
            place.m_oEndL.IsShown = place.m_oEndL.Text.Length > 0;
        }

        static string Coloured(string? colour, string text) => colour == null ? text : $"[{colour}]{text}[-]";
    }
}
