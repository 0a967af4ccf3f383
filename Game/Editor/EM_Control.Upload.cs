namespace Varnok;

// Saving. The map's own files and the tables made of them change together, and only when nothing is wrong with them.
public sealed partial class EM_Control
{
    /// <summary>The map as it is about to be saved.</summary>
    internal MapFiles Changing { get; private set; } = new();

    /// <summary>
    /// Saves a changed map and reads it anew. When it is refused the maker learns why, and everything stays as it was.
    /// </summary>
    /// <param name="next">The map.</param>
    /// <param name="on">The events that are on from now on; none to leave them.</param>
    public bool Keep(MapFiles next, List<string>? on = null)
    {
        bool isKept = false, isTale = next.Texts().Actions != Files.Texts().Actions;
        var before = m_oSettting.m_oCondiList;
        (Changing, m_oSettting.m_oCondiList) = (next, on ?? before);
        EditorMessages.SaveAction.Ask(new() { dic = next.Actions, fb_id = Number }, _ => isKept = true,
            _ => m_oSettting.m_oCondiList = before);
        if (!isKept) return false;
        Files = next;
        if (isTale) UIManage.GI().Accept(null, ["上传行动成功", .. ManageSetting.GI().IsFirst("HasReadWhere") ? ["传到的是这台电脑，没有上网。"] : Array.Empty<string>()]);
        WS_ED_ConvertEnd();
        return true;
    }

    /// <summary>The tables are made: the map is read anew, and can be entered.</summary>
    public static void WS_ED_ConvertEnd()
    {
        if (GI() == null) return; // who only plays has his tables
        Manage.GI().LoadAgain();
        FlushMap();
    }

    /// <summary>Writes a map and its tables.</summary>
    internal bool Write(MapFiles map, IReadOnlyDictionary<string, string> tables)
    {
        var session = Session.Current;
        KeepSetting();
        session.Files.Finish(); // an event that is on without its person does no harm; the other way round he would be missing
        var texts = map.Texts();
        Dictionary<string, string> files = new()
        {
            [Kept(getMapFile())] = texts.Places,
            [Kept(getPersonPosFile())] = texts.Persons,
            [Kept(getMCA_File())] = texts.Actions,
            [Kept(getSwitchFile())] = G_Fun.getObToJosn(m_oSettting.m_oCondiList, Newtonsoft.Json.Formatting.Indented),
        };
        foreach (var (name, text) in tables) files[Path.GetRelativePath(session.Computer.DataFolder, Path.Combine(session.Computer.OwnTables, name))] = text;
        try
        {
            SaveFiles.WriteTogether(session.Computer.DataFolder, files);
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            session.Log.Error($"The map could not be written. {problem.Message}");
            return false;
        }
        string Kept(string key) => Path.GetRelativePath(session.Computer.DataFolder, SaveData.PathOf(key));
    }
}
