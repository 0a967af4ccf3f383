/*
 * Plays sessions against a test world and checks what a player's windows show of chat lines,
 * letters, friends, masters and gifts. The player acts through session.Run, mostly by clicking his
 * windows, while other people are guests who put their requests to the server directly through
 * Ask. Answers come later than the clicks that asked for them, so a step that builds on one stands
 * behind an Until, which waits for a condition to hold. world.Change and world.Rules alter the
 * server's side, and the player's game has to learn of that before his pages can show it.
 */
using Varnok.Tools;
using static Varnok.Server.Tests.Playing;

namespace Varnok.Server.Tests;

/// <summary>The letters of the world above, as a player reads and writes them.</summary>
public sealed class LettersTests : WorldTests
{
    /// <summary>
    /// Read afresh from the open chat window at each use, with markup stripped, so a condition in
    /// Until sees lines that have come in between. Without an open window it throws, which is why
    /// some conditions test GI() for null first.
    /// </summary>
    static List<string> Lines => [.. ChatWinMaFS.GI()!.m_oList.Select(line => UI_Fun.StripMarkup(line.Text))];

    [Fact]
    public async Task What_one_writes_stands_behind_what_others_wrote_meanwhile()
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        session.Run(() => UIManage.GI().ShowChatWin4FS(null, null, 0));
        // The earlier lines have to be on the page before the friend speaks, or the last two
        // places checked below could still shift.
        Until(session, () => Lines.Count > 10);
        world.Pass(TimeSpan.FromSeconds(3));
        // The square brackets are colour markup if taken literally. Further down they are expected
        // as full-width brackets, so a player's text stays text and StripMarkup leaves it alone.
        await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "[ff0000]有人么？" });
        session.Run(() =>
        {
            ChatWinMaFS.GI()!.m_oSend.m_oInput.Text = "有。";
            ChatWinMaFS.GI()!.m_oSend.Click();
        });
        // [^1] is the newest line. The friend's line was never waited for, so it has to come in
        // with the player's own and stand before it, at [^2].
        Until(session, () => Lines[^1] == "[乙]：有。");
        session.Run(() =>
        {
            Assert.Equal("[甲]：［ff0000］有人么？", Lines[^2]);
            // One line has been sent, which leaves 59 on the counter, and the input has been
            // emptied.
            Assert.Equal(("发送次数：59", ""), (ChatWinMaFS.GI()!.m_oTimesL.Text, ChatWinMaFS.GI()!.m_oSend.m_oInput.Text));
            // No world time is passed between the two sends, so this second line is refused and
            // its text has to be found in the input again.
            ChatWinMaFS.GI()!.m_oSend.m_oInput.Text = "而且很多。";
            ChatWinMaFS.GI()!.m_oSend.Click();
        });
        Until(session, () => ChatWinMaFS.GI()!.m_oSend.m_oInput.Text == "而且很多。"); // too soon: he may try again
    }

    /// <summary>
    /// Both cases end the first game with text that has no known fate: in one it was only typed, in
    /// the other Send was clicked and no answer was awaited. The next game has to offer the text
    /// again either way.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // nobody knows whether it was heard
    public void What_one_was_writing_outlives_a_lost_line(bool isOnItsWay)
    {
        const string begun = "我刚才说到";
        // Goes through the static GI(), so it has to be called inside Run of the session it is
        // meant for. The first game types into the box it returns, the second reads from it.
        static ChatSendMsg Write()
        {
            UIManage.GI().ShowChatWin4FS(null, null, 0);
            return ChatWinMaFS.GI()!.m_oSend;
        }
        using var session = world.Play("乙");
        session.Run(() =>
        {
            var send = Write();
            send.m_oInput.Text = begun;
            if (isOnItsWay) send.Click();
        });
        // What StartAgain returns is handed to the second game, which so continues from what the
        // first one kept.
        using var back = world.Play("乙", session.StartAgain());
        back.Run(() => Assert.Equal(begun, Write().m_oInput.Text));
    }

    [Fact]
    public void What_one_was_writing_in_a_world_is_not_offered_to_the_people_of_another()
    {
        using var session = world.Play("乙");
        session.Run(() =>
        {
            // Opens the letters to the same person, notes what stands in the input, and only then
            // writes. The returned text is therefore what an earlier visit left behind, not what
            // this call puts there.
            string Reopen(string? writing = null)
            {
                UIManage.GI().ShowChatWin4FS(null, "甲", 7);
                var page = ChatWinMaFS.GI()!;
                string found = page.m_oSend.m_oInput.Text;
                if (writing != null) page.m_oSend.m_oInput.Text = writing;
                page.Remove();
                session.Stage.Settle();
                return found;
            }
            // Kept so that the very same settings can be put back for the last step.
            var own = session.KV.Server;
            Reopen("别告诉别人");
            session.KV.Server = new() { host = "friend.example", key = "k", vector = Convert.ToBase64String(new byte[16]) };
            // Passes no text, so the page is closed empty under the other server. The check after
            // it shows that this has not wiped the draft kept for one's own.
            Assert.Equal("", Reopen());
            session.KV.Server = own;
            Assert.Equal("别告诉别人", Reopen());
        });
    }

    /// <summary>
    /// The number is how many of the gift may be sent, and the text is how the refusal of the next
    /// one begins.
    /// </summary>
    [Theory]
    [InlineData("半个馒头", 1, "一只手还攥着")] // tomorrow again
    [InlineData("劈柴直拳", 5, FriendMessages.MostBooks)]
    public async Task Whoever_has_sent_all_that_fits_into_his_letters_is_not_asked_about_more(string gift, int most, string refused)
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        string code = (await friend.Ask(GiftMessages.Invitation)).yqm!;
        // Gifts go to friends, so the two are joined first: the guest's invitation code is handed
        // in by the player, and the answer is awaited.
        bool isFriend = false;
        session.Run(() => GiftMessages.Invited.Ask(new() { yqm = code }, _ => isFriend = true));
        Until(session, () => isFriend);
        // One more than may be sent. With most = 5 he gets 6, sends 5 and still holds 1, so the
        // refusal at the end cannot come from an empty bag.
        Assert.True(await world.Server.Give("乙", gift, most + 1));
        // Looks at the bag as the player's game knows it and also waits until no request is
        // pending, so that the next click is not made too early.
        void HasLeft(int number) => Until(session, () => ManagePerson.GI().m_oPlayerPD.getGoodNum(gift) == number && WaitingMa.GI() == null);
        HasLeft(most + 1);
        // Chooses the gift but does not confirm it. The stage is settled between the clicks
        // because the selection window has to be there before its row can be clicked.
        void Offer() => session.Run(() =>
        {
            session.Stage.Settle();
            ChatWinMaFS.GI()!.m_oGeiYu.Click();
            session.Stage.Settle();
            SimpleSelWin.GI()!.RowOf(gift)!.m_oChange.Click();
            session.Stage.Settle();
        });
        session.Run(() => UIManage.GI().ShowChatWin4FS(null, "甲", friend.Ticket!.id));
        Until(session, () => WaitingMa.GI() == null);
        // left is what remains after each gift. With most = 5 the bag goes from 6 to 5, 4, 3, 2
        // and 1.
        for (int left = most; left > 0; left--)
        {
            Offer();
            session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
            HasLeft(left);
        }
        Offer();
        // The refusal has to come before the question, so no confirmation may be open. The reason
        // is found in the message shown last.
        session.Run(() => Assert.Null(ConfirmWin.GI()));
        Assert.StartsWith(refused, session.Ui.LastCenterText);
    }

    [Fact]
    public async Task Whoever_reads_along_has_nothing_unread_afterwards()
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        session.Run(() => UIManage.GI().ShowChatWin4FS(null, null, 0));
        Until(session, () => Lines.Count > 10);
        world.Pass(TimeSpan.FromMinutes(1));
        await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "有人么？" });
        // The line has to be on the open page first, otherwise a count of 0 would only mean that
        // nothing had arrived yet.
        Until(session, () => Lines[^1] == "[甲]：有人么？");
        bool isAnswered = false;
        // That nothing becomes unread cannot be waited for. The answer to a ping marks that one
        // more exchange with the server has passed, and only then is the count looked at.
        session.Run(() => LoginMessages.Ping.Ask(_ => isAnswered = true));
        Until(session, () => isAnswered);
        session.Run(() => Assert.Equal(0, ChatCache.GetChatMsg(ChatMode.World).un_num));
    }

    [Fact]
    public void Only_whoever_belongs_to_a_sect_speaks_to_its_people()
    {
        using var session = world.Play("甲");
        // Opens the page and turns to the sect's tab from the start, so that the second call meets
        // what has changed since the first.
        void Read() => session.Run(() =>
        {
            ChatWinMaFS.SetInitToYZ();
            UIManage.GI().ShowChatWin4FS(null, null, 0);
            ChatWinMaFS.GI()!.Tabs.Single(tab => tab.m_oE == ChatMode.ZongMen).Click();
        });
        Read();
        // The first nine characters are just the system's notice that he has no sect. Whatever
        // follows them on that line is not checked.
        Assert.Equal((false, "系统：你还没有宗门"), (ChatWinMaFS.GI()!.IsOpenToAnswers, Lines[0][..9]));
        // Only the player's game is told that he is in a sect. That is enough for the page to let
        // him write.
        session.Run(() => DoneToday.GI().Hear(new() { [DoneToday.InSect] = 1 }));
        Read();
        Assert.True(ChatWinMaFS.GI()!.IsOpenToAnswers);
    }

    [Theory]
    [InlineData(1, ChatMode.World, false)]
    [InlineData(0, ChatMode.World, true)]
    [InlineData(0, ChatMode.ZongMen, false)] // among the few he may say as much as he likes
    public void Whoever_has_said_enough_to_everybody_today_sees_so(int left, ChatMode channel, bool isOver)
    {
        using var session = world.Play("甲");
        session.Run(() =>
        {
            // Set before the page is opened, so that the page and the tab are built with the
            // number of this case.
            Manage.GI().m_uChatTimes = left;
            UIManage.GI().ShowChatWin4FS(null, null, 0);
            ChatWinMaFS.GI()!.Tabs.Single(tab => tab.m_oE == channel).Click();
            Assert.Equal(isOver, ChatWinMaFS.GI()!.m_oSend.IsOutOfReach);
        });
    }

    [Fact]
    public void What_was_said_in_another_server_s_realms_is_forgotten_here()
    {
        using var session = world.Play("甲");
        string other = "";
        session.Run(() =>
        {
            // The key one's own lines are kept under, with only the part that names the kind of
            // realm exchanged. Replace returns the text unchanged if that part is missing, and
            // then this would be one's own key.
            other = ChatCache.getSavePre().Replace($"FS_{SaveDataE.YueKa_FS}", $"Room_{SaveDataE.YueKa_Son}") + ChatMode.World;
            ManageSetting.GI().SetString(other, """{"m_oList":[{"c_id":99999}]}""");
            // A mark for a world other than the present one. As soon as it is no longer 1, the
            // answer has been dealt with and the old lines should be gone.
            ManageSetting.GI().SetInt(ChatCache.World, 1);
            ManageWS.WS_FreeGetChatNum();
        });
        Until(session, () => ManageSetting.GI().GetInt(ChatCache.World) != 1);
        Assert.Equal("", ManageSetting.GI().GetString(other));
    }

    [Fact]
    public void What_is_said_after_an_older_copy_of_the_world_was_put_back_is_heard()
    {
        using var session = world.Play("甲");
        session.Run(() =>
        {
            // The cache claims to have read as far as 99999, further than the restored world has
            // come. If that number were still believed, whatever is said now would count as old
            // and un_num would stay at 0.
            ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = 99999, c = "这一句还没有人说过" }], 0);
            ManageWS.WS_FreeGetChatNum();
        });
        Until(session, () => ChatCache.GetChatMsg(ChatMode.World).un_num > 0);
        session.Run(() => UIManage.GI().ShowChatWin4FS(null, null, 0));
        // A line that names the player shows that the world's own lines have arrived. Only then
        // does the absence of the forgotten one prove anything.
        Until(session, () => ChatWinMaFS.GI()!.m_oList.Any(line => line.Text.Contains('甲')));
        Assert.DoesNotContain(ChatWinMaFS.GI()!.m_oList, line => line.Text.Contains("这一句"));
    }

    [Fact]
    public void What_was_read_in_a_friend_s_world_is_still_read_after_a_visit_to_one_s_own_and_when_he_has_moved()
    {
        using var session = world.Play("甲");
        session.Run(() =>
        {
            // The same object is kept in friend, so that it can be moved to another host below and
            // used again.
            ServerSettings friend = session.KV.Server =
                new() { host = "friend.example", key = "k", vector = Convert.ToBase64String(new byte[16]), fingerprint = "F1" };
            ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = 99999 }], 0);
            session.KV.Server = new();
            // Under one's own server nothing has been read, so the friend's 99999 must not show
            // through.
            Assert.Equal(0, ChatCache.GetChatMaxID(ChatMode.World));
            // The number is still expected after this, so it has to come from what was stored and
            // not from what Clear drops.
            ChatCache.Clear();
            // Only the host changes, while key and fingerprint stay. What was read there has to be
            // found again under the new address.
            friend.host = "elsewhere.example";
            session.KV.Server = friend;
            Assert.Equal(99999, ChatCache.GetChatMaxID(ChatMode.World));
        });
    }

    [Fact]
    public void Whoever_moves_to_another_half_reads_what_is_said_there()
    {
        using var session = world.Play("甲");
        // Sets the half and feeds the game its own save as if the server had sent it, so that the
        // code which runs on arrival decides what is kept and what is forgotten.
        void Come(string half) => session.Run(() =>
        {
            session.Manage.m_oDaQuID = half;
            Manage.WS_GetFreeSaveDataFun4_FS(G_Fun.getObToJosn(ManageSave.GI().getSaveData()), null);
        });
        // Has to differ from "2", or the move below would be none and 99999 would be found where 0
        // is expected.
        string home = session.Manage.m_oDaQuID;
        session.Run(() => ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = 99999 }], 0));
        // Arriving where he already was must not cost him what he has read.
        Come(home);
        session.Run(() => Assert.Equal(99999, ChatCache.GetChatMaxID(ChatMode.World)));
        Come("2");
        session.Run(() => Assert.Equal(0, ChatCache.GetChatMaxID(ChatMode.World)));

        session.Run(() => ChatCache.SaveChatMsg(ChatMode.World, [new() { c_id = 99999 }], 0));
        // A visit to another server comes between. Arriving there in a different half must not
        // touch what was read in half 2 at home, which the last line checks.
        session.KV.Server = new() { host = "friend.example", key = "k", vector = Convert.ToBase64String(new byte[16]) };
        Come(home); // he has the same number there
        session.KV.Server = new();
        Come("2");
        session.Run(() => Assert.Equal(99999, ChatCache.GetChatMaxID(ChatMode.World)));
    }

    [Fact]
    public async Task A_tap_on_a_name_shows_who_that_is_and_not_what_he_owns()
    {
        var friend = await world.Guest("甲");
        using var session = world.Play("乙");
        // With two dollar signs only double braces are filled in, so the single ones remain as the
        // braces of the JSON.
        session.Run(() => ChatL_Click.Follow($$"""{"jb_id":{{friend.Ticket!.id}}}""", new Label()));
        Until(session, () => CharacterManage.GI().getTopWin()?.getCharacterName() == "甲");
        // The guest may be a man or a woman, and the words follow that. Replacing one pronoun by
        // the other lets a single list serve for both.
        Assert.Equal(["看看这人", "加好友", "约他一战", "拜他为师", "举报", "返回"], CharacterManage.GI().getTopWin()!.Buttons.Select(button => button.Text.Replace('她', '他')));
        var seen = ManagePerson.GI().getPDByName("甲")!;
        // The card does carry a trait of the person, here 60, but both amounts he owns read 0.
        Assert.Equal((60, 0, 0), (seen.m_uX_ZhiZi, seen.getTongQian(), seen.getLS_Num()));
        Assert.Equal($"ID:{friend.Ticket!.id}", CharacterManage.GI().getTopWin()!.m_oFriendL.Text);
        CharacterManage.GI().RemoveCharacterWin();
        Assert.Null(ManagePerson.GI().getPDByName("甲")); // one's own people may have that name
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // whoever asks somebody from whom he has parted means it
    public async Task Strangers_read_on_the_card_how_letters_and_gifts_come_about(bool hasParted)
    {
        var friend = await world.Guest("甲");
        // Asking with isGet fetches the guest's code as a master, so he has one before the player
        // wishes to learn from him.
        await friend.Ask(FriendMessages.Guide, new() { isGet = true });
        using var session = await world.PlayApart("乙");
        if (hasParted)
        {
            // They have to be friends before they can part, and parting costs him stones, so both
            // are arranged on the server first.
            await world.Change("乙", me =>
            {
                me.Person.addGoods4Bag("灵石", FriendMessages.PriceOfParting);
                world.Rules.Friends.Befriend(new(world.Rules, null), me, world.Rules.Characters.Here(world.Rules.Find(friend.Ticket!.id)!.Character)!);
            });
            bool isAlone = false;
            session.Run(() => FriendMessages.Part.Ask(new() { id = friend.Ticket!.id }, _ => isAlone = true));
            Until(session, () => isAlone);
        }
        // Finds a button on the topmost card by how its text begins, as the rest depends on the
        // person. It gives null if no card is open or no such button is on it.
        BtnC? Answer(string text) => CharacterManage.GI().getTopWin()?.Buttons.FirstOrDefault(button => button.Text.StartsWith(text, StringComparison.Ordinal));
        void Look()
        {
            session.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(friend.Ticket!.id, "", isJB: false));
            // A friend's card offers a letter and a stranger's offers friendship, so whichever of
            // the two is there shows that the card is ready.
            Until(session, () => (Answer("写信") ?? Answer("加好友")) is { IsInReach: true } && WaitingMa.GI() == null);
            session.Run(() => session.Stage.Settle());
        }

        session.Run(() => UIManage.GI().ShowChatWin4FS(session.Screen as Window, null, 0)); // he has seen the name there
        Look();
        // A stranger cannot be given anything yet. After the invitation is accepted the same
        // button is expected.
        session.Run(() => Assert.Null(Answer("送")));
        session.Run(() => Answer("加好友")!.Click());
        Agree("邀请码");
        Until(session, () => ChatWinMaFS.GI()?.m_oSend.m_oInput.Text.Contains("做个好友") == true);
        string invitation = "";
        session.Run(() =>
        {
            // The code is the last eight characters of the letter the game has prepared.
            invitation = ChatWinMaFS.GI()!.m_oSend.m_oInput.Text[^8..];
            // A line that was begun would wait on the page, so it is emptied before the page is
            // closed.
            ChatWinMaFS.GI()!.m_oSend.m_oInput.Text = "";
            ChatWinMaFS.GI()!.Remove();
            session.Stage.Settle();
            Assert.IsType<ExploreManage>(session.Stage.Top);
        });
        // The guest hands in the code from the letter, and this makes the two friends.
        Assert.True((await friend.Ask(GiftMessages.Invited, new() { yqm = invitation })).isSuc);

        Look();
        session.Run(() => Assert.NotNull(Answer("送")));
        // The second look leads on to becoming his pupil. Three stones in the bag show that this
        // went through, and the third look may then no longer offer it.
        session.Run(() => Answer("拜")!.Click());
        Agree("奇缘石");
        Until(session, () => ManagePerson.GI().m_oPlayerPD.getGoodNum("奇缘石") == 3);
        session.Run(() => CharacterManage.GI().RemoveAllCharacterWin());
        session.Run(() => session.Stage.Settle());

        Look();
        session.Run(() => Assert.Null(Answer("拜")));
        session.Run(() => Answer("写信")!.Click());
        Until(session, () => ChatWinMaFS.GI()?.m_oToPD_N == "甲");

        // Waits for the question with the expected words and a button in reach, so that the click
        // cannot agree to a different one.
        void Agree(string question)
        {
            Until(session, () => ConfirmWin.GI() is { m_oOk.IsInReach: true } asked && asked.m_oTitleL.Text.Contains(question));
            session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        }
    }

    [Fact]
    public async Task A_card_that_was_open_when_the_two_became_friends_leads_to_their_letters()
    {
        var master = await world.Guest("甲");
        string code = (await master.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        using var session = await world.PlayApart("乙");
        // Looks for the old wording even after the two are friends, because the card is not opened
        // anew. The click has to go by how things stand now, not by the label.
        BtnC? Letter() => CharacterManage.GI().getTopWin()?.Buttons.Find(button => button.Text == "加好友");
        session.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(master.Ticket!.id, "", isJB: false));
        Until(session, () => Letter() is { IsInReach: true } && WaitingMa.GI() == null);
        bool isPupil = false;
        session.Run(() => FriendMessages.Guide.Ask(new() { jym = code }, _ => isPupil = true));
        // The server's answer alone is not enough: the button must be in reach again and no
        // request pending, or the click would be lost.
        Until(session, () => isPupil && Letter() is { IsInReach: true } && WaitingMa.GI() == null);
        session.Run(() => session.Stage.Settle());
        session.Run(() => Letter()!.Click());
        Until(session, () => ChatWinMaFS.GI()?.m_oToPD_N == "甲");
    }

    [Fact]
    public async Task Whoever_has_learned_all_from_one_master_may_learn_from_another()
    {
        var (pupil, first, second) = (await world.Guest("徒"), await world.Guest("甲"), await world.Guest("乙"));
        // Fetches the master's code and lets the pupil hand it in. The result tells whether he was
        // accepted.
        async Task<bool> Follow(Visitor master) =>
            (await pupil.Ask(FriendMessages.Guide, new() { jym = (await master.Ask(FriendMessages.Guide, new() { isGet = true })).jym })).isSuc;
        // The two calls run from left to right, so the first master is taken before the second is
        // tried, and the second is refused because the pupil already has one.
        Assert.Equal((true, false), (await Follow(first), await Follow(second)));
        // Without a WHERE this marks all rows of the table as done, which here ends the lessons
        // with the first master.
        await world.Change("徒", _ => world.Rules.Data.Change($"UPDATE friend SET done = 1"));
        string code = (await first.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        Assert.Contains("会的都教给你了", (await pupil.Ask(FriendMessages.Guide, new() { jym = code })).tips); // he has no master now
        Assert.True(await Follow(second));
    }

    [Fact]
    public async Task A_code_makes_a_master_and_the_two_have_letters_of_their_own()
    {
        var master = await world.Guest("甲");
        string code = (await master.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        using var session = await world.PlayApart("乙");
        // The list is asked for inside the answer, because only then does the server know of the
        // new master.
        session.Run(() => FriendMessages.Guide.Ask(new() { jym = code }, _ => FS_Ma.WS_FR_GetList(1)));
        // The pattern holds only for a list of exactly one person.
        Until(session, () => FriendMa.GI()?.listP is [{ m_oRelationL.Text: "师父" }]);

        world.Pass(TimeSpan.FromSeconds(3));
        await master.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ShiTu, to_id = int.Parse(session.Manage.m_sID), c = "碗洗了么？" });
        session.Run(() => FriendMa.GI()!.listP[0].m_oMsg.Click());
        Until(session, () => Lines is [_, var said] && said.EndsWith("[甲]：碗洗了么？", StringComparison.Ordinal)); // in this world it is another day
        session.Run(() =>
        {
            // Letters to one person carry his name as title and have no tabs for other channels.
            Assert.Equal(("甲", 0), (ChatWinMaFS.GI()!.m_oTitle.Text, ChatWinMaFS.GI()!.Tabs.Count));
            ChatWinMaFS.GI()!.m_oSend.m_oInput.Text = "洗了，可是";
            ChatWinMaFS.GI()!.Remove();
            // The list of friends was only covered by the letters and has to be there again once
            // they are closed.
            Assert.True(FriendMa.GI()!.IsActive);
        });
        session.Run(session.Stage.Step);
        session.Run(() => FriendMa.GI()!.listP[0].m_oMsg.Click());
        Until(session, () => ChatWinMaFS.GI()?.m_oSend.m_oInput.Text == "洗了，可是"); // a letter that was begun waits
    }

    [Fact]
    public async Task Letters_of_one_friend_never_stand_under_another_one_s_name()
    {
        Visitor[] friends = [await world.Guest("甲"), await world.Guest("丙")];
        using var session = await world.PlayApart("乙");
        await world.Change("乙", who =>
        {
            foreach (var friend in friends) world.Rules.Friends.Befriend(new(world.Rules, null), who, world.Rules.Characters.Here(world.Rules.Find(friend.Ticket!.id)!.Character)!);
        });
        foreach (var friend in friends)
            await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ShiTu, to_id = int.Parse(session.Manage.m_sID), c = "碗洗了么？" });
        session.Run(() => FS_Ma.WS_FR_GetList(1));
        Until(session, () => FriendMa.GI()?.listP.Count == 2 && WaitingMa.GI() == null);
        // All three steps stand in one Run, so no answer is awaited between them. The lines asked
        // for the first friend may then arrive when the second one's page is already open.
        session.Run(() =>
        {
            FriendMa.GI()!.listP.First(friend => friend.m_sName == "甲")!.m_oMsg.Click();
            ChatWinMaFS.GI()!.Remove(); // before anything has come
            FriendMa.GI()!.listP.First(friend => friend.m_sName == "丙")!.m_oMsg.Click();
        });
        // Only when the second friend's letter is there does it mean something that the first
        // one's is missing.
        Until(session, () => Lines.Exists(line => line.Contains('丙')));
        session.Run(() => Assert.DoesNotContain(Lines, line => line.Contains('甲')));
    }

    [Fact]
    public async Task Whoever_reads_one_friend_s_letter_still_sees_that_another_one_has_written()
    {
        Visitor[] friends = [await world.Guest("甲"), await world.Guest("丙")];
        using var session = await world.PlayApart("乙");
        int me = int.Parse(session.Manage.m_sID);
        await world.Change("乙", who =>
        {
            foreach (var friend in friends) world.Rules.Friends.Befriend(new(world.Rules, null), who, world.Rules.Characters.Here(world.Rules.Find(friend.Ticket!.id)!.Character)!);
        });
        foreach (var friend in friends) Assert.True((await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ShiTu, to_id = me, c = "碗洗了么？" })).isSuc);
        session.Run(() => FS_Ma.WS_FR_GetList(1));
        Until(session, () => FriendMa.GI()?.listP.Count == 2);
        session.Run(() => FriendMa.GI()!.listP[0].m_oMsg.Click());
        // Opening the letters of one friend fetches a single line, which is his, and this counts
        // as read.
        Until(session, () => ChatWinMaFS.GI() != null && Lines.Count == 1 && WaitingMa.GI() == null);
        bool isAnswered = false;
        session.Run(() => LoginMessages.Ping.Ask(_ => isAnswered = true));
        Until(session, () => isAnswered);
        // Both letters came through the same channel and share one count, so reading one of two
        // has to leave 1 and not 0.
        session.Run(() => Assert.Equal(1, ChatCache.GetChatMsg(ChatMode.ShiTu).un_num));
    }

    [Fact]
    public async Task On_the_summit_nobody_is_called_to_read_what_can_only_be_read_at_home()
    {
        using var session = await world.PlayApart("乙");
        await world.Change("乙", who => world.Rules.Happen(call => world.Rules.Chat.Note(call, who, "灯油涨价。")));
        // Gives -1 if the menu has no such button. The check for 0 at the end therefore also
        // demands that the button is there.
        int Waiting() => ExploreManage.GI()!.Menu.Buttons.FirstOrDefault(button => button.Name == "消息")?.getNum() ?? -1;
        // Something has to be waiting at home first, or a 0 on the summit would prove nothing.
        Until(session, () => Waiting() > 0);
        session.Run(() => RealmMessages.Summit.Ask(_ => Manage.ChangePortPre(isToFS: true)));
        Until(session, () => Manage.GI().m_uChapterPart == MapPart.Summit && WaitingMa.GI() == null);
        session.Run(() => UIManage.GI().ShowChatWin4FS(null, null, 0));
        Until(session, () => Lines.Count > 10 && WaitingMa.GI() == null);
        session.Run(() => Assert.Equal(0, Waiting()));
    }

    [Fact]
    public async Task Whoever_waits_in_vain_for_a_duel_sees_it_on_the_open_page()
    {
        using var session = await world.PlayApart("乙");
        // The line that lets him withdraw his offer stands on the page only as long as the offer
        // does.
        static bool IsOffered() => Lines.Exists(line => line.EndsWith("取消约战", StringComparison.Ordinal));
        session.Run(() => DuelMessages.Offer.Ask(new(), _ => FS_Ma.WS_YueZhan(int.Parse(Manage.GI().m_sID), isOther: false)));
        Until(session, () => ChatWinMaFS.GI() != null && IsOffered());
        // One second longer than an offer stands. The tick is then run by hand, so that the server
        // notices the time that has passed.
        world.Pass(TimeSpan.FromSeconds(DuelMessages.OfferStands + 1));
        await world.Rules.Do(world.Rules.Tick);
        // Nothing is clicked or asked for in between, so the open page has to change by itself.
        Until(session, () => !IsOffered());
    }

    [Fact]
    public async Task Whoever_becomes_a_friend_appears_on_the_open_page()
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        session.Run(() => FS_Ma.WS_FR_GetList(1));
        Until(session, () => FriendMa.GI() != null);
        string? code = null;
        session.Run(() => GiftMessages.Invitation.Ask(own => code = own.yqm));
        Until(session, () => code != null);
        // The guest hands in the player's code while the list is already open. The list is not
        // asked for again, yet he has to appear on it.
        Assert.True((await friend.Ask(GiftMessages.Invited, new() { yqm = code })).isSuc);
        Until(session, () => FriendMa.GI()!.listP is [{ m_sName: "甲" }]);
    }

    [Fact]
    public async Task Whoever_parts_from_the_last_friend_of_a_page_sees_the_page_before()
    {
        using var session = await world.PlayApart("乙");
        await world.Change("乙", me =>
        {
            me.Person.addGoods4Bag("灵石", 100);
            // A page holds ten, so eleven friends leave exactly one on the second page.
            foreach (int native in world.Rules.Natives.Of(me.World).Take(11))
                world.Rules.Friends.Befriend(new(world.Rules, null), me, world.Rules.Characters.Find(native)!);
        });
        session.Run(() => ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 100)); // his game has to know of them
        session.Run(() => FS_Ma.WS_FR_GetList(2));
        Until(session, () => FriendMa.GI()?.listP.Count == 1);
        session.Run(() => FriendMa.GI()!.listP[0].m_oDuanJiao.Click());
        Until(session, () => ConfirmWin.GI() is { m_oOk.IsInReach: true });
        session.Run(session.Stage.PressEnter);
        session.Run(() => Assert.NotNull(ConfirmWin.GI())); // nobody parts by hurrying past messages
        session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        // With ten friends left there is no second page, so the list has to go back to the first
        // and show them all.
        Until(session, () => FriendMa.GI() is { m_uPageNow: 1, listP.Count: 10 });
    }

    [Fact]
    public async Task Nobody_is_called_to_read_letters_of_somebody_from_whom_he_has_parted()
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        session.Run(() => ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 100)); // his game has to know of them
        await world.Change("乙", me =>
        {
            me.Person.addGoods4Bag("灵石", 100);
            world.Rules.Friends.Befriend(new(world.Rules, null), me, world.Rules.Characters.Here(world.Rules.Find(friend.Ticket!.id)!.Character)!);
        });
        Assert.True((await friend.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ShiTu, to_id = int.Parse(session.Manage.m_sID), c = "碗洗了么？" })).isSuc);
        static int Unread() => ChatCache.GetChatMsg(ChatMode.ShiTu).un_num;
        session.Run(() => FS_Ma.WS_FR_GetList(1));
        // The unread letter has to be counted before they part, or the 0 at the end could have
        // been there from the start.
        Until(session, () => FriendMa.GI()?.listP.Count == 1 && Unread() == 1);
        session.Run(() => FriendMa.GI()!.listP[0].m_oDuanJiao.Click());
        Until(session, () => ConfirmWin.GI() is { m_oOk.IsInReach: true });
        session.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        Until(session, () => Unread() == 0);
    }

    [Fact]
    public async Task When_the_last_friend_of_a_page_parts_from_somebody_he_sees_the_page_before()
    {
        var friend = await world.Guest("甲");
        using var session = await world.PlayApart("乙");
        // This time the guest is the one who parts, so he needs the stones.
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 100));
        await world.Change("乙", me =>
        {
            int other = world.Rules.Find(friend.Ticket!.id)!.Character;
            // Ten people of the world and then the guest make eleven, one more than fits on a
            // page.
            foreach (int one in world.Rules.Natives.Of(me.World).Take(10).Append(other))
                world.Rules.Friends.Befriend(new(world.Rules, null), me, world.Rules.Characters.Find(one)!);
            // Makes this friendship the oldest one, which puts the guest alone on the second page,
            // as is checked below.
            world.Rules.Data.Change($"UPDATE friend SET since = 0 WHERE other = {other}");
        });
        session.Run(() => FS_Ma.WS_FR_GetList(2));
        Until(session, () => FriendMa.GI()?.listP is [{ m_sName: "甲" }]);
        Assert.True((await friend.Ask(FriendMessages.Part, new() { id = int.Parse(session.Manage.m_sID) })).isSuc);
        // The player has done nothing himself. The news that he was left has to take his open list
        // from page 2 to page 1.
        Until(session, () => FriendMa.GI() is { m_uPageNow: 1, listP.Count: 10 });
    }

    [Fact]
    public async Task Whoever_goes_to_another_sect_no_longer_reads_what_the_first_one_said()
    {
        using var session = await world.PlayApart("乙");
        var (first, second) = (0, 0);
        await world.Change("乙", me =>
        {
            // Founds a sect and lets it say one line. The sect he joins later is founded first, so
            // its line is the older one, and a page that asked only for what is newer than the
            // last line read would miss it.
            int Found(string name, string says)
            {
                int sect = world.Rules.Data.Add($"INSERT INTO sect (name, day) VALUES ({name}, {world.Rules.Clock.Today})");
                world.Rules.Happen(call => world.Rules.Chat.AnnounceSect(call, sect, says));
                return sect;
            }
            (second, first) = (Found("闲云", "饭在锅里。"), Found("野鹤", "关门了。"));
            world.Rules.Data.Change($"INSERT INTO sect_member (c, sect, since) VALUES ({me.Id}, {first}, 0)");
        });
        void Read(string line)
        {
            session.Run(() => UIManage.GI().ShowChatWin4FS(null, null, 0));
            ChatChangeMode Tab() => ChatWinMaFS.GI()!.Tabs.Single(tab => tab.m_oE == ChatMode.ZongMen);
            Until(session, () => Tab().IsInReach); // an answer may still travel
            session.Run(() => Tab().Click());
            // Exactly two lines, the second being the sect's own. A line left over from the other
            // sect would make three.
            Until(session, () => Lines.Count == 2 && Lines[1].EndsWith(line, StringComparison.Ordinal));
            session.Run(() => ChatWinMaFS.GI()!.Remove());
        }

        Read("关门了。");
        // He changes sides while the first sect's line has already been read, so the next reading
        // has to replace it.
        await world.Change("乙", me => world.Rules.Data.Change($"UPDATE sect_member SET sect = {second} WHERE c = {me.Id}"));
        Read("饭在锅里。");
    }

    [Fact]
    public async Task Whoever_closes_a_letter_and_the_list_of_friends_is_back_where_everybody_talks()
    {
        var master = await world.Guest("甲");
        string code = (await master.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        using var session = await world.PlayApart("乙");
        session.Run(() => FriendMessages.Guide.Ask(new() { jym = code }, _ => UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, null, 0)));
        Until(session, () => ChatWinMaFS.GI() != null);
        // Kept because GI() will return the letters once they are opened, and the end has to show
        // that this same page is back in front.
        var everybody = ChatWinMaFS.GI()!;
        // This tab leads to the list of friends, from which the letters of one person are opened.
        session.Run(() => everybody.Tabs.Single(tab => tab.m_oE == ChatMode.ShiTu).Click());
        Until(session, () => FriendMa.GI()?.listP.Count == 1);
        session.Run(() => FriendMa.GI()!.listP[0].m_oMsg.Click());
        Until(session, () => ChatWinMaFS.GI()!.m_oToPD_N == "甲");
        world.Pass(TimeSpan.FromSeconds(3));
        // Said to everybody while the letters cover the common page, which has to catch up once it
        // is in front again.
        await master.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "开饭了。" });
        bool isHeard = false;
        session.Run(() =>
        {
            ChatWinMaFS.GI()!.Remove();
            FriendMa.GI()!.Remove();
            Assert.True(everybody.IsActive);
            LoginMessages.Ping.Ask(_ => isHeard = true);
        });
        Until(session, () => isHeard && ChatWinMaFS.GI() == everybody && Lines.Any(line => line.EndsWith("开饭了。", StringComparison.Ordinal)));
        session.Run(() => Assert.Null(FriendMa.GI())); // the list was asked for once more, and its answer comes late
    }

    [Fact]
    public async Task Whoever_turns_from_a_friend_s_letters_to_his_card_and_back_still_finds_the_list_of_friends()
    {
        var master = await world.Guest("甲");
        string code = (await master.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        using var session = await world.PlayApart("乙");
        // Takes a function and not a button, because windows are rebuilt along the way: it is
        // asked while waiting and once more after the stage has settled.
        void Click(Func<BtnC?> button)
        {
            Until(session, () => button() is { IsInReach: true } && WaitingMa.GI() == null);
            session.Run(() => session.Stage.Settle());
            session.Run(() => button()!.Click());
        }
        // The whole way from the common page over the list to the letters. It is walked again at
        // the very end to show that the detour has not blocked it.
        void OpenLetters()
        {
            session.Run(() => UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, null, 0));
            Click(() => ChatWinMaFS.GI()?.Tabs.FirstOrDefault(tab => tab.m_oE == ChatMode.ShiTu));
            Until(session, () => FriendMa.GI()?.listP.Count == 1);
            Click(() => FriendMa.GI()!.listP[0].m_oMsg);
        }
        bool isPupil = false;
        session.Run(() => FriendMessages.Guide.Ask(new() { jym = code }, _ => isPupil = true));
        Until(session, () => isPupil);
        OpenLetters();
        // Gives a button only when the open letters are those of this friend, so the common page
        // cannot be mistaken for them.
        Click(() => ChatWinMaFS.GI() is { m_oToPD_N: "甲" } letters ? letters.m_oDetail : null);
        Click(() => CharacterManage.GI().getTopWin()?.Buttons.Find(button => button.Text == "写信"));
        Until(session, () => session.Stage.Top is ChatWinMaFS && WaitingMa.GI() == null);
        // Goes back as a player would, for as long as letters, common page or list are on top.
        session.Run(() =>
        {
            while (session.Stage.Top is ChatWinMaFS or FriendMa) session.Stage.Top.Back();
        });
        session.Run(session.Stage.Step);
        // Compares the names of all open windows, so one left behind underneath would fail here
        // and be named in the message.
        Assert.Equal("ExploreManage", string.Join(' ', session.Stage.Windows.Select(one => one.GetType().Name)));
        OpenLetters();
    }
}
