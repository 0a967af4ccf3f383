using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The map of the part where the player is, and the story's main screen: the places with the ways between them, who
/// stands there today, and what happened. Each of its files holds one of its tasks.
/// </summary>
public sealed partial class ExploreManage : Window, IMainScreen, ICityMap
{
    static readonly (int x, int y) NotYet = (-1, -1);

    /// <summary>What part of the map is seen.</summary>
    public ExploreMap m_oKuangParent { get; }

    /// <summary>The present place: its name and what is told of it.</summary>
    public Label m_oPlaceNameL { get; } = new();
    public Label m_oPlaceL { get; } = new();

    /// <summary>Everybody at the present place whom one can turn to.</summary>
    public ObservableCollection<NPCButton> m_ListNPCBtn { get; } = [];

    public ExplorePosDataManage m_oMEP { get; } = new();
    readonly ExploreCityDManage m_oEC = new();

    /// <summary>The cities; null in a chapter without them.</summary>
    ExploreCityPosD? m_oECD;

    /// <summary>The places of this part. Another grid is another map.</summary>
    [ObservableProperty]
    public partial ExplorePlacePos_D m_oPlaceMapD { get; private set; } = new();

    /// <summary>The guests have gone home, and whoever walks through the streets walks in the dark.</summary>
    [ObservableProperty]
    public partial bool IsNight { get; private set; }

    /// <summary>Where the player stands; (-1, -1) before his first step.</summary>
    (int x, int y) m_vNowPos = NotYet;

    public ExploreManage()
    {
        m_oKuangParent = new() { Window = this };
        (Session.Current.Map, Session.Current.Screen) = (this, this);
    }

    public override Layer Layer => Layer.Main;

    /// <summary>Whoever makes this map while it is played.</summary>
    public IMapEditor? Editor { get; init; }

    /// <summary>The map, or null where none is played.</summary>
    public static ExploreManage? GI() => Alive(Session.Current.Map);

    public (int x, int y) getNowPos() => m_vNowPos;

    void IMainScreen.PlacePeople()
    {
        UpdataCharacterPosD();
        if (m_vNowPos != NotYet) showNPC(getNowPosS(), isShowSpeak: false); // whoever has gone isn't here any more
    }

    (int x, int y)? IMainScreen.Place => m_vNowPos == NotYet ? null : m_vNowPos;

    public string getNowPosS() => getPosS(m_vNowPos);

    public void SetPlaceName(string s) => m_oPlaceNameL.Text = s;

    public string getPlaceName() => m_oPlaceNameL.Text;

    /// <summary>Is this the part that shows the whole land?</summary>
    public static bool getIsWorldMap() => Manage.GI().m_uChapterPart == MapPart.Cities;
}
