namespace Varnok;

/// <summary>How a card arranges its answers, and the value bars under its text.</summary>
public class C_WinSetting
{
    /// <summary>"d2u" stacks the answers upwards from a fixed bottom line.</summary>
    public string? btn_direction;
    /// <summary>The text can be dragged.</summary>
    public bool click_sv;
    /// <summary>All answers are equally wide.</summary>
    public bool fixBtnW;
    /// <summary>With <see cref="fixBtnW"/>: font size of the answers, 0 for the usual one.</summary>
    public int btnL_Size;
    public List<C_WinSliderD> slider_list = [];
}
