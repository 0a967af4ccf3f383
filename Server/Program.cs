/*
 * Starts the game server from the command line and keeps it up until it is told to stop. Main
 * reads the arguments, then tries to open the world, again and again while it is closed. Once it
 * is open, a rehearsal and the console's gift command run beside it while Main waits for a signal.
 * The exit code is 0 after a normal stop, 1 if stopped while still waiting for the world, and 2
 * for wrong arguments.
 */
using System.Globalization;
using System.Net;
using System.Runtime.InteropServices;

namespace Varnok.Server;

static class Program
{
    static async Task<int> Main(string[] args)
    {
        // Whoever hears that somebody has asked reads it at once, and wakes nobody else for that.
        Environment.SetEnvironmentVariable("DOTNET_SYSTEM_NET_SOCKETS_INLINE_COMPLETIONS", "1");
        Environment.SetEnvironmentVariable("DOTNET_SYSTEM_NET_SOCKETS_THREAD_COUNT", "1");
        int at = Array.IndexOf(args, "--port"), of = Array.IndexOf(args, "--data");
        // NumberStyles.None takes digits only, so "-1" or "+80" gets the usage text, as does
        // 65536, one above the highest port.
        if (at < 0
            || of < 0
            || args.ElementAtOrDefault(of + 1) is not { Length: > 0 } data
            || !int.TryParse(args.ElementAtOrDefault(at + 1), NumberStyles.None, CultureInfo.InvariantCulture, out int port)
            || port > IPEndPoint.MaxPort)
        {
            Console.Error.WriteLine("Usage: Server --port PORT --data FOLDER");
            return 2;
        }
        // For trying things out: --hurry SPEED SINCE, in Unix seconds.
        int hurry = Array.IndexOf(args, "--hurry");
        var time = hurry < 0
            ? TimeProvider.System
            : new HastyTime(
                int.Parse(args[hurry + 1], CultureInfo.InvariantCulture), int.Parse(args[hurry + 2], CultureInfo.InvariantCulture));
        string folder = Path.GetFullPath(data);
        var stop = new TaskCompletionSource();
        // Cancelling the key press keeps the process alive, so that Main can leave its loop and
        // dispose of the server. TrySetResult lets a second signal pass without an exception.
        Console.CancelKeyPress += (_, pressed) => { pressed.Cancel = true; stop.TrySetResult(); };
        using var asked = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal => { signal.Cancel = true; stop.TrySetResult(); }); // it hears as long as it is held
        var stopped = stop.Task;
        string told = "";
        while (true)
        {
            try
            {
                await using var server = await GameServer.Start(folder, port, GameServer.Everywhere, time, troubled: Console.Error.WriteLine);
                await server.Ready;
                _ = Rehearsal.Play(server);
                Console.WriteLine($"The world of {folder} listens at port {server.Settings.port}.");
                Console.WriteLine("Friends put its server.json into the folder Varnok that holds their folder save, with this computer's name or address as \"host\".");
                // Reading the console can block its thread, so it gets one of its own from the
                // pool; otherwise Main might never come to wait for the signal.
                _ = Task.Run(() => Listen(server));
                await stopped;
                return 0;
            }
            catch (ClosedWorldException closed) // it opens by itself as soon as it can
            {
                // The same reason is printed once, not at every new try.
                if (closed.Message != told) Console.Error.WriteLine(told = closed.Message);
                if (await Task.WhenAny(stopped, Task.Delay(again)) == stopped) return 1;
            }
        }
    }

    static readonly TimeSpan again = TimeSpan.FromSeconds(5);

    /// <summary>The one command for whoever looks after the server: gift NAME GOODS NUMBER.</summary>
    static async Task Listen(GameServer server)
    {
        // The end of the input gives null and ends the commands, but not the server.
        while (await Console.In.ReadLineAsync() is { } line)
            Console.WriteLine(line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is ["gift", var name, var goods, var number]
                && int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int num)
                ? await server.Give(name, goods, num) ? $"{name} has {number} {goods} more." : $"Nobody is called {name}, or there is no {goods}."
                : "Write: gift NAME GOODS NUMBER");
    }
}
