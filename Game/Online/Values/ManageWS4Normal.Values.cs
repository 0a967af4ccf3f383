/*
 * Brings the player's local values into line with what the server of the shared world says they
 * are. ValueMessages pairs the message codes with these handlers, which write into the one player
 * object behind Player, or into the manager that keeps the value. Messages built on WS_NormalRC
 * pass ShowNormalRC first, and where it says no, nothing is changed. Values are stored before
 * windows are refreshed, so that what is redrawn shows the new number. Experience goes by way of
 * Diligence, which has already shown practice that isn't paid yet.
 */
namespace Varnok;

public static partial class ManageWS4Normal
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public static void WS_FreeFlushPlayerTQ(WS_FreeFlushPlayerTQ_RC coins)
    {
        // The purse is set from now alone; sub and add only word the messages, and one push may
        // bring both.
        Player.saveTongQian(coins.now);
        IShowsPerson.FlushAll();
        if (coins.sub != 0) Tell($"你失去了 {G_Fun.Told(coins.sub)} 铜钱。", ChatWindow.GI().Lose);
        if (coins.add != 0) Tell($"你获得了 {G_Fun.Told(coins.add)} 铜钱。", ChatWindow.GI().Report);
        Session.Current.Screen.Refresh();

        static void Tell(string line, Action<string> note) // the log lies behind a market
        {
            if (MarketWin.GI() != null) UIManage.GI().ShowCenterText(line);
            else note(line);
        }
    }

    public static void WS_FreeFlushXDL(WS_FreeFlushXDL_RC points)
    {
        if (!ShowNormalRC(points)) return;
        Player.m_uXingDongLi = points.now;
        var log = ChatWindow.GI();
        if (points.sub != 0) log.addText(log.getSubXingDongLiS(points.sub));
        if (points.add != 0) log.addText(log.getAddXingDongLiS(1)); // however many there are now, they come one by one
        XiuLianManage.GI().flushXDL();
        KuangMa.GI()?.FlushXDL();
        SokobanMa.GI()?.FlushXDL();
        FS_LiLianMa.GI()?.FlushXDL();
        IShowsPerson.FlushAll();
    }

    /// <summary>Gains first; a number that is given as it stands now has the last word.</summary>
    public static void WS_FreeFlushJJ(WS_FreeFlushJJ_RC exp)
    {
        // Gain lifts the unpaid practice off, adds these amounts as far as the realm has room, and
        // lays the practice on again.
        Session.Current.Diligence.Gain(exp.add_b, exp.add_x);
        if (exp.add_b > 0 || exp.add_x > 0) TellExperience("你获得了 ", exp.add_b, exp.add_x);
        if (exp.add_b < 0 || exp.add_x < 0) TellExperience("你失去了 ", Math.Abs(exp.add_b), Math.Abs(exp.add_x));
        if (exp.isFull) UIManage.GI().ShowCenterText("你已经到达瓶颈。");
        // A total from the server replaces the number with the unpaid practice in it. If that
        // stayed on the books, the next Gain would take it off a total that never held it.
        if (exp.now_b != 0 || exp.now_x != 0) Session.Current.Diligence.Settle();
        if (exp.now_b != 0) Player.BodyExp = exp.now_b;
        if (exp.now_x != 0) Player.XiuZhenExp = exp.now_x;
        Session.Current.Screen.Refresh();
    }

    /// <summary>
    /// Only numbers other than 0 are taken over: ld_sld = 40 with the rest 0 changes ld_sld and
    /// leaves three as they were.
    /// </summary>
    public static void WS_FreeFlushLS(WS_FreeFlushLS_RC crafts)
    {
        if (!ShowNormalRC(crafts)) return;
        var known = Player.m_oLS;
        if (crafts.ld_sld != 0) known.ld_sld = crafts.ld_sld;
        if (crafts.ld_zz != 0) known.ld_zz = crafts.ld_zz;
        if (crafts.lq_sld != 0) known.lq_sld = crafts.lq_sld;
        if (crafts.lq_zz != 0) known.lq_zz = crafts.lq_zz;
    }

    public static void WS_FreeFlushLC(WS_FreeFlushLC_RC stance) => BaoHuFeiManage.GI().addLiChang(stance.add_lc);

    public static void WS_FreeFlushXY(WS_FreeFlushXY_RC jade)
    {
        // Must be reckoned before the old total is overwritten: 30 held and 50 told makes a gain
        // of 20. A smaller total is stored without a word.
        int more = jade.xy_num - Manage.GI().m_oF_BaseC.xy;
        Manage.GI().m_oF_BaseC.xy = jade.xy_num;
        if (more > 0) TellGain($"你获得了{more}个仙玉。");
        MarketWin.GI()?.FlushMoneyL();
    }

    public static void WS_FreeFlushZM_SK_One(WS_FreeFlushZM_SK_OneRC skill)
    {
        // A skill already known by that name is replaced; without a skill in the message the table
        // stays as it is.
        if (ShowNormalRC(skill) && skill.c is { } learned) Player.m_oZM_SK.m_oDic[learned.name] = learned;
    }

    public static void WS_FreeFlushZZ(WS_FreeFlushZZ_RC aptitude)
    {
        switch (aptitude.n)
        {
            case "修真": Player.XiuZhenZhiZi = aptitude.now; break;
            case "炼体": Player.BodyZhiZi = aptitude.now; break;
            case "炼丹": Player.m_oLS.ld_zz = aptitude.now; break;
            case "炼器": Player.m_oLS.lq_zz = aptitude.now; break;
            default: Player.SetWH_ZZ(aptitude.n, aptitude.now); break;
        }
        if (aptitude.add != 0) UIManage.GI().ShowCenterText($"你的{aptitude.n}{(aptitude.n is "炼体" or "修真" ? "" : "之")}天赋增加了，如今是{aptitude.now}。");
    }

    public static void WS_FreeFlushTF(WS_FreeFlushTF_RC talents)
    {
        // Replaced as a whole, not merged; null leaves an empty record.
        Player.m_oTF_D = talents.tf_d ?? new();
        CharacterManage.GI().getTopWin()?.HearOfToday(); // the monk's card, or the abbot's
    }

    public static void WS_FreeFlushCH(WS_FreeFlushCH_RC titles) => Player.m_oCH_D = titles.ch_d ?? new();

    public static void WS_WH_Flush(WS_WH_FlushRC elements) => Player.m_oWH_D = elements.m_oWH ?? new();

    public static void WS_FreeLS_FlushNJ(WS_FreeLS_FlushNJ_RC gear)
    {
        if (!ShowNormalRC(gear)) return;
        // Gear is found by its bag key, and a key that the bag doesn't hold is passed over.
        foreach (var piece in gear.list)
            if (Player.m_dicGoodsNum.TryGetValue(piece.n, out var goods)) goods.NaiJiu = piece.nj;
    }

    /// <summary>In whole numbers; less than one isn't worth a word.</summary>
    static void TellExperience(string what, double body, double cultivation)
    {
        // Each part is judged by its rounded amount: 0.4 and 12.6 tell only of 13 修真经验. Exactly
        // 0.5 rounds to 0 and is left out.
        string told = string.Join("，", new[] { (body, "炼体经验"), (cultivation, "修真经验") }
            .Where(gain => Math.Round(gain.Item1) >= 1)
            .Select(gain => $"{Math.Round(gain.Item1)} {gain.Item2}"));
        if (told.Length > 0) TellGain($"{what}{told}。");
    }

    static void TellGain(string told)
    {
        UIManage.GI().TellBelow(() => ChatWindow.GI().addText(Rgba.Yellow, told));
        UIManage.GI().TellGain(told);
    }
}
