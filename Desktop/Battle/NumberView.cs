using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>Numbers over a fighter. The line below them has the colour of whoever caused them.</summary>
sealed class NumberView : StackPanel
{
    const double Usual = 34, Critical = 48, Small = 30, Way = 70;

    /// <summary>So far from the edge reach names and bars.</summary>
    const double Bars = 176;

    static readonly IBrush Blow = Field.Solid("#F08E7E"), Wound = Field.Solid("#F2654A"), Spell = Field.Solid("#E0A3DE"),
        Healing = Field.Solid("#A4E89E"), Energy = Field.Solid("#8FE3F4"), Gold = Field.Solid("#F3D28A");

    readonly BattleEffect effect;
    readonly DamageText text = new();
    readonly Border line = new() { Height = 4, CornerRadius = new(2), Margin = new(6, -3, 6, 0) };
    readonly TranslateTransform drift = new();
    (int, int, int) written;

    public NumberView(BattleAtkLabel label) : this((BattleEffect)label) => Children.Add(line);

    /// <summary>What a shield took.</summary>
    public NumberView(ZhenQiDun shield) : this((BattleEffect)shield) => text.Write(Small, (shield.Number, Gold));

    NumberView(BattleEffect effect)
    {
        this.effect = effect;
        (IsHitTestVisible, RenderTransform) = (false, drift);
        Children.Add(text);
    }

    public void Follow()
    {
        if (effect is BattleAtkLabel label && written != (label.Body, label.Mofa, label.MP)) Write(label);
        double part = Math.Min(1, effect.Seconds / effect.Lasts), side = Field.Ahead(effect.On);
        var foot = Field.Foot(effect.On);
        bool isShield = effect is ZhenQiDun;
        // it begins before the fighter and drifts away behind him, over his head and not over his eyes
        double middle = foot.X + (isShield ? 0 : (52 - Way * part) * side);
        double rim = Math.Min(Bars, (Page.PageWidth - text.Width) / 2); // several large ones need more room than there is between the bars
        (drift.X, drift.Y) = (Math.Max(rim, Math.Min(middle - text.Width / 2, Page.PageWidth - rim - text.Width)), foot.Y - (isShield ? 8 : 172 + 10 * part));
        Opacity = isShield ? effect is ZhenQiDun { IsBurst: true } ? 1 - part * part : 0 : Math.Min(1, 3 - 3 * part);
    }

    void Write(BattleAtkLabel label)
    {
        written = (label.Body, label.Mofa, label.MP);
        double size = label.IsCritical ? Critical : Usual;
        static string Signed(int value) =>
            value == 0 ? "" : value.ToString("+0;-0", System.Globalization.CultureInfo.InvariantCulture);
        text.Write(size, (Signed(label.Body), label.Body > 0 ? Healing : label.IsCritical ? Wound : Blow),
            (Signed(label.Mofa), Spell), (Signed(label.MP), Energy));
        line.Background = Field.SlotBrush(label.By);
    }
}
