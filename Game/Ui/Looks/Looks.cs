namespace Varnok;

/// <summary>How places, people and things look: which pictures they have is written in tables.</summary>
public sealed class Looks
{
    readonly Dictionary<string, PlaceLook> places = [];
    PersonLook[] persons = [];
    BookLook[] books = [];

    /// <summary>The portrait for somebody whose own the player wears already.</summary>
    internal Func<string, string> Apart { get; set; } = face => face;

    sealed class Table<T>
    {
        public OrderedDictionary<string, T> data = [];
    }

    public static Looks GI() => Session.Current.Looks;

    public void Init()
    {
        foreach (var place in Read<PlaceLook>("place")) places.Add(place.name, place);
        persons = Read<PersonLook>("person");
        books = Read<BookLook>("book");
    }

    static T[] Read<T>(string about) => [.. Manage.getTable<Table<T>>($"General/config_look_{about}.json").data.Values];

    /// <summary>The place or doing of that name, if it has a look of its own.</summary>
    public PlaceLook? Place(string? name) => name == null ? null : places.GetValueOrDefault(name);

    /// <summary>The portrait of whoever a text tells of first, at the player's present age.</summary>
    public string FaceIn(string text, int playerAge)
    {
        PersonLook? told = null;
        int first = text.Length;
        foreach (var person in persons.Where(person => !person.absent.Exists(text.Contains)))
            foreach (var word in person.called)
                if (text.IndexOf(word, StringComparison.Ordinal) is >= 0 and var at && at < first)
                    (told, first) = (person, at);
        return told == null ? "" : FaceOf(told, playerAge);
    }

    /// <summary>The portrait of somebody by his name.</summary>
    public string FaceOf(string name, int playerAge) =>
        persons.FirstOrDefault(person => person.name == name) is { } known ? FaceOf(known, playerAge) : "";

    string FaceOf(PersonLook person, int playerAge) => person.ages
        ? person.face + playerAge switch { < 15 => "小", < 30 => "青", >= 60 => "老", >= 45 => "灰", _ => "" }
        : Apart(person.face);

    /// <summary>The seal that the name of an art earns its book, or none.</summary>
    public string SealOf(string art) =>
        books.FirstOrDefault(book => art.AsSpan().IndexOfAny(book.letters) >= 0)?.name ?? "";
}
