namespace Varnok;

/// <summary>What somebody brings to a fight today. As long as it is the same, nobody has to try again how one would go.</summary>
readonly record struct Fitness(string Name, int Thunders, int Strength, string Arts, string Element)
{
    /// <summary>He or his friends have to grow by a twentieth before it is worth another try.</summary>
    const float Growth = 20;

    public static Fitness Of(M_PData person) => new(
        person.getName(),
        person.m_uJJ_Idx,
        (int)(Growth * MathF.Log(1 + person.getTeamFT())),
        string.Join(' ', person.m_dicPD_BagWG.Values.SelectMany(arts => arts).Select(art => art.idx + art.lsName).Concat(person.getAryDW().Select(one => one.n))),
        Manage.GI().m_sFengShui);
}
