using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>
/// Which element strikes, and what it meets: small slips before a fighter while the player chooses a target.
/// </summary>
sealed class ElementMarks : StackPanel
{
    public const double Wide = 110;

    static readonly IBrush Slip = Field.Solid("#CC1D262C"), Cream = Field.Solid("#F4EAD4"), More = Field.Solid("#F08E7E"), Less = Field.Solid("#A4E89E");

    BattleRoleV4WH? shown;

    public ElementMarks() => (Width, Spacing, IsHitTestVisible) = (Wide, 3, false);

    public void Follow(BattleRoleV fighter)
    {
        if (shown == fighter.m_oWH) return;
        shown = fighter.m_oWH;
        Children.Clear();
        if (shown == null) return;
        Margin = new(0, shown.Attack.Length > 0 ? -28 : 0, 0, 0); // the spell itself waits below it
        if (shown.Attack.Length > 0) Write(shown.Attack, Cream);
        foreach (var mark in shown.Defences) Write(mark.Text, mark.HurtsMore ? More : Less);
    }

    void Write(string text, IBrush colour) => Children.Add(new Border
    {
        Background = Slip,
        CornerRadius = new(4),
        Padding = new Thickness(7, 1),
        HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center,
        Child = new TextBlock { Text = text, FontSize = 20, FontWeight = FontWeight.Bold, Foreground = colour },
    });
}
