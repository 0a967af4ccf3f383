using Newtonsoft.Json.Linq;

namespace Varnok;

/// <summary>
/// Dungeons (副本 FuBen) of the world above: its server lets the player in, decides his fights, and remembers how far he
/// came.
/// </summary>
public static class DungeonMessages
{
    public static readonly Request<WS_FreeFB_EnterC, WS_FreeFB_EnterRC> Enter = new(WS_Enum.WS_FreeFB_Enter);
    public static readonly Request<WS_FreeFB_LeftC, WS_NormalRC> Leave = new(WS_Enum.WS_FreeFB_Left);

    /// <summary>How many dungeons may be swept today, and sweeping one: its rewards without the way.</summary>
    public static readonly Request<WS_FreeFB_FB_InfoRC> Sweeps = new(WS_Enum.WS_FreeFB_FB_Info);
    public static readonly Request<WS_FreeFB_SaoDangC, WS_FreeFB_SaoDangRC> Sweep = new(WS_Enum.WS_FreeFB_SaoDang);

    /// <summary>One realm of the elements pays so many times what it usually does, another one each day.</summary>
    public const int LuckyDay = 2;

    /// <summary>Digs at a place.</summary>
    public static readonly Request<WS_FreeFB_GrubC, WS_FreeFB_GrubRC> Dig = new(WS_Enum.WS_FreeFB_Grub);
}

public sealed class WS_FreeFB_EnterC : GameQuestion
{
    public string fb_id = "";
}

public sealed class WS_FreeFB_EnterRC : WS_NormalRC
{
    public string fb_id = "";
    /// <summary>What can be found once, and was.</summary>
    public Dictionary<string, bool> oneTagDic = [];
    /// <summary>Nodes that have happened already.</summary>
    public Dictionary<string, bool> dicRun = [];
    /// <summary>Maps that no table has, by dungeon.</summary>
    public Dictionary<string, GenMapSaveGo> gen_dic_map = [];
    /// <summary>The save of whom the player plays there, if he is somebody else.</summary>
    public JObject? fb_sd;
}

/// <summary>
/// A map that the server has made: its menus, places, people, and where they stand, written as tables are.
/// </summary>
public sealed class GenMapSaveGo
{
    public JObject mca_d = [], place_d = [], exp_d = [], c_d = [];
    public int fb_id;

    /// <summary>From now on it is read like any other.</summary>
    public void Use()
    {
        var tables = Manage.GI().m_oGDL;
        tables.Put(Manage.getActionFileName(Manage.OnlineChapter, fb_id), $"{mca_d}");
        tables.Put(Manage.getPlaceFileName(Manage.OnlineChapter, fb_id), $"{place_d}");
        tables.Put(Manage.getPosFileName(Manage.OnlineChapter, fb_id), $"{exp_d}");
        tables.Put(Manage.getPersonFileName(Manage.OnlineChapter, fb_id), $"{c_d}");
    }
}

public sealed class WS_FreeFB_LeftC : GameQuestion;

public sealed class WS_FreeFB_FB_InfoRC : WS_NormalRC
{
    public int sdNum;
    /// <summary>Where the player has come to the end: only that can be swept. An older server doesn't say.</summary>
    public List<int>? passed;
    /// <summary>The realm of the elements whose lucky day it is; empty for none.</summary>
    public string lucky = "";
}

public sealed class WS_FreeFB_SaoDangC
{
    public const string Idle = "任务挂机";

    public int id;
    /// <summary><see cref="Idle"/> fetches what the journey of idle hours has brought.</summary>
    public string? type;
    /// <summary>How often; 0 is once.</summary>
    public int num;
}

public sealed class WS_FreeFB_SaoDangRC : WS_NormalRC
{
    public int fb_id;
    public string? type;
    public WoShiBaseRC? ws_d;
}

public sealed class WS_FreeFB_GrubC : GameQuestion
{
    public string n = "", action_id = "";
    public int fb_id;
}

public sealed class WS_FreeFB_GrubRC : WS_NormalRC
{
    /// <summary>The shovel broke.</summary>
    public bool is_d;
    /// <summary>He got tired: it took an action point.</summary>
    public bool is_l;
    /// <summary>What was found; empty for nothing.</summary>
    public string e_id = "";
}
