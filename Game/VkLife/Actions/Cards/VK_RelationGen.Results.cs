namespace Varnok;

// Applying the lines of a run, and what two persons are to each other.
public sealed partial class VK_RelationGen
{
    /// <summary>What two persons are who were married once.</summary>
    public const string Divorced = "和离";

    /// <summary>Applies one line to the person it concerns.</summary>
    public void FlushOne(string r_name, int r_num, M_PData f_pd, M_PData to_pd, VK_DoAction_R d_r, SaveData sd)
    {
        var level = r_name.IndexOf('+');
        var baseName = level < 0 ? r_name : r_name[..level];
        ActionKeywords.ResultOf(baseName)?.Invoke(
            new(r_name, baseName, r_num, d_r.isFrom ? f_pd : to_pd, f_pd, to_pd, d_r.isPassDel, sd));
    }

    /// <summary>Changes how much the two like each other.</summary>
    public void AddF(M_PData f_pd, M_PData to_pd, int f, SaveData sd)
    {
        if (f_pd.m_bIsPlayer) VK_Game.KeepFacesApart(to_pd, sd);
        f_pd.m_oRelation_D.AddF(to_pd.getName(), f, sd);
        to_pd.m_oRelation_D.AddF(f_pd.getName(), f, sd);
    }

    /// <summary>Makes the two something to each other. Nobody under age marries.</summary>
    public void SetRelation(M_PData pd1, M_PData pd2, string r, SaveData sd)
    {
        var isMarriage = r == "夫妻";
        if (isMarriage && !Romance.IsAllowed(pd1, pd2)) return;
        var isCouple = isMarriage || r == Divorced;
        pd1.m_oRelation_D.SetRelation(pd2.getName(), r, isCouple ? SideOf(pd1) : 1, sd);
        pd2.m_oRelation_D.SetRelation(pd1.getName(), r, isCouple ? SideOf(pd2) : 2, sd);
        if (isMarriage && pd1.m_bIsPlayer != pd2.m_bIsPlayer) LifeSum.Marry(sd, (pd1.m_bIsPlayer ? pd2 : pd1).getName());
    }

    static int SideOf(M_PData spouse) => spouse.isFeMale ? 1 : 2;

    /// <summary>The two part, and stay known to each other: half of the friendship outlives the marriage.</summary>
    public void Divorce(M_PData pd1, M_PData pd2, SaveData sd)
    {
        SetRelation(pd1, pd2, Divorced, sd);
        foreach (var (one, other) in ((M_PData, M_PData)[])[(pd1, pd2), (pd2, pd1)])
            one.m_oRelation_D.getD(other.getName(), sd, true)!.friend /= 2;
        LifeSum.Part(sd, (pd1.m_bIsPlayer ? pd2 : pd1).getName());
    }

    /// <summary>The two forget each other.</summary>
    public void RemoveRel(M_PData pd1, M_PData pd2)
    {
        pd1.m_oRelation_D.Remove(pd2.getName());
        pd2.m_oRelation_D.Remove(pd1.getName());
    }

    /// <summary>Gives the player of a new world a master (师父).</summary>
    public void GenRel(SaveData sd)
    {
        var masters = getListPD(sd, isHavePlayer: false);
        masters.RemoveAll(person => VK_Job.GI().Row(person.m_oJob)?.un_shitu == true);
        if (G_Fun.getListRand(masters) is not { } master) return;
        AddF(sd.m_oPlayer!, master, Manage.Next(20, 100), sd);
        SetRelation(sd.m_oPlayer!, master, "师徒", sd);
    }
}
