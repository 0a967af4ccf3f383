namespace Varnok;

/// <summary>Aptitude table (修炼资质 XiuLian ZhiZi): names the grade of an aptitude.</summary>
public sealed class XiuLianZhiZi
{
    public ZhiZiDataList m_oData = new();

    public static XiuLianZhiZi GI() => Session.Current.Aptitudes;

    public void Start()
    {
        m_oData = Manage.getTable<ZhiZiDataList>("General/config_zhizi.json");
        foreach (var grade in m_oData.data.Values) m_oData.name_data.Add(grade.name, grade);
    }

    /// <summary>The grade of an aptitude; null for one that no grade covers.</summary>
    public ZhiZiOneData? getD(int num, JJEnum type)
    {
        foreach (var (_, grade) in m_oData.data)
            if (grade.getType() == type && grade.from <= num && num < grade.to) return grade;
        return null;
    }
}
