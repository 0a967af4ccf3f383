namespace Varnok;

/// <summary>A table of persons and places that cards can show.</summary>
public class Character_D
{
    public OrderedDictionary<string, CharacterOne_D> data = [];

    /// <summary>Built after reading; never part of a file.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public Dictionary<string, CharacterOne_D> name_data = [];
}
