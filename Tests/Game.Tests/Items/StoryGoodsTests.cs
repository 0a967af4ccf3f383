/*
 * Checks story goods and money through the player's bag, the people of the story and the save.
 * StoryFixture supplies the player and session, and Begin starts the game again from what was
 * saved.
 */
namespace Varnok.Tests;

/// <summary>Food and coins in the story.</summary>
public sealed class StoryGoodsTests : StoryFixture
{
    /// <summary>
    /// Eating uses up the radish and gives one action point, from 1 to 2.
    /// </summary>
    [Fact]
    public void What_was_dug_up_can_be_eaten()
    {
        Player.addGoods4Bag("倒着长的萝卜", 1);
        Player.setXingDongLi(1);
        BagL_Click.Click(SWBPOneClickType.使用, "倒着长的萝卜", null, 1, null);
        Assert.Equal((2, 0), (Player.getXingDongLi(), Player.getGoodNum("倒着长的萝卜")));
    }

    [Fact]
    public void Torn_pages_tell_where_one_can_puzzle_over_them()
    {
        Player.addGoods4Bag("劈柴直拳碎片", 1);
        BagL_Click.Of(Player.m_dicGoodsNum["劈柴直拳碎片"]).Tap();
        Session.Stage.Settle();
        Assert.Contains("集市", Session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    [Fact]
    public void Who_paid_protection_money_has_less_also_after_a_restart()
    {
        const string name = "樊铁匠";
        Player.setXingDongLi(3);
        ManagePerson.GI().getPDByName(name)!.setTongQian(1000);
        ManageSave.GI().SaveXiuLian(name, JJEnum.炼体, 500); // the save knows him: he is made anew whenever he is asked for
        BaoHuFeiManage.GI().getBHF(name, isAdd: true);
        Assert.Equal(800, ManagePerson.GI().getPDByName(name, isCheckSon: true)!.getTongQian());
        // Save has to come before Begin: the second reading of 800 then proves that the 200 paid
        // were written down and not just taken from the person in memory.
        ManageSave.GI().Save();
        Begin();
        Assert.Equal(800, ManagePerson.GI().getPDByName(name)!.getTongQian());
    }
}
