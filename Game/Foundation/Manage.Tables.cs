using Newtonsoft.Json;

namespace Varnok;

/// <summary>Where every manager gets its table.</summary>
public sealed partial class Manage
{
    /// <summary>
    /// A table as a record, by its name below the tables' folder: <c>getTable&lt;XingGeD&gt;("General/config_XingGe.json")</c>.
    /// A missing or broken one stops the start and says which file, row and field.
    /// </summary>
    public static T getTable<T>(string name) where T : class
    {
        GI().m_oGDL.LastRead = name;
        string text = getFile(name, isAllowNull: true)
            ?? throw new TableException(name, null, null, "the file is missing.");
        try
        {
            return G_Fun.getObFromJosn<T>(text) ?? throw new TableException(name, null, null, "the file is empty.");
        }
        catch (JsonException problem)
        {
            throw TableException.From(name, problem);
        }
    }

    /// <summary>A table's text by its key, with or without the tables' folder in front.</summary>
    public static string? getFile(string s, bool isAllowNull = false)
    {
        var tables = GI().m_oGDL.dicS;
        if (tables.TryGetValue(s, out string? text)
            || tables.TryGetValue(Session.Current.Computer.TableFolder + "/" + s.TrimStart('/'), out text)) return text;
        if (!isAllowNull) GameLog.Current.Error("getFile Failed " + s);
        return null;
    }

    /// <summary>Reads all tables anew; the editor asks for it.</summary>
    public void LoadAgain() => m_oGDL.Again(Session.Current.Computer.TableFolder);

    public static string getPlaceFileName(int idx, int part) => $"{idx}/config_place_pos_{idx}_{part}.json";

    public static string getPosFileName(int idx, int part) => $"{idx}/config_character_pos_{idx}_{part}.json";

    public static string getActionFileName(int idx, int part) => $"{idx}/config_character_action_{idx}_{part}.json";
}
