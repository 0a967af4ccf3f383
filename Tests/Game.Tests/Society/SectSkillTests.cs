namespace Varnok.Tests;

/// <summary>What a sect teaches.</summary>
public sealed class SectSkillTests : IDisposable
{
    readonly FewTables tables = new();

    public void Dispose() => tables.Dispose();

    [Theory]
    [InlineData(5, 0, 2)]
    [InlineData(15, 1, 3)]
    [InlineData(25, 2, 4)]
    [InlineData(40, 2, 2)] // beyond the last stage it is as hard as at the beginning
    public void Levels_belong_to_stages(int level, int stage, int difficulty)
    {
        var skill = new ZM_SkillOneD { max_lv = [10, 20, 30], hard = [2, 3, 4] };
        Assert.Equal((stage, difficulty), (skill.getIdx(level), skill.getHard(level)));
    }

    [Fact]
    public void Progress_is_told_until_the_top()
    {
        var skill = new ZM_SkillOneD { hard = [6] };
        skill.setMaxLV(10);
        Assert.Equal("12/240", skill.getMaxExpString(3, 12, 1));
        Assert.Equal("已满级", skill.getMaxExpString(10, 0, 1));
        Assert.Equal("已满级", skill.getMaxExpString(12, 0, 1)); // it once went further
        skill.setMaxLV(0);
        Assert.Equal("0/240", skill.getMaxExpString(3, 0, 1)); // his new sect doesn't know it
    }

    /// <summary>He reads the same on the sect's list as on his own page.</summary>
    [Fact]
    public void A_craft_is_as_hard_in_a_sect_that_knows_little_of_it()
    {
        var skill = new ZM_SkillOneD { max_lv = [10, 20, 30], hard = [2, 3, 4] };
        Assert.Equal((skill.getMaxExpString(20, 7, 3), "7/630", "已满级"), (skill.WayOn(20, 7, cap: 22), skill.WayOn(20, 7, cap: 22), skill.WayOn(22, 7, cap: 22)));
    }

    [Fact]
    public void Arts_of_higher_realms_are_taught_unless_the_table_says_how()
    {
        foreach (var (name, realm, grade) in new[] { ("劈柴", 1, 0), ("断流", 5, 1), ("借月", 6, 0) })
        {
            FewTables.Art(new BR_BaseAction { fA_ID = 100 + realm, m_sName = name, br_lv = grade }, "武技");
            ManageExplains.GI().getExplainByName(name)!.JJ_Idx = realm;
        }
        ManageExplains.GI().typeDic["武技"] = [.. ManageExplains.GI().getDicExplains().Values];
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "借月", type = "武技", hard = [99] });
        ZM_Skill_Ma.GI().GameInitEnd();
        Assert.Null(ZM_Skill_Ma.GI().getDByName("劈柴"));
        Assert.Equal(6, ZM_Skill_Ma.GI().getDByName("断流")!.getHard(0));
        Assert.Equal(99, ZM_Skill_Ma.GI().getDByName("借月")!.getHard(0));
        Assert.Equal(["断流"], ZM_Skill_Ma.GI().getListType("武技", "地阶").Select(skill => skill.name));
    }

    [Theory]
    [InlineData("武技")]
    [InlineData("心法")]
    public void Whoever_learns_an_art_from_his_sect_uses_it(string type)
    {
        BR_BaseAction art = type == "心法" ? new BR_NG { fA_ID = 1000, m_sName = "听雨" } : new BR_BaseAction { fA_ID = 1000, m_sName = "听雨" };
        FewTables.Art(art, type);
        var learner = New.Person("我");
        SectLesson.Take(learner, "听雨");
        Assert.Equal((1, 1, true), (learner.getZM_SK_LV("听雨"), learner.getWGData("听雨")!.lsLV, learner.getWGData("听雨")!.isEquip));
        var friend = new PD_SD { n = "友" };
        SectLesson.Take(friend, "听雨");
        Assert.True(friend.toPD(learner).getWGData("听雨")!.isEquip);
    }

    [Fact]
    public void The_best_art_of_a_kind_is_shown_with_what_the_learner_knows_of_it()
    {
        FewTables.Art(new BR_BaseAction { fA_ID = 1000, m_sName = "断流" }, "武技");
        var learner = ManagePerson.GI().m_oPlayerPD = New.Person("我");
        learner.learnNewWG(true, "断流", 0, lv: 2, isAddBag: true, ForceIdx: true);
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "武技", type = "战斗", max_lv = [10], hard = [1] });
        var hall = new ZM_WuDao(new() { isLearn = true, lv = 1, dic = new() { ["断流"] = new() { name = "断流", lv = 3 } } }, "");
        hall.Tabs.Single(tab => tab.Name == "战斗").Click();
        Assert.Equal(("武技", "2/3"), (hall.listP.Single().m_oPropress.Text, hall.listP.Single().m_oLV.Text));
    }

    [Theory]
    [InlineData(0, 0, "宗门尚未学会该技能。")]
    [InlineData(2, 2, "宗门会的，已经都教了。")]
    [InlineData(2, 1, null)]
    [InlineData(2, 1, null, "灵石不够。", 0)]
    [InlineData(2, 1, null, "贡献不够。捐献柜里投十块灵石，记两点。", 100, 0)]
    public void Only_what_a_sect_can_teach_is_offered(int sect, int learner, string? refusal, string? missing = null, int stones = 100, int contribution = 100)
    {
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        FewTables.Goods("灵石", "商城");
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", stones);
        if (learner > 0) ManagePerson.GI().m_oPlayerPD.m_oZM_SK.m_oDic.Add("挖矿", new() { name = "挖矿", lv = learner });
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "挖矿", type = "生活", hard = [1] });
        var hall = new ZM_WuDao(new() { isLearn = true, gx = contribution, lq = 100, dic = sect == 0 ? [] : new() { ["挖矿"] = new() { name = "挖矿", lv = sect } } }, "");
        hall.SelSkill("挖矿");
        Assert.Equal(refusal == null, hall.m_oYanXiC.IsEnabled);
        Assert.Equal(missing != null, hall.m_oYanXiC.IsOutOfReach);
        Assert.EndsWith(refusal ?? missing ?? "比例:1", hall.m_oPrice.Text);
    }

    [Fact]
    public void Whoever_only_belongs_to_a_sect_is_not_asked_whether_its_study_should_end()
    {
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "挖矿", type = "生活", max_lv = [10], hard = [1] });
        var hall = new ZM_WuDao(new() { lv = 1, yx_name = "挖矿", dic = new() { ["挖矿"] = new() { name = "挖矿", lv = 1 } } }, "");
        hall.listP.Single().m_oYX_Cancel.Click();
        Assert.Equal(("研习什么，宗主和副宗主来定。", null), (UIManage.GI().LastCenterText, ConfirmWin.GI()));
    }

    [Theory]
    [InlineData(2, 0, 400, 400, null)]
    [InlineData(2, 0, 399, 400, "宗门的灵石不够，要400。捐献柜里投的，都归宗门。")]
    [InlineData(2, 0, 400, 399, "宗门的灵气不够，要400。夜里会攒回来。")]
    [InlineData(6, 0, 5000, 1000, "要1200灵气值，眼下的宗门存不下这么多，先扩建。")] // waiting would never help
    [InlineData(2, 9, 0, 0, null)]
    [InlineData(2, 10, 0, 0, "眼下的宗门只容得下10级，扩建了再往上研习。")]
    public void Whoever_leads_a_sect_reads_what_it_lacks_to_study_a_skill(int difficulty, int level, int stones, int energy, string? missing)
    {
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        DoneToday.GI().Hear(new() { [DoneToday.LedSect] = 1 });
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "挖矿", type = "生活", max_lv = [10, 20], hard = [difficulty] });
        var hall = new ZM_WuDao(new() { lv = 1, ls = stones, lq = energy, max_lq = 1000, dic = level == 0 ? [] : new() { ["挖矿"] = new() { name = "挖矿", lv = level } } }, "");
        hall.SelSkill("挖矿");
        Assert.Equal((missing ?? "", missing != null), (hall.m_oPrice.Text, hall.m_oYanXiC.IsOutOfReach));
    }
}
