namespace Varnok;

/// <summary>Chooses how many: a slider and the number it stands for.</summary>
public sealed class MarketOneSlider : Widget
{
    /// <summary>The largest number; 0 means 99.</summary>
    public int maxNum;

    int m_uNum = 1;

    public MarketOneSlider()
    {
        IsShown = false;
        sli.Parent = this;
        sli.Changed = UpdateSlider;
    }

    public Slider sli { get; } = new();
    public Label NumberLabel { get; } = new();

    /// <summary>Shows it, starting from the share chosen last time.</summary>
    public void Show()
    {
        IsShown = true;
        sli.Value = 0.1f;
        UpdateSlider();
    }

    /// <summary>Without a slider it is about one.</summary>
    public void Hide()
    {
        m_uNum = 1;
        IsShown = false;
    }

    public int getNum() => m_uNum;

    public void SetMax(int num) => maxNum = num;

    void UpdateSlider()
    {
        if (maxNum == 0) maxNum = 99;
        m_uNum = Math.Max(1, Math.Min((int)MathF.Ceiling(sli.Value * maxNum), maxNum));
        NumberLabel.Text = m_uNum + "个";
    }
}
