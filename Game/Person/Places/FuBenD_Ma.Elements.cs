/*
 * Builds dungeons from the element list and the great realms, on top of those of the table. It
 * runs within the first read of m_oData, once the field is set, so reading m_oData here doesn't
 * load again.
 */
using System.Globalization;

namespace Varnok;

public sealed partial class FuBenD_Ma
{
    /// <summary>Adds the realms of the elements: 金之境2 and so on.</summary>
    void GameInitEnd()
    {
        var elements = WuXingData.GI().getWH_List();
        foreach (int realm in ManageExplains.GI().list_jj)
        {
            // Nine sub-realms to a great one: realm 2 spans 10 to 18.
            int sub = Math.Max(9 * realm - 8, 1);
            var realms = XiuLianJingJie.GI();
            if (realms.getJJ4Idx(realm) is not { } big || realms.getSubJJ4Idx(sub) is not { } low || realms.getSubJJ4Idx(sub + 8) is not { } high) continue;
            // Splits the realm's experience evenly, so later elements ask for more.
            int step = (high.to - low.from) / elements.Count;
            for (int i = 0; i < elements.Count; i++)
            {
                // A skipped element still uses up its index, so the others keep their numbers.
                if (WuXingData.GI().getDByName(elements[i]) is { minJJ: not 0 } element && realm < element.minJJ)
                    continue;
                // Realm 2 and the second element give 1122; realm 21 of one element would collide
                // with realm 1 of the next.
                int part = realm + 20 * i + 1100;
                var dungeon = new FuBenOne_D
                {
                    name = $"{elements[i]}之境{realm}",
                    id = part.ToString(CultureInfo.InvariantCulture),
                    CPart = part,
                    parent = big.name[..2],
                    jingjie = low.from + (i + 1) * step,
                    guard = $"{elements[i]}之首领{realm}",
                    detail = $"{elements[i]}走到了头的地方。守在那儿的首领不收钱，只收拾人。",
                    rewardS = [ManageExplains.getWH_LS_Name(elements[i], realm), "灵石"],
                    rewardNum = ["1", (4 * realm).ToString(CultureInfo.InvariantCulture)],
                    rewardRand = [100, 100],
                    costName = ["行动力"],
                    costNum = [1],
                    costType = [0],
                    pos = [0, -6],
                };
                m_oData.data.Add(dungeon.id, dungeon);
                List(dungeon);
            }
        }
    }
}
