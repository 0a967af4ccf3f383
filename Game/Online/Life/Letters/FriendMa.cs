using System.Globalization;

namespace Varnok;

/// <summary>Masters, pupils and friends, page by page, with what they wrote and nobody has read.</summary>
public sealed class FriendMa : TopWinTitleWin<FriendOne>
{
    public FriendMa()
    {
        Own(m_oMore);
        (m_oTitleL.Text, m_oFromGo) = ("师徒", ChatWinMaFS.GI());
        (m_oMore.IsShown, m_oMore.cb) = (KV.GI().Server.IsWhole, () => UIManage.GI().ShowInvitation(this));
    }

    /// <summary>To the codes by which friends find each other. In a world of one's own there is nobody else.</summary>
    public BtnC m_oMore { get; } = new() { Text = "加好友" };

    /// <summary>What stands there as long as nobody does.</summary>
    public string None => m_oMore.IsShown
        ? "这一页还没有人。右上角的“加好友”里有你的邀请码，抄给朋友，他用了，你们就是好友。想拜师、收徒，去门板桌找牵线的陆姑姑。"
        : "这一页还没有人。上界眼下只有你一个在玩。" + (ServerSettings.Read().IsWhole
            ? "朋友们在另一扇门里：状态的设置里点“返回主界面”，再进“自由”，就是他们的门。"
            : "想和朋友住进同一个世界，得有一位先开门：开门用的服务器，跟这个游戏的源码放在一起，那儿的 README 说怎么开。"
                + $"他会给你一份 server.json，放进 {Session.Current.Computer.DataFolder}，下回就从他的门进。");

    public static FriendMa? GI() => Session.Current.Stage.Find<FriendMa>();

    public void Flush(WS_FR_GetListRC rc)
    {
        m_uPageNow = rc.page;
        FlushPage(rows: rc.list.Count);
        ClearSV();
        foreach (var friend in rc.list) listP.Add(new(this, friend, listP.Count + 1));
    }

    /// <summary>Somebody has written, is a new friend, or none any longer.</summary>
    internal void Refresh() => Ask(m_uPageNow, isAgain: true);

    public override void Next(bool isNext)
    {
        if (isNext || m_uPageNow > 1) Ask(m_uPageNow + (isNext ? 1 : -1));
    }

    /// <summary>Whoever has closed the list meanwhile doesn't get it back.</summary>
    void Ask(int page, bool isAgain = false) => FriendMessages.Friends.Ask(new() { page = page, isAgain = isAgain }, found =>
    {
        if (!IsDestroyed) Flush(found);
    });
}

/// <summary>Somebody the player knows.</summary>
public sealed class FriendOne : Widget
{
    readonly FriendMa page;

    public FriendOne(FriendMa page, WS_FR_GetListRC_One friend, int place)
    {
        (this.page, Window, id, m_sName) = (page, page, friend.msgC.id, friend.nick ?? "");
        m_oName.Text = $"{place}.{UI_Fun.Quote(m_sName)}";
        m_oTimeL.Text = G_Fun.getDT_ByInt(friend.msgC.lastT).ToString("MM月dd日\nHH时mm分", CultureInfo.InvariantCulture);
        (m_oRelationL.Text, m_oRelationL.Colour) = friend.msgC switch
        {
            { isChuShi: true } => ("好友", "FF9600"),
            { isShiFu: true } => ("师父", "C1C800"),
            _ => ("徒弟", "0EBE0E"),
        };
        m_oUnRead.SetNum(friend.msgC.unReadNum);
        (m_oDuanJiao.Parent, m_oMsg.Parent, m_oDuanJiao.cb, m_oMsg.cb) = (this, this, Part, Write);
    }

    public int id { get; }
    public string m_sName { get; }
    public Label m_oName { get; } = new();
    /// <summary>When the last word was said.</summary>
    public Label m_oTimeL { get; } = new();
    public Label m_oRelationL { get; } = new();
    public NumQuanOne m_oUnRead { get; } = new();
    public BtnC m_oDuanJiao { get; } = new() { Text = "断交" };
    public BtnC m_oMsg { get; } = new() { Text = "消息" };

    /// <summary>Opens what the two say to each other. The lines kept are those of somebody else.</summary>
    void Write()
    {
        ChatCache.Forget(ChatMode.ShiTu);
        m_oUnRead.SetNum(0);
        UIManage.GI().ShowChatWin4FS(page, m_sName, id);
    }

    void Part() => UIManage.GI().AskToPay(FriendMessages.PriceOfParting,
        $"你确定要和{m_sName}断交么？该操作需花费{FriendMessages.PriceOfParting}个灵石并且不可返回。\n你们写过的信，管事的会一并收走。", () => FriendMessages.Part.Ask(new() { id = id }, _ =>
        {
            page.Refresh();
            ManageWS.WS_FreeGetChatNum(); // also those that he hasn't read
        }), isLoss: true);
}
