namespace Varnok;

/// <summary>One node of a card's menu: what is said, which buttons it offers, and where each of them leads.</summary>
public sealed class MC_ActionOne_D
{
    /// <summary>Person or place the node belongs to; empty for nodes that are reached by id only.</summary>
    public string? name;
    public string? id;
    /// <summary>The node greets somebody whose friendship lies between these two, both included.</summary>
    public int minFriend, maxFriend;
    /// <summary>Conditions under which the node greets before all others; see <see cref="ManageCharacterAction.getPriorityAction"/>.</summary>
    public List<string>? priorityName;
    /// <summary>Of several such nodes the highest greets.</summary>
    public int priority;
    public List<string>? actionText;
    /// <summary>Node behind each button of <see cref="actionText"/>.</summary>
    public List<string>? resultTo;
    public string[]? costName;
    public int[]? costNum;
    /// <summary>When the price cannot be paid, the second node tells why.</summary>
    public List<int>? costTo;
    public List<string>? speakText;
    public string? showText;
    /// <summary>Keywords that count as soon as the node is reached.</summary>
    public List<string>? rewardName;
    /// <summary>The rewards count once until the save forgets them.</summary>
    public bool isUnRepeatReward;
}
