namespace Varnok.Server.Tests;

/// <summary>Tests that each begin in a world of their own.</summary>
public abstract class WorldTests : IAsyncLifetime
{
    protected TestWorld world = null!;

    public async ValueTask InitializeAsync()
    {
        world = await TestWorld.Open();
        await Begin();
    }

    /// <summary>Who is there before each test, and what he has.</summary>
    protected virtual Task Begin() => Task.CompletedTask;

    public virtual ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        return world.DisposeAsync();
    }
}
