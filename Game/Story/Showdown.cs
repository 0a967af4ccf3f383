namespace Varnok;

/// <summary>The evening that ends the first chapter, as it would go today.</summary>
public static class Showdown
{
    public const int Day = TimeManage.LastSingleDay;
    /// <summary>So many are tried out. Of ten somebody may win all, and lose the next.</summary>
    const int Fights = 30;
    const string Rival = "凌霸";

    static readonly (string Promise, string Told)[] promised = [("副本_提灯来", "葛更夫提灯来"), ("副本_依凝来", "林依凝提着药箱来")];

    /// <summary>He has to grow by a twentieth before it is worth another try.</summary>
    const float Growth = 20;

    /// <summary>Who has promised to fight beside the hero.</summary>
    public static string[] Joining => ManageCharacterAction.GI().GreetingOn(Day, Rival)?.joinNames ?? [];

    /// <summary>Who would have fought beside the hero when it was last tried out.</summary>
    public static IReadOnlyCollection<string> LastJoining => ManageTime.Kept.Showdown?.Joining ?? [];

    /// <summary>Who else has promised to come, and what for.</summary>
    public static IEnumerable<string> Onlookers => from one in promised where ManageCharacterAction.IsMarked(one.Promise) select one.Told;

    /// <summary>Nobody else finds room beside him.</summary>
    public static bool IsFull => Joining.Length >= Lineup.OwnSide - 1;

    /// <summary>He and his friends would win every fight.</summary>
    public static bool IsWon => Last.Won == Fights;

    /// <summary>More often than not they would win.</summary>
    public static bool IsLikely => Last.Won > Fights / 2;

    /// <summary>The rival has the smaller number, and won most fights all the same when it was last tried out.</summary>
    public static bool IsRivalUnderrated => TimeManage.Today <= Day && ManageTime.Kept.Showdown is { Won: <= Fights / 2 }
        && ManagePerson.GI().getPD4Battle(Rival) is { } rival && Calculate.getFT(rival) <= Calculate.getFT(ManagePerson.GI().m_oPlayerPD);

    /// <summary>How it stands, in a few words.</summary>
    public static string Told => Last switch
    {
        { Won: 0, Hurt: < 0.1 } => "还碰不动他",
        { Won: 0, Hurt: var hurt } => $"能打掉他{Numerals.Count((int)(10 * hurt))}成血",
        { Won: Fights } => "十回能赢他十回",
        { Won: var won } => $"十回能赢他{Numerals.Count(Math.Max(1, 10 * won / Fights))}回",
    };

    static ShowdownSD Last
    {
        get
        {
            var hero = ManagePerson.GI().m_oPlayerPD;
            var (known, now) = (ManageTime.Kept.Showdown, new ShowdownSD
            {
                Strength = (int)(Growth * MathF.Log(1 + Calculate.getFT(hero))),
                Day = TimeManage.Today,
                Joining = [.. Joining],
                Fights = Fights,
            });
            if (now.IsAsIn(known) || ManagePerson.GI().getPD4Battle(Rival) is not { } rival) return known ?? now;
            (now.Won, now.Hurt) = Rehearsal.Try([hero, .. now.Joining.Select(ManagePerson.GI().getPD4Battle).OfType<M_PData>()], [rival], Fights);
            if (known?.Fights == Fights && now.Strength >= known.Strength && now.Joining.Count >= known.Joining.Count && (now.Won, now.Hurt).CompareTo((known.Won, known.Hurt)) < 0)
                (now.Won, now.Hurt) = (known.Won, known.Hurt); // thirty fights are few: nobody is told that practice made him worse
            return ManageTime.Kept.Showdown = now;
        }
    }
}

/// <summary>How that evening went when it was last tried out, and how things stood then.</summary>
public sealed class ShowdownSD
{
    public int Strength, Day, Won, Fights;
    public List<string> Joining = [];
    /// <summary>The part of his health that the rival loses on average.</summary>
    public double Hurt;

    internal bool IsAsIn(ShowdownSD? other) => other != null && (Strength, Day, Fights) == (other.Strength, other.Day, other.Fights) && Joining.SequenceEqual(other.Joining);
}
