using Newtonsoft.Json;

namespace Varnok;

/// <summary>What was told on the way above, and where somebody has been. No server keeps it, so it lies beside the game, for each person played.</summary>
static class WayAbove
{
    const int MostKept = 500;
    const string Told = "above", Trodden = "trodden", FirstTimes = "first";

    static string PathOf(string what, SaveData who) => SaveData.PathOf($"{what}_{Manage.GI().m_sID}_{who.sd_type}_{who.m_oBirthT}");

    /// <summary>Goes on where the last visit ended.</summary>
    public static void GoOn(SaveData who)
    {
        who.m_oListAddText = SaveData.Brighten(Read(PathOf(Told, who), "路上的话"));
        var places = who.m_dicSaveP[ExploreManage.Known] = Read(PathOf(Trodden, who), "走过的路");
        var firstTimes = who.m_dicSaveP[ChatWindow.FirstTimes] = Read(PathOf(FirstTimes, who), "头一回听的话");
        (Session.Current.LinesKept, Session.Current.PlacesKept, Session.Current.FirstTimesKept) = (who.m_oListAddText.Count, places.Count, firstTimes.Count);
        ExploreManage.GI()?.m_oTextList.Open(who.m_oListAddText);
    }

    static List<string> Read(string path, string what)
    {
        Session.Current.Files.Finish(); // after a broken line the last words may still be on their way
        if (!KV.GI().bIsLoadData || !File.Exists(path)) return [];
        try { return [.. JsonConvert.DeserializeObject<List<string?>>(SaveFiles.Read(path))?.OfType<string>() ?? []]; }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            Session.Current.PutAside(path, what, problem);
            return [];
        }
    }

    /// <summary>Writes down what has been told since the last time, and where he has been.</summary>
    public static void Keep()
    {
        var saves = ManageSave.GI();
        if (!KV.isAbove || saves.IsFB_SD || saves.Playing is not { } who) return;
        Session.Current.LinesKept = Write(Told, who.m_oListAddText, Session.Current.LinesKept, MostKept);
        if (who.m_dicSaveP.TryGetValue(ExploreManage.Known, out var places)) Session.Current.PlacesKept = Write(Trodden, places, Session.Current.PlacesKept, places.Count);
        if (who.m_dicSaveP.TryGetValue(ChatWindow.FirstTimes, out var firstTimes))
            Session.Current.FirstTimesKept = Write(FirstTimes, firstTimes, Session.Current.FirstTimesKept, firstTimes.Count);

        int Write(string what, List<string> texts, int kept, int most)
        {
            if (texts.Count != kept && KV.GI().bIsSaveData) Session.Current.Files.Write(PathOf(what, who), JsonConvert.SerializeObject(texts.TakeLast(most)));
            return texts.Count;
        }
    }
}
