namespace Varnok;

/// <summary>Practice (修炼 XiuLian): what sessions with an art and speed pills give.</summary>
public sealed partial class XiuLianManage
{
    /// <summary>What every session is measured by: the online world is slower.</summary>
    const int PerSession = 20, PerSessionOnline = 15;

    public static XiuLianManage GI() => Session.Current.Cultivation;

    /// <summary>Reads the tables of realms, aptitudes and art levels.</summary>
    public static void InitData()
    {
        XiuLianJingJie.GI().Start();
        XiuLianZhiZi.GI().Start();
        XiuLianWuGong.GI().Start();
    }

    /// <summary>Adds what a number of sessions gives. Pills go strongest first, one for each session.</summary>
    /// <param name="type">"心法" practises cultivation, everything else the body.</param>
    /// <param name="player">Who practises.</param>
    /// <param name="addR">Learns what the first kind of pill adds to a session.</param>
    /// <param name="times">How many sessions.</param>
    /// <param name="added">Grows by the experience.</param>
    /// <param name="isUse">Take the pills out of the bag; else the strongest one serves for all sessions.</param>
    /// <param name="isShowUse">Note in the log what was used up.</param>
    /// <param name="list_gid">Learns which pills were used, with counts below 0.</param>
    /// <param name="isUserDY">Practise with pills (丹药 DanYao) at all.</param>
    public static void UseYao(string type, M_PData player, ref int addR, double times, ref double added,
        bool isUse, bool isShowUse, List<GoodsInfoData>? list_gid, bool isUserDY)
    {
        var bare = GainOfSession(type, player);
        addR = 0;
        for (var isFirst = true; times > 0; isFirst = false)
        {
            var pill = isUserDY ? BestPill(player, type) : default;
            var covered = pill.Goods == null ? times : Math.Min(times, pill.Goods.num);
            if (isFirst) addR = pill.Bonus;
            added += covered * (bare + pill.Bonus);
            times -= covered;
            if (pill.Goods == null) return;
            if (list_gid != null) Note(list_gid, pill.Goods, covered);
            if (!isUse) continue;
            if (isShowUse) G_Fun.Log($"你失去了{covered}个{pill.Goods.GetN(pill.Key)}。");
            player.subGoods4Bags(pill.Key, covered);
        }
    }

    /// <summary>The strongest speed pill in somebody's bag.</summary>
    public static GoodsInfoData? getUserDY_Name(M_PData player, string type) => BestPill(player, type).Goods;

    /// <summary>What the art alone gives in one session; nothing to those who practise without one.</summary>
    static int GainOfSession(string type, M_PData person)
    {
        if (person.GetEquipWuGong4Bag(type) is not { } known || ManageWuGong.GI().getBRByName(known.lsName) is not { } art) return 0;
        var (rate, aptitude) = type == "心法" ? (art.m_fXiuZhenRate, person.m_uX_ZhiZi) : (art.m_fLianTiRate, person.m_uB_ZhiZi);
        var perSession = Manage.GI().m_uNowChapter == 100 ? PerSessionOnline : PerSession;
        return (int)(rate * (aptitude / 100f * perSession));
    }

    static (string Key, GoodsInfoData? Goods, int Bonus) BestPill(M_PData person, string type)
    {
        var effect = type == "心法" ? "修真速度" : "炼体速度";
        (string Key, GoodsInfoData? Goods, int Bonus) best = ("", null, 0);
        foreach (var (key, goods) in person.m_dicGoodsNum)
        {
            if (goods.num <= 0 || ManageExplains.GI().getExplainByName(goods.GetN(key)) is not { type: "丹药" } kind || kind.AddKey != effect) continue;
            var bonus = kind.getYaoAddV(goods.lv);
            if (bonus > best.Bonus) best = (key, goods, bonus);
        }
        return best;
    }

    static void Note(List<GoodsInfoData> used, GoodsInfoData pill, double number)
    {
        var name = pill.lv > 1 ? $"{pill.baseN}+{pill.lv - 1}" : pill.baseN;
        var note = used.Find(other => other.baseN == name);
        if (note == null) used.Add(note = new GoodsInfoData { baseN = name, lv = pill.lv });
        note.num -= number;
    }
}
