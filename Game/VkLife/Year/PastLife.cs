using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>A life as its book tells it. The last ones stay on the shelf when another begins.</summary>
public sealed partial class PastLife
{
    const int Kept = 12, YearsOfChildhood = 12;

    /// <summary>How many lives there were by then; the shelf keeps only the last of them.</summary>
    public int number;
    public string name = "";
    /// <summary>The last portrait, and how far it went; books of before 2027 have neither.</summary>
    public string face = "", realm = "";
    /// <summary>As a log keeps them.</summary>
    public List<string> lines = [];
    /// <summary>What happened at most a few times in it: the next life would rather have something else.</summary>
    public List<string> met = [];

    static string FilePath => SaveData.PathOf("kiv_past");

    /// <summary>Writes the book of a life: what it came to, and its years without their sums.</summary>
    public static PastLife Of(SaveData life)
    {
        var hero = life.m_oPlayer!;
        var book = new PastLife { name = hero.getName(), face = hero.m_sTouXiang, realm = XiuLianJingJie.GI().CultivationRealm(hero).name };
        book.lines.Add(new LogLine("这一生", LineKind.Year).Kept);
        book.lines.AddRange(LifeSum.Of(life));
        book.met = [.. life.m_oDicGameA_Time.Values.SelectMany(uses => uses.Keys).Distinct()];
        LogLine? year = null;
        HashSet<string> told = [];
        foreach (var line in life.m_oListAddText.Select(LogLine.Read))
        {
            if (line.Kind == LineKind.Year) year = line;
            if (line.Kind != LineKind.Event) continue;
            var text = WithCompany(line.Text);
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
        try
        {
            List<PastLife> books = [.. (JsonConvert.DeserializeObject<List<PastLife?>>(SaveFiles.Read(FilePath)) ?? []).OfType<PastLife>().Where(book => book.IsWhole)];
            for (int i = books.Count - 1; i >= 0; i--) if (books[i].number == 0) books[i].number = books.Count - i; // books of before 2027
            return books;
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            Session.Current.PutAside(FilePath, "书架", problem);
            return [];
        }
    }

    /// <summary>
    /// The same with the book of a life in front. It may stand there already: the game was closed before the next life began, and its last
    /// night was spent once more.
    /// </summary>
    public static List<PastLife> With(SaveData life)
    {
        var book = Of(life);
        List<PastLife> others = All().FindAll(other => !book.IsOfSameLife(other));
        book.number = LivesIn(others) + 1;
        return [book, .. others];
    }

    /// <summary>The book of a life that has ended, though its save only knows the evening before; null as long as it goes on.</summary>
    public static PastLife? Written(SaveData life)
    {
        var draft = Of(life);
        return All().Find(draft.IsOfSameLife);
    }

    bool IsOfSameLife(PastLife other) => other.name == name && other.Childhood.SequenceEqual(Childhood);

    /// <summary>How many lives there have been, also those whose books had to make room.</summary>
    public static int LivesIn(List<PastLife> shelf) => shelf.Count > 0 ? shelf[0].number : 0;

    /// <summary>Its first years, behind what it came to. Books of before 2027 count every fire as well, and keep what only helped at the time.</summary>
    IEnumerable<string> Childhood => lines.Skip(1).SkipWhile(line => LogLine.Read(line).Kind != LineKind.Year)
        .Where(line => LogLine.Read(line).Kind != LineKind.Notice).Select(line => Company().Replace(WithoutSums(line), "")).Take(YearsOfChildhood);

    /// <summary>Puts the book of a life on the shelf.</summary>
    public static void Keep(SaveData life)
    {
        var books = With(life);
        if (KV.GI().bIsSaveData) Session.Current.Files.Write(FilePath, JsonConvert.SerializeObject(books.Take(Kept)));
    }

    /// <summary>Somebody may have written into the file by hand.</summary>
    bool IsWhole => number is >= 0 and < int.MaxValue && name is not null && face is not null && lines is not null && !lines.Contains(null!) && met is not null;

    /// <summary>"你俩……（与纪小灯的好友度x2）": without the sum nobody would know who it was.</summary>
    static string WithCompany(string line)
    {
        string told = WithoutSums(line);
        return Closer().Match(line) is { Success: true } friend && !told.Contains(friend.Groups[1].Value, StringComparison.Ordinal)
            ? $"{told}（{friend.Groups[1].Value}）" : told;
    }

    [GeneratedRegex("[（，]与([^（，]+)的好友度")]
    private static partial Regex Closer();

    [GeneratedRegex("（[^（）]{2,5}）$")]
    private static partial Regex Company();

    static string WithoutSums(string line) => Sums().Replace(line, "").Trim();

    /// <summary>"（修真经验x300）", "（炼体+1，水-2）", and what only helped at the time: "（“关系”里有他）", "你感觉到了瓶颈，需要渡劫才能进一步提升自己。"</summary>
    [GeneratedRegex("（[^（）]*(?:[x+-][0-9]|已满|见底|照旧|见长|瓶颈未破|已到尽头|不够，用|“关系”里有)[^（）]*）|\u3000你感觉到了(?:瓶颈|尽头)[^。]*。")]
    private static partial Regex Sums();
}
