/*
 * Checks the strength that getFT and Calculate.getBattleFT work out from a fighter's values, and
 * how an art's rates and cost follow setLV and setXinJing. Fighter and Action build small fighters
 * at a speed that leaves the sum unscaled, so the expected numbers can be added up by hand. xUnit
 * makes a new instance for each case, so the tables opened in the field are disposed after each
 * one.
 */
namespace Varnok.Tests;

/// <summary>Strength, the one number by which fighters compare.</summary>
public sealed class PowerTests : IDisposable
{
    /// <summary>At this speed, strength is the plain sum of what it is made of.</summary>
    const float Plain = 1 / 8f;

    readonly FewTables tables = new();

    public void Dispose() => tables.Dispose();

    static BattleRoleData Fighter(params BR_BaseAction[] actions)
    {
        var fighter = new BattleRoleData { m_fSpeed = Plain, body_atk = 10, mofa_atk = 10 };
        fighter.m_oBRDA = new(fighter);
        // Arts are kept by name, so two arts of one fighter need different names.
        foreach (var action in actions) fighter.m_oBRDA.m_dicAction.Add(action.m_sName, action);
        return fighter;
    }

    static BR_BaseAction Action(string name, float damage, float stun = 0) =>
        new() { m_sName = name, uLV = 1, uTargetNum = 1, m_fBodyAtk_BodyRate = damage, m_fBuff_YunXuanRate = stun };

    [Fact]
    public void Without_actions_it_is_stamina_times_speed()
    {
        // 0.5 is four times Plain, so 560 stands for a sum of 140.
        var fighter = new BattleRoleData { max_hp = 100, max_mp = 10, body_def = 5, mofa_def = 5, m_fSpeed = 0.5f };
        Assert.Equal(560, fighter.getFT());
        Assert.Equal(560 + 40, Calculate.getBattleFT(new BattleRoleData { max_hp = 100, max_mp = 10, body_def = 5, mofa_def = 5, m_fSpeed = 0.5f, m_uProtectRate = 100 }));
    }

    [Fact]
    public void The_best_blow_counts_and_no_art_makes_weaker()
    {
        Assert.Equal(10, Fighter(Action("拳", 1)).getFT());
        Assert.Equal(40, Fighter(Action("拳", 1), Action("掌", 4)).getFT());
        // The blow of 4 on body_atk 10 gives 40 and max_hp adds 100; the weaker art brings only
        // the 8 for its stun.
        var stunning = Fighter(Action("拳", 4), Action("晕", 1, 0.5f));
        stunning.max_hp = 100;
        Assert.Equal(148, stunning.getFT()); // 140, and a little more for whoever stands there dazed
    }

    [Theory]
    [InlineData(200, 0, 111)] // more than the realm asks for helps a little
    [InlineData(50, 100, 100)] // the better side of the spirit sense decides
    [InlineData(50, 40, 50)]
    public void Spirit_sense_is_measured_by_the_realm(int attack, int defence, int expected) =>
        Assert.Equal(expected, new BattleRoleData { max_hp = 100, m_fSpeed = Plain, jj_Base = 100, ShenShiQD = attack, ShenShiQD_FY = defence }.getFT());

    [Fact]
    public void Arts_grow_with_level_element_and_mood()
    {
        // A level above the first adds a twentieth: 2 * (1 + 10 * 0.05) = 3 at level 11, and for
        // the cost 10 * (1 + 4 * 0.05) = 12 at level 5.
        var art = new BR_BaseAction { uLV = 11, m_fBodyAtk_BodyRate = 2, m_uSubMp = 10, m_fAbsorbHPBodyRate = 1, m_fAbsorbMPMofaRate = 1 };
        Assert.Equal(3, art.BodyAtk_BodyRate, 5);
        art.setLV(5);
        Assert.Equal(12, art.getSubMp());
        Assert.Equal(0, art.Buff_YunXuanRate);
        art.setXinJing(60);
        Assert.Equal(0, art.AbsorbHPBodyRate);
        Assert.Equal(1.1f, art.AbsorbMPMofaRate, 5);
        Assert.Equal(-1, art.getNextLvExp(1));
    }
}
