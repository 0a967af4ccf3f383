/*
 * Weighs the chores of the world above against a player's experience: what a chore promises before
 * a breakthrough, whether one trains the body, and how much an hour of them brings. Each test case
 * starts the game on a session of its own, because xUnit builds the class anew for it and disposes
 * it afterwards. The last two tests read the table of GuaJiTask and count a chore as open when
 * experience lies within minExp and maxExp, both ends included.
 */
namespace Varnok.Tests;

/// <summary>Chores above are for those who have no strength left.</summary>
public sealed class ChoreTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(11_000, "守丹房", "奖励 22修真经验", "照长")]
    [InlineData(12_000, "守丹房", "需突破", "满了，等雷")]
    [InlineData(12_000, "抄经", "无奖励", "满了，等雷")] // nor will there be any behind it
    public void Whoever_waits_for_the_thunder_is_promised_no_experience(int experience, string name, string told, string practice)
    {
        session.StartGame();
        var player = New.Player();
        (player.m_uXiuZhenExp, player.m_sLastXiuLian) = (experience, "心法");
        player.initWG(isAddBag: true);
        var room = session.Stage.Add(new WoFangWin(new()));
        Assert.EndsWith(practice, room.m_oTaskName.Text);
        // At 11,000 the chore still promises 22; at 12,000 the same chore asks for a breakthrough
        // instead, while one without reward goes on saying so.
        Assert.Equal(told, new WoFangTaskOne(room, GuaJiTask.GI().getDByName(name)!, WoFangTaskOne.Ready).m_oJL.Text);
    }

    /// <summary>Cultivation comes first, and the body must catch up before the thunder.</summary>
    [Theory]
    [InlineData(900)]
    [InlineData(2800)]
    [InlineData(11_000)]
    public void Some_chore_always_trains_the_body(int experience)
    {
        session.StartGame();
        Assert.Contains(GuaJiTask.GI().getD().Values,
            chore => chore.minExp <= experience && experience <= chore.maxExp && chore.needIdx == 0 && chore.addkey!.Contains("炼体经验"));
    }

    [Theory]
    [InlineData(500, "基础心法")]
    [InlineData(2000, "基础心法")]
    [InlineData(5000, "看火打盹")]
    [InlineData(11_000, "打烊收心")]
    [InlineData(20_000, "对山发呆")]
    [InlineData(50_000, "立秋晒书")]
    [InlineData(90_000, "坐看星老")]
    [InlineData(150_000, "坐看星老")]
    public void An_hour_of_chores_brings_clearly_less_than_the_strength_that_comes_back_in_it(int experience, string art)
    {
        const int pointsOfHour = 2;
        session.StartGame();
        var player = New.Player();
        player.m_uX_ZhiZi = 60;
        double strength = pointsOfHour * XiuLianManage.SessionsOfPoint * XiuLianManage.GainOfSession("心法", player, ManageWuGong.GI().getBRByName(art)!);
        // Adds up all open chores as if each ran the whole hour: one that gives 2 every 60 seconds
        // counts 2 * 3600.0 / 60 = 120.
        double chores = GuaJiTask.GI().getD().Values.Where(chore => chore.minExp <= experience && experience <= chore.maxExp)
            .Sum(chore => chore.addValue!.Sum() * 3600.0 / chore.cd);
        // With a strength of 600 the chores would have to bring between 100 and 360.
        Assert.InRange(chores, strength / 6, strength * 0.6);
    }
}
