using System.Text.RegularExpressions;

namespace Varnok;

/// <summary>What is said above (FS = 飞升), and what two say to each other.</summary>
public sealed partial class ChatWinMaFS : ChatPage
{
    const string LastChannel = "LastFS_ChatType";

    public ChatWinMaFS()
    {
        Own(m_oDetail, m_oGeiYu);
        (m_oDetail.cb, m_oGeiYu.cb) = (Detail, PreGeiYu);
    }

    /// <summary>Who the other one is.</summary>
    public BtnC m_oDetail { get; } = new() { Text = "详情", IsShown = false };
    public BtnC m_oGeiYu { get; } = new() { Text = "给予", IsShown = false };

    /// <summary>The other one's name; empty while everybody listens.</summary>
    public string m_oToPD_N { get; private set; } = "";

    public static ChatWinMaFS? GI() => Session.Current.ReadsChat as ChatWinMaFS;

    /// <summary>The next page begins with the challenges.</summary>
    public static void SetInitToYZ() => ManageSetting.GI().SetString(LastChannel, nameof(ChatMode.YueZhan));

    /// <summary>Opens what everybody reads, to add a line.</summary>
    /// <param name="begun">How it begins.</param>
    public static void WriteToAll(string? begun = null)
    {
        if (begun != null) Session.Current.Drafts[(Writer, 0)] = begun;
        ManageSetting.GI().SetString(LastChannel, nameof(ChatMode.World));
        UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, null, 0);
    }

    /// <summary>Opens the channel that was read last, or what is said with one person alone.</summary>
    public void Init(string? m_oToPD_N, int id)
    {
        (this.m_oToPD_N, m_oTo_ID) = (m_oToPD_N ?? "", id);
        bool isPrivate = this.m_oToPD_N.Length > 0, isOnSummit = SeverInfo.GI().isRank_YJ();
        (m_oDetail.IsShown, m_oGeiYu.IsShown, m_oTimesL.IsShown) = (isPrivate, isPrivate, !isPrivate);
        if (isOnSummit && !isPrivate) Tabs = [new(this, "世界", ChatMode.World)];
        else if (!isPrivate)
            Tabs =
            [
                new(this, "世界", ChatMode.World), new(this, System, ChatMode.SystemE), new(this, "约战", ChatMode.YueZhan),
                new(this, "家族", ChatMode.JiaZu), new(this, "师徒", ChatMode.ShiTu), new(this, "宗门", ChatMode.ZongMen),
            ];
        Open(isPrivate ? ChatMode.ShiTu : isOnSummit ? ChatMode.World : ManageSetting.GI().GetString(LastChannel) switch
        {
            nameof(ChatMode.YueZhan) => ChatMode.YueZhan,
            nameof(ChatMode.JiaZu) => ChatMode.JiaZu,
            nameof(ChatMode.ZongMen) => ChatMode.ZongMen,
            _ => ChatMode.World,
        });
    }

    /// <summary>The list below says when somebody last wrote.</summary>
    public override void Remove()
    {
        base.Remove();
        if (m_oToPD_N.Length > 0) FriendMa.GI()?.Refresh();
    }

    /// <summary>Masters and pupils have a list of their own.</summary>
    internal override void Choose(ChatMode channel)
    {
        if (channel == ChatMode.ShiTu) FS_Ma.WS_FR_GetList(1);
        else base.Choose(channel);
    }

    protected override string? Head(ChatMode channel)
    {
        ManageSetting.GI().SetString(LastChannel, $"{channel}");
        string title = channel switch
        {
            ChatMode.World => "世界消息",
            ChatMode.SystemE => "系统消息",
            ChatMode.JiaZu => "家族消息",
            ChatMode.ZongMen => "宗门消息",
            ChatMode.ShiTu => "师徒消息",
            ChatMode.YueZhan => "约战消息",
            _ => m_oTitle.Text,
        };
        m_oTitle.Text = m_oToPD_N.Length > 0 ? m_oToPD_N : title;
        return channel switch
        {
            ChatMode.World => "写在底下，整个上界都听得见。点一个划了线的名字，能看他是谁；谁说了邀请码，点那个码，就和他是好友。倒卖灵石的，查实了永久禁言。",
            ChatMode.SystemE => "上界出的大事，和你自己的几笔账，都记在这儿。",
            ChatMode.JiaZu => OfTheFamily,
            ChatMode.ZongMen => SectKeywords.IsMember ? "这里说的话，只有同门听得见。" : "你还没有宗门。进了哪一家，才听得见那一家说话。",
            ChatMode.YueZhan => "谁摆了凳子等人来打，就写在这儿。底下空着，是还没人摆。",
            _ => null,
        };
    }

    /// <summary>
    /// [home-title-name]: a tap on the title explains it, one on the name shows who that is. Only those from another half have a home.
    /// </summary>
    protected override string NameOf(WS_FreeGetChatListRC_One said)
    {
        string name = m_oE == ChatMode.SystemE ? System
            : string.IsNullOrEmpty(said.n) ? "违规昵称"
            : UI_Fun.Quote(said.n).Replace(' ', 'X');
        if (name.All(char.IsAsciiHexDigit)) name = "_" + name; // in brackets it would be a colour
        if (said.pd_id == 0) return name;
        string home = said.fs_dq != Manage.GI().m_oDaQuID && SeverInfo.GI().getDByID(said.fs_dq ?? "") is { } half ? half.showName.Replace("区", "") + "-" : "";
        string title = string.IsNullOrEmpty(said.chenghao)
            ? ""
            : Link(new() { chenghao = UI_Fun.Quote(said.chenghao) }, UI_Fun.Quote(said.chenghao)) + "-";
        return $"{(m_oToPD_N.Length > 0 && DayOf(said.t) is { Length: > 0 } day ? day + " " : "")}[{home}{title}{Link(new() { jb_id = said.pd_id }, name + "]")}";
    }

    /// <summary>What was written on another day bears its date.</summary>
    static string DayOf(int t)
    {
        var then = G_Fun.getDT_ByInt(t);
        return t == 0 || then.Date == G_Fun.getDT_ByInt(G_Fun.getNowTimeInt()).Date ? "" : $"{then.Month}月{then.Day}日";
    }

    protected override string ColourKey(string name, int id) => name;

    /// <summary>An invitation can be taken where it is said.</summary>
    protected override string Said(string words) =>
        Invitation().Replace(base.Said(words), code => new ChatClickContent { yqm = code.Value }.On(code.Value));

    /// <summary>They have no 0, 1, I or O, and hardly ever only numbers.</summary>
    [GeneratedRegex("(?<![0-9A-Za-z])(?=[2-9]*[A-Z])[2-9A-HJ-NP-Z]{8}(?![0-9A-Za-z])")]
    private static partial Regex Invitation();

    void Detail() => F_Rank_Ma.WS_FreeRK_One_PD_Info(m_oTo_ID, "", false);
}
