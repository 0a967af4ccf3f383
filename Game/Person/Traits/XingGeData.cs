namespace Varnok;

/// <summary>Personality table (性格 XingGe): who gets on with whom.</summary>
public sealed class XingGeData
{
    public XingGeDataD m_oData = new();

    public static XingGeData GI() => Session.Current.Personalities;

    public void Init()
    {
        m_oData = Manage.getTable<XingGeDataD>("General/config_XingGe.json");
        foreach (var personality in m_oData.data.Values) m_oData.name_data.Add(personality.name, personality);
    }

    public OrderedDictionary<string, XingGeDataOneD> getDic() => m_oData.data;
    public XingGeDataOneD getD(string id) => m_oData.data[id];
    public XingGeDataOneD? getDByName(string name) => m_oData.name_data.GetValueOrDefault(name);

    /// <summary>How well one personality takes to another: 2 likes, 0.5 dislikes, 1 neither.</summary>
    public float getXG_Rate(string to, string from) => getDByName(to) switch
    {
        { } own when own.xg_like.Contains(from) => 2,
        { } own when own.xg_hate.Contains(from) => 0.5f,
        _ => 1,
    };

    /// <summary>How well the person of a name takes to somebody.</summary>
    public float getXG_Rate4PD(M_PData pd, string o_n)
    {
        var other = ManagePerson.GI().Find(o_n)?.m_oTF_D.m_sTF_XG;
        var own = pd.m_oTF_D.m_sTF_XG;
        return string.IsNullOrEmpty(other) || string.IsNullOrEmpty(own) ? 1 : getXG_Rate(other, own);
    }
}
