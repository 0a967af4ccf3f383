namespace Varnok;

// Numbers and ages in Chinese words.
public sealed partial class ManageCharacterAction
{
    /// <inheritdoc cref="Numerals.Of"/>
    public string numToString(int num) => Numerals.Of(num);

    /// <summary>The number of such a numeral.</summary>
    public int ageToNumF(string s)
    {
        for (int num = 0; num <= 90; num += num < 10 ? 1 : 10)
            if (numToString(num) == s) return num;
        throw new KeyNotFoundException($"{s} is no age. Write a digit or a round number, as in 三十.");
    }

    /// <summary>约三十多, for an age of 35.</summary>
    public string ageNumToS(int num) => num switch
    {
        < 0 => "",
        0 => "不满一",
        < 10 => "约" + numToString(num),
        < 100 => $"约{numToString(num / 10 * 10)}多",
        < 500 => $"约{numToString(num / 100)}百多",
        _ => "至少五百",
    };

    /// <summary>
    /// How old somebody is today who was of that age in the story's year 0. Spouses and children have birthdays.
    /// </summary>
    public string getCharacterAge(string n, int num)
    {
        int year = TimeManage.GI().m_oD.m_uY;
        if (ManageSave.GI().Playing?.m_dicPD_SD.GetValueOrDefault(n) is { } known && (IsKin(known.e) || IsKin(known.preE)))
            year = known.getNowAge(0, year);
        return ageNumToS(year + num);
    }

    static bool IsKin(PD_SD_E kind) => kind is PD_SD_E.PD_Wife or PD_SD_E.PD_Son;
}
