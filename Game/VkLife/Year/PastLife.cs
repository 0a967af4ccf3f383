using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>A life as its book tells it. The last ones stay on the shelf when another begins.</summary>
public sealed partial class PastLife
{
    const int Kept = 12;

    /// <summary>Calls and hints were for that year only.</summary>
    static readonly string[] notices = [MainBaseWin.Guide, VK_Game.OtherWorlds, "宗门大比已经开始", "报名的桌子", "听闻拍卖大会已经开始"];

    /// <summary>How a fight went is told in a line of its own; these only count what it brought or cost.</summary>
    static readonly string[] tallies = ["完成了历练，", "历练失败，"];

    public string name = "";
    /// <summary>The last portrait, and how far it went; books of before 2027 have neither.</summary>
    public string face = "", realm = "";
    /// <summary>As a log keeps them.</summary>
    public List<string> lines = [];

    static string FilePath => SaveData.PathOf("kiv_past");

    /// <summary>Writes the book of a life: what it came to, and its years without their sums.</summary>
    public static PastLife Of(SaveData life)
    {
        var hero = life.m_oPlayer!;
        var book = new PastLife { name = hero.getName(), face = hero.m_sTouXiang, realm = XiuLianJingJie.GI().CultivationRealm(hero).name };
        book.lines.Add(new LogLine("这一生", LineKind.Year).Kept);
        book.lines.AddRange(LifeSum.Of(life));
        LogLine? year = null;
        HashSet<string> told = [];
        foreach (var line in life.m_oListAddText.Select(LogLine.Read))
        {
            if (line.Kind == LineKind.Year) year = line;
            if (line.Kind != LineKind.Event || notices.Any(line.Text.StartsWith) || tallies.Any(line.Text.Contains)) continue;
            var text = Sums().Replace(line.Text, "").Trim();
            if (text.Length == 0 || !told.Add(text)) continue; // what came every few years is told once
            if (year != null) book.lines.Add(year.Kept);
            year = null;
            book.lines.Add(text);
        }
        return book;
    }

    /// <summary>The books on the shelf, the latest first.</summary>
    public static List<PastLife> All()
    {
        try { return JsonConvert.DeserializeObject<List<PastLife>>(SaveFiles.Read(FilePath)) ?? []; }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            Session.Current.PutAside(FilePath, "书架", problem);
            return [];
        }
    }

    /// <summary>Puts the book of a life on the shelf.</summary>
    public static void Keep(SaveData life) =>
        Session.Current.Files.Write(FilePath, JsonConvert.SerializeObject(All().Prepend(Of(life)).Take(Kept)));

    /// <summary>"（修真经验x300）", "（炼体+1，水-2）".</summary>
    [GeneratedRegex("（[^（）]*(?:[x+-][0-9]|已满|见底|照旧|瓶颈未破)[^（）]*）")]
    private static partial Regex Sums();
}
