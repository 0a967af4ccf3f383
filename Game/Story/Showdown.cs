namespace Varnok;

/// <summary>The evening that ends the first chapter, as it would go today.</summary>
public sealed class Showdown
{
    public const int Day = 31;
    const int Fights = 10;
    const string Rival = "凌霸";

    static readonly (string Promise, string Told)[] promised = [("副本_提灯来", "葛更夫提灯来"), ("副本_依凝来", "林依凝提着药箱来")];

    /// <summary>He has to grow by a twentieth before it is worth another try.</summary>
    const float Growth = 20;

    (int Strength, int Day, int Friends, string Joining) known;
    (int Won, double Hurt) last;

    /// <summary>Who has promised to fight beside the hero.</summary>
    public static string[] Joining => ManageCharacterAction.GI().GreetingOn(Day, Rival)?.joinNames ?? [];

    /// <summary>Who else has promised to come, and what for.</summary>
    public static IEnumerable<string> Onlookers => from one in promised where ManageCharacterAction.IsMarked(one.Promise) select one.Told;

    /// <summary>Nobody else finds room beside him.</summary>
    public static bool IsFull => Joining.Length >= Lineup.OwnSide - 1;

    /// <summary>He and his friends would win every fight.</summary>
    public bool IsWon => Last.Won == Fights;

    /// <summary>More often than not they would win.</summary>
    public bool IsLikely => Last.Won > Fights / 2;

    /// <summary>How it stands, in a few words.</summary>
    public string Told => Last switch
    {
        (0, < 0.1) => "还碰不动他",
        (0, var hurt) => $"能打掉他{Numerals.Count((int)(10 * hurt))}成血",
        (Fights, _) => "打得过他了",
        var (won, _) => $"十回能赢他{Numerals.Count(won)}回",
    };

    (int Won, double Hurt) Last
    {
        get
        {
            var hero = ManagePerson.GI().m_oPlayerPD;
            string[] joining = Joining;
            (int Strength, int Day, int Friends, string Joining) now =
                ((int)(Growth * MathF.Log(1 + Calculate.getFT(hero))), TimeManage.Today, joining.Length, string.Join(' ', joining));
            if (now == known || ManagePerson.GI().getPD4Battle(Rival) is not { } rival) return last;
            bool isNoWeaker = known.Day > 0 && now.Strength >= known.Strength && now.Friends >= known.Friends;
            known = now;
            var tried = Rehearsal.Try([hero, .. joining.Select(ManagePerson.GI().getPD4Battle).OfType<M_PData>()], [rival], Fights);
            return last = isNoWeaker && tried.CompareTo(last) < 0 ? last : tried; // ten fights are few: nobody is told that practice made him worse
        }
    }
}
