namespace Varnok;

/// <summary>How far somebody has come in one element.</summary>
public sealed class WuXingFixC
{
    /// <summary>Points in the element.</summary>
    public int wh_num;
    /// <summary>What it adds to every art of the element, in percent.</summary>
    public int add_rate;
    /// <summary>Points that the present level spans.</summary>
    public int lv_up_exp;
    public int jj_n;
    /// <summary>Grade as a numeral (一, 二 …).</summary>
    public string jj_s = "";
    public bool isMax;
}
