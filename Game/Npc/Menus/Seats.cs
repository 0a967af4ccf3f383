namespace Varnok;

/// <summary>
/// Where the answers of somebody on the map stand. What he offers day after day sits at the foot of his card and never moves; what
/// comes and goes stands above it.
/// </summary>
/// <param name="Usual">What he offers on a common day.</param>
/// <param name="Steady">His steady answers, from above to below.</param>
/// <param name="IsWide">His card has two columns, today or on another day.</param>
public sealed record Seats(List<string> Usual, List<string> Steady, bool IsWide)
{
    internal const string Talk = "谈话", WayBack = "返回";
    /// <summary>More answers than fit below each other.</summary>
    const int OneColumn = 4;

    /// <summary>Nobody whose menus are unknown has any.</summary>
    public static Seats? Of(string name)
    {
        var menus = ManageCharacterAction.GI();
        if (menus.getActionByNameFriend(name, 0)?.actionText is not { } usual) return null;
        var others = menus.m_oData.name_data[name].Select(menu => menu.actionText).OfType<List<string>>().ToList();
        var steady = usual.ToList();
        // a menu that keeps less than half of them tells a tale of its own
        foreach (var menu in others.Where(menu => 2 * usual.Count(menu.Contains) > usual.Count)) steady.RemoveAll(answer => !menu.Contains(answer));
        return new(usual, [.. steady.OrderBy(Foot)], Math.Max(usual.Count, others.Max(menu => menu.Count)) > OneColumn);
    }

    /// <summary>A word and the way out stand where the hand already is.</summary>
    static int Foot(string answer) => answer switch { Talk => 1, WayBack => 2, _ => 0 };

    /// <summary>The answers of a menu from above to below. What is new stands highest.</summary>
    public IEnumerable<int> Order(List<string> answers) =>
        Enumerable.Range(0, answers.Count).OrderBy(i => Steady.IndexOf(SeatOf(answers[i]))).ThenBy(i => Usual.Contains(SeatOf(answers[i])));

    /// <summary>Whoever comes along may go home from where he was asked to come.</summary>
    static string SeatOf(string answer) => answer == CharacterWin.Farewell ? "加入队伍" : answer;
}
