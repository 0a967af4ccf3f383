namespace Varnok.Tests;

/// <summary>What the lists and cards of the journeys above tell.</summary>
public sealed class JourneyTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public JourneyTests()
    {
        session.StartGame();
        New.Player();
    }

    public void Dispose() => session.Dispose();

    /// <summary>It waits in the bedroom, once in a life; the way there was paid long ago.</summary>
    [Fact]
    public void Whoever_has_lived_a_day_again_reads_only_what_waits_for_him()
    {
        LiLianOne.Explain(FuBenD_Ma.GI().getD4ID("43")!, CW_TypeEnum.副本通过);
        Assert.EndsWith("\n\n奖励：10个灵石 2个一阶食材", UI_Fun.StripMarkup(session.Cards.getTopWin()!.m_oLabel.Text).TrimEnd());
    }

    /// <summary>Nobody in the other realm can come by a stone that opens it.</summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, true)]
    [InlineData(SaveDataE.YueKa_Son, false)]
    public void The_way_into_the_illusion_realm_begins_above(SaveDataE half, bool isListed)
    {
        session.Saves.getSaveData().sd_type = (int)half;
        Assert.Equal(isListed, new LiLianMa().listP.Any(journey => journey.D.id == FuBenD_Ma.IllusionRealm));
    }
}
