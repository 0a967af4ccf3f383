namespace Varnok;

public sealed partial class ManageCharacterAction
{
    /// <summary>Chinese numerals and their numbers.</summary>
    static readonly OrderedDictionary<string, int> ageToNum = new()
    {
        ["十"] = 10, ["二十"] = 20, ["三十"] = 30, ["四十"] = 40, ["五十"] = 50, ["六十"] = 60, ["七十"] = 70, ["八十"] = 80, ["九十"] = 90,
        ["一"] = 1, ["二"] = 2, ["三"] = 3, ["四"] = 4, ["五"] = 5, ["六"] = 6, ["七"] = 7, ["八"] = 8, ["九"] = 9, ["零"] = 0,
    };

    /// <summary>The numeral of a small or round number; nothing for any other.</summary>
    public string numToString(int num)
    {
        foreach (var (numeral, number) in ageToNum) if (number == num) return numeral;
        return "";
    }

    public int ageToNumF(string s) => ageToNum[s];
}
