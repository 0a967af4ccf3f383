namespace Varnok.Tools;

/// <summary>Goes every way on which answers lead that look ready. Each way begins with the same game.</summary>
/// <param name="state">How the player is.</param>
/// <param name="standpoints">The same map at several moments: what was tapped at one of them isn't tapped again at the next.</param>
sealed class Explorer(State state, IEnumerable<Standpoint> standpoints)
{
    const int Furthest = 7, LongestWayHome = 12;

    /// <summary>One tap on a way.</summary>
    /// <param name="Place">Where it stood: whoever comes to the shared world anew has a family and guests with other names.</param>
    readonly record struct Tapped(string Told, int Place);

    readonly HashSet<string> seen = [];
    Standpoint from = null!;
    Session game = null!;
    Window? home;
    string beginning = "";

    /// <summary>How many answers he has tapped.</summary>
    public int Taps { get; private set; }

    /// <summary>Which of them were refused, in which state, and why.</summary>
    public List<(string Way, string State, string Why)> Refused { get; } = [];

    public void GoEverywhere()
    {
        foreach (var standpoint in standpoints)
        {
            from = standpoint;
            Begin();
            Stack<Tapped[]> ways = new([[]]);
            while (ways.TryPop(out var way))
                try { foreach (var next in Follow(way)) ways.Push([.. way, next]); }
                catch (Exception problem) when (problem is not OutOfMemoryException) { throw PlayProblem.At(Describe(way), problem); }
            game.Dispose();
        }
    }

    /// <summary>Goes one way. Answers what can be tapped at its end; nothing when that ends in a refusal, or on the map.</summary>
    List<Tapped> Follow(Tapped[] way)
    {
        if (!IsAsBefore()) Begin();
        string refusal = "";
        game.Ui.Refused = why => refusal = why;
        var asked = home;
        for (int i = 0; i < way.Length; i++)
        {
            (refusal, asked) = ("", game.Stage.Top);
            if (Find(i, way[i]) is not { } tap) return []; // it was offered once only
            tap();
            Read();
            if (!IsHere) return [];
        }
        Taps++;
        if (refusal.Length > 0)
        {
            if (IsFault(asked, refusal)) Refused.Add((Describe(way), state.Name, refusal));
            return [];
        }
        if (way.Length == Furthest || way.Length > 1 && game.Stage.Top == home) return [];
        string where = way.Length == 1 ? way[0].Told : TitleOf(game.Stage.Top);
        return [.. Offered(way.Length).Select((choice, place) => new Tapped(choice.Told, place)).Where(next => way.Length == 0 || seen.Add(where + next.Told))];
    }

    /// <summary>
    /// A page may ask for something before its buttons work, what somebody writes may be wrong, and whoever has a will of his own may say no.
    /// </summary>
    static bool IsFault(Window? asked, string refusal) =>
        asked is CharacterWin { m_oInput.IsShown: false } or SimpleSelWin or ConfirmWin && !refusal.Contains('“', StringComparison.Ordinal);

    /// <summary>On a map he first chooses where to go.</summary>
    IEnumerable<Choice> Offered(int taps) => taps == 0 && home is ExploreManage map ? Choice.Places(map) : Choice.In(game.Stage.Top);

    /// <summary>The same as before, or whoever stands on the map of a shared world in his place.</summary>
    Action? Find(int taps, Tapped wanted)
    {
        var offered = Offered(taps).ToList();
        int at = offered.FindIndex(choice => choice.Told == wanted.Told);
        if (at < 0 && KV.isAbove && taps == 1 && game.Stage.Top == home) at = wanted.Place;
        return at >= 0 && at < offered.Count ? offered[at].Tap : null;
    }

    static string TitleOf(Window? window) => window switch
    {
        CharacterWin card => card.getCharacterName() + card.getMCA_OneD()?.id,
        SimpleSelWin list => list.m_oTitle.Text,
        ConfirmWin question => question.m_oTitleL.Text,
        _ => window?.GetType().Name ?? "",
    };

    string Describe(Tapped[] way) => $"{from.Name}: {string.Join(" > ", way.Select(tap => tap.Told))}";

    void Begin()
    {
        game = from.Open(state);
        Settle();
        (home, beginning) = (game.Stage.Top, Belongings);
    }

    /// <summary>He didn't go through the door of another game.</summary>
    bool IsHere => Session.IsOpen && Session.Current == game;

    /// <summary>Waits for what comes of a tap, and reads it.</summary>
    void Read()
    {
        Settle();
        while (game.Stage.Top is CharacterWin { IsReply: true, IsLeaving: false })
        {
            game.Stage.TapGround();
            Settle();
        }
    }

    /// <summary>Steps until nothing moves any more, here or elsewhere.</summary>
    void Settle()
    {
        game.Stage.Settle();
        if (IsHere) from.Wait(game);
    }

    /// <summary>Closes what is open. True when nothing has come of the last taps, and he is back where he was.</summary>
    bool IsAsBefore()
    {
        for (int i = 0; i < LongestWayHome && IsHere && game.Stage.Top is { } top && top != home; i++)
        {
            game.Stage.PressEscape();
            game.Stage.Settle();
            if (game.Stage.Top == top) game.Stage.TapGround();
            game.Stage.Settle();
        }
        return IsHere && game.Stage.Top == home && Belongings == beginning;
    }

    /// <summary>What the player is, owns and remembers, and what he has done this year.</summary>
    static string Belongings
    {
        get
        {
            var save = ManageSave.GI().getSaveData();
            return G_Fun.getObToJosn(new object?[] { save.m_oPlayer, save.m_listFuBenCondi, save.m_oDicRoundA_Time, TimeManage.Today, Manage.GI().m_uChapterPart });
        }
    }
}
