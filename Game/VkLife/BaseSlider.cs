namespace Varnok;

/// <summary>One attribute bar of the main screen. The bar is named after its attribute; the button explains it.</summary>
public sealed class BaseSlider(Bar s, Label l, BtnC button)
{
    public Bar m_oSlider { get; } = s;
    /// <summary>The attribute's value.</summary>
    public Label m_oL { get; } = l;
    public BtnC Button { get; } = button;
}
