namespace Varnok;

/// <summary>The evening that ends the first chapter, as it would go today.</summary>
public sealed class Showdown
{
    public const int Day = 31, Fights = 10;
    const string Rival = "凌霸";

    /// <summary>He has to grow by a twentieth before it is worth another try.</summary>
    const float Growth = 20;

    (int Strength, int Day, string Joining) known;
    int won;

    /// <summary>Who has promised to fight beside the hero.</summary>
    public static string[] Joining => ManageCharacterAction.GI().GreetingOn(Day, Rival)?.joinNames ?? [];

    /// <summary>Nobody else finds room beside him.</summary>
    public static bool IsFull => Joining.Length >= Manage4Battle.OwnSide - 1;

    /// <summary>Of ten fights, those that he and his friends would win.</summary>
    public int Won
    {
        get
        {
            var hero = ManagePerson.GI().m_oPlayerPD;
            string[] joining = Joining;
            var now = ((int)(Growth * MathF.Log(1 + Calculate.getFT(hero))), TimeManage.GI().m_oD.getNum(), string.Join(' ', joining));
            if (now == known || ManagePerson.GI().getPD4Battle(Rival) is not { } rival) return won;
            known = now;
            return won = Rehearsal.Wins([hero, .. joining.Select(ManagePerson.GI().getPD4Battle).OfType<M_PData>()], [rival], Fights);
        }
    }

    /// <summary>How it stands, in a few words.</summary>
    public string Told => Won switch
    {
        0 => "凌霸还打不过",
        Fights => "凌霸打得过了",
        var some => $"凌霸十回能赢{Numerals.Count(some)}回",
    };
}
