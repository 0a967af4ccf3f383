/*
 * Fills the name index from the loaded table, which AddTo then needs to turn the talents in a
 * person's slots into a bonus.
 */
namespace Varnok;

/// <summary>Talent table (天赋 TianFu).</summary>
public sealed class TianFuData
{
    public TianFuDataD m_oData = new();

    public static TianFuData GI() => Session.Current.Talents;

    public void Init() => Use(Manage.getTable<TianFuDataD>("General/config_tianfu.json"));

    internal void Use(TianFuDataD table)
    {
        m_oData = table;
        foreach (var talent in table.data.Values)
        {
            // A second talent of the same name throws here, as does using the same filled table
            // again.
            table.name_data.Add(talent.name, talent);
            talent.Init();
        }
    }

    public OrderedDictionary<string, TianFuDataOneD> getDic() => m_oData.data;
    public TianFuDataOneD getD(string id) => m_oData.data[id];
    public TianFuDataOneD? getDByName(string name) => m_oData.name_data.GetValueOrDefault(name);

    /// <summary>What the talents in use add to an attribute of a person.</summary>
    public int AddTo(string attribute, M_PData person)
    {
        var talents = person.m_oTF_D.learn_d;
        var sum = 0;
        // A slot whose talent isn't owned or isn't in the table adds nothing. Each talent's share
        // is cut to a whole number first: two giving 1.5 a level at level 3 add 4 + 4 = 8, not 9.
        foreach (var (_, name) in talents.m_oIdxDic)
            if (talents.m_oHaveDic.TryGetValue(name, out var own))
                sum += getDByName(own.name)?.AddTo(attribute, own.lv) ?? 0;
        return sum;
    }
}
