namespace Varnok;

public sealed partial class M_PData
{
    public OrderedDictionary<string, PDDuiWuData> getDW() => m_dicPD_DW;
    public List<PDDuiWuData> getAryDW() => [.. m_dicPD_DW.Values];
    public void clearDW() => m_dicPD_DW.Clear();

    /// <summary>A fresh person leads a party of one: himself.</summary>
    public void initDW() => AddDW("1", id, "");

    /// <summary>Adds a companion on the next free place; refuses and says why when there is none, or when he is there already.</summary>
    public bool AddDW(int id, bool CheckHave, string n)
    {
        const int most = 2;
        bool isThere = CheckHave && m_dicPD_DW.Values.Any(one => one.id != -1 && one.id == id || one.n == n);
        if (m_dicPD_DW.Count > most || isThere)
        {
            UIManage.GI().Refuse(isThere ? "队友已存在该人物" : "队伍人数已超出上限");
            return false;
        }
        AddDW(m_dicPD_DW.ContainsKey("0") ? "1" : "0", id, n);
        return true;
    }

    /// <summary>Adds a companion. The save remembers him from now on, also after he has left.</summary>
    public void AddDW(string idx, int id, string n)
    {
        if (n.Length > 0 && ManageSave.GI().Playing is { } save)
        {
            if (!save.m_dicPD_SD.ContainsKey(n) && ManagePerson.GI().getPDByName(n) is { } person) save.m_dicPD_SD[n] = PD_SD.CreatePD_MPD(person);
            save.m_dicPD_SD.GetValueOrDefault(n)?.initWG();
        }
        m_dicPD_DW.Add(idx, new PDDuiWuData(int.Parse(idx), id, n));
    }

    public void subDW(string idx) => m_dicPD_DW.Remove(idx);

    public void SubDW(int id, string n)
    {
        foreach (var (key, one) in m_dicPD_DW)
        {
            if (one.n != n && one.id != id) continue;
            subDW(key);
            return;
        }
        G_Fun.Print("SubDW Error " + id);
    }
}
