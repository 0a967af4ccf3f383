namespace Varnok;

/// <summary>The whole map of a part, to look at and to drag.</summary>
public sealed class MapMa : Window
{
    const string Layout = "MapPaiBan";

    /// <param name="seen">What it shows, if not the part where the player is.</param>
    public MapMa(ExploreManage? seen = null)
    {
        Map = seen ?? ExploreManage.GI()!;
        Sheet = new() { Window = this, Borders = Map.Borders, Middle = Map.getNowPos() };
        (ChangeSide.IsShown, ChangeSide.Text) = (Map.IsSeenFromInside || Map.HasGate, Map.IsSeenFromInside ? "看看城里" : "看看城外");
        (CloseButton.cb, ChangeSide.cb, ChangeNames.cb, ChangeLayout.cb) = (Back, SwitchSide, SwitchNames, AskForLayout);
        Own(CloseButton, ChangeSide, ChangeNames, ChangeLayout);
        Places = Map.getKuang().Values.ToDictionary(place => place, place => new BtnC { Window = this, Name = place.Name, cb = () => GoTo(place) });
        (ChangeNames.IsShown, ChangeNames.IsOutOfReach) = (Manage.IsOnline || Map.IsLand, !Map.IsLand);
        UpdateL();
    }

    /// <summary>The one that is shown.</summary>
    public ExploreManage Map { get; }

    /// <summary>The map on its paper.</summary>
    public DraggedMap Sheet { get; }

    /// <summary>A tap on a place leads the player there.</summary>
    public IReadOnlyDictionary<ExploreKuangClick, BtnC> Places { get; }

    /// <summary>What it shows: a city from inside, or the land of the chapter.</summary>
    public string Title => ExploreManage.PartName ?? Map.getCityPosD()?.PosData.Values.FirstOrDefault(city => city.ToPart == Map.Part)?.name ?? Chapters.GI().Now?.name ?? "";

    /// <summary>第二章 · 八座城; above the name of the part, after the world in which it lies.</summary>
    public string Chapter => Chapters.GI().Now is { } chapter ? $"{Map.Top.Journey ?? chapter.number} · {ExploreManage.PartName ?? chapter.name}" : "";

    public BtnC CloseButton { get; } = new() { Name = "关闭" };
    /// <summary>A city from inside, or the land around it.</summary>
    public BtnC ChangeSide { get; } = new();
    /// <summary>Names of places, or of those who own them.</summary>
    public BtnC ChangeNames { get; } = new();
    public BtnC ChangeLayout { get; } = new() { Text = "切换排版" };

    /// <summary>The map is shown large and dragged; otherwise it fits the paper.</summary>
    public bool IsLarge { get; } = Settings.IsOn(Layout);

    static ManageSetting Settings => ManageSetting.GI();

    /// <summary>Opens the map, unless there is none to see: in an illusion, and where one sees only the next step.</summary>
    public static bool Open()
    {
        string? reason = IsInIllusion ? "幻境中无法查看地图" : FuBenD_Ma.isOneStepShowMap() ? "此地无法查看地图" : null;
        if (reason == null) UIManage.GI().ShowMap();
        else UIManage.GI().Refuse(reason);
        return reason == null;
    }

    public override void Back() => Leave();

    void GoTo(ExploreKuangClick place)
    {
        if ((Map.IsSeenFromInside || place.getPos() != Map.getNowPos()) && !Map.TravelTo(place.getPos()))
        {
            UIManage.GI().Refuse(Map.FirstUnknown(place.getPos()) switch
            {
                null => $"去{place.m_sName}，从这儿没有路。",
                (var ride, true) => $"去{place.m_sName}，先到{ride}，余下的路它带你走。",
                var (first, _) => $"从这儿去{place.m_sName}要过{first}，那儿你还没去过。先去看看。",
            });
            return;
        }
        Leave();
    }

    static bool IsInIllusion => F_HuanJing.isHJ() || HuanJingMa.isInHJ();

    void UpdateL() => ChangeNames.Text = Settings.IsOn(ExploreManage.ShowOwners) ? "切换地名" : "切换势力";

    void SwitchSide()
    {
        Stage.Add(new MapMa(Map.Outside()));
        Destroy();
    }

    void SwitchNames()
    {
        if (!Map.IsLand)
        {
            UIManage.GI().Refuse("在大地图中才可以切换模式。");
            return;
        }
        Settings.Switch(ExploreManage.ShowOwners);
        Map.initPlaceNameCol();
        UpdateL();
    }

    void AskForLayout() => UIManage.GI().ShowConfirmWin("切换地图排版会重新进入游戏，你确定切换么？", () =>
    {
        Settings.SetInt(Layout, IsLarge ? 0 : 1);
        Session.Current.AskForSave();
        Manage.GI().LoginAgain();
    });
}
