/*
 * Shows contest boards and the windows around them, filled with invented results. Each entry opens
 * its window through AtPlatform, which lays the online map and then keeps motion off during the
 * opening; Contest does the same for the boards that share one reply and differ in idx and view.
 */
namespace Varnok.Desktop;

// Contests and their boards.
static partial class Samples
{
    /// <summary>
    /// The order gives the places on the board. The first name is also the person whose fights
    /// ZJ_Rank_UI_Ma lists, which is why that sample skips it when it picks opponents.
    /// </summary>
    static readonly string[] competitors = ["饮雪", "南宫听雨眠", "半个馒头", "听松", "司马璟雯", "老四", "不喝酒", "聂弼光", "云深", "卖炭的"];

    /// <summary>
    /// In ZJ_Rank_UI_Ma 饮雪 stands on the left in even rows and on the right in odd ones, while the
    /// left side loses rows 0, 3 and 6. She therefore wins rows 2, 3 and 4 and loses the other
    /// four.
    /// </summary>
    static readonly Dictionary<string, Action> Contests = new()
    {
        ["BW_Rank_UI_Ma"] = () => Contest(4, "战果"),
        ["BW_Rank_UI_MaPrizes"] = () => Contest(4, "奖励"),
        ["BW_Rank_UI_MaSeason"] = () => Contest(103, "战果"),
        ["BW_Rank_UI_MaSects"] = () => Contest(ContestBoard.SectWar, "奖励"),
        ["BW_Rank_UI_MaEmpty"] = () => AtPlatform(() => UIManage.GI().ShowBW_RankWin(new() { idx = 5, page = 1, rank = -1, needMy = true, BiWuNum = 1 })),
        ["ZJ_Rank_UI_Ma"] = () => AtPlatform(() => UIManage.GI().ShowZJ_RankWin(new()
        {
            page = 1,
            nick = "饮雪",
            idx = 4,
            listMsg = [.. competitors.Skip(1).Take(7).Select((name, i) => new BattleRecC
            {
                l_name = i % 2 == 0 ? "饮雪" : name,
                r_name = i % 2 == 0 ? name : "饮雪",
                l_ft = 2_098_614,
                r_ft = 1_995_020 - i * 900,
                l_win = i % 3 > 0,
            })],
        })),
        ["BW_PiPei_UI_Ma"] = () => AtPlatform(() => UIManage.GI().ShowPiPeiWin().Flush(new() { idx = 2, battleT = 4 })),
        ["BW_LD_Setting"] = () => AtPlatform(() =>
            UIManage.GI().ShowLD_Setting(new() { list = [new() { n = "欧阳晚晴", is_full_jd = true }, new() { n = "阿飞" }, new() { n = "凌霸" }] })),
        ["RankMa"] = () => AtPlatform(() => UIManage.GI().ShowRankMa().SetD(new()
        {
            nowIdx = 4,
            rankScore = 128,
            uRankTimes = 3,
            dicRole = new() { [1] = Climber(1, 120000), [2] = Climber(2, 41000), [3] = Climber(3, 13000), [4] = Climber(4, 900) },
        })),
        ["RankSub"] = () => AtPlatform(() => UIManage.GI().ShowRankSub()),
    };

    /// <summary>
    /// The place is also the index into competitors, so place 1 gets the second name and 9 is the
    /// highest that works.
    /// </summary>
    static RoleBaseC Climber(int place, int experience) =>
        new() { rank_idx = place, nickName = competitors[place], id = $"{place}", x = experience, b = experience };

    static void AtPlatform(Action open)
    {
        AtHomeAbove();
        Unanswered(open);
    }

    static void Contest(int idx, string view) => AtPlatform(() =>
    {
        // The view is not part of the reply, so it is stored under this key before the window
        // opens.
        ManageSetting.GI().SetString("BW_Type", view);
        // Ten rows run from 31 wins down to 13 and from 900 zm_pd_ls down to 180. The player's own
        // rank, 25, lies beyond them.
        UIManage.GI().ShowBW_RankWin(new()
        {
            idx = idx,
            page = 1,
            rank = 25,
            winT = 8,
            sum = 112,
            needMy = true,
            BiWuNum = 12,
            listMsg = [.. competitors.Select((name, i) => new BiWuRankMsg
            {
                id = i + 1,
                nick = name,
                ft = 2_098_614 >> i,
                winT = 31 - i * 2,
                lostT = 2 + i,
                rank = i + 1,
                zm_id = i + 1,
                zm_pd_ls = 900 - i * 80,
                daoling = 140 - i,
            })],
        });
    });
}
