namespace Varnok.Tests;

public sealed class LogLineTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("船不开。", "“船不开。”")]
    [InlineData("（他咳了一声。）船不开。", "（他咳了一声。）“船不开。”")]
    [InlineData("“船不开。”他咳了一声。", "“船不开。”他咳了一声。")]
    public void Only_what_somebody_says_aloud_is_quoted_on_his_card(string words, string shown) =>
        Assert.Equal(shown, new Told(words, "纸桨鬼", IsTale: true).On("纸桨鬼"));

    [Theory]
    [InlineData(2.5, "2.5")]
    [InlineData(3, "3")]
    public void Spent_energy_shows_decimals_only_where_there_are_some(double spent, string shown) =>
        Assert.Equal($"[646464FF]你消耗了 [-]{shown}[FF00FFFF] 行动力。[-]", ChatWindow.GI().getSubXingDongLiS(spent));

    [Fact]
    public void Whoever_leaves_does_so_without_a_full_stop() =>
        Assert.Equal(["[FFEB04FF]韩雪加入了队伍。[-]", "[FFEB04FF]韩雪离开了队伍[-]"],
            [ChatWindow.GI().getJoinS("韩雪"), ChatWindow.GI().getLeftS("韩雪")]);

    [Theory]
    [InlineData(0, "+0")]
    [InlineData(-2, "-2")]
    public void Friendship_carries_its_sign(int change, string shown) =>
        Assert.Equal($"[00FFFFFF]韩雪 好友度 {shown}。[-]", ChatWindow.GI().getAddFriendS(change, "韩雪"));

    [Theory]
    [InlineData("[FF0000]红[-]", "红")]
    [InlineData("【[金]】[u]丹[/u]", "【[金]】丹")]
    [InlineData("[url={\"jb_id\":7}]x[/url]", "x")]
    [InlineData("没有[尾", "没有[尾")]
    public void What_players_write_loses_its_markup(string written, string shown) =>
        Assert.Equal(shown, UI_Fun.StripMarkup(written));
}
