namespace Varnok;

public sealed partial class M_PData
{
    public const int MostCompanions = 2;

    public OrderedDictionary<string, PDDuiWuData> getDW() => m_dicPD_DW;
    public List<PDDuiWuData> getAryDW() => [.. m_dicPD_DW.Values];

    /// <summary>Who goes with him; he himself is none of them.</summary>
    public IEnumerable<M_PData> Companions =>
        m_dicPD_DW.Values.Select(one => one.getPD()).OfType<M_PData>().Where(person => person.getName() != getName());

    public void clearDW() => m_dicPD_DW.Clear();

    /// <summary>A fresh person leads a party of one: himself.</summary>
    public void initDW() => AddDW("1", id, "");

    /// <summary>The same, and the player is told why it can't be.</summary>
    public bool AddDW(int id, bool CheckHave, string n) => UIManage.GI().Accept(TakeAlong(n, id, CheckHave));

    /// <summary>A companion comes along on the next free place.</summary>
    public Refusal? TakeAlong(string n, int id = -1, bool CheckHave = true)
    {
        bool isThere = CheckHave && m_dicPD_DW.Values.Any(one => one.id != -1 && one.id == id || one.n == n);
        if (isThere) return "队友已存在该人物";
        if (m_dicPD_DW.Count >= MostCompanions) return "队伍人数已超出上限";
        AddDW(m_dicPD_DW.ContainsKey("0") ? "1" : "0", id, n);
        return null;
    }

    /// <summary>Adds a companion. The save remembers him from now on, also after he has left.</summary>
    public void AddDW(string idx, int id, string n)
    {
        if (n.Length > 0 && ManageSave.GI().Playing is { } save)
        {
            if (!save.m_dicPD_SD.ContainsKey(n) && ManagePerson.GI().getPDByName(n) is { } person)
                save.m_dicPD_SD[n] = G_Fun.Copy(PD_SD.CreatePD_MPD(person)); // what he learns with one player is his alone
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
