using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>The server as a program of its own, with a world that is gone afterwards.</summary>
sealed class ServerProcess : IDisposable
{
    static readonly string program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../Server/bin/Release/net10.0/Varnok.Server"));

    readonly string folder = Directory.CreateTempSubdirectory("varnok-world").FullName;
    readonly string[] more;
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
            while (process.StandardOutput.ReadLine() is { } line && !line.Contains(goods, StringComparison.Ordinal)) { } // it has said other things before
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
        var started = Process.Start(new ProcessStartInfo(program, ["--port", (Settings?.port ?? 0).ToString(System.Globalization.CultureInfo.InvariantCulture), "--data", folder, .. more]) { RedirectStandardOutput = true, RedirectStandardInput = true })
            ?? throw new InvalidOperationException("The server did not start.");
        started.StandardOutput.ReadLine(); // it listens
        return started;
    }
}
