namespace Varnok;

/// <summary>One city: where it lies, whom it belongs to, how large and how rich it is. What changed in play lies in the save and counts first.</summary>
public sealed class ExploreCityPosD_One
{
    /// <summary>Somebody of the place, whoever it may be.</summary>
    public const string Local = "当地修真者";
    public const int MostDefenders = 3;
    const int LeastPopulation = 100, LeastProsperity = 10, NoPart = -1;

    public string name = "", id = "";
    /// <summary>Its owners and its defenders, while nobody has taken it.</summary>
    public List<string>? appertain, defend;
    /// <summary>Who stands beside its defenders from a day on: an owner who is left in peace for years doesn't sleep.</summary>
    public OrderedDictionary<string, int> reserve = [];
    /// <summary>What troubles its people, and the memory of having helped them. Whoever takes the city is never asked again.</summary>
    public string trouble = "";
    [Names(Named.Memory)] public string helped = "";
    public int appertainID;
    public int[] pos = [];
    /// <summary>The map part on which it lies, and the one inside it; -1 when it can't be entered.</summary>
    public int C_Part, ToPart;
    public int Population, Prosperity;
    /// <summary>One of its own people guards a village; in a town it's three.</summary>
    public bool isVillage;
    /// <summary>The strength of those who hold it, as a shared world tells it, and of the best of them if they aren't equals; 0 where nobody says.</summary>
    public int strength, strongest;
    /// <summary>So many of its own people were beaten within the hour, as a shared world tells it.</summary>
    public int fallen;
    /// <summary>A family of the shared world lives here; null where nobody says.</summary>
    public bool? isHome;
    /// <summary>Its truce in the shared world.</summary>
    public ShiLiEndInfo? slei;

    /// <summary>The truce that protects it now; null when there is none.</summary>
    internal ShiLiEndInfo? Truce => slei is { IsOver: false } ? slei : null;

    /// <summary>What an owner is called. The player's cities are those of whom he plays, and not of the ancestor who gave the house its name.</summary>
    public static string NameOf(string owner) =>
        Manage.IsOnline && G_Fun.getAppID(owner) == Manage.GI().m_sID ? ManagePerson.GI().m_oPlayerPD.getName() : G_Fun.getAppName(owner);

    public int LocalGuards => isVillage || name == "村庄" ? 1 : MostDefenders;

    public bool CanBeEntered => ToPart != NoPart;

    public string getPosS() => PlaceKey.Of(pos[0], pos[1]);

    /// <summary>Whose city it is; null for nobody's.</summary>
    public List<string>? getApperatain() => ManageSave.GI().GetAppertain(getPosS()) is { } owner ? [owner] : appertain;

    public int GetPopulation() => ManageSave.GI().GetCitySD(getPosS())?.sd_Population ?? Population;

    public int GetProsperity() => ManageSave.GI().GetCitySD(getPosS())?.sd_Prosperity ?? Prosperity;

    public void SetPopulation(int v) => Keep(Math.Max(LeastPopulation, v), GetProsperity());

    public void SetProsperity(int v) => Keep(GetPopulation(), Math.Max(LeastProsperity, v));

    public void SetDefend(List<string> names) => defend = names;

    /// <summary>Somebody comes to hold it, and its own people go back to work.</summary>
    public void Station(string name) => defend = [.. (defend ?? []).Where(one => one != Local && one != name), name];

    public void Relieve(string name)
    {
        if (defend?.Remove(name) == true && defend.Count == 0) defend.Add(Local);
    }

    /// <summary>Its own people hold it, as many as still stand.</summary>
    public void BelongToNobody()
    {
        (appertain, slei) = (null, null);
        SetDefend([.. Enumerable.Repeat(Local, LocalGuards - fallen)]);
    }

    /// <summary>Who stands at its gate. In a shared world its server says so: whoever merely lives there doesn't.</summary>
    public List<string>? getDefend()
    {
        if (Manage.GI().m_uNowChapter == 2 && pos is [0, 0])
        {
            var player = ManagePerson.GI().m_oPlayerPD;
            return [player.getName(), .. player.Companions.Select(one => one.getName())];
        }
        if (Manage.IsOnline || ManageSave.GI().GetAppertain(getPosS()) is not { } owner
            || ManageSave.GI().getSLD_ByName(G_Fun.getAppName(owner)) is not { } faction) return defend?.Concat(Reserve()).Where(IsOnGuard).ToList();
        var stationed = faction.dicPD_Name.Where(member => member.Value == getPosS() && IsOnGuard(member.Key)).Select(member => member.Key).Take(MostDefenders).ToList();
        return stationed.Count > 0 ? stationed : [Local];
    }

    IEnumerable<string> Reserve() => reserve.Where(one => TimeManage.Today >= one.Value).Select(one => one.Key);

    static bool IsOnGuard(string name) => !ShiLiMa.StaysHome(name) && !ShiLiMa.HasPromised("不守", name);

    /// <summary>What one of its owners earns with it each day.</summary>
    public int getAddMoney() => getApperatain() is { Count: > 0 } owners ? GetPopulation() * GetProsperity() / 2000 / owners.Count / 2 : 0;

    /// <summary>In a shared world: does the player hold it himself?</summary>
    internal bool IsOwn => getApperatain() is [var owner, ..] && G_Fun.getAppID(owner) == Manage.GI().m_sID;

    /// <summary>Does it belong to the player's side?</summary>
    public bool isPlayerShiLi()
    {
        var owners = getApperatain();
        if (!Manage.IsOnline) return owners?.Contains(ManagePerson.GI().m_oPlayerPD.getName()) == true;
        var camps = Manage.GI().dic_ZY;
        return owners is [var owner, ..] && camps.GetValueOrDefault(G_Fun.getAppID(owner)) is not 0 and var camp && camp == Manage.GI().m_uZY;
    }

    void Keep(int population, int prosperity)
    {
        (Population, Prosperity) = (population, prosperity);
        ManageSave.GI().AddCitySD(getPosS(), population, prosperity);
    }
}
