namespace Varnok;

/// <summary>The illusion realm (幻境). It lies in the online world, so a life here never enters it.</summary>
public sealed class F_HuanJing
{
    public F_HuanJingD m_oData { get; private set; } = new();

    public static F_HuanJing GI() => Session.Current.IllusionRealm;

    public void Init() => m_oData = Manage.getTable<F_HuanJingD>("General/config_f_huanjing.json");

    public sealed class F_HuanJingD { public OrderedDictionary<string, F_HuanJingOneD> data = []; }
}
