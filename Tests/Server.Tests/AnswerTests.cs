/*
 * Fails with a list of requests that have neither a Page nor an answer of their own and that
 * world.Rules doesn't answer.
 */
namespace Varnok.Server.Tests;

public sealed class AnswerTests
{
    [Fact]
    public async Task Whatever_the_game_cannot_answer_alone_its_server_answers()
    {
        await using var world = await TestWorld.Open();
        var unanswered = Messages.All.OfType<Request>().Where(ask => ask is { Page: null, HasAnswer: false } && !world.Rules.Answers(ask));
        Assert.Empty(unanswered.Select(ask => ask.ToString()));
    }
}
