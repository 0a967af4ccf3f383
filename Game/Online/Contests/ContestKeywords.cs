/*
 * Ties the words a player can pick at the contest places to requests, and tells beforehand why a
 * word would be in vain. All holds two tables under the same keys: Answers carries a word out,
 * InVain gives a short reason, or null when nothing stands in the way. The reasons come from the
 * counters of DoneToday, the player's realm and his spirit stones. Boards are plain numbers: -1
 * for debates, 3 to 6 for realms, 100 for the sects, and the idx of a season for a stone.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The words of the places where people compete.</summary>
static class ContestKeywords
{
    const string Entered = "报过名了", NotEntered = "先报名";
    const string Oldest = "虚空老人";

    /// <summary>
    /// Built once, but the lambdas read the counters when they are called, so a reason follows the
    /// player's present state. The order of tests decides which reason is read: in the sects' war
    /// membership comes first, then peace, then entry. A head who hasn't entered is told to enter,
    /// while a plain member is told that his head hasn't.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "fs_报名", "which realm's contest?", call => CharacterManage.GI().ShowCharacterWin(call.Card.getCOD(), isAdd: true, type: CW_TypeEnum.比武) },
            { "fs_金丹期", "enters the contest of 金丹 and all below", call => Enter(call, 3) },
            { "fs_元婴期", "the same for 元婴", call => Enter(call, 4) },
            { "fs_出窍期", "the same for 出窍", call => Enter(call, 5) },
            { "fs_分神期", "the same for 分神 and all above", call => Enter(call, 6) },
            { "fs_匹配", "waits for an opponent", _ => BW_Rank_Ma.WS_FreePK_BiWuPiPai() },
            { "fs_比武领取", "fetches last week's prizes", _ => BW_Rank_Ma.WS_FreePK_GetBiWuJiangLi() },
            { "ld_报名", "enters the debates", call => BW_Rank_Ma.WS_FreePK_BiWuBaoMing(call, ContestBoard.Debate, BW_Rank_Ma.Debate) },
            { "ld_设定", "who debates, and how?", _ => BW_Rank_Ma.WS_LD_PD_List() },
            { "ld_匹配", "waits for somebody to debate with", _ => BW_Rank_Ma.WS_FreePK_BiWuPiPai(BW_Rank_Ma.Debate) },
            { "ld_奖励", "fetches last week's prizes", _ => BW_Rank_Ma.WS_FreePK_GetBiWuJiangLi() },
            { "free_报名宗门战", "enters the player's sect for the war of the sects", BW_Rank_Ma.WS_FreePK_BiWuBaoMing4ZM },
            { "free_匹配宗门战", "waits for somebody of another sect", _ => BW_Rank_Ma.WS_FreePK_BiWuPiPai(BW_Rank_Ma.SectWar) },
            { "free_宗门战奖励", "fetches last week's prizes", _ => BW_Rank_Ma.WS_FreePK_GetBiWuJiangLi() },
            { "界石_报名", "enters the contest of this stone", call => With(call, season => BW_Rank_Ma.WS_FreePK_BiWuBaoMing(call, season.idx, BW_Rank_Ma.Season)) },
            { "界石_战绩", "the board of this stone", call => With(call, season => BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true, season.idx)) },
            { "界石_匹配", "waits for an opponent", call =>
                {
                    // The request names only the kind of contest and not the stone, so a player
                    // who stands at another stone than the one he entered has to be stopped here.
                    if (!call.IsInVain()) BW_Rank_Ma.WS_FreePK_BiWuPiPai(BW_Rank_Ma.Season);
                } },
            { "界石_奖励", "fetches last week's prizes", _ => BW_Rank_Ma.WS_FreePK_GetBiWuJiangLi() },
            { "界石_称号", "which titles can be won here", call => With(call, TellTitles) },
        },
        InVain = new()
        {
            ["ld_报名"] = _ => IsEntered(ContestBoard.Debate) ? Entered : TooDear,
            ["ld_匹配"] = _ => WhyNoBout(ContestBoard.Debate),
            ["fs_报名"] = _ => IsEntered(OwnRealm) ? Entered : null,
            ["fs_金丹期"] = _ => WhyNotIn(3),
            ["fs_元婴期"] = _ => WhyNotIn(4),
            ["fs_出窍期"] = _ => WhyNotIn(5),
            ["fs_分神期"] = _ => WhyNotIn(6),
            ["fs_匹配"] = _ => WhyNoBout(IsEntered(OwnRealm) ? OwnRealm : Enumerable.Range(ContestBoard.FirstRealm, ContestBoard.Realms.Count).LastOrDefault(IsEntered)),
            ["界石_报名"] = card => SeasonOf(card.getCharacterName()) is { } season ? WhyNotAt(season) : null,
            ["界石_匹配"] = card => SeasonOf(card.getCharacterName()) is not { } season ? null : IsEntered(season.idx) ? WhyNoBout(season.idx)
                : TotalRank.GI().getD().Values.FirstOrDefault(other => IsEntered(other.idx)) is { } own ? $"去{own.name}{TotalRank.Stone}" : NotEntered,
            ["fs_比武领取"] = _ => NothingWon,
            ["ld_奖励"] = _ => NothingWon,
            ["free_宗门战奖励"] = _ => NothingWon,
            ["界石_奖励"] = _ => NothingWon,
            ["free_报名宗门战"] = _ => !SectKeywords.IsMember ? SectKeywords.None : IsEntered(ContestBoard.SectWar) ? Entered : SectKeywords.Leads ? null : Peaceful ?? "宗主来报",
            ["free_匹配宗门战"] = _ => !SectKeywords.IsMember ? SectKeywords.None
                : Peaceful ?? (IsEntered(ContestBoard.SectWar) || SectKeywords.Leads ? WhyNoBout(ContestBoard.SectWar) : "宗主还没报名"),
        },
    };

    /// <summary>
    /// One counter serves all four words for prizes, just as they all send the same request.
    /// </summary>
    static string? NothingWon => DoneToday.GI().Of(DoneToday.Won) > 0 ? null : "眼下没有";

    /// <summary>
    /// Null lets the callers pass on to their next reason with ??.
    /// </summary>
    static string? Peaceful => DoneToday.GI().Of(DoneToday.PeacefulSect) > 0 ? "这家不打仗" : null;

    /// <summary>
    /// Each board has a counter of its own, and anything above 0 counts as entered.
    /// </summary>
    static bool IsEntered(int board) => DoneToday.GI().Of(DoneToday.Entry(board)) > 0;

    /// <summary>
    /// With ten bouts a day, the ninth still leaves null and the tenth closes the board. For fs_匹配
    /// the board is the player's own realm if he entered it, else the highest realm he did enter,
    /// so one who has risen can still fight where he stands. If there is none, LastOrDefault hands
    /// over 0, which is no realm's board.
    /// </summary>
    static string? WhyNoBout(int board) =>
        !IsEntered(board) ? NotEntered : DoneToday.GI().Of(ContestBoard.BoutsOn(board)) >= ContestBoard.BoutsADay ? "今天打够了" : null;

    /// <summary>Only this contest of a realm takes him. Whoever has risen since he entered may enter again.</summary>
    static int OwnRealm => ContestBoard.OfRealm(XiuLianJingJie.GI().CultivationRealm(ManagePerson.GI().m_oPlayerPD).JJ_Idx);

    /// <summary>What somebody reads who looks for himself on a board where he doesn't stand.</summary>
    internal static string WhyAbsent(int board) =>
        TotalRank.GI().getIdxD(board) is { } season && DoneToday.GI().Of(DoneToday.Season) != board ? $"榜上没有你：{WhyNotAt(season)}。"
        : board is >= ContestBoard.FirstRealm and <= ContestBoard.LastRealm && board != OwnRealm ? $"你不在这一组，你的榜是{ContestBoard.Realms[OwnRealm - ContestBoard.FirstRealm]}。"
        : "这一榜上还没有你，先报名。";

    /// <summary>
    /// The realm is tested first, then entry, then the price. Somebody of realm 2 is lifted to
    /// board 3 by OfRealm, so 3 may take him and 4 to 6 turn him away.
    /// </summary>
    static string? WhyNotIn(int board) => board != OwnRealm ? "不是你这组" : IsEntered(board) ? Entered : TooDear;

    /// <summary>
    /// 14 stones give the reason, 15 are enough.
    /// </summary>
    static string? TooDear => ManagePerson.GI().m_oPlayerPD.getLS_Num() < ContestBoard.Fee ? $"要{ContestBoard.Fee}灵石" : null;

    /// <summary>
    /// The card closes in the callback that is handed to the request, not at once.
    /// </summary>
    static void Enter(AnswerCall call, int board) => BW_Rank_Ma.WS_FreePK_BiWuBaoMing(call, board, then: () => CharacterManage.GI().Close(call.Card));

    /// <summary>Each stone knows one age.</summary>
    static string? WhyNotAt(TotalRankOneD season)
    {
        // This counter holds the idx of the season that fits the player, not a number of times.
        int own = DoneToday.GI().Of(DoneToday.Season);
        // This relies on a higher idx meaning an older age. If his own is 102, stone 102 asks only
        // for the fee, 103 tells him to come back later, and 101 takes only younger ones. Entry is
        // tested first, so one who has entered reads that, whatever his age now.
        return IsEntered(season.idx) ? Entered
            : own == season.idx ? TooDear
            : own < season.idx ? $"住满{season.fromDay}天再来" : "只收年轻的";
    }

    /// <summary>A stone is called after its contest.</summary>
    static void With(AnswerCall call, Action<TotalRankOneD> then)
    {
        // A card whose name belongs to no season does nothing, without a word.
        if (SeasonOf(call.Name) is { } season) then(season);
    }

    /// <summary>
    /// Takes the stone's common word out of the name and looks up what remains; null when no season
    /// is called so.
    /// </summary>
    static TotalRankOneD? SeasonOf(string stone) => TotalRank.GI().getD4Name(stone.Replace(TotalRank.Stone, "", StringComparison.Ordinal));

    static void TellTitles(TotalRankOneD season)
    {
        // The key joins the season's idx and the first place, so season 101 looks for "101-1".
        // Without such a title nothing is told.
        if (ChengHaoData.GI().getD4KV(BW_Rank_Ma.Season, string.Create(CultureInfo.InvariantCulture, $"{season.idx}-1")) is not { } title) return;
        CharacterManage.GI().Answer(Oldest,
            $"在本次比试中第一名将获得【{title.name}】称号，前{season.end_idx}名将获得分组名次称号，称号有效期为一周，领取奖励后可以在人物状态中切换自己拥有的称号。");
    }
}
