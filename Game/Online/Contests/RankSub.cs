namespace Varnok;

/// <summary>The boards that the menu of the map leads to (排行). Every board is one line here.</summary>
public sealed class RankSub : TopWinBase
{
    static readonly (string Name, string About, Action Open)[] boards =
    [
        ("战力", "谁的胳膊粗", () => F_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true)),
        ("灵石", "谁的口袋沉", () => LS_Rank_Ma.WS_Free_GetLS_Rank(1, isInit: true)),
        ("宗门", "谁家底子厚", () => F_Rank_Ma.WS_Free_GetZM_Rank(1)),
        ("日常", "谁的手没闲着", DayRankUI_Ma.Open),
        ("日榜", "赶早六位", RankMa.FlushUI),
        ("比武", "站到最后的", () => BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true, ContestBoard.FirstRealm)),
        ("论道", "说到最后的", () => BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true, ContestBoard.Debate)),
    ];

    /// <summary>Neither sects nor contests reach down into the other realm, nor does the ladder.</summary>
    static readonly string[] onlyAbove = ["宗门", "日榜", "比武", "论道"];

    public RankSub()
    {
        Boards = [.. boards.Where(board => ManageSave.IsAncestor || !onlyAbove.Contains(board.Name)).Select(board => new RankSubOne(this, board.Name, board.About, board.Open))];
        (Close.Window, Close.cb) = (this, Remove);
    }

    public IReadOnlyList<RankSubOne> Boards { get; }

    /// <summary>The map around it.</summary>
    public BtnC Close { get; } = new();

    public override void TapGround() => Remove();
}

/// <summary>The way to a board.</summary>
public sealed class RankSubOne : BtnC
{
    internal RankSubOne(RankSub menu, string name, string about, Action open) =>
        (Window, Name, Text, About, cb) = (menu, name, name, about, open);

    /// <summary>Who stands on it, in a few words.</summary>
    public string About { get; }
}

public sealed partial class UIManage
{
    public void ShowRankSub() => Stage.Add(new RankSub());
}
