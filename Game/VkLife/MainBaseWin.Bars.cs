namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>A bar never shows less than this, so that its number has room.</summary>
    const int LeastFill = 10;

    public MainBaseWin()
    {
        AddToSlider(m_oXiuZhenC, "修真");
        AddToSlider(m_oLianTiC, "炼体");
        AddToSlider(m_oWH_C, "五行");
        AddToSlider(m_oXingQinC, "心情");
        AddToSlider(m_oMeiLiC, "魅力");
        AddToSlider(m_oVarnokgC, "炼金");
    }

    /// <summary>Registers the bar of one attribute.</summary>
    public void AddToSlider(BtnC c, string type)
    {
        var bar = new Bar { Name = type };
        c.Name = type;
        c.Parent = bar;
        dicSlider[type] = new BaseSlider(bar, new Label { Parent = bar }, c);
    }

    public void SetSlider(string s, int n)
    {
        var bar = dicSlider[s];
        bar.m_oSlider.Value = Math.Clamp(Math.Max(n, LeastFill) / 100f, 0, 1);
        bar.m_oL.Text = n.ToString();
    }
}
