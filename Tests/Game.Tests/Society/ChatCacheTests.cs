/*
 * Checks how the chat cache reads its lines back from the settings, where each chat mode has its
 * own key: broken text has to count as no lines, and a long talk has to stay bounded.
 */
namespace Varnok.Tests;

public class ChatCacheTests
{
    [Theory]
    [InlineData("{\"m_oList\":[{\"c_id\":")]
    [InlineData("{\"m_oList\":null}")]
    [InlineData("null")]
    public void Lines_that_cannot_be_read_any_more_are_none(string kept)
    {
        using var session = Session.Open();
        ManageSetting.GI().SetString(ChatCache.getSavePre() + ChatMode.World, kept);
        Assert.Equal(0, ChatCache.GetChatMaxID(ChatMode.World));
        ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = 7 }], un_num: 1);
        Assert.Equal(7, ChatCache.GetChatMaxID(ChatMode.World));
    }

    /// <summary>Of twenty lines ten at most are kept for players, however much is said around them.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(15, 10)]
    public void What_players_say_outlasts_the_talk_around_it(int said, int kept)
    {
        using var session = Session.Open();
        // For said = 15, ids 1 to 15 come from player 9 and ids 16 to 60 from nobody, so without
        // its own share the player's talk would be gone.
        for (int id = 1; id <= 60; id++)
            ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = id, pd_id = id <= said ? 9 : 0 }], un_num: 0);
        var lines = ChatCache.GetChatMsg(ChatMode.World).m_oList;
        Assert.Equal((20, kept, 60), (lines.Count, lines.Count(line => line.pd_id != 0), lines[^1].c_id));
    }
}
