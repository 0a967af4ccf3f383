using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>Reports of troubles: files for whoever looks after the game. Only the newest stay.</summary>
sealed class ReportBox(Rules rules)
{
    const int MostKept = 200, MostADay = 3;

    readonly Dictionary<string, int> today = [];
    int day;

    readonly string folder = Path.Combine(rules.Folder, "reports");

    /// <summary>From somebody who plays alone: no account, one report, and out.</summary>
    public WS_NormalRC Take(WS_Msg msg, string from)
    {
        if (msg.eTag != WS_Enum.WS_ReportError4Game || G_Fun.getObFromJosn<WS_ReportErrorC>(msg.data ?? "") is not { } report)
            throw new JsonException("This is no report.");
        try { return Take(report, from); }
        catch (Refused no) { return no.Reply; }
    }

    /// <summary>Nobody pushes out what others have reported: an address has so many a day.</summary>
    public WS_ReportErrorRC Take(WS_ReportErrorC report, string from)
    {
        if (day != rules.Clock.Today)
        {
            day = rules.Clock.Today;
            today.Clear();
        }
        if (today.GetValueOrDefault(from) >= MostADay) throw new Refused("今天的报告已经够看了，明天再来。");
        try { Keep(report); }
        catch (Exception problem) when (Troubles.Unwritten(problem) != null) { throw new Refused("报告没地方放了，过一会儿再试。"); }
        today[from] = today.GetValueOrDefault(from) + 1;
        return new() { isSuc = true };
    }

    void Keep(WS_ReportErrorC report)
    {
        Directory.CreateDirectory(folder);
        SaveFiles.Write(Path.Combine(folder, $"{rules.Clock.Now}-{Guid.NewGuid():N}.json"),
            G_Fun.getObToJosn(report, Formatting.Indented));
        foreach (string old in Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal).SkipLast(MostKept).ToList()) File.Delete(old);
    }
}
