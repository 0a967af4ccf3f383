namespace Varnok;

// The head of the sect (掌门) gives up his seal in the player's hundredth year.
public sealed partial class VK_Game
{
    /// <summary>The strongest of those who stand next to the head; null when there is nobody else.</summary>
    internal static M_PData? Heir(SaveData sd) => NextToHead(sd.m_dicPD.Values);

    static M_PData? NextToHead(IEnumerable<M_PData> people) =>
        people.Where(person => person.m_oJob != SectHead)
            .GroupBy(person => VK_Job.GI().Row(person.m_oJob)?.job_lv ?? 0).MaxBy(rank => rank.Key)?.MaxBy(Calculate.getFT);

    /// <summary>Who would get the seal today, and how far the player is from it.</summary>
    internal static string FirstInLine(SaveData sd)
    {
        var (player, heir) = (sd.m_oPlayer!, Heir(sd)!); // the player at least
        int own = Calculate.getFT(player);
        return heir == player ? $"眼下是你，{own}。" : $"眼下是{heir.getName()}，{Calculate.getFT(heir)}，你是{own}。";
    }

    /// <summary>When the head has died, somebody else keeps the seal until it is handed on.</summary>
    static void KeepSeal(SaveData sd)
    {
        if (sd.m_dicPD.Values.Any(person => person.m_oJob == SectHead)) return;
        if (NextToHead(sd.m_dicPD.Values.Where(person => !person.m_bIsPlayer)) is not { } keeper) return;
        keeper.m_oJob = SectHead;
        Session.Current.Screen.Tell($"大殿那把椅子空了一冬，落了灰。{keeper.getName()}擦干净坐了上去，说大印先替后头的人捂着。");
    }

    /// <summary>The heir becomes head, and the old one sits down on his chair.</summary>
    /// <returns>How the chronicle tells it.</returns>
    internal string ChooseHead(SaveData sd)
    {
        const string title = "[FFEB04]新掌门[-]　";
        var (player, heir) = (sd.m_oPlayer!, Heir(sd)!); // the player at least
        var isRival = player.m_oJob == heir.m_oJob;
        var old = sd.m_dicPD.Values.FirstOrDefault(person => person.m_oJob == SectHead);
        old?.m_oJob = heir.m_oJob;
        heir.m_oJob = SectHead;
        var before = old?.getName() ?? "执事堂";
        if (heir == player)
            return $"{title}{before}把大印搁到你手里，说捂热了，不冰手。大殿的铜盆接了三滴水，底下的人等着你训话。你说：“开饭。”（你做了{player.m_oZM_Name}的掌门）";
        var powers = isRival ? $"（{heir.getName()}战力{Calculate.getFT(heir)}，你是{Calculate.getFT(player)}）" : "";
        return $"{title}{before}把大印交给了{heir.getName()}。新掌门头一句话是问屋顶漏了多少年，没有人答得上来，都看你。{powers}";
    }
}
