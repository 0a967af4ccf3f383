/*
 * Plays the first days of a guest called 甲 against a test world and checks what the server gives
 * him: a fair chance at his first pill, pay for practice and journeys, talk, a friend's card, and
 * company at a place. Begin puts the guest into the field that the tests share. They send requests
 * with guest.Ask, move the clock with world.Pass, and reach behind the messages with world.Change
 * or world.Rules.Do. News arrives beside the answers, so tests about news read a visitor's Heard
 * list, often after one more request or a wait that lets the news come in.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The first days above: effort pays, nobody is silent, and two who know each other can do something together.</summary>
public sealed class NewcomerTests : WorldTests
{
    /// <summary>
    /// Begin must have run before a helper or a test touches this; null! only quiets the compiler.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    /// <summary>Somebody's card. Only a game can read the person on it.</summary>
    async Task<JObject> Look(int account) => JObject.Parse(await guest.CardOf(account));

    /// <summary>
    /// Asks the server anew, so the difference between two calls is what was credited between them.
    /// A missing path throws and doesn't count as zero.
    /// </summary>
    static async Task<double> Experience(Visitor who) => (double)JObject.Parse(await who.Enter()).SelectToken("m_oPlayer.m_uXiuZhenExp")!;

    [Fact]
    public async Task The_first_pill_is_worth_a_try()
    {
        // Skill and talent come from the same answer that his game gets at the start, so the
        // chance is worked out for an untouched newcomer.
        var known = JObject.Parse(await guest.Enter()).SelectToken("m_oPlayer.m_oLS")!;
        int needed = 0;
        // The value leaves the lambda through the captured local; 0 would stay there if the lambda
        // didn't run.
        await world.Change("甲", _ => needed = ManageExplains.GI().getExplainByName("养气丹")!.ShuLian);
        // Both borders count: 30 and 60 pass, 29 and 61 fail.
        Assert.InRange(CraftWin.getLD_Rate((int)known["ld_sld"]!, needed, (int)known["ld_zz"]!), 30, 60);
    }

    [Fact]
    public async Task A_point_spent_on_a_journey_teaches_four_times_what_its_half_hour_does()
    {
        // Strong enough to win the fight below; a lost one would leave nothing to compare.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        Assert.True((await guest.Ask(WorldMessages.Practise, new() { m_sLast = "心法" })).isSuc);
        await guest.Ask(WorldMessages.Base, new()); // what he did before is told first
        double before = await Experience(guest);
        world.Pass(TimeSpan.FromMinutes(30));
        // The answer itself says what the half hour has paid, so rest and journey can be told
        // apart later.
        double rested = (await guest.Ask(WorldMessages.Base, new())).add;
        Assert.True(rested > 0);
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 2, isFastBattle = true })).isSuc);
        await guest.Ask(FightMessages.Seen, new());
        // The half hour lies inside the measured span and is taken out first. With 6 for the rest,
        // he must have gained at least 30 since before: 30 - 6 = 24 = 4 * 6.
        Assert.True(await Experience(guest) - before - rested >= 4 * rested);
    }

    [Fact]
    public async Task Those_who_always_talk_go_on_the_next_day()
    {
        async Task<List<WS_FreeGetChatListRC_One>> Lines(int known) => (await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World, startNum = known })).list_h;
        // The id of the last line marks where the first day ends. An empty list would throw here,
        // so the test needs talk on that day already.
        int last = (await Lines(0))[^1].c_id;
        world.Pass(TimeSpan.FromDays(1));
        // The chat takes its turn after the clock has moved, so the new day's lines are stored
        // before anybody asks for them.
        await world.Server.Rules.Do(() => world.Rules.Chat.Pass());
        var said = await Lines(last);
        Assert.Equal(20, said.Count);
        // The first line after the mark is read from the table by the smallest id, so the check
        // doesn't depend on which twenty lines the answer holds.
        Assert.Equal( // whoever came at noon hears how it began
            world.Rules.Words.路人日子.GetAt(0).Value[0][1],
            await world.Rules.Do(() => world.Rules.Data.First($"SELECT text FROM line WHERE id > {last} ORDER BY id", row => row.GetString(0))));
        // Sorting by time must change nothing; lines with the same time pass.
        Assert.Equal(said.Select(line => line.t).Order(), said.Select(line => line.t));
    }

    [Fact]
    public async Task What_a_friend_has_said_can_be_read_two_days_later()
    {
        Assert.True((await guest.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "汤在锅里" })).isSuc);
        // The line has to outlive two restarts and two turns of the chat, with the talk of others
        // that comes in meanwhile.
        for (int day = 0; day < 2; day++)
        {
            world.Pass(TimeSpan.FromDays(1));
            await world.Restart();
            await world.Rules.Do(world.Rules.Chat.Pass);
        }
        // The friend comes after the last restart, so he can't have heard the line when it was
        // said.
        var friend = await world.Guest("乙");
        var lines = (await friend.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World })).list_h;
        // Twenty lines in all, and the guest's own among them exactly once.
        Assert.Equal((20, 1), (lines.Count, lines.Count(line => line.c == "汤在锅里")));
        Assert.Equal(lines.Select(line => line.c_id).Order(), lines.Select(line => line.c_id));
    }

    [Fact]
    public async Task A_friend_s_card_tells_what_the_two_can_do()
    {
        var friend = await world.Guest("乙");
        // "is var card" matches whatever Look returns; it only gives the card a name inside the
        // expression, so the default branch isn't taken.
        async Task<(bool, bool, bool, string?)> Card() =>
            await Look(friend.Ticket!.id) is var card
                ? (Is(card, "isPlayed"), Is(card, "isFriend"), Is(card, "isWaiting"), (string?)card["jym"]) : default;
        // A field that the card leaves out counts as false.
        static bool Is(JObject card, string what) => (bool?)card[what] ?? false;
        Assert.Equal((true, false, false, null), await Card());
        // The slip is fetched before the card is read again: the first card has none, the next
        // must show this very one.
        string slip = (await friend.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        Assert.True((await friend.Ask(DuelMessages.Offer, new())).isSuc);
        Assert.Equal((true, false, true, slip), await Card());
        // The guest hands in the friend's slip, and that alone turns isFriend to true; the duel on
        // offer stays.
        Assert.True((await guest.Ask(FriendMessages.Guide, new() { jym = slip })).isSuc);
        Assert.Equal((true, true, true, slip), await Card());
    }

    [Fact]
    public async Task Whoever_is_in_a_sect_on_the_board_can_be_looked_at()
    {
        await world.Server.Rules.Do(() => world.Rules.Natives.Everywhere()); // another home has a sect of its own
        // The ids in a sect's list of members must serve as accounts for a card, also for members
        // from another home.
        foreach (var sect in (await guest.Ask(BoardMessages.Sects, new() { page = 1 })).list_rc)
            foreach (var member in (await guest.Ask(SectMessages.Members, new() { zm_id = sect.id, page = 1 })).list)
                Assert.NotNull((await Look(member.id))["pd"]);
    }

    [Fact]
    public async Task What_was_promised_at_home_outlives_a_journey()
    {
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        // The mark is set before he sets out, so the journey's end has a chance to wipe it.
        await world.Change("甲", who => who.Save.AddFuBenCondi("副本_结一"));
        await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 2, isFastBattle = true });
        await guest.Ask(FightMessages.Seen, new());
        Assert.True((await guest.Ask(DungeonMessages.Leave, new())).isSuc);
        // Sorted on the left to match the order written here; a third mark that the journey left
        // behind would fail too.
        await world.Change("甲", who => Assert.Equal(["副本_结一", NextThing.HasTravelled], who.Save.getFuBenCondi().Order()));
    }

    [Fact]
    public async Task What_earned_a_knot_yesterday_still_does()
    {
        Assert.True((await guest.Ask(DeedMessages.Search, new())).isSuc);
        world.Pass(TimeSpan.FromDays(1));
        // The rules take their turn after the clock has passed a day, so that the news of the new
        // day goes out.
        await world.Rules.Do(world.Rules.Tick);
        await guest.Ask(LoginMessages.Ping); // whatever was told before has been heard
        // Today's deeds may have been told more than once; only the newest news counts.
        var today = G_Fun.getObFromJosn<WS_FreeTodayRC>(guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!)!.dic;
        // The count of the day is back at 0, while the mark that he has searched at all stays at
        // 1.
        Assert.Equal((0, 1), (today.GetValueOrDefault(DoneToday.Search), today.GetValueOrDefault(DoneToday.HasSearched)));
    }

    [Fact]
    public async Task Two_at_one_place_see_each_other_until_one_goes()
    {
        var friend = await world.Guest("乙");
        // One text for each news of company, with the names joined by spaces, so both the order
        // and the number of news are checked.
        List<string> Seen() => [.. friend.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeCompany)
            .Select(msg => string.Join(' ', G_Fun.getObFromJosn<WS_FreeCompanyRC>(msg.data!)!.list.Select(one => one.n)))];
        // The friend stands alone at first, then 甲 comes, then 甲 goes one step on to (0, 1):
        // nobody, 甲, nobody.
        await friend.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 0 });
        await guest.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 0 });
        await guest.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 1 });
        // One more request and its answer, so that the news sent before it is in the list when it
        // is read.
        await friend.Ask(WorldMessages.Base, new());
        Assert.Equal(["", "甲", ""], Seen());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_sets_out_or_closes_his_game_stands_there_no_longer(bool isOnJourney)
    {
        var friend = await world.Guest("乙");
        // Null as long as no news of company has come, which is different from news of an empty
        // place.
        string? Seen() => friend.Heard.LastOrDefault(msg => msg.eTag == WS_Enum.WS_FreeCompany)?.data;
        await guest.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 0 });
        await friend.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 0 });
        Assert.Contains("甲", Seen());
        if (isOnJourney) await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        else guest.Dispose();
        // Closing a game has no answer to wait for, so this polls. The comparison with false needs
        // real news: null would not end the wait.
        await Playing.Until(() => Seen()?.Contains('甲') == false, "an empty place");
    }

    [Fact]
    public async Task A_tap_on_somebody_who_stands_there_too_shows_what_the_two_can_do()
    {
        using var game = await world.PlayApart("乙");
        // The name alone isn't enough: the button must also be within reach, or the click below
        // would not open the card.
        NPCButton? Friend() => ExploreManage.GI()!.m_ListNPCBtn.FirstOrDefault(button => button.Name == "甲" && button.IsInReach);
        await guest.Ask(PeopleMessages.Stand, new() { part = MapPart.Home, x = 0, y = 0 });
        Playing.Until(game, () => Friend() != null);
        game.Run(() => Friend()!.Click());
        // Either wording will do, for the test doesn't fix whether 甲 is a man or a woman.
        Playing.Until(game, () => CharacterManage.GI().getTopWin() is { } card && card.Buttons.Exists(button => button.Text is "约他一战" or "约她一战"));
    }
}
