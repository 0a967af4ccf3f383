namespace Varnok;

/// <summary>Numbers in Chinese words.</summary>
public static class Numerals
{
    static readonly string[] digits = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九"];

    /// <summary>The Chinese numeral of a digit or of a round number up to 九十; nothing for any other.</summary>
    public static string Of(int number) => number switch
    {
        >= 0 and < 10 => digits[number],
        10 => "十",
        <= 90 when number % 10 == 0 && number > 0 => digits[number / 10] + "十",
        _ => "",
    };

    /// <summary>The numeral in front of what is counted: 两座.</summary>
    public static string Count(int number) => number == 2 ? "两" : number < 100 ? Whole(number) : "";

    /// <summary>A day of the month as people say it: 初五, 十六, 三十.</summary>
    public static string DayOf(int day) => (day <= 10 ? "初" : "") + Whole(day);

    /// <summary>Any number below a hundred: 十二, 四十五.</summary>
    public static string Whole(int number) => number <= 10 || number % 10 == 0 ? Of(number) : Of(number / 10 * 10) + Of(number % 10);

    /// <summary>What tells several of one name apart: 甲, 乙, 丙.</summary>
    public static string Letter(int index) => "甲乙丙丁戊己庚辛壬癸"[index % 10].ToString();
}
