/*
 * Follows a player from his first entry through rest, action points and practice, on the world
 * that WorldTests provides. Time moves by world.Pass instead of waiting, world.Change reaches into
 * the character on the server, and the guest's requests show what his game is told. Asking for
 * WorldMessages.Base settles the practice done so far and reports it, so the number and order of
 * these requests belong to what is tested.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Coming into the world above, and living there.</summary>
public sealed class HomeTests : WorldTests
{
    /// <summary>A field of the player in a save's text.</summary>
    static JToken? Of(string save, string path) => JObject.Parse(save).SelectToken("m_oPlayer." + path);

    [Fact]
    public async Task Everybody_begins_with_a_name_some_stones_and_a_few_arts_and_finds_them_again()
    {
        var guest = await world.Guest("白案板");
        string save = await guest.Enter();
        // A field missing from the save becomes null here and fails the comparison, rather than
        // throwing.
        Assert.Equal(("白案板", 30, 5000, 24),
            ((string?)Of(save, "Name"), (int?)Of(save, "m_dicGoodsNum.灵石.num"), (int?)Of(save, "m_uTongQian"), (int?)Of(save, "m_uXingDongLi")));
        Assert.Equal(["基础内功", "基础心法", "劈柴直拳", "揭盖放汽"], Of(save, "m_dicPD_BagWG")!.SelectTokens("$..lsName").Select(name => (string?)name));
        Assert.Equal(((int)SaveDataE.YueKa_FS, guest.Ticket!.id), ((int)JObject.Parse(save)["sd_type"]!, (int)JObject.Parse(save)["db_id"]!));

        await world.Restart();
        // Comes back with the ticket of the first visit and without a login. No time has passed on
        // the world's clock, so the whole text of the save must be the same after the restart.
        using var back = new Visitor(world.Settings) { Ticket = guest.Ticket };
        for (int i = 0; i < 20; i++) back.NextTag();
        await back.Come();
        Assert.Equal(save, await back.Enter());
    }

    [Fact]
    public async Task Who_went_to_bed_with_bruises_gets_up_well()
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who => who.Person.m_uPD_NowHP = 7);
        world.Pass(TimeSpan.FromHours(1));
        Assert.Equal(7, (int?)Of(await guest.Enter(), "m_uPD_NowHP"));
        world.Pass(TimeSpan.FromHours(8));
        // An hour away leaves the 7 as it was, eight more heal him. Well is written as -1, and a
        // save without the field counts as the same.
        Assert.Equal(-1, (int?)Of(await guest.Enter(), "m_uPD_NowHP") ?? -1);
    }

    [Fact]
    public async Task Action_points_come_back_before_his_eyes()
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who => who.Person.m_uXingDongLi = 3);
        // Goes through everything heard so far at each call, so the lists below hold the tellings
        // from the beginning, not just the newest.
        List<double> Told() => [.. guest.Heard.Where(msg => msg.eTag == ValueMessages.Points.Code).Select(msg => G_Fun.getObFromJosn<WS_FreeFlushXDL_RC>(msg.data!)!.now)];
        await guest.Ask(WorldMessages.Base, new());
        Assert.Empty(Told());
        world.Pass(TimeSpan.FromMinutes(30));
        await guest.Ask(WorldMessages.Base, new());
        world.Pass(TimeSpan.FromMinutes(1));
        await guest.Ask(WorldMessages.Base, new());
        // From 3 points, the half hour brings the fourth, and it must be told once by minute 31,
        // though he asked twice. The next half hour brings the fifth.
        Assert.Equal([4], Told());
        world.Pass(TimeSpan.FromMinutes(30));
        Assert.Equal(5, (double?)Of(await guest.Enter(), "m_uXingDongLi")); // whoever comes in knows them
        await guest.Ask(WorldMessages.Base, new());
        // Accepts [4] as well as [4, 5], but neither a repeated nor a skipped value.
        Assert.Equal(new double[] { 4, 5 }.Take(Told().Count), Told()); // the world may have told him first, and then says nothing more
    }

    [Fact]
    public async Task Whoever_stays_up_late_sees_the_new_day_begin()
    {
        using var session = await world.PlayApart("甲");
        string yesterday = "";
        // Keeps the label of the old day and uses up the chats in one step. The wait below needs
        // both to change, the label and the count.
        session.Run(() => (yesterday, Manage.GI().m_uChatTimes) = (StateTime.GI()!.m_oFengShuiL.Text, 0)); // he has said everything
        world.Pass(TimeSpan.FromHours(12));
        // The tick is called by hand, so the new day doesn't depend on when the server would next
        // come to it. He sends no request himself.
        await world.Rules.Do(world.Rules.Tick);
        Playing.Until(session, () => Manage.GI().m_uChatTimes > 0 && StateTime.GI()!.m_oFengShuiL.Text != yesterday);
    }

    [Fact]
    public async Task Action_points_that_came_before_a_refusal_are_told_all_the_same()
    {
        var guest = await world.Guest("甲");
        await world.Change("甲", who => who.Person.m_uXingDongLi = 3);
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" })).isSuc);
        double left = 0;
        // Read after entering, so the test needn't know what the dungeon costs.
        await world.Change("甲", who => left = who.Person.m_uXingDongLi);
        int heard = guest.Heard.Count;
        world.Pass(TimeSpan.FromMinutes(30));
        Assert.True((await guest.Ask(DungeonMessages.Sweeps)).isSuc);
        // The half hour has brought a point by now, and this request fails. If the telling were
        // lost with the refusal, he would not hear of left + 1 below; messages from before the
        // half hour are skipped by their count.
        Assert.False((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "1000" })).isSuc); // he had already turned to go
        world.Pass(TimeSpan.FromMinutes(1));
        await guest.Ask(WorldMessages.Base, new());
        Assert.Equal([left + 1], guest.Heard.Skip(heard).Where(msg => msg.eTag == ValueMessages.Points.Code)
            .Select(msg => G_Fun.getObFromJosn<WS_FreeFlushXDL_RC>(msg.data!)!.now));
    }

    [Fact]
    public void A_window_that_stood_still_shows_the_date_of_the_others_again()
    {
        using var session = world.Play("甲");
        world.Pass(TimeSpan.FromHours(10));
        // The test asks for nothing after the leap of ten hours: the session must catch up by
        // itself while this waits.
        Playing.Until(session, () => TimeManage.Today > 300);
    }

    [Fact]
    public async Task Without_a_name_nobody_comes_up()
    {
        var visitor = await world.Visitor("甲");
        await visitor.Come();
        // The request carries no name, and the refusal must say so.
        Assert.Equal("请先取个名字。", (await visitor.Ask(WorldMessages.NewAncestor, new())).tips);
    }

    /// <summary>
    /// A cycle lasts ten minutes and broken ones don't count: 9 minutes give 0, 60 give 6. The 100
    /// hours of the last row are cut to 72, which makes 432 cycles.
    /// </summary>
    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(60, 6)]
    [InlineData(100 * 60, 72 * 6)] // who stays away for long has practised three days
    public async Task Practice_goes_on_while_nobody_watches(int minutes, int cycles)
    {
        var guest = await world.Guest("甲");
        world.Pass(TimeSpan.FromMinutes(minutes));
        var first = await guest.Ask(WorldMessages.Base, new());
        world.Pass(TimeSpan.FromMinutes(10));
        // Ten more minutes complete exactly one cycle, also after the first row, where 9 + 10 =
        // 19. It serves as the measure, so the test holds no amount of its own.
        double cycle = (await guest.Ask(WorldMessages.Base, new())).add;
        Assert.True(cycle > 0);
        Assert.Equal(cycles * cycle, first.add);
        Assert.Equal("心法", first.m_sLast);
    }

    /// <summary>
    /// An hour has six cycles, with one pill for each while there is room. With room for 10,000 six
    /// are gone and 4 left; with room for 1 the first pill fills him and 9 stay; without room he
    /// keeps the 10.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 9)]
    [InlineData(10_000, 4)]
    public async Task Whoever_is_full_swallows_no_more_pills(int room, int left)
    {
        const string pill = "养气丹";
        var guest = await world.Guest("甲");
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(pill, 10);
            // Sets his experience just so far below the upper end of the stage that the given room
            // is left.
            who.Person.XiuZhenExp = XiuLianJingJie.GI().getCanToJJ(0).to - room;
        });
        world.Pass(TimeSpan.FromHours(1));
        await guest.Ask(WorldMessages.Base, new());
        await world.Change("甲", who => Assert.Equal(left, who.Person.getGoodNum(pill)));
    }

    [Fact]
    public async Task Companions_practise_as_well_and_stay_within_his_realm()
    {
        var guest = await world.Guest("甲");
        double most = 0;
        await world.Change("甲", who =>
        {
            foreach (string name in (string[])["阿青", "阿白"])
            {
                who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 30);
                Assert.True(who.Person.AddDW(-1, true, name));
            }
            who.Person.m_sLastXiuLian = "内功";
            most = XiuLianJingJie.GI().getD((int)who.Person.BodyExp, JJEnum.炼体).to;
            // One below the limit, so that a cycle worth more than 1 must be cut. 阿青 has more room
            // and shows what a full cycle gives.
            who.Save.m_dicPD_SD["阿白"].m_body = most - 1;
        });
        world.Pass(TimeSpan.FromMinutes(10));
        var told = (await guest.Ask(WorldMessages.Base, new())).list_dw_sd.ToDictionary(one => one.n);
        Assert.True(told["阿青"] is { add_b: > 1, add_x: 0 });
        // 内功 trains the body alone, hence no add_x above. 阿白 gets the 1 that was missing and stops
        // at the limit.
        Assert.Equal((1, most), (told["阿白"].add_b, told["阿白"].b));

        world.Pass(TimeSpan.FromMinutes(10));
        await guest.Ask(WorldMessages.Practise, new() { m_sLast = "心法" });
        await world.Change("甲", who => who.Save.m_dicPD_SD["阿青"].m_body = 700); // he was paid for before anybody told of his practice
        world.Pass(TimeSpan.FromMinutes(10));
        // The answer tells of two stretches: body from the ten minutes before the change, and the
        // other value from the ten after. The body was already paid at the change, so b must still
        // be the 700 set since; adding add_b again while telling would raise it.
        Assert.True((await guest.Ask(WorldMessages.Base, new())).list_dw_sd.Single(one => one.n == "阿青") is { b: 700, add_b: > 0, add_x: > 0 });
    }

    [Fact]
    public async Task A_change_of_method_pays_the_old_one_first()
    {
        var guest = await world.Guest("甲");
        var before = await guest.Ask(WorldMessages.Base, new());
        world.Pass(TimeSpan.FromMinutes(10));
        Assert.True((await guest.Ask(WorldMessages.Practise, new() { m_sLast = "内功" })).isSuc);
        var paid = await guest.Ask(WorldMessages.Base, new()); // it tells of the old method once
        // The gain goes to x, which belongs to the old method, and b stays, though 内功 is already
        // chosen. The next answer names the new method and has nothing left to pay.
        Assert.True(paid is { add: > 0, m_sLast: "心法" } && paid.x == before.x + paid.add && paid.b == before.b);
        Assert.True(await guest.Ask(WorldMessages.Base, new()) is { add: 0, m_sLast: "内功" });

        world.Pass(TimeSpan.FromMinutes(5)); // his game has shown him half of it
        await guest.Ask(WorldMessages.Practise, new() { m_sLast = "心法" });
        var half = await guest.Ask(WorldMessages.Base, new());
        // A change pays even a broken cycle: five minutes of 内功 raise b, and x stays.
        Assert.True(half.add > 0 && half.b == paid.b + half.add && half.x == paid.x);
        world.Pass(TimeSpan.FromMinutes(9));
        // The count began anew with the change. Had the five minutes been kept, 5 + 9 = 14 would
        // fill a cycle and pay again.
        Assert.Equal(0, (await guest.Ask(WorldMessages.Base, new())).add); // and that half isn't paid twice
        Assert.False((await guest.Ask(WorldMessages.Practise, new() { m_sLast = "睡觉" })).isSuc);
    }
}
