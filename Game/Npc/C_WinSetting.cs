namespace Varnok;

/// <summary>How a card built in code lays out its buttons, and the value bars it shows.</summary>
public sealed class C_WinSetting
{
    /// <summary>"d2u" stacks the buttons upwards from the bottom; anything else downwards from the top.</summary>
    public string? btn_direction;
    /// <summary>The whole text can be dragged.</summary>
    public bool click_sv;
    /// <summary>A long text opens where its first coloured words stand.</summary>
    public bool opensAtMark;
    /// <summary>All buttons get one width.</summary>
    public bool fixBtnW;
    /// <summary>With fixBtnW: font size of the button texts, 0 keeps the usual one.</summary>
    public int btnL_Size;
    public List<C_WinSliderD> slider_list = [];
}
