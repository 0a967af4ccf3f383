namespace Varnok;

/// <summary>A companion in somebody's party (队伍 DuiWu).</summary>
public sealed class PDDuiWuData
{
    /// <summary>Name of the companion; empty when only the id names him.</summary>
    public string n = "";
    public int idx;
    /// <summary>Id of the companion; -1 when only the name names him.</summary>
    public int id;

    public PDDuiWuData() { }

    public PDDuiWuData(int idx, int id, string n) => (this.idx, this.id, this.n) = (idx, id, n);

    public M_PData? getPD() => string.IsNullOrEmpty(n)
        ? ManagePerson.GI().getPDByID(id.ToString())
        : ManagePerson.GI().getPDByName(n, isCheckSon: true);
}
