namespace Varnok;

/// <summary>What the chapters are called.</summary>
public sealed class Chapters
{
    public OrderedDictionary<string, ChapterOneD> data { get; private set; } = [];

    sealed class Table { public OrderedDictionary<string, ChapterOneD> data = []; }

    /// <summary>Below the world above, where two camps are at war.</summary>
    const string OtherRealm = "异界";

    public static Chapters GI() => Session.Current.Chapters;

    public void Init() => data = Manage.getWords<Table>("General/config_chapters.json").data;

    /// <summary>The chapter that is played.</summary>
    public ChapterOneD? Now => data.GetValueOrDefault(Manage.GI() is { m_uNowChapter: Manage.OnlineChapter, m_uZY: not 0 } ? OtherRealm : $"{Manage.GI().m_uNowChapter}");
}
