namespace Varnok;

// Places: new ones, those that go, and the way between them.
public sealed partial class EM_Control
{
    internal const string NewName = MapSpot.Unnamed;

    /// <summary>Every place that was reached, in this order.</summary>
    readonly List<(int x, int y)> m_oListPos = [];

    /// <summary>Shows where a place can be made; a second tap is enough of it.</summary>
    void ShowNewPlace()
    {
        bool isShown = !m_oNewPlace.IsChosen;
        foreach (var tool in sel_list.Values) tool.IsChosen = false;
        m_oNewPlace.IsChosen = isShown;
        if (isShown) desk.ShowNewPlace();
        else desk.ClearNewPlaces();
    }

    /// <summary>Makes a place on a free cell. Its maker gets there without a road, and might not miss it.</summary>
    public void NewPlace((int x, int y) pos)
    {
        if (Files.At(pos) != null) return;
        var next = Files.Copy();
        next.Add(NewName, pos);
        if (!Keep(next)) return;
        if (ManageSetting.GI().IsFirst("HasMadePlace")) UIManage.GI().ShowCenterText("地铺好了。走上去，再点它一下，写上名字。");
        if (!Files.AreJoined(Map.getNowPos(), pos)) ChatWindow.GI().Report("刚铺的那块地是斜着的，没有路，客人走不过来。在那块旁边再铺一块，路就接上了。");
    }

    public bool PreGoToPos(int x, int y)
    {
        if (IsGuest) return true;
        var here = Map.getNowPos();
        if (isSelDel()) AskToDelete((x, y));
        else if ((x, y) == here) desk.TurnTo(() => desk.ShowMapOne(x, y));
        else if (Map.isHaveLine(here, (x, y))) return true;
        else GoToMapPos((x, y)); // its maker needs no road
        return false;
    }

    void AskToDelete((int x, int y) pos)
    {
        if (Files.At(pos) is not { } place) return;
        if (Files.PersonsAt(pos).Any()) UIManage.GI().Refuse("地点上面还有人物，无法删除");
        else if (Files.Places.Count == 1) UIManage.GI().Refuse("这是最后一个地点，无法删除");
        else UIManage.GI().AskBeforeLoss(
            $"你确定要删除{place.name}?" + (place.name == NewName && place.description.Length == 0 ? "" : "\n写在上头的也一起没了，找不回来。")
                + (Files.LostWithout(pos, Map.getNowPos()) is [var lost, ..] ? $"\n路也断在这儿：往后走不到{lost.name}了，得另铺一块地接上。" : ""),
            () => DelPlaceOK(pos));
    }

    void DelPlaceOK((int x, int y) pos)
    {
        var lost = Files.LostWithout(pos, Map.getNowPos()).ConvertAll(place => place.m_vPos);
        var next = Files.Copy();
        next.Places.Remove(ExploreManage.getPosS(pos));
        if (Keep(next) && lost.Contains(Map.getNowPos())) GoToMapPos(LastPlace(lost) ?? Files.Places.Values.First(place => !lost.Contains(place.m_vPos)).m_vPos);
    }

    public void GoToPos((int x, int y) pos)
    {
        m_oListPos.Add(pos);
        desk.Follow(pos);
        KeepSetting();
        if (m_oNewPlace.IsChosen) desk.ShowNewPlace();
    }

    /// <summary>Goes to a place, however far it is.</summary>
    public static void GoToMapPos((int x, int y) pos)
    {
        if (Map.getKuang().ContainsKey(ExploreManage.getPosS(pos)))
            Map.goToPos(pos, isCheckMoveTo: false, isCheckSame: false);
    }

    /// <summary>
    /// Draws the map anew. The maker stays where he is; where that place is gone he is where he was before.
    /// </summary>
    public static void FlushMap()
    {
        var game = Manage.GI();
        CharacterManage.GI().start(game.m_uNowChapter, game.m_uChapterPart);
        var (map, here) = (Map, Map.getNowPos());
        map.Init();
        bool isGone = !map.getKuang().ContainsKey(ExploreManage.getPosS(here));
        if (isGone) here = GI()?.LastPlace() ?? ExploreManage.getVecFromS(map.getKuang().Keys.First());
        GoToMapPos(here);
        map.Refresh();
    }

    /// <summary>Where he was last, of all that is still there.</summary>
    /// <param name="cutOff">No road leads from these to the rest of his map.</param>
    (int x, int y)? LastPlace(List<(int x, int y)>? cutOff = null)
    {
        for (int i = m_oListPos.Count - 1; i >= 0; i--)
            if (Files.At(m_oListPos[i]) != null && cutOff?.Contains(m_oListPos[i]) != true) return m_oListPos[i];
        return null;
    }

    /// <summary>The maps that can be made: for now the one to try things out.</summary>
    void MapList() => desk.ShowChangeData("地图列表", null, new() { ["名字"] = new(200, ["1"], new() { m_oType = EM_CD_ShowOneType.NoEdit }) },
        set: new()
        {
            about = "你的图就这一张，往边上画，要多大有多大。在这张桌上画，也在这张桌上玩：点路走过去，点人说话。",
            isOnlySel = true,
            isShowDel = false,
            isShowMove = false,
            isShowSave = false,
            isShowAdd = false,
            selA = _ => SelMap(),
        });

    /// <summary>Opens the map and enters it where its maker stood last.</summary>
    /// <param name="isArriving">He has just come: he is welcomed before anybody greets him.</param>
    public void SelMap(bool isArriving = false)
    {
        m_oSettting.m_oLastID = EM_C_Setting.Scratch;
        Files = MapFiles.Load(SaveData.PathOf(getMapFile()), SaveData.PathOf(getPersonPosFile()), SaveData.PathOf(getMCA_File()));
        m_oSettting.m_oCondiList = MapFiles.SwitchedOn(SaveData.PathOf(getSwitchFile())) ?? m_oSettting.m_oCondiList;
        (int x, int y) start = m_oSettting.m_oLastPos is { } last ? (last.x, last.y) : (0, 0);
        if (Files.Places.Count == 0) Files.Add(NewName, start);
        if (Files.At(start) == null) start = Files.Places.Values.First().m_vPos;
        if (!Write(Files, MapTables.Of(Files, m_oSettting.m_oLastID)))
        {
            UIManage.GI().ShowConfirmWin("存档文件夹不可写，地图没有地方放。", () => Session.Current.Left?.Invoke(), OnlyOk: true);
            return;
        }
        Manage.GI().LoadAgain();
        if (isArriving) Welcome();
        Manage.GI().SetNowC_Part(new() { toPart = m_oSettting.m_oLastID, x = start.x, y = start.y });
    }
}
