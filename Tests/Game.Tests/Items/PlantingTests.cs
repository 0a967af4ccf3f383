/*
 * Follows a garden plant from seed to harvest, mostly by moving the calendar and calling FreeZZ,
 * and in some tests through the bag and the card. A plant ripens 90 days after planting, in three
 * parts of 30 days, and its record lies in the save's JQ_ZZ until it is harvested. The class is
 * itself the main screen of the session, so its Place tells the bag where the player stands. Tests
 * that say nothing else plant on day 100 in chapter part 3, where the garden exists.
 */
namespace Varnok.Tests;

/// <summary>The story's herb garden: three parts of growth, and one thing that is needed in each.</summary>
public sealed class PlantingTests : PlayerTests, IMainScreen
{
    const string Seed = "甜草种子", Herb = "甜草";

    public PlantingTests()
    {
        New.Item(Seed, "种子");
        // Two seeds and three action points are what later counts start from: one planting leaves
        // one seed and two points.
        player.addGoods4Bag(Seed, 2);
        player.setXDL(3);
        Manage.GI().m_uChapterPart = 3;
        session.Screen = this;
        SetDay(100);
    }

    (int x, int y)? IMainScreen.Place => (-1, 2);
    bool IMainScreen.MaySave => false;
    void IMainScreen.Tell(string line, LineKind kind) { }
    void IMainScreen.Refresh() { }

    /// <summary>
    /// Turns a running day number into year, month and day, because the clock is set by date; tests
    /// can then reckon in plain days.
    /// </summary>
    static void SetDay(int day)
    {
        var date = TimeManage.NumToTD(day);
        TimeManage.GI().SetTime(date.m_uY, date.m_uM, date.m_uD);
    }

    /// <summary>Days on which the plant gets what it needs (+) or something else (-), and what comes of it.</summary>
    [Theory]
    [InlineData("100+ 130+ 160+", 190, 3)]
    [InlineData("100- 130- 160-", 190, 1)]
    [InlineData("110+ 115+ 140+ 170-", 190, 2)] // the second care within a part counts for nothing
    [InlineData("100+ 175+", 195, 3)] // one part was missed and made good
    [InlineData("", 400, 2)] // nobody looked, nobody saw it wither
    public void What_a_plant_got_is_what_it_gives(string care, int harvest, int herbs)
    {
        Assert.True(FreeZZ.WS_ZZ_Plant(Seed, -1, 2).isSuc);
        foreach (var one in care.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Splits an entry such as "110+" into day 110 and the sign that chooses right or wrong
            // care.
            SetDay(int.Parse(one[..^1]));
            // Asked for again on each visit, since the need belongs to the part of growth that the
            // plant is in on that day.
            var need = FreeZZ.WS_ZZ_TuRang(-1, 2).zz_c!.e;
            // Wrong care only has to differ from the need: fertiliser if water is wanted,
            // otherwise water.
            FreeZZ.WS_ZZ_Action(-1, 2, one[^1] == '+' ? need : need == ZZ_E.浇水 ? ZZ_E.施肥 : ZZ_E.浇水);
        }
        // One day short of 90. This is checked for every row, so neither neglect nor wrong care
        // shifts the day of ripening, and asking too early does not spoil the later harvest.
        SetDay(189);
        Assert.Equal("它还没有成熟", FreeZZ.WS_ZZ_Action(-1, 2, ZZ_E.收获).tips);
        Assert.Empty(FreeZZ.Ripened(since: 160));
        SetDay(190);
        Assert.Contains(Herb, Assert.Single(FreeZZ.Ripened(since: 160)));
        SetDay(harvest);
        Assert.Equal($"你获得了{herbs}个{Herb}。", FreeZZ.WS_ZZ_Action(-1, 2, ZZ_E.收获).tips);
        // The harvest also removes the plant's record, which frees the save of it.
        Assert.Equal((herbs, 0), (player.getGoodNum(Herb), ManageSave.GI().getSaveData().JQ_ZZ.Count));
    }

    /// <summary>
    /// Both plants ripen within the 30 days asked about, so only the date decides: day 901 is in
    /// July and still counts, day 961 comes too late.
    /// </summary>
    [Theory]
    [InlineData(811, 901, 1)]
    [InlineData(871, 961, 0)]
    public void Nobody_is_called_to_a_garden_that_he_cannot_reach_any_more(int planted, int ripe, int calls)
    {
        SetDay(planted);
        FreeZZ.WS_ZZ_Plant(Seed, -1, 2);
        SetDay(ripe);
        Assert.Equal(calls, FreeZZ.Ripened(since: ripe - 30).Count());
    }

    [Theory]
    [InlineData(811, false)] // April: he can bring it in before the chapter ends
    [InlineData(841, true)]
    [InlineData(931, false)] // nobody plants any more
    public void A_seed_says_when_it_is_too_late_for_it(int day, bool isTooLate)
    {
        session.World = World.Story;
        SetDay(day);
        player.m_dicGoodsNum[Seed].Name = Seed;
        BagL_Click.Of(player.m_dicGoodsNum[Seed]).Tapped!();
        session.Stage.Step();
        // The popup and HowToTend must agree, so both are held against the same expectation.
        // Planted on day 841, a seed would ripen on day 931, after July.
        Assert.Equal((isTooLate, isTooLate),
            (session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text.Contains("七月"), BagL_Click.HowToTend(Seed).Contains("七月")));
    }

    [Theory]
    [InlineData(3, 0, Seed, "只能在药圃中种植")]
    [InlineData(1, -1, Seed, "只能在药圃中种植")]
    [InlineData(3, -5, Seed, "这里已经种植了药草")]
    [InlineData(3, -1, "没有的种子", "没有该物品")]
    public void A_seed_needs_free_soil_of_the_garden(int part, int x, string seed, string told)
    {
        // Takes up the soil at -5 for the third row and uses one of the two seeds. It must come
        // before the chapter part is set, because part 1 has no garden to plant in.
        FreeZZ.WS_ZZ_Plant(Seed, -5, 2);
        Manage.GI().m_uChapterPart = part;
        // Plants twice, once for the result and once for the words; that works because a refusal
        // changes nothing, as the one seed left at the end shows.
        Assert.Equal((false, told), (FreeZZ.WS_ZZ_Plant(seed, x, 2).isSuc, FreeZZ.WS_ZZ_Plant(seed, x, 2).tips));
        Assert.Equal(1, player.getGoodNum(Seed));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(1, true)] // there is no garden here
    public void A_seed_shows_whether_it_can_grow_where_one_stands(int part, bool isInVain)
    {
        Manage.GI().m_uChapterPart = part;
        player.m_dicGoodsNum[Seed].Name = Seed;
        BagL_Click.Of(player.m_dicGoodsNum[Seed]).Tapped!();
        session.Stage.Step();
        Assert.Equal(isInVain, session.Stage.Find<WinClickShow>()!.Buttons.Single().IsOutOfReach);
    }

    [Fact]
    public void A_player_plants_from_the_bag_and_tends_on_the_card()
    {
        // No place is handed over here; it comes from the screen's Place, which is why the plant
        // is later found in the save under "x_-1_y_2".
        BagL_Click.Click(SWBPOneClickType.种植, Seed, null, 1, null);
        Assert.Equal(("种植成功", 2), (session.Ui.LastCenterText, player.getXingDongLi()));
        ExplorePosC_One_D soil = new() { m_vPos = (-1, 2) };
        CharacterWin.ShowSoil(new(soil, (kind, found) => session.Cards.ShowCharacterWin(new() { name = "后墙那垄地" }, isAdd: true, found, type: kind, COD: soil)));
        session.Stage.Settle();
        var card = session.Cards.getTopWin()!;
        Assert.Contains("已生长0天", card.m_oLabel.Text);
        Assert.Equal("幼苗", card.Thing);
        card.Tend(ManageSave.GI().getSaveData().JQ_ZZ["x_-1_y_2"].e);
        Assert.Contains("生机勃勃", card.m_oLabel.Text);
        Assert.Equal("它看起来变得欣欣向荣了。", session.Ui.LastCenterText);
    }

    /// <summary>
    /// With one action point left, planting first asks for confirmation. Where no garden exists the
    /// refusal comes straight away, without a question about a point that could not be spent.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(1, false)] // there is no garden here
    public void Only_where_a_seed_can_grow_somebody_is_asked_for_the_last_of_his_month(int part, bool isAsked)
    {
        player.setXDL(1);
        Manage.GI().m_uChapterPart = part;
        BagL_Click.Click(SWBPOneClickType.种植, Seed, null, 1, null);
        session.Stage.Settle();
        Assert.Equal(isAsked, ConfirmWin.GI() != null);
        if (!isAsked) Assert.Equal("只能在药圃中种植", session.Ui.LastCenterText);
    }

    [Fact]
    public void A_ripe_plant_waits_for_whoever_comes_late()
    {
        FreeZZ.WS_ZZ_Plant(Seed, -1, 2);
        foreach (int day in (int[])[100, 130, 160])
        {
            SetDay(day);
            FreeZZ.WS_ZZ_Action(-1, 2, FreeZZ.WS_ZZ_TuRang(-1, 2).zz_c!.e);
        }
        // 110 days after ripening, a plant that was cared for in each part still stands at 3.
        SetDay(300);
        Assert.Equal(3, FreeZZ.WS_ZZ_TuRang(-1, 2).zz_c!.now);
    }

    /// <summary>
    /// This kind of plant reckons in seconds, with parts of four hours. Cared for at hour 1, it
    /// waits 4 - 1 = 3 hours for the next part; 0 means that somebody can act now, be it to tend or
    /// to harvest.
    /// </summary>
    [Fact]
    public void Whoever_has_cared_for_a_plant_is_told_when_it_needs_him_again()
    {
        const int planted = 1000, hour = 3600;
        var plant = ZZ_C.PlantedAbove("鸡不啄种子", 0, 0, planted);
        Assert.Equal(0, plant.WaitsFor(planted + hour));
        plant.CheckDo(plant.e, planted + hour, out _);
        Assert.Equal(3 * hour, plant.WaitsFor(planted + hour));
        Assert.Equal(0, plant.WaitsFor(planted + 4 * hour));
        Assert.Equal(0, plant.WaitsFor(planted + 12 * hour)); // ripe
    }

    /// <summary>
    /// The card offers its answers without marking any in red, so it does not give away which care
    /// is needed.
    /// </summary>
    [Fact]
    public void What_a_plant_lacks_is_for_the_gardener_to_see()
    {
        FreeZZ.WS_ZZ_Plant(Seed, -1, 2);
        session.Cards.start(1, 3);
        CharacterManage.GI().ShowCharacterWin(new CharacterOne_D { name = "土" }, isAdd: true, FreeZZ.WS_ZZ_TuRang(-1, 2), type: CW_TypeEnum.种植);
        var card = CharacterManage.GI().getTopWin()!;
        Assert.Contains(card.Buttons, answer => answer.Text == "浇水");
        Assert.DoesNotContain(card.Buttons, answer => answer.IsRed);
    }
}
