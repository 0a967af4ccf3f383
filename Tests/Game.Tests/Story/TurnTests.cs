/*
 * Checks how days, months and chapters follow each other and what a restart brings back. Time
 * moves by DayEnd, one turn at a time, or by WakeUpOn, which jumps to a day. Begin stands for
 * leaving and coming back: it replaces the session, loads from the same folder, reads a waiting
 * tale to its end and leaves its text in Prologue. Whatever is to be compared across a restart is
 * therefore copied out before it.
 */
namespace Varnok.Tests;

/// <summary>Days and months of the story follow each other, and a save finds its place again.</summary>
public class TurnTests : StoryFixture
{
    [Fact]
    public void The_story_begins_with_a_grown_hero_at_home()
    {
        Assert.Equal(("秦天", 19, true, 1), (Player.getName(), Player.m_uAge, Player.m_bIsPlayer, Today));
        Assert.Equal("x_0_y_-8", Map.getNowPosS());
        Assert.Equal(XiuLianManage.PointsOfADay, Player.getXingDongLi());
        Assert.Contains(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains("青竹帮从巷子那头敲过来"));
    }

    [Fact]
    public void Whoever_can_hardly_stand_reads_what_helps_and_it_does()
    {
        Player.m_uPD_NowHP = M_PData.LeastHP;
        Assert.True(CharacterWin.MustRest());
        Assert.Equal("你需要休息才能继续战斗。回去躺一会儿，或者睡一觉。", UIManage.GI().LastCenterText);
        Meet("旧灶台", "掏出那半本册子");
        Meet("旧灶台", "躺一会儿");
        Assert.False(CharacterWin.MustRest());
    }

    [Fact]
    public void Night_heals_and_gives_back_the_days_strength()
    {
        Player.m_uPD_NowHP = 3;
        Player.setXingDongLi(0);
        TimeManage.GI().DayEnd();
        // From 3 the health goes to -1, the same value that the hurt 疤六 has after a night in the
        // last test.
        Assert.Equal((2, -1, XiuLianManage.PointsOfADay), (Today, Player.m_uPD_NowHP, Player.getXingDongLi()));
    }

    [Fact]
    public void After_a_month_of_days_each_turn_is_a_month()
    {
        List<int> days = [];
        for (int turn = 0; turn < 33; turn++)
        {
            days.Add(Today);
            TimeManage.GI().DayEnd();
        }
        // The first 31 turns show days 1 to 31; from then on a turn adds 30, so 31 is followed by
        // 61 and 91.
        Assert.Equal([.. Enumerable.Range(1, 31), 61, 91], days);
    }

    [Fact]
    public void Whom_a_new_chapter_sees_in_another_light_is_seen_so_at_once()
    {
        // Only the sign is compared, so the tables may change how strongly somebody leans to a
        // side.
        static int StanceOf(string name) => Math.Sign(ManagePerson.GI().getPDByName(name)!.m_uLiChang);
        Assert.Equal(-1, StanceOf("凌霸"));
        WakeUpOn(61);
        Assert.Equal(0, StanceOf("凌霸"));
        WakeUpOn(931);
        Assert.Equal(-1, StanceOf("吾幻极"));
    }

    [Fact]
    public void What_a_month_has_brought_is_read_before_anybody_greets()
    {
        WakeUpOn(61);
        UIManage.GI().ShowNight(null);
        var night = Session.Stage.Find<TimeEndClick>()!;
        while (!night.News.IsShown) Session.Stage.Step();
        Assert.Matches("^管家：.*\n\n打更的：.*$", UI_Fun.StripMarkup(night.News.Text));
        night.Anywhere.Click(); // a finger that hurried the night drives no news away
        Assert.True(night.News.IsShown);
        // Once everything has settled, the same click that was ignored before closes the night.
        Session.Stage.Settle();
        night.Anywhere.Click();
        Session.Stage.Settle();
        Assert.Equal((91, null), (Today, Session.Stage.Find<TimeEndClick>()));
    }

    [Fact]
    public void Who_leaves_before_he_has_read_how_a_day_closed_finds_it_again_and_only_then()
    {
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        string told = Told!.m_oTE.Text;
        // Told looks at Session.Current, so inside this block it shows the tale of the chosen
        // story and not that of the fixture's own session.
        using (var chosen = Session.StartAgain(slot: SaveData.AutomaticSlot)) // from the list of saves, where it is one of several
        {
            chosen.StartGame();
            Worlds.Enter(chosen);
            chosen.Stage.Settle();
            Assert.Equal(told, Told?.m_oTE.Text);
        }
        Begin(); // reads it
        Assert.Equal(told, Prologue);
        Session.Stage.Settle();
        // The Begin before this one has read the tale, so this one must find none.
        Begin();
        Assert.Equal("", Prologue);
    }

    [Theory, InlineData(SaveData.MorningSlot), InlineData(SaveData.EarlierSlot)]
    public void Who_lives_a_morning_again_has_read_how_the_day_before_closed(string slot)
    {
        TimeManage.GI().DayEnd();
        // Saved before Read, so the slot is written while the tale is still unread, and yet the
        // morning must not tell it again.
        Session.Saves.Save(slot: slot);
        Read();
        Session.StartAgain(slot: slot);
        Session.Current.StartGame();
        Worlds.Enter(Session.Current);
        Session.Current.Stage.Settle();
        Assert.Null(Told);
        Begin(); // another evening, still the same day
        Assert.Equal((2, ""), (Today, Prologue));
    }

    [Fact]
    public void Whoever_puts_the_game_down_in_the_middle_of_a_fight_has_not_fought_it()
    {
        WakeUpOn(211);
        Enter(2, 2);
        // The first round leaves while the battle is open; the second can only succeed if the
        // offer, made just once, has come back.
        for (int i = 0; i < 2; i++)
        {
            Meet("罗宇浩", "比一场"); // he offers it on this day only, and once
            Assert.True(Manage.GI().isShowBattle());
            if (i == 0) Begin();
        }
        Fight();
        Begin();
        // Either memory will do, as the outcome isn't in question. Asked after a restart, it must
        // come from the save.
        Assert.True(Remembers("赢罗一") || Remembers("输罗一"));
    }

    [Fact]
    public void Whoever_has_seen_how_a_fight_ended_has_fought_it()
    {
        WakeUpOn(211);
        Enter(2, 2);
        Meet("罗宇浩", "比一场");
        // Unlike Fight, this leaves out BattleEndClick: the fight is decided but its end not
        // tapped away, and the result must be kept all the same.
        ManagerBattle.GI().getFirstIA()!.Finish();
        Begin();
        Assert.True(Remembers("赢罗一") || Remembers("输罗一"));
    }

    [Fact]
    public void A_story_goes_on_where_it_was_left()
    {
        for (int turn = 0; turn < 5; turn++) TimeManage.GI().DayEnd();
        Player.addGoods4Bag("灵草", 3);
        ManageSave.GI().AddFriend("阿飞", 7);
        Session.AskForSave();
        Session.Stage.Step();
        string[] Greetings() => [.. ManageSave.GI().getSaveData().m_oListAddText.Where(line => line.Contains("妹妹："))];
        var heard = Greetings();
        Begin();
        // Five turns lead from day 1 to day 6.
        Assert.Equal((6, 3d, 27d), (Today, Player.getGoodNum("灵草"), ManageSave.GI().getFriend("阿飞")));
        Assert.NotEmpty(heard);
        // A second greeting would make the list longer, so equal lists prove that none was added.
        Assert.Equal(heard, Greetings()); // who comes back to the same day has been greeted
    }

    [Fact]
    public void Who_waits_at_home_with_a_word_does_not_say_it_to_somebody_who_comes_back_in_the_street()
    {
        // With all checks off this is a jump, not a walk that something on the way could stop.
        void Go(int x, int y) => Map.goToPos((x, y), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        string[] Words() => [.. Log.Where(line => line.StartsWith("妹妹："))];
        Meet("凌霸", "说下月补上");
        Go(0, -7);
        Session.Stage.Step();
        var heard = Words();
        Begin();
        Assert.Equal("x_0_y_-7", Map.getNowPosS());
        Assert.Equal(heard, Words());
        Go(0, -8);
        // The waiting word is added only when he stands at home again.
        Assert.True(Words().Length > heard.Length);
    }

    [Fact]
    public void What_somebody_has_read_last_stands_in_the_log_next_time()
    {
        Meet("旧灶台", "掏出那半本册子");
        Session.Stage.Step();
        Meet("旧灶台", "翻你记的炭笔账");
        string last = Log[^1];
        Assert.Contains("炭", last);
        Begin();
        Assert.Contains(last, Log);
    }

    [Fact]
    public void Whom_a_fight_has_hurt_is_hurt_until_the_night_also_for_whoever_comes_back()
    {
        // Somebody who isn't found gives (0, 0), which matches neither expected pair, so the test
        // fails by its comparison.
        static (int, int) Left() => ManagePerson.GI().Find("疤六") is { } person ? (person.m_uPD_NowHP, person.m_uPD_NowMP) : default;
        var fought = ManagePerson.GI().Find("疤六")!;
        (fought.m_uPD_NowHP, fought.m_uPD_NowMP) = (40, 7);
        Session.AskForSave();
        Session.Stage.Step();
        Begin();
        Assert.Equal((40, 7), Left());
        TimeManage.GI().DayEnd();
        Session.Stage.Step();
        Begin();
        Assert.Equal((-1, -1), Left());
    }
}
