namespace Varnok;

public sealed partial class VK_Gen
{
    /// <summary>Takes the cost of one unit out of a person's pool and notes what each element gave.</summary>
    public void Gen(string n, M_PData person, Dictionary<string, int> sub_dic)
    {
        if (!m_oData.name_data.TryGetValue(n, out var recipe)) return;
        foreach (var element in FiveElements.Each)
            if (recipe[element] is not 0 and var cost && PoolEffect(person, element) >= 1)
                sub_dic[element.Name()] = person.m_oLC_D.SubD(element.Name(), cost);
    }
}
