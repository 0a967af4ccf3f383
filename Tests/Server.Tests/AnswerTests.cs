namespace Varnok.Server.Tests;

public sealed class AnswerTests
{
    /// <summary>Refused on purpose: up there jade changes hands by other messages.</summary>
    static readonly Request[] refused = [MarketMessages.BuyWithJade];

    [Fact]
    public async Task Whatever_the_game_cannot_answer_alone_its_server_answers()
    {
        await using var world = await TestWorld.Open();
        var unanswered = Messages.All.OfType<Request>().Where(ask => ask is { Page: null, HasAnswer: false } && !world.Rules.Answers(ask));
        Assert.Empty(unanswered.Except(refused).Select(ask => ask.ToString()));
    }
}
