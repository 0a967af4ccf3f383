/*
 * Appends an inner art's bonus to the lines of the base method, using the values from getAddBRD,
 * which already contain WH_Rate and a tenth more for each level above the first.
 */
using System.Globalization;

namespace Varnok;

public sealed partial class BR_NG
{
    /// <summary>After the lines of every art come those of its bonus.</summary>
    public override List<KeyValueO> getAddValueS(bool isCheckTarget)
    {
        var lines = base.getAddValueS(isCheckTarget);
        if (getAddBRD() is not { } bonus) return lines;
        void Add(string key, int value, Rgba? colour = null, string unit = "")
        {
            // Zero and negative values get no line, except that speed is also shown when the art
            // lowers it.
            if (value > 0 || (value < 0 && key == "速度"))
                addKeyValue(lines, key, value.ToString(CultureInfo.InvariantCulture) + unit,
                    colour ?? ManageColor.GI().getColorByTag(key));
        }
        Add("物暴几率", bonus.m_uBaoJiRate, Rgba.Green);
        Add("物暴伤害", bonus.m_uBaoJiAddRate, Rgba.Green);
        Add("法暴几率", bonus.m_uMoFaBaoJiRate, Rgba.Green);
        Add("法暴伤害", bonus.m_uMofaBaoJiAddRate, Rgba.Green);
        Add("保护几率", bonus.m_uProtectRate, Rgba.Green, "%");
        Add("回合回血", bonus.per_hp_add, Rgba.Green);
        Add("回合回蓝", bonus.per_mp_add, Rgba.Green);
        Add("气血", bonus.hp, Rgba.Red);
        Add("真气", bonus.mp, Rgba.Green);
        Add("物伤", bonus.body_atk);
        Add("物防", bonus.body_def);
        Add("魔伤", bonus.mofa_atk);
        Add("魔防", bonus.mofa_def);
        // Scaled up to be readable as a whole number: 0.125 reads 1250, and anything smaller than
        // 0.0001 is cut to 0 and left out.
        Add("速度", (int)(bonus.m_fSpeed * 10000));
        return lines;
    }
}
