/*
 * Raw news goes through getMsgS and comes out as a sentence, in which links are markup of the form
 * [url=...]. Plain strips the markup, so the words and the link can be checked apart. The later
 * tests put messages into the shared ChatCache first and then let a page show them, which adds
 * dates and pauses. Those that need a started game open a second session with Above.
 */
namespace Varnok.Tests;

/// <summary>News become sentences with a link.</summary>
public sealed class ChatLineTests : IDisposable
{
    /// <summary>
    /// The battle's number arrives as a bare 5 and must leave as text inside the link.
    /// </summary>
    const string Watch = """[url={"battleID":"5"}]""";

    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    static string Plain(string line) => UI_Fun.StripMarkup(line);

    /// <summary>
    /// The caller owns the session and must dispose of it. Loading and saving are off before the
    /// start, so no earlier talk mixes in.
    /// </summary>
    static Session Above()
    {
        var above = Session.Open(world: World.Above);
        above.KV.bIsLoadData = above.KV.bIsSaveData = false;
        above.StartGame();
        return above;
    }

    /// <summary>
    /// The position x_1_y_2 becomes (1,2). Marks in the record choose the ending: isPreEnd warns,
    /// isEnd says the game is over, and in the family's own channel the loser is "us" and learns
    /// what to do next.
    /// </summary>
    [Theory]
    [InlineData("""{"n":"甲","pos":"x_1_y_2","b_id":5}""", false, "【甲】攻陷了(1,2)。查看回放")]
    [InlineData("""{"n":"甲","o_n":"乙","pos":"x_1_y_2","b_id":5}""", false, "【甲】攻陷了【乙】的(1,2)。查看回放")]
    [InlineData("""{"n":"甲","o_n":"乙","pos":"x_1_y_2","b_id":5,"isPreEnd":true}""", false, "【甲】攻陷了(1,2)。查看回放。该据点为【乙】的家族据点，再次围攻该玩家将游戏结束。")]
    [InlineData("""{"n":"甲","o_n":"乙","pos":"x_1_y_2","b_id":5,"isEnd":true}""", false, "【甲】攻陷了【乙】最后的据点(1,2)，该玩家游戏已经结束。查看回放")]
    [InlineData("""{"n":"甲","o_n":"乙","pos":"x_1_y_2","b_id":5,"isEnd":true}""", true,
        "【甲】攻陷了我们最后的据点(1,2)。查看回放。帮主你的这盘游戏已经结束，请在设置菜单中返回开始界面，选择修真界退出该游戏。")]
    public void Whoever_takes_a_city_is_told_of(string news, bool isFamily, string told)
    {
        string line = new ChatWinMaFS().getMsgS(news, 1, isFamily ? ChatMode.JiaZu : ChatMode.SystemE, ChatRC_OneEnum.AtkCity);
        Assert.Equal(told, Plain(line));
        Assert.Contains(Watch, line);
    }

    /// <summary>
    /// News without a record is recognised by its wording, minus signs included. Where position and
    /// number are missing it stays as it was, but its square brackets are widened so that they
    /// cannot act as markup.
    /// </summary>
    [Theory]
    [InlineData("甲攻陷了x_1_y_-2。[id:5]", "【甲】攻陷了(1,-2)。查看回放")]
    [InlineData("甲攻陷了[u]碗。", "甲攻陷了［u］碗。")]
    public void Older_news_are_sentences(string news, string told) =>
        Assert.Equal(told, Plain(new ChatWinMa().getMsgS(news, 1, ChatMode.SystemE, ChatRC_OneEnum.Default)));

    /// <summary>
    /// Without a buyer and a price the lot went unsold. Text that is no record passes through
    /// unchanged.
    /// </summary>
    [Theory]
    [InlineData("""{"ls":9,"gid_n":"丹","nick":"甲","pm_count":3}""", "经过3轮竞拍，甲 以 9 灵石最高价竞拍 丹。点击查看")]
    [InlineData("""{"ls":9,"gid_n":"丹","nick":"甲","pm_count":3,"isAddSave":true}""", "经过3轮竞拍，所获灵石暂存于会长灵石仓库处。甲 以 9 灵石最高价竞拍 丹。点击查看")]
    [InlineData("""{"gid_n":"丹"}""", "很遗憾无道友来竞拍 丹，该物品已返回。点击查看")]
    [InlineData("no record", "no record")]
    public void An_auction_ends(string news, string told) =>
        Assert.EndsWith(told, Plain(new ChatWinMaFS().getMsgS(news, 1, ChatMode.World, ChatRC_OneEnum.PaiMaiEnd)));

    /// <summary>
    /// The bidder's name is the very phrase that marks older battle news, so the kind of message
    /// has to decide before the wording does.
    /// </summary>
    [Fact]
    public void Whoever_is_called_like_a_battle_bids_like_anybody_else() =>
        Assert.EndsWith("攻陷了 以 9 灵石为最高价竞拍了丹，你竞拍的灵石已返回。点击查看",
            Plain(new ChatWinMaFS().getMsgS("""{"ls":9,"gid_n":"丹","nick":"攻陷了"}""", 1, ChatMode.SystemE, ChatRC_OneEnum.PaiMai)));

    /// <summary>
    /// Eight characters standing alone make an invitation. Nine are too many, and eight digits
    /// without a letter are just a number. The words themselves must survive unchanged.
    /// </summary>
    [Theory]
    [InlineData("做个好友？点这个：ABCD2345", true)]
    [InlineData("ABCD23456", false)]
    [InlineData("加群23456789", false)]
    [InlineData("九转丹，10000000铜钱！", false)]
    public void An_invitation_is_taken_where_it_is_said(string said, bool isInvitation)
    {
        string line = new ChatWinMaFS().getMsgS(said, 1, ChatMode.World, ChatRC_OneEnum.Default);
        Assert.Equal(said, Plain(line));
        Assert.Equal(isInvitation, line.Contains("""[url={"yqm":"ABCD2345"}]"""));
        Assert.Equal(isInvitation, line.Contains("[url="));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, true)]
    public void A_letter_of_another_day_bears_its_date(int daysAgo, bool isDated)
    {
        using var above = Above();
        var page = new ChatWinMaFS();
        page.Init("甲", 8);
        // Whole days are taken off the present time, so the first row is today and needs no date.
        int then = G_Fun.getNowTimeInt() - daysAgo * G_Fun.getOneDaySec();
        ChatCache.SaveChatMsg(ChatMode.ShiTu, [new WS_FreeGetChatListRC_One { c_id = 1, n = "甲", pd_id = 8, c = "碗洗了么？", t = then }], 0);
        page.Show(ChatMode.ShiTu, isOnlyFlush: true);
        Assert.Equal((isDated ? $"{G_Fun.getDT_ByInt(then):M月d日} " : "") + "[甲]：碗洗了么？", Plain(page.m_oList[^1].Text));
    }

    [Theory]
    [InlineData(7, null)]
    [InlineData(8, "收下甲的邀请码")]
    public void Whoever_taps_an_invitation_reads_whose_it_is_and_is_not_asked_whether_he_takes_his_own(int speaker, string? asked)
    {
        using var above = Above();
        // Speaker 7 is the player himself, for whom tapping opens no question; 8 is somebody else.
        Manage.GI().m_sID = "7";
        ChatCache.SaveChatMsg(ChatMode.World, [new WS_FreeGetChatListRC_One { c_id = 1, n = "甲", pd_id = speaker, c = "做个好友？点这个：ABCD2345" }], 0);
        var page = new ChatWinMaFS();
        page.Show(ChatMode.World, isOnlyFlush: true);
        page.m_oList[^1].LinkTapped!("""{"yqm":"ABCD2345"}""");
        above.Stage.Settle();
        Assert.Equal(asked, ConfirmWin.GI()?.m_oTitleL.Text.Split('，')[0]);
    }

    [Fact]
    public void A_long_pause_parts_one_talk_from_the_next()
    {
        const int hour = 3600;
        // The gaps are 1, 6, 9 and 33 hours. The first is too short to mention. A 时辰 has two
        // hours, so 6 make three and 9 make four, the half dropped; 33 hours are told as one day.
        ChatCache.SaveChatMsg(ChatMode.World, new (int Id, int T)[] { (1, 0), (2, hour), (3, 7 * hour), (4, 16 * hour), (5, 49 * hour) }
            .Select(said => new WS_FreeGetChatListRC_One { c_id = said.Id, t = said.T, n = "甲", c = "嗯。" }), 0);
        var page = new ChatWinMaFS();
        page.Show(ChatMode.World, isOnlyFlush: true);
        // Five sayings and three pauses are the last eight lines; whatever the page shows before
        // them is passed over.
        Assert.Equal(["甲：嗯。", "甲：嗯。", "系统：隔了三个时辰。", "甲：嗯。", "系统：隔了四个时辰。", "甲：嗯。", "系统：隔了一天，中间说的没听着。", "甲：嗯。"],
            page.m_oList.Select(line => Plain(line.Text)).Skip(page.m_oList.Count - 8));
    }
}
