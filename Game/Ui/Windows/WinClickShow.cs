using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Explains what was tapped, right beside it. A tap anywhere but on its buttons closes it.</summary>
public sealed partial class WinClickShow : Window
{
    readonly BtnC read = new();

    public WinClickShow()
    {
        Own(m_oTitleL, m_oContentL, m_oSlider);
        read.cb = Close;
    }

    public Label m_oTitleL { get; } = new();
    public Label m_oTypeL { get; } = new();
    public Label m_oContentL { get; } = new();
    /// <summary>What it adds; hidden when it adds nothing.</summary>
    public Label m_oAddValueL { get; } = new();
    /// <summary>State of mind (心境) it asks for.</summary>
    public Label m_oAddXinJingL { get; } = new();

    /// <summary>The set (套装 TaoZhuang) it belongs to; the name is hidden when there is none.</summary>
    public Label m_oTZ_TitleL { get; } = new() { IsShown = false };
    public Label m_oTZ_NumL { get; } = new();
    public Label m_oTZ_ContentL { get; } = new();
    public Label m_oTZAddValueL { get; } = new();

    public Sprite BGSprite { get; } = new();
    public MarketOneSlider m_oSlider { get; } = new();

    [ObservableProperty]
    public partial List<BtnShowWinBasePopupsOneClick> Buttons { get; private set; } = [];

    /// <summary>What was tapped; the view puts the popup beside it (<see cref="PopupPlace"/>).</summary>
    public Widget? Tapped { get; private set; }

    /// <summary>Hears which button was pressed. The listener closes the popup when it is done.</summary>
    public Action<SWBPOneClickType, WinClickShow>? ClickTypeFun { get; set; }

    /// <summary>It only explains something: whoever taps beside it has read it, and means what he taps.</summary>
    public bool IsHint => Buttons.Count == 0 && !m_oSlider.IsShown;

    bool hasGivenWay;

    public override bool TakesTaps => !hasGivenWay;

    /// <summary>It closes, and a finger reaches what lies below at once.</summary>
    public void GiveWay()
    {
        hasGivenWay = true;
        Close();
    }

    public override Layer Layer => Layer.Popup;
    /// <summary>The one thing to do about it, or to have read it.</summary>
    public override BtnC? MainButton => Buttons.Count switch { 0 => read, 1 => Buttons[0], _ => null };

    public void setTitleAndContentL(string _title, string _content, string _type, List<SWBPOneClickType>? _listType,
        string? _AddV, string _xinJing)
    {
        m_oTitleL.Text = _title;
        m_oContentL.Text = _content;
        m_oTypeL.Text = _type;
        m_oAddValueL.Text = _AddV ?? "";
        m_oAddValueL.IsShown = !string.IsNullOrEmpty(_AddV);
        m_oAddXinJingL.Text = _xinJing;
        Buttons = [.. (_listType ?? []).Select(action => new BtnShowWinBasePopupsOneClick(this, action))];
    }

    /// <summary>Some of it would only tell what is missing.</summary>
    public void Fade(Predicate<SWBPOneClickType> isVain)
    {
        foreach (var button in Buttons) button.IsOutOfReach = isVain(button.m_oEnum);
    }

    public void setTZ_D(TaoZhuangShowD? d)
    {
        m_oTZ_TitleL.IsShown = d != null;
        if (d == null) return;
        m_oTZ_TitleL.Text = d.name ?? "";
        m_oTZ_NumL.Text = d.num ?? "";
        m_oTZ_ContentL.Text = d.explain ?? "";
        m_oTZAddValueL.Text = d.addV ?? "";
    }

    public void ShowSlider() => m_oSlider.Show();

    public void HideSlider() => m_oSlider.Hide();

    public MarketOneSlider getSlider() => m_oSlider;

    public void setBG(string? s)
    {
        if (!string.IsNullOrEmpty(s)) BGSprite.Picture = s;
    }

    public void showInPos(Widget? tapped) => Tapped = tapped;

    public void ClickEnum(SWBPOneClickType _enum) => ClickTypeFun?.Invoke(_enum, this);

    /// <summary>A tap on the popup itself.</summary>
    public void OnClick() => Close();

    public void Close() => Leave();

    public override void Back() => Close();
}
