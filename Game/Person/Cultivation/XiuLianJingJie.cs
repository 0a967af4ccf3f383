namespace Varnok;

/// <summary>Realm table (修炼境界 XiuLian JingJie): turns experience into a named realm.</summary>
public sealed partial class XiuLianJingJie
{
    /// <summary>Caps (压制 YaZhi) of the body (B = 炼体) and of cultivation (X = 修真) by tribulation index.</summary>
    public OrderedDictionary<int, JingJieOneData> dicB_JJ_YaZhi = [], dicX_JJ_YaZhi = [];
    public JingJieDataList m_oData = new();

    JingJieOneData[] bodyRealms = [], cultivationRealms = [];
    /// <summary>The last experience of each great realm of cultivation.</summary>
    int[] endsOfRealms = [];
    JingJieOneData? highestCap;

    public static XiuLianJingJie GI() => Session.Current.Realms;

    public JingJieDataList getD_List() => m_oData;

    /// <summary>The realm of an experience; the last cap when the experience is beyond every realm.</summary>
    /// <param name="isTo">The last point of a realm still belongs to it.</param>
    public JingJieOneData getD(int num, JJEnum type, bool isTo = false)
    {
        var realms = type == JJEnum.炼体 ? bodyRealms : cultivationRealms;
        foreach (var realm in realms)
            if (realm.from <= num && (num < realm.to || isTo && num == realm.to)) return realm;
        return realms[num < 0 ? 0 : ^1];
    }

    public JingJieOneData getJJ4Idx(int idx) => m_oData.jj_idx_data.GetValueOrDefault(idx) ?? Top;
    public JingJieOneData getSubJJ4Idx(int idx) => m_oData.sub_jj_idx_data.GetValueOrDefault(idx) ?? Top;

    /// <summary>The realm up to which somebody of this tribulation index may grow.</summary>
    public JingJieOneData getCanToJJ(int jjIdx) => dicX_JJ_YaZhi.TryGetValue(jjIdx, out var cap) ? cap : Top;

    /// <summary>How many tribulations lie behind somebody who has learned so much.</summary>
    public int TribulationsBehind(double experience)
    {
        foreach (var (behind, cap) in dicX_JJ_YaZhi)
            if (experience <= cap.to) return behind;
        return getMaxKey();
    }

    /// <summary>Whoever has stood in the thunder may grow through so many small realms until the next one, and is so much stronger.</summary>
    public const int BetweenThunders = 3;

    /// <summary>The thunder that somebody with so many tribulations behind him stands in next.</summary>
    public static int ThunderFor(int behind) => (behind + BetweenThunders - 1) / BetweenThunders * BetweenThunders;

    /// <summary>What somebody with so many tribulations behind him had learned when he stood the last one; 0 before the first.</summary>
    public int LearntBeforeLast(int behind) => behind > 0 ? getCanToJJ(ThunderFor(behind) - BetweenThunders).to : 0;

    /// <summary>What strikes somebody with so many tribulations behind him: the name of an opponent.</summary>
    public string ThunderNamed(int behind)
    {
        if (behind == 0) return "筑基雷劫";
        var cap = getCanToJJ(behind);
        int step = cap.sub_jj % 9;
        return $"{cap.name[..2]}雷劫{(step == 0 ? 9 : step)}";
    }

    /// <summary>
    /// How much of an experience ("修真经验", "炼体经验") somebody can still gain before his next tribulation; null for any
    /// other word.
    /// </summary>
    public double? RoomFor(string experience, M_PData person) => experience switch
    {
        "修真经验" => Math.Max(0, getCanToJJ(person.m_uJJ_Idx).to - person.m_uXiuZhenExp),
        "炼体经验" => Math.Max(0, getCanToJJ(person.m_uJJ_Idx).to - person.m_uBodyExp),
        _ => null,
    };

    /// <summary>Would most of this be spilled on somebody before his next tribulation? Whoever has none ahead takes what fits.</summary>
    public bool MustWait(M_PData person, IEnumerable<(string What, int Number)> gains) =>
        !IsLast(person) && gains.All(gain => RoomFor(gain.What, person) < gain.Number / 2.0);

    /// <summary>What somebody at the end of his realm has to do next, and in what he stands there; empty for everybody else.</summary>
    public string BottleneckOf(M_PData person)
    {
        var full = string.Join('、', new[] { Discipline.Cultivation, Discipline.Body }.Where(one => RoomFor(one.Experience, person) <= 0).Select(one => one.Name));
        if (full == "") return "";
        var next = getCanToJJ(person.m_uJJ_Idx);
        return IsLast(person) ? $"你的{full}到了这个世界的尽头，再往上没有路了。"
            : $"你的{full}到了瓶颈，经验不再增长。再往上要渡劫（活动，修炼，渡劫），有{next.yaoV}颗{next.yaoK}更稳。";
    }

    /// <summary>What he grows towards: another tribulation, or nothing more.</summary>
    public string EndAhead(M_PData person) => IsLast(person) ? "尽头" : "瓶颈";

    /// <summary>Why he gained nothing, in a word.</summary>
    public string HeldBackBy(M_PData person) => IsLast(person) ? "已到尽头" : "瓶颈未破";

    /// <summary>Where the great realm of an experience ends (筑基, 金丹 ...).</summary>
    public int EndOfRealm(double experience)
    {
        foreach (int end in endsOfRealms)
            if (experience <= end) return end;
        return 0;
    }

    /// <summary>He grows through the last realm there is. One more thunder makes him stronger, but opens nothing.</summary>
    public bool IsLast(M_PData person) => getCanToJJ(person.m_uJJ_Idx) == Top;

    /// <summary>The end of somebody's realm, where the next tribulation waits; null when there is none beyond it.</summary>
    public JingJieOneData? NextThunder(M_PData person) => getCanToJJ(person.m_uJJ_Idx, isB: false, isHaveMax: false);

    /// <summary>
    /// The cap of a tribulation index for the body or for cultivation; null beyond the last cap unless that one may stand in.
    /// </summary>
    public JingJieOneData? getCanToJJ(int jjIdx, bool isB, bool isHaveMax)
    {
        var caps = isB ? dicB_JJ_YaZhi : dicX_JJ_YaZhi;
        return caps.TryGetValue(jjIdx, out var cap) ? cap : isHaveMax ? getMax(caps) : null;
    }

    /// <summary>The cap that begins highest.</summary>
    public JingJieOneData? getMax(OrderedDictionary<int, JingJieOneData> dic)
    {
        JingJieOneData? highest = null;
        foreach (var (_, cap) in dic)
            if (cap.from > (highest?.from ?? 0)) highest = cap;
        return highest;
    }

    public JingJieOneData? getMax() => highestCap;

    /// <summary>The tribulation index of the highest cap of cultivation.</summary>
    public int getMaxKey()
    {
        foreach (var (key, cap) in dicX_JJ_YaZhi)
            if (cap == highestCap) return key;
        return 0;
    }

    JingJieOneData Top => highestCap ?? cultivationRealms[^1];
}
