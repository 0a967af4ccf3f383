/*
 * Checks each activity row against the persons and items while the table loads, and logs
 * mismatches instead of stopping the load.
 */
namespace Varnok;

public sealed partial class VK_HuoDongOneD
{
    /// <summary>Reports what is wrong with the row; the row stays.</summary>
    public void init()
    {
        // Opponents() later leaves out the same unknown names, and a dungeon with no opponent left
        // isn't listed in its menu.
        foreach (var opponent in battle_pd ?? [])
            if (ManagePerson.GI().getPDByName(opponent, isCheckSon: true) is null)
                Report("VK_HuoDongOneD init", nameof(battle_pd), $"nobody is called \"{opponent}\"");
        if (r_name is null) return;
        if (!G_Fun.CompareListNum(r_name, r_num) || !G_Fun.CompareListNum(r_name, r_rand))
            Report("VK_HuoDongOneD init2", nameof(r_num), $"r_name, r_num and r_rand need the same number of entries");
        foreach (var item in r_name)
            if (ManageExplains.GI().getExplainByName(item) is null)
                Report("VK_HuoDongOneD init3", nameof(r_name), $"no item is called \"{item}\"");
    }

    /// <summary>
    /// Logs and returns, so one row can yield several messages.
    /// </summary>
    void Report(string check, string field, string what) =>
        GameLog.Current.Error($"{check}: {VK_HuoDong.File}, row {id} ({name}), {field}: {what}.");
}
