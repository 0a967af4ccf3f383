/*
 * Checks the arithmetic on a goods entry: chance of refining, yield by aptitude, smelting share,
 * prices, auction draw and cost texts. New.Value registers an entry under a name, which VK_Gen
 * then looks up, while other tests hand a VK_GenOneD over directly. The expected numbers pin down
 * the rounding, which differs between the calculations, so a changed factor or cast shows up here.
 */
namespace Varnok.Tests;

/// <summary>What goods hold, what they cost and how surely they can be refined.</summary>
public sealed class GoodsValueTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(2, 3, 667)]
    [InlineData(7, 10, 700)]
    [InlineData(5, 4, 1000)]
    [InlineData(0, 10, 0)]
    [InlineData(9, 0, 0)] // a recipe without any cost is no recipe
    public void The_worst_element_decides_the_chance(int effect, int cost, int perMille)
    {
        var player = New.Player();
        // Wood costs 1 against 50 in the pool, so it is amply covered and metal decides: 2 of 3
        // gives 667, rounded up from 666.67. A surplus is capped at 1000.
        New.Value("剑谱", jin: cost, mu: cost == 0 ? 0 : 1);
        player.m_oLC_D.AddD("金", effect);
        player.m_oLC_D.AddD("木", 50);
        Assert.Equal(perMille, VK_Gen.GI().getRate("剑谱", player));
    }

    [Theory]
    [InlineData(25, 40, 21)]
    [InlineData(25, 60, 25)]
    [InlineData(15, 66, 16)] // 16.5 goes to the even neighbour
    [InlineData(25, 66, 28)] // and so does 27.5
    [InlineData(25, 72, 30)]
    [InlineData(25, 90, 30)] // more aptitude than 72 helps no further
    public void Aptitude_scales_what_an_item_yields(int value, int aptitude, int scaled)
    {
        // Metal is scaled by its own aptitude; fire has none in the table and, with -1 as third
        // argument, keeps its value. Below, the table is empty and the third argument scales earth
        // instead. Aptitude 60 leaves a value as it is, 66 multiplies it by 1.1.
        var entry = VK_Gen.GI().getD4WH(new VK_GenOneD { jin = value, huo = value }, new() { ["金"] = aptitude, ["雷"] = 99 }, -1);
        Assert.Equal((scaled, value), (entry.jin, entry.huo));
        Assert.Equal(scaled, VK_Gen.GI().getD4WH(new VK_GenOneD { tu = value }, [], aptitude).tu);
    }

    /// <summary>
    /// Fractions are cut and the share falls just short of two thirds, so 3 yields 1 and not 2.
    /// Fire with 1 comes to nothing and is left out of the list.
    /// </summary>
    [Fact]
    public void Smelting_keeps_two_thirds_of_each_element() => Assert.Equal(
        [(BR_WXType.金, 16), (BR_WXType.木, 6), (BR_WXType.水, 4), (BR_WXType.土, 1)],
        new VK_GenOneD { jin = 25, mu = 10, shui = 7, huo = 1, tu = 3 }.getCostDic(isSH: true).Select(cost => (cost.Key, cost.Value)));

    [Theory]
    [InlineData(37, 7, 22)]
    [InlineData(100, 20, 60)]
    public void Shops_pay_less_than_they_ask(int essence, int pawned, int bought)
    {
        var entry = New.Value("灵草", mu: essence);
        Assert.Equal((pawned, bought), (VK_Gen.GI().getSellLS("灵草"), entry.getSellNum()));
        // The auction price varies, so only its range is checked: for 37 it is 44 to 96. The fixed
        // prices are a fifth and three fifths, cut: 7.4 to 7 and 22.2 to 22.
        Assert.InRange(entry.getPMH_Num(), (int)(1.2 * essence), (int)(2.6 * essence));
        Assert.Equal(0, VK_Gen.GI().getSellLS("石头"));
    }

    [Fact]
    public void An_auction_offers_a_book_only_once()
    {
        var model = VK_Gen.GI();
        model.list_pmh = [.. Enumerable.Range(0, 4).Select(_ => new VK_GenOneD())];
        // A draw takes three entries out of list_pmh. The one left is too few for another draw,
        // which returns null and leaves it there.
        Assert.Equal(3, model.getListPMH()!.Distinct().Count());
        Assert.Null(model.getListPMH());
        Assert.Single(model.list_pmh);
    }

    [Fact]
    public void Costs_are_told_element_by_element()
    {
        var entry = new VK_GenOneD { jin = 12, tu = 7 };
        Assert.Equal("金灵气+12\n土灵气+7", entry.getShowCostString(isAdd: true, isSH: false));
        Assert.Equal("金灵气消耗 7\n土灵气消耗 4", entry.getShowCostString(isAdd: false, isSH: true));
        Assert.Equal("金灵气 12", entry.getMaxCostString());
        Assert.Equal("", new VK_GenOneD().getMaxCostString());
    }
}
