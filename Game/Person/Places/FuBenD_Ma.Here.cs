using System.Globalization;

namespace Varnok;

// What is asked about the dungeon in which the player is.
public sealed partial class FuBenD_Ma
{
    /// <summary>There everybody is as strong as his visitor.</summary>
    public const string IllusionRealm = "62";
    internal static bool IsInIllusionRealm => Manage.IsOnline && PartNow == IllusionRealm;
    /// <summary>What opens it.</summary>
    public const string Key = "虚空石";

    /// <summary>Finds of the dungeon that can be made once, and were.</summary>
    Dictionary<string, bool> oneTagDic = [];

    public Dictionary<string, bool> getOneTagDic() => oneTagDic;

    public void setOneTagDic(Dictionary<string, bool>? tags) => oneTagDic = tags ?? [];

    /// <summary>Is the player in somebody's own dungeon?</summary>
    public static bool isPD_FB() => Here is { } dungeon && dungeon.isPD_FB();

    internal const string Leaving = "先离开这里，伤就养好了";

    /// <summary>What helps whoever is hurt here; null where he just waits.</summary>
    internal static string? Cure => KV.isEditMode ? "左边的“回满气血”管这个"
        : isPD_FB() ? "去蒲团上歇一歇"
        : Here is { isDayOne: true } ? $"吃颗{explainsData.Salve}，或者点“放弃”绕过去" // he can't leave and come back today
        : Manage.IsStory ? "回去躺一会儿，或者睡一觉"
        : Manage.IsInDungeon ? Leaving
        : null;

    /// <summary>Does the map show only what is one step away?</summary>
    public static bool isOneStepShowMap() => Here is { is1StepMap: true };

    /// <summary>Does the player stand where a chain of small dungeons begins?</summary>
    public bool isBaseP() => getBaseP(PartNow) == PartNow;

    /// <summary>Where the chain of small dungeons before this one begins; itself when the chain is broken.</summary>
    public string getBaseP(string id)
    {
        string start = id;
        var seen = new HashSet<string>();
        while (seen.Add(id) && getD4ID(id) is { } dungeon)
        {
            start = dungeon.id;
            if (!dungeon.is_pd_mini) break;
            id = dungeon.pre_id.ToString(CultureInfo.InvariantCulture);
        }
        return start;
    }

    static string PartNow => Manage.GI().m_uChapterPart.ToString(CultureInfo.InvariantCulture);

    internal static FuBenOne_D? Here => Manage.IsOnline ? GI().getD4ID(PartNow) : null;
}
