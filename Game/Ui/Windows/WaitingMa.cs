using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// Covers everything while an answer travels. Only one that takes long is seen, and none stays for good.
/// </summary>
public sealed partial class WaitingMa : Window
{
    const float ShowAfter = 0.35f, GiveUpAfter = 3.5f;

    /// <summary>The ring turns; before that the page is only blocked.</summary>
    [ObservableProperty]
    public partial bool IsSeen { get; private set; }

    public override Layer Layer => Layer.Wait;
    public override bool LeavesAtOnce => true;

    public static WaitingMa? GI() => Alive(Session.Current.Waiting);

    /// <summary>A newer one takes the place of an older.</summary>
    public void SetIsCreate()
    {
        GI()?.end();
        Session.Current.Waiting = this;
    }

    protected override void OnStart()
    {
        Delay(ShowAfter, () => IsSeen = true);
        Delay(GiveUpAfter, TimeOver);
    }

    void TimeOver()
    {
        Manage.m_oWS_Run?.StopWaiting();
        UIManage.GI().ReleaseGains(); // maybe nobody tells any more to what they belong
        UIManage.GI().ShowCenterText("连接超时，请检查网络或重新连接");
        end();
    }

    public void end() => Destroy();
}
