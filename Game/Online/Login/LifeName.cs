using Newtonsoft.Json;

namespace Varnok;

/// <summary>How the player is called in his life. Only the first lines of its save are read.</summary>
static class LifeName
{
    public const string Nobody = "无名";

    public static string Read()
    {
        string surname = "", name = "", slot = SaveData.Slots(World.Life).First();
        try
        {
            if (!SaveData.isFileExists(slot)) return Nobody;
            using var file = new JsonTextReader(SaveFiles.OpenText(SaveData.PathOf(slot)));
            while (file.Read() && (surname.Length == 0 || name.Length == 0))
                if (file.Path == "m_oPlayer.SurName" && file.TokenType == JsonToken.String) surname = (string)file.Value!;
                else if (file.Path == "m_oPlayer.Name" && file.TokenType == JsonToken.String) name = (string)file.Value!;
                else if (file.TokenType == JsonToken.EndObject && file.Path == "m_oPlayer") break;
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { } // his life will be told about that when he goes there
        return surname + name is { Length: > 0 } whole ? whole : Nobody;
    }
}
