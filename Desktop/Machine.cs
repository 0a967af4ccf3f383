using System.Diagnostics;
using Avalonia;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Input.Platform;
using Varnok.Tools;

namespace Varnok.Desktop;

/// <summary>The player's real machine, as the game sees it.</summary>
sealed class Machine : IAddressOpener, IDevice, IClipboard
{
    readonly Lazy<string> id;

    Machine(string folder) => id = new(() => ReadOrMakeId(Path.Combine(folder, "device-id")));

    public string Id => id.Value;

    public static Computer Create(ISound sound)
    {
        string folder = Computer.PlayersFolder;
        var machine = new Machine(folder);
        return new Computer
        {
            DataFolder = folder,
            Addresses = machine,
            Device = machine,
            Clipboard = machine,
            Sound = sound,
            OwnWorld = new OwnWorld(Path.Combine(folder, "world")),
            Pictures = Pictures.In,
            Judge = new MapJudge(new Computer().TableFolder),
        };
    }

    static Avalonia.Input.Platform.IClipboard? Copied =>
        (Application.Current?.ApplicationLifetime as IClassicDesktopStyleApplicationLifetime)?.MainWindow?.Clipboard;

    public void Put(string text) => Copied?.SetTextAsync(text);

    public async void Read(Action<string> then)
    {
        var session = Session.Current;
        string text = Copied is { } board ? await board.TryGetTextAsync() ?? "" : "";
        session.Loom.Queue(() => then(text));
    }

    /// <summary>Only web addresses reach the browser: anything else could start a program.</summary>
    public void Open(Uri address)
    {
        if (!address.IsAbsoluteUri || address.Scheme is not ("http" or "https")) { Journal.Write("Not opened: not a web address."); return; }
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception problem) when (problem is System.ComponentModel.Win32Exception or IOException) { Journal.Write($"No browser opened the address: {problem.Message}"); }
    }

    /// <summary>
    /// A number of our own, made at the first start: nothing of the machine itself is told to anybody.
    /// </summary>
    static string ReadOrMakeId(string file)
    {
        var id = Guid.NewGuid().ToString("N");
        try
        {
            if (SaveFiles.Read(file).Trim() is { Length: > 0 } known) return known;
            SaveFiles.Write(file, id);
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { } // a new one each time, then
        return id;
    }
}
