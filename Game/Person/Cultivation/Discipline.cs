namespace Varnok;

/// <summary>One of the two ways to grow: cultivation, or tempering the body.</summary>
/// <param name="name">修真 or 炼体.</param>
/// <param name="art">The kind of art by which it is practised.</param>
public sealed class Discipline(string name, string art, JJEnum kind)
{
    public static readonly Discipline Cultivation = new("修真", "心法", JJEnum.修真), Body = new("炼体", "内功", JJEnum.炼体);

    public string Name => name;
    public string Art => art;
    public JJEnum Kind => kind;
    /// <summary>How tables call what one has learned of it, and what its pills raise.</summary>
    public string Experience { get; } = name + "经验";
    public string Pace { get; } = name + "速度";
    public bool IsBody => this == Body;

    /// <summary>By its name or its kind of art; whatever isn't cultivation tempers the body.</summary>
    public static Discipline Of(string? word) => word is "心法" or "修真" ? Cultivation : Body;
    public static Discipline Of(JJEnum kind) => kind == JJEnum.修真 ? Cultivation : Body;

    public double ExperienceOf(M_PData person) => IsBody ? person.BodyExp : person.XiuZhenExp;
    public int AptitudeOf(M_PData person) => IsBody ? person.m_uB_ZhiZi : person.m_uX_ZhiZi;
    public float RateOf(BR_BaseAction art) => IsBody ? art.m_fLianTiRate : art.m_fXiuZhenRate;

    public void Teach(M_PData person, double more)
    {
        if (IsBody) person.AddBodyExp(more);
        else person.AddXiuZhenExp(more);
    }
}
