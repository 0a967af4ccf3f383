namespace Varnok.Tests;

/// <summary>Saves and settings: nothing that a player made may get lost.</summary>
public sealed class SaveTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;
    readonly Session session;

    public SaveTests() => session = NewRun();

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    Session NewRun() => Session.Open(new Computer { DataFolder = folder });

    string[] Files() => [.. Directory.GetFiles(Path.Combine(folder, "save")).Select(Path.GetFileName).Order()!];

    [Fact]
    public void A_saved_life_comes_back()
    {
        var sd = New.Life(year: 0);
        foreach (string name in new[] { "丙", "甲", "乙" }) sd.m_dicPD[name] = new M_PData { Name = name };
        sd.m_dicPD.Remove("甲");
        sd.m_dicPD["丁"] = new M_PData { Name = "丁" };
        sd.dicPM["灵石"] = new VK_PaiMaiC("灵石", 3, 20);
        sd.m_dicEvent["大旱"] = new SaveDataEvent("大旱", "世界", true);
        sd.m_oListAddText = ["[FFEA04FF]丙：早。[-]", null!]; // the yellow of 2026, and a line that was lost
        session.Saves.SetSD(sd);
        session.Saves.Save();
        session.Stage.Step();

        using var next = NewRun();
        var back = next.Saves.Load(isOnlyLoad: false);
        Assert.True(ChatWindow.GI().IsHeard("丙", "早。"));
        Assert.Same(back, next.Saves.getSaveData());
        Assert.Equal((0, 1, 1, SaveDataE.JuQing), (back.m_uYear, back.m_uMonth, back.m_uDay, back.getE()));
        Assert.Equal(("韩雪", 8), (back.m_oPlayer!.Name, back.m_oPlayer.m_uAge));
        Assert.Equal(["韩雪", "丙", "乙", "丁"], back.m_dicPD.Keys); // who came first is still asked first
        Assert.Equal(("灵石", 3, 20), (back.dicPM["灵石"].name, back.dicPM["灵石"].num, back.dicPM["灵石"].sellNum));
        Assert.True(back.m_dicEvent["大旱"] is { name: "大旱", type: "世界", isPassRemove: true });
    }

    [Fact]
    public void A_record_without_a_date_leaves_it_out()
    {
        string text = G_Fun.getObToJosn(new SaveData());
        Assert.DoesNotContain("m_uYear", text);
        Assert.Contains("\"m_dicPD\":{}", text);
        Assert.Equal(-1, SaveData.LoadByString(text).m_uYear);
    }

    [Fact]
    public void A_save_that_breaks_off_leaves_the_old_one_whole()
    {
        string path = SaveData.PathOf("kiv_save01");
        SaveFiles.Write(path, "old");
        Assert.Throws<IOException>(() => SaveFiles.Write(path, file => { file.Write("half"); throw new IOException("no space"); }));
        Assert.Equal("old", File.ReadAllText(path));
        SaveFiles.Write(path, "new"); // and the rest of the broken one is in nobody's way
        Assert.Equal("new", File.ReadAllText(path));
        Assert.Equal(["kiv_save01.data"], Files());
    }

    [Fact]
    public void What_another_program_is_writing_just_now_is_left_to_it()
    {
        string path = SaveData.PathOf("Setting"), half = path + ".new";
        SaveFiles.Write(path, "old");
        using (new FileStream(half, FileMode.Create, FileAccess.Write, FileShare.None))
            Assert.Throws<IOException>(() => SaveFiles.Write(path, "mine"));
        Assert.True(File.Exists(half));
    }

    [Theory]
    [InlineData("{\"m_uYear\":")]
    [InlineData("null")]
    [InlineData("")]
    [InlineData("{}")] // readable, but no life: the next one must not take its place either
    [InlineData("{\"m_uYear\":3,\"m_uMonth\":1,\"m_uDay\":1,\"m_dicPD\":{\"韩雪\":null}}")]
    public void An_unreadable_save_is_put_aside(string text)
    {
        SaveFiles.Write(SaveData.PathOf("kiv_save01"), text);
        Assert.Equal(-1, session.Saves.Load(isOnlyLoad: true).m_uYear);
        string aside = Assert.Single(Files());
        Assert.EndsWith(".bad", aside);
        Assert.Equal(text, File.ReadAllText(Path.Combine(folder, "save", aside)));
        session.Stage.Settle();
        Assert.Equal($"存档无法读取，已保留为 {aside}", ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void Two_unreadable_files_are_both_told()
    {
        SaveFiles.Write(SaveData.PathOf("Setting"), "{");
        SaveFiles.Write(SaveData.PathOf("kiv_save01"), "{");
        session.Settings.init();
        session.Stage.Settle();
        session.Saves.Load(isOnlyLoad: true);
        session.Stage.Settle();
        string[] told = ConfirmWin.GI()!.m_oTitleL.Text.Split('\n');
        Assert.Equal(["设置", "存档"], told.Select(line => line[..2]));
    }

    [Fact]
    public void A_damaged_life_goes_on_from_one_of_the_years_before()
    {
        var life = New.Life(year: 1);
        session.Saves.SetSD(life);
        for (; life.m_uYear <= 5; life.m_uYear++, life.m_oPlayer!.m_uAge++)
        {
            session.Saves.Save();
            session.Saves.Finish();
        }
        string path = SaveData.PathOf("kiv_save01"), text = File.ReadAllText(path);
        File.WriteAllText(path, text.Replace("\"m_uYear\": 5", "\"m_uYear\": 7")); // one digit, and everything else is in order

        using (var unanswered = NewRun())
        {
            unanswered.Saves.Load(isOnlyLoad: false);
            unanswered.Saves.Save();
            unanswered.Stage.Settle();
        }
        Assert.False(File.Exists(path)); // whoever leaves now is asked again
        using var next = NewRun();
        Assert.Equal(-1, next.Saves.Load(isOnlyLoad: true).m_uYear);
        next.Stage.Settle();
        Assert.Equal(["韩雪 12岁", "韩雪 11岁", "韩雪 10岁"], SimpleSelWin.getTop()!.listGo.Select(row => row.getN()));
        next.Stage.PressEscape(); // one key doesn't end a life
        next.Stage.Settle();
        ConfirmWin.GI()!.m_oCancel.Click();
        SimpleSelWin.getTop()!.Change("韩雪 11岁");
        next.Stage.Step();
        using var earlier = Session.Current;
        Assert.Equal(4, earlier.Saves.Load(isOnlyLoad: true, earlier.FirstSlot).m_uYear);
    }

    [Fact]
    public void Whoever_lives_one_year_an_evening_has_earlier_ones_to_go_back_to()
    {
        session.Saves.SetSD(New.Life(year: 1));
        session.Saves.Save();
        session.Saves.Finish();
        using var evening = NewRun();
        evening.Saves.Load(isOnlyLoad: false).m_uYear++;
        evening.Saves.Save();
        evening.Saves.Finish();
        Assert.Contains("kiv_year2.data", Files());
    }

    [Fact]
    public void A_damaged_story_goes_on_from_its_last_morning()
    {
        using var played = Session.Open(session.Computer, World.Story);
        played.StartGame();
        Worlds.Enter(played);
        TimeManage.GI().DayEnd();
        played.Saves.Finish();
        File.WriteAllText(SaveData.PathOf("jq_save00"), "{\"m_uYear\":");

        using var next = Session.Open(session.Computer, World.Story);
        next.StartGame();
        Worlds.Enter(next);
        next.Stage.Settle();
        SimpleSelWin.getTop()!.Change("1年1月2日");
        next.Stage.Step();
        using var again = Session.Current;
        again.StartGame();
        Worlds.Enter(again);
        Assert.Equal("1年1月2日", TimeManage.GI().m_oD.toTimeS());
        again.Saves.Finish();
        Assert.Equal("自动存档", Assert.Single(SaveData.getTitleList()).title); // what began instead is kept nowhere
    }

    [Fact]
    public void Where_an_older_story_is_damaged_the_one_that_was_played_goes_on()
    {
        using var played = Session.Open(session.Computer, World.Story);
        played.StartGame();
        Worlds.Enter(played);
        TimeManage.GI().DayEnd();
        played.Saves.Finish();
        File.WriteAllText(SaveData.PathOf("jq_save01"), "{\"m_uYear\":");

        using var next = played.StartAgain(slot: "jq_save01");
        next.StartGame();
        Worlds.Enter(next);
        next.Stage.Settle();
        Assert.Equal("1年1月2日", TimeManage.GI().m_oD.toTimeS());
        Assert.StartsWith("存档无法读取", ConfirmWin.GI()!.m_oTitleL.Text);
        Assert.Equal((null, "自动存档"), (SimpleSelWin.getTop(), Assert.Single(SaveData.getTitleList()).title));
    }

    [Fact]
    public void A_life_without_its_protagonist_is_not_played()
    {
        Assert.Null(New.Life(year: 3).Fault());
        var bent = New.Life(year: 3);
        bent.m_dicHabits["炼体"] = null!;
        Assert.NotNull(bent.Fault());
        Assert.NotNull(new SaveData { m_uYear = 3, m_uMonth = 1, m_uDay = 1, m_oPlayer = New.Life(3).m_oPlayer }.Fault());
    }

    [Fact]
    public void Settings_that_nobody_may_read_do_not_stop_the_start()
    {
        SaveFiles.Write(SaveData.PathOf("Setting"), "{\"StartMode\":\"2\"}");
        using (new FileStream(SaveData.PathOf("Setting"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            session.Settings.init();
        Assert.Equal("", session.Settings.GetString("StartMode"));
        Assert.EndsWith(".bad", Assert.Single(Files()));
    }

    [Fact]
    public void Unreadable_settings_are_put_aside()
    {
        SaveFiles.Write(SaveData.PathOf("Setting"), "{\"StartMode\":");
        session.Settings.init();
        session.Settings.SetInt("StartMode", 2);
        session.Files.Finish();
        Assert.Collection(Files(), file => Assert.Equal("Setting.data", file), file => Assert.EndsWith(".bad", file));
        using var next = NewRun();
        next.Settings.init();
        Assert.Equal(2, next.Settings.GetInt("StartMode"));
        Assert.True(next.KV.isAutoEnterJuQing);
    }

    [Fact]
    public void The_program_opens_where_one_was_until_one_chooses()
    {
        using (var played = Session.Open(session.Computer, World.Story))
        {
            played.StartGame();
            Worlds.Enter(played);
        }
        using var next = NewRun();
        next.Settings.init();
        Assert.True(next.KV.isAutoEnterJuQing);
        next.Settings.StartMode = 0;
        next.Settings.Reset();
        Assert.False(next.KV.isAutoEnterJuQing);
    }

    [Theory]
    [InlineData("")]
    [InlineData("save")] // beside the saves, or among them
    public void Whoever_is_invited_before_his_first_life_goes_where_he_is_invited(string within)
    {
        string folder = Directory.CreateDirectory(Path.Combine(session.Computer.DataFolder, within)).FullName;
        File.WriteAllText(Path.Combine(folder, "server.json"), """{"host":"a.friend"}""");
        using (var invited = NewRun())
        {
            invited.Configure();
            Assert.True(invited.KV.isAutoEnterFree);
            SaveFiles.Write(SaveData.PathOf(SaveData.Slots(World.Life).First()), "{}");
        }
        using var next = NewRun();
        next.Configure();
        Assert.False(next.KV.isAutoEnterFree);
    }

    [Fact]
    public void A_life_that_leaves_the_disk_alone_knows_no_settings()
    {
        SaveFiles.Write(SaveData.PathOf("Setting"), "{\"MarketOneSlider\":\"90\"}");
        session.KV.bIsLoadData = false;
        session.Settings.init();
        Assert.Equal(0, session.Settings.GetInt("MarketOneSlider"));
    }

    [Fact]
    public void Settings_keep_words_and_never_write_passwords()
    {
        session.Settings.SetString("炼金排序", "成功率排序");
        session.Settings.SetString("炼金排序", ""); // clearing takes DeleteKey
        session.Settings.SetString("user_His_韩雪", "secret");
        session.Settings.SetString("pwd_device", "secret");
        session.Files.Finish();
        Assert.Equal("成功率排序", session.Settings.GetString("炼金排序"));
        Assert.Equal(0, session.Settings.GetInt("炼金排序"));
        Assert.Equal([new UserC("韩雪", "secret")], session.Settings.getUserHis());
        Assert.DoesNotContain("secret", File.ReadAllText(SaveData.PathOf("Setting")));

        using var next = NewRun();
        next.Settings.init();
        Assert.Equal(("成功率排序", ""), (next.Settings.GetString("炼金排序"), next.Settings.GetString("pwd_device")));
        Assert.Equal([new UserC("韩雪", "")], next.Settings.getUserHis()); // the name is remembered, the password typed
    }

    [Fact]
    public void A_save_that_fails_is_told_and_play_goes_on()
    {
        File.WriteAllText(Path.Combine(folder, "save"), "a file where the folder belongs");
        session.Saves.SetSD(new SaveData());
        session.Saves.Save();
        session.Saves.Finish();
        session.Stage.Step();
        Assert.Equal("保存失败，请检查磁盘空间。", session.Ui.LastCenterText);
        File.Delete(Path.Combine(folder, "save"));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, -1)] // a life that was thrown away meanwhile doesn't come back
    public void Whoever_makes_room_after_a_failed_save_and_leaves_has_lost_nothing(bool beginsAnew, int year)
    {
        string full = Path.Combine(folder, "save");
        File.WriteAllText(full, "a file where the folder belongs");
        session.Saves.Save(true, New.Life(year: 3));
        session.Saves.Finish();
        if (beginsAnew) session.Saves.DeleteData();
        File.Delete(full);
        session.Dispose();
        using var next = NewRun();
        Assert.Equal(year, next.Saves.Load(isOnlyLoad: true).m_uYear);
    }

    [Theory]
    [InlineData("kiv_save01", true)]
    [InlineData("Setting", false)] // its own save couldn't be read: the years are all that is left of the life
    public void On_a_full_disk_the_years_before_make_room(string there, bool hasRoom)
    {
        string year = SaveData.YearSlot(4);
        foreach (string file in (string[])[there, year]) SaveFiles.Write(SaveData.PathOf(file), "{}");
        bool[] made = [.. Enumerable.Range(0, 2).Select(_ => session.HasMadeRoom(SaveData.PathOf("Setting"), new IOException("No space left on device", 28)))];
        Assert.Equal([hasRoom, false], made); // the second time there is nothing left to give
        Assert.Equal(!hasRoom, SaveData.isFileExists(year));
    }

    [Fact]
    public void Deleting_the_saves_of_a_world_leaves_the_others_and_the_settings()
    {
        session.Settings.SetInt("FastBattle", 1);
        session.Saves.Save(true, New.Life(year: 3));
        session.Saves.Finish();
        using var story = Session.Open(new Computer { DataFolder = folder }, World.Story);
        story.Saves.Save(true, new SaveData());
        story.Saves.Save(true, new SaveData(), ManageSave.getJuQingSaveName(5));
        story.Saves.Finish();
        Assert.Equal(["自动存档", "第二章结束"], SaveData.getTitleList().Select(slot => slot.title));
        story.Saves.DeleteData();
        Assert.Equal(["Setting.data", "kiv_save01.data"], Files());
    }

    [Theory]
    [InlineData(1, 1, 30)]
    [InlineData(3, 12, 1)]
    public void The_story_goes_on_at_the_date_it_was_left(int year, int month, int day)
    {
        Session Story() => Session.Open(new Computer { DataFolder = folder }, World.Story);
        using (var first = Story())
        {
            first.Calendar.SetTime(year, month, day);
            first.Saves.Save(true, new SaveData { m_oPlayer = new M_PData { Name = "秦天" } });
        }
        using var next = Story();
        Assert.Equal("秦天", next.Saves.Load(isOnlyLoad: false).m_oPlayer?.Name);
        Assert.Equal((year, month, day), (next.Calendar.m_oD.m_uY, next.Calendar.m_oD.m_uM, next.Calendar.m_oD.m_uD));
    }

    [Fact]
    public void A_story_from_before_its_first_day_is_put_aside()
    {
        using var story = Session.Open(new Computer { DataFolder = folder }, World.Story);
        SaveFiles.Write(SaveData.PathOf(SaveData.AutomaticSlot!), "{\"m_uYear\":0,\"m_uMonth\":1,\"m_uDay\":13,\"m_oPlayer\":{\"Name\":\"秦天\"}}");
        Assert.Equal(-1, story.Saves.Load(isOnlyLoad: true).m_uYear);
        Assert.EndsWith(".bad", Assert.Single(Files()));
    }

    [Theory]
    [InlineData("韩雪", 0, 100, 80, 80)]
    [InlineData("妹妹", 0, 100, 60, 60)]
    [InlineData("韩雪", 20, -30, 0, 0)]
    public void Friendship_has_its_bounds(string name, int before, int change, int after, int grown)
    {
        session.Saves.SetSD(new SaveData());
        session.Saves.SaveFriend(name, before);
        Assert.Equal(grown, session.Saves.AddFriend(name, change));
        Assert.Equal(after, session.Saves.getSaveData().m_dicD[name].m_uFriend);
    }
}
