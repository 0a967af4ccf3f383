/*
 * Drives a draggable map with a simulated finger and checks where it comes to rest. The map
 * reports its position through a callback into now, which Drag hands back to it at each press and
 * release.
 */
namespace Varnok.Tests;

public sealed class DragTests : IDisposable
{
    sealed class Page : Window { }

    readonly Session session = Session.Open();
    readonly M_UIDragObject map;
    (float X, float Y) now;

    public DragTests() => map = new(session.Stage.Add(new Page()), (x, y) => now = (x, y)) { Borders = (-5, -5, 5, 5) };

    public void Dispose() => session.Dispose();

    /// <summary>Ten short movements of a finger, and what follows within two seconds.</summary>
    void Drag(float x, float y, bool isHeld = false)
    {
        map.OnPress(true, now);
        for (int i = 0; i < 10; i++)
        {
            map.OnDrag((x / 10, y / 10));
            session.Stage.Step();
        }
        // A second of rest lets the speed die away, so nothing is left to carry the map on.
        if (isHeld) for (int i = 0; i < 60; i++) session.Stage.Step();
        map.OnPress(false, now);
        for (int i = 0; i < 120; i++) session.Stage.Step();
    }

    [Fact]
    public void A_map_goes_on_when_it_is_let_go_and_not_when_the_finger_rested()
    {
        Drag(1, 0);
        Assert.InRange(now.X, 1.3f, 2.5f);
        // The next press starts from now, so it must be zero again for the expected 1 to hold.
        now = default;
        Drag(1, 0, isHeld: true);
        Assert.Equal(1, now.X, 0.01f);
    }

    [Theory]
    [InlineData(40, 0, 5, 0)]
    [InlineData(-40, 40, -5, 5)]
    public void It_never_rests_beyond_its_borders(float x, float y, float endX, float endY)
    {
        // Ten movements of 4 would reach 40, but the map ends at its border, 5.
        Drag(x, y);
        Assert.Equal((endX, endY), (MathF.Round(now.X, 2), MathF.Round(now.Y, 2)));
    }
}
