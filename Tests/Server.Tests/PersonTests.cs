/*
 * Checks what one player learns of another and what passes between them: cards, presents,
 * invitations, friendship and names on the slate. Begin provides two guests, 甲 as one and 乙 as
 * other, on whom the tests build. What the server tells is read as JSON through CardOf and Enter;
 * where the wording matters, a whole game is played by a third person through PlayApart and its
 * windows are read.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>How players see each other, and how they bring each other along.</summary>
public sealed class PersonTests : WorldTests
{
    Visitor one = null!, other = null!;

    /// <summary>
    /// The tuple is evaluated from left to right, so 甲 is always registered before 乙. The rule
    /// about referrers below depends on who came first.
    /// </summary>
    protected override async Task Begin() => (one, other) = (await world.Guest("甲"), await world.Guest("乙"));

    [Fact]
    public async Task One_sees_who_somebody_is_and_not_what_he_has()
    {
        var seen = JObject.Parse(await one.CardOf(other.Ticket!.id))["pd"]!;
        Assert.Equal(("乙", 4), ((string?)seen["Name"], seen["m_dicPD_BagWG"]!.Count()));
        Assert.Null(seen["m_uTongQian"]);
        // The goods may be missing or empty; both tell the stranger nothing.
        Assert.Empty(seen["m_dicGoodsNum"] ?? new JObject());
        Assert.Contains("没有人应", await one.CardOf(999));
        // The account exists but has no companion called 丙, which is answered like an unknown
        // account.
        Assert.Contains("没有人应", await one.CardOf(other.Ticket.id, "丙"));
    }

    [Fact]
    public async Task A_friends_wife_is_a_woman_and_a_stranger_doesnt_take_the_place_of_ones_own()
    {
        await world.Change("乙", who =>
        {
            // The companion needs both entries: the person in the save, and her name in a place of
            // 乙's team.
            who.Save.m_dicPD_SD["姚半晴"] = world.Rules.Family.Person("姚半晴", 24);
            who.Person.m_dicPD_DW["1"] = new() { n = "姚半晴" };
        });
        using var game = await world.PlayApart("丙");
        string Read(string companion)
        {
            game.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(other.Ticket!.id, companion, isJB: false));
            Playing.Until(game, () => CharacterManage.GI().getTopWin() != null);
            string told = game.Cards.getTopWin()!.m_oLabel.Text;
            // Closes the window after reading it. Otherwise the next Until would be content with
            // the old one and its text.
            game.Run(game.Cards.RemoveAllCharacterWin);
            return told;
        }
        Assert.Contains("\n她看起来", Read("姚半晴"));

        game.Run(() =>
        {
            // The reader's own wife has the same name as the stranger whose card is opened next.
            ManageSave.GI().getPD_SD()["乙"] = new() { n = "乙", e = PD_SD_E.PD_Wife };
            game.Cards.MeetFamily();
        });
        string own = game.Cards.getDByName("乙")!.explain!;
        Assert.DoesNotContain(own, Read(""));
        // The stranger's card must neither borrow the wife's description nor overwrite it.
        Assert.Equal(own, game.Cards.getDByName("乙")!.explain);
    }

    [Fact]
    public async Task On_ones_own_card_one_reads_what_others_say()
    {
        using var game = await world.PlayApart("丙");
        string Read(string who)
        {
            // One's own number comes from the running game, since 丙 isn't one of the two guests
            // kept in fields.
            game.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(who == "丙" ? G_Fun.String2Int(Manage.GI().m_sID) : other.Ticket!.id, "", isJB: false));
            Playing.Until(game, () => CharacterManage.GI().getTopWin() != null);
            string told = game.Cards.getTopWin()!.m_oLabel.Text;
            game.Run(game.Cards.RemoveAllCharacterWin);
            return told;
        }
        Assert.StartsWith("有人跟新来的说起你：“丙", Read("丙"));
        Assert.StartsWith("乙", Read("乙"));
    }

    [Theory]
    [InlineData(7, 0)] // he has seen himself come into another realm
    [InlineData(545, 0)]
    [InlineData(545, 3)] // they are gone by now
    public async Task Whoever_practises_or_sleeps_is_seen_as_he_finds_himself(int minutes, int pills)
    {
        await world.Change("乙", who => who.Person.addGoods4Bag("淬体丹", pills));
        world.Pass(TimeSpan.FromMinutes(minutes));
        var seen = JObject.Parse(await one.CardOf(other.Ticket!.id))["pd"]!;
        // Asked after the card was fetched, so that the card can't owe anything to 乙 having looked
        // at himself.
        var told = await other.Ask(WorldMessages.Base, new());
        // Something must be under way, or the sums below would agree without proving anything.
        Assert.True(told.begun > 1);
        // What he has begun but not yet been credited with counts for the stranger too. Only the
        // sums are compared, as pills decide how much goes to body or spirit.
        Assert.Equal(told.b + told.x + told.begun, (double)seen["m_uBodyExp"]! + (double)seen["m_uXiuZhenExp"]!, precision: 6);
    }

    [Theory]
    [InlineData("甲", "奇缘石", 2, true)]
    [InlineData("丙", "奇缘石", 2, false)]
    [InlineData("甲", "金山", 2, false)]
    [InlineData("甲", "奇缘石", -2, false)]
    [InlineData("甲", "奇缘石", double.NaN, false)]
    [InlineData("甲", "奇缘石", 1e300, false)]
    [InlineData("甲", "炼丹规则", 1, false)] // that only explains how one brews
    public async Task Whoever_looks_after_the_server_can_make_presents(string name, string goods, double number, bool arrives)
    {
        Assert.Equal(arrives, await world.Server.Give(name, goods, number));
        // A refused present leaves no entry at all, not one with zero. With 丙, whom nobody has
        // registered, this shows that it didn't go to 甲 instead.
        Assert.Equal(arrives ? number : null, (double?)JObject.Parse(await one.Enter()).SelectToken($"m_oPlayer.m_dicGoodsNum.{goods}.num"));
        Assert.Equal(arrives, one.Heard.Any(msg => msg.eTag == WS_Enum.WS_GM_Add_Gift));
    }

    [Fact]
    public async Task Whoever_was_away_reads_that_he_was_given_something()
    {
        // After the restart nobody is connected, so the present can't be announced on a line and
        // has to wait among the system's words.
        await world.Restart();
        Assert.True(await world.Server.Give("甲", "奇缘石", 2));
        one = await world.Visitor("甲");
        await one.Come();
        await one.Enter();
        Assert.Contains("【奇缘石】×2", Assert.Single((await one.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h).c);
    }

    [Fact]
    public async Task An_invitation_pays_both_once()
    {
        string code = (await one.Ask(GiftMessages.Invitation)).yqm!;
        Assert.Equal(code, (await one.Ask(GiftMessages.Invitation)).yqm);
        // Nobody can invite himself.
        Assert.False((await one.Ask(GiftMessages.Invited, new() { yqm = code })).isSuc);
        Assert.True((await other.Ask(GiftMessages.Invited, new() { yqm = code })).isSuc);
        Assert.DoesNotContain(other.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushGoods4Game && msg.data!.Contains("isShowC")); // it is said in words: twice would read like twice as much
        Assert.StartsWith("你们早就是好友了", (await other.Ask(GiftMessages.Invited, new() { yqm = code })).tips);
        string back = (await other.Ask(GiftMessages.Invitation)).yqm!;
        Assert.False((await one.Ask(GiftMessages.Invited, new() { yqm = back })).isSuc); // each leading the other would pay both twice
        Assert.True(Assert.Single((await one.Ask(FriendMessages.Friends, new() { page = 1 })).list).msgC.isChuShi); // they are friends now
        string slip = (await one.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        Assert.True((await other.Ask(FriendMessages.Guide, new() { jym = slip })).isSuc); // and may still be master and pupil
        Assert.True(Assert.Single((await other.Ask(FriendMessages.Friends, new() { page = 1 })).list).msgC is { isShiFu: true, isChuShi: false });
        // Both have 50 at the end, after a code used twice and one tried in return; a second
        // payment would show here.
        foreach (var guest in (Visitor[])[one, other])
            Assert.Equal(50, (int)JObject.Parse(await guest.Enter()).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num")!);
    }

    [Fact]
    public async Task A_second_invitation_brings_a_friend_and_no_present()
    {
        var third = await world.Guest("丙");
        // The order matters: 乙's invitation is the first that 甲 accepts, and 丙's comes too late
        // for a present.
        foreach (var host in (Visitor[])[other, third])
            Assert.True((await one.Ask(GiftMessages.Invited, new() { yqm = (await host.Ask(GiftMessages.Invitation)).yqm })).isSuc);
        Assert.Equal(2, (await one.Ask(FriendMessages.Friends, new() { page = 1 })).list.Count);
        // Without a present 丙 has 30. The 50 in the test before therefore hold 20 for the
        // invitation.
        Assert.Equal(30, (int)JObject.Parse(await third.Enter()).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num")!);
    }

    [Fact]
    public async Task A_word_on_the_slate_belongs_to_one_account_and_is_proved_by_its_line()
    {
        // Too long, not Chinese, and empty: each gets the same hint.
        foreach (string word in (string[])["四个字呢", "Amy", ""])
            Assert.Contains("汉字，三个以内", (await one.Ask(BindingMessages.Code, new() { phone = word })).tips);
        // The code is told in a sentence and read by joining its digits, so that sentence may hold
        // no other number.
        int code = int.Parse(string.Concat((await one.Ask(BindingMessages.Code, new() { phone = "葱" })).said.Where(char.IsAsciiDigit)));
        Assert.False((await one.Ask(BindingMessages.Phone, new() { phone = "葱", yzm = code + 1 })).isSuc);
        Assert.False((await one.Ask(BindingMessages.Phone, new() { phone = "蒜", yzm = code })).isSuc);
        Assert.False((await one.Ask(BindingMessages.Phone, new() { phone = "葱", yzm = code, tj_id = other.Ticket!.id })).isSuc); // he came later
        // The same word and code as above, without the referrer. It works after three failures, so
        // a wrong try doesn't use up the code.
        Assert.True((await one.Ask(BindingMessages.Phone, new() { phone = "葱", yzm = code })).isSuc);
        Assert.False((await other.Ask(BindingMessages.Code, new() { phone = "葱" })).isSuc);
        // The other way round it is allowed, because 甲 was there before 乙.
        Assert.True((await other.Ask(BindingMessages.Referrer, new() { tj_id = one.Ticket!.id })).isSuc);
    }
}
