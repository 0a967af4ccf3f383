/*
 * Checks how a new world is peopled and what the steps of a year change in it. The steps
 * (NextYear, RoundEnd4Job, RoundEnd4SD, RoundEnd4Self) are called one by one where a single effect
 * is measured, while Life.PlayYear plays whole years where the log is read.
 */
namespace Varnok.Tests;

/// <summary>A new world, and what a year does to it.</summary>
public sealed class WorldTests : LifeFixture
{
    [Fact]
    public void A_new_world_is_one_sect_of_80_with_a_head_and_a_master_for_the_protagonist()
    {
        var persons = World.m_dicPD.Values.ToList();
        Assert.Equal(80, persons.Count);
        Assert.Equal(Player, Assert.Single(persons, person => person.m_bIsPlayer));
        Assert.Single(persons, person => person.m_oJob == "掌门");
        Assert.Single(persons.Select(person => person.m_oZM_Name).Distinct());
        Assert.Equal((8, 1, "普通弟子"), (Player.m_uAge, World.m_uYear, Player.m_oJob));
        Assert.Contains(Player.m_oRelation_D.dic.Values,
            known => known.relation == "师徒" && World.m_dicPD.ContainsKey(known.n));
        foreach (var group in persons.Skip(2).GroupBy(person => person.m_oJob))
        {
            var job = VK_Job.GI().Row(group.Key)!;
            // A limit of 0 stands for no limit, so such a job is left out of the count.
            if (job.limit_num != 0) Assert.InRange(group.Count(), 1, job.limit_num);
            if (job.limit_sex is "男" or "女")
                Assert.All(group, person => Assert.Equal(job.limit_sex, G_Fun.FemaleS(person.isFeMale)));
        }
        // Asking again for the picture at the person's present age must give the picture he
        // already has, so nobody starts with a face of the wrong age.
        Assert.All(persons, person => Assert.Equal(VK_TouXiang.At(person.isFeMale, person.m_uAge, person.m_sTouXiang), person.m_sTouXiang));
    }

    [Fact]
    public void A_year_ages_and_pays_everybody()
    {
        // Persons are the keys and their numbers are copied, because the year changes the persons
        // themselves.
        var before = World.m_dicPD.Values.ToDictionary(person => person, person => (person.m_uAge, Stones: person.getLS_Num()));
        VK_Game.GI().NextYear(World);
        VK_Game.GI().RoundEnd4Job(World);
        Assert.All(before, one => Assert.Equal(
            (one.Value.m_uAge + 1, one.Value.Stones + VK_Job.GI().Row(one.Key.m_oJob)!.round_add_ls), (one.Key.m_uAge, one.Key.getLS_Num())));
    }

    [Fact]
    public void Grown_up_at_18_and_a_contest_every_five_years()
    {
        Stones(0);
        while (Player.m_uAge < 30) Life.PlayYear();
        Assert.Equal("18岁", AgeBefore("你已经成年，现在可以追求异性了。").Single());
        // He starts at 8, so the contests fall at 13, 18, 23 and 28, and the next at 33 lies
        // beyond the loop.
        Assert.Equal(["13岁", "18岁", "23岁", "28岁"], AgeBefore("宗门大比已经开始，有兴趣的道友请速来参加。"));
        Assert.Equal("13岁", AgeBefore("报名的桌子摆在“活动”里，只摆今年。下一回是五年以后。").Single());

        IEnumerable<string> AgeBefore(string line)
        {
            // Holds the last heading passed, since a line of the log doesn't carry its own year;
            // this relies on the heading standing before the lines of its year.
            var year = "";
            foreach (var told in World.m_oListAddText.Select(LogLine.Read))
            {
                if (told.Kind == LineKind.Year) year = told.Text;
                if (told.Text == line) yield return year;
            }
        }
    }

    [Fact]
    public void Only_the_flags_of_one_year_expire()
    {
        // The third argument decides: a flag set with true goes at the end of the year, one with
        // false stays.
        World.m_dicEvent["[短]"] = new("[短]", "默认", true);
        World.m_dicEvent["[长]"] = new("[长]", "默认", false);
        VK_Game.GI().RoundEnd4SD(World);
        Assert.False(World.m_dicEvent.ContainsKey("[短]"));
        Assert.True(World.m_dicEvent.ContainsKey("[长]"));
    }

    [Fact]
    public void The_protagonist_drifts_in_one_to_six_ways_by_small_steps()
    {
        string[] all = ["炼体资质", "修真资质", "炼金资质", "金", "木", "水", "火", "土", "心情", "魅力"];
        // The drift differs from year to year, so the bounds are tried on 200 of them.
        for (var year = 0; year < 200; year++)
        {
            // Put back to 50 each time, so a step is measured from a known value and the steps of
            // several years don't add up.
            foreach (var key in all) VK_Game.GI().SetOne(key, 50, Player);
            VK_Game.GI().RoundEnd4Self(World);
            var steps = all.Select(key => (key, Step: Math.Abs(VK_Game.GI().getOne(key, Player) - 50))).Where(one => one.Step > 0).ToList();
            Assert.InRange(steps.Count, 1, 6);
            Assert.All(steps, one => Assert.InRange(one.Step, 1, one.key == "心情" ? 10 : 4));
        }
    }
}
