namespace Varnok;

/// <summary>One node of a card's menu: what is said, which buttons it offers, and where each of them leads.</summary>
public class MC_ActionOne_D
{
    /// <summary>Person or place the node belongs to; empty for nodes that are reached by id only.</summary>
    public string? name;
    public string? id;
    /// <summary>The node greets somebody whose friendship lies between these two, both included.</summary>
    public int minFriend, maxFriend;
    public List<string>? actionText;
    /// <summary>Node behind each button of <see cref="actionText"/>.</summary>
    public List<string>? resultTo;
    /// <summary>Keywords or goods that count as soon as the node is reached.</summary>
    public List<string>? rewardName;
    public List<float>? rewardNum;
    public List<int>? rewardRand;
    public List<int>? rewardType;
    public List<string>? copyPos;
    public List<string>? win_id_text;
    public List<string>? copySpeak;
    /// <summary>Personality entries (XG = XingGe): kind, key and number side by side.</summary>
    public List<string>? xg_type;
    public List<string>? xg_k;
    public List<int>? xg_v;
    public string? pk_id, f_pk_id, ft_id, dt_id, xg_id, cost_id, special_type;
    public string[]? costName;
    public int[]? costNum;
    /// <summary>When the price cannot be paid, the second node tells why.</summary>
    public List<int>? costTo;
    public List<string>? speakText;
    public string? showText;
    /// <summary>Nodes after a won and after a lost battle.</summary>
    public string[]? battleEndTo;
    public bool isFirstShow;
    /// <summary>The button opens the card of the node's person instead.</summary>
    public bool isJumpToWin;
    public List<string>? posTo;
    public bool posSave;
    public string[]? roleNames;
    public string[]? joinNames;
    public List<string>? priorityName;
    public List<int>? priorityNum;
    public int priority;
    public int giveType, giveLC;
    /// <summary>The rewards count once until the save forgets them.</summary>
    public bool isUnRepeatReward;
    public bool isNet, isCostNet, isRepeat4Free, isUnCost;
    public int DiaoLuoID;
    public bool isHuanJing, isFangQi, isFastBattle, isPassDayDel;
    public int yq_num;
    public string? input_type;
    public MCA_E m_oMCA_E;

    /// <summary>Tells when rewards and their amounts do not match.</summary>
    public void init()
    {
        if (rewardName != null && rewardNum != null && rewardName.Count != rewardNum.Count)
            GameLog.Current.Error($"rewardName.Length != rewardNum.Length {id} {name}");
    }

    public int getGiveType() => giveType;

    /// <summary>The first personality entry of a kind, for instance what somebody likes to be given.</summary>
    public MCA_XG_OneD? getXG_One(string s)
    {
        var i = xg_type?.IndexOf(s) ?? -1;
        return i < 0 ? null : new MCA_XG_OneD { type = s, key = xg_k![i], num = xg_v![i] };
    }

    /// <summary>A copy that shares its lists.</summary>
    public MC_ActionOne_D memberClone() => (MC_ActionOne_D)MemberwiseClone();

    /// <summary>A copy with lists of its own, so that one card may take buttons away.</summary>
    public MC_ActionOne_D Clone()
    {
        var copy = memberClone();
        copy.actionText = Copy(actionText);
        copy.resultTo = Copy(resultTo);
        copy.rewardName = Copy(rewardName);
        copy.rewardNum = Copy(rewardNum);
        copy.rewardRand = Copy(rewardRand);
        copy.rewardType = Copy(rewardType);
        copy.copyPos = Copy(copyPos);
        copy.win_id_text = Copy(win_id_text);
        copy.copySpeak = Copy(copySpeak);
        copy.xg_type = Copy(xg_type);
        copy.xg_k = Copy(xg_k);
        copy.xg_v = Copy(xg_v);
        copy.costName = Copy(costName);
        copy.costNum = Copy(costNum);
        copy.costTo = Copy(costTo);
        copy.speakText = Copy(speakText);
        copy.battleEndTo = Copy(battleEndTo);
        copy.posTo = Copy(posTo);
        copy.roleNames = Copy(roleNames);
        copy.joinNames = Copy(joinNames);
        copy.priorityName = Copy(priorityName);
        copy.priorityNum = Copy(priorityNum);
        return copy;
    }

    static List<T>? Copy<T>(List<T>? list) => list == null ? null : [.. list];
    static T[]? Copy<T>(T[]? list) => list == null ? null : [.. list];
}
