/*
 * Ties the keywords of the places above to what happens when one is chosen. In All, Answers holds
 * the deeds, Effort what a deed costs, InVain the short reason why a deed would be pointless now,
 * or null, and Services what is asked of the server to fill a card. Many deeds go on to FS_Ma,
 * which borrows IsEmpty and SearchesLeft from here so that card and refusal use the same words.
 * The remaining helpers either judge the player's present state for InVain or carry out the deeds
 * that need only a few steps.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The words of the places above where something is done, and of the ways between the worlds.</summary>
static class DeedKeywords
{
    /// <summary>
    /// The entries of InVain are functions, so each judges by the purse, the counters and the
    /// practice of the moment it is called. For a permit only the lowest price counts: with 4
    /// stones he is told 灵石不够, with 6 he may go on, and WS_FreeFS_JueDouXuKe compares the real
    /// price later. The entry for fs_拿取 judges by the data on the card and objects only if that is
    /// a basket without goods.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "fs_拿取", "takes what the children have put aside", call => call.Then(FS_Ma.WS_NaQuSonLS) },
            { "fs_探寻灵石", "searches for spirit stones", call => FS_Ma.WS_TanXunLS(call.Card) },
            { "fs_决斗许可", "buys a permit for a duel", _ => FS_Ma.WS_FreeFS_JueDouXuKe(isCheck: true, isJD: true) },
            { "Free_小乞丐", "gives a beggar some stones", _ => FS_Ma.WS_FreeFS_JueDouXuKe(isCheck: true, isJD: false) },
            { "fs_参悟", "ponders the sword's trace on the wall", FS_Ma.WS_CanWuJS },
            { "free_鉴定五行", "finds out how gifted one is for the elements", FS_Ma.WS_WH_JianDing },
            { "free_重置点数", "gives back the attribute points that were spent", FS_Ma.WS_MI_ChongZhiJiaDian },
            { "free_灵石仓库", "how trade goes, and one's share of it", call => call.Then(FS_Ma.WS_EC_GetInfo) },
            { "free_开服时间", "when this world began", _ => TellBeginning() },
            { "fs_虚空之巅", "asks whether to climb the void summit", AskToClimb },
            { "fs_虚空之巅_确定", "climbs it", _ => Climb() },
            { "跨服战_返回", "home from the summit", _ => Manage.BackPort() },
            { "跨服战_查询道龄", "how old one is up here", _ => FS_Ma.WS_XK_GetDaoLing() },
            { "free_切换下界", "down to the child in the other realm; whoever has none there can send one", _ => Manage.ChangePortPre(false, UIManage.GI().ShowCreateRoomWin) },
            { "free_先祖", "home to the ancestor", _ => Manage.BackPort() },
            { "开始飞升", "up from the other realm, in the ancestor's place", _ => XiuLianManage.FeiSheng() },
            { "free_此修真界", "how the two camps stand", _ => RealmMessages.News.Ask() },
            { "Free_炼体", "practises the body from now on", call => call.Then(() => ManageWS.WS_SetLastXL("内功")) },
            { "Free_修真", "practises cultivation from now on", call => call.Then(() => ManageWS.WS_SetLastXL("心法")) },
            { "Free_Out", "out of the house, onto the land of the cities", _ => GoOut() },
            { "僧人_咨询详细", "how this world came about", _ => UIManage.GI().ShowFreeStartWin() },
            { "free_留言", "writes where the whole world reads it", call => call.Then(() => ChatWinMaFS.WriteToAll()) },
            { "查看渡劫丹", "which pills the next tribulation asks for", call => XiuLianManage.ChaKanDJD(call.Card.TellAgain) },
        },
        Effort = new() { ["fs_参悟"] = 1 },
        InVain = new()
        {
            ["fs_虚空之巅"] = _ => DoneToday.GI().IsOver(DoneToday.Summit) ? "今天登够了" : null,
            ["Free_修真"] = _ => IsAt("心法"),
            ["Free_炼体"] = _ => IsAt("内功"),
            ["fs_决斗许可"] = _ => Lacks(DeedMessages.CheapestPermit),
            ["Free_小乞丐"] = _ => Lacks(DeedMessages.Alms),
            ["fs_参悟"] = _ => XiuLianManage.CanStrive(ManagePerson.GI().m_oPlayerPD) ? null : Full,
            ["fs_幻境时间修炼"] = _ => IsFull,
            ["free_鉴定五行"] = _ => DoneToday.GI().Of(DoneToday.Appraised) > 0 ? "鉴过了" : null,
            ["free_重置点数"] = _ => DoneToday.GI().Of(DoneToday.PointsReset) > 0 ? "洗过了" : HasSpentPoints ? null : "没加过点",
            ["开始飞升"] = _ => XiuLianManage.HasOutgrown ? null : "修真没满",
            ["查看渡劫丹"] = _ => DungeonKeywords.WhyNoThunder ?? XiuLianManage.MissingPills, // until then nobody gets any ready
            ["fs_拿取"] = card => card.getPostD() is WS_FreeFS_GetSonLS_RC { m_oDic.Count: 0 } ? "篮子空着" : null,
        },
        Services = new()
        {
            { "查看子嗣", "a basket: what have the children put aside?", LookIntoBasket },
            { "下界子嗣", "the worlds of the other realm", _ => UIManage.GI().ShowCreateRoomWin() },
            { "三界", "a crack with stones in it: how often may one search?", CountSearches },
        },
    };

    const string Full = "修真满了";

    /// <summary>
    /// Exactly enough is enough: with 3 stones and Alms at 3 this is null.
    /// </summary>
    static string? Lacks(int stones) => ManagePerson.GI().m_oPlayerPD.getLS_Num() < stones ? "灵石不够" : null;

    static string? IsFull => XiuLianManage.Room("心法", ManagePerson.GI().m_oPlayerPD) == 0 ? Full : null;

    /// <summary>
    /// Free_修真 and Free_炼体 pass the same two names to WS_SetLastXL that InVain compares here, so a
    /// name has to change in both tables together.
    /// </summary>
    static string? IsAt(string method) => ManagePerson.GI().m_oPlayerPD.m_sLastXiuLian == method ? "正练着" : null;

    /// <summary>
    /// The reset covers the companions too, so points spent by a single one of them will do, even
    /// if the player has spent none himself.
    /// </summary>
    static bool HasSpentPoints => ManagePerson.GI().m_oPlayerPD.JD_getAdd() > 0 || ManageSave.GI().getPD_SD().Values.Any(companion => companion.m_oJD.m_oDicJD.Count > 0);

    /// <summary>
    /// The invariant culture keeps the year in the Gregorian calendar that 公元 promises; under a
    /// Thai system setting, 2024 would come out as 2567.
    /// </summary>
    static void TellBeginning() => CharacterManage.GI().Answer("迎新使者",
        $"这位道友你好，本修真界开辟于公元历{G_Fun.getDT_ByInt(Manage.GI().m_uSeverStartT).ToString("yyyy年MM月dd日HH点mm分。", CultureInfo.InvariantCulture)}");

    /// <summary>
    /// Only shows the card that asks. Climbing waits for the keyword fs_虚空之巅_确定, which calls Climb.
    /// </summary>
    static void AskToClimb(AnswerCall call)
    {
        // Stops before the server is asked for his age, so no card opens for a climb that can't be
        // had.
        if (call.IsInVain()) return;
        // The age is needed for the last line of the text alone: idx 0 adds the words for somebody
        // too young, but the card opens all the same.
        DeedMessages.Age.Ask(told => CharacterManage.GI().ShowCharacterWin(new()
        {
            name = DoneToday.Summit,
            explain = "帘子上绣着一圈字，针脚比帘子还老：\n“虚空之巅乃三界都可抵达的地域，没人知道该地在何处，这里可自由施展法术神通，而不用担心伤及无辜，"
                + "故修真大能都会在此地约战，获得胜利的人也会获得他人认可。”\n"
                + $"每人每天只能进入{DoneToday.MostClimbs}次，在其中无法改变技能和装备，你确定要进入吗？"
                + (told.idx == 0 ? "\n" + TotalRank.GI().TooYoung : ""),
        }, isAdd: true, type: CW_TypeEnum.虚空之巅));
    }

    /// <summary>
    /// Nothing is closed and no port is changed until the server has answered.
    /// </summary>
    static void Climb() => RealmMessages.Summit.Ask(_ =>
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        Manage.ChangePortPre(true);
    });

    static void GoOut()
    {
        // Without a save under this nickname, or with a camp that is null or empty, nothing
        // happens and he stays in the house.
        if (ManageSave.GI().getSLD_ByName(Manage.GI().m_sNickName)?.BaseCampPosS is not { Length: > 0 } camp) return;
        // The camp is kept as a place key; the map wants its column and row.
        var (x, y) = PlaceKey.Cell(camp);
        Manage.GI().SetNowC_Part(new() { toPart = MapPart.Cities, x = x, y = y });
    }

    internal const string IsEmpty = "异界子嗣没有可以拿取的灵石。";

    /// <summary>
    /// The basket is handed to the card together with its type, because the fs_拿取 entry of InVain
    /// looks for such an object there. If Show gives no card, there is no label to write on and the
    /// rest is skipped.
    /// </summary>
    static void LookIntoBasket(ServiceCall call) => DeedMessages.Basket.Ask(basket =>
    {
        if (call.Show(CW_TypeEnum.拿灵石, basket) is not { } card) return;
        // Added to the text that the card already has. Goods are joined by ，with the amount before
        // the name, in the order in which the server listed them.
        card.m_oLabel.Text += basket.m_oDic.Count == 0 ? "\n\n" + IsEmpty
            : "\n\n异界子嗣中拥有：" + string.Join('，', basket.m_oDic.Select(goods => $"{G_Fun.Told(goods.Value)}个{goods.Key}")) + "。";
    });

    /// <summary>
    /// The number goes to the card twice: as its data, and as the words beside it.
    /// </summary>
    static void CountSearches(ServiceCall call) => DeedMessages.SearchesLeft.Ask(left =>
        call.Show(CW_TypeEnum.探寻灵石, left.t)?.SetMoneyL(SearchesLeft(left.t)));

    /// <summary>
    /// Used for the number the server tells when the card opens and for the one WS_TanXunLS works
    /// out after each search. 3 gives 还能伸手3回; 0 or less gives 今天伸够了.
    /// </summary>
    internal static string SearchesLeft(int left) => left > 0 ? $"还能伸手{left}回" : "今天伸够了";
}
