using System.Globalization;

namespace Varnok;

/// <summary>
/// The player's settings and what windows remember, as texts by key. Every change is written at once, beside the game.
/// Passwords stay in memory: a desktop offers no safe place for them. Only whose they are is remembered.
/// </summary>
public sealed class ManageSetting
{
    internal const string FastBattle = "FastBattle", FastDays = "FastDays", FastBlows = "FastBlows", OpensChat = "OpensChat";
    /// <summary>Before the name of an account that has logged in here.</summary>
    internal const string History = "user_His_";
    const string Unwritten = "*", ChosenStart = "StartMode", LastWorld = "LastWorld";

    readonly Lock guard = new();
    Dictionary<string, string> dicSetting = [];
    readonly Dictionary<string, string> passwords = [];

    public static ManageSetting GI() => Session.Current.Settings;

    static string FilePath => SaveData.PathOf("Setting");

    /// <summary>Reads the settings; a file that cannot be read is put aside.</summary>
    public void init()
    {
        try
        {
            if (KV.GI().bIsLoadData) dicSetting = G_Fun.getObFromJosn<Dictionary<string, string>>(SaveFiles.Read(FilePath)) ?? [];
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            dicSetting = [];
            Session.Current.PutAside(FilePath, "设置", problem);
        }
        foreach (string key in dicSetting.Where(entry => entry.Value == null).Select(entry => entry.Key).ToArray()) dicSetting.Remove(key);
        foreach (string key in dicSetting.Keys.Where(IsPassword).ToArray())
            if (dicSetting.Remove(key, out string? password)) passwords[key] = password == Unwritten ? "" : password;
        Reset();
    }

    /// <summary>Turns the player's choices into how the game runs: the pace of its days and fights, and what starts by itself.</summary>
    public void Reset()
    {
        var kv = KV.GI();
        kv.bIsFastMode = IsOn(FastDays);
        kv.m_fBattleRate = IsOn(FastBlows) ? KV.HurriedBattleRate : KV.UsualBattleRate;
        if (kv.isUnLoadingSetMode) return;
        kv.isAutoEnterJuQing = StartMode == 2;
        kv.isAutoEnterFree = StartMode == 1;
        kv.isAutoOpenChat = IsOn(OpensChat);
    }

    /// <summary>
    /// What the program opens: 0 the life, 1 the world above, 2 the story. Until somebody chooses, the world he left; before his
    /// first life, the one to which a friend's server invites him.
    /// </summary>
    public int StartMode
    {
        get => (GetString(ChosenStart), GetString(LastWorld)) switch
        {
            ("", "") => KV.GI().m_sURL.Length > 0 && Worlds.IsUntrodden ? 1 : 0,
            ("", _) => GetInt(LastWorld),
            _ => GetInt(ChosenStart),
        };
        set => SetInt(ChosenStart, value);
    }

    /// <summary>Somebody plays here now.</summary>
    internal void Entered(World world)
    {
        int mode = world switch { World.Above => 1, World.Story => 2, _ => 0 };
        if (world != World.Editor && GetInt(LastWorld) != mode) SetInt(LastWorld, mode);
    }

    /// <summary>A number; 0 when there is none.</summary>
    public int GetInt(string key) =>
        int.TryParse(GetString(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The player has chosen it, or it has happened once.</summary>
    public bool IsOn(string key) => GetInt(key) != 0;

    /// <summary>Turns it on, or off again.</summary>
    public void Switch(string key) => SetInt(key, IsOn(key) ? 0 : 1);

    /// <summary>Happens now and never before? The next time it has.</summary>
    public bool IsFirst(string key)
    {
        if (IsOn(key)) return false;
        SetInt(key, 1);
        return true;
    }

    /// <summary>A text; empty when there is none.</summary>
    public string GetString(string key) { lock (guard) return Of(key).GetValueOrDefault(key, ""); }

    /// <summary>Keeps a text. An empty one changes nothing: use <see cref="DeleteKey"/>.</summary>
    public void SetString(string key, string? value)
    {
        if (string.IsNullOrEmpty(key) || string.IsNullOrEmpty(value)) return;
        lock (guard) Of(key)[key] = value;
        FlushSave();
    }

    public void DeleteKey(string key)
    {
        lock (guard) Of(key).Remove(key);
        FlushSave();
    }

    /// <summary>Has the whole file written anew.</summary>
    public void FlushSave()
    {
        if (!KV.GI().bIsSaveData) return;
        lock (guard)
        {
            var accounts = passwords.Keys.Where(key => key.Contains(History)).Select(key => KeyValuePair.Create(key, Unwritten));
            Session.Current.Files.Write(FilePath, G_Fun.getObToJosn(dicSetting.Concat(accounts).ToDictionary()));
        }
    }

    /// <summary>A copy of everything but the passwords.</summary>
    public Dictionary<string, string> getDic() { lock (guard) return new(dicSetting); }

    /// <summary>The accounts that logged in here.</summary>
    public List<UserC> getUserHis()
    {
        lock (guard) return [.. passwords.Where(entry => entry.Key.Contains(History)).Select(entry => new UserC(entry.Key.Replace(History, ""), entry.Value))];
    }

    public void DelUser(string name)
    {
        lock (guard)
        {
            string? key = passwords.Keys.FirstOrDefault(key => key.Contains(History) && key.Replace(History, "") == name);
            if (key == null) return;
            passwords.Remove(key);
        }
        FlushSave();
    }

    const string Errors = "ErrorT";
    const int MostErrors = 3;

    /// <summary>Something has failed. Settings that may be the reason start anew after the fourth time on one day; accounts stay.</summary>
    public void AddErrorTimes()
    {
        if (KV.isEditMode || KV.GI().isTest) return;
        int today = DateTime.Now.DayOfYear;
        bool isOver;
        lock (guard)
        {
            int times = ErrorTime.Read(dicSetting.GetValueOrDefault(Errors, "")) is { t: var known, day: var day } && day == today ? known + 1 : 1;
            dicSetting[Errors] = G_Fun.getObToJosn(new ErrorTime { day = today, t = times });
            isOver = times > MostErrors;
            if (isOver) ResetSetting();
        }
        FlushSave();
        if (!isOver) return;
        Reset();
        Session.Current.Tell("今天出了好几次错，设置已恢复原样。账号都还在。");
    }

    void ResetSetting()
    {
        foreach (string key in dicSetting.Keys.Where(key => !key.Contains("user_") && !key.Contains("pwd_")).ToList()) dicSetting.Remove(key);
    }

    Dictionary<string, string> Of(string key) => IsPassword(key) ? passwords : dicSetting;

    static bool IsPassword(string key) => key.StartsWith("pwd_", StringComparison.Ordinal) || key.Contains(History);
}
