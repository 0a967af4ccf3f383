namespace Varnok;

/// <summary>Money for the practice of others (资助 ZiZhu), and pills for one's own tribulation (渡劫 DuJie).</summary>
public sealed partial class XiuLianManage
{
    /// <summary>How often the player offered money in this conversation: each time costs more.</summary>
    public int ZhiZuNum;
    /// <summary>Pills for the tribulation are at hand. Whoever has given them away since has none.</summary>
    public bool isUseDuJieDan
    {
        get => field && CapWithPills is { } cap && HasPills(cap);
        set;
    }

    const string PillsAreReady = "你已准备使用渡劫丹。";

    public void ResetZZNum() => ZhiZuNum = 0;
    public int getZZNum() => ZhiZuNum;

    /// <param name="s">Whose practice.</param>
    /// <param name="then">Happens once it is paid for.</param>
    public void ZhiZhuXiuZhen(string s, Action? then = null) => Ask(s, JJEnum.修真, then);
    public void ZhiZhuLianTi(string s, Action? then = null) => Ask(s, JJEnum.炼体, then);

    void Ask(string s, JJEnum e, Action? then)
    {
        int times = ZhiZuNum + 1;
        FundingMessages.Fund.Ask(new() { n = s, e = e, num = times }, told =>
        {
            ZZ_PD(told.n, told.e, times);
            then?.Invoke();
        });
    }

    /// <summary>Pays for somebody's practice. An attempt that he can't pay makes the next one dearer, too.</summary>
    /// <param name="times">The price was asked for so: whoever taps again before he is answered pays the same once more.</param>
    public void ZZ_PD(string s, JJEnum _e, int times)
    {
        if (ManagePerson.GI().getPDByName(s, isCheckSon: true) is not { } person) return;
        ZhiZuNum = Math.Max(ZhiZuNum, times);
        List<string> news = [];
        var refusal = Fund(Player, person, _e, times, news);
        // a companion is made anew from the save whenever he is asked for
        if (refusal == null && ManageSave.GI().HasGame)
            ManageSave.GI().SaveXiuLian(s, _e, Discipline.Of(_e).ExperienceOf(person));
        UIManage.GI().Accept(refusal, news);
    }

    /// <summary>Somebody pays for the practice of another. The charming pay less.</summary>
    /// <param name="times">How often he has paid in this conversation, this time included.</param>
    /// <param name="news">Takes up what can be told about it.</param>
    public static Refusal? Fund(M_PData payer, M_PData person, JJEnum kind, int times, ICollection<string> news)
    {
        int cost = CostOf(payer, times);
        if (payer.getTongQian() < cost) return "所需的金钱不足。";
        payer.saveTongQian(payer.getTongQian() - cost);
        var discipline = Discipline.Of(kind);
        int gain = GainFor(person, discipline, times);
        discipline.Teach(person, gain);
        news.Add($"{person.getName()}{discipline.Experience}增加了 {gain}");
        news.Add($"你失去了{VerUI_Ma.GI().Exactly(cost)}。");
        return null;
    }

    /// <summary>What it brings him.</summary>
    public static int GainFor(M_PData person, Discipline discipline, int times) => (int)(discipline.AptitudeOf(person) / 100f * PerSession * times);

    /// <summary>Above nobody is paid for who would leave the realm of his host behind.</summary>
    public static bool KeepsBehind(M_PData payer, M_PData person, JJEnum kind, int times)
    {
        var discipline = Discipline.Of(kind);
        return discipline.ExperienceOf(person) + GainFor(person, discipline, times) <= MostBeside(payer, discipline);
    }

    /// <summary>What it costs to pay for somebody's practice for the so manieth time in a conversation.</summary>
    public static int CostOf(M_PData payer, int times) => (int)(1 / (Math.Max(payer.GetMeiLi(), 1) / 60f) * (times * 10000));

    /// <summary>What it would cost him now.</summary>
    public static int NextFunding(M_PData payer) => CostOf(payer, GI().ZhiZuNum + 1);

    /// <summary>Asks whether the pills for the next tribulation are to be used, or tells how many it takes.</summary>
    /// <param name="then">Called when they are.</param>
    public static void ChaKanDJD(Action then)
    {
        if (GI().isUseDuJieDan)
        {
            UIManage.GI().ShowCenterText(PillsAreReady);
            return;
        }
        if (KV.isAbove && TooEarly() is { } why)
        {
            UIManage.GI().Refuse(why);
            return;
        }
        var cap = XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx);
        if (!HasPills(cap))
            UIManage.GI().Refuse($"渡劫需要{cap.Pills}。" + (KV.isAbove && NextThing.MissingForThunder(Player) is { } lack ? $"丹不急，先{lack.做}。" : ""));
        else UIManage.GI().ShowConfirmWin($"你确定要使用{cap.Pills}么？{(KV.isAbove ? Forecast(hasPills: true) : "")}", () =>
        {
            UseDuJieDan();
            then();
        });
    }

    /// <summary>How the next thunder would go today, and what is missing: whoever steps up should know it before he pays.</summary>
    static string Forecast(bool hasPills)
    {
        string chance = ThunderAhead.OfTen(Player, hasPills) switch
        {
            0 => "十回里一回也接不住",
            10 => "差不多回回接得住，就怕手滑",
            var stood => $"十回里接得住{Numerals.Count(stood)}回",
        };
        return $"\n照你眼下的身子骨，{chance}。" + Advice(hasPills);
    }

    static string Advice(bool hasPills)
    {
        var thunder = ThunderAhead.Of(Player);
        if (NextThing.MissingForThunder(Player) is { } lack) return $"先{lack.做}（{lack.要}），{thunder?.Besides}再来。";
        if (thunder is { IsBadDay: true }) return "今天的风水向着雷，换一天再来。";
        return !hasPills && CapWithPills is { } cap ? $"带上{cap.Pills}再来，雷轻三成。" : thunder?.Steadier ?? "";
    }

    /// <summary>The end of his realm, if pills ease the thunder there.</summary>
    static JingJieOneData? CapWithPills => XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx) is { yaoV: > 0 } cap ? cap : null;

    static bool HasPills(JingJieOneData cap) => Player.CountOf(cap.yaoK) >= cap.yaoV;

    /// <summary>What he has to get for the next thunder; null when he has it, or has taken it.</summary>
    internal static string? MissingPills =>
        !GI().isUseDuJieDan && CapWithPills is { } cap && !HasPills(cap) ? $"要{cap.Pills}" : null;

    /// <summary>Whoever steps up with the pills in his bag takes them; empty when he hasn't enough of them, or has taken them.</summary>
    public static string PillsToWear =>
        !GI().isUseDuJieDan && CapWithPills is { } cap && HasPills(cap) ? $"\n包里的{cap.Pills}，上台前先吃了，雷轻三成。" : "";

    /// <summary>What somebody reads who is about to step up.</summary>
    public static string BeforeThunder => PillsToWear + Forecast(GI().isUseDuJieDan || PillsToWear.Length > 0);

    /// <summary>The world ends before the next thunder begins.</summary>
    public static bool IsBelowThunder => Manage.GI().EndOfRealm is > 0 and var end && end <= XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx).to;

    /// <summary>What he still lacks before any thunder looks for him; null when it does.</summary>
    public static string? TooEarly()
    {
        if (IsBelowThunder)
            return Player.XiuZhenExp >= Manage.GI().EndOfRealm ? "这处修真界到头了，雷打不下来。再往上，只有飞升。"
                : $"这处修真界只到{Manage.GI().EndOfRealm}，还轮不到雷来找你。你现在是{(int)Player.XiuZhenExp}，满了就能飞升。";
        if (XiuLianJingJie.GI().NextThunder(Player) is not { } cap) return "已到达目前三界最高境界，无法再提升。";
        return Player.XiuZhenExp >= cap.to ? null
            : $"修真满{cap.to}，雷才认得你。你现在是{(int)Player.XiuZhenExp}。" + (cap.yaoV > 0 ? $"到那天带上{cap.Pills}。" : "");
    }

    public static void UseDuJieDan()
    {
        GI().isUseDuJieDan = true;
        UIManage.GI().ShowCenterText(PillsAreReady);
    }
}
