namespace Varnok;

public sealed partial class ManageExplains
{
    /// <summary>How people call the goods of a bag key.</summary>
    public static string Called(string key) => GI().getExplainByName(key)?.Called ?? key;

    /// <summary>The row of an item by its name, or by what people call it; null when there is none.</summary>
    public explainsData? getExplainAsCalled(string name) =>
        getExplainByName(name) ?? getDicExplains().Values.FirstOrDefault(row => row.called == name);

    /// <summary>Grade (等阶 DengJie) of a martial art in words.</summary>
    public static string getDJ_S(int dj) => dj switch { 0 => "人阶", 1 => "地阶", 2 => "天阶", _ => "" };

    /// <summary>Big realm of a realm index. Index 0 lies before the first: 0 or 1, by chance.</summary>
    public static int getBigJJ(int nowJJ)
    {
        var big = nowJJ == 0 ? Manage.Next(0, 2) : (nowJJ - 1) / 9 + 3;
        var highest = GI().maxJJ;
        return highest == 0 ? big : Math.Min(big, highest);
    }
}
