namespace Varnok;

public sealed partial class PD_SD
{
    const int UsualCraft = 60;

    /// <summary>What the save keeps of a person.</summary>
    public static PD_SD CreatePD_MPD(M_PData d) => new()
    {
        m_body = d.m_uBodyExp,
        m_uXiuZhen = d.m_uXiuZhenExp,
        b_zz = d.m_uB_ZhiZi,
        x_zz = d.m_uX_ZhiZi,
        ld_zz = d.m_oLS.ld_zz == 0 ? UsualCraft : d.m_oLS.ld_zz,
        lq_zz = d.m_oLS.lq_zz == 0 ? UsualCraft : d.m_oLS.lq_zz,
        m = d.m_uMeiLi,
        wg1 = d.getWG_LV(d.m_sWaiGong1),
        wg2 = d.getWG_LV(d.m_sWaiGong2),
        ng1 = d.getWG_LV(d.m_sZhuNeiG),
        ng2 = d.getWG_LV(d.m_sFuNeiG),
        m_oJD = d.m_oJD.Clone(),
        m_oWH_D = d.m_oWH_D.Clone(),
        m_oTF_D = d.m_oTF_D.Clone(),
        n = d.getName(),
        BornYear = d.m_uAge > 0 ? TimeManage.GI().m_oD.m_uY - d.m_uAge : null,
        nowSD_HP = d.m_uPD_NowHP,
        nowSD_MP = d.m_uPD_NowMP,
    };

    /// <summary>Lists the arts in use by their types.</summary>
    public void initWG()
    {
        addWG("武技", wg1);
        addWG("法术", wg2);
        addWG("内功", ng1);
        addWG("心法", ng2);
    }

    /// <summary>A parent is called otherwise from now on.</summary>
    public void CallParent(string before, string now)
    {
        if (dad == before) dad = now;
        if (mom == before) mom = now;
    }

    /// <summary>
    /// Lists an art in use, unless he is known to have learned it. Either outer art may lie in either place, and is still what it is.
    /// </summary>
    public void addWG(string type, string n)
    {
        if (string.IsNullOrEmpty(n)) return;
        var art = PDWuGongData.Parse(n, -1);
        if (Known(art.lsName) != null) return;
        if (!m_dicWG.TryAdd(ManageExplains.GI().getExplainByName(art.lsName)?.type ?? type, art)) m_dicNameWG.Add(art.lsName, art);
    }

    public static PDWuGongData getWG_Name(string s) => PDWuGongData.Parse(s, 0);

    /// <summary>
    /// Keeps somebody as old as he is: the calendar counts years from the world's first day, and he counts his from his birthday.
    /// </summary>
    public void PassTime(int worldBegan, int now)
    {
        if (BirthT != 0) BornYear = TimeManage.DateAbove(worldBegan, now).m_uY - (now - BirthT) / TimeManage.YearAbove;
    }

    /// <summary>Age of a child in years.</summary>
    public int getNowAge(int startT, int nowY) => nowY - TimeManage.getTimeD_ByIntNum(BirthT - startT).m_uY;
}
