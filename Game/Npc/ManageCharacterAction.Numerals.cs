namespace Varnok;

public sealed partial class ManageCharacterAction
{
    static readonly string[] digits = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九"];

    /// <summary>The Chinese numeral of a digit or of a round number up to 九十; nothing for any other.</summary>
    public string numToString(int num) => num switch
    {
        >= 0 and < 10 => digits[num],
        10 => "十",
        <= 90 when num % 10 == 0 && num > 0 => digits[num / 10] + "十",
        _ => "",
    };
}
