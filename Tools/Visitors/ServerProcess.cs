using System.Collections.Concurrent;
using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>The server as a program of its own, with a world that is gone afterwards.</summary>
sealed class ServerProcess : IDisposable
{
    static readonly string program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../Server/bin/Release/net10.0/Varnok.Server"));

    readonly string folder = Directory.CreateTempSubdirectory("varnok-world").FullName;
    readonly string[] more;

    /// <summary>What it has said. Somebody always listens: with nobody there it would soon wait for room to speak.</summary>
    BlockingCollection<string> said = [];
    Process process;

    /// <param name="more">What else stands behind the program's name.</param>
    public ServerProcess(params string[] more)
    {
        this.more = more;
        process = Start();
        Settings = G_Fun.getObFromJosn<ServerSettings>(File.ReadAllText(Path.Combine(folder, "server.json")))!;
    }

    public ServerSettings Settings { get; }

    /// <summary>The file in which the world lives.</summary>
    public string WorldFile => Path.Combine(folder, "world.db");

    public long Memory { get { process.Refresh(); return process.WorkingSet64 >> 20; } }

    public double Cpu { get { process.Refresh(); return process.TotalProcessorTime.TotalSeconds; } }

    /// <summary>Gives somebody a present, as whoever looks after a server can.</summary>
    public void Give(string name, string goods, int number)
    {
        lock (folder)
        {
            process.StandardInput.WriteLine($"gift {name} {goods} {number}");
            foreach (string line in said.GetConsumingEnumerable())
                if (line.Contains(goods, StringComparison.Ordinal)) return; // it has said other things before
        }
    }

    /// <summary>Ends it in the middle of whatever it does, and starts it again.</summary>
    public void Kill()
    {
        End();
        process = Start();
    }

    public void Dispose()
    {
        End();
        Directory.Delete(folder, recursive: true);
    }

    void End()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    Process Start()
    {
        string port = (Settings?.port ?? 0).ToString(System.Globalization.CultureInfo.InvariantCulture);
        var asked = new ProcessStartInfo(program, ["--port", port, "--data", folder, .. more]) { RedirectStandardOutput = true, RedirectStandardInput = true };
        var started = Process.Start(asked)
            ?? throw new InvalidOperationException("The server did not start.");
        var lines = said = [];
        started.OutputDataReceived += (_, told) =>
        {
            if (told.Data is { } line) lines.Add(line);
            else lines.CompleteAdding();
        };
        started.BeginOutputReadLine();
        return lines.TryTake(out _, Timeout.Infinite) ? started : throw new InvalidOperationException("The server ended as it began."); // it says where it listens
    }
}
