namespace Varnok;

/// <summary>How places, people and things look: which pictures they have is written in tables.</summary>
public sealed class Looks
{
    static readonly char[] digits = [.. "0123456789"];

    readonly Dictionary<string, PlaceLook> places = [];
    PersonLook[] persons = [];
    Dictionary<string, PersonLook> byName = [];
    BookLook[] books = [];
    BlowLook[] blows = [];

    sealed class Table<T>
    {
        public OrderedDictionary<string, T> data = [];
    }

    public static Looks GI() => Session.Current.Looks;

    public void Init()
    {
        foreach (var place in Read<PlaceLook>("place")) places.Add(place.name, place);
        persons = Read<PersonLook>("person");
        byName = persons.DistinctBy(person => person.name).ToDictionary(person => person.name);
        books = Read<BookLook>("book");
        blows = Read<BlowLook>("blow");
    }

    static T[] Read<T>(string about) => [.. Manage.getWords<Table<T>>($"General/config_look_{about}.json").data.Values];

    /// <summary>The place or doing of that name, if it has a look of its own.</summary>
    public PlaceLook? Place(string? name) => name == null ? null : places.GetValueOrDefault(name);

    /// <summary>The portrait of whoever a text tells of first, at the player's present age.</summary>
    public string FaceIn(string text, int playerAge, Func<string, int?>? yearsSince = null)
    {
        PersonLook? told = null;
        int first = text.Length;
        foreach (var person in persons.Where(person => !person.absent.Exists(text.Contains)))
            foreach (var word in person.called)
                if (text.IndexOf(word, StringComparison.Ordinal) is >= 0 and var at && at < first)
                    (told, first) = (person, at);
        return told == null ? "" : FaceOf(told, AgeOf(told, playerAge, yearsSince));
    }

    /// <summary>The portrait of somebody by his name.</summary>
    /// <param name="name">His own, not what texts call him. Whoever comes in several strengths has a number behind it, and one look.</param>
    /// <param name="playerAge">His age, too, if he came up the mountain with the player.</param>
    /// <param name="yearsSince">How long ago an event of this life was; null for one that never happened.</param>
    public string FaceOf(string name, int playerAge, Func<string, int?>? yearsSince = null) =>
        byName.TryGetValue(name.TrimEnd(digits), out var known) ? FaceOf(known, AgeOf(known, playerAge, yearsSince)) : "";

    /// <summary>Whoever was a child when the player was old has grown since.</summary>
    static int AgeOf(PersonLook person, int playerAge, Func<string, int?>? yearsSince) =>
        person.since.Count == 0 ? playerAge + person.older : person.young + (person.since.Max(met => yearsSince?.Invoke(met)) ?? 0);

    static string FaceOf(PersonLook person, int age) =>
        person.face + (!person.ages ? "" : age switch { < 15 => "小", < 30 => "青", >= 60 => "老", >= 45 => "灰", _ => "" });

    /// <summary>With what an art strikes, if its name says it; else empty.</summary>
    public string BlowOf(string art) => blows.FirstOrDefault(blow => blow.words.Exists(art.Contains))?.name ?? "";

    /// <summary>The seal that the name of an art earns its book, or none.</summary>
    public string SealOf(string art)
    {
        string element = $"{ManageWuGong.GI().getBRByName(art)?.getWXType(0)}";
        return books.FirstOrDefault(book => art.AsSpan().IndexOfAny(book.letters) >= 0 && (book.element.Length == 0 || book.element == element))?.name ?? "";
    }
}
