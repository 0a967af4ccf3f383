namespace Varnok.Tools;

/// <summary>What is left of a played story for whoever writes and balances it.</summary>
public sealed class StorySummary
{
    /// <summary>Begins the mark of a passed trial.</summary>
    public const string Trial = "幻境_";

    string? choice;
    StoryGain before;

    public required int Seed { get; init; }
    public required string Way { get; init; }
    /// <summary>What the hero had on the morning of each day, and how much he had seen of the story by then.</summary>
    public SortedDictionary<int, (StoryGain Hero, int Seen)> Mornings { get; } = [];
    /// <summary>The nodes that this player came to, by map and id.</summary>
    public IReadOnlySet<(string Map, string Id)> Nodes { get; set; } = new HashSet<(string, string)>();
    /// <summary>How many answers were given at each place.</summary>
    public Dictionary<(string Map, string Place), int> Places { get; } = [];
    public Profits<StoryGain> Choices { get; } = new();
    /// <summary>What the land remembers of the hero at the end, the trials he passed included.</summary>
    public IReadOnlyList<string> Remembered { get; set; } = [];
    /// <summary>What each hand would have made of his important fights, by the opponent and the day.</summary>
    public List<(string Fight, double[] Won)> Fights { get; } = [];
    public int LastDay { get; set; }
    /// <summary>The painting of the last page; empty when the story still goes on.</summary>
    public string Ending { get; set; } = "";
    public TimeSpan Took { get; set; }
    public PlayProblem? Problem { get; set; }

    /// <summary>An answer is about to be given; what the one before brought is known by now.</summary>
    public void Note(string person, string answer)
    {
        End();
        (choice, before) = ($"{person}: {answer}", StoryGain.Now);
        var place = (StoryHands.Map.MapName, StoryHands.Map.getNowKuang().m_sName);
        Places[place] = Places.GetValueOrDefault(place) + 1;
    }

    /// <summary>A fight begins. Those count for which the tale has two ends.</summary>
    public void Note(MB_InitAction fight)
    {
        if (Manage.GI().m_oShowCharacterBattleData is not { } opponent || opponent.m_oData?.battleEndTo == null && Manage.GI().m_sBattleType != "被攻击") return;
        string when = Manage.GI().m_sBattleType switch
        {
            "被攻击" => $" {StoryHands.Today}",
            "进攻据点" => $" year {StoryHands.Today / 360}",
            _ => "",
        };
        Fights.Add(($"{opponent.m_oData?.id} {opponent.name}{when}", FightTries.Of(fight.getRecData())));
    }

    public void End()
    {
        if (choice != null) Choices.Add(choice, StoryGain.Now - before);
        choice = null;
    }
}
