namespace Varnok;

/// <summary>
/// What the editor asks of whoever runs the world of its map: on one's own computer that is the game itself.
/// </summary>
public static class EditorMessages
{
    /// <summary>The map has changed, and is to be made into tables.</summary>
    public static readonly Request<WS_ED_SaveActionC, WS_ED_SaveActionRC> SaveAction = new(WS_Enum.WS_ED_SaveAction) { Here = EditorWorld.Publish };

    /// <summary>The tables are made.</summary>
    public static readonly Sign ConvertEnd = new(WS_Enum.WS_ED_ConvertEnd, EM_Control.WS_ED_ConvertEnd);

    /// <summary>What counts as done on the map.</summary>
    public static readonly Request<WS_ED_SaveFB_ResultC, WS_ED_SaveFB_ResultRC> SaveRun = new(WS_Enum.WS_ED_SaveFB_Result) { Here = EditorWorld.SetDone };

    /// <summary>Something that shall simply happen.</summary>
    public static readonly Request<WS_ED_OneEventC, WS_ED_OneEventRC> OneEvent = new(WS_Enum.WS_ED_OneEvent) { Here = EditorWorld.Happen };
}

public sealed class WS_ED_SaveActionC
{
    /// <summary>What the people of the map say, by id.</summary>
    public IReadOnlyDictionary<string, MC_ActionOne_D> dic = new Dictionary<string, MC_ActionOne_D>();
    /// <summary>The map's number.</summary>
    public string fb_id = "";
}

public sealed class WS_ED_SaveActionRC : WS_NormalRC;

public sealed class WS_ED_SaveFB_ResultC
{
    public Dictionary<string, bool> dic_run = [];
}

public sealed class WS_ED_SaveFB_ResultRC : WS_NormalRC
{
    public Dictionary<string, bool> dic_run = [];
}

public sealed class WS_ED_OneEventC
{
    public string key = "";
}

public sealed class WS_ED_OneEventRC : WS_NormalRC
{
    public string key = "";
}
