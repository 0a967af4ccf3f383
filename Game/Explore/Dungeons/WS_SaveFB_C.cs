namespace Varnok;

/// <summary>The dungeon in which a character is.</summary>
public sealed class WS_SaveFB_C
{
    /// <summary>Its number; empty for none.</summary>
    public string nowFB = "";
    /// <summary>Nodes that have happened already.</summary>
    public Dictionary<string, bool> dicFB_Run = [];
    /// <summary>What can be found once, and was.</summary>
    public Dictionary<string, bool> OneTagDic = [];
    /// <summary>What waits at its end comes once, and he had it before.</summary>
    public bool isTaken;
    /// <summary>Where he stands; -10000 is the entry.</summary>
    public int x, y;
    /// <summary>Maps that no table has.</summary>
    public Dictionary<string, GenMapSaveGo> gen_dic_map = [];

    public bool HasCell => x != PlayerMoveC.StartCell && y != PlayerMoveC.StartCell;
}
