/*
 * Ties the words of menus and of the map's schedule to what they do, in one table that is built
 * once. Entries under Results, Answers and Places act; those under Greetings test a condition, and
 * the one under InVain names what is missing, or gives null. Walking words pass through Walk,
 * which reads each stop with Step and hands the steps to UIManage, while schedule entries go to
 * Run. City words find their city by the place of the card or call.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The words by which menus move people and the player about on the map.</summary>
static class ExploreKeywords
{
    const string Shovel = "洛阳铲";
    /// <summary>Puts the player on a place of any part.</summary>
    internal const string Leads = "前往_";

    /// <summary>
    /// Greetings only narrow Holds by &amp;=, so several conditions on one entry must all be true;
    /// without a map they come out false.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "城北深挖", "the player digs where he stands; it takes a shovel", Dig },
            { "自动前往End_*", "the player walks there, after a battle too: 自动前往End_2_x_0_y_1, several joined by ~",
                call => Walk(call.Word, "自动前往End_", time: 0.75f, delay: 0.1f) },
        },
        Answers = new()
        {
            { "自动前往_*", "the player walks there: 自动前往_2_x_0_y_1, several joined by ~", call => Walk(call.Word, "自动前往_", time: 1, delay: 1) },
            { Leads + "*", "the player is there at once: 前往_2_x_0_y_1", call => Manage.GI().SetNowC_Part(Step(call.Rest)) },
            { "去秦家", "the way home from anywhere", _ => Walk("2_x_0_y_2~3_x_-1_y_2", "", time: 1, delay: 1) },
            { "去村庄", "the way to the village north of the city", _ => Walk("2_x_0_y_1", "", time: 0.5f, delay: 0.5f) },
            { "进入城市", "the streets of the city at this place", EnterCity },
            { "移除", "the schedule's entry of this person is run", call => Run(call.Card.getPosD()?.id ?? "-1", isLast: true) },
            { "fs_天道", "the courtyard with its chests", _ => SokobanMa.Ask(isStart: false) },
            { "free_开采", "the mine; it takes its own price", _ => UIManage.GI().ShowWK_Win() },
        },
        InVain = new() { ["城北深挖"] = _ => HasShovel ? null : "缺" + Shovel },
        Greetings = new()
        {
            { "外出_*", "that person is somewhere else for this month", call => call.Holds &= ExploreManage.GI()?.IsAway(call.Rest, TimeManage.Today) == true },
            { "己方据点", "the city at this place is the player's", call => call.Holds &= CityAt(call.Place)?.isPlayerShiLi() == true },
            { "可进入", "the city at this place has streets to walk in", call => call.Holds &= CityAt(call.Place)?.CanBeEntered == true },
        },
        Places = new() { { "*", "an entry of the part's schedule: somebody goes or comes into sight", call => Run(call.Word, call.IsLast) } },
    };

    static void Run(string entry, bool isLast) => ExplorePosDataManage.GI()?.RunPosD(entry, isLast);

    static ExploreCityPosD_One? CityAt(ExplorePosC_One_D? place) =>
        place == null ? null : ExploreManage.GI()?.getCityD_ByPos(place.m_vPos);

    static bool HasShovel => ManagePerson.GI().m_oPlayerPD.getGoodNum(Shovel) > 0;

    static void Dig(NodeCall call)
    {
        if (HasShovel) GrubManage.Grub(call.Name, call.Node.id ?? "");
        else UIManage.GI().Refuse(GrubManage.NeedsShovel);
    }

    static void EnterCity(AnswerCall call)
    {
        if (ExploreManage.GI() is not { } map || map.CheckStopAction("") || CityAt(call.Card.getPosD()) is not { CanBeEntered: true } city) return;
        Manage.GI().SetNowC_Part(new() { toPart = city.ToPart });
    }

    static void Walk(string word, string start, float time, float delay)
    {
        // The start is cut from each piece, so each must carry it: 自动前往_2_x_0_y_1~自动前往_3_x_-1_y_2.
        // The list is filled at once, so that the times below are set on the very steps that are
        // handed over.
        List<PlayerMoveC> steps = [.. word.Split('~').Select(piece => Step(piece[start.Length..]))];
        foreach (var step in steps) (step.m_fMoveTime, step.m_fDelayTime) = (time, delay);
        UIManage.GI().ShowPlayerMove(steps);
    }

    /// <summary>Reads 2_x_0_y_1: the part, and the cell on it.</summary>
    static PlayerMoveC Step(string told)
    {
        // In 2_x_0_y_1 the cut is 1: the 2 before it is the part, and x_0_y_1 after it goes to
        // getVecFromS. Without _x the cut is -1, where no slice can end, so reading throws.
        int cut = told.IndexOf("_x", StringComparison.Ordinal);
        var (x, y) = ExploreManage.getVecFromS(told[(cut + 1)..]);
        return new() { toPart = int.Parse(told[..cut], CultureInfo.InvariantCulture), x = x, y = y };
    }
}
