namespace Varnok.Server;

/// <summary>A clock that runs faster since some second, so that whole days can be tried out.</summary>
sealed class HastyTime(int speed, int since) : TimeProvider
{
    readonly DateTimeOffset start = DateTimeOffset.FromUnixTimeSeconds(since);

    public override DateTimeOffset GetUtcNow() => start + ((base.GetUtcNow() - start) * speed);
}
