/*
 * Plays a player's error report from the tap on the settings button to the text in the middle of
 * the screen, against a SmallServer on the same machine. Connect and Send both go through
 * TapReport: the first tap opens the connection and the next one sends the save. The request that
 * Send returns carries the tag an answer has to repeat. Network work finishes on its own tasks, so
 * a test waits with SmallServer.Done and then steps the stage before it reads LastCenterText.
 * ToldAtTheEnd waits for the end of the connection, so something must have ended it first.
 */
namespace Varnok.Tests;

/// <summary>The player reports a trouble, to a server that does its work or does not.</summary>
public sealed class ReportTests : IDisposable
{
    const string Connected = "已连接上服务器，现在可以发送了", Thanks = "上传成功，谢谢道友支持~", Lost = "与服务器的连接已断开，请重新发送。";

    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;
    /// <summary>
    /// Listens from its own constructor on a port the system picks, so server.Port is already known
    /// when the constructor below hands it to the session.
    /// </summary>
    readonly SmallServer server = new();
    readonly Session session;

    public ReportTests()
    {
        session = Session.Open(new Computer { DataFolder = folder });
        // Patience is longer than the two minutes SmallServer.Done waits, so a hanging exchange
        // fails in Done first and the game's own limit on the line does not decide a test.
        session.KV.Server = new()
        {
            host = "127.0.0.1",
            port = server.Port,
            key = SmallServer.Key,
            vector = Convert.ToBase64String(SmallServer.Vector),
            Patience = TimeSpan.FromMinutes(5),
        };
        session.KV.LoginID = "this-device";
        // This text in the automatic slot is what a report carries; the first test finds it again
        // in jq_sd.
        SaveFiles.Write(SaveData.PathOf(SaveData.AutomaticSlot!), "一百年的丹途");
    }

    public void Dispose()
    {
        // The folder goes last, because the session was opened with it as its DataFolder.
        session.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Taps the button of the settings and agrees.</summary>
    void TapReport()
    {
        new SettingMa().m_oError.Click();
        // The question appears with a step of the stage. Where the tap is answered without a
        // question, as when no server is set, GI() gives null and there is nothing to agree to.
        session.Stage.Step();
        ConfirmWin.GI()?.m_oOk.Click();
    }

    void Connect()
    {
        // The order matters: the tap starts the attempt, Accept answers the handshake that Opening
        // waits for, and the step afterwards brings the text to the screen.
        TapReport();
        server.Accept();
        SmallServer.Done(session.Server!.Opening);
        session.Stage.Step();
        Assert.Equal(Connected, session.Ui.LastCenterText);
    }

    WS_Msg Send()
    {
        // Needs an open connection, otherwise this tap would open one instead of sending. The
        // returned request is needed to build an answer that counts.
        TapReport();
        SmallServer.Done(session.Saves.Sending);
        return server.Take();
    }

    /// <summary>What the player reads when the server has said all it had to say.</summary>
    string ToldAtTheEnd()
    {
        // Life ends with the connection. Without a Close, a Vanish or another end beforehand, this
        // waits two minutes and fails.
        SmallServer.Done(session.Server!.Life);
        session.Stage.Step();
        return session.Ui.LastCenterText;
    }

    /// <summary>
    /// Copies tag and eTag because an answer is matched to its request by them; the row with tag 99
    /// below shows a reply that finds no request.
    /// </summary>
    static WS_Msg Answer(WS_Msg to, string data) => new() { tag = to.tag, eTag = to.eTag, data = data };

    [Fact]
    public void The_first_tap_connects_and_the_second_sends_what_was_announced()
    {
        // Two settings are stored, but the report may hold just StateLastType: the chat must stay
        // at home, which the comparison with report.setting proves.
        session.Settings.SetString("StateLastType", "背包");
        session.Settings.SetString("Chat_7_世界", "private words");
        Connect();
        Assert.StartsWith("GET /Chat?half=5999 ", server.Hello);
        var request = Send();
        server.Say(SmallServer.Frame(Answer(request, """{"isSuc":true}""")));
        server.Close();
        Assert.Equal(Thanks, ToldAtTheEnd());
        Assert.Null(WaitingMa.GI());

        var report = G_Fun.getObFromJosn<WS_ReportErrorC>(request.data!)!;
        Assert.Equal((WS_Enum.WS_ReportError4Game, "一百年的丹途", "varnok", "this-device", """{"StateLastType":"背包"}"""),
            (request.eTag, report.jq_sd, report.game, report.uid, report.setting));
        // Neither the player's id nor the key may end up in the log.
        Assert.DoesNotContain(session.Log.Lines, line => line.Contains("this-device") || line.Contains(SmallServer.Key));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(Manage.OnlineChapter, false)]
    public void One_reads_before_whether_the_save_goes_along(int chapter, bool isSent)
    {
        session.Manage.m_uNowChapter = chapter;
        // The question is opened but not agreed to, so its title can be read without a connection.
        new SettingMa().m_oError.Click();
        session.Stage.Step();
        Assert.Equal(isSent, ConfirmWin.GI()!.m_oTitleL.Text.Contains("自动存档"));
    }

    /// <summary>
    /// The rows are functions because some need the tag of the request just sent. They fail at
    /// different depths: the first ones cannot be decrypted, two are well formed but unasked for,
    /// and the last two use the right key and break only when unpacked or parsed. The one with
    /// another key would show 假的 if it were believed.
    /// </summary>
    public static TheoryData<string, Func<WS_Msg, string>> BadFrames => new()
    {
        { "noise", _ => "no Base64!" },
        { "empty", _ => "" },
        { "somebody else's key", request => SmallServer.Frame(Answer(request, """{"isSuc":false,"tips":"假的"}"""), "another key") },
        { "a reply to nobody", _ => SmallServer.Frame(new WS_Msg { tag = 99, eTag = WS_Enum.WS_ReportError4Game, data = """{"isSuc":true}""" }) },
        { "stones that nobody asked for", _ => SmallServer.Frame(new WS_Msg { tag = -1, eTag = WS_Enum.WS_FreeFlushTextChat, data = """{"text":"你获得了灵石","type":1}""" }) },
        { "an error", request => SmallServer.Frame(new WS_Msg { tag = request.tag, eTag = WS_Enum.Error }) },
        { "a text of 2 GB", _ => CheatFun.AES_Encrypt(Convert.ToBase64String([0, 0, 0, 0x80, 1, 0, 0, 0, 0]), SmallServer.Key, SmallServer.Vector) },
        { "a broken envelope", _ => CheatFun.AES_Encrypt(G_Fun.CompressToBufferLZ4("{\"tag\":"), SmallServer.Key, SmallServer.Vector) },
    };

    /// <summary>
    /// Functions cannot be serialized for test discovery, so the rows are enumerated when the test
    /// runs.
    /// </summary>
    [Theory, MemberData(nameof(BadFrames), DisableDiscoveryEnumeration = true)]
    public void What_is_damaged_or_foreign_is_dropped_and_the_right_answer_still_counts(string what, Func<WS_Msg, string> bad)
    {
        Connect();
        var request = Send();
        server.Say(bad(request));
        server.Say(SmallServer.Frame(Answer(request, """{"isSuc":true}""")));
        server.Close();
        Assert.Equal(Thanks, ToldAtTheEnd());
        // Exactly one line: the bad frame is noted once and the right answer not at all. The name
        // of the row is the failure message.
        Assert.True(session.Log.Lines.Count(line => line.StartsWith("OnMessage Error")) == 1, what);
    }

    /// <summary>
    /// None of these replies says isSuc, so they count as refusals. The server's tips are shown if
    /// there are some; an empty object and a JSON null both fall back to the general advice.
    /// </summary>
    [Theory]
    [InlineData("""{"tips":"存档太旧"}""", "存档太旧")]
    [InlineData("{}", "若网络无问题，请尝试重进游戏。")]
    [InlineData("null", "若网络无问题，请尝试重进游戏。")]
    public void A_refusal_says_why(string reply, string told)
    {
        Connect();
        // Send is evaluated before Say, so the request has been taken before its answer goes out.
        server.Say(SmallServer.Frame(Answer(Send(), reply)));
        server.Close();
        Assert.Equal(told, ToldAtTheEnd());
    }

    [Theory]
    [InlineData("vanishes")]
    [InlineData("says goodbye")]
    [InlineData("never stops talking")]
    public void A_server_that_is_lost_before_it_answers_is_told_and_play_goes_on(string how)
    {
        Connect();
        Send();
        // Vanish aborts without a closing frame and Close sends one. In the third case the server
        // ends nothing: an 'A' is one byte in UTF-8, so the message is one byte over MostBytes and
        // the game itself must hang up, or Life would not end.
        if (how == "vanishes") server.Vanish();
        else if (how == "says goodbye") server.Close();
        else server.Say(new string('A', Connection.MostBytes + 1));
        Assert.Equal(Lost, ToldAtTheEnd());
        Assert.Null(WaitingMa.GI());
        Connect(); // and the next tap begins anew
    }

    [Fact]
    public void A_server_that_is_not_there_is_told()
    {
        // With the listener closed before the tap, the attempt is refused. Life still has to end,
        // since ToldAtTheEnd waits for it.
        server.Dispose();
        TapReport();
        Assert.Equal("无法连接服务器，请稍后再试。", ToldAtTheEnd());
    }

    [Fact]
    public void A_hasty_tap_starts_no_second_attempt()
    {
        // Without a call to Accept the handshake stays unanswered, so Opening is still pending at
        // the second tap; the same task afterwards means that no new attempt replaced it.
        TapReport();
        var first = session.Server!.Opening;
        TapReport(); // nobody has opened the door yet
        Assert.Same(first, session.Server.Opening);
        Assert.Equal("正在联系服务器，请稍候。", session.Ui.LastCenterText);
    }

    [Fact]
    public void A_report_that_a_slow_line_still_carries_is_not_torn_off_by_an_impatient_tap()
    {
        // 4 << 20 is 4,194,304 characters. The server reads nothing until Take further down, so
        // the report is still on its way when the player grows impatient.
        string life = new('史', 4 << 20);
        SaveFiles.Write(SaveData.PathOf(SaveData.AutomaticSlot!), life);
        Connect();
        TapReport();
        SmallServer.Done(session.Saves.Sending);
        // The waiting time is counted in steps of the stage, so 240 of them bring the timeout at
        // once, without real waiting.
        for (int i = 0; i < 240; i++) session.Stage.Step();
        Assert.Equal("连接超时，请检查网络或重新连接", session.Ui.LastCenterText);
        TapReport();
        Assert.Equal("正在联系服务器，请稍候。", session.Ui.LastCenterText);
        var request = server.Take();
        Assert.Equal(life, G_Fun.getObFromJosn<WS_ReportErrorC>(request.data!)!.jq_sd);
        server.Say(SmallServer.Frame(Answer(request, """{"isSuc":true}""")));
        server.Close();
        Assert.Equal(Thanks, ToldAtTheEnd());
    }

    [Fact]
    public void A_report_without_an_answer_can_be_sent_again()
    {
        Connect();
        Send();
        for (int i = 0; i < 240; i++) session.Stage.Step();
        Assert.Equal("连接超时，请检查网络或重新连接", session.Ui.LastCenterText);
        // Here the server had taken the request, so unlike in the test above the tap after the
        // timeout may drop the old connection and open a new one, which needs a fresh Accept.
        Connect();
        server.Say(SmallServer.Frame(Answer(Send(), """{"isSuc":true}""")));
        server.Close();
        Assert.Equal(Thanks, ToldAtTheEnd());
    }

    [Fact]
    public void Nobody_taps_on_before_the_answer_is_there_whatever_else_is_answered_first()
    {
        Connect();
        var report = Send();
        var isHeard = new TaskCompletionSource();
        session.Server!.WS_Post("", WS_Enum.WS_Ping, _ => { });
        session.Server.WS_Post("", WS_Enum.WS_Ping, _ => isHeard.SetResult());
        // Take runs before Say, so the two pings are answered in turn with their own tags while
        // the report stays open. The second callback tells that both were handled.
        for (int i = 0; i < 2; i++) server.Say(SmallServer.Frame(Answer(server.Take(), "")));
        SmallServer.Done(isHeard.Task);
        // Gives the stage the chance to close the waiting window, so that finding it still there
        // means something.
        for (int i = 0; i < 2; i++) session.Stage.Step();
        Assert.NotNull(WaitingMa.GI());
        server.Say(SmallServer.Frame(Answer(report, """{"isSuc":true}""")));
        server.Close();
        Assert.Equal(Thanks, ToldAtTheEnd());
        Assert.Null(WaitingMa.GI());
    }

    [Fact]
    public void Without_a_save_nothing_is_sent()
    {
        Connect();
        // Deleted after connecting, so the missing save is the sole reason that nothing goes out.
        File.Delete(SaveData.PathOf(SaveData.AutomaticSlot!));
        TapReport();
        SmallServer.Done(session.Saves.Sending);
        session.Stage.Step();
        Assert.Equal("没有发现存档。", session.Ui.LastCenterText);
        Assert.False(session.Server!.IsAwaited);
    }

    /// <summary>
    /// One setting is unusable per row. "too short" passes as Base64, where .NET ignores the space,
    /// but yields 6 bytes instead of the 16 that AES needs.
    /// </summary>
    [Theory]
    [InlineData("", "key", "AAAAAAAAAAAAAAAAAAAAAA==")]
    [InlineData("127.0.0.1", "", "AAAAAAAAAAAAAAAAAAAAAA==")]
    [InlineData("127.0.0.1", "key", "")]
    [InlineData("127.0.0.1", "key", "too short")]
    public void Without_a_server_the_button_answers_politely(string host, string key, string vector)
    {
        session.KV.Server = new() { host = host, key = key, vector = vector };
        TapReport();
        Assert.Equal("该功能剧情模式无法使用。", session.Ui.LastCenterText);
        Assert.Null(session.Server);
    }

    [Fact]
    public void Several_messages_travel_as_one()
    {
        Connect();
        List<string> replies = [];
        var run = session.Server!;
        // With isSend false the messages are only queued, yet they take their tags at once: 0 and
        // 1. PostListMsg then sends both under tag 2.
        run.WS_Post("\"a\"", WS_Enum.WS_Ping, replies.Add, isSend: false);
        run.WS_Post("\"b\"", WS_Enum.WS_Ping, replies.Add, isSend: false);
        run.PostListMsg();
        var batch = server.Take();
        // The entries of a batch are encrypted frames themselves and have to be read one by one.
        var sent = G_Fun.getObFromJosn<WS_MultipleMsgC>(batch.data!)!.list
            .ConvertAll(frame => new Frames(SmallServer.Key, SmallServer.Vector).ReadAsked(frame)!);
        Assert.Equal([0, 1, 2], [.. sent.Select(msg => msg.tag), batch.tag]);
        // The answers come in reverse order with a null between them. Replies of "2" and then "1"
        // show that the null is skipped and the rest is handled in the order of the list.
        var answers = new WS_MultipleMsgRC { list = [Answer(sent[1], "2").toJsonS(), "null", Answer(sent[0], "1").toJsonS()] };
        server.Say(SmallServer.Frame(new WS_Msg { eTag = WS_Enum.WS_MultipleMsg4S, data = G_Fun.getObToJosn(answers) }));
        server.Close();
        ToldAtTheEnd();
        Assert.Equal(["2", "1"], replies);
        Assert.False(run.IsAwaited); // a batch has no answer of its own
    }
}
