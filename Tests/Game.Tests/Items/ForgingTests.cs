/*
 * Covers what forging gives a piece of gear and how that gear is later read, shown and counted.
 * Tests register recipes through New, let LianQi_Ma draw affixes for a GoodsInfoData, then compare
 * its values, its key or the text built from it with worked figures. Nearly all of them share one
 * Session, opened when xUnit builds the class for a test case and closed by Dispose, so recipes,
 * items and players must be created after that and don't outlive the case.
 */
namespace Varnok.Tests;

/// <summary>The roll that makes a piece of gear.</summary>
public sealed class ForgingTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Aptitude 60 is the neutral point, where 17 stays 17. At 0 a draw of 30 falls to 21, seven
    /// tenths of it, and 15 ends on 10, the bottom of the range. A range of 5~5 leaves no room, so
    /// even 99 gives 5.
    /// </summary>
    [Theory]
    [InlineData(70, "10~30", 10, 10)]
    [InlineData(70, "10~30", 21, 22)] // ten points above 60 lift a value by a twenty-first
    [InlineData(70, "10~30", 30, 30)] // but never over the top of its range
    [InlineData(60, "10~30", 17, 17)]
    [InlineData(0, "10~30", 15, 10)]
    [InlineData(0, "10~30", 30, 21)]
    [InlineData(99, "5~5", 5, 5)]
    public void Aptitude_moves_a_draw_inside_its_range(int aptitude, string range, int drawn, int value) =>
        Assert.Equal(value, LianQi_Ma.Scale(drawn, G_Fun.getMinMaxD(range), aptitude));

    [Fact]
    public void A_forged_piece_knows_its_recipe_and_keeps_to_its_ranges()
    {
        // Registered only to come first: the sword then gets lq_id 2, which the expected key below
        // spells out. Dropping or moving this line breaks that assertion.
        New.Recipe("枣木枪", "武器");
        var sword = New.Recipe("青钢剑", "武器", "物伤 10~30", "气血 5~5");
        var identity = LianQi_Ma.GI().getLQD("青钢剑", id: 0, num: 7, s_e: 0);
        // The affixes are drawn at random, so one piece would prove little; fifty fresh ones make
        // a value outside 10 to 30 likely to show.
        for (var i = 0; i < 50; i++)
        {
            var piece = new GoodsInfoData();
            LianQi_Ma.GI().LQ(piece, identity, 70);
            Assert.Equal(["物伤", "气血"], piece.addKey!);
            Assert.InRange(piece.addValue![0], 10, 30);
            Assert.Equal(5, piece.addValue[1]);
            Assert.Equal((1, 1d, "炼器"), (piece.lv, piece.num, piece.gi_type));
            Assert.Equal("""{"lq_id":2,"num":7,"lq_type":"炼器"}""", piece.gi_id); // a bag key: it must never change its form
            Assert.Same(sword, piece.getLQD());
        }
    }

    [Fact]
    public void A_drawing_tells_what_can_come_of_it()
    {
        New.Recipe("青钢剑", "武器", "物伤 10~30", "气血 5~5");
        var drawing = New.Item("青钢剑图纸", "图纸");
        Assert.EndsWith("\n那件武器，物伤+10~30，气血+5~5。打一回，用掉一张。", drawing.getExplain(1));
        (LianQi_Ma.GI().getDByName("青钢剑")!.skill_k, LianQi_Ma.GI().getDByName("青钢剑")!.skill_v) = ("炼器", 10);
        Assert.EndsWith("。炼器学到10级才打得了。打一回，用掉一张。", drawing.getExplain(1));
        Session.Current.World = World.Above; // where drawings are sold
        (LianQi_Ma.GI().getDByName("青钢剑")!.MatK, LianQi_Ma.GI().getDByName("青钢剑")!.MatV, LianQi_Ma.GI().getDByName("青钢剑")!.ShuLian) = (["铁", "铜"], [2, 1], 200);
        var smith = New.Player();
        session.Saves.getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
        (smith.m_oLS.lq_sld, smith.m_oLS.lq_zz) = (30, 60);
        Assert.EndsWith("。炼器学到10级才打得了。要2个铁、1个铜，找铁三娘。打一回，用掉一张。", drawing.getExplain(1));
        // With the level reached, its sentence goes and the chance takes its place. The 15% equals
        // lq_sld 30 over the recipe's ShuLian of 200, while lq_zz stands at 60.
        smith.m_oZM_SK.m_oDic["炼器"] = new() { lv = 10 };
        Assert.EndsWith("要2个铁、1个铜，找铁三娘，眼下15%打得成。打一回，用掉一张。", drawing.getExplain(1));
    }

    [Fact]
    public void Gear_still_serves_whose_recipe_and_set_no_table_has_any_more()
    {
        var player = New.Player();
        // Built by hand because no recipe has lq_id 99. The affix lies in the piece itself, so its
        // 12 still reaches body_atk, while the name falls back to a fixed text.
        GoodsInfoData piece = new()
        {
            gi_id = """{"lq_id":99,"num":7,"lq_type":"炼器"}""",
            gi_type = "炼器",
            TZ_N = "散了",
            addKey = ["物伤"],
            addValue = [12],
            lv = 1,
            num = 1,
            NaiJiu = 500,
        };
        player.addGoods4Bag(piece.gi_id, 1, gi: piece);
        player.AddPD_ED("武器", piece.gi_id, 1);
        Assert.Equal(12, Calculate.genBRD4Equipment(new(), player).body_atk);
        Assert.Equal("认不出的旧物", piece.toED(piece.gi_id)!.name);
        Assert.Null(TaoZhuang_Ma.GI().getTZShowD("散了"));
    }

    [Fact]
    public void Gear_that_a_reward_only_names_comes_forged()
    {
        New.Recipe("青钢剑", "武器", "物伤 10~30");
        var player = New.Player();
        player.addGoods4Bag("青钢剑", 2);
        // Two entries and not one with a count of two: forged pieces have keys of their own, so
        // they don't stack.
        Assert.Equal(2, player.m_dicGoodsNum.Count);
        Assert.All(player.m_dicGoodsNum.Values, piece => Assert.Single(piece.addValue!));
    }

    [Theory]
    [InlineData(1, 20)]
    [InlineData(3, 22)]
    [InlineData(10, 30)]
    public void Enhancement_adds_to_every_affix(int level, int value)
    {
        New.Recipe("青钢剑", "武器", "物伤 10~30");
        var piece = new GoodsInfoData();
        LianQi_Ma.GI().LQ(piece, LianQi_Ma.GI().getLQD("青钢剑", 0, 1, 0), 70);
        // Overwrites the random draw, so that the expected text can be exact: 20 at level 1, 22 at
        // level 3, 30 at level 10.
        piece.addValue![0] = 20;
        piece.lv = level;
        Assert.Equal("物伤+" + value, piece.getAddKeyV_S("青钢剑"));
    }

    /// <summary>
    /// The bright number is what the worn pieces give, the one behind the slash what one more
    /// would. At 2 a piece, two give 4 and a third makes 6; six give 7 times 2, and nothing follows
    /// the slash.
    /// </summary>
    [Theory]
    [InlineData(0, "[00FFFF]0[-]/2")]
    [InlineData(2, "[00FFFF]4[-]/6")]
    [InlineData(5, "[00FFFF]10[-]/14")] // six pieces count as seven
    [InlineData(6, "[00FFFF]14[-]")]
    public void A_set_shows_what_it_gives_and_what_one_more_piece_would(int worn, string steps)
    {
        var set = new TaoZhuangOne_D { name = "听雨", AddK = ["物伤加成", "气血加成"], AddV = [2, 2] };
        Assert.Equal($"物伤:+({steps})%\n气血:+({steps})%", TaoZhuang_Ma.Show(set, worn).addV);
    }
    [Fact]
    public void A_worn_piece_tells_how_much_of_its_set_its_wearer_has()
    {
        New.Recipe("青钢剑", "武器");
        // The player exists but wears nothing of the set, so a count of 1 can only come from the
        // friend handed to ClickShow.
        New.Player();
        TaoZhuang_Ma.GI().m_oData.name_data["听雨"] = new() { name = "听雨" };
        var friend = New.Person("林小满");
        friend.addGoods4Bag("青钢剑", 1);
        var (key, sword) = friend.m_dicGoodsNum.GetAt(0);
        sword.TZ_N = "听雨";
        friend.AddPD_ED("武器", key, 1);
        GoodsInfoData.ClickShow(null, sword, friend);
        Assert.Equal("个数:1", session.Stage.Find<WinClickShow>()!.m_oTZ_NumL.Text);
    }
}
