/*
 * Checks how a person becomes a fighter: realm and attributes give the stats, then talents, gear,
 * wounds and cultivation skills change them. The tests call Calculate and its neighbours on people
 * from FewTables, without any fight. FewTables has to exist first, since it supplies the realm
 * data the formulas look up. Most expected values show where a fraction is dropped or a limit
 * holds.
 */
namespace Varnok.Tests;

/// <summary>What a person can do as a fighter.</summary>
public sealed class FighterTests : IDisposable
{
    readonly FewTables tables = new();

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// Each row gives the stat, body training, cultivation, an attribute with its added points, and
    /// the expected value. Up to 12000, body training yields half its amount in health; from there
    /// to 14000 only a quarter, so 13000 gives 6000 + 250. Defence and spell attack keep a floor of
    /// 1 and 5 even for the untrained.
    /// </summary>
    public static TheoryData<string, double, double, string, int, double> Stats => new()
    {
        { "HP", 11999, 0, "", 0, 5999 },
        { "HP", 12000, 0, "", 0, 6000 },
        { "HP", 13000, 0, "", 0, 6250 },       // half of the next cap: half of its 500
        { "HP", 14000, 0, "", 0, 6500 },
        { "HP", 999999, 0, "", 0, 15500 },     // beyond the last cap it stands still
        { "HP", 0, 0, "耐力", 2, 140 },
        { "HP", 0, 0, "体质", 2, 400 },
        { "HP", 0, 0, "力量", 2, 200 },
        { "MP", 0, 0, "", 0, 0 },
        { "MP", 0, 1000, "灵力", 3, 230 },
        { "物伤", 1000, 0, "力量", 1, 125 },
        { "物防", 0, 0, "", 0, 1 },
        { "魔伤", 0, 0, "", 0, 5 },
        { "魔防", 0, 0, "神识", 1, 25 },
        { "速度", 0, 0, "", 0, 0.025 },
        { "速度", 0, 0, "敏捷", 10, 0.026 },
    };

    [Theory, MemberData(nameof(Stats))]
    public void Stats_come_from_realm_and_attributes(string stat, double body, double cultivation, string attribute,
        int points, double expected)
    {
        var person = FewTables.Person(body, cultivation);
        if (points > 0) person.JD_add(attribute, points);
        // Whatever the other arms don't name counts as speed. Six decimals are compared because
        // ten points of 敏捷 add only 0.001.
        Assert.Equal(expected, stat switch
        {
            "HP" => Calculate.getHP(person),
            "MP" => Calculate.getMP(person),
            "物伤" => Calculate.getBodyAtk(person),
            "物防" => Calculate.getBodyDef(person),
            "魔伤" => Calculate.getXiuZhenAtk(person),
            "魔防" => Calculate.getXiuZhenDef(person),
            _ => Calculate.getSpeed(person),
        }, 6);
    }

    /// <summary>
    /// Without training or attributes there is no health to speak of, so it is raised to 1; at 0
    /// the child would count as dead before the first blow.
    /// </summary>
    [Fact]
    public void A_child_who_has_never_trained_stands_when_the_fight_begins()
    {
        var child = Calculate.getBRD_ByPData(FewTables.Person(), isAddEquit: true);
        Assert.Equal((1, 1, false), (child.hp, child.max_hp, child.getIsDead()));
    }

    [Fact]
    public void A_talent_in_use_raises_its_attributes_with_its_level()
    {
        TianFuData.GI().Use(new() { data = { ["1"] = new() { name = "天生神力", AddK = ["力量", "体质"], AddV = [0.5f, 2] } } });
        var person = FewTables.Person();
        person.m_uJJ_Idx = 10;
        person.m_oTF_D.learn_d.m_oHaveDic.Add("天生神力", new("天生神力", "1", 3, 0));
        // Owning the talent is not enough: the value stays at 10 until the talent is put into a
        // slot. Then level 3 adds 3 × 0.5 = 1.5 to 力量, cut to 11, and 3 × 2 = 6 to 体质.
        Assert.Equal(10, person.JD_getPD("体质"));
        person.m_oTF_D.learn_d.m_oIdxDic.Add("1", "天生神力");
        Assert.Equal(11, person.JD_getPD("力量"));
        Assert.Equal(16, person.JD_getPD("体质"));
    }

    /// <summary>
    /// Both spellings of the attack bonus count as percent. A key that has nothing to do with
    /// attack leaves it alone but is still listed among the effects.
    /// </summary>
    [Theory]
    [InlineData("物伤加成", 50, 151)] // 101 × 1.5 = 151.5
    [InlineData("物伤", 50, 151)]
    [InlineData("魅力", 50, 101)]
    public void Gear_changes_the_stat_it_names(string key, int value, int expected)
    {
        var fighter = new BattleRoleData { body_atk = 101 };
        var effects = new roleEquipEffect();
        Calculate.addEquipEffect(fighter, effects, key, value);
        Assert.Equal(expected, fighter.body_atk);
        Assert.Equal(value, Assert.Single(effects.listREEO).value);
    }

    /// <summary>
    /// Wounds carry over into the fight, but never above the present maximum, which is 1000 for
    /// this person.
    /// </summary>
    [Theory]
    [InlineData(10, 10)]
    [InlineData(1200, 1000)] // he has taken his armour off since
    public void A_wounded_person_is_a_wounded_fighter(int left, int expected)
    {
        var person = FewTables.Person(2000);
        person.m_uPD_NowHP = left;
        var fighter = Calculate.getBRD_ByPData(person, true);
        Assert.Equal((expected, 1000), (fighter.hp, fighter.max_hp));
    }

    [Fact]
    public void Cultivation_skills_strengthen_one_after_another()
    {
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "物攻修炼", type = "修炼", xl_key = "物攻", xl_add = 0.05f });
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "拳脚修炼", type = "修炼", xl_key = "物攻", xl_add = 0.1f });
        // This one shares type and key with the others but lacks 修炼 in its name, and it must not
        // count: 9 levels of 1 would multiply the attack by ten.
        ZM_Skill_Ma.GI().m_oData.Index(new() { name = "蛮力", type = "修炼", xl_key = "物攻", xl_add = 1 });
        var person = FewTables.Person();
        foreach (var (name, lv) in new[] { ("物攻修炼", 2), ("拳脚修炼", 1), ("蛮力", 9) })
            person.m_oZM_SK.m_oDic.Add(name, new() { name = name, lv = lv });
        var fighter = new BattleRoleData { body_atk = 105 };
        ZM_Skill_Ma.fixBattleSkill(fighter, person);
        // The fraction is dropped after each skill; multiplying by 1.21 in one go would give 127.
        Assert.Equal(126, fighter.body_atk); // 105 → 115 → 126
    }

    [Fact]
    public void Records_are_scaled_to_the_nearest_number_and_added_up()
    {
        var half = new BattleRoleData { hp = 5, max_hp = 5, mp = 7, m_uBaoJiRate = 30, m_fSpeed = 0.02f, name = "韩雪" } * 0.5f;
        // 2.5 goes to the even 2 and 3.5 to the even 4. Rates are not scaled, and the name is
        // dropped.
        Assert.Equal((2, 4, 30, ""), (half.hp, half.mp, half.m_uBaoJiRate, half.name));
        Assert.Equal(0.01f, half.m_fSpeed);

        var fighter = new BattleRoleData { hp = 100, max_hp = 100 };
        fighter.addBRD(new BattleRoleData { hp = 30 });
        // Added health raises the maximum too, although the added record names none.
        Assert.Equal((130, 130), (fighter.hp, fighter.max_hp));
    }
}
