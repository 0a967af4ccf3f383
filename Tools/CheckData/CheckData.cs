/*
 * Runs a list of check functions over one TableSet and gathers what they yield as TableProblem
 * entries. Run picks the folders, opens a session, reads the tables and passes them to Problems;
 * when that finds nothing, StartOfTheGame starts the game on the same folder as a last test.
 * ProblemsOfMap takes the shorter way, with just the checks in ofMaps. Both lists go through
 * Findings, which keeps one failing check from stopping the others. Static fields are filled in
 * the order of their text, so ofMaps has to stay above checks, which spreads it into itself.
 */
namespace Varnok.Tools;

/// <summary>Reads every table the way the game does and tells all that is wrong with them at once.</summary>
public static class CheckData
{
    /// <summary>What holds for every map that can be entered, also while somebody still draws on it.</summary>
    static readonly Func<TableSet, IEnumerable<TableProblem>>[] ofMaps =
    [
        FormChecks.UnknownFields, FormChecks.KeysAreIds, FormChecks.ListsGoTogether, ReferenceChecks.NamesLeadSomewhere,
        TextChecks.Markup, CardChecks.WordsAreKnown, CardChecks.WordsAreServed, RomanceChecks.NobodyIsTooYoung,
        MapChecks.CellsCanBeRead, MapChecks.WaysLeadToPlaces, MapChecks.EverybodyStandsSomewhere, MapChecks.NobodyAsksAfterTheEnd,
        StoryChecks.AnswersLeadSomewhere, StoryChecks.EveryNodeIsReached, StoryChecks.ConditionsCanHold, StoryChecks.RomanceIsForGrownUps,
    ];

    /// <summary>Each check is one small function; a new one is one more line here.</summary>
    static readonly Func<TableSet, IEnumerable<TableProblem>>[] checks =
    [
        .. ofMaps, FormChecks.NamesAreUnique, TextChecks.Lengths,
        RealmChecks.Realms, RealmChecks.CapsHaveTheirPill, RealmChecks.Aptitudes, RealmChecks.ArtLevels,
        ItemChecks.AskedItemsExist, ItemChecks.TypesAreKnown, ItemChecks.NoClashWithDerivedNames,
        ItemChecks.NamesFitIntoBags, ItemChecks.MaterialsAreHandedOver, ItemChecks.PillsDoSomething,
        ItemChecks.EveryRealmHasItsPills, ItemChecks.Gear, ItemChecks.Sets, ItemChecks.ValuesBelongToItems,
        GoodsChecks.SellersSell, GoodsChecks.FindsLieSomewhere, GoodsChecks.UsesBringSomething, GoodsChecks.GoodsAreDescribed, GoodsChecks.GearCanBeForged, GoodsChecks.SetsCome,
        ArtChecks.BooksTeachTheirArt, ArtChecks.EveryRealmHasItsArts, ArtChecks.InnerArtsHaveBonuses, ArtChecks.InnerArtsArePractised, ArtChecks.BuffsHaveTheirKind,
        PersonChecks.OnePlayer, PersonChecks.TribulationsHaveTheirOpponent, LookChecks.StagedFightsExist,
        TraitChecks.TalentsRaiseSomething, TraitChecks.EveryStanceHasItsName, TraitChecks.Children,
        AboveChecks.EncountersCome, AboveChecks.MoreOfEncounters, AboveChecks.ShelvesSell, AboveChecks.TalkHasItsSpeakers,
        AboveChecks.GiftsStrengthen, AboveChecks.JourneysHaveTheirGuide, AboveChecks.JourneysHaveTheirGuard, AboveChecks.ChoresEnd,
        AboveChecks.SeasonsFollow, AboveChecks.SectsCanTeach, AboveChecks.SkillsAreShown,
        PlaceChecks.MenuLeadsSomewhere, PlaceChecks.DungeonsAreComplete, PlaceChecks.DrinksHaveTheirEvents,
        PlaceChecks.Jobs, PlaceChecks.RelationKinds,
        PictureChecks.PortraitsExist, LookChecks.FacesExist, LookChecks.ActivitiesHaveTheirLook,
        CardChecks.TitlesKeepTheirAnswers,
        QuizChecks.Answers, QuizChecks.QuestionsAreAsked, QuizChecks.QuestionsComeOnce, QuizChecks.EverySetIsAsked,
        ActionChecks.ButtonsLeadSomewhere, ActionChecks.PricesAreTaken, ActionChecks.ThePoorCanAnswer, ActionChecks.EveryRowIsReached, ActionChecks.WordsAreKnown, ActionChecks.PlaceholdersAreKnown,
        ActionChecks.TargetsExist, ActionChecks.CardsShowSomething, ActionChecks.RowsCanWork, ActionChecks.ChanceLeadsOut, ActionChecks.RomanceIsForGrownUps,
        YearChecks.EventsComeOnce, YearChecks.DatesCome, YearChecks.NothingComesTooLate, YearChecks.GroupsAreAskedFor, YearChecks.AnswersBearTheTitle, YearChecks.EverybodyMayDie, MomentChecks.MomentsCanBeTold,
        ClaimChecks.SpousesAreMarried, ClaimChecks.PositionsAreHeld, ClaimChecks.LongAgoIsLongAgo,
        MapChecks.PlacesCanBeReached, MapChecks.PeopleStayPeople, MapChecks.Cities,
        MenuChecks.EverybodyIsGreeted, MenuChecks.EveryMenuHasItsTime, MenuChecks.EveryPlainMenuHasItsFriends, MenuChecks.ShortagesAreTold, MenuChecks.ShortagesNameThePrice, MenuChecks.TemplatesAreWhole, MenuChecks.NumbersAreFree,
        StoryChecks.MovesMoveSomebody, StoryChecks.WalksEndSomewhere, StoryChecks.FightersExist, StoryChecks.DatesAreTurns,
        StoryChecks.NobodyReadsTags, StoryChecks.DaysCanBegin, StoryChecks.StepsCanBeTold, StoryChecks.StepsHaveTheirTime, StoryChecks.StepsCanBeDone,
        ScheduleChecks.KeysAreKnown, ScheduleChecks.EveryQuarterOffersSomething, ScheduleChecks.EveryEveningHasItsWords,
        ScheduleChecks.AmountsCanBeRead, ScheduleChecks.KeysHaveAmounts, ScheduleChecks.CostsAreTaken, ScheduleChecks.HoursStrike,
        ScheduleChecks.EventsAreWritten, ScheduleChecks.RumoursGoRound, ScheduleChecks.OpponentsExist, ScheduleChecks.MarketGoodsExist,
        TaleChecks.WaysLeadOn, TaleChecks.QuestionsHaveAnswers, TaleChecks.EveryEndIsTold, TaleChecks.FightersExist, TaleChecks.RewardsExist,
    ];

    public const string Help = "reads all tables and lists what is wrong with them: check-data [FOLDER], or check-data --own FOLDER for a map that somebody drew";

    /// <summary>
    /// The result is the exit code: 0 when nothing was found, 1 when there are findings, 2 when
    /// Refuse stopped the run before any check.
    /// </summary>
    public static int Run(string[] args)
    {
        // The pattern fits exactly two arguments, the first being --own. So "--own drawn" sets own
        // to "drawn" and leaves folder at the Data folder beside the program, while a single
        // argument "tables" becomes folder itself. Any other number of arguments falls back to
        // Data as well.
        string? own = args is ["--own", var drawn] ? drawn : null;
        string folder = own == null && args is [var given] ? given : Path.Combine(AppContext.BaseDirectory, "Data");
        if (!Directory.Exists(own ?? folder)) return Refuse($"There is no folder {own ?? folder}.");
        // It has to be open before the checks run, because some of them, such as
        // CardChecks.WordsAreKnown, take their keywords from Session.Current. The using keeps it
        // open until Run returns.
        using var session = Session.Open(); // persons are counted in the game they belong to
        var tables = TableSet.Read(folder, own);
        // The folder may exist and still hold no map. Without this test the run would go on and
        // report on the other tables alone, as if the drawn map had been looked at.
        if (own != null && !tables.Maps.Any(map => map.IsOwn)) return Refuse($"No map lies in {own}. The editor puts its tables into the folder tables, beside save.");
        var problems = Problems(tables);
        // The start is tried when the checks are content, so a broken row is told once by its
        // check and not again by whatever trips over it while the game starts.
        if (problems.Count == 0) problems = StartOfTheGame(folder, tables);
        foreach (var problem in problems) Console.WriteLine(problem);
        Console.WriteLine(problems.Count == 0 ? "The tables are in order." : $"{problems.Count} findings.");
        return problems.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// The reason goes to the error stream, apart from the findings, which Run writes to standard
    /// output.
    /// </summary>
    static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        return 2;
    }

    /// <summary>All that is wrong with them. While a file can't be read, whatever names something in it would seem wrong, too: only the file is named.</summary>
    public static IReadOnlyList<TableProblem> Problems(TableSet tables) =>
        tables.Unreadable.Where(problem => problem.Row == null).ToList() is { Count: > 0 } files ? files : Findings(checks, tables);

    /// <summary>What is wrong with a map that somebody draws.</summary>
    public static IReadOnlyList<TableProblem> ProblemsOfMap(TableSet tables) => Findings(ofMaps, tables);

    /// <summary>A check that stumbles over a broken row hides nothing that the others find.</summary>
    static List<TableProblem> Findings(Func<TableSet, IEnumerable<TableProblem>>[] checks, TableSet tables)
    {
        // Rows that couldn't be read come first. Problems gets here when no whole file is
        // unreadable, but ProblemsOfMap doesn't ask for that, so entries without a row may be
        // among them there.
        List<TableProblem> found = [.. tables.Unreadable];
        foreach (var check in checks)
        {
            // Many checks are iterators or queries whose bodies run while AddRange walks through
            // them, not when check(tables) is called. The walk therefore has to stay inside the
            // try. What such a check yielded before it threw stays in the list.
            try { found.AddRange(check(tables)); }
            catch (Exception problem) when (problem is not OutOfMemoryException)
            {
                // The name comes from the delegate, so it is readable as long as the lists hold
                // named methods and not lambdas. The entry counts as a finding like the others:
                // the exit code becomes 1 and the game isn't started.
                found.Add(new("the tables", null, null, $"{check.Method.Name} couldn't go on: {problem.Message}"));
            }
        }
        return found;
    }

    /// <summary>
    /// The last word has the game itself: it starts with these tables, complains about nothing, and makes nobody rich
    /// for nothing.
    /// </summary>
    public static IReadOnlyList<TableProblem> StartOfTheGame(string folder, TableSet tables)
    {
        List<TableProblem> problems = [];
        // A session of its own, with a Computer that points to the folder under test, so the start
        // reads these tables.
        using var session = Session.Open(new Computer { TableFolder = folder });
        // Subscribed before Prepare, so that errors logged there are caught as well as those from
        // onStart. An error line is merely noted and stops nothing; other lines are ignored.
        session.Log.Written += (line, isError) =>
        {
            if (isError) problems.Add(new("the game's start", null, null, line));
        };
        try
        {
            session.Manage.Prepare();
            session.Manage.onStart();
            // Reached when the start threw nothing, even if it logged errors.
            problems.AddRange(MoneyChecks.NoEndlessMoney(tables));
        }
        catch (TableException problem)
        {
            // The exception knows its file, row and field, so it becomes an ordinary finding
            // beside the lines already logged. Exceptions of other types aren't caught here and
            // leave the method.
            problems.Add(new(problem.File, problem.Row, problem.Field, problem.Problem));
        }
        return problems;
    }
}
