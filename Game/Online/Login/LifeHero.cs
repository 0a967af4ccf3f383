using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Who the player is in his life, which is who he will be above. Only the first lines of its save are read.
/// </summary>
/// <param name="Name">Surname and name; null without a life yet.</param>
/// <param name="IsFeMale">Null without a life yet.</param>
/// <param name="Face">The portrait.</param>
sealed record LifeHero(string? Name, bool? IsFeMale, string Face)
{
    const string Hero = "m_oPlayer";

    public static LifeHero Read()
    {
        string surname = "", name = "", face = "", slot = SaveData.Slots(World.Life).First();
        bool? isFeMale = null;
        try
        {
            if (!SaveData.isFileExists(slot)) return new(null, null, "");
            isFeMale = false; // a save leaves out what is false
            using var file = new JsonTextReader(SaveFiles.OpenText(SaveData.PathOf(slot)));
            while (file.Read() && (file.TokenType != JsonToken.EndObject || file.Path != Hero))
                switch (file.Path, file.Value)
                {
                    case ($"{Hero}.{nameof(M_PData.SurName)}", string text) when file.TokenType == JsonToken.String: surname = text; break;
                    case ($"{Hero}.{nameof(M_PData.Name)}", string text) when file.TokenType == JsonToken.String: name = text; break;
                    case ($"{Hero}.{nameof(M_PData.m_sTouXiang)}", string text) when file.TokenType == JsonToken.String: face = text; break;
                    case ($"{Hero}.{nameof(M_PData.isFeMale)}", bool yes): isFeMale = yes; break;
                }
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { } // his life will be told about that when he goes there
        return new(surname + name is { Length: > 0 } whole ? whole : null, isFeMale, face);
    }
}
