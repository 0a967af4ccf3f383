using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A quarter of the day as it passes: its plan, a bar that fills, and what it brought.</summary>
public sealed partial class RoleAction : Widget
{
    readonly int part;

    public RoleAction(int part)
    {
        (this.part, DayTitle, Sold.Parent) = (part, TimeBase.actionTimeTitle[part], this);
        Sold.Text = "卖";
        Sold.Tapped = () => UIManage.GI().ShowExplain(Sold, "卖", Table_TaskSel.WhatSellingMeans, "", null);
    }

    /// <summary>早上 to 晚上.</summary>
    public string DayTitle { get; }

    /// <summary>What is done; 无 for an empty quarter.</summary>
    [ObservableProperty]
    public partial string Title { get; private set; } = "无";

    /// <summary>The mark of what is sold.</summary>
    public Label Sold { get; } = new() { IsShown = false };

    public Bar Slider { get; } = new();

    /// <summary>It rises from the bar when the quarter is over.</summary>
    [ObservableProperty]
    public partial string Gains { get; private set; } = "";

    /// <summary>
    /// Shows the quarter at a time of the day. Practice moves its art's own bar, everything else fills with the hour.
    /// </summary>
    public void updataAction(TimeBase day, float now)
    {
        var plan = ManagePerson.GI().m_oPlayerPD.getPlanned(TimeBase.Of(day.Day, DayTitle));
        Title = plan?.Title ?? "无";
        Sold.IsShown = plan is { IsSold: true };
        float passed = Math.Clamp(now * TimeBase.Quarters - part, 0, 1);
        var over = passed == 1 ? ManageTime.Kept.Quarters.GetValueOrDefault(DayTitle) : null;
        if ((over?.art ?? ManageTime.GI().QuarterOf(part)?.Art) is { } art)
        {
            int value = Math.Min(art.endV, art.startV + (int)(passed * art.addPaStageV));
            (Slider.Value, Slider.Text) = ((float)value / art.endV, $"{value}/{art.endV}");
        }
        else (Slider.Value, Slider.Text) = (passed, "");
        Gains = over?.gains.Replace('，', '\n') ?? "";
    }
}
