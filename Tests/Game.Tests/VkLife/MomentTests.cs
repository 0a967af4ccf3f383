/*
 * Checks which lines LifeMoments hands out for a moment and in what order. The tests set the
 * player's age or the World's memory of told lines directly, then ask LifeMoments with that same
 * World.
 */
namespace Varnok.Tests;

public sealed class MomentTests : LifeFixture
{
    const string Climbing = "爬到一半", Stick = "拐杖";

    [Theory]
    [InlineData(20, true, false)]
    [InlineData(50, false, false)]
    [InlineData(87, false, true)]
    public void Only_the_young_climb_trees_and_only_the_old_walk_with_a_stick(int age, bool climbs, bool hasStick)
    {
        // HasNews turns false once each line that fits this age has been told, so the loop ends by
        // itself and told holds one full round.
        Player.m_uAge = age;
        List<string> told = [];
        while (LifeMoments.GI().HasNews("炼体资质+", World)) told.Add(LifeMoments.GI().Next("炼体资质+", World)!);
        Assert.Distinct(told);
        Assert.Equal((climbs, hasStick), (told.Exists(line => line.Contains(Climbing)), told.Exists(line => line.Contains(Stick))));
        Assert.Equal(told[0], LifeMoments.GI().Next("炼体资质+", World)); // and then from the beginning
    }

    [Fact]
    public void Whoever_turns_ten_hears_of_the_other_worlds_once()
    {
        for (var year = 0; year < 6; year++) VK_Game.GI().RoundEnd(World);
        Assert.Single(World.m_oListAddText, line => line.Contains("返回主界面"));
    }

    [Theory]
    [InlineData("木+", 5)]
    [InlineData("水+", 6)]
    [InlineData("得胜·侧卧山", 8)]
    public void Every_life_begins_with_another_line(string moment, int lines)
    {
        string? FirstAfter(int lives)
        {
            // With the memory cleared, the number under Earlier is what differs between calls: 5
            // lines and lives 0 to 4 must give five different openings.
            World.m_dicTold.Clear();
            World.m_dicTold[LifeMoments.Earlier] = lives;
            return LifeMoments.GI().Next(moment, World, "", "", "");
        }
        Assert.Distinct(Enumerable.Range(0, lines).Select(FirstAfter));
    }
}
