namespace Varnok;

/// <summary>Names of goods that exist in every grade.</summary>
public sealed partial class ManageExplains
{
    /// <summary>Forging talisman (炼器符 LianQiFu) of a grade.</summary>
    public static string getLQF_Name(int lv) => Numeral(lv) + "阶炼器符";

    /// <summary>Repair stone (补天石 BuTianShi) of a grade.</summary>
    public static string getBTS_Name(int jj) => Numeral(jj) + "阶补天石";

    /// <summary>Ingredient (食材 ShiCai) of a grade.</summary>
    public static string getSC_Name(int jj) => Numeral(jj) + "阶食材";

    /// <summary>Spirit stone of an element (五行 WuHang).</summary>
    public static string getWH_LS_Name(string wh, int jj) => $"{Numeral(jj)}阶{wh}灵石";

    /// <summary>Key to the chests of an element.</summary>
    public static string getWH_LS_KeyName(string wh, int jj) => $"{Numeral(jj)}阶{wh}之钥";

    static string Numeral(int number) => Numerals.Of(number);
}
