using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A quarter of the chosen day. Its name is the quarter's, its text what is planned.</summary>
public sealed partial class Btn_CalendarSelTask : BtnC
{
    /// <summary>The fruits will be sold.</summary>
    [ObservableProperty]
    public partial bool IsSold { get; private set; }

    /// <summary>Something happens at that hour, and nothing else can be done.</summary>
    [ObservableProperty]
    public partial bool IsEvent { get; private set; }

    [ObservableProperty]
    public partial bool IsEmpty { get; private set; }

    /// <summary>Its choice is being made.</summary>
    [ObservableProperty]
    public partial bool IsOpen { get; set; }

    public void Flush(TimeBase time)
    {
        var plan = ManagePerson.GI().m_oPlayerPD.getPlanned(time);
        (IsEmpty, IsSold, IsEvent) = (plan == null, plan is { IsSold: true }, ManageAction.GI().isEventDay(time));
        Text = plan?.Title ?? "未设定";
    }
}
