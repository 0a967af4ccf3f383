namespace Varnok.Tests;

/// <summary>The card of a city tells whose it is, and offers only what can be done there.</summary>
public class CityCardTests : StoryFixture
{
    [Theory]
    [InlineData(0, 0, "青竹城", "此地归属:秦天 叶知秋", true)]
    [InlineData(0, 1, "城北村庄", "此地归属:田婶", false)] // no streets to walk in
    public void A_city_is_told_and_may_be_entered(int x, int y, string name, string told, bool canEnter)
    {
        Enter(2, 2);
        Map.goToPos((x, y), isCheckMoveTo: false, isAni: false);
        Map.m_ListNPCBtn.Single(button => button.Name == "查看此地").Click();
        Session.Stage.Settle();
        var card = Session.Cards.getTopWin()!;
        Assert.Equal(name, card.m_oNameLabel.Text);
        Assert.Contains(told, UI_Fun.StripMarkup(card.m_oLabel.Text));
        Assert.Equal(canEnter, card.Buttons.Exists(button => button.Text == "进入"));
    }
}
