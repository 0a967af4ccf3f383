namespace Varnok;

/// <summary>
/// A window that covers the one it was opened from: that one is hidden meanwhile and comes back at the end.
/// </summary>
public abstract class TopWinBase : Window
{
    /// <summary>The opener, hidden while this window is open.</summary>
    public Window? m_oFromGo { get; set; }

    protected override void OnStart()
    {
        if (Alive(m_oFromGo) is { } opener) opener.IsActive = false;
    }

    /// <summary>Closes the window and shows its opener again.</summary>
    public virtual void Remove()
    {
        if (IsDestroyed) return;
        Manage.GI().playerMusic("关闭");
        Destroy();
        if (Alive(m_oFromGo) is { } opener) opener.IsActive = true;
    }

    /// <summary>Steps aside, for instance for a battle.</summary>
    public void Hide() => IsActive = false;

    public void Show() => IsActive = true;

    public override void Back() => Remove();

    /// <summary>It fills the page: there is no ground beside it to tap.</summary>
    public override void TapGround() { }
}
