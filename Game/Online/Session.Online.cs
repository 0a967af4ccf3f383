namespace Varnok;

public sealed partial class Session
{
    public EditModeManage Marks { get; } = new();

    /// <summary>The way into the shared world.</summary>
    public Login4UserName Login { get; } = new();

    internal LoginWin? Gate { get; set; }
    internal FriendMa? FriendPage { get; set; }
    internal JingJiWin? EconomyPage { get; set; }
    internal XiuLianUI_Ma? Practice { get; set; }
    internal TiaoZhanMa? DuelPage { get; set; }

    static Room OnlineRoom => new(
        Tables: [],
        Derived: [],
        Menu: () => [new("消息", ReadLetters), new("家族", SeeFamily), .. Current.World == World.Above ? (WorldNumGo[])[new("礼包", SeeGifts)] : []]);

    /// <summary>What children say and ask for.</summary>
    internal ChildMa Children => field ??= new();

    static bool SeeGifts()
    {
        ManageSetting.GI().SetInt(WorldMenu.GiftsSeen, 1);
        WorldMenu.GI()?.SetNum("礼包", 0);
        UIManage.GI().ShowGiftWin(Current.Screen as Window);
        return true;
    }

    static bool SeeFamily()
    {
        UIManage.GI().ShowJZ_Win();
        return true;
    }

    static bool ReadLetters()
    {
        if (ManageSave.getSDE() == SaveDataE.YueKa_FS) UIManage.GI().ShowChatWin4FS(Current.Screen as Window, null, 0);
        else UIManage.GI().ShowChatWin();
        return true;
    }
}
