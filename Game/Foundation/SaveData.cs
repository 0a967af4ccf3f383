namespace Varnok;

/// <summary>The whole saved game.</summary>
public sealed partial class SaveData
{
    /// <summary>The file of a slot.</summary>
    public static string PathOf(string slot) => Path.Combine(Session.Current.Computer.DataFolder, "save", slot + ".data");
}
