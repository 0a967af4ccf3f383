namespace Varnok;

// The map is built anew for every part: places, and the ways between them.
public sealed partial class ExploreManage
{
    readonly OrderedDictionary<string, ExploreKuangClick> m_dicKuang = [];
    readonly Dictionary<string, List<ExplorePosClass>> m_dicMovePath = [];
    readonly List<ExploreLine> m_ListSellLine = [];

    /// <summary>The places as they are shown, by position key.</summary>
    public OrderedDictionary<string, ExploreKuangClick> getKuang() => m_dicKuang;

    /// <summary>What the present map is called: 1 for the whole first chapter, 2_4 for a part of the second.</summary>
    public string MapName { get; private set; } = "";

    /// <summary>Every line between two places once.</summary>
    public IEnumerable<ExploreLine> Lines =>
        m_dicMovePath.Values.SelectMany(steps => steps).Select(step => step.m_oLineGO).Distinct();

    public ExploreKuangClick getNowKuang() => m_dicKuang[getNowPosS()];

    public ExploreOne_D? getPosD_ByPos(string s) => m_oPlaceMapD.pos_data.GetValueOrDefault(s);

    public ExploreOne_D? getPosD_ByPos((int x, int y) cell) => getPosD_ByPos(getPosS(cell));

    /// <summary>
    /// Builds the map of the part where the player is. Whoever calls it puts him on a place afterwards.
    /// </summary>
    public void Init()
    {
        var places = ManageExploreData.loadPlaceData(getFileName("config_place_pos"));
        Clear();
        LoadCities();
        if (Manage.GI().m_oFreeResD is { } resources && getIsWorldMap()) places.LoadRes(resources);
        LayOut(places);
        EditModeManage.GI().onEnableEdit();
        initCharacterPosD();
        if (HuanJingMa.isInHJ()) HuanJingMa.GI().Enter();
        string where = ManageSave.GI().IsFB_SD ? TimeManage.GI().getTimeS() : HuanJingMa.Title;
        Top.Journey = Manage.IsInDungeon ? FuBenD_Ma.GI().WorldOf($"{Manage.GI().m_uChapterPart}") : null;
        Top.Show(isTime: !HuanJingMa.isInHJ() && !Manage.IsInDungeon, where);
        m_oPlaceMapD = places; // whoever shows the map draws it now
    }

    /// <summary>The outermost cells.</summary>
    public (float Left, float Bottom, float Right, float Top) Borders =>
        (m_dicKuang.Values.Min(place => place.m_uPosX), m_dicKuang.Values.Min(place => place.m_uPosY),
            m_dicKuang.Values.Max(place => place.m_uPosX), m_dicKuang.Values.Max(place => place.m_uPosY));

    void Clear()
    {
        Stage.Find<MapMa>()?.Destroy(); // the places on it are gone
        m_ListNPCBtn.Clear();
        m_listStopActions.Clear();
        m_ListSellLine.Clear();
        m_dicFirstEnter.Clear();
        m_dicMovePath.Clear();
        m_dicKuang.Clear();
        interiors.Clear();
        strangers.Clear();
        Session.Current.Marks = new();
        StopTravelling();
        m_oSelKuang = null;
        m_oKuangParent.Forget();
    }

    void LayOut(ExplorePlacePos_D places)
    {
        creatPlace(places);
        autoCreateLine();
        int chapter = Manage.GI().m_uNowChapter;
        MapName = chapter == 1 ? "1" : $"{chapter}_{Part}";
        m_oKuangParent.Borders = Borders;
    }

    void creatPlace(ExplorePlacePos_D places)
    {
        foreach (var (key, place) in places.pos_data) m_dicKuang.Add(key, new(this, place));
    }

    void autoCreateLine()
    {
        foreach (var place in m_dicKuang.Values)
            foreach (var cell in getRoundPos(place.getPos()))
                if (m_dicKuang.TryGetValue(getPosS(cell), out var neighbour) && place.m_oData.IsJoined(neighbour.m_oData))
                    drawLine(cell, place.getPos());
    }

    void drawLine((int x, int y) from, (int x, int y) to)
    {
        if (isHaveLine(from, to)) return;
        var line = new ExploreLine(from, to) { Window = this, Name = $"line_{getPosS(from)} {getPosS(to)}" };
        addToDicPath(from, to, line);
        addToDicPath(to, from, line);
    }

    /// <summary>Can one walk from one place to the other?</summary>
    public bool isHaveLine((int x, int y) from, (int x, int y) to) => StepsFrom(from).Any(step => step.toPos == to);

    void addToDicPath((int x, int y) fromPos, (int x, int y) toPos, ExploreLine line) =>
        G_Fun.getAddListT4Dic(m_dicMovePath, getPosS(fromPos), new(fromPos, toPos, line));

    List<ExplorePosClass> StepsFrom((int x, int y) cell) => m_dicMovePath.GetValueOrDefault(getPosS(cell)) ?? [];

    /// <summary>Marks the lines that lead away from a place, and no others.</summary>
    public void flushGoPoskuangLineUI(string name)
    {
        m_oSelKuang?.setUnSel();
        foreach (var line in m_ListSellLine) line.setUnSel();
        m_ListSellLine.Clear();
        m_ListSellLine.AddRange((m_dicMovePath.GetValueOrDefault(name) ?? []).Select(step => step.m_oLineGO));
        foreach (var line in m_ListSellLine) line.setSel();
    }
}
