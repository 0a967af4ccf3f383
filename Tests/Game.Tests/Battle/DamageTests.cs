/*
 * Calls the damage formulas directly on hand-made records, with no fight around them, and pins
 * down their rounding and limits. xUnit builds the class anew for each case, so each has its own
 * tables and disposes of them afterwards.
 */
namespace Varnok.Tests;

/// <summary>What a hit costs.</summary>
public sealed class DamageTests : IDisposable
{
    readonly FewTables tables = new();

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// The lead over the defence is multiplied by the rate. 100 against 120 is no lead at all and
    /// still costs 1.
    /// </summary>
    [Theory]
    [InlineData(100, 120, 1, 1)]
    [InlineData(103, 100, 1.5f, 4)] // 4.5 goes to the even 4
    [InlineData(105, 100, 1.5f, 8)] // 7.5 to the even 8
    public void A_blow_counts_by_how_far_it_beats_the_defence(int attack, int defence, float rate, int damage) =>
        Assert.Equal(damage, Calculate.getBodyAtk(new() { body_atk = attack }, new() { body_def = defence }, new() { uLV = 1, m_fBodyAtk_BodyRate = rate }, new(), 1, true));

    [Fact]
    public void Somebody_without_a_spell_does_no_spell_damage() =>
        Assert.Equal(0, Calculate.getMofaAtk(new() { mofa_atk = 9 }, new(), new() { uLV = 1 }, new(), 1, true));

    /// <summary>
    /// The art would absorb half the hit, and at a rate of 2 one MP pays for two points: 100 leaves
    /// 50 and costs 25. With 30 MP, 25 are kept back, so 5 MP absorb 10 and 90 are left. The half
    /// MP for a hit of 2 counts as 1.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 100, 50, 25)]
    [InlineData(30, 0, 100, 90, 5)]  // a quarter of the MP stays
    [InlineData(100, 70, 100, 90, 5)] // what another art spent is gone
    [InlineData(100, 0, 2, 1, 1)]
    [InlineData(100, 0, 1, 1, 0)]
    public void An_inner_art_turns_half_a_hit_into_lost_MP(int mp, int spent, int hit, int left, int cost)
    {
        var art = new BR_NG { m_fBodyFixAtkRate = 2, m_oData = new() { mp = mp, max_mp = 100 } };
        var result = new BattleOneResult();
        result.Add(RE_Type.mp_sub4NG, spent);
        Assert.Equal(left, art.getFixBodyAtkValue(hit, result, new(), art.m_oData, new()));
        Assert.Equal(cost, result.Sum(RE_Type.mp_sub4NG) - spent);
    }

    /// <summary>
    /// Half the hit is rounded down, so 3 loses 1 and a hit of 1 loses nothing; the energy left is
    /// the other limit.
    /// </summary>
    [Theory]
    [InlineData(3, 100, 2)]
    [InlineData(1000, 100, 900)]
    [InlineData(1, 100, 1)]
    [InlineData(50, 0, 50)]
    public void The_shield_of_a_side_takes_up_to_half(int hit, int energy, int left) =>
        Assert.Equal(left, new BR_TeamBuff { m_uZhenQi = energy }.getFixValue(hit, new(), true));

    [Fact]
    public void Elements_overcome_and_feed_each_other_in_circles()
    {
        Assert.Equal(BR_WXType.金, Calculate.getKZ(BR_WXType.火));
        Assert.Equal(BR_WXType.无, Calculate.getXS(BR_WXType.雷));
        foreach (var element in Enum.GetValues<BR_WXType>().Take(5))
            Assert.Equal(element, Calculate.getBKZ(Calculate.getKZ(element)));
    }
}
