/*
 * Opens chat and friend windows by name, filled with made-up data in place of a server's answer.
 * Both chat entries go through Letters, which sets the scene, fills ChatCache and only then opens
 * the window by way of Unanswered. The friend list needs none of that: its data goes straight into
 * the call that shows it.
 */
namespace Varnok.Desktop;

// The world above, as if its server had answered.
static partial class Samples
{
    /// <summary>
    /// Each value is a delegate, so building the table opens nothing and touches no state until an
    /// entry is invoked.
    /// </summary>
    static readonly Dictionary<string, Action> Above = new()
    {
        ["ChatWinMaFS"] = () => Letters(() => UIManage.GI().ShowChatWin4FS(null, null, 0)),
        ["ChatWinMaFSTwo"] = () => Letters(() => UIManage.GI().ShowChatWin4FS(null, "欧阳晚晴", 7)),
        ["FriendMa"] = () => UIManage.GI().ShowFriendWin(new()
        {
            page = 1,
            list =
            [
                new() { nick = "欧阳晚晴", msgC = new() { id = 1, isShiFu = true, lastT = 1_790_000_000, unReadNum = 12 } },
                new() { nick = "陆小满", msgC = new() { id = 2, lastT = 1_789_900_000 } },
                new() { nick = "凌霸", msgC = new() { id = 3, isChuShi = true, lastT = 1_789_000_000, unReadNum = 1 } },
            ],
        }),
    };

    /// <summary>Somewhere in the kitchen of the gods.</summary>
    static void AtHomeAbove((int, int) cell = default)
    {
        Map(Manage.OnlineChapter, 4, 1, cell);
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
    }

    /// <summary>
    /// The messages must be in the cache before the window opens, so opening comes last.
    /// </summary>
    static void Letters(Action open)
    {
        AtHomeAbove();
        Manage.GI().m_uChatTimes = 8;
        int id = 0;
        // The counter runs on across both channels: the first gets 1 to 8, the second 9 to 16.
        // Initializers run in order, so pd_id sees the raised id and equals c_id, except for 系统,
        // which gets 0.
        WS_FreeGetChatListRC_One Said(string name, string words, string title = "", string half = "1", ChatRC_OneEnum e = ChatRC_OneEnum.Default) =>
            new() { c_id = ++id, n = name, c = words, chenghao = title, fs_dq = half, pd_id = name == "系统" ? 0 : id, e = e };
        foreach (var channel in (ChatMode[])[ChatMode.World, ChatMode.ShiTu])
            ChatCache.SaveChatMsg(channel,
            [
                Said("欧阳晚晴", "谁看见我的左边那只筷子？右边那只很想它。", "洗碗第一"), Said("陆小满", "收灵草，要带土的。不带土的我自己会拔。", half: "2"),
                Said("凌霸", """{"preS":"明日辰时，石舟城外。输的人点灯，赢的人添油。","id":3,"ls":1}""", "守灯人", e: ChatRC_OneEnum.YueZhan),
                Said("采药老者", """{"nick":"白露","ls":3200,"gid_n":"六阶撑天丹","pm_id":3,"t":1790000000}""", "账房", "2", ChatRC_OneEnum.PaiMai),
                Said("阿飞", "炼体资质怎么涨？我跑了一夜，只涨了魅力。"), Said("系统", "门帘掀了一下。白露进来了，正在找一只没缺口的碗。"),
                Said("白露", "各位慢用，我去添一副碗筷。", "迟到者", "2"), Said("欧阳晚晴", "筷子找到了，在你碗里。", "洗碗第一"),
            ], 0);
        // These channels get no messages, only a count of unread ones.
        foreach (var (channel, unread) in ((ChatMode, int)[])[(ChatMode.SystemE, 3), (ChatMode.YueZhan, 1), (ChatMode.ZongMen, 12)]) ChatCache.SaveChatMsg(channel, [], unread);
        Unanswered(open);
    }

    /// <summary>No server is there to say more, and nobody needs to be told.</summary>
    static void Unanswered(Action open)
    {
        var stage = Session.Current.Stage;
        // Motion is off both while the window opens and for the single step after it, then on
        // again.
        stage.IsMotionOff = true;
        open();
        stage.Step();
        stage.IsMotionOff = false;
    }
}
