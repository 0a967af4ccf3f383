/*
 * Plays the second chapter through its cards: the helpers of StoryFixture wake the player, bring
 * him to the place, meet people and pick answers. The answer 收平安钱 needs two earlier deeds, the
 * rule written at 帮规 and 竹青短褂 put on, so the tests that ask 吴嫂 for money perform both first. What
 * still stands in the way shows in the Price of that answer.
 */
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
        // Neither deed is done yet, so the answer must be missing altogether, not merely refused.
        Assert.DoesNotContain("收平安钱", Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        Answer("返回");
        Meet("帮规", "写上按月收平安钱");
        Meet("竹青短褂", "穿上");
        double had = Player.getTongQian();
        Meet("吴嫂", "收平安钱");
        Assert.True(Player.getTongQian() > had && Player.m_uLiChang < 0, "the money or its price is missing");
    }

    [Fact]
    public void Whoever_goes_with_somebody_good_sees_that_he_will_not_have_it()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Meet("帮规", "写上按月收平安钱");
        Meet("竹青短褂", "穿上");
        Session.Party.JoinDW4Net("林依凝");
        Meet("吴嫂");
        Assert.Equal("1行动力 林依凝不肯", Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "收平安钱").Price);
    }

    [Fact]
    public void Nobody_pays_who_has_nothing_left()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Meet("帮规", "写上按月收平安钱");
        Meet("竹青短褂", "穿上");
        ManagePerson.GI().getPDByName("吴嫂")!.setTongQian(4);
        Meet("吴嫂");
        Assert.Equal("1行动力 钱袋空了", Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "收平安钱").Price);
        // Read before the answer, so that a point taken for a refused deed would show.
        int points = Player.getXingDongLi();
        Answer("收平安钱");
        Assert.Equal((0, points), (Player.m_uLiChang, Player.getXingDongLi()));
    }

    [Theory]
    [InlineData(0, "秦家兄弟！借你家的钱")]
    [InlineData(-10, "秦……秦帮主。")]
    [InlineData(10, "秦家兄弟，给你留了两个双黄的。")]
    public void What_he_did_is_remembered_after_the_jacket_hangs_on_its_nail_again(int stance, string greeting)
    {
        WakeUpOn(61);
        Enter(2, 1);
        // Set directly, without rule or jacket, so the greeting must follow from the stance alone.
        Player.setLiChang(stance);
        Meet("吴嫂");
        Assert.StartsWith(greeting, Session.Cards.getTopWin()!.getMCA_OneD()!.speakText![0]);
    }
}
