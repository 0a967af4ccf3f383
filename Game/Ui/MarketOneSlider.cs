namespace Varnok;

/// <summary>Chooses how many: a slider and the number it stands for.</summary>
public sealed class MarketOneSlider : Widget
{
    const string Setting = "MarketOneSlider";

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
        int last = ManageSetting.GI().GetInt(Setting);
        sli.Value = last == 0 ? 0.1f : last / 100f;
        Count();
    }

    /// <summary>Without a slider it is about one.</summary>
    public void Hide()
    {
        m_uNum = 1;
        IsShown = false;
    }

    public int getNum() => m_uNum;

    public void SetMax(int num) => maxNum = num;

    /// <summary>The player moved it.</summary>
    void UpdateSlider()
    {
        if (!IsShown) return;
        Count();
        ManageSetting.GI().SetInt(Setting, Math.Max(1, (int)MathF.Round(sli.Value * 100))); // 0 would mean that nothing was ever chosen
    }

    void Count()
    {
        if (maxNum == 0) maxNum = 99;
        m_uNum = Math.Max(1, Math.Min((int)MathF.Ceiling(sli.Value * maxNum), maxNum));
        NumberLabel.Text = m_uNum + "个";
    }
}
