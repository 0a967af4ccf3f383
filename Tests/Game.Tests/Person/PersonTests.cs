/*
 * Checks a person's name, arts, gear, saved form and place in the roster. The constructor puts
 * four arts into the tables first, because initWG and learnNewWG look them up by name; two of them
 * are the basic inner arts that somebody without any is given. A person returns in two ways:
 * through JSON as a save, or through PD_SD, from which toPD makes a companion anew. Where strength
 * is compared, it shows that nothing that counts was lost on the way.
 */
namespace Varnok.Tests;

/// <summary>Who somebody is, and what remains of him in a save.</summary>
public sealed class PersonTests : IDisposable
{
    readonly FewTables tables = new();

    public PersonTests()
    {
        FewTables.Art(new BR_NG { fA_ID = 2, m_sName = "基础内功" }, "内功");
        FewTables.Art(new BR_NG { fA_ID = 3, m_sName = "基础心法" }, "心法");
        FewTables.Art(new BR_BaseAction { fA_ID = 101, m_sName = "劈柴" }, "武技");
        FewTables.Art(new BR_BaseAction { fA_ID = 102, m_sName = "火球" }, "法术");
    }

    public void Dispose() => tables.Dispose();

    [Fact]
    public void A_full_name_is_remembered()
    {
        var person = new M_PData { SurName = "张", Name = "三" };
        Assert.Equal("张三", person.getName());
        // setName replaces the given name and the remembered full name but leaves the surname, so
        // flushing puts 张 in front of the new name.
        person.setName("李四");
        Assert.Equal("李四", person.getName());
        person.flushFullName();
        Assert.Equal("张李四", person.getName());
    }

    [Fact]
    public void A_save_keeps_a_person()
    {
        var person = FewTables.Person(12, 34);
        person.m_uPD_NowMP = 0; // whoever is spent doesn't recover by closing the game
        person.m_uPD_NowHP = 0; // but nobody stays lying there
        person.m_uJJ_Idx = 3;
        person.addGoods4Bag("灵石", 7);
        person.initWG(false);
        var again = G_Fun.getObFromJosn<M_PData>(G_Fun.getObToJosn(person))!;
        // Spent spirit stays 0, while health 0 comes back as -1.
        Assert.Equal((12, 34, -1, 0, 3, 7), (again.m_uBodyExp, again.m_uXiuZhenExp, again.m_uPD_NowHP, again.m_uPD_NowMP, again.m_uJJ_Idx, again.getLS_Num()));
        Assert.Equal("基础心法", again.GetEquipWuGong4Bag("心法")!.lsName);
        Assert.Equal(Calculate.getFT(person), Calculate.getFT(again));
    }

    [Fact]
    public void Arts_that_a_table_names_are_learned_and_placed()
    {
        var person = FewTables.Person();
        (person.m_sZhuNeiG, person.m_sWaiGong1, person.m_sWaiGong2) = ("基础内功-3", "劈柴-4", "火球");
        // A number after the dash is the level, and without one it is 1. initWG takes it off the
        // four fields, learns the arts, and fills the inner art that nobody named with the basic
        // one.
        person.initWG(false);
        Assert.Equal("基础内功-3", person.getWG_LV("基础内功"));
        Assert.Equal(("基础内功", "基础心法", "劈柴", "火球"), (person.m_sZhuNeiG, person.m_sFuNeiG, person.m_sWaiGong1, person.m_sWaiGong2));
        Assert.Equal((4, 0, 1), (person.getWGData("劈柴")!.lsLV, person.getWGData("劈柴")!.idx, person.getWGData("火球")!.idx));
    }

    [Fact]
    public void A_new_art_takes_the_place_of_the_old_one()
    {
        var person = FewTables.Person();
        person.learnNewWG(true, "劈柴", 0, isAddBag: true);
        // Without ForceIdx the asked place 2 isn't kept: the new art goes to the first place and
        // the old one to -1, put away but still known.
        person.learnNewWG(true, "火球", 2, isAddBag: true);
        Assert.Equal(("火球", -1, 0), (person.m_sWaiGong1, person.getWGData("劈柴")!.idx, person.getWGData("火球")!.idx));
        person.learnNewWG(true, "劈柴", 2, ForceIdx: true);
        // Lookup by place counts from one, so 3 finds what was forced to 2; an empty place gives
        // null.
        Assert.Equal("劈柴", person.getWGNameByIdx(3));
        Assert.Null(person.getWGNameByIdx(6));
    }

    /// <summary>
    /// Each number is the strength of an art, ^ a higher grade, + one that helps its user; the
    /// answer lists the place of each, -1 for put away. Places 0 and 1 are at hand, 2 and 3 in
    /// reserve. In the third row 26 takes place 1 from 20, which moves to 2 and drives out the 5;
    /// in the first, 26 is of the same grade and just replaces the 5.
    /// </summary>
    [Theory]
    [InlineData(World.Story, "30 20 5 7 26", "0 1 -1 3 2")] // better, but of the same grade: what he is used to stays at hand
    [InlineData(World.Story, "30 20 5 7 ^22", "0 1 -1 3 2")] // hardly better
    [InlineData(World.Story, "30 20 5 7 ^26", "0 2 -1 3 1")]
    [InlineData(World.Story, "30 20 21 22 ^26", "0 -1 2 3 1")] // what is in reserve is better than what he put away
    [InlineData(World.Story, "30 20 ^+90", "0 1 2")] // no help takes the place of a blow
    [InlineData(World.Story, "+30 +20 5", "0 2 1")] // whoever can't strike needs it
    [InlineData(World.Life, "30 20 21 22 23", "0 -1 2 3 1")] // nobody chooses there: all that lie ready count
    [InlineData(World.Life, "30 20 31 32 21", "0 -1 2 3 1")]
    public void An_art_at_hand_gives_way_only_to_one_that_outgrows_it(World world, string learned, string slots)
    {
        Session.Current.World = world;
        var (person, arts) = (FewTables.Person(), ManageWuGong.GI());
        foreach (var (art, name) in learned.Split(' ').Zip("一二三四五", (art, name) => (art, $"{name}")))
        {
            // Strength is written straight into the table, with the marks cut off, so the choice
            // rests on these numbers alone. Zip stops at the shorter side, so three numbers use
            // three names.
            arts.dic_WG_FT[name] = int.Parse(art.Trim('^', '+'));
            arts.oWuGongDataList.name_data[name] = new() { m_sName = name, br_lv = art.Contains('^') ? 1 : 0, isTargetSelf = art.Contains('+') };
            person.learnNewWG(true, name, person.MakeRoomFor(name), isAddBag: true, ForceIdx: true);
        }
        Assert.Equal(slots, string.Join(' ', learned.Split(' ').Zip("一二三四五", (_, name) => person.getWGData($"{name}")!.idx)));
    }

    [Fact]
    public void A_companion_can_be_made_anew()
    {
        var person = FewTables.Person(500, 600);
        person.initWG(false);
        person.learnNewWG(true, "劈柴", 0, 3, isAddBag: true);
        (person.m_uAge, TimeManage.GI().m_oD.m_uY) = (30, 2);
        // The age is kept with the year: 30 in year 2 makes 33 in year 5.
        var kept = PD_SD.CreatePD_MPD(person);
        kept.m_dicGoods["武器"] = new() { baseN = "木剑", num = 1 };
        TimeManage.GI().m_oD.m_uY = 5;
        var again = kept.toPD(null);
        Assert.Equal((33, "木剑"), (again.m_uAge, again.getPDEDByType("武器")!.getGID(again)!.baseN));
        // The sword was added to the kept form and the first person never had it, so it has to go
        // before strengths are compared.
        again.m_dicPDED.Clear();
        Assert.Equal((500, 600, 60), (again.m_uBodyExp, again.m_uXiuZhenExp, again.m_oLS.ld_zz));
        Assert.Equal(3, again.getWGData("劈柴")!.lsLV);
        Assert.Equal(Calculate.getFT(person), Calculate.getFT(again));
    }

    [Fact]
    public void A_child_who_is_played_changes_his_gear_like_anybody()
    {
        var kept = PD_SD.CreatePD_MPD(FewTables.Person());
        kept.m_dicGoods["武器"] = new() { baseN = "木剑", num = 1 };
        var heir = G_Fun.Copy(kept.toPD(null));
        // The slot must lead to the very object in the bag, even after a copy; with an object of
        // its own, wear would show in one and not in the other.
        Assert.Same(heir.m_dicGoodsNum["木剑"], Worn()); // what wears out there wears out in the bag
        heir.addGoods4Bag("铁剑", 1);
        heir.AddPD_ED("武器", "铁剑", 1);
        Assert.Same(heir.m_dicGoodsNum["铁剑"], Worn());

        // Looks the slot up anew at each call, so it follows the change of sword.
        GoodsInfoData? Worn() => heir.getPDEDByType("武器")!.getGID(heir);
    }

    [Fact]
    public void The_roster_finds_people_by_name_and_refuses_a_second_one()
    {
        var roster = ManagePerson.GI();
        var first = FewTables.Person();
        roster.addNewPD(first, true);
        roster.addNewPD(FewTables.Person(), true);
        Assert.Same(first, roster.getPDByName("韩雪"));
        Assert.Same(first, roster.getPDByID("1"));
        // The second has the same name, so the roster keeps the first and its number.
        Assert.Single(roster.m_dicAllID4PD);
        Assert.Null(roster.getPDByName("无名"));
    }
}
