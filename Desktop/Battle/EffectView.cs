using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>Draws what flies or shines, at the age that it has in the fight.</summary>
sealed class EffectView : Control
{
    /// <summary>From the middle of a flying drop's picture to its head.</summary>
    const double DropHead = 85;

    /// <summary>Whence something falls on somebody, and where it hits him, above his chest.</summary>
    const double Above = 200, Overhead = 112;

    /// <summary>How large a spell is beside its master.</summary>
    public const double Waiting = 0.8;

    readonly BattleEffect effect;

    public EffectView(BattleEffect effect)
    {
        this.effect = effect;
        (ClipToBounds, IsHitTestVisible) = (false, false);
    }

    public override void Render(DrawingContext context)
    {
        switch (effect)
        {
            case SwordMoveAni sword: Draw(context, sword); break;
            case MoFaShow spell: Draw(context, spell); break;
            case ZhenQiDun shield: Draw(context, shield); break;
            case SwordAtkAni cut: Draw(context, cut); break;
            case ProtectShield shield: Draw(context, shield); break;
        }
    }

    /// <summary>0 to 1 from one moment to another.</summary>
    static double Part(double seconds, double from, double lasts) => Math.Clamp((seconds - from) / lasts, 0, 1);

    static Point Between(Point a, Point b, double part) => a + (b - a) * part;

    /// <summary>It rises beside its master, turns its point to the target, and is there. A fist looks there from the start, a weight falls.</summary>
    void Draw(DrawingContext context, SwordMoveAni sword)
    {
        Point from = Field.Hand(sword.From), to = Field.Chest(sword.On);
        double aims = Part(sword.Seconds, 0, SwordMoveAni.Waits), flies = Part(sword.Seconds, SwordMoveAni.Waits, SwordMoveAni.Flies);
        Vector way = to - from;
        var up = new Vector(Field.Ahead(sword.From) * 0.25, -1) * way.Length;
        var blow = FighterLook.Of(sword.From).BlowOf(sword.Action);
        if (blow.Falls)
        {
            Stamp.Draw(context, this, blow.Flies, Between(to - new Vector(0, Above), to - new Vector(0, Overhead), flies * flies), 0.8 + 0.2 * aims, opacity: aims * 4);
            return;
        }
        double turned = blow.IsSteel ? aims * aims * (3 - 2 * aims) : 1;
        Stamp.Draw(context, this, blow.Flies, Between(from - new Vector(0, 14 * (1 - aims)), to, flies * flies),
            0.8 + 0.2 * aims, up * (1 - turned) + way * turned, aims * 4);
    }

    void Draw(DrawingContext context, SwordAtkAni cut)
    {
        double part = cut.Seconds / cut.Lasts;
        Stamp.Draw(context, this, FighterLook.Of(cut.From).BlowOf(cut.Action).Leaves, Field.Chest(cut.On), 0.7 + 0.35 * Math.Min(1, part * 4),
            opacity: 2 - 2 * part);
    }

    void Draw(DrawingContext context, MoFaShow spell)
    {
        double seconds = spell.Seconds * MoFaShow.Whole / spell.Lasts;
        double gathers = Part(seconds, 0, MoFaShow.Gathers), shrinks = Part(seconds, MoFaShow.Gathers, MoFaShow.Shrinks);
        double flies = Part(seconds, MoFaShow.Gathers + MoFaShow.Shrinks, MoFaShow.Flies), spreads = Part(seconds, MoFaShow.Whole - MoFaShow.Spreads, MoFaShow.Spreads);
        Point from = Field.Hand(spell.From), to = Field.Chest(spell.On);
        var art = "术/" + spell.Element;
        if (spreads > 0) Stamp.Draw(context, this, art + "散", to, 0.35 + 0.65 * spreads, opacity: 1.4 - 0.6 * spreads);
        else if (flies > 0 && spell.From != spell.On)
        {
            Vector way = to - from;
            Stamp.Draw(context, this, art + "飞", Between(from, to, flies) - way / way.Length * DropHead * flies,
                way: way);
        }
        else if (flies == 0) Stamp.Draw(context, this, art, from, Waiting * (0.85 + 0.15 * Math.Sqrt(gathers)) * (1 - 0.7 * shrinks), opacity: 0.4 + gathers * 4);
    }

    /// <summary>It breathes until the blow lands, and bursts with its number below it.</summary>
    void Draw(DrawingContext context, ZhenQiDun shield)
    {
        var at = Field.Chest(shield.On) + new Vector(12 * Field.Ahead(shield.On), -4); // behind him stands what he knows
        if (shield.IsBurst)
            Stamp.Draw(context, this, "术/真气盾", at, 1 + 0.25 * shield.Seconds / ZhenQiDun.Bursts,
                opacity: 1 - shield.Seconds / ZhenQiDun.Bursts);
        else Stamp.Draw(context, this, "术/真气盾", at, 1 - 0.05 * Math.Cos(Math.PI * shield.Seconds), opacity: shield.Seconds * 5);
    }

    void Draw(DrawingContext context, ProtectShield shield)
    {
        double part = Part(shield.Seconds, 0, ProtectShield.Arrives);
        var before = Field.Chest(shield.On) + new Vector(52 * Field.Ahead(shield.On), 0);
        Stamp.Draw(context, this, "术/护盾", Between(Field.Hand(shield.From), before, part * (2 - part)),
            opacity: part * 4);
    }
}
