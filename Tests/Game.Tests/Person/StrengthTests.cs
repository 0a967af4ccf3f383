/*
 * Checks the strength that Calculate works out for a person and the choices that rest on it. The
 * constructor starts a full game and takes the last of a crowd of 21, who has arts and gear to
 * change. The first tests change what strength depends on and look at getFT; the later ones let
 * BestPieces, EquipBest and UseBestWG choose among gear and books. The choice isn't by strength
 * alone: equal pieces, sets and the speed of learning can keep the old one in place.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Strength follows everything it depends on, and nothing else.</summary>
public sealed class StrengthTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly M_PData person;

    public StrengthTests()
    {
        session.StartGame();
        person = Crowd.Of(21)[20];
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// They are applied to one person one after another, so order matters: the inner art gains
    /// levels before it is put away, and the helmet is enhanced before it breaks.
    /// </summary>
    static readonly (string What, Action<M_PData> Change)[] Changes =
    [
        ("body experience", person => person.m_uBodyExp += 500),
        ("cultivation experience", person => person.XiuZhenExp += 500),
        ("a tribulation", person => person.m_uJJ_Idx += 3),
        ("attribute points", person => person.JD_add("体质", 3)),
        ("an element", person => person.m_oWH_D.m_oDic.Keys.ToList().ForEach(element => person.AddWH(element, 5000))),
        ("the level of an art", person => person.GetEquipWuGong4Bag("内功")!.lsLV += 5),
        ("an art put away", person => person.GetEquipWuGong4Bag("内功")!.idx = -1),
        ("gear taken off", person => person.SubEDByName("武器")),
        ("gear lost", person => person.subGoods4Bags(person.getPDEDByType("铠甲")!.lsName!, 1)),
        ("gear enhanced", person => person.m_dicGoodsNum[person.getPDEDByType("头盔")!.lsName!].lv = 10),
        ("gear broken", person => person.m_dicGoodsNum[person.getPDEDByType("头盔")!.lsName!].NaiJiu = 0),
        ("a sect skill", person => person.m_oZM_SK.m_oDic.Add("速度修炼", new() { name = "速度修炼", lv = 9 })),
        ("the factor of a table row", person => person.m_fPD_FT_Rate = 2),
    ];

    [Fact]
    public void Whoever_is_stronger_than_his_numbers_knows_the_same_arts()
    {
        person.m_fPD_FT_Rate = 1.2f;
        // A factor above 1 must not cost him his arts: there has to be one besides number 1.
        Assert.Contains(Calculate.getBRD_ByPData(person, true).m_oBRDA!.m_dicAction, known => known.Value.fA_ID != 1); // besides the bare blow
    }

    [Fact]
    public void Every_change_that_matters_shows_at_once()
    {
        foreach (var (what, change) in Changes)
        {
            var before = Calculate.getFT(person);
            change(person);
            Assert.True(before != Calculate.getFT(person), what);
            // The quick answer must match a calculation from the person's present state; a
            // remembered value that missed the change would differ here.
            Assert.True(Calculate.getFT(person) == Calculate.getBRD_ByPData(person, true).getFT(), what);
        }
    }

    [Fact]
    public void Working_it_out_draws_no_lots()
    {
        // A life goes on the same way whether or not somebody looked at his strength in between.
        session.Randoms.Seed = 7;
        var expected = Manage.Next(0, int.MaxValue);
        session.Randoms.Seed = 7;
        // One more point of experience makes sure that strength is worked out again after the seed
        // is set. If that drew a number, the next one would differ from the expected.
        person.m_uBodyExp++;
        Calculate.getFT(person);
        Assert.Equal(expected, Manage.Next(0, int.MaxValue));
    }

    [Fact]
    public void The_best_of_the_bag_is_worn_and_learned()
    {
        person.m_dicPDED.Clear();
        Assert.True(Calculate.EquipBest(person) > 0);
        Assert.Equal(6, person.m_dicPDED.Count);
        const string twin = "twin";
        // The same object lies under two keys, so both are exactly as strong and the worn key has
        // to win.
        var sword = person.m_dicGoodsNum[twin] = person.m_dicGoodsNum[person.getPDEDByType("武器")!.lsName!];
        person.AddPD_ED("武器", twin, sword.lv);
        Assert.Equal(twin, Calculate.BestPieces(person)["武器"].k); // an equal one isn't better

        // The table of strengths is filled first, because the strongest book is picked from it.
        ManageWuGong.GI().initWG4FT();
        var (book, _) = ManageWuGong.GI().dic_WG_FT.MaxBy(art => art.Value);
        person.addGoods4Bag(book, 3);
        Calculate.UseBestWG(person);
        // Three copies of one book: they teach the art and raise its level, and none is left in
        // the bag.
        Assert.True(person.getWGData(book)!.lsLV > 1);
        Assert.Equal(0, person.getGoodNum(book));
    }

    [Fact]
    public void A_new_inner_art_that_teaches_no_faster_leaves_its_place_to_one_that_is_practised()
    {
        (person.m_uBodyExp, person.m_uXiuZhenExp) = (20_000, 20_000);
        person.learnNewWG(isWG: false, "等雾篇", -1, 5, isAddBag: true);
        person.addGoods4Bag("空谷篇", 1);
        int before = Calculate.getFT(person);
        Calculate.UseBestWG(person);
        Assert.NotNull(person.getWGData("空谷篇"));
        // The new art is learned but not put in use, so the practised one keeps its place and
        // strength stays as it was.
        Assert.Equal(("等雾篇", before), (person.GetEquipWuGong4Bag("心法")!.lsName, Calculate.getFT(person)));
    }

    /// <summary>It strikes a little harder, but whoever reads it would learn less each year.</summary>
    [Fact]
    public void In_a_life_nobody_is_taught_an_inner_art_by_which_he_learns_less()
    {
        person.learnNewWG(isWG: false, "打烊收心", -1, 1, isAddBag: true);
        person.addGoods4Bag("剥蒜篇", 1);
        Calculate.UseBestWG(person);
        // The book stays in the bag unread, unlike the one above, which was learned and then left
        // aside.
        Assert.Equal(("打烊收心", 1), (person.GetEquipWuGong4Bag("心法")!.lsName, person.getGoodNum("剥蒜篇")));
    }

    [Fact]
    public void A_set_is_not_broken_up_for_a_piece_that_is_better_alone()
    {
        string worn = person.getPDEDByType("武器")!.lsName!;
        // A copy is needed, since the next line changes its set and values and the worn sword must
        // keep its own.
        var sword = person.m_dicGoodsNum["better alone"] = G_Fun.Copy(person.m_dicGoodsNum[worn]);
        (sword.TZ_N, sword.addValue) = (null, [.. sword.addValue!.Select(value => value * 5 / 4)]);
        // Without any set, a quarter more on each value decides for the new sword. Once the worn
        // pieces share one set name, the same sword loses, because taking it would break the set.
        foreach (var slot in person.m_dicPDED.Values) slot.getGID(person)!.TZ_N = null;
        Assert.Equal("better alone", Calculate.BestPieces(person)["武器"].k);
        foreach (var slot in person.m_dicPDED.Values) slot.getGID(person)!.TZ_N = "过年";
        Assert.Equal(worn, Calculate.BestPieces(person)["武器"].k);
    }

    [Fact]
    public void Everybody_of_the_tables_can_be_described()
    {
        // Goes through everybody in the roster and the one from the crowd, so a table row that
        // can't be described shows up here.
        foreach (var somebody in ManagePerson.GI().m_dicAllID4PD.Values.Append(person))
            Assert.Contains(ShowPerson.Describe(somebody), line => line.StartsWith("战力", StringComparison.Ordinal));
    }
}
