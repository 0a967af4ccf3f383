/*
 * Checks that counting the same fault 60 times leaves a stored setting as it was, and that a
 * written fault survives the journal being opened again.
 */
namespace Varnok.Desktop.Tests;

public class JournalTests
{
    [Fact]
    public void A_picture_that_fails_again_and_again_takes_nobodys_settings()
    {
        using var session = Session.Open();
        session.Settings.SetInt("MusicUnOpen", 1);
        var fault = new InvalidOperationException("It can't be drawn.");
        for (int i = 0; i < 60; i++) Journal.Count(fault);
        Assert.Equal(1, session.Settings.GetInt("MusicUnOpen"));
    }

    [Fact]
    public void What_went_wrong_can_still_be_read_after_the_next_start()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "journal");
        string fault = $"{Guid.NewGuid()}";
        Journal.Open(folder);
        Journal.Write(fault);
        // Opening the same folder again plays the next start. The fault is a new Guid, so finding
        // it can't be owed to an earlier run.
        Journal.Open(folder);
        Assert.Contains(fault, File.ReadAllText(Path.Combine(folder, "log.txt")), StringComparison.Ordinal);
    }
}
