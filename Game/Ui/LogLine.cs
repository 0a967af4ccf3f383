namespace Varnok;

/// <summary>One line of a main screen's log, and what it is about.</summary>
public sealed class LogLine : Label
{
    static readonly LineKind[] marked = [LineKind.Year, LineKind.Gain, LineKind.Refusal, LineKind.Notice];

    public LogLine(string text, LineKind kind = LineKind.Event) => (Text, Kind) = (text.Trim(), kind);

    public LineKind Kind { get; }

    /// <summary>How the save keeps it: an event as it was told, any other kind with its name in front.</summary>
    public string Kept => Kind == LineKind.Event ? Text : $"{Kind}:{Text}";

    public static LogLine Read(string? kept)
    {
        kept ??= ""; // somebody may have edited the save
        foreach (var kind in marked)
            if (kept.StartsWith($"{kind}:", StringComparison.Ordinal)) return new(kept[$"{kind}:".Length..], kind);
        return new(kept, KindOfOld(kept));
    }

    /// <summary>Lives begun before 2027 keep only the words: a line that is an age began a year. Can go in 2028.</summary>
    static LineKind KindOfOld(string kept)
    {
        string[] notices = ["新手指引：", "宗门大比已经开始", "报名的桌子摆在", "拍卖大会已经开始", "两处都有门：", "完成了历练，", "历练失败，", "炉，得了", "今年还空着一回"];
        return kept.Length <= 5 && kept.EndsWith('岁') ? LineKind.Year : notices.Any(kept.Contains) ? LineKind.Notice : LineKind.Event;
    }
}
