namespace Varnok;

/// <summary>The illusion realm (幻境). It lies in the online world, so a life here never enters it.</summary>
public sealed class F_HuanJing
{
    const int Part = 62;

    public F_HuanJingD m_oData { get; private set; } = new();

    public static F_HuanJing GI() => Session.Current.IllusionRealm;

    public void Init() => m_oData = Manage.getTable<F_HuanJingD>("General/config_f_huanjing.json");

    public F_HuanJingOneD? getHJ_D(string key) => m_oData.data.GetValueOrDefault(key);

    /// <summary>Is the player in the realm?</summary>
    public static bool isHJ() => Manage.GI() is { m_uNowChapter: Manage.OnlineChapter, m_uChapterPart: Part };

    public sealed class F_HuanJingD { public OrderedDictionary<string, F_HuanJingOneD> data = []; }
}
