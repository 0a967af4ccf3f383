namespace Varnok;

/// <summary>A node is told, or offers a choice.</summary>
public enum PlotODType { 对话, 选项 }

/// <summary>What else a node can be: a hero is rolled, a fight, a reward, chance, the end.</summary>
public enum PlotEventEnum { Default, AddRandomRole, PlotBattle4One, GetReward, RandNumEvent, EventEnd }

/// <summary>How an event can end; each leads to a node of its own.</summary>
public enum PlotEventResultEnum { 默认 = 0, 战斗胜利 = 1, 战斗Failed = 2, 随机1 = 11, 随机2, 随机3, 随机4 }

/// <summary>One node of a story file. They follow each other as they stand there, unless one leads elsewhere.</summary>
public sealed class PlotOneData
{
    public int id;
    /// <summary>Who says it; nobody for what is told.</summary>
    public string? speaker;
    /// <summary>"/n" is a new line, "#PlayerName" the player.</summary>
    public string content = "";
    public PlotODType type;
    public PlotEventEnum eventE;
    public List<string> eventV = [];

    /// <summary>The answers, the node behind each, and their colours.</summary>
    public List<string> OptionText = [], OptionTo = [], OptionTextColor = [];
    /// <summary>What each answer or group brings: names and numbers, joined by "&amp;".</summary>
    public List<string> rewardGoods = [], rewardNumS = [];
    /// <summary>What the evening says about the day's tale when it went this way.</summary>
    public string told = "";
    /// <summary>The node behind each end of an event.</summary>
    public List<PlotEventResultEnum> eventResult = [];
    public List<int> eventResultTo = [];

    public string getOptionCol(int idx) => OptionTextColor.ElementAtOrDefault(idx) ?? "white";

    /// <summary>What an answer or a group brings.</summary>
    public IEnumerable<(string Name, int Count)> getReward(int i)
    {
        string[] names = Pieces(rewardGoods, i), counts = Pieces(rewardNumS, i);
        if (names.Length != counts.Length)
            GameLog.Current.Error($"Story node {id}: {names.Length} rewards, but {counts.Length} numbers.");
        return names.Zip(counts, (name, count) => (name, G_Fun.String2Int(count)));
    }

    static string[] Pieces(List<string> list, int i) =>
        i < list.Count
            ? list[i].Split('&', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            : [];
}
