namespace Varnok;

/// <summary>A chore that runs by itself (挂机 GuaJi).</summary>
public sealed class GuaJiTaskOneD
{
    public string id = "", name = "";
    /// <summary>Seconds until it can be done again.</summary>
    public int cd;
    /// <summary>Realm from which on it is offered.</summary>
    public int needIdx;
    /// <summary>Experience between which it pays.</summary>
    public int maxExp, minExp;
    [Names(Named.Gain)] public List<string>? addkey;
    public List<int>? addValue;
    /// <summary>Lines for: done, pays no more, not rested yet.</summary>
    public string complete_t = "", pass_t = "", cd_t = "";
    public int type;

    /// <summary>Before the thunder somebody has no room for what it teaches.</summary>
    public bool IsTooMuchFor(M_PData person) =>
        addkey?[0] is { } gain && gain.EndsWith("经验", StringComparison.Ordinal) && XiuLianManage.Room(gain[..2], person) == 0;
}
