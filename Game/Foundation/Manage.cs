namespace Varnok;

/// <summary>
/// The centre of a running game: starts every manager, keeps chapter and part, finds tables and sends requests.
/// </summary>
public sealed partial class Manage : NC_Parent
{
    /// <summary>The chapter that stands for the online world.</summary>
    public const int OnlineChapter = 100;

    /// <summary>
    /// Does the map show a shared world? A server decides there, or nobody while the editor shows one.
    /// </summary>
    public static bool IsOnline => GI().m_uNowChapter == OnlineChapter;

    /// <summary>Texts of all tables.</summary>
    public GameDataLoad m_oGDL { get; } = new();

    /// <summary>The story's day by day game runs, not the yearly life.</summary>
    public static bool IsStory => Session.Current.World == World.Story;

    /// <summary>The yearly life is played.</summary>
    public static bool IsLife => Session.Current.World == World.Life;

    /// <summary>The story is played, or somebody who makes it tries it out.</summary>
    public static bool IsStoryOrEditor => Session.Current.World is World.Story or World.Editor;

    /// <summary>Is the player in a dungeon of the world above, or in his sect? Neither is left on foot.</summary>
    public static bool IsInDungeon => GI() is { m_uNowChapter: OnlineChapter, m_uChapterPart: not (MapPart.OtherRealm or MapPart.Cities or MapPart.Home or MapPart.Summit) };

    /// <summary>Is the player in one of the story's trials? They lie in the last parts of a chapter's map.</summary>
    public static bool IsInTrial => GI() is { m_uNowChapter: not OnlineChapter, m_uChapterPart: > 40 };

    public int m_uNowChapter = 1;
    public int m_uChapterPart = 1;

    public static Manage GI() => Session.Current.Manage;
}
