/*
 * Checks that no widget runs its deed while the save is still copying the game's data. SlowLog
 * holds the copy up until the test lets go, and each widget is then tapped with a deed that notes
 * whether the copy was finished.
 */
using System.Collections;

namespace Varnok.Tests;

public sealed class TapTests : IDisposable
{
    readonly Session session = Session.Open(new Computer { DataFolder = Directory.CreateTempSubdirectory().FullName });

    public void Dispose()
    {
        // The session closes first, because it works in the folder that is deleted next.
        session.Dispose();
        Directory.Delete(session.Computer.DataFolder, recursive: true);
    }

    /// <summary>A log that takes as long to be copied as the test likes.</summary>
    sealed class SlowLog : List<string>, IEnumerable
    {
        public readonly TaskCompletionSource LetGo = new();
        /// <summary>
        /// Volatile, because the copying thread writes it and the tap reads it on another.
        /// </summary>
        public volatile bool IsCopied;

        /// <summary>
        /// Copying through the non-generic enumerator waits here for LetGo, then finds an empty
        /// list.
        /// </summary>
        IEnumerator IEnumerable.GetEnumerator()
        {
            LetGo.Task.Wait();
            IsCopied = true;
            return Enumerable.Empty<string>().GetEnumerator();
        }
    }

    public static TheoryData<string, Action<Action>> Taps => new()
    {
        { "button", deed => new BtnC { cb = deed }.Click() },
        { "label", deed => new Label { Tapped = deed }.Tap() },
        { "link", deed => new Label { LinkTapped = _ => deed() }.TapLink("") },
        { "slider", deed => new Slider { Changed = deed }.Drag(0.5f) },
        { "list", deed => new DropDown { Changed = deed }.Choose("灵草") },
        { "writing", deed => new Input { Submitted = _ => deed() }.Submit() },
    };

    [Theory]
    [MemberData(nameof(Taps), DisableDiscoveryEnumeration = true)]
    public void Nothing_is_changed_while_the_game_is_being_copied(string widget, Action<Action> tap)
    {
        var log = new SlowLog();
        session.Saves.Save(true, new SaveData { m_oListAddText = log });
        session.Saves.Flush();
        // Released from another thread, since the tap below may block this one until the copy is
        // done.
        _ = Task.Run(log.LetGo.SetResult, TestContext.Current.CancellationToken);
        // Stays null if the deed never runs, and Assert.True fails on null too.
        bool? wasCopied = null;
        tap(() => wasCopied = log.IsCopied);
        Assert.True(wasCopied, widget);
    }
}
