/*
 * Checks what follows a deed: the reply card, the gains told with it, and the evening that comes
 * once the action points are used up. Some tests make up their own deed with Ask, which hands back
 * the reply while it is still fresh. Others hold gains back with HoldGains and look at the order
 * of the texts after ReleaseGains. Stage.Settle lets the windows come to rest, while Stage.Step
 * moves them on by a single step.
 */
namespace Varnok.Tests;

/// <summary>What the player has caused stands before him until he has read it.</summary>
public class ReplyTests : StoryFixture
{
    const string Spends = "9999991";

    /// <summary>
    /// A menu names its result by id, so the node is first put into the running data under Spends,
    /// and then the single answer that leads to it is clicked.
    /// </summary>
    CharacterWin Ask(MC_ActionOne_D node)
    {
        node.id = Spends;
        ManageCharacterAction.GI().getNowD().data[Spends] = node;
        Session.Cards.ShowCharacterWin(Session.Cards.getDByName("樊铁匠")!,
            menu: new() { id = "1", actionText = ["帮他拉风箱"], resultTo = [Spends] });
        Session.Stage.Settle();
        Session.Cards.getTopWin()!.Buttons[0].Click();
        // One step only: the reply is up, but it does not yet take a tap as having been read.
        Session.Stage.Step();
        return Session.Cards.getTopWin()!;
    }

    [Fact]
    public void The_evening_waits_until_the_last_answer_was_read()
    {
        Player.setXingDongLi(1);
        var reply = Ask(new() { speakText = ["炉子认得你了。"], showText = "火星子落了一地。", rewardName = ["行动力", "关闭对话框"], rewardNum = [-1, 0] });
        Assert.Equal(("樊铁匠", "“炉子认得你了。”\n火星子落了一地。"), (reply.getCharacterName(), reply.m_oLabel.Text));
        Session.Stage.TapGround(); // the second half of a double tap
        // Clearing the cards must spare an unread reply too, or the evening would come before it
        // was read.
        Session.Cards.RemoveAllCharacterWin();
        Session.Stage.Settle();
        Assert.Equal(reply, Session.Stage.Top);
        Session.Stage.TapGround();
        Session.Stage.Settle();
        Assert.IsType<TimeEndClick>(Session.Stage.Top);
    }

    [Fact]
    public void Whoever_closes_the_game_over_his_last_deed_of_a_day_has_done_it()
    {
        WakeUpOn(6);
        Player.setXingDongLi(1);
        double coins = Player.getTongQian();
        Ask(new() { speakText = ["炉子认得你了。"], rewardName = ["铜钱", "行动力", "关闭对话框"], rewardNum = [5500, -1, 0] });
        Begin();
        // The reward of -1 takes the single point to 0, and coins and point must both outlast a
        // new start with the reply still open.
        Assert.Equal((coins + 5500, 0), (Player.getTongQian(), Player.getXingDongLi()));
        Assert.IsType<TimeEndClick>(Session.Stage.Top);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)] // there is time to look around
    public void Where_the_last_point_leads_is_seen_before_the_evening(int points, bool isTold)
    {
        WakeUpOn(91);
        Enter(2, 41);
        Player.setXingDongLi(points);
        LeaveClick.OK();
        Session.Stage.Settle();
        // Without a card the left side is null, which counts as not told.
        Assert.Equal(isTold, Session.Cards.getTopWin()?.m_oLabel.Text.Contains("井绳只管下") == true);
        Listen();
        Assert.Equal(isTold, Session.Stage.Top is TimeEndClick);
    }

    [Fact]
    public void What_a_server_says_about_a_deed_stands_below_it()
    {
        UIManage.GI().HoldGains();
        // This text is held until ReleaseGains while Narrate writes at once, so what came first
        // ends up last.
        ManageWS4Normal.WS_FreeFlushTextChat(new() { text = "再往上没有路了。" });
        ChatWindow.GI().Narrate("台阶到头了。");
        UIManage.GI().ReleaseGains();
        Assert.Equal(["台阶到头了。", "再往上没有路了。"], Log[^2..]);
    }

    [Fact]
    public void The_first_journey_is_over_once_its_last_fight_is()
    {
        UIManage.GI().HoldGains();
        UIManage.GI().TellGain("战斗胜利");
        // The journey ends inside the callback, yet its closing notice must stand below the
        // victory that was held back.
        Session.Cards.Listen("螃蟹", () =>
        {
            ChatWindow.GI().Narrate("螃蟹把毛衣拆了两行。");
            LiLianMa.FuBenEnd();
        });
        UIManage.GI().ReleaseGains();
        Session.Stage.Settle();
        Assert.Equal(["螃蟹把毛衣拆了两行。", "战斗胜利。", "历练已经结束，可以点击右上角离开按钮返回。"],
            UI_Fun.StripMarkup(Session.Cards.getTopWin()!.m_oLabel.Text).Split('\n'));
    }

    [Fact]
    public void Whoever_comes_along_says_so_once()
    {
        var reply = Ask(new() { speakText = ["走。"], rewardName = ["加入队伍"] });
        Assert.EndsWith("樊铁匠加入了队伍。", UI_Fun.StripMarkup(reply.m_oLabel.Text));
        Assert.DoesNotContain("加入", UIManage.GI().LastCenterText);
    }

    [Fact]
    public void Whoever_only_pays_and_gains_hears_it_in_passing()
    {
        // With neither speakText nor showText there is nothing to read, so no card stays and the
        // map is on top again.
        Ask(new() { rewardName = ["铜钱", "关闭对话框"], rewardNum = [70, 0] });
        Session.Stage.Settle();
        Assert.Equal((Map, "你获得了 70铜钱。"), (Session.Stage.Top, UIManage.GI().LastCenterText));
    }
}
