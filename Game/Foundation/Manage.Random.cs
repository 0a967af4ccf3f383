namespace Varnok;

/// <summary>The one source of everything that is drawn by lot.</summary>
public sealed partial class Manage
{
    public static bool IsMainThread => Session.Current.Randoms.IsMainThread;

    /// <summary>The calling thread's generator.</summary>
    public static Random getRand() => Session.Current.Randoms.Of();

    /// <summary>A whole number from <paramref name="min"/> up to, but without, <paramref name="max"/>.</summary>
    public static int Next(int min, int max) => getRand().Next(min, max);

    /// <summary>A number between the two.</summary>
    public static float Next(float min, float max) => (float)(min + getRand().NextDouble() * (max - min));
}
