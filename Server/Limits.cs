namespace Varnok.Server;

/// <summary>How often somebody has done what has a limit.</summary>
sealed class Limits(Rules rules)
{
    /// <summary>Who has done something since he was told how often he did it.</summary>
    readonly HashSet<int> untold = [];

    /// <summary>What somebody was told last, and on which day.</summary>
    readonly Dictionary<(int Who, string What), int> heard = [];

    /// <summary>What time alone changes for somebody, as he was told last: which stone knows him, and whether his herbs are ripe.</summary>
    readonly Dictionary<int, (int Season, bool HasHerbs)> grown = [];

    /// <summary>He hears it for the first time today. Whoever hears it again knows already what to do.</summary>
    public bool IsNews(Character who, string what)
    {
        bool isNews = heard.GetValueOrDefault((who.Id, what)) != rules.Clock.Today;
        heard[(who.Id, what)] = rules.Clock.Today;
        return isNews;
    }

    public int Today(Character who, string what) => Count(who.Id, what, rules.Clock.Today);

    public int Ever(Character who, string what) => Count(who.Id, what, 0);

    /// <summary>Counts once more, for today.</summary>
    public void Use(Character who, string what, int times = 1)
    {
        if (Today(who, what) == 0)
            rules.Data.Change($"DELETE FROM daily WHERE c = {who.Id} AND key = {what} AND day > 0 AND day < {rules.Clock.Today - 1}"); // some prices follow from yesterday
        Add(who, what, rules.Clock.Today, times);
        untold.Add(who.Id);
    }

    /// <summary>Uses what was paid for today, or yesterday and not used since. False when nothing is left.</summary>
    public bool Redeem(Character who, string paid, string used)
    {
        int today = rules.Clock.Today;
        if (Today(who, paid) > Today(who, used)) Use(who, used);
        else if (Count(who.Id, paid, today - 1) > Count(who.Id, used, today - 1)) Add(who, used, today - 1);
        else return false;
        return true;
    }

    /// <summary>Counts once more, for life.</summary>
    public void UseUp(Character who, string what, int times = 1)
    {
        Add(who, what, 0, times);
        untold.Add(who.Id);
    }

    /// <summary>An heir has still before him what one does once in a life, and whom one meets, unless he did it where he grew up.</summary>
    public void Succeed(Character heir, int grownUpAs = 0)
    {
        rules.Data.Change($"""
            DELETE FROM daily WHERE c = {heir.Id} AND day = 0
              AND (key IN ({DoneToday.Appraised}, {DoneToday.PointsReset}, {DoneToday.TookSide}, {LifeEncounters.WalkedAlone}) OR key LIKE {LifeFamily.Met + "%"})
            """);
        rules.Data.Change($"UPDATE daily SET c = {heir.Id} WHERE c = {grownUpAs} AND day = 0 AND key = {DoneToday.TookSide}");
        Renew(heir.Id);
    }

    /// <summary>Somebody new in his family has done nothing yet, whatever was counted for one who was called so and has gone.</summary>
    public void ForgetNamesake(Character who, string name) =>
        rules.Data.Change($"DELETE FROM daily WHERE c = {who.Id} AND day = 0 AND key LIKE {"% " + name}");

    /// <summary>Tells him what he has done today, if that has changed: his game shows what is over.</summary>
    public void Tell(Call call, Character who, bool isAsked = false)
    {
        if ((!untold.Remove(who.Id) && !isAsked) || !call.IsPlayed(who)) return;
        var counts = rules.Data.All(
            $"SELECT key, n FROM daily WHERE c = {who.Id} AND day = {rules.Clock.Today}", row => (Key: row.GetString(0), Times: row.GetInt32(1)));
        var told = counts.ToDictionary(one => one.Key, one => one.Times);
        if (who.Kind == SaveDataE.YueKa_Son && rules.Homes.ParentOf(who.Account) is var house)
        {
            foreach (string gift in (string[])[DoneToday.SignIn, DoneToday.Feast]) told[gift] = Count(house, gift, rules.Clock.Today); // whoever of the family came for it
            if (Ever(who, DoneToday.Relative) == 0 && rules.Characters.Find(house) is { } elder)
                (told[DoneToday.Elder], told[DoneToday.EldersThunders]) = ((int)rules.Homes.AsLeft(elder).XiuZhenExp, elder.Person.m_uJJ_Idx);
        }
        if (Ever(who, DoneToday.Search) > 0) told[DoneToday.HasSearched] = 1;
        foreach (string once in DoneToday.OnceInALife.Where(once => Ever(who, once) > 0)) told[once] = 1;
        foreach (string art in rules.Data.All($"SELECT key FROM daily WHERE c = {who.Id} AND day = 0 AND key LIKE {DoneToday.LedOn + "%"}", row => row.GetString(0))) told[art] = 1;
        foreach (var (night, year) in rules.Data.All($"SELECT key, n FROM daily WHERE c = {who.Id} AND day = 0 AND key LIKE {DoneToday.Night + "%"}", row => (row.GetString(0), row.GetInt32(1)))) told[night] = year;
        foreach (int part in rules.Data.All($"SELECT fb FROM journey WHERE c = {who.Id} AND cleared = 1", row => row.GetInt32(0)))
            if (FuBenD_Ma.GI().getD4ID($"{part}") is { } journey && (journey.isPD_FB() || journey.IsSwept)) told[DoneToday.Lived(part)] = 1;
        foreach (int friend in rules.Friends.GivenAllBooks(who)) told[DoneToday.AllBooksTo(friend)] = 1;
        if (rules.Sects.Of(who) > 0) told[DoneToday.InSect] = 1;
        if (rules.Sects.IsLedBy(who)) told[DoneToday.LedSect] = 1;
        if (rules.Sects.IsPeaceful(who)) told[DoneToday.PeacefulSect] = 1;
        if (rules.Sects.CanGrow(who)) told[DoneToday.SectCanGrow] = 1;
        (told[DoneToday.Season], bool hasHerbs) = grown[who.Id] = GrownOf(who);
        if (hasHerbs) told[DoneToday.RipeHerbs] = 1;
        foreach (int board in rules.Contests.EnteredBy(who)) told[DoneToday.Entry(board)] = 1;
        if (rules.Contests.HasWon(who)) told[DoneToday.Won] = 1;
        if (rules.Bedroom.FullJourneyOf(who) != null) told[DoneToday.FullBag] = 1;
        var (ripe, isFree) = rules.Encounters.LotsOf(who);
        if (isFree) told[DoneToday.FreeLots] = 1;
        if (ripe > 0) told[DoneToday.RipeLots] = ripe;
        var herbs = rules.Garden.HerbsOf(who);
        if (herbs.Count > 0) told[DoneToday.Grows] = herbs.Count;
        foreach (string herb in herbs) told[DoneToday.Growing(herb)] = 1;
        call.Tell(who.Account, DeedMessages.Today, new()
        {
            dic = told,
            until = rules.Clock.Midnight,
            day = rules.Clock.Today,
            ChatTime = rules.Chat.Left(who),
            m_sFengShui = rules.Clock.FengShui,
        });
    }

    /// <summary>
    /// Whoever has lived here for long enough while he plays hears that another stone knows him, or that his herbs are ripe: he needn't
    /// wait until midnight.
    /// </summary>
    public void TellGrown(Call call, Character who)
    {
        if (grown.TryGetValue(who.Id, out var told) && told != GrownOf(who)) Tell(call, who, isAsked: true);
    }

    (int Season, bool HasHerbs) GrownOf(Character who) => (rules.Contests.SeasonOf(who)?.idx ?? 0, rules.Garden.IsRipe(who));

    /// <summary>Something else has changed of what he is told: he hears it with his next deed, or a moment later.</summary>
    public void Renew(int who) => untold.Add(who);

    int Count(int who, string what, int day) =>
        rules.Data.Number($"SELECT n FROM daily WHERE c = {who} AND day = {day} AND key = {what}");

    void Add(Character who, string what, int day, int times = 1) =>
        rules.Data.Change(
            $"INSERT INTO daily (c, day, key, n) VALUES ({who.Id}, {day}, {what}, {times}) ON CONFLICT DO UPDATE SET n = n + {times}");
}
