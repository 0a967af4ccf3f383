using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The head of a day's pages: what the others do, the plan, the player's own day, what was said, and the fights.
/// </summary>
public sealed partial class BottomMenu : Widget
{
    public const string World = "世界", Schedule = "日程", Self = "个人", Talk = "对话", Fights = "战斗";

    /// <param name="now">The page that is seen.</param>
    /// <param name="goTo">Opens another one.</param>
    public BottomMenu(string now, Action<string> goTo)
    {
        Now = now;
        Pages = [.. new[] { World, Schedule, Self, Talk, Fights }.Select(page => new BtnC { Name = page, Text = page, Parent = this, cb = () => goTo(page) })];
    }

    public IReadOnlyList<BtnC> Pages { get; }

    [ObservableProperty]
    public partial string Now { get; internal set; }
}
