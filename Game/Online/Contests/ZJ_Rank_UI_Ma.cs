/*
 * Lists somebody's contest bouts page by page, each with a button to see it again. Flush takes an
 * answer and keeps its id, nick and page, from which Next and Details make their requests. Every
 * row is turned so that the listed person stands on the left, whichever side he fought on.
 */
namespace Varnok;

/// <summary>Somebody's bouts in a contest (战绩 ZhanJi). Each can be seen again.</summary>
public sealed class ZJ_Rank_UI_Ma : TopWinTitleWin<ZJ_FT_Rank_One>
{
    public ZJ_Rank_UI_Ma()
    {
        Own(Details);
        m_oTitleL.Text = "战绩";
        Details.cb = () => F_Rank_Ma.WS_FreeRK_One_PD_Info(id, "", isJB: false);
    }

    /// <summary>Whose bouts they are.</summary>
    public int id { get; private set; }
    public string nick { get; private set; } = "";

    /// <summary>Shows that person.</summary>
    public BtnC Details { get; } = new() { Text = "查看" };

    public static ZJ_Rank_UI_Ma? GI() => Session.Current.Stage.Find<ZJ_Rank_UI_Ma>();

    public void Flush(WS_FreePK_GetBiWuZJ_RC bouts)
    {
        (id, nick, m_oRightTopL.Text, m_uPageNow) = (bouts.id, bouts.nick, bouts.nick, bouts.page);
        FlushPage(rows: bouts.listMsg.Count);
        ClearSV();
        foreach (var bout in bouts.listMsg) listP.Add(new(this, bout, bouts.idx));
    }

    public override void Next(bool isNext)
    {
        // Pages count from 1, and only the way back is barred here; the page after the last is
        // asked for like any other.
        if (!isNext && m_uPageNow <= 1) UIManage.GI().Refuse("你已经到达第一页。");
        else BW_Rank_Ma.WS_FreePK_GetBiWuZJ(id, m_uPageNow + (isNext ? 1 : -1), nick);
    }
}

/// <summary>One bout, with the listed person on the left.</summary>
public sealed class ZJ_FT_Rank_One : Widget
{
    internal ZJ_FT_Rank_One(ZJ_Rank_UI_Ma page, BattleRecC bout, int idx)
    {
        // Sides are told apart by name, so Flush has to set nick before it builds the rows.
        var seen = bout.l_name == page.nick ? bout : Turned(bout);
        (Window, m_oC.Parent) = (page, this);
        (m_oNameL.Text, m_oFT_L.Text) = (Side(seen.l_name, seen.l_ft, seen.l_zm_name, idx), Side(seen.r_name, seen.r_ft, seen.r_zm_name, idx));
        // Read from the turned bout: if he fought on the right and the left side won, l_win
        // becomes false and the row shows 客胜.
        m_oResultL.Text = seen.l_win ? "[0ADB0B]主胜[-]" : "[FF0000]客胜[-]";
        m_oC.cb = () => BW_Rank_Ma.WS_FreePK_GetBiWuZJ_Rec(bout.save_id, bout.save_idx);
    }

    /// <summary>The two sides.</summary>
    public Label m_oNameL { get; } = new();
    public Label m_oFT_L { get; } = new();
    public Label m_oJJ_L { get; } = new() { Text = "VS" };
    public Label m_oResultL { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "回放" };

    /// <summary>
    /// Changes a clone and leaves the received bout alone. Names, powers and sects change sides and
    /// the result is inverted; another field of a side that is to be shown must be swapped here
    /// too.
    /// </summary>
    static BattleRecC Turned(BattleRecC bout)
    {
        var turned = bout.clone();
        (turned.l_name, turned.r_name, turned.l_ft, turned.r_ft) = (bout.r_name, bout.l_name, bout.r_ft, bout.l_ft);
        (turned.l_zm_name, turned.r_zm_name, turned.l_win) = (bout.r_zm_name, bout.l_zm_name, !bout.l_win);
        return turned;
    }

    /// <summary>
    /// Debates show the name alone. In the sects' war a side without a sect falls through to name
    /// and power.
    /// </summary>
    static string Side(string name, int power, string sect, int idx) => idx switch
    {
        ContestBoard.Debate => name,
        ContestBoard.SectWar when sect.Length > 0 => $"【{sect}】\n{name}\n战力:{power}",
        _ => $"{name}\n战力:{power}",
    };
}
