using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Battle;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// A piece of ore in its hole, with the circle that closes on it. A tap counts from the moment the finger comes down.
/// </summary>
sealed class OrePiece : TapButton
{
    const double Wide = 104, Room = 150, Begins = 1.75, Covers = 0.707;

    readonly KuangOne piece;
    readonly string ore;

    public OrePiece(KuangOne piece)
    {
        this.piece = piece;
        ore = "矿/" + (KuangMa.IsGem(piece.getName()) ? "宝石" : piece.getName());
        (Width, Height, ClickMode, Focusable) = (Room, Room, ClickMode.Press, false);
        Template = null; // it draws itself
        Model = piece.Button;
        piece.PropertyChanged += OnPieceChanged;
        Canvas.SetLeft(this, 360 + piece.Slot % 4 * 150 - 225 - Room / 2);
        Canvas.SetTop(this, 1060 - piece.Slot / 4 * 125 - Room / 2);
    }

    public bool Shows(KuangOne other) => piece == other;

    void OnPieceChanged(object? sender, PropertyChangedEventArgs e) => InvalidateVisual();

    public override void Render(DrawingContext context)
    {
        var middle = new Point(Room / 2, Room / 2);
        context.FillRectangle(Brushes.Transparent, new Rect(Bounds.Size)); // the whole hole takes the tap
        if (piece.IsCaught) Stamp.Draw(context, this, "术/得", middle, 1.2 - 0.2 * piece.Opacity, opacity: piece.Opacity);
        if (Pictures.Get(ore) is { } picture && piece.Size > 0)
        {
            double wide = Wide * piece.Size, tall = wide * picture.Size.Height / picture.Size.Width;
            using (context.PushOpacity(piece.Opacity))
            using (context.PushRenderOptions(Sharp.Quick))
                context.DrawImage(Sharp.Of(picture, this, Wide),
                    new Rect(middle.X - wide / 2, middle.Y + 34 - tall * 0.92, wide, tall));
        }
        if (piece.Circle is { IsOver: false } circle) DrawCircle(context, circle, middle);
    }

    void DrawCircle(DrawingContext context, TimingCircle circle, Point middle)
    {
        double meets = Math.Min(1, circle.Seconds / TimingCircle.Meets), after = Math.Clamp((circle.Seconds - (circle.HitAt ?? TimingCircle.Meets)) / TimingCircle.RingTime, 0, 1);
        Stamp.Draw(context, this, "术/环", middle, 0.8 + 0.2 * after, opacity: 1 - after);
        if (!circle.IsHit && meets < 1)
            Stamp.Draw(context, this, "术/圈", middle, 0.8 * Covers * (Begins + (1 - Begins) * meets));
    }
}
