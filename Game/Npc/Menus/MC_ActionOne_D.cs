namespace Varnok;

/// <summary>One node of a card's menu: what is said, which buttons it offers, and where each of them leads.</summary>
public sealed partial class MC_ActionOne_D
{
    /// <summary>Person or place the node belongs to; empty for nodes that are reached by id only.</summary>
    public string? name;
    public string? id;

    // Whom it greets, and when.
    /// <summary>The node greets somebody whose friendship lies between these two, both included.</summary>
    public int minFriend, maxFriend;
    /// <summary>
    /// Conditions under which the node greets before all others; see
    /// <see cref="ManageCharacterAction.getPriorityAction"/>.
    /// </summary>
    public List<string>? priorityName;
    public List<int>? priorityNum;
    /// <summary>Of several such nodes the highest greets.</summary>
    public int priority;
    /// <summary>It only brings news: everything else that the person can be asked is offered with it.</summary>
    public bool isNews;

    // What it says and offers.
    /// <summary>Lines of which the person says one.</summary>
    public List<string>? speakText;
    /// <summary>What is told when the node is reached; see <see cref="getShowText"/>.</summary>
    public string? showText;
    /// <summary>Other words for the same, for what is done again and again.</summary>
    public List<string>? moreText;
    /// <summary>What was said has been heard today.</summary>
    public bool isFirstShow;
    public List<string>? actionText;
    /// <summary>Node behind each button of <see cref="actionText"/>.</summary>
    public List<string>? resultTo;
    /// <summary>The button opens the card of the node's person instead.</summary>
    public bool isJumpToWin;
    /// <summary>
    /// It is told on a page of its own, below this painting of 幕, and can only be followed to its end. Where the painting depends on
    /// what was done, each has a line that begins like those of a tale.
    /// </summary>
    [Names(Named.Cutscene)] public string? scene;
    /// <summary>"文本" lets the player write on the card.</summary>
    public string? input_type;

    // What it costs.
    public string[]? costName;
    public int[]? costNum;
    /// <summary>When the price cannot be paid, the second node tells why.</summary>
    public List<int>? costTo;

    // What it brings.
    /// <summary>
    /// Keywords or goods that count as soon as the node is reached, with amounts, chances in percent and kinds.
    /// </summary>
    public List<string>? rewardName;
    public List<float>? rewardNum;
    public List<int>? rewardRand, rewardType;
    /// <summary>The rewards count once until the save forgets them.</summary>
    public bool isUnRepeatReward;
    /// <summary>Nobody speaks of it before he has what it costs.</summary>
    public bool isSecret;
    /// <summary>Done once, the answer that led to it is gone, and a question with the first answer to it.</summary>
    public bool isOnce;
    /// <summary>Nobody speaks of it while this condition of a greeting holds: most often once it is remembered.</summary>
    public string? settledBy;
    /// <summary>It is spoken of while this city is the player's: x_0_y_1.</summary>
    public string? ownCity;
    /// <summary>Places on the map where something happens then.</summary>
    public List<string>? posTo;
    /// <summary>How a gift counts.</summary>
    public int giveType, giveLC;
    /// <summary>Default, or a list of what somebody carries.</summary>
    public MCA_E m_oMCA_E;
    public int DiaoLuoID;

    /// <summary>Its words are known to the rules.</summary>
    [Newtonsoft.Json.JsonIgnore] public bool isChecked;

    // Its battle.
    /// <summary>
    /// Nodes after a won and after a lost battle. Those behind them are told after a won one instead, as soon as their
    /// <see cref="priorityName"/> holds.
    /// </summary>
    public string[]? battleEndTo;
    /// <summary>Who fights beside the person, and who beside the player.</summary>
    public string[]? roleNames, joinNames;
    public bool isFastBattle;

    // Templates: one row stands for a whole menu of its kind, at several places.
    public List<string>? copyPos, copySpeak, win_id_text;
    /// <summary>Duel, what follows a won duel, fight, question, personality, gift, and the sects' own kinds.</summary>
    public string? pk_id, f_pk_id, ft_id, dt_id, xg_id, cost_id, special_type;
    /// <summary>
    /// Personality entries (XG = XingGe): kind, key and number side by side; see <see cref="getXG_One"/>.
    /// </summary>
    public List<string>? xg_type;
    [Names(Named.Goods)] public List<string>? xg_k;
    public List<int>? xg_v;
    /// <summary>Stones that a remnant soul asks for.</summary>
    public int yq_num;
    public bool isHuanJing, isPassDayDel, isRepeat4Free;

    /// <summary>
    /// In the online world a server decides about it: always, about its price, without a price, or when it is given up.
    /// </summary>
    public bool isNet, posSave, isCostNet, isUnCost, isFangQi;
}

/// <summary>A table of menu nodes, by id and by the person they belong to.</summary>
public class MC_Action_D
{
    public OrderedDictionary<string, MC_ActionOne_D> data = [];

    /// <summary>Built after reading; never part of a file.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public Dictionary<string, List<MC_ActionOne_D>> name_data = [];

    /// <summary>A copy with nodes of its own, which nobody has filed yet.</summary>
    public MC_Action_D Clone()
    {
        var copy = new MC_Action_D { data = new(data.Count) };
        foreach (var (id, node) in data) copy.data.Add(id, node.Clone());
        return copy;
    }
}
