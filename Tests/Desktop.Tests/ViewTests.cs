using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class ViewTests
{
    [Fact]
    public void Every_window_of_the_game_has_a_view()
    {
        var blind = typeof(Window).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract && !Views.Has(type));
        Assert.Empty(blind.Select(type => type.Name));
    }

    [AvaloniaFact]
    public void Every_sample_opens_and_goes_back()
    {
        using var game = new TestWindow();
        foreach (var name in Samples.Names)
        {
            Samples.Close();
            Samples.Open(name);
            game.Pass(0.5f);
        }
        Assert.Empty(Pictures.Missing);
    }
}
