namespace Varnok;

/// <summary>How an action is to be run and told; a preview leaves its three texts here.</summary>
public sealed class VK_PlayerActionMsg(
    bool showWin = false, bool isGX = false, bool need_agin = false, bool CheckClick = false,
    bool isPlayerMsg = false, string? type = null)
{
    /// <summary>The <see cref="type"/> of a preview: work out the three texts and change nothing.</summary>
    public const string Preview = "刷新消息";

    public string? type = type;
    /// <summary>Preview: what success brings.</summary>
    public string r_s = "";
    /// <summary>Preview: what it costs.</summary>
    public string c_s = "";
    /// <summary>Preview: what failure brings.</summary>
    public string f_s = "";
    /// <summary>Show the outcome in a window of its own.</summary>
    public bool showWin = showWin;
    /// <summary>Started from the relations list (关系 GuanXi), which is refreshed afterwards.</summary>
    public bool isGX = isGX;
    /// <summary>Second run, after the player confirmed.</summary>
    public bool need_agin = need_agin;
    /// <summary>Ask first where the row wants that.</summary>
    public bool CheckClick = CheckClick;
    /// <summary>Tell the player even when the player has no part in it.</summary>
    public bool isPlayerMsg = isPlayerMsg;
    /// <summary>So many pills at most.</summary>
    public int MostPills = int.MaxValue;
    /// <summary>Whoever asked for it tells it himself.</summary>
    public bool IsUntold;
    /// <summary>A card that opens may be closed by a tap beside it.</summary>
    public bool isCanCloseWin;

    public bool IsPreview => type == Preview;
}
