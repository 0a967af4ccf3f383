/*
 * Turns numbers into short coloured words: health and spirit share Feeling, which goes by the
 * ratio of now to max, while the stance methods go by sign.
 */
namespace Varnok;

// Health, spirit and stance in words.
public sealed partial class CharacterWin
{
    static readonly Rgba Tired = new(0.8039216f, 0.8039216f, 0), Hurt = new(0.8039216f, 0, 0);

    internal static string getHpS(int now, int max, Func<string, string>? wording = null) =>
        Feeling(now, max, wording, "气血充盈，", "受了点伤，", "体力不支，", "随时要倒下去，");

    internal static string getMpS(int now, int max, Func<string, string>? wording = null) =>
        Feeling(now, max, wording, "神采奕奕。", "有点疲倦了。", "无精打采。", "真气枯竭。");

    static string Feeling(int now, int max, Func<string, string>? wording, string well, string tired, string bad,
        string worst)
    {
        // The cast avoids integer division: 60 of 100 gives 0.6 and so the second word. A max of 0
        // counts as full. A negative ratio reaches the last arm, whose empty word makes the result
        // empty without calling wording.
        var (colour, word) = (max == 0 ? 1 : (float)now / max) switch
        {
            >= 0.75f => (Rgba.Yellow, well),
            >= 0.5f => (Tired, tired),
            >= 0.25f => (Hurt, bad),
            >= 0 => (Rgba.Red, worst),
            _ => (Hurt, ""),
        };
        return word == "" ? "" : UI_Fun.getUILabelString(colour, wording?.Invoke(word) ?? word);
    }

    /// <summary>In the other realm it matters more for which side somebody fights.</summary>
    internal static string CampS(int camp) => camp > 0
        ? UI_Fun.getUILabelString(Rgba.Green, "阵营:正义") : UI_Fun.getUILabelString(Rgba.Red, "阵营:邪恶");

    /// <summary>
    /// Zero is neutral here, whereas CampS counts it with the negative numbers.
    /// </summary>
    static string getLiChangS(int num) => num switch
    {
        >= 1 => UI_Fun.getUILabelString(Rgba.Green, "立场:正义"),
        0 => "立场:中立",
        _ => UI_Fun.getUILabelString(Rgba.Red, "立场:邪恶"),
    };
}
