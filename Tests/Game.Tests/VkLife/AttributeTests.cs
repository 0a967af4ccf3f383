/*
 * Checks how VK_Game reads, changes and draws attributes by their text keys. New.Person sets a
 * starting value under such a key, the rules object works on that person, and getOne or the
 * returned number shows the result. The random draws are repeated so that a wrong candidate would
 * hardly slip through.
 */
namespace Varnok.Tests;

/// <summary>Attributes that tables name by text.</summary>
public sealed class AttributeTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly VK_Game rules = VK_Game.GI();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// AddOne returns the change that took effect: 90 plus 30 stops at 100 and reports 10.
    /// Experience is not held to 100, and an unknown key reports the change asked for while getOne
    /// still reads 0.
    /// </summary>
    [Theory]
    [InlineData("心情", 90, 30, 100, 10)] // stops at the cap
    [InlineData("魅力", 20, -50, 0, -20)] // stops at the floor
    [InlineData("金", 0, 5, 5, 5)] // an element that the person did not have
    [InlineData("炼金资质", 40, 7, 47, 7)]
    [InlineData("修真经验", 0, 500, 0, 500)] // read only: experience has its own way
    [InlineData("没有这个", 0, 5, 0, 5)]
    public void AddOne_stays_within_0_and_100(string key, int start, int change, int end, int reported)
    {
        var person = New.Person("韩雪", key, start);
        Assert.Equal(reported, rules.AddOne(key, change, person));
        Assert.Equal(end, rules.getOne(key, person));
    }

    /// <summary>
    /// A quarter of 10000 is 2500, and aptitude 80 makes it 2000. For 100 the same sum gives only
    /// 20, so the minimum of 150 applies.
    /// </summary>
    [Theory]
    [InlineData(10000, 80, 2000)]
    [InlineData(100, 80, 150)] // never less
    public void An_event_training_gives_a_quarter_by_aptitude(int experience, int aptitude, int gain)
    {
        var person = New.Person("韩雪", "修真资质", aptitude);
        person.m_uXiuZhenExp = experience;
        Assert.Equal(gain, rules.getXL_AddExp("修真经验", person));
    }

    /// <summary>
    /// Strength is brought down to a percentage, 50000 filling half, and stops at 100; 魅力 is
    /// already on that scale.
    /// </summary>
    [Theory]
    [InlineData("参考战斗力", 250000, 100)]
    [InlineData("参考战斗力", 50000, 50)]
    [InlineData("参考灵石", 150, 2)]
    [InlineData("魅力", 55, 55)]
    public void A_bar_fills_by_its_measure(string measure, int value, int percent) =>
        Assert.Equal(percent, rules.getPD_SliderRate(measure, value));

    [Fact]
    public void Only_aptitudes_that_can_grow_are_drawn()
    {
        // Everything but 修真资质 and earth is put at the cap, which leaves one candidate in each
        // draw. Earth is set as 土 but drawn as 土属性资质.
        var person = New.Person("韩雪", "炼体资质", 100);
        rules.SetOne("修真资质", 99, person);
        foreach (var element in (string[])["金", "木", "水", "火"]) rules.SetOne(element, 100, person);
        for (var i = 0; i < 20; i++)
        {
            Assert.Equal("修真资质", rules.getXL_Rand(person));
            Assert.Equal("土属性资质", rules.getWH_Rand(person));
        }
        rules.SetOne("土", 100, person);
        Assert.Contains(rules.getWH_Rand(person), rules.list_wh); // all at the cap: any
    }

    [Fact]
    public void The_player_is_never_a_fellow_of_his_rank()
    {
        var player = New.Person("我");
        player.m_bIsPlayer = true;
        var other = New.Person("韩雪");
        var sd = new SaveData { m_oPlayer = player, m_dicPD = { ["我"] = player, ["韩雪"] = other } };
        Assert.Equal([other], rules.getPD_List4Job("普通弟子", sd));
        // A rank that nobody holds gives null, not an empty list, so callers must check before
        // they loop.
        Assert.Null(rules.getPD_List4Job("掌门", sd));
    }
}
