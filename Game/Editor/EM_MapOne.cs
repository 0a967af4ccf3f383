using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A place as its maker sees it: its name, what is told of it, and its woodcut.</summary>
public sealed partial class EM_MapOne : EM_Paper
{
    /// <summary>More doesn't fit on the slip below the woodcut, or beside the name.</summary>
    const int LongestName = 8, LongestText = 60;

    /// <summary>Which place it is about.</summary>
    internal (int x, int y) Cell { get; private set; }

    public EM_MapOne()
    {
        Own(m_oTitle, m_oExplain, m_oClose, m_oSave, m_ochangeIcon, m_oDelIcon, m_oIconBack);
        (m_oClose.cb, m_oSave.cb, m_ochangeIcon.cb, m_oDelIcon.cb, m_oIconBack.cb) = (Leave, Save, changeIcon, DelIcon, IconBack);
    }

    public Input m_oTitle { get; } = new() { MaxLength = LongestName, Hint = "地名" };
    public Input m_oExplain { get; } = new() { MaxLength = LongestText, Hint = "到了这里看见什么" };
    public Label m_oPos { get; } = new();

    /// <summary>The woodcut's name; without one the map finds one by the place's own name.</summary>
    public Sprite m_oIcon { get; } = new();

    public BtnC m_oClose { get; } = new() { Text = "关闭" };
    public BtnC m_oSave { get; } = new() { Text = "保存" };
    public BtnC m_ochangeIcon { get; } = new() { Text = "换图标" };
    public BtnC m_oDelIcon { get; } = new() { Text = "去掉图标" };
    public BtnC m_oIconBack { get; } = new() { Text = "返回" };

    public override BtnC? MainButton => IsChoosing ? null : m_oSave;

    /// <summary>The woodcuts from which one can be taken.</summary>
    public ObservableCollection<BtnC> m_oListIcon { get; } = [];

    /// <summary>They are laid out in place of the other fields.</summary>
    [ObservableProperty]
    public partial bool IsChoosing { get; private set; }

    /// <summary>Shows the place of a cell.</summary>
    public void Flush(int x, int y)
    {
        Cell = (x, y);
        if (EM_Control.GI()!.Files.At(Cell) is not { } place) return;
        m_oPos.Text = $"坐标({x},{y})　地名{LongestName}个字以内，看见的{LongestText}个字以内";
        isUnnamed = place.name == MapSpot.Unnamed;
        (m_oTitle.Text, m_oExplain.Text, m_oIcon.Picture) = (isUnnamed ? "" : place.name, place.description, place.iconFileName);
    }

    void changeIcon()
    {
        m_oListIcon.Clear();
        foreach (string name in Session.Current.Computer.Pictures("地"))
            m_oListIcon.Add(new() { Window = this, Name = name, Text = name, cb = () => IconC(name) });
        IsChoosing = true;
    }

    void IconC(string name)
    {
        m_oIcon.Picture = name;
        IconBack();
    }

    void DelIcon()
    {
        if (m_oIcon.Picture.Length == 0) UIManage.GI().Refuse("这张图是照地名配的，去不掉。不中意，点“换图标”。");
        m_oIcon.Picture = "";
    }

    void IconBack() => IsChoosing = false;

    /// <summary>Nobody has to wipe out its first name to write a better one.</summary>
    bool isUnnamed;

    (string Name, string Told, string Icon) Written =>
        (m_oTitle.Text.Trim() is "" && isUnnamed ? MapSpot.Unnamed : m_oTitle.Text.Trim(), m_oExplain.Text.Trim(), m_oIcon.Picture);

    internal override bool IsChanged => EM_Control.GI()!.Files.At(Cell) is { } place && Written != (place.name, place.description, place.iconFileName);

    string? WhyNot => Written.Name.Length == 0 ? "地点要有名字"
        : ExplorePlacePosOne_D.Tags.FirstOrDefault((Written.Name + Written.Told).Contains) is { } word ? $"“{word}”在地图里另有用处，请换个写法" : null;

    internal override void Save()
    {
        if (WhyNot is { } reason) UIManage.GI().Refuse(reason);
        else if (Write()) Remove();
    }

    bool Write()
    {
        var tools = EM_Control.GI()!;
        var next = tools.Files.Copy();
        if (next.At(Cell) is { } place) (place.name, place.description, place.iconFileName) = Written;
        return tools.Keep(next);
    }

    /// <summary>The page makes room for another one.</summary>
    internal bool IsPutDown { get; private set; }

    /// <summary>Whoever turns to something else keeps what he has written.</summary>
    internal void PutDown()
    {
        if (IsPutDown) return;
        IsPutDown = true;
        if (!IsChanged) return;
        if (WhyNot is { } reason) UIManage.GI().Refuse(reason + "，刚才写的没有存下");
        else Write();
    }

    public override void Back()
    {
        if (IsChoosing) IconBack();
        else Leave();
    }
}
