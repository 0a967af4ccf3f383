using System.Text;

namespace Varnok;

/// <summary>
/// What opens a friend's world without a password: the key that its server gave after the first login. It lies in a file that only
/// this user can read, one for each server, so that none is ever shown another one's.
/// </summary>
static class KeyRing
{
    static string FilePath => Path.Combine(Session.Current.Computer.DataFolder, "keys",
        string.Concat(KV.GI().Server.Seal.Split(Path.GetInvalidFileNameChars())) + ".json");

    /// <summary>The account's key; empty without one.</summary>
    public static string Of(string account) => Read().GetValueOrDefault(account, "");

    public static void Keep(string account, string key) => Change(keys => keys[account] = key);

    public static void Forget(string account) => Change(keys => keys.Remove(account));

    static Dictionary<string, string> Read()
    {
        try { return KV.GI().bIsLoadData ? G_Fun.getObFromJosn<Dictionary<string, string>>(SaveFiles.Read(FilePath)) ?? [] : []; }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { return []; } // then he types his password once more
    }

    static void Change(Action<Dictionary<string, string>> change)
    {
        if (!KV.GI().bIsSaveData) return;
        var keys = Read();
        change(keys);
        try { SaveFiles.WriteSecret(FilePath, Encoding.UTF8.GetBytes(G_Fun.getObToJosn(keys))); }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { Session.Current.Log.Error($"The keys could not be kept. {problem.Message}"); }
    }
}
