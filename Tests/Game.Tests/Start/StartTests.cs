/*
 * Runs whole starts on the shipped tables, or on copies in a temporary folder, and checks when the
 * game is ready, which table a failed start names, what survives a second start and what the entry
 * screen asks. Most tests open a Session, with a Computer that says where tables and data lie,
 * call StartGame or add a Loading window, move the stage on with Step or Settle, and only then
 * look at windows, saves or music. Errors of a first start are thrown by StartGame itself, while
 * those of a restart arrive in the task handed to Replaced. Tests that write files delete their
 * folder in a finally block, whether or not an assertion failed.
 */
namespace Varnok.Tests;

/// <summary>The whole start on the shipped tables, without a window.</summary>
public class StartTests
{
    [Fact]
    public void The_game_starts_and_tells_when_it_is_ready()
    {
        using var session = Session.Open();
        session.StartGame();
        // StartGame returns before the game is ready; readiness comes only while the stage
        // settles, so both sides of that moment are checked.
        Assert.False(session.Manage.IsReady);
        session.Stage.Settle();
        Assert.True(session.Manage.IsReady);
        // "rror" matches "Error" as well as "error" without a comparison that ignores case.
        Assert.DoesNotContain(session.Log.Lines, line => line.Contains("Failed") || line.Contains("rror"));
    }

    /// <summary>
    /// A null text deletes the table, any other text is written in its place. The last argument is
    /// only the beginning of the message, so rows that end in ": " leave the words that follow it
    /// unchecked.
    /// </summary>
    [Theory]
    [InlineData("config_goods.json", null, "config_goods.json: the file is missing.")]
    [InlineData("General/config_task_info.json", "{\"data\":{\"7\":{\"name\":\"扫山门\",\"cd\":\"soon\"}}}", "General/config_task_info.json, row 7, cd: ")]
    [InlineData("General/config_task_info.json", "{\"data\":{\"7\":{\"name\":\"扫山门\"},\"8\":{\"name\":\"扫山门\"}}}",
        "General/config_task_info.json: An item with the same key has already been added. Key: 扫山门")]
    [InlineData("Varnok/config_explain/more.json", "{\"data\":{\"1\":{\"name\":\"二锅头\"}}}", "Varnok/config_explain/more.json, row 1, id: another file")]
    [InlineData("Varnok/config_explain/more.json", "{\"data\":{\"1e9\":{\"JJ_Idx\":\"high\"}}}", "Varnok/config_explain/more.json, row 1e9, JJ_Idx: ")]
    public void A_table_that_cannot_be_used_is_named(string table, string? text, string told)
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            foreach (string file in Directory.GetFiles(new Computer().TableFolder, "*.json", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(folder, Path.GetRelativePath(new Computer().TableFolder, file));
                // File.Copy creates no folders, so each one has to be there first; creating one
                // that exists already does nothing.
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
            // A table named without a folder lies in "1" on disk: "config_goods.json" is deleted
            // as "1/config_goods.json", yet the message is expected to name it without the "1/".
            string broken = Path.Combine(folder, table.Contains('/') ? table : "1/" + table);
            if (text == null) File.Delete(broken); else File.WriteAllText(broken, text);
            // The session belongs to the try block, so it is disposed before the finally block
            // deletes the folder it reads from.
            using var session = Session.Open(new Computer { TableFolder = folder });
            // Throws accepts exactly TableException and no type derived from it, so an error from
            // the parser has to arrive wrapped, with file, row and column in front.
            var problem = Assert.Throws<TableException>(session.StartGame);
            Assert.StartsWith(told, problem.Message);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void What_a_Mac_leaves_beside_a_copied_table_is_none()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            // Of the four files only the two without the "._" prefix may be named, at the top as
            // well as in a subfolder.
            foreach (string file in new[] { "goods.json", "._goods.json", "goods/more.json", "goods/._more.json" })
                SaveFiles.Write(Path.Combine(folder, "Varnok", file), "{}");
            var tables = new GameDataLoad();
            tables.Again(folder);
            Assert.Equal(["Varnok/goods.json", "Varnok/goods/more.json"], tables.Names.Order());
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void Starting_again_gives_a_clean_game_and_keeps_the_saves()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            var first = Session.Open(new Computer { DataFolder = folder });
            first.StartGame();
            first.Saves.SetSD(New.Life(year: 3));
            first.Saves.Save();
            Session? shown = null;
            // A start that failed leaves shown null, so the comparison with Session.Current below
            // fails instead of passing on a half-started game.
            first.Replaced = (next, started) => shown = started.IsCompletedSuccessfully ? next : null;

            first.Manage.LoginAgain();
            first.Stage.Step();

            Assert.Same(shown, Session.Current);
            Assert.NotSame(first, shown);
            // Year 3 was written by the first session and is read by the second one, through the
            // data folder they share.
            Assert.Equal(3, shown!.Saves.Load(isOnlyLoad: false).m_uYear);

            ResetGame.Again();
            Session.Current.Stage.Step();
            // After the reset the same folder yields -1 instead of year 3: unlike LoginAgain,
            // ResetGame.Again does not keep the save.
            Assert.Equal(-1, shown.Saves.Load(isOnlyLoad: true).m_uYear);
            shown.Dispose();
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void A_table_that_was_broken_while_playing_is_told_at_the_next_start()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            foreach (string file in Directory.GetFiles(new Computer().TableFolder, "*.json", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(folder, "Data", Path.GetRelativePath(new Computer().TableFolder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
            var first = Session.Open(new Computer { DataFolder = folder, TableFolder = Path.Combine(folder, "Data") });
            first.StartGame();
            Task? started = null;
            first.Replaced = (_, ready) => started = ready;
            // The first start has read its tables by now. A lone "{" is no complete JSON, so only
            // the next start can stumble over it.
            File.WriteAllText(Path.Combine(folder, "Data", "Varnok", "config_game_VK_relation_action.json"), "{");

            using var next = first.StartAgain();

            // StartAgain returns a session even though its start failed. The task wraps the error
            // in an AggregateException, hence InnerException; if Replaced was never called, the
            // value is null and IsType fails.
            Assert.IsType<TableException>(started?.Exception?.InnerException);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void A_map_that_another_program_holds_is_told_when_its_maker_comes_back_to_it()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            // A folder that bears the file's name plays the part of the held file: the copy
            // waiting under .complete cannot be put in its place.
            Directory.CreateDirectory(Path.Combine(folder, "tables", "held.json"));
            SaveFiles.Write(Path.Combine(folder, ".complete", "tables", "held.json"), "{}");
            var life = Session.Open(new Computer { DataFolder = folder });
            Task? started = null;
            life.Replaced = (_, ready) => started = ready;

            using var desk = life.StartAgain(World.Editor);

            Assert.True(started?.IsFaulted);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// Version 1 enters without a question. Version 2 asks with the server's title, or with
    /// Loading.Outdated if it sent none. JSON null and a reply that is no JSON both end in the same
    /// text, whose 7 comes from qun_name.
    /// </summary>
    [Theory]
    [InlineData("{\"version\":1}", true, null)]
    [InlineData("{\"version\":2,\"title\":\"有新版本\",\"url\":\"https://example.org\"}", false, "有新版本")]
    [InlineData("{\"version\":2}", false, Loading.Outdated)]
    [InlineData("null", false, "服务器连接失败，请查看是否连接网络。有问题可以加群7咨询。")]
    [InlineData("<html>", false, "服务器连接失败，请查看是否连接网络。有问题可以加群7咨询。")]
    public void The_server_may_know_a_newer_version(string reply, bool enters, string? asked)
    {
        using var session = Session.Open();
        session.KV.qun_name = "7";
        bool hasEntered = false;
        var loading = session.Stage.Add(new Loading(() => hasEntered = true));
        session.Stage.Step();
        hasEntered = false; // it has, since no server is set; now one answers
        loading.Answer(reply);
        Assert.Equal(enters, hasEntered);
        Assert.Equal(asked, session.Stage.Windows.OfType<ConfirmWin>().SingleOrDefault()?.m_oTitleL.Text);
        session.Stage.Step();
        // The first row opens no window, so the click is conditional there; in the other rows OK
        // is what lets the player in.
        ConfirmWin.GI()?.m_oOk.Click();
        Assert.True(hasEntered); // one's own life needs no server
    }

    [Theory]
    [InlineData("127.0.0.1", "写的是这台电脑")] // as the server wrote it: nobody has put his address there
    [InlineData("a.friend", "还没开门")]
    public void Whom_no_server_answers_hears_what_may_be_the_reason(string host, string reason)
    {
        using var session = Session.Open();
        var loading = session.Stage.Add(new Loading(() => { }));
        session.Stage.Step();
        // The address is set after the first step, so Loading begins as if without a server, and
        // only Answer(null) has to find the reason that fits the host.
        session.KV.m_sURL = host;
        loading.Answer(null);
        session.Stage.Step();
        Assert.Contains(reason, ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_has_also_lost_his_settings_still_comes_in_and_reads_it_then()
    {
        using var session = Session.Open();
        session.KV.m_sURL = "http://example.org";
        session.PutAside(SaveData.PathOf("Setting"), "设置", new IOException());
        bool hasEntered = false;
        session.Stage.Add(new Loading(() => hasEntered = true));
        for (int i = 0; i < 3; i++) session.Stage.Step();
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.True(hasEntered);
        for (int i = 0; i < 3; i++) session.Stage.Step();
        // The notice about the settings waits its turn: the first window is about the server, and
        // this one shows only after that is confirmed and the stage has moved on.
        Assert.StartsWith("设置无法读取", ConfirmWin.GI()?.m_oTitleL.Text);
    }

    [Fact]
    public void Without_a_server_nobody_hears_of_its_file()
    {
        var alone = new ServerSettings();
        Assert.Equal((null, null, null), (alone.AddressOf("/MoreGame"), alone.Distrust, alone.Fault));
    }

    [Fact]
    public void A_server_whose_name_is_none_is_told_and_not_waited_for()
    {
        using var session = Session.Open();
        // The value carries a scheme where a bare host is expected. One step is enough to bring
        // the window, so no reply is waited for.
        session.KV.m_sURL = "http://example.org";
        bool hasEntered = false;
        session.Stage.Add(new Loading(() => hasEntered = true));
        session.Stage.Step();
        Assert.Contains("“http://example.org”", ConfirmWin.GI()?.m_oTitleL.Text, StringComparison.Ordinal); // his network is all right
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.True(hasEntered); // one's own life needs no server
        session.Stage.Settle();

        hasEntered = false;
        session.Stage.Add(new Loading(() => hasEntered = true));
        session.Stage.Step();
        Assert.Equal((true, null), (hasEntered, ConfirmWin.GI())); // and whoever goes on to a story has heard it
    }

    /// <summary>
    /// Remembers only the last call of PlayMusic, where null means silence; single sounds are
    /// ignored.
    /// </summary>
    sealed class Ear : ISound
    {
        public string? Music;
        public void Play(string name) { }
        public void PlayMusic(string? name) => Music = name;
    }

    [Theory]
    [InlineData(World.Life, 0, "家")]
    [InlineData(World.Story, 0, "家")]
    [InlineData(World.Story, 1, null)] // he wants to hear nothing
    public void Every_world_begins_with_music(World world, int isOff, string? heard)
    {
        var ear = new Ear();
        using var session = Session.Open(new Computer { Sound = ear }, world);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        // Set between StartGame and Enter: the last row shows that entering a world heeds the
        // setting as it stands then.
        session.Settings.SetInt("MusicUnOpen", isOff);
        Worlds.Enter(session);
        Assert.Equal(heard, ear.Music);
    }

    [Fact]
    public void Whoever_sits_down_to_draw_hears_no_longer_what_his_last_night_was_played_to()
    {
        // Music starts out filled, so finding null at the end proves that PlayMusic(null) was
        // called on the way into the editor.
        var ear = new Ear { Music = "终局" };
        using var session = Session.Open(new Computer { Sound = ear }, World.Editor);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        Worlds.Enter(session);
        Assert.Null(ear.Music);
    }
}
