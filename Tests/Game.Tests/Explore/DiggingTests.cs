/*
 * Checks digging with the shovel and the mining game: what they yield, what 行动力 they cost, and
 * whether they pay about as much as a day's work. Digging goes through GrubManage.Grub or Meet at
 * Heap. Mining opens its window with Start and is driven on by Session.Stage.Step. A piece in
 * koList takes a first click, which brings its Circle, and a second one once CanTap holds. The
 * labels in m_dicL count the catch, and ore reaches the bag when the round ends or a battle breaks
 * it off.
 */
namespace Varnok.Tests;

/// <summary>What lies under the ground: finds of the shovel, and ore.</summary>
public class DiggingTests : StoryFixture
{
    const string Heap = "乱石堆";

    [Fact]
    public void Everything_is_found_once_and_then_the_ground_is_empty()
    {
        Player.addGoods4Bag("洛阳铲", 500);
        var buried = ManageExplains.GI().getExplainByPlaceName(Heap)!.Where(thing => !thing.name.Contains("空白") && thing.AddKey != "铜钱").ToList();
        for (int i = 0; i < 400; i++)
        {
            // Filled up again before each dig, so that tiredness never cuts the 400 digs short.
            Player.setXingDongLi(3);
            GrubManage.Grub(Heap, "1");
        }
        Assert.All(buried, thing => Assert.Equal(1, Player.getGoodNum(thing.name)));
        // Half of 400 digs is 200 broken shovels; 50 either way are left to chance.
        Assert.InRange(500 - Player.getGoodNum("洛阳铲"), 150, 250); // every second dig breaks one
        Assert.Equal(0, Player.getLS_Num()); // nobody in the story takes stones
    }

    [Fact]
    public void Whoever_digs_until_he_is_tired_reads_what_he_found_before_night_falls()
    {
        Player.addGoods4Bag("洛阳铲", 100);
        Player.setXingDongLi(1);
        while (Player.getXingDongLi() > 0)
        {
            // Emptied before each dig, so that in the end Heard holds the words of the last one
            // alone, the dig that used up the 行动力.
            Heard = "";
            Meet(Heap, "用洛阳铲往下探");
        }
        Assert.Contains("你好像挖到了什么。", Heard);
        Assert.Equal("TimeEndClick", Session.Stage.Top?.GetType().Name);
    }

    /// <summary>Old money lies there again and again. Whoever digs for a day earns more than he pays for shovels, but no fortune.</summary>
    [Fact]
    public void Digging_feeds_somebody_as_a_day_s_work_does()
    {
        const int digsOfAPoint = 10, digsOfAShovel = 2, work = 6000;
        var lasting = ManageExplains.GI().getExplainByPlaceName(Heap)!.Where(thing => thing.AddKey == "铜钱" || GrubManage.IsNothing(thing)).ToList();
        // The mean find, weighted by rate: values of 0 and 100 at rates of 3 and 1 would give 100
        // / 4 = 25.
        double brought = lasting.Sum(thing => (double)thing.AddValue * thing.now_P_Rate) / lasting.Sum(thing => thing.now_P_Rate);
        double shovel = ManageCharacterAction.GI().m_oData.data.Values.First(answer => answer.rewardName?.Contains("洛阳铲") == true).costNum![0];
        // The price of a shovel is spread over two digs, and one point pays for ten. A mean find
        // of 500 with a shovel at 400 would leave (500 - 200) * 10 = 3000, which lies between 0
        // and 9000.
        Assert.InRange((brought - shovel / digsOfAShovel) * digsOfAPoint, 0, work * 1.5);
    }

    /// <summary>It takes quick fingers, and then pays no less than carrying coal.</summary>
    [Fact]
    public void Whoever_catches_all_ore_earns_as_much_as_a_day_s_work()
    {
        const int rounds = 200, work = 6000;
        // Each ore counts at what the market pays for one piece. The 200 rounds even out luck, and
        // their mean must lie between 6000 and 9000.
        double brought = Enumerable.Range(0, rounds).SelectMany(_ => FreeWK.getRandWK(skill: 0))
            .Sum(ore => ore.Value * MarketPrices.Paid(ManageExplains.GI().getExplainByName(ore.Key)!, 1, MarketTypeE.Normal));
        Assert.InRange(brought / rounds, work, work * 1.5);
    }

    /// <summary>What somebody learns at his sect pays up to the last level.</summary>
    [Theory]
    [InlineData(9, "白晶石")]
    [InlineData(40, "紫水晶")]
    [InlineData(59, "黑曜石")]
    [InlineData(100, "金红石")]
    public void The_better_the_miner_the_rarer_his_stones(int level, string best) =>
        Assert.Equal(best, Enumerable.Range(0, 100).SelectMany(_ => FreeWK.getRandWK(level).Keys).MaxBy(Enum.Parse<KuangE>));

    /// <summary>
    /// Opens the mine and begins a round. The caller sets 行动力 beforehand, since a round costs one
    /// point and doesn't begin without it.
    /// </summary>
    static KuangMa Start(Session session)
    {
        UIManage.GI().ShowWK_Win();
        session.Stage.Step();
        KuangMa.GI()!.m_oClickStart.Click();
        return KuangMa.GI()!;
    }

    [Fact]
    public void Who_catches_every_piece_takes_the_ore_home()
    {
        Player.setXingDongLi(2);
        var mine = Start(Session);
        int seen = 0;
        // Counts the pieces as they are added, because koList itself tells only which are there
        // now.
        mine.koList.CollectionChanged += (_, change) => seen += change.NewItems?.Count ?? 0;
        for (int step = 0; step < 60 * 60 && mine.IsRunning; step++)
        {
            Session.Stage.Step();
            // Goes through a copy, as a click may change koList and so break the loop. A piece is
            // clicked when it has no Circle yet, or when its Circle is not hit and can be tapped.
            foreach (var piece in mine.koList.ToList())
                if (piece.Circle is not { IsHit: true } && piece.Circle?.CanTap != false) piece.Button.Click();
        }
        Assert.False(mine.IsRunning);
        Assert.Equal(45, seen);
        Assert.Equal(1, Player.getXingDongLi());
        // A label reads like "铜矿x 5", so the part behind the space is the number.
        Assert.Equal(45, mine.m_dicL.Values.Sum(label => int.Parse(label.Text.Split(' ')[1])));
        Assert.Equal($"铜矿x {Player.getGoodNum("铜矿")}", mine.m_dicL["铜矿"].Text);
        Assert.Equal(0, Player.getGoodNum("石头")); // counted, not carried
    }

    [Fact]
    public void Whoever_turns_back_in_the_middle_is_asked_first()
    {
        Player.setXingDongLi(3);
        var mine = Start(Session);
        Session.Stage.Step();
        mine.CloseButton.Click();
        Session.Stage.Step();
        Assert.Contains("采到的都留在洞口", ConfirmWin.GI()!.m_oTitleL.Text);
        ConfirmWin.GI()!.OK();
        Assert.True(mine.IsDestroyed);
    }

    [Fact]
    public void The_mountain_waits_for_whoever_thinks_about_leaving()
    {
        Player.setXingDongLi(3);
        var mine = Start(Session);
        while (mine.koList.FirstOrDefault() is not { Size: 1 }) Session.Stage.Step();
        var (piece, left) = (mine.koList[0], mine.m_oNumL.Text);
        piece.Button.Click();
        mine.CloseButton.Click();
        // These 3600 steps pass while the question is open. The number in m_oNumL must not move,
        // and the piece must still be there for its second click.
        for (int step = 0; step < 60 * 60; step++) Session.Stage.Step();
        ConfirmWin.GI()!.m_oCancel.Click();
        Session.Stage.Step();
        Assert.Equal(left, mine.m_oNumL.Text);
        while (!piece.Circle!.CanTap) Session.Stage.Step();
        piece.Button.Click();
        while (!piece.IsDestroyed) Session.Stage.Step();
        Assert.Equal("1", mine.m_dicL[piece.getName()].Text.Split(' ')[1]);
    }

    [Fact]
    public void Whoever_is_called_to_a_duel_takes_home_what_he_has_caught()
    {
        Player.setXingDongLi(2);
        var mine = Start(Session);
        // Puts one ore into the catch without playing for it. The round is still running, so it is
        // the battle that has to bring it into the bag.
        mine.AddOne("铜矿");
        Manage.StartRunBattle(new());
        Assert.Equal((true, 1d), (mine.IsDestroyed, Player.getGoodNum("铜矿")));
    }

    [Fact]
    public void Hasty_fingers_catch_nothing()
    {
        Player.setXingDongLi(1);
        var mine = Start(Session);
        for (int step = 0; step < 60 * 60 && mine.IsRunning; step++)
        {
            Session.Stage.Step();
            // Clicks at every step without waiting for CanTap, so the second click comes too early
            // and no 铜矿 is gained.
            foreach (var piece in mine.koList.ToList()) piece.Button.Click();
        }
        Assert.Equal((false, 0d), (mine.IsRunning, Player.getGoodNum("铜矿")));
    }

    [Fact]
    public void Who_only_watches_gets_nothing_and_who_is_tired_may_not_begin()
    {
        Player.setXingDongLi(1);
        var mine = Start(Session);
        // The round runs out within these 2400 steps and has cost the only point. The start button
        // is then of no use, but a click on it still tells why.
        for (int step = 0; step < 60 * 40; step++) Session.Stage.Step();
        Assert.Equal((false, 0d), (mine.IsRunning, Player.getGoodNum("铜矿")));
        Assert.False(mine.m_oClickStart.IsOfUse);
        mine.m_oClickStart.Click();
        Session.Stage.Step();
        Assert.False(mine.IsRunning);
        Assert.Equal("行动力不足", UIManage.GI().LastCenterText);
    }
}
