namespace Varnok;

/// <summary>What the chapters are called.</summary>
public sealed class Chapters
{
    public OrderedDictionary<string, ChapterOneD> data { get; private set; } = [];

    sealed class Table { public OrderedDictionary<string, ChapterOneD> data = []; }

    public static Chapters GI() => Session.Current.Chapters;

    public void Init() => data = Manage.getTable<Table>("General/config_chapters.json").data;

    /// <summary>The chapter that is played.</summary>
    public ChapterOneD? Now => data.GetValueOrDefault($"{Manage.GI().m_uNowChapter}");
}
