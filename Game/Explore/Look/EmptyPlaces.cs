namespace Varnok;

/// <summary>Why nobody stands at a place.</summary>
public sealed class EmptyPlaceOneD
{
    public string id = "";
    /// <summary>The place.</summary>
    public string name = "";
    /// <summary>One of them is told, another one on the next day.</summary>
    public List<string> told = [];
    /// <summary>The player's own: no neighbour has to tell him who will come.</summary>
    public bool isHome;
}

/// <summary>What a place tells when nobody is there.</summary>
public sealed class EmptyPlaces
{
    public const string File = "General/config_empty_place.json";

    EmptyPlaceD table = new();

    public static EmptyPlaces GI() => Session.Current.EmptyPlaces;

    public void Init() => table = Manage.getWords<EmptyPlaceD>(File);

    /// <summary>The words of a place for today; nothing where nobody wrote any.</summary>
    public string Of(string place) => RowOf(place)?.told is { Count: > 0 } told ? MC_ActionOne_D.TrueNow(told[TimeManage.GI().Turn % told.Count]) : "";

    public bool IsHome(string place) => RowOf(place)?.isHome == true;

    EmptyPlaceOneD? RowOf(string place) => table.data.Values.FirstOrDefault(row => row.name == place);

    public sealed class EmptyPlaceD { public OrderedDictionary<string, EmptyPlaceOneD> data = []; }
}
