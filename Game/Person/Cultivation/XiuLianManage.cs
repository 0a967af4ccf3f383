namespace Varnok;

/// <summary>Practice (修炼 XiuLian): what sessions with an art and speed pills give.</summary>
public sealed partial class XiuLianManage
{
    /// <summary>What every session is measured by: the online world is slower.</summary>
    const int PerSession = 20, PerSessionOnline = 15;

    /// <summary>As many sessions an action point is worth.</summary>
    public const int SessionsOfPoint = 4 * 3;

    public static XiuLianManage GI() => Session.Current.Cultivation;

    /// <summary>Reads the tables of realms, aptitudes and art levels.</summary>
    public static void InitData()
    {
        XiuLianJingJie.GI().Start();
        XiuLianZhiZi.GI().Start();
        XiuLianWuGong.GI().Start();
    }

    /// <summary>The experience that a number of sessions gives. Pills go strongest first, one for each session.</summary>
    /// <param name="type">"心法" practises cultivation, everything else the body.</param>
    /// <param name="player">Who practises.</param>
    /// <param name="times">How many sessions.</param>
    /// <param name="isUserDY">Practise with pills (丹药 DanYao).</param>
    /// <param name="isUse">Take the pills out of the bag; else the strongest one serves for all sessions.</param>
    /// <param name="list_gid">Learns which pills were used, with counts below 0.</param>
    /// <param name="isKept">It is only worked out: the bag stays as it is.</param>
    /// <param name="room">How much he can still gain: nobody takes a pill for more.</param>
    public static double UseYao(string type, M_PData player, double times, bool isUserDY = true, bool isUse = true,
        List<GoodsInfoData>? list_gid = null, bool isKept = false, double room = double.PositiveInfinity)
    {
        var bare = GainOfSession(type, player);
        double gain = 0;
        foreach (var (key, goods, bonus) in isUserDY ? PillsOf(player, type) : [])
        {
            if (times <= 0 || gain >= room) break;
            var covered = Math.Min(isUse ? Math.Min(times, goods.num) : times, Math.Ceiling((room - gain) / (bare + bonus)));
            gain += covered * (bare + bonus);
            times -= covered;
            if (list_gid != null) Note(list_gid, goods, covered);
            if (isUse && !isKept) player.subGoods4Bags(key, covered);
        }
        return gain + times * bare;
    }

    /// <summary>What the player sees already, and his world above will only pay later.</summary>
    public (Discipline Discipline, double Experience) Unpaid { get; set; } = (Discipline.Cultivation, 0);

    /// <summary>Looks at somebody as his world knows him. What both of them decide by themselves, they decide alike.</summary>
    internal T AsPaid<T>(M_PData person, Func<T> look)
    {
        if (!person.m_bIsPlayer || Unpaid.Experience == 0) return look();
        var seen = (person.BodyExp, person.XiuZhenExp);
        Unpaid.Discipline.Teach(person, -Unpaid.Experience);
        (person.BodyExp, person.XiuZhenExp) = (Math.Round(person.BodyExp, 6), Math.Round(person.XiuZhenExp, 6));
        try { return look(); }
        finally { (person.BodyExp, person.XiuZhenExp) = seen; }
    }

    /// <summary>How much somebody can still gain before his next tribulation. He who is beyond it gains nothing.</summary>
    public static double Room(string type, M_PData person)
    {
        var discipline = Discipline.Of(type);
        return Math.Max(0, XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx, discipline.IsBody, isHaveMax: true)!.to - discipline.ExperienceOf(person));
    }

    /// <summary>The same before he comes into another realm. Whoever stands on its threshold has room.</summary>
    public static double RoomInRealm(string type, M_PData person)
    {
        var discipline = Discipline.Of(type);
        double has = discipline.ExperienceOf(person);
        return Math.Clamp(XiuLianJingJie.GI().getD((int)has, discipline.Kind).to - 1 - has, 0, Room(type, person));
    }

    /// <summary>So far somebody's companions above can come: to the end of his own realm.</summary>
    public static double MostBeside(M_PData person, Discipline discipline) =>
        XiuLianJingJie.GI().RealmOf(discipline, (int)discipline.ExperienceOf(person), person.m_uJJ_Idx).to;

    /// <summary>The strongest speed pill in somebody's bag.</summary>
    public static GoodsInfoData? getUserDY_Name(M_PData player, string type) => PillsOf(player, type).FirstOrDefault().Goods;

    /// <summary>What the art alone gives in one session; nothing to those who practise without one.</summary>
    public static int GainOfSession(string type, M_PData person) =>
        person.GetEquipWuGong4Bag(type) is { } known && known.Row is { } art ? GainOfSession(type, person, art) : 0;

    /// <summary>What a session with this art would give. Whoever keeps at it learns a little, however few his gifts.</summary>
    public static int GainOfSession(string type, M_PData person, BR_BaseAction art)
    {
        var discipline = Discipline.Of(type);
        var (rate, perSession) = (discipline.RateOf(art), Manage.IsOnline ? PerSessionOnline : PerSession);
        return Math.Max(rate > 0 ? 1 : 0, (int)(rate * (discipline.AptitudeOf(person) / 100f * perSession)));
    }

    /// <summary>What somebody's effort is for: whoever can't learn any more before the thunder hardens himself for it.</summary>
    public static Discipline Striving(M_PData person) =>
        Room(Discipline.Cultivation.Art, person) > 0 ? Discipline.Cultivation : Discipline.Body;

    /// <summary>Effort still brings him something: he can learn more, or knows how to harden himself.</summary>
    public static bool CanStrive(M_PData person) => Room(Discipline.Cultivation.Art, person) > 0 || Effort(1, person) > 0;

    /// <summary>
    /// What action points bring him at least: a point comes back in three sessions, and doing something is worth four times what
    /// sitting there would have been.
    /// </summary>
    public static double Effort(double points, M_PData person)
    {
        string art = Striving(person).Art;
        return Math.Min(points * SessionsOfPoint * GainOfSession(art, person), Room(art, person));
    }

    /// <summary>The speed pills in somebody's bag, the strongest first.</summary>
    static List<(string Key, GoodsInfoData Goods, int Bonus)> PillsOf(M_PData person, string type)
    {
        var effect = Discipline.Of(type).Pace;
        List<(string Key, GoodsInfoData Goods, int Bonus)> pills = [];
        foreach (var (key, goods) in person.m_dicGoodsNum)
        {
            if (goods.num <= 0 || ManageExplains.GI().getExplainByName(goods.GetN(key)) is not { type: "丹药" } kind || kind.AddKey != effect) continue;
            var bonus = kind.getYaoAddV(goods.lv);
            if (bonus <= 0) continue;
            int at = pills.FindIndex(other => other.Bonus < bonus);
            pills.Insert(at < 0 ? pills.Count : at, (key, goods, bonus));
        }
        return pills;
    }

    static void Note(List<GoodsInfoData> used, GoodsInfoData pill, double number)
    {
        var name = pill.lv > 1 ? $"{pill.baseN}+{pill.lv - 1}" : pill.baseN;
        var note = used.Find(other => other.baseN == name);
        if (note == null) used.Add(note = new GoodsInfoData { baseN = name, lv = pill.lv });
        note.num -= number;
    }
}
