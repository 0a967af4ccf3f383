namespace Varnok;

// What the shared world's server told about its map.
public sealed partial class Manage
{
    /// <summary>Offers on the map's menu what is open to whom the player is at the moment.</summary>
    public static void LayMenu()
    {
        if (WorldMenu.GI() is not { } menu) return;
        if (ManageSave.GI().IsFB_SD) menu.Update4FS_JuQing();
        else if (SeverInfo.GI().isRank_YJ()) menu.ShowList(["消息"]);
        else if (ManageSave.IsAncestor) menu.Update4FS();
        else menu.Updata4Free();
    }

    /// <summary>The table of its cities; empty without a server.</summary>
    public string m_sCityFreeS { get; set; } = "";

    /// <summary>What lies there besides villages.</summary>
    public FreeSpecialRes? m_oFreeResD { get; set; }

    /// <summary>The camp (阵营 ZhenYing) of each save, by its id.</summary>
    public Dictionary<string, int> dic_ZY { get; } = [];
}
