using System.Globalization;

namespace Varnok;

// Fights with others above: for practice, or because somebody waits for one.
public static partial class FS_Ma
{
    public static void WS_QieCuo() => Ask(
        $"你确定要切磋么？这将消耗{G_Fun.Told(DoneToday.EffortOfSpar)}行动力。\n收手时对面伤得越重，炼体和修真经验长得越多，输了也算。对面的底子越比你厚，越有得学。\n你还有{G_Fun.Told(ManagePerson.GI().m_oPlayerPD.m_uXingDongLi)}点。",
        () => DuelMessages.Fight.Ask(new() { pk_type = WS_PK_Type.QieCuo }));

    /// <summary>Opens the page of duels for somebody with this place by strength.</summary>
    public static void WS_YueZhanWin(int rank, Action<WS_FreeHD_YueZhanRC>? then = null) => DuelMessages.State.Ask(new(), state =>
    {
        if (state.tips is { Length: > 0 } word) UIManage.GI().ShowCenterText(word);
        UIManage.GI().ShowYueZhanWin(ManagePerson.GI().m_oPlayerPD.getTeamFT(), rank, state);
        then?.Invoke(state);
    });

    /// <summary>Calls for an opponent, or is the one who comes.</summary>
    /// <param name="id">Who has offered the duel.</param>
    /// <param name="isOther">It was somebody else.</param>
    public static void WS_YueZhan(int id, bool isOther) => DuelMessages.Fight.Ask(
        new() { pk_type = WS_PK_Type.YueZhan, pk_id = id, isCreate = !isOther }, _ =>
        {
            if (isOther) return; // the fight comes by itself
            UIManage.GI().ShowCenterText("如有人挑战，将直接开始战斗");
            TiaoZhanMa.GI()?.Remove();
            ChatWinMaFS.SetInitToYZ();
            UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, null, 0);
        });

    public static void StartDuel() => UIManage.GI().AskToPay(DuelMessages.Price, $"约战以武会友，将消耗{DuelMessages.Price}个灵石作为手续费，战斗结果不再有奖励，你确定要约战么？", () => DuelMessages.Offer.Ask(new(), offer =>
    {
        TiaoZhanMa.GI()?.Flush(offer.wait_t);
        UIManage.GI().ShowCenterText("约战成功。");
        WS_YueZhan(int.Parse(Manage.GI().m_sID, CultureInfo.InvariantCulture), isOther: false);
    }));

    public static void CancelDuel() => Ask("你确定要取消约战么？手续费不退。", () => DuelMessages.TakeBack.Ask(new(), _ =>
    {
        TiaoZhanMa.GI()?.Flush(0);
        if (ChatWinMaFS.GI() is { m_oE: ChatMode.YueZhan } page) page.Show(ChatMode.YueZhan, isOnlyFlush: false);
        UIManage.GI().ShowCenterText("取消成功。");
    }));

    /// <summary>Somebody has called for an opponent, and the player comes, if he still waits.</summary>
    public static void AcceptDuel(int id) => PeopleMessages.Look.Ask(new() { id = id }, seen =>
    {
        if (seen.isWaiting) UIManage.GI().AskToPay(DuelMessages.Price, $"该挑战将花费{DuelMessages.Price}个灵石，你确定挑战么？", () => WS_YueZhan(id, isOther: true));
        else UIManage.GI().Refuse("凳子空着：这一场打过了，或是不等了。");
    });
}
