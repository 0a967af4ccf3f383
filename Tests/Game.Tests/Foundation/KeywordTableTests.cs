/*
 * Checks how KeywordTable finds the rule for a word: a whole entry goes before a beginning marked
 * with *, a longer beginning before a shorter one, and the remainder of the word is handed back.
 */
namespace Varnok.Tests;

public sealed class KeywordTableTests
{
    static readonly KeywordTable<string> table = new()
    {
        { "前往_*", "any place", "walk" },
        { "前往_家_*", "the places at home", "home" },
        { "前往_井", "the well alone", "well" },
    };

    [Theory]
    [InlineData("前往_井", "well", "")]
    [InlineData("前往_桥", "walk", "桥")]
    [InlineData("前往_家_灶", "home", "灶")]  // the longer beginning is meant
    [InlineData("自动前往_桥", null, "")]
    public void A_word_is_found_whole_or_by_its_beginning(string word, string? rule, string rest)
    {
        Assert.Equal(rule, table.Find(word, out string found));
        Assert.Equal(rest, found);
    }

    /// <summary>
    /// The shared table is added to the new one first, so the message must name the description of
    /// the entry already there.
    /// </summary>
    [Fact]
    public void Two_rooms_cannot_claim_one_word() =>
        Assert.Contains("any place", Assert.Throws<ArgumentException>(() => new KeywordTable<string> { table, { "前往_*", "", "" } }).Message);
}
