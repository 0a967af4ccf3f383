/*
 * Plays the daily gift page and asks the gift messages against a world whose clock moves only as a
 * test passes time. Page tests open a game with PlayApart, act on its page inside session.Run and
 * wait with Until, because answers and changes of day arrive some time after the click. The other
 * tests speak as a guest directly to the rules. The clock starts at noon, so twelve hours lead to
 * midnight, which here is also the beginning of the lantern feast.
 */
using System.Globalization;
using static Varnok.Server.Tests.Playing;

namespace Varnok.Server.Tests;

/// <summary>What lies at the gatekeeper's for those who come each day.</summary>
public sealed class GiftTests : WorldTests
{
    [Fact]
    public async Task A_page_that_stays_open_over_midnight_offers_the_new_day_s_gift()
    {
        using var session = await world.PlayApart("甲");
        var me = ManagePerson.GI().m_oPlayerPD;
        session.Run(() => UIManage.GI().ShowGiftWin());
        var page = session.Stage.Find<GiftMa>()!;
        Take();
        // Both signs are needed: the button goes dead once the gift is taken, and the waiting
        // window closes when the answer is in. Reading the text or the money earlier could still
        // find the old state.
        Until(session, () => !page.Take.IsEnabled && WaitingMa.GI() == null);
        Assert.Equal((40, "今天领过了"), (me.getLS_Num(), page.Take.Text));
        Assert.Contains("下一份", page.m_oNextL.Text);

        world.Pass(TimeSpan.FromHours(12)); // it was noon
        Until(session, () => page.Take.IsEnabled);
        Assert.Equal(("领取", ""), (page.Take.Text, page.m_oNextL.Text));

        // Uses up the new day's gift on the server's side only. The page still offers it, so the
        // next click reaches the server and must come back with a refusal.
        await world.Change("甲", who => world.Rules.Limits.Use(who, DoneToday.SignIn)); // in another game
        Take();
        Until(session, () => session.Ui.LastCenterText.StartsWith("领过了", StringComparison.Ordinal) && WaitingMa.GI() == null);
        // Any gain is told through the same call, so this one, coming after a refused claim, must
        // not be written on the page as though it were the gift.
        session.Run(() => UIManage.GI().TellGain("你获得了一碗面"));
        Assert.DoesNotContain("一碗面", page.m_oText.Text); // it didn't lie there

        void Take()
        {
            // Waiting stands outside session.Run, since the button may come into reach only after
            // later turns of the game. Clicking straight after opening the page could miss it.
            Until(session, () => page.Take.IsInReach);
            session.Run(page.Take.Click);
        }
    }

    [Fact]
    public async Task On_a_day_without_a_feast_its_tab_says_when_there_is_one_until_it_comes()
    {
        using var session = await world.PlayApart("甲");
        session.Run(() => UIManage.GI().ShowGiftWin());
        var page = session.Stage.Find<GiftMa>()!;
        session.Run(() => page.Tabs.Single(tab => tab.Name == "节日").cb!());
        Until(session, () => page.Page == "节日");
        Assert.Contains("中秋", page.m_oText.Text);
        // An empty list with an unchanged end of day makes the page hear news without any change
        // of day. The feast tab must not fall back to an enabled button because of it.
        session.Run(() => DoneToday.GI().Hear([], DoneToday.GI().Until)); // something else was done
        Assert.Equal((false, "领取"), (page.Take.IsEnabled, page.Take.Text));

        world.Pass(TimeSpan.FromHours(12)); // the lanterns
        Until(session, () => page.Take.IsEnabled);
        Assert.DoesNotContain("中秋", page.m_oText.Text);
        // The feast began at the last midnight, so one whole day more is exactly its end, and the
        // button must go dead again.
        world.Pass(TimeSpan.FromDays(1));
        Until(session, () => !page.Take.IsEnabled);
    }

    [Theory]
    [InlineData("{0}")]
    [InlineData("我的邀请码是{0}，今晚上来喝汤")] // his whole message
    public async Task Enter_hands_in_the_code_that_a_friend_has_sent(string message)
    {
        var friend = await world.Guest("甲");
        string code = (await friend.Ask(GiftMessages.Invitation)).yqm!;
        using var session = await world.PlayApart("乙");
        session.Run(() => UIManage.GI().ShowInvitation(null));
        var page = session.Stage.Find<GiftMa>()!;
        page.m_oInput.Text = string.Format(CultureInfo.InvariantCulture, message, code);
        // The box has a limit of its own. The longer row shows that a whole message around the
        // code still leaves something in it within that limit.
        Assert.InRange(page.m_oInput.Text.Length, 1, page.m_oInput.MaxLength);
        Until(session, () => page.m_oInvited.IsInReach);
        session.Run(session.Stage.PressEnter);
        // The emptied box is the sign that the code went through, so the second row also shows
        // that the code is found amid other words.
        Until(session, () => page.m_oInput.Text.Length == 0);
    }

    /// <summary>Whoever takes it in the day's first second has taken it, though everybody is told just then that a day begins.</summary>
    [Fact]
    public async Task What_was_taken_right_after_midnight_is_known_to_be_taken()
    {
        var guest = await world.Guest("甲");
        // This tick still belongs to the old day. The change of day is thus left for the tick
        // after the sign-in, which is the order under test: taken first, the new day told second.
        await world.Rules.Do(world.Rules.Tick);
        world.Pass(TimeSpan.FromHours(12));
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        await world.Rules.Do(world.Rules.Tick);
        await guest.Ask(LoginMessages.Ping); // whatever was told before has been heard
        // Only the last news of the day counts, since it is what the guest's game would go on
        // showing. It must say 1 for the sign-in, not an empty new day.
        var told = guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code);
        Assert.Equal(1, G_Fun.getObFromJosn<WS_FreeTodayRC>(told.data!)!.dic[DoneToday.SignIn]);
    }

    /// <summary>
    /// Each row gives thunders, experience and the grade expected. With no thunder passed, 100
    /// experience gives grade 1 and 11,000 gives grade 2, so experience alone can raise it.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 1)]
    [InlineData(0, 11_000, 2)]
    [InlineData(6, 20_000, 3)]
    [InlineData(36, 190_000, 6)]
    public async Task Seeds_from_the_gatekeeper_are_of_the_realm_of_whoever_gets_them(int thunders, int experience, int grade)
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who =>
        {
            (who.Person.m_uJJ_Idx, who.Person.XiuZhenExp) = (thunders, experience);
            world.Rules.Limits.UseUp(who, DoneToday.SignIn, 4); // the fifth day brings seeds
        });
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        // Assert.Single demands exactly one kind of seed in the bag, so a second kind of another
        // grade would fail here as well.
        await world.Change("甲", who => Assert.Equal(grade,
            Assert.Single(who.Person.m_dicGoodsNum.Select(goods => goods.Value.toED(goods.Key)!), item => item.type == "种子").JJ_Idx));
    }
}
