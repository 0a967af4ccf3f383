namespace Varnok;

/// <summary>The rule engine of the yearly life. Each of its files holds one of its tasks.</summary>
public sealed partial class VK_Game
{
    /// <summary>Only persons of this age and older have a part in romance, whatever the tables say.</summary>
    public const int AdultAge = Romance.AdultAge;

    public static VK_Game GI() => Session.Current.Rules;
}

/// <summary>An attribute that drifts from year to year, and its largest step.</summary>
public readonly record struct RoundEndOne(string name, int fix);

/// <summary>What a year has done to one of them.</summary>
readonly record struct Drifted(RoundEndOne Drift, int Change)
{
    internal const string Aptitude = "资质";

    bool IsElement => FiveElements.Of(Drift.name) != null;
    public bool IsAptitude => IsElement || Drift.name.EndsWith(Aptitude, StringComparison.Ordinal);

    /// <summary>The moment of a life that gives a reason for it.</summary>
    public string Moment => Drift.name + (Change > 0 ? "+" : "-");

    /// <summary>With its number; the short form stands behind the word for all aptitudes.</summary>
    public string Full => $"{Drift.name}{(IsElement ? "属性" + Aptitude : "")}{Change:+0;-0}";
    public string Short => $"{Drift.name.Replace(Aptitude, "", StringComparison.Ordinal)}{Change:+0;-0}";
}

/// <summary>A fight that one roll decides: who stands on either side, and where.</summary>
public sealed class VK_Battle(List<M_PData> f_pd, List<M_PData> to_pd, VK_HuoDongOneD? hd_d)
{
    /// <summary>The dungeon, null for duels.</summary>
    public VK_HuoDongOneD? hd_d = hd_d;
    public List<M_PData> to_pd = to_pd;
    public List<M_PData> f_pd = f_pd;
    /// <summary>Name of the place for the texts.</summary>
    public string n = "";

    /// <summary>One against one.</summary>
    public static VK_Battle Duel(M_PData first, M_PData second) => new([first], [second], null);
}

/// <summary>An event's card that still waits for its answer; a game that is closed meanwhile asks again.</summary>
public sealed class OpenEvent
{
    /// <summary>Row of the action table.</summary>
    public string row = "";
    /// <summary>What a quiz asks: whoever looks it up meanwhile isn't asked something else.</summary>
    public string? question;
    public string initiator = "";
    public string receiver = "";
}
