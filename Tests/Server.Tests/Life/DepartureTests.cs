/*
 * Sends a player to another realm through the client's own windows and checks what arrives with
 * him. The path runs from RoomMa, where a world is joined, to YiJieChooseMa, where camp, talent
 * and goods are chosen, and from there through a confirmation into the new game. The tests press
 * callbacks inside game.Run and then poll with Playing.Until, because the server's answers come
 * later than the press. One test skips the windows and sends the departure message itself. Each
 * test opens a world of its own, so nothing carries over.
 */
namespace Varnok.Server.Tests;

/// <summary>From the window of the other realm to the first step in it, as a player goes.</summary>
public sealed class DepartureTests
{
    /// <summary>
    /// Last throws when no live window of the kind is left, so callers wait for IsOpen first or
    /// have just pressed what opens it.
    /// </summary>
    static T Open<T>(Session game) where T : Window => game.Stage.Windows.OfType<T>().Last(window => !window.IsDestroyed);

    static bool IsOpen<T>(Session game) where T : Window => game.Stage.Windows.OfType<T>().Any(window => !window.IsDestroyed);

    /// <summary>
    /// The pattern holds for a missing confirmation as well as for a destroyed one; a live one
    /// would mean that the departure had been let through.
    /// </summary>
    static void RefusesToGo(YiJieChooseMa departure, string why)
    {
        departure.m_oGoIn.cb!();
        Assert.Equal((why, true), (UIManage.GI().LastCenterText, ConfirmWin.GI() is not { IsDestroyed: false }));
    }

    [Fact]
    public async Task Somebody_packs_leaves_and_arrives_with_what_he_packed()
    {
        await using var world = await TestWorld.Open();
        await world.Guest("我");
        await world.Change("我", who => who.Person.addGoods4Bag("龙须糖", 30));
        using var game = world.Play("我");
        game.Run(UIManage.GI().ShowCreateRoomWin);
        Playing.Until(game, () => IsOpen<RoomMa>(game));
        game.Run(() =>
        {
            var rooms = Open<RoomMa>(game);
            var far = rooms.list_go.First(room => room.World.jj_idx == 4);
            far.m_oJoinC.cb!();
            Assert.False(IsOpen<YiJieChooseMa>(game)); // nobody goes who hasn't read the rules
            rooms.m_oGuiZe.cb!();
            far.m_oJoinC.cb!();
            var departure = Open<YiJieChooseMa>(game);
            // He owns 30, so it isn't his stock that turns 21 away. The refusal must leave the
            // choice empty; the 12 that follow are what he takes along.
            departure.AddSel("龙须糖", 21); // too much food
            Assert.Empty(departure.ChooseDic);
            departure.AddSel("龙须糖", 12);
            // Camp and talent are both missing here, yet only the camp is named: it is checked
            // first. With the camp chosen, the same press names the talent.
            RefusesToGo(departure, "请选择一个阵营。");
            departure.m_oXE_C.cb!();
            RefusesToGo(departure, "请先选择一个天赋。");
            departure.Role.ListO[1].cb!();
            departure.m_oGoIn.cb!();
            game.Stage.Step();
            ConfirmWin.GI()!.OK();
        });
        // Only these three together mean arrival; the person is read afterwards, so that he is the
        // one in the new realm.
        Playing.Until(game, () => ManageSave.GI().HasGame && ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1);
        game.Run(() =>
        {
            var player = ManagePerson.GI().m_oPlayerPD;
            // 12 of the 30 sweets were packed, and -1 belongs to the camp chosen with m_oXE_C.
            Assert.Equal((12, 24, -1), ((int)player.getGoodNum("龙须糖"), player.getXingDongLi(), Manage.GI().m_uZY));
            Session.MenuButtons.First(button => button.Name == "势力").cb!();
        });
        Playing.Until(game, () => IsOpen<YJ_ZhenYin>(game));
        game.Run(() => Open<YJ_ZhenYin>(game).listP[1].m_oC.cb!());
        // The list may still be null until the answer comes; the pattern then simply fails and the
        // wait goes on.
        Playing.Until(game, () => Open<YJ_ZhenYin>(game).OneZY_List is { Count: > 10 });
    }

    [Fact]
    public async Task No_baby_climbs_down_the_ladder_by_itself()
    {
        await using var world = await TestWorld.Open();
        var me = await world.Guest("我");
        await world.Change("我", who =>
        {
            foreach (var (name, age) in ((string, int)[])[("林小满", 12), ("林谷雨", 1)])
            {
                var child = who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, age);
                child.e = child.preE = PD_SD_E.PD_Son;
            }
        });
        int realm = (await me.Ask(RealmMessages.Worlds, new())).listR[0].id;
        // Both children are named in the message itself, so no window can sort out the
        // one-year-old beforehand.
        Assert.True((await me.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1, ChooseSonList = ["林小满", "林谷雨"] })).isSuc);
        var told = (await me.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.JiaZu })).list_h.ConvertAll(line => line.c!);
        // Single fails on none as well as on two, so each thing must be told exactly once; one
        // line may satisfy both checks.
        Assert.Single(told, line => line.Contains("林小满") && line.Contains("包袱"));
        Assert.Single(told, line => line.Contains("林小满") && line.Contains("林谷雨"));
    }

    [Fact]
    public async Task Whoever_goes_where_somebody_of_his_house_has_been_reads_nothing_that_was_said_to_that_one()
    {
        await using var world = await TestWorld.Open();
        await world.Guest("我");
        using var game = await world.PlayApart("我");
        // The setting takes the place of pressing m_oGuiZe; without it the join button opens no
        // departure window.
        game.Run(() => ManageSetting.GI().SetInt("LoadGuiZe", 1));
        Go();
        static List<WS_FreeGetChatListRC_One> Family() => ChatCache.GetChatMsg(ChatMode.JiaZu).m_oList;
        // Spoken on the server while he is the one character there; Single would throw if there
        // were a second.
        await world.Rules.Do(() => world.Rules.Happen(call =>
            world.Rules.Chat.AnnounceFamily(call, world.Rules.Characters.Here(world.Rules.Here.Single().Character)!, "老宅没守住。")));
        game.Run(() => ManageWS.WS_FreeGetChatList(ChatMode.JiaZu));
        // The line must first have reached this client's cache, or the empty cache at the end
        // would prove nothing.
        Playing.Until(game, () => Family().Count == 1);

        game.Run(() => Login4UserName.Choose(SeverInfo.GI().getDByID("1")!));
        Playing.Until(game, () => ManageSave.IsAncestor);
        bool hasLeft = false;
        // The second departure waits for the answer to this one, since the first character has to
        // be out of the realm before another goes.
        game.Run(() => RealmMessages.Leave.Ask(_ => hasLeft = true));
        Playing.Until(game, () => hasLeft);
        Go();
        game.Run(() => Assert.Empty(Family()));

        void Go()
        {
            game.Run(() => UIManage.GI().ShowCreateRoomWin());
            Playing.Until(game, () => IsOpen<RoomMa>(game));
            game.Run(() =>
            {
                Open<RoomMa>(game).list_go[0].m_oJoinC.cb!();
                var departure = Open<YiJieChooseMa>(game);
                departure.m_oZY_C.cb!();
                departure.Role.ListO[0].cb!();
                departure.m_oGoIn.cb!();
                game.Stage.Step();
                ConfirmWin.GI()!.OK();
            });
            Playing.Until(game, () => ManageSave.GI().HasGame && ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1);
        }
    }

    /// <summary>
    /// The first number picks the world by its jj_idx, the second value says whether the child goes
    /// in place of the player.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)] // the first world bears nothing from elsewhere
    [InlineData(2, true)]
    public async Task Whoever_arrives_is_as_strong_as_the_page_has_shown(int cap, bool isChild)
    {
        await using var world = await TestWorld.Open();
        await world.Guest("我");
        await world.Change("我", who =>
        {
            var child = who.Save.m_dicPD_SD["林小满"] = world.Rules.Family.Person("林小满", 12);
            child.e = child.preE = PD_SD_E.PD_Son;
            // The hat gives the child equipment from elsewhere, so that page and arrival would
            // differ if only one of them counted it.
            child.m_dicGoods["头盔"] = new() { baseN = "铁锅帽", Name = "铁锅帽", num = 1, lv = 1 };
        });
        using var game = world.Play("我");
        string health = "", qi = "";
        game.Run(() =>
        {
            ManageSetting.GI().SetInt("LoadGuiZe", 1);
            UIManage.GI().ShowCreateRoomWin();
        });
        Playing.Until(game, () => IsOpen<RoomMa>(game));
        game.Run(() =>
        {
            Open<RoomMa>(game).list_go.First(room => room.World.jj_idx == cap).m_oJoinC.cb!();
            var departure = Open<YiJieChooseMa>(game);
            if (isChild) departure.ListSonP[0].m_oC.cb!();
            departure.m_oZY_C.cb!();
            departure.Role.ListO[0].cb!();
            (health, qi) = (departure.Role.m_oHP_L.V.Text, departure.Role.m_oMP_L.V.Text);
            departure.m_oGoIn.cb!();
            game.Stage.Step();
            ConfirmWin.GI()!.OK();
        });
        Playing.Until(game, () => ManageSave.GI().HasGame && ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1);
        game.Run(() =>
        {
            // Health and qi were read as text before leaving, so the arrived values are put into
            // text too and must agree to the digit.
            var arrived = Calculate.getBRD_ByPData(ManagePerson.GI().m_oPlayerPD, isAddEquit: true);
            Assert.Equal((health, qi), ($"{arrived.max_hp}", $"{arrived.max_mp}"));
        });
    }
}
