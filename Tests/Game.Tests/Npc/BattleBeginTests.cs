/*
 * Checks who stands on which side when a battle is set up, and what its end does to people, menus
 * and the log. Most tests build a record with Manage4Battle.Set and look at its fighters, or let
 * MB_InitAction.Finish play it to the end as a rehearsal. The others go through Manage.ShowBattle,
 * which also writes back wounds and follows the menu node of the outcome. The constructor puts one
 * player into both ManagePerson and the save; tests change his experience to decide who wins.
 */
namespace Varnok.Tests;

/// <summary>Who fights when a card begins a battle, and what the end leaves.</summary>
public sealed class BattleBeginTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly M_PData player = new() { Name = "秦天", m_bIsPlayer = true, m_uBodyExp = 2000, m_uXiuZhenExp = 2000 };

    public BattleBeginTests()
    {
        // Turned off before the game starts, so that nothing of these tests is saved.
        session.KV.bIsSaveData = false;
        session.StartGame();
        // A fixed seed makes the draws repeatable, on which the range of victories further down
        // depends.
        session.Randoms.Seed = 1;
        player.initWG(true);
        ManagePerson.GI().m_oPlayerPD = player;
        // The save holds the same object as ManagePerson, so a change to the player shows in both.
        ManageSave.GI().SetSD(new SaveData { m_oPlayer = player });
    }

    public void Dispose() => session.Dispose();

    void Party(params string[] names)
    {
        // Places in the party are numbered from "1", not from 0.
        for (var i = 0; i < names.Length; i++) player.AddDW((i + 1).ToString(), -1, names[i]);
    }

    /// <summary>
    /// An empty own gives nobody, because empty entries are removed. An empty others would give one
    /// person without a name, so it needs at least one.
    /// </summary>
    static List<CharacterBattleData> People(string others, string own = "") =>
    [
        .. others.Split(' ').Select(name => new CharacterBattleData { name = name }),
        .. own.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => new CharacterBattleData { name = name, isPlayerTeam = true }),
    ];

    /// <summary>
    /// A side has three places. In 战斗 the player and his party come first, so 红土马 finds no room in
    /// the second row. 请教 leaves the party at home but takes whoever joins. In 被攻击 even the player
    /// is absent.
    /// </summary>
    [Theory]
    [InlineData("战斗", "井婆", "", "秦天 鼾雷 背炭猿 | 井婆")]                        // three of four, with a word about it
    [InlineData("战斗", "井婆 绞丝蟹", "红土马", "秦天 鼾雷 背炭猿 | 井婆 绞丝蟹")]
    [InlineData("请教", "井婆", "红土马", "秦天 红土马 | 井婆")]
    [InlineData("被攻击", "井婆", "红土马 竹啼子", "红土马 竹啼子 | 井婆")]              // those who defend, and nobody else
    [InlineData("战斗", "鼾雷 井婆", "", "秦天 背炭猿 换羽人 | 鼾雷 井婆")]            // nobody stands on both sides
    [InlineData("战斗", "井婆 谁也不是", "", "秦天 鼾雷 背炭猿 | 井婆")]               // a name that nobody bears
    public void Each_kind_of_battle_has_its_people(string type, string others, string joining, string expected)
    {
        Party("鼾雷", "背炭猿", "换羽人");
        // A lookup gives an empty sequence for a side without fighters, where a dictionary would
        // throw.
        var fighters = Manage4Battle.Set(player, People(others, joining), type, "").m_aryRunRoleD.ToLookup(fighter => fighter.m_bIsLeft, fighter => fighter.name);
        Assert.Equal(expected, string.Join(' ', fighters[true]) + " | " + string.Join(' ', fighters[false]));
    }

    /// <summary>
    /// The attack costs 5 points: exactly 5 are enough, 4 are not.
    /// </summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(4, true)]
    public void Whoever_is_too_tired_to_attack_a_city_above_sees_so_beside_those_who_hold_it(int points, bool isTooTired)
    {
        using var above = Session.Open(world: World.Above);
        above.KV.bIsSaveData = false;
        above.StartGame();
        New.Player().m_uXingDongLi = points;
        above.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        var city = above.Cards.ShowCharacterWin(new() { name = "查看此地" }, _cbd: new PostCB_Data { listCBD = People("井婆"), resultTo = "10007" }, type: CW_TypeEnum.驻守)!;
        var attack = city.Buttons.Single(button => button.Text == "战斗");
        // The answer stays on the card with its price and is merely marked as out of reach, so
        // Single finds it in both rows.
        Assert.Equal(("5行动力", isTooTired), (attack.Price, attack.IsOutOfReach));
    }

    [Fact]
    public void A_companion_who_promised_to_come_stands_there_once()
    {
        // 鼾雷 is in the party and among those who join. He must take one place, which leaves the
        // third to 红土马.
        Party("鼾雷");
        var own = Manage4Battle.Set(player, People("井婆", "鼾雷 红土马"), "战斗", "").m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft);
        Assert.Equal(["秦天", "鼾雷", "红土马"], own.Select(fighter => fighter.name));
    }

    /// <summary>
    /// A guest in 战斗 starts with fActionV at 1; one who defends in 被攻击 does not get this start.
    /// </summary>
    [Theory]
    [InlineData("战斗", true)]
    [InlineData("被攻击", false)] // it is their own fight, and not a favour
    public void Whoever_joins_for_this_once_strikes_before_he_can_fall(string type, bool isFirst)
    {
        var guest = Manage4Battle.Set(player, People("井婆", "红土马"), type, "").m_aryRunRoleD.Single(fighter => fighter.name == "红土马");
        Assert.Equal(isFirst, guest.fActionV == 1);
    }

    /// <summary>
    /// Rows without names have an empty party. Alone in 战斗 there is room, so the advice mentions
    /// another person. With two companions the three places are full, and in 请教 companions do not
    /// count, so just training is advised.
    /// </summary>
    [Theory]
    [InlineData("战斗", "力气还不够。多练几天，或者多叫一个人。")]
    [InlineData("战斗", "力气还不够。得多练几天。", "鼾雷", "背炭猿")]
    [InlineData("请教", "力气还不够。得多练几天。")]
    public void Whoever_loses_is_told_to_bring_somebody_only_where_there_is_room_for_him(string type, string lesson, params string[] party)
    {
        Party(party);
        // Weak enough to lose for certain, since a lesson is wanted here.
        player.m_uBodyExp = player.m_uXiuZhenExp = 50;
        var record = Manage4Battle.Set(player, People("炼虚雷劫9"), type, "");
        new MB_InitAction(record, isRehearsal: true).Finish();
        Assert.Equal(lesson, BattleLesson.Of(record, isLeft: true));
    }

    [Fact]
    public void Nobody_to_fight_is_no_fight()
    {
        // The name belongs to nobody, so the other side stays empty and no battle may open; the
        // player reads why.
        Manage.GI().ShowBattle(People("谁也不是"), "战斗", "", "", "", isFastBattle: false);
        Assert.False(Manage.GI().isShowBattle());
        Assert.Equal("人没有到齐，这一仗打不起来。", UIManage.GI().LastCenterText);
    }

    [Theory]
    [InlineData(200)]
    [InlineData(2000)]
    [InlineData(60000)]
    public void Two_strangers_are_neither_too_strong_nor_too_weak(int experience)
    {
        player.m_uBodyExp = player.m_uXiuZhenExp = experience;
        var won = 0;
        for (var i = 0; i < 100; i++)
        {
            // An empty list of opponents makes Set draw strangers: two on the other side, with
            // different names.
            var record = Manage4Battle.Set(player, [], "战斗", "");
            Assert.Equal(2, record.m_aryRunRoleD.Where(fighter => !fighter.m_bIsLeft).DistinctBy(fighter => fighter.name).Count());
            new MB_InitAction(record, isRehearsal: true).Finish();
            if (record.isLeftWin) won++;
        }
        // Both ends count: between 45 and 85 victories in 100 battles, at low, middle and high
        // experience alike. A change to the drawing or to the strength of strangers shows here
        // first.
        Assert.InRange(won, 45, 85);
    }

    [Theory]
    [InlineData("老井", "井")]
    [InlineData("万年雪窖", "雪窖")]
    public void Strangers_are_at_home_where_they_are_met(string place, string home)
    {
        // Kin are those with a home that occurs in the expected text. For 万年雪窖 that text is 雪窖, so
        // whoever is drawn there must have a home found in it.
        var kin = Manage.getTable<Strangers.StrangerD>("Battle/config_strangers.json").data.Values.Where(one => one.home.Any(home.Contains)).Select(one => one.name);
        for (var i = 0; i < 20; i++) Assert.All(Strangers.GI().Draw(1, 500, place), one => Assert.Contains(one.getName(), kin));
    }

    [Fact]
    public void People_of_the_save_fight_and_keep_their_wounds()
    {
        var disciple = new M_PData { Name = "韩雪", m_uBodyExp = 500, m_uXiuZhenExp = 500 };
        ManageSave.GI().getSaveData().m_dicPD["韩雪"] = disciple;
        // The friend is kept in another list than the disciple and stores his health in nowSD_HP.
        // The battle must begin with the stored 600 and 700, not with full health.
        var friend = new PD_SD { n = "阿飞", m_body = 3000, m_uXiuZhen = 3000, nowSD_HP = 700 };
        ManageSave.GI().getPD_SD()["阿飞"] = friend;
        Party("阿飞");
        player.m_uPD_NowHP = 600;
        Manage.GI().ShowBattle(People("韩雪"), "战斗", "", "", "", isFastBattle: false);
        var fight = ManagerBattle.GI().getFirstIA()!;
        Assert.Equal([600, 700], fight.m_ary_L_GO.Select(fighter => fighter.getD().hp));
        // Finish already writes the wounds back, while the battle is still shown. Fighters are
        // found by name, side and place, as in 秦天_l_0.
        fight.Finish();
        Assert.Equal((0, player.m_uPD_NowHP), (disciple.m_uPD_NowHP, fight.getBR("秦天_l_0")!.getD().hp));
        Assert.Equal(friend.nowSD_HP, fight.getBR("阿飞_l_1")!.getD().hp);

        // Closing the battle is a step of its own: it turns the disciple's 0 into -1.
        ManagerBattle.GI().BattleEndClick();
        Assert.False(Manage.GI().isShowBattle());
        Assert.Equal(-1, disciple.m_uPD_NowHP); // the beaten recover
    }

    /// <summary>
    /// battleEndTo names the nodes for victory, for defeat and a third with a condition. The mark
    /// 副本_留过饭 replaces 赢了 by 还记得 after a victory, but a defeat still leads to 输了.
    /// </summary>
    [Theory]
    [InlineData(9000, "赢了")]
    [InlineData(20, "输了")]
    [InlineData(9000, "还记得", "副本_留过饭")]
    [InlineData(20, "输了", "副本_留过饭")]
    public void The_end_leads_to_the_node_of_its_outcome(int experience, string said, params string[] remembered)
    {
        foreach (var mark in remembered) ManageCharacterAction.AddFuBenCondi(mark);
        player.m_uBodyExp = player.m_uXiuZhenExp = experience;
        foreach (var (id, words) in new[] { ("w", "赢了"), ("l", "输了") })
            ManageCharacterAction.GI().m_oData.data[id] = new() { id = id, speakText = [words], rewardName = ["灵草"], rewardNum = [2] };
        ManageCharacterAction.GI().m_oData.data["r"] =
            new() { id = "r", priorityName = ["副本_留过饭"], speakText = ["还记得"], rewardName = ["灵草"], rewardNum = [2] };
        var fighters = People("井婆");
        fighters[0].m_oData = new() { battleEndTo = ["w", "l", "r"] };
        Manage.GI().ShowBattle(fighters, "战斗", "", "", "", isFastBattle: true);
        Assert.Contains(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains("井婆：" + said));
        // The three nodes give two 灵草 apiece, so a total of 2 proves that one node ran, and ran
        // once.
        Assert.Equal(2, player.getGoodNum("灵草"));
        // Holds for the defeats too: the player is not left at 0 when the battle is over.
        Assert.NotEqual(0, player.m_uPD_NowHP);
    }

    [Theory]
    [InlineData(true, "厉害厉害，我甘拜下风。")]
    [InlineData(false, "承让，承让。")]
    public void Whoever_still_stands_when_the_time_of_a_bout_is_over_knows_who_has_won_it(bool isWon, string said)
    {
        // The outcome is handed to End directly, so no battle is played and nobody has to be
        // beaten for the words to differ.
        session.Keywords.Battles.Find("请教")!.End(new(isWon, "", People("井婆")));
        Assert.Contains(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains("井婆：" + said));
    }
}
