using System.Globalization;

namespace Varnok;

/// <summary>The one thing that lies before somebody in the shared world: what it is, what it needs, and where it is done.</summary>
public sealed class NextThing
{
    /// <summary>The mark of whoever has come to the end of a journey.</summary>
    public const string HasTravelled = "副本_走过一趟";

    const string Knot = "副本_结", FirstHat = "斗笠丹", Stones = "灵石";
    const int FoundationAt = 2700, PriceOfHat = 40;

    /// <summary>What it is. {0} is the next realm.</summary>
    public string 做 = "";
    /// <summary>What it needs: {0} of {1}, and {2} of {3} pills called {4}.</summary>
    public string 要 = "";
    /// <summary>Where, and with whom.</summary>
    public string 路 = "";

    public string Text => $"{做} · {要}";

    /// <summary>What somebody with these memories has before him. The first knots are tied by whoever greets newcomers; after them his realm tells.</summary>
    public static NextThing? Of(IEnumerable<string> memories, M_PData person)
    {
        double experience = person.XiuZhenExp, pills = person.getGoodNum(FirstHat);
        if (person.m_uJJ_Idx == 0 && experience < FoundationAt)
        {
            int knots = memories.Count(memory => memory.StartsWith(Knot, StringComparison.Ordinal));
            if (knots == 0) return Find(memories.Contains(HasTravelled) ? "打结" : "螃蟹");
            if (knots == 1) return Find("白给");
            return pills < 1 ? Find("斗笠", (int)person.getLS_Num(), PriceOfHat) : Find("筑基", (int)experience, FoundationAt);
        }
        if (XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx, isB: false, isHaveMax: false) is not { } cap) return null;
        return Find(experience < cap.to ? "渡劫之前" : "渡劫", (int)experience, cap.to, (int)person.getGoodNum(cap.yaoK ?? ""), cap.yaoV, cap.yaoK ?? "");
    }

    static NextThing? Find(string what, params object[] numbers) => TownWords.GI().下一件.GetValueOrDefault(what) is not { } thing ? null
        : new() { 做 = thing.做, 要 = string.Format(CultureInfo.InvariantCulture, thing.要, numbers), 路 = thing.路 };
}
