namespace Varnok;

/// <summary>
/// Lets everybody else live his day while the player watches his own: in equal slices on the pool, one for each processor. Each
/// person draws from a seed of his own, so the day comes out the same however many there are.
/// </summary>
public sealed class ManageThread
{
    readonly IReadOnlyList<M_PData> people;
    readonly List<PlayerAction>[] lived;
    readonly Task[] jobs;

    /// <param name="people">Who lives.</param>
    /// <param name="live">What somebody does with his day; the number is his place in the list.</param>
    /// <param name="ThreadNum">Slices; none are needed when nobody watches, and the day is over before this returns.</param>
    public ManageThread(IReadOnlyList<M_PData> people, Func<M_PData, int, List<PlayerAction>> live, int ThreadNum)
    {
        this.people = people;
        lived = new List<PlayerAction>[people.Count];
        if (ThreadNum == 0) Complete(0, people.Count);
        var session = Session.Current;
        jobs = [.. Slices(people.Count, ThreadNum).Select(slice => Task.Run(() => session.Run(() => Complete(slice.From, slice.To))))];

        void Complete(int from, int to)
        {
            for (int i = from; i < to; i++)
            {
                try { lived[i] = live(people[i], i); }
                catch (Exception problem) when (problem is not OutOfMemoryException)
                {
                    GameLog.Current.Error($"{people[i].getName()} has lost a day. {problem}");
                    lived[i] = []; // the others' day ends all the same
                }
            }
        }
    }

    /// <summary>Everybody has gone to bed.</summary>
    public bool isThreadEnd => Array.TrueForAll(jobs, job => job.IsCompleted);

    /// <summary>What everybody did, in the order of the people. Waits for who is still up.</summary>
    public IEnumerable<(M_PData Person, List<PlayerAction> Day)> End()
    {
        Task.WaitAll(jobs);
        return people.Zip(lived);
    }

    /// <summary>Equal slices; the last takes the rest.</summary>
    internal static IEnumerable<(int From, int To)> Slices(int people, int slices) =>
        Enumerable.Range(0, slices).Select(i => (i * (people / slices), i == slices - 1 ? people : (i + 1) * (people / slices)));
}
