/*
 * Runs the nodes of a story that do something instead of telling it, and then hands control back
 * to the page. The page's GoNext calls GoEvent. Rewards and lots lead on from there, while a fight
 * leaves the story waiting until the bus reports its end to onBattleEnd. Fights and lots choose
 * their next node through EventEnd, rewards through goRewardEventV.
 */
using System.Globalization;

namespace Varnok;

/// <summary>What happens in the middle of a story: a fight, a reward, chance, or a hero who is rolled.</summary>
sealed class PlotAddItems_Event(PlotAddItems m_oPlotAdd)
{
    /// <summary>The lessons of the first day wait for it.</summary>
    internal const string HeroIsChosen = "人物属性确定";

    const string GoTo = "GO_TO_";

    public void GoEvent(PlotOneData node)
    {
        switch (node.eventE)
        {
            case PlotEventEnum.AddRandomRole: AddRandomRole(); break;
            case PlotEventEnum.PlotBattle4One: PlotBattle4One(node); break;
            case PlotEventEnum.GetReward: GetReward(node); break;
            case PlotEventEnum.RandNumEvent: RandNumEvent(node); break;
            default: m_oPlotAdd.showEnd(); break;
        }
        // An event that leads on at once has already run the following nodes, so nested events log
        // in reverse order.
        G_Fun.Log($"GoEvent {node.eventE}");
    }

    void AddRandomRole() => m_oPlotAdd.Blocks.Add(new PlotRandomRole(m_oPlotAdd, () =>
    {
        NC.DC().Post(NC_Msg.Tutorial_OneEventEnd, m_oPlotAdd, HeroIsChosen);
        m_oPlotAdd.showEnd();
        m_oPlotAdd.Remove();
    }));

    /// <summary>The player alone against those who are named; nobody watches.</summary>
    void PlotBattle4One(PlotOneData node) => m_oPlotAdd.AddPlotText("战斗中...", then: () =>
    {
        // Without a fight no BattleEnd will come, so the story has to be led on from here, as if
        // won.
        if (!ManagerBattle_External.StartPlotBattle(node.eventV)) EventEnd(node, PlotEventResultEnum.战斗胜利); // nobody came
    });

    public void onBattleEnd(Notification message)
    {
        // The bus reports other fights too; only a plot battle counts, and only while the story
        // stands at its fight node.
        if (message.data is not MB_InitAction fight || fight.getRecData() is not { bIsPlotBattle: true } record) return;
        if (m_oPlotAdd.getNowData() is not { eventE: PlotEventEnum.PlotBattle4One } node) return;
        bool isWon = record.isLeftWin;
        Manage.EndOfTold();
        (m_oPlotAdd.Fight, record.Scene) = (record, m_oPlotAdd.Ground);
        var words = m_oPlotAdd.AddPlotText(C_PData.Result(record), then: () => EventEnd(node, isWon ? PlotEventResultEnum.战斗胜利 : PlotEventResultEnum.战斗Failed));
        // Only the readable text gets the link; the typed text and the words kept for the log stay
        // without it.
        words.Read.Text += C_PData.Link(record);
        words.Read.LinkTapped = _ => NC.DC().Post(NC_Msg.StartOneBattleRec4Save, m_oPlotAdd, record);
    }

    void GetReward(PlotOneData node)
    {
        if (node.told.Length > 0) m_oPlotAdd.Told = node.told;
        string told = "";
        foreach (var (name, count) in node.rewardGoods.SelectMany((_, i) => node.getReward(i)).ToList())
        {
            if (PlotRewards.Give(name, count) is not { } gain) continue;
            m_oPlotAdd.Paid.Add(gain);
            told += $" {UI_Fun.getColorStringByTag(ManageGoods.GI().Word(gain.key))}x{count}";
        }
        // When nothing could be given there is no line to write, so the story goes on at once.
        if (told.Length == 0)
        {
            goRewardEventV(node);
            return;
        }
        Session.Current.Screen.Refresh();
        m_oPlotAdd.AddPlotText("你获得了" + told, then: () => goRewardEventV(node));
    }

    void goRewardEventV(PlotOneData node)
    {
        // Only the first entry counts: "GO_TO_12" leads to the node with id 12. Without an entry
        // the next node in order follows.
        if (node.eventV is [var to, ..])
            m_oPlotAdd.setIdxByIdAndGoNext(int.Parse(to[GoTo.Length..], CultureInfo.InvariantCulture));
        else m_oPlotAdd.GoNext();
    }

    /// <summary>One of several ways, each by its weight.</summary>
    void RandNumEvent(PlotOneData node)
    {
        PlotEventResultEnum[] ways = [PlotEventResultEnum.随机1, PlotEventResultEnum.随机2, PlotEventResultEnum.随机3, PlotEventResultEnum.随机4];
        int[] weights = [.. node.eventV.Select(G_Fun.String2Int)];
        // With weights 30 and 70 the lot is 0 to 99: 45 passes the first way, leaves 15, and stops
        // at the second.
        int lot = Manage.Next(0, weights.Sum()), way = 0;
        while (way < weights.Length && lot >= weights[way]) lot -= weights[way++];
        EventEnd(node, ways.ElementAtOrDefault(way));
    }

    void EventEnd(PlotOneData node, PlotEventResultEnum result)
    {
        // Results and targets are parallel lists: the position of the result gives the id to go
        // to. A result without a target ends the story.
        int at = node.eventResult.IndexOf(result);
        if (at >= 0 && at < node.eventResultTo.Count) m_oPlotAdd.setIdxByIdAndGoNext(node.eventResultTo[at]);
        else
        {
            GameLog.Current.Error("EventEnd NULL PlotOneData ID = " + node.id);
            m_oPlotAdd.showEnd();
        }
    }
}
