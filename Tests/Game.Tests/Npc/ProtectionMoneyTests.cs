namespace Varnok.Tests;

/// <summary>The second chapter lets the player become who he was afraid of.</summary>
public sealed class ProtectionMoneyTests : StoryFixture
{
    [Fact]
    public void Whoever_writes_the_rule_and_wears_the_jacket_is_paid()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Meet("吴嫂");
        Assert.DoesNotContain("收平安钱", Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        Answer("返回");
        Meet("帮规", "写上按月收平安钱");
        Meet("竹青短褂", "穿上");
        double had = Player.getTongQian();
        Meet("吴嫂", "收平安钱");
        Assert.True(Player.getTongQian() > had && Player.m_uLiChang < 0, "the money or its price is missing");
    }
}
