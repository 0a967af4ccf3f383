/*
 * Turns a catalogue row into its bonus text. getAddKV tries the sources in a fixed order and the
 * first that fits wins: a fixed ratio, a talent, a martial art, the affixes of a forged item, then
 * the row's own key and value. For an art, AtLevel sets up a clone, ArtLines reads the lines from
 * it and Limit cuts them to the number asked for.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The bonus text: what having, wearing, eating or knowing the item is good for.</summary>
public sealed partial class explainsData
{
    /// <summary>
    /// The bonus lines at a level, seen by a person with this mood (心境 XinJing) and these elements.
    /// <paramref name="lineNum"/> limits the lines of a martial art (-1: all); null when the item gives nothing.
    /// </summary>
    public string? getAddKV(int lv, int xinJing = 0, int lineNum = -1, M_PData? _pd = null, bool isAddSkip = false)
    {
        if (AddType == "比例") return $"{AddKey}:{AddValue}";
        // Pieces of a book are looked up under the name of their art, because ArtName drops the
        // word for pieces.
        var source = string.IsNullOrEmpty(dataName) ? ArtName : dataName;
        if (type is "天赋" or "精魄") return TalentLines(source.Replace("精魄", "", StringComparison.Ordinal));
        // ArtLines gives at least the element line, so the text is empty only when the limit cuts
        // everything, as an unmarked limit of 0 does; then the sources below are tried.
        if (ManageWuGong.GI().getBRByName(source) is { } art
            && Limit(ArtLines(AtLevel(art, lv, xinJing, _pd)), lineNum, isAddSkip) is { Length: > 0 } lines) return lines;
        if (N_AddK is not null) return string.Join('\n', N_AddK.Select((key, i) => $"{key}+{N_AddV![i]}"));
        if (string.IsNullOrEmpty(AddKey)) return null;
        if (AddKey == "铜钱") return VerUI_Ma.GI().Exactly(AddValue);
        return type switch
        {
            _ when IsGear => $"{AddKey}+{getAddV(lv)}",
            "丹药" when AddKey == "难度" => $"渡劫{AddKey}-{AddValue}%", // a better one helps no more
            "丹药" => $"{Lifts}+{getYaoAddV(lv)}",
            _ => $"{AddKey}+{AddValue}",
        };
    }

    static string TalentLines(string talent)
    {
        var row = TianFuData.GI().getDByName(talent)!;
        return string.Join('\n', row.AddK.Select((key, i) => string.Create(CultureInfo.InvariantCulture, $"每级+{row.AddV[i]}{key}")));
    }

    /// <summary>
    /// Level, mood and rate are set on the clone, not on the row that was looked up. An add_rate of
    /// 20 makes WH_Rate 1.2; without a person the clone keeps the rate it came with.
    /// </summary>
    static BR_BaseAction AtLevel(BR_BaseAction row, int level, int mood, M_PData? person)
    {
        var art = row.clone();
        art.uLV = level;
        art.uXinJing = mood;
        if (person is not null)
            art.WH_Rate = 1 + WuXingData.GI().getWH_FixC(person.m_oWH_D.m_oDic, art.getWXType(0).ToString()).add_rate / 100f;
        return art;
    }

    static List<string> ArtLines(BR_BaseAction art)
    {
        List<string> lines = [];
        void Add(string key, float value, string format = "F2")
        {
            // A zero gets no line. Callers that clamp with Math.Max(…, 0) drop negative values
            // this way too.
            if (value != 0) lines.Add(key + ":" + value.ToString(format, CultureInfo.InvariantCulture));
        }
        Add("物理治疗", art.AddHp_BodyRate);
        Add("魔法治疗", art.AddHp_MofaRate);
        Add("物伤威力", art.BodyAtk_BodyRate);
        Add("魔伤威力", art.MofaAtk_MofaRate);
        Add("炼体效率", art.m_fLianTiRate, "F1");
        Add("修真效率", art.m_fXiuZhenRate, "F1");
        Add("物理吸血", Math.Max(art.AbsorbHPBodyRate, 0));
        Add("魔法吸蓝", Math.Max(art.AbsorbMPMofaRate, 0));
        if (art.m_fAddMp_MaxRate != 0) lines.Add($"回复真气:{Math.Round(art.m_fAddMp_MaxRate * 100)}%");
        Add("晕眩强度", Math.Max(art.Buff_YunXuanRate, 0));
        if (art.m_fBuff_JianSuRate != 0) lines.Add($"减速几率:{Math.Round(art.m_fBuff_JianSuRate * 100)}%");
        bool isShield = !string.IsNullOrEmpty(art.m_sTeamBuff);
        if (art.getTargetNum() != 0 && art.getSubMp() != 0)
            lines.Add($"目标:{(isShield ? "全队" : $"{art.getTargetNum()}人")} 消耗真气:{art.getSubMp()}");
        if (isShield)
        {
            lines.Add(string.Create(CultureInfo.InvariantCulture, $"加持:{BR_TeamBuff.FullName} 强度:{art.getTeamBuffQiangDu():F2}"));
            lines.Add("全队共用一层护罩，谁挨打，它替谁挡一半，挡到用完。强度是几，它就抵得上你几下法术，只是厚不过全队的气血。");
        }
        if (art is BR_NG) lines.AddRange(art.getAddValueS(true).Select(bonus => InternalLine(bonus.key, bonus.value)));
        lines.Add("五行属性:" + art.getWXType(0));
        return lines;
    }

    /// <summary>暴击+5%, 攻击-3, 物伤减免:0.5.</summary>
    internal static string InternalLine(string key, string value)
    {
        var isCritical = key.Contains('暴');
        // Whole numbers carry their own sign, and "0" gets none. Other text takes ":" for a
        // reduction, nothing for a critical key and "+" otherwise, so "0.5" becomes "+0.5" on a
        // plain key.
        var shown = int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole)
            ? (whole > 0 ? "+" : "") + whole
            : (isCritical ? "" : key.Contains("减免", StringComparison.Ordinal) ? ":" : "+") + value;
        return key + shown + (isCritical ? "%" : "");
    }

    /// <summary>
    /// The mark comes on top of the limit: five lines cut to three and marked make four.
    /// </summary>
    internal static string Limit(List<string> lines, int most, bool isMarked) =>
        string.Join('\n', most == -1 || lines.Count <= most ? lines : isMarked ? lines.Take(most).Append("...") : lines.Take(most));
}
