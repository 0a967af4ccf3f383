namespace Varnok;

// What is paid in goods: whoever has a better one needn't look for the lesser.
public sealed partial class VK_RelationGen
{
    static readonly string[] speeds = ["修真速度", "炼体速度"];

    /// <summary>
    /// What the bag gives for so many of an item: the item itself, then others of its kind that are as good or better, the weakest first; null
    /// when that isn't enough.
    /// </summary>
    internal static List<(string Name, int Count)>? Payment(M_PData payer, string item, int count)
    {
        List<(string Name, int Count)> paid = [];
        foreach (var kind in Better(item).Prepend(item))
        {
            var part = (int)Math.Min(count, payer.getGoodNum(kind));
            if (part > 0) paid.Add((kind, part));
            if ((count -= part) <= 0) return paid;
        }
        return null;
    }

    /// <summary>What is given instead of the goods that a row asks for by name: nobody loses a thing that he hasn't read of.</summary>
    internal static string Instead(VK_RelationActionOneD row, M_PData payer)
    {
        List<string> told = [];
        for (var i = 0; i < row.condiK?.Count; i++)
        {
            var asked = row.condiK[i];
            if (!G_Fun.getListOne4Idx(row.condi_a_cost, i) || ActionKeywords.Conditions.Find(asked) != null) continue;
            List<string> others = [.. (Payment(payer, asked, G_Fun.getListOne4Idx(row.condiV, i)) ?? [])
                .Where(part => part.Name != asked).Select(part => $"{part.Count}份{part.Name}")];
            if (others.Count > 0) told.Add($"（{asked}不够，用{string.Join('、', others)}抵。）");
        }
        return string.Concat(told);
    }

    /// <summary>Pills that do what this one does, and more of it. Whoever asks for a pill of practice takes that of the other art, too.</summary>
    static IEnumerable<string> Better(string item)
    {
        if (ManageExplains.GI().getExplainByName(item) is not { } asked) return [];
        if (asked.type is "植物" or "矿石") // whoever asks for a herb takes another common one, and a rare one, too
            return ManageExplains.GI().getTypeList(asked.type).Where(good => good.name != item && good.JJ_Idx >= asked.JJ_Idx).OrderBy(good => good.JJ_Idx).Select(good => good.name);
        if (asked is not { type: "丹药", AddKey: { Length: > 0 } effect }) return [];
        return ManageExplains.GI().getTypeList("丹药")
            .Where(pill => pill.AddKey == effect ? pill.JJ_Idx > asked.JJ_Idx
                : speeds.Contains(effect) && speeds.Contains(pill.AddKey) && pill.JJ_Idx >= asked.JJ_Idx)
            .OrderBy(pill => pill.AddKey != effect).ThenBy(pill => pill.JJ_Idx)
            .Select(pill => pill.name);
    }

    /// <summary>"2颗蓑衣丹、1颗油伞丹": what the next tribulation takes out of the bag, or what it asks for.</summary>
    internal static string TribulationPills(M_PData person, JingJieOneData cap) =>
        string.Join('、', (Payment(person, cap.yaoK, cap.yaoV) ?? [(cap.yaoK, cap.yaoV)]).Select(pill => $"{pill.Count}颗{pill.Name}"));

    /// <summary>How many pills are still missing for the next tribulation, and where they come from.</summary>
    static string MissingPills(M_PData person, JingJieOneData cap)
    {
        if (Payment(person, cap.yaoK, cap.yaoV) is { } paid) return paid.FindAll(pill => pill.Name != cap.yaoK) is { Count: > 0 } better
            ? $"丹已经备齐了：{cap.yaoK}不够，拿{string.Join('、', better.Select(pill => pill.Name))}抵，一样挡雷。" : "丹已经备齐了。";
        var held = cap.yaoV;
        while (held > 0 && Payment(person, cap.yaoK, held) == null) held--;
        return $"{cap.yaoK}还差{cap.yaoV - held}颗，自己的炉子炼得出（炼金，丹药）。";
    }
}
