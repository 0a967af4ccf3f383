using Newtonsoft.Json;

namespace Varnok;

/// <summary>What was told on the way above. No server keeps it, so it lies beside the game: a file for each person played.</summary>
static class WayAbove
{
    const int MostKept = 500;

    static string PathOf(SaveData who) => SaveData.PathOf($"above_{Manage.GI().m_sID}_{who.sd_type}_{who.m_oBirthT}");

    /// <summary>Goes on where the last visit ended.</summary>
    public static void GoOn(SaveData who)
    {
        who.m_oListAddText = Read(PathOf(who));
        Session.Current.LinesKept = who.m_oListAddText.Count;
        ExploreManage.GI()?.m_oTextList.Open(who.m_oListAddText);
    }

    static List<string> Read(string path)
    {
        Session.Current.Files.Finish(); // after a broken line the last words may still be on their way
        if (!KV.GI().bIsLoadData || !File.Exists(path)) return [];
        try { return [.. JsonConvert.DeserializeObject<List<string?>>(SaveFiles.Read(path))?.OfType<string>() ?? []]; }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            Session.Current.PutAside(path, "路上的话", problem);
            return [];
        }
    }

    /// <summary>Writes down what has been told since the last time.</summary>
    public static void Keep()
    {
        var saves = ManageSave.GI();
        if (!KV.isAbove || saves.IsFB_SD || saves.Playing is not { } who || who.m_oListAddText.Count == Session.Current.LinesKept) return;
        Session.Current.LinesKept = who.m_oListAddText.Count;
        if (KV.GI().bIsSaveData) Session.Current.Files.Write(PathOf(who), JsonConvert.SerializeObject(who.m_oListAddText.TakeLast(MostKept)));
    }
}
