namespace Varnok;

/// <summary>What the save keeps of the story's days.</summary>
public sealed class DaysSD
{
    /// <summary>Where the draws of every day begin: a day that is lived again after a fall of the program brings the same.</summary>
    public int Seed;

    /// <summary>The last day that is over.</summary>
    public int Lived;

    /// <summary>The words on which a planned day has closed: whoever comes back to its evening reads them again, and no others.</summary>
    public string Evening = "";

    /// <summary>How the last fight of a chapter was won, until everything that is told of it has been read.</summary>
    public string Ending = "";

    /// <summary>The last day on which something kept the player up until late.</summary>
    public int UpLate;

    /// <summary>The player was asked for a plan; whoever wants none isn't asked again.</summary>
    public bool isAsked;

    /// <summary>Sentences that the evenings have told. None of them comes again.</summary>
    public HashSet<string> Told = [];

    /// <summary>The fights of the last day, each by the name that its link carries.</summary>
    public List<MB_RecData> Battles = [];

    /// <summary>What the quarters of the last day brought, by their names: whoever comes back in the evening still sees it.</summary>
    public Dictionary<string, QuarterSD> Quarters = [];

    /// <summary>What every day brought, as long as the story lasts.</summary>
    public OrderedDictionary<int, DayPage> Pages = [];

    /// <summary>How the fight would go that ends the first chapter: whoever comes back reads what he read before.</summary>
    public ShowdownSD? Showdown;

    /// <summary>The seed of somebody's or some hour's part in a day.</summary>
    public int SeedOf(int day, int part) => ThreadRandoms.SeedOf(Seed, day, part);
}

/// <summary>A quarter that is over.</summary>
public sealed class QuarterSD
{
    /// <summary>What it brought, in words.</summary>
    public string gains = "";
    public ArtInPractice? art;
}

/// <summary>A day that can be read again.</summary>
public sealed class DayPage
{
    /// <summary>What became of the plan; empty without one.</summary>
    public string told = "";
    /// <summary>What was said where the player was, and what the others were busy with.</summary>
    public List<string> said = [], heard = [];
}
