using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>Name, numbers and bars of a fighter at his edge of the screen.</summary>
sealed class Plate : StackPanel
{
    public const double Wide = 158;

    static readonly IBrush Cream = Field.Solid("#F4EAD4"), Pale = Field.Solid("#F6D9CC"), Weight = Field.Solid("#F08E7E"), Growth = Field.Solid("#A4E89E");

    readonly BattleRoleV fighter;
    readonly TextBlock hp, technique, buffs, gain;
    readonly LifeBar hpBar, mpBar, actionBar;

    public Plate(BattleRoleV fighter)
    {
        this.fighter = fighter;
        (Width, Spacing, IsHitTestVisible) = (Wide, 3, false);
        var (own, other) = fighter.IsLeft
            ? (HorizontalAlignment.Left, HorizontalAlignment.Right)
            : (HorizontalAlignment.Right, HorizontalAlignment.Left);
        TextBlock Text(double size, IBrush colour, HorizontalAlignment side) => new()
        {
            FontSize = size,
            Foreground = colour,
            FontWeight = FontWeight.Bold,
            HorizontalAlignment = side,
            VerticalAlignment = VerticalAlignment.Bottom,
        };
        LifeBar Bar(double tall, string colour) => new(Field.Solid(colour), !fighter.IsLeft) { Height = tall };

        var name = Text(25, Cream, own);
        (name.Text, name.TextTrimming) = (fighter.Text, TextTrimming.CharacterEllipsis);
        (hp, technique, buffs, gain) = (Text(22, Pale, own), Text(20, Cream, other), Text(20, Weight, own), Text(20, Growth, other));
        (hpBar, mpBar, actionBar) = (Bar(13, "#C9503C"), Bar(8, "#5E9DC4"), Bar(8, "#E3B85A"));
        technique.FontWeight = FontWeight.Normal;
        Children.AddRange([
            name,
            new Border { Height = 3, Width = 62, CornerRadius = new(1.5), Background = Field.SlotBrush(fighter), HorizontalAlignment = own, Margin = new(0, -2, 0, 1) },
            new Panel { Children = { hp, technique } }, hpBar, mpBar, actionBar, new Panel { Children = { buffs, gain } },
        ]);
    }

    /// <summary>Once for every step; whatever is the same stays as it is.</summary>
    public void Follow()
    {
        var data = fighter.m_oBRC.getD();
        bool hasFallen = fighter.m_oBRC.HasFallen;
        int health = fighter.m_oBRC.ShownHP;
        hp.Text = health.ToString(System.Globalization.CultureInfo.InvariantCulture);
        hpBar.Follow(health / (double)Math.Max(1, data.max_hp));
        mpBar.Follow(fighter.m_oBRC.ShownMP / (double)Math.Max(1, data.max_mp));
        actionBar.Show(hasFallen ? 0 : fighter.IsReady ? 1 : fighter.m_oBRC.getActionV());
        var next = hasFallen ? null : fighter.m_oBRC.NextAction;
        technique.IsVisible = next != null;
        if (next != null) (technique.Text, technique.Foreground) = (next.m_sName, Field.TechniqueBrush(next));
        (buffs.Text, gain.Text) = (hasFallen ? "" : fighter.Buffs, fighter.Gain);
        Opacity = hasFallen ? 0.78 : 1;
    }
}
