/*
 * Checks the words for a person's health and the text that a card takes over from the person it is
 * named after.
 */
namespace Varnok.Tests;

public class CardTextTests
{
    /// <summary>
    /// Each step includes its lower end: 75 of 100 still counts as full and 74 as hurt, as does 50.
    /// A maximum of 0 counts as full and doesn't fall to the lowest step.
    /// </summary>
    [Theory]
    [InlineData(75, 100, "气血充盈，")]
    [InlineData(74, 100, "受了点伤，")]
    [InlineData(50, 100, "受了点伤，")]
    [InlineData(25, 100, "体力不支，")]
    [InlineData(0, 100, "随时要倒下去，")]
    [InlineData(0, 0, "气血充盈，")]
    public void Health_is_told_in_words(int now, int max, string told) =>
        Assert.Equal(told, UI_Fun.StripMarkup(CharacterWin.getHpS(now, max)));

    [Fact]
    public void A_card_with_somebodys_name_tells_what_they_are_like()
    {
        using var session = Session.Open();
        var person = New.Person("韩雪");
        person.m_oTF_D.m_sTF_XG = "豪爽";
        XingGeData.GI().m_oData.name_data["豪爽"] = new() { name = "豪爽", explain = "性子豪爽。" };
        ManagePerson.GI().m_dicName4PD["韩雪"] = person;
        // The card has the name and its own text. The name leads to the person, whose temper leads
        // to the second sentence, appended without a space.
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "韩雪", explain = "你的师姐。" });
        Assert.Equal("你的师姐。性子豪爽。", session.Cards.getTopWin()!.m_oLabel.Text);
    }
}
