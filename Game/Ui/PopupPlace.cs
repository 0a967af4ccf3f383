namespace Varnok;

/// <summary>A rectangle on the page; x grows to the right, y downwards.</summary>
public readonly record struct Box(double X, double Y, double Width, double Height)
{
    public double Right => X + Width;
    public double Bottom => Y + Height;

    public bool Holds(Box other) => other.X >= X && other.Y >= Y && other.Right <= Right && other.Bottom <= Bottom;
}

/// <summary>
/// Finds the place of a popup beside what was tapped, always wholly on the page. Without anything to stand beside it
/// takes the middle.
/// </summary>
public static class PopupPlace
{
    public static Box Beside(Box tapped, double width, double height, Box page)
    {
        var middle = new Box(page.X + (page.Width - width) / 2, page.Y + (page.Height - height) / 2, width, height);
        if (tapped.Width == 0) return middle;
        double left = tapped.X - width, middleX = tapped.X + (tapped.Width - width) / 2;
        double above = tapped.Y - height, middleY = tapped.Y + (tapped.Height - height) / 2;
        double onPage = Math.Clamp(middleX, page.X, Math.Max(page.X, page.Right - width));
        ReadOnlySpan<Box> places =
        [
            new(tapped.Right, middleY, width, height),
            new(left, middleY, width, height),
            new(middleX, tapped.Bottom, width, height),
            new(middleX, above, width, height),
            new(tapped.Right, tapped.Y, width, height),
            new(left, tapped.Y, width, height),
            new(tapped.Right, tapped.Bottom - height, width, height),
            new(left, tapped.Bottom - height, width, height),
            new(onPage, tapped.Bottom, width, height), // a wide one still stands below or above, moved away from the edge
            new(onPage, above, width, height),
        ];
        foreach (var place in places) if (page.Holds(place)) return place;
        return middle;
    }
}
