/*
 * Turns an art's rates into labelled, coloured lines, adding them to one list in the order of the
 * checks, so an effect whose rate is zero gets no line. Damage, healing and drain go through
 * AddOwnerLines, which works them out from the owner's own values, while the other lines come from
 * the art alone. BR_NG overrides getAddValueS and appends to the list it returns.
 */
using System.Globalization;

namespace Varnok;

/// <summary>What an art does, line by line, as players read it.</summary>
public partial class BR_BaseAction
{
    static readonly Rgba TargetColour = new(1, 0.5176471f, 0);

    /// <summary>
    /// The lines that hold for this art. Damage and healing need an owner and are left out without one.
    /// </summary>
    public virtual List<KeyValueO> getAddValueS(bool isCheckTarget)
    {
        List<KeyValueO> lines = [];
        if (isCheckTarget && uTargetNum > 0)
            addKeyValue(lines, "目标", $"{(isTargetSameTeam ? "我方" : "敌方")}{uTargetNum}人", TargetColour);
        else if (isCheckTarget && isTargetSelf) addKeyValue(lines, "目标", IsShield ? "全队" : "自己", TargetColour);
        if (m_oData is { } owner) AddOwnerLines(lines, owner);
        if (IsShield) addKeyValue(lines, BR_TeamBuff.FullName, "强度" + TwoDecimals(getTeamBuffQiangDu()), Rgba.Green);
        if (Buff_YunXuanRate > 0) addKeyValue(lines, "晕眩强度", TwoDecimals(Buff_YunXuanRate), Rgba.Green);
        if (m_fBuff_JianSuRate > 0) addKeyValue(lines, "减速几率", $"{Math.Round(m_fBuff_JianSuRate * 100)}%", Rgba.Green);
        // The raw rate decides whether the line appears, but the number shown is multiplied by
        // WH_Rate.
        if (m_fBodyFixAtkRate > 0) addKeyValue(lines, "物伤减免", OneDecimal(getBodyFixAtkRate()), Tag("物伤"));
        if (m_fMofaFixAtkRate > 0) addKeyValue(lines, "魔伤减免", OneDecimal(getMofaFixAtkRate()), Tag("魔伤"));
        return lines;
    }

    public static void addKeyValue(List<KeyValueO> list, string key, string value, Rgba c) =>
        list.Add(new(key, value, c));

    void AddOwnerLines(List<KeyValueO> lines, BattleRoleData owner)
    {
        void Add(bool holds, string key, int value, Rgba colour)
        {
            if (holds) addKeyValue(lines, key, value.ToString(CultureInfo.InvariantCulture), colour);
        }
        var nobody = new BattleRoleData(); // a defender without any defence
        // A whole hit (part 1) with a throwaway result, since only the returned number is wanted.
        // The drain lines below take their share of it.
        var physical = Calculate.getBodyAtk(owner, nobody, this, new BattleOneResult(), 1, true);
        var spell = Calculate.getMofaAtk(owner, nobody, this, new BattleOneResult(), 1, true);
        Add(m_fBodyAtk_BodyRate > 0 || m_fBodyAtk_MofaRate > 0, "物伤", physical, Tag("物伤"));
        Add(m_fMofaAtk_BodyRate > 0 || m_fMofaAtk_MofaRate > 0, "魔伤", spell, Tag("魔伤"));
        Add(m_fAddHp_BodyRate > 0 || m_fAddHp_MofaRate > 0, this is BR_NG ? "回复生命" : "治疗", getAddHP(owner), Rgba.Red);
        // Mood scales the drain and the cast drops the fraction: a raw rate of 0.5 at mood 0
        // becomes 0.25, so 90 damage reads 22. From mood 50 upwards the rate is 0 and the line
        // disappears.
        Add(AbsorbHPBodyRate > 0, "物理吸血", (int)(AbsorbHPBodyRate * physical), Tag("物伤"));
        Add(AbsorbHPMofaRate > 0, "魔法吸血", (int)(AbsorbHPMofaRate * spell), Tag("魔伤"));
        Add(m_fAddMp_MaxRate > 0, "回复真气", getAddMP(owner), Rgba.Green);
    }

    static Rgba Tag(string word) => ManageColor.GI().getColorByTag(word);

    static string TwoDecimals(float value) => value.ToString("F2", CultureInfo.InvariantCulture);

    static string OneDecimal(float value) => value.ToString("F1", CultureInfo.InvariantCulture);
}
