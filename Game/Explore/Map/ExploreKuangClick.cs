using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// A place as the map shows it (框 Kuang): its name, its sign, and how many people are there. A tap walks there.
/// </summary>
public sealed partial class ExploreKuangClick : BtnC
{
    const int WorldCity = 32, WorldPlace = 40, StoryPlace = 45;

    public ExploreKuangClick(ExploreManage map, ExploreOne_D place)
    {
        (Window, Name, cb) = (map, $"{place.name}_{ExploreManage.getPosS(place.m_vPos)}", OnClick);
        (m_uPosX, m_uPosY) = place.m_vPos;
        foreach (var part in (Widget[])[m_oLabel, m_uNumL, m_oEndL, m_oHideL, m_oPosL, m_oIcon]) part.Parent = this;
        m_oEndL.IsShown = false;
        m_oPosL.Text = $"{m_uPosX},{m_uPosY}";
        foreach (var part in (Widget[])[m_oLabel, m_oIcon]) _ = new EditMode(part);
        foreach (var part in (Widget[])[m_oHideL, m_oPosL]) _ = new EditMode(part, isShowInEdit: map.Editor?.IsGuest != true, isShowInRun: false);
        setD(place);
        m_oLabel.Text = place.name;
        SetIcon(place.iconFileName);
        BT_Click_StartEnd.Register(this, "地点_" + place.name);
    }

    public int m_uPosX { get; private set; }
    public int m_uPosY { get; private set; }
    public ExploreOne_D m_oData { get; private set; } = null!;
    public string m_sName { get; private set; } = "";

    public Label m_oLabel { get; } = new();
    /// <summary>How many people are there, and (for an editor) how many stay out of sight.</summary>
    public Label m_uNumL { get; } = new();
    public Label m_oHideL { get; } = new() { Colour = "FF0000" };
    /// <summary>Its cell, by which the map's tables name it.</summary>
    public Label m_oPosL { get; } = new();
    /// <summary>The truce, under the name.</summary>
    public Label m_oEndL { get; } = new();
    public Sprite m_oIcon { get; } = new();
    /// <summary>How large its sign is.</summary>
    public int IconSize { get; private set; }

    public int num { get; private set; }
    public int m_oHideNum { get; private set; }

    /// <summary>The player stands there.</summary>
    [ObservableProperty]
    public partial bool IsSelected { get; private set; }

    /// <summary>One step leads there from where the player stands.</summary>
    [ObservableProperty]
    public partial bool IsNear { get; internal set; }

    public void setPos(int x, int y) => (m_uPosX, m_uPosY) = (x, y);

    public (int x, int y) getPos() => (m_uPosX, m_uPosY);

    public void setD(ExploreOne_D place) => (m_oData, m_sName) = (place, place.name);

    public ExploreOne_D getD() => m_oData;

    /// <summary>Somebody who was there before may find it changed, or the season has changed it.</summary>
    public void Change(ICollection<string> memories)
    {
        while (m_oData.Later is { } later && m_oData.LaterMark.Split('|').Any(mark => memories.Contains(mark) || Action4Priority.HasCome(mark)))
        {
            (m_oData.name, m_oData.description, m_oData.iconFileName) = (later.name, later.description, later.iconFileName);
            (m_oData.LaterMark, m_oData.Later) = (later.LaterMark, later.Later);
            setD(m_oData);
            SetIcon(later.iconFileName);
            m_oLabel.Text = later.name;
        }
    }

    public string getL() => m_sName;

    public bool isCityPosS() => m_uPosX % 2 == 0 && m_uPosY % 2 == 0;

    public void SetNumL(int n)
    {
        num = F_HuanJing.isHJ() && getPos() == (0, 0) ? 0 : n; // nobody is counted where the shared illusion realm begins
        m_uNumL.Text = num == 0 ? "" : $"{num}";
    }

    public int getNum() => num;

    public void SetHideNumL(int n)
    {
        m_oHideNum = n;
        m_oHideL.Text = n == 0 ? "" : $"{n}";
    }

    public int getHideNum() => m_oHideNum;

    public void SetIcon(string s)
    {
        if (KV.GI().isNewUI) return;
        (m_oIcon.Picture, m_oIcon.IsShown) = (s, s.Length > 0);
        IconSize = !ExploreManage.getIsWorldMap() ? StoryPlace : isCityPosS() ? WorldCity : WorldPlace;
    }

    public void setSel() => IsSelected = true;

    public void setUnSel() => IsSelected = false;

    void OnClick()
    {
        var map = (ExploreManage)Window!;
        if (map.Editor?.PreGoToPos(m_uPosX, m_uPosY) != false) map.WalkTo(getPos());
    }
}
