namespace Varnok;

/// <summary>Chooses how many: a slider and the number it stands for.</summary>
public sealed class MarketOneSlider : Widget
{
    const string Setting = "MarketOneSlider";

    /// <summary>Three sevenths of seven may be a hair more than three, and are three.</summary>
    const float Hair = 1e-3f;

    /// <summary>What the number is for, where the choice of last time is a good beginning.</summary>
    string? use;

    /// <summary>The largest number; 0 means 99.</summary>
    public int maxNum;

    int m_uNum = 1;
    string unit = "个";
    Func<int, string>? costOf;

    public MarketOneSlider()
    {
        IsShown = false;
        sli.Parent = this;
        sli.Changed = UpdateSlider;
        sli.Stepped = way => sli.Value = (float)Math.Clamp(m_uNum + way, 1, maxNum) / maxNum;
    }

    public Slider sli { get; } = new();
    public Label NumberLabel { get; } = new();
    /// <summary>What the chosen number costs, where it costs anything.</summary>
    public Label Total { get; } = new() { IsShown = false };

    /// <summary>Shows it. It starts at one, or with the share that was chosen last time for the same use.</summary>
    public void Show(string? use = null, string unit = "个")
    {
        (this.use, this.unit) = (use, unit);
        IsShown = true;
        sli.Value = use == null ? 0 : Share;
        Count();
    }

    public void ShowTotal(Func<int, string> costOf)
    {
        this.costOf = costOf;
        Total.IsShown = true;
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
        if (use == null || m_uNum == NumberAt(Share)) return; // a tenth of three is one, and stays a tenth for whoever has ninety
        ManageSetting.GI().SetInt(Setting + use, 100 * m_uNum / maxNum); // rounded up it would offer one more next time
    }

    /// <summary>What was chosen last time for the same use, as a share of everything.</summary>
    float Share => ManageSetting.GI().GetInt(Setting + use) / 100f;

    int NumberAt(float share) => Math.Max(1, Math.Min((int)MathF.Ceiling(share * maxNum - Hair), maxNum));

    void Count()
    {
        if (maxNum == 0) maxNum = 99;
        m_uNum = NumberAt(sli.Value);
        NumberLabel.Text = m_uNum + unit;
        Total.Text = $"最多{maxNum}{unit}，这些共{costOf?.Invoke(m_uNum)}";
    }
}
