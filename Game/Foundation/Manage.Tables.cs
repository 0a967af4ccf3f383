using System.Collections;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>Where every manager gets its table.</summary>
public sealed partial class Manage
{
    /// <summary>
    /// A table as a record, by its name below the tables' folder: <c>getTable&lt;XingGeD&gt;("General/config_XingGe.json")</c>.
    /// The rows of a split table are joined. A missing or broken one stops the start and says which file, row and field.
    /// </summary>
    public static T getTable<T>(string name) where T : class
    {
        var files = GI().m_oGDL;
        files.LastRead = name;
        var table = Read<T>(name);
        foreach (string part in GameDataLoad.Parts(name, files.Names).Skip(1)) Join(table, Read<T>(part), part);
        return table;
    }

    /// <summary>A table of mere words: nobody ever changes it, so all games of this program have it in common.</summary>
    public static T getWords<T>(string name) where T : class => GI().m_oGDL.Common(name, getTable<T>);

    static T Read<T>(string name) where T : class
    {
        using var text = GI().m_oGDL.Open(name) ?? throw new TableException(name, null, null, "the file is missing.");
        try
        {
            return G_Fun.ReadJson<T>(text) ?? throw new TableException(name, null, null, "the file is empty.");
        }
        catch (JsonException problem)
        {
            throw TableException.From(name, problem);
        }
    }

    /// <summary>Adds the rows of a part to its table.</summary>
    static void Join<T>(T table, T part, string name)
    {
        if (Rows(table) is not { } all || Rows(part) is not { } more)
            throw new TableException(name, null, null, "this table can't be split.");
        foreach (DictionaryEntry row in more)
        {
            if (all.Contains(row.Key))
                throw new TableException(name, $"{row.Key}", "id", "another file of this table has this row already.");
            all.Add(row.Key, row.Value);
        }
    }

    static IDictionary? Rows<T>(T table) => typeof(T).GetField("data")?.GetValue(table) as IDictionary;

    /// <summary>A table's text by its name, with or without the tables' folder in front.</summary>
    public static string? getFile(string s, bool isAllowNull = false)
    {
        string? text = GI().m_oGDL.getText(s);
        if (text == null && !isAllowNull) GameLog.Current.Error("getFile Failed " + s);
        return text;
    }

    /// <summary>Reads all tables anew; the editor asks for it, who plays what he has made himself.</summary>
    public void LoadAgain()
    {
        var computer = Session.Current.Computer;
        if (KV.isEditMode) SaveFiles.FinishTogether(computer.DataFolder);
        m_oGDL.Again(computer.TableFolder, KV.isEditMode ? computer.OwnTables : null);
    }

    public static string getPlaceFileName(int idx, int part) => $"{idx}/config_place_pos_{idx}_{part}.json";

    /// <summary>Whom all parts of a chapter know.</summary>
    public static string getPersonFileName(int idx) => $"{idx}/config_character_{idx}.json";

    public static string getPersonFileName(int idx, int part) => $"{idx}/config_character_{idx}_{part}.json";

    public static string getPosFileName(int idx, int part) => $"{idx}/config_character_pos_{idx}_{part}.json";

    public static string getActionFileName(int idx, int part) => $"{idx}/config_character_action_{idx}_{part}.json";
}
