using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The one screen of the yearly life: portrait, six attribute bars, the year's log and the buttons for all there is
/// to do. It stays for the whole run. Each of its files holds one of its tasks.
/// </summary>
public sealed partial class MainBaseWin : Window, IMainScreen
{
    /// <summary>The attribute bars: cultivation, body, five elements, mood, charm, alchemy.</summary>
    public BtnC m_oXiuZhenC { get; } = new();
    public BtnC m_oLianTiC { get; } = new();
    public BtnC m_oWH_C { get; } = new();
    public BtnC m_oXingQinC { get; } = new();
    public BtnC m_oMeiLiC { get; } = new();
    public BtnC m_oVarnokgC { get; } = new();

    /// <summary>The five buttons at the bottom. What they do follows from their names.</summary>
    public BtnC m_oNextYearC { get; } = new() { Name = "下一年", Text = "下一年" };
    public BtnC m_oFuBenC { get; } = new() { Name = "关系", Text = "关系" };
    public BtnC m_oVarnokC { get; } = new() { Name = "炼金", Text = "炼金" };
    public BtnC m_oXiuLianC { get; } = new() { Name = "灵池", Text = "灵池" };
    public BtnC m_oHuoDongC { get; } = new() { Name = "活动", Text = "活动" };

    /// <summary>What waits among the activities this year only; empty when nothing does.</summary>
    [ObservableProperty]
    public partial string Call { get; private set; } = "";

    /// <summary>The protagonist's portrait; a tap opens his card.</summary>
    public BtnC m_oTouXiangC { get; } = new() { Name = "头像" };
    public Sprite Portrait { get; } = new();

    /// <summary>Opens the menu of bag, arts, equipment, state and settings.</summary>
    public BtnC m_oState { get; } = new() { Name = "状态", Text = "状态" };

    /// <summary>The year's log. A view keeps its end in sight.</summary>
    public MessageLog m_oTextList { get; }

    /// <summary>The six bars by attribute, in their order on the screen.</summary>
    public OrderedDictionary<string, BaseSlider> dicSlider { get; } = [];

    /// <summary>Spirit stones, name and job of the protagonist.</summary>
    public Label m_oLS { get; } = new();
    public Label m_oPD_Name { get; } = new();
    public Label m_oPD_Job { get; } = new();
    public Label SectAndAge { get; } = new();
    public Label Realm { get; } = new();
    /// <summary>His experience waits for a tribulation.</summary>
    [ObservableProperty]
    public partial bool IsAtBottleneck { get; private set; }

    public override Layer Layer => Layer.Main;
    public override BtnC MainButton => m_oNextYearC;

    /// <summary>The screen, or null before it is there.</summary>
    public static MainBaseWin? GI() => Session.Current.MainBase;

    /// <summary>The protagonist shown here.</summary>
    public M_PData? m_oPD { get; private set; }

    /// <summary>A rich protagonist for trying things out.</summary>
    public bool isTest { get; set; }
    public bool getIsTest() => isTest;

    /// <summary>The life that is played, and its protagonist.</summary>
    public SaveData getSD() => ManageSave.GI().getSaveData();
    public M_PData getPD() => getSD().m_oPlayer!;
}
