namespace Varnok.Desktop.Look;

/// <summary>
/// Drawing beside the window. The program ends only after it: without its drawing library a worker would fall into the
/// void.
/// </summary>
static class Aside
{
    const int PatienceAtTheEnd = 10_000;

    static int running;
    static volatile bool isClosing;

    static Aside() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        isClosing = true;
        SpinWait.SpinUntil(() => Volatile.Read(ref running) == 0, PatienceAtTheEnd);
    };

    public static Task Run(Action draw) => Run(() => { draw(); return true; });

    public static Task<T> Run<T>(Func<T> draw) => Task.Run(() =>
    {
        Interlocked.Increment(ref running);
        try
        {
            if (isClosing) throw new OperationCanceledException();
            return draw();
        }
        finally { Interlocked.Decrement(ref running); }
    });
}
