/*
 * Compares the short texts built for items, their bonuses, names, descriptions and amounts, with
 * exact strings. Most cases make a bare explainsData or call a static formatter, so they need no
 * bag or player; the open Session only surrounds them.
 */
namespace Varnok.Tests;

/// <summary>What players read of items.</summary>
public sealed class ItemTextTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Growth depends on the type: the weapon's 10 becomes 13 and then 20, a pill gains 1 a level,
    /// so level 9 gives 18. Difficulty, copper and food ignore the level, and without a key there
    /// is no text at all but null.
    /// </summary>
    [Theory]
    [InlineData("武器", "物伤", 10, 1, "物伤+10")]
    [InlineData("武器", "物伤", 10, 2, "物伤+13")]
    [InlineData("武器", "物伤", 10, 4, "物伤+20")]
    [InlineData("丹药", "魅力", 10, 5, "魅力+14")]
    [InlineData("丹药", "魅力", 10, 9, "魅力+18")]
    [InlineData("丹药", "难度", 30, 10, "渡劫难度-30%")]
    [InlineData("商城", "铜钱", 500, 3, "500铜钱")]
    [InlineData("食物", "行动力", 5, 3, "行动力+5")]
    [InlineData("任务", null, 5, 1, null)]
    public void A_bonus_grows_with_the_level(string type, string? key, int value, int level, string? text) =>
        Assert.Equal(text, new explainsData { name = "物", type = type, AddKey = key, AddValue = value }.getAddKV(level));

    [Theory]
    [InlineData("暴击", "5", "暴击+5%")]
    [InlineData("攻击", "-3", "攻击-3")]
    [InlineData("物伤减免", "0.5", "物伤减免:0.5")]
    [InlineData("目标", "敌方3人", "目标+敌方3人")]
    public void Bonuses_of_inner_arts_keep_their_signs(string key, string value, string line) =>
        Assert.Equal(line, explainsData.InternalLine(key, value));

    /// <summary>
    /// A limit of -1 means none. Dots appear only if something was cut and marking is on, so three
    /// of three lines get none.
    /// </summary>
    [Theory]
    [InlineData(-1, true, "甲\n乙\n丙")]
    [InlineData(3, true, "甲\n乙\n丙")]
    [InlineData(2, true, "甲\n乙\n...")]
    [InlineData(1, false, "甲")]
    public void Long_texts_are_cut(int most, bool isMarked, string text) =>
        Assert.Equal(text, explainsData.Limit(["甲", "乙", "丙"], most, isMarked));

    [Fact]
    public void A_better_pill_shows_its_lines()
    {
        var pill = new explainsData { name = "养气丹", type = "丹药", explain = "养气。" };
        Assert.Equal(("养气丹", "养气。"), (pill.getNameLV(1), pill.getExplain(1)));
        Assert.Equal(("养气丹+2", "养气。[FFEB04FF]它看起来有二道丹纹。[-]"), (pill.getNameLV(3), pill.getExplain(3)));
    }

    /// <summary>
    /// In floating point the last difference falls just under 0.15, so plain rounding to one place
    /// would give 0.1; the expected 0.2 demands that the noise be removed first.
    /// </summary>
    [Theory]
    [InlineData(3, "3")]
    [InlineData(2.5, "2.5")]
    [InlineData(1234.5, "1,234.5")]
    [InlineData(5.9999999, "6")]
    [InlineData(460.15 - 460, "0.2")] // as a market tells the price of a herb
    public void Gains_are_written_shortly(double amount, string text) => Assert.Equal(text, G_Fun.Told(amount));
}
