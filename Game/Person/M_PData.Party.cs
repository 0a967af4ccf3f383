/*
 * Keeps a person's party as an ordered map from slot key to member.
 */
namespace Varnok;

public sealed partial class M_PData
{
    public OrderedDictionary<string, PDDuiWuData> getDW() => m_dicPD_DW;
    public List<PDDuiWuData> getAryDW() => [.. m_dicPD_DW.Values];
    public void clearDW() => m_dicPD_DW.Clear();

    /// <summary>A fresh person leads a party of one: himself.</summary>
    public void initDW() => AddDW("1", id, "");

    /// <summary>
    /// Throws when idx is no integer or is already taken.
    /// </summary>
    public void AddDW(string idx, int id, string n) => m_dicPD_DW.Add(idx, new PDDuiWuData(int.Parse(idx), id, n));

    public void subDW(string idx) => m_dicPD_DW.Remove(idx);

    public void SubDW(int id, string n)
    {
        foreach (var (key, one) in m_dicPD_DW)
        {
            // A match on name or id is enough; returning right after the removal avoids
            // enumerating a changed map.
            if (one.n != n && one.id != id) continue;
            subDW(key);
            return;
        }
        G_Fun.Print("SubDW Error " + id);
    }
}
