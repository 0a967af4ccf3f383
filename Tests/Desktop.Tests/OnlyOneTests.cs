/*
 * Checks that a folder can be taken only once until it is released, while another stays free.
 */
namespace Varnok.Desktop.Tests;

public class OnlyOneTests
{
    [Fact]
    public void A_save_that_is_played_opens_no_second_game()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName, another = Directory.CreateTempSubdirectory("varnok").FullName;
        Assert.True(OnlyOne.Take(folder));
        Assert.False(OnlyOne.Take(folder));
        Assert.True(OnlyOne.Take(another));
        // Release names no folder, yet the first can be taken again although the other was taken
        // last.
        OnlyOne.Release();
        Assert.True(OnlyOne.Take(folder));
        OnlyOne.Release();
        foreach (string one in new[] { folder, another }) Directory.Delete(one, recursive: true);
    }
}
