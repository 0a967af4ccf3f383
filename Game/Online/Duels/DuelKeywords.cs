/*
 * Answers the words at the stool where players spar and duel. Sit asks for the player's standing
 * and shows it on a card; fs_约战 and WhyNoBout later look for that standing on the card, for his
 * place and the spars left.
 */
namespace Varnok;

/// <summary>The words of the empty stool, where opponents meet.</summary>
static class DuelKeywords
{
    const string Permit = "决斗许可";

    /// <summary>
    /// For a spar, effort is tested before the permit. With one spar left no permit is needed; with
    /// 0 left he must own at least one.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "fs_切磋", "a fight for practice", call =>
                {
                    if (!call.IsInVain()) call.Then(FS_Ma.WS_QieCuo);
                } },
            { "fs_约战", "the page of duels", call =>
                {
                    // A card without a standing gives place 0.
                    if (!call.IsInVain()) call.Then(() => FS_Ma.WS_YueZhanWin((call.Card.m_oPostData as WS_FreeHD_GetZDL_RankRC)?.rank_num ?? 0));
                } },
        },
        InVain = new()
        {
            ["fs_切磋"] = card => ManagePerson.GI().m_oPlayerPD.m_uXingDongLi < DoneToday.EffortOfSpar ? DungeonKeywords.Tired : WhyNoBout(card),
            ["fs_约战"] = _ => KV.GI().Server.IsWhole ? null : "这一界没人应战", // those who were born here never sit down there
        },
        Services = new()
        {
            { "挑战", "a place for fights: how strong is the player, and how often may he still spar?", Sit },
        },
    };

    /// <summary>The first bouts of a day need no permit.</summary>
    static string? WhyNoBout(CharacterWin card) => card.getPostD() is WS_FreeHD_GetZDL_RankRC { rank_times: 0 }
        && ManagePerson.GI().m_oPlayerPD.getGoodNum(Permit) < 1 ? "要一张" + Permit : null;

    static void Sit(ServiceCall call) => DuelMessages.Standing.Ask(new(), told =>
    {
        // Without a card there is nothing to label.
        if (call.Show(CW_TypeEnum.挑战, told) is not { } card) return;
        card.SetMoneyL($"排名:{told.rank_num}\n战力:{ManagePerson.GI().m_oPlayerPD.getSumFT(true)}");
        card.m_oLiChangL.Text = UI_Fun.getUILabelString(Rgba.Green, $"切磋次数:{told.rank_times}");
    });
}
