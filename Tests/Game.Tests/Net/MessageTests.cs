/*
 * Checks how requests end when the game has to answer them itself. A Request with a Here function
 * gets its reply from that function, while one without it ends in a fixed sentence and calls
 * neither callback.
 */
namespace Varnok.Tests;

/// <summary>Messages while nobody runs a server.</summary>
public sealed class MessageTests : IDisposable
{
    const string NotHere = "该功能剧情模式无法使用。";

    /// <summary>
    /// Grants any number above 0. Of the refusal's text only what follows the blank line is shown
    /// to the player.
    /// </summary>
    static readonly Request<WS_VK_GenC, WS_VK_GenRC> question = new(WS_Enum.WS_ZM_Join) { Here = ask => new() { isSuc = ask.num > 0, tips = "少了\n\n不行" } };

    readonly Session session = Session.Open();
    readonly List<string> heard = [];

    public void Dispose() => session.Dispose();

    void Ask(Request<WS_VK_GenC, WS_VK_GenRC> request, int num) =>
        request.Ask(new() { num = num }, _ => heard.Add("granted"), _ => heard.Add("refused"));

    [Theory]
    [InlineData(1, "granted", "")]
    [InlineData(0, "refused", "不行")]
    public void The_game_answers_at_once_and_tells_a_refusal_by_itself(int num, string outcome, string told)
    {
        Ask(question, num);
        Assert.Equal([outcome], heard);
        Assert.Null(WaitingMa.GI());
        session.Stage.Step();
        Assert.Equal(told, session.Ui.LastCenterText);
    }

    [Fact]
    public void What_only_a_server_could_answer_ends_in_one_polite_sentence()
    {
        Ask(new(WS_Enum.WS_ZM_Join), 1);
        session.Stage.Step();
        Assert.Equal(NotHere, session.Ui.LastCenterText);
        Assert.Empty(heard);
    }

    [Fact]
    public void Every_number_is_declared_once_and_can_be_asked_by_number()
    {
        // Pushes and requests are looked up in separate tables by their code; if two of a kind
        // shared a number, one would get the other back and fail.
        Assert.All(Messages.All, message => Assert.Same(message, message is Push ? Messages.Told(message.Code) : Messages.Asked(message.Code)));
        Manage.PostWS_Data(new WS_VK_GenC(), WS_Enum.WS_VK_Gen, heard.Add);
        Manage.PostWS_Data("", WS_Enum.WS_XK_Enter, heard.Add);
        Assert.Equal(["{}", "null"], heard);
    }
}
