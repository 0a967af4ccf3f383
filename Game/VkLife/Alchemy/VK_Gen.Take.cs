namespace Varnok;

public sealed partial class VK_Gen
{
    /// <summary>Takes the cost of one unit out of the protagonist's pool and notes what each element gave.</summary>
    public void Gen(string n, SaveData sd, int id, Dictionary<string, int> sub_dic)
    {
        if (!m_oData.name_data.TryGetValue(n, out var recipe)) return;
        var person = sd.m_oPlayer!;
        foreach (var element in FiveElements.Each)
            if (recipe[element] is not 0 and var cost && PoolEffect(person, element) >= 1)
                sub_dic[element.Name()] = person.m_oLC_D.SubD(element.Name(), cost);
    }
}
