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
}
