/*
 * Checks how experience is sorted into realms and how practice lifts an art. The realms are those
 * of FewTables: thirty of each kind, ten of 1000 and then twenty of 2000. The last test brings its
 * own table of levels for XiuLianWuGong.
 */
namespace Varnok.Tests;

/// <summary>Experience becomes a realm.</summary>
public sealed class RealmTests : IDisposable
{
    readonly FewTables tables = new();
    static XiuLianJingJie Realms => XiuLianJingJie.GI();

    public void Dispose() => tables.Dispose();

    [Theory]
    [InlineData(0, false, "心1")]
    [InlineData(999, false, "心1")]
    [InlineData(1000, false, "心2")] // a bound belongs to the next realm …
    [InlineData(1000, true, "心1")]  // … unless the end counts too
    [InlineData(49999, false, "心30")]
    [InlineData(9999999, false, "心30")] // beyond the last realm people stay in it
    public void An_experience_lies_in_a_realm(int experience, bool endCounts, string realm) =>
        Assert.Equal(realm, Realms.getD(experience, JJEnum.修真, isTo: endCounts).name);

    [Fact]
    public void Only_realms_from_10000_on_need_a_tribulation()
    {
        // Index 0 is the eleventh realm, which starts at 10000. The twenty from there on have the
        // keys 0 to 19; an index beyond them gives the last realm, or null when called with false,
        // false.
        Assert.Equal("心11", Realms.getCanToJJ(0).name);
        Assert.Equal("心13", Realms.getCanToJJ(2).name);
        Assert.Equal("心30", Realms.getCanToJJ(50).name);
        Assert.Null(Realms.getCanToJJ(50, false, false));
        Assert.Equal("体30", Realms.getCanToJJ(50, true, true)!.name);
        Assert.Equal(19, Realms.getMaxKey());
    }

    [Fact]
    public void Somebodys_realms_are_told_in_colour() =>
        Assert.Equal("[FFFFFF]体3，[-][FFFFFF]心1[-]。", Realms.getColorS(FewTables.Person(2500, 3), true));

    [Fact]
    public void Practice_lifts_the_level_of_an_art_and_keeps_what_is_left()
    {
        XiuLianWuGong.GI().Use(new WuGongDataList
        {
            data = { ["1"] = new() { id = "1", needExp = 100 }, ["2"] = new() { id = "2", needExp = 200 }, ["3"] = new() { id = "3", needExp = 300 } },
        });
        // The costs are added up: level 2 begins at 100, level 3 at 300.
        Assert.Equal([0, 100, 300, 600], XiuLianWuGong.GI().maxDicExp.Values);

        var person = FewTables.Person();
        person.AddWuGong4Bag("武技", "劈柴", 1, null);
        // 350 pays 100 and 200 and leaves 50 at level 3; 50 more make 100, short of the 300 that
        // the next level costs.
        person.learnWG("劈柴", 350);
        person.learnWG("劈柴", 50);
        Assert.Equal("劈柴(3-100)", person.getWGData("劈柴")!.getWG_S());
    }
}
