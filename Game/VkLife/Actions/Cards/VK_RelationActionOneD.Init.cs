/*
 * Turns the text columns of one table row into values the program can use, and logs what doesn't
 * fit together. The entry point is init, which changes the row in place: it cleans the condition
 * lists, compares the lengths of parallel lists, builds the range lists and puts quotes into the
 * texts. Failed checks write to the log and let the work go on, so a row with faults still gets
 * its ranges. flushCondi later reads those ranges by the index of the condition.
 */
using Newtonsoft.Json;

namespace Varnok;

// Preparing a row when the table is loaded. A faulty row is reported and used as it stands.
public sealed partial class VK_RelationActionOneD
{
    const string UnequalConditions = "VK_RelationActionOneD init G_Fun.CompareListNum(cond_f_K, cond_f_Range) ";

    /// <summary>First and last day of <see cref="auto_data"/>.</summary>
    [JsonIgnore] public DateTime f_dt, to_dt;
    /// <summary>
    /// Parallel to cond_f_K (first two) and r_fixK (last two). They stay empty when that key list
    /// is null.
    /// </summary>
    [JsonIgnore] public List<MinMaxFloatD> mm_c_f_Range = [], mm_c_fRate = [], mm_fixBase = [], mm_fixRate = [];

    /// <summary>Under which a life counts how often the row has happened by itself.</summary>
    public string Met => field ??= "遇·" + name;

    /// <summary>
    /// An event tag containing one of these words doesn't make the row a sequel; a tag known to
    /// LongAgoOf or SharedOf does so regardless.
    /// </summary>
    static readonly string[] ages = ["成年", "壮年", "暮年", "黄昏"];

    /// <summary>It tells how something went on that had begun years before.</summary>
    public bool IsSequel => target_limit?.Exists(tag =>
        ActionKeywords.LongAgoOf(tag) != null || ActionKeywords.SharedOf(tag) != null || ActionKeywords.EventOf(tag) is { } begun && !ages.Any(age => begun.Contains(age, StringComparison.Ordinal))) == true;

    /// <summary>
    /// These four hand out the row's own list, not a copy, so a caller's change alters the row.
    /// </summary>
    public List<MinMaxFloatD> getMM_C_Range() => mm_c_f_Range;
    public List<MinMaxFloatD> getMM_C_Rate() => mm_c_fRate;
    public List<MinMaxFloatD> getFixB() => mm_fixBase;
    public List<MinMaxFloatD> getFixRate() => mm_fixRate;

    /// <summary>Checks the row and works out what its texts stand for: dates, ranges, quotes.</summary>
    public void init()
    {
        CheckAutomaticPick();
        // These four come before the checks and ranges below, which must work on the cleaned
        // lists.
        condiK = G_Fun.getNoEnterS(condiK);
        cond_f_K = G_Fun.getNoEnterS(cond_f_K);
        cond_f_Range = G_Fun.getNoEnterS(cond_f_Range);
        cond_fRate = G_Fun.getNoEnterS(cond_fRate);
        CheckKind();
        ReadConditionRanges();
        Check(string.IsNullOrEmpty(target_pd) || !string.IsNullOrEmpty(target_type),
            "VK_RelationActionOneD string.IsNullOrEmpty(target_pd) == false ");
        ReadResultRanges();
        CheckLists();
        // Replacing quotes keeps the number of entries, and a null list stays null.
        success = WithQuotes(success);
        success_again = WithQuotes(success_again);
        failed = WithQuotes(failed);
        failed_again = WithQuotes(failed_again);
        showText = showText?.Replace('\'', '"');
    }

    /// <summary>Reports a fault of this row.</summary>
    public void PrintError(object s) => GameLog.Current.Error($"{s} {name} {id}");

    void Check(bool isRight, string message)
    {
        if (!isRight) GameLog.Current.Error(message + name);
    }

    void CheckAutomaticPick()
    {
        // A date belongs to a "时间" row alone; on another row it is reported and f_dt and to_dt
        // keep their defaults.
        var isDated = auto_key == "时间";
        if (isDated) ReadDates();
        if (!isDated && !string.IsNullOrEmpty(auto_data)) PrintError("auto_key != 时间");
        if (!string.IsNullOrEmpty(auto_key) && auto_weight == 0) PrintError("string.IsNullOrEmpty(auto_key)");
        if (!G_Fun.CompareListNum(cost, costV)) PrintError("G_Fun.CompareListNum(cost, costV)");
        // An event row of weight 0 is reported twice, here and by the general weight check above.
        if (auto_key == "事件" && (auto_weight == 0 || target_type == null)) PrintError("auto_key == 事件");
    }

    void ReadDates()
    {
        // Without a date the rest is skipped, the check of auto_rand included.
        if (string.IsNullOrEmpty(auto_data))
        {
            PrintError("string.IsNullOrEmpty(auto_data)");
            return;
        }
        var days = auto_data.Split('~');
        f_dt = G_Fun.getDT_FromS(days[0]);
        // "a~b" gives a and b; a lone "a" gives a range of that one day.
        to_dt = days.Length > 1 ? G_Fun.getDT_FromS(days[1]) : f_dt;
        if (auto_rand == 0) PrintError("auto_rand != 0");
    }

    void CheckKind()
    {
        switch (type)
        {
            case VK_RAOD_Type.随机 when condiK?.Count != 1 && resultTo?.Count != 2:
                GameLog.Current.Error("True");
                break;
            // The test is for null, so even an empty list is reported. Rows with isUnCheckType
            // skip it.
            case VK_RAOD_Type.弹窗 when !isUnCheckType:
                if (condiK != null) PrintError("condiK != null");
                if (r_name != null) PrintError("r_name != null");
                break;
            case VK_RAOD_Type.默认:
                Check(success != null, "type == VK_RAOD_Type.默认 ");
                break;
        }
    }

    void ReadConditionRanges()
    {
        if (cond_f_K == null) return;
        Check(G_Fun.CompareListNum(cond_f_K, cond_f_Range) && G_Fun.CompareListNum(cond_f_K, condiK)
            && G_Fun.CompareListNum(cond_f_K, cond_fRate), UnequalConditions);
        // Sized by the keys, not the texts: three keys with two texts give three ranges, the last
        // "1~1". flushCondi can thus index them for each key after a failed check.
        mm_c_f_Range = Ranges(cond_f_Range, cond_f_K.Count);
        mm_c_fRate = Ranges(cond_fRate, cond_f_K.Count);
    }

    void ReadResultRanges()
    {
        if (r_fixK == null) return;
        Check(G_Fun.CompareListNum(r_fixK, r_fixRange) && G_Fun.CompareListNum(r_fixK, r_fixRate)
            && G_Fun.CompareListNum(r_fixK, r_name), UnequalConditions);
        mm_fixBase = Ranges(r_fixRange, r_fixK.Count);
        mm_fixRate = Ranges(r_fixRate, r_fixK.Count);
    }

    /// <summary>A range that is missing leaves the value as it is.</summary>
    static List<MinMaxFloatD> Ranges(List<string>? texts, int count) =>
        [.. Enumerable.Range(0, count).Select(i =>
            G_Fun.getMinMaxFloatD(texts != null && i < texts.Count ? texts[i] : "1~1"))];

    void CheckLists()
    {
        Check(type != VK_RAOD_Type.无, "VK_RelationActionOneD init string.IsNullOrEmpty(type) ");
        // flushCondi reads condiV at each index of condiK, so a shorter condiV would throw there.
        Check(G_Fun.CompareListNum(condiK, condiV),
            "VK_RelationActionOneD init G_Fun.CompareListNum(condiK, condiV) ");
        // A random row's resultTo holds success and failure rather than button targets, so its
        // length needn't match actionText.
        Check(type == VK_RAOD_Type.随机 || G_Fun.CompareListNum(actionText, resultTo),
            "VK_RelationActionOneD init G_Fun.CompareListNum(actionText,resultTo) ");
        Check(G_Fun.CompareListNum(success, failed),
            "VK_RelationActionOneD init G_Fun.CompareListNum(success, failed) ");
        Check(actionText == null || !string.IsNullOrEmpty(showText) || !string.IsNullOrEmpty(showEvent),
            "VK_RelationActionOneD init2 ");
    }

    static List<string>? WithQuotes(List<string>? texts) =>
        texts?.ConvertAll(text => text.Replace('\'', '"'));
}
