using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

// The page of one node.
public sealed partial class EM_PersonAction
{
    const string Battle = "战斗", Won = "_B_胜利", Lost = "_B_失败";
    const int LongestLine = 15, MostFriend = 100;

    /// <summary>The nodes that were opened, the newest last.</summary>
    readonly List<PA_ShowC> list_PA_Show = [];

    /// <summary>The node that is shown, and the one from which it was reached by an answer.</summary>
    MC_ActionOne_D m_oSaveMCA = new();
    MC_ActionOne_D? m_oFromMCA;

    public Label m_oA_InfoTitleL { get; } = new();
    public Input m_oMinF { get; } = new() { Validation = InputValidation.Integer, MaxLength = 3 };
    public Input m_oMaxF { get; } = new() { Validation = InputValidation.Integer, MaxLength = 3 };
    public BtnC m_oA_Info_Save { get; } = new() { Text = "保存" };
    public BtnC m_oA_InfoBack { get; } = new() { Text = "返回" };

    /// <summary>What the node says, offers and brings: the first of it, and how much there is.</summary>
    public Label m_oSpeakL { get; } = new();
    public Label m_oActionL { get; } = new();
    public Label m_oRewardL { get; } = new();
    public BtnC m_oSpeak { get; } = new() { Text = "对话" };
    public BtnC m_oAction { get; } = new() { Text = "行动" };
    public BtnC m_oReward { get; } = new() { Text = "奖励" };

    /// <summary>What follows a fight, and who fights beside the person.</summary>
    public BtnC m_oBattleWin { get; } = new() { Text = "战斗胜利" };
    public BtnC m_oBattleLose { get; } = new() { Text = "战斗失败" };
    public BtnC m_oDF { get; } = new() { Text = "敌方角色" };

    /// <summary>The node leads to a fight.</summary>
    [ObservableProperty]
    public partial bool m_oBattleP { get; private set; }

    /// <summary>It is the first node, with which the person greets.</summary>
    [ObservableProperty]
    public partial bool IsFirst { get; private set; }

    /// <summary>What friendship decides here; after a fight nothing.</summary>
    [ObservableProperty]
    public partial string Closeness { get; private set; } = "";

    internal static bool IsBattle(MC_ActionOne_D node) => node.rewardName?.Contains(Battle) == true;

    /// <summary>How a node is called where its maker reads of it.</summary>
    internal static string Told(string id) => id.Replace(Won, "·打赢了").Replace(Lost, "·打输了");

    static string getBattleID(string pre_id, bool isWin) => pre_id + (isWin ? Won : Lost);

    /// <summary>After a fight there is no card left on which one could answer.</summary>
    static bool IsAfterBattle(string id) =>
        id.EndsWith(Won, StringComparison.Ordinal) || id.EndsWith(Lost, StringComparison.Ordinal);

    /// <summary>Opens a node.</summary>
    /// <param name="n">Its title.</param>
    /// <param name="id">The node.</param>
    /// <param name="isAdd">One can go back from it.</param>
    /// <param name="f_id">The node whose answer leads to it; empty for none.</param>
    public void ShowActionInfo(string n, string id, bool isAdd, string f_id)
    {
        var nodes = Tools.Files.Actions;
        if (!nodes.TryGetValue(id, out var node)) return;
        if (isAdd) list_PA_Show.Add(new(n, id, f_id));
        (m_oSaveMCA, m_oFromMCA) = (node, nodes.GetValueOrDefault(f_id));
        m_oA_InfoTitleL.Text = n;
        (m_oMinF.Text, m_oMaxF.Text) = BoundsOf(node);
        m_oActionL.Text = setNumShow(node.actionText, "没有行动");
        m_oSpeakL.Text = setNumShow(node.speakText, "没有对话");
        m_oRewardL.Text = setNumShow(Gifts(node), "没有奖励");
        (m_oBattleP, IsFirst) = (IsBattle(node), id == m_oBaseMCA.id);
        m_oDF.IsEnabled = m_oFromMCA != null;
        Closeness = IsAfterBattle(id) ? "" : $"跟{they}多熟，{(IsFirst ? they + "才说这些" : "才有这句可选")}。生人头一回见面是20，熟人一开头就更高。";
        Shown = EM_PersonPage.Action;
    }

    /// <summary>What the node brings, and how much of it; that the talk is over then is no gift.</summary>
    static List<string> Gifts(MC_ActionOne_D node) =>
        [.. (node.rewardName ?? []).Index().Where(gift => gift.Item != MapTables.Close)
            .Select(gift => gift.Item + (node.rewardNum?.ElementAtOrDefault(gift.Index) switch { > 1 and var amount => $"×{amount}", < 0 and var amount => $"{amount}", _ => "" }))];

    static string setNumShow(List<string>? list, string none) => list is not [var first, ..] ? none
        : $"{(first.Length > LongestLine ? first[..LongestLine] : first)}...个数:{list.Count}";

    /// <summary>Without bounds he greets everybody.</summary>
    static (string Min, string Max) BoundsOf(MC_ActionOne_D node) => ($"{node.minFriend}", $"{(node is { minFriend: 0, maxFriend: 0 } ? MostFriend : node.maxFriend)}");

    bool HasNewBounds => Shown == EM_PersonPage.Action && (m_oMinF.Text, m_oMaxF.Text) != BoundsOf(m_oSaveMCA);

    (int Min, int Max)? Bounds =>
        int.TryParse(m_oMinF.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int min)
            && int.TryParse(m_oMaxF.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int max)
            && min >= 0 && max <= MostFriend && min <= max ? (min, max) : null;

    /// <summary>Back to the node before this one, or to the list.</summary>
    void A_InfoBack()
    {
        if (!KeepBounds()) return;
        string left = m_oSaveMCA.id!;
        list_PA_Show.RemoveAll(shown => shown.id == left);
        if (list_PA_Show is [.., var before]) ShowActionInfo(before.name, before.id, isAdd: false, before.f_id);
        else ActionMore();
    }

    void BattleWin() => ShowAfterBattle("战斗胜利", 0);

    void BattleLose() => ShowAfterBattle("战斗失败", 1);

    void ShowAfterBattle(string name, int which)
    {
        if (KeepBounds() && m_oSaveMCA.battleEndTo?.ElementAtOrDefault(which) is { } id) ShowActionInfo(name, id, isAdd: true, "");
    }

    internal override bool IsChanged => HasNewBounds;

    internal override void Save()
    {
        if (A_Info_Save()) Remove();
    }

    /// <summary>Whoever goes on from the node keeps the bounds that he has written; false when they can't be kept.</summary>
    bool KeepBounds() => !HasNewBounds || A_Info_Save();

    /// <summary>Between which bounds of friendship the person greets so, or can be given this answer.</summary>
    bool A_Info_Save()
    {
        if (Refuse(Bounds == null ? "参数错误：两格都写0到100，前一格不能比后一格大。" : null)) return false;
        var (min, max) = Bounds!.Value;
        if (!SaveMCA((_, node) => (node.minFriend, node.maxFriend) = (min, max))) return false;
        if (min > 0 || max < MostFriend) UIManage.GI().ShowCenterText($"好友度{min}到{max}，{(IsFirst ? $"{they}才这样说。别的时候，{they}在这儿没有话。" : "才选得到这一句。")}");
        return true;
    }

    /// <summary>Saves a change of the shown node and shows it anew.</summary>
    /// <param name="change">Gets a copy of the map, and the node in it.</param>
    bool SaveMCA(Action<MapFiles, MC_ActionOne_D> change)
    {
        var next = Tools.Files.Copy();
        var node = next.Actions[m_oSaveMCA.id!];
        if (HasNewBounds && Bounds is var (min, max)) (node.minFriend, node.maxFriend) = (min, max);
        change(next, node);
        if (!Tools.Keep(next)) return false;
        m_oBaseMCA = next.Actions[m_oBaseMCA.id!];
        ShowActionInfo(m_oA_InfoTitleL.Text, m_oSaveMCA.id!, isAdd: true, m_oFromMCA?.id ?? "");
        return true;
    }
}

/// <summary>A node that was opened, and the one whose answer led there.</summary>
public sealed record PA_ShowC(string name, string id, string f_id);
