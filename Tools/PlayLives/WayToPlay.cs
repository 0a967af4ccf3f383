namespace Varnok.Tools;

/// <summary>Somebody's habits: what he does in a year before he presses 下一年.</summary>
public abstract class WayToPlay(LifeHands hands)
{
    protected LifeHands Hands { get; } = hands;

    /// <summary>What each thing he did brought him.</summary>
    public Profits<Belongings> Profits { get; } = new();

    public abstract void Year();

    /// <summary>Names of the ways and what makes them.</summary>
    public static readonly OrderedDictionary<string, Func<LifeHands, WayToPlay>> All = new()
    {
        ["lazy"] = hands => new LazyWay(hands),
        ["good"] = hands => new GoodWay(hands),
        ["random"] = hands => new RandomWay(hands),
        ["auto"] = hands => new AutoWay(hands),
        ["warm"] = hands => new WarmWay(hands),
    };

    /// <summary>Friendship from which a proposal has a chance.</summary>
    protected const int CloseEnough = 80;

    /// <summary>Everybody the protagonist knows who is still there.</summary>
    protected List<PD_Relation_OneD> Known() =>
        [.. Hands.Player.m_oRelation_D.dic.Values.Where(one => Hands.Save.m_dicPD.ContainsKey(one.n))];

    protected bool IsOtherSex(string name) => Hands.Save.m_dicPD[name].isFeMale != Hands.Player.isFeMale;

    /// <summary>Does something and keeps in mind what it brought.</summary>
    protected void Do(string activity, Action what)
    {
        var before = Belongings.Of(Hands.Player);
        what();
        Profits.Add(activity, Belongings.Of(Hands.Player) - before);
    }
}
