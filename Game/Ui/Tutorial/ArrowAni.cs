namespace Varnok;

/// <summary>Finds the place of the arrow beside what it points at.</summary>
public static class ArrowAni
{
    const double Gap = 2;

    /// <summary>Where its tip stands, and how far it is turned; an arrow that isn't turned points upwards.</summary>
    /// <param name="target">What it points at.</param>
    /// <param name="length">From its tip to its end.</param>
    /// <param name="e">The side; by itself the first one with room: above, below, left, right.</param>
    /// <param name="page">What can be seen.</param>
    public static (double X, double Y, double Turn) LookAtGo(Box target, double length, ArrowDirectionE e, Box page)
    {
        double x = target.X + target.Width / 2, y = target.Y + target.Height / 2;
        (ArrowDirectionE Side, double X, double Y, double Turn, Box Room)[] places =
        [
            (ArrowDirectionE.Up, x, target.Y - Gap, 180, new(x, target.Y - Gap - length, 0, length)),
            (ArrowDirectionE.Down, x, target.Bottom + Gap, 0, new(x, target.Bottom + Gap, 0, length)),
            (ArrowDirectionE.Left, target.X - Gap, y, 90, new(target.X - Gap - length, y, length, 0)),
            (ArrowDirectionE.Right, target.Right + Gap, y, 270, new(target.Right + Gap, y, length, 0)),
            (ArrowDirectionE.Center, x, y, 180, default),
        ];
        var place = e == ArrowDirectionE.Default
            ? places.FirstOrDefault(place => place.Side != ArrowDirectionE.Center && page.Holds(place.Room), places[0])
            : places.First(place => place.Side == e);
        return (place.X, place.Y, place.Turn);
    }
}
