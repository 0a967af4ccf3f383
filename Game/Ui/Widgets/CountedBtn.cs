namespace Varnok;

/// <summary>A button with a count at its corner.</summary>
public class CountedBtn : BtnC
{
    public CountedBtn() => m_oL.Parent = this;

    /// <summary>Its count.</summary>
    public NumQuanOne m_oL { get; } = new();

    public void SetNum(int n) => m_oL.SetNum(n);

    public int getNum() => m_oL.GetNum();
}
