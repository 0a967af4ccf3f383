namespace Varnok.Server;

/// <summary>An account that is here, and the line on which it speaks.</summary>
sealed class Player(WS_Login4VerifyC ticket, Line line, int half, int lastTag)
{
    readonly TagWindow tags = new(lastTag);

    /// <summary>What he has shown at the door; it opens the other half as well.</summary>
    public WS_Login4VerifyC Ticket { get; } = ticket;
    public int Account { get; } = ticket.id;
    public Line Line { get; } = line;

    /// <summary>The half of the world he came through, by its number in the table of servers.</summary>
    public int Half { get; } = half;

    /// <summary>The character whom he plays; 0 before he has chosen.</summary>
    public int Character { get; set; }

    public News News { get; } = new(line);

    /// <summary>The last line that he has read in each channel, by whom he played.</summary>
    public Dictionary<(int Character, ChatMode Channel), int> HasRead { get; } = [];

    /// <summary>The fight that he has before his eyes.</summary>
    public string? Sees
    {
        get;
        set => (field, Outcome) = (value, "");
    }

    /// <summary>How that ended, for whoever goes home before he has looked at it; empty while it lasts.</summary>
    public string Outcome { get; set; } = "";

    /// <summary>What a fight has brought, until he has seen its end.</summary>
    public List<WS_Msg> Held { get; } = [];

    /// <summary>He has a fight before his eyes, also one that was fought out before he saw it.</summary>
    public bool IsWatching => Sees != null || Held.Count > 0;

    /// <summary>What he has learned in it: sums that he is told meanwhile leave it out, or he would count it twice.</summary>
    public (double Body, double Cultivation) Unheard
    {
        get
        {
            var lessons = Held.Where(one => one.eTag == ValueMessages.Experience.Code)
                .Select(one => G_Fun.getObFromJosn<WS_FreeFlushJJ_RC>(one.data!)!).ToList();
            return (lessons.Sum(one => one.add_b), lessons.Sum(one => one.add_x));
        }
    }

    /// <summary>
    /// He hears it later. Whoever never looks at the end of a fight is shown out, and finds everything when he comes back.
    /// </summary>
    public void Hold(IEnumerable<WS_Msg> news)
    {
        const int most = 1000;
        Held.AddRange(news);
        if (Held.Count <= most) return;
        Held.Clear();
        Line.Leave();
    }

    /// <summary>
    /// What of some news he hears at once. Whatever is of a kind with something held waits behind it: the newest has the last word.
    /// Only what he learns never waits, for its sums leave out what is unheard.
    /// </summary>
    public List<WS_Msg> Hear(IEnumerable<WS_Msg> news)
    {
        var isLate = news.ToLookup(one => one.eTag != ValueMessages.Experience.Code && Held.Exists(held => held.eTag == one.eTag));
        if (isLate[true].Any()) Hold([.. isLate[true]]);
        return [.. isLate[false]];
    }

    /// <summary>The contest whose board he has before his eyes.</summary>
    public int Contest { get; set; }

    /// <summary>Where he stands, if others may stand there too.</summary>
    public Spot? Spot { get; set; }

    (int Second, int Steps) pace;

    /// <summary>He takes a step: so many has he taken within this second.</summary>
    public int StepsAt(int now) => (pace = (now, pace.Second == now ? pace.Steps + 1 : 1)).Steps;

    /// <summary>Himself as his game saw him last, while he is somebody else in a dungeon.</summary>
    public SaveData? Himself { get; set; }

    /// <summary>What he has practised since he asked last, or before he chose another method.</summary>
    public Practice? Untold { get; set; }

    /// <summary>He knows what practice has brought while he was away. From now on it comes to him by itself.</summary>
    public bool IsGreeted { get; set; }

    /// <summary>The lot of the auction house that he looked at last.</summary>
    public int Lot { get; set; }

    /// <summary>When he last set out for the void summit.</summary>
    public int Climbed { get; set; }

    /// <summary>The highest number that a request of his had.</summary>
    public int LastTag => tags.Highest;

    /// <summary>Is this request a new one? Each number counts once.</summary>
    public bool IsNew(int tag) => tags.Take(tag);
}

/// <summary>A cell of a map that several share.</summary>
/// <param name="Place">The part of the map.</param>
/// <param name="Of">Whose it is: the number of the world or of the sect.</param>
/// <param name="X">Its column.</param>
/// <param name="Y">Its row.</param>
readonly record struct Spot(int Place, int Of, int X, int Y);
