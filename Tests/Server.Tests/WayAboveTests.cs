/*
 * Plays the game's own client against a TestWorld in one process. A test gets a Session from
 * world.Play, mostly through GoUp, or opens one itself when it has to see the gate, LoginWin, on
 * the way in. It acts through session.Run, waits with Until for what the server's answers bring
 * about, and then reads windows and managers such as ManageSave.GI(). Server state is arranged
 * with world.Change and world.Rules; a wait posted to the rules holds the server back, so that its
 * answers come late.
 */
using static Varnok.Server.Tests.Playing;

namespace Varnok.Server.Tests;

/// <summary>The game itself goes up: from the door of 自由 to somebody who lives there.</summary>
public sealed class WayAboveTests : WorldTests
{
    /// <summary>
    /// The area by which a test finds the world row into which it moves a character.
    /// </summary>
    const int SecondHalf = 5965;

    Session GoUp(string name) => world.Play(name);

    /// <summary>Whoever has no life below says at the gate who he is.</summary>
    static void SayName(Session session)
    {
        // Both are needed: the gate can have turned to the name page while another window still
        // lies before it.
        Until(session, () => LoginWin.GI() is { Page: LoginStep.Name, IsInFront: true });
        var gate = LoginWin.GI()!;
        // A newcomer finds no name filled in and is offered the choice of a girl.
        Assert.Equal(("", true), (gate.m_oRegister.m_oInput.Text, gate.IsGirl.IsShown));
        gate.m_oRegister.m_oInput.Text = "白案板";
        session.Run(gate.m_oRegister.Click);
    }

    /// <summary>
    /// Going in by name alone must end in a life under that name, with the starting values of a
    /// newcomer. The 60 is the number of chat messages he may still send.
    /// </summary>
    [Fact]
    public void Nobody_types_a_password_at_home_and_the_life_s_name_holds()
    {
        using var session = GoUp("白案板");
        var me = ManagePerson.GI().m_oPlayerPD;
        Assert.Equal(("白案板", 30, 60, SaveDataE.YueKa_FS), (me.getName(), me.getLS_Num(), Manage.GI().m_uChatTimes, ManageSave.getSDE()));
    }

    /// <summary>
    /// Going back while EnterOwnWorld is still under way must win over its result: when the task
    /// ends, the player is at the start menu and no login view remains.
    /// </summary>
    [Fact]
    public void Whoever_turns_back_while_the_way_opens_is_left_before_the_other_doors()
    {
        using var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        var gate = LoginWin.Open();
        // Not awaited on purpose of the scene: the back button is clicked while this task is
        // running, and only then does the test wait for it to complete.
        var way = session.Login.EnterOwnWorld(world, null);
        session.Run(gate.BackButton.Click);
        Until(session, () => way.IsCompleted);
        session.Run(() =>
        {
            session.Stage.Step();
            Assert.IsType<StartMenu>(session.Stage.Top);
            Assert.Null(session.Login.m_oVC);
        });
    }

    /// <summary>
    /// The client counts practice by itself between the server's accounts. First a minute is played
    /// with the server's clock standing still, then ten minutes pass on the server and its figure
    /// has to replace the client's.
    /// </summary>
    [Fact]
    public void Practice_is_seen_while_one_does_something_else_and_the_server_has_the_last_word()
    {
        using var session = GoUp("白案板");
        var me = ManagePerson.GI().m_oPlayerPD;
        double before = me.XiuZhenExp;
        // 3,600 steps, sixty for each second, with no time passing in the world. What is gained
        // here is the client's own reckoning.
        session.Run(() => { for (int i = 0; i < 60 * 60; i++) session.Stage.Step(); });
        Assert.InRange(me.XiuZhenExp - before, 0.1, 1); // a minute
        world.Pass(TimeSpan.FromMinutes(10));
        // What the server will have booked: the starting experience and the gain of one session of
        // 心法. The minute counted by the client is not part of it.
        double paid = Settler.Learned + XiuLianManage.GainOfSession("心法", me);
        Until(session, () => me.XiuZhenExp >= paid);
        // The upper bound keeps the client's own minute from being added on top of what the server
        // has paid.
        Assert.InRange(me.XiuZhenExp, paid, paid + 0.1);
    }

    /// <summary>
    /// Answering the card of the cushion has to change the homework to 内功 and bring up the practice
    /// window.
    /// </summary>
    [Fact]
    public void Whoever_chooses_what_he_practises_sees_himself_at_it()
    {
        using var session = GoUp("白案板");
        session.Run(() =>
        {
            session.Cards.ShowCharacterWin(new() { name = "蒲团" }, menu: ManageCharacterAction.GI().getActionByID("10230", isAllowNull: false));
            // Settling lets the card and its buttons take their place before one of them is looked
            // for.
            session.Stage.Settle();
            session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "往后炼体").Click();
        });
        Until(session, () => XiuLianUI_Ma.GI() != null);
        Assert.Equal("内功", ManagePerson.GI().m_oPlayerPD.m_sLastXiuLian);
    }

    /// <summary>
    /// Experience in 修真 is set to the end of its first stage, while the body's stands at 100. So
    /// only the homework 心法 has reached a tribulation, and only after choosing it may the chat
    /// window speak of one.
    /// </summary>
    [Fact]
    public async Task Whoever_changes_his_homework_reads_of_a_thunder_only_where_the_new_one_ends()
    {
        using var session = await world.PlayApart("我");
        await world.Change("我", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (XiuLianJingJie.GI().getCanToJJ(0).to, 100));
        // The order matters: had 心法 come first, its sentence could still be in sight when 内功 is
        // checked.
        foreach (var (homework, hasEnded) in ((string, bool)[])[("内功", false), ("心法", true)])
        {
            session.Run(() => ManageWS.WS_SetLastXL(homework));
            Until(session, () => XiuLianUI_Ma.GI() != null);
            session.Run(() =>
            {
                Assert.Equal(hasEnded, ChatWindow.GI().IsInSight("你需要渡劫突破"));
                // Removed so that the wait in the next round is for a new window and not satisfied
                // by this one.
                XiuLianUI_Ma.GI()!.Remove();
                session.Stage.Settle();
            });
        }
    }

    /// <summary>
    /// Two hours pass between two visits, and the practice window must open by itself on the return
    /// with an account of them.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_back_reads_what_practice_has_brought_him_meanwhile()
    {
        using (world.Play("我")) { }
        // Closing the session and the server's noticing it are two things. Time may pass only
        // after the second, or the two hours would not count as an absence.
        await world.HasGone("我");
        world.Pass(TimeSpan.FromHours(2));
        using var session = Session.Open(world: World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        _ = session.Login.EnterOwnWorld(world, "我");
        Until(session, () => XiuLianUI_Ma.GI() != null);
        Assert.StartsWith("上回记账到现在，修真长了", XiuLianUI_Ma.GI()!.m_oGainL.Text);
    }

    /// <summary>
    /// Walks through a newcomer's first minutes: the gate, the map with its date, the daily gift,
    /// and the settings.
    /// </summary>
    [Fact]
    public void The_door_leads_onto_the_map_of_the_world_above()
    {
        using var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        session.Login.Begin();
        SayName(session);
        // Having a save is not enough: the date needs the server's start time, and the waiting
        // window must be gone before anything is clicked.
        Until(session, () => ManageSave.GI().HasGame && Manage.GI().m_uSeverStartT > 0 && WaitingMa.GI() == null);
        session.Stage.Step();
        Assert.Equal(("24", "1月1日"), (StateTopMa.GI()!.State.m_oRightGo.Text, StateTopMa.GI()!.Time.m_oL.Text));
        // The bar has shown 24 for the rest of the day. Setting the time to 1 is read as the first
        // hour of the next day at the following step, so the date moves on by one.
        StateTopMa.GI()!.Time.SetNowTime(1);
        session.Stage.Step();
        Assert.Equal("1月2日", StateTopMa.GI()!.Time.m_oL.Text); // the day was over
        Assert.Contains(StateTopMa.GI()!.Time.m_oFengShuiL.Text, FiveElements.Names);

        var gifts = ExploreManage.GI()!.Menu.Buttons.Single(button => button.Name == "礼包");
        // Opening the window must not count as taking: the button's number stays 1 until Take has
        // been clicked and the server has answered, then it falls to 0.
        session.Run(() => gifts.cb!());
        var today = Assert.Single(session.Stage.Windows.OfType<GiftMa>());
        Assert.Equal(1, gifts.getNum()); // seen, but not fetched
        session.Run(today.Take.Click);
        Until(session, () => gifts.getNum() == 0);
        today.Remove();
        StateTopMa.GI()!.State.cb!();
        var settings = StateMenuManage.GI()!.Settings;
        settings.Open();
        Assert.Equal((false, false), (settings.m_oLiBao.IsShown, settings.m_oReset.IsShown)); // what he has is the server's to give and take
        Assert.Equal($"ID:{Manage.GI().m_sID}", settings.m_oID.Text);
    }

    /// <summary>
    /// The registration fails in the database, and the gate must return to the name page with the
    /// reason, from where a second try succeeds.
    /// </summary>
    [Fact]
    public void Whoever_could_not_be_written_down_at_home_reads_so_and_tries_again()
    {
        // The trigger aborts every insert into nick, so writing down a new name fails while it
        // exists.
        world.Rules.Post(() => world.Rules.Data.Change($"CREATE TRIGGER torn BEFORE INSERT ON nick BEGIN SELECT RAISE(ABORT, 'a page is missing'); END"));
        using var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        var gate = LoginWin.Open();
        session.Login.EnterOwnWorld(world, "白案板");
        Until(session, () => gate.Page == LoginStep.Name && WaitingMa.GI() == null);
        Assert.Contains("操作失败", gate.m_oWhy.Text);
        // The failure is expected, so it is taken out of the list; closing the world asserts that
        // no troubles are left.
        Assert.True(world.Troubles.TryDequeue(out _));
        world.Rules.Post(() => world.Rules.Data.Change($"DROP TRIGGER torn"));
        session.Run(gate.m_oRegister.Click);
        Until(session, () => gate.IsDestroyed);
    }

    /// <summary>
    /// A server.json names a friends' server, but the gate also has a way home. The choice holds
    /// while he only logs in again and is open once more when the game is started anew.
    /// </summary>
    [Fact]
    public void Whoever_has_friends_elsewhere_finds_his_own_world_behind_the_same_door()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "server.json"), G_Fun.getObToJosn(new ServerSettings { host = "friends.example", key = "k", vector = world.Settings.vector }));
            var session = Session.Open(new Computer { OwnWorld = world, DataFolder = folder }, World.Above);
            // Brings whichever session the variable holds to the gate. It captures the variable
            // and not its value, so after each assignment below it works on the new session.
            LoginWin Come()
            {
                session.KV.bIsLoadData = session.KV.bIsSaveData = false;
                session.StartGame();
                session.Stage.Add(new ExploreManage());
                session.Login.Begin();
                return LoginWin.GI()!;
            }
            var gate = Come();
            session.Run(gate.m_oHome.Click);
            SayName(session);
            Until(session, () => ManageSave.GI().HasGame);
            session.Run(() => Assert.Contains("“返回主界面”", new FriendMa().None)); // they are behind another door
            session.Run(Manage.GI().LoginAgain); // he has changed his name there, say
            session.Stage.Step();
            // LoginAgain puts another session in place of the old one, so the variable has to be
            // fetched again before Come uses it.
            session = Session.Current;
            Come();
            // No click on m_oHome this time: the way home is taken by itself after logging in
            // again.
            Until(session, () => ManageSave.GI().HasGame);
            Assert.False(session.KV.Server.IsWhole); // nobody else lives here
            session = session.StartAgain();
            Assert.True(Come().m_oHome.IsShown); // the next time he may choose anew
            session.Dispose();
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// What the player has seen is kept with the game's data and not only in the chat log: a
    /// visited place, and how often a tale has been told, must both outlive the session.
    /// </summary>
    [Fact]
    public void Whoever_comes_back_still_knows_where_he_has_been_and_hears_of_no_first_time_again()
    {
        const string list = "去过", bridge = "100_2 x_0_y_0";
        List<string> tales = ["鞋头一回还了一只。", "鞋又还了一只。", "鞋一只也没少。"];
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        // Both sessions share one data folder, and unlike many tests here this one leaves loading
        // and saving switched on; without either, nothing could be remembered.
        Session Come(bool isNew = false)
        {
            var session = Session.Open(new Computer { OwnWorld = world, DataFolder = folder }, World.Above);
            session.StartGame();
            session.Stage.Add(new ExploreManage());
            session.Login.Begin();
            if (isNew) SayName(session);
            Until(session, () => ManageSave.GI().HasGame);
            return session;
        }
        try
        {
            // The block closes the first session before the second is opened on the same folder.
            using (var before = Come(isNew: true))
            {
                Assert.False(ManageSave.GI().isExistP(list, bridge));
                before.Run(() => ManageSave.GI().AddSaveP(list, bridge));
                before.Run(() => ChatWindow.GI().Narrate(tales));
                Assert.True(ChatWindow.GI().IsInSight(tales[0]));
                // With 600 other lines after it, the tale's first sentence can't be relied on to
                // be in the log. The count of tellings must come from elsewhere.
                before.Run(() => { for (int line = 0; line < 600; line++) ChatWindow.GI().Note($"第{line}句"); }); // the log is full of other things
                before.Stage.Step();
            }
            using var session = Come();
            Assert.True(ManageSave.GI().isExistP(list, bridge));
            session.Run(() => ChatWindow.GI().Narrate(tales));
            // Told once before, so the second telling gives the second sentence; tales[0] again
            // would mean that the first was forgotten.
            Assert.True(ChatWindow.GI().IsInSight(tales[1]));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// The rows are where he stops, whether the wind is gone, and where he is found afterwards.
    /// From y = 2 he goes on at 2. At y = 0 he stays only if the wind has been dealt with;
    /// otherwise he is put back to 4, where the journey begins.
    /// </summary>
    [Theory]
    [InlineData(2, false, 2)]
    [InlineData(0, true, 0)]
    [InlineData(0, false, 4)] // the wind bars the way: he is where everybody begins
    public async Task Whoever_closes_his_game_on_a_journey_goes_on_where_he_stood(int y, bool isWindGone, int then)
    {
        var session = GoUp("白案板");
        session.Run(() => LiLianMa.EnterFuBen4ID("13"));
        Until(session, () => Manage.GI().m_uChapterPart == 13 && WaitingMa.GI() == null);
        // Moved without the check of the way, so the test can put him at (0, 0) even while the
        // wind bars it.
        session.Run(() => ExploreManage.GI()!.goToPos((0, y), isCheckMoveTo: false, isAni: false));
        // The condition is added on the server, so the game that is started again learns of it
        // only with the save.
        if (isWindGone) await world.Change("白案板", who => who.Save.AddFuBenCondi("副本_熊醒"));
        using var again = world.Play("白案板", session.StartAgain());
        Assert.Equal((13, (0, then)), (Manage.GI().m_uChapterPart, ExploreManage.GI()!.getNowPos()));
    }

    /// <summary>
    /// Two worlds can know the player under the same number. The place kept from one must not be
    /// applied in the other, even though the ids agree.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_into_another_world_begins_where_everybody_does()
    {
        static (int, int) Place() => (LiLianMa.AtHome.x, LiLianMa.AtHome.y);
        // Counts how many lines of the current save's text contain the given words.
        static int Told(string what) => ManageSave.GI().getSaveData().m_oListAddText.Count(line => line.Contains(what, StringComparison.Ordinal));
        const string whoHeIs = "从头练起", howToWalk = "点击地图";
        await using var other = await TestWorld.Open();
        var session = GoUp("白案板");
        string number = Manage.GI().m_sID;
        session.Run(() => ExploreManage.GI()!.goToPos((1, 0), isCheckMoveTo: false, isAni: false, isCheckStop: false));
        Assert.Equal((1, 0), Place());
        Assert.Equal((1, 1), (Told(whoHeIs), Told(howToWalk)));
        // Changing the server is enough to make the remembered place (0, 0), before anybody has
        // entered.
        session.KV.Server = other.Settings; // his friends may know him by the same number
        Assert.Equal((0, 0), Place());
        using var anew = other.Play("白案板", session.StartAgain());
        Assert.Equal((number, (0, 0)), (Manage.GI().m_sID, Place()));
        // In the new world he is told again who he is, as that belongs to the life there. How to
        // walk was explained in the first world and is not repeated.
        Assert.Equal((1, 0), (Told(whoHeIs), Told(howToWalk)));
    }

    /// <summary>
    /// The first text lacks a comma between its entries and is no valid JSON; the second can be
    /// read but has no key. Both must lead to a notice that names server.json, and from there to
    /// his own world.
    /// </summary>
    [Theory]
    [InlineData("{\"host\":\"friends.example\" \"key\":\"k\"}")]
    [InlineData("{\"host\":\"friends.example\"}")]
    public void Whoever_has_a_broken_invitation_hears_that_he_comes_to_his_own_world(string invitation)
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "server.json"), invitation);
            using var session = Session.Open(new Computer { OwnWorld = world, DataFolder = folder }, World.Above);
            session.KV.bIsLoadData = session.KV.bIsSaveData = false;
            session.StartGame();
            Worlds.Enter(session);
            session.Stage.Step();
            Assert.Contains("server.json", ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
            session.Run(ConfirmWin.GI()!.m_oOk.Click);
            SayName(session);
            Until(session, () => ManageSave.GI().HasGame);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// The whole way through a friends' server by account: two failed attempts with their
    /// explanations, an empty history, a new account, a name and a choice of sex.
    /// </summary>
    [Fact]
    public void At_a_friend_s_gate_one_says_who_one_is()
    {
        using var session = Session.Open(world: World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.KV.Server = world.Settings;
        Worlds.Enter(session);
        var gate = LoginWin.GI()!;
        void Step(LoginStep step) => Until(session, () => gate.Page == step && gate.IsInFront);

        Step(LoginStep.Account);
        (gate.m_oUserL.Text, gate.m_oPwdL.Text) = ("akun", "miantiao");
        session.Run(gate.m_oLogin.Click);
        // The name typed has 4 characters and 2 are said to be missing, so at least 6 are needed.
        Assert.Contains("账号还差2个字符。", gate.m_oWhy.Text);
        // Stands for a call without any answer; the gate must then advise looking at the network.
        session.Run(() => ManageWS4Normal.ShowNormalRC(null)); // nobody answers
        Until(session, () => gate.m_oWhy.Text.Contains("请检测网络是否连接。\n若网络无问题", StringComparison.Ordinal));
        (gate.m_oUserL.Text, gate.m_oPwdL.Text) = ("baian01", "miantiao");
        session.Run(gate.m_oHistory.Click);
        Assert.Contains("新名字", gate.m_oTitle.Text); // nobody has been here
        session.Run(gate.m_oLogin.Click);
        Until(session, () => ConfirmWin.GI() != null); // a new account: its password is told once
        session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        Step(LoginStep.Name);
        gate.m_oRegister.m_oInput.Text = "白案板";
        Assert.True(gate.IsGirl is { IsShown: true, IsOn: true });
        // The choice of a girl is on at first, so one tap turns it off, and the person must turn
        // out male.
        session.Run(gate.IsGirl.Tap);
        session.Run(gate.m_oRegister.Click);
        Until(session, () => gate.IsDestroyed);
        Assert.Equal(("白案板", false), (ManagePerson.GI().m_oPlayerPD.getName(), ManagePerson.GI().m_oPlayerPD.isFeMale));
        // The account is listed once it has got in, and only once.
        Assert.Equal("baian01", Assert.Single(session.Settings.getUserHis()).name);
    }

    /// <summary>
    /// After a first login the password field is filled with dots that stand for a kept key. They
    /// must appear only for the same account on the same server, and no longer after the account is
    /// struck from the history.
    /// </summary>
    [Fact]
    public void A_kept_key_opens_its_own_account_only_until_somebody_strikes_that_from_the_list()
    {
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        (Session, LoginWin) Come(ServerSettings? another = null)
        {
            var session = Session.Open(new Computer { DataFolder = folder }, World.Above);
            session.StartGame();
            session.KV.Server = another ?? world.Settings;
            Worlds.Enter(session);
            return (session, LoginWin.GI()!);
        }
        try
        {
            var (session, gate) = Come();
            (gate.m_oUserL.Text, gate.m_oPwdL.Text) = ("baian01", "miantiao");
            session.Run(gate.m_oLogin.Click);
            Until(session, () => ConfirmWin.GI() != null);
            session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
            Until(session, () => gate.Page == LoginStep.Name);
            session.Dispose();

            (session, gate) = Come(new() { host = "another.example", key = "k", vector = world.Settings.vector });
            // Another server: the name is suggested, but the kept key must not be offered there.
            Assert.Equal(("baian01", ""), (gate.m_oUserL.Text, gate.m_oPwdL.Text));
            Assert.Contains("新名字", gate.m_oTitle.Text); // he has never been there
            session.Dispose();

            (session, gate) = Come();
            Assert.Equal("baian01", gate.m_oUserL.Text);
            Assert.Contains("回来啦", gate.m_oTitle.Text);
            string dots = gate.m_oPwdL.Text;
            // Another name empties the password field; typing the first one again brings the same
            // dots back.
            gate.m_oUserL.Text = "baian02";
            Assert.Equal(("", 8), (gate.m_oPwdL.Text, dots.Length));
            gate.m_oUserL.Text = "baian01";
            Assert.Equal(dots, gate.m_oPwdL.Text);
            // Typing behind the dots leaves them in the field with new text after them, and the
            // login has to succeed all the same.
            gate.m_oPwdL.Text += "miantiao"; // he has tapped behind them
            session.Run(gate.m_oLogin.Click);
            Until(session, () => gate.Page == LoginStep.Name);
            session.Dispose();

            (session, gate) = Come();
            session.Run(gate.m_oHistory.Click);
            // Striking out the single entry asks for confirmation, and afterwards neither the name
            // nor the dots are filled in.
            session.Run(Assert.Single(gate.listGO).m_oDel.Click);
            Until(session, () => ConfirmWin.GI() != null);
            session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
            Until(session, () => gate.Page == LoginStep.Account);
            Assert.Equal(("", ""), (gate.m_oUserL.Text, gate.m_oPwdL.Text));
            session.Dispose();
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// The friends' server is held up during a login, the player goes home meanwhile, and the late
    /// answer must not pull him out of his own world.
    /// </summary>
    [Fact]
    public async Task Whoever_waits_no_longer_for_his_friends_is_at_home_in_his_own_world()
    {
        // 我 has to live here beforehand, because the test world opens its door with the ticket of
        // that name.
        await world.Guest("我");
        await using var friends = await TestWorld.Open();
        await friends.Guest("甲");
        await friends.Rules.Do(() => friends.Rules.Data.Change($"UPDATE character SET world = (SELECT id FROM world WHERE area = {SecondHalf})")); // he came while it was still open
        // The session is played with blocking waits, so it gets a long-running task instead of
        // occupying a thread of the pool. The finished session is handed out for the last check.
        using var game = await Task.Factory.StartNew(() =>
        {
            var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
            session.KV.bIsLoadData = session.KV.bIsSaveData = false;
            session.StartGame();
            session.KV.Server = friends.Settings;
            Worlds.Enter(session);
            var gate = LoginWin.GI()!;
            (gate.m_oUserL.Text, gate.m_oPwdL.Text) = ("baian01", "miantiao");
            session.Run(gate.m_oLogin.Click);
            Until(session, () => ConfirmWin.GI() != null);
            using var answer = new ManualResetEventSlim();
            // The friends' rules stand still on this wait until answer.Set, so the login confirmed
            // next gets no reply and the waiting page appears with its way home.
            friends.Rules.Post(answer.Wait);
            session.Run(ConfirmWin.GI()!.m_oOk.Click);
            Until(session, () => gate is { Page: LoginStep.Waiting, m_oHome.IsShown: true });
            session.Run(gate.m_oHome.Click);
            // Released only after he has chosen to go home, which makes the friends' answer a late
            // one.
            answer.Set();
            Until(session, () => ManageSave.GI().HasGame);
            return session;
        }, TestContext.Current.CancellationToken, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        // Had the late answer counted, somebody of the friends' world would be played here and not
        // 我.
        game.Run(() => Assert.Equal("我", ManagePerson.GI().m_oPlayerPD.getName()));
    }

    /// <summary>The friends' server takes its time: a newcomer knocks once more, or goes to the world that he has for himself.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_late_answer_of_the_gate_sends_nobody_away(bool goesHome)
    {
        using var session = Session.Open(new Computer { OwnWorld = world }, World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.KV.Server = world.Settings;
        Worlds.Enter(session);
        var gate = LoginWin.GI()!;
        using var answer = new ManualResetEventSlim();
        // Nothing behind this wait is worked on until answer.Set, so every knock before that runs
        // into the timeout.
        world.Rules.Post(answer.Wait);
        (gate.m_oUserL.Text, gate.m_oPwdL.Text) = ("baian01", "miantiao");
        Knock();
        if (goesHome) session.Run(gate.m_oHome.Click);
        else Knock();
        answer.Set();
        // Another visitor's logins are started after the release. Once they are answered, the
        // knocks made before them have had their turn as well, so the late answers have had time
        // to arrive.
        var others = ComeIn();
        Until(session, () => others.IsCompletedSuccessfully); // whoever knocked before them has his answer

        if (!goesHome)
        {
            Until(session, () => ConfirmWin.GI() != null);
            // The late answer brings the question about the new account, but must not have turned
            // the page under it.
            Assert.Equal(LoginStep.Account, gate.Page);
            session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
            Until(session, () => gate.Page == LoginStep.Name && gate.IsInFront);
            gate.m_oRegister.m_oInput.Text = "白案板";
            session.Run(gate.m_oRegister.Click);
        }
        else SayName(session);
        Until(session, () => gate.IsDestroyed);
        // Two knocks were answered, yet the question may be put only once; after going home it may
        // not come at all.
        Assert.Null(ConfirmWin.GI());

        async Task ComeIn()
        {
            var friend = await world.Visitor("甲");
            for (int i = 0; i < 4; i++) await friend.Login("baian02", "miantiao");
        }

        void Knock()
        {
            // Clicks, waits until the gate reports the timeout, and turns it back to the account
            // page so that it can be clicked again.
            session.Run(gate.m_oLogin.Click);
            Until(session, () => gate.m_oWhy.Text.Contains("连接超时", StringComparison.Ordinal));
            gate.Turn(LoginStep.Account);
        }
    }

    /// <summary>
    /// An automatic login meets a port where the game's server isn't. It must end with a message
    /// and a login button within reach, and the same gate must work once the right server is set.
    /// </summary>
    [Fact]
    public void Whoever_comes_back_before_the_server_does_can_try_again()
    {
        using var session = Session.Open(world: World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        // Set before the gate opens, as the automatic login starts with it.
        session.StartGame();
        (session.KV.isAutoLogin, session.KV.UserName, session.KV.Pwd) = (true, "baian01", "miantiao");
        session.KV.Server = new() { host = world.Settings.host, port = 1, key = world.Settings.key, vector = world.Settings.vector };
        Worlds.Enter(session);
        var gate = LoginWin.GI()!;
        Until(session, () => session.Ui.LastCenterText?.Length > 0 && gate.m_oLogin.IsInReach);

        session.KV.Server = world.Settings;
        session.Run(gate.m_oLogin.Click);
        Until(session, () => ConfirmWin.GI() != null);
        session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        Until(session, () => gate.Page == LoginStep.Name);
    }

    /// <summary>
    /// Gifts and chat must reach the game from the server without being fetched: three 奇缘石 for
    /// naming a guide, his own line back from the chat, and a friend's line as unread.
    /// </summary>
    [Fact]
    public async Task The_game_hears_what_is_said_and_sees_what_it_is_given()
    {
        var friend = await world.Guest("甲");
        string code = (await friend.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        using var session = await world.PlayApart("乙");
        session.Run(() => FriendMessages.Guide.Ask(new() { jym = code }));
        Until(session, () => ManagePerson.GI().m_oPlayerPD.getGoodNum("奇缘石") == 3);

        session.Run(() => ManageWS.WS_FreeSendChatMsg("有人么？", ChatMode.World));
        Until(session, () => ChatCache.GetChatMsg(ChatMode.World).m_oList is [.., { c: "有人么？", n: "乙" }]);
        // One message has been sent, so 60 - 1 = 59 remain.
        Assert.Equal(59, session.Manage.m_uChatTimes);
        world.Pass(TimeSpan.FromMinutes(1));
        await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "有。" });
        Until(session, () => ChatCache.Unread() > 0);
    }

    /// <summary>
    /// Departs into camp -1 and switches to the other half, goes home, and comes back, all in one
    /// session. After each change the save, the map part and the camp or name have to be those of
    /// the right person.
    /// </summary>
    [Fact]
    public void One_line_leads_to_the_other_realm_and_home_again()
    {
        using var session = GoUp("甲");
        session.Run(() => RealmMessages.Worlds.Ask(new(), worlds => RealmMessages.Depart.Ask(new() { r_id = worlds.listR[^1].id, zy = -1 }, _ => Manage.ChangePortPre(false))));
        Until(session, () => Manage.GI().m_uZY == -1 && ManageSave.getSDE() == SaveDataE.YueKa_Son);
        Assert.Equal((1, "5970"), (session.Manage.m_uChapterPart, session.KV.m_sPort));
        session.Run(() => Login4UserName.Choose(SeverInfo.GI().getDByID("1")!));
        Until(session, () => ManagePerson.GI().m_oPlayerPD.getName() == "甲" && Manage.GI().m_uChapterPart == 4);

        // The flag spares him the choice and leads straight to the child. It is used up by that,
        // so the next login asks again.
        session.KV.isAutoEnterRoom = true; // who lost his line as the child comes back as the child
        session.Run(() => Login4UserName.Choose(SeverInfo.GI().getDByID("1")!));
        Until(session, () => ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1);
        Assert.False(session.KV.isAutoEnterRoom);
    }

    /// <summary>
    /// A message sent while the connection is being changed must not be taken for a lost one. The
    /// rows are the new line not yet open, just open, and opened by a second tap.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, true)]
    public void Whoever_taps_on_while_the_line_to_the_other_half_is_laid_hears_of_no_lost_one(bool isOpen, bool isSecond = false)
    {
        using var session = GoUp("甲");
        var line = Manage.m_oWS_Run!;
        session.Run(Manage.BackPort);
        if (isSecond) session.Run(Manage.ConnectedWS); // he had tapped twice, and the first line was just open
        // Spins without a step of the stage, so the socket is open while the game has not yet
        // taken notice.
        if (isOpen) SpinWait.SpinUntil(line.getIsConnected); // the game itself hasn't seen it yet
        session.Run(() => PeopleMessages.Stand.Mention(new()));
        bool isThere = false;
        Until(session, () =>
        {
            // Asked only once the waiting window is gone, and again at each look until an answer
            // has come: that proves the line works.
            if (WaitingMa.GI() == null) LoginMessages.Ping.Ask(_ => isThere = true);
            return isThere;
        });
        // A lost connection would be reported in a ConfirmWin, so there must be none.
        Assert.Null(ConfirmWin.GI());
    }

    /// <summary>
    /// Without the setting no chat window opens on entering; with it the chat is in front after the
    /// next login, with all 60 messages left.
    /// </summary>
    [Fact]
    public void Whoever_wants_to_reads_first_what_was_said_meanwhile()
    {
        using var session = GoUp("甲");
        Assert.Null(ChatWinMaFS.GI());
        session.KV.isAutoOpenChat = true;
        session.Run(() => Login4UserName.Choose(SeverInfo.GI().getDByID("1")!));
        Until(session, () => ChatWinMaFS.GI() is { IsInFront: true, m_oTimesL.Text: "发送次数：60" });
    }

    /// <summary>
    /// Once a relative is in the other realm, logging in opens a page on which the player chooses
    /// between him and the ancestor. The page must also remember which side was chosen last.
    /// </summary>
    [Fact]
    public void Whoever_has_a_child_in_the_other_realm_is_asked_whom_he_plays()
    {
        bool left = false;
        using (var before = GoUp("甲"))
        {
            Assert.Empty(before.Stage.Windows.OfType<RoomMa>());
            before.Run(() => RealmMessages.Worlds.Ask(new(), worlds => RealmMessages.Depart.Ask(new() { r_id = worlds.listR[^1].id, zy = 1 }, _ => left = true)));
            Until(before, () => left);
        }
        using var session = GoUp("甲");
        Until(session, () => session.Stage.Windows.OfType<RoomMa>().Any());
        var page = session.Stage.Windows.OfType<RoomMa>().Single();
        Assert.Equal((true, "上界", "甲"), (page.IsAncestor, page.m_oTitle.Text, page.xianZuUI.m_oNameL.Text));
        session.Run(page.m_oBack.cb!);
        Until(session, () => ConfirmWin.GI() != null);
        // Cancelling keeps the page open; agreeing would end the visit before the rest can be
        // looked at.
        session.Run(() => ConfirmWin.GI()!.Cancel(isBG: false)); // it would have led out again
        session.Run(page.m_oModeL.cb!);
        session.Run(page.m_oGuiZe.cb!);
        Until(session, () => page.list_go.Count > 0);
        // Only the world he lives in can be joined; the buttons of the others must be out of
        // reach.
        Assert.All(page.list_go, room => Assert.Equal(!room.IsHome, room.m_oJoinC.IsOutOfReach));
        session.Run(page.list_go.Single(room => room.World.p_in).m_oJoinC.cb!);
        Until(session, () => ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1);

        session.Run(session.Ui.ShowXianZuWin); // the next evening begins as this one ended
        // The first page may still be among the windows, so another one than that has to appear.
        Until(session, () => session.Stage.Windows.OfType<RoomMa>().Any(again => again != page));
        var next = session.Stage.Windows.OfType<RoomMa>().Last();
        // He went in as the child, so the new page opens on the worlds and offers joining his own
        // as the main button.
        Assert.Equal((false, next.list_go.Single(room => room.IsHome).m_oJoinC), (next.IsAncestor, next.MainButton));
    }

    /// <summary>
    /// isAutoEnterXianZu says that he was the ancestor when he left. With it he goes straight in,
    /// without it the page of choice opens, and in both cases the flag is off afterwards.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_comes_back_as_the_ancestor_he_was_is_not_asked_whom_he_plays(bool wasHere)
    {
        using var session = GoUp("甲");
        bool left = false;
        session.Run(() => RealmMessages.Worlds.Ask(new(), worlds => RealmMessages.Depart.Ask(new() { r_id = worlds.listR[^1].id, zy = 1 }, _ => left = true)));
        Until(session, () => left);
        (session.KV.isAutoEnterXianZu, session.KV.isAutoOpenChat) = (wasHere, true);
        session.Run(() => Login4UserName.Choose(SeverInfo.GI().getDByID("1")!));
        Until(session, () => wasHere ? ChatWinMaFS.GI() != null : session.Stage.Windows.OfType<RoomMa>().Any());
        Assert.False(session.KV.isAutoEnterXianZu); // the next time he may choose
    }

    /// <summary>
    /// While the son is away his mother has an additional thing to say. Taking him out of the world
    /// from the page of choice must end that at once.
    /// </summary>
    [Fact]
    public async Task Nobody_at_home_waits_for_a_child_that_stays_out_there()
    {
        const string son = "林有涯";
        // A first visit creates 甲, as world.Change can only find somebody who exists.
        using (GoUp("甲")) { }
        await world.Change("甲", who => (who.Save.m_dicPD_SD[son] = world.Rules.Family.Person(son, 19)).e = PD_SD_E.PD_Son);
        using (var before = GoUp("甲"))
        {
            bool left = false;
            before.Run(() => RealmMessages.Worlds.Ask(new(), worlds =>
                RealmMessages.Depart.Ask(new() { r_id = worlds.listR[0].id, zy = 1, ChooseSonList = [son] }, _ => left = true)));
            Until(before, () => left);
        }
        using var session = GoUp("甲");
        static List<string> Says(string menu) => ManageCharacterAction.GI().getActionByID(menu, isAllowNull: false)!.speakText!;
        // The first sentence of menu 200203 is the one about the missing son; he is missed as long
        // as it is among what menu 200200 says.
        static bool IsMissed() => Says("200200").Contains(Says("200203")[0]); // his mother speaks of him
        Until(session, () => session.Stage.Windows.OfType<RoomMa>().Any(page => page.list_go.Any(room => room.IsHome)));
        Assert.True(IsMissed());
        session.Run(session.Stage.Windows.OfType<RoomMa>().Single().list_go.Single(room => room.IsHome).m_oExitC.Click);
        Until(session, () => ConfirmWin.GI() != null);
        session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        Until(session, () => !IsMissed());
    }

    /// <summary>
    /// The pill is taken along into the tribulation, then the game is closed there. The next
    /// session must come back to the same map part with the pill still in effect.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_back_to_the_thunder_still_wears_his_pills()
    {
        using (var before = await world.PlayApart("甲"))
        {
            await world.Change("甲", who =>
            {
                who.Person.XiuZhenExp = 12_000;
                who.Person.addGoods4Bag("斗笠丹", 1);
            });
            before.Run(() => LiLianMa.EnterFuBen4ID($"{MapPart.FirstTribulation}"));
            Until(before, () => Manage.GI().m_uChapterPart == MapPart.FirstTribulation);
        }
        using var session = GoUp("甲");
        Until(session, () => Manage.GI().m_uChapterPart == MapPart.FirstTribulation);
        Assert.True(XiuLianManage.GI().isUseDuJieDan);
    }

    /// <summary>
    /// On journey 43 the player is another person with his own menu, calendar and strength. The
    /// test spends that person's day, then leaves and checks that menu and date are those of home.
    /// </summary>
    [Fact]
    public void Who_is_somebody_else_for_a_while_comes_back_to_his_own_menu_and_to_a_later_day()
    {
        using var session = GoUp("甲");
        string[] Menu() => [.. ExploreManage.GI()!.Menu.Buttons.Select(button => button.Name).Order()];
        session.Run(() => LiLianMa.EnterFuBen4ID("43"));
        Until(session, () => ManageSave.GI().IsFB_SD);
        Assert.Equal(["地图", "离开"], Menu());
        session.Run(() =>
        {
            CStateManage.GI().Show(null);
            session.Stage.Settle();
            Assert.DoesNotContain("筑基", StateMenu.GI()!.Realm.Text); // nobody gets there in these few days, or takes it home
            CStateManage.GI().Remove();
        });
        bool Greets(string name) => ExploreManage.GI()!.PlaceOf(name) != null;
        Assert.Equal(("1月1日", false), (TimeManage.GI().getTimeS(), Greets("送饭的婆婆")));
        for (int i = 0; i < 3; i++)
        {
            // The three rounds wait for 3, 2 and 1 in turn, as each practice costs one. Waiting
            // first keeps the next practice from being asked before the last one has been booked.
            int left = 3 - i;
            Until(session, () => ManagePerson.GI().m_oPlayerPD.getXingDongLi() == left);
            session.Run(() => RolePlay.Practise("心法", isFullHP: false));
        }
        // With the third practice the strength is spent, which ends the day: the date moves on,
        // the woman with the meal appears, and the strength is 3 again.
        Until(session, () => TimeManage.GI().getTimeS() == "1月2日" && Greets("送饭的婆婆"));
        Assert.Equal("1月2日", StateTopMa.GI()!.Where.Text);
        Assert.Equal(("Day2", 3), (Assert.Single(Action4Priority.GI().getFullCondi()).Key, ManagePerson.GI().m_oPlayerPD.getXingDongLi()));
        world.Pass(TimeSpan.FromMinutes(20));
        session.Run(LeaveClick.OK);
        // 20 minutes at two minutes a day are 10 days, so 1月1日 has become 1月11日 at home.
        Until(session, () => TimeManage.GI().getTimeS() == "1月11日"); // two minutes are a day
        Assert.Equal((false, true), (ManageSave.GI().IsFB_SD, Menu().Contains("礼包")));
        // Agreeing a second time after he has already left must change nothing; he stays at home.
        session.Run(LeaveClick.OK); // he had been asked twice
        Assert.Equal(MapPart.Home, Manage.GI().m_uChapterPart);
    }

    /// <summary>
    /// The free sweeps go through with one click each. The next click asks for a number, and every
    /// sweep beyond the free ones costs one unit of strength.
    /// </summary>
    [Fact]
    public async Task Whoever_takes_more_than_the_free_rewards_of_a_day_says_how_many_and_pays_for_each()
    {
        using var session = await world.PlayApart("甲");
        // Journey 20 is entered as cleared, which is what makes its sweep available to somebody
        // who has never walked it.
        await world.Change("甲", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, 20, 1)"));
        session.Run(() => session.Stage.Add(new FS_LiLianMa(new(), isWH: false)));
        var sweep = session.Stage.Windows.OfType<FS_LiLianMa>().Single().listP.Single(row => row.D.id == "20").m_oSD_C;
        for (int i = 1; i <= DoneToday.FreeSweeps; i++)
        {
            session.Run(sweep.Click);
            Until(session, () => DoneToday.GI().Of(DoneToday.Swept) == i && WaitingMa.GI() == null); // nobody taps through the cover
        }
        double before = 0;
        session.Run(() => before = ManagePerson.GI().m_oPlayerPD.m_uXingDongLi);
        session.Run(sweep.Click);
        var question = session.Stage.Windows.OfType<ConfirmWin>().Single();
        // The right end of the slider means as many as he can pay for. With a strength of 5, say,
        // that is 5 more sweeps and 0 strength left, which the last wait checks.
        session.Run(() => question.m_oSlider.sli.Value = 1);
        session.Run(question.m_oOk.Click);
        Until(session, () => DoneToday.GI().Of(DoneToday.Swept) == DoneToday.FreeSweeps + before && ManagePerson.GI().m_oPlayerPD.m_uXingDongLi == 0);
    }

    /// <summary>
    /// The strength of the borrowed person is used up and the game is closed before the day has
    /// turned. On the return the new day must have begun with the full strength of 3.
    /// </summary>
    [Fact]
    public async Task Whoever_closed_his_game_when_he_was_tired_as_somebody_else_wakes_up_the_next_day()
    {
        using (var before = GoUp("甲"))
        {
            before.Run(() => LiLianMa.EnterFuBen4ID("43"));
            Until(before, () => ManageSave.GI().IsFB_SD);
            // Playing is the person he is at the moment and not the one at home, so it is that one
            // who is tired.
            await world.Change("甲", who => who.Playing.m_oPlayer!.m_uXingDongLi = 0);
        }
        using var session = GoUp("甲");
        Until(session, () => ManageSave.GI().IsFB_SD && (TimeManage.GI().getTimeS(), ManagePerson.GI().m_oPlayerPD.getXingDongLi()) == ("1月2日", 3));
    }

    /// <summary>On a poor line he is told that it takes too long, and tries again: he wants one, and pays for one.</summary>
    [Fact]
    public void Whoever_tries_again_because_no_answer_comes_has_asked_once()
    {
        using var session = GoUp("白案板");
        var me = ManagePerson.GI().m_oPlayerPD;
        using var answer = new ManualResetEventSlim();
        // Holds the server until answer.Set, so both attempts below run into the timeout
        // unanswered.
        world.Rules.Post(answer.Wait);
        session.Run(() =>
        {
            UIManage.GI().ShowMarket("三界商人3", MarketTypeE.LingShi);
            // The cheapest offer is taken, as three of it have to be affordable in the end.
            string pill = MarketWin.GI()!.listSellOneC.MinBy(offer => offer.Item.buyLS)!.Item.name;
            // Each round asks for one pill and then steps 240 times, by which time the game must
            // have reported the timeout.
            for (int tries = 0; tries < 2; tries++)
            {
                Buy();
                for (int i = 0; i < 240; i++) session.Stage.Step();
                Assert.Equal("连接超时，请检查网络或重新连接", session.Ui.LastCenterText);
            }
            answer.Set();
            // Both requests are now answered, but the second was a repetition of an unanswered one
            // and may not buy again: one pill.
            Has(1);

            // No timeout lies between these two, so they are separate wishes: 1 + 2 = 3.
            Buy();
            Buy(); // this time he means both
            Has(3);

            void Buy() => MarketMessages.Deal.Ask(new() { name = pill, num = 1, e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi, tagN = "三界商人3" });

            void Has(int number)
            {
                // The count is read only when no answer is outstanding, and after one more step
                // for the game to take it in.
                Until(session, () => !Manage.m_oWS_Run!.IsAwaited);
                session.Stage.Step();
                Assert.Equal(number, me.getGoodsNum(pill));
            }
        });
    }

    /// <summary>Not every answer has room for a refusal: nobody is to take one for an empty answer.</summary>
    [Fact]
    public void Why_something_is_refused_is_read_whatever_was_asked()
    {
        using var session = GoUp("白案板");
        session.Run(() =>
        {
            // The callback is for a real answer only. If it ran for the refusal, the test would
            // fail here.
            Asked("这里不收这个。", () => MarketMessages.Deal.Ask(
                new() { name = "灵石", e = SWBPOneClickType.出售, m_oType = MarketTypeE.GiveGongFa }, _ => Assert.Fail("Nobody has dealt.")));
            Asked(world.Rules.Words.No("找不到人").Message, () => ManageWS4DW.WS_FreeGetDW_YaoQing("走了的客人"));
            // This window is open while the fight is refused. It must still be there afterwards,
            // since a real battle would have cleared the windows away.
            UIManage.GI().ShowBangDingWin();
            Asked("这场仗已经打完了。", Manage.GI().doWS_Battle);
            Assert.NotEmpty(session.Stage.Windows.OfType<BangDingShouJi>()); // no fight has cleared the table
        });

        void Asked(string why, Action ask)
        {
            // Waits until the reason is shown and nothing is being waited for, then takes two more
            // steps: whatever the game still does with the refusal must not replace the reason by
            // another text.
            ask();
            Until(session, () => session.Ui.LastCenterText == why && WaitingMa.GI() == null);
            for (int i = 0; i < 2; i++) session.Stage.Step();
            Assert.Equal(why, session.Ui.LastCenterText);
        }
    }

    /// <summary>
    /// A chore is done, a day passes while the game is folded away, and on going on the rest must
    /// be over without being waited for on the screen.
    /// </summary>
    [Fact]
    public void Whoever_folds_the_game_away_between_two_chores_has_had_his_rest()
    {
        using var session = GoUp("白案板");
        session.Run(UIManage.GI().ShowWoFangGo);
        Until(session, () => WoFangWin.GI() != null);
        session.Run(() => WoFangWin.GI()!.Tabs[1].cb!());
        // The row has to be found anew each time, as its text changes with its state from 去做 to
        // 歇着.
        Until(session, () => Chore("去做") != null);
        session.Run(() => Chore("去做")!.m_oC.cb!());
        Until(session, () => Chore("歇着") != null);
        world.Pass(TimeSpan.FromDays(1));
        long before = session.Stage.Frame;
        session.Run(session.Stage.GoOn);
        Until(session, () => Chore("歇着") == null);
        // 60 / StepSeconds is the number of steps in one minute, so the rest has to vanish within
        // a minute of play although a whole day was missed.
        Assert.InRange(session.Stage.Frame - before, 1, 60 / Stage.StepSeconds); // he needn't sit it out

        // The first row with that text that is not grey, or null if there is none.
        static WoFangTaskOne? Chore(string state) => WoFangWin.GI()!.listTaskOne.FirstOrDefault(row => row.m_oC.Text == state && !row.IsGrey);
    }

    /// <summary>
    /// The server's restart cuts the connection, and the game must offer to connect again or to
    /// quit.
    /// </summary>
    [Fact]
    public async Task A_lost_line_offers_the_way_back()
    {
        using var session = await world.PlayApart("甲");
        await world.Restart();
        Until(session, () => ConfirmWin.GI() is { m_oOk.Text: "重连", m_oCancel.Text: "退出" });
    }

    /// <summary>
    /// A second visitor with the same name takes over the account; the first game has to offer the
    /// way back and say why it was cut off.
    /// </summary>
    [Fact]
    public async Task Who_comes_in_elsewhere_is_told_so_where_he_was()
    {
        using var before = await world.PlayApart("甲");
        await (await world.Visitor("甲")).Come();
        Until(before, () => ConfirmWin.GI() is { m_oOk.Text: "重连" });
        before.Run(() => Assert.StartsWith("你的账号刚在别处登录", ConfirmWin.GI()!.m_oTitleL.Text));
    }

    /// <summary>
    /// Plays 500 random touches from a fixed seed, so a failure can be repeated. More than five
    /// kinds of windows must have been seen, or a run that got stuck at the start would pass as
    /// free of problems.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Touching_anything_breaks_nothing_above_either(int seed)
    {
        using var monkey = new Varnok.Tools.Monkey(seed, World.Above, world);
        monkey.Play(touches: 500);
        Assert.Empty(monkey.Problems);
        Assert.True(monkey.Windows.Count > 5, "It saw only " + string.Join(", ", monkey.Windows.Keys));
    }
}
