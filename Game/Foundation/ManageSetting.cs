using System.Globalization;

namespace Varnok;

/// <summary>
/// The player's settings and what windows remember, as texts by key. Every change is written at once, beside the game.
/// </summary>
public sealed class ManageSetting
{
    readonly Lock guard = new();
    Dictionary<string, string> dicSetting = [];

    public static ManageSetting GI() => Session.Current.Settings;

    static string FilePath => SaveData.PathOf("Setting");

    /// <summary>Reads the settings; a file that cannot be read is put aside.</summary>
    public void init()
    {
        try
        {
            dicSetting = G_Fun.getObFromJosn<Dictionary<string, string>>(SaveFiles.Read(FilePath)) ?? [];
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            dicSetting = [];
            Session.Current.PutAside(FilePath, "设置", problem);
        }
        foreach (string key in dicSetting.Where(entry => entry.Value == null).Select(entry => entry.Key).ToArray()) dicSetting.Remove(key);
    }

    /// <summary>A number; 0 when there is none.</summary>
    public int GetInt(string key) =>
        int.TryParse(GetString(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>A text; empty when there is none.</summary>
    public string GetString(string key) { lock (guard) return dicSetting.GetValueOrDefault(key, ""); }

    /// <summary>Keeps a text. An empty one changes nothing: use <see cref="DeleteKey"/>.</summary>
    public void SetString(string key, string? value)
    {
        if (string.IsNullOrEmpty(key) || string.IsNullOrEmpty(value)) return;
        lock (guard) dicSetting[key] = value;
        FlushSave();
    }

    public void DeleteKey(string key)
    {
        lock (guard) dicSetting.Remove(key);
        FlushSave();
    }

    /// <summary>Has the whole file written anew.</summary>
    public void FlushSave()
    {
        if (!KV.GI().bIsSaveData) return;
        lock (guard) Session.Current.Files.Write(FilePath, G_Fun.getObToJosn(dicSetting));
    }

    /// <summary>A copy of all of them.</summary>
    public Dictionary<string, string> getDic() { lock (guard) return new(dicSetting); }
}
