using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A map larger than its frame: a hand moves it, and it goes on a little when it is let go.</summary>
public partial class DraggedMap : Widget
{
    /// <summary>What lies in the middle of the frame, in cells.</summary>
    [ObservableProperty]
    public partial (float X, float Y) Middle { get; set; }

    /// <summary>The cells between which the middle stays.</summary>
    public (float Left, float Bottom, float Right, float Top) Borders { get => Hand.Borders; set => Hand.Borders = value; }

    /// <summary>
    /// Sets the borders and brings the middle inside: the first movement of a hand is seen, wherever it leads.
    /// </summary>
    public void Keep((float Left, float Bottom, float Right, float Top) borders) => (Borders, Middle) =
        (borders, (Math.Clamp(Middle.X, borders.Left, borders.Right), Math.Clamp(Middle.Y, borders.Bottom, borders.Top)));

    M_UIDragObject Hand => field ??= new(Window!, (x, y) => Middle = (x, y));

    /// <summary>A finger takes the map.</summary>
    public void Press() => Touch(() =>
    {
        Hold();
        Hand.OnPress(true, Middle);
    });

    /// <summary>So many cells to the right and upwards.</summary>
    public void Drag((float X, float Y) way) => Hand.OnDrag(way);

    public void Release() => Hand.OnPress(false, Middle);

    /// <summary>A key has led to a cell: it comes to the middle, as far as the borders let it.</summary>
    public void Seek((float X, float Y) cell) => Touch(() =>
    {
        Hold();
        StopHand();
        Middle = cell;
        Keep(Borders);
    });

    /// <summary>Whatever else moves the map ends.</summary>
    protected virtual void Hold() { }

    protected void StopHand() => Hand.Stop();
}
