/*
 * Keeps the main screen's attribute bars and status texts in step with the protagonist. The
 * constructor registers the bars in dicSlider under their attribute names, and flushPD later
 * pushes current values through SetSlider. Those same names select the explanation when a bar is
 * tapped, so registration, refresh and explanation must agree on them. BaseSlider remembers the
 * change since the year's first recorded value.
 */
using System.Text;

namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>A bar never shows less than this, so that its number has room.</summary>
    const int LeastFill = 10;

    public MainBaseWin()
    {
        m_oTextList = new(this, ChatClickContent.Follow);
        Own(m_oXiuZhenC, m_oLianTiC, m_oWH_C, m_oXingQinC, m_oMeiLiC, m_oVarnokgC, m_oState, m_oTouXiangC,
            m_oNextYearC, m_oFuBenC, m_oVarnokC, m_oXiuLianC, m_oHuoDongC);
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
        // ClickBase finds the attribute through the name of the button's parent, so the bar has to
        // carry the key used in dicSlider.
        var bar = new Bar { Name = type };
        c.Name = type;
        c.Parent = bar;
        dicSlider[type] = new BaseSlider(bar, new Label { Parent = bar }, c);
    }

    public void SetSlider(string s, int n)
    {
        var bar = dicSlider[s];
        // The fill runs from 0 to 1 while the label keeps the true number: 4 fills 0.1, 65 fills
        // 0.65, and 130 fills the bar but still reads 130.
        bar.m_oSlider.Value = Math.Clamp(Math.Max(n, LeastFill) / 100f, 0, 1);
        bar.m_oL.Text = n.ToString();
        var began = getSD().YearBegan;
        // TryAdd keeps a value already stored, so the first one becomes the baseline: 50 and later
        // 53 shows a change of 3.
        began.TryAdd(s, n);
        bar.Show(n - began[s]);
    }

    public void Refresh() => flushPD();

    /// <summary>Shows the protagonist as he is now.</summary>
    public void flushPD()
    {
        // Before a protagonist is loaded there is nothing to show, and the screen stays as it is.
        if (m_oPD is not { } player) return;
        SetSlider("修真", player.m_uX_ZhiZi);
        SetSlider("炼体", player.m_uB_ZhiZi);
        SetSlider("五行", MeanOfElements(player));
        SetSlider("心情", player.m_uXingQing);
        SetSlider("魅力", player.m_uMeiLi);
        SetSlider("炼金", player.m_oLS.vk_zz);
        m_oPD_Name.Text = player.getName();
        m_oPD_Job.Text = player.m_oJob;
        SectAndAge.Text = $"{player.m_oZM_Name} · {player.m_uAge}岁";
        Realm.Text = XiuLianJingJie.GI().CultivationRealm(player).name;
        IsAtBottleneck = XiuLianJingJie.GI().BottleneckOf(player) != "";
        foreach (var button in (BtnC[])[m_oVarnokC, m_oXiuLianC, m_oHuoDongC]) button.IsOutOfReach = getSD().isGameEnd;
        // The arm for a finished game comes first, so neither event is announced after the end,
        // even if both conditions hold.
        Call = (IsCalledToContest, getSD().dicPM.Count > 0) switch
        {
            _ when getSD().isGameEnd => "",
            (true, true) => "大比 拍卖",
            (true, _) => "大比",
            (_, true) => "拍卖",
            _ => "",
        };
        // The cast drops any fraction, so the display shows whole stones only.
        m_oLS.Text = ((int)player.getLS_Num()).ToString();
        Portrait.Picture = player.m_sTouXiang;
    }

    /// <summary>Explains the attribute whose bar was tapped.</summary>
    public void ClickBase(BtnC tapped)
    {
        var title = tapped.Parent?.Name ?? "";
        UIManage.GI().ShowExplain(tapped, null, title, Explanation(title) + dicSlider[title].ThisYear, "", null, null, e_setting: getE_Setting());
    }

    string Explanation(string attribute) => attribute switch
    {
        "修真" => "该属性代表你的修真资质高低，数值越高修真速度将会越快。" + Bottleneck(),
        "炼体" => "该属性代表你的炼体资质高低，数值越高炼体速度将会越快。" + Bottleneck(),
        "五行" => "该属性代表你的五行资质平均值，数值越高在灵池融合物品获得的该五行灵气值就会越高。" + ElementLines(),
        "心情" => "该属性代表你的当前心情，会影响一些特殊事件的触发概率和成功率。低了，去酒馆坐坐，或者去医馆说说心事。",
        "炼金" => "该属性代表你的资质，数值越高在灵池融合物品时获得五行灵气值就会越高。",
        "魅力" => "该属性代表你的魅力，数值越高代表你和其他人打交道的时候收益就会越高。",
        _ => "",
    };

    /// <summary>
    /// An empty bottleneck text adds nothing, not even the blank line; m_oPD must be set by now.
    /// </summary>
    string Bottleneck() => XiuLianJingJie.GI().BottleneckOf(m_oPD!) is { Length: > 0 } text ? "\n\n" + text : "";

    string ElementLines()
    {
        var text = new StringBuilder("\n\n你的五行资质分别为：");
        foreach (var element in FiveElements.Names) text.Append($"\n{element}：{m_oPD!.GetWH_ZZ(element)}");
        return text.ToString();
    }

    /// <summary>
    /// Integer division drops the remainder: a sum of 351 over 5 elements gives 70. An empty
    /// dictionary gives 0 instead of dividing by zero.
    /// </summary>
    static int MeanOfElements(M_PData player)
    {
        var aptitudes = player.m_oWH_D.m_oZZ_Dic;
        return aptitudes.Count == 0 ? 0 : aptitudes.Values.Sum() / aptitudes.Count;
    }
}

/// <summary>
/// One attribute bar of the main screen. The bar is named after its attribute; the button explains it.
/// </summary>
public sealed class BaseSlider(Bar s, Label l, BtnC button)
{
    public Bar m_oSlider { get; } = s;
    /// <summary>The attribute's value.</summary>
    public Label m_oL { get; } = l;
    public BtnC Button { get; } = button;

    /// <summary>Shown while the value is above, or below, what it was a year ago.</summary>
    public Label Rose { get; } = new() { IsShown = false };
    public Label Fell { get; } = new() { IsShown = false };

    /// <summary>
    /// Zero until Show runs, and then ThisYear is empty; otherwise the sign is written out, as +3
    /// or -3.
    /// </summary>
    int change;

    /// <summary>What this year has changed, as the explanation says it.</summary>
    public string ThisYear => change != 0 ? $"\n\n今年{change:+0;-0}。做过的事算在里头，岁月自己也会添减几分。" : "";

    /// <summary>
    /// Sets the number and both markers together, so they can't disagree; at zero both are hidden.
    /// </summary>
    internal void Show(int change) => (this.change, Rose.IsShown, Fell.IsShown) = (change, change > 0, change < 0);
}
