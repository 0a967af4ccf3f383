using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Society;

/// <summary>A member of the faction, where he serves, and for a candidate the button that sends him.</summary>
public partial class MemberRow : UserControl
{
    public MemberRow()
    {
        InitializeComponent();
        IsCandidate = false;
    }

    public bool IsCandidate { get => Send.IsVisible; set => Send.IsVisible = value; }

    /// <summary>A finger anywhere on the row opens the person's card.</summary>
    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (!e.Handled && new Rect(Bounds.Size).Contains(e.GetPosition(this))) (DataContext as ShiLiPersonOneP)?.m_oName.Tap();
    }
}
