/*
 * Connects the words on cards that concern factions and city wars with the code that carries them
 * out. One Keywords table holds everything, and a word such as 进攻据点 appears in it several times:
 * as an answer, with its effort, with the reason it may be in vain, and with its battle. Whoever
 * renames a word must change all these entries, since only the text joins them. The helpers below
 * the table turn the card of a call into the place key and the people that ShiLiMa asks for.
 */
namespace Varnok;

/// <summary>The words about factions and the cities they hold.</summary>
static class SocietyKeywords
{
    /// <summary>
    /// The table is built once, so whatever depends on the state of the game stands behind a
    /// function. WhyNothingIsDug, for instance, is read through a lambda; without it the first
    /// answer would stay for good.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "压制叶知秋", "the home city has one lord from now on", _ => ShiLiMa.YaZhiYeZhiQiu() },
            { "阿飞驻守", "阿飞 watches the village in the north", _ => ShiLiMa.AFeiZhuShou() },
        },
        Answers = new()
        {
            { "联合", "a taken city becomes an ally", Storm },
            { "压制", "a taken city is kept quiet", Storm },
            { "降服", "a taken city pays tribute", Storm },
            { "劫掠", "a taken city is plundered", Storm },
            { "派遣", "members of the faction for the city at this place", call => UIManage.GI().ShowShiLiGo(PlaceOf(call)) },
            { "拉拢", "the person joins the faction", call => ShiLiMa.LaLongPD(call.Name) },
            { "妹妹加入", "the sister joins the faction", _ => ShiLiMa.MeiMeiJoin() },
            { "查看财务", "what the cities of a shared world have earned", _ => Ask(() => CityMa.AskIncome(isC: true)) },
            { "挖掘灵石", "the cities' spirit stones are dug out", _ => Ask(() => ShiLiResMa.WaJueLS("灵石")) },
            { "提炼铜钱", "the cities' copper is taken", _ => Ask(() => ShiLiResMa.WaJueLS("铜钱")) },
            { "进攻据点", "the city at this place is attacked; its garrison is shown first", CityBattles.Attack },
            { "围攻据点", "the same with many attackers", CityBattles.Attack },
            { "被攻击", "the player's people defend the city at this place", CityBattles.Defend },
        },
        Effort = new() { ["进攻据点"] = 1, ["围攻据点"] = 1, ["挖掘灵石"] = 1, ["提炼铜钱"] = 1 },
        InVain = new()
        {
            ["挖掘灵石"] = _ => WhyNothingIsDug,
            ["提炼铜钱"] = _ => WhyNothingIsDug,
            ["进攻据点"] = WhyNoWar,
            ["围攻据点"] = WhyNoWar,
            ["拉拢"] = card => ManageSave.GI().getPDShiLiName(card.getCharacterName()) == ShiLiMa.OwnFaction ? "已入伙" : null,
        },
        Greetings = new()
        {
            // What was asked before no longer counts; what follows does.
            { "压制叶知秋", "the city in the middle of the map has an owner", call => call.Holds = !string.IsNullOrEmpty(ManageSave.GI().GetAppertain(PlaceKey.Of(0, 0))) },
        },
        Battles = new()
        {
            { "进攻据点", "the city is taken, or it isn't", new BattleKind(CityBattles.AttackIsOver, CityBattles.IsOwn) },
            { "被攻击", "the city is held, or it isn't", new BattleKind(CityBattles.DefenceIsOver, _ => true) },
        },
    };

    /// <summary>
    /// Null means that digging is worthwhile. Without a map or its city positions the comparison
    /// with true fails as well, so the player then also hears that he has no city.
    /// </summary>
    static string? WhyNothingIsDug => ShiLiMa.Map?.getCityPosD()?.PosData.Values.Any(city => city.IsOwn) == true ? null : "还没有城";

    /// <summary>Whoever has lost the home of his family takes no city any more, and nobody takes one far from his land.</summary>
    static string? WhyNoWar(CharacterWin card) => Manage.GI().IsBeaten ? "游戏已经结束"
        : card.getPosD() is { } place && !ShiLiMa.GetCanAtkCity(place.m_vPos) ? "还挨不着" : null;

    /// <summary>
    /// The question goes first; if it throws, the removal of the card's window isn't started.
    /// </summary>
    static void Ask(Action question)
    {
        question();
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>
    /// Four words share this handler, so the word itself goes along to tell StormCity what becomes
    /// of the city. Post data that is no string array counts as nobody.
    /// </summary>
    static void Storm(AnswerCall call) => ShiLiMa.StormCity(PlaceOf(call), call.Word, call.Card.getPostD() as string[] ?? []);

    /// <summary>
    /// A card without a position gives "", with which 派遣 opens the faction window just as the menu
    /// does.
    /// </summary>
    static string PlaceOf(AnswerCall call) => call.Card.getPosD() is { } place ? PlaceKey.Of(place.m_vPos) : "";
}
