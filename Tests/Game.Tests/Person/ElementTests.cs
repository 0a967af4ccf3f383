/*
 * Checks how points in an element become a grade, a percentage and a factor for its arts, and how
 * a compound takes its name and colour from its parts. WuXingData is shared through GI(), so the
 * constructor gives it two compounds after FewTables has opened a session.
 */
namespace Varnok.Tests;

/// <summary>Points in an element strengthen every art of it.</summary>
public sealed class ElementTests : IDisposable
{
    readonly FewTables tables = new();

    public ElementTests()
    {
        var elements = WuXingData.GI();
        // The two parts of the first tie at 50, so order decides; the second has a part of rate 0,
        // which gives it no name to show.
        elements.m_oData = new() { name_data = { ["雷"] = new() { name = "雷", n_list = ["金", "火"], n_rate = [50, 50] }, ["空"] = new() { n_list = ["金"], n_rate = [0] } } };
    }

    public void Dispose() => tables.Dispose();

    [Theory]
    [InlineData(0, 0, "一")]
    [InlineData(2400, 8, "一")] // the ninth small realm
    [InlineData(2700, 10, "二")]
    [InlineData(7200, 18, "二")]
    public void Nine_levels_make_a_grade(int points, int percent, string grade)
    {
        var level = WuXingData.GI().getWH_FixC(new() { ["木"] = points }, "木");
        Assert.Equal((points, percent, grade, false), (level.wh_num, level.add_rate, level.jj_s, level.isMax));
        // The same points give the arts their factor: 2700 points are 10 percent, so 1.1.
        Assert.Equal(1 + percent / 100f, WuXingData.GI().ArtFactor(new() { ["木"] = points }, "木"));
    }

    [Fact]
    public void Beyond_the_last_realm_an_element_stands_at_its_top() =>
        Assert.True(WuXingData.GI().getWH_FixC(new() { ["木"] = 999999 }, "木").isMax);

    [Fact]
    public void A_compound_shows_the_colour_of_its_first_largest_part()
    {
        Assert.Equal("金", WuXingData.GI().getDByName("雷")!.getShowName());
        Assert.Equal(WuXingData.GI().getWH_Color("金"), WuXingData.GI().getWH_Color("雷"));
        Assert.Equal("", WuXingData.GI().getDByName("空")!.getShowName());
    }
}
