/*
 * Checks the texts in which an exploration map is written, from the key of one cell up to a whole
 * table of places. The first tests take cell keys, way keys and file names by themselves. The
 * later ones read rows into places and ask whether two neighbouring places are joined. Nearly
 * everything is a direct call on plain data, and the session is opened before each case and
 * disposed after it.
 */
using System.Numerics;

namespace Varnok.Tests;

/// <summary>How a map is written: keys of cells, and what a cell's text says.</summary>
public sealed class PlaceGridTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(-0.7f, 2.9f, "x_0_y_2")]
    [InlineData(-3, -8, "x_-3_y_-8")]
    public void A_cell_has_a_key(float x, float y, string key)
    {
        // Fractions are cut towards zero, neither floored nor rounded: -0.7 gives 0, not -1, and
        // 2.9 gives 2, not 3. The cast in the next assertion cuts the same way, so the key reads
        // back as (0, 2).
        Assert.Equal(key, ExploreManage.getPosS(new Vector2(x, y)));
        Assert.Equal(((int)x, (int)y), ExploreManage.getVecFromS(key));
    }

    [Fact]
    public void The_way_back_has_another_key_and_each_chapter_its_files()
    {
        Assert.Equal("x_0_y_0_x_1_y_0", ExploreManage.getStopPosS((0, 0), (1, 0)));
        Assert.Equal("x_1_y_0_x_0_y_0", ExploreManage.getStopPosS((1, 0), (0, 0)));
        // In chapter 1 the name has neither a folder nor the part, so the 7 is dropped. Chapter 3
        // has both, and a part of -1 leaves the folder but no second number.
        Assert.Equal("config_place_pos_1.json", ExploreManage.getFileName("config_place_pos", 1, 7));
        Assert.Equal("3/config_place_pos_3_5.json", ExploreManage.getFileName("config_place_pos", 3, 5));
        Assert.Equal("2/config_city_2.json", ExploreManage.getChapterS("config_city", 2, -1));
    }

    [Theory]
    // text, name, description, icon, carried on to, joined to
    [InlineData("井\n深。\n很深。", "井", "深。\n很深。", "", "", "")]
    [InlineData("井", "井", "", "", "", "")]
    [InlineData("icon:井\r\nover_to:x_2_y_0\nto:{\"list\":[\"x_1_y_0\"]}\n老井\n有人。", "老井", "有人。", "井", "x_2_y_0", "x_1_y_0")]
    [InlineData("over_to:x_1_y_0\n滑坡", "滑坡", "", "", "x_1_y_0", "")]
    public void A_cell_tells_of_its_place(string text, string name, string description, string icon, string carriedTo,
        string joined)
    {
        var row = new ExplorePlacePosOne_D { id = "4", X_3 = text };
        row.init();
        // The position comes from the column and the row's id: X_3 stands for x = -3 and id 4 for
        // y = 4. Columns without text must make no place, or there would be more than one.
        var place = Assert.Single(row.listD);
        Assert.Equal((name, description, icon, carriedTo, joined, (-3, 4)),
            (place.name, place.description, place.iconFileName, place.over_to_pos, string.Join(",", place.m_oEOD_To.list), place.m_vPos));
    }

    [Fact]
    public void Columns_by_number_replace_the_fixed_ones_and_a_map_can_be_read_twice()
    {
        // X0 alone would give x_0_y_0. As the numbered column 7 is filled too, only x_7_y_0 may
        // remain, and the second reading must neither add to it nor fail on a key that is there
        // already.
        var map = new ExplorePlacePos_D { data = { ["1"] = new() { id = "0", X0 = "家", m_oDicX = { ["7"] = "远处" } } } };
        for (int i = 0; i < 2; i++) ManageExploreData.initD(map);
        Assert.Equal(["x_7_y_0"], map.pos_data.Keys);
    }

    [Theory]
    // what each place names, and whether there is a way between them
    [InlineData("", "", true)]
    [InlineData("x_1_y_0", "", true)]
    [InlineData("", "x_0_y_0", true)]
    [InlineData("x_0_y_1", "", false)]
    [InlineData("x_0_y_1", "x_2_y_0", false)]
    public void Neighbours_are_joined_unless_they_name_others(string left, string right, bool areJoined)
    {
        // An empty text becomes an empty list, which leaves the place open to its neighbour. One
        // that names only (0, 1) is shut towards (1, 0), even if that one names nobody.
        ExploreOne_D Place(int x, string named) =>
            new() { m_vPos = (x, 0), m_oEOD_To = { list = named == "" ? [] : [named] } };
        Assert.Equal(areJoined, Place(0, left).IsJoined(Place(1, right)));
        Assert.Equal(areJoined, Place(1, right).IsJoined(Place(0, left)));
    }
}
