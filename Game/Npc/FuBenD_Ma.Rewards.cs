/*
 * Forecasts what a dungeon pays by walking its menu table: Counts picks the rewards, Add merges
 * them per thing, and the sums go back into the dungeon as three parallel lists.
 */
using System.Globalization;

namespace Varnok;

public sealed partial class FuBenD_Ma
{
    const string End = "副本结束", Stones = "灵石";

    /// <summary>Adds up what a dungeon's own menus can pay: each thing once, with what it pays on average.</summary>
    static void init4AuoReward(FuBenOne_D dungeon)
    {
        OrderedDictionary<string, (float Amount, int Chance)> sums = [];
        var menus = Manage.getTable<MC_Action_D>(Manage.getActionFileName(Manage.OnlineChapter, int.Parse(dungeon.id, CultureInfo.InvariantCulture)));
        foreach (var node in menus.data.Values)
        {
            node.init();
            // Names and amounts pair up by index, so a node without amounts or with lists of
            // unequal length is skipped whole.
            if (node.rewardName == null || node.rewardName.Count != node.rewardNum?.Count) continue;
            for (int i = 0; i < node.rewardName.Count; i++)
            {
                string thing = node.rewardName[i];
                // Set even if Counts refuses the word; of several such nodes the last one wins.
                if (thing == End) dungeon.fb_target_pd = node.name ?? "";
                if (Counts(node, i))
                    Add(sums, thing, node.rewardNum[i] * (node.copyPos?.Count ?? 1),
                        G_Fun.getListOne4Idx(node.rewardRand, i));
            }
        }
        dungeon.rewardS = [.. sums.Keys];
        dungeon.rewardNum = [.. sums.Values.Select(sum => (sum.Amount * sum.Chance / 100).ToString(CultureInfo.InvariantCulture))];
        // The chance is already multiplied into rewardNum, hence 100 throughout.
        dungeon.rewardRand = [.. sums.Select(_ => 100)];
    }

    static bool Counts(MC_ActionOne_D node, int i) =>
        (!string.IsNullOrEmpty(node.cost_id) || node.costName == null)
        && (G_Fun.getListOne4Idx(node.rewardType, i) == 1 || node.rewardName![i] == Stones)
        && node.priorityName == null;

    static void Add(OrderedDictionary<string, (float Amount, int Chance)> sums, string thing, float amount, int chance)
    {
        if (sums.TryGetValue(thing, out var old))
        {
            // Weighted by amount, so it must come before amount grows: 10 at 100 and 10 at 50
            // become 20 at 75, listed as 15.
            chance = (int)((old.Amount * old.Chance + amount * chance) / 100 / (amount + old.Amount) * 100);
            amount += old.Amount;
        }
        sums[thing] = (amount, chance);
    }
}
