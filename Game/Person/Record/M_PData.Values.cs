using Newtonsoft.Json;

namespace Varnok;

public sealed partial class M_PData
{
    public int XiuZhenZhiZi { get => m_uX_ZhiZi; set => m_uX_ZhiZi = value; }
    public int BodyZhiZi { get => m_uB_ZhiZi; set => m_uB_ZhiZi = value; }
    public double BodyExp { get => m_uBodyExp; set => m_uBodyExp = value; }
    public double XiuZhenExp { get => m_uXiuZhenExp; set => m_uXiuZhenExp = value; }
    /// <summary>Saves carry the spar count under this name as well.</summary>
    [JsonProperty] public int Spar { get => m_uSpar; set => m_uSpar = value; }

    public int getBodyZhiZi() => m_uB_ZhiZi;
    public int getXiuZhenZhiZi() => m_uX_ZhiZi;

    public void AddBodyExp(double v) => BodyExp += v;
    public void AddXiuZhenExp(double v) => XiuZhenExp += v;
    public void AddSpar(int v) => Spar += v;

    public void AddWH(string n, int v) => m_oWH_D.m_oDic[n] = GetWH(n) + v;
    public int GetWH(string n) => m_oWH_D.m_oDic.GetValueOrDefault(n);
    public int GetWH_ZZ(string n) => m_oWH_D.m_oZZ_Dic.GetValueOrDefault(n);
    public void SetWH_ZZ(string n, int v) => m_oWH_D.m_oZZ_Dic[n] = v;

    public void AddChengHao(string s) => m_dicChengHao.TryAdd(s, true);
    public bool isHaveChengHao(string s) => m_dicChengHao.ContainsKey(s);
    public OrderedDictionary<string, bool> getChengHao() => m_dicChengHao;

    public int getXJ() => m_uXinJing;
    public void setXJ(int v) => m_uXinJing = Math.Clamp(v, -100, 100);

    public void setLiChang(int v)
    {
        m_uLiChang = v;
        if (m_bIsPlayer && ManageSave.GI().HasGame) ManageSave.GI().SetLiChang(v);
    }

    /// <summary>Deeds move a stance to one side or the other; it ends at 100 on both.</summary>
    public void TakeSide(int steps) => setLiChang(Math.Clamp(m_uLiChang + steps, -100, 100));

    /// <summary>Charm; somebody whose charm was never set is as charming as most. In a life everybody's is, and years can wear it away.</summary>
    public int GetMeiLi() => m_uMeiLi == 0 && !Manage.IsLife ? 60 : m_uMeiLi;

    /// <summary>Price of inviting this person, for an inviter of the given charm.</summary>
    public int getYaoQingNum(int meiLi)
    {
        var worth = (m_uBodyExp + m_uXiuZhenExp) * 500 * m_uB_ZhiZi * m_uX_ZhiZi / 10000 * 0.8f;
        return (int)(worth * (1 / (Math.Max(meiLi, 1) / 60f)));
    }

    /// <summary>Level of a sect skill, 0 for one that was never learned.</summary>
    public int getZM_SK_LV(string n) => m_oZM_SK.m_oDic.GetValueOrDefault(n)?.lv ?? 0;
}
