using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// What is said in the shared world, a channel at a time: the lines that are known at once, then those that are newer. Those
/// who live above have other channels than those in the other realm.
/// </summary>
public abstract partial class ChatPage : TopWinBase, IReadsChat
{
    protected const string OfTheFamily = "家里的事记在这儿，只有你看得见。";
    protected const string System = "系统";
    const int TwoHours = 2 * 60 * 60;

    /// <summary>Words that have their colour wherever somebody speaks of them.</summary>
    static readonly (string Word, string Colour)[] coloured =
        [("魅力", "ff00ff"), ("炼器资质", "ff0000"), ("炼丹资质", "00ffff"), ("炼体资质", "ff0000"), ("修真资质", "00ffff")];

    /// <summary>The page below this one, which is read again afterwards.</summary>
    IReadsChat? before;

    protected ChatPage()
    {
        m_oSend = new(this);
        Own(m_oTitle, m_oTimesL, m_oClose);
        m_oClose.cb = Remove;
    }

    public Label m_oTitle { get; } = new();
    /// <summary>How often one may still speak to everybody today.</summary>
    public Label m_oTimesL { get; } = new();
    public ObservableCollection<ChatLine> m_oList { get; private set; } = [];
    public ChatSendMsg m_oSend { get; }
    public BtnC m_oClose { get; } = new() { Text = "返回" };

    /// <summary>The channels that are offered.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ChatChangeMode> Tabs { get; protected set; } = [];

    /// <summary>The channel that is shown.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Chosen))]
    public partial ChatMode m_oE { get; private set; }

    /// <summary>The name of its tab.</summary>
    public string Chosen => $"{m_oE}";

    /// <summary>May one speak there, or only read?</summary>
    public bool IsOpenToAnswers => m_oE is ChatMode.World or ChatMode.ShiTu || m_oE == ChatMode.ZongMen && SectKeywords.IsMember;

    /// <summary>With whom one speaks alone; 0 for everybody.</summary>
    public int m_oTo_ID { get; protected set; }

    public override BtnC? MainButton => IsOpenToAnswers ? m_oSend : null;

    /// <summary>Begins with a channel.</summary>
    protected void Open(ChatMode channel)
    {
        (before, Session.Current.ReadsChat) = (Session.Current.ReadsChat, this);
        TakeUp();
        UpdataNum();
        Show(channel, isOnlyFlush: false);
    }

    /// <summary>Whoever comes back to the page below finds what was said there meanwhile.</summary>
    public override void Remove()
    {
        base.Remove();
        Session.Current.ReadsChat ??= before; // an answer may come before this page has left
        if (before is ChatPage { IsDestroyed: false } page) page.Show(page.m_oE, isOnlyFlush: false);
    }

    protected override void OnRemoved()
    {
        Session.Current.ReadsChat ??= before;
        if (m_oSend.m_oInput.Text.Length > 0) PutAside(m_oSend.m_oInput.Text);
    }

    (string, int) Letter => (Writer, m_oTo_ID);

    /// <summary>The player, as no other world knows anybody: a friend's may have given him the same number, and others those of his friends.</summary>
    protected static string Writer => ChatCache.Elsewhere + Manage.GI().m_sID;

    /// <summary>Keeps words until somebody has heard them: a line may be lost before.</summary>
    internal void PutAside(string words) => Session.Current.Drafts[Letter] = words;

    /// <summary>They were heard. He may have begun others since, and closed the page over them.</summary>
    internal void Forget(string words)
    {
        if (Session.Current.Drafts.GetValueOrDefault(Letter) == words) Session.Current.Drafts.Remove(Letter);
    }

    /// <summary>Goes on with what was put aside.</summary>
    internal void TakeUp()
    {
        if (!IsDestroyed && m_oSend.m_oInput.Text.Length == 0 && Session.Current.Drafts.Remove(Letter, out var begun)) m_oSend.m_oInput.Text = begun;
    }

    /// <summary>A tab was tapped.</summary>
    internal virtual void Choose(ChatMode channel) => Show(channel, isOnlyFlush: false);

    /// <summary>Shows a channel.</summary>
    /// <param name="e">Which one.</param>
    /// <param name="isOnlyFlush">Only what is known; nobody is asked for more.</param>
    public void Show(ChatMode e, bool isOnlyFlush)
    {
        m_oE = e;
        FlushTimes();
        List<ChatLine> lines = [];
        if (Head(e) is { } rule) lines.Add(Line(System, Default(rule), isNews: true));
        int before = int.MaxValue;
        foreach (var said in ChatCache.GetChatMsg(e).m_oList.OrderBy(said => said.c_id))
        {
            if (e == ChatMode.World && LaterThan(before, said.t) is { } later) lines.Add(Line(System, later, isNews: true));
            before = said.t;
            lines.Add(Line(NameOf(said), getMsgS(said.c ?? "", said.ZY, e, said.e), said.e, e == ChatMode.SystemE || said.pd_id == 0, $"{said.pd_id}" == Manage.GI().m_sID, said.n));
        }
        m_oList = new(lines);
        OnPropertyChanged(nameof(m_oList));
        OnPropertyChanged(nameof(IsOpenToAnswers)); // his sect may have shown him the door
        if (!isOnlyFlush) ManageWS.WS_FreeGetChatList(e, m_oTo_ID);
    }

    /// <summary>
    /// Of a long talk only the last words are kept: nobody should take an answer to others for one to himself. They are silent from midnight
    /// to dawn, and in the other realm already from nine o'clock; whatever is missing beyond that was said.
    /// </summary>
    static string? LaterThan(int before, int t) => ((t - (long)before) / TwoHours) switch
    {
        < 2 => null,
        <= 4 and var watches => $"隔了{Numerals.Count((int)watches)}个时辰。",
        < 12 and var watches => $"隔了{Numerals.Count((int)watches)}个时辰，中间说的没听着。",
        var watches => $"隔了{Numerals.Count((int)Math.Min(99, watches / 12))}天，中间说的没听着。",
    };

    /// <summary>Titles the page; answers the rule that stands above the channel's lines, if it has one.</summary>
    protected abstract string? Head(ChatMode channel);

    /// <summary>Who speaks, with whatever a tap on him tells.</summary>
    protected abstract string NameOf(WS_FreeGetChatListRC_One said);

    /// <summary>The words of a line. News come as a record, which becomes a sentence with a link.</summary>
    public string getMsgS(string s, int zy, ChatMode e, ChatRC_OneEnum c_e)
    {
        try { return Sentence(s, zy, e, c_e) ?? Default(Said(s)); }
        catch (Newtonsoft.Json.JsonException) { return Default(Said(s)); } // somebody else's idea of news
    }

    /// <summary>What somebody has written himself.</summary>
    protected virtual string Said(string words) => UI_Fun.Quote(words);

    protected virtual string? Sentence(string s, int zy, ChatMode e, ChatRC_OneEnum c_e) => e switch
    {
        ChatMode.SystemE when c_e == ChatRC_OneEnum.AtkCity || c_e == ChatRC_OneEnum.Default && s.Contains(Took) => getAtkCityS(s, zy, c_e, isJZ: false),
        ChatMode.JiaZu when c_e == ChatRC_OneEnum.AtkCity => getAtkCityS(s, zy, c_e, isJZ: true),
        _ => null,
    };

    ChatLine Line(string name, string words, ChatRC_OneEnum kind = ChatRC_OneEnum.Default, bool isNews = false, bool isOwn = false, string? speaker = null)
    {
        foreach (var (word, colour) in coloured) words = words.Replace(word, $"[{colour}]{word}[-]");
        var line = new ChatLine { Window = this, Text = $"{UI_Fun.getUILabelString(Rgba.Yellow, name)}：{words}", Kind = kind, IsNews = isNews, IsOwn = isOwn, Speaker = speaker ?? name };
        line.LinkTapped = link => ChatL_Click.Follow(link, line);
        return line;
    }

    /// <summary>The numbers on the tabs.</summary>
    public void UpdataNum()
    {
        foreach (var tab in Tabs) tab.SetNum(tab.m_oE == m_oE ? 0 : ChatCache.GetChatMsg(tab.m_oE).un_num);
    }

    /// <summary>How often he may still speak today: to friends and in his sect as often as he likes.</summary>
    public void FlushTimes()
    {
        m_oTimesL.Text = !IsOpenToAnswers ? "" : m_oE == ChatMode.World ? $"发送次数：{Manage.GI().m_uChatTimes}" : "这里说话不限次数";
        m_oSend.IsOutOfReach = m_oE == ChatMode.World && Manage.GI().m_uChatTimes < 1;
    }

    protected static string Default(string text) => UI_Fun.getUILabelString(ChatWindow.GI().getDefaltCol(), text);
}
